#include "engine/gui/Controls.h"

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Animation.h"
#include "engine/gui/Gui.h"
#include "engine/gui/Slices.h"
#include "engine/text/Emotes.h"

namespace engine {
namespace {

constexpr float SLOWING = 4, SLOWEST = 20, GLIDE = 12;  // of a scroll that was let go
constexpr float CURSOR_ROOM = 3;
constexpr size_t MOST_SIGNS = 500;  // the game would stand still over a pasted book
constexpr int TURN_ID = -1;         // of a page's own animation

size_t signLength(std::string_view text) {
  size_t length = 1;
  while (length < text.size() && (text[length] & 0xC0) == 0x80) ++length;
  return length;
}

}  // namespace

// --- buttons

void Button::pressed(bool down, Point) {
  down_ = down;
  changed();
}

std::string Button::stateImage() const {
  const Pictures& pictures = Engine::current().pictures;
  std::string base = image();
  if (base.ends_with("_default")) base.resize(base.size() - 8);
  if (down_ && pictures.area(base + "_down")) return base + "_down";
  if (!isEnabled() && pictures.area(base + "_disable")) return base + "_disable";
  return pictures.area(base + "_default") ? base + "_default" : image();
}

void Button::paint(std::vector<Sprite>& to) {
  Engine& engine = Engine::current();
  if (!image().empty()) {
    const std::string state = stateImage();
    const Colour tint = down_ && !state.ends_with("_down") ? Colour{200, 200, 200, 255} : Colour{};
    to.push_back({{0, 0, w(), h()}, engine.pictures.region(state, {Wanted::Use::Button, w(), h()}), tint});
  }
  Control::paint(to);
  if (title().empty()) return;
  constexpr float EDGE = 8, LEAST = 14;
  const size_t first = to.size();
  Font letters = engine.fonts.named(font());
  while (letters.size > LEAST && engine.fonts.width(letters, title()) > w() - 2 * EDGE) --letters.size;
  engine.fonts.title(to, letters, title(), {w(), h()}, titleColour());
  if (down_)
    for (size_t i = first; i < to.size(); ++i) to[i].place.y += 2;
}

void CheckBox::setChecked(bool on) {
  if (checked_ == on) return;
  checked_ = on;
  changed();
}

std::string CheckBox::stateImage() const { return checked_ ? image() + "_c_default" : Button::stateImage(); }

void CheckBox::clicked() {
  if (tab_) return tab_->picked(*this);
  setChecked(!checked_);
  raise(GuiEvent::CheckChange);
}

void Tab::addItem(CheckBox& item) {
  item.tab_ = this;
  items_.push_back(&item);
}

void Tab::select(int index) {
  selected_ = index;
  for (size_t i = 0; i < items_.size(); ++i)
    if (items_[i]) items_[i]->setChecked(int(i) == index);
}

void Tab::picked(CheckBox& item) {
  const auto found = std::find(items_.begin(), items_.end(), Ref(&item));
  const int index = int(found - items_.begin());
  if (index == selected_) return;
  select(index);
  raise(GuiEvent::CheckChange, {.index = index});
}

// --- texts

Edit::Edit(std::string name) : Control(std::move(name)) { setFont("ht_20_lc"); }

void Edit::setText(std::string_view text) {
  const std::vector<Sign> before = std::exchange(signs_, {});
  cursor_ = 0;
  changed();
  insert(text, [&](const std::string& link) {
    const auto held = std::find_if(before.begin(), before.end(), [&](const Sign& sign) { return sign.link == link; });
    return held == before.end() ? link : held->shown;
  });
}

std::string Edit::text() const {
  std::string all;
  for (const Sign& sign : signs_) all += sign.link.empty() ? sign.shown : LINK_SIGN + sign.link + LINK_SIGN;
  return all;
}

bool Edit::put(Sign sign) {
  if (signs_.size() >= (limit_ ? size_t(limit_) : MOST_SIGNS)) return false;
  signs_.insert(signs_.begin() + std::ptrdiff_t(cursor_++), std::move(sign));
  changed();
  return true;
}

void Edit::insert(std::string_view text, const LinkName& nameOf) {
  while (!text.empty()) {
    size_t length = signLength(text);
    if (text[0] != LINK_SIGN) {
      put({std::string(text.substr(0, length)), {}});
    } else if (const size_t end = text.find(LINK_SIGN, 1); end != text.npos) {
      const std::string link(text.substr(1, end - 1));
      if (!link.empty()) insertLink(link, nameOf ? nameOf(link) : link);
      length = end + 1;
    }
    text.remove_prefix(length);
  }
}

void Edit::insertLink(std::string link, std::string shown) { put({std::move(shown), std::move(link)}); }

bool Edit::hasFocus() const { return Engine::current().gui.focus() == this; }

void Edit::typed(std::string_view text) {
  while (!text.empty()) {
    const std::string sign(text.substr(0, signLength(text)));
    text.remove_prefix(sign.size());
    const auto code = static_cast<unsigned char>(sign[0]);
    if (code == '\n') raise(GuiEvent::CharInput, {.text = sign});  // Return stays out of the text; its window hears it
    if (code < ' ' || (digits_ && !std::isdigit(code)) || !put({sign, {}})) continue;
    raise(GuiEvent::CharInput, {.text = sign});
  }
}

void Edit::erased(bool ahead) {
  if (cursor_ == (ahead ? signs_.size() : 0)) return;
  signs_.erase(signs_.begin() + std::ptrdiff_t(ahead ? cursor_ : --cursor_));
  changed();
  raise(GuiEvent::CharInput);
}

void Edit::cursorMoved(int by) {
  cursor_ = size_t(std::clamp<std::ptrdiff_t>(std::ptrdiff_t(cursor_) + by, 0, std::ptrdiff_t(signs_.size())));
  changed();
}

void Edit::pressed(bool down, Point at) {
  if (!down) return;
  fit();
  const auto distance = [&](size_t sign) { return std::abs(start() + width(first_, sign) - at.x); };
  cursor_ = first_;
  while (cursor_ < last_ && distance(cursor_ + 1) < distance(cursor_)) ++cursor_;
  changed();
}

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

float Edit::start() const {
  const Font& font = Engine::current().fonts.named(this->font());
  const float room = w() - width(first_, last_);
  return font.offset.x + (font.across == Along::Start ? 0 : font.across == Along::Centre ? room / 2 : room);
}

void Edit::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  Engine& engine = Engine::current();
  const Font& font = engine.fonts.named(this->font());
  if (signs_.empty() && !hasFocus()) return engine.fonts.title(to, font, hint(), {w(), h()}, colourNamed("darkgray"));

