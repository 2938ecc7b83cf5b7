/*
 * Shows auctions in two tabs: what other players offer, and the hero's own auctions followed by
 * the goods he could put up. getShowList() builds the rows from AuctionSystem's list at each
 * refresh(), RecordList passes them to fillRow(), and a row's kind decides which button it gets.
 * Buying, selling and finding goods are left to other windows. The window itself asks the server
 * for the list, and AH_ITEM_UPDATE makes it draw the rows again.
 */
#include "game/logic/ui/Deal/AuctionHouseFrame.h"

#include <algorithm>

#include "game/logic/deal/AuctionSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Deal/AuctionHouseBuyFrame.h"
#include "game/logic/ui/Deal/AuctionHouseBuyListFrame.h"
#include "game/logic/ui/Deal/AuctionHouseBuyRecordFrame.h"
#include "game/logic/ui/Deal/AuctionHouseSellFrame.h"
#include "game/logic/ui/Deal/MarketWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Tabs count from 1, so the 0 in which shownTab starts matches neither of them.
enum Tabs : int { OTHERS = 1, OWN };

// The kinds of rows, in the order in which the hero's own page lists them.
enum RowKind : int { AUCTION = 1, HELD, LACKING };
struct AuctionRow {
  RowKind kind;
  // Rows of kind HELD and LACKING fill in entryId and basePrize alone; the owner, the current bid
  // and the end time mean nothing there, so look at the kind before reading them.
  AuctionRecord auction;  // of an item that is not up for auction, only what it is and what it costs at least
};

