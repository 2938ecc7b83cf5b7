/*
 * Turns a list of runs into rows of sprites and links. RichText::layOut feeds the runs in order to
 * a Layout, which collects items until the row breaks; closing a row fixes its height and moves
 * its items to their places. A second pass then adds each row's top and the shift for centring, so
 * places are relative to the row first and to the whole text afterwards. The rows stay as they are
 * until layOut runs again, while plainText reads the runs and needs no layout.
 */
#include "engine/text/RichText.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Engine.h"
#include "engine/core/Text.h"
#include "engine/text/Emotes.h"

namespace engine {
namespace {

constexpr float SMALLEST = 1;  // of a width to wrap in

bool isLatin(char sign) { return static_cast<unsigned char>(sign) < 0x80; }

// All emotes of the client move in step.
std::string emoteNow(const Pictures& pictures, const std::string& emote) {
  // At least 1, so that the remainder below never divides by zero.
  const int count = std::max(picturesOf(pictures, emote), 1);
  // Picture numbers begin at 1: with 4 pictures the steps 0 to 3 give 1 to 4, and step 4 gives 1
  // again.
  return emote + std::to_string(int64_t(Engine::current().clock.seconds() / EMOTE_PICTURE_SECONDS) % count + 1);
}

// The signs that end the word before a run, which has another colour. More are no end, but a row of signs.
std::string_view endingSigns(std::string_view text) {
  constexpr size_t MOST = 3;
  // A text of nothing but signs finds no other letter, and the minimum turns that answer into its
  // length.
  const size_t end = std::min(text.find_first_not_of(".,;:!?)"), text.size());
  // "), x" gives the two signs "),", but "...." is four long and gives none.
  return text.substr(0, end <= MOST ? end : 0);
}

// Fills rows from left to right. All that stands in one row is centred on its middle.
class Layout {
 public:
  Layout(Fonts& fonts, Pictures& pictures, float width, bool wrapWords)
      : fonts_(fonts), pictures_(pictures), width_(std::max(width, SMALLEST)), wrapWords_(wrapWords) {}

  // The answer is how many signs of the next run stand beside its last word.
  size_t text(const RichRun& run, std::string_view text, const RichRun* next) {
    // Each line feed closes a row, even one with nothing in it. The remainder stays in an open
    // row, which the next run goes on filling.
    const Font& font = fonts_.named(run.font);
    leaveAir(font, text);
    for (size_t end = text.find('\n'); end != text.npos; end = text.find('\n')) {
      line(run, font, text.substr(0, end));
      breakRow(font);
      text.remove_prefix(end + 1);
    }
    const bool endsInWord = wrapWords_ && !text.empty() && text.back() != ' ';
    const std::string_view signs =
        endsInWord && next && next->kind == RichRun::Kind::Text ? endingSigns(next->text) : "";
    if (signs.empty()) return line(run, font, text), 0;
    const Font& nextFont = fonts_.named(next->font);
    // The room for the signs is kept free while the last word is laid, so that word and signs move
    // to the next row together. The signs take the colour, font and link of the run they belong
    // to.
    line(run, font, text, fonts_.width(nextFont, signs));
    put(*next, nextFont, signs);
    return signs.size();
  }

