/*
 * Lets the player fill and rearrange a lineup of pets, using a stage, speech bubbles and a grid to
 * choose from. All three work on the one list that lineup() returns, where 0 marks an empty place.
 * Taps change that list first, and refresh() or redraw() then brings the picture up to date.
 */
#include "game/logic/ui/kit/LineupWnd.h"

#include <algorithm>

#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/kit/MenuButton.h"

void LineupWnd::buildLineup(const char* titleKey, Layer layer, const std::vector<PetPlace>& places) {
  buildScreen(titleKey, layer);
  CreateElem({
      {.index_type = LABEL, .name = "ground", .image = "map_lineup", .x = 16, .y = 66, .w = 608, .h = 382},
      {.index_type = LABEL, .name = "grid_bg", .scale_image = "JGGtouXiangDi", .x = 30, .y = 574, .w = 585, .h = 255},
      {.index_type = SCROLL_WIDGET, .name = "grid", .x = 35, .y = 584, .w = 575, .h = 235},
      {.index_type = BUTTON, .name = "sure_btn", .font = "ht_28_cc_stroke", .titleKey = "SURE", .image = "anNiu2_default", .x = 240, .y = 855, .w = 180, .h = 79, .event_name = MOUSE_UP, .fun_index = &LineupWnd::onConfirm},
  });
  addTitledButton(*mRootFrame, "gear_btn", "tbxt_zhuangBei", "GEN_TIPS31", {50, 850, 71, 71}, {&LineupWnd::onGear, this});
  // The elements are created above because the grid at the end looks up its scroll by name.
  stage.create(*mRootFrame, places,
               {.tapped = [this](int pet) {
                  onPet(pet, false);
                  if (isVisible()) takeOff(pet);  // whoever heard of it may have hidden the window
                },
                .mayChange = [this](int pet, int other) { return mayChange(pet, other); },
                .change = [this](int from, int to) {
                  // The stage counts places from 1 and the list from 0: a change from 1 to 3 swaps
                  // the entries 0 and 2.
                  std::swap(lineup()[size_t(from - 1)], lineup()[size_t(to - 1)]);
                  redraw();
                  bubbles.hurry(lineup());
                }});
  bubbles.create(*mRootFrame, places);
  grid.create(elem<Scroll>("grid"), {&LineupWnd::pick, this});
}

void LineupWnd::onHide() {
  stage.show({});
  bubbles.clear();
  SlideWnd::onHide();
}

// A tap in the grid toggles: a pet in the lineup leaves it, another takes the first empty place,
// and a full lineup ignores it. With {5, 0, 0}, picking 7 gives {5, 7, 0}.
void LineupWnd::pick(int pet) {
  Lineup& pets = lineup();
  if (contains(pets, pet)) return takeOff(pet);
  const auto place = std::find(pets.begin(), pets.end(), 0);
  if (place == pets.end()) return;
  *place = pet;
  onPet(pet, true);
  // As with a tap on the stage, onPet may have hidden the window; the pet then keeps its place,
  // but nothing is drawn.
  if (isVisible()) refresh();
}

void LineupWnd::takeOff(int pet) {
  std::replace(lineup().begin(), lineup().end(), pet, 0);
  refresh();
}

void LineupWnd::onGear() { showPetGear(lineup()); }
