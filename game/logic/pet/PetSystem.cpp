/*
 * Holds the hero's pets as the server last told them, beside the tables that describe every kind.
 * A G2C_PETS message goes through onPets to receive, which filters and sorts the list, replaces
 * the old one as a whole and then fires its events; the other methods only read. The transforms
 * for server texts find their names through config, and the gains at the end are reckoned on a
 * pet's force without its gear.
 */
#include "game/logic/pet/PetSystem.h"

#include <algorithm>
#include <tuple>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/item/Quality.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"
#include "rules/battle/Tables.h"

namespace {

void onPets(const G2C_PETS& message) { PetSystem::getInstance().receive(message.pets); }
ON_SERVER_MESSAGE(G2C_PETS, onPets);

// A pet's entry becomes its name in the texts of the server, plain or in its colour.
const MsgTransform NAME(12, [](const Value& entry, const Value*, bool&) {
  const PetTemplate* pet = PetSystem::getInstance().config(int(entry.whole()));
  return pet ? Value(pet->Name) : entry;
});
// Without a pet of that entry `unknown` is returned: COLOURED passes the entry itself,
// COLOURED_OR_SPIRIT a text of its own.
Value coloured(const Value& entry, const Value& unknown) {
  const PetTemplate* pet = PetSystem::getInstance().config(int(entry.whole()));
  return pet ? Value(XmlConverter::coloured(qualityLook(pet->Quality).colour, pet->Name)) : unknown;
}
const MsgTransform COLOURED(20, [](const Value& entry, const Value*, bool&) { return coloured(entry, entry); });
const MsgTransform COLOURED_OR_SPIRIT(21, [](const Value& entry, const Value*, bool&) {
  return coloured(entry, XmlConverter::coloured("yellow", Localize_cns("FAIRY_HOME")));
});

}  // namespace

PetSystem::PetSystem()
    : config_(rowsBy(&PetTemplate::entry, tableRows<PetTemplate>("Pet/PetConfig.csv"))),
      bonds_(tableRows<PetLinkAwake>("Pet/PetLinkAwakeConfig.csv")) {}

std::string PetSystem::getPetIconImage(int entry) {
  const PetTemplate* kind = valueAt(GetBattleTables().kinds, entry);
  return "pet_" + std::to_string(kind ? kind->model : entry);
}

const PetTemplate* PetSystem::config(int entry) const { return valueAt(config_, entry); }

// The record lies in pets_, so do not keep the pointer beyond the next receive.
const PetRecord* PetSystem::getPetInfoEntry(int entry) const { return findBy(pets_, &PetRecord::entry, entry); }

// A second match turns the result to -1, where it stays: if pets 3 and 7 share a charm, it goes
// from 3 to -1, and 0 is returned.
int PetSystem::getPetOfBreakThroughItem(int item) const {
  int pet = 0;
  for (const auto& [entry, config] : config_)
    if (config.charm == item) pet = pet ? -1 : entry;  // what serves many belongs to none
  return std::max(pet, 0);
}

int PetSystem::getMagicStoneLevel(int entry, int magicStone) const {
  int level = 0;  // of several, that of the last one
  for (const PetLinkAwake& bond : bonds_)
    if (bond.entry == entry && bond.magicStone == magicStone) level = bond.level;
  return level;
}

// Sorts a copy; pets that `order` holds equal stay with the strongest first.
std::vector<PetRecord> PetSystem::getPetInfoListBySort(Order order) const {
  std::vector<PetRecord> sorted = pets_;
  std::stable_sort(sorted.begin(), sorted.end(), order);
  return sorted;
}

void PetSystem::receive(std::vector<PetRecord> pets) {
  // An older client does not know every pet, and nobody has two of a kind. Each is held against all others.
  std::set<int> kinds;
  // The first record of an entry stays and later ones go.
  std::erase_if(pets, [&](const PetRecord& pet) { return !config(pet.entry) || !kinds.insert(pet.entry).second; });
  for (PetRecord& pet : pets) {  // from a number far below, loops over the levels would run for minutes
    pet.level = std::max(pet.level, 1);
    pet.quality = std::max(pet.quality, 0);
  }
  // Entries are unique by now, so the order is fully settled: of two pets with force 500, entry 4
  // comes before entry 9.
  std::sort(pets.begin(), pets.end(), [](const PetRecord& a, const PetRecord& b) {
    return std::tuple(-a.combateForce, a.entry) < std::tuple(-b.combateForce, b.entry);
  });
  // Stored before the events are fired, so that their listeners find the new list.
  pets_ = std::move(pets);
  FireEvent(PET_UPDATE);
  FireEvent(PET_LIST_UPDATE);
}

std::string PetSystem::getPetQualityCase(int entry) const {
  return qualityLook(config(entry) ? config(entry)->Quality : 0).frame;
}
Colour PetSystem::colour(int entry) const { return qualityColour(config(entry) ? config(entry)->Quality : 0); }

namespace {

int ownForce(const PetRecord& pet) { return pet.combateForce - pet.ofGear; }
// Widened before the product: a force of 300,000 times a perForce of 10,000 would not fit an int.
// The division drops the fraction.
int gainBy(int force, const PetRecord& pet) { return int(int64_t(force) * pet.perForce / PetRecord::PER_FORCE); }

}  // namespace

int gainOfStar(const PetRecord& pet) { return gainBy(forceWithNextStar(ownForce(pet)) - ownForce(pet), pet); }
int gainOf(const PetGrowthStep& step, const PetRecord& pet) { return gainBy(step.gainOf(ownForce(pet)), pet); }