  fit();
  engine.fonts.title(to, font, shown(first_, last_), {w(), h()}, titleColour());
  const float left = start(), bottom = (h() + font.size) / 2;
  for (size_t i = first_; i < last_; ++i)
    if (!signs_[i].link.empty())
      to.push_back({{left + width(first_, i), bottom, width(i, i + 1), 1}, engine.pictures.white(), titleColour()});
  if (!hasFocus()) return;
  const float x = std::min(left + width(first_, cursor_) + 1, w() - CURSOR_ROOM + 1);
  to.push_back({{x, bottom - font.size, CURSOR_ROOM - 1, font.size}, engine.pictures.white(), titleColour()});
}

namespace {

constexpr int EMOTES_MOVE = -20;

// Has a text drawn anew for each picture of its emotes.
class EmotesMove : public Animation {
 public:
  std::optional<float> advance(Control& text, float by) override {
    time_ += by;
    if (time_ >= EMOTE_PICTURE_SECONDS) text.changed();
    time_ = std::fmod(time_, EMOTE_PICTURE_SECONDS);
    return std::nullopt;
  }

 private:
  float time_ = 0;
};

}  // namespace

RichDisplayer::RichDisplayer(std::string name) : Control(std::move(name)) {
  setClipsChildren(true);
  text_.wrapWords = Engine::current().gui.wrapsWords;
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
  if (std::ranges::find(runs, RichRun::Kind::Emote, &RichRun::kind) != runs.end()) run(make<EmotesMove>(), EMOTES_MOVE);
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

void RichDisplayer::showLastRow() {
  toLast_ = true;
  changed();
}

void RichDisplayer::showFirstRow() {
  toLast_ = false;
  offset_ = 0;
  changed();
}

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

float RichDisplayer::lastRowsHeight(size_t count) {
  layOut();
  const auto& rows = text_.rows();
  return rows.size() <= count ? text_.size().h : text_.size().h - rows[rows.size() - count].top;
}

float RichDisplayer::longest() const { return std::max(0.f, text_.size().h - h()); }
float RichDisplayer::top() const { return (centredDown_ && longest() == 0 ? (h() - text_.size().h) / 2 : 0) - offset_; }

void RichDisplayer::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  laidOut_ = false;  // the pictures may have moved
  layOut();
  offset_ = toLast_ ? longest() : std::min(offset_, longest());
  const float shift = std::round(top());
  for (const RichText::Row& row : text_.rows()) {
    const float above = -row.top - shift, below = row.top + shift + row.height - h();
    const float seen = 1 - std::max({above, below, 0.f}) / std::max(row.height, 1.f);  // a row cut in two fades
    for (Sprite sprite : row.sprites) {
      sprite.place.y += shift;
      if (longest() > 0) sprite.colour.a = uint8_t(float(sprite.colour.a) * std::clamp(seen, 0.f, 1.f));
      if (sprite.place.bottom() > 0 && sprite.place.y < h()) to.push_back(sprite);
    }
  }
}

