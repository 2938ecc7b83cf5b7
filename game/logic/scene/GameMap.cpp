#include "game/logic/scene/GameMap.h"

#include <algorithm>
#include <cmath>

#include "game/logic/role/Hero.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr Size MAP{1280, 1920};
constexpr float PACE = 220;  // design units a second
constexpr Point SQUARE{640, 1000};
constexpr int HERO_ART = 1;

struct Passer {
  int art;
  Point at;
};
constexpr Passer PASSERS[] = {{901, {470, 900}}, {17, {820, 1090}}, {23, {760, 820}}, {42, {330, 1180}}};

}  // namespace

void GameMap::open() {
  Stage& stage = Engine::current().stage;
  stage.open("mapTown", MAP);
  for (const Passer& passer : PASSERS) stage.add(passer.art).at = passer.at;
  Actor& hero = stage.add(HERO_ART + int(GetHeroProperty("model").whole()));
  hero.at = SQUARE;
  hero_ = &hero;
  stage.lookAt(hero.at);
  stage.onPress = {&GameMap::onPress, this};
  StateManager::getInstance().onStopHero = {&GameMap::stop, this};
  StateManager::getInstance().changeState(LIVE_BASE_STATE);
}

void GameMap::close() {
  stop();
  Engine::current().stage.close();
}

void GameMap::onPress(Point at) {
  FireEvent(MAP_CLICK, {std::floor(at.x / StateManager::CELL), std::floor(at.y / StateManager::CELL)});
  if (!hero_) return;
  goal_ = {std::clamp(at.x, 40.f, MAP.w - 40), std::clamp(at.y, 140.f, MAP.h - 20)};
  hero_->direction = goal_.x < hero_->at.x ? 6 : 2;
  if (step_) return;
  hero_->play("walk");
  step_ = Engine::current().schedule(0, {&GameMap::walk, this});
}

void GameMap::walk(double seconds) {
  if (!hero_) return stop();
  const float x = goal_.x - hero_->at.x, y = goal_.y - hero_->at.y, way = std::hypot(x, y);
  const float part = way > 0 ? std::min(1.f, PACE * float(seconds) / way) : 1;
  hero_->at = {hero_->at.x + x * part, hero_->at.y + y * part};
  Engine::current().stage.lookAt(hero_->at);
  if (part >= 1) stop();
}

void GameMap::stop() {
  if (!step_) return;
  Engine::current().unschedule(std::exchange(step_, 0));
  if (hero_) hero_->play("stand");
}
