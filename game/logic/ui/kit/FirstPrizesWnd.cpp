/*
 * Shows two lists of prizes, the hero's own on page 0 and those for the server's first on page 1,
 * in one scroll that gets other rows when the tab changes. What a row shows comes from
 * ExcitePrizes, by the page's exciteType and the prize's index. Requests go out for one page at a
 * time, and an answer marks the page of its type in told_ and refreshes the rows. isStamped_
 * chooses between two looks and also between two ways to read a missing state, so told_ has to be
 * right before rows are filled.
 */
#include "game/logic/ui/kit/FirstPrizesWnd.h"

#include <algorithm>

#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/ExcitePrize.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PrizeSlot.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr float AFTER_DIAMONDS = 110, OVERLAP = 12;
constexpr Point SLOTS{24, 54};

}  // namespace

void FirstPrizesWnd::onLoad() {
  buildScreen(titleKey_, Layer::Top);
  CreateElem({
      tabs("checkBox", {20, 76, 600, 58}, {pages_[0].tabKey, pages_[1].tabKey}, &FirstPrizesWnd::onTab),
      scroll("prizes", {20, 146, 612, 700}),
  });
  if (isStamped_) {  // the first tab reaches below the next one, but its dot does not
    tab(0).setSize(tab(0).w() + OVERLAP, tab(0).h());
    tab(0).child("btnTips")->setAnchor({1, 0}, {1.4f, 0.2f});
  }
  prizes_.create(elem<Scroll>("prizes"), {.row = {600, 186}, .gap = 6, .hasBar = !isStamped_},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 600, 186}),
                     panel("title_bg", "zhiTiao", {12, 8, 400, 36}).untouched(),
                     label("title", "ht_20_lc_stroke", {28, 8, 370, 36}).colour("gold"),
                     control<ItemIcon>("gold", {24, 54, 84, 84}),
                     label("gold_count", "ht_20_cc_stroke", {11, 142, 110, 26}),
                     control<IconRow<PrizeSlot>>("prize", {SLOTS.x, SLOTS.y, 320, 84}),
                     button("get", "anNiu2_default", {446, 66, 142, 64}).inFont("ht_20_cc_stroke"),
                     picture("stamp", "yiWanCheng", {472, 60, 90, 74}),
                     panel("head_bg", "kuang02", {470, 38, 94, 94}),
                     picture("nobody", "kuang_1", {476, 44, 82, 82}).untouched(),
                     control<UIPetIconBox>("head", {480, 48, 74, 74}),
                     label("first", "ht_18_cc_stroke", {438, 140, 158, 30}).fits(),
                 },
                 {&FirstPrizesWnd::fillPrize, this});
  // The button is visible on the own page only, so the index belongs to pages_[0].
  prizes_.on("get", {[this](const FirstPrize& prize) {
                       Send<C2G_EXCITE_GET_PRIZE>({.exciteType = pages_[0].exciteType, .getIndex = prize.index});
                     },
                     this});
  prizes_.on("head", {[this](const FirstPrize& prize) {
                        const auto* state = GetActivity<ExcitePrizes>().state(pages_[1].exciteType, prize.index);
                        if (state && state->id) UI_OpenPlayerInfoFrameByInfo(state->id);
                      },
                      this});
  whileShown(EXCITE_DATA, &FirstPrizesWnd::onRecvExciteData);
}

void FirstPrizesWnd::onShow() {
  // Has to come before the rows are filled: with told_ left over from the last showing, a stamped
  // window would put the stamp on rows without a state before the server has answered.
  for (auto* each : {asked_, told_}) each[0] = each[1] = false;
  setSelected(page_);
  SlideWnd::onShow();
}

void FirstPrizesWnd::onRecvExciteData(const G2C_EXCITE_DATA& answer) {
  for (const int page : {0, 1}) told_[page] |= answer.exciteType == pages_[page].exciteType;
  refresh();
}

