#include "engine/text/Fonts.h"

#include <fontconfig/fontconfig.h>
#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_STROKER_H
#include FT_GLYPH_H
#include <hb-ft.h>

#include <algorithm>
#include <array>
#include <cctype>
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

namespace engine {
namespace {

// Chinese with the letters of Western Europe in one face, Thai in another, and a third for what players' names bring
// along. Where a system lacks these it gives what comes nearest.
constexpr std::array SYSTEM_FACES = {"Noto Sans CJK SC:bold:lang=zh-cn:scalable=true",
                                     "Noto Sans Thai:bold:lang=th:scalable=true", "Noto Sans:bold:scalable=true"};
constexpr size_t CHINESE = 0, THAI = 1, NAMES = 2, SHIPPED = 3;  // the last one is the file that came with the game
constexpr size_t NOBODY = 4;                                     // has a picture of the sign: it is left out
constexpr float LINE = 1.25f;                                    // a line's height in font sizes
constexpr float BASELINE = 0.98f;                                // from the line's top
constexpr FT_Pos LARGEST_LETTER = 1024;                          // in pixels
constexpr int LONGEST_WORD = 4096;
constexpr size_t MOST_PIXELS = size_t(LONGEST_WORD) * LARGEST_LETTER;  // of a word's letters
constexpr size_t LONGEST_ROW = 8 << 10;                                // bytes; no display is as wide
constexpr unsigned MOST_LETTERS = 8;                                   // that a font may make of one; three are usual
constexpr size_t MOST_SHAPED = 4096;  // texts kept shaped; windows paint the same titles again and again

// Such a font takes the letters of the system alone, whatever file has been opened: "ht_24_cc_system".
constexpr std::string_view SYSTEM = "system";
bool isOfSystem(const Font& font) { return font.name.ends_with(SYSTEM); }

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
  float* number = &font.size;
  Colour* colour = &font.colour;
  std::string_view rest = name;
  while (!rest.empty()) {
    std::string_view word = rest.substr(0, rest.find('_'));
    rest.remove_prefix(std::min(word.size() + 1, rest.size()));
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
      if (colour == &font.strokeColour) font.stroke = 2;
    } else if (!word.empty() && word != "ht" && word != SYSTEM) {
      log(LogLevel::Error, "nobody knows " + std::string(word) + " in the font " + name);
    }
    if (told > 0) *number = float(told);
  }
  font.size = std::min(font.size, 200.f);
  if (stroke > 0) font.stroke = std::min(stroke, 10.f);
  return font;
}

bool isThai(char32_t sign) { return sign >= 0x0E00 && sign < 0x0E80; }
bool isWide(char32_t sign) { return sign >= 0x2E80; }  // may be broken anywhere
bool beginsNoRow(char32_t sign) {
  return std::u32string_view(U"，。！？、；：）》」』】…”’").find(sign) != std::u32string_view::npos;
}

// Many captions have their value right behind them, as "Score:324" and "Luck+7", and need some air there. So do the
// numbers of lines, as in "1.Title".
bool isBeforeValue(std::string_view text, size_t at) {
  if (at == 0 || at + 1 >= text.size()) return false;
  const char before = text[at - 1], next = text[at + 1];
  const auto isOneOf = [](char sign, std::string_view signs) { return signs.find(sign) != signs.npos; };
  const auto isLetter = [](char sign) { return std::isalpha(static_cast<unsigned char>(sign)) != 0; };
  if (text[at] == ':') {  // an hour needs none, nor does the address of a realm
    if (before != ' ' && isLetter(next)) return true;
    const size_t word = text.rfind(' ', at) + 1;
    return !isOneOf(before, "0123456789 ") && !isOneOf(next, " /)") && !isOneOf('.', text.substr(word, at - word));
  }
  if (text[at] == '.') return isOneOf(before, "0123456789") && isLetter(next);
  return next == '(' ? std::isalnum(static_cast<unsigned char>(text[at])) : next == '+' && isLetter(text[at]);
}

