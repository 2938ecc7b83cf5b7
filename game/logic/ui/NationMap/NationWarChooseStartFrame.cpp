/*
 * Lists the places from which a march to a given point can begin: the player's city first, then
 * the strongholds that have a queue. showNationStarts stores the aim and opens the window, which
 * asks for the player's points and fills its rows again on NATION_POINTS. A stronghold leads on to
 * showStrongholdAttack, while home asks for the cost and opens the start window.
 */
#include "game/logic/ui/NationMap/NationWarChooseStartFrame.h"

#include <algorithm>

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/ui/NationMap/NationWarPointQueueInfoFrame.h"
#include "game/logic/ui/NationMap/NationWarStartGoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

bool canSend(const NationStation& station) { return station.isStronghold && !station.queueInfo.empty(); }

// Where a march can begin: at home, or in a stronghold whose queue goes then.
struct NationWarChooseStartFrame final : SlideWnd {
  // Both values are stored before the window opens, because choose reads them later.
  void setAndShow(const WarPoint& wanted, bool limited) {
    aim = wanted;
    limitPlatform = limited;
    showWnd();
  }
  bool hasSubject() const override { return nationWar().player.has_value(); }

  void onLoad() override {
    buildDialog("GLOBAL_NATION_WAR_CONTENT10", {510, 590});
    CreateElem({scroll("list", {59, 84, 392, 380})});
    starts.create(elem<Scroll>("list"), {.row = {380, 80}, .gap = 10, .below = -10, .centred = true},
                  {button("btn", "anNiu2_default", {0, 0, 380, 80}).inFont("ht_22_cc_stroke")},
                  {&NationWarChooseStartFrame::fillRow, this});
    starts.on("btn", {&NationWarChooseStartFrame::choose, this});
    refreshOn(NATION_POINTS);
  }
  void askServer() override { nationWar().sendMsgToGetMyPoint(); }

  void refresh() override {
    // hasSubject demands a player, and this dereference relies on it. The city's entry leaves
    // isStronghold at its default, by which fillRow and choose tell home from a stronghold.
    std::vector<NationStation> all{{.pointInfo = nationWar().player->city()}};
    std::ranges::copy_if(nationWar().stations, std::back_inserter(all), &canSend);
    starts.show(std::move(all));
  }
  static void fillRow(ElemList& row, const NationStation& start) {
    row.get("btn").setTitle(
        Localize_cns(start.isStronghold ? "GLOBAL_NATION_WAR_CONTENT24" : "GLOBAL_NATION_WAR_CONTENT23",
                     start.pointInfo.a, start.pointInfo.b));
  }

  void choose(const NationStation& start) {
    // A stronghold gets the aim alone, and this window is not slid out here. limitPlatform matters
    // only for a start from home.
    if (start.isStronghold) return showStrongholdAttack(start, aim);
    nationWar().sendMsgToCheckCost(aim);
    showNationStartGo({.aim = aim, .limitPlatform = limitPlatform});
    slideOut();
  }

  WarPoint aim;
  bool limitPlatform = false;
  RecordList<NationStation> starts;
};

REGISTER_WND(NationWarChooseStartFrame);

}  // namespace

void showNationStarts(const WarPoint& aim, bool limitPlatform) {
  windowOf<NationWarChooseStartFrame>().setAndShow(aim, limitPlatform);
}
