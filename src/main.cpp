// The game's program: its command line and its loop.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <optional>

#include "engine/base/data.h"
#include "engine/base/log.h"
#include "engine/view/drawing.h"
#include "engine/view/input.h"
#include "engine/view/window.h"
#include "engine/world/world.h"
#include "scenes/register.h"
#include "shell/level_table.h"
#include "simulated/ad_card.h"

namespace {
constexpr const char* kTitle = "Tidy Salon";
constexpr const char* kFolder = "tidy-salon";  // among the user's data
constexpr float kLongestFrame = 0.1f;          // a longer one slows the game instead of jumping
constexpr double kPictureAfter = 1;            // by then a scene has settled

constexpr const char* kUsage =
    R"(game [--scene NAME] [--level N] [--after SECONDS] [--picture FILE.png]
     [--data FOLDER] [--size WIDTHxHEIGHT] [--mute]

  --scene    starts with this scene instead of the first; videos are never ready then
  --level    of that scene; without it the last one played, or the first
  --after    plays so many seconds at once, without waiting
  --picture  saves what is seen then and ends; needs no display
  --data     where progress is kept
)";

// Level and after are optional so that Run can tell a missing word from a number: without after it
// picks a default by whether a picture is wanted.
struct Order {
  std::string scene;
  std::optional<int> level;
  std::optional<double> after;
  std::filesystem::path picture, data;
  glm::ivec2 size{540, 960};
  bool mute = false;
};

// Empty when the command line makes no sense.
std::optional<Order> ReadOrder(int count, char** words) {
  Order order;
  for (int i = 1; i < count; ++i) {
    const std::string_view option = words[i];
    if (option == "--mute") {
      order.mute = true;
      continue;
    }
    // Except for --mute an option takes a value: this step moves i on to it, and the loop's own
    // step then passes both. An option as the last word spoils the whole line.
    if (++i == count) return std::nullopt;
    const std::string_view value = words[i];
    bool good = true;
    // For --level and --after the assignment is also the test: a word that is no number leaves the
    // optional empty, and good becomes false.
    if (option == "--scene") order.scene = value;
    else if (option == "--level") good = bool(order.level = ToNumber<int>(value));
    else if (option == "--after") good = bool(order.after = ToNumber<double>(value));
    else if (option == "--picture") order.picture = value;
    else if (option == "--data") order.data = value;
    else if (option == "--size") {
      // "540x960" has its x at 3, which gives "540" and "960". Without an x, npos + 1 wraps round
      // to 0, so both calls stay within the text, and the test for npos below turns it down.
      const size_t x = value.find('x');
      order.size = {ToNumber<int>(value.substr(0, x)).value_or(0),
                    ToNumber<int>(value.substr(x + 1)).value_or(0)};
      // A side that is no number has become 0 by now and fails here together with a real 0 or a
      // negative one.
      good = x != value.npos && std::min(order.size.x, order.size.y) > 0;
    } else {
      good = false;
    }
    if (!good) return std::nullopt;
  }
  return order;
}

std::filesystem::path UserFolder() {
  // Only an absolute path counts; a relative or empty one falls through to HOME, and without that
  // the folder lies below the working directory.
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data == '/') {
    return std::filesystem::path(data) / kFolder;
  }
  const char* home = std::getenv("HOME");
  return std::filesystem::path(home ? home : ".") / ".local/share" / kFolder;
}

// Plays until the window is closed.
void Play(World& world, Window& window, Drawing2D& drawing) {
  using Clock = std::chrono::steady_clock;
  auto last = Clock::now();
  while (window.Listen(*world.input)) {
    const auto now = Clock::now();
    // A pause of 0.25 s moves the world on by 0.1 s only.
    world.Step(std::min(kLongestFrame, std::chrono::duration<float>(now - last).count()));
    last = now;
    if (world.sceneIsNew) {
      last = Clock::now();  // the time that it took to load is not played
      continue;             // it is first seen when all in it have started
    }
    const glm::ivec2 size = window.PixelSize();
    drawing.DrawFrame(world, size.x, size.y);
    window.Show();
  }
}

// Draws one frame and reads it back without showing it. Both calls must get the same size, in
// pixels.
bool TakePicture(World& world, Window& window, Drawing2D& drawing,
                 const std::filesystem::path& file) {
  const glm::ivec2 size = window.PixelSize();
  drawing.DrawFrame(world, size.x, size.y);
  return SavePng(drawing.ReadWindow(size.x, size.y), file);
}

void ShowBanner() {
  if (const Ref<AdCard> banner = AdCard::Make("banner-ad", AdPlace::BottomCenter))
    banner->Owner().SetActive(true);
}

int Run(const Order& order) {
  const bool picture = !order.picture.empty();
  // Window, drawing and world are locals made in this order, so they end in reverse: the world
  // first, the window last.
  Window window(kTitle, order.size, picture ? Window::Place::OffScreen : Window::Place::OnScreen);
  Drawing2D drawing;
  RegisterScenes();
  World world(
      {.data = order.data.empty() ? UserFolder() : order.data, .sound = !picture && !order.mute});
  // The front() below needs an entry; a scene named on the command line does not. The message ends
  // up in main, which logs it and returns 1.
  if (order.scene.empty() && world.sceneList.empty())
    throw std::runtime_error("there are no scenes");
  const std::string scene = order.scene.empty() ? world.sceneList.front() : order.scene;
  ChooseLevel(world, scene, order.level);
  world.LoadScene(scene);
  // The start scene brings the services, and they the banner. Who begins elsewhere sees it as well.
  if (world.sceneList.empty() || scene != world.sceneList.front()) ShowBanner();
  // A given --after wins over both defaults: a picture otherwise waits 1 s, and play on the screen
  // starts at 0.
  world.Run(order.after.value_or(picture ? kPictureAfter : 0));
  if (picture) return TakePicture(world, window, drawing, order.picture) ? 0 : 1;
  Play(world, window, drawing);
  return 0;
}
}  // namespace

int main(int count, char** words) {
  std::setvbuf(stdout, nullptr, _IOLBF, 0);  // a crash keeps its last words, and errors their place
  const std::optional<Order> order = ReadOrder(count, words);
  if (!order) {
    std::fputs(kUsage, stderr);
    // 2 stands for a wrong command line, 1 for a failure or a picture that was not saved, 0 for
    // success.
    return 2;
  }
  try {
    return Run(*order);
  } catch (const NoDisplay& fault) {
    LogError(std::string("no display (") + fault.what() +
             "); for a picture add --picture FILE.png");
  } catch (const std::exception& fault) {
    LogError(fault.what());
  }
  return 1;
}
