/*
 * Draws a lineup as grounds with pet figures on them, turns taps and drags into hook calls, and
 * lets the pets speak in one shared bubble. PetStage::show() changes the figures, while lift() and
 * drop() keep lifted_ and have light() repaint the grounds. The stage moves no pet itself:
 * change() only reports the two places, and a later show() brings the new lineup. PetBubbles runs
 * apart from it on two timers, with next() seeking a speaker and say() laying out the line. Both
 * classes need create() before anything else.
 */
#include "game/logic/ui/kit/PetStage.h"

#include <algorithm>
#include <numeric>

#include "engine/Engine.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "launch/ui/ui_util.h"

namespace {

constexpr Size GROUND{156, 90}, FIGURE{120, 170};
constexpr Point FIGURE_ON_GROUND{13, -116}, FEET{0, -70};  // from the middle of the viewer, upwards
constexpr int NEXT_MS = 5000, HIDE_MS = 3000, UNKNOWN_MODEL = 3001;
constexpr float BUBBLE_WIDTH = 240, TEXT_WIDTH = 195, LEAST_TEXT = 40;

}  // namespace

void PetStage::create(Control& frame, const std::vector<PetPlace>& places, Hooks hooks) {
  hooks_ = std::move(hooks);
  places_.assign(places.size(), {});
  std::vector<int> order(places.size());  // from the far ones to the near ones
  std::iota(order.begin(), order.end(), 1);
  // Places are added by rising y, then x, so that a near figure comes later than the far one it
  // may overlap. The numbers keep their meaning, since place() goes by number and not by this
  // order.
  std::stable_sort(order.begin(), order.end(), [&](int a, int b) {
    const Point &one = places[size_t(a - 1)].ground, &other = places[size_t(b - 1)].ground;
    return std::pair(one.y, one.x) < std::pair(other.y, other.x);
  });
  for (int number : order) {
    const Point at = places[size_t(number - 1)].ground;
    Control& ground = frame.add<Label>("place" + std::to_string(number));
    ground.addDraw(Draw::Kind::WidgetImage);
    ground.setPos(at.x, at.y);
    ground.setSize(GROUND.w, GROUND.h);
    ActorViewer& viewer = frame.add<ActorViewer>("pet" + std::to_string(number));
    viewer.setPos(at.x + FIGURE_ON_GROUND.x, at.y + FIGURE_ON_GROUND.y);
    viewer.setSize(FIGURE.w, FIGURE.h);
    viewer.on(GuiEvent::MouseDown, {[] { GameSound::playEffect("effect_btnClick"); }});
    viewer.on(GuiEvent::MouseUp, {[this, number] { hooks_.tapped(place(number).pet); }, &frame});
    viewer.on(GuiEvent::DragBegin, {[this, number] { lift(number); }, &frame});
    // Both take the drop because they overlap only in part: the figure reaches from 116 above the
    // ground's top edge to 54 below it, the ground from 0 to 90.
    for (Control* target : std::initializer_list<Control*>{&ground, &viewer})
      target->on(GuiEvent::Drop, {[this, number] { drop(number); }, &frame});
    place(number) = {&ground, &viewer, 0};
  }
  // A pet that is let go beside all places is dropped, too: nothing changes.
  frame.also(GuiEvent::Drop, {[this] { drop(0); }, &frame});
  // With no pets this hides the viewers and gives the grounds their first pictures.
  show({});
}

void PetStage::show(const std::vector<int>& pets) {
  for (size_t i = 0; i < places_.size(); ++i) {
    Place& place = places_[i];
    // A list shorter than the places leaves the rest empty; what exceeds them is ignored.
    const int pet = i < pets.size() ? pets[i] : 0;
    place.viewer->setVisible(pet != 0);
    // An unchanged pet keeps its actor, so repeated calls with the same lineup do not build the
    // figure anew.
    if (place.pet == pet) continue;
    place.pet = pet;
    if (lifted_ == int(i) + 1) lifted_ = 0;  // what the finger carries stands there no more
    place.viewer->clear();
    if (!pet) continue;
    const PetTemplate* config = PetSystem::getInstance().config(pet);
    Actor& actor = place.viewer->add(config ? config->model : UNKNOWN_MODEL);
    actor.direction = 4;
    // The actor stands at 60, 155 in its viewer of 120 x 170: half the width, and 70 below the
    // middle.
    actor.at = {FIGURE.w / 2 + FEET.x, FIGURE.h / 2 - FEET.y};
  }
  // Needed even if no figure changed hands with the finger, as the permitted targets depend on the
  // pets just set.
  light();
}

void PetStage::lift(int number) {
  GameSound::playEffect("effect_itemPick");
  lifted_ = number;
  light();
}

