/*
 * Lists what the market buys of one kind of item, with the hero's own first, and sells from that
 * list singly or in batches. gather() joins the market's rows to the owned items, and fillRow()
 * draws each pair according to the kind, the batch mode and the choice. A touch leads through
 * whyNot() to sell(), which sends the order once the deal window reports a count. In a batch the
 * ids in chosen_ are the shared state: ticks and the choosing methods change it, changed() redraws
 * from it, and chosen() turns it into lots for the caller.
 */
#include "game/logic/ui/Deal/SellPage.h"

#include <tuple>

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Deal/DealItemFrame.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// How many more of an item the market takes today, from anybody and from this player.
int roomFor(const TradeRow& row) {
  // INT_MAX stands for no limit on either side, so the smaller real limit wins. With 5 left for
  // today and 8 of this player's 10 sold, the room is min(5, 2) = 2. A count beyond its limit
  // gives 0, not a negative room.
  const int left = TradeSystem::getInstance().leftToSell(row.entryId).value_or(INT_MAX);
  return std::max(0, std::min(left, row.sell_max == -1 ? INT_MAX : row.sell_max - row.sell_count));
}

int64_t worthOfOne(const MarketGood& good) {
  return marketWorth(good.row.sell_price.amount, *good.item->ref, good.item->quality());
}

}  // namespace

void SellPage::onLoad() {
  ElemTable row = marketRow("item_sell_", "SELL");
  row.push_back(platedLabel("item_count", "ht_20_rc_stroke", {16, 76, 84, 22}));
  row.push_back(picture("item_from_", "jiaoYiTB", {420, 8, 28, 28}).untouched());
  addTo(row);
  row.push_back(picture("choice_btn", "gouxuan_w_", {496, 28, 56, 56}));
  row.push_back(picture("choice_bg", "xuanZhong", {496, 28, 56, 56}).untouched());
  build("item_sell_", std::move(row));
  goods.on("choice_btn", {&SellPage::tick, this});
  if (kind != DEAL_EQUIP) refreshOn(ITEM_UPDATE);
}

void SellPage::onHide() {
  wanted_ = 0;  // whoever went on before the list came does not want to sell it any more
  MarketPage::onHide();
}

void SellPage::forget() {
  batch_ = false;
  chosen_.clear();
  MarketPage::forget();
}

// Asks about the items' entries and not about the rows, so the answer does not depend on the
// market's list having come.
bool SellPage::isBare() const {
  return std::ranges::none_of(owned(),
                              [](const Item* item) { return TradeSystem::getInstance().isSell(item->data.entry); });
}

void SellPage::setHeight(float height) {
  elem("Scroll").setSize(content().w(), height);
  goods.refresh();
  lengthen();
}

std::vector<Item*> SellPage::owned() const {
  const ItemSystem& items = ItemSystem::getInstance();
  // Equipment, materials and colours all come out of the Material store, so the filter by kind is
  // what keeps them apart.
  std::vector<Item*> all = items.getStore(kind == DEAL_SOULS ? YingHun : kind == DEAL_GOODS ? DaoJu : Material);
  std::erase_if(all, [this](const Item* item) { return dealGoodsOf(*item->ref) != kind; });
  return all;
}

// First what the hero has, the best before the rest but for goods; of gear of one kind the weakest, which he misses
// least. Then what else the market would take; nobody looks for equipment and threads here that he does not have.
std::vector<MarketGood> SellPage::gather(const std::vector<TradeRow>& rows) {
  const auto isWanted = [this](const TradeRow& row) {
    return !isRationed() || TradeSystem::getInstance().isWanted(row.entryId);
  };
  std::vector<MarketGood> listed, others;
  // What the hero owns, also where no row shows it: it is not listed among the things that he lacks.
  std::set<int> there;
  // An owned item goes into `there` before its row is looked at. One without a row, without a
  // price or not wanted is therefore left out of the list, yet does not turn up again below as
  // something lacking. Colours are listed even at a price of 0.
  for (Item* item : owned()) {
    there.insert(item->data.entry);
    const TradeRow* row = findBy(rows, &TradeRow::entryId, item->data.entry);
    if (row && (kind == DEAL_COLOURS || row->sell_price.amount > 0) && isWanted(*row)) listed.push_back({item, *row});
  }
  // The tuple sorts upwards, so the negated fineness puts the best first; goods all get 0 and fall
  // through to the later keys. Gear of equal quality goes by lower use level, then unworn before
  // worn, then entry, lower score and unbound before bound. The id comes last and settles what is
  // still equal, so rows do not change places between refreshes.
  std::ranges::sort(listed, {}, [this](const MarketGood& good) {
    const Item& item = *good.item;
    const bool isGear = kind == DEAL_EQUIP;
    const int fineness = kind == DEAL_GOODS ? 0 : isGear ? item.quality() : finenessOf(item);
    return std::tuple(-fineness, isGear ? item.ref->uselevel : 0, item.data.isWorn(), item.data.entry,
                      item.data.equip_score, item.data.isBound(), item.data.id);
  });
  if (kind == DEAL_EQUIP || kind == DEAL_COLOURS) return listed;
  for (const TradeRow& row : rows)
    if ((kind != DEAL_GOODS || row.sell_price.amount > 0) && isWanted(row) && !there.contains(row.entryId))
      if (Item* item = preview(row.entryId)) others.push_back({item, row});
  // Goods that he lacks go by entry and materials by rising fineness, the reverse of the owned
  // ones above. Souls keep the order of the rows. The stable sort leaves equals as the rows had
  // them.
  if (kind == DEAL_GOODS) std::ranges::stable_sort(others, {}, [](const MarketGood& good) { return good.row.entryId; });
  if (kind == DEAL_MATERIAL)
    std::ranges::stable_sort(others, {}, [](const MarketGood& good) { return finenessOf(*good.item); });
  std::ranges::move(others, std::back_inserter(listed));
  return listed;
}

