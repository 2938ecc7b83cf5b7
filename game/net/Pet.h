#pragma once

// Numbers: 4031 to 4039 and 23001 to 23099, the server's 4101.

#include "launch/framework/net/NetMessage.h"
#include "rules/PetConfig.h"

enum opPetMagicStoneStatus : int { UnActive = 0, Active = 1 };

struct PetRecord {
  int32_t entry = 0, level = 1, star = 0, quality = 1, combateForce = 0;
  std::vector<int32_t> magicStoneActiveList;  // by slot: the stone in it, or one of opPetMagicStoneStatus
  int32_t experience = 0;                     // within the level
  int32_t linkageLevel = 0, activeLevel = 0;  // its bond with the hero, and how far it is awakened
  int32_t ofGear = 0;                         // the part of combateForce that is not the pet's own
  int32_t perForce = PER_FORCE;  // what it gains when its own force grows by PER_FORCE: what others give grows with it
  FIELDS(entry, level, star, quality, combateForce, magicStoneActiveList, experience, linkageLevel, activeLevel, ofGear,
         perForce)

  static constexpr int32_t PER_FORCE = 10'000;
};

struct G2C_PETS {
  std::vector<PetRecord> pets;
  FIELDS(pets)
};
REGISTER_MESSAGE(G2C_PETS, 4101);

struct C2G_PET_BREAK_THROUGH {
  int32_t entry = 0;
  FIELDS(entry)
};
REGISTER_MESSAGE(C2G_PET_BREAK_THROUGH, 4031, ORDER | OURS);

struct C2G_PET_FEED {
  int32_t entry = 0, biscuits = 0;
  FIELDS(entry, biscuits)
};
REGISTER_MESSAGE(C2G_PET_FEED, 4032, ORDER | OURS);

// A pet that hears the souls of its kind joins the hero.
struct C2G_PET_CALL {
  int32_t entry = 0;
  FIELDS(entry)
};
REGISTER_MESSAGE(C2G_PET_CALL, 4034, ORDER | OURS);

// Raises its bond or its awakening by one level.
struct C2G_PET_RAISE {
  int32_t entry = 0;
  PetGrowth what = PetGrowth::Bond;
  FIELDS(entry, what)
};
REGISTER_MESSAGE(C2G_PET_RAISE, 4033, ORDER | OURS);

// Puts pieces of the bag on a pet, each in place of what it wears there; or takes off all that it wears.
struct C2G_EQUIP_ALL_EQUIPS_ON {
  int64_t petUID = 0;  // its entry: a hero has one of each kind
  std::vector<int64_t> equipList;
  FIELDS(petUID, equipList)
};
REGISTER_MESSAGE(C2G_EQUIP_ALL_EQUIPS_ON, 23001);

struct C2G_EQUIP_ALL_EQUIPS_OFF {
  int64_t petUID = 0;
  FIELDS(petUID)
};
REGISTER_MESSAGE(C2G_EQUIP_ALL_EQUIPS_OFF, 23002);
