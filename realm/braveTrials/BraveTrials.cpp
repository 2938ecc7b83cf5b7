// The run through the brave trials. What waits on a step is the same for everybody all day, so that a team meets it
// together.

#include <algorithm>

#include "realm/aims/Deeds.h"
#include "realm/braveTrials/Trials.h"
#include "realm/campaign/Campaign.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"
#include "rules/SellItemConfig.h"
#include "rules/Tables.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

constexpr int MOST_OF_A_BUFF = 3;

template <class Config>
const std::map<int, Config>& rowsOfTrials(const char* file) {
  // The static is made once for each Config, so the file named in the first call stays the one in
  // use: a Config must go with one file.
  static const auto rows = rowsBy(&Config::Id, tableRows<Config>(file));
  return rows;
}
const DragonQuestConfig& doorOf(const Trials& trials) { return trialDoors().at(trials.run.hardnum); }
// Two steps share a stage: steps 4 and 5 both ask for the door's stage plus 2.
const CampaignStage& stageOf(const Trials& trials) { return nearestStage(doorOf(trials).stage + trials.run.setp / 2); }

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

// Calls with each who runs with the hero behind the same door, whether he plays just now or not.
void visitFellows(Session& session, const std::function<void(Session&)>& visit) {
  for (const BraveMember& mate : session.part<Trials>().mates)
    visitHero(session.realm, mate.id, [&](Session& fellow) {
      const bool isBehind = fellow.part<Trials>().run.hardnum == session.part<Trials>().run.hardnum;
      if (isBehind && runsWith(fellow, session)) visit(fellow);
    });
}

// --- telling

BraveMember memberOf(Session& session, int body) {
  const G2C_DRAGON_QUEST_INFO& run = session.part<Trials>().run;
  return {heroId(session), body, run.setp, run.count, run.point, run.bossCount};
}

// The board shows the runs of other players as they are now, also while a connection is broken. Whoever has left the
// trials is not on it.
void tellTeam(Session& session) {
  const Trials& trials = session.part<Trials>();
  if (trials.mates.empty()) return;
  G2C_DRAGON_QUEST_TEAM team{{memberOf(session, 0)}};
  for (const BraveMember& mate : trials.mates) {
    // visitHero answers whether the id belongs to a player. One who has left is visited but not
    // added, while a resident, who has no run of his own, is shown from the copy in mates.
    const bool isPlayer = visitHero(session.realm, mate.id, [&](Session& fellow) {
      if (runsWith(fellow, session)) team.members.push_back(memberOf(fellow, mate.body));
    });
    if (!isPlayer) team.members.push_back(mate);
  }
  session.send(team);
}

// --- the way

void tellPoints(Session& session) {
  session.send(G2C_DRAGON_QUEST_POINT{int32_t(session.part<Bag>().money(TRIAL_POINTS))});
}

// The points are the hero's from now on, however the run has ended.
void endRun(Session& session) {
  Trials& trials = session.part<Trials>();
  // A run in which the hero never set out gives its attempt back.
  if (!trials.hasSetOut()) ++trials.left;
  // Cleared before the fellows are told, as runsWith reads it and their boards would otherwise
  // still show the hero. Clearing battle makes settleTrial disregard a battle still under way.
  trials.runs = false;
  trials.battle = 0;
  for (Session* fellow : fellowsOf(session)) tellTeam(*fellow);
  session.part<Bag>().earn(TRIAL_POINTS, trials.run.point);
  tellPoints(session);
  leaveStay(session, IN_TRIALS);
  tellTrialsLeft(session);
}

// A run ends in a battle of the hero's or of a friend's, unless the hero himself leaves it.
void finish(Session& session) {
  endRun(session);
  G2C_DRAGON_QUEST_INFO& run = session.part<Trials>().run;
  run.setp = BRAVE_OVER;
  run.currentevent = BraveEvent::READY;
  // The points are copied now, for by the time the battle is over a new run may have taken the
  // place of this one.
  whenNotFighting(session, [points = run.point](Session& player) {
    tellHero(player.realm, heroId(player), RESULT_BRAVE_POINTS, {std::to_string(points)});
  });
}

void beatBoss(Session& session) {
  constexpr int FIGHTS = 10;  // it brings as many points as these
  Trials& trials = session.part<Trials>();
  // Added before finish, which pays out run.point: with a Point of 20 the boss brings 200.
  trials.run.point += FIGHTS * doorOf(trials).Point;
  finish(session);
}

// A friend who lives here strikes the boss. Players do so themselves.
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
    // Yields 0, 1 or 2 steps, worth half a Point each, rounded down after multiplying: with a
    // Point of 15, one step brings 7 and two bring 15.
    const int steps = int(session.realm.random() % 3);
    mate.step = std::min(mate.step + steps, BRAVE_LAST_STEP);
    mate.point += steps * doorOf(trials).Point / 2;
  }
}

