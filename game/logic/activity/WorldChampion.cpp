/*
 * Files the server's news of the nation war under two activities: `WarQueues` for the hero's own
 * queues and battle reports, `WorldChampion` for the siege of the champions. Each handler replaces
 * the stored part and then fires its event, so nothing is merged with older news. Two of the
 * answers may lack what they are about, and are completed from what was noted when the question
 * was sent.
 */
#include "game/logic/activity/WorldChampion.h"

#include "game/net/GameNetDispatcher.h"

namespace {

WarQueues& queues() { return GetActivity<WarQueues>(); }
WorldChampion& siege() { return GetActivity<WorldChampion>(); }

void onPetsOut(const G2C_GUOZHAN_PETS_OUT& message) {
  queues().petsOut = message.pets;
  FireEvent(WAR_PETS_OUT);
}
ON_SERVER_MESSAGE(G2C_GUOZHAN_PETS_OUT, onPetsOut);

void onFightQueue(const G2C_GUOZHAN_FIGHT_QUEUE& message) {
  WarQueue& queue = queues().fightTeamData.emplace(message.queue);
  // `emplace` has already dropped the former queue. An answer without pets takes those that
  // `sendMsgGetFightQueue` noted, so an empty queue here means that the last order had none
  // either.
  if (queue.queue.empty()) queue.queue = queues().askedPets;
  FireEvent(WAR_FIGHT_QUEUE);
}
ON_SERVER_MESSAGE(G2C_GUOZHAN_FIGHT_QUEUE, onFightQueue);

void onRecords(const G2C_GUOZHAN_RECORDS& message) {
  queues().allFightRecord = message.battles;
  FireEvent(WAR_RECORDS);
}
ON_SERVER_MESSAGE(G2C_GUOZHAN_RECORDS, onRecords);

void onReport(const G2C_GUOZHAN_RECORD_INFO& message) {
  WarReport& report = queues().fightVideoInfo.emplace(message.report);
  // An id of 0 means that the answer doesn't name its battle: after asking for 57, the report is
  // stored as 57.
  if (!report.videoId) report.videoId = queues().askedVideo;
  FireEvent(WAR_REPORT);
}
ON_SERVER_MESSAGE(G2C_GUOZHAN_RECORD_INFO, onReport);

void onInfo(const G2C_GUOZHANCST_ENTER_MSG& message) {
  // Until this has come, `getMySide` answers SIDE_ATTACK.
  siege().info = message;
  FireEvent(CHAMPION_INFO);
}
ON_SERVER_MESSAGE(G2C_GUOZHANCST_ENTER_MSG, onInfo);

void onWalls(const G2C_GUOZHANCST_WALL_INFO& message) {
  siege().walls = message.walls;
  FireEvent(CHAMPION_WALLS);
}
ON_SERVER_MESSAGE(G2C_GUOZHANCST_WALL_INFO, onWalls);

void onWall(const G2C_GUOZHANCST_WALL_DETAIL& message) {
  // There is room for one wall in detail; the next answer takes its place, whichever wall it is
  // about.
  siege().wall = message;
  FireEvent(CHAMPION_WALL);
}
ON_SERVER_MESSAGE(G2C_GUOZHANCST_WALL_DETAIL, onWall);

void onSingleScore(const G2C_GUOZHANCST_SINGLE_SCORE& message) {
  siege().singleScore = message.scores;
  // The scores of players and of servers share this event, so a listener can't tell from it which
  // of the two lists is new.
  FireEvent(CHAMPION_SCORES);
}
ON_SERVER_MESSAGE(G2C_GUOZHANCST_SINGLE_SCORE, onSingleScore);

void onAllScore(const G2C_GUOZHANCST_ALL_SCORE& message) {
  siege().allScore = message.scores;
  FireEvent(CHAMPION_SCORES);
}
ON_SERVER_MESSAGE(G2C_GUOZHANCST_ALL_SCORE, onAllScore);

void onArmy(const G2C_GUOZHANCST_PLAYER_ARMY& message) {
  siege().army = message;
  FireEvent(CHAMPION_ARMY);
}
ON_SERVER_MESSAGE(G2C_GUOZHANCST_PLAYER_ARMY, onArmy);

void onSiegeRecords(const G2C_GUOZHANCST_PLAYER_RECORD& message) {
  siege().records = message.records;
  FireEvent(CHAMPION_RECORDS);
}
ON_SERVER_MESSAGE(G2C_GUOZHANCST_PLAYER_RECORD, onSiegeRecords);

}  // namespace
