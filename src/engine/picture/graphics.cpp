/*
 * Draws a finished Sheet with OpenGL ES 2. Run uploads all corners in one buffer, then goes
 * through the passes, each with its target, viewport, colour mask and blending, and through the
 * batches of each pass, switching program and textures only where they change. Colours are
 * premultiplied by alpha throughout. Each Graphics gives its drawing context a new number, by
 * which a Surface knows whether its GL names still hold; one that has lost them makes new ones at
 * its next Bind.
 */
#include "engine/picture/graphics.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>

#include <algorithm>
#include <array>
#include <cstddef>
#include <stdexcept>
#include <string>

#include "engine/picture/sheet.h"

#ifdef __GLIBC__
#include <malloc.h>
#endif
#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/lsan_interface.h>
#endif

namespace {

// Numbers are never used twice while the program runs, and current is 0 when there is no Graphics.
// A name from an earlier context may mean something else in a new one, so it must not be used or
// deleted there.
unsigned contexts = 0, current = 0;
GLint windowFrame = 0;  // some systems give the window a frame buffer of its own

constexpr size_t kQuadsInACall = 16383;  // 65536 corners: what 16 bits can count

// Places come in already as -1 to 1 across the viewport, so no matrix is needed. inView is the
// same place as 0 to 1, by which the stencil is looked up.
constexpr const char* kCorners = R"(
attribute vec2 place, part;
attribute vec4 colour;
varying vec2 inTexture, inView;
varying vec4 tint;
void main() {
  gl_Position = vec4(place, 0.0, 1.0);
  inTexture = part;
  inView = place * 0.5 + 0.5;
  tint = colour;
}
)";

// Stands before every pixel shader, since GLSL ES gives floats no default precision there and high
// precision may be absent.
constexpr const char* kPrecise = R"(
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif
uniform sampler2D texture;
varying vec2 inTexture, inView;
varying vec4 tint;
)";

constexpr const char* kUntintedPixel = R"(
void main() { gl_FragColor = texture2D(texture, inTexture); }
)";

constexpr const char* kPlainPixel = R"(
void main() { gl_FragColor = texture2D(texture, inTexture) * tint; }
)";

constexpr const char* kFullPixel = R"(
uniform sampler2D stencil, seen;
uniform vec2 inside;      // what counts where the stencil is empty, and how much its cover adds
uniform vec4 picture;     // its corner in the texture and one over its size
uniform float shine;
void main() {
  vec4 pixel = texture2D(texture, inTexture) * tint;
  vec4 covered = texture2D(stencil, inView);
  vec2 inPicture = (inTexture - picture.xy) * picture.zw;
  pixel *= inside.x + inside.y * max(covered.r, covered.a);
  pixel *= texture2D(seen, inPicture).r;
  float band = max(0.0, 1.0 - abs(inPicture.x + 0.35 * inPicture.y - shine) / 0.14);
  pixel.rgb += 0.65 * band * band * (pixel.a - pixel.rgb);
  gl_FragColor = pixel;
}
)";

GLuint Compile(GLenum kind, const std::string& text) {
  const GLuint shader = glCreateShader(kind);
  const char* source = text.c_str();
  glShaderSource(shader, 1, &source, nullptr);
  glCompileShader(shader);
  GLint good = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
  if (!good) {
    char why[1024] = "";
    glGetShaderInfoLog(shader, sizeof why, nullptr, why);
    throw std::runtime_error(std::string("a shader does not compile: ") + why);
  }
  return shader;
}

// The default filter of OpenGL expects mipmaps, which are not made here. ES 2 also samples
// textures whose sides are no powers of two only when they are clamped to the edge.
void SetSmooth() {
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

}  // namespace

struct Graphics::Program {
  explicit Program(const char* pixel) : name(glCreateProgram()) {
    for (const GLuint shader : {Compile(GL_VERTEX_SHADER, kCorners),
                                Compile(GL_FRAGMENT_SHADER, std::string(kPrecise) + pixel)}) {
      glAttachShader(name, shader);
      // Only marks the shader: it lives on as long as it is attached to the program.
      glDeleteShader(shader);
    }
    // Takes effect only at linking, so it must come first. Run counts on the numbers 0, 1 and 2
    // for every program.
    glBindAttribLocation(name, 0, "place");
    glBindAttribLocation(name, 1, "part");
    glBindAttribLocation(name, 2, "colour");
    glLinkProgram(name);
    GLint good = 0;
    glGetProgramiv(name, GL_LINK_STATUS, &good);
    if (!good) throw std::runtime_error("the shaders do not fit together");
    // A uniform that the shader lacks gives -1, and OpenGL ignores values set there. That lets one
    // constructor serve all three pixel shaders.
    inside = glGetUniformLocation(name, "inside");
    picture = glGetUniformLocation(name, "picture");
    shine = glGetUniformLocation(name, "shine");
    // glUniform1i sets values in the program in use, so this must come before it. The texture
    // units never change afterwards.
    glUseProgram(name);
    glUniform1i(glGetUniformLocation(name, "texture"), 0);
    glUniform1i(glGetUniformLocation(name, "stencil"), 1);
    glUniform1i(glGetUniformLocation(name, "seen"), 2);
  }
  ~Program() { glDeleteProgram(name); }
  const GLuint name;
  GLint inside = -1, picture = -1, shine = -1;
};

