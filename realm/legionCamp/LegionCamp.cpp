// The dungeon of the legions: its leader opens it each morning, and the other members fight there through the day.

#include "game/net/LegionCamp.h"

#include <algorithm>

#include "realm/ByBeat.h"
#include "realm/Corrected.h"
#include "realm/EachDay.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/item/Prizes.h"
#include "realm/legion/LegionHall.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "rules/LegionCamp.h"

namespace realm {
namespace {

// The code keeps one day of battles for each legion in a part of the realm, and counts each hero's
// own fights in a part of his. Requests reach a legion's day through dayOf, which starts it afresh
// on a new date and, once the dungeon is open, first catches up on the fights of its residents. A
// player's battle is checked and begun in FIGHT, charged through one of two costs, and settled
// later by settleLegionCampFight. Residents' and players' fights both end in CampDay::note, so
// they share stars, ranks and records.
constexpr int64_t FIGHTS_EVERY = 900;  // seconds until another member has fought
constexpr size_t RECORDS = 20;

// What a legion has done today.
struct CampDay {
  int32_t legion = 0;
  // Residents' fights are played out up to lived; it moves in whole steps of FIGHTS_EVERY.
  int64_t day = 0, lived = 0;
  bool opened = false;  // by a hero who leads it, before the others come
  std::vector<CampStars> stars;
  // Kept with the greatest damage first, as note leaves it.
  std::vector<CampDamage> damages;
  struct Records {
    int32_t camp = 0;
    std::vector<CampFight> fights;  // the latest first
    FIELDS(camp, fights)
  };
  std::vector<Records> records;
  FIELDS(legion, day, lived, opened, stars, damages, records)

