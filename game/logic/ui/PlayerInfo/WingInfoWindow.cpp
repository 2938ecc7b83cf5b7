// A player's wings, and what they can do.

#include "game/logic/fight/WingSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/PlayerInfo/PlayerWingTotemFrame.h"
#include "game/logic/ui/Skill/SkillRow.h"
#include "game/logic/ui/kit/RiderFigure.h"

namespace {

constexpr int LEVEL_TO_SEE = 30;  // a player above it shows his wings
constexpr Rect PANE{0, 512, 600, 200};

struct WingInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        panel("stage", "tips_xinXiDi", {0, 0, 600, 300}),
        control<RiderFigure>("figure", {130, 20, 340, 262}).untouched(),
        button("totem", "skill_leaf", {500, 30, 72, 72}, &WingInfoWindow::onOpenWingTotemInfo),
        label("totem_title", "ht_16_cc", {474, 104, 124, 26}).says("TOTEM").untouched(),
        button("refine", "skill_flame", {500, 150, 72, 72}, &WingInfoWindow::openRefine),
        label("refine_title", "ht_16_cc", {474, 224, 124, 26}).says("WING_REFINE_TITLE").untouched(),
        panel("card", "tips", {0, 310, 600, 136}),
        label("level", "ht_24_cc", {20, 10, 560, 34}).in("card").colour("ublack"),
        label("values", "ht_20_cc", {20, 50, 560, 30}).in("card").colour("ublack"),
        label("note", "ht_18_cc", {10, 90, 580, 30}).in("card").colour("ublack"),
        tabs("menu", {0, 458, 600, 46}, {"WING_SUPER_SKILLS", "DATA_TIPS8"}, &WingInfoWindow::onMenuClick),
        area("pane1", PANE),
        control<SkillRow>("super", {0, 50, 600, 84}).in("pane1"),
        area("pane2", PANE),
        control<SkillRow>("skills", {0, 50, 600, 84}).in("pane2"),
    });
  }
  void onShow() override { showOtherWindowByIndex(1); }
  void onHide() override { elem<RiderFigure>("figure").clear(); }

  const WingRecord& wings() const { return hub.wings->wings; }
  void refresh() override {
    const bool totems = GetHeroProperty(HERO_LEVEL) >= opWingTotemConfig::openLevel;
    for (const char* part : {"totem", "totem_title"}) elem(part).setVisible(totems);
    const WingLevelConfig look = wingLook(wings());
    elem<RiderFigure>("figure").show(looks(), 0, look.model);
    elem("level").setTitle(Localize_cns("PLAYER_INFO_CONTENT4", wings().level));
    elem("values").setTitle(
        Localize_cns("PLAYER_INFO_CONTENT2", look.strength, look.agility, look.intellect, look.power));
    elem("note").setTitle(Localize_cns("PLAYER_INFO_CONTENT5", "10%", "25"));
    std::vector<SkillTip> skills, super;
    for (const int skill : wings().skillList)
      if (skill)
        skills.push_back({WingSystem::getSkillName(skill), WingSystem::getSkillIcon(skill),
                          SkillSystem::getInstance().getSkillDes(skill)});
    for (const int id : wings().advancedSkillList)
      if (const WingSuperSkill* skill = wingSuperSkill(id))
        super.push_back({skill->Name, "skill_" + skill->icon, skill->readme});
    elem<SkillRow>("skills").show(std::move(skills), WING_SKILLS);
    elem<SkillRow>("super").show(std::move(super), WING_SUPER_SKILLS);
  }

  void onMenuClick(const GuiArgs& args) { showOtherWindowByIndex(args.index); }
  void showOtherWindowByIndex(int index) {
    elem<TabRow>("menu").choose(index);
    for (int i = 0; i < 2; ++i) elem("pane" + std::to_string(i + 1)).setVisible(i == index);
  }

  void onOpenWingTotemInfo() { showPlayerWingTotemFrame(wings()); }
  void openRefine() {
    const WingRefiningConfig* row = wingRefining(wings().refinelv);
    if (!row) return tip("WING_REFINE_NONE");
    MsgSystem::ConfirmDialog_YES(Localize_cns("PREATTR_LV_TIPS", row->refinelv) + "#br" +
                                 Localize_cns("PREATTR_ATTACK_RESISTANCE", row->powerValue) + "#br" +
                                 Localize_cns("PREATTR_SKILL_RESISTANCE") + percentText(row->rateOfRise * 100));
  }
};

const RegisterPage<WingInfoWindow> WINGS(
    {.name = "menu4", .titleKey = "PLAYER_INFO_TITLE2", .order = 4, .isReady = [](const ViewedPlayer& player) {
       return player.wings && player.info.level > LEVEL_TO_SEE;
     }});

}  // namespace
