#pragma once

#include "game/net/Arena.h"
#include "realm/aims/Excite.h"
#include "realm/people/Gone.h"

namespace realm {

// Who stands where in the arena. Each rank has a stranger of its own, or one of the strongest players that live here
// where he fits in, and every hero who comes begins at the very end. Whoever beats a better one takes his rank from
// him; but only heroes keep it for longer than the day, or those below would soon be too strong for their ranks.
class Ladder {
 public:
  static constexpr auto NAME = "arena";

  ArenaPlayer playerAt(Realm& realm, int rank) const;
  int rankOf(int64_t player) const;    // 0: that player is not here
  void enter(ArenaPlayer hero);        // or comes again, with the lineup that now defends his rank
  void change(int rank, int another);  // the places of two
  void beginDay(const Realm& realm);   // all but the heroes are back where they began, unless a hero stands there
  void letGo(const LetsGo::IsGone& isGone);

  struct Place {
    int32_t rank = 0;
    int64_t who = 0;  // for a stranger the rank at which he began, below zero
    FIELDS(rank, who)
  };
  struct First : ServerFirst {
    int32_t index = 0;
    FIELDS(index, name, id)
  };
  std::vector<Place> places;  // of those who do not stand where they began
  std::vector<ArenaPlayer> heroes;
  std::vector<First> firsts;  // who reached a milestone before everybody else
  int32_t last = 2000;
  int64_t day = 0;
  FIELDS(places, heroes, firsts, last, day)

 private:
  void sendBack();
  int64_t whoIsAt(int rank) const;
  void put(int rank, int64_t who);
};

}  // namespace realm
