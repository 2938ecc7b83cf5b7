#include "game/logic/scene/GameMap.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "game/logic/bonds/MateSystem.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/mounts/MountsSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Busy.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/ChaosWorld.h"
#include "rules/Tables.h"

namespace {

constexpr HeroProperty<int64_t> HERO_HONOUR{"honour"};  // the title that the hero bears

constexpr float PACE = 220;                // design units a second
constexpr float BESIDE = 160, NEAR = 200;  // how far the hero stands from whom he meets, and may stay
constexpr float BELOW = 60;  // beside somebody who talks: else his name would lie in the buttons over that head
constexpr float LEGS = 128;  // a figure's height
constexpr float PAWS = 104;  // that of a pet, as which other players are seen
constexpr float STEP = 10;   // who comes no further does not run
constexpr size_t MOST_PEOPLE = 1000;  // that are shown: more than anybody could tell apart
constexpr size_t MOST_EFFECTS = 64;   // a host may deliver any number

constexpr const char *MATE = "MATE_TITLE", *FRIEND = "HAOYOU";
const char* bondOf(int64_t id) {  // nothing for a stranger
  if (id == GetHeroProperty(HERO_MATE)) return MATE;
  return FriendSystem::getInstance().getFriendInfo(id) ? FRIEND : nullptr;
}

// Who walks straight up or down looks where he has looked before.
void turn(Actor& figure, Point to) {
  if (to.x != figure.at.x) figure.direction = to.x < figure.at.x ? 6 : 2;
}

// How far one can walk. In the town purse and chat lie over the trees in the north, and the menu over the south.
Rect reachOf(const MapConfig& map) {
  const bool isTown = map.Id == MapConfig::TOWN;
  const float north = isTown ? 360 : 140, south = isTown ? 180 : 20;
  return {40, north, float(map.width) - 80, float(map.height) - north - south};
}

ON_SERVER_MESSAGE(G2C_MAP_PEOPLE, passTo<GameMap>);
ON_SERVER_MESSAGE(G2C_MAP_ENTER, passTo<GameMap>);

}  // namespace

void GameMap::open() {
  Stage& stage = Engine::current().stage;
  stage.open(config().ground, {float(config().width), float(config().height)});
  walls_ = Walls(getMapId());
  stands_ = walls_.before(stands_, reachOf(config()));
  showEffects();
  showPeople();
  placeHero();
  onHeroInfo();
  RegisterEvent(HERO_INFO_UPDATE, &GameMap::onHeroInfo, this);
  RegisterEvent(TASK_TALKS_UPDATE, &GameMap::showTalks, this);
  RegisterEvent(FRIEND_LIST_UPDATE, &GameMap::showBonds, this);
  GameSound::playMusic(config().music);
  stage.lookAt(stands_);
  stage.onPress = {&GameMap::onPress, this};
  StateManager::getInstance().onStopHero = {&GameMap::stop, this};
  const bool chaos = robberAreas().contains(mapId_);
  StateManager::getInstance().changeState(chaos ? LIVE_ACTIVITY_BROKENHISTORY : LIVE_BASE_STATE);
}

void GameMap::showEffects() const {
  const auto isHere = [this](const MapEffect& row) { return row.map == getMapId(); };
  for (const MapEffect& row :
       tableRows<MapEffect>(MAP_EFFECTS) | std::views::filter(isHere) | std::views::take(MOST_EFFECTS)) {
    Actor& effect = Engine::current().stage.add(0, true);
    effect.at = {float(row.x), float(row.y)};
    effect.scale = float(row.percent) / 100;
    effect.play(row.effect);
  }
}

void GameMap::placeHero() {
  companion_.reset();
  mount_.reset();
  hero_ = make<MapActor>(heroShape(), stands_);
  hero_->plate().setNameColor("gold");
  hero_->plate().showWnd();
  companion_ = make<MapCompanion>(hero_->figure());
  mount_ = make<MapMount>(hero_->figure());
}

void GameMap::showHero(bool on) {
  if (!hero_) return;
  stop();
  hero_->setVisible(on);
  for (Actor* figure : {companion_->figure(), mount_->figure()})
    if (figure) figure->visible = on;
}

void GameMap::close() {
  stop();
  GameSound::stopMusic();
  if (hero_) stands_ = heroAt();
  UnRegisterEvent(HERO_INFO_UPDATE, &GameMap::onHeroInfo, this);
  UnRegisterEvent(TASK_TALKS_UPDATE, &GameMap::showTalks, this);
  UnRegisterEvent(FRIEND_LIST_UPDATE, &GameMap::showBonds, this);
  companion_.reset();
  mount_.reset();
  hero_.reset();
  others_.stop();
  there_.clear();
  Engine::current().stage.close();
}

void GameMap::receive(const G2C_MAP_ENTER& place) {
  const bool open = bool(hero_);
  if (open) close();
  mapId_ = place.mapId;
  stands_ = {float(place.x), float(place.y)};
  people_.clear();
  if (open) this->open();
  FireEvent(MAP_ENTER);
}

