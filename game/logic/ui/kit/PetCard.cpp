/*
 * Draws a pet record and remembers its entry, stars and level, to tell a different pet from the
 * same one grown. show compares the new record with these before it overwrites them: another entry
 * replaces the figure without a cheer, while growth has to meet a card that is shown. showXp keeps
 * no state and works on controls of the caller.
 */
#include "game/logic/ui/kit/PetCard.h"

#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/EffectViewer.h"

namespace {

constexpr float SIZE = 1.6f;

}  // namespace

PetCard::PetCard(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          figure("figure", {0, 0, 230, 210}),
          label("name", "ht_28_lc_stroke", {250, 4, 300, 40}),
          label("level", "ht_20_lc", {250, 92, 300, 32}),
          label("power", "ht_20_lc", {250, 126, 300, 32}).colour("gold"),
          label("des", "ht_18_lc", {250, 160, 300, 32}).colour("oldlace"),
          picture("star", "xing_default", {250, 50, 32, 32}).repeated(MOST_STARS, MOST_STARS, {36, 0}),
          figure("light", {0, 0, 560, 210}).untouched(),
      },
      *this, elems_, this);
}

void PetCard::show(const PetRecord& pet) {
  const PetTemplate& config = *PetSystem::getInstance().config(pet.entry);
  if (entry_ != pet.entry) {
    auto& figure = elems_.get<ActorViewer>("figure");
    figure.clear();
    figure.add(config.model).scale = SIZE;
  } else if (isShown() && (pet.star > star_ || pet.level > level_)) {
    if (pet.star > star_) {
      // The light goes to the middle of the newest star, and the clamp keeps the index among the
      // stars that were made. Two stars give index 1, at x 250 + 36 = 286, so the middle is 302,
      // 66.
      const Rect star = elems_.get("star", std::clamp(pet.star, 1, MOST_STARS) - 1).place();
      flashLight(elems_.get<ActorViewer>("light"), {star.x + star.w / 2, star.y + star.h / 2}, 130);
    }
    cheer();
  }
  entry_ = pet.entry;
  star_ = pet.star;
  level_ = pet.level;
  elems_.get("name").setTitle(config.Name);
  elems_.get("name").setTitleColour(PetSystem::getInstance().colour(pet.entry));
  for (int i = 0; i < MOST_STARS; ++i) elems_.get("star", i).setImage(i < pet.star ? "xing_default" : "xing_hui");
  elems_.get("level").setTitle(pet.level ? levelText(pet.level) : Localize_cns("PET_NO_LEVEL"));
  elems_.get("power").setTitle(pet.level ? Localize_cns("PET_POWER", pet.combateForce) : Localize_cns("PET_NO_POWER"));
  elems_.get("des").setTitle(config.des);
}

void PetCard::cheer() {
  flashLight(elems_.get<ActorViewer>("light"), {115, 130}, 300);
  auto& figure = elems_.get<ActorViewer>("figure");
  figure.clear();
  // Relies on entry_, which show has stored earlier; it gets here only when the entry is
  // unchanged.
  Actor& pet = figure.add(PetSystem::getInstance().config(entry_)->model);
  pet.scale = SIZE;
  // Set before the cheer starts, which is played without repeating, so that its end leads back to
  // "idle".
  pet.onEnd = {[&pet] { pet.play("idle"); }, this};
  pet.play("cheer", false);
}

bool showXp(Control& bar, Control& text, const PetRecord& pet) {
  const auto [needed, rises] = PetSystem::getPetMaxExpByLevel(pet.level, pet.quality);
  // At the top level the bar gets 1 of 1, whatever experience the pet has.
  setBar(*bar.draws()[0], rises ? pet.experience : 1, rises ? needed : 1);
  text.setTitle(rises ? Localize_cns("PET_XP", pet.experience, needed) : Localize_cns("MOST"));
  return rises;
}
