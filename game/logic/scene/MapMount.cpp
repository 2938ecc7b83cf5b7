/*
 * Puts a mount under the hero and leaves hoop marks along his way. The mount copies his place,
 * direction and action in follow(), which therefore has to run after he has changed them.
 */
#include "game/logic/scene/MapMount.h"

#include <cmath>

#include "engine/Engine.h"
#include "game/logic/equip/SacrificeCircle.h"
#include "game/logic/mounts/MountsSystem.h"

MapMount::MapMount(Actor& hero) : hero_(&hero), marked_(hero.at) {
  RegisterEvent(RIDE_INFO, &MapMount::refresh, this);
  refresh();
}

void MapMount::destory() {
  if (figure_) Engine::current().stage.remove(*figure_);
  Object::destory();
}

void MapMount::refresh() {
  if (figure_) Engine::current().stage.remove(*figure_);
  figure_ = nullptr;
  const RideListConfig* mount = rideConfig(MountsSystem::getInstance().curUse());
  // Set without a mount too, so that dismounting brings him back to the ground and to full size.
  hero_->lift = mount ? SEAT : 0;
  hero_->scale = mount ? SEAT_SIZE : 1;
  if (!mount) return;
  figure_ = &Engine::current().stage.add(mount->model);
  follow();
}

void MapMount::follow() {
  constexpr float STEP = 70, MARK = 0.5f;
  if (figure_) {
    figure_->at = {hero_->at.x, hero_->at.y + 1};  // before its rider
    figure_->direction = hero_->direction;
    if (figure_->action() != hero_->action()) figure_->play(hero_->action());
  }
  const std::string mark = hoopMark(int(GetHeroProperty(HERO_HOOP)));
  // Marks trail behind him: in steps of 30 from x = 0, the first flashes at 0 when he reaches 90,
  // and 90 is kept for the next.
  if (mark.empty() || std::hypot(hero_->at.x - marked_.x, hero_->at.y - marked_.y) < STEP) return;
  Engine::current().stage.flash(mark, marked_).scale = MARK;
  marked_ = hero_->at;
}
