#include "engine/stage/Stage.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"

namespace engine {
namespace {

constexpr float FIGURE_WIDTH = 96, FIGURE_HEIGHT = 128;
constexpr float PICTURE_SECONDS = 0.05f;  // figures need no more, and an idle screen costs little

// How a stand-in figure acts: it sways, leans, hops and sinks. Real art brings pictures of its own.
struct Pose {
  float shiftX = 0, shiftY = 0, stretch = 1;
  uint8_t alpha = 255;
};

struct Action {
  std::string_view name;
  float seconds;
  Pose (*pose)(float part);
};

float wave(float part) { return std::sin(part * 2 * float(M_PI)); }

constexpr std::array<Action, 5> ACTIONS = {{
    {"stand", 1.6f,
     [](float part) {
       return Pose{0, 0, 1 + 0.02f * wave(part)};
     }},
    {"walk", 0.5f,
     [](float part) {
       return Pose{2 * wave(part), -6 * std::abs(wave(part)), 1};
     }},
    {"attack", 0.5f,
     [](float part) {
       return Pose{26 * std::sin(part * float(M_PI)), -4 * std::sin(part * float(M_PI)), 1};
     }},
    {"hit", 0.3f,
     [](float part) {
       return Pose{-10 * std::sin(part * float(M_PI)), 0, 0.96f};
     }},
    {"die", 0.8f,
     [](float part) {
       return Pose{0, 20 * part, 1 - 0.6f * part, uint8_t(255 * (1 - part * 0.7f))};
     }},
}};

const Action& actionNamed(std::string_view name) {
  const auto found = std::find_if(ACTIONS.begin(), ACTIONS.end(), [&](const Action& a) { return a.name == name; });
  return found == ACTIONS.end() ? ACTIONS[0] : *found;
}

}  // namespace

Actor::Actor(int artId, bool effect) : artId_(artId), effect_(effect) {}

void Actor::play(std::string action, bool loops) {
  action_ = std::move(action);
  loops_ = loops;
  time_ = 0;
  ended_ = false;
}

void Actor::update(float seconds) {
  time_ += seconds;
  if (loops_ || ended_ || time_ < actionNamed(action_).seconds) return;
  ended_ = true;
  Engine::current().call("end of an action", [end = onEnd] { end(); });
}

void Actor::paint(std::vector<Sprite>& to, Pictures& pictures) const {
  if (!visible) return;
  const Action& action = actionNamed(action_);
  const float part = loops_ ? std::fmod(time_ / action.seconds, 1.f) : std::min(time_ / action.seconds, 1.f);
  const Pose pose = action.pose(part);
  const bool left = direction > 4;
  const std::string name = (effect_ ? "effect_" : "figure_") + std::to_string(artId_);
  const float w = FIGURE_WIDTH * scale, h = FIGURE_HEIGHT * scale * pose.stretch;
  const Region picture = pictures.region(name, {Wanted::Use::Figure, FIGURE_WIDTH, FIGURE_HEIGHT});
  const float x = at.x - w / 2 + (left ? -pose.shiftX : pose.shiftX) * scale, y = at.y - h + pose.shiftY * scale;
  to.push_back({{std::round(x), std::round(y), w, h}, picture, {255, 255, 255, pose.alpha}, left});
}

ActorViewer::ActorViewer(std::string name) : Control(std::move(name)) {}

Actor& ActorViewer::add(int artId, bool effect) {
  Own<Actor> actor = make<Actor>(artId, effect);
  actor->at = {w() / 2, h()};
  animate(true);
  return *actors_.emplace_back(std::move(actor));
}

void ActorViewer::clear() {
  actors_.clear();
  animate(false);
  changed();
}

void ActorViewer::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  for (const auto& actor : actors_) actor->paint(to, Engine::current().pictures);
}

void ActorViewer::update(float seconds) {
  if (!isShown()) return;
  std::vector<Ref<Actor>> actors(actors_.begin(), actors_.end());  // an end notice may change the list
  for (const auto& actor : actors)
    if (actor) actor->update(seconds);
  sincePicture_ += seconds;
  if (sincePicture_ < PICTURE_SECONDS) return;
  sincePicture_ = 0;
  changed();
}

// The ground and all that stands on it, moved as the camera looks.
class Map : public Control {
 public:
  Map() : Control("map") { setVisible(false); }

  void paint(std::vector<Sprite>& to) override {
    Pictures& pictures = Engine::current().pictures;
    const Region picture = pictures.region(ground, {Wanted::Use::Plain, 640, 960});
    for (float y = 0; y < size.h; y += 960)
      for (float x = 0; x < size.w; x += 640) to.push_back({{x, y, 640, 960}, picture, Colour{}});
    std::vector<const Actor*> order;
    for (const auto& actor : actors) order.push_back(actor.get());
    std::stable_sort(order.begin(), order.end(), [](const Actor* a, const Actor* b) { return a->at.y < b->at.y; });
    for (const Actor* actor : order) actor->paint(to, pictures);
  }

  void update(float seconds) override {
    const std::vector<Ref<Actor>> moving(actors.begin(), actors.end());
    for (const auto& actor : moving)
      if (actor) actor->update(seconds);
    sincePicture_ += seconds;
    if (sincePicture_ < PICTURE_SECONDS) return;
    sincePicture_ = 0;
    changed();
  }

  std::string ground;
  Size size;
  std::vector<Own<Actor>> actors;

 private:
  float sincePicture_ = 0;
};

struct Stage::Impl {
  Control& root;
  Map& map;
};

Stage::Stage(Control& root) {
  Own<Map> map = make<Map>();
  Map& kept = *map;
  root.attach(std::move(map));
  impl_.reset(new Impl{root, kept});
  kept.on(GuiEvent::MouseUp, {[this](const GuiArgs& args) { onPress(toMap(args.at)); }, &kept});
}
Stage::~Stage() = default;

void Stage::open(const std::string& ground, Size size) {
  Map& map = impl_->map;
  map.ground = ground;
  map.size = size;
  map.setSize(size.w, size.h);
  map.setVisible(true);
  map.animate(true);
}

void Stage::close() {
  impl_->map.actors.clear();
  impl_->map.setVisible(false);
  impl_->map.animate(false);
}

bool Stage::isOpen() const { return impl_->map.isVisible(); }

Actor& Stage::add(int artId, bool effect) { return *impl_->map.actors.emplace_back(make<Actor>(artId, effect)); }

void Stage::remove(Actor& actor) {
  std::erase_if(impl_->map.actors, [&](const auto& a) { return a.get() == &actor; });
}

void Stage::lookAt(Point at) {
  const Control& root = impl_->root;
  const auto from = [](float centre, float seen, float whole) {
    return std::clamp(centre - seen / 2, 0.f, std::max(0.f, whole - seen));
  };
  impl_->map.setPos(-std::round(from(at.x, root.w(), impl_->map.size.w)),
                    -std::round(from(at.y, root.h(), impl_->map.size.h)));
}

Point Stage::toScreen(Point onMap) const { return impl_->map.toScreen(onMap); }
Point Stage::toMap(Point onScreen) const { return impl_->map.fromScreen(onScreen); }
Control& Stage::view() { return impl_->map; }

}  // namespace engine
