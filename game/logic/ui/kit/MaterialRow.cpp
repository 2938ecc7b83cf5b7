#include "game/logic/ui/kit/MaterialRow.h"

#include "game/logic/text/Localize.h"

MaterialRow::MaterialRow(std::string name) : IconRow(std::move(name)) {
  side = 80;
  gap = 46;
  centred = true;
}

Control& MaterialRow::makeCell(std::string name) {
  Control& tile = IconRow::makeCell(std::move(name));
  auto& hint = tile.add<Label>("buy_tips");
  hint.addDraw(Draw::Kind::Title);
  hint.setFont("ht_16_cc_stroke");
  hint.setTitle(Localize_cns("CLICK_FAST_GET"));
  hint.setPos(-gap / 2, side + 30);
  hint.setSize(side + gap, 20);
  return tile;
}

void MaterialRow::show(const std::vector<Prize>& materials) {
  IconRow::show(materials, [&](CostTile& tile, const Prize& material) {
    tile.tells = tells;
    tile.setCost(material.entry, material.count, material.quality);
    tile.child("buy_tips")->setVisible(!tile.isEnough());
  });
}

bool MaterialRow::isEnough() const {
  for (size_t i = 0; i < shown(); ++i)
    if (!cell(i).isEnough()) return false;
  return true;
}
