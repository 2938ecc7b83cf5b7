/*
 * Builds and fills the window of the week's aims, while a derived window supplies the day, the
 * prize view, the claim and the words for too few shards. buildAims() has to run before whatever
 * looks up a control. A change of tab or SEVEN_DAY_PRIZE_INFO leads to refresh(), which picks the
 * aims of the shown kind, sorts and cuts them and hands them to list_. The tabs, the list, the
 * counts and the stone panel share curShowAimType, which counts from 1 while the tabs count from
 * 0.
 */
#include "game/logic/ui/Aims/WeekAimWnd.h"

#include <algorithm>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/ui/Aims/StonePanel.h"
#include "launch/define.h"
#include "launch/ui/TabRow.h"

bool WeekAimWnd::hasSubject() const { return launcher().GAME_MODE == GAME_NORMAL && isNewPlayer(); }

void WeekAimWnd::buildAims(float top, Rect list) {
  CreateElem({
      tabs("menu", {20, top + 26, 408, 58}, {"SEVEN_DAY_AIM_CONTENT13", "SEVEN_DAY_AIM_CONTENT12"},
           &WeekAimWnd::onOpenWindow),
      control<StonePanel>("stones", {444, top, 180, 116}),
      scroll("aims", list),
      area("done", {20, list.y + 20, 600, 330}),
      picture("done_picture", "aimsDone", {200, 0, 200, 200}).in("done"),
      label("done_title", "ht_36_cc_stroke", {0, 206, 600, 50})
          .in("done")
          .says("SEVEN_DAY_AIM_CONTENT8")
          .colour("gold"),
      label("done_text", "ht_22_cc", {0, 262, 600, 36}).in("done").says("SEVEN_DAY_AIM_CONTENT9"),
      label("locked", "ht_22_cc", {20, list.y + list.h / 2 - 30, 600, 60}).says("AIMS_LOCKED").colour("navajowhite"),
      richText("time", {26, 846, 490, 80}).untouched(),
  });
  // The order of the tabs is the order of the kinds: tab 0 stands for kind 1, and so on.
  elem<TabRow>("menu").show({{.title = Localize_cns("SEVEN_DAY_AIM_CONTENT13"), .icon = "aimStone1"},
                             {.title = Localize_cns("SEVEN_DAY_AIM_CONTENT12"), .icon = "aimStone2"}},
                            0);
  // Hidden until refresh() knows whether the list is empty, and why.
  for (const char* instead : {"done", "locked"}) elem(instead).setVisible(false);
  list_.create(elem<Scroll>("aims"), 155, {&WeekAimWnd::claim, this});
  beginsAnew = true;
  refreshOn(SEVEN_DAY_PRIZE_INFO);
  whileShown(ITEM_UPDATE, &WeekAimWnd::showStones);
}

void WeekAimWnd::onShow() {
  UnfoldWnd::onShow();
  // The week ends FRESH_TASK after the role was made. Each step of the countdown also asks
  // hasSubject(), so the window closes early if the player stops counting as new.
  countdown_.start(RoleSystem::getRoleCreateTime() + FRESH_TASK,
                   [this](int64_t left) { hasSubject() ? tellTime(left) : hideWnd(); }, {&WeekAimWnd::onEnd, this});
}
void WeekAimWnd::onEnd() {
  tip("WEEK_AIMS_OVER");
  hideWnd();
}

void WeekAimWnd::onHide() {
  countdown_.stop();
  UnfoldWnd::onHide();
}

void WeekAimWnd::forget() { curShowAimType = 1; }

void WeekAimWnd::onOpenWindow(const GuiArgs& args) {
  // A second touch of the open tab changes nothing, so the list is not built again.
  if (curShowAimType == args.index + 1) return;
  curShowAimType = args.index + 1;
  refresh();
}

void WeekAimWnd::showStones() {
  for (const int type : AIM_KINDS)
    elem<TabRow>("menu").setDot(type - 1, aims().doesKindWait(day(), type) || StonePanel::isReady(type));
  auto& stones = elem<StonePanel>("stones");
  stones.lacking = tooFewShards();
  stones.updateSupperStoneInfo(curShowAimType);
}

bool WeekAimWnd::showWaiting() {
  elem<TabRow>("menu").choose(curShowAimType - 1);
  // The old rows stay in view but let touches through, so nothing can be claimed from them.
  // refresh() turns this back; without that the list would stay dead.
  elem<Scroll>("aims").content().setPassesTouches(true);
  showStones();
  return true;
}

void WeekAimWnd::refresh() {
  elem<TabRow>("menu").choose(curShowAimType - 1);
  elem<Scroll>("aims").content().setPassesTouches(false);
  std::vector<ShownAim> open;
  for (const auto& aim : aims().aimsOf(day())) {
    const auto& [row, record] = aim;
    const bool daysWait = row->deed == "dayPrize" && aims().doesAnyDayWait();  // this aim is the way to them
    // A claimed aim leaves the list. The one exception is the "dayPrize" aim, which stays while a
    // day has something waiting.
    if (row->pType != curShowAimType || (record.claimed && !daysWait)) continue;
    open.push_back({.index = row->index,
                    .title = row->read,
                    .tip = row->tips,
                    .window = row->fastTpye,
                    .page = row->param,
                    .reached = record.reached,
                    .needed = record.needed,
                    .finished = record.finished && !record.claimed,
                    .isStep = record.claimed,
                    .isLater = day() > dayOfAims(ageOfRole()) && !aims().sevenDayAllOpen,
                    .hasNews = daysWait,
                    .prizes = row->prize});
  }
  // False sorts before true, so aims ready to be claimed come first, and within both groups the
  // lower index leads. A finished aim 5 thus stands above an unfinished aim 2.
  std::ranges::stable_sort(open, {}, [](const ShownAim& aim) { return std::pair(!aim.finished, aim.index); });
  // Cut after sorting, so that what is lost comes from the end, where the unfinished aims are.
  if (open.size() > mostAims()) open.resize(mostAims());
  showPrize();  // first, for it decides how high the list is
  list_.show(std::move(open));
  // Read after list_.show(), since it is the new list that counts. An empty list means "done" when
  // no prize of this kind is left, and "locked" when one is left that is not ready yet.
  const bool isEmpty = aims().isKnown(day()) && list_.isEmpty(), hasAll = !aims().nextPrize(day(), curShowAimType);
  elem("done").setVisible(isEmpty && hasAll);
  if (Control* guest = elem<Scroll>("aims").content().child("guest"); guest && isEmpty && hasAll)
    guest->setVisible(false);  // he would sit behind the wreath
  elem("locked").setVisible(isEmpty && !hasAll && !aims().isPrizeReady(day(), curShowAimType));
  showStones();
}

// Claimed aims count here too, unlike the finished flag of a shown row, which goes out with the
// claim.
int WeekAimWnd::finishedAims() const {
  return int(std::ranges::count_if(aims().aimsOf(day()), [this](const WeekAims::Aim& aim) {
    return aim.row->pType == curShowAimType && aim.record.finished;
  }));
}
int WeekAimWnd::allAims() const {
  return int(std::ranges::count_if(aims().aimsOf(day()),
                                   [this](const WeekAims::Aim& aim) { return aim.row->pType == curShowAimType; }));
}
