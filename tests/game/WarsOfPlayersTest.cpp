// Two players who meet in a war or a contest watch one battle, each from his own side, and it counts once.

#include "game/net/EliteFight.h"
#include "game/net/Fight.h"
#include "game/net/Ladder.h"
#include "game/net/Legion.h"
#include "game/net/UnionWar.h"
#include "game/net/Warfare.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/unionWar/UnionWar.h"
#include "realm/warfare/Tournament.h"
#include "rules/Ladder.h"
#include "tests/game/Neighbours.h"

namespace {

struct WarsOfPlayers : TeamOfNeighbours {
  std::array<Neighbour*, 2> both() { return {&hazel, &linden}; }
  // Whoever has won it; nobody when either of them sees another battle, or none.
  Neighbour* fightOneBattle() {
    Neighbour* winner = nullptr;
    for (Neighbour* each : both()) {
      const Neighbour& other = each == &hazel ? linden : hazel;
      if (!each->heard.contains(messageIdOf<G2C_FIGHT_BEGIN>)) return nullptr;
      const BattleRecord begun = each->last<G2C_FIGHT_BEGIN>().record;
      EXPECT_EQ(begun.left.roleId, each->id());
      EXPECT_EQ(begun.right.roleId, other.id());
      each->send(C2G_FIGHT_FAST_END{});
      if (each->last<G2C_FIGHT_RESULT>().won) winner = winner ? nullptr : each;
      each->send(C2G_FIGHT_LEAVE{});
    }
    return winner;
  }
  static int faction(Neighbour& one) { return one.session->part<realm::Hero>().faction; }
};

TEST_F(WarsOfPlayers, FightersOfTwoLegions) {
  using op = opFacitonEliteWar;
  auto& war = realm.common().part<realm::EliteWars>().home;
  hazel.send(C2G_FACTION_JOIN{1});
  war.live(realm);
  now = war.start - 60;
  hazel.send(C2G_ELITE_ASK{false, ELITE_APPLY});
  now = war.start + 1;
  war.live(realm);
  linden.send(C2G_FACTION_JOIN{war.opponentOf(realm, 1)->legion});
  for (Neighbour* each : both()) {
    realm::EliteFighter& fighter = *war.teamOf(realm, faction(*each)).at(2);
    fighter = {.pos = 2, .id = each->id(), .account = each->account};
    fighter.pets = realm::EliteWar::strongestOf(realm, each->account);
    each->send(C2G_ELITE_ASK{false, ELITE_ENTER});
  }
  pass(op::prepare + 1);
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  for (Neighbour* each : both()) {
    const realm::EliteFighter& fighter = *war.teamOf(realm, faction(*each)).at(2);
    EXPECT_EQ(fighter.record[0], each == winner ? 1 : 2);
    EXPECT_EQ(std::ranges::count(fighter.used, fighter.used.at(0)), 1) << "each pet has fought once";
  }
}

TEST_F(WarsOfPlayers, ChampionsOfTwoAlliances) {
  using op = opUnionConfig;
  auto& war = realm.common().part<realm::UnionWars>().home;
  const auto goTo = [&](op::Stage stage) {
    now = war.start + UnionWarPlan::of(false).until(stage) + 1;
    war.live(realm);
  };
  hazel.send(C2G_FACTION_JOIN{1});
  war.live(realm);
  goTo(op::STAGE_ONE);
  linden.send(C2G_FACTION_JOIN{war.opponentOf(*war.sideOf(1))->legions.front()});
  goTo(op::STAGE_TWO_PREPARE);
  for (Neighbour* each : both()) {
    war.sideOf(faction(*each))->champions = {{.pos = 1, .id = each->id()}};
    each->send(C2G_UNION_WAR{false, UnionWarAsk::Lobby});
    each->send(C2G_UNION_WAR{false, UnionWarAsk::SetStatus, 1});
  }
  goTo(op::STAGE_TWO);
  pass(1);
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  for (Neighbour* each : both())
    EXPECT_EQ(war.sideOf(faction(*each))->champions.at(0).score, each == winner ? op::champion : 0);
}

// The others of the draw make room for a match between the two.
TEST_F(WarsOfPlayers, RivalsInATournament) {
  auto& tournament = realm.common().part<realm::Tournaments>().solo;
  tournament.live(realm);
  now = tournament.begins() + realm::WEEK - 2 * ConfigWuDou::closing;
  for (Neighbour* each : both()) each->send(C2G_WUDOU_APPLY{});
  now = realm::tournamentOf(realm, WARFARE_SOLO).begins() + 1;
  const int64_t met = realm::tournamentOf(realm, WARFARE_SOLO).opponentOf(hazel.id());
  engine::Value drawn = toValue(tournament);
  for (const char* where : {"matches", "bracket"}) {
    std::string text = engine::writeJson(drawn[where]);
    const auto exchange = [&](const std::string& from, const std::string& to) {
      for (size_t at = text.find(from); at != std::string::npos; at = text.find(from, at + to.size()))
        text.replace(at, from.size(), to);
    };
    exchange(std::to_string(met), "somebody");
    exchange(std::to_string(linden.id()), std::to_string(met));
    exchange("somebody", std::to_string(linden.id()));
    drawn.names()[where] = *engine::readJson(text);
  }
  fromValue(drawn, tournament);
  ASSERT_EQ(tournament.opponentOf(hazel.id()), linden.id());
  for (Neighbour* each : both()) each->send(C2G_WUDOU_GET_PREPARE{});
  pass(ConfigWuDou::prepare + 2);
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  pass(ConfigWuDou::game);
  for (Neighbour* each : both()) EXPECT_EQ(tournament.isIn(each->id()), each == winner) << each->account;
}

TEST_F(WarsOfPlayers, WhoeverLooksForAnOpponentInTheLeague) {
  for (Neighbour* each : both()) {
    each->send(C2G_LEAGUE_UPDATE_COUNT{});
    each->send(C2G_LEAGUE_SET_READY{});
  }
  pass(8);
  for (Neighbour* each : both()) ASSERT_EQ(each->last<G2C_LEAGUE_ROOM>().state, LADDER_MATCHED);
  for (Neighbour* each : both()) each->send(C2G_LEAGUE_START_BATTLE{});
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  for (Neighbour* each : both()) {
    EXPECT_EQ(each->last<G2C_LEAGUE_COUNT>().count, opLadder::aDay - 1);
    EXPECT_EQ(each->last<G2C_LEAGUE_ROOM>().self.point > opLadder::begins, each == winner);
  }
}

}  // namespace