void SellPage::refresh() {
  if (kind == DEAL_SOULS) goods.rows().reveal();
  MarketPage::refresh();
  lengthen();
  onChoice();
  if (!wanted_ || !TradeSystem::getInstance().hasList(kind)) return;
  // A wanted item waits here until the list for this kind has come. It is cleared before the
  // search, so later refreshes do not open the deal window again, and an id that is not listed is
  // simply dropped. The loop runs over a copy, so the good given to sell() stays valid if the
  // records change meanwhile.
  const int64_t id = std::exchange(wanted_, 0);
  for (const MarketGood& good : std::vector(goods.records()))
    if (good.item->data.id == id) return sell(good);
}

void SellPage::fillRow(ElemList& elems, const MarketGood& good) {
  if (!good.item) return;
  const Item& item = *good.item;
  const TradeRow& row = good.row;
  showItem(elems, item);
  // An owned item whose count is 0 is shown as one; a thing he only might have counts as 0.
  elems.get("item_count").setTitle(countText(item.isOwned() ? std::max(item.data.count, 1) : 0));
  elems.get("item_from_").setVisible(item.data.source == ItemRecord::FROM_MARKET);
  showPrice(elems, "SHOUGOUJIA", row.sell_price.item(), worthOfOne(good));
  AddRdContent(
      elems.get<RichDisplayer>("other_price"),
      kind == DEAL_COLOURS && row.buy_price.amount ? Localize_cns("PRICE_TITLE") + ":" + sumText(row.buy_price) : "",
      {.defalut_font = "ht_20_lc"});
  elems.get("buy_number_")
      .setTitle(Localize_cns("ITEM_BUY_NUMBER") + ":" +
                (row.sell_max == -1 ? "N/N" : std::to_string(row.sell_count) + "/" + std::to_string(row.sell_max)));
  const auto today = isRationed() ? TradeSystem::getInstance().leftToSell(row.entryId) : std::nullopt;
  elems.get("today").setTitle(today ? Localize_cns("JINTIANHUISHOU", *today) : "");
  elems.get("choice_btn").setVisible(batch_ && mayChoose(good));
  elems.get("choice_bg").setVisible(chosen_.contains(item.data.id) && mayChoose(good));
  // Goods and colours are sold by touching the row itself, so there the button appears only on
  // worn items. In a batch it gives way to the tick, except on worn items, which keep it in grey.
  elems.get("item_sell_").setVisible(item.data.isWorn() || (!batch_ && (isRationed() || kind == DEAL_EQUIP)));
  elems.get("item_sell_").setGrey(item.data.isWorn() || whyNot(good));
  // Materials that he lacks stay touchable, because touch() can then tell why the market does not
  // take them.
  elems.get("item_sell_").setEnabled(item.isOwned() || kind == DEAL_MATERIAL);
  if (takesRows()) elems.get("item_image").setTouches(TOUCH_NONE);
  elems.get("").setEnabled(item.isOwned() || kind != DEAL_GOODS);
}

const char* SellPage::whyNot(const MarketGood& good) const {
  return isRationed() ? TradeSystem::getInstance().whyUnsold(good.row, good.item->isOwned()) : nullptr;
}
void SellPage::touch(const MarketGood& good) {
  if (!good.item) return;
  if (const char* why = whyNot(good)) return tip(why);
  sell(good);
}

