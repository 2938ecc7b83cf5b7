// The run through the brave trials. What waits on a step is the same for everybody all day, so that a team meets it
// together.

#include "game/net/BraveTrials.h"

#include <algorithm>

#include "realm/aims/Deeds.h"
#include "realm/campaign/Campaign.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/fight/Wounds.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"
#include "rules/BraveTrials.h"
#include "rules/SellItemConfig.h"
#include "rules/Tables.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

constexpr int RUNS_A_DAY = 3, REVIVALS = 3, BOSS_ATTEMPTS = 3, MOST_OF_A_BUFF = 3, TOLL = 5000;

struct Trials {
  static constexpr auto NAME = "braveTrials";
  int64_t day = 0;
  int32_t left = RUNS_A_DAY;
  bool runs = false;
  G2C_DRAGON_QUEST_INFO run;
  std::vector<BraveMember> mates;
  G2C_DRAGON_QUEST_BOSSHP boss;
  Wounds pets;          // those that have fought
  uint32_t battle = 0;  // the seed of the one that decides about this step
  FIELDS(day, left, runs, run, mates, boss, pets, battle)

  bool meets(std::string_view event) const { return runs && run.currentevent == event; }
  bool hasSetOut() const { return run.setp > 1 || run.currentevent != BraveEvent::READY; }
};

// He fights with the campaign's lineup, and has it back as it was. A run that he leaves for something else waits for
// him.
const Stay IN_TRIALS;

template <class Config>
const std::map<int, Config>& rowsOfTrials(const char* file) {
  static const auto rows = rowsBy(&Config::Id, tableRows<Config>(file));
  return rows;
}
const std::map<int, DragonQuestConfig>& doors() {
  return rowsOfTrials<DragonQuestConfig>("BraveTrials/DragonQuestConfig.csv");
}
const DragonQuestConfig& doorOf(const Trials& trials) { return doors().at(trials.run.hardnum); }
const CampaignStage& stageOf(const Trials& trials) { return nearestStage(doorOf(trials).stage + trials.run.setp / 2); }

BattleFighter bossOf(const Trials& trials) {
  constexpr int STRONG = 2, TOUGH = 4;
  const CampaignStage& stage = nearestStage(doorOf(trials).stage + BRAVE_LAST_STEP / 2);
  BattleFighter boss = fighterOf(battleTables(), doorOf(trials).boss, stage.camLevel, stage.force * STRONG).value();
  boss.health *= TOUGH;
  return boss;
}

// Whether the two run together, each through a run of his own.
bool runsWith(Session& fellow, Session& session) {
  const Trials& his = fellow.part<Trials>();
  return his.runs && findBy(his.mates, &BraveMember::id, heroId(session));
}
std::vector<Session*> fellowsOf(Session& session) {
  std::vector<Session*> fellows;
  for (const BraveMember& mate : session.part<Trials>().mates)
    if (Session* player = sessionOf(session.realm, mate.id); player && runsWith(*player, session))
      fellows.push_back(player);
  return fellows;
}

// --- telling

BraveMember memberOf(Session& session, int body) {
  const G2C_DRAGON_QUEST_INFO& run = session.part<Trials>().run;
  return {heroId(session), body, run.setp, run.count, run.point, run.bossCount};
}

// Of players the board shows what their runs are now, also while a connection is broken. Whoever has left is gone.
void tellTeam(Session& session) {
  const Trials& trials = session.part<Trials>();
  if (trials.mates.empty()) return;
  G2C_DRAGON_QUEST_TEAM team{{memberOf(session, 0)}};
  for (const BraveMember& mate : trials.mates) {
    const bool isPlayer = visitHero(session.realm, mate.id, [&](Session& fellow) {
      if (runsWith(fellow, session)) team.members.push_back(memberOf(fellow, mate.body));
    });
    if (!isPlayer) team.members.push_back(mate);
  }
  session.send(team);
}

void tellRun(Session& session) {
  const Trials& trials = session.part<Trials>();
  session.send(trials.boss);
  session.send(trials.run);
  tellTeam(session);
  for (Session* fellow : fellowsOf(session)) tellTeam(*fellow);
}

Trials& todaysTrials(Session& session) {
  Trials& trials = session.part<Trials>();
  if (!trials.runs && session.realm.isNewDay(trials.day)) trials.left = RUNS_A_DAY;
  return trials;
}

