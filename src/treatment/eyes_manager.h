#pragma once
// Eyes that blink. What is seen of open ones stands below one object, what is seen of shut ones
// below another, or one for each eye.
//
//   <EyesManager open="open" shut="shut"/>
//
//   const EyesShut eyes;                              // as long as this lives
//   EyesManager::Instance->ManageEyes(false);         // from one step to the next
//   EyesManager::Instance->StartBlinking();
#include <vector>

#include "services/sole_instance.h"

class EyesManager : public Sole<EyesManager> {
 public:
  Ref<Object> open;
  std::vector<Ref<Object>> shut;
  float shutSeconds = 0.2f;
  float leastOpen = 1, longestOpen = 3;  // by chance between them
  static void Describe(auto& d) {
    d.Field("open", &EyesManager::open);
    d.Field("shut", &EyesManager::shut);
    d.Field("shutSeconds", &EyesManager::shutSeconds);
    d.Field("leastOpen", &EyesManager::leastOpen);
    d.Field("longestOpen", &EyesManager::longestOpen);
  }

  void StartBlinking();
  void ManageEyes(bool areOpen);  // they stay so
  void OnEnable() override { StartBlinking(); }

 private:
  friend class EyesShut;
  Routine Blink();
  void Show(bool areOpen);
  Routine blinking;
};

// Afterwards they do what they did before.
class EyesShut {
 public:
  EyesShut();
  ~EyesShut();
  EyesShut(const EyesShut&) = delete;

 private:
  Ref<EyesManager> eyes;
  bool blinked, wereOpen;
};
