/*
 * Lays pets out in lines of five, answers a tap with a pick or a refusal, and finds cells again by
 * their pet. create comes first, as it keeps the scroll and the callback that show and press use.
 * Both create and show read `line`, so it must stay the same between them.
 */
#include "game/logic/ui/kit/PetGrid.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Figures.h"

namespace {

constexpr float ICON = 100, LEFT = 5, TOP = 2, BELOW = 15, DOT = 33;
constexpr int IN_LINE = 5;

}  // namespace

void PetGrid::create(Scroll& scroll, Handler<int> picked, Handler<int> details) {
  picked_ = std::move(picked);
  scroll_ = &scroll;
  // The cell is tapped, not the icon: a grey icon still tells why.
  ElemTable cell{control<UIPetIconBox>("icon", {LEFT, TOP, ICON, ICON}).untouched(),
                 picture("btnTips", "TanHao2", {LEFT + ICON - DOT, TOP, DOT, DOT}).untouched()};
  if (details) cell.push_back(button("details", "TKZTshuoMing", {LEFT - 4, TOP, 40, 40}));
  cells_.create(scroll, {.row = {110, line}, .gap = 0, .below = BELOW, .inLine = IN_LINE}, std::move(cell),
                {[](ElemList& elems, const PetCell& cell) {
                  auto& icon = elems.get<UIPetIconBox>("icon");
                  // A caption goes first, then the level of the hero's own pet. For a pet he does
                  // not have, an empty caption stays empty.
                  const PetRecord* own = PetSystem::getInstance().getPetInfoEntry(cell.pet);
                  icon.setPetIcon(cell.pet, PetIconType::PET,
                                  cell.caption.empty() && own ? levelText(own->level) : cell.caption);
                  icon.setChosen(cell.chosen);
                  icon.setGrey(cell.grey);
                  elems.get("btnTips").setVisible(cell.news);
                  elems.get("btnTips").setPos(LEFT + ICON - DOT, cell.chosen ? TOP + DOT : TOP);  // below the tick
                }});
  // This sounds on pressing down, also for a pet that turns out to be refused.
  cells_.on("", {[](const PetCell&) { GameSound::playEffect("effect_btnClick"); }}, MOUSE_DOWN);
  cells_.on("", {[this](const PetCell& cell) { press(cell); }});
  if (details) cells_.on("details", {[details](const PetCell& cell) { details(cell.pet); }});
}

void PetGrid::show(std::vector<PetCell> cells) {
  // Rounded up to whole lines: 11 cells give (11 + 4) / 5 = 3, so 15 + 3 * 112 = 351 with the
  // default line.
  const float height = BELOW + line * float((int(cells.size()) + IN_LINE - 1) / IN_LINE);
  cells_.show(std::move(cells));
  scroll_->setContentSize(Size{scroll_->w(), std::max({scroll_->h(), least, height})});
}

void PetGrid::press(const PetCell& cell) {
  if (!cell.refusal) return picked_(cell.pet);
  // An empty refusal blocks the pick without a word.
  if (!cell.refusal->empty()) MsgSystem::AddTagTips(*cell.refusal);
}

int PetGrid::numberOf(int pet) const {
  // An unlisted pet gives the number of records, one past the last; the callers then count on
  // getting no cell.
  return int(std::ranges::find(cells_.records(), pet, &PetCell::pet) - cells_.records().begin());
}

UIPetIconBox* PetGrid::icon(int pet) {
  Control* cell = cells_.rows().getItemWindow(numberOf(pet));
  return cell ? dynamic_cast<UIPetIconBox*>(cell->child("icon")) : nullptr;
}

void PetGrid::bringIntoView(int pet) {
  const Control* cell = cells_.rows().getItemWindow(numberOf(pet));
  if (!cell) return;
  const float above = cell->offset().y - scroll_->offset();
  // Moves only when part of the cell is cut off: at 300 in a view of 400, a cell of 112 would end
  // at 412.
  if (above < 0 || above + cell->h() > scroll_->h()) cells_.rows().turnTo(numberOf(pet));
}
