#pragma once

// The instances with layers: 20721 to 20749, and 20761 to 20769 from the server.

#include "game/net/PetHealth.h"
#include "launch/framework/net/NetMessage.h"
#include "rules/Instances.h"

// --- the dead field

EMPTY_MESSAGE(C2G_DEAD_FIELD_LAYER_INFO, 20721);
EMPTY_MESSAGE(C2G_ENTER_DEAD_FIELD, 20722, DOOR);
EMPTY_MESSAGE(C2G_DEAD_FIELD_INFO, 20723);
struct C2G_USE_SKILL_DEAD_FIELD {
  int32_t skillIndex = 0;
  FIELDS(skillIndex)
};
REGISTER_MESSAGE(C2G_USE_SKILL_DEAD_FIELD, 20724, ORDER);
EMPTY_MESSAGE(C2G_CREATE_FIGHT_DEAD_FIELD, 20725, ORDER | DOOR);
EMPTY_MESSAGE(C2G_EXIT_DEAD_FIELD, 20726);
EMPTY_MESSAGE(C2G_TIME_OVER_DEAD_FIELD, 20727);

// --- the ruin zone

EMPTY_MESSAGE(C2G_DEAD_FIELD_PERSONAL_LAYER, 20731);
EMPTY_MESSAGE(C2G_ENTER_DEAD_FIELD_PERSONAL, 20732, DOOR);
EMPTY_MESSAGE(C2G_DEAD_FIELD_INFO_PERSONAL, 20733);
struct C2G_USE_SKILL_DEAD_FIELD_PERSONAL {
  int32_t skillIndex = 0;
  FIELDS(skillIndex)
};
REGISTER_MESSAGE(C2G_USE_SKILL_DEAD_FIELD_PERSONAL, 20734, ORDER);
EMPTY_MESSAGE(C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL, 20735, ORDER | DOOR);
EMPTY_MESSAGE(C2G_EXIT_DEAD_FIELD_PERSONAL, 20736);

// --- the knights' copy

EMPTY_MESSAGE(C2G_COMBATTEAM_PVE_LAYER, 20741, OURS);
EMPTY_MESSAGE(C2G_ENTER_COMBATTEAM_PVE, 20742, DOOR | OURS);
EMPTY_MESSAGE(C2G_COMBATTEAM_PVE_INFO, 20743, OURS);
struct C2G_USE_SKILL_COMBATTEAM_PVE {
  int32_t skillIndex = 0;
  FIELDS(skillIndex)
};
REGISTER_MESSAGE(C2G_USE_SKILL_COMBATTEAM_PVE, 20744, ORDER);
EMPTY_MESSAGE(C2G_CREATE_FIGHT_COMBATTEAM_PVE, 20745, ORDER | DOOR);
EMPTY_MESSAGE(C2G_EXIT_COMBATTEAM_PVE, 20746);

// --- what the server tells of each

struct G2C_INSTANCE_LAYER {
  Instance instance = Instance::None;
  int32_t layer = 0;   // to fight next; behind the last when all are cleared
  int32_t change = 0;  // days until it begins anew
  int32_t point = 0;   // of the knights, that the hero has
  FIELDS(instance, layer, change, point)
};
REGISTER_MESSAGE(G2C_INSTANCE_LAYER, 20761);

struct InstanceUses {
  int32_t skill = 0, uses = 0;
  FIELDS(skill, uses)
};
struct G2C_INSTANCE_FIELD {
  Instance instance = Instance::None;
  bool inside = false;  // the hero is in the room
  int32_t layer = 0, monsterOrder = 0;
  int32_t curHp = 0, maxHp = 0;             // of the wave, in the dead field
  int64_t beginTime = 0, deadLineTime = 0;  // for the layer, there too
  std::vector<InstanceUses> skillList;
  std::vector<PetHealth> petData;  // those that have fought there
  FIELDS(instance, inside, layer, monsterOrder, curHp, maxHp, beginTime, deadLineTime, skillList, petData)
};
REGISTER_MESSAGE(G2C_INSTANCE_FIELD, 20762);

struct G2C_DEAD_FIELD_TIME {
  int64_t beginTime = 0, deadLineTime = 0;
  FIELDS(beginTime, deadLineTime)
};
REGISTER_MESSAGE(G2C_DEAD_FIELD_TIME, 20763);

// The hero has cleared a layer.
struct G2C_INSTANCE_PASS {
  Instance instance = Instance::None;
  int32_t layer = 0;
  std::vector<Prize> prizes;
  FIELDS(instance, layer, prizes)
};
REGISTER_MESSAGE(G2C_INSTANCE_PASS, 20764);
