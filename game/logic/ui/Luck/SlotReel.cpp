/*
 * Scrolls a strip of symbols down through a window, using the same four cells again and again.
 * rest() sets the strip and must come before run(), which works out its way from the strip's
 * length. On each tick ReelRun gives an offset, and draw() turns it into positions and symbols.
 * The timer stops before the ended handler is called, so that handler finds this reel no longer
 * running.
 */
#include "game/logic/ui/Luck/SlotReel.h"

#include <cmath>
#include <numbers>

ReelRun::ReelRun(int symbols, int target, int evenMs, int endMs)
    : cells_(3 * symbols - target - 1), evenMs_(evenMs), endMs_(endMs) {}

float ReelRun::offset(double milliseconds) const {
  constexpr double CELL_MS = 65;
  if (milliseconds <= evenMs_) return float(milliseconds * CELL / CELL_MS);
  const double part = std::min(1., (milliseconds - evenMs_) / (endMs_ - evenMs_));
  // The slowing part starts again from 0 and covers cells_ symbols by itself, so the stop does not
  // depend on evenMs. With 10 symbols and target 4 these are 30 - 4 - 1 = 25.
  return float(cells_ * CELL * std::sin(part * std::numbers::pi / 2));
}

void SlotReel::create(const std::function<void(Control& cell)>& build, Show show) {
  show_ = std::move(show);
  for (int i = 0; i < CELLS; ++i) {
    Control& cell = add<Control>("cell" + std::to_string(i + 1));
    cell.setSize(w(), ReelRun::CELL);
    build(cell);
    cells_.emplace_back(&cell);
  }
}

void SlotReel::rest(std::vector<int> strip) {
  stop();
  strip_ = std::move(strip);
  // No offset gives this count, so draw() fills all the cells anew even at offset 0.
  turned_ = -1;
  draw(0);
}

void SlotReel::run(int target, int evenMs, int endMs, Handler<> ended) {
  elapsed_ = 0;
  turned_ = -1;
  timer_.start(0, {[this, way = ReelRun(int(strip_.size()), target, evenMs, endMs), ended](double milliseconds) {
                 elapsed_ += milliseconds;
                 draw(way.offset(elapsed_));
                 if (!way.hasEnded(elapsed_)) return;
                 const Handler<> then = ended;
                 timer_.stop();
                 then();
               }});
}

// The cells move by less than a symbol, and then show the next ones.
void SlotReel::draw(float offset) {
  constexpr float TOP = -200;
  const int turned = int(std::floor(offset / ReelRun::CELL)), symbols = int(strip_.size());
  for (int i = 0; i < CELLS && symbols; ++i) {
    Control& cell = *cells_[size_t(i)];
    cell.setPos(0, TOP + ReelRun::CELL * float(i) + std::fmod(offset, ReelRun::CELL));
    // The remainder of a negative number is not positive, hence the second one. With 10 symbols,
    // 25 turned and i = 2, -17 % 10 is -7, and the result is 3: the fourth symbol, in the cell
    // that rests at 40.
    const int at = ((symbols - CELLS + i - turned) % symbols + symbols) % symbols;
    if (turned != turned_) show_(cell, strip_[size_t(at)]);
  }
  turned_ = turned;
}
