/*
 * Builds sounds sample by sample in one buffer, then gives them an echo and a bounded loudness.
 * Tones, glides and noise each hand `add` a function that yields the next sample. It is called
 * once for each sample, in order, and carries its own phase and time, while `add` mixes the
 * results into what is there. `take` has to come last, and once: it moves the buffer out of the
 * recording.
 */
#include "art/sounds/Band.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace art {
namespace {

constexpr float RATE = engine::SAMPLES_A_SECOND, TURN = float(2 * M_PI);

// Four partials that only have to be turned on from one sample to the next, and fade as they turn.
struct Partials {
  void begin(int i, float hertz, float loudness, float fade) {
    x[i] = 0;
    y[i] = loudness;
    // Cosine and sine of the turn made in one sample, already shrunk by the fade, so `next` gets
    // by with multiplications. Starting at x = 0 avoids a click.
    c[i] = fade * std::cos(TURN * hertz / RATE);
    s[i] = fade * std::sin(TURN * hertz / RATE);
  }
  float next() {
    for (int i = 0; i < 4; ++i) {
      const float was = x[i];
      x[i] = c[i] * was + s[i] * y[i];
      y[i] = c[i] * y[i] - s[i] * was;
    }
    return x[0] + x[1] + x[2] + x[3];
  }
  float x[4], y[4], c[4], s[4];
};

float hertz(float key) { return 440 * std::exp2((key - 69) / 12); }

}  // namespace

Recording::Recording(float seconds, Kind kind) : samples_(size_t(seconds * RATE)), kind_(kind) {}

template <class Wave>
void Recording::add(float at, float length, Wave wave) {
  size_t place = size_t(at * RATE);
  for (int left = int(length * RATE); left > 0; --left, ++place) {
    // A loop goes on at its beginning. Only one length is taken off, so `at` must lie less than a
    // whole length beyond the end.
    if (place >= samples_.size()) {
      if (kind_ == Kind::Once) return;
      place -= samples_.size();
    }
    samples_[place] += wave();
  }
}

void Recording::tone(const Instrument& instrument, float at, float length, float key, float loudness) {
  constexpr float RELEASE = 0.08f;
  // What is not held ignores `length` and rings for four fades, when about 2% is left: 1.68
  // seconds for the KALIMBA.
  const float ring = instrument.held ? length + RELEASE : instrument.fade * 4;
  const float fade = std::exp(-1 / (instrument.fade * RATE));
  Partials partials;
  for (int i = 0; i < 4; ++i)
    partials.begin(i, hertz(key) * float(i + 1), instrument.partials[i] * loudness,
                   instrument.held ? fade : std::pow(fade, float(i + 1)));
  float now = 0;
  add(at, ring, [&] {
    now += 1 / RATE;
    return partials.next() * std::min(now / instrument.attack, 1.f) * std::min((ring - now) / RELEASE, 1.f);
  });
}

void Recording::slide(float at, float length, float fromHertz, float toHertz, float loudness) {
  float time = 0, turned = 0;
  add(at, length, [&] {
    const float part = std::exchange(time, time + 1 / RATE) / length;
    // Adding up turns lets the pitch glide without jumps. It moves by equal ratios: from 121 to 55
    // Hz it is at about 82 halfway. Both have to be above zero.
    turned += fromHertz * std::pow(toHertz / fromHertz, part) / RATE;
    return std::sin(TURN * turned) * std::min({part * 20, 1.f, (1 - part) * 2}) * loudness;
  });
}

// Noise, heard through two slow ears whose difference leaves a band of it.
void Recording::rush(float at, float length, float lowHertz, float highHertz, float loudness) {
  float time = 0, quick = 0, slow = 0;
  unsigned noise = 22222;
  add(at, length, [&] {
    const float part = std::exchange(time, time + 1 / RATE) / length;
    noise = noise * 1664525 + 1013904223;
    const float pitch = lowHertz * std::pow(highHertz / lowHertz, part), ear = std::min(TURN * pitch / RATE, 1.f);
    quick += ear * (float(int(noise)) / 2147483648.f - quick);
    slow += ear * 0.5f * (quick - slow);
    return (quick - slow) * std::min(part * 8, 1.f) * (1 - part) * loudness * 3;
  });
}

void Recording::strike(float at, float length, float hertz, float loudness) {
  slide(at, length, hertz * 2.2f, hertz, loudness);
  rush(at, length * 0.3f, hertz * 12, hertz * 4, loudness * 0.4f);
}

// The recording with its echo: three walls of different distance send it back again and again.
engine::Samples Recording::take(float room) {
  constexpr size_t WALLS[] = {1423, 2011, 2963};
  const engine::Samples dry = samples_;
  const size_t all = samples_.size();
  for (const size_t wall : WALLS) {
    engine::Samples echo(all);
    // The second time round begins with the echo left by the first, so the seam of the loop is not
    // heard.
    const size_t end = kind_ == Kind::Loop ? 2 * all : all;  // a loop has sounded before
    for (size_t i = wall; i < end; ++i) {
      const size_t from = (i - wall) % all;
      echo[i % all] = 0.6f * (dry[from] + echo[from]);
    }
    for (size_t i = 0; i < all; ++i) samples_[i] += room * echo[i];
  }
  const size_t end = kind_ == Kind::Once ? std::min(all, size_t(0.05f * RATE)) : 0;
  for (size_t i = 0; i < end; ++i) samples_[all - 1 - i] *= float(i) / float(end);  // it does not break off
  constexpr float LOUDEST = 0.8f;
  // Starting here keeps the factor at 1 or below: a peak of 1.6 is halved, one of 0.3 stays.
  float most = LOUDEST;  // quiet ones stay quiet
  for (const float sample : samples_) most = std::max(most, std::abs(sample));
  for (float& sample : samples_) sample *= LOUDEST / most;
  return std::move(samples_);
}

}  // namespace art
