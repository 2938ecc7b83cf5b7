#include "game/logic/ui/kit/NamePlate.h"

#include <algorithm>
#include <cctype>
#include <sstream>

#include "engine/Engine.h"
#include "engine/text/Fonts.h"

namespace {

// As large as they can be without a word that is broken.
const char* plateFont(const std::string& name, float room) {
  constexpr const char* SIZES[] = {"ht_20_cc_stroke_1_ublack", "ht_16_cc_stroke_1_ublack", "ht_14_cc_stroke_1_ublack",
                                   "ht_12_cc_stroke_1_ublack"};
  Fonts& fonts = Engine::current().fonts;
  const auto fits = [&](const char* font) {
    std::istringstream words(name);
    for (std::string word; words >> word;)
      if (fonts.width(fonts.named(font), word) > room) return false;
    return true;
  };
  const auto found = std::ranges::find_if(SIZES, fits);
  return found == std::end(SIZES) ? std::end(SIZES)[-1] : *found;
}

}  // namespace

void writeOnPlate(RichDisplayer& plate, const std::string& name, Colour colour) {
  plate.clear();
  plate.setCentred(true, true);
  if (!name.empty()) plate.add({{.text = name, .font = plateFont(name, plate.w()), .colour = colour}});
}

void showThrough(Control& tile, const std::string& picture, const std::string& name) {
  constexpr uint8_t FAINT = 70;
  constexpr float EDGE = 0.12f;
  const bool bearsNumber = !name.empty() && std::isdigit(static_cast<unsigned char>(name.back()));
  Draw& thing = tile.addDraw(Draw::Kind::Image, bearsNumber ? "" : picture, true);
  const float side = std::min(tile.w(), tile.h()), room = side * (1 - 2 * EDGE);
  thing.whole = false;
  thing.area = {(tile.w() - room) / 2, (tile.h() - room) / 2, room, room};
  thing.colour.a = FAINT;
}

void showPlate(ItemIcon& icon, Control& tile, RichDisplayer& plate, const std::string& name, Colour colour) {
  if (!name.empty()) {
    showThrough(tile, icon.image(), name);
    icon.setImage("");
  }
  tile.setVisible(!name.empty());
  writeOnPlate(plate, name, colour);
}
