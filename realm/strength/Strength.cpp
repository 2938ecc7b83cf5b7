/*
 * Puts together the strength records of a player in two ways. For a Person, gear, fairy, stones
 * and pets are derived from level, roleId and lineup, and remainders of roleId stand in for
 * personal choice; dress supplies the gear for both ratingOf and petGearOf. For a Session,
 * heroStrength reads what the hero's own parts hold. Both ways fill a RoleStrength, so a change to
 * its fields concerns both.
 */
#include "realm/strength/Strength.h"

#include <algorithm>

#include "realm/equip/Workshop.h"
#include "realm/fairy/Fairies.h"
#include "realm/formation/Formations.h"
#include "realm/item/Bag.h"
#include "realm/magicStone/MagicStones.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/sacrifice/Sacrifice.h"
#include "rules/MagicEquip.h"
#include "rules/MagicStone.h"
#include "rules/Mounts.h"
#include "rules/PetSlots.h"

namespace realm {
namespace {

// The best pieces that a player of that level may wear, one for each slot; now and then he lacks one.
template <class Slots>
void dress(std::vector<ItemRecord>& gear, const Person& person, const Slots& slots, int store, int owner) {
  for (const opItemType slot : slots) {
    // Depends on nothing but person, owner and slot, so the same slot is left out on every call.
    // With roleId 100, owner 0 and slot 3 it is 3103: 3103 % 9 is 7, so the slot is filled, and
    // 3103 % 12 is 7, so a legend at level 50 is enhanced to 43.
    const int64_t taste = person.roleId * 31 + owner * 7 + slot;
    if (taste % 9 == 0) continue;
    const ItemTemplate* best = nullptr;
    // Only a higher equipStar replaces the choice, so among equals the first in table order stays.
    for (const auto& [entry, item] : itemTemplates())
      if (item.type == slot && item.uselevel <= person.level && (!best || item.equipStar > best->equipStar))
        best = &item;
    if (!best) continue;
    ItemRecord piece{.id = taste, .entry = best->entry, .store = store, .equip_owner = owner};
    if (equipRules().legend(piece.entry)) {
      piece.enhance_level = std::max(1, person.level - int(taste % 12));
      forge(piece, taste);
    }
    gear.push_back(std::move(piece));
  }
}

}  // namespace

RoleStrength ratingOf(const Person& person) {
  constexpr int LUMI = 601, PEARLS_FROM = 75;
  RoleStrength role{.fazhenLevel = person.level / 3,
                    .litNodes = int(person.roleId % 6),
                    .formationLevel = person.formationLevel,
                    .wing = wingsAt(person.level),
                    .mountProperties = int32_t(mountsAt(person.level).size()),
                    .fairy = newFairy(LUMI, std::max(1, person.level - int(person.roleId % 7)))};
  // Later rooms lag behind: at level 60 the first three get 15, 7 and 5, unless MaxLevel is lower.
  for (int room = 1; room <= opMagicStoneConfig::rooms; ++room)
    role.magicStones.push_back(std::min(person.level / (4 * room), opMagicStoneConfig::MaxLevel));
  // Takes the first skills in table order that the fairy's level allows, not the best ones; slots
  // left over keep their default.
  size_t slot = 0;
  for (const auto& [id, skill] : fairyTables().skills)
    if (skill.first && skill.limit <= role.fairy.level && slot < FAIRY_MAIN_SLOTS) role.fairy.skillList[slot++] = id;
  updateProperties(role.fairy, person.level);
  // Pearl kinds are keyed from 1, the list from 0. At level 80 with roleId 100, the first pearl
  // has level (80 - 75) / 3 + 1 = 2 and value 30 + 1700 % 60 = 50.
  for (size_t pearl = 0; pearl < role.fairy.pearlList.size() && person.level >= PEARLS_FROM; ++pearl)
    if (const auto* kind = valueAt(fairyTables().pearls, int(pearl) + 1, 0); kind && !kind->attriLib.empty())
      role.fairy.pearlList[pearl] = {.words = kind->attriLib.front().words(),
                                     .level = (person.level - PEARLS_FROM) / 3 + 1,
                                     .value = 30 + double((person.roleId + int64_t(pearl)) * 17 % 60)};
  dress(role.gear, person, slotsOf(MagicKind::Fairy), ItemRecord::WORN_BY_FAIRY, LUMI);
  if (role.mountProperties) dress(role.gear, person, slotsOf(MagicKind::Ride), ItemRecord::WORN_BY_RIDE, 0);
  return role;
}

std::vector<ItemRecord> petGearOf(const Person& person) {
  std::vector<ItemRecord> gear;
  // A zero in the lineup is an empty place. The pet's id enters the taste, so pets of one player
  // can lack different slots.
  for (const int pet : person.lineup)
    if (pet) dress(gear, person, PET_SLOTS, ItemRecord::WORN_BY_PET, pet);
  return gear;
}

std::vector<PetRecord> petsOf(const Person& person) {
  constexpr int LEVELS_A_STAR = 18, LEVELS_A_BOND = 25, LEVELS_AN_AWAKENING = 20, STONES_FROM = 40;
  std::vector<PetRecord> pets;
  for (const int entry : person.lineup) {
    const PetTemplate* kind = valueAt(petTemplates(), entry);
    // Entries without a template, empty places among them, are dropped, so the result can be
    // shorter than the lineup.
    if (!kind) continue;
    PetRecord pet = newPet(*kind, person.level);
    pet.combateForce = forceOfEach(person);
    // At level 90 this gives 5 stars unless MOST_STARS is lower, linkage 3 and activeLevel 4.
    pet.star = std::min(person.level / LEVELS_A_STAR, MOST_STARS);
    pet.linkageLevel = person.level / LEVELS_A_BOND;
    pet.activeLevel = std::min(person.level / LEVELS_AN_AWAKENING, 5);
    // The linkage level opens the slots: at level 40 it is 1, so slots 0 and 1 get the last stone
    // listed for their kind.
    for (size_t slot = 0; slot < pet.magicStoneActiveList.size() && person.level >= STONES_FROM; ++slot)
      if (int(slot) <= pet.linkageLevel)
        if (const auto* kind = valueAt(stoneTables().kinds, FIRST_MAGIC_STONE + int(slot));
            kind && !kind->magicStone.empty())
          pet.magicStoneActiveList[slot] = kind->magicStone.back();
    pets.push_back(std::move(pet));
  }
  return pets;
}

RoleStrength heroStrength(Session& session) {
  RoleStrength role{.magicStones = session.part<MagicRooms>().levels,
                    .fazhenLevel = session.part<Hero>().sacrifice,
                    .litNodes = session.part<SacrificeCircle>().next - FIRST_NODE,
                    .formationLevel = formationInUse(session).level,
                    .wing = wingsAt(session.part<Hero>().level),
                    .mountProperties = int32_t(mountsAt(session.part<Hero>().level).size())};
  const Fairies& own = session.part<Fairies>();
  // Without a fairy, the default one of RoleStrength stays.
  if (!own.fairies.empty()) role.fairy = own.fairies.front();
  for (const ItemRecord& item : session.part<Bag>().all())
    if (item.store == ItemRecord::WORN_BY_FAIRY || item.store == ItemRecord::WORN_BY_RIDE) role.gear.push_back(item);
  return role;
}

}  // namespace realm
