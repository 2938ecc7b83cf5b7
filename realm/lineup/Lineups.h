#pragma once

#include "game/net/Campaign.h"
#include "realm/Realm.h"

namespace realm {

// What an account keeps for each battle mode, and the stages that it has passed.
struct Lineups {
  static constexpr auto NAME = "lineups";
  struct Mode {
    BattleQueueType queueType = BattleQueueType::Campaign;
    std::vector<int32_t> pets, reserves;
    std::vector<int32_t> skills;  // the combined skills in use
    bool lent = false;            // the player has not changed it himself: it follows the campaign's
    bool hasOwnHelp = false;      // but its reserves and skills he has
    FIELDS(queueType, pets, reserves, skills, lent, hasOwnHelp)
  };
  std::vector<Mode> modes;
  std::vector<int32_t> passed, stars;  // the stages, and what was won there, in the same order
  FIELDS(modes, passed, stars)

  Mode& of(BattleQueueType type);
  Mode& chosenFor(BattleQueueType type);  // the campaign's, while nobody stands in that one
  int starsOf(int stage) const;           // 0 while it is not passed
  void pass(int stage, int won);
  void comeTo(int stage);  // everything up to it is passed, and nothing behind it
  G2C_CAMPAIGN_PASSED record() const { return {passed, stars}; }
};

// Just so many places, each with a pet that the hero owns and that stands nowhere else in the lineup or among the
// taken.
std::vector<int32_t> placeable(Session& session, std::vector<int32_t> wanted, size_t places = PET_COUNT,
                               const std::vector<int32_t>& taken = {});

void chooseLineup(Session& session, BattleQueueType mode, const std::vector<int32_t>& pets);

// A player who has chosen no pets for a mode fights there with the campaign's lineup, also when he changes that one
// later. Its reserves and combined skills come along.
void lendLineup(Session& session, BattleQueueType mode);
void noteHelp(Session& session, BattleQueueType mode);  // he has chosen other reserves or skills for it

// What a player changes for an activity with rules of its own ends with his visit: as soon as he is out of it, he has
// that lineup back.
void borrowLineup(Session& session, BattleQueueType mode);
void returnLineups(Session& session);
void restoreLineup(Session& session, const Lineups::Mode& before);  // the same for what outlasts a visit

}  // namespace realm