// The run under way counts until it has ended: one that was broken off can be taken up again.
void tellRunsLeft(Session& session) {
  const Trials& trials = todaysTrials(session);
  session.send(G2C_DRAGON_QUEST_START{trials.left + trials.runs});
}

// --- the way

void tellPoints(Session& session) {
  session.send(G2C_DRAGON_QUEST_POINT{int32_t(session.part<Bag>().money(TRIAL_POINTS))});
}

// The points are the hero's from now on, however the run has ended.
void endRun(Session& session) {
  Trials& trials = session.part<Trials>();
  if (!trials.hasSetOut()) ++trials.left;
  trials.runs = false;
  trials.battle = 0;
  for (Session* fellow : fellowsOf(session)) tellTeam(*fellow);
  session.part<Bag>().earn(TRIAL_POINTS, trials.run.point);
  tellPoints(session);
  leaveStay(session, IN_TRIALS);
  tellRunsLeft(session);
}

// Every way to the end but the hero's own wish lies in a battle: his own, or that of a friend.
void finish(Session& session) {
  endRun(session);
  G2C_DRAGON_QUEST_INFO& run = session.part<Trials>().run;
  run.setp = BRAVE_OVER;
  run.currentevent = BraveEvent::READY;
  const auto tell = [points = run.point](Session& player) {
    tellHero(player.realm, heroId(player), RESULT_BRAVE_POINTS, {std::to_string(points)});
  };
  isFighting(session) ? afterFight(session).push_back(tell) : tell(session);
}

void beatBoss(Session& session) {
  constexpr int FIGHTS = 10;  // that it is worth
  Trials& trials = session.part<Trials>();
  trials.run.point += FIGHTS * doorOf(trials).Point;
  finish(session);
}

// A friend who lives here; players strike it themselves.
void strikeBoss(Trials& trials, BraveMember& mate) {
  constexpr int PARTS = 8;  // of the boss's health, that one attempt of a friend takes
  if (mate.boosNum <= 0 || trials.boss.durHp <= 0) return;
  --mate.boosNum;
  trials.boss.durHp = std::max(0, trials.boss.durHp - trials.boss.MaxHp / PARTS);
}

// Members who live here walk on when the hero does, now and then two steps at once.
void followHero(Session& session) {
  Trials& trials = session.part<Trials>();
  for (BraveMember& mate : trials.mates) {
    if (!livesHere(mate.id)) continue;
    if (mate.step >= BRAVE_LAST_STEP) {
      strikeBoss(trials, mate);
      continue;
    }
    const int steps = int(session.realm.random() % 3);
    mate.step = std::min(mate.step + steps, BRAVE_LAST_STEP);
    mate.point += steps * doorOf(trials).Point / 2;
  }
}

void passStep(Session& session, int points) {
  Trials& trials = session.part<Trials>();
  trials.battle = 0;
  trials.run.point += points;
  trials.run.currentevent = BraveEvent::READY;
  ++trials.run.setp;
  followHero(session);
  tellRun(session);
}

template <class Config>
int32_t oneOf(const std::map<int, Config>& rows, uint32_t lot) {
  return std::next(rows.begin(), long(lot % rows.size()))->first;
}

int32_t figureOf(int entry) { return battleTables().kinds.at(entry).model; }

void meetSomebody(Session& session) {
  static constexpr const char* EVENTS[] = {
      BraveEvent::MONSTER, BraveEvent::QUESTION, BraveEvent::LAMP,     BraveEvent::MONSTER, BraveEvent::NONE,
      BraveEvent::PLAYER,  BraveEvent::MONSTER,  BraveEvent::QUESTION, BraveEvent::NONE,    BraveEvent::MONSTER};
  Trials& trials = session.part<Trials>();
  G2C_DRAGON_QUEST_INFO& run = trials.run;
  std::mt19937 lots(uint32_t(trials.day * 100 + run.hardnum * 31 + run.setp));
  run.currentevent = run.setp == BRAVE_LAST_STEP ? BraveEvent::BOSS : EVENTS[lots() % std::size(EVENTS)];
  if (trials.meets(BraveEvent::NONE))
    run.eventInfo = oneOf(rowsOfTrials<DragonQuestNoneConfig>("BraveTrials/DragonQuestNoneConfig.csv"), lots());
  if (trials.meets(BraveEvent::QUESTION))
    run.eventInfo = oneOf(rowsOfTrials<DragonQuestQuestion>("BraveTrials/DragonQuestQuestion.csv"), lots());
  if (trials.meets(BraveEvent::BOSS)) run.eventInfo = figureOf(doorOf(trials).boss);
  if (trials.meets(BraveEvent::MONSTER)) {
    const auto& enemies = stageOf(trials).enemy;
    run.eventInfo = figureOf(*std::ranges::find_if(enemies, [](int entry) { return entry != 0; }));
  }
  if (trials.meets(BraveEvent::PLAYER)) {
    const Person& person = anyResident(session.realm, lots());
    run.eventInfo = int32_t(person.roleId);
    run.player = {person.body, person.roleName, stageOf(trials).force * int(PET_COUNT)};
  }
}

