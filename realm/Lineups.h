#pragma once

#include "game/net/Campaign.h"
#include "realm/Realm.h"

namespace realm {

// What an account keeps for each battle mode, and the stages that it has passed.
struct Lineups {
  static constexpr auto NAME = "lineups";
  struct Mode {
    BattleQueueType queueType = BattleQueueType::Campaign;
    std::vector<int32_t> pets, reserves, skills;  // the last: the combined skills in use
    FIELDS(queueType, pets, reserves, skills)
  };
  std::vector<Mode> modes;
  std::vector<int32_t> passed;
  FIELDS(modes, passed)

  Mode& of(BattleQueueType type);
};

std::vector<int32_t> majorsOf(Session& session, const Lineups::Mode& mode);  // they lead its skills, and stand nowhere

}  // namespace realm
