#include "game/logic/ui/EquipMake/PieceRow.h"

#include <algorithm>
#include <tuple>

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemCard.h"

ElemTable pieceRow() {
  return {
      panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
      control<ItemIcon>("icon", {15, 12, 86, 86}),
      label("name", "ht_24_lc_stroke", {118, 8, 230, 32}),
      control<GemStrip>("gems", {350, 8, 106, 28}),
      picture("refined", "yiXiLian_xiaoTB", {462, 6, 32, 32}),
      label("rank", "ht_18_lc", {118, 42, 230, 26}),
      label("score", "ht_18_rc", {350, 42, 144, 26}).colour("gold"),
      label("value", "ht_18_lc", {118, 72, 180, 26}).colour("lime"),
      label("owner", "ht_18_rc", {290, 72, 204, 26}).colour("navajowhite"),
      button("work_btn", "anNiu13_default", {502, 10, 90, 90}).inFont("ht_18_cc_stroke"),
  };
}

void fillPieceRow(ElemList& elems, const Item& piece, int neededLevel) {
  elems.get<ItemIcon>("icon").show(piece);
  showItemName(elems.get("name"), piece);
  elems.get<GemStrip>("gems").show(piece);
  elems.get("refined").setVisible(piece.data.equip_build.rebuild_index);
  const bool mayWork = piece.data.enhance_level >= neededLevel;
  elems.get("rank").setTitle(Localize_cns("QIANGHUADENGJI") + ": " + std::to_string(piece.data.enhance_level) +
                             (mayWork ? "" : " (" + Localize_cns("PET_EQUIPMENT_TIPS9") + ")"));
  elems.get("rank").setTitleColour(colourNamed(mayWork ? "navajowhite" : "red"));
  elems.get("owner").setTitle(piece.data.isWorn() ? wearerOf(piece.data) + " " + Localize_cns("ZHUANGBEIING") : "");
  elems.get("value").setTitle(baseValueText(piece));
  elems.get("score").setTitle(Localize_cns("EQUIP_SCORE_RAW") + ": " + std::to_string(piece.data.equip_score));
  elems.get("work_btn").setEnabled(mayWork);
}

std::vector<Item*> piecesToWork(const std::function<bool(const Item& piece)>& isListed) {
  const auto best = [&isListed](std::vector<Item*> pieces) {
    std::erase_if(pieces, [&isListed](const Item* piece) { return !isListed(*piece); });
    const auto rank = [](const Item* piece) {
      return std::tuple(piece->data.equip_owner, piece->data.enhance_level, piece->ref->type, piece->data.equip_score);
    };
    std::ranges::sort(pieces, std::greater(), rank);
    return pieces;
  };
  std::vector<Item*> all = best(ItemSystem::getInstance().GetPetEquip());
  const std::vector<Item*> bag = best(ItemSystem::getInstance().getStore(Equip));
  all.insert(all.end(), bag.begin(), bag.end());
  return all;
}
