/*
 * Lets the player choose how an attack goes and then sends the order. showNationStartGo stores the
 * request and shows the window, and refresh writes the cost and switches off what the request does
 * not allow. An attack button either runs the callback that came with the request or opens the
 * lineup, whose confirmed order returns to send. There the route and the moves are checked before
 * the message goes out and the window closes.
 */
#include "game/logic/ui/NationMap/NationWarStartGoFrame.h"

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/NationMap/NationWarQueueInfoFrame.h"
#include "game/logic/ui/NationWar/NationWarEmbattaleFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// How an attack goes: what it costs, whether it waits for others, and what the queue does when it has won.
struct NationWarStartGoFrame final : SlideWnd {
  void setAndShow(NationStart wanted) {
    start = std::move(wanted);
    showWnd();
    // The ticks are set here and not with each refresh: with the lineup above them the player would not see that his
    // order has changed.
    elem<CheckBox>("sure_bg").setChecked(true);
    // With no raids left the box starts without its tick, in keeping with onPlunder, which would
    // not let the player set one.
    elem<CheckBox>("sure_bg1").setChecked(raidsLeft() > 0);
  }

  void onLoad() override {
    buildDialog("", {520, 660});
    CreateElem({
        panel("cost_bg", "wuPinhengTiao", {30, 44, 460, 110}),
        richText("cost", {46, 55, 428, 88}).untouched(),
        button("fightType_btn", "anNiu2_default", {34, 176, 220, 80}, &NationWarStartGoFrame::onFightType)
            .repeated(4, 2, {232, 90})
            .inFont("ht_20_cc_stroke"),
        tickBox("sure_bg", {46, 384, 430, 44}).says("GLOBAL_NATION_WAR_CONTENT9"),
        tickBox("sure_bg1", {46, 438, 430, 44})
            .says("GLOBAL_NATION_WAR_CONTENT46")
            .on(CHECK_CHANGE, &NationWarStartGoFrame::onPlunder),
    });
    elem<RichDisplayer>("cost").setCentred(true, true);
    constexpr int FIRST_TEXT = 17;
    // The four buttons take the keys BTN17 to BTN20, and their order must match ATTACKS in
    // onFightType.
    for (int i = 0; i < 4; ++i)
      elem("fightType_btn", i).setTitle(Localize_cns("GLOBAL_NATION_WAR_BTN" + std::to_string(FIRST_TEXT + i)));
    refreshOn(NATION_COST, NATION_PLAYER);
  }

  bool isCity() const { return start.aim.kind == CITY_POINT; }
  // An attack from a stronghold is calculated from its two points, while one from the city uses
  // what nationWar() knows. An empty result makes refresh show another text, except for a city,
  // and makes send refuse.
  std::optional<MarchCost> cost() const {
    if (start.start) return calculateNeedMoveValueByType(FROM_STRONGHOLD, *start.start, start.aim);
    return nationWar().costFromCity(start.aim);
  }
  // Cities and other points have separate counts. Until the player's data is there the answer is
  // 1, so the box can be ticked, and refresh takes the tick away once the count turns out to be 0.
  int raidsLeft() const {
    const auto& player = nationWar().player;
    return !player ? 1 : isCity() ? player->cityFightCount : player->worldFightCount;
  }

  void refresh() override {
    const auto need = cost();
    // A city aim comes first and gets its text even without a known cost. The minutes are cut and
    // not rounded, so 150 seconds show as 2.
    std::string words = isCity() ? Localize_cns("GLOBAL_NATION_WAR_CONTENT25")
                        : need   ? Localize_cns("GLOBAL_NATION_WAR_CONTENT19", need->moveValue, int(need->seconds / 60))
                                 : Localize_cns("GLOBAL_NATION_WAR_CONTENT21");
    if (need && nationWar().isTooTiredFor(*need)) {  // the first line names the moves
      // Without a line break find returns npos, which min turns into the full length, so the whole
      // text becomes red and substr stays within its range.
      const size_t line = std::min(words.find("#br"), words.size());
      words = XmlConverter::coloured("red", words.substr(0, line)) + words.substr(line);
    }
    AddRdContent(elem<RichDisplayer>("cost"), words, {.defalut_font = "ht_20_cc"});
    if (raidsLeft() <= 0) elem<CheckBox>("sure_bg1").setChecked(false);
    // Button 3, the attack that goes at once, is left enabled in either case.
    for (int i = 0; i < 3; ++i) elem("fightType_btn", i).setEnabled(!start.limitPlatform);
    // What goes from a fort, or joins the hero's own, has nothing to choose.
    for (const char* choice : {"sure_bg", "sure_bg1"}) elem(choice).setVisible(!start.limitPlatform);
  }

  void onPlunder() {
    auto& box = elem<CheckBox>("sure_bg1");
    // Taking the tick away is free at any time. Setting it without raids left is undone below,
    // with a tip that depends on the kind of aim.
    if (!box.isChecked() || raidsLeft() > 0) return;
    box.setChecked(false);
    tip(isCity() ? "GLOBAL_NATION_WAR_CONTENT76" : "GLOBAL_NATION_WAR_CONTENT77");
  }

  void onFightType(const GuiArgs& args) {
    constexpr NationAttack ATTACKS[] = {ATTACK_SOON, ATTACK_LATER, ATTACK_LAST, ATTACK_NOW};
    // The callback is moved out of start before it runs, so one request can run it only once.
    // Closing this window is then up to the callback.
    if (const Handler<> pass = std::exchange(start.fightCallback, {})) return pass();
    const NationAttack attack = ATTACKS[args.index];
    openEmbattleFrame({[this, attack](const WarOrder& order) { send(attack, order); }, this});
  }

  // Runs when the lineup is confirmed, which may be long after refresh drew the cost, so the cost
  // and the moves are looked up again.
  void send(NationAttack attack, const WarOrder& order) {
    if (!cost()) return tip("GLOBAL_NATION_WAR_CONTENT34");
    if (!nationWar().hasMovesFor(start.aim, start.start)) return tip("GLOBAL_NATION_WAR_CONTENT35");
    Send<C2G_GUOZHAN_FIGHT>({.aim = start.aim,
                             .fightTime = attack,
                             .order = marching(order),
                             .isChange = elem<CheckBox>("sure_bg").isChecked(),
                             .isChange1 = elem<CheckBox>("sure_bg1").isChecked()});
    WngMrg& windows = WngMrg::getInstance();
    // Only an attack on a point other than a city, begun from the point window, leads on to the
    // queues. One that goes at once opens the marching tab, the others the gathering tab.
    if (!isCity() && windows.isVisible("NationWarPointFrame")) {
      windows.hideWindow("NationWarPointFrame");
      showNationQueues(attack == ATTACK_NOW ? MARCHING_QUEUES : GATHERING_QUEUES);
    }
    hideWnd();
  }

  NationStart start;
};

REGISTER_WND(NationWarStartGoFrame);

}  // namespace

void showNationStartGo(NationStart start) { windowOf<NationWarStartGoFrame>().setAndShow(std::move(start)); }
