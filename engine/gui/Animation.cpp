#include "engine/gui/Animation.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

float eased(Motion motion, float part) {
  switch (motion) {
    case Motion::Inertional: return 1 - (1 - part) * (1 - part) * (1 - part);
    case Motion::Slowed: return part * (2 - part);
    case Motion::Jump: return 1 + (part - 1) * (part - 1) * (2.7f * (part - 1) + 1.7f);
    case Motion::Linear: break;
  }
  return part;
}

// A value of the control that goes from where it is to an end.
class Change : public Animation {
 public:
  using Read = float (*)(const Control&);
  using Write = void (*)(Control&, float);
  Change(float to, bool by, Read read, Write write) : to_(to), by_(by), read_(read), write_(write) {}
  void begin(Control& control) override {
    from_ = read_(control);
    end_ = by_ ? from_ + to_ : to_;
  }
  void show(Control& control, float part) override { write_(control, std::lerp(from_, end_, part)); }

 private:
  float to_, from_ = 0, end_ = 0;
  bool by_;
  Read read_;
  Write write_;
};

class Move : public Animation {
 public:
  Move(std::optional<Point> from, Point to, Motion motion) : given_(from), to_(to), motion_(motion) {}
  void begin(Control& control) override {
    from_ = given_.value_or(control.offset());
    show(control, 0);
  }
  void show(Control& control, float part) override {
    const float way = eased(motion_, part);
    control.setOffset({std::lerp(from_.x, to_.x, way), std::lerp(from_.y, to_.y, way)});
  }

 private:
  std::optional<Point> given_;
  Point from_, to_;
  Motion motion_;
};

class Along : public Animation {
 public:
  explicit Along(std::function<Point(float)> curve) : curve_(std::move(curve)) {}
  void show(Control& control, float part) override { control.setOffset(curve_(part)); }

 private:
  std::function<Point(float)> curve_;
};

class Resize : public Animation {
 public:
  explicit Resize(Size to) : to_(to) {}
  void begin(Control& control) override { from_ = {control.w(), control.h()}; }
  void show(Control& control, float part) override {
    control.setSize(std::lerp(from_.w, to_.w, part), std::lerp(from_.h, to_.h, part));
  }

 private:
  Size from_, to_;
};

class Sequence : public Animation {
 public:
  explicit Sequence(std::vector<Own<Animation>> steps) : steps_(std::move(steps)) {}
  void begin(Control& control) override {
    at_ = 0;
    if (!steps_.empty()) steps_[0]->begin(control);
  }
  std::optional<float> advance(Control& control, float by) override {
    while (at_ < steps_.size()) {
      const auto left = steps_[at_]->advance(control, by);
      if (!left) return std::nullopt;
      by = *left;
      if (++at_ < steps_.size()) steps_[at_]->begin(control);
    }
    return by;
  }
  void toEnd(Control& control) override {
    for (; at_ < steps_.size(); ++at_) {
      steps_[at_]->toEnd(control);
      if (at_ + 1 < steps_.size()) steps_[at_ + 1]->begin(control);
    }
  }

 private:
  std::vector<Own<Animation>> steps_;
  size_t at_ = 0;
};

Own<Animation> lasting(float seconds, Own<Animation> animation) {
  animation->seconds = seconds;
  return animation;
}

}  // namespace

std::optional<float> Animation::advance(Control& control, float by) {
  time_ += by;
  if (time_ >= seconds) {
    const float left = time_ - seconds;
    time_ = 0;
    show(control, 1);
    return left;
  }
  show(control, time_ / seconds);
  return std::nullopt;
}

void Animation::toEnd(Control& control) { show(control, 1); }

Own<Animation> moveTo(std::optional<Point> from, Point to, float seconds, Motion motion) {
  return lasting(seconds, make<Move>(from, to, motion));
}
Own<Animation> moveAlong(std::function<Point(float)> curve, float seconds) {
  return lasting(seconds, make<Along>(std::move(curve)));
}
Own<Animation> fadeTo(float alpha, float seconds) {
  return lasting(seconds, make<Change>(
                              alpha, false, [](const Control& c) { return c.alpha(); },
                              [](Control& c, float a) { c.setAlpha(a); }));
}
Own<Animation> turnBy(float degrees, float seconds) {
  return lasting(seconds, make<Change>(
                              degrees, true, [](const Control& c) { return c.rotation(); },
                              [](Control& c, float d) { c.setRotation(d, c.scaleAnchor()); }));
}
Own<Animation> scaleTo(float scale, float seconds) {
  return lasting(seconds, make<Change>(
                              scale, false, [](const Control& c) { return c.scale(); },
                              [](Control& c, float s) { c.setScale(s, c.scaleAnchor()); }));
}
Own<Animation> sizeTo(Size size, float seconds) { return lasting(seconds, make<Resize>(size)); }
Own<Animation> waitFor(float seconds) { return lasting(seconds, make<Animation>()); }
Own<Animation> sequence(std::vector<Own<Animation>> steps) { return make<Sequence>(std::move(steps)); }

}  // namespace engine
