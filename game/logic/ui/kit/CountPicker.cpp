/*
 * Keeps one number within a range and lets two buttons, a slider and a text field change it. Each
 * input works out a count with its own rounding and hands it to `change`, which goes through
 * `choose` to `keep`, where it is clamped, and raises SLIDER_MOVE if the number has become
 * another. `setRange` and `choose`, called by the owner, go round `change` and so raise nothing. A
 * StepButton measures its press by the frame updates, and that tells a tap from a hold.
 */
#include "game/logic/ui/kit/CountPicker.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/ui/kit/RichLabel.h"

namespace {

constexpr float SIDE = 64, NUMBER_W = 96, NUMBER_H = 40;

// Steps once for a tap, and on and on while it is held.
class StepButton final : public Button {
 public:
  using Button::Button;
  Handler<GuiEvent> tapped;  // its press and its end
  Handler<float> held;       // for so many milliseconds more

 protected:
  void pressed(bool down, Point at) override {
    Button::pressed(down, at);
    if (down) {
      seconds_ = 0;
      tapped(MOUSE_DOWN);
    }
    animate(down);
  }
  void clicked() override {
    Button::clicked();
    // After half a second the steps have come from `held`; the release must not add one more.
    if (!runs()) tapped(CLICK);
  }
  void update(float seconds) override {
    if (!isShown()) return animate(false);  // its window has gone beneath the finger
    seconds_ += seconds;
    if (runs()) held(seconds * 1000);
  }

 private:
  bool runs() const {
    constexpr float BEFORE_IT_RUNS = 0.5f;
    return seconds_ > BEFORE_IT_RUNS;
  }
  float seconds_ = 0;
};

}  // namespace

CountPicker::CountPicker(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          control<StepButton>("up_btn", {0, 0, SIDE, SIDE}).onPicture("jianHao_minus"),
          slider("choose_slider", {}, &CountPicker::onSlide),
          control<StepButton>("next_btn", {0, 0, SIDE, SIDE}).onPicture("jiaHao_plus"),
          panel("choose_bg", "shuRuTiao", {}),
          edit("choose_num", "ht_24_cc", {}).on(CHAR_INPUT, &CountPicker::onTyped),
          richLabel("choose_most", "ht_24_lc", {}).colour("lime"),
      },
      *this, elems_, this);
  addButton("up_btn", -1);
  addButton("next_btn", 1);
  auto& number = elems_.get<Edit>("choose_num");
  number.setDigitsOnly(true);
  // When typing ends, the field is written from the count, so that an empty or too small entry
  // does not stay there.
  number.on(GuiEvent::InputEnd, {[this] { choose(count_); }});
  writeAnew(number);
  choose(count_);
}

void CountPicker::addButton(const char* name, int way) {
  auto& button = elems_.get<StepButton>(name);
  button.tapped = {[this, way](GuiEvent event) {
    owed_ = 0;
    // When `waits_` is set the step comes with the click, otherwise with the press. The other of
    // the two events only clears what is owed.
    if ((event == CLICK) == waits_) move(way);
  }};
  button.held = {[this, way](float milliseconds) {
    // Fractions are carried over, so the speed does not depend on the frame rate: at a period of
    // 16, a frame of 40 ms owes 2.5 steps, makes 2 and keeps 0.5.
    owed_ += milliseconds / float(period_);
    const int steps = int(owed_);
    owed_ -= float(steps);
    if (steps) move(way * steps);
  }};
}

void CountPicker::hideNumber() {
  for (const char* part : {"choose_bg", "choose_num", "choose_most"}) elems_.get(part).setVisible(false);
}

