/*
 * Draws a progress bar of daily activity points with a row of prize chests along it, and handles
 * touches on the chests. The constructor lays out the bar, the boxes and their point labels; the
 * title, the progress and the state of the boxes come from updateDailyFinish, which must run after
 * it and whenever points or chests change. Elements count from 0, while DailyAims and the server's
 * message count chests from 1.
 */
#include "game/logic/ui/Aims/ActivityChests.h"

#include <algorithm>

#include "game/logic/activity/Aims.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Aims/PrizePreviewFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr float FIRST = 80, STEP = 115, LEFT = 10, BOX = 76;  // along the bar
constexpr int MOST = 5;

// Where the bar reaches a chest, counted from 1: 80, 195, 310. Chest 0 is the start of the bar.
float endOf(size_t chest) { return chest ? FIRST + STEP * float(chest - 1) : 0; }

}  // namespace

// Chests stand at equal steps though their thresholds do not, so each stretch is filled by its own
// share. With thresholds 20, 50, 100 and 35 points, one chest is passed and half of the next
// stretch: (80 + 0.5 * 115) / 310, about 0.44. Thresholds must ascend for the search.
float chestProgress(const std::vector<int>& thresholds, int points) {
  const size_t passed = size_t(std::ranges::upper_bound(thresholds, points) - thresholds.begin());
  if (thresholds.empty() || passed == thresholds.size()) return thresholds.empty() ? 0 : 1;
  // The search leaves `next` above the points and `before` at or below them, so with points from 0
  // up the divisor is positive.
  const float before = passed ? float(thresholds[passed - 1]) : 0, next = float(thresholds[passed]);
  const float part = std::max(0.f, float(points) - before) / (next - before);
  return (endOf(passed) + part * (endOf(passed + 1) - endOf(passed))) / endOf(thresholds.size());
}

ActivityChests::ActivityChests(std::string name) : Control(std::move(name)) {
  const auto& chests = DailyAims::chests();
  const int count = std::min(int(chests.size()), MOST);
  // Half a box is taken off so that the first box is centred on its point of the bar.
  const float length = endOf(size_t(count)), first = LEFT + endOf(1) - BOX / 2;
  CreateElem(
      {
          panel("bg", "tips_xinXiDi04", {0, 0, 600, 186}),
          richText("title_content", {10, 8, 580, 36}).untouched(),
          panel("finish_bg", "jinDuTiao", {LEFT, 126, length, 20}),
          picture("finish_progress", "jinDuTiaoNei", {LEFT, 126, length, 20}),
      },
      *this, elems_, this);
  elems_.get<RichDisplayer>("title_content").setCentred(true, true);
  if (!count) return;
  CreateElem(
      {
          button("box", "aimChestClosed#", {first, 44, BOX, BOX}, &ActivityChests::onClickBox)
              .repeated(count, count, {STEP, 0}),
          label("content_bg", "ht_18_cc_stroke", {first, 92, BOX, 28}).untouched().repeated(count, count, {STEP, 0}),
      },
      *this, elems_, this);
  for (int chest = 0; chest < count; ++chest)
    elems_.get("content_bg", chest).setTitle(std::to_string(chests[size_t(chest)].activeValue));
}

void ActivityChests::updateDailyFinish() {
  std::vector<int> thresholds;
  for (const StartOperatePrizeConfig& chest : DailyAims::chests()) thresholds.push_back(chest.activeValue);
  // Capped at the last threshold, so the title does not count beyond the last chest.
  const int points = std::min(DailyAims::activity(), thresholds.empty() ? 0 : thresholds.back());
  setBar(*elems_.get("finish_progress").draws()[0], double(chestProgress(thresholds, points)), 1);
  AddRdContent(elems_.get<RichDisplayer>("title_content"), Localize_cns("DAILY_AIM_CONTENT3", points),
               {.defalut_font = "ht_22_cc_stroke"});
  for (int chest = 1; chest <= std::min(int(thresholds.size()), MOST); ++chest) {
    Control& box = elems_.get("box", chest - 1);
    box.setImage((DailyAims::isChestReady(chest) ? "aimChestReady" : "aimChestClosed") + std::to_string(chest));
    // A taken chest has the closed picture as well; being disabled is what sets it apart.
    box.setEnabled(!DailyAims::isChestTaken(chest));
  }
}

void ActivityChests::onClickBox(const GuiArgs& args) {
  const int chest = args.index + 1;
  const StartOperatePrizeConfig& row = DailyAims::chests()[size_t(chest) - 1];
  if (DailyAims::activity() < row.activeValue)
    return showPrizePreviewFrame(Localize_cns("DAILY_AIM_CONTENT9"),
                                 Localize_cns("DAILY_AIM_CONTENT10", row.activeValue), row.prize);
  if (DailyAims::isChestTaken(chest)) return tip("DAILY_AIM_CONTENT7");
  // Nothing is marked as taken here; the box changes at the next updateDailyFinish.
  Send<C2G_OPERATE_ACTIVE_PRIZE>({chest});
}
