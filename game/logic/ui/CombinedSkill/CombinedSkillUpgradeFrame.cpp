#include "game/logic/role/Hero.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/CombinedSkill/CombinedSkillFrame.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t COSTS = 3;
constexpr ConfirmFrom COMBINED_UPGRADE{"COMBINED_UPGRADE"};

class CombinedSkillUpgradeFrame final : public BaseWnd, public wnd::CombinedSkillUpgradeFrame {
  void showUpgradeFrame(int skill, bool viewOnly) override {
    if (isVisible()) return;
    skillId = skill;
    showType = viewOnly;
    Send<C2G_ASSIST_SKILL_INFO>({.skillId = skill});
    showWnd();
  }
  bool hasSubject() const override { return skillId != 0; }

  void onLoad() override {
    buildScreen("COMBINED_TIPS21", Layer::Modal);
    CreateElem({
        {.index_type = LABEL, .name = "card", .scale_image = "tips", .x = 20, .y = 80, .w = 600, .h = 340},
        {.index_type = LABEL, .name = "icon", .image = "skill_", .x = 50, .y = 110, .w = 110, .h = 110},
        {.index_type = LABEL, .name = "name", .font = "ht_28_lc_stroke", .x = 190, .y = 116, .w = 400, .h = 44},
        {.index_type = LABEL, .name = "level", .font = "ht_24_lc", .color = colourNamed("gold"), .x = 190, .y = 166, .w = 400, .h = 36},
        {.index_type = RICH_DISPLAYER, .name = "des", .x = 50, .y = 236, .w = 540, .h = 166},
        {.index_type = LABEL, .name = "progress", .font = "ht_24_lc", .titleKey = "COMBINED_TIPS22", .x = 40, .y = 440, .w = 300, .h = 36},
        {.index_type = LABEL, .name = "figures", .font = "ht_24_rc", .color = colourNamed("gold"), .x = 380, .y = 440, .w = 220, .h = 36},
        {.index_type = LABEL, .name = "trough", .scale_image = "jingDuTiao_bg", .x = 40, .y = 482, .w = 560, .h = 30},
        {.index_type = LABEL, .name = "bar", .image = "jingDuTiaoNei", .x = 44, .y = 486, .w = 552, .h = 22},
        {.index_type = LABEL, .name = "costs", .scale_image = "wuPinhengTiao", .x = 20, .y = 546, .w = 600, .h = 184},
        {.index_type = BUTTON, .name = "upgrade_btn", .font = "ht_24_cc_stroke", .image = "anNiu2_default", .x = 410, .y = 576, .w = 190, .h = 84, .event_name = MOUSE_UP, .fun_index = &CombinedSkillUpgradeFrame::onClickQiangHua},
        {.index_type = LABEL, .name = "time", .font = "ht_24_cc", .color = colourNamed("red"), .x = 410, .y = 668, .w = 190, .h = 36},
        {.index_type = LABEL, .name = "most", .font = "ht_28_cc_stroke", .titleKey = "COMBINED_TIPS26", .x = 40, .y = 616, .w = 560, .h = 60},
        {.index_type = LABEL, .name = "hint", .font = "ht_18_cc", .color = colourNamed("navajowhite"), .titleKey = "COMBINED_TIPS23", .x = 40, .y = 776, .w = 560, .h = 32},
    });
    // The first cost stands nearest the button.
    for (size_t i = 0; i < COSTS; ++i) {
      const std::string name = "cost" + std::to_string(i + 1);
      const float x = 290 - 122 * float(i);
      CostTile& cost = AddElem<CostTile>(*mRootFrame, mElemList, name, {x, 572, 92, 92});
      CreateElem({{.index_type = LABEL, .name = name + "_name", .font = "ht_18_cc", .x = x - 14, .y = 674, .w = 120, .h = 30}});
      cost.showAgain = {"InviteChainFrame", "CombinedSkillFrame", "CombinedSkillUpgradeFrame"};
      cost.also(MOUSE_UP, {[this, &cost] {
        if (showType && !cost.isEnough()) tellShort(cost.entry());
      }});
    }
    whileShown(ITEM_UPDATE, &CombinedSkillUpgradeFrame::refreshFrame);
    whileShown(SKILL_STRONG_UPDATE, &CombinedSkillUpgradeFrame::refreshFrame);
  }