// ---- surfaces

Surface::~Surface() {
  // The names went with their context; deleting them now could hit objects of a newer one.
  if (Lost()) return;
  glDeleteFramebuffers(1, &frame);
  glDeleteTextures(1, &texture);
}

bool Surface::Lost() const { return !texture || context != current; }
unsigned Surface::GlName() const { return Lost() ? 0 : texture; }

// Makes the texture and its frame at first use and again after the context was lost. What a new
// texture holds is undefined until something is drawn or cleared, and it stays bound to the active
// texture unit.
void Surface::Bind() {
  if (!Lost()) {
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    return;
  }
  context = current;
  glGenTextures(1, &texture);
  glBindTexture(GL_TEXTURE_2D, texture);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  SetSmooth();
  glGenFramebuffers(1, &frame);
  glBindFramebuffer(GL_FRAMEBUFFER, frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
}

// ---- graphics

Graphics::Graphics() {
#ifdef __GLIBC__
  // Pages of pictures come and go, here and in the driver. The C library would soon keep them when
  // they are freed, 15 to 30 MB late in a level; of this size they go back to the system at once.
  // What a driver that draws in software takes for a frame stays for the next: asking anew takes
  // half its time.
  constexpr int kLarge = 1 << 20, kForAFrame = 8 << 20;
  mallopt(M_MMAP_THRESHOLD, kLarge);
  mallopt(M_TRIM_THRESHOLD, kForAFrame);
#endif
  if (!glGetString(GL_VERSION)) throw std::runtime_error("there is no drawing context");
  current = ++contexts;
  glGetIntegerv(GL_FRAMEBUFFER_BINDING, &windowFrame);
  untinted = std::make_unique<Program>(kUntintedPixel);
  plain = std::make_unique<Program>(kPlainPixel);
  full = std::make_unique<Program>(kFullPixel);
  white = std::make_unique<Texture>(Pixels{1, 1, {255, 255, 255, 255}});
  glGenBuffers(1, &corners);
  glGenBuffers(1, &quads);
  std::vector<uint16_t> indices;
  indices.reserve(6 * kQuadsInACall);
  for (size_t quad = 0; quad < kQuadsInACall; ++quad) {
    // Two triangles share the corners 0 and 2 of each quad: quad 1 gives 4, 5, 6 and 4, 6, 7. The
    // indices are the same for every sheet, so they are uploaded once.
    for (const int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(uint16_t(4 * quad + corner));
  }
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, quads);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof indices[0]),
               indices.data(), GL_STATIC_DRAW);
}

Graphics::~Graphics() {
  glDeleteBuffers(1, &corners);
  glDeleteBuffers(1, &quads);
  white.reset();
  untinted.reset();
  plain.reset();
  full.reset();
  // Comes last: from here on every Surface counts as lost and its destructor leaves OpenGL alone.
  current = 0;
}

unsigned Graphics::Context() { return current; }

