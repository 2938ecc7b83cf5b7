/*
 * Builds the screen on which a lineup is edited and keeps figures, bubbles and grid in line with
 * it. A tap in the grid goes through pick, a tap on a figure through onPet and takeOff, and a drag
 * swaps two places. All of them write straight into the Lineup that the subclass returns from
 * lineup(), where 0 is a free place.
 */
#include "game/logic/ui/Campaign/LineupWnd.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/kit/RichLabel.h"

void LineupWnd::buildLineup(Layer layer, const std::vector<PetPlace>& places) {
  SetFrameSize(*mRootFrame, 640, 960, 0, 0);
  mRootFrame->centre();
  mRootFrame->setLayer(layer);
  mRootFrame->setModal(true);
  CreateElem({
      panel("background", "tips", {0, 0, 640, 960}),
      picture("ground", "map_lineup", {14, 14, 612, 438}),
      panel("grid_bg", "JGGtouXiangDi", {30, 560, 585, 255}),
      scroll("grid", {35, 570, 575, 235}),
      button("sure_btn", "anNiu2_default", {240, 835, 180, 79}, &LineupWnd::onConfirm).says("SURE", "ht_28_cc_stroke"),
      button("return", "anNiu6_default", {500, 835, 107, 88}, &LineupWnd::closeWnd),
  });
  addWay("gear_btn", "tbxt_zhuangBei", "GEN_TIPS31", 50, &LineupWnd::onGear);
  stage.create(*mRootFrame, places,
               {.tapped =
                    [this](int pet) {
                      onPet(pet, false);
                      if (isVisible()) takeOff(pet);  // whoever heard of it may have hidden the window
                    },
                .mayChange = [this](int pet, int other) { return mayChange(pet, other); },
                .change =
                    [this](int from, int to) {
                      // Places count from 1, the lineup from 0: a drag from place 3 to 1 swaps
                      // elements 2 and 0. The same pets remain, so the places alone are redrawn.
                      std::swap(lineup()[size_t(from - 1)], lineup()[size_t(to - 1)]);
                      redraw();
                      bubbles.hurry(lineup());
                    },
                .refused = [this] { tellRefused(); }});
  bubbles.create(*mRootFrame, places);
  grid.create(elem<Scroll>("grid"), {&LineupWnd::pick, this});
}

// The title is a child of the button and placed relative to it: 101 wide from -15, it juts out 15
// on both sides of the 71 wide image.
void LineupWnd::addWay(const std::string& name, const char* image, const char* titleKey, float x,
                       const Elem::OnEvent& press) {
  CreateElem({
      button(name, image, {x, 830, 71, 71}, press),
      richLabel(name + "_title", "ht_18_cc_stroke", {-15, 66, 101, 60}).in(name).says(titleKey),
  });
}

void LineupWnd::onHide() {
  stage.show({});
  bubbles.clear();
  SlideWnd::onHide();
}

void LineupWnd::pick(int pet) {
  Lineup& pets = lineup();
  // A second tap takes the pet off again. Otherwise the first 0 is filled: 9 turns {4, 0, 0} into
  // {4, 9, 0}; with no 0 left the tap does nothing.
  if (contains(pets, pet)) return takeOff(pet);
  const auto place = std::find(pets.begin(), pets.end(), 0);
  if (place == pets.end()) return;
  *place = pet;
  onPet(pet, true);
  // onPet is the subclass's and may hide the window, as with a tapped figure.
  if (isVisible()) refresh();
}

void LineupWnd::takeOff(int pet) {
  std::replace(lineup().begin(), lineup().end(), pet, 0);
  refresh();
}

void LineupWnd::onGear() { showPetGear(lineup()); }
