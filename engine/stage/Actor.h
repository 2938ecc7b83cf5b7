#pragma once

#include <string>
#include <vector>

#include "engine/core/Handler.h"
#include "engine/draw/DrawList.h"

namespace engine {

class Pictures;

// A figure or an effect: art by id, one of its named actions, a direction and a scale. Missing art is a stand-in figure
// that can be told apart by its id and moves all the same.
class Actor : public Object {
 public:
  static constexpr int EFFECT_PICTURES = 10;
  static constexpr float EFFECT_SECONDS = 0.6f;  // for all of them
  explicit Actor(int artId, bool effect = false);
  int artId() const { return artId_; }
  // A figure knows "idle", "run", "attack", "shoot", "cast", "hit", "fall" and "cheer"; the actions of an effect are
  // named after what they show, as "flame" is. onEnd follows the last picture of an action that does not loop.
  void play(std::string action, bool loops = true);
  const std::string& action() const { return action_; }
  bool hasEnded() const { return ended_; }
  Handler<> onEnd;
  Point at;           // on its map or in its viewer: where the feet stand
  int direction = 0;  // 0 to 7, clockwise from the top
  float scale = 1;
  float lift = 0;  // above that place: something carries it
  bool visible = true;
  bool passing = false;  // its viewer removes it when its action has ended

  void glide(Point to, float seconds);  // moves evenly, whatever it plays
  bool isGliding() const { return gliding_ > 0; }
  void update(float seconds);
  void paint(std::vector<Sprite>& to, Pictures& pictures) const;

 private:
  float length() const;  // of one round of the action, in seconds
  void paintEffect(std::vector<Sprite>& to, Pictures& pictures, float part) const;

  int artId_;
  bool effect_, loops_ = true, ended_ = false;
  std::string action_ = "idle";
  float time_ = 0, gliding_ = 0;
  Point goal_;
};

}  // namespace engine
