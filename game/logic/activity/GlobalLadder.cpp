/*
 * Stores the news of the ladder league and fires an event for the windows. Buying challenges is a
 * chain: buy sets a target and sends one request, and each count that comes back from a purchase
 * sends the next until the target is reached.
 */
#include "game/logic/activity/GlobalLadder.h"

#include "game/logic/global/CrossServer.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Ladder.h"

namespace {

ON_SERVER_MESSAGE(G2C_LEAGUE_COUNT, passTo<GlobalLadder>);

void onRoom(const G2C_LEAGUE_ROOM& message) {
  GetActivity<GlobalLadder>().room = message;
  FireEvent(LADDER_ROOM);
}
ON_SERVER_MESSAGE(G2C_LEAGUE_ROOM, onRoom);

void onRank(const G2C_LEAGUE_RANK& message) {
  GetActivity<GlobalLadder>().ranks = message;
  FireEvent(LADDER_LISTS);
}
ON_SERVER_MESSAGE(G2C_LEAGUE_RANK, onRank);

void onFights(const G2C_LEAGUE_VIEDO& message) {
  GetActivity<GlobalLadder>().fights = message.fights;
  FireEvent(LADDER_LISTS);
}
ON_SERVER_MESSAGE(G2C_LEAGUE_VIEDO, onFights);

void onPoint(const G2C_LEAGUE_POINT& message) {
  GetActivity<GlobalLadder>().points = message.points;
  // The record is empty because the points are kept here, not among the hero's properties.
  SetHeroProperties(Value::record({}));
}
ON_SERVER_MESSAGE(G2C_LEAGUE_POINT, onPoint);

void onServer(const G2C_LEAGUE_SERVER& message) { followTo<C2G_LEAGUE_SERVER_INFO>(message, GLOBAL_LEAGUE); }
ON_SERVER_MESSAGE(G2C_LEAGUE_SERVER, onServer);

}  // namespace

std::string GlobalLadder::getRankCNS(int points) {
  return Localize_cns("GLOBAL_LADDER_GRADE" + std::to_string(ladderGrade(points)));
}

// The server decides how many it sells at once, so he asks until he has them all, or is refused.
void GlobalLadder::buy(int challenges) {
  // A total, not a number to buy: with 2 left and 5 asked for it is 7. An unknown count is taken
  // as 0.
  wanted_ = chalCount.value_or(0) + challenges;
  buyNext();
}
void GlobalLadder::buyNext() { Send<C2G_LEAGUE_BUY_COUNT>(); }

void GlobalLadder::receive(const G2C_LEAGUE_COUNT& message) {
  // Must be worked out before chalCount is overwritten. Only a count that grows while a purchase
  // is under way continues the chain: from 2 to 4 with 7 wanted asks again, while an unchanged
  // count or one of 7 ends it.
  const bool isBought = isUnderWay<C2G_LEAGUE_BUY_COUNT>() && message.count > chalCount.value_or(0);
  chalCount = message.count;
  FireEvent(LADDER_COUNT);
  if (isBought && message.count < wanted_) buyNext();
}
