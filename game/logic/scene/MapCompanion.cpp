/*
 * Keeps a spirit's figure near the hero. The first entry of the fairy list decides which figure it
 * is, at construction and again on each FAIRY_UPDATE, while follow() sends it gliding after him.
 */
#include "game/logic/scene/MapCompanion.h"

#include "engine/Engine.h"
#include "game/logic/fairy/FairySystem.h"

namespace {

constexpr float SIZE = 0.6f, BEHIND = 52, ABOVE = 26, LAG = 0.5f;  // the last in seconds

}  // namespace

MapCompanion::MapCompanion(const Actor& hero) : hero_(&hero) {
  RegisterEvent(FAIRY_UPDATE, &MapCompanion::refresh, this);
  refresh();
}

void MapCompanion::destory() {
  if (figure_) Engine::current().stage.remove(*figure_);
  Object::destory();
}

Point MapCompanion::place() const {
  // The spirit stays at his back: facing left (6) puts it 52 to his right, facing right (2) 52 to
  // his left.
  return {hero_->at.x + (hero_->direction > 4 ? BEHIND : -BEHIND), hero_->at.y - ABOVE};
}

void MapCompanion::refresh() {
  const auto& fairies = FairySystem::getInstance().getFairyList();
  const int model =
      fairies.empty() || fairies[0].state != opFairyState::follow ? 0 : FairySystem::getInstance().model(fairies[0]);
  // An update that leaves the model unchanged keeps the figure and its place.
  if (model == (figure_ ? figure_->artId() : 0)) return;
  const Point at = figure_ ? figure_->at : place();
  if (figure_) Engine::current().stage.remove(*figure_);
  figure_ = nullptr;
  if (!model) return;
  figure_ = &Engine::current().stage.add(model);
  figure_->scale = SIZE;
  figure_->at = at;
}

void MapCompanion::follow() {
  if (!figure_) return;
  figure_->direction = hero_->direction;
  figure_->glide(place(), LAG);
}
