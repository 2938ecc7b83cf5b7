/*
 * Lists what an NPC sells for points and follows a purchase until its item has come. open() shows
 * what is known and, unless the window has done so, asks the server; the answer leads through
 * showGoods() to fillRow(). asksHowMany splits the class in two: either a dialog asks for the
 * number and the item's arrival ends the wait, or a touch buys one and both item and payment must
 * have come. buyInfo_ holds the awaited purchase in both ways. Rows judge price and limit when
 * they are filled, so refresh() has to follow a change of points.
 */
#include "game/logic/ui/kit/PointsShop.h"

#include <algorithm>

#include "Results.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Deal/NpcItemDealFrame.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/GameNetDispatcher.h"

// Tips taller than this count as two lines and push the limit down.
constexpr float LINE = 30;

void PointsShop::create(Rules rules) {
  rules_ = std::move(rules);
  const bool buysOne = !rules_.asksHowMany;  // a row of such a shop has more room
  const bool namesBelow = rules_.namesBelow || buysOne;
  ElemTable row{
      panel("bg", "wuPinhengTiao", {0, 0, 560, 115}),
      control<ItemIcon>("icon", {18, 12, 72, 72}).untouched(),
      label("material", "ht_16_cc_stroke", namesBelow ? Rect{6, 91, 96, 20} : Rect{18, 62, 72, 20}).fits().untouched(),
      label("name", "ht_20_lc_stroke", {112, 8, 270, 28}),
      panel("tips_bg", "wordsPlate", {104, 37, 286, 25}).untouched(),
      panel("limit_bg", "wordsPlate", {104, 63, 286, 23}).untouched(),
      richText("tips", {112, 38, 276, 46}).untouched(),
      label("limit", "ht_18_lc", {112, 62, 270, 24}),
      label("score", "ht_16_rc", {262, 36, 126, 26}).colour("lime"),
      button("buy_btn", "anNiu4_default", {394, 24, 152, 66}),
      panel("price_bg", "heiDi", {402, 36, 136, 42}).untouched(),  // for red on a grey button
      picture("price_icon", rules_.pointIcon, {408, 42, 30, 30}).untouched(),
      label("price", "ht_24_cc_stroke_ublack", {442, 24, 96, 66}).untouched(),
  };
  const RecordList<Good>::Hear tell(
      [this](const Good& good) {
        if (good.item) showItemHint(*good.item, goods_.touchedAt());
      },
      this);
  // Undoes untouched() for these two parts, which must take touches themselves in a shop that buys
  // one at a time.
  for (Elem& part : row)
    if (buysOne && (part.name == "icon" || part.name == "material")) part.messageFlag.reset();
  goods_.create(*this, {.row = {560, 115}, .gap = buysOne ? 10.f : 2.f, .centred = true}, std::move(row),
                {&PointsShop::fillRow, this});
  if (buysOne) {  // its button may be off, and lets touches through
    for (const char* part : {"icon", "material"}) goods_.on(part, tell);
  } else {
    goods_.on("", tell);
  }
  goods_.on("buy_btn", {&PointsShop::buy, this});
  RegisterEvent(ITEM_SELL_LIST, &PointsShop::onItemSellListEvent, this);
  RegisterEvent(ITEM_GAIN, &PointsShop::onItemGainEvent, this);
  RegisterEvent(NET_RESULT, &PointsShop::onResult, this);
  RegisterEvent(NEW_HOUR, &PointsShop::onNewHour, this);
}

void PointsShop::open() {
  itemCame_ = false;
  // A shop that asks how many builds its list at once from what NpcShop holds; the other redraws
  // its present rows and waits for the answer.
  rules_.asksHowMany ? showGoods() : refresh();
  if (!rules_.isAskedFor) askForGoods();
}

void PointsShop::askForGoods() {
  Send<C2G_ITEM_SELL_LIST>({.seller = C2G_ITEM_SELL_LIST::NPC_TYPE, .entryId = rules_.sellId});
}

void PointsShop::refresh() {
  // Runs when points change and when an item comes, so whichever is the later of the two completes
  // the purchase.
  tellBought();
  refreshGoods();
}
// What is sold each day may be there again.
void PointsShop::onNewHour() {
  if (isShown()) askForGoods();
}

