// A player's wings, and what they can do.

#include "game/logic/fight/WingSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/PlayerInfo/PlayerWingTotemFrame.h"
#include "game/logic/ui/Skill/SkillRow.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/IconTabs.h"
#include "game/logic/ui/kit/RiderFigure.h"
#include "rules/Tables.h"

namespace {

constexpr int LEVEL_TO_SEE = 30;  // a player above it shows his wings
// The ground and both skill windows share this place in otherWnd, so only one of the two windows
// may be visible at a time.
constexpr Rect PANE{0, 50, 570, 150};

struct WingWords {
  int Id = 0;
  std::string icon, Name, readme;
  FIELDS(Id, icon, Name, readme)
};
// What the wings' own table says of a skill. Ours leaves that to the tables of all skills.
std::optional<SkillTip> wordsOf(int skill) {
  const WingWords* words = findBy(tableRows<WingWords>("Battle/SpiritSkillConfig.csv"), &WingWords::Id, skill);
  // A row without a name counts as no row. The caller then takes the words from the general tables
  // and does not show an entry with an empty title.
  if (!words || words->Name.empty()) return {};
  return SkillTip{words->Name, "skill_" + words->icon, words->readme};
}

// Shows the wings on the player's figure, their values in a summary, and two rows of skills behind
// tabs. refresh fills both rows each time, so changing tabs only switches visibility and needs no
// new data. All of it reads hub.wings through wings(), and the registration at the end keeps the
// page away until that is there.
struct WingInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        picture("shadow", "buXiaYinYing", {215, 304, 180, 40}).untouched(),
        control<RiderFigure>("figure", {135, 30, 340, 292}).untouched(),
        button("totem", "skill_leaf", {514, 14, 72, 72}, &WingInfoWindow::onOpenWingTotemInfo),
        label("totem_title", "ht_16_cc_stroke", {488, 88, 124, 26}).says("TOTEM").untouched(),
        button("refine", "skill_flame", {514, 126, 72, 72}, &WingInfoWindow::openRefine),
        label("refine_title", "ht_16_cc_stroke", {488, 200, 124, 26}).says("WING_REFINE_TITLE").untouched(),
        panel("card", "tips", {0, 358, 610, 128}),
        richText("summary", {10, 10, 590, 110}).in("card"),
        area("otherWnd", {20, 500, 570, 200}),
        panel("ground", "saoDangJieGuoDi", PANE).in("otherWnd"),
        area("menu2_window", PANE).in("otherWnd"),
        control<SkillRow>("super", {0, 36, 570, 72}).in("menu2_window"),
        area("menu1_window", PANE).in("otherWnd"),
        control<SkillRow>("skills", {0, 33, 570, 84}).in("menu1_window"),
        control<IconTabs>("menu", {317, 0, 229, 46}).in("otherWnd").on(CHECK_CHANGE, &WingInfoWindow::onMenuClick),
    });
    // The order here fixes the index: 0 is menu2 with the super skills, 1 is menu1 with the
    // ordinary ones. showOtherWindowByIndex relies on it.
    elem<IconTabs>("menu").show({{"menu2", "tongYong_biaoQianI1con7", "tongYong_biaoQianI1con8"},
                                 {"menu1", "tongYong_biaoQianI1con3", "tongYong_biaoQianI1con4"}});
    elem<SkillRow>("skills").restIsCast = true;
    elem<RichDisplayer>("summary").setCentred(true, true);
    elem<RichDisplayer>("summary").setRowDistance(3);
    beginsAnew = true;
    // Called by hand so that one of the two overlapping windows is hidden from the start.
    forget();
  }
  // Goes back to the tab with the ordinary skills.
  void forget() override { showOtherWindowByIndex(1); }
  void onHide() override { elem<RiderFigure>("figure").clear(); }

  // Reads the optional without a test, so it may be called only when the server has sent the
  // wings. isReady below sees to that.
  const WingRecord& wings() const { return hub.wings->wings; }
  void refresh() override {
    // It is the hero's own level that decides whether the totem button shows, not the level of the
    // player on the card.
    const bool totems = GetHeroProperty(HERO_LEVEL) >= opWingTotemConfig::openLevel;
    for (const char* part : {"totem", "totem_title"}) elem(part).setVisible(totems);
    const WingLevelConfig look = wingLook(wings());
    elem<RiderFigure>("figure").show(looks(), 0, look.model);
    // Level 0 is written as 1. The fonts are listed from large to small for fitText, as the card
    // has a fixed height.
    fitText(elem<RichDisplayer>("summary"),
            Localize_cns("PLAYER_INFO_CONTENT4", std::max(wings().level, 1)) + "#br" +
                Localize_cns("PLAYER_INFO_CONTENT2", look.strength, look.agility, look.intellect, look.power) + "#br" +
                Localize_cns("PLAYER_INFO_CONTENT5", "10%", "25"),
            {"ht_24_cc", "ht_22_cc", "ht_20_cc"}, {.default_color = "ublack"});
    elem<RichDisplayer>("summary").showLastRow();
    std::vector<SkillTip> skills, super;
    // The wings' own table is asked first and the general skill tables after it. An id of 0
    // without words of its own is an empty place and gets no entry.
    for (const int skill : wings().skillList)
      if (const auto told = wordsOf(skill))
        skills.push_back(*told);
      else if (skill)
        skills.push_back({WingSystem::getSkillName(skill), WingSystem::getSkillIcon(skill),
                          SkillSystem::getInstance().getSkillDes(skill)});
    // The same order for the super skills, but their second source may lack the id as well; such a
    // skill is left out.
    for (const int id : wings().advancedSkillList)
      if (const auto told = wordsOf(id))
        super.push_back(*told);
      else if (const WingSuperSkill* skill = wingSuperSkill(id))
        super.push_back({skill->Name, "skill_" + skill->icon, skill->readme});
    elem<SkillRow>("skills").show(std::move(skills), WING_SKILLS);
    elem<SkillRow>("super").show(std::move(super), WING_SUPER_SKILLS);
  }

  void onMenuClick(const GuiArgs& args) { showOtherWindowByIndex(args.index); }
  void showOtherWindowByIndex(int index) {
    elem<IconTabs>("menu").choose(index);
    elem("menu2_window").setVisible(index == 0);
    elem("menu1_window").setVisible(index == 1);
  }

  void onOpenWingTotemInfo() { showPlayerWingTotemFrame(wings()); }
  void openRefine() {
    // Without a row for this refining level there is nothing to tell, and the click does nothing.
    const WingRefiningConfig* row = wingRefining(wings().refinelv);
    if (!row) return;
    // The dialog only informs; no action hangs on it. rateOfRise is a share, so 0.25 is written as
    // 25%.
    MsgSystem::ConfirmDialog_YES(Localize_cns("PREATTR_LV_TIPS", row->refinelv) + "#br" +
                                 Localize_cns("PREATTR_ATTACK_RESISTANCE", row->powerValue) + "#br" +
                                 Localize_cns("PREATTR_SKILL_RESISTANCE") + format("%s%%", row->rateOfRise * 100));
  }
};

// Needs both the server's answer and a level above LEVEL_TO_SEE: at exactly 30 the page stays
// away, from 31 on it shows. The first half is also what makes wings() valid.
const RegisterPage<WingInfoWindow> WINGS(
    {.name = "menu4", .titleKey = "PLAYER_INFO_TITLE2", .order = 4, .isReady = [](const ViewedPlayer& player) {
       return player.wings && player.info.level > LEVEL_TO_SEE;
     }});

}  // namespace