Control& FirstPrizesWnd::tab(int page) const {
  return *elem("checkBox").find("strip/checkBox" + std::to_string(page + 1));
}
void FirstPrizesWnd::setSelected(int page) {
  page_ = page;
  elem<TabRow>("checkBox").choose(page_);
  // The widened first tab overlaps the second, so the chosen one has to be raised.
  if (isStamped_) tab(page_).toFront();
  const Page& shown = pages_[page_];
  prizes_.show(shown.rows());
}
void FirstPrizesWnd::onTab(const GuiArgs& args) {
  if (args.index != page_) {
    auto& list = elem<Scroll>("prizes");
    // Kept before setSelected, which changes page_ and puts other rows into the list; after it,
    // offset_[page_] is where the new page was left.
    offset_[page_] = list.offset();
    setSelected(args.index);
    if (!isStamped_) list.setOffset(offset_[page_]);
  }
  // A stamped window asks here only if the page has been neither asked for nor told since it was
  // shown; the other one asks at each touch, even on the tab already chosen.
  if (!isStamped_ || !(asked_[page_] || told_[page_])) askServer();
}
void FirstPrizesWnd::refresh() {
  elem<TabRow>("checkBox").setDot(0, GetActivity<ExcitePrizes>().isAnyReady(pages_[0].exciteType));
  prizes_.refresh();
}
void FirstPrizesWnd::askServer() {
  asked_[page_] = true;
  Send<C2G_EXCITE_DATA>({pages_[page_].exciteType});
}

void FirstPrizesWnd::fillPrize(ElemList& row, const FirstPrize& prize) {
  row.get("title").setTitle(Localize_cns(rowKey_, prize.goal));
  showPrizes(row, prize.prizes);
  const bool isKnown = !isStamped_ || told_[page_];  // since it shows
  const ExciteState* state =
      isKnown ? GetActivity<ExcitePrizes>().state(pages_[page_].exciteType, prize.index) : nullptr;
  const std::pair key(page_, prize.index);
  if (state) seen_[key] = *state;
  if (!state && !isStamped_) state = valueAt(seen_, key);
  const bool isOwn = page_ == 0, isWaiting = state && (state->status == CANNOT_GET || state->status == CAN_GET);
  // In a stamped window a prize without a state counts as claimed once the server has answered:
  // told_ true and no state give the stamp and no button, told_ false gives neither.
  row.get("stamp").setVisible(isOwn && isStamped_ && isKnown && !isWaiting);
  row.get("get").setVisible(isOwn && (!isStamped_ || isWaiting));
  showClaim(row.get("get"), state);
  // Has to follow showClaim, which writes a title of its own in both cases. The button stays
  // disabled, as only CAN_GET enables it.
  if (!state || state->status == CANNOT_GET) row.get("get").setTitle(Localize_cns(state ? pages_[0].farKey : "LINGQU"));
  for (const char* part : {"head", "first"}) row.get(part).setVisible(!isOwn && (state || !isStamped_));
  row.get("head_bg").setVisible(!isOwn && !isStamped_);
  row.get("nobody").setVisible(!isOwn && !state && !isStamped_);
  if (!isOwn) showFirst(row.get("first"), row.get<UIPetIconBox>("head"), state);
}

// Diamonds come first, as a number of their own.
void FirstPrizesWnd::showPrizes(ElemList& row, std::vector<Prize> prizes) const {
  constexpr size_t CELLS = 3;
  // The diamonds count among the three: of five prizes led by diamonds three are kept, and two of
  // them reach the slots.
  if (!isStamped_) prizes.resize(std::min(prizes.size(), CELLS));
  const bool hasDiamonds = !prizes.empty() && prizes.front().entry == DIAMONDS;
  for (const char* part : {"gold", "gold_count"}) row.get(part).setVisible(hasDiamonds);
  if (hasDiamonds) {
    row.get<ItemIcon>("gold").clear("zhuanShi", "");
    row.get("gold_count").setTitle(std::to_string(prizes.front().count));
    prizes.erase(prizes.begin());
  }
  auto& slots = row.get<IconRow<PrizeSlot>>("prize");
  slots.gap = 26;
  // With diamonds in front the slots begin at 24 + 110 = 134, otherwise at 24.
  slots.setPos(SLOTS.x + (hasDiamonds ? AFTER_DIAMONDS : 0), SLOTS.y);
  slots.show(prizes, [this](PrizeSlot& slot, const Prize& prize) {
    slot.isPromised = true;
    slot.hold(prize.entry, prize.count, prize.quality);
    slot.setCount(amountText(prize));
    if (isStamped_ || !isMoney(prize)) return;
    showAmount(slot, prize);
    slot.child("name")->setTitle("");
  });
}
