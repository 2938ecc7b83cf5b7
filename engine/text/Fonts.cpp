/*
 * Turns font names into fonts, and texts into sprites or into a bitmap. For the screen, line() has
 * Faces place the letters, and lay() takes the picture of each from a cache over the atlas,
 * drawing it when it is not there. That cache holds for one edition of the faces and one
 * generation of the atlas, and both are checked at each glyph. Words on pictures go through
 * letters() instead, with a second set of faces behind a mutex, since other threads may ask for
 * them.
 */
#include "engine/text/Fonts.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <memory>
#include <mutex>
#include <unordered_map>
#include <utility>

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/text/Faces.h"

namespace engine {
namespace {

constexpr float LINE = 1.25f;                                                 // a line's height in font sizes
constexpr float BASELINE = 0.98f;                                             // from the line's top
constexpr int LONGEST_WORD = 4096;                                            // on a picture, in pixels
constexpr size_t MOST_PIXELS = size_t(LONGEST_WORD) * Faces::LARGEST_LETTER;  // of its letters

std::optional<Along> along(char sign) {
  if (sign == 'l' || sign == 't') return Along::Start;
  if (sign == 'c') return Along::Centre;
  if (sign == 'r' || sign == 'b') return Along::End;
  return {};
}

// A number belongs to the word that it stands in or behind: "stroke_2", "stroke2", "Y10", "Y_4". The first one, behind
// the family, is the size.
Font fontFrom(const std::string& name) {
  Font font;
  font.name = name;
  float stroke = 0;
  // Where the next number and the next colour go; the words move these on. In
  // "ht_24_red_stroke_2_blue", 24 is the size and red the letters' colour, then "stroke" turns
  // both pointers, so 2 is its width and blue its colour.
  float* number = &font.size;
  Colour* colour = &font.colour;
  std::string_view rest = name;
  while (!rest.empty()) {
    std::string_view word = rest.substr(0, rest.find('_'));
    rest.remove_prefix(std::min(word.size() + 1, rest.size()));
    // For a word of digits alone the search gives npos, and adding 1 wraps it to 0: no letters,
    // all number.
    const size_t letters = word.find_last_not_of("0123456789") + 1;
    const int told = std::atoi(std::string(word.substr(letters)).c_str());
    word = word.substr(0, letters);
    if (word == "stroke") {
      font.stroke = 1;
      number = &stroke;
      colour = &font.strokeColour;
    } else if (word == "x" || word == "y") {
      number = word == "x" ? &font.offset.x : &font.offset.y;
    } else if (word.size() == 2 && along(word[0]) && along(word[1])) {
      font.across = *along(word[0]);
      font.down = *along(word[1]);
    } else if (const auto named = findColour(word)) {
      *colour = *named;
      // A stroke with a colour but no number is 2 wide, one with neither is 1. A number replaces
      // both after the loop.
      if (colour == &font.strokeColour) font.stroke = 2;
    } else if (!word.empty() && word != "ht" && word != OF_SYSTEM) {
      log(LogLevel::Error, "nobody knows " + std::string(word) + " in the font " + name);
    }
    // Comes after the word has been looked at, so that the 10 in "y10" already goes to the offset.
    // A word without a number, or with 0, changes nothing.
    if (told > 0) *number = float(told);
  }
  font.size = std::min(font.size, 200.f);
  if (stroke > 0) font.stroke = std::min(stroke, 10.f);
  return font;
}

bool isWide(char32_t sign) { return sign >= 0x2E80; }  // may be broken anywhere
bool beginsNoRow(char32_t sign) {
  return std::u32string_view(U"，。！？、；：）》」』】…”’").find(sign) != std::u32string_view::npos;
}

// A place in the atlas, and how far the picture begins to the right of the pen and above the
// baseline. A region of no width is not painted.
struct Glyph {
  Region region;
  int left = 0, top = 0;
};

}  // namespace

struct Fonts::Impl {
  Pictures& pictures;
  Faces faces;
  std::unordered_map<std::string, Font> fonts;
  std::unordered_map<uint64_t, Glyph> glyphs, glyphsBefore;  // the latter on pages that have been emptied
  unsigned facesEdition = 0, generation = 0;                 // whose glyphs those are
  float density = 1;
  // Words on pictures are written by whoever paints them, with faces of their own: the loop waits for nobody.
  std::mutex writing;
  std::unique_ptr<Faces> forPictures;

  explicit Impl(Pictures& p) : pictures(p) {}

  // While `writing` is locked.
  Faces& pictureFaces() {
    // Made on first use from the bytes that the loop's faces hold. Fonts::open() throws them away,
    // so the next call takes up the new file.
    if (!forPictures) {
      forPictures = std::make_unique<Faces>();
      forPictures->open(faces.file(), faces.bytes());
    }
    return *forPictures;
  }

