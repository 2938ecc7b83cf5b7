#include "game/logic/ui/kit/PetGrid.h"

#include <algorithm>

#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/Common/MsgSystem.h"

namespace {

constexpr int IN_ROW = 5;
constexpr float ICON = 100, STEP_X = 113, STEP_Y = 112, EDGE = 5;

}  // namespace

void PetGrid::create(Scroll& scroll, Handler<int> picked) {
  picked_ = std::move(picked);
  list_.create(
      scroll, {STEP_X, STEP_Y}, STEP_Y,
      [this](Control& cell, ElemList& elems, int number) {
        UIPetIconBox& icon = cell.add<UIPetIconBox>("icon");
        icon.setPos(EDGE, EDGE);
        icon.setSize(ICON, ICON);
        elems.set("icon", icon);
        // The cell is tapped, not the icon: a grey icon still tells why.
        icon.setTouches(TOUCH_NONE);
        cell.on(MOUSE_UP, {[this, number] { press(number); }, &cell});
      },
      [this](ElemList& elems, int number) {
        const PetCell& cell = cells_[size_t(number)];
        auto& icon = elems.get<UIPetIconBox>("icon");
        icon.setPetIcon(cell.pet, PetIconType::PET, cell.caption);
        icon.setChosen(cell.chosen);
        icon.setGrey(cell.grey);
      },
      IN_ROW);
}

void PetGrid::show(std::vector<PetCell> cells) {
  cells_ = std::move(cells);
  list_.refreshScroll(int(cells_.size()));
}

void PetGrid::press(int number) {
  if (size_t(number) >= cells_.size()) return;
  const PetCell cell = cells_[size_t(number)];
  GameSound::playEffect("effect_btnClick");
  if (!cell.refusal) return picked_(cell.pet);
  if (!cell.refusal->empty()) MsgSystem::AddTagTips(*cell.refusal);
}

UIPetIconBox* PetGrid::icon(int pet) {
  const auto found = std::find_if(cells_.begin(), cells_.end(), [pet](const PetCell& cell) { return cell.pet == pet; });
  Control* cell = found == cells_.end() ? nullptr : list_.getItemWindow(int(found - cells_.begin()));
  return cell ? dynamic_cast<UIPetIconBox*>(cell->child("icon")) : nullptr;
}
