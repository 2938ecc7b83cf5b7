// What the player sets and buys in an event with a common enemy.

#include <numeric>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BossEvents/BossHud.h"
#include "game/logic/ui/BossEvents/MonAggressIntroFrame.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/framework/Log.h"
#include "launch/framework/Timer.h"
#include "rules/Tables.h"

namespace {

// The name of such a window tells of which event it is.
struct BossPopup : BaseWnd {
  // InspireSkillUpdateFrame and BossAutoFightFrame are each registered under two names, and
  // classname() tells which one is in use. "MonAggressInspireFrame" starts with "Mon" and gives
  // MONSTER_SIEGE, while "InspireSkillUpdateFrame" does not and gives WORLD_BOSS. A further name
  // for such a window has to keep to this.
  BossBattle& battle() const { return bossBattle(classname().starts_with("Mon") ? MONSTER_SIEGE : WORLD_BOSS); }
  // The inspiration window reads state->inspireUntil without a test of its own, so it counts on
  // this condition.
  bool hasSubject() const override { return battle().state.has_value(); }
};

// A beaten hero waits, or pays.
struct BossWaiteFrame final : BaseWnd {
  // Looks through the three events in this order and gives the first in which the hero is both
  // inside and down, or nullptr. Nothing is kept, so the result can change between two calls,
  // which is why refresh, showPrice and onRevive each ask again.
  static BossBattle* battle() {
    for (const BossEvent event : {WORLD_BOSS, MONSTER_SIEGE, SECRET_LAND})
      if (bossBattle(event).isInside() && bossBattle(event).isDown()) return &bossBattle(event);
    return nullptr;
  }
  bool hasSubject() const override { return battle(); }

