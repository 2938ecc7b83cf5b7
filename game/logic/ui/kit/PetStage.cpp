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
constexpr Point FIGURE_ON_GROUND{13, -116};
constexpr int NEXT_MS = 5000, HIDE_MS = 3000, UNKNOWN_MODEL = 3001;
constexpr float BUBBLE_WIDTH = 240, TEXT_WIDTH = 195, LEAST_TEXT = 40;

}  // namespace

void PetStage::create(Control& frame, std::vector<Point> grounds, Hooks hooks) {
  hooks_ = std::move(hooks);
  places_.assign(grounds.size(), {});
  std::vector<int> order(grounds.size());
  std::iota(order.begin(), order.end(), 1);
  std::stable_sort(order.begin(), order.end(),
                   [&](int a, int b) { return grounds[size_t(a - 1)].y < grounds[size_t(b - 1)].y; });
  for (int number : order) {
    const Point at = grounds[size_t(number - 1)];
    Control& ground = frame.add<Label>("place" + std::to_string(number));
    ground.addDraw(Draw::Kind::WidgetImage);
    ground.setImage("zhanWei_" + std::to_string(number));
    ground.setPos(at.x, at.y);
    ground.setSize(GROUND.w, GROUND.h);
    ActorViewer& viewer = frame.add<ActorViewer>("pet" + std::to_string(number));
    viewer.setPos(at.x + FIGURE_ON_GROUND.x, at.y + FIGURE_ON_GROUND.y);
    viewer.setSize(FIGURE.w, FIGURE.h);
    viewer.setVisible(false);
    viewer.on(GuiEvent::MouseDown, {[] { GameSound::playEffect("effect_btnClick"); }});
    viewer.on(GuiEvent::MouseUp, {[this, number] { hooks_.tapped(number); }, &frame});
    viewer.on(GuiEvent::DragBegin, {[this, number] { lift(number); }, &frame});
    viewer.on(GuiEvent::Drop, {[this, number] { drop(number); }, &frame});
    place(number) = {&ground, &viewer, 0};
  }
  // A drag that ends anywhere else ends there too.
  frame.also(GuiEvent::Drop, {[this] { drop(0); }, &frame});
}

void PetStage::show(const std::vector<int>& pets) {
  for (size_t i = 0; i < places_.size(); ++i) {
    Place& place = places_[i];
    const int pet = i < pets.size() ? pets[i] : 0;
    place.viewer->setVisible(pet != 0);
    if (place.pet == pet) continue;
    place.pet = pet;
    place.viewer->clear();
    if (!pet) continue;
    const PetTemplate* config = PetSystem::getInstance().config(pet);
    Actor& actor = place.viewer->add(config ? config->model : UNKNOWN_MODEL);
    actor.direction = 4;
    actor.at.y -= 6;
  }
}

void PetStage::clear() {
  lifted_ = 0;
  light(false);
  show({});
}

void PetStage::lift(int number) {
  GameSound::playEffect("effect_itemPick");
  lifted_ = place(number).pet;
  light(true);
}

// What the server said meanwhile may have moved the pets: only where they stand now counts.
void PetStage::drop(int number) {
  GameSound::playEffect("effect_itemDrop");
  const int pet = std::exchange(lifted_, 0);
  light(false);
  const auto from = std::find_if(places_.begin(), places_.end(), [pet](const Place& p) { return p.pet == pet; });
  if (!pet || !number || from == places_.end() || !hooks_.mayStand(pet, number)) return;
  hooks_.swapped(int(from - places_.begin()) + 1, number);
}

void PetStage::light(bool on) {
  for (size_t i = 0; i < places_.size(); ++i) {
    const int number = int(i) + 1;
    const bool target = on && places_[i].pet && hooks_.mayStand(lifted_, number);
    places_[i].ground->setImage(target ? "keTuoDongDi" : "zhanWei_" + std::to_string(number));
  }
}

void PetBubbles::create(Control& frame, std::vector<Spot> spots, std::function<const std::vector<int>&()> pets) {
  spots_ = std::move(spots);
  pets_ = std::move(pets);
  Label& bubble = frame.add<Label>("bubble");
  bubble.addDraw(Draw::Kind::WidgetScaled);
  bubble.setImage("duiHuaZiJi01");
  bubble.setPassesTouches(true);
  bubble.setVisible(false);
  bubble_ = &bubble;
  text_ = &bubble.add<RichDisplayer>("text");
  next_ = make<TimerAction>(frame, NEXT_MS, Handler<>([this] { next(); }, &frame));
  hide_ = make<TimerAction>(frame, HIDE_MS, Handler<>([this] { bubble_->setVisible(false); }, &frame));
}

void PetBubbles::follow() {
  if (last_ == pets_()) return;
  last_ = pets_();
  next();
}

void PetBubbles::next() {
  bubble_->setVisible(false);
  const std::vector<int>& pets = pets_();
  const size_t start = Engine::current().random() % spots_.size();
  for (size_t i = 0; i < spots_.size(); ++i) {
    const size_t place = (start + i) % spots_.size();
    const int pet = place < pets.size() ? pets[place] : 0;
    if (pet && !monologue_.contains(pet)) return say(pet, spots_[place]);
  }
  next_->stop();
  hide_->stop();
}

void PetBubbles::say(int pet, const Spot& spot) {
  const PetTemplate* config = PetSystem::getInstance().config(pet);
  const std::string line = monologue_.empty() ? Localize_cns("FIGHT_CAMPAIGN_BUZHEN_TISHI")
                           : config           ? config->monologue
                                              : "";
  monologue_.insert(pet);
  next_->run();
  hide_->run();
  text_->setSize(TEXT_WIDTH, LEAST_TEXT);
  AddRdContent(*text_, line, {.defalut_font = "ht_18_cc", .default_color = "black"});
  const Size size = text_->textSize();
  if (size.w <= 0) return;
  const float height = std::max(LEAST_TEXT, size.h);
  bubble_->setSize(BUBBLE_WIDTH, height + 20);
  bubble_->setPos(spot.at.x, spot.at.y);
  text_->setSize(TEXT_WIDTH, height + 15);
  text_->setPos((BUBBLE_WIDTH - TEXT_WIDTH) / 2, 10);
  for (const auto& draw : bubble_->draws()) draw->mirrored = draw->flipped = spot.mirrored;
  bubble_->changed();
  bubble_->setVisible(true);
}

void PetBubbles::clear() {
  next_->stop();
  hide_->stop();
  bubble_->setVisible(false);
  last_.clear();
  monologue_.clear();
}