unsigned RichDisplayer::ownTouches() const { return hears(GuiEvent::Link) || longest() > 0 ? TOUCH_PRESS : TOUCH_NONE; }

void RichDisplayer::pressed(bool down, Point at) {
  if (down) {
    pressedAt_ = at;
    return;
  }
  for (const RichText::Row& row : text_.rows())
    for (const auto& link : row.links)
      if (link.place.contains({at.x, at.y - top()}) && link.place.contains({pressedAt_.x, pressedAt_.y - top()}))
        return raise(GuiEvent::Link, {.at = toScreen(at), .text = link.link});
}

bool RichDisplayer::dragged(Point by, Point) {
  if (longest() == 0) return false;
  toLast_ = false;
  offset_ = std::clamp(offset_ - by.y, 0.f, longest());
  changed();
  return true;
}

// --- slider

void Slider::setRange(int lowest, int highest) {
  lowest_ = lowest;
  highest_ = std::max(lowest, highest);
  setValue(value_);
  changed();
}

void Slider::setValue(int value) {
  value = std::clamp(value, lowest_, highest_);
  if (value_ == value) return;
  value_ = value;
  changed();
}

void Slider::follow(Point at) {
  const int before = value_;
  const float part = w() > h() ? (at.x - h() / 2) / (w() - h()) : 0;
  setValue(lowest_ + int(std::lround(std::clamp(part, 0.f, 1.f) * float(highest_ - lowest_))));
  if (value_ != before) raise(GuiEvent::SliderMove, {.index = value_});
}

void Slider::pressed(bool down, Point at) {
  if (down) follow(at);
}

bool Slider::dragged(Point, Point at) {
  follow(at);
  return true;
}

void Slider::setLook(std::string trough, std::string fill, std::string thumb) {
  trough_ = std::move(trough);
  fill_ = std::move(fill);
  thumb_ = std::move(thumb);
  changed();
}

void Slider::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  Engine& engine = Engine::current();
  const float part = highest_ > lowest_ ? float(value_ - lowest_) / float(highest_ - lowest_) : 0, thumb = h();
  const Rect trough{0, h() * 0.3f, w(), h() * 0.4f};
  nineSlice(to, engine.pictures.region(trough_, {Wanted::Use::Bar, 96, trough.h}), trough, {});
  const Rect fill{3, trough.y + 3, std::max(6.f, part * (w() - thumb) + thumb / 2), trough.h - 6};
  nineSlice(to, engine.pictures.region(fill_, {Wanted::Use::Bar, 96, fill.h}), fill, {});
  to.push_back({{part * (w() - thumb), 0, thumb, thumb},
                engine.pictures.region(thumb_, {Wanted::Use::Icon, thumb, thumb}),
                Colour{}});
}

// --- scroll

Scroll::Scroll(std::string name) : Control(std::move(name)), content_(addHolder("content")) { setClipsChildren(true); }

void Scroll::setAcross(bool on) {
  across_ = on;
  down_ = !on;
}

Point Scroll::farthest() const {
  const Rect inside = content_.contentExtent();
  const Size size = contentSize_.value_or(Size{inside.right(), inside.bottom()});
  return {across_ ? std::max(0.f, size.w - w()) : 0, down_ ? std::max(0.f, size.h - h()) : 0};
}

