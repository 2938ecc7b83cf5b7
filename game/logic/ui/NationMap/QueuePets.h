/*
 * Draws the places of a queue in one row, the leader's apart from those of the followers, with a
 * caption before each group. show fills the places from a list of pets by position, and onTap
 * reports the pet in a tapped place. The owner keeps the list itself and has to call show again
 * after changing it.
 */
#pragma once

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/ui/ui_util.h"
#include "rules/NationWar.h"

// The pets of a queue: the one that leads it, and its followers. 440 x 70.
class QueuePets : public Control {
 public:
  explicit QueuePets(std::string name) : Control(std::move(name)) {
    CreateElem(
        {
            label("leader", "ht_16_lc", {0, 0, 70, 70}).says("GLOBAL_NATION_WAR_CONTENT36").colour("navajowhite"),
            label("others", "ht_16_lc", {166, 0, 84, 70}).says("GLOBAL_NATION_WAR_CONTENT37").colour("navajowhite"),
            panel("empty", "gzxt_touXiangKuang01", {74, 0, 70, 70}).repeated(WAR_PETS, WAR_PETS, {0, 0}).untouched(),
            control<UIPetIconBox>("pet", {3, 3, 64, 64}).in("empty").untouched(),
        },
        *this, elems_, this);
    // The places are created on top of each other at 74, and the followers are moved here: the
    // first to 254, the next to 338. The gap from 166 to 250 holds their caption.
    for (int i = 1; i < WAR_PETS; ++i) elems_.get("empty", i).setPos(254 + 84 * float(i - 1), 0);
  }
  void show(const std::vector<int32_t>& pets) {
    // A list that is too short leaves the remaining places empty, as does an entry of 0, and
    // entries beyond WAR_PETS are ignored.
    for (size_t i = 0; i < WAR_PETS; ++i) {
      auto& icon = elems_.get<UIPetIconBox>("pet", i);
      const int32_t pet = i < pets.size() ? pets[i] : 0;
      pet > 0 ? icon.setPetIcon(pet) : icon.emptyIcon();
    }
  }
  void setFrames(const char* image) {  // of the places
    for (int i = 0; i < WAR_PETS; ++i) elems_.get("empty", i).setImage(image);
  }
  void onTap(Handler<int> tap) {  // with the pet
    for (int i = 0; i < WAR_PETS; ++i) {
      auto& icon = elems_.get<UIPetIconBox>("pet", i);
      icon.setTouches(TOUCH_PRESS);
      // The pet is read at the moment of the tap, so the handler stays right after later calls of
      // show, and an empty place reports nothing.
      icon.on(MOUSE_UP, {[&icon, tap] {
                if (icon.entry()) tap(icon.entry());
              }});
    }
  }

 private:
  ElemList elems_;
};
