/*
 * Lays out a row of tabs in a strip that scrolls, with an arrow at either side when they do not
 * fit. show() takes the tabs and builds controls anew only when names, titles or icons differ.
 * build() ends in layOut(), which picks the letters, the widths and the arrows, and then
 * paintTitles() sets fonts, colours and icons. The strip's children are found by the names in
 * items_, so names must differ within a row.
 */
#include "launch/ui/TabRow.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Format.h"
#include "engine/draw/Pictures.h"

namespace {

constexpr auto IMAGE = "anNiu_tab";
constexpr int SIZES[] = {24, 20, 18, 16};  // of the letters; the first in high rows with room alone
constexpr float GAP = 5, NARROW_GAP = 2, MARGIN = 10, WIDE_MARGIN = 20, WIDEST = 190, ARROW = 46, ARROW_HEIGHT = 52,
                LARGE = 56, DOT_ROOM = 5;  // red dots stand out of their tabs

// Scrolls as little as needed. With a strip 400 wide at offset 0, a tab at 380 that is 100 wide
// ends at 485 with its gap, so the offset becomes 85.
void bringIntoView(Scroll& strip, const Control& tab, bool glides = false) {
  const float begin = tab.x(), end = begin + tab.w() + GAP;
  if (begin < strip.offset())
    strip.setOffset(begin, glides);
  else if (end > strip.offset() + strip.w())
    strip.setOffset(end - strip.w(), glides);
}

}  // namespace

void addRedDot(Control& button) {
  constexpr float DOT = 22;
  Label& dot = button.add<Label>("btnTips");
  dot.addDraw(Draw::Kind::WidgetImage);
  dot.setImage("hongDian");
  dot.setSize(DOT, DOT);
  dot.setAnchor({1, 0}, {0.8f, 0.2f});
}

void showRedDot(Control& button, bool waits) {
  if (!button.child("btnTips")) addRedDot(button);
  button.child("btnTips")->setVisible(waits);
}

void addArrow(Control& button, bool toTheLeft) {
  button.addDraw(Draw::Kind::Image, "YaoQingJianTou").mirrored = toTheLeft;
}

TabRow::TabRow(std::string name)
    : Control(std::move(name)),
      tabs_(&add<Tab>("group")),
      strip_(&add<Scroll>("strip")),
      left_(&arrow("left", -1)),
      right_(&arrow("right", 1)) {
  strip_->setAcross(true);
  strip_->setBar("");
  strip_->on(GuiEvent::ScrollChange, {&TabRow::glow, this});
}

Button& TabRow::arrow(const char* name, int by) {
  Button& arrow = add<Button>(name);
  addArrow(arrow, by < 0);
  arrow.on(GuiEvent::MouseUp, {[this, by] { turn(by); }, this});
  AnimBox& glow = arrow.add<AnimBox>("glow");
  glow.setTouches(TOUCH_NONE);
  glow.setPos(-6, -6);
  glow.setSize(ARROW + 12, ARROW_HEIGHT + 12);
  glow.play("guideFang");
  return arrow;
}

void TabRow::setLook(const Look& look) {
  look_ = look;
  // With items_ emptied, show() finds a difference and builds anew, though the tabs are the same.
  if (!items_.empty()) show(std::exchange(items_, {}), chosen());
}

void TabRow::show(std::vector<Item> tabs, int chosen) {
  for (size_t i = 0; i < tabs.size(); ++i)
    if (tabs[i].name.empty()) tabs[i].name = name() + std::to_string(i + 1);
  // ready and dot are left out: a change of these keeps the controls and, with the same tab
  // chosen, the strip's offset.
  const auto isSame = [](const Item& a, const Item& b) {
    return a.name == b.name && a.title == b.title && a.icon == b.icon;
  };
  const bool same = std::ranges::equal(items_, tabs, isSame);
  items_ = std::move(tabs);
  if (!same) build();
  for (const Item& item : items_) {
    Control& tab = *strip_->child(item.name);
    tab.setGrey(!item.ready);
    tab.child("btnTips")->setVisible(item.dot);
  }
  if (!same || chosen != this->chosen()) choose(chosen);
  glow();
}

