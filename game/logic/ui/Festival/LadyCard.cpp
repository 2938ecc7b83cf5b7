/*
 * Draws a card with a pet's figure and a number of love points. show fills it, clear takes the
 * figure away, and setState switches the mark and the shade independently of both.
 */
#include "game/logic/ui/Festival/LadyCard.h"

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetSystem.h"

LadyCard::LadyCard(std::string name) : Button(std::move(name)) {
  CreateElem(
      {
          panel("bg", "tips", {0, 0, 140, 190}).untouched(),
          figure("figure", {8, 8, 124, 146}).untouched(),
          picture("heart", "xinXin", {20, 152, 30, 28}).untouched(),
          label("love", "ht_20_lc_stroke", {56, 150, 78, 32}).untouched(),
          area("dark", {2, 2, 136, 186}).filled({10, 12, 24, 150}).untouched(),
          panel("chosen", "festival_chosen", {-3, -3, 146, 196}).untouched(),
      },
      *this, elems_, this);
  setState(false, false);
}

void LadyCard::show(int lady, int love) {
  constexpr int UNKNOWN_MODEL = 3001;
  elems_.get("love").setTitle(std::to_string(love));
  // For the same lady only the number changes, and her figure is not built again. clear sets lady_
  // to 0, so the next show builds it anew.
  if (lady_ == lady) return;
  clear();
  lady_ = lady;
  const PetTemplate* pet = PetSystem::getInstance().config(lady);
  elems_.get<ActorViewer>("figure").add(pet ? pet->model : UNKNOWN_MODEL).scale = 0.8f;
}

void LadyCard::clear() {
  lady_ = 0;
  elems_.get<ActorViewer>("figure").clear();
}

void LadyCard::setState(bool isChosen, bool isDark) {
  elems_.get("chosen").setVisible(isChosen);
  elems_.get("dark").setVisible(isDark);
}
