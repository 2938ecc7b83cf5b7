#include "game/logic/activity/HorseRun.h"

#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onState(const G2C_RUNRUNRUN_STATE& message) {
  GetActivity<HorseRun>().state = message;
  FireEvent(HORSE_RUN_STATE);
}
ON_SERVER_MESSAGE(G2C_RUNRUNRUN_STATE, onState);

void onMatch(const G2C_RUNRUNRUN_MATCH& message) {
  GetActivity<HorseRun>().race = message.race;
  FireEvent(HORSE_RUN_MATCH);
}
ON_SERVER_MESSAGE(G2C_RUNRUNRUN_MATCH, onMatch);

void onRank(const G2C_RUNRUNRUN_RANK& message) {
  GetActivity<HorseRun>().ranks = message.racers;
  FireEvent(HORSE_RUN_RANK);
}
ON_SERVER_MESSAGE(G2C_RUNRUNRUN_RANK, onRank);

void onScore(const G2C_RUNRUNRUN_SCORE& message) {
  GetActivity<HorseRun>().score = message.score;
  FireEvent(HORSE_RUN_SCORE);
}
ON_SERVER_MESSAGE(G2C_RUNRUNRUN_SCORE, onScore);

ON_SERVER_MESSAGE(G2C_RUNRUNRUN_PREPARE, announce<HORSE_RUN_PREPARE>);

}  // namespace

const HorseRace::Rider* HorseRun::self() const { return race.find(GetHeroProperty(HERO_ID)); }
