/*
 * Shows the siege's entry window, where the hero joins a side, sees the scores or reads the rules.
 * Each show sends the enter request, and CHAMPION_INFO then fills the window through `refresh`.
 * `refusal` is the one judge of whether a side can be joined: it greys the buttons and also stops
 * the click in `join`, so the two cannot disagree once the info is there.
 */
#include "game/logic/activity/WorldChampion.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WorldChampion/NWWorldChampionMainFrame.h"
#include "game/logic/ui/WorldChampion/SiegeTexts.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "launch/define.h"

namespace {

// The way into the siege: each hero joins the side of his server.
struct NWWorldChampionActivityFrame final : UnfoldWnd {
  void onLoad() override {
    opensFrom = classname();
    buildScreen("NW_WORLD_CHAMPION_TITLE1");
    CreateElem({
        picture("banner", "siegeBanner", {20, 70, 600, 330}),
        button("rules", "TKZTshuoMing", {34, 84, 50, 50}, &NWWorldChampionActivityFrame::onClickRule),
        panel("info_bg", "zhiTiao", {80, 412, 480, 60}),
        richText("info", {80, 412, 480, 60}).untouched(),
        button("attack", "anNiu15_default", {170, 510, 300, 92}, &NWWorldChampionActivityFrame::onClickAttack)
            .says("NW_WORLD_CHAMPION_BUTTON1", "ht_28_cc_stroke"),
        button("defence", "anNiu15_default", {170, 622, 300, 92}, &NWWorldChampionActivityFrame::onClickDefence)
            .says("NW_WORLD_CHAMPION_BUTTON2", "ht_28_cc_stroke"),
        button("score", "anNiu15_default", {170, 734, 300, 92}, &NWWorldChampionActivityFrame::onClickScore)
            .says("NW_WORLD_CHAMPION_BUTTON4", "ht_28_cc_stroke"),
        // A light around the button of the hero's own side.
        rowOf(ANIM_BOX, "own", {150, 490, 340, 132}).untouched(),
    });
    elem<AnimBox>("own").play("guideFang");
    elem<RichDisplayer>("info").setCentred(true, true);
    refreshOn(CHAMPION_INFO);
  }

  void askServer() override { GetActivity<WorldChampion>().enterWorldChampion(); }

  // Can be empty, so readers test it, directly or through `isOpen`, before they look inside.
  static const auto& info() { return GetActivity<WorldChampion>().info; }
  static bool isOpen() { return info() && (info()->stage == STAGE_GAME || info()->stage == STAGE_PREPARE); }

  void refresh() override {
    elem("own").setVisible(isOpen());
    // Without info the button is not grey, yet a click is still refused, because `isOpen` is false
    // then.
    elem("attack").setGrey(info() && refusal(SIDE_ATTACK));
    elem("defence").setGrey(info() && refusal(SIDE_DEFENCE));
    std::string text = Localize_cns("TROOPS_TEXT47");
    if (isOpen()) {
      text = info()->stage == STAGE_PREPARE
                 ? soonText()
                 : Localize_cns("NW_WORLD_CHAMPION_CONTENT1") + Localize_cns("NW_WORLD_CHAMPION_CONTENT12");
      const Control& button = elem(info()->getMySide() == SIDE_DEFENCE ? "defence" : "attack");
      // The light is 340 by 132 and the button 300 by 92, so 20 less each way centres it: the
      // defence button at 170, 622 puts it at 150, 602.
      elem("own").setPos(button.x() - 20, button.y() - 20);
    }
    AddRdContent(elem<RichDisplayer>("info"), text, {.defalut_font = "ht_24_lc_stroke_ublack"});
  }

  // An empty result means that the hero may join. A siege that is over comes first and names the
  // next begin, except under GAME_DEBUG. Otherwise only the hero's own side passes, in the prepare
  // or game stage: a defender is refused SIDE_ATTACK.
  static WhyNot refusal(SiegeSide side) {
    if (info() && info()->activityEndTime < GetServerTime() && !launcher().GAME_DEBUG)
      return {"NW_WORLD_CHAMPION_CONTENT27", beginTime()};
    return isOpen() && info()->getMySide() == side ? nullptr : "NW_WORLD_CHAMPION_CONTENT13";
  }
  void join(SiegeSide side) {
    if (const WhyNot why = refusal(side)) return why.tell();
    showWorldChampion(side);
  }
  void onClickAttack() { join(SIDE_ATTACK); }
  void onClickDefence() { join(SIDE_DEFENCE); }
  void onClickScore() { openWindow("NWWorldChampionScoreFrame"); }
  void onClickRule() { showRules("nation_war_world_champion"); }

  void closeWnd() override {
    // The counterpart of the enter request in `askServer`, made before the base class closes the
    // window.
    GetActivity<WorldChampion>().leaveWorldChampion();
    UnfoldWnd::closeWnd();
  }
};

REGISTER_WND(NWWorldChampionActivityFrame);

}  // namespace
