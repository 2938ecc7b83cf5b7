// What players read and write: the edit and the rich displayer.

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Animation.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Gui.h"
#include "engine/text/Emotes.h"

namespace engine {
namespace {

// One pixel between text and cursor, and two for the cursor itself.
constexpr float CURSOR_ROOM = 3;
constexpr size_t MOST_SIGNS = 500;  // the game would stand still over a pasted book
constexpr int EMOTES_MOVE = -20;
constexpr float ALMOST_ALL = 4;  // of a text may be hidden: no letter reaches so far
constexpr float BAR_ROOM = 10;   // that a text leaves beside it

// Has a text drawn anew for each picture of its emotes.
class EmotesMove : public Animation {
 public:
  std::optional<float> advance(Control& text, float by) override {
    time_ += by;
    if (time_ >= EMOTE_PICTURE_SECONDS) text.changed();
    // The remainder is kept, so the pace does not drift when frames and emote pictures do not line
    // up.
    time_ = std::fmod(time_, EMOTE_PICTURE_SECONDS);
    return std::nullopt;
  }

 private:
  float time_ = 0;
};

// Some signs have no picture in any font. An accent has one and takes no room, and a blank is the other way round.
bool isSeen(const Font& font, std::string_view sign) {
  Fonts& fonts = Engine::current().fonts;
  return fonts.width(font, sign) > 0 || !fonts.letters(font, sign).pixels.empty();
}

// The scroll bar at the right edge of a text that goes on.
Sprite bar(Size place, float offset, float longest) {
  constexpr float WIDTH = 6, SHORTEST = 20;
  const float length = std::max(place.h * place.h / (place.h + longest), SHORTEST);
  return {{place.w - WIDTH, (place.h - length) * offset / longest, WIDTH, length},
          Engine::current().pictures.region(DefaultLook::BAR, {Wanted::Use::Bar, WIDTH, WIDTH}),
          Colour{}};
}

}  // namespace

Edit::Edit(std::string name) : Control(std::move(name)) { setFont("ht_20_lc"); }

void Edit::setText(std::string_view text) {
  // The old signs are kept until the new ones are in: the text carries only a link's code, and the
  // name shown for it is looked up among them. A link that was not there before shows its code.
  const std::vector<Sign> before = std::exchange(signs_, {});
  cursor_ = mark_ = 0;
  changed();
  insert(text, [&](const std::string& link) {
    const auto held = std::find_if(before.begin(), before.end(), [&](const Sign& sign) { return sign.link == link; });
    return held == before.end() ? link : held->shown;
  });
}

// The reverse of insert(): a link is written as its code between two link signs, so setText() can
// read it back.
std::string Edit::text() const {
  std::string all;
  for (const Sign& sign : signs_) all += sign.link.empty() ? sign.shown : LINK_SIGN + sign.link + LINK_SIGN;
  return all;
}

std::string Edit::selected() const { return shown(selectedFrom(), selectedTo()); }

bool Edit::eraseSelected() {
  if (cursor_ == mark_) return false;
  signs_.erase(signs_.begin() + std::ptrdiff_t(selectedFrom()), signs_.begin() + std::ptrdiff_t(selectedTo()));
  cursor_ = mark_ = selectedFrom();
  changed();
  return true;
}

// Adds one sign at the cursor, or a whole link, which moves and is erased as one. False means that
// the text is full. The selection goes first, so what is being replaced does not count against the
// limit.
bool Edit::put(Sign sign) {
  eraseSelected();
  // A link weighs as much as the name it shows: with a limit of 10, a name of 7 signs leaves room
  // for 3.
  const auto length = [](const Sign& some) { return some.link.empty() ? countSigns(some.shown) : 1; };
  size_t all = length(sign);
  for (const Sign& held : signs_) all += length(held);
  if (all > (limit_ ? size_t(limit_) : MOST_SIGNS)) return false;
  signs_.insert(signs_.begin() + std::ptrdiff_t(cursor_++), std::move(sign));
  mark_ = cursor_;
  changed();
  return true;
}

// A pair of link signs encloses a code, which becomes one link. An empty pair and a link sign
// without a partner are skipped. Once a plain sign finds no room, the rest of the text is dropped.
void Edit::insert(std::string_view text, const LinkName& nameOf) {
  while (!text.empty()) {
    size_t length = wholeSignLength(text);
    if (text[0] != LINK_SIGN) {
      if (!put({std::string(text.substr(0, length)), {}})) return;
    } else if (const size_t end = text.find(LINK_SIGN, 1); end != text.npos) {
      const std::string link(text.substr(1, end - 1));
      if (!link.empty()) insertLink(link, nameOf ? nameOf(link) : link);
      // The pair is passed over as well: with a code of two bytes the second link sign is at 3,
      // and 4 bytes go.
      length = end + 1;
    }
    text.remove_prefix(length);
  }
}

void Edit::insertLink(std::string link, std::string shown) { put({std::move(shown), std::move(link)}); }

bool Edit::hasFocus() const { return Engine::current().gui.focus() == this; }

// Takes what the keyboard sends, sign by sign. The event is raised after put(), so a listener
// already finds the sign in the text.
void Edit::typed(std::string_view text) {
  Fonts& fonts = Engine::current().fonts;
  while (!text.empty()) {
    const std::string sign(text.substr(0, wholeSignLength(text)));
    text.remove_prefix(sign.size());
    // Unsigned, because bytes above 127 would otherwise be negative: they would pass for control
    // signs, and std::isdigit does not allow them.
    const auto code = static_cast<unsigned char>(sign[0]);
    isWriting_ = code != '\n';
    if (code == '\n') raise(GuiEvent::CharInput, {.text = sign});  // Return stays out of the text; its window hears it
    // A sign that does not belong here is passed over and the next one tried, while a full text
    // ends the loop below.
    if (code < ' ' || (digits_ && (sign.size() > 1 || !std::isdigit(code))) || !isSeen(fonts.named(font()), sign))
      continue;
    if (!put({sign, {}})) return;
    raise(GuiEvent::CharInput, {.text = sign});
  }
}

void Edit::erased(bool ahead) {
  // With nothing selected, the neighbouring sign is selected and then erased like any selection.
  // At either end of the text the cursor cannot move, so nothing is erased and no event is raised.
  if (cursor_ == mark_) cursorMoved(ahead ? 1 : -1, true);
  if (!eraseSelected()) return;
  raise(GuiEvent::CharInput);
}

// Backwards it stops where a word begins, forwards where the next one begins. In "ab  cd" the way
// back from 6 leads to 4 and then to 0, and the way forward from 0 leads to 4. A link is no blank,
// even if its name contains one.
size_t Edit::nextWord(int way) const {
  const auto isBlank = [&](size_t sign) { return signs_[sign].shown == " "; };
  size_t at = cursor_;
  if (way < 0) {
    while (at > 0 && isBlank(at - 1)) --at;
    while (at > 0 && !isBlank(at - 1)) --at;
  } else {
    while (at < signs_.size() && !isBlank(at)) ++at;
    while (at < signs_.size() && isBlank(at)) ++at;
  }
  return at;
}

// Moves by signs, or by a word when the amount is Gui::A_WORD either way. A single step without
// selecting leaves a selection at the end it points to; other steps are clamped to the text. The
// mark stays behind only while selecting, and what lies between it and the cursor is the
// selection.
void Edit::cursorMoved(int by, bool selects) {
  if (std::abs(by) == Gui::A_WORD)
    cursor_ = nextWord(by);
  else if (cursor_ != mark_ && !selects && std::abs(by) == 1)
    cursor_ = by < 0 ? selectedFrom() : selectedTo();
  else
    cursor_ = size_t(std::clamp<std::ptrdiff_t>(std::ptrdiff_t(cursor_) + by, 0, std::ptrdiff_t(signs_.size())));
  if (!selects) mark_ = cursor_;
  changed();
}

size_t Edit::signAt(Point at) {
  // The visible range may be older than the text or the cursor, and the measuring below relies on
  // it.
  fit();
  const auto distance = [&](size_t sign) { return std::abs(start() + width(first_, sign) - at.x); };
  // Compares the gaps between signs, whose distance falls and then grows, so the first one that is
  // no nearer ends the search. With gaps at 0, 10 and 20, a press at 14 gives gap 1.
  size_t nearest = first_;
  while (nearest < last_ && distance(nearest + 1) < distance(nearest)) ++nearest;
  return nearest;
}

void Edit::pressed(bool down, Point at) {
  if (!down) return;
  cursor_ = mark_ = signAt(at);
  changed();
}

bool Edit::dragged(Point, Point at) {
  if (!Engine::current().gui.hasMouse) return false;
  // The mark stays where the press put it, so dragging selects.
  cursor_ = signAt(at);
  changed();
  return true;
}

// Chooses the signs from first_ up to last_ that fit, with the cursor among them. The start first
// moves right until the cursor fits, then back left if the whole rest has room, as after erasing;
// only then is the end cut. Ten signs of 10 in a room of 50, with the cursor at 8, show signs 3 to
// 7.
void Edit::fit() {
  const float room = w() - std::abs(Engine::current().fonts.named(font()).offset.x) - CURSOR_ROOM;
  last_ = signs_.size();
  first_ = std::min(first_, cursor_);
  while (first_ < cursor_ && width(first_, cursor_) > room) ++first_;
  while (first_ > 0 && width(first_ - 1, last_) <= room) --first_;
  while (last_ > cursor_ && width(first_, last_) > room) --last_;
}

std::string Edit::shown(size_t from, size_t to) const {
  std::string all;
  for (size_t i = from; i < to; ++i) all += signs_[i].shown;
  return all;
}

float Edit::width(size_t from, size_t to) const {
  Fonts& fonts = Engine::current().fonts;
  return fonts.width(fonts.named(font()), shown(from, to));
}

// Where the text begins, or the hint that stands in its place.
float Edit::start() const {
  Fonts& fonts = Engine::current().fonts;
  const Font& font = fonts.named(this->font());
  const float taken = signs_.empty() ? fonts.width(font, hint()) : width(first_, last_);
  return font.offset.x + startOf(font.across, w(), taken);
}

void Edit::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  Engine& engine = Engine::current();
  const Font& font = engine.fonts.named(this->font());
  if (signs_.empty()) engine.fonts.title(to, font, hint(), {w(), h()}, colourNamed("darkgray"));