  void onLoad() override {
    buildDialog("FINAL_BOSS_TIPS3", {520, 400}, {"FINAL_BOSS_TIPS2", &BossWaiteFrame::onRevive});
    CreateElem({
        control<TimeLeft>("time", {30, 90, 460, 40}).inFont("ht_24_cc_stroke").colour("red"),
        richText("words", {30, 136, 460, 64}).untouched(),
        richText("price", {26, elem("sure_btn").y(), 104, elem("sure_btn").h()}).untouched(),
    });
    // Both buttons move 54 to the right to make room for the price, which takes x 26 to 130. The
    // price took its y and height from "sure_btn" above, and since this step leaves y alone they
    // stay on one line.
    for (const char* press : {"sure_btn", "close_btn"}) elem(press).setPos(elem(press).x() + 54, elem(press).y());
    for (const char* text : {"words", "price"}) elem<RichDisplayer>(text).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("FINAL_BOSS_TIPS1"),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
    refreshOn(BOSS_EVENT_UPDATE, HERO_INFO_UPDATE);
  }
  void refresh() override {
    // An update can come after the hero is up again or has left the event. Then no battle is
    // found, and the window goes away instead of reading through a null pointer.
    if (!battle()) return hideWnd();
    elem("sure_btn").setGrey(battle()->isFoughtOut());
    // One countdown does two jobs: its ticks renew the price, and its end at downUntil() hides the
    // window. It starts again on a refresh, so a changed end time is taken over.
    over.start(battle()->downUntil(), [this](int64_t) { showPrice(); }, {&BossWaiteFrame::hideWnd, this});
    elem<TimeLeft>("time").show(
        [](int64_t left) { return Localize_cns("FINAL_BOSS_WAITTIEM") + ":" + clockText(left); },
        battle()->downUntil());
  }
  void showPrice() {  // it is lower in some weeks
    // This runs from the countdown too, between refreshes, so it can't rely on the test that
    // refresh has made.
    if (!battle()) return;
    AddRdContent(elem<RichDisplayer>("price"), priceText({{DIAMONDS, battle()->revivePrice()}}),
                 {.defalut_font = "ht_22_cc", .default_color = "navajowhite"});
  }
  void onRevive() {
    if (battle()) battle()->ask(BOSS_REVIVE);
  }
  void onHide() override {
    // Stopped before the base class hides the window, so that no later tick or end of the
    // countdown works on a hidden one.
    over.stop();
    BaseWnd::onHide();
  }
  Countdown over;
};
REGISTER_WND(BossWaiteFrame);

struct InspireSkillUpdateFrame final : BossPopup {
  void onLoad() override {
    buildDialog("", {520, 400}, {"SHENGJI", &InspireSkillUpdateFrame::onUpgrade});
    CreateElem({
        richLabel("words", "ht_20_cc", {30, 44, 460, 36}).says("FINAL_BOSS_TIPS4").colour("oldlace"),
        picture("icon", "bwdh_buffIcon01", {40, 104, 100, 100}),
        richText("level", {150, 120, 366, 34}).untouched(),
        control<TimeLeft>("time", {156, 160, 350, 30}).inFont("ht_20_lc").colour("lime"),
        richText("price", {elem("sure_btn").x(), 226, elem("sure_btn").w(), 40}).untouched(),
    });
    elem<RichDisplayer>("price").setCentred(true, true);
    refreshOn(BOSS_EVENT_UPDATE, HERO_INFO_UPDATE);
  }
  void refresh() override {
    const int level = battle().inspired();
    // The bonus grows evenly with the level: at level 3 the text names 3 * INSPIRE_PERCENT. The
    // fonts go from large to small because the line has a fixed width of 366.
    fitText(elem<RichDisplayer>("level"),
            levelText(level) + ":" + Localize_cns("FINAL_BOSS_TIPS6", level * INSPIRE_PERCENT),
            {"ht_22_lc_stroke", "ht_20_lc_stroke", "ht_18_lc_stroke"}, {.default_color = "gold"});
    const bool isSiege = battle().event == MONSTER_SIEGE;
    // In the siege inspireUntil counts only along with a level. At level 0 the end is taken as 0,
    // no time is left, and the label falls to FINALBOSSLABEL2. At the world boss the stored time
    // is used whatever the level.
    const int64_t until = isSiege && !level ? 0 : battle().state->inspireUntil;
    // Fixed at the refresh and copied into the lambda. A siege inspiration that was still running
    // then goes on showing the clock when it reaches zero, until another refresh. At the world
    // boss the text changes to FINALBOSSLABEL2 as soon as nothing is left.
    const bool endsAtZero = isSiege && until > GetServerTime();
    elem<TimeLeft>("time").show(
        [endsAtZero](int64_t left) {
          return left || endsAtZero ? clockText(left) + Localize_cns("FINAL_BOSS_TIPS5")
                                    : Localize_cns("FINALBOSSLABEL2");
        },
        until);
    const bool isSold = level < INSPIRE_LEVELS || !isSiege;  // at the dragon a touch tells that it is enough
    elem("sure_btn").setEnabled(isSold);
    const int64_t now = GetServerTime();
    const bool lastsOn = serverDay(now + INSPIRE_LASTS) != serverDay(now);  // into a day with fights of its own
    // Grey at the full level, and also when today's fights are used up and the inspiration would
    // end on the same server day. If now + INSPIRE_LASTS falls on the next server day, it can
    // still serve there, so being fought out does not grey the button.
    elem("sure_btn").setGrey(level >= INSPIRE_LEVELS || (battle().isFoughtOut() && !lastsOn));
    // The entry at index level is the price of the next step. At level 0 that is entry 0; at
    // INSPIRE_LEVELS there is no next step, and std::min holds the index at INSPIRE_LEVELS - 1
    // instead of reading past the end. The world boss still shows that last price at the full
    // level.
    const int price = battle().rules().inspiredBy[size_t(std::min(level, INSPIRE_LEVELS - 1))];
    AddRdContent(elem<RichDisplayer>("price"), isSold ? priceText({{DIAMONDS, price}}) : "",
                 {.defalut_font = "ht_22_cc", .default_color = "navajowhite"});
  }
  void onUpgrade() {
    const int level = battle().inspired();
    if (level >= INSPIRE_LEVELS) return tip("FINAL_BOSS_TIPS7");
    battle().ask(BOSS_INSPIRE);
  }
};
REGISTER_WND(InspireSkillUpdateFrame);
REGISTER_WND_AS(InspireSkillUpdateFrame, "MonAggressInspireFrame");

// What the client does by itself. Closing it lets that begin at once.
struct BossAutoFightFrame final : BossPopup {
  void onLoad() override {
    buildDialog("", {560, 440}, {"FINAL_BOSS_TIPS16", &BossAutoFightFrame::onSwitch});
    CreateElem({
        richLabel("words", "ht_20_cc", {30, 60, 500, 50})
            .says(battle().event == MONSTER_SIEGE ? "MONAGGRESS_WEITUOBIAOTI" : "FINAL_BOSS_TIPS19")
            .colour("oldlace"),
        tickBox("option1", {60, 144, 440, 50}).on(CHECK_CHANGE, &BossAutoFightFrame::onOption),
        tickBox("option2", {60, 204, 440, 50}).on(CHECK_CHANGE, &BossAutoFightFrame::onOption),
        tickBox("option3", {60, 264, 440, 50})
            .says("FINAL_BOSS_TIPS27")
            .on(CHECK_CHANGE, &BossAutoFightFrame::onOption),
    });
    refreshOn(BOSS_EVENT_UPDATE);
  }
  void refresh() override {
    const AutoFight& own = battle().automatic;
    const auto& levels = battle().rules().inspiredBy;  // all of them, whenever they have worn off
    elem("option1").setTitle(Localize_cns("FINAL_BOSS_TIPS17", battle().revivePrice()));
    // The text names the cost of a whole climb from level 0, not of the next step: prices of 10,
    // 20 and 30 would show as 60.
    elem("option2").setTitle(
        Localize_cns("FINAL_BOSS_TIPS18", std::accumulate(levels.begin(), levels.end(), 0), INSPIRE_LASTS / 60));
    elem<CheckBox>("option1").setChecked(own.restores);
    elem<CheckBox>("option2").setChecked(own.inspires);
    elem<CheckBox>("option3").setChecked(own.showsSkills);
    elem("sure_btn").setTitle(Localize_cns(own.on ? "FINAL_BOSS_TIPS21" : "FINAL_BOSS_TIPS16"));
    elem("sure_btn").setGrey(refusal());
  }
  // Null while the automatic fight is on, even if the hero is fought out. refresh turns the result
  // into the grey look of the button, where any text means grey.
  const char* refusal() const {
    return !battle().automatic.on && battle().isFoughtOut() ? "RESULT_BOSS_ENOUGH" : nullptr;
  }
  void onOption() {
    AutoFight& own = battle().automatic;
    // A change of one box writes all three back. They go straight into the battle's own settings,
    // which refresh reads again, so the window keeps no copy that could differ from them.
    own.restores = elem<CheckBox>("option1").isChecked();
    own.inspires = elem<CheckBox>("option2").isChecked();
    own.showsSkills = elem<CheckBox>("option3").isChecked();
  }
  void onSwitch() {
    if (const char* why = refusal()) tip(why);
    battle().automatic.on = !battle().automatic.on;
    battle().event == MONSTER_SIEGE ? closeWnd() : hideWnd();
  }
  void closeWnd() override {
    // This is what sets closeWnd apart from hideWnd: hiding alone does not call startAutoFight.
    battle().startAutoFight();
    hideWnd();
  }
};
REGISTER_WND(BossAutoFightFrame, {.stopsHero = true});
REGISTER_WND_AS(BossAutoFightFrame, "MonAggressEntrustFrame", {.stopsHero = true});

struct MonAggressIntroFrame final : BaseWnd {
  void showWithBOssEntry(int id) {
    // Set before showWnd, because hasSubject and refresh both find their row by this id.
    entryId = id;
    showWnd();
  }
  static const MonAggressBoss* rowOf(int id) {
    return findBy(tableRows<MonAggressBoss>("BossEvents/MonAggressBoss.csv"), &MonAggressBoss::Id, id);
  }
  bool hasSubject() const override {
    // refresh dereferences the same lookup without a test, so an id that the table lacks has to be
    // turned down here.
    if (rowOf(entryId)) return true;
    Log::Warning("MonAggressIntroFrame.refreshFrame the bossId is empty!");
    return false;
  }

