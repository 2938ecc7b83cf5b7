#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/text/Fonts.h"

namespace engine {

// One run of a rich text. An icon and a text may be a link; a word to translate is replaced when it is laid out.
struct RichRun {
  enum class Kind { Text, Break, Icon, Emote, Word };
  Kind kind = Kind::Text;
  std::string text;  // the text, or the picture's name
  std::string font;
  Colour colour;
  std::string link;  // empty: no link
  Size size;         // of an icon; its area's own size when 0
};

// Lays runs out in rows of a given width.
class RichText {
 public:
  struct Row {
    float top = 0, height = 0, width = 0;
    std::vector<Sprite> sprites;  // relative to the text's top left corner
    struct Link {
      Rect place;
      std::string link, text;
    };
    std::vector<Link> links;
  };

  bool wrapWords = false, centred = false;
  float rowDistance = 0;
  std::function<std::string(const std::string& word)> translate;

  void clear();
  void add(std::vector<RichRun> runs);
  void layOut(Fonts& fonts, Pictures& pictures, float width);  // after a change of runs, settings or width

  const std::vector<Row>& rows() const [[clang::lifetimebound]] { return rows_; }
  Size size() const;
  std::string plainText() const;

 private:
  std::vector<RichRun> runs_;
  std::vector<Row> rows_;
};

}  // namespace engine
