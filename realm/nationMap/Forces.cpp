/*
 * Makes the queues that fight in the nation war and settles what they cost. A hero's queue is
 * checked against his order, draws soldiers and arms from his war base, and gets its fight data
 * from the summed values of its pets; on its return the base receives back what the data still
 * holds. A garrison goes the same way through Worth and fightDataOf, but takes nothing from a base
 * and finds its pets in a lineup or by dice.
 */
#include "realm/nationMap/Forces.h"

#include <algorithm>

#include "game/net/NationMap.h"
#include "realm/Texts.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/warBase/WarBases.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

// Fills in who the queue belongs to and leaves fightData at its defaults; callers that need it set
// it afterwards.
WarQueue queueOf(const Person& person, std::vector<int32_t> pets) {
  const int server = serverOf(person);
  return {.id = person.roleId,
          .name = person.roleName,
          .level = person.level,
          .body = person.body,
          .serverId = server,
          .serverID = serverLabel(server),
          .facName = person.factionName,
          .queue = std::move(pets)};
}

// What pets are worth together.
struct Worth {
  int64_t attack = 0, health = 0;
  std::vector<CropsGrades> grades;
  void add(const BattleFighter& fighter, CropsGrades grade) {
    attack += fighter.attack;
    health += fighter.health;
    grades.push_back(std::move(grade));
  }
  // The kinds of crops count from 1, so 1 reads the first grade. A value of 0 must not come here.
  int grade(int crops) const { return bestOf(grades).at(size_t(crops) - 1); }
};

}  // namespace

int serverOf(const Person& person) {
  const Legion* legion = valueAt(legions(), person.faction);
  // Whoever is in no known legion gets 0.
  return legion ? legion->server : 0;
}

WarQueue bareQueue(Realm& realm, int64_t id) {
  const auto person = personOf(realm, id);
  // For an unknown id only the id is filled in.
  return person ? queueOf(*person, {}) : WarQueue{.id = id};
}

// Everything that can be refused is checked before or by takeArms, so a refusal leaves the war
// base as it was.
std::optional<WarQueue> sendOut(Session& session, const WarOrder& order, const std::vector<int32_t>& petsOut) {
  const auto refuse = [&](int why) {
    session.result(why);
    return std::nullopt;
  };
  const std::vector<int32_t> pets = placeable(session, order.fightQueue, WAR_PETS, petsOut);
  // Looks at the order as it came, not at the placed pets: one pet that is out already refuses the
  // whole order.
  if (std::ranges::any_of(order.fightQueue, [&](int32_t pet) { return contains(petsOut, pet); }))
    return refuse(RESULT_NATION_PETS_OUT);
  // The range of crops is settled here, before it serves as an index for the grade and the
  // upgrades.
  if (!pets.front() || order.crops < BU_BING || order.crops > CROPS_TYPES || order.soldierCount < 0 ||
      order.soldierCount > GZ_MAX_ADD_SOLDIERS || order.equipCount < 0 || !order.canCarryArms())
    return refuse(RESULT_NATION_NOT_NOW);
  WarBase& base = warBaseOf(session);
  Worth worth;
  int level = 0;
  for (const int32_t entry : pets)
    if (const PetRecord* pet = session.part<Company>().find(entry))
      if (const auto fighter = fighterOf(session, *pet)) {
        const GuoZhanRuneConfig* rune = base.runeOf(entry);
        const CropsGrades own = getPetCropsValue(petTemplates().at(entry));
        worth.add(*fighter, rune ? withRune(own, rune->Effect) : own);
        level = std::max(level, int(pet->level));
      }
  WarOrder sent = order;
  // A weapon without a count, or a count without a known weapon, becomes neither, so nothing half
  // given reaches takeArms.
  if (!warWeapon(order.equipIndex) || !order.equipCount) sent.equipIndex = sent.equipCount = 0;
  if (!base.takeArms(sent.soldierCount, sent.equipIndex, sent.equipCount)) return refuse(RESULT_NATION_NO_ARMS);
  WarQueue queue = queueOf(heroOf(session.realm, session.name), pets);
  // Without an upgrade this is 1, the same as garrisons get.
  const int trained = 1 + base.upgrades.at(size_t(order.crops) - 1);
  queue.fightData =
      fightDataOf(sent, worth.attack, worth.health, level, worth.grade(order.crops), trained, session.realm.now());
  return queue;
}

void comeHome(Session& session, const WarQueue& queue) {
  const WarFightData& data = queue.fightData;
  warBaseOf(session).giveBack(data.soldierCount, data.equipIndex, data.equipCount);
}

void countLosses(Realm& realm, const std::vector<WarQueue>& before, const std::vector<WarQueue>& after) {
  // Both lists must hold the same queues in the same order, as they are compared by position.
  for (size_t i = 0; i < before.size(); ++i) {
    const int lost = before[i].fightData.soldierCount - after[i].fightData.soldierCount;
    if (lost > 0)
      visitHero(realm, before[i].id, [&](Session& session) { warBaseOf(session).wound(lost / 2, realm.now()); });
  }
}

WarQueue garrisonOf(const Person* person, int level, uint32_t seed, int64_t now) {
  // The same seed draws the same pets from the same table, so a garrison can be made again alike.
  std::mt19937 dice(seed);
  std::vector<int32_t> pets = person ? person->lineup : std::vector<int32_t>();
  std::erase(pets, 0);
  // Empty places of a lineup have been dropped, and dice fill the rest; a pet may be drawn twice.
  // The resize below cuts a lineup that is too long.
  while (pets.size() < WAR_PETS)
    pets.push_back(std::next(petTemplates().begin(), long(dice() % petTemplates().size()))->first);
  pets.resize(WAR_PETS);
  Worth worth;
  const int force = powerAt(level) / int(PET_COUNT);
  for (const int32_t pet : pets)
    if (const auto fighter = fighterOf(battleTables(), pet, level, force))
      worth.add(*fighter, getPetCropsValue(petTemplates().at(pet)));
  // The garrison fights with the first of the crops that its pets are best at.
  const int crops = topCrops(bestOf(worth.grades)).front();
  WarQueue queue = person ? queueOf(*person, pets)
                          : WarQueue{.name = realmText("guards"), .level = level, .body = pets[0], .queue = pets};
  queue.fightData = fightDataOf({.crops = crops}, worth.attack, worth.health, level, worth.grade(crops), 1, now);
  return queue;
}

}  // namespace realm
