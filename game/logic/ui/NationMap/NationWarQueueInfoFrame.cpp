/*
 * Lists the hero's queues under three tabs: one list for those that stand on points, and a second
 * one that marching and gathering queues share. The chosen tab decides what askServer requests and
 * which list refresh makes visible, while the records themselves come from nationWar(). Once an
 * answer is there, a clock of one second keeps the remaining times moving. Changing the tab stops
 * that clock and asks again, and the next refresh starts it anew.
 */
#include "game/logic/ui/NationMap/NationWarQueueInfoFrame.h"

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/NationMap/MarchMembers.h"
#include "game/logic/ui/NationMap/QueuePets.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/ui/TabRow.h"

namespace {

// Where the hero's queues are: on points, on their way, or waiting for others who join them.
struct NationWarQueueInfoFrame final : SlideWnd {
  void setShowMenuAndShow(NationQueues tab) {
    menu = tab;
    showWnd();
  }

  void onLoad() override {
    buildScreen("GLOBAL_NATION_WAR_BTN3", Layer::Modal);
    CreateElem({
        tabs("menu", {20, 70, 600, 58},
             {"GLOBAL_NATION_WAR_BTN13", "GLOBAL_NATION_WAR_BTN14", "GLOBAL_NATION_WAR_BTN15"},
             &NationWarQueueInfoFrame::onTab),
        scroll("stationed", {20, 136, 604, 700}),
        scroll("marches", {20, 136, 604, 700}),
        richText("note", {24, 858, 490, 80}).untouched(),
    });
    AddRdContent(elem<RichDisplayer>("note"), Localize_cns("GLOBAL_NATION_WAR_CONTENT5"),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    const auto recall = [](float y) {
      return button("recall", "anNiu7_default", {448, y, 140, 66}).says("GLOBAL_NATION_WAR_BTN16");
    };
    stationed.create(elem<Scroll>("stationed"),
                     {.row = {592, 180}, .gap = 10, .below = -10, .none = "NATION_NO_ARMIES"},
                     {
                         panel("bg", "wuPinhengTiao", {0, 0, 592, 180}),
                         label("title", "ht_22_lc_stroke", {18, 12, 420, 36}).colour("gold"),
                         control<QueuePets>("queue", {14, 78, 430, 70}),
                         recall(80),
                     },
                     {&NationWarQueueInfoFrame::fillStation, this});
    // A stationed queue is called back by its point, while a march is called back by its uid.
    stationed.on("recall",
                 {[](const NationStation& station) { nationWar().sendMsgToCallbackQueue(station.pointInfo); }});
    marches.create(elem<Scroll>("marches"), {.row = {592, 240}, .gap = 10, .below = -10, .none = "NATION_NO_ARMIES"},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 592, 240}),
                       label("title", "ht_22_lc_stroke", {18, 12, 556, 36}).colour("gold"),
                       label("status", "ht_20_lc", {18, 12, 200, 36}),
                       control<MarchMembers>("members", {10, 72, 420, 150}),
                       picture("clock", "rich_TIME_ICON", {452, 78, 26, 26}),
                       label("time", "ht_22_lc_stroke", {486, 72, 100, 38}),
                       recall(132),
                   },
                   {&NationWarQueueInfoFrame::fillMarch, this});
    marches.on("recall", {[](const NationMarch& march) { nationWar().sendMsgToCallbackQueue(march.uid); }});
    refreshOn(NATION_QUEUES, NATION_POINTS);
  }

  void tick() {
    // Nothing is fetched here: fillMarch works out the time left from endTime and the server's
    // time whenever it fills a row.
    marches.refresh();
    // A march that becomes due stays in the list until the next refresh removes it, and as long as
    // one is there asksEvery is 1 instead of 0.
    asksEvery = std::ranges::any_of(marches.records(), &isDue) ? 1 : 0;
  }
  void onHide() override {
    // Refresh starts the clock, so it has to be stopped here, or tick would go on for a hidden
    // window.
    clock.stop();
    SlideWnd::onHide();
  }
  // The stationed tab asks for the points alone, the gathering tab for the queue list alone, and
  // the marching tab for both.
  void askServer() override {
    if (menu != GATHERING_QUEUES) nationWar().sendMsgToGetMyPoint();  // also to tell who only comes to guard one
    if (menu != STATIONED_QUEUES) nationWar().sendMsgToGetAllQueueList();
  }

  void refresh() override {
    elem<TabRow>("menu").choose(menu);
    elem("stationed").setVisible(menu == STATIONED_QUEUES);
    elem("marches").setVisible(menu != STATIONED_QUEUES);
    // Both lists are filled whatever the tab, the hidden one too. On the stationed tab the list of
    // marches simply gets an empty vector.
    stationed.show(nationWar().stations);
    std::vector<NationMarch> all;
    if (menu == MARCHING_QUEUES) all = nationWar().queues.marches;
    if (menu == GATHERING_QUEUES) all = nationWar().queues.gathering;
    // This works on a copy, so the marches that are due leave the list on screen but not the
    // records in nationWar().
    std::erase_if(all, &isDue);
    marches.show(std::move(all));
    if (isTold()) clock.start(1000, {&NationWarQueueInfoFrame::tick, this});  // until then the times stand still
  }

  static void fillStation(ElemList& row, const NationStation& station) {
    row.get("title").setTitle(nationPointName(station.pointInfo));
    row.get<QueuePets>("queue").show(station.queueInfo);
    // A point can be listed with no queue on it, and then there is nothing to call back.
    row.get("recall").setEnabled(!station.queueInfo.empty());
  }

  // Serves two tabs, and the record does not tell which one it came from. That is read from menu,
  // so this method cannot be static as fillStation is.
  void fillMarch(ElemList& row, const NationMarch& march) {
    struct Status {
      const char *key = "", *colour = "white";
    };
    // Indexed by marchType, so the order of the entries must follow that enum. Entry 0 has no key
    // and leaves the status blank, as gathering queues need it.
    constexpr Status ALL[] = {{},
                              {"GLOBAL_NATION_WAR_CONTENT59", "lime"},
                              {"GLOBAL_NATION_WAR_CONTENT60", "cyan"},
                              {"GLOBAL_NATION_WAR_CONTENT54", "red"},
                              {"NATIONWAR_BUILD_CONTENT79", "orange"}};
    const bool gathers = menu == GATHERING_QUEUES;
    const NationStation* aim = findBy(nationWar().stations, &NationStation::pointInfo, march.aimPoint);
    // An attack whose aim is one of the hero's own points is shown as help. If the aim is not
    // among the stations, it remains an attack.
    const bool guards = march.marchType == MARCH_ATTACK && aim && aim->isOwn;
    const Status status = entryOr(ALL, gathers ? 0 : guards ? MARCH_HELP : march.marchType, Status());
    row.get("status").setTitle(*status.key ? Localize_cns(status.key) : "");
    row.get("status").setTitleColour(colourNamed(status.colour));
    // The first in helpList counts as the leader. With an empty list nobody else leads, so the
    // march is the hero's own.
    const bool ledByOther = !march.helpList.empty() && march.helpList.front().id != GetHeroProperty(HERO_ID);
    // This range relies on the order of the enum: a new march type placed between the two would
    // lose its recall button.
    const bool returns =
        march.marchType >= MARCH_HELP && march.marchType <= MARCH_SOLDIERS;  // by itself, or it stays there
    // An attack can be called back only by its leader, and this tests marchType itself, so it also
    // holds for one that is shown as help. The other types outside the range above can be called
    // back whoever leads.
    row.get("recall").setVisible(!gathers && !returns && (march.marchType != MARCH_ATTACK || !ledByOther));
    row.get("title").setFont(gathers ? "ht_22_lc_stroke" : "ht_22_rc_stroke");  // the status stands before it
    row.get("title").setTitle(titleOf(march));
    row.get<MarchMembers>("members").show(march, MarchMembers::Kind::Own);
    // A march can pass its end while it is still listed, so from zero downwards a fixed text
    // replaces the clock.
    const int64_t left = march.endTime - GetServerTime();
    row.get("time").setTitle(left > 0 ? marchClock(left) : Localize_cns("GLOBAL_NATION_WAR_CONTENT27"));
  }
  // Marches back to the city are titled with the hero's own coordinates, which are blank until the
  // player's data is there. The others are titled by their aim.
  static std::string titleOf(const NationMarch& march) {
    const auto& player = nationWar().player;
    if (march.marchType == MARCH_HOME || march.marchType == MARCH_SOLDIERS)
      return player ? Localize_cns("GLOBAL_NATION_WAR_CONTENT55", player->city_x, player->city_y) : "";
    return marchAim(march, "GLOBAL_NATION_WAR_CONTENT30", "GLOBAL_NATION_WAR_CONTENT31");
  }

  void onTab(const GuiArgs& args) {
    // A tap on the tab that is already chosen ends here, without a new request.
    if (!becomes(menu, NationQueues(args.index))) return;
    clock.stop();  // the rows stay as they are until the answer brings others
    askAnew();
  }

  NationQueues menu = STATIONED_QUEUES;
  RecordList<NationStation> stationed;
  RecordList<NationMarch> marches;
  TimerOwner clock;
};

REGISTER_WND(NationWarQueueInfoFrame);

}  // namespace

void showNationQueues(NationQueues tab) { windowOf<NationWarQueueInfoFrame>().setShowMenuAndShow(tab); }
