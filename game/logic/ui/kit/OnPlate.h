#pragma once

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Slices.h"
#include "engine/text/Fonts.h"
#include "launch/ui/Elem.h"

// Words over a picture, on a plate that is as wide as they are and so much at each side.
template <class Text, int BESIDE = 8>
class OnPlate : public Text {
 public:
  explicit OnPlate(std::string name) : Text(std::move(name)) {
    if (this->draws().empty()) this->addDraw(Draw::Kind::Title);
  }

 private:
  void paint(std::vector<engine::Sprite>& to) override {
    engine::Engine& engine = engine::Engine::current();
    const engine::Font& font = engine.fonts.named(this->font());
    const float words = this->title().empty() ? 0 : engine.fonts.width(font, this->title());
    const float left = engine::startOf(font.across, this->w(), words);
    if (words > 0)
      nineSlice(to, engine.pictures.region("wordsPlate"), {left - BESIDE, 0, words + 2 * BESIDE, this->h()}, {});
    Text::paint(to);
  }
};

// A number or a word on the picture that it tells about.
inline Elem platedLabel(std::string_view name, std::string_view font, Rect at) {
  return control<OnPlate<Label, 4>>(name, at).inFont(font).untouched();
}