  fit();
  const float left = start(), bottom = (h() + font.size) / 2;
  // Clamped to the visible signs; a selection wholly outside them shrinks to nothing and is not
  // painted. It is laid before the text, which therefore stays readable on top.
  const size_t from = std::clamp(selectedFrom(), first_, last_), until = std::clamp(selectedTo(), first_, last_);
  if (hasFocus() && from < until)
    to.push_back({{left + width(first_, from), bottom - font.size - 2, width(from, until), font.size + 6},
                  engine.pictures.white(),
                  SELECTED});
  engine.fonts.title(to, font, shown(first_, last_), {w(), h()}, titleColour());
  for (size_t i = first_; i < last_; ++i)
    if (!signs_[i].link.empty())
      to.push_back({{left + width(first_, i), bottom, width(i, i + 1), 1}, engine.pictures.white(), titleColour()});
  if (!hasFocus()) return;
  // At the right edge the cursor is held inside the control: with a width of 100 it stands at 98
  // at the most and is two wide.
  const float x = std::min(left + width(first_, cursor_) + 1, w() - CURSOR_ROOM + 1);
  to.push_back({{x, bottom - font.size, CURSOR_ROOM - 1, font.size}, engine.pictures.white(), titleColour()});
}

RichDisplayer::RichDisplayer(std::string name) : Control(std::move(name)) {
  setClipsChildren(true);
  text_.wrapWords = Engine::current().gui.wrapsWords;
  // A listener may write another word through the reply pointer; if none does, the word stays as
  // it is.
  text_.translate = [this](const std::string& word) {
    std::string reply = word;
    raise(GuiEvent::TranslateWord, {.text = word, .reply = &reply});
    return reply;
  };
}

