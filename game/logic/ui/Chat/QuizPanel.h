#pragma once

#include "launch/framework/Timer.h"
#include "launch/ui/ui_util.h"

// The server's question, with two answers to choose from and the time that is left. Shows itself while there is one.
class QuizPanel : public Control {
 public:
  explicit QuizPanel(std::string name);
  void showFor(bool channel);  // whether the player looks at the channel that it belongs to
  void close();                // the question is over for this player

 private:
  void draw();
  void tick();
  void choose(const GuiArgs& args);
  ElemList elems_;
  TimerOwner timer_;
  bool looksAt_ = false;
};
