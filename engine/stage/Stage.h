#pragma once

#include <memory>
#include <string>

#include "engine/gui/Control.h"
#include "engine/stage/Actor.h"

namespace engine {

// Shows actors, the lower ones in front.
class ActorViewer : public Control {
 public:
  explicit ActorViewer(std::string name);
  Actor& add(int artId, bool effect = false);  // stands at the middle of the lower edge until moved
  Actor& flash(std::string effect, Point at);  // an effect that plays once and goes
  void remove(Actor& actor);
  void clear();
  void paint(std::vector<Sprite>& to) override;
  void update(float seconds) override;

 private:
  std::vector<Own<Actor>> actors_;
  std::vector<Point> places_;  // where they stand in the last picture
  float sincePicture_ = 0;
};

// The map behind all windows: a ground, a camera, and actors in the order of their depth.
class Stage {
 public:
  explicit Stage(Control& root);
  ~Stage();
  void open(const std::string& ground, Size size);
  void close();
  Actor& add(int artId, bool effect = false);
  Actor& flash(std::string effect, Point at);
  void remove(Actor& actor);
  void lookAt(Point at);  // the camera stays within the map
  Point toScreen(Point onMap) const;
  Point toMap(Point onScreen) const;
  Handler<Point> onPress;  // of the ground, in map coordinates
  Control& view();         // windows over actors are anchored in it
  Control& speech();       // and here what they say, which lies over the bars along the edges of the screen as well

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
