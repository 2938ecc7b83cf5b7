#include "game/logic/scene/MapActor.h"

#include "engine/Engine.h"

namespace {

constexpr float WIDTH = 96;

}  // namespace

MapActor::MapActor(int art, Point at, float height) : height_(height) {
  Stage& stage = Engine::current().stage;
  figure_ = &stage.add(art);
  anchor_ = &stage.view().add<Control>("actor" + std::to_string(Engine::current().uniqueInteger()));
  anchor_->setSize(WIDTH, height_);
  moveTo(at);
}

void MapActor::moveTo(Point at) {
  figure_->at = at;
  anchor_->setPos(at.x - WIDTH / 2, at.y - height_);
}

void MapActor::destory() {
  overlays_.clear();  // now, while the whole client is still there
  if (figure_) Engine::current().stage.remove(*figure_);
  if (anchor_) anchor_->remove();
  Object::destory();
}