void GameMap::receive(const G2C_MAP_PEOPLE& message) {
  people_ = message.people;
  if (people_.size() > MOST_PEOPLE) people_.resize(MOST_PEOPLE);
  for (MapPerson& person : people_)
    if (person.percent <= 0) person.percent = 100;  // not every server tells sizes
  if (!hero_) return;
  showPeople();
  FireEvent(MAP_PEOPLE);
  if (!meets_) return;
  if (actor(meets_)) return approach(meets_);  // the hero follows whom he wants to meet, wherever that one goes
  stop();
  tip("CHAT_ERROR_MUBIAO");
}

std::vector<MapPerson> GameMap::players() const {
  std::vector<MapPerson> players;
  for (const MapPerson& person : people_)
    if (person.level) players.push_back(person);
  return players;
}

void GameMap::showPeople() {
  std::vector<Person> before = std::exchange(there_, {});
  const Rect within = reachOf(config());
  for (const MapPerson& person : people_) {
    const Point at = walls_.before({float(person.x), float(person.y)}, within);  // not every server knows the walls
    const auto known = std::ranges::find_if(before, [&](const Person& other) {
      return other.actor && other.data.id == person.id && other.data.art == person.art;
    });
    if (known == before.end()) {
      const float height = person.level ? PAWS : LEGS;
      there_.push_back({person, make<MapActor>(person.art, at, height * float(person.percent) / 100)});
      there_.back().actor->figure().scale = float(person.percent) / 100;
    } else {
      there_.push_back({person, std::move(known->actor)});
      walkTo(there_.back(), at);
    }
    showPlate(there_.back());
  }
  showTalks();
  if (hero_) hero_->anchor().toFront();  // in a crowd he finds himself by his name
}

// Players with their levels, enemies in red; on a plate whoever else waits, and the great ones in great letters. In the
// crowd of the town a name and a title have to do: friends stand out by their colour, and a touch tells the rest.
void GameMap::showPlate(Person& person) {
  const MapPerson& data = person.data;
  const bool isKnown = !isTown() || bondOf(data.id);
  CharacterUpperFrame& plate = person.actor->plate();
  plate.showWnd();
  if (!data.until) plate.resetTimer();
  plate.setNameColor(!data.level  ? "yellow"
                     : data.waits ? "tomato"
                     : isKnown    ? "aquamarine"
                                  : "white",
                     !data.level && data.waits);
  plate.setNameFont(data.percent > 100 ? "ht_24_cc_stroke_ublack" : "ht_18_cc_stroke_ublack");
  plate.setNameTitle(data.name, data.level ? levelText(data.level) + " " : "");
  plate.setFactionNameTitle(isTown() ? "" : data.factionName);
  plate.setChengHaoTitle(data.honour);
  showStatus(plate, data);
  plate.setTimeCountDown(data.until, data.until);
}

// The signs over somebody's head: of the hero's own team who leads it and who belongs to it; of others all that they
// do, and what they are to him.
void GameMap::showStatus(CharacterUpperFrame& plate, const MapPerson& person) const {
  const auto& team = TeamSystem::getInstance().getTeamInfo();
  const bool isMember = findBy(team, &TeamMember::id, person.id), leads = isMember && team[0].id == person.id;
  plate.setMoreIcon(person.level && !isMember, person.status);
  plate.setCombatMaikVisible(!person.level && person.status & STATUS_TYPE_FIGHT);
  leads ? plate.setCaptainIconVisible(true, person.status) : plate.setTeammateIconVisible(isMember);
  const char* bond = bondOf(person.id);
  const bool isTold = bond && !isMember && (bond == MATE || !isTown());
  plate.setIconRd(isTold ? "#gold" + (XmlConverter::TOKEN_END + Localize_cns(bond)) : "");
}

void GameMap::showBonds() {
  for (Person& person : there_) showPlate(person);
}

void GameMap::walkTo(Person& person, Point goal) {
  MapActor& actor = *person.actor;
  if (std::hypot(goal.x - actor.at().x, goal.y - actor.at().y) < STEP) return actor.moveTo(goal);
  person.way = walls_.way(actor.at(), goal);
  actor.figure().play("run");
  walkOn(person);
  if (!others_.isLive()) others_.start(0, &GameMap::moveOthers, this);
}

void GameMap::walkOn(Person& person) {
  Actor& figure = person.actor->figure();
  const Point corner = person.way.front();
  person.way.erase(person.way.begin());
  turn(figure, corner);
  figure.glide(corner, std::hypot(corner.x - figure.at.x, corner.y - figure.at.y) / PACE);
}

// What floats above the others follows them, until all stand.
void GameMap::moveOthers(double) {
  bool walks = false;
  for (Person& person : there_) {
    Actor& figure = person.actor->figure();
    if (figure.action() != "run") continue;
    person.actor->follow();
    if (!figure.isGliding() && !person.way.empty()) walkOn(person);
    if (figure.isGliding())
      walks = true;
    else
      figure.play("idle");
  }
  if (!walks) others_.stop();
}

