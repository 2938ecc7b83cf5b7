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
    control.setPos(wide * float(REELS - 1 - reel), 0);
    control.setSize(wide, h());
  }
}

void DigitReels::show(int reel, int digit) {
  digits_[reel] = digit;
  children()[size_t(reel)]->setImage("zcm_shuZi" + std::to_string(digit));
}

void DigitReels::run(int64_t number, Handler<> ended) {
  int needed = 1;
  for (int64_t rest = number / 10; rest && needed < REELS; rest /= 10) ++needed;
  timer_.start(0, {[this, number, needed, ended, elapsed = 0.](double milliseconds) mutable {
                 elapsed += milliseconds;
                 const int stopped = int(elapsed / STEP_MS);
                 int64_t rest = number;
                 for (int reel = 0; reel < REELS; ++reel, rest /= 10)
                   if (reel < std::min(stopped, needed))
                     show(reel, int(rest % 10));
                   else
                     show(reel, stopped > needed
                                    ? 0
                                    : int((unsigned(digits_[reel]) + Engine::current().random() % 100 + 1) % 10));
                 if (stopped <= needed) return;
                 const Handler<> then = ended;
                 timer_.stop();
                 then();
               }});
}
