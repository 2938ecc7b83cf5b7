#pragma once

#include "engine/stage/Stage.h"
#include "game/logic/ui/kit/Actions.h"

// Stands where a list has nothing to show: two rings turn, and a mascot runs in and says why. 640 x 480.
class EmptyScene : public Control {
 public:
  explicit EmptyScene(std::string name);
  void enter(const std::string& text);  // when it speaks of something else already, it comes in anew
  void stand();                         // where he is, while the window closes
  void leave();                         // at the latest when the window hides
  void onMascot(Handler<> touched);
  const char* font = "ht_20_lc";  // of what it says
  float top = 30;                 // where the mascot begins

 private:
  void speak();
  Control& mascotFrame_;
  ActorViewer& viewer_;
  Control& bubble_;
  RichDisplayer& speech_;
  std::string text_;
  Ref<Actor> mascot_;
  std::vector<Own<SpinAction>> rings_;
  Own<MoveAction> runIn_;
};