  // Lays out `rest`, whose last word leaves room for `after`.
  void line(const RichRun& run, const Font& font, std::string_view rest, float after = 0) {
    const auto goOnBelow = [&] {
      breakRow(font);
      while (rest.starts_with(' ')) rest.remove_prefix(1);
    };
    // Tells whether a cut here would stand between two Latin letters. Other scripts may be cut
    // between any two signs.
    const auto splitsWord = [&](size_t at) {
      return wrapWords_ && at > 0 && at < rest.size() && rest[at - 1] != ' ' && isLatin(rest[at - 1]) &&
             isLatin(rest[at]) && rest[at] != ' ';
    };
    while (!rest.empty()) {
      // Negative after an icon wider than the row; then nothing fits and the text goes on below.
      const float room = width_ - row_.width;
      size_t fits = room > 0 ? fonts_.fitting(font, rest, room, wrapWords_) : 0;
      // The rest fits, but not with the signs after it: with room for 100, a rest of 95 and signs
      // of 8, it is fitted into 92 instead.
      if (after > 0 && fits == rest.size() && fonts_.width(font, rest) + after > room) {
        fits = fonts_.fitting(font, rest, room - after, wrapWords_);
        if (row_.width == 0 && splitsWord(fits)) fits = rest.size();  // it fills a row: they stand beyond the edge
      }
      // A word is cut only in an empty row. Elsewhere it first gets a whole row to itself, and as
      // that row is empty, this branch cannot repeat for ever.
      if ((fits == 0 || splitsWord(fits)) && row_.width > 0) {
        goOnBelow();
        continue;
      }
      // Taking at least one sign shortens the rest in each round, which ends the loop.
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
    // An icon has no letters to measure the gap with, so a digit stands in for the value.
    leaveAir(fonts_.named(run.font), "0");
    // An icon wider than the whole row stays in an empty one and sticks out.
    if (row_.width > 0 && row_.width + size.w > width_) breakRow(fonts_.named(run.font));
    items_.push_back(
        {row_.width,
         size.h,
         {{{0, 0, size.w, size.h}, pictures_.region(picture, {Wanted::Use::Icon, size.w, size.h}), Colour{}}}});
    // Must come before the row grows, since the link begins at the row's present width.
    link(run, size.w, size.h);
    row_.width += size.w;
  }

  // Without items nothing would give the row a height, so a blank line takes that of the font.
  void breakRow(const Font& font) {
    if (items_.empty()) row_.height = fonts_.lineHeight(font);
    endRow();
  }

  // "a\n" therefore makes one row, not a second empty one.
  void end() {
    if (!items_.empty()) endRow();
  }

  std::vector<RichText::Row> rows;

 private:
  struct Item {
    float x, height;
    std::vector<Sprite> sprites;
  };

  // A value in another colour, or with a picture before it, stands as far from its caption as in one text with it.
  void leaveAir(const Font& font, std::string_view value) {
    // Taken out at once, so a caption affects just the run that follows it.
    const std::string caption = std::exchange(caption_, "");
    const bool isBefore = caption.ends_with(':') || caption.ends_with('.');
    if (caption.empty() || value.empty() || !(isBefore || value[0] == '(' || value[0] == '+')) return;
    const std::string sign(value.substr(0, wholeSignLength(value)));
    // The gap is what both take together less what each takes alone: 58 - 50 - 6 adds 2.
    row_.width += fonts_.width(font, caption + sign) - fonts_.width(font, caption) - fonts_.width(font, sign);
  }

  void put(const RichRun& run, const Font& font, std::string_view text) {
    Item item{row_.width, fonts_.lineHeight(font), {}};
    fonts_.line(item.sprites, font, text, {0, 0}, run.colour);
    const float width = fonts_.width(font, text);
    link(run, width, item.height);
    items_.push_back(std::move(item));
    row_.width += width;
    caption_ = text;
  }

  void link(const RichRun& run, float width, float height) {
    if (!run.link.empty()) row_.links.push_back({{row_.width, 0, width, height}, run.link, run.text});
  }

  void endRow() {
    for (const Item& item : items_) row_.height = std::max(row_.height, item.height);
    for (Item& item : items_)
      for (Sprite& sprite : item.sprites) {
        sprite.place.x += item.x;
        // An item 20 high in a row of 30 goes down by 5.
        sprite.place.y += std::round((row_.height - item.height) / 2);
        row_.sprites.push_back(sprite);
      }
    // A link can be hit over the full height of its row, not just beside its own letters.
    for (auto& each : row_.links) each.place.h = row_.height;
    rows.push_back(std::move(row_));
    // Moving leaves the numbers in place, so the width must be reset or the next row would begin
    // where this one ended.
    row_ = {};
    items_.clear();
    caption_.clear();
  }

  Fonts& fonts_;
  Pictures& pictures_;
  float width_;
  bool wrapWords_;
  RichText::Row row_;
  std::vector<Item> items_;
  std::string caption_;  // that the row ends with
};

}  // namespace

void RichText::clear() {
  runs_.clear();
  rows_.clear();
}

void RichText::add(std::vector<RichRun> runs) { std::move(runs.begin(), runs.end(), std::back_inserter(runs_)); }

void RichText::layOut(Fonts& fonts, Pictures& pictures, float width) {
  Layout layout(fonts, pictures, width, wrapWords);
  size_t laid = 0;  // of the run's first signs
  for (size_t i = 0; i < runs_.size(); ++i) {
    const RichRun& run = runs_[i];
    const RichRun* next = i + 1 < runs_.size() ? &runs_[i + 1] : nullptr;
    // Signs already laid beside the word before are skipped. This is above 0 only when the run is
    // a text, so the other kinds need not look at it.
    const size_t from = std::exchange(laid, 0);
    switch (run.kind) {
      case RichRun::Kind::Text: laid = layout.text(run, std::string_view(run.text).substr(from), next); break;
      case RichRun::Kind::Word: laid = layout.text(run, translate ? translate(run.text) : run.text, next); break;
      case RichRun::Kind::Break: layout.breakRow(fonts.named(run.font)); break;
      case RichRun::Kind::Icon: layout.icon(run, run.text); break;
      case RichRun::Kind::Emote: layout.icon(run, emoteNow(pictures, run.text)); break;
    }
  }
  layout.end();
  rows_ = std::move(layout.rows);

  float top = 0;
  for (Row& row : rows_) {
    row.top = top;
    // A row of 201 in a width of 300 moves by 49.5, rounded to 50 to stay on whole units.
    const float shift = centred ? std::round((width - row.width) / 2) : 0;
    for (Sprite& sprite : row.sprites) sprite.place.x += shift, sprite.place.y += top;
    for (auto& link : row.links) link.place.x += shift, link.place.y += top;
    top += row.height + rowDistance;
  }
}

// The distance after the last row is not counted: two rows of 20 with 4 between them are 44 high.
// Without rows the size is empty.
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
