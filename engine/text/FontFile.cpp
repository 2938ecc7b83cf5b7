#include "engine/text/FontFile.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include FT_TRUETYPE_TABLES_H

#include <algorithm>
#include <ctime>
#include <fstream>
#include <memory>
#include <string_view>
#include <vector>

namespace engine {
namespace {

constexpr int MOST_PARTS = 256;          // of a letter; ten are usual
constexpr int MOST_CORNERS = 10'000;     // of its outline; the finest letters have a tenth
constexpr FT_Pos LARGEST_IN_SIZES = 50;  // of a letter, in font sizes; ten are usual

// In seconds of a processor's work. A letter usually takes a hundredth of a millisecond, and five times as long on a
// phone.
constexpr double SLOW = 0.001, MOST_FOR_SLOW_ONES = 0.05;
constexpr double FAIR = 0.0001, MOST_TO_BEGIN_WITH = 0.5;

double worked() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// Other files are packed, and may claim any size.
bool isPlain(const std::string& file) {
  char kind[4]{};
  std::ifstream(file, std::ios::binary).read(kind, sizeof kind);
  const std::string_view known[] = {{"\0\1\0\0", 4}, "OTTO", "true", "ttcf"};
  return std::ranges::count(known, std::string_view(kind, sizeof kind)) > 0;
}

class Letters {
 public:
  explicit Letters(FT_Face face) : face_(face), parts_(size_t(face->num_glyphs)) { FT_Set_Pixel_Sizes(face, 0, SIZE); }

  // To paint a letter, others may be loaded as its parts: first it must be sure that each of them can be.
  bool areModest() {
    FT_ULong length = 0;
    const bool haveParts = FT_Load_Sfnt_Table(face_, FT_MAKE_TAG('g', 'l', 'y', 'f'), 0, nullptr, &length) == 0;
    return (!haveParts || areQuickly(&Letters::hasFewParts)) && areQuickly(&Letters::isSmall);
  }

 private:
  static constexpr FT_UInt SIZE = 24;

  // A few letters may be slow, but not all of them together.
  bool areQuickly(bool (Letters::*isSo)(unsigned glyph)) {
    double slow = 0, all = 0;
    for (unsigned glyph = 0; glyph < parts_.size(); ++glyph) {
      double took = MOST_FOR_SLOW_ONES;
      for (int tries = 0; tries < 3 && took > SLOW; ++tries) {  // it may have been the processor, busy with others
        const double begin = worked();
        if (!(this->*isSo)(glyph)) return false;
        const double now = worked() - begin;
        if (now > MOST_FOR_SLOW_ONES) return false;
        took = std::min(took, now);
      }
      all += took;
      if (took > SLOW) slow += took;
      if (slow > MOST_FOR_SLOW_ONES || all > MOST_TO_BEGIN_WITH + FAIR * double(parts_.size())) return false;
    }
    return true;
  }

  // A letter that cannot be loaded is not painted either.
  bool isSmall(unsigned glyph) {
    if (FT_Load_Glyph(face_, glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT)) return true;
    FT_Outline& outline = face_->glyph->outline;
    FT_BBox box;
    FT_Outline_Get_CBox(&outline, &box);
    const FT_Pos side = std::max(box.xMax - box.xMin, box.yMax - box.yMin) / 64;
    return side <= LARGEST_IN_SIZES * FT_Pos(SIZE) && outline.n_points <= MOST_CORNERS;
  }

  bool hasFewParts(unsigned glyph) { return partsOf(glyph, 0) <= MOST_PARTS; }

  // A letter may be made of others, and each of those of others again: two thousand bytes can tell of one that is never
  // done.
  int partsOf(unsigned glyph, int depth) {
    constexpr int TOO_MANY = MOST_PARTS + 1;
    if (depth > MOST_PARTS) return TOO_MANY;
    if (glyph >= parts_.size()) return 1;
    if (parts_[glyph]) return parts_[glyph];
    parts_[glyph] = TOO_MANY;  // if it is a part of itself
    if (FT_Load_Glyph(face_, glyph, FT_LOAD_NO_RECURSE)) return parts_[glyph] = 1;
    int sum = 1;
    for (const unsigned part : madeOf())
      if ((sum += partsOf(part, depth + 1)) > MOST_PARTS) break;
    return parts_[glyph] = sum;
  }

  // The parts of the letter that was loaded last.
  std::vector<unsigned> madeOf() const {
    if (face_->glyph->format != FT_GLYPH_FORMAT_COMPOSITE) return {};
    std::vector<unsigned> parts(face_->glyph->num_subglyphs);
    for (unsigned i = 0; i < parts.size(); ++i) {
      FT_Int index = 0, x, y;
      FT_UInt flags;
      FT_Matrix form;
      FT_Get_SubGlyph_Info(face_->glyph, i, &index, &flags, &x, &y, &form);
      parts[i] = unsigned(index);
    }
    return parts;
  }

  FT_Face face_;
  std::vector<int> parts_;  // by glyph
};

}  // namespace

bool isModestFont(const std::string& file) {
  if (!isPlain(file)) return false;
  FT_Library library = nullptr;
  FT_Init_FreeType(&library);
  const std::unique_ptr<FT_LibraryRec_, decltype(&FT_Done_FreeType)> ends(library, FT_Done_FreeType);
  FT_Face face = nullptr;
  return !FT_New_Face(library, file.c_str(), 0, &face) && Letters(face).areModest();
}

}  // namespace engine