FT_Face systemFace(FT_Library library, const char* wanted) {
  using Pattern = std::unique_ptr<FcPattern, decltype(&FcPatternDestroy)>;
  const Pattern pattern(FcNameParse(reinterpret_cast<const FcChar8*>(wanted)), FcPatternDestroy);
  FcConfigSubstitute(nullptr, pattern.get(), FcMatchPattern);
  FcDefaultSubstitute(pattern.get());
  FcResult result;
  const Pattern match(FcFontMatch(nullptr, pattern.get(), &result), FcPatternDestroy);
  FcChar8* file = nullptr;
  int index = 0;
  if (!match || FcPatternGetString(match.get(), FC_FILE, 0, &file) != FcResultMatch) return nullptr;
  FcPatternGetInteger(match.get(), FC_INDEX, 0, &index);
  FT_Face face = nullptr;
  return FT_New_Face(library, reinterpret_cast<const char*>(file), index, &face) == 0 ? face : nullptr;
}

struct Glyph {
  Region region;
  int left = 0, top = 0;
};

struct Letter {
  Bitmap bitmap;
  int left = 0, top = 0;
};

struct Placed {
  size_t face;
  unsigned glyph;
  float x, y, advance;
  size_t byte;  // where its sign begins in the text
};

struct Shaped {
  std::vector<Placed> glyphs;
  float width = 0;
};

}  // namespace

struct Fonts::Impl {
  Pictures& pictures;
  FT_Library library = nullptr;
  FT_Stroker stroker = nullptr;
  std::array<FT_Face, SHIPPED + 1> faces{};
  std::array<hb_font_t*, SHIPPED + 1> shapers{};
  std::string shippedFile;
  std::shared_ptr<const std::string> shippedLetters;  // in memory: whoever writes into that file would end the game
  std::unordered_map<std::string, Font> fonts;
  std::unordered_map<std::string, Shaped> shaped;
  std::unordered_map<uint64_t, Glyph> glyphs, glyphsBefore;  // the latter on pages that have been emptied
  unsigned generation = 0;
  int size = 0;
  float density = 1;
  // Words on pictures are written by whoever paints them, with faces of their own: the loop waits for nobody.
  std::mutex writing;
  std::unique_ptr<Impl> forPictures;

  explicit Impl(Pictures& p, const Impl* other = nullptr) : pictures(p) {
    FT_Init_FreeType(&library);
    FT_Stroker_New(library, &stroker);
    for (size_t i = 0; i < SYSTEM_FACES.size(); ++i) use(i, systemFace(library, SYSTEM_FACES[i]));
    if (!faces[CHINESE]) log(LogLevel::Error, "Fonts: no font file was found");
    if (other) open(other->shippedFile, other->shippedLetters);
  }
  ~Impl() {
    for (hb_font_t* shaper : shapers) hb_font_destroy(shaper);
    for (FT_Face face : faces)
      if (face) FT_Done_Face(face);
    FT_Stroker_Done(stroker);
    FT_Done_FreeType(library);
  }

  Impl& pictureFaces() {
    if (!forPictures) forPictures = std::make_unique<Impl>(pictures, this);
    return *forPictures;
  }

  // The size of a line that fills the room.
  float fitting(std::string_view text, Size room) {
    constexpr float SAMPLE = 40, SMALLEST = 8;
    const std::lock_guard lock(writing);
    const float width = pictureFaces().shape({.size = SAMPLE}, text).width;
    return std::max(std::floor(std::min(room.h, SAMPLE * room.w / std::max(width, 1.f))), SMALLEST);
  }

  void open(const std::string& file, const std::shared_ptr<const std::string>& letters) {
    FT_Face face = nullptr;
    const auto* bytes = letters ? reinterpret_cast<const FT_Byte*>(letters->data()) : nullptr;
    if (bytes && FT_New_Memory_Face(library, bytes, FT_Long(letters->size()), 0, &face))
      log(LogLevel::Error, "Fonts.open " + file);
    use(SHIPPED, face);
    shippedFile = file;
    shippedLetters = letters;
  }

