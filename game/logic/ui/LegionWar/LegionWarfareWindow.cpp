/*
 * Shows the activity pane where a legion signs up for the war and from which its two stages are
 * reached. The pane is built once and bound to its events; the request for the ready info brings
 * the answer that refresh draws everything from. The click handlers read the same state to choose
 * which window opens. The registrations at the end make the pane a page of the activities, a
 * button in the legion's menu and a target for notices.
 */
#include "game/logic/activity/LegionWar.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/LegionWar/ChampionFlag.h"
#include "game/logic/ui/LegionWar/LegionRank.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "rules/Calendar.h"
#include "rules/Legion.h"
#include "rules/LegionWar.h"

namespace {

// Looked up by round minus WAR_FINAL, so the final must stay at index 0 and the earlier rounds
// follow it. The lookup in refresh falls back to an empty name, which there means that no stage is
// due.
constexpr const char* NAMES[] = {"LEGION_WARFARE_CONTENT57", "LEGION_WARFARE_CONTENT56", "LEGION_WARFARE_CONTENT55",
                                 "LEGION_WARFARE_CONTENT54"};  // of the rounds, the final first

// The way into the war of the legions: to sign up, and to its two stages.
struct LegionWarfareWindow final : ActivityPane {
  using ActivityPane::ActivityPane;

  void onLoad() override {
    CreateElem({
        picture("background", "wuDouHui_01", {0, 0, 600, 300}),
        button("tips", "TKZTshuoMing", {540, 10, 50, 50}, &LegionWarfareWindow::onClickRule),
    });
    // The first block spans 316 to 464, so the second at 476 leaves a gap of 12. Both names are
    // spelled again in refresh, which finds the parts of a block by them.
    addMode("out_mode", 316, "LEGION_WARFARE_CONTENT5", "LEGION_WARFARE_CONTENT30", false,
            &LegionWarfareWindow::onClickOutBtn);
    addMode("champion_mode", 476, "LEGION_WARFARE_CONTENT4", "LEGION_WARFARE_CONTENT31", true,
            &LegionWarfareWindow::onClickChampionBtn);
    CreateElem({
        label("apply_tips", "ht_20_cc", {0, 640, 600, 34}).says("LEGION_WARFARE_CONTENT59").colour("lime"),
        button("apply", "anNiu2_default", {70, 690, 220, 76}, &LegionWarfareWindow::onClickApply)
            .says("LEGION_WARFARE_CONTENT2", "ht_24_cc_stroke"),
        button("global_mode", "kuaFujunTuan_bt1", {310, 690, 220, 76}, &LegionWarfareWindow::onClickGlobalBtn)
            .says("GOLBAL_JUNTUAN_KAIQI", "ht_24_cc_stroke"),
    });
    addRedDot(elem("global_mode"));
    // The state comes with the first event, the dot on global_mode with the second, and the third
    // matters because the apply button depends on the hero's legion.
    refreshOn(LEGION_WARFARE_READY_INFO, BTN_TIPS_UPDATE, HERO_INFO_UPDATE);
  }

  // Builds the block of one stage. Each part is called by the stage's name and a suffix, so that
  // refresh can treat both blocks in one loop. What lies on the button is untouched, to leave the
  // press to the button itself; finals only chooses whose hours the words tell.
  void addMode(const std::string& name, float y, const char* titleKey, const char* wordsKey, bool finals,
               Elem::OnEvent press) {
    CreateElem({
        panel(name + "_bg", "tips", {0, y, 600, 148}),
        button(name, "anNiu15_default", {20, 10, 560, 92}, press).in(name + "_bg"),
        label(name + "_title", "ht_26_cc_stroke", {0, 0, 560, 92}).in(name).says(titleKey).untouched(),
        rowOf(ANIM_BOX, name + "_anim", {0, 0, 560, 92}).in(name).untouched(),
        control<TimeLeft>(name + "_tips", {0, 60, 560, 22})
            .in(name)
            .inFont("ht_18_cc_stroke")
            .colour("gold")
            .untouched(),
        label(name + "_words", "ht_18_cc", {40, 105, 520, 34})
            .in(name + "_bg")
            .onPanel("zhiTiao")
            .colour("navajowhite"),
    });
    elem(name + "_words").setTitle(Localize_cns(wordsKey, hoursOfWar(finals)));
    elem<AnimBox>(name + "_anim").play("guideFang");
  }

