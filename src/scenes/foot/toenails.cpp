/*
 * Moves the nails of each active layer onto the toes, matching them by child order.
 */
#include "scenes/foot/toenails.h"

void NailsFromNear::OnEnable() {
  for (const Ref<Object>& layer : layers) {
    if (!layer->ActiveSelf()) continue;
    // A copy of the list, since SetParent takes nails out of the layer during the loop.
    const std::vector<Object*> nails = layer->Children();
    for (int toe = 0; toe < int(nails.size()); ++toe) {
      nails[toe]->SetParent(Owner().Child(toe), Keep::Local);
      nails[toe]->SetPosition(vec3(0));
    }
  }
}
