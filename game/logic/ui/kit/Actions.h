#pragma once

// Animations that a window makes once and plays when it needs them. `run` plays one from its start, `stop` halts it
// without its done step, `finish` brings it to its end at once, done step included.

#include "engine/gui/Animation.h"

using namespace engine;

class ControlAction : public Object {
 public:
  void run();
  void stop();
  void finish();
  bool isRunning() const;

 protected:
  ControlAction(Control& control, int milliseconds, Handler<> done);
  void destory() override;
  virtual Own<Animation> animation(float seconds) = 0;
  Ref<Control> control_;

 private:
  int id_;
  float seconds_;
  Handler<> done_;
};

struct Way {
  Point from, to;
  Motion motion = Motion::Inertional;
};

// Moves a control between two places in its parent.
class MoveAction : public ControlAction {
 public:
  MoveAction(Control& control, int milliseconds, Way way, Handler<> done = {});

 protected:
  Own<Animation> animation(float seconds) override;
  Way way_;
};

// Moves a control by way of its own place, which it had when the action was made: {-640, 0} to {0, 0} is a slide in.
// It stands there again when the action goes.
class MoveAlignAction : public MoveAction {
 public:
  MoveAlignAction(Control& control, int milliseconds, Way way, Handler<> done = {});

 private:
  void destory() override;
  Point rest_;
};

class RotateAction : public ControlAction {
 public:
  RotateAction(Control& control, int milliseconds, float degrees, Handler<> done = {});

 private:
  Own<Animation> animation(float seconds) override;
  float degrees_;
};

class SpinAction : public RotateAction {  // round after round until it is stopped
 public:
  SpinAction(Control& control, int milliseconds, float degrees = 360);
};

class AlphaAction : public ControlAction {
 public:
  AlphaAction(Control& control, int milliseconds, float alpha, Handler<> done = {});  // 0 to 255

 private:
  Own<Animation> animation(float seconds) override;
  float alpha_;
};

class ZoomAction : public ControlAction {
 public:
  ZoomAction(Control& control, int milliseconds, float scale, Handler<> done = {});

 private:
  Own<Animation> animation(float seconds) override;
  float scale_;
};

// A plain wait. One whose done step runs it again repeats.
class TimerAction : public ControlAction {
 public:
  TimerAction(Control& control, int milliseconds, Handler<> done);

 private:
  Own<Animation> animation(float seconds) override;
};

// Opens a window out of the control that the player touched, and closes it back into that place. The frame has its own
// size again when the action goes.
class FrameExplodeAction : public ControlAction {
 public:
  FrameExplodeAction(Control& frame, const Control& source, Handler<> closed);
  void showAction();
  void hideAction();

 private:
  void destory() override;
  Own<Animation> animation(float seconds) override;
  Point origin_;  // the middle of the source, as a part of the frame
  bool opening_ = true;
};
