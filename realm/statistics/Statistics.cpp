/*
 * Keeps the latest battles of each contest in short form and counts from them what wins and what
 * loses. countContest boils a battle down to a Bout, with sideOf gathering the pets, skills and
 * stones of both sides, and adds it to the Contests that the whole realm shares. usageIn and
 * DETAIL hold no totals but count the stored bouts anew for each question. Residents supply
 * battles of their own: ARENA lets them fight as time passes, and boutsUntilNow fills up what is
 * missing before anything is counted.
 */
#include "realm/statistics/Statistics.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <map>
#include <optional>

#include "realm/Corrected.h"
#include "realm/arena/Ladder.h"
#include "realm/fight/Fight.h"
#include "realm/gem/ElementStones.h"
#include "realm/item/Bag.h"
#include "realm/magicStone/MagicStones.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/strength/Strength.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

// When a contest has more, countContest drops its oldest.
constexpr size_t KEPT = 80;                          // battles of each contest
// In seconds: a fight every half hour. 40 of them, 72000 seconds or 20 hours, is as far as ARENA
// catches up, and also the number of champion bouts that boutsUntilNow provides.
constexpr int64_t FIGHT_EVERY = 1800, AT_MOST = 40;  // the players that live here, in the arena

struct StoneBorne {
  int32_t pet = 0, stone = 0;
  FIELDS(pet, stone)
};
struct ElementBorne {
  int32_t pet = 0, type = 0, subType = 0, level = 0;
  FIELDS(pet, type, subType, level)
};
// What one side brought along. Pets and the skills of spirits and pets stand here once however
// many fighters share them; stones and elements are listed for each pet that bears them.
struct BoutSide {
  std::vector<int32_t> pets, spiritSkills, wingSkills, petSkills;
  std::vector<StoneBorne> stones;
  std::vector<ElementBorne> elements;
  FIELDS(pets, spiritSkills, wingSkills, petSkills, stones, elements)

  const std::vector<int32_t>& of(StatisticKind kind) const {
    switch (kind) {
      case SPIRIT_SKILL_USAGE: return spiritSkills;
      case WING_SKILL_USAGE: return wingSkills;
      case PET_SKILL_USAGE: return petSkills;
      default: return pets;
    }
  }
};
struct Felled {
  int32_t pet = 0, by = 0;
  FIELDS(pet, by)
};
struct Bout {
  opStatisticType contest = champion;
  BoutSide winner, loser;
  std::vector<Felled> felled;
  FIELDS(contest, winner, loser, felled)
};
// Bouts of all contests lie in one list, oldest first, and dropping the oldest relies on that
// order.
struct Contests {
  static constexpr auto NAME = "contests";
  int64_t until = 0;  // the players have fought so far
  std::vector<Bout> bouts;
  FIELDS(until, bouts)
};

const Corrected FOUGHT(+[](Contests& contests, int64_t now) { noLater(contests.until, now); });

void addOnce(std::vector<int32_t>& list, int32_t id) {
  // 0 is no skill and is left out. Being listed once makes a side count as one win or one loss for
  // a skill, even if three of its pets have it.
  if (id && !contains(list, id)) list.push_back(id);
}

void countElements(Session& session, int pet, BoutSide& counted) {
  for (const ItemRecord& item : session.part<Bag>().all()) {
    // The bag holds everything the hero owns; what counts is worn by this very pet.
    if (item.store != ItemRecord::WORN_BY_PET || item.equip_owner != pet) continue;
    if (const ElemGem* stone = elementStoneIn(session, item.id))
      counted.elements.push_back({pet, stone->type, stone->subType, stone->level});
  }
}

BoutSide sideOf(Realm& realm, const BattleRecord& record, fightSide side) {
  const BattleLeader& leader = record.leader(side);
  BoutSide counted{.wingSkills = leader.spirits};
  std::vector<int32_t> learned;
  std::vector<PetRecord> company;
  // A resident's skills and pets are worked out from the person; for a hero the visit below fills
  // them in from his own data.
  if (const Person* person = valueAt(residents(realm), leader.roleId)) {
    learned = ratingOf(*person).fairy.skillList;
    company = petsOf(*person);
  }
  visitHero(realm, leader.roleId, [&](Session& hero) {
    learned = heroStrength(hero).fairy.skillList;
    company = hero.part<Company>().pets;
    // Element stones need a bag to look into, so they are counted during the visit alone and
    // residents have none here.
    for (const BattleFighter& fighter : record.fighters)
      if (fighter.side == side && fighter.type == OBJECT_TYPE_PET) countElements(hero, fighter.entry, counted);
  });
  for (const int32_t skill : learned) addOnce(counted.spiritSkills, skill);
  for (const BattleFighter& fighter : record.fighters) {
    if (fighter.side != side || fighter.type != OBJECT_TYPE_PET) continue;
    addOnce(counted.pets, fighter.entry);
    // A fighter whose pet is not in the company still counts as used, but no stones are known for
    // it.
    if (const PetRecord* pet = findBy(company, &PetRecord::entry, fighter.entry))
      for (const int32_t stone : pet->magicStoneActiveList)
        if (stone > Active) counted.stones.push_back({fighter.entry, stone});
    for (const int32_t skill : {fighter.skill, fighter.ultimate}) addOnce(counted.petSkills, skill);
  }
  return counted;
}

