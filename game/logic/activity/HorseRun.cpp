/*
 * Keeps the server's news of the mount race in HorseRun and raises an event once it is stored, so
 * that listeners read the new values; the prepare message is passed on as an event alone. Whether
 * the hero is on the track is noted through Stay, from the state message.
 */
#include "game/logic/activity/HorseRun.h"

#include "game/logic/activity/Stay.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

namespace {

const Stay ON_TRACK{{"HorseRunMainFrame"}};

void onState(const G2C_RUNRUNRUN_STATE& message) {
  HorseRun& run = GetActivity<HorseRun>();
  run.state = message;
  // A choice lasts for one sign-up; kept longer, it would go on hiding the server's skillList in
  // getSkillInfo.
  if (!message.sign) run.chosen.reset();
  noteStay(ON_TRACK, message.inside);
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

void onPrepare(const G2C_RUNRUNRUN_PREPARE&) { FireEvent(HORSE_RUN_PREPARE); }
ON_SERVER_MESSAGE(G2C_RUNRUNRUN_PREPARE, onPrepare);

}  // namespace

bool HorseRun::isInside() const { return isIn(ON_TRACK); }
const HorseRace::Rider* HorseRun::self() const { return race.find(GetHeroProperty(HERO_ID)); }

std::vector<int32_t> HorseRun::getSkillInfo() const {
  // An empty choice still counts as a choice: it gives no skills, not the server's list.
  return chosen ? *chosen : state ? state->skillList : std::vector<int32_t>();
}

void HorseRun::choose(std::vector<int32_t> skills) {
  Send<C2G_RUNRUNRUN_PREPARE_INFO>({skills});
  chosen = std::move(skills);
  FireEvent(HORSE_RUN_STATE);
}
