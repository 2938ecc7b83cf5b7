#include "game/logic/ui/EquipMake/WorkshopWnd.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"

void WorkshopWnd::onSetItemAndShow(const Item& item) {
  piece_ = copyOf(item);
  isVisible() ? refresh() : showWnd();
}

bool WorkshopWnd::isThere() const {
  const Item* item = ItemSystem::getInstance().find(piece().data.id);
  return item && item->data.store == piece().data.store;
}

void WorkshopWnd::refresh() {
  if (isThere()) piece_ = copyOf(*ItemSystem::getInstance().find(piece().data.id));
}

WngMrg::Names WorkshopWnd::showAgain() const {
  return {"SubordinateInfoFrame", "ChangeEquipmentFrame",      "ItemHintFrame",
          "EquipMakeFrame",       "EquipChangeAttributeFrame", classname()};
}

void WorkshopWnd::getMore(int entry, int quality) { showHowToGet(entry, showAgain(), quality); }

void WorkshopWnd::buildNextStep() {
  CreateElem({
      control<PieceCard>("next", {40, 122, 560, 120}),
      picture("arrow", "moDaoShenJiaJT", {290, 250, 60, 60}),
      label("most", "ht_24_cc", {40, 130, 560, 40}).says("EQUIP_INTENSIFY_TIPS5").colour("orange"),
      control<PieceCard>("now", {40, 0, 560, 120}),
  });
}

void WorkshopWnd::showNextStep(const Item* next) {
  for (const char* name : {"next", "arrow"}) elem(name).setVisible(next);
  elem("most").setVisible(!next);
  elem("now").setPos(40, next ? 318 : 184);
  elem<PieceCard>("now").show(piece());
  if (next) elem<PieceCard>("next").show(*next);
}

void WorkshopWnd::showResult(bool waits) {
  constexpr int CALM_MS = 400;
  if (elem("result").isVisible() && !waits) calmUntil_ = GetCurMillSec() + CALM_MS;
  elem("cost").setVisible(!waits);
  elem("return").setVisible(!waits);
  elem("result").setVisible(waits);
}

bool WorkshopWnd::hasJustDecided() const { return GetCurMillSec() < calmUntil_; }

Own<Item> copyOf(const Item& piece) {
  auto copy = make<Item>();
  copy->data = piece.data;
  copy->ref = piece.ref;
  return copy;
}

PieceCard::PieceCard(std::string name) : Control(std::move(name)) {
  setSize(560, 120);
  CreateElem(
      {
          panel("bg", "wuPinhengTiao", {0, 0, 560, 120}),
          control<ItemIcon>("icon", {18, 14, 92, 92}).untouched(),
          label("name", "ht_24_lc_stroke", {134, 10, 400, 34}),
          label("level", "ht_20_lc", {134, 46, 400, 28}).colour("navajowhite"),
          label("value", "ht_20_lc", {134, 76, 400, 30}).colour("lime"),
          label("slot", "ht_20_rc", {420, 46, 120, 28}).colour("gold"),
      },
      *this, elems_, this);
}

void PieceCard::show(const Item& piece) {
  elems_.get<ItemIcon>("icon").show(piece);
  showItemName(elems_.get("name"), piece);
  elems_.get("level").setTitle(Localize_cns("EQUIP_INTENSIFY_TIPS13") + std::to_string(piece.data.enhance_level));
  elems_.get("value").setTitle(baseValueText(piece));
  constexpr const char* SLOTS[] = {"WuQi", "HUJIA1", "TOUKUI", "XIEZI", "MANJU"};
  elems_.get("slot").setTitle(piece.ref->isForPets() ? Localize_cns(SLOTS[piece.ref->type - ITEM_TYPE_WEAPON]) : "");
}

void MaterialRow::show(const std::vector<Prize>& materials, const WngMrg::Names& showAgain) {
  constexpr float SIDE = 90, STEP = 126;
  for (size_t i = tiles_.size(); i < materials.size(); ++i) {
    auto& tile = add<CostTile>("need_item_wnd" + std::to_string(i + 1));
    tile.setSize(SIDE, SIDE);
    auto& hint = tile.add<Label>("buy_tips");
    hint.addDraw(Draw::Kind::Title);
    hint.setFont("ht_18_cc_stroke");
    hint.setTitle(Localize_cns("CLICK_FAST_GET"));
    hint.setPos((SIDE - STEP) / 2, SIDE + 8);
    hint.setSize(STEP, 24);
    tiles_.emplace_back(&tile);
  }
  const float left = (w() - STEP * float(materials.size()) + STEP - SIDE) / 2;
  for (size_t i = 0; i < tiles_.size(); ++i) {
    CostTile& tile = *tiles_[i];
    tile.setVisible(i < materials.size());
    if (!tile.isVisible()) continue;
    tile.setPos(left + STEP * float(i), 0);
    tile.showAgain = showAgain;
    tile.setCost(materials[i].entry, materials[i].count);
    tile.child("buy_tips")->setVisible(!tile.isEnough());
  }
}

bool MaterialRow::isEnough() const {
  return std::ranges::all_of(tiles_, [](const Ref<CostTile>& tile) { return !tile->isVisible() || tile->isEnough(); });
}
