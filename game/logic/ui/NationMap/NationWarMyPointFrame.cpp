/*
 * Lists the points that belong to the hero and opens the window of one when its button is pressed.
 * Opening asks the server, and the event NATION_POINTS redraws the list from nationWar().stations.
 * The button at the bottom leads back to the own city on the main map. A second window, for
 * legions, has the same look but an empty list with a text in place of rows.
 */
#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/ui/NationMap/NationWarMainFrame.h"
#include "game/logic/ui/NationMap/NationWarPointFrame.h"
#include "game/logic/ui/NationMap/QueuePets.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// The points that the hero holds, with the queues that stand there. From his barracks he looks for an army, and there
// is none in his house.
struct NationWarMyPointFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("GLOBAL_NATION_WAR_TITIL1", Layer::Modal);
    CreateElem({
        scroll("list", {20, 80, 600, 720}),
        button("enter", "anNiu2_default", {210, 860, 220, 78}, &NationWarMyPointFrame::onClickEnterBtn)
            .says("GLOBAL_NATION_WAR_BTN10"),
    });
    points.create(elem<Scroll>("list"), {.row = {585, 170}, .gap = 10, .below = -10},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 585, 170}),
                      label("title", "ht_22_lc_stroke", {18, 12, 420, 36}).colour("gold"),
                      control<QueuePets>("queue", {14, 74, 430, 70}),
                      button("check", "anNiu7_default", {440, 74, 138, 68}).says("GLOBAL_NATION_WAR_BTN27"),
                  },
                  {&NationWarMyPointFrame::fillRow, this});
    points.on("check", {[](const NationStation& station) { showNationPoint(station.pointInfo); }});
    refreshOn(NATION_POINTS);
  }
  void askServer() override { nationWar().sendMsgToGetMyPoint(); }

  // Works on a copy, so neither the filter nor the added home changes the list kept in
  // nationWar(). Stations that are not his own are dropped.
  void refresh() override {
    std::vector<NationStation> own = nationWar().stations;
    std::erase_if(own, [](const NationStation& station) { return !station.isOwn; });
    // The server's list is not relied on for the home: it is put in front here, without queues,
    // unless the barracks window is open.
    if (!WngMrg::getInstance().isVisible("NationWarCallSoldierFrame"))
      own.insert(own.begin(), {.pointInfo = nationHome(), .isOwn = true});
    points.show(std::move(own));
  }
  // Rows get their text and pets from the station alone, so a redraw needs no other state.
  static void fillRow(ElemList& row, const NationStation& station) {
    row.get("title").setTitle(nationPointName(station.pointInfo));
    row.get<QueuePets>("queue").show(station.queueInfo);
  }

  // Windows that may lie over the map are hidden as well, or the city would be turned to out of
  // sight.
  void onClickEnterBtn() {
    slideOut();
    for (const char* above : {"NationWarCallSoldierFrame", "NationWarBuildInfoFrame", "NationWarMyBuildFrame"})
      WngMrg::getInstance().hideWindow(above);  // he may have come from his barracks
    showOwnCity();
  }

  RecordList<NationStation> points;
};
REGISTER_WND(NationWarMyPointFrame);

// Legions hold no points of their own yet.
struct NationWarLegionPointFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("GLOBAL_NATION_WAR_TITIL5", Layer::Modal);
    CreateElem({scroll("list", {20, 80, 600, 720})});
    points.create(elem<Scroll>("list"), {.row = {585, 170}, .none = "NATION_NO_LEGION_LANDS"}, {}, {});
    points.show({});
  }

  RecordList<NationStation> points;
};
REGISTER_WND(NationWarLegionPointFrame);

}  // namespace
