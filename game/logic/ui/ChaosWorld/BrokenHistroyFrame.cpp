// The map of the world of chaos: its areas, and when its great boss comes.

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/UICloudSkyFrame.h"
#include "game/logic/ui/ChaosWorld/BrokenHistroyHintFrame.h"
#include "game/logic/ui/ChaosWorld/ChaosEntry.h"
#include "game/logic/ui/ChaosWorld/TestPalyRobberTipsFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/Team/TeamQuestions.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/MapConfig.h"

namespace {

// Where the areas lie on the picture.
constexpr struct {
  int area;
  const char* image;
  // Anchor of the area: its button begins 66 above this point and its title 80 below. For {24,
  // 610} the button covers y 544 to 693, and the title starts at x 14, y 690.
  Point at;
} AREAS[] = {{50014, "biaoTi_01", {24, 610}},  {50015, "biaoTi_02", {226, 530}},
             {50016, "biaoTi_03", {430, 610}}, {50017, "biaoTi_04", {24, 370}},
             {50018, "biaoTi_05", {430, 370}}, {50019, "biaoTi_06", {24, 140}},
             {1, "biaoTi_07", {226, 290}},     {LATER_BROKEN_AREA, "biaoTi_08", {430, 140}}};

// The picture is built on loading; each opening then asks the server for progress and for the
// boss's time, and the boss line stays empty until that time starts the countdown. The map hides
// when the hero enters a room, or when the way out has been walked to its end.
struct BrokenHistroyFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HUNDUNSHIJIE", {.look = "Wnd/template10", .layer = Layer::Ordinary});
    CreateElem({
        clip("map", {12, 66, 616, 786}),
        picture("ground", "hunDunShiJie", {0, 0, 616, 786}).in("map"),
        panel("notes_bg", "heiDi", {20, 72, 540, 62}).untouched(),
        richText("notes", {32, 76, 520, 56}).untouched(),
        button("rules", "TKZTshuoMing", {570, 76, 50, 50}, &BrokenHistroyFrame::onRules),
        button("wheel", "anNiu7_default", {14, 862, 176, 78}, &BrokenHistroyFrame::onWheel)
            .says("DEBRIS_EXCHANGE_TITLE"),
        button("revenge", "anNiu2_default", {198, 862, 166, 78}, &BrokenHistroyFrame::onRevenge).says("HUNDUNSHIJIE10"),
        button("trial", "anNiu2_default", {372, 862, 160, 78}, &BrokenHistroyFrame::onTrial).says("CHAOS_PRACTISE"),
    });
    AddRdContent(elem<RichDisplayer>("notes"), Localize_cns("TEAM_TIPS_EASY") + "#br" + Localize_cns("TEAM_TIPS_EASY2"),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    for (const auto& [area, image, at] : AREAS) addArea(area, image, at);
    CreateElem({area("sky", {-12, 0, 640, 786}).in("map").untouched()});  // as wide as the screen
    whileShown(ROBBER_ENTER, &BrokenHistroyFrame::hideWnd);
    whileShown(TEAM_ADD, &BrokenHistroyFrame::onTeam);
    whileShown(BROKENHISTROY_UPDATE_BOSS_REFRESH_TIME, &BrokenHistroyFrame::showBoss);
    whileShown(UI_SHOW, &BrokenHistroyFrame::showWayOut);
    whileShown(UI_HIDE, &BrokenHistroyFrame::showWayOut);
  }

  void addArea(int area, const char* image, Point at) {
    // While the switch is closed on loading, this area gets no button at all, which is why refresh
    // looks buttons up with find and skips a missing one.
    if (area == LATER_BROKEN_AREA && !RoleSystem::chenkFunctionIsOpen(LATER_BROKEN_SWITCH)) return;
    const std::string name = nameOf(area);
    CreateElem({
        button(name, image, {at.x, at.y - 66, 171, 149}).in("map"),
        label(name + "_title", "ht_20_cc_stroke", {at.x - 10, at.y + 80, 190, 30})
            .in("map")
            .says(mapConfig(area).mapInfo)
            .untouched(),
    });
    elem(name).on(MOUSE_UP, {[area] { showBrokenHistroyHintFrame(area); }, this});
    // showBoss and onHide write to this label without asking whether it exists, so the area it
    // hangs on has to stay in AREAS.
    if (area == KILL_BOSS_BROKEN_AREA)
      CreateElem({platedLabel("boss", "ht_18_cc_stroke", {at.x - 30, at.y + 112, 230, 26}).in("map").colour("lime")});
  }

  void onShow() override {
    SlideWnd::onShow();
    constexpr float LATER = 36;  // as far as a cloud drifts in 1.7 seconds
    // The first two clouds are in view from the start: -410 + 1041 puts a right edge at 631. The
    // other two begin wholly outside, the third at -1041 - 36 = -1077, so its edge has 36 to drift
    // before it shows.
    addCloudSky(elem("sky"), {{"yun_01", {-410, 20, 1041, 751}, 80, 55},
                              {"yun_02", {-510, 40, 914, 719}, 100, 55},
                              {"yun_01", {-1041 - LATER, 60, 1041, 751}, 80},
                              {"yun_02", {-914 - LATER, -20, 914, 719}, 100}});
  }
  void askServer() override {
    GetActivity<BrokenHistory>().askForUpdate();  // how high he has climbed opens an area
    GetActivity<BrokenHistory>().sendMessageForTime(KILL_BOSS_BROKEN_AREA);
  }
  void onHide() override {
    // Stopped before the text is cleared, else a tick could write the old time back.
    countdown.stop();
    elem("boss").setTitle("");  // until the next answer
    SlideWnd::onHide();
  }

