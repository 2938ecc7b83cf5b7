/*
 * Writes the name of a material on a plate, in letters that suit its width, and switches an icon
 * between its picture and such a plate.
 */
#include "game/logic/ui/kit/NamePlate.h"

#include <algorithm>
#include <sstream>

#include "engine/Engine.h"
#include "engine/text/Fonts.h"

namespace {

// The largest letters in which no word has to be broken.
const char* plateFont(const std::string& name, float room) {
  // From large to small, since the first that fits is taken.
  constexpr const char* SIZES[] = {"ht_20_cc_stroke_1_ublack", "ht_16_cc_stroke_1_ublack", "ht_14_cc_stroke_1_ublack",
                                   "ht_12_cc_stroke_1_ublack"};
  Fonts& fonts = Engine::current().fonts;
  // Measures word by word, as lines may break between words. If a word is 108 wide in the first
  // font and 90 in the second, a plate of 100 gets the second.
  const auto fits = [&](const char* font) {
    std::istringstream words(name);
    for (std::string word; words >> word;)
      if (fonts.width(fonts.named(font), word) > room) return false;
    return true;
  };
  const auto found = std::ranges::find_if(SIZES, fits);
  // When even the smallest is too wide, it is used all the same.
  return found == std::end(SIZES) ? std::end(SIZES)[-1] : *found;
}

}  // namespace

void writeOnPlate(RichDisplayer& plate, const std::string& name, Colour colour) {
  plate.clear();
  plate.setCentred(true, true);
  // The plate must have its final width by now.
  if (!name.empty()) plate.add({{.text = name, .font = plateFont(name, plate.w()), .colour = colour}});
}

void showPlate(ItemIcon& icon, Control& tile, RichDisplayer& plate, const std::string& name, Colour colour) {
  // An empty name does not bring the picture back: an icon that bore a name needs its image set
  // anew before this call.
  if (!name.empty()) icon.setImage("");
  tile.setVisible(!name.empty());
  writeOnPlate(plate, name, colour);
}