  void setSize(int pixels) {
    if (size == pixels) return;
    size = pixels;
    for (size_t i = 0; i < faces.size(); ++i)
      if (faces[i]) {
        FT_Set_Pixel_Sizes(faces[i], 0, unsigned(pixels));
        hb_ft_font_changed(shapers[i]);
      }
  }

  void use(size_t place, FT_Face face) {
    hb_font_destroy(shapers[place]);
    if (faces[place]) FT_Done_Face(faces[place]);
    faces[place] = face;
    shapers[place] = face ? hb_ft_font_create_referenced(face) : nullptr;
    shaped.clear();
    glyphs.clear();
    glyphsBefore.clear();
    size = 0;
  }

  size_t faceFor(char32_t sign, bool system) const {
    const auto has = [&](size_t face) { return faces[face] && FT_Get_Char_Index(faces[face], sign); };
    if (!system && has(SHIPPED)) return SHIPPED;
    if (isThai(sign) && faces[THAI]) return THAI;
    if (!has(CHINESE) && has(NAMES)) return NAMES;
    return has(CHINESE) || !faces[CHINESE] ? CHINESE : NOBODY;
  }

  const Shaped& shape(const Font& font, std::string_view text) {
    const bool system = isOfSystem(font);
    text = firstSigns(text, LONGEST_ROW);
    std::string key = std::to_string(int(font.size)) + (system ? '!' : ':') + std::string(text);
    if (const auto known = shaped.find(key); known != shaped.end()) return known->second;
    if (shaped.size() >= MOST_SHAPED) shaped.clear();
    setSize(int(font.size));
    Shaped result;
    for (size_t from = 0; from < text.size();) {  // stretches of one face
      size_t to = from, next = from;
      const size_t face = faceFor(nextSign(text, next), system);
      for (to = next; to < text.size(); to = next) {
        const char32_t sign = nextSign(text, next = to);
        if ((sign != ' ' || face == NOBODY) && faceFor(sign, system) != face) break;
      }
      if (!shapeStretch(result, text, from, to, face)) {
        log(LogLevel::Error, "Fonts: " + shippedFile + " makes too many letters of one, and is left out");
        use(face, nullptr);
        return shape(font, text);
      }
      from = to;
    }
    return shaped.emplace(std::move(key), std::move(result)).first->second;
  }

  // False when it would take all time and memory to show what this face makes of a few words.
  bool shapeStretch(Shaped& to, std::string_view text, size_t from, size_t end, size_t face) {
    if (face == NOBODY || !faces[face]) return true;
    hb_buffer_t* buffer = hb_buffer_create();
    hb_buffer_add_utf8(buffer, text.data(), int(text.size()), unsigned(from), int(end - from));
    hb_buffer_guess_segment_properties(buffer);
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    hb_shape(shapers[face], buffer, nullptr, 0);
    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
    const bool isWhole = hb_buffer_allocation_successful(buffer);  // it stops at some hundred thousand letters
    const bool isModest = face != SHIPPED || (isWhole && count <= MOST_LETTERS * (end - from));
    for (unsigned i = 0; isModest && i < count; ++i) {
      // Nor does the next letter move closer there, as a "T" does behind a point.
      const float advance =
          isBeforeValue(text, infos[i].cluster)
              ? float(hb_font_get_glyph_h_advance(shapers[face], infos[i].codepoint)) / 64 + float(size) / 5
              : float(places[i].x_advance) / 64;
      to.glyphs.push_back({face, infos[i].codepoint, to.width + float(places[i].x_offset) / 64,
                           -float(places[i].y_offset) / 64, advance, infos[i].cluster});
      to.width += advance;
    }
    hb_buffer_destroy(buffer);
    return isModest;
  }

