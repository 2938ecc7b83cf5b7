/*
 * Moves one figure or effect through its action and paints it as a sprite. play() starts an
 * action, update() moves its clock and any glide, and paint() turns the clock into a part of the
 * action without changing the actor. The point `at` is where the feet stand: pictures are centred
 * over it and grow upwards.
 */
#include "engine/stage/Actor.h"

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/stage/Actions.h"
#include "engine/text/Emotes.h"

namespace engine {
namespace {

constexpr Size FIGURE{96, 128}, EFFECT{128, 128};

// A list may tell another size, and name real art. That may lack the looks which painted figures have: then its one
// picture serves for all.
struct Looks {
  Size size;
  Region picture;
};
Looks looksOf(Pictures& pictures, const std::string& name, const std::string& look, Size usual, float scale,
              float finest) {
  const ImageArea *all = pictures.area(name), *own = pictures.area(name + look), *area = own && own->w > 0 ? own : all;
  const Size size = area && area->w > 0 && area->h > 0 ? Size{float(area->w), float(area->h)} : usual;
  const bool only = all && !all->file.empty() && !own;
  // Rounded up to half steps, so that a changing scale asks for few sizes: 1.2 gives 1.5, anything
  // below 1 gives 1, and `finest` is the limit.
  const float sharp = std::clamp(std::ceil(scale * 2) / 2, 1.f, finest);  // large ones are painted so, in a few sizes
  return {size, pictures.region(only ? name : name + look, {Wanted::Use::Figure, size.w * sharp, size.h * sharp})};
}

}  // namespace

Actor::Actor(int artId, bool effect) : artId_(artId), effect_(effect) {}

void Actor::play(std::string action, bool loops) {
  action_ = std::move(action);
  loops_ = loops;
  time_ = 0;
  ended_ = false;
}

void Actor::glide(Point to, float seconds) {
  goal_ = to;
  // Never 0, because update() takes that for no glide and the actor would not move.
  gliding_ = std::max(seconds, 0.001f);
}

float Actor::length() const { return effect_ ? EFFECT_SECONDS : actionNamed(action_).seconds; }

void Actor::update(float seconds) {
  if (gliding_ > 0) {
    // A share of the way that is left, which keeps the speed even: with a second to go and steps
    // of 0.25 it is a quarter, a third, a half, then all. The limit of 1 keeps a long frame from
    // overshooting.
    const float part = std::min(seconds / gliding_, 1.f);
    at = {at.x + (goal_.x - at.x) * part, at.y + (goal_.y - at.y) * part};
    gliding_ -= seconds;
  }
  time_ += seconds;
  if (loops_) time_ = std::fmod(time_, length());  // a sum of days would be too coarse for a frame
  if (loops_ || ended_ || time_ < length()) return;
  // Set before the call, so that a handler which plays the next action has the last word. It gets
  // a copy of onEnd and may replace the original while it runs.
  ended_ = true;
  Engine::current().call("end of an action", [end = onEnd] { end(); });
}

void Actor::paint(std::vector<Sprite>& to, Pictures& pictures) const {
  if (!visible) return;
  // An action that does not loop holds its last pose, so the fallen stay down.
  const float part = loops_ ? std::fmod(time_ / length(), 1.f) : std::min(time_ / length(), 1.f);
  if (effect_) return paintEffect(to, pictures, part);
  const Action& action = actionNamed(action_);
  const Pose pose = action.pose(part);
  const bool left = direction > 4;
  const Looks looks = looksOf(pictures, "figure_" + std::to_string(artId_), std::string(action.look), FIGURE, scale, 3);
  // Poses are made for looking right, so `side` mirrors the shift and the turn. The stretch is
  // part of the height, and as `y` is counted up from the feet, these stay on the ground.
  const float side = left ? -1.f : 1.f, w = looks.size.w * scale, h = looks.size.h * scale * pose.stretch;
  const float x = at.x - w / 2 + side * pose.shiftX * scale, y = at.y - lift - h + pose.shiftY * scale;
  to.push_back({{std::round(x), std::round(y), w, h}, looks.picture, pose.tint, left, false, side * pose.degrees});
}

void Actor::paintEffect(std::vector<Sprite>& to, Pictures& pictures, float part) const {
  // Art 0 leaves the number out: "effect_" and the action.
  const std::string name = "effect_" + (artId_ ? std::to_string(artId_) + "_" : "") + action_;
  const int listed = picturesOf(pictures, name + "_"), count = listed ? listed : EFFECT_PICTURES;
  const auto looksAt = [&](int picture) {
    return looksOf(pictures, name, "_" + std::to_string(std::min(picture, count)), EFFECT, scale, 2);
  };
  // Counts from 1: of 4 pictures, part 0.5 shows the third. Part 1 would give a fifth, which
  // looksAt() turns into the last.
  const int shown = int(part * float(count)) + 1;
  const Looks looks = looksAt(shown);
  looksAt(shown + 1);  // asked for ahead, so that the painters begin with it
  const float w = looks.size.w * scale, h = looks.size.h * scale;
  to.push_back({{std::round(at.x - w / 2), std::round(at.y - h), w, h}, looks.picture, Colour{}, direction > 4});
}

}  // namespace engine