void RichDisplayer::clear() {
  text_.clear();
  stop(EMOTES_MOVE);
  offset_ = 0;
  toLast_ = laidOut_ = false;
  changed();
}

void RichDisplayer::add(std::vector<RichRun> runs) {
  // The runs are searched before they are moved away in the next line.
  if (findBy(runs, &RichRun::kind, RichRun::Kind::Emote)) run(make<EmotesMove>(), EMOTES_MOVE);
  text_.add(std::move(runs));
  laidOut_ = false;
  changed();
}

void RichDisplayer::setCentred(bool across, bool down) {
  text_.centred = across;
  centredDown_ = down;
  laidOut_ = false;
  changed();
}

void RichDisplayer::setRowDistance(float distance) {
  text_.rowDistance = distance;
  laidOut_ = false;
  changed();
}

void RichDisplayer::setWrapWords(bool on) {
  text_.wrapWords = on;
  laidOut_ = false;
  changed();
}

// END is a wish and not an offset: the offset is worked out when painting, once the height is
// known. The view thus stays at the last row while texts are added, until it is scrolled or
// dragged.
void RichDisplayer::scrollTo(float offset) {
  toLast_ = offset == END;
  if (!toLast_) offset_ = offset;
  changed();
}
void RichDisplayer::showLastRow() { scrollTo(END); }
void RichDisplayer::showFirstRow() { scrollTo(0); }

