#pragma once

#include <vector>

#include "game/logic/ui/kit/ItemIcon.h"

// Cells of one kind, as many as there are things to show and as fit: side by side, and in further lines below when the
// row has the room.
class CellRow : public Control {
 public:
  using Control::Control;
  float side = 0;  // of a cell; 0: as high as the row
  float gap = 16;
  bool centred = false;
  const char* called = "item";  // the first one is "item1"
  size_t shown() const { return shown_; }

 protected:
  // Places the cells and hides those that are left over. The answer is how many are shown.
  size_t arrange(size_t wanted);
  virtual Control& makeCell(std::string name) = 0;
  const std::vector<Ref<Control>>& cells() const { return cells_; }

 private:
  std::vector<Ref<Control>> cells_;
  size_t shown_ = 0;
};

template <class Cell>
class IconRow : public CellRow {
 public:
  explicit IconRow(std::string name) : CellRow(std::move(name)) {
    if constexpr (requires { Cell::GAP; }) gap = Cell::GAP;
  }

  template <class Things, class Fill>
  void show(const Things& things, Fill fill) {
    const size_t count = arrange(things.size());
    for (size_t i = 0; i < count; ++i) fill(cell(i), things[i]);
  }
  void show(const std::vector<Prize>& prizes) {
    show(prizes, [](Cell& cell, const Prize& prize) { cell.show(prize); });
  }
  Cell& cell(size_t number) const { return static_cast<Cell&>(*cells()[number]); }

 protected:
  Control& makeCell(std::string name) override { return this->template add<Cell>(std::move(name)); }
};
