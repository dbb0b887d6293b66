/*
 * Picks the reply to one call, a queued one before the usual one, and delivers its kind after its
 * delay.
 */
#include "simulated/script.h"

#include "engine/world/world.h"

Reply Script::Take() {
  ++calls;
  // The chance applies to this one only; queued replies are taken as they are.
  Reply reply = usual;
  if (!next.empty()) {
    reply = next.front();
    next.pop_front();
  } else if (chance < 1 && World::Live().Random(0, 1) > chance) {
    reply.kind = Reply::Fail;
  }
  return reply;
}

void Script::Answer(std::function<void(Reply::Kind)> deliver) {
  const Reply reply = Take();
  if (reply.kind == Reply::Never) return;
  World::Live().PostLater(reply.delay,
                          [deliver = std::move(deliver), kind = reply.kind] { deliver(kind); });
}
