/*
 * Gives clips a fixed set of event names that all lead to one handler, which passes the news to
 * the live step. The component has no state of its own, and the name that fired is not handed on:
 * a step learns that its clip is over, not which event said so.
 */
#pragma once
// On whatever plays a clip of the foot scene. A clip's last event says by the name of its step that
// the treatment may go on; clips are shared, so the step that plays it is the one that is told.
#include "treatment/step.h"

class AnimationEvents_FootASMR : public Component {
 public:
  // These strings are the keys under which the handler is registered, so they must match the
  // events in the clips letter for letter, odd spellings included. Renaming one here alone would
  // cut its clip off from the step, and a clip with a new event name needs a new entry.
  static constexpr const char* kNames[] = {"onNeedleClick",
                                           "SurgicalTubeActivation",
                                           "TweezerWormCollection",
                                           "TweezerWormDrop",
                                           "ControlBacktoMainGell",
                                           "GellTubeDragActivation",
                                           "ScissorLoopEnable",
                                           "StichedLoopCounter",
                                           "DraggingEnableForBlade",
                                           "EggCollect",
                                           "EggDrop",
                                           "DragingActivationSurgicalTubeWound",
                                           "BandageRemove",
                                           "NailCollect",
                                           "NailDrop",
                                           "DirtPatchesCollect",
                                           "DirtPatchesDrop",
                                           "GiveManualControlAnimation",
                                           "BladeMoveIntoDefaultPositionAnimation",
                                           "TweezerMoveAwayAnimation",
                                           "TweezerForBigWoundAnimation",
                                           "TweezerOpenForBigWoundAnimation",
                                           "TweezerControl",
                                           "MoveBladeToDefaultPositionBigWoundAnimation",
                                           "StopBlade",
                                           "ChangeParent",
                                           "TweezerStart",
                                           "BlackHeadPressed",
                                           "BlackHeadPlucked"};
  // Registers one method under every name, so "NailCollect" and "NailDrop" have the same effect.
  // The names are string literals, which last as long as the program, so the pointers handed over
  // here stay valid.
  static void Describe(auto& d) {
    for (const char* name : kNames) d.Operation(name, &AnimationEvents_FootASMR::ClipIsOver);
  }

 private:
  void ClipIsOver() {
    // An event can arrive when no step is live; it is then dropped.
    if (Step* step = Step::Live()) step->ClipIsOver();
  }
};
