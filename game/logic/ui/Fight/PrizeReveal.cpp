/*
 * Writes all steps with their times into a plan at the start and lets a repeating timer carry them
 * out. The tick looks only at the next step, so steps must be added in rising order of time. The
 * experience counts beside the plan, driven by the same clock. When the plan is used up the show
 * is over, so each plan ends in an empty step that only holds the end back.
 */
#include "game/logic/ui/Fight/PrizeReveal.h"

#include <algorithm>

#include "game/logic/sound/GameSound.h"

namespace {

constexpr int TICK = 50, WAIT = 600, SLIDE = 500, COUNTS = WAIT + SLIDE, COUNTING = 1500;
constexpr int FLIGHT_STEP = 100, FLIGHT = 300, GLOW_STEP = 300, ICON_STEP = 200;
constexpr size_t IN_A_ROW = 4;
constexpr float FAR = -400;

void chime() { GameSound::playEffect("effect_chuxian"); }

}  // namespace

// An earlier show is dropped first, without a call to its end handler. The stage must be set
// before planning, which reads the tray.
void PrizeReveal::start(const Stage& stage, Handler<> end) {
  stop();
  stage_ = stage;
  end_ = std::move(end);
  planExp();
  // Without a tray the empty step falls at 2650 ms, just after the counting that runs from 1100 to
  // 2600.
  if (stage.tray)
    planTray();
  else
    plan_.push_back({COUNTS + COUNTING + TICK, [] {}});
  ticks_.start(TICK, &PrizeReveal::tick, this);
}

void PrizeReveal::stop() {
  ticks_.stop();
  slides_.clear();
  plan_.clear();
  next_ = 0;
  clock_ = 0;
}

void PrizeReveal::planExp() {
  plan_.push_back({WAIT, [this] {
                     stage_.exp->setVisible(true);
                     slide(stage_.exp->fromLeft(), {-stage_.exp->fromLeft().w(), 0}, SLIDE);
                     slide(stage_.exp->fromRight(), {stage_.exp->fromRight().w(), 0}, SLIDE);
                   }});
  plan_.push_back({COUNTS, [this] {
                     if (Control* prizes = stage_.tray ? stage_.tray : stage_.instead) {
                       prizes->setVisible(true);
                       slide(*prizes, {-prizes->w(), 0}, SLIDE);
                     }
                     if (!stage_.gold) return;
                     stage_.gold->setVisible(true);
                     slide(*stage_.gold, {stage_.gold->w(), 0}, SLIDE);
                   }});
}

void PrizeReveal::planTray() {
  int at = COUNTS;
  const bool isSpecial = stage_.tray->isSpecial();
  const int longest = isSpecial ? FLIGHT : FLIGHT + 50;
  // The right column starts at 1200 ms and the left one at 1500.
  for (size_t column = IN_A_ROW; column > 0; --column)
    plan_.push_back({at += FLIGHT_STEP, [=, this] {
                       flyIn(column, FLIGHT);
                       // The lower row of the star tray has only slots 5 to 7, so column 1 asks
                       // for slot 4, which is already out and is left alone by flyIn.
                       flyIn(column + (isSpecial ? IN_A_ROW - 1 : IN_A_ROW), longest);
                     }});
  at += longest;
  for (const size_t number : stage_.tray->filled())
    plan_.push_back({at += GLOW_STEP, [this, number] {
                       stage_.tray->slot(number).glow(true);
                       chime();
                     }});
  // The prizes are drawn before the next loop, which reveals their counts one by one.
  plan_.push_back({at += GLOW_STEP, [this] { stage_.tray->drawPrizes(); }});
  for (const size_t number : stage_.tray->filled())
    plan_.push_back({at += ICON_STEP, [this, number] {
                       stage_.tray->slot(number).glow(false);
                       stage_.tray->slot(number).showCount();
                       chime();
                     }});
  plan_.push_back({at + ICON_STEP, [] {}});
}

void PrizeReveal::flyIn(size_t number, int milliseconds) {
  PrizeSlot& slot = stage_.tray->slot(number);
  if (slot.isVisible()) return;  // the special one has its own place and does not move
  slot.setVisible(true);
  slide(slot, {FAR, 0}, milliseconds);
}

void PrizeReveal::slide(Control& control, Point from, int milliseconds) {
  // The list keeps the actions alive while they run; stop lets go of them.
  slides_.push_back(make<MoveAlignAction>(control, milliseconds, Way{from, {}}));
  slides_.back()->run();
}

void PrizeReveal::tick(double milliseconds) {
  // A late tick carries out all steps that have fallen due, in order.
  clock_ += milliseconds;
  while (next_ < plan_.size() && plan_[next_].at <= clock_) plan_[next_++].act();
  if (next_ == plan_.size()) return finish();
  // At 1850 ms, for example, (1850 - 1100) / 1500 shows half of the experience.
  if (clock_ > COUNTS) stage_.exp->count(std::min(1.0, (clock_ - COUNTS) / COUNTING));
}

void PrizeReveal::skip() {
  // At COUNTS the step that makes the prizes visible has run, so a cut leaves no panel hidden.
  if (!ticks_.isLive() || clock_ < COUNTS) return;
  if (stage_.tray) stage_.tray->showAll();
  finish();
}

void PrizeReveal::finish() {
  // Stopping the timer first makes later calls of skip return at once, so the end is told once.
  ticks_.stop();
  stage_.exp->count(1);
  end_();
}
