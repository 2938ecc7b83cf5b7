#pragma once

#include "game/net/LegionWar.h"
#include "realm/Realm.h"
#include "realm/legion/Battlefield.h"
#include "realm/people/Legions.h"
#include "rules/Bracket.h"

namespace realm {

// One war of the legions after another. It goes on by itself; whoever looks at it lets it come up to now first.
class LegionWar {
 public:
  struct Fighter {   // the hero of an account
    WarScore score;  // of all battles
    std::string account;
    int32_t legion = 0, now = 0;  // now: his points in this battle
    FIELDS(score, account, legion, now)
  };
  explicit LegionWar(bool isGlobal = false) : global(isGlobal) {}

  void live(Realm& realm);
  WarState state(const Realm& realm) const { return WarState::at(global, start, realm.contestTime(), day()); }
  std::vector<int64_t> entrants(Realm& realm) const;  // the strongest first
  bool isIn(int legion) const { return drawn && bracket.isLeft(legion); }
  int opponentOf(int legion) const;                                // 0: none in this round
  std::vector<WarScore> scoresOf(Realm& realm, int legion) const;  // in this battle, the best first
  int scoreOf(Realm& realm, int legion) const;
  bool hasFoughtForAnother(const std::string& account, int legion) const;
  Fighter& fighter(const std::string& account, const WarScore& who, int legion);
  std::vector<WarScore> totals(Realm& realm, int legion) const;  // 0: of all
  const Bracket& tree() const { return bracket; }
  static std::vector<Person> warriors(Realm& realm, int legion);  // who fight for it, heroes aside
  Battlefield field;                                              // of this round

  int64_t start = 0;                   // of the first round of the war that comes, or runs
  int32_t champion = 0, raised = 0;    // of the last one, and how often its flag flies
  std::vector<std::string> champions;  // the accounts that have fought for it and may still raise the flag

 private:
  int64_t day() const;                           // from the first evening to the same hour of the second
  int64_t battleTime(const Realm& realm) const;  // seconds since it began; 0 before
  std::vector<WarScore> residentScores(Realm& realm, int legion) const;  // in this battle
  std::vector<WarScore> sumsOf(Realm& realm, int legion) const;          // the same, in all
  void endRound(Realm& realm, bool isNews);

  bool global = false;
  bool drawn = false;
  int32_t played = 0;
  Bracket bracket;
  std::vector<Fighter> fighters;
  std::vector<LegionScores> earned;  // by residents, in the battles that are over

 public:
  FIELDS(start, champion, raised, champions, drawn, played, bracket, fighters, field, earned)
};

struct LegionWars {
  static constexpr auto NAME = "legionWars";
  LegionWar home{false}, abroad{true};
  FIELDS(home, abroad)
};

}  // namespace realm
