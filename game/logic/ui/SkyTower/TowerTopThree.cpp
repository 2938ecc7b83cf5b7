/*
 * Fills a small board with the three best climbers of one force class and the hero's own place in
 * it. show() leaves it to standingOf() to pick the class from the message: the one that lists him,
 * or else the one whose range holds the sum from lineupForce(). The rows are built once in the
 * constructor and get new texts on each call, so a later ranking simply overwrites an earlier one.
 */
#include "game/logic/ui/SkyTower/TowerTopThree.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "rules/Tables.h"

namespace {

constexpr int SHOWN = 3;

// The class in which the hero is ranked, or else the one that he would be.
struct Standing {
  // Points into the list given to standingOf(), so that list must outlive the result.
  const TowerClass* ranked = nullptr;
  long place = 0;  // 0: none yet
};
Standing standingOf(const std::vector<TowerClass>& classes) {
  for (const TowerClass& each : classes) {
    const auto own = std::ranges::find(each.players, GetHeroProperty(HERO_ID), &TowerPlayer::id);
    // Places count from 1: found at index 0 he is first, which leaves 0 free to mean unranked.
    if (own != each.players.end()) return {&each, own - each.players.begin() + 1};
  }
  const int64_t force = lineupForce();
  const auto& ranges = tableRows<SkyTowerForceRangeConfig>("Activity/ForceRange.csv");
  // Table rows and classes are paired by index, so both must run in the same order; the shorter
  // one ends the search. Both bounds belong to the range.
  for (size_t i = 0; i < std::min(ranges.size(), classes.size()); ++i)
    if (ranges[i].minForce <= force && force <= ranges[i].maxForce) return {&classes[i], 0};
  return {};
}

}  // namespace

int64_t lineupForce() {
  int64_t force = 0;
  for (const int entry : CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign))
    if (const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry)) force += pet->combateForce;
  return force;
}

TowerTopThree::TowerTopThree(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          panel("bg", "tips", {0, 0, 230, 190}).untouched(),
          label("title", "ht_20_cc_stroke", {0, 8, 230, 30}).says("TOWER_RANK").colour("gold").untouched(),
          label("myRank", "ht_18_cc", {0, 152, 230, 28}).colour("lime").untouched(),
          area("wnd", {10, 44, 210, 30}).repeated(SHOWN, 1, {0, 34}).untouched(),
          picture("topRank", "paiMing_#", {0, 1, 28, 28}).in("wnd"),
          label("name", "ht_18_lc", {34, 0, 112, 28}).fits().in("wnd"),
          label("curFloor", "ht_18_rc", {140, 0, 70, 28}).in("wnd"),
          label("noRank", "ht_18_lc", {34, 0, 176, 28}).in("wnd"),
      },
      *this, elems_, this);
}

void TowerTopThree::show(const G2C_SKYTOWER_TOP_RANK& rank) {
  const Standing hero = standingOf(rank.enemyList);
  elems_.get("myRank").setTitle(hero.place ? Localize_cns("CHAMPION_MY_RANK_TITLE1") + std::to_string(hero.place)
                                           : Localize_cns("SKYTOWER_NO_RANK1"));
  for (size_t i = 0; i < SHOWN; ++i) {
    // Null for all rows when no class was found, and for those past the end of a short one: with
    // two players the third row says SKYTOWER_NO_RANK.
    const TowerPlayer* player = hero.ranked && i < hero.ranked->players.size() ? &hero.ranked->players[i] : nullptr;
    elems_.get("noRank", i).setTitle(player ? "" : Localize_cns("SKYTOWER_NO_RANK"));
    elems_.get("name", i).setTitle(player ? player->name : "");
    elems_.get("curFloor", i).setTitle(player ? Localize_cns("SKYTOWER_FLOOR_TEST", player->layer) : "");
  }
}
