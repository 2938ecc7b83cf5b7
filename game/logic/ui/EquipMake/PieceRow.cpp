/*
 * Builds and fills list rows for gear and gathers the pieces for such a list. pieceRow describes
 * the elements and fillPieceRow finds them by the same names, so a renamed element must change in
 * both. piecesToWork joins the equipment of the pets with the stored equipment, filters it by the
 * caller's test and sorts it.
 */
#include "game/logic/ui/EquipMake/PieceRow.h"

#include <algorithm>
#include <tuple>

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemCard.h"

ElemTable pieceRow() {
  return {
      panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
      control<ItemIcon>("icon", {12, 14, 82, 82}),
      label("name", "ht_20_lc_stroke", {106, 8, 150, 32}),
      control<GemStrip>("gems", {342, 8, 152, 28}),
      picture("refined", "yiXiLian_xiaoTB", {255, 2, 32, 32}),
      label("rank", "ht_18_lc", {106, 42, 240, 26}),
      label("score", "ht_18_rc", {350, 42, 144, 26}).colour("gold"),
      label("value", "ht_18_lc", {106, 72, 190, 26}).fits().colour("lime"),
      label("owner", "ht_18_rc", {302, 72, 192, 26}).fits().colour("navajowhite"),
      button("work_btn", "anNiu13_default", {502, 10, 90, 90}).inFont("ht_18_cc_stroke"),
  };
}

void fillPieceRow(ElemList& elems, const Item& piece, int neededLevel) {
  elems.get<ItemIcon>("icon").show(piece);
  showItemName(elems.get("name"), piece);
  elems.get<GemStrip>("gems").show(piece);
  elems.get("refined").setVisible(piece.data.equip_build.rebuild_index);
  // The mark of a worn piece stands 50 further right: 305 plus its width of 32 ends at 337, just
  // before the gems at 342.
  const Point mark = piece.data.isWorn() ? Point{305, 2} : Point{255, 2};
  elems.get("refined").setPos(mark.x, mark.y);
  const bool mayWork = piece.data.enhance_level >= neededLevel;
  elems.get("rank").setTitle(Localize_cns("QIANGHUADENGJI") + ":" + std::to_string(piece.data.enhance_level) +
                             (mayWork ? "" : "(" + Localize_cns("PET_EQUIPMENT_TIPS9") + ")"));
  elems.get("rank").setTitleColour(colourNamed(mayWork ? "navajowhite" : "red"));
  elems.get("owner").setTitle(wearerOf(piece.data));
  elems.get("value").setTitle(shortTips(piece));
  elems.get("score").setTitle(scoreText(piece.data.equip_score));
  elems.get("work_btn").setEnabled(mayWork);
}

std::vector<Item*> piecesToWork(const std::function<bool(const Item& piece)>& isListed) {
  std::vector<Item*> all = ItemSystem::getInstance().GetPetEquip();
  std::ranges::copy(ItemSystem::getInstance().getStore(Equip), std::back_inserter(all));
  std::erase_if(all, [&isListed](const Item* piece) { return !isListed(*piece); });
  // Descending by owner, level, type and score in turn. An unworn piece counts as owner 0: owner 7
  // at level 3 comes before owner 5 at level 12, and both before an unworn piece at level 15.
  // Pieces equal in all four keep the order they were gathered in.
  std::ranges::stable_sort(all, std::greater(), [](const Item* piece) {
    return std::tuple(piece->data.isWorn() ? piece->data.equip_owner : 0, piece->data.enhance_level, piece->ref->type,
                      piece->data.equip_score);
  });
  return all;
}
