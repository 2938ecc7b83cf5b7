#include "game/logic/ui/SkyTower/TowerScene.h"

#include <algorithm>
#include <cmath>

#include "game/logic/ui/kit/FullBalckFrame.h"

namespace {

constexpr float WIDTH = 640, HEIGHT = 895, STOREY = 700;
constexpr int MOST = 4;        // floors that a climb shows
constexpr float FRONT = 1100;  // what passes before the tower comes again so far down
constexpr int FRONT_LATER = 200;
constexpr float DIM = 25, BRIGHT = 255;
constexpr float FLASH = 750, FADE = 350;  // of its way, within each floor
constexpr int ZOOM = 1000, BLACK = 500;
constexpr float NEAR = 3;

Control& addPicture(Control& to, const std::string& name, const char* image, Rect place) {
  auto& picture = to.add<Label>(name);
  picture.addDraw(Draw::Kind::Image, image);
  picture.setPos(place.x, place.y);
  picture.setSize(place.w, place.h);
  picture.setPassesTouches(true);
  return picture;
}

Control& addGroup(Control& to, const std::string& name) {
  auto& group = to.add<Control>(name);
  group.setSize(WIDTH, HEIGHT);
  group.setPassesTouches(true);
  return group;
}

}  // namespace

TowerScene::TowerScene(std::string name)
    : Control(std::move(name)),
      tower_((addPicture(*this, "bg", "tianKongZhiTa05", {0, 0, WIDTH, HEIGHT}), addGroup(*this, "tower"))),
      storeys_(addGroup(tower_, "towerFrame_wnd")),
      front_(addGroup(*this, "frontWnd")),
      sunshine_(addPicture(*this, "front_sunshine", "tianKongZhiTa04", {0, 0, WIDTH, 749})) {
  setClipsChildren(true);
  for (int storey = 0; storey <= MOST + 1; ++storey)
    addPicture(storeys_, "storey" + std::to_string(storey), "tianKongZhiTa03",
               {112, 350 - STOREY * float(storey), 416, STOREY});
  for (int floor = 0; floor <= MOST; ++floor) {
    const float up = FRONT * float(floor);
    addPicture(front_, "bridge" + std::to_string(floor), "tianKongZhiTa01", {0, 670 - up, WIDTH, 225});
    addPicture(front_, "cloud" + std::to_string(floor), "tianKongZhiTa02", {-80, 700 - up, 790, 209});
  }
  sunshine_.setAlpha(DIM);
  drift(addPicture(*this, "cloud_back1", "tianKongZhiTa02", {-790, 200, 790, 209}), 24000, 200);
  drift(addPicture(*this, "cloud_back2", "tianKongZhiTa02", {-1343, 560, 1343, 355}), 36000, 560);
}

// Over and over again, as long as the scene is there.
void TowerScene::drift(Control& cloud, int milliseconds, float y) {
  const size_t at = clouds_.size();
  clouds_.push_back(make<MoveAction>(cloud, milliseconds, Way{{-cloud.w(), y}, {WIDTH, y}, Motion::Linear},
                                     Handler<>([this, at] { clouds_[at]->run(); }, this)));
  clouds_.back()->run();
}

void TowerScene::onEnterTower(Handler<> inside) {
  zoom_ = make<ZoomAction>(tower_, ZOOM, NEAR, Handler<>([inside] { showFullBalckFrame(BLACK, inside); }, this));
  zoom_->run();
}

void TowerScene::onOutTower(Handler<> outside) {
  tower_.setScale(NEAR);
  zoom_ = make<ZoomAction>(tower_, ZOOM, 1.f, std::move(outside));
  zoom_->run();
}

void TowerScene::climb(int floors, Handler<> up) {
  const float shown = float(std::clamp(floors, 1, MOST));
  climb_ = make<MoveAction>(storeys_, climbTime(floors), Way{{0, 0}, {0, STOREY * shown}, Motion::Slowed},
                            Handler<>([this] { storeys_.setPos(0, 0); }, this));  // every floor looks the same
  pass_ = make<MoveAction>(front_, climbTime(floors) + FRONT_LATER, Way{{0, 0}, {0, FRONT * shown}, Motion::Slowed},
                           Handler<>(
                               [this, up] {
                                 front_.setPos(0, 0);
                                 sunshine_.setAlpha(DIM);
                                 animate(false);
                                 up();
                               },
                               this));
  climb_->run();
  pass_->run();
  animate(true);
}

// The sun shines once on every floor that goes by.
void TowerScene::update(float) {
  const float way = std::fmod(front_.offset().y, FRONT) - FLASH;
  sunshine_.setAlpha(way < 0 ? DIM : BRIGHT - (BRIGHT - DIM) * way / FADE);
}

void TowerScene::stop() {
  zoom_.reset();
  climb_.reset();
  pass_.reset();
  animate(false);
  tower_.setScale(1);
  storeys_.setPos(0, 0);
  front_.setPos(0, 0);
  sunshine_.setAlpha(DIM);
}

void TowerScene::destory() {
  clouds_.clear();
  zoom_.reset();
  climb_.reset();
  pass_.reset();
  Control::destory();
}
