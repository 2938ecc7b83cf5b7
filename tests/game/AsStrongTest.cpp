// Whoever fights, watches or bets is told one strength of a hero: that with which his pets fight.

#include "game/net/Arena.h"
#include "game/net/Formation.h"
#include "game/net/Legion.h"
#include "game/net/Pet.h"
#include "game/net/Warfare.h"
#include "realm/arena/Ladder.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/fight/Fight.h"
#include "realm/pet/Company.h"
#include "realm/relicMine/Raids.h"
#include "realm/warfare/Tournament.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr int SWORD = 1003, FOX = 101;

// Enters Hazel with three pets wherever her strength is told, among them the legion, the team and
// the tournament, so that a test only has to change her and ask again.
struct AsStrong : TeamOfNeighbours {
  AsStrong() {
    auto& company = hazel.session->part<realm::Company>().pets;
    company.clear();
    for (const int entry : {FOX, 136, 122}) company.push_back(realm::newPet(realm::petTemplates().at(entry), 40));
    // LINEUP stands at the end of the struct but has its value here already, since members are
    // initialized before the constructor's body runs.
    hazel.send(C2G_CAMPAIGN_ARRAY{BattleQueueType::Campaign, LINEUP});
    hazel.send(C2G_FACTION_JOIN{1});
    join();
    hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
    // The clock goes to twice the closing time before the tournament's week ends, and must be set
    // before Hazel applies.
    now = realm::tournamentOf(realm, WARFARE_SOLO).begins() + realm::WEEK - 2 * ConfigWuDou::closing;
    hazel.send(C2G_WUDOU_APPLY{});
  }
  // How strong Hazel is, by who tells it.
  std::map<std::string, int> told() {
    pass(2);  // the realm tells other players a moment later
    std::map<std::string, int> all;
    // The whole company is summed; that equals her lineup because she owns just the three pets in
    // it. The other entries are held against this one.
    for (const PetRecord& pet : hazel.last<G2C_PETS>().pets) all["lineup"] += pet.combateForce;
    hazel.send(C2G_FIGHT_CHAMPION_INFO{});
    hazel.send(C2G_FIGHT_CHAMPION_TOP_RANK{});
    const auto& ladder = realm.common().part<realm::Ladder>();
    all["arena"] = ladder.playerAt(realm, ladder.rankOf(hazel.id())).force;
    hazel.send(C2G_WUDOU_QUERY_APPLYLIST{});
    const auto sides = hazel.last<G2C_WUDOU_LIST>().sides;
    all["tournament"] = int(engine::findBy(sides, &WarfareSide::id, hazel.id())->force);
    const realm::EliteFighter fighter{.id = hazel.id(), .account = hazel.account, .pets = LINEUP};
    all["elite fight"] = realm::EliteWar::muster(realm, fighter).left.power;
    // Read from what Linden was told, not Hazel, so this also checks what reaches another player.
    for (const TeamPet& pet : linden.last<G2C_TEAM_COMBAT_QUEUE>().defence)
      if (pet.member == hazel.id()) all["team"] += pet.combateForce;
    hazel.send(C2G_FACTION_INFO{});
    const auto members = hazel.last<G2C_FACTION_INFO>().members;
    all["legion"] = engine::findBy(members, &LegionMember::roleId, hazel.id())->force;
    all["whoever is away"] = realm::musterPlayer(realm, hazel.id(), BattleQueueType::Champion).left.power;
    return all;
  }
  const std::vector<int32_t> LINEUP{FOX, 136, 122, 0, 0, 0};
};

TEST_F(AsStrong, ASwordCountsWhereverTheHeroIsMet) {
  const auto before = told();
  hazel.send(C2G_EQUIP_ALL_EQUIPS_ON{FOX, {hazel.bag().put(SWORD, 1).id}});
  const auto after = told();
  // One number for all: each place must agree with the lineup before the sword and rise by the
  // same amount after it, so a place that leaves out equipment is named by `where`.
  const int more = after.at("lineup") - before.at("lineup");
  EXPECT_GT(more, 0);
  for (const auto& [where, force] : after) {
    EXPECT_EQ(before.at(where), before.at("lineup")) << where;
    EXPECT_EQ(force - before.at(where), more) << where;
  }
}

TEST_F(AsStrong, WhatIsChosenForALineupFightsThere) {
  constexpr int SKILL = 9006, WEDGE = 1, BOOK = 40041;
  auto& lineups = hazel.session->part<realm::Lineups>();
  for (const auto queue : {BattleQueueType::ChampionDefence, BattleQueueType::RelicMineDefence, BattleQueueType::Common,
                           BattleQueueType::FactionEliteWar})
    lineups.of(queue) = {queue, {FOX, 0, 0, 0, 0, 0}, {136, 122}, {SKILL}};
  hazel.session->part<realm::Hero>().sacrifice = 1;
  hazel.bag().put(BOOK, 1);
  hazel.send(C2G_WAR_FORMATION_LEVEL{WEDGE});
  hazel.send(C2G_WAR_FORMATION_SET{WEDGE});

  const realm::RelicHold mine{.place = {1, 1}, .who = hazel.id()};
  // Names the fox alone, so the two reserves and the skill in this battle have to come from the
  // lineup saved above.
  const realm::EliteFighter fighter{.id = hazel.id(), .account = hazel.account, .pets = {FOX}};
  // The checks below read the left side, so each battle must have Hazel there, also where she
  // defends: the mine is hers, and in the tournament she is given for both sides.
  const std::map<std::string, BattleRecord> battles{
      {"arena", realm::musterPlayer(realm, hazel.id(), BattleQueueType::ChampionDefence)},
      {"mine", realm::musterRaid(realm, mine, realm::anyResident(realm, 0))},
      {"tournament", realm::tournamentOf(realm, WARFARE_SOLO).muster(realm, hazel.id(), hazel.id())},
      {"elite fight", realm::EliteWar::muster(realm, fighter)}};
  for (const auto& [where, battle] : battles) {
    // Reserves have place 0. The fox stands in the lineup's first place and is not counted, which
    // leaves 136 and 122.
    const auto isReserve = [](const BattleFighter& pet) { return pet.side == FIGHT_LEFT && pet.pos == 0; };
    EXPECT_EQ(std::ranges::count_if(battle.fighters, isReserve), 2) << where;
    EXPECT_EQ(battle.left.assists.size(), 1u) << where;
    EXPECT_EQ(battle.left.formation, WEDGE) << where;
  }
}

}  // namespace
