/*
 * Shows the model of a companion and sets the lights of its pearls around it. Repeated calls add
 * just what is new, unless the model changes: then everything is cleared and built again.
 */
#include "game/logic/ui/Fairy/FairyFigure.h"

namespace {

constexpr float FIGURE = 1.5f, LIGHT = 0.4f;

}  // namespace

void FairyFigure::show(const FairyRecord& fairy, bool withPearls) {
  const FairySystem& system = FairySystem::getInstance();
  if (const int model = system.model(fairy); model != model_) {
    leave();
    model_ = model;
    if (model) add(model).scale = FIGURE;
  }
  if (!withPearls || !model_) return;
  for (const std::string& effect : system.getFairyPearlEffect()) {
    if (contains(effects_, effect)) continue;
    Actor& light = add(0, true);
    light.play(effect);
    light.scale = LIGHT;
    // Lights go left and right by turns, in rows from the middle down. In a box of 300 by 184, the
    // first is at x 30, y 82.8, the second at x 270 beside it, and the third at x 44, y 165.6,
    // drawn in by 14.
    const float side = effects_.size() % 2 ? 1.f : -1.f, row = float(effects_.size() / 2);
    light.at = {w() / 2 + side * (w() * 0.4f - 14 * row), h() * (0.45f + 0.45f * row)};
    effects_.push_back(effect);
  }
}

void FairyFigure::leave() {
  clear();
  model_ = 0;
  effects_.clear();
}
