/*
 * Shows the prizes of an aim in a row of cells that are built when first needed and reused after
 * that. show() goes over as many cells as the width holds, so the size has to be set before it is
 * called.
 */
#include "game/logic/ui/Aims/AimPrizes.h"

#include <algorithm>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/PrizeSlot.h"

namespace {

constexpr float ICON = 70, LINE = 40, GAP = 6;

}  // namespace

Control& AimPrizes::cell(size_t number) {
  const std::string name = "prize" + std::to_string(number + 1);
  // Names count from 1 while number counts from 0, so cell 0 is "prize1".
  if (Control* made = child(name)) return *made;
  Control& cell = add<Control>(name);
  cell.setPos(float(number) * (CELL + GAP), 0);
  cell.setSize(CELL, CELL);
  PrizeSlot& item = cell.add<PrizeSlot>("item");
  item.setPos((CELL - ICON) / 2, 0);
  item.setSize(ICON, ICON);
  item.child("name")->setFont("ht_14_cc_stroke");
  RichDisplayer& line = cell.add<RichDisplayer>("item_rd");
  line.setPos(-GAP, (CELL - LINE) / 2);
  line.setSize(CELL + 2 * GAP, LINE);
  line.setCentred(true, true);
  line.setTouches(TOUCH_NONE);
  return cell;
}

void AimPrizes::show(const std::vector<AimPrize>& prizes, const std::string& more) {
  // The last cell needs no gap after it, hence the added GAP: a width of 312 gives 318 / 106 = 3
  // cells, where 312 / 106 would give 2.
  const size_t most = size_t((w() + GAP) / (CELL + GAP));
  for (size_t i = 0; i < most; ++i) {
    const AimPrize* prize = i < prizes.size() ? &prizes[i] : nullptr;
    Control& place = cell(i);
    // The extra line takes the cell right after the last prize. If the prizes fill the row, it is
    // not shown.
    place.setVisible(prize || (i == prizes.size() && !more.empty()));
    const bool isItem = prize && prize->isItem();
    auto& item = dynamic_cast<PrizeSlot&>(*place.child("item"));
    item.setVisible(isItem);
    if (isItem) {
      item.hold(prize->entry, prize->count, prize->quality);
      item.showCount();
    }
    // An item gets an empty line, which clears what the reused cell may have said before.
    const std::string line = !prize ? more : isItem ? "" : sumText(prize->entry, prize->count);
    AddRdContent(dynamic_cast<RichDisplayer&>(*place.child("item_rd")), line, {.defalut_font = "ht_20_cc_stroke"});
  }
}
