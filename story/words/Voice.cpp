// Words for a finger that stays on a control, and for what the player says meanwhile.

#include "engine/device/Voice.h"

#include <cmath>

#include "engine/device/Device.h"
#include "engine/gui/Gui.h"
#include "story/Word.h"

namespace {

using namespace engine;
using story::Line;
using story::Player;

constexpr double UNTIL_IT_IS_HELD = 0.7;

// A hum of that many seconds.
std::string hum(double seconds) {
  std::vector<int16_t> samples(size_t(seconds * VOICE_RATE));
  for (size_t i = 0; i < samples.size(); ++i) samples[i] = int16_t(6000 * std::sin(double(i) * 0.07));
  return packVoice(samples);
}

const story::Word WORDS[] = {
    {"says", [](Player& p, Line& l) { p.engine.device.speech = hum(l.number()); }},
    {"keep",
     [](Player& p, Line& l) {
       const Control& control = p.control(l.word());
       p.finger = control.toScreen({control.w() / 2, control.h() / 2});
       p.engine.gui.press(p.finger);
       p.wait(UNTIL_IT_IS_HELD);
     }},
    {"slide",
     [](Player& p, Line& l) {
       p.finger.y += float(l.number());
       p.engine.gui.move(p.finger);
       p.wait(0.1);
     }},
    {"lift",
     [](Player& p, Line&) {
       p.engine.gui.release(p.finger);
       p.wait(0.1);
     }},
};

}  // namespace
