/*
 * Supplies the gear page of the selling window. SellPage runs the list, and the overrides here
 * give it the pieces on offer, the ids worth keeping and four more labels for each row.
 * neededPieces judges the same list that owned returns, so a pet's gear counts there too.
 */
#include "game/logic/ui/Deal/EquipSellWnd.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"

namespace {

// Gear, also what pets wear, though that stays with them.
struct EquipSellWnd final : SellPage {
  EquipSellWnd(Control& frame, Rect place) : SellPage(frame, DEAL_EQUIP, place) {}

  void addTo(ElemTable& row) override {
    row.push_back(label("item_level_", "ht_18_rc", {296, 42, 154, 28}).fits().colour("lime"));
    row.push_back(label("score", "ht_18_rc", {312, 74, 138, 28}).fits().colour("lime"));
    row.push_back(label("worn", "ht_18_rc", {330, 10, 120, 28}).says("ZHUANGBEIING").colour("lime"));
    row.push_back(label("keep", "ht_18_rc", {310, 10, 140, 28}).fits().colour("gold"));
  }

  std::vector<Item*> owned() const override {
    const ItemSystem& items = ItemSystem::getInstance();
    std::vector<Item*> gear = items.getStore(Equip);
    std::ranges::copy(items.GetPetEquip(), std::back_inserter(gear));
    std::erase_if(gear, [](const Item* piece) { return dealGoodsOf(*piece->ref) != DEAL_EQUIP; });
    return gear;
  }

  std::set<int64_t> neededPieces() const override { return worthKeeping(owned()); }

  void fillRow(ElemList& row, const MarketGood& good) override {
    SellPage::fillRow(row, good);
    // The labels below read the item, so a row without one stops at what SellPage has filled in.
    if (!good.item) return;
    row.get("item_level_").setTitle(Localize_cns("USE_LEVEL1") + ":" + std::to_string(good.item->ref->uselevel));
    row.get("score").setTitle(scoreText(good.item->data.equip_score));
    row.get("worn").setVisible(good.item->data.isWorn());
    row.get("keep").setTitle(whyKept(*good.item));
  }

  // Of hundreds that he may sell at once, he has to tell these from the rest.
  std::string whyKept(const Item& piece) const {
    // A worn piece gets no reason: "worn" stands in the same corner as "keep", and the two would
    // overlap. For the rest, isMadeStronger just picks the wording; isNeeded decides whether there
    // is any.
    if (piece.data.isWorn() || !isNeeded(piece.data.id)) return "";
    return Localize_cns(isMadeStronger(piece) ? "SELL_KEEP_RISEN" : "SELL_KEEP_NEEDED");
  }
};

}  // namespace

Own<SellPage> makeEquipSellWnd(Control& frame, Rect place) { return make<EquipSellWnd>(frame, place); }