float Scroll::longest() const { return down_ ? farthest().y : farthest().x; }

void Scroll::setContentSize(std::optional<Size> size) {
  contentSize_ = size;
  changed();
}

void Scroll::setBar(std::string picture) {
  bar_ = std::move(picture);
  changed();
}

void Scroll::paint(std::vector<Sprite>& to) {
  constexpr float WIDTH = 6, SHORTEST = 30;
  Control::paint(to);
  if (bar_.empty()) return;
  const Point more = farthest();
  const auto add = [&](Rect bar) {
    to.push_back({bar, Engine::current().pictures.region(bar_, {Wanted::Use::Bar, WIDTH, WIDTH}), Colour{}});
  };
  // Its share of the whole, but never too short to be seen.
  const auto lengthOf = [&](float seen, float hidden) { return std::max(seen * seen / (seen + hidden), SHORTEST); };
  if (const float length = lengthOf(w(), more.x); more.x > 0)
    add({(w() - length) * corner_.x / more.x, h() - WIDTH, length, WIDTH});
  if (const float length = lengthOf(h(), more.y); more.y > 0)
    add({w() - WIDTH, (h() - length) * corner_.y / more.y, WIDTH, length});
}

void Scroll::scrollTo(Point corner) {
  const Point most = farthest(), kept{std::clamp(corner.x, 0.f, most.x), std::clamp(corner.y, 0.f, most.y)};
  if (kept == corner_) return;
  corner_ = kept;
  content_.setPos(-std::round(kept.x), -std::round(kept.y));
  changed();
  raise(GuiEvent::ScrollChange);
}

void Scroll::setOffset(float offset, bool animated) {
  setCorner(down_ ? Point{corner_.x, offset} : Point{offset, corner_.y}, animated);
}

void Scroll::setCorner(Point corner, bool animated) {
  speed_ = {};
  target_.reset();
  if (!animated) return scrollTo(corner);
  const Point most = farthest();
  target_ = {std::clamp(corner.x, 0.f, most.x), std::clamp(corner.y, 0.f, most.y)};
  animate(true);
}

void Scroll::pressed(bool down, Point) {
  if (!down) return;
  speed_ = {};  // a touch holds the content
  target_.reset();
}

bool Scroll::dragged(Point by, Point) {
  if (!follows_) return false;
  const float x = std::abs(by.x), y = std::abs(by.y);
  if (!held_ && across_ != down_ && (across_ ? x <= y : y <= x)) return false;  // it goes another way
  const double now = Engine::current().clock.seconds();
  const float passed = float(now - lastMove_);
  if (held_ && passed > 0)
    speed_ = {std::lerp(speed_.x, -by.x / passed, 0.5f), std::lerp(speed_.y, -by.y / passed, 0.5f)};
  if (!held_) speed_ = {};
  held_ = true;
  lastMove_ = now;
  scrollTo({corner_.x - by.x, corner_.y - by.y});
  return true;
}

void Scroll::dropped() {
  held_ = false;
  if (Engine::current().clock.seconds() - lastMove_ > 0.1) speed_ = {};
  animate(std::hypot(speed_.x, speed_.y) > SLOWEST);
}

void Scroll::update(float seconds) {
  if (target_) {
    const Point left{target_->x - corner_.x, target_->y - corner_.y};
    const bool there = std::hypot(left.x, left.y) < 1;
    const float part = std::min(1.f, seconds * GLIDE);
    scrollTo(there ? *target_ : Point{corner_.x + left.x * part, corner_.y + left.y * part});
    if (there) target_.reset();
  } else {
    const Point before = corner_;
    scrollTo({corner_.x + speed_.x * seconds, corner_.y + speed_.y * seconds});
    const float slowing = corner_ == before ? 0 : std::exp(-SLOWING * seconds);
    speed_ = {speed_.x * slowing, speed_.y * slowing};
  }
  if (!target_ && std::hypot(speed_.x, speed_.y) < SLOWEST) animate(false);
}

// --- pages

Page::Page(std::string name) : Control(std::move(name)), strip_(addHolder("strip")) { setClipsChildren(true); }

Control& Page::addPage() {
  Control& page = strip_.add<Control>("page" + std::to_string(pages()));
  page.setPos(float(pages() - 1) * w(), 0);
  page.setSize(w(), h());
  return page;
}