  void note(int camp, CampFight fight, int64_t damage) {
    Records* known = findBy(records, &Records::camp, camp);
    if (!known) known = &records.emplace_back(Records{.camp = camp});
    CampStars* own = findBy(stars, &CampStars::camp, camp);
    if (!own) own = &stars.emplace_back(CampStars{.camp = camp});
    // Only a better result replaces the name: after two stars by one member, another's two change
    // nothing, but three do.
    if (fight.stars > own->stars) *own = {camp, fight.stars, fight.name};
    CampDamage* dealt = findBy(damages, &CampDamage::id, fight.id);
    if (!dealt) dealt = &damages.emplace_back(CampDamage{0, fight.id, fight.name, fight.body});
    // The damage must be added before the sort, which moves the entries about, so that dealt may
    // then point to somebody else's.
    dealt->damage += damage;
    std::ranges::stable_sort(damages, std::greater(), &CampDamage::damage);
    // The fight is moved away here, so whatever needs its name or stars has to come earlier.
    known->fights.insert(known->fights.begin(), std::move(fight));
    if (known->fights.size() > RECORDS) known->fights.resize(RECORDS);
  }
};
struct CampDays {
  static constexpr auto NAME = "legionCamp";
  std::vector<CampDay> legions;
  FIELDS(legions)
};

// The hero's own fights of a day.
struct CampFights {
  static constexpr auto NAME = "legionCampOfHero";
  int64_t day = 0;
  // The lord of the camps has a limit of his own, so the two counts never mix.
  int32_t used = 0, usedOnBoss = 0;
  std::vector<int32_t> claimed;  // the camps whose stars have paid him
  FIELDS(day, used, usedOnBoss, claimed)
};

// If lived lay ahead of the clock, live would let nobody fight until the time had caught up.
// Cutting it back does no harm before the opening hour, since live raises it again.
const Corrected LIVED(+[](CampDays& days, int64_t now) {
  for (CampDay& day : days.legions) noLater(day.lived, now);
});
// A pause begun right now ends that far ahead, so this is the latest moment that can be right.
const Corrected PAUSES(+[](Hero& hero, int64_t now) {
  noLater(hero.saveRecord, FACT_PVE_TIME, now + opFactionPVEConfig::pause);
});

bool isOpen(Session& session, const CampDay& day) {
  return day.opened || session.realm.localTime().tm_hour >= opFactionPVEConfig::opensAt;
}

// Members who live here win what their strength allows.
void live(Session& session, const Legion& legion, CampDay& day) {
  const int64_t now = session.realm.now();
  const std::tm time = session.realm.localTime();
  // Today's opening hour as a moment: twenty minutes after it, this is now - 1200. When the leader
  // has opened earlier it lies ahead of now, so the loop below does not run and residents wait for
  // the usual hour.
  const int64_t opened = now - (time.tm_hour - opFactionPVEConfig::opensAt) * 3600 - time.tm_min * 60 - time.tm_sec;
  day.lived = std::max(day.lived, opened);
  const std::vector<Person> others = residentsOf(session.realm, legion);
  for (; day.lived + FIGHTS_EVERY <= now; day.lived += FIGHTS_EVERY) {
    constexpr size_t CAMPS = FactionPVEConfig::BOSS - 1;
    // Each step raises the lot by one, so the choice depends on the time alone, and not on who
    // asks or how often. There must be at least one resident for the remainder below.
    const auto lot = size_t(day.lived / FIGHTS_EVERY);
    const Person& who = others[(lot * 7 + lot / CAMPS) % others.size()];  // each time others come to a camp
    const FactionPVEConfig* camp = legionCamp(int(lot * 5 % CAMPS) + 1);
    // The loop still moves lived on, so a lot without a camp is passed over for good.
    if (!camp) continue;
    // Each star takes four times the camp's force: against a force of 1000, a resident with 3000
    // loses, one with 9000 gets two stars, and one with 20000 is held at three.
    const int strength = who.combateForce / std::max(1, camp->force * 4);
    const int stars = std::min(3, strength);
    day.note(camp->pointId,
             {.id = who.roleId,
              .name = who.roleName,
              .level = who.level,
              .body = who.body,
              .won = stars > 0,
              .stars = stars},
             who.combateForce * 3);
  }
}

// The result points into a vector that grows with each new legion, so don't hold it while asking
// for another legion's day.
CampDay& dayOf(Session& session, const Legion& legion) {
  auto& all = session.realm.common().part<CampDays>().legions;
  CampDay* day = findBy(all, &CampDay::legion, legion.Id);
  if (!day) day = &all.emplace_back(CampDay{.legion = legion.Id});
  // isNewDay also sets the day it is given to today, which the fresh entry takes over; without
  // that, each call would clear it again.
  if (session.realm.isNewDay(day->day)) *day = {.legion = legion.Id, .day = day->day};
  if (isOpen(session, *day)) live(session, legion, *day);
  return *day;
}

int allStars(const CampDay& day) {
  int stars = 0;
  for (const CampStars& camp : day.stars) stars += camp.stars;
  return stars;
}

const ByBeat<G2C_FACTION_PVE_INFO> CAMP;

void sendInfo(Session& session) {
  const Legion* legion = legionOf(session);
  if (!legion) return;
  const CampFights& own = session.todays<CampFights>();
  const CampDay& day = dayOf(session, *legion);
  session.send(G2C_FACTION_PVE_INFO{.flag = !isOpen(session, day),
                                    .opened = 0,
                                    .starInfo = day.stars,
                                    .chalCount = own.used,
                                    .bossChalCount = own.usedOnBoss});
}
const Asked<C2G_FACTION_PVE_INFO> INFO(&sendInfo);
const EachDay GREET(&sendInfo, opFactionPVEConfig::opensAt);  // fights may wait for him
void tellAll(Session& session) {
  if (const Legion* legion = legionOf(session))
    for (Session* player : playersOf(session.realm, *legion)) sendInfo(*player);
}
const Answer OPEN(+[](Session& session, const C2G_FACTION_PVE_OPEN&) {
  // dayOf comes first and clears a day that is past, so the mark is set on today's.
  if (isLeader(session)) dayOf(session, *legionOf(session)).opened = true;
  tellAll(session);
});

const Answer DAMAGE(+[](Session& session, const C2G_FACTION_PVE_DAMAGE_RANK&) {
  if (const Legion* legion = legionOf(session))
    session.send(G2C_FACTION_PVE_DAMAGE_RANK{dayOf(session, *legion).damages});
});

const Answer RECORDS_OF(+[](Session& session, const C2G_FACTION_PVE_FIGHT_RECORD& message) {
  const Legion* legion = legionOf(session);
  if (!legion) return;
  const auto* known = findBy(dayOf(session, *legion).records, &CampDay::Records::camp, message.campId);
  session.send(G2C_FACTION_PVE_FIGHT_RECORD{message.campId, known ? known->fights : std::vector<CampFight>()});
});

// Items for the hero, funds for his legion.
void giveOut(Session& session, const Legion& legion, const std::vector<CampPrize>& prizes,
             FightResult::CommonList& shown) {
  for (const CampPrize& prize : prizes) {
    if (!prize.entry) continue;
    if (prize.entry == LEGION_FUNDS) fund(session.realm, legion, prize.count);
    // Funds are always shown and never reach keep; an item is shown only if keep returns something
    // for it.
    if (prize.entry == LEGION_FUNDS || !keep(session, {prize}).empty()) shown.itemList.push_back(prize);
  }
}

// When the day has ended meanwhile, the battle is noted nowhere, but its prizes are the hero's.
FightResult settleLegionCampFight(Session& session, const BattleRecord& record, int camp, CampFights then) {
  FightResult result;
  // The legion he fought for, which need not be his own any more.
  const Legion& legion = *foughtFor(session).legion;
  const bool isToday = session.realm.isToday(then.day);
  // After midnight this is the copy from the start of the battle: its claims still decide about
  // the star prize, but what is added to them is dropped and uses up nothing of the new day.
  CampFights& own = isToday ? session.todays<CampFights>() : then;
  const bool won = record.winner() == FIGHT_LEFT;
  const int stars = won ? starsOf(record) : 0;
  const PersonRecord self = heroRecord(session);
  if (isToday)
    dayOf(session, legion)
        .note(camp,
              {.id = self.roleId,
               .name = self.roleName,
               .level = self.level,
               .body = self.body,
               .won = won,
               .stars = stars},
              record.damage(FIGHT_LEFT));
  result.commonList.star = stars;
  // FIGHT has refused camps without a row, so there is one here.
  const FactionPVEConfig& row = *legionCamp(camp);
  if (won) giveOut(session, legion, row.prize, result.commonList);
  // Three stars pay once a day for each camp, while the ordinary prize comes with every victory.
  if (stars == 3 && !contains(own.claimed, camp)) {
    own.claimed.push_back(camp);
    giveOut(session, legion, row.starPrize, result.commonList);
  }
  afterFight(session).push_back(&tellAll);
  return result;
}

const FightCost A_FIGHT("legionCamp", +[](Session& session, int count) { session.part<CampFights>().used += count; });
const FightCost A_FIGHT_WITH_THE_LORD(
    "lordOfCamps", +[](Session& session, int count) {
      session.part<CampFights>().usedOnBoss += count;
      // A count that is not positive takes the pause away along with the fight.
      session.part<Hero>().saveRecord.names()[FACT_PVE_TIME] =
          count > 0 ? session.realm.now() + opFactionPVEConfig::pause : 0;
    });

const Answer FIGHT(+[](Session& session, const C2G_FACTION_PVE_CREATE_FIGHT& message) {
  const Legion* legion = legionOf(session);
  if (!legion || !legionCamp(message.campId)) return;
  if (!isOpen(session, dayOf(session, *legion))) return session.result(RESULT_DUNGEON_CLOSED);
  CampFights& own = session.todays<CampFights>();
  const bool boss = message.campId == FactionPVEConfig::BOSS;
  // The last second of the pause still counts: if it ends at 1000, rest is 1 at 1000 and 0 at
  // 1001, when he may fight.
  const int64_t rest = session.part<Hero>().saveRecord[FACT_PVE_TIME].whole() + 1 - session.realm.now();
  if (boss && allStars(dayOf(session, *legion)) < opFactionPVEConfig::openBossStar)
    return session.result(RESULT_CAMP_LORD, {std::to_string(opFactionPVEConfig::openBossStar)});
  if (boss ? own.usedOnBoss >= opFactionPVEConfig::bossFightCount : own.used >= opFactionPVEConfig::fightCount)
    return session.result(RESULT_CAMP_TIRED);
  if (boss && rest > 0) return session.result(RESULT_BOSS_DOWN, {std::to_string(rest)});
  BattleRecord record = musterHero(session, FIGHT_TYPE_EVENT, BattleQueueType::Campaign);
  if (!record.left.power) return session.result(RESULT_NO_LINEUP);
  // A copy, because the lord is weakened for this one battle and the table has to stay as it is.
  FactionPVEConfig camp = *legionCamp(message.campId);
  if (boss) {  // the lord of them all is a match for anybody, but he is tired: each member may win
    camp.level = std::min(camp.level, int(session.part<Hero>().level));
    const FairMatch fair = fairMatch(record);
    // With a fair force of 1000, a lord of 5000 comes with 750; one who is weaker than that keeps
    // his own.
    camp.force = std::min(camp.force, fair.force * 3 / 4);
    // Monsters whose number ends in 9 stay and are not counted. With four pets, the first three
    // other places keep theirs and the rest are emptied.
    int others = fair.pets - 1;
    for (int& monster : camp.monster)
      if (monster % 10 != 9 && others-- <= 0) monster = 0;
  }
  musterMonsters(record, camp);
  // The cost is taken only once the battle has begun, so a refusal costs no fight and starts no
  // pause.
  if (!beginFight(session, std::move(record), noting(&settleLegionCampFight, message.campId, own))) return;
  (boss ? A_FIGHT_WITH_THE_LORD : A_FIGHT).take(session);
});

}  // namespace
}  // namespace realm
