#pragma once

#include "game/net/UnionWar.h"
#include "realm/legion/Battlefield.h"
#include "realm/people/People.h"
#include "rules/Bracket.h"

namespace realm {

struct UnionSide {
  int32_t alliance = 0;
  int32_t opponent = 0;  // 0 for none
  std::vector<int32_t> legions;
  std::vector<UnionChampion> champions;
  std::vector<int64_t> declined;     // who do not want to be one
  int32_t end = 0;                   // of its round: a UnionWarEnd
  std::vector<LegionScores> earned;  // by then
  int32_t extra = 0;                 // the point that has decided a tie
  FIELDS(alliance, opponent, legions, champions, declined, end, earned, extra)

  int legionAt(int place) const { return legions[size_t(place - 1) % legions.size()]; }  // which names that champion
};

// One war of the alliances after another. It goes on by itself; whoever looks at it lets it come up to now first.
class UnionWar {
 public:
  struct Fighter {  // the hero of an account
    WarScore score;
    std::string account;
    int32_t legion = 0;  // for which he has fought last
    FIELDS(score, account, legion)
  };
  explicit UnionWar(bool isGlobal = false) : global(isGlobal) {}

  void live(Realm& realm);
  UnionWarState state(const Realm& realm) const { return UnionWarState::at(global, start, realm.contestTime()); }
  UnionSide* sideOf(int legion);  // nothing: it is not in this round
  UnionSide* opponentOf(const UnionSide& side) { return findBy(sides, &UnionSide::alliance, side.opponent); }

  std::vector<WarScore> scoresOf(Realm& realm, const UnionSide& side, int legion = 0) const;  // the best first
  int scoreOf(Realm& realm, const UnionSide& side) const;  // with what its champions have won
  static constexpr size_t WARRIORS = 18, ALL = 1000;       // those of a side who earn points for it, heroes aside
  std::vector<Person> warriors(Realm& realm, const UnionSide& side, size_t most = WARRIORS) const;
  // In one war a hero fights for one alliance. Within it his points go along to another legion.
  bool hasFoughtForAnother(const std::string& account, int legion) const;
  Fighter& fighter(Realm& realm, const std::string& account, int legion);
  void nameChampions(Realm& realm, UnionSide& side, bool late) const;  // late: the fight begins
  bool isReady(const Realm& realm, const UnionChampion& champion) const;

  // The flags that still stand in a part of the map. Their numbers are those of the people there.
  std::vector<int64_t> flagsIn(const Realm& realm, const UnionSide& side, int room) const;
  static bool isFlag(int64_t id);
  static bool isGuarded(int64_t flag);
  bool takeFlag(const Realm& realm, const UnionSide& side, int room, int64_t flag);  // false: it is gone

  Battlefield field;                 // of this round
  int64_t start = 0;                 // of the one that comes, or runs
  int32_t champion = 0;              // the alliance that has won the last one
  Bracket tree;                      // of the one that runs, or ran last
  std::vector<std::string> praised;  // the accounts that have praised the champion

 private:
  std::vector<WarScore> scoresNow(Realm& realm, const UnionSide& side, int legion) const;
  int round() const { return (steps - 1) / 2; }  // from 0
  int64_t fought(const Realm& realm) const;      // seconds on the map in this round
  std::vector<UnionSide> entrants(Realm& realm) const;
  void takeTurns(int64_t week);
  void draw(Realm& realm);
  void beginRound(Realm& realm);
  const UnionSide& decide(Realm& realm, UnionSide& one, UnionSide& other) const;
  void endRound(Realm& realm, bool isNews);
  void duel(Realm& realm, UnionSide& one, UnionSide& other) const;
  void tellEnd(Realm& realm, const UnionSide& side, const UnionSide& enemy) const;
  void reward(Realm& realm, const UnionSide& side) const;

  struct Taken {
    int32_t alliance = 0;  // the first of the two that fight there
    int64_t flag = 0;
    FIELDS(alliance, flag)
    bool operator==(const Taken&) const = default;
  };
  bool global = false;
  int32_t steps = 0;  // beginnings and ends of rounds
  std::vector<UnionSide> sides;
  std::vector<Fighter> fighters;
  std::vector<Taken> taken;
  bool legionsHaveForm = false;  // else it was drawn before they had one

 public:
  FIELDS(start, champion, tree, praised, steps, sides, fighters, taken, field, legionsHaveForm)
};

struct UnionWars {
  static constexpr auto NAME = "unionWars";
  UnionWar home{false}, abroad{true};
  FIELDS(home, abroad)
};

}  // namespace realm
