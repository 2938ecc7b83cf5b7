#pragma once

#include "engine/device/Sounds.h"

// What the stand-in sounds are played on.
namespace art {

// Tones of a few partials, each a whole multiple of the pitch. The higher ones fade sooner, as on strings and bars.
struct Instrument {
  float partials[4];
  float attack, fade;  // seconds until it sounds in full, and until a third is left of it
  bool held = false;   // it sounds on for as long as it is played, and then stops; others ring out
};
inline constexpr Instrument KALIMBA{{1, 0.12f, 0.05f, 0.1f}, 0.003f, 0.42f},
    HARP{{1, 0.45f, 0.2f, 0.08f}, 0.004f, 0.6f}, BELL{{1, 0.05f, 0.3f, 0.24f}, 0.002f, 0.8f},
    BASS{{1, 0.5f, 0.12f, 0.04f}, 0.008f, 0.5f}, FLUTE{{1, 0.22f, 0.08f, 0.02f}, 0.05f, 6, true},
    HORN{{1, 0.7f, 0.45f, 0.25f}, 0.03f, 3, true}, STRINGS{{1, 0.5f, 0.3f, 0.16f}, 0.18f, 5, true};

class Recording {
 public:
  enum class Kind { Once, Loop };  // what rings on beyond the end of a loop is heard at its beginning
  explicit Recording(float seconds, Kind kind = Kind::Once);

  // Keys are numbered as on a piano: 69 is the a' of 440 Hz, and 12 more are an octave.
  void tone(const Instrument& instrument, float at, float length, float key, float loudness);
  void slide(float at, float length, float fromHertz, float toHertz, float loudness);  // one pure tone
  void rush(float at, float length, float lowHertz, float highHertz, float loudness);  // of air, from one to the other
  void strike(float at, float length, float hertz, float loudness);                    // dull and short, a drum
  engine::Samples take(float room = 0.25f);                                            // with its echo

 private:
  template <class Wave>
  void add(float at, float length, Wave wave);
  engine::Samples samples_;
  Kind kind_;
};

}  // namespace art
