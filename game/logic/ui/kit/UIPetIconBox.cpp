/*
 * Draws a head over its quality frame, with a tick and a caption as child labels. The icon setters
 * all end in setPetIcon, which sets picture, frame and caption together; setVip and emptyIcon then
 * reuse the same caption label, so whichever is called last decides what it shows. paint puts the
 * frame down before the button paints itself.
 */
#include "game/logic/ui/kit/UIPetIconBox.h"

#include "engine/draw/Pictures.h"
#include "game/logic/item/Quality.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/vip/VipSystem.h"

namespace {

constexpr float EDGE = 4, TICK = 34, CAPTION = 26;

}  // namespace

UIPetIconBox::UIPetIconBox(std::string name)
    : Button(std::move(name)), tick_(add<Label>("tick")), caption_(add<Label>("caption")) {
  tick_.addDraw(Draw::Kind::WidgetImage);
  tick_.setImage("gouXuan_c_default");
  tick_.setSize(TICK, TICK);
  tick_.setAnchor({1, 0}, {1, 0});
  tick_.setVisible(false);
  caption_.setFont("ht_18_cc_stroke");
  caption_.addDraw(Draw::Kind::WidgetImage);
  caption_.addDraw(Draw::Kind::Title);
}

void UIPetIconBox::setPetIcon(int entry, PetIconType type, const std::string& caption) {
  entry_ = entry;
  const PetSystem& pets = PetSystem::getInstance();
  setImage(type == PetIconType::PLAYER ? "touXiang_hero" + std::to_string(entry) : PetSystem::getPetIconImage(entry));
  frame_ = type == PetIconType::PET ? pets.getPetQualityCase(entry) : qualityLook(0).frame;
  changed();
  caption_.setSize(w(), CAPTION);
  caption_.setPos(0, h() - CAPTION);
  caption_.setTitle(caption);
  caption_.setImage(caption.empty() ? "" : "captionShade");
}

// Takes over the caption's label, so it has to follow the icon setter: a later setPetIcon puts
// text and shade back.
void UIPetIconBox::setVip(int level) {
  constexpr float BADGE = 20;
  caption_.setTitle({});
  caption_.setImage(VipSystem::badge(level));
  caption_.setSize(w(), BADGE);
  caption_.setPos(0, h() - BADGE);
}

void UIPetIconBox::setPersonIcon(int body) { setPersonIcon(0, body); }
void UIPetIconBox::setPersonIcon(int64_t id, int body, const std::string& caption) {
  // An id of 0 never counts as the hero, so the overload with a body alone goes by that body.
  const bool isHero = id && id == GetHeroProperty(HERO_ID);
  if (!isHero && PetSystem::getInstance().config(body)) return setPetIcon(body, PetIconType::PET, caption);
  setPetIcon(heroArt(isHero ? GetHeroProperty(HERO_MODEL) : body), PetIconType::PLAYER, caption);
}

// Clearing frame_ is what keeps paint from drawing a frame round an empty box; the tick goes too.
void UIPetIconBox::emptyIcon(const std::string& title) {
  entry_ = 0;
  setImage({});
  frame_.clear();
  caption_.setSize(w(), CAPTION);
  caption_.setPos(0, (h() - CAPTION) / 2);
  caption_.setTitle(title);
  caption_.setImage({});
  setChosen(false);
}

// The head lies on its frame.
void UIPetIconBox::paint(std::vector<Sprite>& to) {
  // The frame stands out by EDGE on every side: a box 100 wide gets one from -4 to 104.
  const Rect around{-EDGE, -EDGE, w() + 2 * EDGE, h() + 2 * EDGE};
  if (!frame_.empty())
    to.push_back({around, Engine::current().pictures.region(frame_, {Wanted::Use::Plain, around.w, around.h}), {}});
  Button::paint(to);
}

void UIPetIconBox::setChosen(bool chosen) { tick_.setVisible(chosen); }

// Chooses between hero and pet just as setPersonIcon does; the two have to change together, or
// bust and head would differ.
std::string bustOf(int64_t id, int body) {
  const bool isHero = id && id == GetHeroProperty(HERO_ID);
  const PetTemplate* pet = isHero ? nullptr : PetSystem::getInstance().config(body);
  return "bust_" + std::to_string(pet ? pet->model : heroArt(isHero ? GetHeroProperty(HERO_MODEL) : body));
}
