#include "game/logic/dragon/DragonSystem.h"

#include "game/logic/item/ItemSystem.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_DRAGON_INFO, passTo<DragonSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_PUNCH_SKILL_HOLE, passTo<DragonSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_SKILL_SET, passTo<DragonSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_PEARL_DATA, passTo<DragonSystem>);

void DragonSystem::receive(const G2C_DRAGON_INFO& message) {
  dragon_ = message.dragon;
  told_ = true;
  FireEvent(DRAGON_HATCH_INFO);
}

void DragonSystem::receive(const G2C_DRAGON_PUNCH_SKILL_HOLE& message) {
  holeFlag_ = message.flag;
  FireEvent(DRAGON_HOLE_FLAG);
}

void DragonSystem::receive(const G2C_DRAGON_SKILL_SET& message) {
  dragon_.skillList = message.skillList;
  FireEvent(DRAGON_SET_SKILL);
  FireEvent(DRAGON_HATCH_INFO);
}

void DragonSystem::receive(const G2C_DRAGON_PEARL_DATA& message) {
  souls_ = message.souls;
  FireEvent(DRAGON_SOUL_INFO);
}