void GameMap::showTalks() {
  for (const Person& person : there_) {
    if (person.data.says.empty()) continue;
    NpcHeadFrame& talks = person.actor->talks();
    talks.setNpcOwner(person.data.id);
    talks.hideWnd();
    talks.showWnd();
  }
}

void GameMap::onHeroInfo() {
  if (hero_->figure().artId() != heroShape()) {
    stop();
    stands_ = heroAt();
    placeHero();
  }
  hero_->plate().setNameTitle(GetHeroProperty(HERO_NAME), levelText(GetHeroProperty(HERO_LEVEL)) + " ");
  hero_->plate().setFactionNameTitle(isTown() ? "" : GetHeroProperty(HERO_LEGION_NAME));
  hero_->plate().setChengHaoTitle(int(GetHeroProperty(HERO_HONOUR)));
  hero_->plate().setMoreIcon(true, int(GetHeroProperty(HERO_STATUS)));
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
  for (const Person& person : there_) {
    if (!person.actor->anchor().place().contains(at)) continue;
    if (person.data.id == MapConfig::GATE && !config().farewell.empty())  // he stands among enemies: a finger may slip
      return ask(Localize_cns(config().farewell), {[this] { meet(MapConfig::GATE); }, this});
    if (person.data.waits || !person.data.says.empty()) return meet(person.data.id);
    if (person.data.level && (config().fights || isTown())) return FireEvent(PLAYER_PRESSED, MapPerson(person.data));
  }
  goTo(at);
}

void GameMap::meet(int64_t id) {
  refuseHaste();  // the hero may begin a battle when he gets there
  seeks_ = false;
  approach(id);
}
void GameMap::seek(int64_t id) {
  seeks_ = true;
  approach(id);
}

void GameMap::approach(int64_t id) {
  const MapActor* other = actor(id);
  if (!hero_ || !other) return;
  const Point from = heroAt(), to = other->at();
  if (std::hypot(to.x - from.x, to.y - from.y) <= NEAR) return greet(id);
  const bool talks = !findBy(people_, &MapPerson::id, id)->says.empty();
  const auto beside = [&](float side) { return Point{to.x + side, to.y + (talks ? BELOW : 0)}; };
  const float near = from.x < to.x ? -BESIDE : BESIDE;
  goTo(beside(isTaken(beside(near)) && !isTaken(beside(-near)) ? -near : near));
  meets_ = id;
  hero_->plate().setStateIcon("xunLu");
}

// Whether somebody stands there who never leaves.
bool GameMap::isTaken(Point place) const {
  return std::ranges::any_of(people_, [&](const MapPerson& person) {
    return !person.says.empty() && std::hypot(float(person.x) - place.x, float(person.y) - place.y) < BESIDE / 2;
  });
}

void GameMap::greet(int64_t id) {
  stop();
  if (seeks_ && isPlayerBusy()) return;
  const auto person = std::ranges::find(there_, id, [](const Person& other) { return other.data.id; });
  if (person == there_.end()) return;
  const bool acts = person->data.waits || (person->data.level && config().fights);
  if (acts) Send<C2G_MAP_MEET>({id});
  if (!person->data.says.empty() && (acts || !person->actor->talks().talk()))
    person->actor->bubble().setShowMsg(person->data.says);
}

void GameMap::goTo(Point at) {
  if (!hero_) return;
  if (std::exchange(meets_, 0)) hero_->plate().setStateIcon("");
  const Rect within = reachOf(config());
  const Point goal{std::clamp(at.x, within.x, within.right()), std::clamp(at.y, within.y, within.bottom())};
  way_ = walls_.way(heroAt(), walls_.before(goal, within));
  turn(hero_->figure(), way_.front());
  if (step_) return;
  hero_->figure().play("run");
  step_ = Engine::current().schedule(0, {&GameMap::walk, this});
}

void GameMap::walk(double seconds) {
  if (!hero_) return stop();
  const float pace = MountsSystem::getInstance().curUse() ? PACE * RIDING_PACE : PACE;
  for (float left = pace * float(seconds); left >= 0 && !way_.empty();) {
    const Point from = heroAt(), corner = way_.front();
    const float x = corner.x - from.x, y = corner.y - from.y, leg = std::hypot(x, y);
    turn(hero_->figure(), corner);
    const float part = leg > left ? left / leg : 1;
    hero_->moveTo({from.x + x * part, from.y + y * part});
    if (part == 1) way_.erase(way_.begin());
    left -= leg;
  }
  companion_->follow();
  mount_->follow();
  Engine::current().stage.lookAt(heroAt());
  if (way_.empty()) meets_ ? greet(meets_) : stop();
}

void GameMap::stop() {
  if (std::exchange(meets_, 0) && hero_) hero_->plate().setStateIcon("");
  if (!step_) return;
  Engine::current().unschedule(std::exchange(step_, 0));
  if (!hero_) return;
  hero_->figure().play("idle");
  mount_->follow();
}