// --- battles

BattleRecord musterTrial(Session& session, bool wounded) {
  BattleRecord record = musterHero(session, FIGHT_TYPE_DRAGONQUEST, BattleQueueType::Campaign);
  const Trials& trials = session.part<Trials>();
  if (wounded) bringWounds(record, trials.pets);
  for (BattleFighter& fighter : record.fighters) {
    int32_t* const lit[] = {&fighter.attack, &fighter.defence, &fighter.speed};
    for (const BraveBuff& buff : trials.run.state)
      if (buff.index >= 1 && buff.index <= std::ssize(lit))
        *lit[buff.index - 1] += *lit[buff.index - 1] * buff.number / 10;
  }
  return record;
}

void musterPlayer(BattleRecord& record, const Trials& trials) {
  const Person& person = residentsAtFirst().at(trials.run.eventInfo);
  const CampaignStage& stage = stageOf(trials);
  musterPerson(record, FIGHT_RIGHT, person, stage.camLevel, stage.force);
  record.right.power = trials.run.player.power;
}

void musterBoss(BattleRecord& record, const Trials& trials) {
  constexpr int MIDDLE = 2;
  BattleFighter boss = bossOf(trials);
  boss.wounds = trials.boss.MaxHp - trials.boss.durHp;
  record.right.name = battleTables().kinds.at(boss.entry).Name;
  record.right.level = boss.level;
  place(record, FIGHT_RIGHT, MIDDLE, boss);
}

void lose(Session& session) {
  Trials& trials = session.part<Trials>();
  trials.pets.clear();
  if (trials.meets(BraveEvent::BOSS)) return;
  if (trials.run.count == 0) return finish(session);
  afterFight(session).push_back(
      [left = --trials.run.count](Session& s) { s.result(RESULT_BRAVE_REVIVED, {std::to_string(left)}); });
}

// What one player does to the boss is done for all who run with him, but for the last blow: that is everybody's own, as
// long as he has an attempt left.
void wound(Session& session, int damage) {
  Trials& trials = session.part<Trials>();
  trials.boss.durHp = std::max(0, trials.boss.durHp - damage);
  for (Session* fellow : fellowsOf(session)) {
    Trials& his = fellow->part<Trials>();
    if (his.run.hardnum != trials.run.hardnum) continue;
    his.boss.durHp = std::max(1, his.boss.durHp - damage);
    fellow->send(his.boss);
  }
}

// After the hero's last attempt his friends do what they still can.
void settleBoss(Session& session, const BattleRecord& record) {
  Trials& trials = session.part<Trials>();
  --trials.run.bossCount;
  for (const BattleFighter& fighter : record.fighters)
    if (fighter.side == FIGHT_RIGHT)
      wound(session, fighter.health - fighter.wounds - healthAfter(record, fighter.combatId).first);
  followHero(session);
  for (BraveMember& mate : trials.mates)
    while (livesHere(mate.id) && trials.run.bossCount == 0 && mate.boosNum > 0 && trials.boss.durHp > 0)
      strikeBoss(trials, mate);
  if (trials.boss.durHp > 0) return;
  for (const BraveMember& mate : trials.mates)  // also those who are away
    visitHero(session.realm, mate.id, [&](Session& fellow) {
      const Trials& his = fellow.part<Trials>();
      if (!runsWith(fellow, session) || his.run.hardnum != trials.run.hardnum || his.run.bossCount > 0) return;
      beatBoss(fellow);
      tellRun(fellow);
    });
  beatBoss(session);
}