  // The window of an area has a way back of its own.
  void showWayOut() { elem("return").setVisible(!WngMrg::getInstance().isVisible("BrokenHistroyHintFrame")); }

  void onTeam() {
    if (!WngMrg::getInstance().isVisible("TeamMemberFrame")) gatherForChaos();
  }
  // Closing is a chain of callbacks: first the team step, then leaving, then onLeft, which hides
  // the window. If a step does not go on to the next, the map stays open.
  void closeWnd() override { leaveTeamStep(ConfigTeamStatus::ACTIVITY_2, {&BrokenHistroyFrame::leaveMap, this}); }
  void leaveMap() { leave({&BrokenHistroyFrame::onLeft, this}); }
  void onLeft() {
    const TeamSystem& team = TeamSystem::getInstance();
    if (team.getTeamInfo().size() > 1) showTeamMemberFrame();                       // a team of one ends here
    if (team.isCaptain() && team.getTeamState() == ConfigTeamStatus::ACTIVITY_2) {  // he calls his people back
      Send<C2G_TEAM_SET_STATUS>();
      Send<C2G_TEAM_MEMBER_NOTICE>({ConfigTeamStatus::ACTIVITY_2, TEAM_NOTICE_ENTER});
    }
    hideWnd();
  }

  // An area that only the sky tower opens can be looked into before that.
  void refresh() override {
    showWayOut();
    for (const auto& [area, image, at] : AREAS) {
      const int level = robberArea(area).level;
      // The state is set anew on each refresh, so an area opens once the hero has the level. For
      // level 50, a hero of 49 is refused and one of 50 is not.
      if (Control* button = mElemList.find(nameOf(area)))
        setRefusal(*button, GetHeroProperty(HERO_LEVEL) < level, {[level] { tip("PET_HUDONG_TIPS", level); }, this});
    }
  }

  void showBoss() {
    const auto tell = [this](int64_t left) {
      elem("boss").setTitle(left > 0 ? Localize_cns("BOSSNPC_RESHOW") + clockText(left)
                                     : Localize_cns("WAITTINGTOKILL"));
    };
    // Needs the time to be there already, which is why showBoss hangs on the update event and is
    // not part of refresh.
    countdown.start(GetActivity<BrokenHistory>().getBossRefreshTime()->boss, tell, {});
  }

  void onRules() { openWindow("BrokenHistroyExplainFrame"); }
  void onWheel() { openWindow("TimeBoxEquipLottoFrame"); }
  void onRevenge() { openWindow("RevengeListFrame"); }
  void onTrial() { beginRobberTrial(); }

  // The area's own window unfolds out of this button and spells the name out for itself, so the
  // prefix has to be changed in both places.
  static std::string nameOf(int area) { return "map_HDSJ" + std::to_string(area); }

  Countdown countdown;
};

REGISTER_WND(BrokenHistroyFrame);

struct BrokenHistroyExplainFrame final : SlideWnd {
  void onLoad() override {
    constexpr int RULES = 12;
    buildDialog("BTN_GUIZESHUOMING", {615, 700});
    SetDoModelAutoClose(true);  // at once: only its button slides it out
    CreateElem({richText("content", {40, 84, 535, 500})});
    std::string rules = "#space#space";
    // The keys run from BROKENHISTROY_TITLE1 to BROKENHISTROY_TITLE12, one line each; another rule
    // needs both its text and a higher RULES.
    for (int i = 1; i <= RULES; ++i) rules += Localize_cns("BROKENHISTROY_TITLE" + std::to_string(i)) + "#br";
    AddRdContent(elem<RichDisplayer>("content"), rules, {});
  }
  void onShow() override {
    // The text is filled in on loading and kept, so without this the window could reopen where it
    // was last scrolled to.
    elem<RichDisplayer>("content").showFirstRow();
    SlideWnd::onShow();
  }
};

REGISTER_WND(BrokenHistroyExplainFrame);

// The window is named by a string here and in the notice below, so renaming the struct means
// changing both.
const RegisterMenuButton CHAOS({.menu = "SecondMenuFrame",
                                .name = "chaos",
                                .titleKey = "MENU_CHAOS",
                                .image = "hunDun_menu",
                                .order = 14,
                                .window = "BrokenHistroyFrame",
                                .function = GuideFuncDefine::FIELD_FUNC_HUNDUN});
const NoticeJump FROM_A_NOTICE(MESS_WORLD, GuideFuncDefine::FIELD_FUNC_HUNDUN,
                               [] { openWindow("BrokenHistroyFrame"); });

}  // namespace