// A new width breaks the rows elsewhere.
void RichDisplayer::placed() { laidOut_ = false; }

void RichDisplayer::layOut() {
  if (laidOut_) return;
  laidOut_ = true;
  Engine& engine = Engine::current();
  text_.layOut(engine.fonts, engine.pictures, w());
}

Size RichDisplayer::textSize() {
  layOut();
  return text_.size();
}

// Takes a count of one or more. With rows at 0, 20 and 40 in a text 60 high, the last two begin at
// 20 and are 40 high.
float RichDisplayer::lastRowsHeight(size_t count) {
  layOut();
  const auto& rows = text_.rows();
  return rows.size() <= count ? text_.size().h : text_.size().h - rows[rows.size() - count].top;
}

float RichDisplayer::firstRowHeight() {
  layOut();
  return text_.rows().empty() ? 0 : text_.rows().front().height;
}

float RichDisplayer::longest() const { return std::max(0.f, text_.size().h - h()); }
// The y at which the text begins within the control. Centring applies only to a text that fits:
// one of 40 in a height of 100 begins at 30.
float RichDisplayer::top() const { return (centredDown_ && longest() == 0 ? (h() - text_.size().h) / 2 : 0) - offset_; }

void RichDisplayer::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  Engine& engine = Engine::current();
  laidOut_ = false;  // the pictures may have moved
  layOut();
  const bool hasBar = (touches() & TOUCH_PRESS) && longest() > ALMOST_ALL;
  // Rows are broken again only if they would run beneath the bar. This can make the text higher,
  // so the offset is settled afterwards.
  if (hasBar && text_.size().w > w() - BAR_ROOM) text_.layOut(engine.fonts, engine.pictures, w() - BAR_ROOM);
  offset_ = toLast_ ? longest() : std::min(offset_, longest());
  const float shift = std::round(top());
  for (const RichText::Row& row : text_.rows()) {
    // How far the row sticks out at the top and at the bottom. A row 20 high with 5 outside keeps
    // three quarters of its opacity.
    const float above = -row.top - shift, below = row.top + shift + row.height - h();
    const float seen = 1 - std::max({above, below, 0.f}) / std::max(row.height, 1.f);  // a row cut in two fades
    // A copy, since the laid out rows are used again and must not gather the shift.
    for (Sprite sprite : row.sprites) {
      sprite.place.y += shift;
      if (longest() > 0) sprite.colour.a = uint8_t(float(sprite.colour.a) * std::clamp(seen, 0.f, 1.f));
      if (sprite.place.bottom() > 0 && sprite.place.y < h()) to.push_back(sprite);
    }
  }
  if (hasBar) to.push_back(bar({w(), h()}, offset_, longest()));
}

unsigned RichDisplayer::ownTouches() const { return hears(GuiEvent::Link) || longest() > 0 ? TOUCH_PRESS : TOUCH_NONE; }

void RichDisplayer::pressed(bool down, Point at) {
  layOut();  // nobody may have seen it yet
  // Before a painting the offset may not yet be that of the last row, and links would be sought in
  // the wrong place.
  if (toLast_) offset_ = longest();
  if (down) {
    pressedAt_ = at;
    return;
  }
  // A link counts only if press and release both lie on it, so a drag that ends on a link does not
  // open it. Raising the event ends the search at once, as the listener may change the rows.
  for (const RichText::Row& row : text_.rows())
    for (const auto& link : row.links)
      if (link.place.contains({at.x, at.y - top()}) && link.place.contains({pressedAt_.x, pressedAt_.y - top()}))
        return raise(GuiEvent::Link, {.at = toScreen(at), .text = link.link});
}

bool RichDisplayer::dragged(Point by, Point) {
  if (longest() == 0) return false;
  toLast_ = false;
  // The text follows the finger: 10 downwards lowers the offset by 10.
  offset_ = std::clamp(offset_ - by.y, 0.f, longest());
  changed();
  return true;
}

}  // namespace engine
