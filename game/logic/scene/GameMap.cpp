#include "game/logic/scene/GameMap.h"

#include <algorithm>
#include <cmath>

#include "game/logic/club/ClubSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr Size MAP{1280, 1920};
constexpr float PACE = 220;  // design units a second

void onPeople(const G2C_MAP_PEOPLE& message) { GameMap::getInstance().receive(message.people); }
ON_SERVER_MESSAGE(G2C_MAP_PEOPLE, onPeople);

}  // namespace

void GameMap::open() {
  Stage& stage = Engine::current().stage;
  stage.open("mapTown", MAP);
  showPeople();
  hero_ = make<MapActor>(heroArt(GetHeroProperty(HERO_MODEL)), stands_);
  hero_->plate().setNameColor("gold");
  hero_->plate().showWnd();
  companion_ = make<MapCompanion>(hero_->figure());
  onHeroInfo();
  RegisterEvent(HERO_INFO_UPDATE, &GameMap::onHeroInfo, this);
  RegisterEvent(TASK_TALKS_UPDATE, &GameMap::showTalks, this);
  GameSound::playMusic("town");
  stage.lookAt(stands_);
  stage.onPress = {&GameMap::onPress, this};
  StateManager::getInstance().onStopHero = {&GameMap::stop, this};
  StateManager::getInstance().changeState(LIVE_BASE_STATE);
}

void GameMap::close() {
  stop();
  GameSound::stopMusic();
  UnRegisterEvent(HERO_INFO_UPDATE, &GameMap::onHeroInfo, this);
  if (hero_) stands_ = heroAt();
  UnRegisterEvent(TASK_TALKS_UPDATE, &GameMap::showTalks, this);
  companion_.reset();
  hero_.reset();
  there_.clear();
  Engine::current().stage.close();
}

void GameMap::receive(std::vector<MapPerson> people) {
  people_ = std::move(people);
  if (hero_) showPeople();
}

void GameMap::showPeople() {
  there_.clear();
  for (const MapPerson& person : people_) {
    Person& shown =
        there_.emplace_back(Person{person, make<MapActor>(person.art, Point{float(person.x), float(person.y)})});
    CharacterUpperFrame& plate = shown.actor->plate();
    plate.showWnd();
    plate.setNameColor(person.says.empty() ? "aquamarine" : "yellow");
    plate.setNameTitle(person.name);
    plate.setFactionNameTitle(person.factionName);
    plate.setChengHaoTitle(person.honour);
    plate.setMoreIcon(person.status);
  }
  showTalks();
}

void GameMap::showTalks() {
  for (const Person& person : there_) {
    if (person.data.says.empty()) continue;  // another player
    NpcHeadFrame& talks = person.actor->talks();
    talks.setNpcOwner(person.data.id);
    talks.hideWnd();
    talks.showWnd();
  }
}

void GameMap::onHeroInfo() {
  hero_->plate().setNameTitle(GetHeroProperty(HERO_NAME));
  hero_->plate().setFactionNameTitle(GetHeroProperty(HERO_LEGION_NAME));
  hero_->plate().setMoreIcon(int(GetHeroProperty(HERO_STATUS)));
}

MapActor* GameMap::actor(int64_t id) const {
  const auto found =
      std::find_if(there_.begin(), there_.end(), [id](const Person& person) { return person.data.id == id; });
  return found == there_.end() ? nullptr : found->actor.get();
}

void GameMap::onPress(Point at) {
  if (hero_) turnTo(at);
  // Last, for whoever hears of it may stop the hero.
  FireEvent(MAP_CLICK, {std::floor(at.x / StateManager::CELL), std::floor(at.y / StateManager::CELL)});
}

void GameMap::turnTo(Point at) {
  for (const Person& person : there_)
    if (!person.data.says.empty() && person.actor->anchor().place().contains(at)) return talkTo(person.data.id);
  goTo(at);
}

void GameMap::talkTo(int64_t npc) {
  constexpr float BESIDE = 140, NEAR = 200;
  const MapActor* person = actor(npc);
  if (!hero_ || !person) return;
  const Point from = heroAt(), to = person->at();
  if (std::hypot(to.x - from.x, to.y - from.y) <= NEAR) return meet(npc);
  goTo({to.x + (from.x < to.x ? -BESIDE : BESIDE), to.y + 10});
  partner_ = npc;
}

void GameMap::meet(int64_t npc) {
  stop();
  MapActor* person = actor(npc);
  if (person && !person->talks().talk()) person->bubble().setShowMsg(findBy(people_, &MapPerson::id, npc)->says);
}

void GameMap::goTo(Point at) {
  if (!hero_) return;
  partner_ = 0;
  goal_ = {std::clamp(at.x, 40.f, MAP.w - 40), std::clamp(at.y, 140.f, MAP.h - 20)};
  hero_->figure().direction = goal_.x < heroAt().x ? 6 : 2;
  if (step_) return;
  hero_->figure().play("walk");
  step_ = Engine::current().schedule(0, {&GameMap::walk, this});
}

void GameMap::walk(double seconds) {
  if (!hero_) return stop();
  const Point from = heroAt();
  const float x = goal_.x - from.x, y = goal_.y - from.y, way = std::hypot(x, y);
  const float part = way > 0 ? std::min(1.f, PACE * float(seconds) / way) : 1;
  hero_->moveTo({from.x + x * part, from.y + y * part});
  companion_->follow();
  Engine::current().stage.lookAt(heroAt());
  if (part >= 1) partner_ ? meet(partner_) : stop();
}

void GameMap::stop() {
  partner_ = 0;
  if (!step_) return;
  Engine::current().unschedule(std::exchange(step_, 0));
  if (hero_) hero_->figure().play("stand");
}
