#pragma once

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_STROKER_H
#include <hb.h>

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/draw/Bitmap.h"
#include "engine/text/Fonts.h"

namespace engine {

// Such a font takes the letters of the system alone, whatever file has been opened: "ht_24_cc_system".
inline constexpr std::string_view OF_SYSTEM = "system";

// The font files: which of them has a sign, where the letters of a text stand, and what each looks like. Each thread
// that writes has faces of its own.
class Faces {
 public:
  Faces();  // those of the system
  ~Faces();
  Faces(const Faces&) = delete;
  // A file that came with the game. Its bytes stay in memory, or whoever writes into that file would end the game.
  void open(const std::string& file, const std::shared_ptr<const std::string>& bytes);
  const std::string& file() const { return shippedFile_; }
  const std::shared_ptr<const std::string>& bytes() const { return shippedBytes_; }
  unsigned edition() const { return edition_; }  // another one when letters may look otherwise than before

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
  const Shaped& shape(const Font& font, std::string_view text);  // one line

  struct Letter {
    Bitmap bitmap;
    int left = 0, top = 0;
  };
  static constexpr int LARGEST_LETTER = 1024;                        // in pixels; one that is larger stays clear
  Letter draw(const Placed& placed, int pixels, float strokeWidth);  // in white

 private:
  static constexpr size_t CHINESE = 0, THAI = 1, NAMES = 2, SHIPPED = 3;  // their places in `faces_`
  static constexpr size_t NOBODY = 4;  // no face has a picture of the sign: it is left out

  void use(size_t place, FT_Face face);
  void setSize(int pixels);
  size_t faceFor(char32_t sign, bool ofSystem) const;
  bool shapeStretch(Shaped& to, std::string_view text, size_t from, size_t end, size_t face);

  FT_Library library_ = nullptr;
  FT_Stroker stroker_ = nullptr;
  std::array<FT_Face, SHIPPED + 1> faces_{};
  std::array<hb_font_t*, SHIPPED + 1> shapers_{};
  std::string shippedFile_;
  std::shared_ptr<const std::string> shippedBytes_;
  std::unordered_map<std::string, Shaped> shaped_;
  unsigned edition_ = 0;
  int size_ = 0;  // that the faces are set to
};

}  // namespace engine