  void onLoad() override {
    buildDialog("MONAGGRESS_TITLE", {520, 380});
    CreateElem({
        control<UIPetIconBox>("head", {26, 84, 120, 120}).untouched(),
        panel("name_bg", "zhiTiao", {16, 210, 140, 36}),
        label("name", "ht_16_cc_stroke", {0, 0, 140, 36}).in("name_bg").colour("gold"),
        richText("text", {170, 80, 330, 200}),
    });
    elem<RichDisplayer>("text").setRowDistance(4);
  }
  void refresh() override {
    const MonAggressBoss& boss = *rowOf(entryId);
    elem("title").setTitle(Localize_cns("MONAGGRESS_BOSSTITLE", boss.number));
    elem<UIPetIconBox>("head").setPetIcon(boss.icon, PetIconType::MONSTER);
    elem("name").setTitle(boss.name);
    // Puts a heading in its own colour before its words. It is used twice, for the feature and the
    // introduction, and a "#br" between the two results starts a new line.
    const auto told = [](const char* key, const std::string& words) {
      return "#oldlace24" + Localize_cns(key) + "#rf" + words;
    };
    AddRdContent(elem<RichDisplayer>("text"),
                 told("MONAGGRESS_BOSSTEXING", boss.feature) + "#br" + told("MONAGGRESS_BOSSJIESHAO", boss.intro),
                 {.defalut_font = "ht_24_lc", .default_color = "navajowhite", .no_change_font = true});
    elem<RichDisplayer>("text").showLastRow();
  }
  void onHide() override {
    // Forgets the boss, so that opening the window by name alone does not bring back the last one.
    // For this the table must have no row with id 0.
    entryId = 0;
    BaseWnd::onHide();
  }
  int entryId = 0;
};
REGISTER_WND(MonAggressIntroFrame);

}  // namespace

void showMonAggressIntroFrame(int boss) { windowOf<MonAggressIntroFrame>().showWithBOssEntry(boss); }
