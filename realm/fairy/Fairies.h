#pragma once

#include "game/net/Fairy.h"
#include "realm/Realm.h"

namespace realm {

// The companions of an account.
struct Fairies {
  static constexpr auto NAME = "fairies";
  std::vector<FairyRecord> fairies;
  FairySkills skills;
  G2C_FAIRY_PEARL_RECAST recast;  // a reroll that is neither kept nor replaced
  FIELDS(fairies, skills, recast)

  FairyRecord* find(int entryId) { return findBy(fairies, &FairyRecord::entryId, entryId); }
};

const FairyTables& fairyTables();
FairyRecord newFairy(int entryId, int level);
void updateProperties(FairyRecord& fairy, int heroLevel);  // its attributes follow both levels
void sendFairies(Session& session);                        // with their attributes as they are now

}  // namespace realm
