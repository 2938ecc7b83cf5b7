#pragma once

#include "game/net/Campaign.h"
#include "realm/Realm.h"
#include "rules/battle/Record.h"

namespace realm {

// Who passed a stage first, with the battle: every player may ask for its replay.
struct FirstPass {
  StageFirst first;
  std::string packed;
  FIELDS(first, packed)
};
const FirstPass* firstPassOf(Session& session, int stage);  // nothing while nobody has passed it
void sendFirstPasses(Session& session);
void noteFirstPass(Session& session, int stage, const BattleRecord& record);

}  // namespace realm
