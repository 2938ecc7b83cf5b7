/*
 * Works out how many square cells fit, makes those still lacking and lays them out in lines,
 * hiding the surplus for later calls.
 */
#include "game/logic/ui/kit/IconRow.h"

#include <algorithm>
#include <string>

size_t CellRow::arrange(size_t wanted) {
  const float size = side ? side : h(), step = size + gap;
  // The last cell needs no gap after it: with size 76 and gap 16, a room of 260 fits (260 + 16) /
  // 92 = 3.
  const auto fitting = [&](float room) { return std::max<size_t>(1, size_t((room + gap) / step)); };
  const size_t inLine = fitting(w());
  shown_ = std::min(wanted, inLine * fitting(h()));
  while (cells_.size() < shown_) cells_.emplace_back(&makeCell(called + std::to_string(cells_.size() + 1)));
  for (size_t i = 0; i < cells_.size(); ++i) {
    const size_t line = i / inLine, here = std::min(shown_ - std::min(shown_, line * inLine), inLine);
    const float left = centred ? (w() + gap - step * float(here)) / 2 : 0;
    cells_[i]->setVisible(i < shown_);
    cells_[i]->setSize(size, size);
    cells_[i]->setPos(left + step * float(i % inLine), step * float(line));
  }
  return shown_;
}
