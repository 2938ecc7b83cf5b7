#pragma once

// The battle modes that keep a lineup of their own. The realm and saved lineups know them by these numbers.
enum class BattleQueueType {
  Campaign = 1,
  Champion,
  ChampionDefence,
  DailyOne,
  DailyThree,
  DailyFour,
  DailySix,
  RelicMine,
  RelicMineDefence,
  FactionEliteWar,
  WorldBoss,
  BattleQueueHelp1,
  BattleQueueHelp2,
  Common = 100,  // lineups that their owner keeps
};

constexpr bool isBattleQueue(BattleQueueType type) {
  return (type >= BattleQueueType::Campaign && type <= BattleQueueType::BattleQueueHelp2) ||
         type == BattleQueueType::Common;
}
