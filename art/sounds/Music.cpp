// The music of the maps and of the battle.

#include <algorithm>

#include "art/sounds/Band.h"

namespace art {
namespace {

// Scores are written in eighths, with a line between bars: a note or a digit sounds, "-" holds it, "." is a rest.
struct Tune {
  // An eighth lasts 30 / tempo seconds, so at 92 it is about 0.33 and a bar of eight about 2.6.
  float tempo;  // quarters a minute
  const Instrument *voice, *harmony;
  float loudness;                        // of the voice
  std::string_view chords;               // one a bar
  // Each of these needs eight signs. A longer one would run on into the next bar, a shorter one
  // would leave the end of each bar empty.
  std::string_view bass, broken, drums;  // the same in each bar: 1, 3, 5 and 8 are notes of the chord; K S h are drums
  std::string_view melody;
};

// Counting starts at A, but the octave starts at C, hence the 9 and 11 in front of the 0.
constexpr int WHITE[] = {9, 11, 0, 2, 4, 5, 7};  // the keys from A to G, counted from C

struct Chord {
  // The name is a capital from A to G, then perhaps "b", then perhaps "m". "Bb" gives 11 - 1 = 10,
  // "Am" gives 9 and minor. Sharps are not read here, so a chord on a black key is written as a
  // flat.
  explicit Chord(std::string_view name) {
    root = WHITE[name.front() - 'A'];
    if (name.ends_with('b') || name.ends_with("bm")) --root;
    minor = name.ends_with('m');
  }
  // Gives half tones above the C that the caller adds. In "Em" the '3' is 4 + 3 = 7, a G; in "E"
  // it is 8, a G sharp. '1' has no case of its own and ends at the root, as does any other sign.
  float key(char step) const {
    switch (step) {
      case '3': return float(root + (minor ? 3 : 4));
      case '5': return float(root + 7);
      case '8': return float(root + 12);
    }
    return float(root);
  }
  int root;
  bool minor;
};

float keyOf(std::string_view note) {  // "f#5"
  // The last sign is the octave, one digit. "a4" gives 9 + 12 * 5 = 69, the 440 Hz of the
  // recording, and "f#5" gives 5 + 1 + 72 = 78. Flats are not known here: the B flat of the chords
  // is written "a#" in a melody.
  return float(WHITE[note.front() - 'a'] + (note[1] == '#' ? 1 : 0) + 12 * (note.back() - '0' + 1));
}

// The words are views into `text`, so they are valid only as long as the score itself. Bar lines
// are dropped, which means that they take no time and serve the reader alone.
std::vector<std::string_view> words(std::string_view text) {
  std::vector<std::string_view> all;
  while (!text.empty()) {
    const std::string_view word = text.substr(0, text.find(' '));
    if (!word.empty() && word != "|") all.push_back(word);
    // The last word has no space behind it, so the step is limited to what is left.
    text.remove_prefix(std::min(text.size(), word.size() + 1));
  }
  return all;
}

// Calls `sound` with each note of a score, the eighth at which it begins, and for how many it is held.
template <class Sound>
void read(std::string_view score, Sound sound) {
  const auto signs = words(score);
  for (size_t i = 0; i < signs.size(); ++i) {
    // The places of rests and holds still count, since the time of a note is its index. A hold
    // that follows a rest stays silent.
    if (signs[i] == "-" || signs[i] == ".") continue;
    // "c6 - -" is held for 3 eighths. As the bar lines are gone, a note can be held into the next
    // bar.
    size_t end = i + 1;
    while (end < signs.size() && signs[end] == "-") ++end;
    sound(signs[i], float(i), float(end - i));
  }
}

engine::Samples play(const Tune& tune) {
  const auto chords = words(tune.chords);
  const float eighth = 30 / tune.tempo, bar = 8 * eighth;
  // The chords alone decide how long the piece is. The melody is not checked against them: it
  // needs eight signs for each chord, and what goes beyond the end is wrapped round to the
  // beginning.
  Recording song(bar * float(chords.size()), Recording::Kind::Loop);
  read(tune.melody, [&](std::string_view note, float at, float length) {
    // The missing 6% sets notes apart on voices that are held. Those that ring out do not use the
    // length.
    song.tone(*tune.voice, at * eighth, length * eighth * 0.94f, keyOf(note), tune.loudness);
  });
  for (size_t i = 0; i < chords.size(); ++i) {
    const Chord chord(chords[i]);
    const float begin = float(i) * bar;
    // A quiet chord lies under the whole bar. With 48 added it sits an octave above the bass,
    // which adds 36, and an octave below the broken chord, which adds 60.
    for (const char step : {'1', '3', '5'}) song.tone(STRINGS, begin, bar * 0.96f, 48 + chord.key(step), 0.035f);
    read(tune.bass, [&](std::string_view step, float at, float length) {
      song.tone(BASS, begin + at * eighth, length * eighth, 36 + chord.key(step[0]), 0.2f);
    });
    read(tune.broken, [&](std::string_view step, float at, float length) {
      song.tone(*tune.harmony, begin + at * eighth, length * eighth, 60 + chord.key(step[0]), 0.07f);
    });
    // A stroke has its own length, so holding it with "-" changes nothing. Signs other than these
    // three are silent.
    read(tune.drums, [&](std::string_view drum, float at, float) {
      const float when = begin + at * eighth;
      if (drum == "K") song.strike(when, 0.22f, 55, 0.34f);
      if (drum == "S") song.rush(when, 0.16f, 2600, 1500, 0.2f);
      if (drum == "h") song.rush(when, 0.05f, 8000, 7000, 0.1f);
    });
  }
  return song.take();
}

// A morning in the meadow.
engine::Samples town() {
  // The last bar rests for two eighths and then climbs back towards the first note, so it serves
  // as an upbeat when the loop begins again.
  return play({.tempo = 92,
               .voice = &KALIMBA,
               .harmony = &HARP,
               .loudness = 0.2f,
               .chords = "C Am F G C Em F G Am Em F C Dm G C C",
               .bass = "1 - - - 5 - - -",
               .broken = "1 3 5 8 5 3 5 3",
               .drums = "",
               .melody = "e5 - g5 - c6 - b5 g5 | a5 - - g5 e5 - - - | f5 - a5 - c6 - a5 f5 | g5 - - a5 g5 - - - | "
                         "e5 - g5 - c6 - d6 c6 | b5 - - g5 e5 - - - | a5 - c6 - a5 - g5 f5 | d5 - - e5 d5 - - . | "
                         "c6 - b5 a5 e5 - a5 - | b5 - a5 g5 e5 - - - | a5 - g5 f5 c5 - f5 - | e5 - - g5 e5 - - - | "
                         "f5 - a5 - d6 - c6 a5 | b5 - - a5 g5 - f5 d5 | e5 - d5 - c5 - - - | . . g5 - e5 - g5 -"});
}

engine::Samples battle() {
  // The piece ends on E major, whose G sharp pulls back to the A minor of the first bar, so the
  // loop closes by itself.
  return play({.tempo = 138,
               .voice = &HORN,
               .harmony = &HARP,
               .loudness = 0.13f,
               .chords = "Am Am F G Am Am F E Dm Am Dm E F G Am E",
               .bass = "1 1 8 1 1 8 1 5",
               .broken = "1 5 3 5 8 5 3 5",
               .drums = "K h h K S h K h",
               .melody = "a5 . a5 b5 c6 - b5 a5 | e5 . e5 . a5 - - . | a5 . a5 b5 c6 - d6 c6 | b5 - g5 - d5 - - . | "
                         "a5 . a5 b5 c6 - e6 - | e6 d6 b5 c6 a5 - - . | f5 - a5 - c6 - a5 - | b5 - g#5 - e5 - - . | "
                         "d6 - . d6 f6 - e6 d6 | c6 - . c6 e6 - - . | d6 c6 a5 - f5 - a5 - | g#5 - b5 - e6 - - . | "
                         "c6 - a5 - f5 - a5 c6 | d6 - b5 - g5 - b5 d6 | e6 - c6 - a5 - - . | e5 - g#5 - b5 - - ."});
}

// Fog, ruins and the world of chaos.
engine::Samples wild() {
  // One stroke a bar and a broken chord with a rest after each note leave much room. At this tempo
  // a bar lasts about 3.2 seconds.
  return play({.tempo = 76,
               .voice = &FLUTE,
               .harmony = &KALIMBA,
               .loudness = 0.12f,
               .chords = "Dm Dm Bb C Dm Gm Bb A F C Dm Am Bb F Gm A",
               .bass = "1 - - - - - 5 -",
               .broken = "1 . 5 . 3 . 8 .",
               .drums = "K . . . . . . .",
               .melody = "a5 - - - d6 - c6 a5 | a5 - - - - - . . | f5 - - - a#5 - a5 - | g5 - - - e5 - - . | "
                         "a5 - - - f6 - e6 d6 | d6 - - - a#5 - - - | a#5 - - g5 f5 - d5 - | e5 - - - c#5 - - . | "
                         "c6 - - a5 f5 - a5 - | g5 - - - e5 - - . | f5 - a5 - d6 - - - | c6 - - - a5 - - . | "
                         "d6 - - c6 a#5 - f5 - | a5 - - - c6 - - . | a#5 - a5 - g5 - d5 - | e5 - - - a5 - - ."});
}

// Legions march.
engine::Samples war() {
  // The harmony is held here, so the "-" in `broken` counts: each note lasts two eighths and joins
  // the next.
  return play({.tempo = 112,
               .voice = &HORN,
               .harmony = &STRINGS,
               .loudness = 0.14f,
               .chords = "Em Em C D Em G Am B Em C G D Am Em B Em",
               .bass = "1 . 1 . 5 . 5 .",
               .broken = "1 - 5 - 8 - 5 -",
               .drums = "K . S S K . S .",
               .melody = "e5 - - e5 g5 - b5 - | b5 - - a5 g5 - - . | c6 - - b5 g5 - e5 - | f#5 - - g5 a5 - - . | "
                         "b5 - - b5 e6 - d6 - | d6 - - b5 g5 - - . | c6 - b5 a5 e5 - a5 - | b5 - - - f#5 - - . | "
                         "g5 - - g5 b5 - e6 - | e6 - - d6 c6 - - . | d6 - b5 - g5 - b5 - | a5 - - - f#5 - - . | "
                         "e5 - a5 - c6 - b5 a5 | g5 - b5 - e6 - - - | d#6 - b5 - f#5 - b5 - | e5 - - - - - - ."});
}

// Hooves and dust.
engine::Samples race() {
  // The bass has the even places and the harmony the odd ones, so together they sound on each
  // eighth. A change to one pattern has to fit the other.
  return play({.tempo = 152,
               .voice = &HARP,
               .harmony = &KALIMBA,
               .loudness = 0.2f,
               .chords = "F C Dm Bb F C Bb C Dm Am Bb F Gm C F F",
               .bass = "1 . 5 . 1 . 5 .",
               .broken = ". 3 . 5 . 3 . 5",
               .drums = "K h S h K h S h",
               .melody =
                   "c5 f5 a5 f5 c6 - a5 f5 | g5 - e5 g5 c6 - - . | a5 f5 d5 f5 a5 - d6 - | d6 c6 a#5 a5 f5 - - . | "
                   "c5 f5 a5 f5 c6 - a5 c6 | e6 - d6 c6 g5 - - . | f5 - a#5 - d6 - a#5 - | c6 - - a#5 g5 - e5 . | "
                   "d6 - a5 d6 f6 - d6 - | e6 - c6 - a5 - - . | d6 c6 a#5 a5 f5 - a#5 - | c6 - a5 - f5 - - . | "
                   "g5 a#5 d6 a#5 g5 - a#5 - | c6 - a#5 g5 e5 - g5 - | a5 - f5 - c5 - f5 - | f5 - - . c5 . c5 ."});
}

// Snow, and somebody rings.
engine::Samples winter() {
  // A bell rings for 4 * 0.8 = 3.2 seconds, longer than the bar of about 2.3. The notes run into
  // one another, and the last ones sound on over the beginning of the loop.
  return play({.tempo = 104,
               .voice = &BELL,
               .harmony = &KALIMBA,
               .loudness = 0.15f,
               .chords = "G C G D G C D G Em C Am D G C D G",
               .bass = "1 - - - 5 - - -",
               .broken = "1 3 5 3 8 3 5 3",
               .drums = "h . h . h . h .",
               .melody = "d5 - g5 - b5 - g5 - | c6 - b5 a5 g5 - e5 - | d5 - g5 - b5 - d6 - | a5 - - b5 a5 - - - | "
                         "d5 - g5 - b5 - g5 - | e6 - d6 c6 g5 - c6 - | a5 - b5 - d6 - a5 - | g5 - - - - - - . | "
                         "b5 - b5 - g5 - e5 - | c6 - c6 - g5 - e5 - | a5 - a5 b5 c6 - a5 - | d6 - c6 b5 a5 - - . | "
                         "b5 - g5 - d6 - b5 - | c6 - e6 - g6 - e6 - | d6 - c6 - a5 - f#5 - | g5 - - - - - - ."});
}

// Nothing else here refers to the tunes: they are handed on by the constructor of this object,
// before `main` makes use of them. A new tune needs its entry in this list, under the name by
// which it is to be known.
const engine::RegisterSounds MUSIC{{"town", town}, {"battle", battle}, {"wild", wild},
                                   {"war", war},   {"race", race},     {"J1", winter}};

}  // namespace
}  // namespace art
