#pragma once

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "game/logic/ui/kit/ItemIcon.h"

// A price in the frame of a plain item, whatever its own quality.
class PlainCost final : public CostTile {
 public:
  explicit PlainCost(std::string name) : CostTile(std::move(name)) { isFramed = false; }
  void paint(std::vector<Sprite>& to) override {
    constexpr float EDGE = 5;
    const Rect around{-EDGE, -EDGE, w() + 2 * EDGE, h() + 2 * EDGE};
    to.push_back({around, Engine::current().pictures.region("kuang_1", {Wanted::Use::Plain, around.w, around.h}), {}});
    CostTile::paint(to);
  }
};
