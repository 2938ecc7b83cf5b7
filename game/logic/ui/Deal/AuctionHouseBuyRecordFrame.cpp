/*
 * Shows the hero's auction records in two tabs, as lines of text of differing height. Choosing a
 * tab asks the server, and AH_MY_RECORD_UPDATE leads to refresh, which takes the list of that tab
 * and lets showLines fit the scroll area to it. curMenuIndex is the tab chosen and linesOf the one
 * whose lines are on screen; they differ while an answer is on its way.
 */
#include "game/logic/ui/Deal/AuctionHouseBuyRecordFrame.h"

#include <algorithm>

#include "game/logic/deal/AuctionSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Guest.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

enum Tabs : int { SALES = 1, BIDS };
constexpr float WIDTH = 550, SPACE = 5, GAP = 1, AREA = 570, LOW = 50, HIGH = 650;
constexpr float GUEST = 250, FOOT = 850;  // who sits below them, and where the way back begins

struct AuctionHouseBuyRecordFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("AH_TITLE5", Layer::Modal);
    CreateElem({
        tabs("menu", {20, 76, 600, 58}, {"AH_BUTTON3", "AH_BUTTON4"}, &AuctionHouseBuyRecordFrame::onOpenWindow),
        scroll("Scroll", {35, 150, AREA, HIGH}),
    });
    lines.create(elem<Scroll>("Scroll"),
                 {.row = {WIDTH, 30}, .gap = GAP, .ownHeights = true, .talks = true, .none = NOTHING_YET},
                 {richText("line", {0, 0, WIDTH, 30}).untouched()}, {&AuctionHouseBuyRecordFrame::fillLine, this});
    refreshOn(AH_MY_RECORD_UPDATE);
  }

  void onShow() override {
    BaseWnd::onShow();  // in its place at once
    // The tab row counts from 0 and Tabs from 1. The tab chosen last is kept when the window opens
    // again.
    elem<TabRow>("menu").choose(curMenuIndex - 1);
  }

  // The lines of the other tab stay until the answer comes.
  void onOpenWindow(const GuiArgs& args) {
    // Choosing the tab that is open already sends no request.
    if (!becomes(curMenuIndex, args.index + 1)) return;
    askAnew();
    showLines();  // nothing says yet that there is nothing
  }
  void askServer() override {
    curMenuIndex == SALES ? Send<C2G_AUCTION_RECORD_LIST>() : Send<C2G_AUCTION_ADD_PRIZE_RECORD>();
  }

  void refresh() override {
    const AuctionSystem& house = AuctionSystem::getInstance();
    // Goes back to the top only when the lines change to the other tab, so news for the same tab
    // leaves the player where he was reading. linesOf has to be set before the list is shown, as
    // fillLine picks its wording by it.
    if (becomes(linesOf, curMenuIndex)) elem<Scroll>("Scroll").setOffset(0);
    lines.show(curMenuIndex == SALES ? house.getAHMyRecordList() : house.getAHPrizeRecordList());
    showLines();
  }
  // The list is as high as its lines, as far as there is room.
  void showLines() {
    auto& area = elem<Scroll>("Scroll");
    // Without records the index is -1 and the length becomes 0, which leaves the area at LOW.
    const Control* last = lines.rows().getItemWindow(int(lines.records().size()) - 1);
    const float length = last ? last->y() + last->h() + GAP : 0;
    // If the last line ends at 740, the length is 741: the area stops at 650 and the rest is
    // reached by scrolling.
    area.setSize(AREA, std::clamp(length, LOW, HIGH));
    lines.refresh();
    area.setContentSize(Size{AREA, length});
    const float end = area.y() + area.h();
    // An area 200 high ends at 350, which gives bounds of 350 and 600. One of 650 ends at 800, and
    // FOOT cuts the 1050 down to 850.
    seatGuest(*mRootFrame, mRootFrame->w(), end, isTold() ? std::min(end + GUEST, FOOT) : end);
  }

  void fillLine(ElemList& elems, const AuctionNote& note) {
    // The name is escaped because it goes into marked-up text, where its own characters could be
    // read as markup.
    const std::string time = "#orange" + Localize_cns("GUANGGUN_TEXT4", partsOf(note.buyTime, "mdHMS")) + "#space#rf",
                      player = XmlConverter::escape(note.buyPlayerName),
                      item = ItemSystem::getInstance().getItemName(note.entryId);
    auto& line = elems.get<RichDisplayer>("line");
    // The two texts take price and item in opposite order.
    AddRdContent(line,
                 linesOf == SALES ? Localize_cns("AH_CONTENT24", time, player, note.buyPrize, item)
                                  : Localize_cns("AH_CONTENT25", time, player, item, note.buyPrize),
                 {.defalut_font = "ht_24_cc_stroke_ublack", .default_color = "oldlace"});
    // The height follows the text, so a long entry can take several rows. showLines measures the
    // list by these heights.
    line.setSize(WIDTH, line.textSize().h + SPACE);
    elems.get("").setSize(WIDTH, line.h());
  }

  int curMenuIndex = SALES, linesOf = SALES;
  RecordList<AuctionNote> lines;
};

REGISTER_WND(AuctionHouseBuyRecordFrame);

}  // namespace

void showAuctionHouseBuyRecordFrame() { windowOf<AuctionHouseBuyRecordFrame>().showWnd(); }
