// Who sets out through which door of the brave trials, alone or with friends.

#include "realm/braveTrials/Trials.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"

namespace realm {
namespace {

constexpr int REVIVALS = 3, BOSS_ATTEMPTS = 3;

void join(Trials& trials, const std::vector<Person>& mates) {
  for (const Person& mate : mates)
    trials.mates.push_back({mate.roleId, mate.body, trials.run.setp, REVIVALS, 0, BOSS_ATTEMPTS});
}

bool enterTrials(Session& session) {
  if (!enterStay(session, IN_TRIALS)) return false;
  borrowLineup(session, BattleQueueType::Campaign);
  return true;
}

// A run that was broken off goes on where it stood, and friends come to the hero there.
bool begin(Session& session, int door, const std::vector<Person>& mates) {
  Trials& trials = todaysTrials(session);
  if (trials.runs) {
    if (!enterTrials(session)) return false;
    if (trials.mates.empty()) join(trials, mates);
    if (door != trials.run.hardnum) session.result(RESULT_BRAVE_GOES_ON, {std::to_string(trials.run.hardnum)});
    return true;
  }
  const DragonQuestConfig* config = valueAt(trialDoors(), door);
  if (!config || session.part<Hero>().level < config->Level) return false;
  if (trials.left <= 0) return session.result(RESULT_BRAVE_NO_RUN), false;
  if (!enterTrials(session)) return false;
  --trials.left;
  trials.runs = true;
  trials.run = {.count = REVIVALS, .bossCount = BOSS_ATTEMPTS, .hardnum = door};
  trials.pets.clear();
  trials.mates.clear();
  join(trials, mates);
  trials.boss.durHp = trials.boss.MaxHp = bossOfTrials(trials).health;
  return true;
}

const Asked<C2G_DRAGON_QUEST_QUERY> QUERY(&tellTrialsLeft);

const Answer ALONE(+[](Session& session, const C2G_DRAGON_QUEST_SELECT& message) {
  if (begin(session, message.index, {})) tellTrials(session);
});

bool runsBehind(Session& player, int door) {
  return isIn(player, IN_TRIALS) && player.part<Trials>().runs && player.part<Trials>().run.hardnum == door;
}

// From here on both run together, whoever had set out before.
void accompany(Session& session, Session& mate) {
  for (const auto& [one, other] : {std::pair(&session, &mate), std::pair(&mate, &session)}) {
    Trials& trials = one->part<Trials>();
    const int64_t id = heroId(*other);
    if (!findBy(trials.mates, &BraveMember::id, id)) join(trials, {*personOf(session.realm, id)});
  }
}

// Those who live here come along, and so do the others who run behind the same door already.
void setOutTogether(Session& session, int door) {
  std::vector<Person> residents = matesOf(session);
  std::erase_if(residents, [](const Person& mate) { return !livesHere(mate.roleId); });
  if (!begin(session, door, residents)) return;
  for (const Person& mate : matesOf(session)) {
    Session* player = sessionOf(session.realm, mate.roleId);
    if (!player || !runsBehind(*player, session.part<Trials>().run.hardnum)) continue;
    accompany(session, *player);
    player->result(RESULT_BRAVE_TOGETHER, {session.part<Hero>().name});
  }
  tellTrials(session);
  session.send(G2C_DRAGON_QUEST_TEAM_BEGIN{});
}

// The door behind which the hero's captain runs; 0: the captain is elsewhere, or nobody leads the hero.
int doorAhead(Session& session) {
  Session* captain = captainOf(session);
  return captain && isIn(*captain, IN_TRIALS) ? captain->part<Trials>().run.hardnum : 0;
}

// 0 when he can follow his captain through that door.
int refusalBehind(Session& session) {
  const Trials& trials = todaysTrials(session);
  const DragonQuestConfig* door = valueAt(trialDoors(), doorAhead(session));
  if (!door) return 0;
  if (trials.runs) return trials.run.hardnum == door->Id ? 0 : RESULT_BRAVE_OTHER_DOOR;
  if (session.part<Hero>().level < door->Level) return RESULT_BRAVE_LEVEL;
  return trials.left > 0 ? 0 : RESULT_BRAVE_NO_RUN;
}

// Whoever has chosen no door goes through that of his captain.
const Answer TOGETHER(+[](Session& session, const C2G_DRAGON_QUEST_TEAM_SELECT& message) {
  const Trials& trials = session.part<Trials>();
  const int ahead = doorAhead(session), chosen = message.index ? message.index : ahead;
  const int door = trials.runs ? trials.run.hardnum : chosen;
  if (matesOf(session).empty()) return session.result(RESULT_BRAVE_NO_TEAM);
  if (door == 0) return session.result(RESULT_BRAVE_NO_DOOR);
  if (captainOf(session) && ahead != door) return session.result(RESULT_TEAM_NOT_CAPTAIN);
  if (const int refusal = refusalBehind(session)) return session.result(refusal);
  setOutTogether(session, chosen);
  if (isIn(session, IN_TRIALS)) callAfter(session, ConfigTeamStatus::ACTIVITY_TRIALS);
});

const RegisterTeamActivity FRIENDS({.state = ConfigTeamStatus::ACTIVITY_TRIALS,
                                    .room = &IN_TRIALS,
                                    .queue = BattleQueueType::Campaign,
                                    .reached = [](Session&) { return 0; },
                                    .begin = [](Session& session) { setOutTogether(session, doorAhead(session)); },
                                    .refusal = &refusalBehind,
                                    .place =
                                        [](Session& captain) { return TeamPlace{captain.part<Trials>().run.hardnum}; },
                                    .gathers = Gathering::NOWHERE});

}  // namespace
}  // namespace realm
