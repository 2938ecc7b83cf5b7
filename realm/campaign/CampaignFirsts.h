#pragma once

#include "game/net/Campaign.h"
#include "realm/Realm.h"
#include "rules/battle/Record.h"

namespace realm {

// The replays that a player may ask for, beside his own last ones.
struct FirstPass {
  StageFirst first;
  std::string packed;
  FIELDS(first, packed)
};
const FirstPass* firstPassOf(Session& session, int stage);  // nothing while nobody has passed it
void sendFirstPasses(Session& session);
void noteFirstPass(Session& session, int stage, const BattleRecord& record);

}  // namespace realm
