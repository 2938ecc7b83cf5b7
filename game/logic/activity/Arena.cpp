/*
 * Holds the arena's last known state: the hero's standing with his opponents, his remaining fights
 * and his past battles. Each receive replaces its part and then fires the event for it, so
 * listeners read the new data through the getters.
 */
#include "game/logic/activity/Arena.h"

#include <algorithm>

#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

ON_SERVER_MESSAGE(G2C_FIGHT_CHAMPION_INFO, passTo<Champion>);

void onFights(const G2C_FIGHT_CHAMPION_FIGHTS& message) { GetActivity<Champion>().receive(message.fights); }
ON_SERVER_MESSAGE(G2C_FIGHT_CHAMPION_FIGHTS, onFights);
void onRecords(const G2C_FIGHT_CHAMPION_RECORD& message) { GetActivity<Champion>().receive(message.records); }
ON_SERVER_MESSAGE(G2C_FIGHT_CHAMPION_RECORD, onRecords);
ON_SERVER_MESSAGE(G2C_FIGHT_CHAMPION_TOP_RANK, announce<CHAMPION_TOP_RANK>);

}  // namespace

void Champion::requestInfo() { Send<C2G_FIGHT_CHAMPION_INFO>(); }

int64_t Champion::pause() const { return std::max<int64_t>(nextFight - GetServerTime(), 0); }

void Champion::buyFight() { Send<C2G_FIGHT_CHAMPION_INCREASE>({.buyTime = 1}); }

int Champion::dayPoints(int rank) const {
  return arenaPointsOf(tableRows<ChampionRankPrize>("Arena/ChampionRankPrizeConfig.csv"), rank);
}

const std::vector<Milestone>& Champion::championRankPrizeConfig() const {
  return tableRows<Milestone>("ExcitingPoint/ExciteJJCRank.csv");
}
const std::vector<Milestone>& Champion::championServerRankPrizeConfig() const {
  return tableRows<Milestone>("ExcitingPoint/ExciteServerJJCRank.csv");
}

// A smaller rank is better, so the nearest goal still ahead is the largest one below the hero's
// rank. At rank 50 with unreached goals 10, 30 and 100, 100 is passed over and 30 beats 10. A
// milestone without a known state does not count.
int Champion::getNearRankPrize() const {
  int nearest = 0;
  for (const Milestone& milestone : championRankPrizeConfig()) {
    const ExciteState* state = GetActivity<ExcitePrizes>().state("singlejjc", milestone.index);
    if (state && state->status == CANNOT_GET && milestone.goal < info.rank) nearest = std::max(nearest, milestone.goal);
  }
  return nearest;
}

void Champion::receive(const G2C_FIGHT_CHAMPION_INFO& message) {
  info = message;
  std::ranges::sort(info.enemyList, {}, &ArenaPlayer::rank);
  // The server sends a remaining time, kept here as a moment so that pause can count down without
  // further messages. 90 seconds told at 1000 give 1090: pause yields 60 at 1030, and 0 from 1090
  // on.
  nextFight = GetServerTime() + info.fights.time;
  FireEvent(CHAMPION_REFRESH);
}

void Champion::receive(const ArenaFights& fights) {
  info.fights = fights;
  nextFight = GetServerTime() + fights.time;
  FireEvent(CHAMPION_REFRESH_EX);
}

void Champion::receive(std::vector<ArenaRecord> battles) {
  records = std::move(battles);
  std::ranges::sort(records, std::greater(), &ArenaRecord::id);
  FireEvent(CHAMPION_RECORD);
}
