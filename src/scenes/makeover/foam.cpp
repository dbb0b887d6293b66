/*
 * A held tool is brought in, touched to its starting place and then serves the patches by itself;
 * the shaving steps follow strictly in order.
 */
#include "scenes/makeover/foam.h"

Routine ShavingFoamController::Script() {
  co_await BringIn(shavingFoam);
  co_await Touch(shavingFoam, dropsParent);
  const Looking guest(eyes);
  co_await Serve(shavingFoam, dropPoints, drop, sound);
  SendOut(shavingFoam);
  if (foam) RunTogether();
  for (const WashStep& step : shaving) co_await Wash(&step);
}

void ShavingFoamController::RunTogether() {
  for (const Ref<Object>& patch : dropPoints) patch->SetActive(false);
  foam->SetActive(true);
}
