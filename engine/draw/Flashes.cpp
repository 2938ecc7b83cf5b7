#include "engine/draw/Flashes.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// What counts as a flash is agreed for films and web pages: such a change of light, unless both looks are bright, or of
// a strong red, at once on a quarter of the display.
constexpr float LIGHT = 0.1f, BRIGHT = 0.8f, RED = 1 / 16.f, STRONG_RED = 0.8f;
constexpr double AT_ONCE = 0.1;  // what scrolls by lights up here and goes dark there

constexpr int ACROSS = 20, DOWN = 30;  // spots
constexpr int SAMPLES = 2;             // of each, in both directions
constexpr float SPOT = 32;             // design units
constexpr int MOST_SPOTS = ACROSS * DOWN / 4, MOST_SCROLLING = ACROSS * DOWN / 2;

// The light that a display gives for a channel's value.
const std::array<float, 256>& lights() {
  static const std::array<float, 256> table = [] {
    std::array<float, 256> made{};
    for (size_t i = 0; i < made.size(); ++i) {
      const float value = float(i) / 255;
      made[i] = value <= 0.04045f ? value / 12.92f : std::pow((value + 0.055f) / 1.055f, 2.4f);
    }
    return made;
  }();
  return table;
}

}  // namespace

void Flashes::Swing::goTo(float value, float least, double now) {
  if ((rises_ ? end_ - value : value - end_) >= least && std::min(end_, value) < BRIGHT) {
    rises_ = !rises_;
    last_ = (last_ + 1) % turns_.size();
    turns_[last_] = now;
    end_ = value;
  } else if ((value > end_) == rises_) {
    end_ = value;
  }
}

bool Flashes::Swing::isTooMuch(double now) const {
  const double first = turns_[(last_ + 1) % turns_.size()];
  return now - turns_[last_] < AT_ONCE && turns_[last_] - first < 1;
}

bool Flashes::allow(const DrawList& frame, const Pictures& pictures, double now, bool scrolls) {
  constexpr int W = ACROSS * SAMPLES, H = DOWN * SAMPLES;
  small_.draw({{frame, SAMPLES / SPOT}}, pictures, W, H);
  struct Look {
    float light = 0, red = 0;
  };
  std::array<Look, ACROSS * DOWN> looks;
  for (int y = 0; y < H; ++y)
    for (int x = 0; x < W; ++x) {
      const uint32_t pixel = small_.bitmap().at(x, y);
      const float r = lights()[pixel & 0xFF], g = lights()[pixel >> 8 & 0xFF], b = lights()[pixel >> 16 & 0xFF];
      Look& spot = looks[size_t(y / SAMPLES) * ACROSS + x / SAMPLES];
      spot.light += (0.2126f * r + 0.7152f * g + 0.0722f * b) / (SAMPLES * SAMPLES);
      if (r >= STRONG_RED * (r + g + b)) spot.red += (r - g - b) / (SAMPLES * SAMPLES);
    }

  std::vector<Spot> spots = spots_;
  spots.resize(looks.size());
  std::array<int, 2> lighter{}, redder{};  // how many spots flash too often: those that go down, and up
  for (size_t i = 0; i < spots.size(); ++i) {
    auto& [light, red] = spots[i];
    light.goTo(looks[i].light, LIGHT, now);
    red.goTo(looks[i].red, RED, now);
    lighter[light.rises()] += light.isTooMuch(now);
    redder[red.rises()] += red.isTooMuch(now);
  }
  const int most = std::max({lighter[0], lighter[1], redder[0], redder[1]});
  if (most >= (scrolls ? MOST_SCROLLING : MOST_SPOTS)) return false;
  spots_ = std::move(spots);
  return true;
}

}  // namespace engine
