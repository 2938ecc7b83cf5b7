#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

#include "launch/framework/Fields.h"

// A knock-out tree, from level to level: `deep` 1 is the champion, and each deeper level has twice as many places,
// counted from 1. On a level of n places, place k meets place k + n/2, and the winner takes place k above: whoever
// began as the first and the second can meet only in the final.
class Bracket {
 public:
  struct Place {
    int32_t deep = 0, index = 0;
    int64_t id = 0;  // who holds it; 0: nobody
    FIELDS(deep, index, id)
  };

  // The strongest first; free places let their opponents pass. With each further `turn` the first half meets others of
  // the second.
  void begin(std::vector<int64_t> entrants, int64_t turn = 0) {
    open = 1;
    while (size_t(placesAt(open)) < entrants.size()) ++open;
    if (const auto second = entrants.begin() + placesAt(open) / 2; second < entrants.end())
      std::rotate(second, second + turn % (entrants.end() - second), entrants.end());
    places.clear();
    for (int i = 0; i < placesAt(open); ++i)
      places.push_back({open, i + 1, size_t(i) < entrants.size() ? entrants[size_t(i)] : 0});
  }

  static constexpr int placesAt(int deep) { return 1 << (deep - 1); }
  int matches() const { return open > 1 ? placesAt(open - 1) : 0; }  // of the next round
  int64_t at(int deep, int index) const {
    for (const Place& place : places)
      if (place.deep == deep && place.index == index) return place.id;
    return 0;
  }
  int64_t champion() const { return at(1, 1); }
  bool isLeft(int64_t id) const {  // nobody has beaten it yet
    return std::ranges::any_of(places, [&](const Place& place) { return place.deep == open && place.id == id; });
  }
  int64_t opponentOf(int64_t id, int deep) const {  // 0: nobody, or `id` has not come that far
    const int half = deep > 1 ? placesAt(deep - 1) : 0;
    for (const Place& place : places)
      if (half && place.deep == deep && place.id == id)
        return at(deep, place.index > half ? place.index - half : place.index + half);
    return 0;
  }

  // Plays the next round: `winnerOf(match, first, second)` gives one of the two, and hears of real matches alone.
  template <class WinnerOf>
  void play(WinnerOf winnerOf) {
    const int half = matches();
    for (int k = 1; k <= half; ++k) {
      const int64_t first = at(open, k), second = at(open, k + half);
      places.push_back({open - 1, k, first && second ? winnerOf(k, first, second) : first + second});
    }
    if (open > 1) --open;
  }

  int32_t open = 1;  // the level whose matches come next; 1: all is decided
  std::vector<Place> places;
  FIELDS(open, places)
};