void SellPage::sell(const MarketGood& good) {
  if (!good.item->isOwned()) return;
  // The callback keeps the item's id and not the good, since the record may be gone by the time
  // the player confirms.
  showDealItemFrame(*good.item, {.type = DEAL_SELL, .pirce = good.row},
                    {[this, id = good.item->data.id](int count) {
                       Send<C2G_ITEM_TRADE_BUY>({.sellList = {{id, count}}, .itemType = kind});
                       if (kind != DEAL_COLOURS || !isVisible()) return;
                       // Calls the base version on purpose: this class's own forget() would also
                       // end the batch and empty the choice.
                       MarketPage::forget();
                       askServer();  // what is left to take
                     },
                     this});
}

void SellPage::askFor(int64_t id) {
  wanted_ = id;
  if (isVisible()) refresh();
}

// --- many at once

bool SellPage::mayChoose(const MarketGood& good) const {
  // Gear only has to be owned and not worn. Rationed kinds also need room left today, and the
  // others a row that is not full.
  if (!good.item || !good.item->isOwned() || good.item->data.isWorn()) return false;
  return kind == DEAL_EQUIP || (isRationed() ? roomFor(good.row) > 0 : !TradeSystem::isFull(good.row));
}

void SellPage::tick(const MarketGood& good) {
  if (!mayChoose(good)) return;
  const int64_t id = good.item->data.id;
  // erase() returns 0 when the id was not there, so one line serves both ways. The list is redrawn
  // and onChoice is called before onTick.
  if (!chosen_.erase(id)) chosen_.insert(id);
  changed();
  onTick();
}

// Where the market takes so many a day, what it has enough of does not count alone.
bool SellPage::hasChosen() const {
  if (!isRationed()) return !chosen_.empty();
  return std::ranges::any_of(goods.records(), [this](const MarketGood& good) {
    return mayChoose(good) && chosen_.contains(good.item->data.id);
  });
}

void SellPage::changed() {
  goods.refresh();
  lengthen();
  onChoice();
}

// The list of goods keeps its length when there are few of them.
void SellPage::lengthen() {
  constexpr float LEAST = 700, ROW = 115;
  // Three goods would take 345 and get 700; ten get 1150. An empty list is left alone.
  if (const size_t count = goods.records().size(); count && kind == DEAL_GOODS)
    elem<Scroll>("Scroll").setContentSize(Size{content().w(), std::max(LEAST, ROW * float(count))});
}

void SellPage::setBatch(bool on) {
  batch_ = on;
  chosen_.clear();
  // Worked out once when the batch begins and kept until the next call, so needed() does not
  // follow later changes. It is set before changed(), whose listeners may read it.
  needed_ = on ? neededPieces() : std::set<int64_t>();
  changed();
}

void SellPage::choose(const Which& wanted) {
  chosen_.clear();
  for (const MarketGood& good : goods.records())
    if (mayChoose(good) && wanted(*good.item)) chosen_.insert(good.item->data.id);
  changed();
}

// Chooses all that the hero has. What the market has enough of is among it, and stays with him: it takes none of that.
void SellPage::chooseAll() {
  // When nothing rationed can be taken, the choice stays as it is.
  if (isRationed() && std::ranges::none_of(goods.records(), [this](const auto& good) { return mayChoose(good); }))
    return;
  std::set<int64_t> all;
  for (const MarketGood& good : goods.records())
    if (good.item && good.item->isOwned()) all.insert(good.item->data.id);
  // A second call undoes the first: with 3 of 5 chosen all 5 become chosen, and with 5 of 5 none.
  chosen_ = chosen_.size() == all.size() ? std::set<int64_t>() : std::move(all);
  changed();
}

// False also when no item that can be chosen fits, so a box for an absent sort does not appear
// ticked.
bool SellPage::isChosen(const Which& ones) const {
  bool some = false;
  for (const MarketGood& good : goods.records()) {
    if (!mayChoose(good) || !ones(*good.item)) continue;
    if (!chosen_.contains(good.item->data.id)) return false;
    some = true;
  }
  return some;
}

std::vector<SellPage::Lot> SellPage::chosen() const {
  std::vector<Lot> lots;
  std::map<int, int> taken;  // two stacks of one item share the room
  for (const MarketGood& good : goods.records()) {
    if (!good.item || !chosen_.contains(good.item->data.id)) continue;
    // Room is handed out in the order of the list. With room for 10 and stacks of 8 and 5, the
    // first lot gets 8, the second min(5, 10 - 8) = 2, and a third stack would still give a lot,
    // with count 0.
    int& before = taken[good.row.entryId];
    const int count = std::min(good.item->data.count, roomFor(good.row) - before);
    before += count;
    lots.push_back({good.item->data.id, count, {good.row.sell_price.currency, worthOfOne(good) * count}});
  }
  return lots;
}
