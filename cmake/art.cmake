# The target `art` cuts the drawings of assets/art into the pictures that the game loads, in the
# folder art of the build. The baker works on all drawings at once and leaves alone those that have
# not changed.

add_executable(bake-art
  tools/bake-art/main.cpp
  tools/bake-art/layers.cpp
  tools/bake-art/pages.cpp
  tools/bake-art/small.cpp
  tools/bake-art/svg.cpp
  src/engine/picture/art_file.cpp
  src/engine/base/data.cpp
  src/engine/base/log.cpp)
target_include_directories(bake-art PRIVATE src)
target_compile_options(bake-art PRIVATE -O2)  # in debug builds too, baking takes long without
find_package(Threads REQUIRED)
target_link_libraries(bake-art PRIVATE
  PkgConfig::RSVG PkgConfig::LZ4 pugixml::pugixml glm::glm Threads::Threads)

set(DRAWINGS ${CMAKE_SOURCE_DIR}/assets/art)
set(BAKED_ART ${CMAKE_BINARY_DIR}/art)
file(GLOB DRAWING_FILES CONFIGURE_DEPENDS ${DRAWINGS}/*.svg ${DRAWINGS}/*.xml)
add_custom_command(
  OUTPUT ${BAKED_ART}/done
  COMMAND bake-art ${DRAWINGS} ${BAKED_ART}
  COMMAND ${CMAKE_COMMAND} -E touch ${BAKED_ART}/done
  DEPENDS bake-art ${DRAWING_FILES}
  COMMENT "Baking the drawings"
  VERBATIM)
add_custom_target(art ALL DEPENDS ${BAKED_ART}/done)

# What shows or tests pictures finds them baked. These targets are defined further down.
cmake_language(DEFER CALL add_dependencies game art)
cmake_language(DEFER CALL add_dependencies check-scenes art)
cmake_language(DEFER CALL add_dependencies tests art)

# The tests also bake small drawings of their own.
set_property(SOURCE tests/art_test.cpp APPEND PROPERTY
  COMPILE_DEFINITIONS "BAKE_ART=\"$<TARGET_FILE:bake-art>\"")