void PointsShop::onItemSellListEvent(const G2C_ITEM_SELL_LIST& list) {
  // Lists of other shops arrive here as well. An empty list for this one still counts as told, so
  // that the shop may then show that it is empty.
  if (list.sellId != rules_.sellId) return;
  isTold_ = true;
  showGoods();
}

// The goods stand in the order of their prices, and last what has none.
void PointsShop::showGoods() {
  // Rebuilding this kind of list gives up the wait for a purchase. The other kind keeps it for
  // tellBought().
  if (rules_.asksHowMany) buyInfo_.reset();
  std::vector<Good> all;
  for (Item* item : NpcShop::getInstance().getItemListBatch(rules_.sellId))
    if (const SellItemConfig* row = NpcShop::rowOf(rules_.sellId, item->data.entry)) all.push_back({item, *row});
  // Cut before sorting, so it keeps the first ones in NpcShop's order, not the cheapest: with most
  // = 3, prices 50, 10, 30, 5 become 10, 30, 50.
  all.resize(std::min(all.size(), rules_.most));
  // The sign turns price and entry round but leaves the first key alone: dearest first sorts 10
  // and 30 as -30, -10, and goods without a price still come last.
  const int order = rules_.dearestFirst ? -1 : 1;
  std::ranges::sort(all, {}, [order](const Good& good) {
    return std::tuple(!good.row.isSold(), order * good.row.price, order * good.row.itemEntry);
  });
  // Goods that are already held count as told, even before the server has answered.
  isTold_ |= !all.empty();
  isTold_ ? goods_.show(std::move(all)) : refreshGoods();
}
// Until the server has told what is for sale, nobody says that there is nothing.
void PointsShop::refreshGoods() { isTold_ ? goods_.refresh() : goods_.rows().refreshScroll(0, false); }

void PointsShop::fillRow(ElemList& elems, const Good& good) {
  if (!good.item) return;
  fillName(elems, *good.item);
  fillTips(elems, *good.item);
  fillPrice(elems, good.row);
}

void PointsShop::fillName(ElemList& elems, const Item& item) const {
  auto& icon = elems.get<ItemIcon>("icon");
  icon.show(item);
  if (rules_.plainFrames && !item.ref->isEquip()) icon.clear(icon.image());
  showItemName(elems.get("name"), item);
  // Comes after showItemName(), so that white replaces whatever colour that gave the name.
  if (item.ref->type == ITEM_TYPE_GOODS) elems.get("name").setTitleColour(colourNamed("white"));
  if (rules_.asksHowMany || item.ref->isEquip())
    showMaterialName(elems.get("material"), item.data.entry);
  else
    showItemName(elems.get("material"), item.data.entry);
  elems.get("material").setTitleColour(qualityColour(item.quality()));
}

void PointsShop::fillTips(ElemList& elems, const Item& item) const {
  const bool hasScore = item.data.equip_score > 0 && rules_.asksHowMany && !rules_.brief;
  auto& tips = elems.get<RichDisplayer>("tips");
  // Set before the text, whose height is measured below. With a score the tips end at 112 + 150 =
  // 262, just where the score begins.
  tips.setSize(hasScore ? 150 : 276, tips.h());  // the score stands beside it
  const int level = item.ref->uselevel;
  // He cannot use it yet. Elsewhere the dialog that asks how many tells him.
  const bool isTooHigh = !rules_.asksHowMany && level > GetHeroProperty(HERO_LEVEL);
  AddRdContent(
      tips,
      shortTips(item) + (isTooHigh ? " #red" + Localize_cns("USE_LEVEL1") + ":" + std::to_string(level) + "#rf" : ""),
      {.defalut_font = "ht_16_lc", .default_color = "navajowhite"});
  // One line puts the limit at 62 and makes the plate 62 - 37 = 25 high; two lines give 82 and 45.
  // Both cases set the positions, since a row can be filled again with another good.
  const float limitTop = tips.textSize().h > LINE ? 82 : 62;
  elems.get("limit").setPos(112, limitTop);
  elems.get("limit_bg").setPos(104, limitTop + 1);
  elems.get("tips_bg").setSize(286, limitTop - elems.get("tips_bg").y());
  for (const char* band : {"tips_bg", "limit_bg"}) elems.get(band).setVisible(rules_.asksHowMany);
  elems.get("score").setVisible(hasScore);
  elems.get("score").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + ":" + std::to_string(item.data.equip_score));
}

