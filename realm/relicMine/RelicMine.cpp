// The relic mines: heroes take them, are robbed of them, and get what they have yielded by mail.

#include "game/net/RelicMine.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Every.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/fight/Fight.h"
#include "realm/item/Prizes.h"
#include "realm/legion/LegionHall.h"
#include "realm/lineup/Lineups.h"
#include "realm/mail/Mail.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/relicMine/Holders.h"
#include "realm/relicMine/Raids.h"
#include "realm/relicMine/RelicCalls.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

using op = opRelicExploreConfig;

struct RelicDay {
  static constexpr auto NAME = "relicDay";
  int64_t day = 0;
  FIELDS(day)
};

// When the hero took his first mine.
struct Miner {
  static constexpr auto NAME = "relicMiner";
  int64_t since = 0;  // 0: he has taken none yet, or only while an earlier version did not note it
  FIELDS(since)
};
const Corrected SINCE(+[](Miner& own, int64_t now) { noLater(own.since, now); });

// The fight that the hero has begun for a mine.
struct Attack {
  RelicHold against;
  int produceType = 1;
  int64_t until = 0;                     // the mine is locked for him
  std::vector<int64_t> team, defenders;  // in the order of the fight
  std::vector<int64_t> callers;          // friends for whom he chases the thief, if any
};

RelicHold holdOf(Session& session) { return relicHoldOf(session.realm, heroId(session)); }

int attacksOf(Session& session) {
  engine::Value& count = session.part<Hero>().saveRecord.names()[RELIC_MINE_COUNT];
  if (session.realm.isNewDay(session.part<RelicDay>().day)) count = 0;
  return int(count.whole());
}

// --- the hero attacks

std::vector<FightResult::Player> playersOf(Realm& realm, const std::vector<int64_t>& ids) {
  std::vector<FightResult::Player> players;
  for (const int64_t id : ids)
    if (const auto person = personOf(realm, id))
      players.push_back({person->roleId, person->roleName, person->body, person->level, person->combateForce, 0});
  return players;
}
std::vector<int64_t> withMates(Realm& realm, int64_t player) {
  std::vector<int64_t> all{player};
  for (const RelicTroop& mate : helpersOf(realm, player)) all.push_back(mate.leader.roleId);
  return all;
}

void unlock(Realm& realm, const RelicPlace& place) {
  std::erase_if(relicMines(realm).locks, [&](const RelicMines::Lock& lock) { return lock.place == place; });
}

// The reward for winning a mine back in time. After that no other loss of the day is worth anything, or two friends
// could take one mine from each other for the reward.
std::vector<Prize> avenge(Session& session, const RelicPlace& place) {
  std::vector<LostRelic> losses = relicLossesOf(session);
  const auto lost = std::ranges::find(losses, place, &LostRelic::place);
  if (lost == losses.end()) return {};
  const bool isPaid = lost->prize == 1 && lost->avengeUntil() >= session.realm.now();
  const RelicOutput* output = getRelicConfigByTypeAndLv(lost->relicType, session.part<Hero>().level);
  losses.erase(lost);
  if (isPaid) {
    session.part<RelicRevenge>().day = session.realm.today();
    for (LostRelic& other : losses) other.prize = 0;
  }
  keepRelicLosses(session, losses);
  return isPaid && output ? output->rivalPrize : std::vector<Prize>();
}

// In his first week with mines nobody comes who could rob him.
bool isSought(Session& session) {
  const int64_t now = session.realm.now();
  int64_t& since = session.part<Miner>().since;
  const RelicMines& mines = relicMines(session.realm);
  const bool hadOne = findBy(mines.holds, &RelicHold::who, heroId(session)) ||
                      findBy(mines.served, &RelicMines::Served::who, heroId(session));
  if (!since) since = hadOne ? session.part<Hero>().createTime : now;
  return now - since >= WEEK;
}