  // The size of a line that fills the room.
  float sizeFor(std::string_view text, Size room) {
    constexpr float SAMPLE = 40, SMALLEST = 8;
    const std::lock_guard lock(writing);
    const float width = pictureFaces().shape({.size = SAMPLE}, text).width;
    // If the text is 100 wide at size 40, a room of 50 by 30 gives 20, and one of 200 by 30 gives
    // 30, where the height decides. The 1 avoids a division by zero for an empty text.
    return std::max(std::floor(std::min(room.h, SAMPLE * room.w / std::max(width, 1.f))), SMALLEST);
  }

  // The picture of a glyph, or of the stroke around it.
  const Glyph& glyph(const Faces::Placed& placed, int pixels, int stroke) {
    // In another font file the same glyph number may be another letter, so neither map can be used
    // any longer.
    if (becomes(facesEdition, faces.edition())) {
      glyphs.clear();
      glyphsBefore.clear();
    }
    if (generation != pictures.generation()) followPictures();
    // The glyph has the lowest 24 bits, the size the next 16, the stroke 8 and the face the rest.
    // A field that outgrew its bits would run into its neighbour.
    const uint64_t key = placed.face << 48 | uint64_t(stroke) << 40 | uint64_t(pixels) << 24 | placed.glyph;
    if (const auto known = glyphs.find(key); known != glyphs.end()) return known->second;
    Glyph made;
    if (const auto before = glyphsBefore.find(key); before != glyphsBefore.end()) {
      made = before->second;
      made.region = pictures.moved(made.region, generation - 1);
    }
    // New to the cache, or not to be had from the emptied pages.
    if (made.region.w == 0) {
      const Faces::Letter letter = faces.draw(placed, pixels, float(stroke) * density);
      made = {pictures.add(letter.bitmap), letter.left, letter.top};
    }
    // This must come before the glyph is stored, or it would be put among those of the former
    // generation.
    if (generation != pictures.generation()) followPictures();  // the atlas was emptied to make room for it
    return glyphs[key] = made;
  }
  void followPictures() {
    glyphsBefore = std::exchange(glyphs, {});
    // Regions can be followed over one step: from generation 5 to 6 the glyphs are kept as the
    // former ones, from 5 to 7 they are dropped.
    if (pictures.generation() != generation + 1) glyphsBefore.clear();
    generation = pictures.generation();
  }