void TabRow::build() {
  strip_->removeChildren();
  tabs_->remove();
  tabs_ = &add<Tab>("group");
  tabs_->on(GuiEvent::CheckChange, {&TabRow::paintTitles, this});
  for (size_t i = 0; i < items_.size(); ++i) {
    CheckBox& tab = strip_->add<CheckBox>(items_[i].name);
    tab.setImage(look_ ? look_->image : IMAGE);
    tab.setTitle(items_[i].title);
    // Holds the number, not a reference to the item, since show() replaces items_ even when the
    // controls stay.
    tab.on(GuiEvent::MouseUp, {[this, i] {
                                 bringIntoView(*strip_, *strip_->child(items_[i].name), true);
                                 raise(GuiEvent::CheckChange, {.index = int(i)});
                               },
                               this});
    if (!items_[i].icon.empty()) {
      tab.add<Label>("icon").addDraw(Draw::Kind::WidgetImage);
      tab.child("icon")->setImage(items_[i].icon);
    }
    addRedDot(tab);
    tabs_->addItem(tab);
  }
  layOut();
}

void TabRow::layOut() {
  // Without a width there is nothing to share out; placed() calls this again.
  if (items_.empty() || w() <= 0) return;
  // What each tab takes of the row, in letters of that size; 0: in those of its look.
  const auto widthsIn = [&](int size) {
    Fonts& fonts = Engine::current().fonts;
    const Font& font = fonts.named(size ? format("ht_%d_cc_stroke", size) : look_->chosenFont);
    const float around = 2 * (size == SIZES[0] ? WIDE_MARGIN : MARGIN) + GAP;
    std::vector<float> widths;
    for (const Item& item : items_)
      widths.push_back(fonts.width(font, strip_->child(item.name)->title()) + (item.icon.empty() ? 0 : iconSide()) +
                       around);
    return widths;
  };
  const auto spareBeside = [&](const std::vector<float>& widths) {
    // The last tab needs no gap after it, hence one GAP more than the width.
    return w() + GAP - std::accumulate(widths.begin(), widths.end(), 0.f);
  };
  const auto doAllFitIn = [&](int size) { return spareBeside(widthsIn(size)) >= 0; };
  // Rows lower than 56 start at 20. If not even 16 fits, the letters go back to 20, as the tabs
  // then scroll anyway.
  const auto* largest = h() < LARGE ? SIZES + 1 : SIZES;
  const auto* fitting = std::find_if(largest, std::end(SIZES), doAllFitIn);
  const bool hasStep = look_ && look_->step, keepsLook = hasStep || (look_ && doAllFitIn(0));
  letters_ = keepsLook ? 0 : fitting == std::end(SIZES) ? SIZES[1] : *fitting;
  const std::vector<float> widths = widthsIn(letters_);
  const float spare = spareBeside(widths), count = float(items_.size()), widest = std::ranges::max(widths);
  const bool hasArrows = hasStep || spare < 0;
  const float margin = hasArrows ? ARROW + GAP : 0;
  const float room = w() + GAP - 2 * margin;
  // Between arrows stand as many whole tabs as the widest allows: a row 600 wide leaves 600 + 5 -
  // 2 * 51 = 503, a widest of 150 fits three times, so a step is 167.7. When all fit, each gets an
  // equal share, but no more than the larger of 190 and the widest.
  step_ = hasStep     ? look_->step
          : spare < 0 ? room / std::max(1.f, std::floor(room / widest))
                      : std::min(room / count, std::max(widest, WIDEST));
  strip_->setPos(margin, -DOT_ROOM);
  strip_->setSize(room, h() + DOT_ROOM);
  float x = 0;
  for (size_t i = 0; i < items_.size(); ++i) {
    // Where equal shares are too narrow for the longest word, each tab keeps its own width plus a
    // part of the spare: widths of 300 and 100 in a room of 500 become 350 and 150.
    const float width = step_ < widest && !hasStep ? widths[i] + spare / count : step_;  // long words among short ones
    Control& tab = *strip_->child(items_[i].name);
    tab.setPos(x, DOT_ROOM);
    tab.setSize(width - (hasStep ? NARROW_GAP : GAP), h());
    x += width;
  }
  strip_->setContentSize(Size{x, h()});
  for (Button* arrow : {left_, right_}) {
    arrow->setVisible(hasArrows);
    arrow->setSize(ARROW, ARROW_HEIGHT);
    arrow->setPos(arrow == left_ ? 0 : w() - ARROW, (h() - ARROW_HEIGHT) / 2);
  }
  paintTitles();
}