// Whoever has only helped a friend does not stay.
void take(Session& session, const Attack& attack, RelicForces forces) {
  Realm& realm = session.realm;
  const int64_t now = realm.now(), self = heroId(session);
  const RelicPlace& place = attack.against.place;
  const bool isToBeSought = attack.callers.empty() && isSought(session);  // before he is noted as its robber
  if (const RelicHold old = relicHoldAt(realm, place, now); !old.account.empty())
    robRelic(realm, old, heroOf(realm, session.name), forces, attack.produceType, now);
  if (!attack.callers.empty()) return occupyRelic(realm, {.place = place, .since = now, .until = now});
  const Legion* legion = foughtFor(session).legion;
  RelicHold hold{.place = place,
                 .who = self,
                 .produceType = attack.produceType,
                 .since = now,
                 .until = now + lastsIn(place),
                 .account = session.name,
                 .legion = legion ? legion->Id : 0,
                 .isSought = isToBeSought};
  hold.nextRaid = nextRelicRaid(hold, now);
  occupyRelic(realm, hold);
}

// Whoever lets his battle wait for longer than the mine is locked has not beaten those who came since.
bool hasChangedHands(Realm& realm, const Attack& attack) {
  const RelicHold& old = attack.against;
  const RelicHold hold = relicHoldAt(realm, old.place, realm.now());
  return realm.now() >= attack.until && hold.who && (hold.who != old.who || hold.since != old.since);
}

FightResult settleMineFight(Session& session, const BattleRecord& record, const Attack& attack) {
  Realm& realm = session.realm;
  const RelicPlace place = attack.against.place;
  const bool isLate = hasChangedHands(realm, attack), won = record.winner() == FIGHT_LEFT && !isLate;
  FightResult result;
  result.relicFightInfo.isPvP = attack.against.who != 0;
  result.relicFightInfo.guard = relicGuard(relicTypeAt(place.relicID));
  result.relicFightInfo.leftTeam = playersOf(realm, attack.team);
  result.relicFightInfo.rightTeam = playersOf(realm, attack.defenders);
  if (realm.now() < attack.until) unlock(realm, place);
  if (won) {
    take(session, attack, {record.left.power, record.right.power});
    tellAllOfRelic(realm, place, &session);
    for (const int64_t caller : attack.callers) {
      tellRelicHelped(realm, caller, session.part<Hero>().name);
      resultAfterFight(session, RESULT_RELIC_FREED, {personOf(realm, caller)->roleName});
    }
    awardAfterFight(session, avenge(session, place));
  } else if (const std::string& holder = attack.against.account; !isLate && !holder.empty()) {
    tellHolder(realm, holder,
               [name = session.part<Hero>().name](Session& player) { player.result(RESULT_RELIC_HELD, {name}); });
  }
  const bool isTold = won || record.type == FIGHT_TYPE_RELIC;  // by a screen of its own
  afterFight(session).push_back([place, isLate, isTold](Session& player) {
    if (isLate || !isTold) player.result(isLate ? RESULT_RELIC_TOO_LATE : RESULT_RELIC_DRIVEN_OFF);
    tellRelic(player, place);
    tellOwnRelic(player);
  });
  return result;
}

// The hero and as many companions as he has, each once. Anything else means him alone.
std::vector<int32_t> orderOf(std::vector<int32_t> wanted, size_t mates) {
  std::vector<int32_t> sorted = wanted;
  std::ranges::sort(sorted);
  const bool isOnce = std::ranges::adjacent_find(sorted) == sorted.end();
  const bool isKnown = !sorted.empty() && sorted.front() == 0 && sorted.back() <= int(mates);
  return isOnce && isKnown ? wanted : std::vector{0};
}

const FightCost AN_ATTACK(
    "relicMine", +[](Session& session, int count) {
      engine::Value& attacks = session.part<Hero>().saveRecord.names()[RELIC_MINE_COUNT];
      attacks = attacks.whole() + count;
    });

// Whoever holds a mine may always leave it.
const Gated<C2G_RELIC_MINE_AREA, C2G_RELIC_MINE_INFO, C2G_RELIC_MINE_PLAYER, C2G_RELIC_MINE_FIGHT,
            C2G_RELIC_MINE_DEFENCE, C2G_RELIC_MINE_HELP, C2G_RELIC_MINE_RANK, C2G_RELIC_MINE_FACT_TIME,
            C2G_RELIC_MINE_FACT_TIME_INFO>
    GATE(op::function);

