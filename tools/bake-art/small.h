#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "engine/base/data.h"
#include "layers.h"

// Small pictures of what is drawn large, for buttons and panels. A file of them lies beside the
// drawings and is baked like one: the picture "sad-2" of guests.xml is "guests:sad-2".
//
//   <small>
//     <picture name="sad-2" art="old-woman" prefix="treated-" box="190 300 700 700"
//              size="160 160" round="80"/>
//     <repeat n="1..5">
//       <picture name="hair-{n}" art="character-1" prefix="made-up-" layers="hair-{n}"
//                size="140 140"/>
//     </repeat>
//   </small>
//
//   art, prefix   the drawing, and how the names of its layers begin
//   layers        each name stands for all layers that begin with it: "hair-1" for its back and
//                 its front. `start` is the first state, and so it is without `layers`;
//                 "-hair-own" takes away
//   box           this part of the page: left, top, width, height. Without it all that is seen
//   trim          "true": of the box only as much as is seen
//   size          it is made to fit into this width and height
//   round         the radius of its corners
class SmallPictures {
 public:
  // Reads the drawings, too. Throws std::runtime_error naming the place in the file that is wrong.
  explicit SmallPictures(const std::filesystem::path& file);

  std::string source;  // all the text that they are made of
  std::vector<Layer> Draw() const;

 private:
  std::vector<DataNode> pictures;
  std::map<std::string, std::string> drawings;  // their texts, by name
};
