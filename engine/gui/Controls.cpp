/*
 * Gives buttons, check boxes, tabs, sliders, image tables and animation boxes their behaviour and
 * their look. Touches arrive through pressed(), dragged() and clicked(), which alter the state;
 * changed() then has paint() build the sprites anew. Setters called from code raise no event,
 * whereas follow(), clicked() and picked() raise theirs once the new state is in place. A tab only
 * refers to its check boxes and keeps one of them checked, while an image table owns its cells as
 * children. An animation box is driven by update() for as long as animate() is on.
 */
#include "engine/gui/Controls.h"

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/core/Find.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Slices.h"
#include "engine/text/Emotes.h"

namespace engine {
namespace {

// One plate serves for buttons of all forms: where that would bend its corners, they are kept.
bool hasForm(Region picture, Size size) {
  constexpr float MOST = 1.1f;
  // Compares the proportions by cross-multiplying, which needs no division by a height. A 100 x 50
  // picture fits 210 x 100, as 10000 and 10500 are within a tenth of each other; at 240 x 100 it
  // is 10000 against 12000, and the corners are kept.
  const float wide = float(picture.w) * size.h, high = float(picture.h) * size.w;
  return wide <= high * MOST && high <= wide * MOST;
}

// A button's letters are as small as the longest words need them, its own or those of the buttons beside it.
float sizeOfLetters(const Control& button, const Font& font) {
  constexpr float EDGE = 8, LEAST = 14;
  Fonts& fonts = Engine::current().fonts;
  Font letters = font;
  // letters is shared by all the calls, so its size only falls and ends at what the tightest
  // button needs. A button 100 wide leaves 84 for its words. At 14 the shrinking stops, even if
  // the words are still too wide.
  const auto fit = [&](const Control& each) {
    while (letters.size > LEAST && fonts.width(letters, each.title()) > each.w() - 2 * EDGE) --letters.size;
  };
  fit(button);
  if (!button.parent()) return letters.size;
  // Only titled buttons of the same row and the same font size count, so that one with smaller
  // letters by design does not shrink the others.
  for (const auto& each : button.parent()->children())
    if (each->y() == button.y() && each->h() == button.h() && !each->title().empty() &&
        dynamic_cast<const Button*>(each.get()) && fonts.named(each->font()).size == font.size)
      fit(*each);
  return letters.size;
}

}  // namespace

// --- buttons

void Button::pressed(bool down, Point) {
  down_ = down;
  changed();
}

void Button::typed(std::string_view text) {
  // A typed line break acts as a press; the text lets a listener tell it from a touch.
  if (text == "\n") raise(GuiEvent::MouseUp, {.text = "\n"});
}

std::string Button::stateImage() const {
  const Pictures& pictures = Engine::current().pictures;
  std::string base = image();
  // Cuts the 8 characters of "_default", so "ok_default" and "ok" both lead to "ok_down" and
  // "ok_disable".
  if (base.ends_with("_default")) base.resize(base.size() - 8);
  const ImageArea* usual = pictures.area(base + "_default");
  const auto has = [&](const char* state) {
    // With a usual picture, a state's picture must also match it; without one it is enough that it
    // exists.
    return usual ? pictures.matching(base + state, *usual) : pictures.area(base + state);
  };
  if (down_ && has("_down")) return base + "_down";
  if (!isEnabled() && has("_disable")) return base + "_disable";
  return usual ? base + "_default" : image();
}

void Button::paint(std::vector<Sprite>& to) {
  Engine& engine = Engine::current();
  if (!image().empty()) {
    const std::string state = stateImage();
    // A pressed button without a picture for that state is darkened instead.
    const Colour tint = down_ && !state.ends_with("_down") ? Colour{200, 200, 200, 255} : Colour{};
    const Region picture = engine.pictures.region(state, {Wanted::Use::Button, w(), h()});
    // Less than twice as wide as high: 90 x 50 is an icon and is stretched to the button, 100 x 50
    // is not and has to pass hasForm().
    const bool isIcon = title().empty() && picture.w < 2 * picture.h;  // others bear words in a control of their own
    if (isIcon || hasForm(picture, {w(), h()}))
      to.push_back({{0, 0, w(), h()}, picture, tint});
    else
      nineSlice(to, picture, {0, 0, w(), h()}, tint);
  }
  Control::paint(to);
  if (title().empty()) return;
  // Marks where the title's sprites begin, so that a press moves the words down by 2 and leaves
  // the plate and the draws in place.
  const size_t first = to.size();
  Font letters = engine.fonts.named(font());
  letters.size = sizeOfLetters(*this, letters);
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
  // In a tab the press selects rather than toggles, so pressing the checked item again does not
  // uncheck it.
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

// --- slider

void Slider::setRange(int lowest, int highest) {
  lowest_ = lowest;
  // A highest below the lowest is raised to it, since std::clamp in setValue() needs its limits in
  // order.
  highest_ = std::max(lowest, highest);
  setValue(value_);
  // Needed even when the value stays the same, because the thumb's place depends on the range.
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
  // The thumb is a square of side h() whose centre runs from h() / 2 to w() - h() / 2. At 220 x 20
  // with a range of 0 to 10, a touch at x = 70 gives (70 - 10) / 200 = 0.3, so 3. A slider no
  // wider than high stays at its lowest value.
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
  // Ends beneath the thumb, which is painted last and covers the end. At 220 x 20 and a part of
  // 0.3 the fill is 60 + 10 = 70 wide; at least 6 is kept for the slices.
  const Rect fill{3, trough.y + 3, std::max(6.f, part * (w() - thumb) + thumb / 2), trough.h - 6};
  nineSlice(to, engine.pictures.region(fill_, {Wanted::Use::Bar, 96, fill.h}), fill, {});
  to.push_back({{part * (w() - thumb), 0, thumb, thumb},
                engine.pictures.region(thumb_, {Wanted::Use::Icon, thumb, thumb}),
                Colour{}});
}

// --- image table

void ImageTable::setGrid(int rows, int columns, Size cell, Size spacing, Point start) {
  removeChildren();
  // The old cells are gone, and so is what the index meant.
  selected_ = -1;
  for (int i = 0; i < rows * columns; ++i) {
    Control& made = add<Control>(std::to_string(i));
    // Cells run row by row: with 4 columns, number 6 lies in column 2 of row 1. select(), partAt()
    // and paint() take a cell's position among the children as its index, so their order must not
    // change.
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
  // Gaps between cells and hidden cells give -1.
  return touched == cells.end() ? -1 : int(touched - cells.begin());
}

void ImageTable::pressed(bool down, Point at) {
  // Selects on release only; a press let go outside the cells keeps the former selection.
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
  const int pictures = picturesOf(Engine::current().pictures, animation);  // others may have come meanwhile
  const bool isSame = animation == animation_ && pictureSeconds == pictureSeconds_ && pictures == pictures_;
  // Only a running loop with the same pictures goes on. One that plays once starts again, as does
  // a loop whose count of pictures has changed or is still zero.
  if (isSame && loops && loops_ && pictures) return;  // it runs on: its window was only filled anew
  animation_ = std::move(animation);
  loops_ = loops;
  pictureSeconds_ = pictureSeconds;
  time_ = 0;
  shown_ = 0;
  pictures_ = pictures;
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
  // Four pictures of 0.25 seconds make a round of 1: a time of 1.1 becomes 0.1 and shows the first
  // again. Without a loop 1.1 gives at = 4, the last picture stays, and the box ends.
  if (loops_) time_ = std::fmod(time_, pictureSeconds_ * float(count));
  const int at = int(time_ / pictureSeconds_), shown = std::min(at, count - 1);
  if (becomes(shown_, shown)) changed();
  if (loops_ || at < count) return;
  // Switched off before the event, so that a listener may call play() and keep the box moving.
  animate(false);
  raise(GuiEvent::AnimationEnd);
}

void AnimBox::paint(std::vector<Sprite>& to) {
  Control::paint(to);
  if (animation_.empty()) return;
  const auto picture = [this](int number) {
    // Names count from 1: with 4 pictures, shown_ = 3 takes the one ending in 4, and the one after
    // it wraps round to 1. Without numbered pictures the bare name is used.
    const std::string name = pictures_ ? animation_ + std::to_string(number % pictures_ + 1) : animation_;
    return Engine::current().pictures.region(name, {Wanted::Use::Icon, w(), h()});
  };
  to.push_back({{0, 0, w(), h()}, picture(shown_), Colour{}});
  picture(shown_ + 1);  // asked for ahead, so that the painters begin with it
}

}  // namespace engine
