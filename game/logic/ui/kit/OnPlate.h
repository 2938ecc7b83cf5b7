#pragma once

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Slices.h"
#include "engine/text/Fonts.h"

// Words at the left over the map, on a plate that is as wide as they are.
template <class Text>
class OnPlate : public Text {
 public:
  explicit OnPlate(std::string name) : Text(std::move(name)) {
    if (this->draws().empty()) this->addDraw(Draw::Kind::Title);
  }

 private:
  void paint(std::vector<engine::Sprite>& to) override {
    constexpr float BESIDE = 8;
    engine::Engine& engine = engine::Engine::current();
    const float words = this->title().empty() ? 0 : engine.fonts.width(engine.fonts.named(this->font()), this->title());
    const Rect plate{-BESIDE, 0, words + 2 * BESIDE, this->h()};
    if (words > 0) nineSlice(to, engine.pictures.region("mapPlate", {Wanted::Use::Panel, plate.w, plate.h}), plate, {});
    Text::paint(to);
  }
};
