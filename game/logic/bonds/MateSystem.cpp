/*
 * Keeps the server's latest word on the hero's marriage and on whom he could marry. Each receive
 * stores its message before it fires the event, so listeners already read the new state.
 */
#include "game/logic/bonds/MateSystem.h"

#include <algorithm>

#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_MARRY_COUPLE_INFO, passTo<MateSystem>);
ON_SERVER_MESSAGE(G2C_TEAM_SEX, passTo<MateSystem>);
ON_SERVER_MESSAGE(G2C_MARRY_TEAM_REL, passTo<MateSystem>);

// The result points into couple_, so it must not be kept past the next G2C_MARRY_COUPLE_INFO.
const MateRecord* MateSystem::mate() const {
  if (!couple_ || !couple_->marridFlag) return nullptr;
  const auto mate = std::ranges::find_if(couple_->mateList,
                                         [](const MateRecord& one) { return one.roleId != GetHeroProperty(HERO_ID); });
  return mate == couple_->mateList.end() ? nullptr : &*mate;
}

void MateSystem::receive(const G2C_MARRY_COUPLE_INFO& message) {
  couple_ = message;
  FireEvent(MARRIED_INFO);
}

void MateSystem::receive(const G2C_TEAM_SEX& message) {
  sexes_ = message.sexList;
  FireEvent(SEX_INFO);
}

void MateSystem::receive(const G2C_MARRY_TEAM_REL& message) {
  canRel_ = message.canRel == 1;
  FireEvent(CANREL_INFO);
}
