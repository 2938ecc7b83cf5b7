/*
 * Wraps animations of a control in objects that can be played again and again. The base class
 * starts, stops and finishes an animation under an id of its own, and the derived classes supply
 * just the animation itself. Some also set the control up beforehand and put it back when they are
 * destroyed.
 */
#include "game/logic/ui/kit/Actions.h"

#include "engine/Engine.h"

namespace {

constexpr int EXPLODE_MS = 200;
constexpr float FOLDED = 0.1f;

}  // namespace

ControlAction::ControlAction(Control& control, int milliseconds, Handler<> done)
    : control_(&control),
      id_(Engine::current().uniqueInteger()),
      seconds_(float(milliseconds) / 1000),
      done_(std::move(done)) {}

void ControlAction::run() {
  if (!control_) return;
  // Every run builds a new animation, because the control takes over the old one. The done step is
  // copied, not moved, so that it is there for the next run.
  Own<Animation> made = animation(seconds_);
  made->onEnd = done_;
  control_->run(std::move(made), id_);
}

void ControlAction::stop() {
  if (control_) control_->stop(id_);
}

void ControlAction::finish() {
  if (control_) control_->finish(id_);
}

bool ControlAction::isRunning() const { return control_ && control_->animation(id_); }

void ControlAction::destory() {
  // The animation is halted first, so its done step cannot call into an action that is gone.
  stop();
  Object::destory();
}

MoveAction::MoveAction(Control& control, int milliseconds, Way way, Handler<> done)
    : ControlAction(control, milliseconds, std::move(done)), way_(way) {}
Own<Animation> MoveAction::animation(float seconds) { return moveTo(way_.from, way_.to, seconds, way_.motion); }

MoveAlignAction::MoveAlignAction(Control& control, int milliseconds, Way way, Handler<> done)
    : MoveAction(control, milliseconds, way, std::move(done)), rest_(control.offset()) {
  // The way is given relative to the place of rest. With rest at {20, 30}, {-640, 0} becomes
  // {-620, 30}. The control must stand at rest when the action is made, as its offset is read
  // then.
  way_.from = {rest_.x + way.from.x, rest_.y + way.from.y};
  way_.to = {rest_.x + way.to.x, rest_.y + way.to.y};
}
void MoveAlignAction::destory() {
  // The base stops the animation first; otherwise it could move the control away from its place
  // again.
  MoveAction::destory();
  if (control_) control_->setOffset(rest_);
}

RotateAction::RotateAction(Control& control, int milliseconds, float degrees, Handler<> done)
    : ControlAction(control, milliseconds, std::move(done)), degrees_(degrees) {}
Own<Animation> RotateAction::animation(float seconds) { return turnBy(degrees_, seconds); }

SpinAction::SpinAction(Control& control, int milliseconds, float degrees)
    : RotateAction(control, milliseconds, degrees, {[this] { run(); }}) {}

AlphaAction::AlphaAction(Control& control, int milliseconds, float alpha, Handler<> done)
    : ControlAction(control, milliseconds, std::move(done)), alpha_(alpha) {}
Own<Animation> AlphaAction::animation(float seconds) { return fadeTo(alpha_, seconds); }

ZoomAction::ZoomAction(Control& control, int milliseconds, float scale, Handler<> done)
    : ControlAction(control, milliseconds, std::move(done)), scale_(scale) {}
Own<Animation> ZoomAction::animation(float seconds) { return scaleTo(scale_, seconds); }

TimerAction::TimerAction(Control& control, int milliseconds, Handler<> done)
    : ControlAction(control, milliseconds, std::move(done)) {}
Own<Animation> TimerAction::animation(float seconds) { return waitFor(seconds); }

FrameExplodeAction::FrameExplodeAction(Control& frame, const Control& source, Handler<> closed)
    : ControlAction(frame, EXPLODE_MS, {[this, closed = std::move(closed)] {
                      // The same animation slot serves opening and closing, and only the end of a
                      // closing is reported.
                      if (!opening_) closed();
                    }}) {
  const Point middle = frame.fromScreen(source.toScreen({source.w() / 2, source.h() / 2}));
  // The origin is a fraction of the frame: a source centred at 160 in a frame 640 wide gives 0.25.
  origin_ = {middle.x / frame.w(), middle.y / frame.h()};
}

void FrameExplodeAction::showAction() {
  // The flag must be set before run, because animation() picks its target size by it.
  opening_ = true;
  control_->setPassesTouches(false);
  control_->setScale(FOLDED, origin_);
  run();
}

void FrameExplodeAction::hideAction() {
  // A second call while the frame is closing, or after it has closed, does nothing, so the closing
  // is not restarted.
  if (!std::exchange(opening_, false)) return;
  control_->setPassesTouches(true);  // its buttons shrink past what the player touches next
  // The scale reached so far is kept and just the origin is set, so closing in the middle of the
  // opening does not make the frame jump.
  control_->setScale(control_->scale(), origin_);
  run();
}

Own<Animation> FrameExplodeAction::animation(float seconds) { return scaleTo(opening_ ? 1 : FOLDED, seconds); }

void FrameExplodeAction::destory() {
  // The animation is stopped before the full size is restored, or it would go on shrinking the
  // frame.
  ControlAction::destory();
  if (!control_) return;
  control_->setScale(1);
  control_->setPassesTouches(false);
}
