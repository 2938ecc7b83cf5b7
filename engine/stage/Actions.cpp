/*
 * Describes each action as a row of a table: its length, its look, and a function that turns the
 * part of it that has passed, 0 to 1, into a pose. These functions keep no state, so the same part
 * gives the same pose. All but the fall end as they began, so another action can follow without a
 * jump.
 */
#include "engine/stage/Actions.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr float PI = float(M_PI);

// A full swing: 0, then 1 at a quarter, -1 at three quarters, and 0 again.
float wave(float part) { return std::sin(part * 2 * PI); }
// Up and back once, highest at the half; outside 0 to 1 it rests at 0.
float hump(float part) { return std::sin(std::clamp(part, 0.f, 1.f) * PI); }
// How far a movement has come that lasts from one part of the action to another.
float progress(float part, float from, float to) { return std::clamp((part - from) / (to - from), 0.f, 1.f); }

Pose idle(float part) { return {.stretch = 1 + 0.02f * wave(part)}; }
Pose run(float part) { return {2 * wave(part), -6 * std::abs(wave(part)), 3 * wave(part)}; }

// Leans back, then throws itself at the foe.
Pose attack(float part) {
  // Leaning back is strongest at 0.175 and the throw at 0.65; they overlap from 0.3 to 0.35, so
  // the figure does not stop between them.
  const float back = hump(progress(part, 0, 0.35f)), forth = hump(progress(part, 0.3f, 1));
  return {30 * forth - 8 * back, -6 * forth, 16 * forth - 12 * back};
}

Pose shoot(float part) {
  const float recoil = hump(progress(part, 0.4f, 0.8f));
  return {-7 * recoil, 0, -8 * recoil};
}

Pose cast(float part) {
  const float up = hump(part);
  return {0, -12 * up, 0, 1 + 0.05f * up};
}

Pose hit(float part) {
  const float blow = hump(part);
  return {-12 * blow, 0, -12 * blow, 1, {255, uint8_t(255 - 80 * blow), uint8_t(255 - 80 * blow), 255}};
}

// On its back, and a little faded, it stays.
Pose fall(float part) {
  // Squared, so it begins slowly: at half the time it has turned 21.5 of the 86 degrees.
  const float down = part * part;
  return {34 * down, -8 * down, -86 * down, 1, {255, 255, 255, uint8_t(255 - 90 * down)}};
}

Pose cheer(float part) { return {0, -16 * std::abs(wave(part)), 5 * wave(part * 2)}; }

// "idle" must stay first, since actionNamed() falls back to the first row.
constexpr Action ACTIONS[] = {
    {"idle", 1.6f, "", idle},       {"run", 0.5f, "", run},          {"attack", 0.6f, "_act", attack},
    {"shoot", 0.6f, "_act", shoot}, {"cast", 0.8f, "_act", cast},    {"hit", 0.35f, "_hurt", hit},
    {"fall", 0.7f, "_hurt", fall},  {"cheer", 0.9f, "_glad", cheer},
};

}  // namespace

const Action& actionNamed(std::string_view name) {
  const auto found = std::ranges::find(ACTIONS, name, &Action::name);
  return found == std::end(ACTIONS) ? ACTIONS[0] : *found;
}

}  // namespace engine
