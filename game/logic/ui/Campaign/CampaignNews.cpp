#include "game/logic/ui/Campaign/CampaignNews.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Tables.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/Prize.h"
#include "launch/framework/Log.h"

namespace {

struct Goal {
  int Id = 0, last = 0;
  std::string targetName;
  engine::Value item;  // entry and count of each
  int rmbGold = 0;
  FIELDS(Id, last, targetName, item, rmbGold)

  std::string prizes() const {
    std::string text;
    for (const Prize& prize : prizesOf(item))
      text += ItemSystem::getInstance().getItemName(prize.entry) +
              Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", prize.count) + ", ";
    if (rmbGold) text += Localize_cns("CAMPAIGN_EXCITE_GOLD_NUM", rmbGold);
    return text;
  }
};

const std::vector<Goal>& goals() { return configRows<Goal>("Campaign/excite.csv"); }

}  // namespace

void CampaignNews::create(Control& frame) {
  CreateElem(
      {
          panel("excite_tips_bg", "heiDi", {0, frame.h() - 90, 520, 90}).untouched(),
          richText("excite_tips", {16, 12, 488, 70}).in("excite_tips_bg").untouched(),
          panel("shou_tong_rd_bg", "heiDi", {240, 66, 400, 40}).untouched(),
          richText("shou_tong_rd", {10, 6, 380, 30}).in("shou_tong_rd_bg").untouched(),
      },
      frame, elems_, nullptr);
}

void CampaignNews::setGoal(const G2C_EXCITE_LIMIT_CAMPAIGN& goal) {
  goal_ = goal.campaignIndex;
  end_ = GetServerTime() + goal.campaignRemainTime;
}

void CampaignNews::start() {
  for (const char* name : {"shou_tong_rd_bg", "excite_tips_bg"}) elems_.get(name).setVisible(false);
  const bool allReached = std::ranges::all_of(
      goals(), [](const Goal& goal) { return CampaignSystem::getInstance().isCampaignPass(goal.last); });
  if (goal_ > 0 && end_ > GetServerTime() && !allReached)
    clock_.start(end_, [this](int64_t seconds) { showGoal(seconds); }, {[this] { goal_ = 0; }});
}

void CampaignNews::showGoal(int64_t seconds) {
  const Goal* goal = findBy(goals(), &Goal::Id, goal_);
  if (!goal) return Log::Error("CCopyCardFrame.updateExciteTips campaignExciteConfig index %d is null\t", goal_);
  const std::string time = format("%d:%02d:%02d", seconds / 3600, seconds / 60 % 60, seconds % 60);
  AddRdContent(elems_.get<RichDisplayer>("excite_tips"),
               Localize_cns("CAMPAIGN_EXCITE_TIPS", time, goal->targetName, goal->prizes()),
               {.defalut_font = "ht_20_lc", .default_color = "beige"});
  elems_.get("excite_tips_bg").setVisible(true);
}

void CampaignNews::tellNotPassed(int stage) {
  const std::string name = CampaignSystem::getInstance().getCampaignName(stage);
  if (name.empty()) return;
  constexpr float EDGE = 12;
  auto& text = elems_.get<RichDisplayer>("shou_tong_rd");
  Control& bg = elems_.get("shou_tong_rd_bg");
  text.setSize(400, 30);
  AddRdContent(text, Localize_cns("CAMPAIGN_SHOUTONGTISHI", name), {.defalut_font = "ht_18_lc"});
  text.setSize(text.textSize().w + 5, 30);
  bg.setSize(text.w() + 2 * EDGE, 40);
  bg.setPos(bg.parent()->w() - bg.w(), bg.y());
  bg.setVisible(true);
}
