// The words that pictures bear. What lies beneath a word is a motif like any other; a bare one has none.

#include <memory>

#include "art/Palette.h"

namespace art {
namespace {

// The letters of a text, as large as they fit in there, in the middle.
Shape lettering(const Sketch& s, std::string_view text, Rect within, float around) {
  const auto letters = std::make_shared<Bitmap>(s.letters(text, {within.w, within.h}, around));
  const float left = std::round(within.x + (within.w - float(letters->w)) / 2),
              top = std::round(within.y + (within.h - float(letters->h)) / 2);
  return [=](Point p) {
    const int x = int(std::floor(p.x - left)), y = int(std::floor(p.y - top));
    const bool isInside = x >= 0 && y >= 0 && x < letters->w && y < letters->h;
    return 0.5f - (isInside ? float(letters->at(x, y) >> 24) / 255 : 0);
  };
}

struct Style {
  Fill fill;
  Colour edge;
};
const Style GOLDEN{{Colour{255, 250, 214, 255}, Colour{250, 190, 70, 255}}, {84, 40, 8, 255}},
    FIERY{{Colour{255, 246, 150, 255}, Colour{255, 96, 20, 255}}, {120, 14, 8, 255}},
    COOL{{Colour{240, 250, 255, 255}, Colour{130, 190, 250, 255}}, {14, 34, 84, 255}},
    PLAIN{Colour{255, 255, 255, 255}, {50, 30, 16, 255}};

void write(const Sketch& s, const Style& style, std::string_view text, Rect within) {
  const float around = std::max(1.f, std::round(within.h * 0.05f));
  const Rect inner{within.x + around, within.y + around, within.w - 2 * around, within.h - 2 * around};
  s.paint.fill(lettering(s, text, inner, around), style.edge);
  s.paint.fill(lettering(s, text, inner, 0), style.fill, inner);
}

// Across the picture, or at its foot where a motif needs the room above.
template <const Style& style>
void word(const Sketch& s) {
  const bool isWide = s.h < s.w * 0.7f || s.says("bare");
  write(s, style, s.word,
        isWide ? s.inset(s.h * (s.says("bare") ? 0.06f : 0.17f)) : Rect{0, s.h * 0.64f, s.w, s.h * 0.36f});
}
// A skill's name, with room for the splash around it.
void skill(const Sketch& s) { write(s, PLAIN, s.word, {s.w * 0.12f, s.h * 0.3f, s.w * 0.76f, s.h * 0.4f}); }
// A cry that flies out of the clash.
void cry(const Sketch& s) {
  const float size = std::min(1.f, 0.4f + 0.15f * float(s.name.back() - '0')), wide = s.w * 0.8f * size;
  write(s, GOLDEN, s.word, {(s.w - wide) / 2, s.h * (0.5f - 0.16f * size), wide, s.h * 0.32f * size});
}

// A word at the left. The window itself writes what follows.
void before(const Sketch& s) { write(s, GOLDEN, s.word, {s.h * 0.3f, s.h * 0.22f, s.w * 0.34f, s.h * 0.56f}); }

void badge(const Sketch& s) {
  s.paint.fill(box(s.inset(0.5f), s.h * 0.3f), {Colour{150, 36, 40, 235}, Colour{84, 12, 30, 235}});
  s.paint.fill(outline(box(s.inset(0.5f), s.h * 0.3f), 1.5f), {GOLD, DEEP_GOLD});
  write(s, GOLDEN, "VIP" + s.name.substr(3), s.inset(s.h * 0.08f));
}

// A thing above its word.
constexpr float FOOT = 26;
float footOf(const Sketch& s) { return s.h * 0.94f - FOOT; }
void withItsWord(const Sketch& s) {
  Sketch thing = s;
  thing.centre.y = footOf(s) / 2 + 2;
  thing.unit = footOf(s) * 0.46f;
  thing.words.erase(0, thing.words.find(' ') + 1);
  thing.show(thing.words);
}
void foot(const Sketch& s) { write(s, PLAIN, s.word, {s.w * 0.05f, footOf(s), s.w * 0.9f, FOOT}); }

void nothing(const Sketch&) {}

const RegisterMotifs GROUNDS{{"bare", nothing}, {"<withitsword ", withItsWord}, {"<vip", badge}};
const RegisterMotifs LETTERS({{"", word<PLAIN>},
                              {"gold", word<GOLDEN>},
                              {"fiery", word<FIERY>},
                              {"cool", word<COOL>},
                              {"before", before},
                              {"<withitsword ", foot},
                              {"<bisha", skill},
                              {"fightstart", cry}},
                             "letters");

}  // namespace

void write(const Sketch& s, std::string_view text, Rect within) { write(s, PLAIN, text, within); }

}  // namespace art