// Why the hero may not attack that mine now; 0: he may.
int refusalOf(Session& session, const RelicHold& hold) {
  if (attacksOf(session) >= op::FightCount) return RESULT_RELIC_TIRED;
  if (hold.who && relicSafeUntil(hold.produceType, hold.since) > session.realm.now()) return RESULT_RELIC_PROTECTED;
  if (holdOf(session).who) return RESULT_RELIC_HOLDS_ONE;
  if (relicRecord(session, hold.place).lockState > 0) return RESULT_RELIC_LOCKED;
  CombatTeams::Team* team = combatTeamOf(session.realm, heroId(session));
  return hold.who && team && team->member(hold.who) ? RESULT_RELIC_COMPANION : 0;
}

const Answer FIGHT(+[](Session& session, const C2G_RELIC_MINE_FIGHT& message) {
  Realm& realm = session.realm;
  const RelicPlace& place = message.place;
  if (!isRelicPlace(place) || !isRelicProduce(relicTypeAt(place.relicID), message.produceType)) return;
  catchUpWithRelics(realm);
  const int64_t now = realm.now(), self = heroId(session);
  const RelicHold hold = relicHoldAt(realm, place, now);
  if (const int refusal = refusalOf(session, hold)) {
    tellRelic(session, place);  // it is not as he has seen it
    return session.result(refusal);
  }
  const std::vector<RelicTroop> mates = helpersOf(realm, self);
  const std::vector<int32_t> order = orderOf(message.fightList, mates.size());
  BattleRecord record = musterAttack(session, hold, order);
  if (!record.left.power) return session.result(RESULT_NO_LINEUP);
  Attack attack{.against = hold,
                .produceType = message.produceType,
                .until = now + mostSecondsOf(record.type),
                .defenders = hold.who ? withMates(realm, hold.who) : std::vector<int64_t>(),
                .callers = relicCallersOf(session, hold)};
  for (const int32_t code : order) attack.team.push_back(code ? mates[size_t(code - 1)].leader.roleId : self);
  if (!beginFight(session, std::move(record), noting(&settleMineFight, attack), attack.until)) return;
  AN_ATTACK.take(session);
  if (!isInBattle(session)) return;  // nobody was there to defend it
  unlock(realm, place);
  relicMines(realm).locks.push_back({place, attack.until, self});
});

const Answer LEAVE(+[](Session& session, const C2G_RELIC_MINE_LEAVE& message) {
  Realm& realm = session.realm;
  catchUpWithRelics(realm);
  auto& holds = relicMines(realm).holds;
  const auto hold = std::ranges::find(holds, message.place, &RelicHold::place);
  if (hold == holds.end() || hold->account != session.name) return tellOwnRelic(session);
  if (relicMines(realm).isLocked(message.place, realm.now())) return session.result(RESULT_RELIC_LOCKED);
  award(session, closeRelic(realm, *hold, realm.now()));
  tellAllOfRelic(realm, message.place);
  tellOwnRelic(session);
});

// --- what the client asks for

// Whoever looks around sees the mines as they are now. He may want to fight, so he has a lineup for it.
void visit(Session& session) {
  catchUpWithRelics(session.realm);
  lendLineup(session, BattleQueueType::RelicMine);
}

// Whoever looks at an area sees when somebody's time in one of its mines ends.
struct Looked {
  explicit Looked(Session&) {}
  int area = 0;
  int64_t next = 0;
};
void lookAt(Session& session, int area) {
  Looked& looked = session.kept<Looked>();
  looked.area = area;
  looked.next = std::numeric_limits<int64_t>::max();
  for (int id = 1; id <= op::minesOfArea; ++id)
    if (const RelicHold hold = relicHoldAt(session.realm, {area, id}, session.realm.now()); hold.who)
      looked.next = std::min(looked.next, hold.until);
}
void lookOn(Session& session) {
  const int area = session.kept<Looked>().area;
  if (!area || session.realm.now() < session.kept<Looked>().next) return;
  for (int id = 1; id <= op::minesOfArea; ++id) tellRelic(session, {area, id});
  lookAt(session, area);
}

