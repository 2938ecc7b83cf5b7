#include "game/logic/ui/kit/UIPetIconBox.h"

#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"

namespace {

constexpr float EDGE = 4, TICK = 34, CAPTION = 26;

}  // namespace

UIPetIconBox::UIPetIconBox(std::string name)
    : Button(std::move(name)),
      frame_(addDraw(Draw::Kind::Image)),
      tick_(add<Label>("tick")),
      caption_(add<Label>("caption")) {
  tick_.addDraw(Draw::Kind::WidgetImage);
  tick_.setImage("gouXuan_c_default");
  tick_.setSize(TICK, TICK);
  tick_.setAnchor({1, 0}, {1, 0});
  tick_.setVisible(false);
  caption_.setFont("ht_18_cc_stroke");
  caption_.addDraw(Draw::Kind::Title);
}

void UIPetIconBox::setPetIcon(int entry, PetIconType type, const std::string& caption) {
  entry_ = entry;
  const PetSystem& pets = PetSystem::getInstance();
  switch (type) {
    case PetIconType::PET: setImage(PetSystem::getPetIconImage(entry)); break;
    case PetIconType::PLAYER: setImage("touXiang_hero" + std::to_string(entry)); break;
    case PetIconType::MONSTER: setImage("touXiang_monster" + std::to_string(entry)); break;
  }
  frame_.image = type == PetIconType::PET ? pets.getPetQualityCase(entry) : "kuangKong_white";
  frame_.whole = false;
  frame_.area = {-EDGE, -EDGE, w() + 2 * EDGE, h() + 2 * EDGE};
  frame_.changed();
  caption_.setSize(w(), CAPTION);
  caption_.setPos(0, h() - CAPTION);
  caption_.setTitle(caption);
}

void UIPetIconBox::setPersonIcon(int body) { setPersonIcon(0, body); }
void UIPetIconBox::setPersonIcon(int64_t id, int body, const std::string& caption) {
  const bool isHero = id && id == GetHeroProperty(HERO_ID);
  if (!isHero && PetSystem::getInstance().config(body)) return setPetIcon(body, PetIconType::PET, caption);
  setPetIcon(heroArt(isHero ? GetHeroProperty(HERO_MODEL) : body), PetIconType::PLAYER, caption);
}

void UIPetIconBox::emptyIcon() {
  entry_ = 0;
  setImage({});
  frame_.image.clear();
  frame_.changed();
  caption_.setTitle({});
  setChosen(false);
}

void UIPetIconBox::setChosen(bool chosen) { tick_.setVisible(chosen); }
