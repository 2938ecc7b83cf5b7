/*
 * Tells two things over the chapter map: a countdown to a timed goal at its foot, and the name of
 * a stage in a strip at its right edge. create has to run before start, hideGoal and
 * tellNotPassed, which look up the controls that it builds. setGoal only stores, so it can come at
 * any time; start then decides whether the clock runs, and the clock has showGoal write the text
 * anew.
 */
#include "game/logic/ui/Campaign/CampaignNews.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "launch/framework/Log.h"
#include "rules/Prize.h"

namespace {

constexpr float EDGE = 12, ABOVE = 35, AROUND = 45;

}  // namespace

void CampaignNews::create(Control& frame) {
  CreateElem(
      {
          panel("excite_tips_bg", "goalShade", {0, 0, 640, 90}).untouched(),  // a stage lies beneath
          richText("excite_tips", {EDGE, ABOVE, 516, 100}).in("excite_tips_bg").untouched(),
          panel("shou_tong_rd_bg", "heiDi", {240, 62, 400, 36}).untouched(),
          richText("shou_tong_rd", {15, 0, 400, 30}).in("shou_tong_rd_bg").untouched(),
      },
      frame, elems_, nullptr);
  elems_.get<RichDisplayer>("shou_tong_rd").setCentred(false, true);
  elems_.get("shou_tong_rd_bg").setVisible(false);
}

void CampaignNews::setGoal(const G2C_EXCITE_LIMIT_CAMPAIGN& goal) {
  goal_ = goal.campaignIndex;
  // The time left becomes a point on the server's clock, so it goes on running out while no
  // countdown is active, and start can test it later.
  end_ = GetServerTime() + goal.campaignRemainTime;
}

void CampaignNews::start() {
  clock_.stop();
  hideGoal();
  const CampaignSystem& campaign = CampaignSystem::getInstance();
  // With no goals configured this is true as well, and no clock starts.
  const bool allReached = std::ranges::all_of(
      campaign.exciteGoals(), [&](const ExciteGoal& goal) { return campaign.isCampaignPass(goal.last); });
  if (goal_ > 0 && end_ > GetServerTime() && !allReached)
    clock_.start(end_, [this](int64_t seconds) { showGoal(seconds); }, {[this] { goal_ = 0; }});
}

void CampaignNews::showGoal(int64_t seconds) {
  const ExciteGoal* goal = CampaignSystem::getInstance().campaignExciteConfig(goal_);
  if (!goal) return Log::Error("CCopyCardFrame.updateExciteTips campaignExciteConfig index %d is null\t", goal_);
  // 3725 seconds give 1:02:05. The hours are not wrapped, so two days read 48:00:00.
  const std::string time = format("%d:%02d:%02d", seconds / 3600, seconds / 60 % 60, seconds % 60);
  std::string prizes;
  for (const Prize& prize : goal->item)
    prizes += ItemSystem::getInstance().getItemName(prize.entry) +
              Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", prize.count) + ", ";  // "x3,300 diamonds" would be thousands
  if (goal->rmbGold) prizes += Localize_cns("CAMPAIGN_EXCITE_GOLD_NUM", goal->rmbGold);
  auto& text = elems_.get<RichDisplayer>("excite_tips");
  Control& bg = elems_.get("excite_tips_bg");
  AddRdContent(text, Localize_cns("CAMPAIGN_EXCITE_TIPS", time, goal->targetName, prizes),
               {.defalut_font = "ht_20_lc", .default_color = "beige"});
  // The panel stands on its parent's foot and grows upward with the text: a text 60 high gives a
  // panel of 105.
  const float height = text.textSize().h + AROUND;
  bg.setSize(bg.w(), height);
  bg.setPos(0, bg.parent()->h() - height);
  bg.setVisible(true);
}

void CampaignNews::tellNotPassed(int stage) {
  const std::string name = CampaignSystem::getInstance().getCampaignName(stage);
  if (name.empty()) return;
  auto& text = elems_.get<RichDisplayer>("shou_tong_rd");
  Control& bg = elems_.get("shou_tong_rd_bg");
  // An earlier name has left the control as narrow as itself, so the full width comes back before
  // the new one is laid out. A name 200 wide then gives a text of 205 and a strip of 225, flush
  // with the right edge.
  text.setSize(400, 30);
  AddRdContent(text, Localize_cns("CAMPAIGN_SHOUTONGTISHI", name), {.defalut_font = "ht_18_lc"});
  text.setSize(text.textSize().w + 5, 30);
  bg.setSize(text.w() + 20, text.h());
  bg.setPos(bg.parent()->w() - bg.w(), bg.y());
  bg.setVisible(true);
}
