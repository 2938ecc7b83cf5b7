#include "engine/text/Faces.h"

#include <fontconfig/fontconfig.h>
#include FT_GLYPH_H
#include <hb-ft.h>

#include <cctype>
#include <utility>

#include "engine/core/Log.h"
#include "engine/core/Text.h"

namespace engine {
namespace {

// Chinese with the letters of Western Europe in one face, Thai in another, and a third for what players' names bring
// along. Where a system lacks these it gives what comes nearest.
constexpr std::array SYSTEM_FACES = {"Noto Sans CJK SC:bold:lang=zh-cn:scalable=true",
                                     "Noto Sans Thai:bold:lang=th:scalable=true", "Noto Sans:bold:scalable=true"};
constexpr size_t LONGEST_ROW = 8 << 10;  // bytes; no display is as wide
constexpr unsigned MOST_LETTERS = 8;     // that a font may make of one; three are usual
constexpr size_t MOST_SHAPED = 4096;     // texts kept shaped; windows paint the same titles again and again

bool isThai(char32_t sign) { return sign >= 0x0E00 && sign < 0x0E80; }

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

}  // namespace

Faces::Faces() {
  FT_Init_FreeType(&library_);
  FT_Stroker_New(library_, &stroker_);
  for (size_t i = 0; i < SYSTEM_FACES.size(); ++i) use(i, systemFace(library_, SYSTEM_FACES[i]));
  if (!faces_[CHINESE]) log(LogLevel::Error, "Fonts: no font file was found");
}

Faces::~Faces() {
  for (hb_font_t* shaper : shapers_) hb_font_destroy(shaper);
  for (FT_Face face : faces_)
    if (face) FT_Done_Face(face);
  FT_Stroker_Done(stroker_);
  FT_Done_FreeType(library_);
}

void Faces::open(const std::string& file, const std::shared_ptr<const std::string>& bytes) {
  FT_Face face = nullptr;
  const auto* first = bytes ? reinterpret_cast<const FT_Byte*>(bytes->data()) : nullptr;
  if (first && FT_New_Memory_Face(library_, first, FT_Long(bytes->size()), 0, &face))
    log(LogLevel::Error, "Fonts.open " + file);
  use(SHIPPED, face);
  shippedFile_ = file;
  shippedBytes_ = bytes;
}

void Faces::use(size_t place, FT_Face face) {
  hb_font_destroy(shapers_[place]);
  if (faces_[place]) FT_Done_Face(faces_[place]);
  faces_[place] = face;
  shapers_[place] = face ? hb_ft_font_create_referenced(face) : nullptr;
  shaped_.clear();
  ++edition_;
  size_ = 0;
}

void Faces::setSize(int pixels) {
  if (size_ == pixels) return;
  size_ = pixels;
  for (size_t i = 0; i < faces_.size(); ++i)
    if (faces_[i]) {
      FT_Set_Pixel_Sizes(faces_[i], 0, unsigned(pixels));
      hb_ft_font_changed(shapers_[i]);
    }
}

size_t Faces::faceFor(char32_t sign, bool ofSystem) const {
  const auto has = [&](size_t face) { return faces_[face] && FT_Get_Char_Index(faces_[face], sign); };
  if (!ofSystem && has(SHIPPED)) return SHIPPED;
  if (isThai(sign) && faces_[THAI]) return THAI;
  if (!has(CHINESE) && has(NAMES)) return NAMES;
  return has(CHINESE) || !faces_[CHINESE] ? CHINESE : NOBODY;
}

const Faces::Shaped& Faces::shape(const Font& font, std::string_view text) {
  const bool ofSystem = font.name.ends_with(OF_SYSTEM);
  text = firstSigns(text, LONGEST_ROW);
  std::string key = std::to_string(int(font.size)) + (ofSystem ? '!' : ':') + std::string(text);
  if (const auto known = shaped_.find(key); known != shaped_.end()) return known->second;
  if (shaped_.size() >= MOST_SHAPED) shaped_.clear();
  setSize(int(font.size));
  Shaped result;
  for (size_t from = 0; from < text.size();) {  // stretches of one face
    size_t to = from, next = from;
    const size_t face = faceFor(nextSign(text, next), ofSystem);
    for (to = next; to < text.size(); to = next) {
      const char32_t sign = nextSign(text, next = to);
      if ((sign != ' ' || face == NOBODY) && faceFor(sign, ofSystem) != face) break;
    }
    if (!shapeStretch(result, text, from, to, face)) {
      log(LogLevel::Error, "Fonts: " + shippedFile_ + " makes too many letters of one, and is left out");
      use(face, nullptr);
      return shape(font, text);
    }
    from = to;
  }
  return shaped_.emplace(std::move(key), std::move(result)).first->second;
}

// False when it would take all time and memory to show what this face makes of a few words.
bool Faces::shapeStretch(Shaped& to, std::string_view text, size_t from, size_t end, size_t face) {
  if (face == NOBODY || !faces_[face]) return true;
  hb_buffer_t* buffer = hb_buffer_create();
  hb_buffer_add_utf8(buffer, text.data(), int(text.size()), unsigned(from), int(end - from));
  hb_buffer_guess_segment_properties(buffer);
  hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
  hb_shape(shapers_[face], buffer, nullptr, 0);
  unsigned count = 0;
  const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
  const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
  const bool isWhole = hb_buffer_allocation_successful(buffer);  // it stops at some hundred thousand letters
  const bool isModest = face != SHIPPED || (isWhole && count <= MOST_LETTERS * (end - from));
  for (unsigned i = 0; isModest && i < count; ++i) {
    // Before a value the letter keeps its whole width, too: fonts draw some pairs together, as a "T" behind a point.
    const float advance =
        isBeforeValue(text, infos[i].cluster)
            ? float(hb_font_get_glyph_h_advance(shapers_[face], infos[i].codepoint)) / 64 + float(size_) / 5
            : float(places[i].x_advance) / 64;
    to.glyphs.push_back({face, infos[i].codepoint, to.width + float(places[i].x_offset) / 64,
                         -float(places[i].y_offset) / 64, advance, infos[i].cluster});
    to.width += advance;
  }
  hb_buffer_destroy(buffer);
  return isModest;
}

Faces::Letter Faces::draw(const Placed& placed, int pixels, float strokeWidth) {
  setSize(pixels);
  FT_Face face = faces_[placed.face];
  FT_Glyph image = nullptr;
  if (FT_Load_Glyph(face, placed.glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) || FT_Get_Glyph(face->glyph, &image))
    return {};
  if (strokeWidth > 0) {
    FT_Stroker_Set(stroker_, FT_Fixed(strokeWidth * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    FT_Glyph_Stroke(&image, stroker_, 1);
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

}  // namespace engine
