/*
 * Moves and paints actors, and shows them on a map that a camera scrolls. A viewer's update()
 * advances its actors, drops effects that are done and asks for a new picture when one is due;
 * paint() sorts the actors by depth. The map adds a tiled ground and holds its time back while a
 * window covers it. Stage keeps references to controls that the root owns, and moves the map and
 * the speech layer together, so that both share one set of coordinates.
 */
#include "engine/stage/Stage.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Engine.h"
#include "engine/core/Find.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Gui.h"
#include "engine/gui/Slices.h"
#include "engine/stage/Actions.h"

namespace engine {
namespace {

constexpr float PICTURE_SECONDS = 0.05f;  // who stands needs no more, and an idle screen costs little

}  // namespace

ActorViewer::ActorViewer(std::string name) : Control(std::move(name)) {}

// The list holds pointers, so the reference stays good while others are added. It ends with
// remove(), clear() or, for a passing effect, the update() in which that is done.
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

void ActorViewer::remove(Actor& actor) {
  std::erase_if(actors_, [&](const auto& a) { return a.get() == &actor; });
  changed();
}

Actor& ActorViewer::flash(std::string effect, Point at) {
  Actor& actor = add(0, true);
  actor.at = at;
  actor.passing = true;
  actor.play(std::move(effect), false);
  return actor;
}

void ActorViewer::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  std::vector<const Actor*> order;
  for (const auto& actor : actors_) order.push_back(actor.get());
  // Actors at the same height keep the order in which they were added, and so do not change places
  // between two pictures.
  std::ranges::stable_sort(order, {}, [](const Actor* actor) { return actor->at.y; });
  for (const Actor* actor : order) actor->paint(to, Engine::current().pictures);
}

void ActorViewer::update(float seconds) {
  if (!isShown()) return;
  std::vector<Ref<Actor>> actors(actors_.begin(), actors_.end());  // an end notice may change the list
  for (const auto& actor : actors)
    if (actor) actor->update(seconds);
  std::erase_if(actors_, [](const auto& actor) { return actor->passing && actor->hasEnded(); });
  if (actors_.empty()) animate(false);
  std::vector<Point> places;
  // Steps within a pixel do not count: 10.1 and 10.4 both give 10.
  for (const auto& actor : actors_) places.push_back({std::round(actor->at.x), std::round(actor->at.y)});
  sincePicture_ += seconds;
  const bool acts = std::ranges::any_of(actors_, [](const auto& actor) {
    return actor->passing || (!actor->hasEnded() && actionNamed(actor->action()).name != "idle");
  });
  // becomes() stands first, so that places_ is brought up to date whatever the rest says. An idle
  // viewer updated every 0.02 seconds returns here at 0.02 and 0.04 and goes on at 0.06.
  if (!becomes(places_, std::move(places)) && !acts && sincePicture_ < PICTURE_SECONDS) return;
  sincePicture_ = 0;
  changed();
}

// Shows a picture over most of the screen. A shade lets what lies beneath be seen: "heiDi50%" tells how much.
bool spansScreen(const Control& control, const Control& root) {
  // Of the area, not of each side: on a root of 1000 by 600, 900 by 500 is enough and 800 by 500
  // is not.
  constexpr float MOST = 0.7f;
  return control.isVisible() && control.w() * control.h() >= MOST * root.w() * root.h() &&
         std::ranges::any_of(control.draws(), [&](const auto& draw) {
           const std::string& image = draw->image.empty() ? control.image() : draw->image;
           return draw->kind != Draw::Kind::Rectangle && !image.ends_with('%');
         });
}

// The ground and all that stands on it, moved as the camera looks.
class Map : public ActorViewer {
 public:
  Map() : ActorViewer("map") { setVisible(false); }

  void paint(std::vector<Sprite>& to) override {
    const Control& root = *parent();
    // The map's position is the camera's, negated: at x = -300 the part in sight begins at 300.
    tile(to, Engine::current().pictures.region(ground, {Wanted::Use::Plain, size.w, 960}), {0, 0, size.w, size.h},
         {-x(), -y(), root.w(), root.h()}, {});
    ActorViewer::paint(to);
  }

  // Beneath a window that fills the screen it stands still.
  void update(float seconds) override {
    // Time is saved up: after two covered seconds, an update of 0.02 passes on 2.02 at once.
    waiting_ += seconds;
    if (!isCovered()) ActorViewer::update(std::exchange(waiting_, 0.f));
  }

  std::string ground;
  Size size;

 private:
  bool isCovered() const {
    const Control& root = *parent();
    return std::ranges::any_of(root.children(), [&](const auto& window) {
      if (window.get() == this || !window->isVisible()) return false;
      const auto& parts = window->children();  // the first of them lies at the back
      return spansScreen(*window, root) || (!parts.empty() && spansScreen(*parts[0], root));
    });
  }
  float waiting_ = 0;
};

struct Stage::Impl {
  Control& root;
  Map& map;
  Frame& speech;
};

Stage::Stage(Control& root) {
  Own<Map> map = make<Map>();
  Map& kept = *map;
  root.attach(std::move(map));
  impl_.reset(new Impl{root, kept, root.add<Frame>("speech")});
  impl_->speech.setLayer(Layer::Bottom);
  impl_->speech.setPassesTouches(true);
  kept.on(GuiEvent::MouseUp, {[this](const GuiArgs& args) { onPress(toMap(args.at)); }, &kept});
}
Stage::~Stage() = default;

// Leaves earlier actors and the camera as they are: close() removes the former, and lookAt() sets
// the latter from the new size.
void Stage::open(const std::string& ground, Size size) {
  Map& map = impl_->map;
  map.ground = ground;
  map.size = size;
  map.setSize(size.w, size.h);
  map.setVisible(true);
  map.animate(true);
}

void Stage::close() {
  impl_->map.clear();
  impl_->map.setVisible(false);
}

Actor& Stage::add(int artId, bool effect) { return impl_->map.add(artId, effect); }
Actor& Stage::flash(std::string effect, Point at) { return impl_->map.flash(std::move(effect), at); }
void Stage::remove(Actor& actor) { impl_->map.remove(actor); }

void Stage::lookAt(Point at) {
  const Control& root = impl_->root;
  const auto from = [](float centre, float seen, float whole) {
    // With 800 of 2000 in sight, a centre of 100 gives 0 and one of 1900 gives 1200. For a map
    // smaller than the screen the inner max keeps the upper bound from falling below the lower,
    // which std::clamp forbids.
    return std::clamp(centre - seen / 2, 0.f, std::max(0.f, whole - seen));
  };
  impl_->map.setPos(-std::round(from(at.x, root.w(), impl_->map.size.w)),
                    -std::round(from(at.y, root.h(), impl_->map.size.h)));
  impl_->speech.setPos(impl_->map.x(), impl_->map.y());
  impl_->map.changed();  // another part of the ground is in sight
}

Point Stage::toScreen(Point onMap) const { return impl_->map.toScreen(onMap); }
Point Stage::toMap(Point onScreen) const { return impl_->map.fromScreen(onScreen); }
Control& Stage::view() { return impl_->map; }
Control& Stage::speech() { return impl_->speech; }

}  // namespace engine
