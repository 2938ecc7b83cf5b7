/*
 * Lists the mass attacks that others can still join, with their members, the time left and what
 * joining costs. The server's answer raises NATION_MASS_ATTACKS, and refresh() then shows the
 * attacks that are not yet due. From there a clock redraws the rows every second without asking
 * for a new list. Joining goes through the window for forming an army, and the order is sent from
 * there.
 */
#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/NationMap/MarchMembers.h"
#include "game/logic/ui/NationWar/NationWarEmbattaleFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The mass attacks that wait for others to join.
struct NationWarPlatformInfoFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("GLOBAL_NATION_WAR_TITIL6", Layer::Modal);
    CreateElem({
        tabs("menu", {18, 70, 200, 58}, {"GLOBAL_NATION_WAR_BTN21"}, {}),
        scroll("list", {20, 128, 600, 700}),
        richText("note", {24, 858, 490, 80}).untouched(),
    });
    AddRdContent(elem<RichDisplayer>("note"), Localize_cns("GLOBAL_NATION_WAR_CONTENT6"), {.defalut_font = "ht_18_lc"});
    attacks.create(elem<Scroll>("list"), {.row = {600, 265}, .gap = 10, .below = -10},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 600, 265}),
                       richText("title", {18, 15, 330, 60}).untouched(),
                       label("aim", "ht_20_rc", {350, 15, 232, 60}).colour("oldlace"),
                       control<MarchMembers>("members", {10, 100, 420, 150}),
                       panel("time_box", "heiDi", {450, 98, 140, 42}),
                       picture("clock", "rich_TIME_ICON", {462, 106, 26, 26}),
                       label("time", "ht_22_lc_stroke", {496, 100, 90, 38}),
                       button("help_btn", "anNiu7_default", {450, 144, 140, 72}).says("YI_JI_ASSIST"),
                       label("cost", "ht_18_cc", {450, 218, 140, 28}).colour("navajowhite"),
                   },
                   {&NationWarPlatformInfoFrame::fillRow, this});
    attacks.on("help_btn", {&NationWarPlatformInfoFrame::onClickHelpBtn, this});
    refreshOn(NATION_MASS_ATTACKS);
  }
  void askServer() override { nationWar().sendMsgToGetAssistAttackInfo(); }
  // The clock redraws the rows, so it stops before the window goes.
  void onHide() override {
    clock.stop();
    SlideWnd::onHide();
  }

  // Drops the attacks already due from a copy of the list and starts the clock for those that
  // stay.
  void refresh() override {
    std::vector<NationMarch> open = nationWar().massAttacks;
    std::erase_if(open, &isDue);
    attacks.show(std::move(open));
    clock.start(1000, {&NationWarPlatformInfoFrame::tick, this});
  }
  // An attack that falls due now keeps its row until the next refresh(), with a text in place of
  // the time. As long as there is such a row asksEvery is 1, otherwise 0.
  void tick() {
    attacks.refresh();
    asksEvery = std::ranges::any_of(attacks.records(), &isDue) ? 1 : 0;
  }

  static void fillRow(ElemList& row, const NationMarch& attack) {
    const int64_t hero = GetHeroProperty(HERO_ID);
    // The hero takes part if he leads the attack or has a queue among the helpers; either way he
    // cannot join again.
    const bool over = isDue(attack), joined = attack.playerId == hero || findBy(attack.helpList, &WarQueue::id, hero);
    auto& title = row.get<RichDisplayer>("title");
    title.setCentred(false, true);
    // The title is rich text, so the player's name is escaped; otherwise signs in it could be read
    // as markup. An attack without queues shows an empty name.
    AddRdContent(title,
                 Localize_cns("GLOBAL_NATION_WAR_CONTENT26",
                              XmlConverter::escape(attack.helpList.empty() ? "" : attack.helpList.front().name)),
                 {.defalut_font = "ht_22_lc_stroke"});
    row.get("aim").setTitle(marchAim(attack, "GLOBAL_NATION_WAR_CONTENT29", "GLOBAL_NATION_WAR_CONTENT28"));
    row.get<MarchMembers>("members").show(attack, MarchMembers::Kind::Open);
    row.get("time").setTitle(over ? Localize_cns("GLOBAL_NATION_WAR_CONTENT27")
                                  : marchClock(attack.endTime - GetServerTime()));
    // Disabled and grey differ: a due or joined attack cannot be pressed at all, while a full one
    // or one too dear is only grey and tells its reason when pressed.
    row.get("help_btn").setEnabled(!over && !joined);
    row.get("help_btn").setGrey(refusal(attack));
    const MarchCost cost = costOf(attack);
    row.get("cost").setTitle(joined || !cost.moveValue ? "" : Localize_cns("NATION_MOVES_NEEDED", cost.moveValue));
    row.get("cost").setTitleColour(colourNamed(nationWar().isTooTiredFor(cost) ? "red" : "navajowhite"));
  }

  // Without a known aim the cost stays empty, and fillRow() then shows no text for it.
  static MarchCost costOf(const NationMarch& attack) {
    if (attack.aimPoint == NO_POINT) return {};  // the server tells what is short
    return calculateNeedMoveValueByType(FROM_CITY, attack.startPoint, attack.aimPoint);
  }
  // The first reason that holds is given, so a full attack is called full even if the hero is too
  // tired as well; null means that nothing speaks against joining.
  static const char* refusal(const NationMarch& attack) {
    return attack.helpList.size() >= size_t(NationMapRules::helpers) ? "RESULT_NATION_FULL"
           : nationWar().isTooTiredFor(costOf(attack))               ? "RESULT_NATION_POINTS"
                                                                     : nullptr;
  }
  void onClickHelpBtn(const NationMarch& attack) {
    if (const char* why = refusal(attack)) tip(why);  // he may form his army all the same
    // Takes the uid by value, because the list may have been replaced by the time the player has
    // chosen his pets.
    openEmbattleFrame(
        {[uid = attack.uid](const WarOrder& order) { Send<C2G_GUOZHAN_ASSIST_ATTACK>({uid, marching(order)}); }});
  }

  RecordList<NationMarch> attacks;
  TimerOwner clock;
};

REGISTER_WND(NationWarPlatformInfoFrame);

}  // namespace
