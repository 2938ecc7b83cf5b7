/*
 * Lays out and fills a list row for one piece of gear; the caller supplies the element that
 * differs between lists.
 */
#include "game/logic/ui/Fairy/GearRow.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Localize.h"

// The texts end at x = 414, which leaves 178 for `special` in a row 592 wide. The caller sets its
// position.
ElemTable gearRow(Elem special, Size row) {
  return {
      panel("bg", "wuPinhengTiao", {0, 0, row.w, row.h}),
      control<ItemIcon>("icon", {16, 12, 86, 86}),
      label("name", "ht_24_lc_stroke", {124, 10, 290, 34}),
      label("level", "ht_18_lc", {124, 44, 290, 26}).colour("navajowhite"),
      label("tips", "ht_18_lc", {124, 72, 290, 26}).colour("lime"),
      std::move(special),
  };
}

void fillGearRow(ElemList& elems, const Item& piece) {
  elems.get<ItemIcon>("icon").show(piece);
  showItemName(elems.get("name"), piece);
  elems.get("level").setTitle(Localize_cns("Strengthen_Level") + ":" + std::to_string(piece.data.enhance_level));
  elems.get("tips").setTitle(shortTips(piece));
}