void Page::placed() {
  for (size_t i = 0; i < strip_.children().size(); ++i) {
    strip_.children()[i]->setPos(float(i) * w(), 0);
    strip_.children()[i]->setSize(w(), h());
  }
  show(current_);
}

void Page::show(int page, bool animated) {
  const int before = std::exchange(current_, std::clamp(page, 0, std::max(0, pages() - 1)));
  const Point to{-float(current_) * w(), 0};
  strip_.stop(TURN_ID);
  if (!animated) return strip_.setPos(to.x, to.y);
  strip_.run(moveTo({}, to, 0.2f), TURN_ID);
  if (current_ != before) raise(GuiEvent::PageChange, {.index = current_});
}

bool Page::dragged(Point by, Point) {
  if (!follows_ || (std::abs(by.x) <= std::abs(by.y) && strip_.x() == -float(current_) * w())) return false;
  strip_.stop(TURN_ID);
  strip_.setPos(std::clamp(strip_.x() + by.x, -float(std::max(0, pages() - 1)) * w(), 0.f), 0);
  return true;
}

void Page::dropped() {
  const float moved = -strip_.x() - float(current_) * w();
  show(current_ + (moved > w() / 5 ? 1 : moved < -w() / 5 ? -1 : 0), true);
}

// --- image table

void ImageTable::setGrid(int rows, int columns, Size cell, Size spacing, Point start) {
  removeChildren();
  selected_ = -1;
  for (int i = 0; i < rows * columns; ++i) {
    Control& made = add<Control>(std::to_string(i));
    made.setPos(start.x + float(i % columns) * (cell.w + spacing.w),
                start.y + float(i / columns) * (cell.h + spacing.h));
    made.setSize(cell.w, cell.h);
    made.setFont("ht_20_cc");
    made.addDraw(Draw::Kind::WidgetImage);
    Draw& title = made.addDraw(Draw::Kind::Title);
    title.alignRight = title.alignBottom = true;
  }
  changed();
}

void ImageTable::setLook(std::string cell, std::string selected) {
  cellLook_ = std::move(cell);
  selectedLook_ = std::move(selected);
  changed();
}

void ImageTable::select(int index) {
  if (selected_ == index) return;
  selected_ = index;
  changed();
}

int ImageTable::partAt(Point at) const {
  const auto& cells = children();
  const auto touched = std::find_if(cells.begin(), cells.end(),
                                    [&](const auto& cell) { return cell->isVisible() && cell->place().contains(at); });
  return touched == cells.end() ? -1 : int(touched - cells.begin());
}

void ImageTable::pressed(bool down, Point at) {
  if (const int touched = partAt(at); !down && touched >= 0) select(touched);
}

void ImageTable::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  for (size_t i = 0; i < children().size(); ++i) {
    const std::string& look = int(i) == selected_ && !selectedLook_.empty() ? selectedLook_ : cellLook_;
    const Rect& place = children()[i]->place();
    if (look.empty() || !children()[i]->isVisible()) continue;
    to.push_back({place, Engine::current().pictures.region(look, {Wanted::Use::Panel, place.w, place.h}), Colour{}});
  }
}

// --- animation box

void AnimBox::play(std::string animation, bool loops, float pictureSeconds) {
  animation_ = std::move(animation);
  loops_ = loops;
  pictureSeconds_ = pictureSeconds;
  time_ = 0;
  shown_ = 0;
  pictures_ = picturesOf(Engine::current().pictures, animation_);
  animate(true);
  changed();
}

void AnimBox::stop() {
  animation_.clear();
  animate(false);
  changed();
}

void AnimBox::update(float seconds) {
  const int count = std::max(pictures_, 1);
  time_ += seconds;
  const int at = int(time_ / pictureSeconds_), shown = loops_ ? at % count : std::min(at, count - 1);
  if (std::exchange(shown_, shown) != shown) changed();
  if (loops_ || at < count) return;
  animate(false);
  raise(GuiEvent::AnimationEnd);
}

void AnimBox::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  if (animation_.empty()) return;
  const std::string picture = pictures_ ? animation_ + std::to_string(shown_ + 1) : animation_;
  to.push_back({{0, 0, w(), h()}, Engine::current().pictures.region(picture, {Wanted::Use::Icon, w(), h()}), Colour{}});
}

}  // namespace engine
