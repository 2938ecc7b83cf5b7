// How the war of the alliances stands, as everybody can follow it.

#include <algorithm>

#include "realm/item/Bag.h"
#include "realm/legion/LegionHall.h"
#include "realm/role/Hero.h"
#include "realm/unionWar/Allies.h"

namespace realm {

void sendFlags(Session& session, bool global) {
  G2C_UNION_WAR_FLAGS flags{.global = global};
  // Without a side in this round the list stays empty, and the message is sent nonetheless.
  if (const UnionSide* side = unionSideOf(session, global))
    for (int room = 1; room <= opUnionConfig::rooms; ++room) {
      const auto standing = unionWarOf(session, global).flagsIn(session.realm, *side, room);
      const auto guarded = int32_t(std::ranges::count_if(standing, &UnionWar::isGuarded));
      // The order is room, free, guarded: a full wave of 8 flags with 3 guarded gives 5 and 3.
      flags.flags.push_back({room, int32_t(standing.size()) - guarded, guarded});
    }
  session.send(flags);
}

void sendScores(Session& session, bool global, bool both, int tab) {
  const UnionWar& war = unionWarOf(session, global);
  const UnionSide *side = unionSideOf(session, global), *enemy = unionEnemyOf(session, global);
  G2C_UNION_WAR_SCORES scores{.global = global, .both = both, .tab = tab};
  if (side) scores.myTotalScore = war.scoreOf(session.realm, *side);
  if (enemy) scores.enemyTotalScore = war.scoreOf(session.realm, *enemy);
  // With both sides on view, tab 2 shows the enemy and any other tab his own side. With one side
  // on view, tab 1 narrows the list to his own legion; the 0 passed otherwise stands for the whole
  // side.
  const UnionSide* shown = both && tab == 2 ? enemy : side;
  if (shown) scores.list = war.scoresOf(session.realm, *shown, !both && tab == 1 ? legionOf(session)->Id : 0);
  session.send(scores);
}

bool mayPraise(Session& session) {
  const UnionWar& war = unionWarOf(session, true);
  // The draw empties the list of those who praised, so each new war across servers allows it
  // again.
  return war.champion && !contains(war.praised, session.name);
}

void sendGame(Session& session) {
  const UnionWar& home = unionWarOf(session, false);
  const UnionWar& war = unionWarOf(session, true);
  const UnionWarState state = war.state(session.realm);
  const UnionWarPlan& plan = UnionWarPlan::of(false);
  // The client counts the rounds backwards: round 1 is sent as 5 and round 2 as 4, while 0 stays 0
  // when no round is on. The normal time is the end of the champions' stage at home, the super
  // time the very start of the war across servers.
  session.send(G2C_UNION_WAR_GAME{
      .activityStage = state.round ? 6 - state.round : 0,
      .normalTime = home.start + plan.until(opUnionConfig::STAGE_TWO_END),
      .superTime = war.start,
      .praise = mayPraise(session),
  });
  // He is out only while a round is on; between wars nobody is, though nobody has a side then.
  session.send(G2C_UNION_WAR_OUT{state.round && (!unionSideOf(session, true) || hasFoughtForAnother(session, true))});
  session.send(G2C_UNION_WAR_BOUND{hasFoughtForAnother(session, false)});
}

void sendTree(Session& session) {
  G2C_UNION_WAR_TREE tree;
  for (const Bracket::Place& place : unionWarOf(session, true).tree.places) {
    // Places that are still open or had no entrant have no alliance to look up.
    if (!place.id) continue;
    std::vector<int32_t> ids;
    for (const Legion* legion : alliances().at(int(place.id))) ids.push_back(legion->Id);
    // The first legion of the alliance stands for its server.
    tree.places.push_back({place.deep, place.index, serverName(legions().at(ids.front()).server), bannersOf(ids)});
  }
  session.send(tree);
}

void sendWinner(Session& session) {
  G2C_UNION_WAR_WINNER winner;
  // Without a champion the message goes out with an empty list.
  if (const int alliance = unionWarOf(session, true).champion)
    for (const Legion* legion : alliances().at(alliance)) {
      const LegionMember leader = membersOf(session.realm, *legion).front();
      winner.legions.push_back({legion->name, leader.body, leader.roleName});
    }
  session.send(winner);
}

void praise(Session& session) {
  constexpr int PRAISE_COINS = 5000;
  UnionWar& war = unionWarOf(session, true);
  if (!war.champion) return;
  if (contains(war.praised, session.name)) return session.result(RESULT_UNION_HAS_PRAISED);
  // He is entered before sendGame(), which asks mayPraise() again and so tells his client that the
  // praise is spent.
  war.praised.push_back(session.name);
  session.part<Bag>().earn(COINS, PRAISE_COINS);
  session.result(RESULT_UNION_PRAISED, {std::to_string(PRAISE_COINS)});
  sendHero(session);
  sendGame(session);
}

}  // namespace realm