struct AuctionHouseFrame final : MarketWnd {
  void onLoad() override {
    buildMarket({"AH_BUTTON1", "AH_BUTTON2"});
    opensAnew = false;
    CreateElem({
        scroll("Scroll", LIST),
        button("rule_btn", "TKZTshuoMing", {570, 12, 48, 48}, &AuctionHouseFrame::onClickRuleTips),
        button("refresh_btn", "anNiu2_default", {420, 10, 140, 52}, &AuctionHouseFrame::onClickRefresh)
            .says("FIGHT_REFRESH_TITLE"),
        button("buyList_btn", "anNiu2_default", FOOT).says("AH_TITLE4"),
        button("buyRecord_btn", "anNiu2_default", {FOOT.x + FOOT.w + 12, FOOT.y, FOOT.w, FOOT.h}).says("AH_TITLE5"),
        control<EmptyScene>("empty", EMPTY),
    });
    elem("buyList_btn").on(MOUSE_UP, {[] { showAuctionHouseBuyListFrame(); }});
    elem("buyRecord_btn").on(MOUSE_UP, {[] { showAuctionHouseBuyRecordFrame(); }});
    // The three buttons share one rectangle. fillRow() must therefore show one of them at most;
    // the hero's own auctions show none.
    rows.create(elem<Scroll>("Scroll"), {.row = {600, 135}, .gap = 5, .below = -5},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 600, 135}),
                    control<ItemIcon>("icon", {16, 24, 86, 86}),
                    label("name", "ht_24_lc_stroke", {118, 8, 330, 32}),
                    richText("info", {118, 42, 340, 56}).untouched(),
                    control<TimeLeft>("time", {118, 98, 330, 28}).inFont("ht_18_lc").colour("lime").untouched(),
                    button("buy_btn", "anNiu2_default", {464, 38, 122, 60}).says("AH_BUTTON6"),
                    button("sell_btn", "anNiu2_default", {464, 38, 122, 60}).says("SELL"),
                    button("get_btn", "anNiu2_default", {464, 38, 122, 60}).says("HUO_QU"),
                },
                {&AuctionHouseFrame::fillRow, this});
    rows.on("buy_btn", {[](const AuctionRow& row) { showAuctionHouseBuyFrame(row.auction); }});
    rows.on("sell_btn", {[](const AuctionRow& row) { showAuctionHouseSellFrame(row.auction.entryId); }});
    rows.on("get_btn", {[this](const AuctionRow& row) { showHowToGet(row.auction.entryId, 0, {classname()}); }, this});
    refreshOn(AH_ITEM_UPDATE);
    whileShown(ITEM_UPDATE, &AuctionHouseFrame::onItems);
    closesInto = classname();
  }

  void askServer() override { Send<C2G_AUCTION_ITEM_LIST>(); }

  void onHide() override {
    elem<EmptyScene>("empty").leave();
    MarketWnd::onHide();
  }

  void closeWnd() override {
    elem<EmptyScene>("empty").stand();
    MarketWnd::closeWnd();
  }

  void openTab(int number) override {
    // Another tab starts at the top of its list; coming back to the one already shown keeps the
    // place the player had scrolled to.
    if (becomes(shownTab, number)) elem<Scroll>("Scroll").setOffset(0);
    refresh();
  }
  void forget() override {}  // it opens where the player left it

  // An auction belongs to the hero when its owner's name equals his. The first tab takes the
  // auctions of everybody else and ends there; the hero's tab takes his own and then adds a row
  // for each good that can be auctioned, whether he has it or not.
  std::vector<AuctionRow> getShowList() const {
    const std::string name = GetHeroProperty(HERO_NAME);
    std::vector<AuctionRow> list;
    for (const AuctionRecord& auction : AuctionSystem::getInstance().getAHItemList())
      if ((auction.owner == name) == (chosenTab() == OWN)) list.push_back({AUCTION, auction});
    if (chosenTab() != OWN) return list;
    for (const AuctionHouseItemConfig& good : AuctionSystem::goods()) {
      const bool held = ItemSystem::getInstance().ItemCount(good.entryId) > 0;
      // A good without a base price of its own shows its least price instead: with basePrize 0 and
      // minPrize 50 the row says 50.
      list.push_back({held ? HELD : LACKING,
                      {.entryId = good.entryId, .basePrize = good.basePrize ? good.basePrize : good.minPrize}});
    }
    // Sorting by kind alone, and stably, keeps the given order within a kind. Goods that come as
    // LACKING, HELD, LACKING end up as HELD, LACKING, LACKING, below the running auctions.
    std::ranges::stable_sort(list, {}, &AuctionRow::kind);
    return list;
  }

  // An empty list means something only once isTold() holds. Until then the scroll stays visible
  // and the mascot stays away, so that nobody reads "no auctions" too early.
  void refresh() override {
    std::vector<AuctionRow> list = getShowList();
    elem("Scroll").setVisible(!list.empty() || !isTold());
    auto& empty = elem<EmptyScene>("empty");
    empty.leave();
    if (list.empty() && isTold()) empty.enter(Localize_cns("AH_CONTENT34"));  // the mascot runs in each time
    // The list is moved away here, so whatever asks whether it is empty has to come before.
    rows.show(std::move(list));
  }

  void onItems() {  // what he could sell
    if (chosenTab() == OWN) refresh();
  }

  // Sets the parts that depend on the kind both ways, to a value or to nothing, so the outcome
  // does not hang on what the row showed before.
  void fillRow(ElemList& elems, const AuctionRow& row) {
    const AuctionRecord& auction = row.auction;
    const ItemSystem& items = ItemSystem::getInstance();
    elems.get<ItemIcon>("icon").show(auction.entryId);
    elems.get<ItemIcon>("icon").setCount(row.kind == HELD ? countText(items.ItemCount(auction.entryId)) : "");
    elems.get("name").setTitle(items.getItemName(auction.entryId));
    // The kind is not enough here: the hero's own auctions are of kind AUCTION too, and he is not
    // to bid in them.
    elems.get("buy_btn").setVisible(row.kind == AUCTION && chosenTab() == OTHERS);
    elems.get("sell_btn").setVisible(row.kind == HELD);
    elems.get("get_btn").setVisible(row.kind == LACKING);
    std::string info = Localize_cns("AH_CONTENT10", auction.basePrize);
    if (row.kind == AUCTION) {
      info += "#space" + Localize_cns("AH_CONTENT11", auction.curPrize);
      // A highest price of 0 means that there is none, and the line is left out.
      if (const int most = AuctionSystem::getAHItemMaxPrize(auction.entryId))
        info += "#br" + Localize_cns("AH_CONTENT28", most);
    }
    fitText(elems.get<RichDisplayer>("info"), info, {"ht_20_lc", "ht_18_lc", "ht_16_lc"}, {.default_color = "ublack"});
    // A good that is not up for auction has no end, hence no time to count down.
    elems.get<TimeLeft>("time").show("AH_CONTENT9",
                                     row.kind == AUCTION ? std::optional(auction.endTime) : std::nullopt);
  }

  void onClickRefresh() { Send<C2G_AUCTION_ITEM_LIST>(); }
  void onClickRuleTips() {
    showRules("auctionHouse_tips", {{OTHERS_PAY_A_DAY, PLAYERS_PAY_A_DAY, PLAYERS_SELL_A_DAY}});
  }

  int shownTab = 0;
  RecordList<AuctionRow> rows;
};

REGISTER_WND(AuctionHouseFrame);
const NoticeJump FROM_A_LETTER(AUCTION_DOOR, GuideFuncDefine::FIELD_FUNC_JIAOYI,
                               [] { openWindow("AuctionHouseFrame"); });
// The way leads to the other players' tab. It asks about the same function, "MountsShop", as the
// trading centre does for its auction door; change both together.
const WayPage WAY(
    "AuctionHouseFrame", [](int) { windowOf<AuctionHouseFrame>().showAt(OTHERS); },
    [] { return RoleSystem::chenkFunctionIsOpen("MountsShop"); });

}  // namespace

void showAuctionHouseFrame() { windowOf<AuctionHouseFrame>().showWnd(); }
