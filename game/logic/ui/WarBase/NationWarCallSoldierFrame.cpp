/*
 * Lets the player recruit soldiers in a barracks, either over time or at once for points, and
 * shows how full the base is. refresh() derives the largest number from room and food, and puts a
 * countdown in place of the call button while a job runs at this place. Slider, tabs and refresh()
 * all lead to showCost(), which redraws what depends on the number and the tab. The order goes out
 * with the number and the tab as they are at the press.
 */
#include "game/logic/ui/WarBase/NationWarCallSoldierFrame.h"

#include <algorithm>

#include "Results.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "launch/ui/TabRow.h"

namespace {

// The values are positions in the tab row, so they must follow the order of the titles given to
// tabs() in onLoad().
enum { OVER_TIME, FOR_POINTS };  // the tabs

// The barracks: soldiers are recruited, and sent to the queues on the map.
struct NationWarCallSoldierFrame final : WarBaseWnd {
  void setBuildInfoAndShow(int building) {
    num = building;
    showWnd();
  }
  bool hasSubject() const override { return num; }

  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE1", Layer::Modal);
    CreateElem({
        tabs("menu", {40, 78, 560, 58}, {"NATIONWAR_BUILD_BTN1", "NATIONWAR_BUILD_BTN2"},
             &NationWarCallSoldierFrame::onClickMenu),
        panel("call_bg", "tips_xinXiDi02", {20, 146, 600, 380}),
        label("call_title", "ht_24_cc_stroke", {40, 162, 560, 36}).colour("gold"),
        richText("cost", {50, 204, 540, 60}),
        control<CountPicker>("count", {122, 306, 396, 64}).on(SLIDER_MOVE, &NationWarCallSoldierFrame::showCost),
        button("call", "anNiu2_default", {213, 424, 214, 79}, &NationWarCallSoldierFrame::onClickCallback)
            .says("NATIONWAR_BUILD_BTN3"),
        control<TimeLeft>("left", {40, 424, 560, 79}).inFont("ht_24_cc_stroke").colour("red"),
        panel("soldier_bg", "tips_xinXiDi02", {20, 540, 600, 270}),
        label("soldier_title", "ht_24_cc_stroke", {40, 556, 560, 36}).says("NATIONWAR_BUILD_CONTENT2").colour("gold"),
        panel("bar_bg", "huDongJinDuDi", {60, 610, 520, 30}),
        picture("bar", "huDongJinDuDiTiao", {60, 610, 520, 30}),
        label("soldiers", "ht_20_cc_stroke", {60, 610, 520, 30}),
        button("alloc", "anNiu2_default", {213, 700, 214, 79}, &NationWarCallSoldierFrame::onClickAlloc)
            .says("NATIONWAR_BUILD_BTN5"),
    });
    elem<CountPicker>("count").setSteps(2, 1, false);
    elem<CountPicker>("count").hideNumber();
    elem<CountPicker>("count").setRange(0, 0);  // from none
    elem<RichDisplayer>("cost").setCentred(true, true);
    WarBaseWnd::onLoad();
  }

  void chooseAnew() override { elem<CountPicker>("count").choose(0); }
  void refresh() override {
    // One unit of food is enough for two soldiers. With room for 500 and 120 food the result is
    // 240, unless the fixed limit WarBase::mostCalled is lower. A base filled beyond its room
    // could give a negative number, which the next lines turn into 0.
    const int64_t most = std::min<int64_t>({WarBase::mostCalled, base().room(), 2 * base().foodNum});
    const WarJob* job = base().jobAt(num);
    mostCalled = int(std::max<int64_t>(most, 0));
    // While a job runs nothing can be chosen, so the range shrinks to 0. The field mostCalled
    // keeps its value for the title.
    elem<CountPicker>("count").setRange(0, job ? 0 : mostCalled);
    for (const char* button : {"up_btn", "next_btn"}) elem("count").child(button)->setEnabled(!job);
    // Comes after mostCalled and the range are set, since it reads both.
    showCost();
    elem("call").setVisible(!job);
    elem<TimeLeft>("left").show(
        [recruits = job ? job->count : 0](int64_t left) {  // its last second stays until the server has told
          return Localize_cns("NATIONWAR_BUILD_CONTENT49", recruits, clockText(std::max<int64_t>(left, 1)));
        },
        job ? std::optional(job->finishTime) : std::nullopt);

    const int64_t capacity = base().getCanSaveSoldierMaxCount();
    setBar(*elem("bar").draws()[0], double(base().soldier), double(capacity));
    elem("soldiers").setTitle(format("%d/%d", base().soldier, capacity));
  }

  void showCost() {
    const int count = elem<CountPicker>("count").count();
    elem("call_title").setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT47", format("%d/%d", count, mostCalled)));
    const WarCost cost = callCost(count);
    std::string food = Localize_cns("NATIONWAR_BUILD_CONTENT9", cost.Food);
    // Marks the food red when the base has less than the chosen number costs.
    if (base().foodNum < cost.Food) food = "#red" + food + "#rf";
    // Both tabs start from the same time: one turns it into points, the other shows it as a clock.
    const std::string rest = menu() == FOR_POINTS ? Localize_cns("NATIONWAR_BUILD_CONTENT18", pointsFor(cost.time))
                                                  : Localize_cns("NATIONWAR_BUILD_CONTENT24", clockText(cost.time));
    AddRdContent(elem<RichDisplayer>("cost"), Localize_cns("NATIONWAR_BUILD_CONTENT48", food + " " + rest),
                 {.defalut_font = "ht_20_lc"});
    setRefusal(elem("call"), count <= 0, {&NationWarCallSoldierFrame::tellWhyNobody, this});
  }

  int menu() const { return elem<TabRow>("menu").chosen(); }
  void onClickMenu() { showCost(); }
  void onClickCallback() {
    myWarBase().sendMsgCallSoldiers(num, elem<CountPicker>("count").count(), menu() == FOR_POINTS);
  }
  static void tellWhyNobody() {  // comes; else he has only to choose how many
    // A full base is named first, as no payment would help there. Otherwise the price of one
    // soldier is tested, because the chosen number is 0 at this point and would cost nothing.
    if (base().room() <= 0)
      MsgSystem::NetTipsHandler(RESULT_WAR_BASE_FULL);
    else
      canPayFor(callCost(1));
  }
  void onClickAlloc() { openWindow("NationWarMyPointFrame"); }

  // num is the place of the barracks, and 0 means that the window has no subject. mostCalled is
  // set by refresh() and differs from the constant WarBase::mostCalled, which is only one of its
  // bounds.
  int num = 0, mostCalled = 0;
};

REGISTER_WND(NationWarCallSoldierFrame);

}  // namespace

void showNationWarCallSoldierFrame(int num) { windowOf<NationWarCallSoldierFrame>().setBuildInfoAndShow(num); }
