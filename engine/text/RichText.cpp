#include "engine/text/RichText.h"

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/core/Text.h"
#include "engine/text/Emotes.h"

namespace engine {
namespace {

constexpr float SMALLEST = 1;  // of a width to wrap in

bool isLatin(char sign) { return static_cast<unsigned char>(sign) < 0x80; }

// All emotes of the client move in step.
std::string emoteNow(const Pictures& pictures, const std::string& emote) {
  const int count = std::max(picturesOf(pictures, emote), 1);
  return emote + std::to_string(int64_t(Engine::current().clock.seconds() / EMOTE_PICTURE_SECONDS) % count + 1);
}

// Fills rows from left to right. All that stands in one row is centred on its middle.
class Layout {
 public:
  Layout(Fonts& fonts, Pictures& pictures, float width, bool wrapWords)
      : fonts_(fonts), pictures_(pictures), width_(std::max(width, SMALLEST)), wrapWords_(wrapWords) {}

  void text(const RichRun& run, std::string_view text) {
    const Font& font = fonts_.named(run.font);
    for (size_t end = text.find('\n'); end != text.npos; end = text.find('\n')) {
      line(run, font, text.substr(0, end));
      breakRow(font);
      text.remove_prefix(end + 1);
    }
    line(run, font, text);
  }

  void line(const RichRun& run, const Font& font, std::string_view rest) {
    const auto goOnBelow = [&] {
      breakRow(font);
      while (rest.starts_with(' ')) rest.remove_prefix(1);
    };
    // A word of another colour keeps the sign that ends it, a little beyond the edge.
    if (const size_t ends = std::min(rest.find_first_not_of(".,;:!?)"), rest.size());
        wrapWords_ && row_.width > 0 && ends) {
      put(run, font, rest.substr(0, ends));
      rest.remove_prefix(ends);
    }
    while (!rest.empty()) {
      const float room = width_ - row_.width;
      size_t fits = room > 0 ? fonts_.fitting(font, rest, room, wrapWords_) : 0;
      const bool splitsWord = wrapWords_ && fits < rest.size() && fits > 0 && row_.width > 0 && rest[fits - 1] != ' ' &&
                              isLatin(rest[fits - 1]) && isLatin(rest[fits]) && rest[fits] != ' ';
      if ((fits == 0 || splitsWord) && row_.width > 0) {
        goOnBelow();
        continue;
      }
      if (fits == 0) fits = wholeSignLength(rest);  // too narrow for even one sign
      put(run, font, rest.substr(0, fits));
      rest.remove_prefix(fits);
      if (!rest.empty()) goOnBelow();
    }
  }

  void icon(const RichRun& run, const std::string& picture) {
    Size size = run.size;
    if (size == Size{}) {
      const ImageArea* area = pictures_.area(picture);
      size = area ? Size{float(area->w), float(area->h)} : Size{30, 30};
    }
    if (row_.width > 0 && row_.width + size.w > width_) breakRow(fonts_.named(run.font));
    items_.push_back(
        {row_.width,
         size.h,
         {{{0, 0, size.w, size.h}, pictures_.region(picture, {Wanted::Use::Icon, size.w, size.h}), Colour{}}}});
    link(run, size.w, size.h);
    row_.width += size.w;
  }

  void breakRow(const Font& font) {
    if (items_.empty()) row_.height = fonts_.lineHeight(font);
    endRow();
  }

  void end() {
    if (!items_.empty()) endRow();
  }

  std::vector<RichText::Row> rows;

 private:
  struct Item {
    float x, height;
    std::vector<Sprite> sprites;
  };

  void put(const RichRun& run, const Font& font, std::string_view text) {
    Item item{row_.width, fonts_.lineHeight(font), {}};
    fonts_.line(item.sprites, font, text, {0, 0}, run.colour);
    const float width = fonts_.width(font, text);
    link(run, width, item.height);
    items_.push_back(std::move(item));
    row_.width += width;
  }

  void link(const RichRun& run, float width, float height) {
    if (!run.link.empty()) row_.links.push_back({{row_.width, 0, width, height}, run.link, run.text});
  }

  void endRow() {
    for (const Item& item : items_) row_.height = std::max(row_.height, item.height);
    for (Item& item : items_)
      for (Sprite& sprite : item.sprites) {
        sprite.place.x += item.x;
        sprite.place.y += std::round((row_.height - item.height) / 2);
        row_.sprites.push_back(sprite);
      }
    for (auto& each : row_.links) each.place.h = row_.height;
    rows.push_back(std::move(row_));
    row_ = {};
    items_.clear();
  }

  Fonts& fonts_;
  Pictures& pictures_;
  float width_;
  bool wrapWords_;
  RichText::Row row_;
  std::vector<Item> items_;
};

}  // namespace

void RichText::clear() {
  runs_.clear();
  rows_.clear();
}

void RichText::add(std::vector<RichRun> runs) { std::move(runs.begin(), runs.end(), std::back_inserter(runs_)); }

void RichText::layOut(Fonts& fonts, Pictures& pictures, float width) {
  Layout layout(fonts, pictures, width, wrapWords);
  for (const RichRun& run : runs_) switch (run.kind) {
      case RichRun::Kind::Text: layout.text(run, run.text); break;
      case RichRun::Kind::Word: layout.text(run, translate ? translate(run.text) : run.text); break;
      case RichRun::Kind::Break: layout.breakRow(fonts.named(run.font)); break;
      case RichRun::Kind::Icon: layout.icon(run, run.text); break;
      case RichRun::Kind::Emote: layout.icon(run, emoteNow(pictures, run.text)); break;
    }
  layout.end();
  rows_ = std::move(layout.rows);

  float top = 0;
  for (Row& row : rows_) {
    row.top = top;
    const float shift = centred ? std::round((width - row.width) / 2) : 0;
    for (Sprite& sprite : row.sprites) sprite.place.x += shift, sprite.place.y += top;
    for (auto& link : row.links) link.place.x += shift, link.place.y += top;
    top += row.height + rowDistance;
  }
}

Size RichText::size() const {
  Size size;
  for (const Row& row : rows_) size = {std::max(size.w, row.width), row.top + row.height};
  return size;
}

std::string RichText::plainText() const {
  std::string text;
  for (const RichRun& run : runs_) {
    if (run.kind == RichRun::Kind::Text) text += run.text;
    if (run.kind == RichRun::Kind::Word) text += translate ? translate(run.text) : run.text;
    if (run.kind == RichRun::Kind::Break) text += '\n';
  }
  return text;
}

}  // namespace engine