const Answer AREA(+[](Session& session, const C2G_RELIC_MINE_AREA& message) {
  if (!isRelicPlace({message.relicAreaID, 1})) return;
  visit(session);
  G2C_RELIC_MINE_AREA area{message.relicAreaID, {}};
  for (int id = 1; id <= op::minesOfArea; ++id) area.mines.push_back(relicRecord(session, {message.relicAreaID, id}));
  session.send(area);
  lookAt(session, message.relicAreaID);
});

const Answer INFO(+[](Session& session, const C2G_RELIC_MINE_INFO& message) {
  if (!isRelicPlace(message.place)) return;
  visit(session);
  tellRelicCallers(session, message.place);
  tellRelic(session, message.place);
});

const Answer PLAYER(+[](Session& session, const C2G_RELIC_MINE_PLAYER& message) {
  visit(session);
  const RelicHold hold = message.roleId ? relicHoldOf(session.realm, message.roleId) : RelicHold();
  if (!hold.who) return session.result(RESULT_RELIC_NOWHERE);
  tellRelicCallers(session, hold.place);
  tellRelic(session, hold.place, true);
});

const Answer DEFENCE(+[](Session& session, const C2G_RELIC_MINE_DEFENCE&) {
  G2C_RELIC_MINE_DEFENCE lineups;
  for (const RelicTroop& mate : helpersOf(session.realm, heroId(session)))
    lineups.list.push_back({mate.leader.roleId, mate.queue, mate.force});
  session.send(lineups);
});

const Answer RANK(+[](Session& session, const C2G_RELIC_MINE_RANK& message) {
  constexpr size_t SHOWN = 20;
  visit(session);
  G2C_RELIC_MINE_RANK ranks{message.tab, {}};
  for (const RelicPlace& place : relicPlaces()) {
    const RelicMineRecord mine = relicRecord(session, place);
    if (!mine.isHeld() || (mine.produceType - 1) % 3 + 1 != message.tab) continue;
    const RelicMineRecord::Holder& holder = mine.playerInfo;
    ranks.list.push_back({.plrId = holder.roleId,
                          .name = holder.name,
                          .level = holder.level,
                          .body = holder.body,
                          .factName = holder.factionName,
                          .produce = mine.produce});
  }
  std::ranges::sort(ranks.list, std::greater(), [](const RelicRank& rank) { return rank.produce.count; });
  ranks.list.resize(std::min(ranks.list.size(), SHOWN));
  session.send(ranks);
});

// --- the legion's time

int64_t secondsOfLegion(Realm& realm, const Legion& legion, int64_t week) {
  int64_t sum = 0;
  for (const auto& [who, seconds] : relicSeconds(realm, legion, week)) sum += seconds;
  return sum;
}

const Answer LEGION(+[](Session& session, const C2G_RELIC_MINE_FACT_TIME&) {
  const Legion* legion = legionOf(session);
  const int64_t week = weekBegins(session.realm.now());
  session.send(G2C_RELIC_MINE_FACT_TIME{legion ? secondsOfLegion(session.realm, *legion, week) : 0});
});

const Answer HOLDERS(+[](Session& session, const C2G_RELIC_MINE_FACT_TIME_INFO&) {
  G2C_RELIC_MINE_FACT_TIME_INFO holders;
  if (const Legion* legion = legionOf(session))
    for (const auto& [who, seconds] : relicSeconds(session.realm, *legion, weekBegins(session.realm.now())))
      if (const auto person = seconds ? personOf(session.realm, who) : std::nullopt)
        holders.list.push_back(
            {.id = who, .name = person->roleName, .level = person->level, .body = person->body, .relicTime = seconds});
  std::ranges::stable_sort(holders.list, std::greater(),
                           [](const RelicHolder& each) { return std::pair(each.relicTime, each.level); });
  session.send(holders);
});