FightResult settleTrial(Session& session, const BattleRecord& record) {
  FightResult result;
  Trials& trials = session.part<Trials>();
  if (std::exchange(trials.battle, 0) != record.seed) return result;  // the hero has left that step meanwhile
  const bool won = record.winner() == FIGHT_LEFT;
  if (won) {
    const int coins = stageOf(trials).funds;
    session.part<Bag>().earn(COINS, coins);
    result.commonList.star = starsOf(record);
    result.commonList.funds = coins;
  }
  if (!trials.meets(BraveEvent::PLAYER)) noteWounds(trials.pets, record);
  if (!won) lose(session);
  if (trials.meets(BraveEvent::BOSS))
    settleBoss(session, record);
  else if (won)
    return passStep(session, doorOf(trials).Point), result;
  tellRun(session);
  return result;
}

void fight(Session& session, std::string_view event) {
  Trials& trials = session.part<Trials>();
  if (!trials.meets(event)) return;
  if (event == BraveEvent::BOSS && trials.run.bossCount == 0) return tellRun(session);  // which says so
  BattleRecord record = musterTrial(session, event != BraveEvent::PLAYER);
  if (!hasPets(record)) return session.result(RESULT_BRAVE_NO_PETS);
  if (event == BraveEvent::MONSTER) musterEnemies(record, stageOf(trials));
  if (event == BraveEvent::PLAYER) musterPlayer(record, trials);
  if (event == BraveEvent::BOSS) musterBoss(record, trials);
  const uint32_t battle = record.seed;
  if (beginFight(session, std::move(record), &settleTrial)) trials.battle = battle;
}

const Answer MONSTER(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_MONSTER&) { fight(session, "monster"); });
const Answer BOSS(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_BOSS&) { fight(session, "boss"); });

const Answer PLAYER(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_PLAYER& message) {
  if (message.index == MEETING_FIGHT) return fight(session, "player");
  if (session.part<Trials>().meets(BraveEvent::PLAYER) && message.index == MEETING_PAY && pay(session, {.coins = TOLL}))
    passStep(session, 0);
});

// --- the quiet events

const Answer GO(+[](Session& session, const C2G_DRAGON_QUEST_GO&) {
  const Trials& trials = session.part<Trials>();
  if (!trials.meets(BraveEvent::READY)) return;
  if (!trials.hasSetOut()) tell(session, Deed::Trial);
  meetSomebody(session);
  tellRun(session);
});

const Answer NONE(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_NONE&) {
  if (session.part<Trials>().meets(BraveEvent::NONE)) passStep(session, 0);
});

const Answer LAMP(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_LAMP&) {
  Trials& trials = session.part<Trials>();
  if (!trials.meets(BraveEvent::LAMP)) return;
  const auto& all = rowsOfTrials<DragonQuestBuff>("BraveTrials/DragonQuestBuff.csv");
  auto lacking = all;  // without those of which more would do nothing
  for (const BraveBuff& held : trials.run.state)
    if (held.number >= MOST_OF_A_BUFF) lacking.erase(held.index);
  const int32_t given = oneOf(lacking.empty() ? all : lacking, session.realm.random());
  if (BraveBuff* held = findBy(trials.run.state, &BraveBuff::index, given))
    held->number = std::min(held->number + 1, MOST_OF_A_BUFF);
  else
    trials.run.state.push_back({given, 1});
  session.send(G2C_DRAGON_QUEST_EVENT{"lamp", given});
  passStep(session, 0);
});

const Answer QUESTION(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_QUESTION& message) {
  const Trials& trials = session.part<Trials>();
  if (!trials.meets(BraveEvent::QUESTION) || message.index < 1 || message.index > 2) return;
  const auto& question =
      rowsOfTrials<DragonQuestQuestion>("BraveTrials/DragonQuestQuestion.csv").at(trials.run.eventInfo);
  const bool right = question.right == message.index;
  session.send(G2C_DRAGON_QUEST_EVENT{"answer", right});
  passStep(session, right ? doorOf(trials).Point : 0);
});

// --- before a run and after it

void join(Trials& trials, const std::vector<Person>& mates) {
  for (const Person& mate : mates)
    trials.mates.push_back({mate.roleId, mate.body, trials.run.setp, REVIVALS, 0, BOSS_ATTEMPTS});
}

bool enterTrials(Session& session) {
  if (!enterStay(session, IN_TRIALS)) return false;
  borrowLineup(session, BattleQueueType::Campaign);
  return true;
}

