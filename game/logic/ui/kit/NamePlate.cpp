#include "game/logic/ui/kit/NamePlate.h"

#include <sstream>

#include "engine/Engine.h"
#include "engine/text/Fonts.h"

namespace {

// Smaller letters where a word would be broken.
const char* plateFont(const std::string& name, float room) {
  constexpr auto LARGE = "ht_20_cc_stroke_1_ublack", SMALL = "ht_16_cc_stroke_1_ublack";
  Fonts& fonts = Engine::current().fonts;
  std::istringstream words(name);
  for (std::string word; words >> word;)
    if (fonts.width(fonts.named(LARGE), word) > room) return SMALL;
  return LARGE;
}

}  // namespace

void writeOnPlate(RichDisplayer& plate, const std::string& name, Colour colour) {
  plate.clear();
  plate.setCentred(true, true);
  if (!name.empty()) plate.add({{.text = name, .font = plateFont(name, plate.w()), .colour = colour}});
}

void showPlate(ItemIcon& icon, Control& tile, RichDisplayer& plate, const std::string& name, Colour colour) {
  if (!name.empty()) icon.setImage("");
  tile.setVisible(!name.empty());
  writeOnPlate(plate, name, colour);
}
