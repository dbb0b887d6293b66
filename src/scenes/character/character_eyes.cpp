/*
 * Plays looks of the eyes by clip name, and moves a pupil each frame towards its target or,
 * without one, back to the world's origin.
 */
#include "scenes/character/character_eyes.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include "engine/motion/animator.h"
#include "engine/world/world.h"

namespace {
constexpr vec2 kReach{0.2f, 0.1f};  // how far the pupils go from their middle
constexpr float kNear = 0.00001f;
}  // namespace

void CharacterEyes::Look(const std::string& look) {
  if (look.empty()) return;
  Animator& animator = *Get<Animator>();
  animator.SetEnabled(true);
  animator.Play(look);
}

void EyeBall::OnFrame() {
  const float way = speed * Owner().Home().frameSeconds;
  const vec3 place = Owner().WorldPosition();
  if (!target) {
    const float left = glm::length(place);
    // The last step lands exactly on the origin, which also avoids dividing by a length of 0.
    Owner().SetWorldPosition(left <= way ? vec3(0) : place - place / left * way);
    return;
  }
  const vec3 to = target->WorldPosition() - place;
  const float distance = glm::length(to);
  const vec2 next = Flat(place) + (distance > kNear ? Flat(to) / distance * way : vec2(0));
  // The limits lie around the world's origin: a target far to the right holds the pupil at x =
  // 0.2.
  Owner().SetWorldPosition(vec3(glm::clamp(next, -kReach, kReach), 0));
}
