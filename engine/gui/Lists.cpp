// Controls that hold lines: lists, trees, menus that drop down, and texts of several lines.

#include "engine/gui/Lists.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"

namespace engine {

// Turns touches on small inner controls into values of the larger ones: a thumb sets the bar's
// step, a tree's line opens or closes, a menu takes its choice from the tree it drops down. Events
// climb from inner to outer control, so a line's MouseUp becomes the tree's CheckChange and then
// the menu's. The select() and setValue() calls raise nothing, which lets handlers use them
// without a loop. The edit finds its positions by laying out the text up to them.
bool Thumb::dragged(Point by, Point) {
  // The upper limits never fall below 0, so std::clamp gets a valid range even in a parent smaller
  // than the thumb.
  setPos(std::clamp(x() + by.x, 0.f, std::max(0.f, parent()->w() - w())),
         std::clamp(y() + by.y, 0.f, std::max(0.f, parent()->h() - h())));
  raise(GuiEvent::SliderMove);
  return true;
}

// --- scroll bar

ScrollBar::ScrollBar(std::string name)
    : Control(std::move(name)),
      before_(add<Button>("before")),
      after_(add<Button>("after")),
      thumb_(add<Control>("way").add<Thumb>("thumb")) {
  before_.on(GuiEvent::MouseUp, {[this] { moveTo(value_ - 1); }, this});
  after_.on(GuiEvent::MouseUp, {[this] { moveTo(value_ + 1); }, this});
  thumb_.on(GuiEvent::SliderMove, {&ScrollBar::follow, this});
}

void ScrollBar::setLook(const std::string& thumb, const std::string& before, const std::string& after) {
  thumb_.setImage(thumb);
  before_.setImage(before);
  after_.setImage(after);
}

// At least 1, because placed() divides by it. Setting the value again clamps it to the new range
// and moves the thumb.
void ScrollBar::setSteps(int steps) {
  steps_ = std::max(steps, 1);
  setValue(value_);
}

void ScrollBar::setValue(int value) {
  value_ = std::clamp(value, 0, steps_);
  placed();
}

float ScrollBar::way() const {
  const Control& all = *thumb_.parent();
  return std::max(all.w() - thumb_.w(), all.h() - thumb_.h());
}

// The shorter side sizes the buttons and the thumb. A bar of 200 by 20 has a way 160 long, of
// which the thumb travels 140, so value 50 of 100 puts it at 70.
void ScrollBar::placed() {
  const float side = std::min(w(), h());
  const bool across = w() > h();
  Control& all = *thumb_.parent();
  for (Control* part :
       {static_cast<Control*>(&before_), static_cast<Control*>(&after_), static_cast<Control*>(&thumb_)})
    part->setSize(side, side);
  after_.setPos(w() - side, h() - side);
  all.setPos(across ? side : 0, across ? 0 : side);
  all.setSize(across ? w() - 2 * side : side, across ? side : h() - 2 * side);
  const float at = way() * float(value_) / float(steps_);
  thumb_.setPos(across ? at : 0, across ? 0 : at);
}

void ScrollBar::moveTo(int value) {
  const int before = value_;
  setValue(value);
  if (value_ != before) raise(GuiEvent::SliderMove, {.index = value_});
}

// The reverse of placed(): 70 of 140 with 100 steps gives 50. One of the thumb's coordinates is 0,
// so the larger one tells how far it has come.
void ScrollBar::follow() {
  const float at = std::max(thumb_.x(), thumb_.y());
  const int value = int(std::lround(at / std::max(way(), 1.f) * float(steps_)));
  if (value == value_) return;
  value_ = value;  // the thumb stays beneath the finger
  raise(GuiEvent::SliderMove, {.index = value_});
}

// --- tree

void Tree::setItems(std::string font, Size item) {
  font_ = std::move(font);
  size_ = item;
  arrange();
}

int Tree::addLine(const std::string& title, int beneath) {
  const int number = int(items_.size());
  Button& line = content().add<Button>("line" + std::to_string(number + 1));
  line.setTitle(title);
  line.on(GuiEvent::MouseUp, {[this, number] { touched(number); }, this});
  items_.push_back({&line, beneath});
  arrange();
  return number;
}

void Tree::select(int number) {
  selected_ = number;
  arrange();
}

// Flips the line before select(), whose arrange() then shows or hides what lies beneath it.
void Tree::touched(int number) {
  items_[size_t(number)].isOpen = !items_[size_t(number)].isOpen;
  select(number);
  raise(GuiEvent::CheckChange, {.index = number});
}

void Tree::arrange() {
  constexpr float INDENT = 20;
  float y = 0;
  const auto place = [&](const auto& self, int beneath, float indent) -> void {
    for (size_t i = 0; i < items_.size(); ++i) {
      if (items_[i].beneath != beneath) continue;
      Button& line = *items_[i].line;
      line.setVisible(true);
      line.setFont(font_);
      line.setTitleColour(colourNamed(int(i) == selected_ ? "gold" : "white"));
      line.setPos(indent, y);
      line.setSize(size_.w - indent, size_.h);
      y += size_.h;
      if (items_[i].isOpen) self(self, int(i), indent + INDENT);
    }
  };
  for (const Item& item : items_) item.line->setVisible(false);
  place(place, -1, 0);
}

// --- drop-down menu

DropMenu::DropMenu(std::string name)
    : Button(std::move(name)), panel_(add<Control>("panel")), list_(panel_.add<Tree>("list")) {
  panel_.addDraw(Draw::Kind::WidgetScaled);
  panel_.setVisible(false);
  list_.on(GuiEvent::CheckChange, {[this](const GuiArgs& args) {
                                     select(args.index);
                                     open(false);
                                     raise(GuiEvent::CheckChange, {.index = args.index});
                                   },
                                   this});
}

void DropMenu::setBackground(const std::string& image) { panel_.setImage(image); }

void DropMenu::addLine(const std::string& title) {
  titles_.push_back(title);
  list_.addLine(title);
  placed();
}

// A negative number clears the title; one past the last line makes at() throw.
void DropMenu::select(int number) {
  list_.select(number);
  setTitle(number < 0 ? "" : titles_.at(size_t(number)));
}

void DropMenu::placed() {
  constexpr size_t MOST = 6;
  const float height = h() * float(std::min(titles_.size(), MOST));
  panel_.setPos(0, h());
  panel_.setSize(w(), height);
  list_.setSize(w(), height);
  list_.setItems(font().empty() ? "ht_20_cc" : font(), {w(), h()});
}

void DropMenu::clicked() { open(!panel_.isVisible()); }

void DropMenu::open(bool on) {
  panel_.setVisible(on);
  if (on) toFront();  // its lines lie over what stands below it
}

// --- edit of several lines

RichText MultiLineEdit::layOut(size_t signs) const {
  RichText text;
  std::string all = shown(0, signs);
  std::vector<RichRun> runs;
  // Only the first line starts at 0, so each later one gets a Break before it. After the last, end
  // is npos and the loop stops.
  for (size_t from = 0, end = 0; end != all.npos; from = end + 1) {
    end = all.find('\n', from);
    if (from) runs.push_back({.kind = RichRun::Kind::Break, .font = font()});
    runs.push_back({.text = all.substr(from, end - from), .font = font(), .colour = titleColour()});
  }
  text.add(std::move(runs));
  Engine& engine = Engine::current();
  text.layOut(engine.fonts, engine.pictures, w());
  return text;
}

Point MultiLineEdit::endOf(const RichText& text) const {
  return text.rows().empty() ? Point{} : Point{text.rows().back().width, text.rows().back().top};
}

void MultiLineEdit::typed(std::string_view text) {
  const size_t end = text.find('\n');
  Edit::typed(text.substr(0, end));
  if (end == text.npos) return;
  insert("\n");
  raise(GuiEvent::CharInput, {.text = "\n"});
  typed(text.substr(end + 1));
}

// Tries each position, the end included, with a fresh layout for each. A row off costs 1000, so
// the row outweighs the column: with rows 24 high, a touch at y 30 is one row off the first and
// none off the second.
size_t MultiLineEdit::signAt(Point at) {
  const float height = Engine::current().fonts.lineHeight(Engine::current().fonts.named(font()));
  float nearest = std::numeric_limits<float>::max();
  size_t found = 0;
  for (size_t i = 0; i <= length(); ++i) {
    const Point end = endOf(layOut(i));
    const float far = std::abs(end.x - at.x) + 1000 * std::abs(std::floor((at.y + shift_ - end.y) / height));
    if (far < nearest) found = i;
    nearest = std::min(far, nearest);
  }
  return found;
}

void MultiLineEdit::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  Engine& engine = Engine::current();
  const Font& letters = engine.fonts.named(font());
  if (!length()) engine.fonts.title(to, letters, hint(), {w(), h()}, colourNamed("darkgray"));
  const float height = engine.fonts.lineHeight(letters);
  const Point cursor = endOf(layOut(cursor_));
  // Scrolls only as far as the cursor's row needs: in a height of 60 with rows of 24, a row at 72
  // keeps shift_ between 36 and 72. signAt() relies on the same shift_.
  shift_ = std::clamp(shift_, std::max(0.f, cursor.y + height - h()), std::max(0.f, cursor.y));
  const RichText all = layOut(length());
  const Point from = endOf(layOut(selectedFrom())), until = endOf(layOut(selectedTo()));
  for (const RichText::Row& row : all.rows()) {
    // The first selected row begins at from.x, the last ends at until.x, and those between are
    // marked whole.
    const float begin = row.top > from.y ? 0 : from.x, end = row.top < until.y ? row.width : until.x;
    if (hasFocus() && row.top >= from.y && row.top <= until.y && begin < end)
      to.push_back({{begin, row.top - shift_, end - begin, height}, engine.pictures.white(), SELECTED});
    for (Sprite sprite : row.sprites) {
      sprite.place.y -= shift_;
      if (sprite.place.y >= -1 && sprite.place.bottom() <= h() + 1) to.push_back(sprite);
    }
  }
  if (hasFocus())
    to.push_back({{cursor.x, cursor.y - shift_, 2, letters.size}, engine.pictures.white(), titleColour()});
}

}  // namespace engine