// Each event but the boss ends here when the hero gets past it. battle is cleared so that a fight
// still running, as when he pays a player off meanwhile, can't pass a second step.
void passStep(Session& session, int points) {
  Trials& trials = session.part<Trials>();
  trials.battle = 0;
  trials.run.point += points;
  trials.run.currentevent = BraveEvent::READY;
  ++trials.run.setp;
  followHero(session);
  tellTrials(session);
}

// Returns the key, not the position: with keys 2, 5 and 9, a lot of 7 leaves 1 and gives 5. rows
// must not be empty, or the remainder would divide by zero.
template <class Config>
int32_t oneOf(const std::map<int, Config>& rows, uint32_t lot) {
  return std::next(rows.begin(), long(lot % rows.size()))->first;
}

int32_t figureOf(int entry) { return battleTables().kinds.at(entry).model; }

void meetSomebody(Session& session) {
  // Repeats set the odds: of ten places four are MONSTER, two QUESTION, two NONE, one LAMP and one
  // PLAYER.
  static constexpr const char* EVENTS[] = {
      BraveEvent::MONSTER, BraveEvent::QUESTION, BraveEvent::LAMP,     BraveEvent::MONSTER, BraveEvent::NONE,
      BraveEvent::PLAYER,  BraveEvent::MONSTER,  BraveEvent::QUESTION, BraveEvent::NONE,    BraveEvent::MONSTER};
  Trials& trials = session.part<Trials>();
  G2C_DRAGON_QUEST_INFO& run = trials.run;
  // The seed rests on day, door and step alone: day 200, door 2 and step 5 give 20067. The event
  // takes the first lot and its details the next, so another draw in between would change what
  // waits.
  std::mt19937 lots(newLuck(uint32_t(trials.day * 100 + run.hardnum * 31 + run.setp)));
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
    // Index 1 raises attack, 2 defence, 3 speed, by a tenth for each number held: an attack of 200
    // with 2 becomes 240. The enemy must not be in the record yet; fight adds him afterwards.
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
  BattleFighter boss = bossOfTrials(trials);
  // The boss is built anew with full health for each attempt, so earlier blows come back as
  // wounds: a MaxHp of 8000 with 5000 left makes 3000.
  boss.wounds = trials.boss.MaxHp - trials.boss.durHp;
  record.right.name = battleTables().kinds.at(boss.entry).Name;
  record.right.level = boss.level;
  place(record, FIGHT_RIGHT, MIDDLE, boss);
}

void lose(Session& session) {
  Trials& trials = session.part<Trials>();
  // Comes after noteWounds in settleTrial, so that the wounds of the lost battle are forgotten too
  // and the pets start anew.
  trials.pets.clear();
  // Against the boss bossCount is the limit, so no revival is spent.
  if (trials.meets(BraveEvent::BOSS)) return;
  if (trials.run.count == 0) return finish(session);
  --trials.run.count;
  resultAfterFight(session, RESULT_BRAVE_REVIVED, {std::to_string(trials.run.count)});
}

// What one player does to the boss is done for all who run with him, but for the last blow: that is everybody's own, as
// long as he has an attempt left.
void wound(Session& session, int damage) {
  Trials& trials = session.part<Trials>();
  trials.boss.durHp = std::max(0, trials.boss.durHp - damage);
  visitFellows(session, [damage](Session& fellow) {
    G2C_DRAGON_QUEST_BOSSHP& boss = fellow.part<Trials>().boss;
    boss.durHp = std::max(1, boss.durHp - damage);
    fellow.send(boss);
  });
}

// After the hero's last attempt his friends do what they still can.
void settleBoss(Session& session, const BattleRecord& record) {
  Trials& trials = session.part<Trials>();
  // Counted down first, because the loop over the mates below tests for 0 to learn that this was
  // the last attempt.
  --trials.run.bossCount;
  // The damage is the health before less the health after: 8000 with 3000 wounds is 5000, and 4200
  // left afterwards makes 800.
  for (const BattleFighter& fighter : record.fighters)
    if (fighter.side == FIGHT_RIGHT)
      wound(session, fighter.health - fighter.wounds - healthAfter(record, fighter.combatId).first);
  followHero(session);
  for (BraveMember& mate : trials.mates)
    while (livesHere(mate.id) && trials.run.bossCount == 0 && mate.boosNum > 0 && trials.boss.durHp > 0)
      strikeBoss(trials, mate);
  if (trials.boss.durHp > 0) return;
  visitFellows(session, [](Session& fellow) {
    if (fellow.part<Trials>().run.bossCount > 0) return;
    beatBoss(fellow);
    tellTrials(fellow);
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
  // The meeting with a player is fought without earlier wounds, as fight arranges, so its own are
  // not carried on either.
  if (!trials.meets(BraveEvent::PLAYER)) noteWounds(trials.pets, record);
  // lose may finish the run, which sets currentevent to READY; a lost boss battle leaves it at
  // BOSS, so settleBoss still counts the damage.
  if (!won) lose(session);
  if (trials.meets(BraveEvent::BOSS))
    settleBoss(session, record);
  else if (won)
    return passStep(session, doorOf(trials).Point), result;
  tellTrials(session);
  return result;
}

void fight(Session& session, std::string_view event) {
  Trials& trials = session.part<Trials>();
  if (!trials.meets(event)) return;
  if (event == BraveEvent::BOSS && trials.run.bossCount == 0) return tellTrials(session);  // which says so
  BattleRecord record = musterTrial(session, event != BraveEvent::PLAYER);
  if (!hasPets(record)) return session.result(RESULT_BRAVE_NO_PETS);
  if (event == BraveEvent::MONSTER) musterEnemies(record, stageOf(trials));
  if (event == BraveEvent::PLAYER) musterPlayer(record, trials);
  if (event == BraveEvent::BOSS) musterBoss(record, trials);
  // Read before the record is moved away. trials.battle is set just when the fight really begins,
  // so a refused one leaves nothing to settle.
  const uint32_t battle = record.seed;
  if (beginFight(session, std::move(record), &settleTrial)) trials.battle = battle;
}

const Answer MONSTER(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_MONSTER&) { fight(session, "monster"); });
const Answer BOSS(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_BOSS&) { fight(session, "boss"); });

