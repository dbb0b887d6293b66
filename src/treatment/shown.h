#pragma once
// Something is seen, or is not, as long as this lives.
//
//   const Shown onSkin(patch);
//   co_await Inject();
#include "treatment/thing.h"

template <bool on>
class Switched {
 public:
  explicit Switched(Thing thing) : object(thing) {
    if (object) object->SetActive(on);
  }
  ~Switched() {
    if (object) object->SetActive(!on);
  }
  Switched(const Switched&) = delete;

 private:
  Ref<Object> object;
};
using Shown = Switched<true>;
using Hidden = Switched<false>;