// A resident fights the one of a few others who is nearest to him in strength. Gives what has come of it. The dice take
// no turn from anybody else's.
std::optional<BattleRecord> fightAmongPeople(Realm& realm, std::mt19937 dice) {
  constexpr int OTHERS = 5;
  // The seed takes the first throw and the people take the next ones. The same dice thus give the
  // same pairing while the residents stay the same, and another order of throws would change all
  // of it.
  BattleRecord record{.type = FIGHT_TYPE_CHAMPION, .seed = uint32_t(dice())};
  const auto any = [&] { return &anyResident(realm, dice()); };
  const Person *one = any(), *another = nullptr;
  const auto gap = [one](const Person* other) { return std::abs(other->combateForce - one->combateForce); };
  // Of 1200, 900 and 1100 against 1000, the 900 wins: 100 is nearer than 200, and the equal gap of
  // 1100 comes too late. The same person may be drawn again and is passed over; if all five throws
  // hit him, there is no fight.
  for (int i = 0; i < OTHERS; ++i)
    if (const Person* other = any(); other != one && (!another || gap(other) < gap(another))) another = other;
  if (!another) return {};
  for (const auto& [side, person] : {std::pair{FIGHT_LEFT, one}, std::pair{FIGHT_RIGHT, another}}) {
    musterPerson(record, side, *person);
    (side == FIGHT_LEFT ? record.left : record.right).spirits = spiritsAt(battleTables(), person->level);
    place(record, side, FUNNAL_ACTOR_POS, wingedHero(person->roleId, person->body, person->level));
  }
  record = fightOut(std::move(record));
  // Counted here, so callers must not count the record again.
  countContest(realm, champion, record);
  return record;
}

// The residents' fights in the arena decide who stands where there.
const Beat ARENA(+[](Session& session) {
  Realm& realm = session.realm;
  Contests& contests = realm.common().part<Contests>();
  const int64_t now = realm.now();
  // A first start and a clock set back both begin at the present.
  if (!contests.until || contests.until > now) contests.until = now;
  // After a long silence the older fights are given up. If 100000 seconds have passed, 72000 are
  // left, and the beats make up for them with one fight each.
  contests.until = std::max(contests.until, now - AT_MOST * FIGHT_EVERY);
  if (contests.until + FIGHT_EVERY > now) return;
  // Moved on before the fight, so a draw without an opponent uses up its half hour, too. The time
  // is shared by the realm, which keeps the beats of several sessions from adding fights.
  contests.until += FIGHT_EVERY;
  // The time of the fight is the seed, whenever the beat really comes.
  const auto record = fightAmongPeople(realm, std::mt19937(uint32_t(contests.until)));
  if (!record) return;
  const bool won = record->winner() == FIGHT_LEFT;
  Ladder& ladder = realm.common().part<Ladder>();
  const int winner = ladder.rankOf((won ? record->left : record->right).roleId),
            loser = ladder.rankOf((won ? record->right : record->left).roleId);
  // A smaller number is a better place. If 12 beats 5 the ladder changes; if 5 beats 12 it stays.
  // A loser with rank 0 has no place to give.
  if (loser && winner > loser) ladder.change(winner, loser);
});

// Residents have fought before the first player came, too.
const std::vector<Bout>& boutsUntilNow(Realm& realm) {
  // A reference to the stored list, which grows during the loop because fightAmongPeople adds its
  // bout there.
  const std::vector<Bout>& bouts = realm.common().part<Contests>().bouts;
  // With 10 champion bouts stored, the seeds 10 to 39 give 30 more. Other contests are not filled
  // up.
  for (int64_t past = std::ranges::count(bouts, champion, &Bout::contest); past < AT_MOST; ++past)
    fightAmongPeople(realm, std::mt19937(uint32_t(past)));
  return bouts;
}