const Answer PLAYER(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_PLAYER& message) {
  if (message.index == MEETING_FIGHT) return fight(session, "player");
  // pay stands last in the condition, so no coins are taken unless a player is being met and
  // paying was chosen.
  if (session.part<Trials>().meets(BraveEvent::PLAYER) && message.index == MEETING_PAY &&
      pay(session, {.coins = TRIALS_TOLL}))
    passStep(session, 0);
});

// --- the quiet events

const Answer GO(+[](Session& session, const C2G_DRAGON_QUEST_GO&) {
  const Trials& trials = session.part<Trials>();
  if (!trials.meets(BraveEvent::READY)) return;
  if (!trials.hasSetOut()) tell(session, Deed::Trial);
  meetSomebody(session);
  tellTrials(session);
});

const Answer NONE(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_NONE&) {
  if (session.part<Trials>().meets(BraveEvent::NONE)) passStep(session, 0);
});

const Answer LAMP(+[](Session& session, const C2G_DRAGON_QUEST_EVENT_LAMP&) {
  Trials& trials = session.part<Trials>();
  if (!trials.meets(BraveEvent::LAMP)) return;
  const auto& all = rowsOfTrials<DragonQuestBuff>("BraveTrials/DragonQuestBuff.csv");
  // A copy, since entries are taken out. Once every buff stands at 3 it is empty; the choice then
  // falls on the full table, and min keeps the number at 3.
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

const Answer HEALTH(+[](Session& session, const C2G_DRAGON_QUEST_HPRP&) {
  G2C_DRAGON_QUEST_HPRP health;
  for (const WoundedPet& pet : session.part<Trials>().pets) health.pets.push_back(pet.told());
  session.send(health);
});

const Answer LEAVE(+[](Session& session, const C2G_DRAGON_QUEST_LEAVE&) {
  const Trials& trials = session.part<Trials>();
  // Without this a second message would pay again, because endRun leaves run.point as it is.
  if (!trials.runs) return;
  endRun(session);
  session.result(RESULT_BRAVE_POINTS, {std::to_string(trials.run.point)});
});

const Asked<C2G_DRAGON_QUEST_POINT> POINTS(&tellPoints);
const RegisterPurse PURSE(BRAVE_SHOP, {TRIAL_POINTS, &tellPoints});

}  // namespace

const Stay IN_TRIALS;

const std::map<int, DragonQuestConfig>& trialDoors() {
  return rowsOfTrials<DragonQuestConfig>("BraveTrials/DragonQuestConfig.csv");
}

// The stage rests on the door and the last step, not on where the hero stands, so the health taken
// from here when a run begins fits the boss that musterBoss builds later.
BattleFighter bossOfTrials(const Trials& trials) {
  constexpr int STRONG = 2, TOUGH = 4;
  const CampaignStage& stage = nearestStage(doorOf(trials).stage + BRAVE_LAST_STEP / 2);
  BattleFighter boss = fighterOf(battleTables(), doorOf(trials).boss, stage.camLevel, stage.force * STRONG).value();
  boss.health *= TOUGH;
  return boss;
}

Trials& todaysTrials(Session& session) {
  Trials& trials = session.part<Trials>();
  // While a run is on, isNewDay isn't even asked: the refill waits until the run has ended, and
  // the day that seeds meetSomebody is not touched here.
  if (!trials.runs && session.realm.isNewDay(trials.day)) trials.left = Trials::A_DAY;
  return trials;
}

// The run under way counts until it has ended: one that was broken off can be taken up again.
void tellTrialsLeft(Session& session) {
  const Trials& trials = todaysTrials(session);
  // runs adds 1 while a run is on: 2 left and one under way are told as 3.
  session.send(G2C_DRAGON_QUEST_START{trials.left + trials.runs});
}

void tellTrials(Session& session) {
  const Trials& trials = session.part<Trials>();
  session.send(trials.boss);
  session.send(trials.run);
  tellTeam(session);
  for (Session* fellow : fellowsOf(session)) tellTeam(*fellow);
}

}  // namespace realm