  // The picture of a glyph, or of the stroke around it.
  const Glyph& glyph(const Placed& placed, int pixels, int stroke) {
    if (generation != pictures.generation()) followPictures();
    const uint64_t key = placed.face << 48 | uint64_t(stroke) << 40 | uint64_t(pixels) << 24 | placed.glyph;
    if (const auto known = glyphs.find(key); known != glyphs.end()) return known->second;
    Glyph made;
    if (const auto before = glyphsBefore.find(key); before != glyphsBefore.end()) {
      made = before->second;
      made.region = pictures.moved(made.region, generation - 1);
    }
    if (made.region.w == 0) {
      setSize(pixels);
      const Letter letter = draw(stroker, faces[placed.face], placed.glyph, float(stroke) * density);
      made = {pictures.add(letter.bitmap), letter.left, letter.top};
    }
    if (generation != pictures.generation()) followPictures();  // the atlas was emptied to make room for it
    return glyphs[key] = made;
  }
  void followPictures() {
    glyphsBefore = std::exchange(glyphs, {});
    if (pictures.generation() != generation + 1) glyphsBefore.clear();
    generation = pictures.generation();
  }

  // Paints a letter in white, with a stroke of so many pixels.
  static Letter draw(FT_Stroker stroker, FT_Face face, unsigned index, float stroke) {
    FT_Glyph image = nullptr;
    if (FT_Load_Glyph(face, index, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) || FT_Get_Glyph(face->glyph, &image))
      return {};
    if (stroke > 0) {
      FT_Stroker_Set(stroker, FT_Fixed(stroke * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
      FT_Glyph_Stroke(&image, stroker, 1);
    }
    FT_BBox box;
    FT_Glyph_Get_CBox(image, FT_GLYPH_BBOX_PIXELS, &box);
    Letter made;
    if (box.xMax - box.xMin <= LARGEST_LETTER && box.yMax - box.yMin <= LARGEST_LETTER &&
        FT_Glyph_To_Bitmap(&image, FT_RENDER_MODE_NORMAL, nullptr, 1) == 0) {
      const auto* bits = reinterpret_cast<FT_BitmapGlyph>(image);
      made = {{int(bits->bitmap.width), int(bits->bitmap.rows), {}}, bits->left, bits->top};
      made.bitmap.pixels.resize(size_t(made.bitmap.w) * made.bitmap.h);
      for (int y = 0; y < made.bitmap.h; ++y)
        for (int x = 0; x < made.bitmap.w; ++x)
          made.bitmap.at(x, y) = 0x00FFFFFF | uint32_t(bits->bitmap.buffer[y * bits->bitmap.pitch + x]) << 24;
    }
    FT_Done_Glyph(image);
    return made;
  }

  void lay(std::vector<Sprite>& to, const Shaped& text, const Font& font, Point at, Colour colour, int stroke) {
    const float baseline = std::round((at.y + font.size * BASELINE) * density);
    for (const Placed& placed : text.glyphs) {
      const auto& [region, left, top] = glyph(placed, int(font.size * density), stroke);
      if (region.w == 0) continue;
      const float x = std::round((at.x + placed.x) * density) + float(left),
                  y = baseline + std::round(placed.y * density) - float(top);
      to.push_back({{x / density, y / density, float(region.w) / density, float(region.h) / density}, region, colour});
    }
  }
};

Fonts::Fonts(Pictures& pictures) : impl_(new Impl(pictures)) {
  pictures.letters = [this](std::string_view text, Size room, float stroke) {
    return letters({.size = impl_->fitting(text, room), .stroke = stroke}, text);
  };
}
Fonts::~Fonts() = default;

void Fonts::open(const std::string& file) {
  if (file == impl_->shippedFile) return;
  const std::lock_guard lock(impl_->writing);
  impl_->forPictures.reset();
  impl_->open(file, file.empty() ? nullptr : std::make_shared<const std::string>(readFile(file).value_or("")));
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
  if (becomes(impl_->density, density)) impl_->pictures.renew();
}

const Font& Fonts::named(std::string_view name) {
  const std::string key = lowerCase(name);
  const auto known = impl_->fonts.find(key);
  return known != impl_->fonts.end() ? known->second : impl_->fonts.emplace(key, fontFrom(key)).first->second;
}

float Fonts::width(const Font& font, std::string_view text) { return impl_->shape(font, text).width; }
float Fonts::lineHeight(const Font& font) { return std::ceil(font.size * LINE); }

void Fonts::line(std::vector<Sprite>& to, const Font& font, std::string_view text, Point at, Colour colour) {
  const Shaped& shaped = impl_->shape(font, text);
  if (font.stroke > 0) {
    Colour around = font.strokeColour;
    around.a = colour.a;
    impl_->lay(to, shaped, font, at, around, int(font.stroke));
  }
  impl_->lay(to, shaped, font, at, colour, 0);
}

void Fonts::title(std::vector<Sprite>& to, const Font& font, std::string_view text, Size area, Colour colour) {
  const auto start = [](Along how, float room, float taken) {
    return how == Along::Start ? 0 : how == Along::Centre ? (room - taken) / 2 : room - taken;
  };
  const float height = lineHeight(font), lines = 1 + float(std::count(text.begin(), text.end(), '\n'));
  float y = start(font.down, area.h, height * lines) + font.offset.y;
  while (!text.empty()) {
    const std::string_view one = text.substr(0, text.find('\n'));
    line(to, font, one, {start(font.across, area.w, width(font, one)) + font.offset.x, y}, colour);
    text.remove_prefix(std::min(one.size() + 1, text.size()));
    y += height;
  }
}

Bitmap Fonts::letters(const Font& font, std::string_view text) {
  const std::lock_guard lock(impl_->writing);
  Impl& own = impl_->pictureFaces();
  const Shaped& shaped = own.shape(font, text);
  own.setSize(int(font.size));
  std::vector<Letter> letters;
  int left = 0, right = 0, top = 0, bottom = 0;  // around the baseline's beginning
  size_t pixels = 0;
  for (const Placed& placed : shaped.glyphs) {
    Letter& letter = letters.emplace_back(Impl::draw(own.stroker, own.faces[placed.face], placed.glyph, font.stroke));
    letter.left += int(std::lround(placed.x));
    letter.top -= int(std::lround(placed.y));
    left = std::min(left, letter.left);
    right = std::max(right, letter.left + letter.bitmap.w);
    top = std::max(top, letter.top);
    bottom = std::min(bottom, letter.top - letter.bitmap.h);
    pixels += letter.bitmap.pixels.size();
    if (std::max(right - left, top - bottom) > LONGEST_WORD || pixels > MOST_PIXELS) return {};
  }
  Bitmap all{right - left, top - bottom, {}};
  all.pixels.resize(size_t(all.w) * all.h);
  for (const auto& [bitmap, x0, y0] : letters)
    for (int y = 0; y < bitmap.h; ++y)
      for (int x = 0; x < bitmap.w; ++x) {
        uint32_t& pixel = all.at(x0 - left + x, top - y0 + y);
        pixel = std::max(pixel, bitmap.at(x, y));
      }
  return all;
}

size_t Fonts::fitting(const Font& font, std::string_view text, float room, bool wholeWords) {
  size_t looked = 256;  // bytes: a long text is not shaped anew for each of its rows
  while (looked < text.size() && impl_->shape(font, firstSigns(text, looked)).width <= room) looked *= 2;
  const Shaped& shaped = impl_->shape(font, firstSigns(text, looked));
  if (shaped.width <= room) return text.size();
  size_t fits = 0, wordEnd = 0;
  float x = 0;
  char32_t before = 0;
  for (const Placed& placed : shaped.glyphs) {
    if (x > room) break;
    size_t next = placed.byte;
    const char32_t sign = nextSign(text, next);
    if (placed.byte != fits && !beginsNoRow(sign)) fits = placed.byte;  // marks stay with the sign that they stand on
    if (sign == ' ' || before == ' ' || ((isWide(sign) || isWide(before)) && !beginsNoRow(sign))) wordEnd = placed.byte;
    before = sign;
    x += placed.advance;
  }
  return wholeWords && wordEnd ? wordEnd : fits;
}

}  // namespace engine
