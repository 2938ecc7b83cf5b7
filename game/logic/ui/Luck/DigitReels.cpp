/*
 * Rolls a number on five reels of digit images. run starts a timer whose ticks tell turn how many
 * reels have stopped: those show their digit, the others a random one. After the last needed reel,
 * stop sets them all and the caller's handler runs.
 */
#include "game/logic/ui/Luck/DigitReels.h"

#include "engine/Engine.h"

DigitReels::DigitReels(std::string name) : Control(std::move(name)) {
  for (int reel = 0; reel < REELS; ++reel) {
    add<Control>("reel" + std::to_string(reel + 1)).addDraw(Draw::Kind::WidgetImage);
    show(reel, 0);
  }
}

void DigitReels::placed() {
  const float wide = w() / REELS;
  for (int reel = 0; reel < REELS; ++reel) {
    Control& control = *children()[size_t(reel)];
    // Reel 0 holds the ones and stands on the right: at a width of 500 it lies at 400, and reel 4
    // at 0.
    control.setPos(wide * float(REELS - 1 - reel), 0);
    control.setSize(wide, h());
  }
}

void DigitReels::show(int reel, int digit) { children()[size_t(reel)]->setImage("zcm_shuZi" + std::to_string(digit)); }

void DigitReels::turn(int stopped) {
  int64_t rest = number_;
  // For 472 with two stopped, reels 0 and 1 show 2 and 7. The cast keeps both choices unsigned.
  for (int reel = 0; reel < REELS; ++reel, rest /= 10)
    show(reel, int((reel < stopped ? uint64_t(rest) : Engine::current().random()) % 10));
}

void DigitReels::run(int64_t number, Handler<> ended) {
  number_ = number;
  int needed = 1;
  // 472 leaves 47, then 4, so three reels are needed; 0 needs one, and more than five are not
  // counted.
  for (int64_t rest = number / 10; rest && needed < REELS; rest /= 10) ++needed;
  timer_.start(0, {[this, needed, ended, elapsed = 0.](double milliseconds) mutable {
                 elapsed += milliseconds;
                 const int stopped = int(elapsed / STEP_MS);
                 // The last needed reel rests for a step before the end: 472 is over after four
                 // seconds.
                 if (stopped <= needed) return turn(stopped);
                 // Copied first, because stop ends the timer that runs this very function and
                 // holds its captures.
                 const Handler<> then = ended;
                 stop();
                 then();
               }});
}

void DigitReels::stop() {
  // Asked before the timer stops, as isRunning goes by it.
  if (isRunning()) turn(REELS);
  timer_.stop();
}
