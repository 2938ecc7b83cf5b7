#pragma once

#include <string>
#include <vector>

#include "engine/draw/Geometry.h"
#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/Fields.h"
#include "launch/framework/Timer.h"

inline constexpr Event<NoArgs> MOVIE_BEGIN{"MOVIE_BEGIN"}, MOVIE_END{"MOVIE_END"};

// Something that somebody says in a story.
struct MovieLine {
  std::string movie;
  int who = 0;  // on the map; 0: the hero
  std::string says;
  FIELDS(movie, who, says)
};

// Plays short stories on the map: the camera goes to whoever speaks, and everything else waits.
class MovieSystem : public OfAccount<MovieSystem> {
 public:
  bool isPlayingMovie() const { return camera_.isLive(); }
  void beginPlay(const std::string& name);  // nothing for one that does not exist, or while another plays
  void next();                              // the player need not wait for the end of a line

 private:
  void speak();
  void goHome();
  void silence();
  void endPlay();
  void turn(double milliseconds);

  std::vector<MovieLine> lines_;  // that are still to be said, with the one under way
  engine::Point view_, goal_;     // of the camera
  TimerOwner camera_, line_;
};
