#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/gui/Control.h"

namespace engine {

class Pictures;

// A figure or an effect: art by id, one of its named actions, a direction and a scale. Missing art is a stand-in figure
// that can be told apart by its id and moves all the same.
class Actor : public Object {
 public:
  explicit Actor(int artId, bool effect = false);
  int artId() const { return artId_; }
  void play(std::string action, bool loops = true);  // onEnd follows the last picture of an action that does not loop
  const std::string& action() const { return action_; }
  Handler<> onEnd;
  Point at;           // on its map or in its viewer: where the feet stand
  int direction = 0;  // 0 to 7, clockwise from the top
  float scale = 1;
  bool visible = true;

  void update(float seconds);
  void paint(std::vector<Sprite>& to, Pictures& pictures) const;

 private:
  int artId_;
  bool effect_, loops_ = true, ended_ = false;
  std::string action_ = "stand";
  float time_ = 0;
};

// Shows actors inside a window.
class ActorViewer : public Control {
 public:
  explicit ActorViewer(std::string name);
  Actor& add(int artId, bool effect = false);  // stands at the middle of the lower edge until moved
  void clear();
  void paint(std::vector<Sprite>& to) override;
  void update(float seconds) override;

 private:
  std::vector<Own<Actor>> actors_;
  float sincePicture_ = 0;
};

// The map behind all windows: a ground, a camera, and actors in the order of their depth.
class Stage {
 public:
  explicit Stage(Control& root);
  ~Stage();
  void open(const std::string& ground, Size size);
  void close();
  bool isOpen() const;
  Actor& add(int artId, bool effect = false);
  void remove(Actor& actor);
  void lookAt(Point at);  // the camera stays within the map
  Point toScreen(Point onMap) const;
  Point toMap(Point onScreen) const;
  Handler<Point> onPress;  // of the ground, in map coordinates
  Control& view();         // windows over actors are anchored in it

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
