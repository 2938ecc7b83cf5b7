#pragma once

#include "launch/framework/Timer.h"
#include "launch/ui/AnswerKey.h"
#include "launch/ui/ui_util.h"

// Whether to leave the game. Whoever wants to leave does, whatever a server says meanwhile.
class Leaving : public Singleton<Leaving> {
 public:
  // The display's button. Whoever presses it three times without an answer leaves: a server could keep him from seeing
  // the question, or from reaching it.
  void insist(const Handler<>& ask);
  void answer(bool leaves);

  // The guest's question whether to leave, in the launcher and in the game. Nothing of it comes from his host, nothing
  // stays in front of it, and no battle ends it. It leads home, too.
  void askGuest();
  void askAgain();  // after the launcher has begun anew: a host can bring that about

 private:
  void createLayout();
  void stayInFront() { frame_->toFront(); }
  void onLeave(const GuiArgs& args) {
    if (!key_.isHasty(args)) close(true);
  }
  void onStay() { close(false); }
  void onHome();
  void close(bool leaves);
  void destory() override;

  Ref<Frame> frame_;
  AnswerKey key_;
  ElemList elems_;
  TimerOwner timer_;
};