  void onShow() override {
    BaseWnd::onShow();
    refreshFrame();
  }
  void onHide() override {
    countdown.stop();
    guard.reset();
    BaseWnd::onHide();
  }

  void refreshFrame() {
    const SkillSystem& texts = SkillSystem::getInstance();
    const CombinedSkillSystem& system = CombinedSkillSystem::getInstance();
    const G2C_ASSIST_SKILL_INFO* known = system.getSkillStrongInfo(skillId);
    const auto info = known ? *known : G2C_ASSIST_SKILL_INFO{};
    const CombinedSkillLevel *now = system.level(skillId, info.level), *next = system.level(skillId, info.level + 1);
    elem("icon").setImage(texts.getSkillIcon(skillId));
    elem("name").setTitle(texts.getSkillName(skillId));
    elem("level").setTitle("Lv" + std::to_string(info.level));
    std::string des = texts.getSkillDes(skillId);
    if (now) des += "#br" + Localize_cns("COMBINED_TIPS27", "+" + std::to_string(now->limitUse));
    if (next) des += "#br#br#cyan" + Localize_cns("COMBINED_TIPS30") + "#nor#br" + Localize_cns("COMBINED_TIPS27", "+" + std::to_string(next->limitUse));
    AddRdContent(elem<RichDisplayer>("des"), des, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});

    costs = now && next ? now->costs() : std::vector<CombinedSkillLevel::Cost>();
    for (size_t i = 0; i < COSTS; ++i) {
      const std::string name = "cost" + std::to_string(i + 1);
      auto& tile = elem<CostTile>(name);
      tile.mayLeave = showType;  // not out of a lineup that is being made
      for (const std::string& part : {name, name + "_name"}) elem(part).setVisible(i < costs.size());
      if (i >= costs.size()) continue;
      tile.setCost(costs[i].entry, costs[i].count);
      elem(name + "_name").setTitle(ItemSystem::getInstance().getItemName(costs[i].entry));
    }
    for (const char* name : {"progress", "figures", "trough", "bar", "upgrade_btn", "time"}) elem(name).setVisible(next);
    elem("most").setVisible(!next);
    const int needed = now ? now->levelUpSche : 100, have = std::clamp(info.rate, 0, needed);
    elem("figures").setTitle(std::to_string(have) + "/" + std::to_string(needed));
    setBar(*elem("bar").draws()[0], have, needed);
    elem("upgrade_btn").setEnabled(known);
    setTimeTick(info.endTime);
  }

  void setTimeTick(int64_t endTime) {
    countdown.start(endTime, [this](int64_t seconds) {
      left = seconds;
      elem("time").setTitle(seconds > 0 ? clockText(seconds) : "");
      elem("upgrade_btn").setTitle(Localize_cns(seconds > 0 ? "COMBINED_TIPS32" : "COMBINED_TIPS24"));
    }, {});
  }

  void onClickQiangHua() {
    if (!guard.pass()) return;
    if (left > 0) return offerToEndTheWait();
    for (const auto& [entry, count] : costs)
      if (ItemSystem::getInstance().ItemCount(entry) < count) return tellShort(entry);
    Send<C2G_ASSIST_SKILL_LEVEL_UP>({.skillId = skillId});
  }

  static void tellShort(int entry) { MsgSystem::AddTagTips(Localize_cns("COMBINED_TIPS31", ItemSystem::getInstance().getItemName(entry))); }

  void offerToEndTheWait() {
    const int64_t cost = costOfWaiting(left);
    MsgSystem::ConfirmDialog(Localize_cns("COMBINED_TIPS25", cost), {[cost, skill = skillId](bool yes) {
      if (!yes) return;
      if (cost <= GetHeroProperty("gold").whole()) return Send<C2G_ASSIST_SKILL_REDU_CD>({.skillId = skill});
      getWindow<wnd::PayFrame>()->showPayFrame(2);
      MsgSystem::AddTagTips(Localize_cns("DO_NOT_HAVE_ENOUGH_GOLD"));
    }}, COMBINED_UPGRADE);
  }

  int skillId = 0;
  bool showType = false;
  std::vector<CombinedSkillLevel::Cost> costs;
  int64_t left = 0;  // of the wait after an attempt
  Countdown countdown;
  ClickGuard guard{500};
};

REGISTER_WND(CombinedSkillUpgradeFrame, {.path = "CombinedSkill/CombinedSkillUpgradeFrame"});

}  // namespace