// A run that was broken off goes on where it stood, and friends come to him there.
bool begin(Session& session, int door, const std::vector<Person>& mates) {
  Trials& trials = todaysTrials(session);
  if (trials.runs) {
    if (!enterTrials(session)) return false;
    if (trials.mates.empty()) join(trials, mates);
    if (door != trials.run.hardnum) session.result(RESULT_BRAVE_GOES_ON, {std::to_string(trials.run.hardnum)});
    return true;
  }
  const DragonQuestConfig* config = valueAt(doors(), door);
  if (!config || session.part<Hero>().level < config->Level) return false;
  if (trials.left <= 0) return session.result(RESULT_BRAVE_NO_RUN), false;
  if (!enterTrials(session)) return false;
  --trials.left;
  trials.runs = true;
  trials.run = {.count = REVIVALS, .bossCount = BOSS_ATTEMPTS, .hardnum = door};
  trials.pets.clear();
  trials.mates.clear();
  join(trials, mates);
  trials.boss.durHp = trials.boss.MaxHp = bossOf(trials).health;
  return true;
}

const Asked<C2G_DRAGON_QUEST_QUERY> QUERY(&tellRunsLeft);

const Answer ALONE(+[](Session& session, const C2G_DRAGON_QUEST_SELECT& message) {
  if (begin(session, message.index, {})) tellRun(session);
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
  tellRun(session);
  session.send(G2C_DRAGON_QUEST_TEAM_BEGIN{});
}

// Behind which his captain runs; 0: he is elsewhere, or nobody leads the hero.
int doorAhead(Session& session) {
  Session* captain = captainOf(session);
  return captain && isIn(*captain, IN_TRIALS) ? captain->part<Trials>().run.hardnum : 0;
}

const Answer TOGETHER(+[](Session& session, const C2G_DRAGON_QUEST_TEAM_SELECT& message) {
  const Trials& trials = session.part<Trials>();
  const int door = trials.runs ? trials.run.hardnum : message.index;
  if (matesOf(session).empty()) return session.result(RESULT_BRAVE_NO_TEAM);
  if (door == 0) return session.result(RESULT_BRAVE_NO_DOOR);
  if (captainOf(session) && doorAhead(session) != door) return session.result(RESULT_TEAM_NOT_CAPTAIN);
  setOutTogether(session, message.index);
  if (isIn(session, IN_TRIALS)) callAfter(session, ConfigTeamStatus::ACTIVITY_TRIALS);
});

// 0 when he can follow his captain through that door.
int refusalBehind(Session& session) {
  const Trials& trials = todaysTrials(session);
  const DragonQuestConfig* door = valueAt(doors(), doorAhead(session));
  if (!door) return 0;
  if (trials.runs) return trials.run.hardnum == door->Id ? 0 : RESULT_BRAVE_OTHER_DOOR;
  if (session.part<Hero>().level < door->Level) return RESULT_BRAVE_LEVEL;
  return trials.left > 0 ? 0 : RESULT_BRAVE_NO_RUN;
}
const RegisterTeamActivity FRIENDS({.state = ConfigTeamStatus::ACTIVITY_TRIALS,
                                    .room = &IN_TRIALS,
                                    .queue = BattleQueueType::Campaign,
                                    .reached = [](Session&) { return 0; },
                                    .begin = [](Session& session) { setOutTogether(session, doorAhead(session)); },
                                    .refusal = &refusalBehind,
                                    .place =
                                        [](Session& captain) { return TeamPlace{captain.part<Trials>().run.hardnum}; },
                                    .gathers = Gathering::NOWHERE});

const Answer HEALTH(+[](Session& session, const C2G_DRAGON_QUEST_HPRP&) {
  G2C_DRAGON_QUEST_HPRP health;
  for (const WoundedPet& pet : session.part<Trials>().pets) health.pets.push_back(pet.told());
  session.send(health);
});

const Answer LEAVE(+[](Session& session, const C2G_DRAGON_QUEST_LEAVE&) {
  const Trials& trials = session.part<Trials>();
  if (!trials.runs) return;
  endRun(session);
  session.result(RESULT_BRAVE_POINTS, {std::to_string(trials.run.point)});
});

const Asked<C2G_DRAGON_QUEST_POINT> POINTS(&tellPoints);
const RegisterPurse PURSE(BRAVE_SHOP, {TRIAL_POINTS, &tellPoints});

}  // namespace
}  // namespace realm
