#include "game/logic/scene/MapActor.h"

#include "engine/Engine.h"

namespace {

constexpr float WIDTH = 96, HEIGHT = 128;

}  // namespace

MapActor::MapActor(int art, Point at) {
  Stage& stage = Engine::current().stage;
  figure_ = &stage.add(art);
  anchor_ = &stage.view().add<Control>("actor" + std::to_string(Engine::current().uniqueInteger()));
  anchor_->setSize(WIDTH, HEIGHT);
  moveTo(at);
}

void MapActor::moveTo(Point at) {
  figure_->at = at;
  anchor_->setPos(at.x - WIDTH / 2, at.y - HEIGHT);
}

void MapActor::destory() {
  if (plate_) plate_->unLoadWnd();
  if (bubble_) bubble_->unLoadWnd();
  if (talks_) talks_->unLoadWnd();
  if (figure_) Engine::current().stage.remove(*figure_);
  if (anchor_) anchor_->remove();
  Object::destory();
}
