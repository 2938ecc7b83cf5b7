#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/NationWar.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> WAR_PETS_OUT{"WAR_PETS_OUT"}, WAR_FIGHT_QUEUE{"WAR_FIGHT_QUEUE"},
    WAR_RECORDS{"WAR_RECORDS"}, WAR_REPORT{"WAR_REPORT"};
inline constexpr Event<NoArgs> CHAMPION_INFO{"CHAMPION_INFO"}, CHAMPION_WALLS{"CHAMPION_WALLS"},
    CHAMPION_WALL{"CHAMPION_WALL"}, CHAMPION_SCORES{"CHAMPION_SCORES"}, CHAMPION_ARMY{"CHAMPION_ARMY"},
    CHAMPION_RECORDS{"CHAMPION_RECORDS"};

// The hero's queues and battles in the nation war as the server has last told of them.
struct WarQueues : Activity<WarQueues> {
  void sendMsgGetFightQueue(const WarOrder& order) {
    askedPets = order.fightQueue;
    Send<C2G_GUOZHAN_FIGHT_QUEUE>({order});
  }
  void sendMsgToGetFightRecordInfo(int64_t videoId, int64_t roleId) {
    askedVideo = videoId;
    Send<C2G_GUOZHAN_RECORD_INFO>({videoId, roleId});
  }

  std::vector<int32_t> petsOut;           // that no other queue can take
  std::optional<WarQueue> fightTeamData;  // the one that he is forming
  std::vector<WarBattle> allFightRecord;
  std::optional<WarReport> fightVideoInfo;

  // An answer may leave out what it is about: then it is what was asked last.
  std::vector<int32_t> askedPets;
  int64_t askedVideo = 0;
};

// The siege of the champions as the server has last told of it.
struct WorldChampion : Activity<WorldChampion> {
  void enterWorldChampion() const { Send<C2G_GUOZHANCST_ENTER_MSG>(); }
  void leaveWorldChampion() const { Send<C2G_GUOZHANCST_LEAVE_MSG>(); }
  SiegeSide getMySide() const { return info ? info->getMySide() : SIDE_ATTACK; }

  std::optional<G2C_GUOZHANCST_ENTER_MSG> info;
  std::vector<SiegeWall> walls;
  std::optional<G2C_GUOZHANCST_WALL_DETAIL> wall;  // the one last asked for
  std::vector<WarScore> singleScore;
  std::vector<SiegeServerScore> allScore;
  G2C_GUOZHANCST_PLAYER_ARMY army;
  std::vector<SiegeRecord> records;
};
