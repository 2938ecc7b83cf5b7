/*
 * Lists the hero's battles and opens the report of one when its replay button is pressed.
 * WAR_RECORDS brings refresh, which sorts a copy of the records and hands it to the RecordList;
 * fill then writes each row from the hero's point of view, as a win or a loss against the first
 * member of the other side.
 */
#include <algorithm>

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/activity/WorldChampion.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/NationWar/NationWarFightInfoFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// The hero's battles over points of the map, the newest first. Each has a report.
struct NationWarFightRecordFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("CHAMPION_RECODE_DLG_TITLE", Layer::Modal);
    CreateElem({scroll("scroll", {25, 80, 600, 760})});
    battles.create(elem<Scroll>("scroll"), {.row = {590, 110}, .gap = 10, .below = -10, .none = "ARMIES_NO_FIGHTS"},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 590, 110}),
                       picture("badge", "", {10, 25, 60, 60}),
                       panel("guards", "kuang_1", {82, 10, 90, 90}),
                       picture("guard", "pet_4036", {5, 5, 80, 80}).in("guards"),
                       control<UIPetIconBox>("head", {86, 14, 82, 82}).untouched(),
                       label("point", "ht_20_lc_stroke", {184, 8, 300, 32}).colour("gold"),
                       label("name", "ht_20_lc", {184, 40, 264, 30}).fits(),
                       label("time", "ht_18_lc", {184, 70, 300, 30}).colour("navajowhite"),
                       button("replay", "huiFangAnNiu", {452, 24, 124, 62}),
                   },
                   {&NationWarFightRecordFrame::fill, this});
    // The row's own battle is handed on as it is, so the report needs no lookup.
    battles.on("replay", {&showNationWarReport});
    refreshOn(WAR_RECORDS);
  }

  void refresh() override {
    // A copy is sorted, which leaves the order in WarQueues alone.
    std::vector<WarBattle> all = GetActivity<WarQueues>().allFightRecord;
    // videoId is also the time of the battle, as fill uses it, so the greatest is the newest.
    // Equal ones keep their order.
    std::ranges::stable_sort(all, std::greater(), &WarBattle::videoId);
    battles.show(std::move(all));
  }

  static void fill(ElemList& row, const WarBattle& battle) {
    // As in the report, a hero not found among the attackers counts as a defender.
    const bool attacked = findBy(battle.attackList, &WarMember::id, GetHeroProperty(HERO_ID));
    // The result is told from the attack, so it has to be turned for a defender: ATTACK_WON gives
    // "sheng" if the hero attacked and "bai" if he defended.
    row.get("badge").setImage(battle.result == (attacked ? ATTACK_FAILED : ATTACK_WON) ? "bai" : "sheng");
    const auto& others = attacked ? battle.defenseList : battle.attackList;
    auto& head = row.get<UIPetIconBox>("head");
    // With nobody on the other side there is no person to show: the head is emptied, and the
    // guards' picture and a fixed name stand in its place.
    others.empty() ? head.emptyIcon() : head.setPersonIcon(others[0].id, others[0].body);
    row.get("guards").setVisible(others.empty());
    row.get("name").setTitle(others.empty() ? Localize_cns("GLOBAL_NATION_WAR_CONTENT41")
                                            : others[0].name + "  " + levelText(others[0].level));
    // A battle without a point leaves the label empty, so that no name is looked up for NO_POINT.
    row.get("point").setTitle(battle.aimPoint == NO_POINT
                                  ? ""
                                  : Localize_cns("GLOBAL_NATION_WAR_CONTENT57") + nationPointName(battle.aimPoint));
    row.get("time").setTitle(Localize_cns("GLOBAL_NATION_WAR_CONTENT134") +
                             Localize_cns("GUANGGUN_TEXT4", partsOf(battle.videoId, "mdHMS")));
  }

  RecordList<WarBattle> battles;
};

REGISTER_WND(NationWarFightRecordFrame);

}  // namespace
