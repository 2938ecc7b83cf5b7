#pragma once

#include "engine/gui/Controls.h"

using namespace engine;

// A lock that breaks over what has just opened. It lies in the control that it is about, around a point of it, and can
// be played again.
class DeblockAnimFrame : public Control {
 public:
  explicit DeblockAnimFrame(std::string name);
  void beginAction(Handler<> callBack);  // nothing while it plays

 private:
  Control& part(const char* name, const char* image, Size size);
  void breakLock();
  void endAction();

  Control &wheel_, &burst_, &lock_;
  bool running_ = false;
  Handler<> callBack_;
};