void PointsShop::fillPrice(ElemList& elems, const SellItemConfig& row) {
  const int left = NpcShop::left(row);
  // A good whose most() is zero has no limit: it shows "N" and is never sold out, whatever left()
  // gives.
  const bool limited = row.most();
  const std::string today = limited ? std::to_string(left) : "N";
  const char* leftKey = row.weekLimit ? "WARFARE_MEIZHOUZONGSHU" : "WARFARE_MEIRIZONGSHU";
  // brief wins over leftText, and the usual words come last, by week or by day.
  elems.get("limit").setTitle(rules_.brief      ? Localize_cns("FACTION_SHOP_NUM") + today
                              : rules_.leftText ? rules_.leftText(today)
                                                : Localize_cns(leftKey) + ":" + today);
  elems.get("price").setTitle(row.isSold() ? std::to_string(row.price) : "N");
  // Something without a price counts as unaffordable too, and shows a red "N".
  const bool soldOut = limited && left <= 0, poor = !row.isSold() || row.price > rules_.points();
  elems.get("price").setTitleColour(colourNamed(poor ? "red" : "white"));
  // Where a touch buys one, the button is simply off. In the other kind it gets a refusal that
  // tells the reason, with the used-up limit named before the lack of points.
  if (!rules_.asksHowMany) return elems.get("buy_btn").setEnabled(!soldOut && !poor);
  setRefusal(elems.get("buy_btn"), soldOut || poor,
             {[this, soldOut] { tip(soldOut ? "CHAOGOUMAISHULIANG" : rules_.poorKey); }, this});
}

void PointsShop::buy(const Good& good) {
  if (!good.item) return;
  if (rules_.asksHowMany)
    return showNpcItemDealFrame(good.row, *good.item, rules_.points(),
                                {[this, row = good.row](int) { buyInfo_ = row; }, this});
  const auto order = [this, row = good.row, id = good.item->data.id] { buyOne(row, id); };  // the list may change
  // Bought at once only if the good is not marked to ask and nothing is missing for its use;
  // otherwise a question with price and purpose comes first.
  if (!good.row.pop && missingText(*good.item).empty()) return order();  // nobody pays unawares for what he cannot use
  ask(Localize_cns("CHAMPION_BUY_ITEM_TIPS", good.row.price, good.item->getName()) + "？#br" + purposeText(*good.item),
      {order, this});
}

void PointsShop::buyOne(const SellItemConfig& row, int64_t id) {
  // Price, points and flag are noted before sending, because tellBought() compares the later state
  // with them.
  buyInfo_ = row;
  pointsBefore_ = rules_.points();
  itemCame_ = false;
  Send<C2G_ITEM_BUY>({.npc_id = row.sellId, .id = id});
}

void PointsShop::onResult(const NetResult& result) {
  // These two refusals mean that no item will follow. Other results leave the wait as it is.
  if (result.code == RESULT_SHOP_POOR || result.code == RESULT_SHOP_LIMIT) buyInfo_.reset();
}

// The item and its price may come in either order, and something else between them.
void PointsShop::tellBought() {
  // With 500 points and a price of 120 it tells nothing until the item has come and the points
  // read 380. Clearing buyInfo_ then keeps it from being told twice.
  if (!buyInfo_ || !itemCame_ || rules_.points() != pointsBefore_ - buyInfo_->price) return;
  MsgSystem::LocalizeTipsHandler(rules_.boughtKey, buyInfo_->price, buyInfo_->itemEntry);
  buyInfo_.reset();
}

void PointsShop::onItemGainEvent(const ItemGain& gain) {
  if (!rules_.asksHowMany) {
    if (!parent()->isShown()) return;  // also while another page is
    // Or-ed in, so another item that arrives later does not undo the match.
    itemCame_ |= buyInfo_ && buyInfo_->itemEntry == gain.itemEntryId;
    return refresh();
  }
  const auto bought = std::exchange(buyInfo_, std::nullopt);  // whatever comes first ends the wait
  if (!isShown() || !bought || bought->itemEntry != gain.itemEntryId) return;
  // The count comes from the gain, not from the dialog: 3 pieces at 40 are told as 120 points.
  MsgSystem::LocalizeTipsHandler(rules_.boughtKey, bought->price * gain.count, gain.itemEntryId);
  if (rules_.asksAgain) rules_.askForPoints();
}
