/*
 * Removes a callus piece by piece: the blade cuts one loose, then the tweezers pull it off and
 * carry it out of the picture. Cut and PullOff share Work, which runs the tool's clip and the
 * piece's clip together under the finger. The pieces go in the order of SungLayers.
 */
#include "scenes/foot/callus.h"

namespace {
constexpr float kTakesPlace = 1, kPieceLeaves = 1, kOutOfSight = 10;
constexpr float kByItself = 1.5f, kByFinger = 2.5f;  // how fast the clips are
constexpr Way kRightUpOrDown{.right = true, .up = true, .down = true};
constexpr vec2 kEdge{-0.7f, -0.35f};  // of a piece, where the blade goes under it
}  // namespace

Routine SungRemovalController_FootASMR::Script() {
  for (const Ref<TouchSpot>& piece : SungLayers) {
    co_await Cut(piece);
    co_await PullOff(piece);
  }
  // PullOff returns as soon as the last piece starts to leave, so its way out is waited for here
  // before the reward.
  co_await Seconds(kPieceLeaves);
  co_await Reward();
}

Routine SungRemovalController_FootASMR::Cut(Ref<TouchSpot> piece) {
  co_await BringIn(blade);
  co_await Touch(blade, piece);
  {
    // Lives only for this block, so it is over before the blade is sent out.
    const Beneath skin(blade, piece);
    co_await Reach(blade, piece, kTakesPlace, kEdge);
    co_await Work(blade, piece, "blade", "Cut");
  }
  SendOut(blade);
}

// The blade comes back while the piece still leaves.
Routine SungRemovalController_FootASMR::PullOff(Ref<TouchSpot> piece) {
  co_await BringIn(tweezers);
  co_await Touch(tweezers, piece);
  co_await Reach(tweezers, piece, kTakesPlace);
  co_await Work(tweezers, piece, "pull-stuck", "Pull");
  // Hung on the tweezers, the piece travels with them, and a single move takes both away.
  tweezers->Hang(piece->Owner());
  // Not awaited, which lets the next cut begin. The piece is captured by value because this
  // routine has ended by the time the move is done.
  MoveX(*tweezers, kOutOfSight, kPieceLeaves).Then(this, [this, piece] {
    piece->Owner().Destroy();
    SendOut(tweezers);
    Open(tweezers);
  });
}

// The parameters are taken by value because the coroutine keeps its own copies across waits;
// references to strings made from literals would dangle after the first one.
Routine SungRemovalController_FootASMR::Work(Ref<HeldTool> tool, Ref<TouchSpot> piece,
                                             std::string sound, std::string how) {
  VibrateSoftly();
  const Ref<Animator> animator = tool->Get<Animator>();
  animator->speed = kByItself;
  co_await PlayClip(animator, "Grip");
  // Only the grip runs at 1.5; the speed goes back to 1 before the scrubbing, which brings its
  // own.
  animator->speed = 1;
  const Ref<Animator> horn = piece->Get<Animator>();
  horn->SetEnabled(true);
  // The piece plays a clip of the same name as the tool, so both animators need a "Cut" or a
  // "Pull".
  horn->Play(how);
  const Scrubbing with{.way = kRightUpOrDown,
                       .speed = kByFinger,
                       .sound = sound,
                       .hint = Gesture("right", tool),
                       .along = {horn}};
  co_await Scrub(animator, how, with);
}