  void lay(std::vector<Sprite>& to, const Faces::Shaped& text, const Font& font, Point at, Colour colour, int stroke) {
    // Positions are rounded in pixels of the display and then divided back, so that pictures fall
    // on whole pixels: at density 1.5, 10.3 becomes 15.45, then 15, and is handed on as 10. The
    // baseline is rounded once for the whole line.
    const float baseline = std::round((at.y + font.size * BASELINE) * density);
    for (const Faces::Placed& placed : text.glyphs) {
      const auto& [region, left, top] = glyph(placed, int(font.size * density), stroke);
      if (region.w == 0) continue;
      const float x = std::round((at.x + placed.x) * density) + float(left),
                  y = baseline + std::round(placed.y * density) - float(top);
      to.push_back({{x / density, y / density, float(region.w) / density, float(region.h) / density}, region, colour});
    }
  }
};

Fonts::Fonts(Pictures& pictures) : impl_(new Impl(pictures)) {
  // The size is worked out before letters() begins. Both lock the same mutex, which a thread
  // cannot take twice.
  pictures.letters = [this](std::string_view text, Size room, float stroke) {
    return letters({.size = impl_->sizeFor(text, room), .stroke = stroke}, text);
  };
}
Fonts::~Fonts() = default;

void Fonts::open(const std::string& file) {
  if (file == impl_->faces.file()) return;
  // Another thread may be copying the file's name and bytes in pictureFaces().
  const std::lock_guard lock(impl_->writing);
  impl_->forPictures.reset();
  impl_->faces.open(file, file.empty() ? nullptr : std::make_shared<const std::string>(readFile(file).value_or("")));
}

void Fonts::add(Font font) {
  const std::string key = lowerCase(font.name);
  impl_->fonts.insert_or_assign(key, std::move(font));
}

void Fonts::removeAll() {
  impl_->fonts.clear();
  open("");
}

void Fonts::setDensity(float density) {
  // A glyph's key does not tell the density, though the width of its stroke depends on it.
  if (becomes(impl_->density, density)) impl_->pictures.renew();
}

// A name is read once and then kept under its lower-case form. The reference stays good while
// other fonts come in, until removeAll().
const Font& Fonts::named(std::string_view name) {
  const std::string key = lowerCase(name);
  const auto known = impl_->fonts.find(key);
  return known != impl_->fonts.end() ? known->second : impl_->fonts.emplace(key, fontFrom(key)).first->second;
}

float Fonts::width(const Font& font, std::string_view text) { return impl_->faces.shape(font, text).width; }
float Fonts::lineHeight(const Font& font) { return std::ceil(font.size * LINE); }

void Fonts::line(std::vector<Sprite>& to, const Font& font, std::string_view text, Point at, Colour colour) {
  const Faces::Shaped& shaped = impl_->faces.shape(font, text);
  if (font.stroke > 0) {
    Colour around = font.strokeColour;
    // The stroke fades with the letters, and is laid first so that they cover it.
    around.a = colour.a;
    impl_->lay(to, shaped, font, at, around, int(font.stroke));
  }
  impl_->lay(to, shaped, font, at, colour, 0);
}

void Fonts::title(std::vector<Sprite>& to, const Font& font, std::string_view text, Size area, Colour colour) {
  const float height = lineHeight(font), lines = 1 + float(std::count(text.begin(), text.end(), '\n'));
  float y = startOf(font.down, area.h, height * lines) + font.offset.y;
  while (!text.empty()) {
    const std::string_view one = text.substr(0, text.find('\n'));
    line(to, font, one, {startOf(font.across, area.w, width(font, one)) + font.offset.x, y}, colour);
    // The last line has no line break behind it, hence the min. An empty line between two others
    // still moves y down.
    text.remove_prefix(std::min(one.size() + 1, text.size()));
    y += height;
  }
}

Bitmap Fonts::letters(const Font& font, std::string_view text) {
  const std::lock_guard lock(impl_->writing);
  Faces& faces = impl_->pictureFaces();
  const Faces::Shaped& shaped = faces.shape(font, text);
  std::vector<Faces::Letter> letters;
  int left = 0, right = 0, top = 0, bottom = 0;  // around the baseline's beginning
  size_t pixels = 0;
  for (const Faces::Placed& placed : shaped.glyphs) {
    Faces::Letter& letter = letters.emplace_back(faces.draw(placed, int(font.size), font.stroke));
    letter.left += int(std::lround(placed.x));
    letter.top -= int(std::lround(placed.y));
    left = std::min(left, letter.left);
    right = std::max(right, letter.left + letter.bitmap.w);
    top = std::max(top, letter.top);
    bottom = std::min(bottom, letter.top - letter.bitmap.h);
    pixels += letter.bitmap.pixels.size();
    // Checked after each letter, so that a long text ends early with an empty bitmap, before the
    // whole picture is allocated.
    if (std::max(right - left, top - bottom) > LONGEST_WORD || pixels > MOST_PIXELS) return {};
  }
  Bitmap all{right - left, top - bottom, {}};
  all.pixels.resize(size_t(all.w) * all.h);
  for (const auto& [bitmap, x0, y0] : letters)
    for (int y = 0; y < bitmap.h; ++y)
      for (int x = 0; x < bitmap.w; ++x) {
        uint32_t& pixel = all.at(x0 - left + x, top - y0 + y);
        // The letters are white with their opacity in the top byte, so the greater value is the
        // more opaque one. Where strokes overlap, neither cuts into the other.
        pixel = std::max(pixel, bitmap.at(x, y));
      }
  return all;
}

size_t Fonts::fitting(const Font& font, std::string_view text, float room, bool wholeWords) {
  size_t looked = 256;  // bytes: a long text is not shaped anew for each of its rows
  while (looked < text.size() && impl_->faces.shape(font, firstSigns(text, looked)).width <= room) looked *= 2;
  const Faces::Shaped& shaped = impl_->faces.shape(font, firstSigns(text, looked));
  // The loop stops before the text's end only for a row that is too wide, so here everything fits.
  if (shaped.width <= room) return text.size();
  size_t fits = 0, wordEnd = 0;
  float x = 0;
  char32_t before = 0;
  for (const Faces::Placed& placed : shaped.glyphs) {
    // x is the width of what stands before this glyph. With advances of 10 and a room of 25, the
    // glyphs at 0, 10 and 20 are looked at and the one at 30 ends the loop: two fit. If the first
    // sign is too wide, the result is 0.
    if (x > room) break;
    size_t next = placed.byte;
    const char32_t sign = nextSign(text, next);
    if (placed.byte != fits && !beginsNoRow(sign)) fits = placed.byte;  // marks stay with the sign that they stand on
    // A row may end before or behind a space, and on either side of a wide sign. In "ab cd" the
    // places are 2 and 3.
    if (sign == ' ' || before == ' ' || ((isWide(sign) || isWide(before)) && !beginsNoRow(sign))) wordEnd = placed.byte;
    before = sign;
    x += placed.advance;
  }
  // A word longer than the row has no such place and is broken where the room ends.
  return wholeWords && wordEnd ? wordEnd : fits;
}

}  // namespace engine