void CountPicker::placed() {
  constexpr float GAP = 14, SLIDER = 38;  // its trough is 15 high
  const auto put = [this](const char* name, Rect at) {
    elems_.get(name).setPos(at.x, at.y);
    elems_.get(name).setSize(at.w, at.h);
  };
  const float middle = w() / 2, below = SIDE + 4;
  put("choose_slider", {SIDE + GAP, (SIDE - SLIDER) / 2, w() - 2 * (SIDE + GAP), SLIDER});
  put("next_btn", {w() - SIDE, 0, SIDE, SIDE});
  put("choose_bg", {middle - NUMBER_W + 20, below, NUMBER_W, NUMBER_H});
  put("choose_num", {middle - NUMBER_W + 26, below, NUMBER_W - 12, NUMBER_H});
  put("choose_most", {middle + 30, below, NUMBER_W, NUMBER_H});
}

void CountPicker::setRange(int lowest, int highest) {
  lowest_ = lowest;
  // A `highest` below `lowest` leaves just `lowest` to choose, and the slider and the field are
  // disabled.
  highest_ = std::max(lowest, highest);
  elems_.get<Slider>("choose_slider").setRange(begin_.value_or(lowest_), highest_);
  elems_.get<Edit>("choose_num").setLimit(int(std::to_string(highest_).size()));
  elems_.get("choose_most")
      .setTitle("/" + XmlConverter::coloured("navajowhite", std::to_string(highest)));  // perhaps below `lowest`
  for (const char* part : {"choose_slider", "choose_num"}) elems_.get(part).setEnabled(highest_ > lowest_);
  const int before = count_;
  keep(count_);
  // The field is rewritten only if the old count has fallen out of the range. An empty field stays
  // empty, and its hint shows the new count.
  if (count_ != before && !elems_.get<Edit>("choose_num").text().empty()) choose(count_);
}

void CountPicker::choose(int count) {
  keep(count);
  elems_.get<Edit>("choose_num").setText(std::to_string(count_));
}

void CountPicker::keep(int count) {
  count_ = std::clamp(count, lowest_, highest_);
  elems_.get<Slider>("choose_slider").setValue(count_);
  elems_.get("choose_num").setHint(std::to_string(count_));  // while nothing is typed
}

void CountPicker::pick(int count) {
  // Rounds up to a whole step: from 1 in steps of 10, 15 is 4 beyond 11 and becomes 21. Below the
  // lowest number the remainder is not positive, and the clamp lifts the count.
  const int beyond = (count - lowest_) % step_;
  change(beyond > 0 ? count + step_ - beyond : count);
}
// Chooses the nearest step, but the thumb stays beneath the finger.
void CountPicker::onSlide(const GuiArgs& args) {
  // From 1 in steps of 10, a thumb at 15 gives 11 and one at 17 gives 21.
  change(lowest_ + (args.index - lowest_ + step_ / 2) / step_ * step_);
  elems_.get<Slider>("choose_slider").setValue(args.index);
}
void CountPicker::change(int count) {
  const int before = count_;
  choose(count);
  if (count_ != before) raise(SLIDER_MOVE, {.index = count_});
}

void CountPicker::move(int steps) {
  int count = count_ + steps * step_;
  if (isClear_) {
    // For a most of 250 the buttons halt at 3 and at 248. The outer min and max keep a count that
    // already lies beyond such a halt, so that minus never raises it and plus never lowers it.
    const int least = highest_ / 100 + 1, most = highest_ - (highest_ + 99) / 100 + 1;
    count = steps < 0 ? std::min(count_, std::max(count, least)) : std::max(count_, std::min(count, most));
  }
  change(count);
}

void CountPicker::onTyped(const GuiArgs& args) {
  auto& edit = elems_.get<Edit>("choose_num");
  const std::string typed = edit.text();
  if (args.text == "\n") {
    choose(count_);
    // With a range of 10 to 50, Return behind "3" only puts "10" into the field. The window hears
    // of it when Return is pressed again, with the number in sight.
    if (edit.text() == typed) raise(CHAR_INPUT, {.text = args.text});
    return;
  }
  const auto number = readNumber(typed);
  if (!number) return;
  pick(int(*number));
  // `pick` has overwritten the field with the raised count, so the typed digits are put back: "3"
  // must stay for "35" to follow. A zero empties the field.
  if (*number < count_) edit.setText(*number > 0 ? typed : "");  // more digits may follow
}