void Graphics::Run(const Sheet& sheet) {
  // Textures go up first, so that nothing is uploaded between two batches.
  glActiveTexture(GL_TEXTURE0);
  white->GlName();
  for (const Sheet::Batch& batch : sheet.batches) {
    if (batch.look.texture) batch.look.texture->GlName();
    if (batch.look.seen) batch.look.seen->GlName();
  }

#ifdef __SANITIZE_ADDRESS__
  const __lsan::ScopedDisabler driversKeepWhatTheyTake;  // from here on only they take memory
#endif
  glBindBuffer(GL_ARRAY_BUFFER, corners);
  glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(sheet.vertices.size() * sizeof(Sheet::Vertex)),
               sheet.vertices.data(), GL_STREAM_DRAW);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, quads);
  for (const GLuint attribute : {0, 1, 2}) glEnableVertexAttribArray(attribute);
  glEnable(GL_BLEND);
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);

  const Program* program = nullptr;
  GLuint bound[3] = {0, 0, 0};
  // Remembers what each unit holds, to save needless calls. Whatever binds a texture behind its
  // back must be followed by a reset of bound.
  const auto bind = [&](int unit, GLuint texture) {
    if (bound[unit] == texture) return;
    bound[unit] = texture;
    glActiveTexture(GLenum(GL_TEXTURE0 + unit));
    glBindTexture(GL_TEXTURE_2D, texture);
  };
  size_t base = ~size_t(0);  // the quad from which the indices count
  const auto draw = [&](size_t first, size_t count) {
    // Indices have 16 bits and ES 2 cannot add an offset to them, so the attribute pointers are
    // moved instead, and only when the quads lie out of reach of the base. With base 0, 50 quads
    // from quad 100 on need no move and start at byte 100 * 6 * 2 = 1200 of the indices.
    if (base == ~size_t(0) || first < base || first + count > base + kQuadsInACall) {
      base = first;
      const size_t start = 4 * first * sizeof(Sheet::Vertex);
      const auto at = [&](size_t member) { return reinterpret_cast<const void*>(start + member); };
      const GLsizei step = sizeof(Sheet::Vertex);
      glVertexAttribPointer(0, 2, GL_FLOAT, GL_FALSE, step, at(offsetof(Sheet::Vertex, place)));
      glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, step, at(offsetof(Sheet::Vertex, part)));
      // Colours are bytes; GL_TRUE makes them 0 to 1 in the shader.
      glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, step,
                            at(offsetof(Sheet::Vertex, colour)));
    }
    glDrawElements(GL_TRIANGLES, GLsizei(6 * count), GL_UNSIGNED_SHORT,
                   reinterpret_cast<const void*>((first - base) * 6 * sizeof(uint16_t)));
  };

  for (const Sheet::Pass& pass : sheet.passes) {
    if (pass.target) {
      pass.target->Bind();
      bound[0] = bound[1] = bound[2] = 0;  // binding may have made a texture
    } else {
      BindWindow();
    }
    glViewport(pass.x, pass.y, pass.width, pass.height);
    // Holds for the clearing below as well: a pass that writes only alpha also clears only alpha.
    glColorMask(pass.red, pass.greenBlue, pass.greenBlue, pass.alpha);
    if (pass.clear) {
      const Colour& ground = pass.ground;
      // glClear takes no notice of the viewport, so the scissor keeps it within the area of the
      // pass.
      glEnable(GL_SCISSOR_TEST);
      glScissor(pass.x, pass.y, pass.width, pass.height);
      glClearColor(ground.r * ground.a, ground.g * ground.a, ground.b * ground.a, ground.a);
      glClear(GL_COLOR_BUFFER_BIT);
      glDisable(GL_SCISSOR_TEST);
    }
    const bool over = pass.blend == Sheet::Blend::Over;
    // With GL_MAX_EXT each channel keeps the larger value and the blend factors are ignored, so
    // shapes that overlap do not add up.
    glBlendEquation(over ? GL_FUNC_ADD : GL_MAX_EXT);
    glBlendFunc(GL_ONE, over ? GL_ONE_MINUS_SRC_ALPHA : GL_ONE);

    for (size_t i = pass.firstBatch; i < pass.firstBatch + pass.batches; ++i) {
      const Sheet::Batch& batch = sheet.batches[i];
      const Look& look = batch.look;
      // The cheapest program that will do: the full one reads three textures for each pixel, the
      // others one.
      const Program* wanted = (!look.Plain() ? full : batch.tinted ? plain : untinted).get();
      if (program != wanted) {
        program = wanted;
        glUseProgram(program->name);
      }
      bind(0, (look.texture ? look.texture : white.get())->GlName());
      if (!look.Plain()) {
        bind(1, look.stencil.surface ? look.stencil.surface->GlName() : white->GlName());
        bind(2, (look.seen ? look.seen : white.get())->GlName());
        const vec2 size = look.picture.Size();
        // A program keeps its uniforms from batch to batch, so all of them are set for each look.
        // For a picture from 0.25 to 0.5 in its texture, one over the size is 4, and 0.375 becomes
        // 0.5, its middle.
        glUniform2f(program->inside, look.stencil.from, look.stencil.times);
        glUniform4f(program->picture, look.picture.low.x, look.picture.low.y, 1 / size.x,
                    1 / size.y);
        glUniform1f(program->shine, look.shine);
      }
      // A batch of 20000 quads goes out as 16383 and 3617.
      for (size_t done = 0; done < batch.quads; done += kQuadsInACall) {
        draw(batch.firstQuad + done, std::min(kQuadsInACall, batch.quads - done));
      }
    }
  }
  // The mask also governs later clearing and drawing, so it is left open.
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
}

void Graphics::BindWindow() { glBindFramebuffer(GL_FRAMEBUFFER, GLuint(windowFrame)); }

// Reads from the frame buffer that is bound at the time, which after Run is the target of the last
// pass. OpenGL counts y upwards, so the lowest row comes first.
Pixels Graphics::Read(int x, int y, int width, int height) {
  Pixels pixels{width, height, std::vector<uint8_t>(size_t(4) * width * height)};
  // Rows of four-byte pixels always fit this alignment, so no padding is added and the buffer is
  // just large enough.
  glPixelStorei(GL_PACK_ALIGNMENT, 4);
  glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.rgba.data());
  return pixels;
}
