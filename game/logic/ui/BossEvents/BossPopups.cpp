// What the player sets and buys in an event with a common enemy.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BossEvents/BossHud.h"
#include "game/logic/ui/BossEvents/MonAggressIntroFrame.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/ui/TickBox.h"
#include "rules/Tables.h"

namespace {

// Its name tells of which event it is.
struct BossPopup : BaseWnd {
  BossBattle& battle() const {
    return bossBattle(classname().starts_with("Mon")      ? MONSTER_SIEGE
                      : classname().starts_with("Secret") ? SECRET_LAND
                                                          : WORLD_BOSS);
  }
  bool hasSubject() const override { return battle().state.has_value(); }
};

// A beaten hero waits, or pays.
struct BossWaiteFrame final : BaseWnd {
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
        richText("price", {30, 210, 460, 40}).untouched(),
    });
    for (const char* text : {"words", "price"}) elem<RichDisplayer>(text).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("FINAL_BOSS_TIPS1"),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
    refreshOn(BOSS_EVENT_UPDATE);
  }
  void refresh() override {
    if (!battle()) return hideWnd();
    elem<TimeLeft>("time").show(
        [](int64_t left) { return Localize_cns("FINAL_BOSS_WAITTIEM") + ": " + clockText(left); },
        battle()->state->waitUntil);
    AddRdContent(elem<RichDisplayer>("price"), priceText(price()), {.defalut_font = "ht_22_cc"});
  }
  static std::vector<Prize> price() { return {{DIAMONDS, battle()->revivePrice()}}; }
  void onRevive() {
    if (battle() && canPay(price())) battle()->ask(BOSS_REVIVE);
  }
};
REGISTER_WND(BossWaiteFrame);

struct InspireSkillUpdateFrame final : BossPopup {
  void onLoad() override {
    buildDialog("FINAL_BOSS_TIPS12", {520, 420}, {"SHENGJI", &InspireSkillUpdateFrame::onUpgrade});
    CreateElem({
        richLabel("words", "ht_20_cc", {30, 84, 460, 36}).says("FINAL_BOSS_TIPS4").colour("oldlace"),
        picture("icon", "bwdh_buffIcon01", {70, 136, 100, 100}),
        label("level", "ht_26_lc_stroke", {190, 136, 300, 40}).colour("gold"),
        label("bonus", "ht_20_lc", {190, 176, 300, 30}),
        control<TimeLeft>("time", {190, 206, 300, 30}).inFont("ht_20_lc").colour("lime"),
        richText("price", {30, 256, 460, 40}).untouched(),
    });
    elem<RichDisplayer>("price").setCentred(true, true);
    refreshOn(BOSS_EVENT_UPDATE);
    whileShown(NET_RESULT, &InspireSkillUpdateFrame::onRefused);
  }
  void refresh() override {
    const int level = battle().inspired();
    elem("level").setTitle(levelText(level));
    elem("bonus").setTitle(Localize_cns("FINAL_BOSS_TIPS6", level * INSPIRE_PERCENT));
    elem<TimeLeft>("time").show([](int64_t left) { return clockText(left) + Localize_cns("FINAL_BOSS_TIPS5"); },
                                level ? std::optional(battle().state->inspireUntil) : std::nullopt);
    elem("sure_btn").setEnabled(level < INSPIRE_LEVELS);
    AddRdContent(elem<RichDisplayer>("price"),
                 level < INSPIRE_LEVELS ? priceText(price(level)) : Localize_cns("FINAL_BOSS_TIPS7"),
                 {.defalut_font = "ht_22_cc", .default_color = "oldlace"});
  }
  std::vector<Prize> price(int level) const { return {{DIAMONDS, battle().rules().inspiredBy[size_t(level)]}}; }
  void onUpgrade() {
    const int level = battle().inspired();
    if (level >= INSPIRE_LEVELS) return tip("FINAL_BOSS_TIPS7");
    if (paidAt == level) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    if (!canPay(price(level))) return;
    paidAt = level;
    battle().ask(BOSS_INSPIRE);
    waitForAnswer();
  }
  void onRefused() { paidAt.reset(); }
  void onHide() override {
    paidAt.reset();
    BossPopup::onHide();
  }
  std::optional<int> paidAt;  // the level from which the next one, with a price of its own, is on its way
};
REGISTER_WND(InspireSkillUpdateFrame, {.stopsHero = true});
REGISTER_WND_AS(InspireSkillUpdateFrame, "MonAggressInspireFrame", {.stopsHero = true});
REGISTER_WND_AS(InspireSkillUpdateFrame, "SecretLandInspireFrame", {.stopsHero = true});