// Everybody who has done his part gets the reward as soon as his legion is there. A week that has ended while nobody
// played is settled before it is forgotten.
void rewardLegions(Realm& realm) {
  const auto& tiers = factionMinePrizes();
  const int64_t thisWeek = weekBegins(realm.now());
  auto& [holds, served, locks, settled, calls] = relicMines(realm);
  for (RelicHold& hold : holds) {  // whoever is still there has done his part as well
    const int legion = servedBy(realm, hold);
    if (!hold.legion) hold.legion = legion;  // his first
    for (const int64_t week : {weekBegins(hold.since), thisWeek})
      if (week >= settled && legion) servedIn(realm, week, hold.who, legion);
  }
  const auto isRewarded = [&realm](const RelicMines::Served& own) {  // once, also when he has helped several legions
    return std::ranges::any_of(relicMines(realm).served, [&own](const RelicMines::Served& each) {
      return each.rewarded && each.who == own.who && each.week == own.week;
    });
  };
  std::map<std::pair<int, int64_t>, int64_t> weeks;  // what each legion has served in a week: adding it up takes long
  const auto servedFor = [&](const Legion& legion, int64_t week) {
    const auto [sum, isNew] = weeks.try_emplace({legion.Id, week});
    if (isNew) sum->second = secondsOfLegion(realm, legion, week);
    return sum->second;
  };
  for (RelicMines::Served& own : served) {
    const Legion* legion = valueAt(legions(), servedBy(realm, own));
    const std::string account = accountOf(realm, own.who);
    if (tiers.empty() || !legion || account.empty() || isRewarded(own)) continue;
    own.rewarded = servedFor(*legion, own.week) >= tiers.front().needTime;
    if (own.rewarded) sendMail(realm, account, MAIL_RELIC_LEGION, {}, tiers.front().prize);
  }
  settled = thisWeek;
  std::erase_if(served, [thisWeek](const RelicMines::Served& own) { return own.week < thisWeek; });
}

// Whoever comes fights nowhere, though his last fight may have ended with the power. His own mine opens at the first
// touch, whatever area it is in.
const Welcome GREET(+[](Session& session) {
  std::erase_if(relicMines(session.realm).locks,
                [self = heroId(session)](const RelicMines::Lock& lock) { return lock.who == self; });
  if (readRelicLosses(session)) sendHero(session);
  if (const RelicHold own = holdOf(session); own.who) tellRelic(session, own.place);
  tellOwnRelic(session);
});

struct KnownBoxes {
  explicit KnownBoxes(Session&) {}
  int64_t since = 0;  // the hero holds that mine
  size_t count = 0;
};
// What turns up in his mine while he is there comes with its yield, hours later: else nothing tells of it.
void tellOfBoxes(Session& session) {
  const RelicHold* hold = findBy(relicMines(session.realm).holds, &RelicHold::account, session.name);
  if (!hold) return;
  const std::vector<Prize> found = relicBoxes(*hold, session.part<Hero>().level, session.realm.now());
  KnownBoxes& known = session.kept<KnownBoxes>();
  const bool isNew = !becomes(known.since, hold->since) && found.size() > known.count;
  known.count = found.size();
  if (!isNew) return;
  tellHolder(session.realm, session.name, [what = found.back().entry, place = hold->place](Session& player) {
    player.result(RESULT_RELIC_FOUND, {std::to_string(what)});
    tellRelic(player, place);
  });
}

const Beat LIVE(+[](Session& session) {
  constexpr int64_t REWARDS_EVERY = 60;
  const int64_t before = session.part<Hero>().saveRecord[RELIC_MINE_COUNT].whole();
  if (attacksOf(session) != before) sendHero(session);
  catchUpWithRelics(session.realm);
  answerRelicCalls(session.realm);
  tellOfBoxes(session);
  lookOn(session);
  if (isFirstInBeat(session) && isTimeFor(session, REWARDS_EVERY)) rewardLegions(session.realm);
});

}  // namespace
}  // namespace realm
