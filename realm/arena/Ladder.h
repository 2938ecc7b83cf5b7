#pragma once

#include "game/net/Arena.h"
#include "realm/aims/Excite.h"

namespace realm {

// Who stands where in the arena. The strongest players that live here stand at its head, strangers below them, and
// every hero who comes at the very end; whoever beats a better one takes his rank from him.
class Ladder {
 public:
  static constexpr auto NAME = "arena";

  ArenaPlayer playerAt(Realm& realm, int rank) const;
  int rankOf(int64_t player) const;    // 0: he has not been here
  void enter(ArenaPlayer hero);        // or comes again, with the lineup that now defends his rank
  void change(int rank, int another);  // the places of two

  struct Place {
    int32_t rank = 0;
    int64_t who = 0;  // a stranger is the rank that he began at, below zero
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
  FIELDS(places, heroes, firsts, last)

 private:
  int64_t whoIsAt(int rank) const;
  void put(int rank, int64_t who);
};

}  // namespace realm
