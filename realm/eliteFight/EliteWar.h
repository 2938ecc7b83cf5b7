#pragma once

#include "game/net/EliteFight.h"
#include "realm/Realm.h"
#include "realm/people/Gone.h"
#include "realm/people/People.h"
#include "rules/Bracket.h"
#include "rules/battle/Record.h"

namespace realm {

struct EliteFighter {
  int32_t pos = 0;
  int64_t id = 0;
  std::string account;  // a hero's; empty for who lives here
  int32_t cheers = 0;   // of heroes
  std::vector<int32_t> pets, used, lineup, buffs, spied;
  std::vector<int32_t> record = std::vector<int32_t>(opFacitonEliteWar::battles);  // 1 won, 2 lost
  bool ready = false;
  FIELDS(pos, id, account, cheers, pets, used, lineup, buffs, spied, record, ready)

  bool isHero() const { return !account.empty(); }
  void rest();  // the next opponent comes
};

struct EliteTeam {
  int32_t legion = 0;
  std::vector<EliteFighter> fighters;
  std::vector<std::string> gone;  // the accounts that have fought for it before they left the legion
  FIELDS(legion, fighters, gone)

  EliteFighter* at(int pos) { return findBy(fighters, &EliteFighter::pos, pos); }
  int freePlace() const;  // the first; 0: none
};

// One elite fight after another. It goes on by itself; whoever looks at it lets it come up to now first.
class EliteWar {
 public:
  explicit EliteWar(bool isGlobal = false) : global(isGlobal) {}

  void live(Realm& realm);
  EliteState state(const Realm& realm) const { return EliteState::at(start, realm.contestTime()); }
  std::vector<int64_t> entrants(Realm& realm) const;  // the strongest first
  EliteTeam& teamOf(Realm& realm, int legion);        // of a legion that has a hero, or meets one
  EliteTeam* opponentOf(Realm& realm, int legion);    // nothing: it has none in this stage
  void leave(int64_t hero, int legion);               // while it is prepared; else the next stage goes on without him
  void letGo(const LetsGo::IsGone& isGone);           // likewise
  bool isIn(int legion) const { return drawn && bracket.isLeft(legion); }
  int cheersOf(const Realm& realm, const EliteFighter& fighter) const;

  int battle() const { return played % opFacitonEliteWar::battles; }  // of the stage: the next that is not decided
  static std::vector<int32_t> lineupOf(const EliteFighter& fighter);  // for that battle: six that have not fought yet
  // Eighteen pets at most, the strongest first: of those that he has chosen, or of all.
  static std::vector<int32_t> strongestOf(Realm& realm, const std::string& account,
                                          const std::vector<int32_t>& chosen = {});
  static BattleRecord muster(Realm& realm,
                             const EliteFighter& fighter);  // at its left, with that lineup and the fighter's bonuses
  static void strengthen(BattleRecord& record, fightSide side, const EliteFighter& fighter);  // with his bonuses
  void decide(Realm& realm, EliteFighter& winner, EliteFighter& loser) const;                 // each gets his points

  int64_t start = 0;  // of the one that is prepared, or runs
 private:
  void signUp(Realm& realm, const EliteTeam& since);
  void begin(Realm& realm);
  void beginStage(Realm& realm);
  void gather(Realm& realm, EliteTeam& team) const;
  void endBattle(Realm& realm);
  void endStage(Realm& realm);
  void reward(Realm& realm, EliteTeam& team, bool won) const;

  bool global = false;
  int32_t played = 0;  // battles
  bool drawn = false;
  std::vector<EliteTeam> teams;
  Bracket bracket;

 public:
  FIELDS(start, played, drawn, teams, bracket)
};

struct EliteWars {
  static constexpr auto NAME = "eliteWars";
  EliteWar home{false}, abroad{true};
  FIELDS(home, abroad)
};

}  // namespace realm
