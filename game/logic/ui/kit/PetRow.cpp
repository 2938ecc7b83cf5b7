/*
 * Fills a sideways row with pet cells and keeps one entry number as the choice. show() picks that
 * entry and hands the pets to cells_, whose fill function marks the cell with the same number. A
 * touch goes through choose(), which redraws the marks before it tells the listener.
 */
#include "game/logic/ui/kit/PetRow.h"

#include <algorithm>

#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr float CELL = 100, MARKER = 2;  // the frame of the chosen pet stands out of its cell by so much

}  // namespace

void PetRow::create(Scroll& scroll, Handler<const PetRecord&> chosen, bool centres) {
  scroll_ = &scroll;
  centres_ = centres;
  chosen_ = std::move(chosen);
  cells_.create(scroll, {.row = {CELL, CELL}, .gap = 0, .across = true},
                {control<UIPetIconBox>("petWnd", {5, 5, 90, 90}),
                 panel("marker", "guideFang", {-MARKER, -MARKER, CELL + 2 * MARKER, CELL + 2 * MARKER}).untouched()},
                {[this](ElemList& cell, const PetRecord& pet) {
                   cell.get<UIPetIconBox>("petWnd").setPetIcon(pet.entry, PetIconType::PET,
                                                               "Lv. " + std::to_string(pet.level));
                   cell.get("marker").setVisible(pet.entry == entry_);
                 },
                 &scroll});
  cells_.on("petWnd", {[this](const PetRecord& pet) { choose(pet); }, &scroll});
}

void PetRow::show(std::vector<PetRecord> pets, int entry) {
  // entry_ is set before the cells are shown, because filling them compares with it. An unknown
  // entry gives way to the first pet, an empty row to 0.
  entry_ = findBy(pets, &PetRecord::entry, entry) ? entry : pets.empty() ? 0 : pets.front().entry;
  cells_.show(std::move(pets));
  bringIntoView();
}

const PetRecord* PetRow::current() const { return findBy(cells_.records(), &PetRecord::entry, entry_); }

void PetRow::choose(const PetRecord& pet) {
  if (pet.entry == entry_) return;
  entry_ = pet.entry;
  // Refilling moves the marker; the listener is called last, so current() already gives it the new
  // pet.
  cells_.refresh();
  if (centres_) bringIntoView();
  chosen_(pet);
}

void PetRow::bringIntoView() {
  const PetRecord* pet = current();
  if (!pet) return;
  // In a row 500 wide, pet 5 has x = 500 and beside = 400: centred, the offset is 500 - 202 = 298,
  // else 100, with the cell at the right edge. The clamp holds the ends.
  const float x = CELL * float(pet - cells_.records().data()), beside = scroll_->w() - CELL;
  scroll_->setOffset(std::clamp(x - (centres_ ? MARKER + beside / 2 : beside), 0.f, scroll_->longest()));
}
