// For whom somebody fights is settled when it begins, whatever he leaves or joins before it ends.

#include "game/net/BraveTrials.h"
#include "game/net/ChaosWorld.h"
#include "game/net/EliteFight.h"
#include "game/net/Fight.h"
#include "game/net/Legion.h"
#include "game/net/LegionCamp.h"
#include "game/net/LegionTroops.h"
#include "game/net/LegionWar.h"
#include "game/net/RelicMine.h"
#include "game/net/UnionWar.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/legion/LegionHall.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/pet/Company.h"
#include "realm/relicMine/Holders.h"
#include "realm/unionWar/UnionWar.h"
#include "rules/ChaosWorld.h"
#include "rules/LegionCamp.h"
#include "rules/LegionTroops.h"
#include "tests/game/Neighbours.h"

namespace {

struct Sides : TeamOfNeighbours {
  std::array<Neighbour*, 2> both() { return {&hazel, &linden}; }
  static void strengthen(Neighbour& one, int force) {
    for (PetRecord& pet : one.session->part<realm::Company>().pets) pet.combateForce = force;
  }
  static void endBattle(Neighbour& one) {
    one.send(C2G_FIGHT_FAST_END{});
    one.send(C2G_FIGHT_LEAVE{});
  }
};

TEST_F(Sides, AFriendWhoIsFasterAndLeavesTheTeamTakesNoVictoryAway) {
  join();
  for (Neighbour* each : both()) {
    each->session->part<realm::Hero>().level = 40;
    setMoney(each->bag(), STAMINA, 50);
    strengthen(*each, 1'000'000);
  }
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ROBBER_ENTER{50014, ROBBER_MATERIAL, 1});
  pass(8);
  const int before = linden.bag().count(CHAOS_TOKEN);
  hazel.send(C2G_MAP_MEET{CHAOS_BOSS});
  pass(2);
  ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(linden));
  endBattle(hazel);
  hazel.send(C2G_TEAM_LEAVE{});
  endBattle(linden);
  EXPECT_EQ(linden.bag().count(CHAOS_TOKEN) - before, 2);
}

struct SidesOfLegions : Sides {
  static constexpr int FIRST = 1, OTHER = 2;
  SidesOfLegions() {
    for (Neighbour* each : both()) {
      strengthen(*each, 1'000'000);
      each->send(C2G_FACTION_JOIN{FIRST});
    }
  }
  void changeLegionInBattle() {  // our own client lets nobody do so
    ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(hazel));
    hazel.send(C2G_FACTION_JOIN{OTHER});
    endBattle(hazel);
    EXPECT_TRUE(hazel.last<G2C_FIGHT_RESULT>().won);
  }
};

TEST_F(SidesOfLegions, WhoeverDefendsTheTroopsDefendsThoseOfOneLegion) {
  const auto begin = [&](int legion) {
    realm.common().part<realm::LegionHall>().of(realm::legions().at(legion)).level = 4;
    linden.send(C2G_FACTION_JOIN{legion});
    linden.send(C2G_UNION_PVE{UNION_CREATE});
  };
  for (const int legion : {FIRST, OTHER}) begin(legion);
  now += 1500;  // the routes are closed
  hazel.send(C2G_UNION_PVE{UNION_BOSS});
  changeLegionInBattle();
  linden.send(C2G_UNION_PVE{UNION_RANK});
  const auto ranks = linden.last<G2C_UNION_PVE_RANK>().list;
  EXPECT_FALSE(engine::findBy(ranks, &UnionPVERank::id, hazel.id()));
  now += opUnionPVE::rest + 1;
  hazel.send(C2G_UNION_PVE{UNION_BOSS});
  EXPECT_EQ(result(hazel), RESULT_TROOPS_ELSEWHERE);
  pass(1);
  now += 3600;
  pass(1);
  EXPECT_EQ(hazel.letters(MAIL_TROOPS_WON).size(), 1u);
}

TEST_F(SidesOfLegions, ABattleIsWonForTheLegionForWhichItWasBegun) {
  // in the dungeon
  while (realm.localTime().tm_hour != opFactionPVEConfig::opensAt) now += 3600;
  hazel.send(C2G_FACTION_PVE_CREATE_FIGHT{1});
  changeLegionInBattle();
  linden.send(C2G_FACTION_PVE_DAMAGE_RANK{});
  const auto damages = linden.last<G2C_FACTION_PVE_DAMAGE_RANK>().list;
  EXPECT_TRUE(engine::findBy(damages, &CampDamage::id, hazel.id()));
  EXPECT_FALSE(hazel.last<G2C_FIGHT_RESULT>().param.commonList.itemList.empty());

  // in the war of the legions
  hazel.send(C2G_FACTION_JOIN{FIRST});
  auto& legions = realm.common().part<realm::LegionWars>().home;
  legions.live(realm);
  now = legions.start + opLegionWar::wait + 1;
  hazel.send(C2G_FACTIONWAR{false, WAR_ENTER});
  const auto people = hazel.last<G2C_MAP_PEOPLE>().people;
  hazel.heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
  for (const MapPerson& enemy : people)
    if (enemy.level && enemy.waits && !hears<G2C_FIGHT_BEGIN>(hazel)) hazel.send(C2G_MAP_MEET{enemy.id});
  changeLegionInBattle();
  const auto scores = legions.scoresOf(realm, FIRST);
  const WarScore* own = engine::findBy(scores, &WarScore::id, hazel.id());
  ASSERT_TRUE(own);
  EXPECT_GT(own->score, 0);
}

}  // namespace