  void onShow() override { flagShown = false; }
  void askServer() override { war().sendMsgToGetReady(); }

  // Gives the function that turns the seconds left into words. It keeps the pointer nameKey, not a
  // copy of the text, so the key must outlive the pane's use of it, as the literals in NAMES do.
  static std::function<std::string(int64_t)> stageTime(bool runs, const char* nameKey) {
    return [key = runs ? "LEGION_WARFARE_CONTENT52" : "LEGION_WARFARE_CONTENT53", nameKey](int64_t left) {
      return Localize_cns(key, Localize_cns(nameKey), clockOf(left));
    };
  }

  static LegionWar& war() { return legionWar(false); }
  // Before the server has answered this is a default state, so callers can read it without testing
  // ready.
  static WarState state() { return war().ready ? war().ready->state : WarState{}; }

  void refresh() override {
    const WarState now = state();
    askAfter(now.next);
    const char* round = entryOr(NAMES, roundOf(now.status) - WAR_FINAL, "");
    for (const bool champion : {false, true}) {
      const std::string name = champion ? "champion_mode" : "out_mode";
      // The status belongs to one stage only, so at most one block comes. In the wait before a
      // round its block comes but does not run: the time stands there with the wording for a wait,
      // and the animation stays hidden.
      const bool comes = *round && isChampionStage(now.status) == champion, runs = comes && isWarRound(now.status);
      elem(name + "_anim").setVisible(runs);
      elem(name + "_title").setPos(0, comes ? -10 : 0);  // the time stands under it
      elem<TimeLeft>(name + "_tips").showBeyond(stageTime(runs, round), comes ? std::optional(now.next) : std::nullopt);
    }
    // True once the legion has joined or the time to apply is over. Before the first answer it is
    // false, and then only a hero without a legion finds the button grey.
    const bool comes = war().ready && (war().ready->joins || now.status != WAR_APPLY);  // nobody has to sign it up
    elem("apply").setGrey(comes || !GetHeroProperty(HERO_LEGION));
    elem("apply_tips").setVisible(war().ready && now.status == WAR_APPLY);
    elem("global_mode").setVisible(RoleSystem::chenkFunctionIsOpen("serverFactWar"));
    elem("global_mode")
        .child("btnTips")
        ->setVisible(GuideSystem::getInstance().isBtnTips("legion_war_world legion_flag_world"));
    // The exchange must stay last: it marks the flag as shown, and may do so only when the other
    // conditions hold. Put earlier, it would use up the visit's one showing before the answer is
    // there.
    if (isTold() && war().ready && war().ready->flag && !std::exchange(flagShown, true)) showChampionFlag(false);
  }

  // While a stage waits or runs its room is open; before, the legions that come can be seen.
  void onClickOutBtn() {
    // Earlier rounds have the higher numbers. Above WAR_SEMIFINAL this stage is on and its room
    // opens; in the semifinal or final the list of sixteen opens, and with round 0 the list of all
    // that applied.
    const int round = roundOf(state().status);
    if (round > WAR_SEMIFINAL) return void(openWindow("LegionWarfareStartFrame"));
    SetShowTypeAndShow(round ? sixteen : allApply);
  }
  void onClickChampionBtn() { openWindow("ChampionModel_ResultFrame"); }
  void onClickApply() { war().sendMsgToApplyWar(); }
  void onClickGlobalBtn() { openWindow("GlobalLegionFrame"); }
  void onClickRule() {
    showRules("LegionWarfare", {{hoursText(opLegionWar::calendar), hoursText(opLegionWar::globalCalendar)}});
  }

  bool flagShown = false;  // the champion is asked once each time that he comes here
};

// The menu button and the notice below open the page by this name, so all three must change
// together.
const RegisterPage<LegionWarfareWindow> WAR({.name = "LegionWarfareWindow", .titleKey = "LEGION_WARFARE_CONTENT1"});
const RegisterMenuButton DOOR({.menu = "LegionFrame",
                               .name = "war",
                               .titleKey = "LEGION_WARFARE_DOOR",
                               .image = "facwar_flag",
                               .order = 5,
                               .window = "ActivityFrame",
                               .tips = LEGION_WAR_TIPS,
                               .open = [] { showActivityFrame("LegionWarfareWindow"); }});
const NoticeJump FROM_A_NOTICE(LEGION_WAR, legionFunction, [] { showActivityFrame("LegionWarfareWindow"); });

}  // namespace