void PetStage::drop(int number) {
  GameSound::playEffect("effect_itemDrop");
  // The lift is ended before the hooks run, so a show() from within them finds nothing carried,
  // and a second drop event does no more than play its sound.
  const int from = std::exchange(lifted_, 0);
  light();
  if (!from || !number) return;
  // An empty place is refused without asking mayChange. After lift(2), drop(3) on another pet asks
  // about the two pets, then calls change(2, 3) or refused().
  const bool mayChange = place(number).pet && hooks_.mayChange(place(from).pet, place(number).pet);
  mayChange ? hooks_.change(from, number) : hooks_.refused();
}

// Shows where the pet on the finger may go.
void PetStage::light() {
  // Without a lifted pet the test stops at lifted_, so place(0) is never looked up. Otherwise
  // grounds return to their own numbered picture, counted from 1.
  for (size_t i = 0; i < places_.size(); ++i) {
    const bool target = lifted_ && places_[i].pet && hooks_.mayChange(place(lifted_).pet, places_[i].pet);
    places_[i].ground->setImage(target ? "keTuoDongDi" : "zhanWei_" + std::to_string(i + 1));
  }
}

void PetBubbles::create(Control& frame, std::vector<PetPlace> places) {
  places_ = std::move(places);
  Label& bubble = frame.add<Label>("bubble");
  bubble.addDraw(Draw::Kind::WidgetScaled);
  bubble.setImage("duiHuaZiJi01");
  bubble.setPassesTouches(true);
  bubble.setVisible(false);
  bubble_ = &bubble;
  text_ = &bubble.add<RichDisplayer>("text");
  // say() starts both timers: the bubble goes after 3 seconds and the next speaker is sought after
  // 5, which leaves a pause of 2.
  next_ = make<TimerAction>(frame, NEXT_MS, Handler<>([this] { next(); }, &frame));
  hide_ = make<TimerAction>(frame, HIDE_MS, Handler<>([this] { bubble_->setVisible(false); }, &frame));
}

// The server's answers to a window that has just opened change nothing: the first line stays to be read.
void PetBubbles::follow(const std::vector<int>& pets) {
  if (pets_ != pets) hurry(pets);
}

void PetBubbles::hurry(const std::vector<int>& pets) {
  // Unlike follow(), this looks for a speaker even when the lineup is the same. Those who have
  // spoken stay remembered.
  pets_ = pets;
  next();
}

void PetBubbles::next() {
  bubble_->setVisible(false);
  // The search begins at a random place and wraps round: with 4 places and start 3 it tries 3, 0,
  // 1, 2. There must be at least one place, or the remainder divides by zero.
  const size_t start = Engine::current().random() % places_.size();
  for (size_t i = 0; i < places_.size(); ++i) {
    const size_t place = (start + i) % places_.size();
    const int pet = place < pets_.size() ? pets_[place] : 0;
    if (pet && !monologue_.contains(pet)) return say(pet, places_[place]);
  }
  // Nobody is left to speak, so the timers rest until hurry() or a changed lineup starts the
  // search again.
  next_->stop();
  hide_->stop();
}

void PetBubbles::say(int pet, const PetPlace& place) {
  const PetTemplate* config = PetSystem::getInstance().config(pet);
  // Must be read before the insert below: an empty set means that this is the first line since
  // clear(), and that one is a general hint instead of the pet's own words.
  const std::string line = monologue_.empty() ? Localize_cns("FIGHT_CAMPAIGN_BUZHEN_TISHI")
                           : config           ? config->monologue
                                              : "";
  monologue_.insert(pet);
  next_->run();
  hide_->run();
  text_->setSize(TEXT_WIDTH, LEAST_TEXT);
  AddRdContent(*text_, line, {.defalut_font = "ht_18_cc", .default_color = "black"});
  const Size size = text_->textSize();
  // A pet without words counts as having spoken. The bubble stays hidden, and the running timer
  // goes on to the next pet.
  if (size.w <= 0) return;
  // A text 25 high is raised to 40, which makes the bubble 60 and the text field 55 high.
  const float height = std::max(LEAST_TEXT, size.h);
  bubble_->setSize(BUBBLE_WIDTH, height + 20);
  bubble_->setPos(place.speech.x, place.speech.y);
  text_->setSize(TEXT_WIDTH, height + 15);
  // Its tail lies at the upper right. Turned round, it points at who stands at the left.
  Draw& picture = *bubble_->draws()[0];
  picture.mirrored = picture.flipped = place.speech.x > place.ground.x;
  picture.changed();
  // The wider margin changes sides with the picture: 15 + 195 leaves 30 free at the right, 40 +
  // 195 leaves 5.
  picture.mirrored ? text_->setPos(40, 10) : text_->setPos(15, 10);
  bubble_->setVisible(true);
}

void PetBubbles::clear() {
  next_->stop();
  hide_->stop();
  bubble_->setVisible(false);
  // Forgetting the lineup as well lets follow() see a change when the same pets are shown again,
  // and the hint comes first once more.
  pets_.clear();
  monologue_.clear();
}
