/*
 * Lays prizes out from left to right as square icons as high as the row, reusing the icons of
 * earlier calls.
 */
#include "game/logic/ui/kit/PrizeRow.h"

#include <algorithm>

#include "game/logic/text/Figures.h"

void PrizeRow::show(const std::vector<Prize>& prizes) {
  constexpr float GAP = 16;
  const float side = h();
  // Goes on to the last existing child, so two prizes after five hide the third to fifth icons.
  for (size_t i = 0; i < std::max(prizes.size(), children().size()); ++i) {
    const std::string name = "prize" + std::to_string(i + 1);
    auto* icon = dynamic_cast<ItemIcon*>(child(name));
    if (!icon) {
      icon = &add<ItemIcon>(name);
      icon->setPos(float(i) * (side + GAP), 0);
      icon->setSize(side, side);
    }
    icon->setVisible(i < prizes.size());
    if (!icon->isVisible()) continue;
    icon->show(prizes[i].entry);
    icon->setCount(prizes[i].count > 1 ? countText(prizes[i].count) : "");
  }
}