const Answer USAGE(+[](Session& session, const C2G_STATISTICS& message) {
  session.send(G2C_STATISTICS{message.type, message.kind, usageIn(session, message.type, message.kind)});
});

const Answer DETAIL(+[](Session& session, const C2G_STATISTICS_PET& message) {
  // Everything is gathered by id first, as the same pet or stone turns up in many bouts.
  std::map<int32_t, int32_t> killers, partners;
  std::map<int32_t, MagicStoneUsage> stones;
  std::map<std::array<int32_t, 3>, ElemGemUsage> elements;
  for (const Bout& bout : boutsUntilNow(session.realm)) {
    if (bout.contest != message.type) continue;
    for (const Felled& felled : bout.felled)
      if (felled.pet == message.entry) ++killers[felled.by];
    for (const BoutSide* side : {&bout.winner, &bout.loser})
      for (const StoneBorne& borne : side->stones)
        if (borne.pet == message.entry)
          ++(side == &bout.winner ? stones[borne.stone].winCount : stones[borne.stone].lostCount);
    for (const BoutSide* side : {&bout.winner, &bout.loser})
      for (const ElementBorne& borne : side->elements) {
        if (borne.pet != message.entry) continue;
        // Elements are told apart by type, subtype and level together, so the same stone on two
        // levels makes two lines.
        ElemGemUsage& usage = elements[{borne.type, borne.subType, borne.level}];
        // Writes the identity again at each find and carries the counts over; a new entry starts
        // at 0.
        usage = {borne.type, borne.subType, borne.level, usage.winCount, usage.lostCount};
        ++(side == &bout.winner ? usage.winCount : usage.lostCount);
      }
    // Partners stood on the same side, whether it won or lost.
    for (const BoutSide* side : {&bout.winner, &bout.loser})
      if (contains(side->pets, message.entry))
        for (const int32_t pet : side->pets)
          if (pet != message.entry) ++partners[pet];
  }
  G2C_STATISTICS_PET detail{.entry = message.entry};
  for (const auto& [pet, count] : killers) detail.killer.push_back({pet, count});
  for (const auto& [pet, count] : partners) detail.partner.push_back({pet, count});
  for (auto& [stone, usage] : stones) {
    usage.id = stone;
    // The colours count from 1: the kind FIRST_MAGIC_STONE + 2 gives 3.
    usage.colour = stoneTables().kindOf(stone) - FIRST_MAGIC_STONE + 1;
    detail.magic.push_back(usage);
  }
  for (const auto& [stone, usage] : elements) detail.elemGem.push_back(usage);
  session.send(detail);
});

}  // namespace

// Wins and losses by id for one contest and one kind. What never took part has no line, and the
// lines are ordered by id.
std::vector<UsageRecord> usageIn(Session& session, opStatisticType contest, StatisticKind kind) {
  std::map<int32_t, UsageRecord> counted;
  for (const Bout& bout : boutsUntilNow(session.realm)) {
    if (bout.contest != contest) continue;
    for (const int32_t id : bout.winner.of(kind)) ++counted[id].winCount;
    for (const int32_t id : bout.loser.of(kind)) ++counted[id].lostCount;
  }
  std::vector<UsageRecord> records;
  for (auto& [id, record] : counted) {
    // The counting above creates the entries without their id, so it is filled in here.
    record.id = id;
    records.push_back(record);
  }
  return records;
}

// Must come after the battle is over, since it asks for the winner and reads the events.
void countContest(Realm& realm, opStatisticType contest, const BattleRecord& record) {
  Bout bout{.contest = contest,
            .winner = sideOf(realm, record, record.winner()),
            .loser = sideOf(realm, record, record.winner() == FIGHT_LEFT ? FIGHT_RIGHT : FIGHT_LEFT)};
  for (const BattleEvent& event : record.events) {
    if (event.what != BattleMoment::Fall) continue;
    const BattleFighter *fallen = record.fighter(event.target), *by = record.fighter(event.actor);
    // A fall counts if both fighters are found and a pet caused it; what a hero felled himself is
    // left out.
    if (fallen && by && by->type == OBJECT_TYPE_PET) bout.felled.push_back({fallen->entry, by->entry});
  }
  auto& bouts = realm.common().part<Contests>().bouts;
  bouts.push_back(std::move(bout));
  // Counts this contest alone, so a busy one does not push out the bouts of another. The 81st
  // makes the first of its kind go.
  if (std::ranges::count(bouts, contest, &Bout::contest) > long(KEPT))
    bouts.erase(std::ranges::find(bouts, contest, &Bout::contest));
}

}  // namespace realm
