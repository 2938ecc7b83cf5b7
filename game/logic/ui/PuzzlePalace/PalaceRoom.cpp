/*
 * Draws one floor of the palace and moves the figures on it. The owner calls enter first and show
 * after it, because enter clears everybody when the floor changes; show then adds, moves or
 * removes the others to match its list. A touch on the ground walks the hero there, and a touch on
 * a door walks him to it and calls onDoor once he has arrived.
 */
#include "game/logic/ui/PuzzlePalace/PalaceRoom.h"

#include <algorithm>
#include <cmath>

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "rules/PuzzlePalace.h"

namespace {

constexpr Size FIGURE{130, 170};
constexpr float PACE = 420, WANDER_PACE = 90;  // design units a second
constexpr Point ENTRANCE{320, 770};
constexpr Rect FLOOR{60, 400, 520, 380};  // where feet may stand

// Door 1 lies at x 172 + 148 = 320, the middle of the 640 wide ground.
Point doorAt(int door) { return {172 + 148 * float(door), 160}; }  // the middle of its upper edge

}  // namespace

// Somebody in the hall, with his name.
class PalaceWalker : public Control {
 public:
  explicit PalaceWalker(std::string name) : Control(std::move(name)) {
    setSize(FIGURE.w, FIGURE.h);
    setPassesTouches(true);
    CreateElem({figure("figure", {0, 26, FIGURE.w, FIGURE.h - 26}),
                label("name", "ht_18_cc_stroke", {-30, 0, 190, 26}).fits()},
               *this, elems_, this);
  }
  void look(int art, const std::string& title, const char* colour) {
    body_ = &elems_.get<ActorViewer>("figure").add(art);
    elems_.get("name").setTitle(title);
    elems_.get("name").setTitleColour(colourNamed(colour));
  }
  // Places are given by the feet, but a control by its upper left corner: feet at 320, 770 put it
  // at 255, 600.
  void stand(Point feet) { setPos(feet.x - FIGURE.w / 2, feet.y - FIGURE.h); }
  void walk(Point feet, float pace, Handler<> arrived = {}) {
    constexpr int WAY = 1;
    const Point to{feet.x - FIGURE.w / 2, feet.y - FIGURE.h};
    const float way = std::hypot(to.x - offset().x, to.y - offset().y);
    body_->direction = to.x < offset().x ? 6 : 2;
    body_->play("run");
    // At a pace of 420, a way of 210 units takes half a second. The lower bound keeps the time
    // above zero when he stands there already.
    auto going = moveTo({}, to, std::max(0.05f, way / pace), Motion::Linear);
    going->onEnd = {[this, arrived] {
                      body_->play("idle");
                      arrived();
                    },
                    this};
    run(std::move(going), WAY);
  }

 private:
  ElemList elems_;
  Ref<Actor> body_;
};

PalaceRoom::PalaceRoom(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          picture("ground", "palaceFloor", {0, 0, 640, 960}).on(MOUSE_UP, &PalaceRoom::onTouch),
          button("door", "palaceDoor", {doorAt(0).x - 60, doorAt(0).y, 120, 180}, &PalaceRoom::goTo)
              .repeated(PALACE_DOORS, PALACE_DOORS, {doorAt(1).x - doorAt(0).x, 0}),
          area("people", {0, 0, 640, 960}).untouched(),
      },
      *this, elems_, this);
}

PalaceWalker& PalaceRoom::walker(int64_t id, int art, const std::string& title, Point at) {
  PalaceWalker& made = elems_.get("people").add<PalaceWalker>("person" + std::to_string(id));
  made.look(art, title, id ? "aquamarine" : "gold");
  made.stand(at);
  return made;
}

void PalaceRoom::enter(int floor) {
  // The main frame calls this on each refresh; without the check the hero would jump back to the
  // entrance each time.
  if (floor == floor_ && hero_) return;
  leave();
  floor_ = floor;
  hero_ = &walker(0, heroArt(GetHeroProperty(HERO_MODEL)), GetHeroProperty(HERO_NAME), ENTRANCE);
}

void PalaceRoom::leave() {
  elems_.get("people").removeChildren();
  others_.clear();
  floor_ = 0;
}

void PalaceRoom::show(const std::vector<MapPerson>& people) {
  std::erase_if(others_, [&](const auto& other) {
    const bool gone = !findBy(people, &MapPerson::id, other.first);
    if (gone && other.second) other.second->remove();
    return gone;
  });
  for (const MapPerson& person : people) {
    const Point at{float(person.x), float(person.y)};
    const PetTemplate* pet = PetSystem::getInstance().config(person.art);
    // A new id gets an empty reference from the map, and the else branch fills it with a figure
    // that stands at its place at once.
    if (auto& there = others_[person.id])
      there->walk(at, WANDER_PACE);
    else
      there = &walker(person.id, pet ? pet->model : person.art, person.name, at);
  }
  // Figures made after the hero would otherwise cover him.
  if (hero_) hero_->toFront();
}

void PalaceRoom::shut(bool isShut) {
  for (int door = 0; door < PALACE_DOORS; ++door) elems_.get("door", door).setGrey(isShut);
}

void PalaceRoom::onTouch(const GuiArgs& args) {
  const Point at = fromScreen(args.at);
  // A touch outside the floor leads to its nearest edge: 20, 900 becomes 60, 780.
  if (hero_) hero_->walk({std::clamp(at.x, FLOOR.x, FLOOR.right()), std::clamp(at.y, FLOOR.y, FLOOR.bottom())}, PACE);
}

void PalaceRoom::goTo(const GuiArgs& args) {
  const int door = args.index;
  // This ends at y 355, 15 below the door's lower edge. It lies above FLOOR, so it must not be
  // clamped as a touch is.
  if (hero_) hero_->walk({doorAt(door).x, doorAt(door).y + 195}, PACE, {[this, door] { onDoor(door); }, this});
}
