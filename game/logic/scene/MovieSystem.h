#pragma once

#include <utility>

#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> MOVIE_BEGIN{"MOVIE_BEGIN"}, MOVIE_END{"MOVIE_END"};

// Whether a scripted story plays. Whoever plays one begins and ends it here; the bars and the battle's screens follow.
class MovieSystem : public OfAccount<MovieSystem> {
 public:
  bool isPlayingMovie() const { return playing_; }
  void beginMovie() {
    if (!std::exchange(playing_, true)) FireEvent(MOVIE_BEGIN);
  }
  void endMovie() {
    if (std::exchange(playing_, false)) FireEvent(MOVIE_END);
  }

 private:
  bool playing_ = false;
};
