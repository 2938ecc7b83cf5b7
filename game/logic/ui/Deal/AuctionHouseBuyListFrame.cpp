/*
 * Lists the hero's bids, a row for each with its prices and the time left. askServer requests the
 * list, and AH_MY_BUY_LIST_UPDATE leads to refresh, which hands the records of AuctionSystem to
 * the RecordList; that fills its rows through fillRow.
 */
#include "game/logic/ui/Deal/AuctionHouseBuyListFrame.h"

#include "game/logic/deal/AuctionSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct AuctionHouseBuyListFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("AH_TITLE4", {.layer = Layer::Top, .size = {640, 760}});
    CreateElem({
        scroll("Scroll", {20, 76, 600, 580}),
    });
    // The panel is 111 high in a row of 115, which leaves 4 between the rows although the gap is
    // 0.
    bids.create(elem<Scroll>("Scroll"), {.row = {600, 115}, .gap = 0, .none = "AUCTION_NO_BIDS"},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 600, 111}),
                    control<ItemIcon>("icon", {16, 13, 86, 86}),
                    label("name", "ht_24_lc_stroke", {118, 6, 250, 32}),
                    richText("info", {118, 42, 470, 60}).untouched(),
                    control<TimeLeft>("time", {370, 8, 220, 28}).inFont("ht_18_rc").colour("lime").untouched(),
                },
                {&AuctionHouseBuyListFrame::fillRow, this});
    refreshOn(AH_MY_BUY_LIST_UPDATE);
    // Asks instead of drawing again, because the records held here date from the last answer. The
    // new ones are drawn when AH_MY_BUY_LIST_UPDATE comes.
    whileShown(AH_ITEM_UPDATE, &AuctionHouseBuyListFrame::askServer);  // others bid, and some of it is over
    closesInto = classname();
  }

  void askServer() override { Send<C2G_AUCTION_QUERY_MY_BUY_LIST>(); }

  void refresh() override { bids.show(AuctionSystem::getInstance().getAHMyBuyList()); }

  void fillRow(ElemList& elems, const MyBidRecord& bid) {
    elems.get<ItemIcon>("icon").show(bid.entryId);
    elems.get("name").setTitle(ItemSystem::getInstance().getItemName(bid.entryId));
    // The step belongs to the good and is not part of the bid record, so it is looked up by
    // entryId.
    const int step = AuctionSystem::good(bid.entryId).step();
    // Only an isAutoAdd of 1 adds the hero's own maximum to the text; with other values just his
    // current price is shown.
    AddRdContent(elems.get<RichDisplayer>("info"),
                 Localize_cns("AH_CONTENT17", bid.basePrize, step) + "#br" +
                     (bid.isAutoAdd == 1 ? Localize_cns("AH_CONTENT23", bid.myCurPrize, bid.myMaxPrize)
                                         : Localize_cns("AH_CONTENT22", bid.myCurPrize)),
                 {.defalut_font = "ht_20_lc", .default_color = "ublack"});
    elems.get<TimeLeft>("time").show("AH_CONTENT9", bid.endTime);
  }

  RecordList<MyBidRecord> bids;
};

REGISTER_WND(AuctionHouseBuyListFrame);

}  // namespace

void showAuctionHouseBuyListFrame() { windowOf<AuctionHouseBuyListFrame>().showWnd(); }