// What the client does by itself. Closing it lets that begin.
struct BossAutoFightFrame final : BossPopup {
  static constexpr int OPTIONS = 3;
  void onLoad() override {
    buildDialog("ATOU_FIGHT", {560, 440}, {"FINAL_BOSS_TIPS16", &BossAutoFightFrame::onSwitch});
    CreateElem({
        label("words", "ht_20_cc", {30, 84, 500, 50}).says("FINAL_BOSS_TIPS19").colour("oldlace"),
        tickBox("option1", {60, 144, 440, 50})
            .says("FINAL_BOSS_TIPS17")
            .on(CHECK_CHANGE, &BossAutoFightFrame::onOption),
        tickBox("option2", {60, 204, 440, 50})
            .says("FINAL_BOSS_TIPS18")
            .on(CHECK_CHANGE, &BossAutoFightFrame::onOption),
        tickBox("option3", {60, 264, 440, 50})
            .says("FINAL_BOSS_TIPS27")
            .on(CHECK_CHANGE, &BossAutoFightFrame::onOption),
    });
  }
  void refresh() override {
    const AutoFight& own = battle().automatic;
    elem<CheckBox>("option1").setChecked(own.restores);
    elem<CheckBox>("option2").setChecked(own.inspires);
    elem<CheckBox>("option3").setChecked(own.showsSkills);
    elem("sure_btn").setTitle(Localize_cns(own.on ? "FINAL_BOSS_TIPS21" : "FINAL_BOSS_TIPS16"));
  }
  void onOption() {
    AutoFight& own = battle().automatic;
    own.restores = elem<CheckBox>("option1").isChecked();
    own.inspires = elem<CheckBox>("option2").isChecked();
    own.showsSkills = elem<CheckBox>("option3").isChecked();
  }
  void onSwitch() {
    battle().automatic.on = !battle().automatic.on;
    closeWnd();
  }
  void closeWnd() override {
    battle().startAutoFight();
    hideWnd();
  }
};
REGISTER_WND(BossAutoFightFrame, {.stopsHero = true});
REGISTER_WND_AS(BossAutoFightFrame, "MonAggressEntrustFrame", {.stopsHero = true});

struct MonAggressIntroFrame final : BaseWnd {
  void showWithBOssEntry(int id) {
    entryId = id;
    showWnd();
  }
  static const MonAggressBoss* rowOf(int id) {
    return findBy(tableRows<MonAggressBoss>("BossEvents/MonAggressBoss.csv"), &MonAggressBoss::Id, id);
  }
  bool hasSubject() const override { return rowOf(entryId); }

  void onLoad() override {
    buildDialog("MONAGGRESS_TITLE", {520, 380});
    CreateElem({
        control<UIPetIconBox>("head", {30, 90, 120, 120}).untouched(),
        label("name", "ht_22_lc_stroke", {170, 84, 330, 36}).colour("gold"),
        richText("text", {170, 126, 320, 150}).untouched(),
    });
  }
  void refresh() override {
    const MonAggressBoss& boss = *rowOf(entryId);
    elem("title").setTitle(Localize_cns("MONAGGRESS_BOSSTITLE", boss.number));
    elem<UIPetIconBox>("head").setPetIcon(boss.icon, PetIconType::MONSTER);
    elem("name").setTitle(boss.name);
    AddRdContent(elem<RichDisplayer>("text"), XmlConverter::coloured("lime", boss.feature) + "#br" + boss.intro,
                 {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
  }
  int entryId = 0;
};
REGISTER_WND(MonAggressIntroFrame);

}  // namespace

void showMonAggressIntroFrame(int boss) { windowOf<MonAggressIntroFrame>().showWithBOssEntry(boss); }