float TabRow::iconSide() const { return h() * 0.55f; }

// The chosen tab's title stands out, and its icon is pressed where there is such a picture.
void TabRow::paintTitles() {
  Engine& engine = Engine::current();
  Fonts& fonts = engine.fonts;
  for (size_t i = 0; i < items_.size(); ++i) {
    Control& tab = *strip_->child(items_[i].name);
    const bool isChosen = int(i) == chosen();
    const float side = items_[i].icon.empty() ? 0 : iconSide();
    const std::string font = !look_
                                 ? format("ht_24_cc_stroke_%s_X%d", isChosen ? "saddlebrown" : "ublack", int(side / 2))
                             : isChosen ? look_->chosenFont
                                        : look_->otherFont;
    // Swaps the first five characters, so the fonts of a look must begin like ht_24: with letters_
    // at 18, ht_24_cc_stroke becomes ht_18_cc_stroke.
    tab.setFont(letters_ ? format("ht_%d", letters_) + font.substr(std::size("ht_24") - 1) : font);
    tab.setTitleColour(colourNamed(isChosen ? "white" : look_ ? look_->otherColour : "navajowhite"));
    if (!side) continue;
    const float words = fonts.width(fonts.named(tab.font()), tab.title());
    const std::string pressed = items_[i].icon + "_down";
    Control& icon = *tab.child("icon");
    icon.setImage(isChosen && engine.pictures.area(pressed) ? pressed : items_[i].icon);
    // Icon and words are centred as one: in a tab of 200, words of 80 and an icon of 30 put the
    // icon at 45.
    icon.setPos((tab.w() - words - side) / 2, (tab.h() - side) / 2);
    icon.setSize(side, side);
  }
}

void TabRow::choose(int number) {
  tabs_->select(number);
  paintTitles();
  // A negative number leaves no tab to scroll to; one past the end throws from at().
  if (number < 0) return;
  bringIntoView(*strip_, *strip_->child(items_.at(size_t(number)).name));
}

void TabRow::setDot(int number, bool on) {
  Item& item = items_.at(size_t(number));
  // Kept in items_ too, or a rebuild by setLook() would lose it.
  item.dot = on;
  strip_->child(item.name)->child("btnTips")->setVisible(on);
  glow();
}

void TabRow::turn(int by) {
  // Starts from the nearest whole tab: with steps of 168 and an offset of 400, 2.38 becomes 2, and
  // a turn by 1 goes to 504. A look with a fixed step keeps the fraction.
  const float from = strip_->offset() / step_, first = look_ && look_->step ? from : std::round(from);
  strip_->setOffset((first + float(by)) * step_, true);
}

void TabRow::glow() {
  // A tab cut off by more than 1 counts as beyond that edge. One dot in full view silences both
  // arrows.
  bool before = false, after = false, inView = false;
  for (const auto& tab : strip_->content().children()) {
    if (!tab->child("btnTips")->isVisible()) continue;
    const float begin = tab->x() - strip_->offset(), end = begin + tab->w();
    before |= begin < -1;
    after |= end > strip_->w() + 1;
    inView |= begin >= -1 && end <= strip_->w() + 1;
  }
  left_->child("glow")->setVisible(before && !inView);
  right_->child("glow")->setVisible(after && !inView);
}
