/*
 * Runs a story as a chain of timers. lines_ is a queue whose front is the line being said; line_
 * times it, while camera_ calls turn() to draw the view towards goal_. speak() shows the front
 * line, next() drops it and either speaks again or sends the camera home, and endPlay() hands the
 * map back. The live camera timer is also what marks a story as playing.
 */
#include "game/logic/scene/MovieSystem.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "game/logic/fight/FightEvents.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/WngMrg.h"
#include "rules/Tables.h"

void MovieSystem::beginPlay(const std::string& name) {
  if (isPlayingMovie() || !GameMap::getInstance().hero()) return;
  std::ranges::copy_if(tableRows<MovieLine>("Task/movies.csv"), std::back_inserter(lines_),
                       [&](const MovieLine& line) { return line.movie == name; });
  if (lines_.empty()) return;
  PushUIShow();
  StateManager::getInstance().stopHero();
  StateManager::getInstance().changeState(LIVE_STORY_STATE);
  RegisterEvent(COMBAT_BEGIN_BEFORE, &MovieSystem::silence, this);
  RegisterEvent(COMBAT_END, &MovieSystem::endPlay, this);
  view_ = GameMap::getInstance().heroAt();
  camera_.start(0, &MovieSystem::turn, this);
  FireEvent(MOVIE_BEGIN);
  speak();
}

void MovieSystem::speak() {
  constexpr int LEAST = 2000, A_LETTER = 45;
  constexpr float WORDS = 70;  // above the speaker, where five lines else reach the edge
  const MovieLine& line = lines_.front();
  GameMap& map = GameMap::getInstance();
  MapActor* speaker = line.who ? map.actor(line.who) : map.hero();
  // A line whose speaker is not on the map is skipped: next() and speak() call each other until
  // somebody can speak or the queue is empty.
  if (!speaker) return next();
  goal_ = {speaker->at().x, speaker->at().y - WORDS};
  speaker->bubble().setShowMsg(line.says);
  // A text of 20 bytes stays for 2000 + 45 * 20 = 2900 milliseconds; size() counts bytes, not
  // letters.
  line_.start(LEAST + A_LETTER * int(line.says.size()), &MovieSystem::next, this);
}

void MovieSystem::next() {
  // The queue is already empty while the camera glides home or after silence(), and a call may
  // still come then.
  if (lines_.empty()) return;
  GameMap& map = GameMap::getInstance();
  if (MapActor* before = lines_[0].who ? map.actor(lines_[0].who) : map.hero()) before->bubble().hideWnd();
  lines_.erase(lines_.begin());
  lines_.empty() ? goHome() : speak();
}

void MovieSystem::goHome() {
  constexpr int GLIDE = 700;
  goal_ = GameMap::getInstance().heroAt();
  line_.start(GLIDE, &MovieSystem::endPlay, this);
}

// A battle that comes between is the end of the story, but the map stays as it is until the battle is over, too.
void MovieSystem::silence() {
  lines_.clear();
  line_.stop();
  camera_.stop();
}

void MovieSystem::endPlay() {
  // After a battle this is the second call; silence() alone leaves both handlers registered, so
  // that COMBAT_END still leads here.
  silence();
  UnRegisterEvent(COMBAT_BEGIN_BEFORE, &MovieSystem::silence, this);
  UnRegisterEvent(COMBAT_END, &MovieSystem::endPlay, this);
  Engine::current().stage.lookAt(GameMap::getInstance().heroAt());
  StateManager::getInstance().changeState(LIVE_BASE_STATE);
  PopUIShow({"FightMovieFrame"});
  FireEvent(MOVIE_END);
}

void MovieSystem::turn(double milliseconds) {
  constexpr double HALF_THE_WAY = 160;
  // The distance left halves every 160 milliseconds, however the time is cut into ticks: after 320
  // a quarter remains.
  const float rest = float(std::exp2(-milliseconds / HALF_THE_WAY));
  view_ = {goal_.x + (view_.x - goal_.x) * rest, goal_.y + (view_.y - goal_.y) * rest};
  Engine::current().stage.lookAt(view_);
}
