#include "game/logic/ui/kit/CountPicker.h"

#include <algorithm>

#include "engine/core/Format.h"

namespace {

constexpr float SIDE = 64, NUMBER_W = 96, NUMBER_H = 40;

// Steps as it is pressed, and on and on while it is held.
class StepButton final : public Button {
 public:
  using Button::Button;
  Handler<bool> step;  // whether it is held

 protected:
  void pressed(bool down, Point at) override {
    Button::pressed(down, at);
    held_ = 0;
    if (down) step(false);
    animate(down);
  }
  void update(float seconds) override {
    constexpr float BEFORE_IT_RUNS = 0.5f;
    held_ += seconds;
    if (held_ > BEFORE_IT_RUNS) step(true);
  }

 private:
  float held_ = 0;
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
          label("choose_most", "ht_24_lc", {}).colour("navajowhite"),
      },
      *this, elems_, this);
  elems_.get<StepButton>("up_btn").step = {[this](bool held) { pick(count_ - step_ * (held ? held_ : 1)); }};
  elems_.get<StepButton>("next_btn").step = {[this](bool held) { pick(count_ + step_ * (held ? held_ : 1)); }};
  auto& number = elems_.get<Edit>("choose_num");
  number.setDigitsOnly(true);
  number.on(MOUSE_DOWN, {[&number] { number.clear(); }});
}

void CountPicker::placed() {
  constexpr float GAP = 14, SLIDER = 44;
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
  highest_ = std::max(lowest, highest);
  elems_.get<Slider>("choose_slider").setRange(lowest_, highest_);
  elems_.get<Edit>("choose_num").setLimit(int(std::to_string(highest_).size()));
  elems_.get("choose_most").setTitle("/" + std::to_string(highest_));
  for (const char* part : {"up_btn", "choose_slider", "next_btn", "choose_num"})
    elems_.get(part).setEnabled(highest_ > lowest_);
  choose(count_);
}

void CountPicker::choose(int count) {
  count_ = std::clamp(count, lowest_, highest_);
  elems_.get<Slider>("choose_slider").setValue(count_);
  elems_.get<Edit>("choose_num").setText(std::to_string(count_));
  elems_.get("choose_num").setHint(std::to_string(count_));  // while nothing is typed
}

void CountPicker::pick(int count) {
  const int before = count_, beyond = (count - lowest_) % step_;
  choose(beyond > 0 ? count + step_ - beyond : count);
  if (count_ != before) raise(SLIDER_MOVE, {.index = count_});
}

void CountPicker::onTyped() {
  auto& edit = elems_.get<Edit>("choose_num");
  const std::string typed = edit.text();
  const auto number = readNumber(typed);
  if (!number) return;
  pick(int(*number));
  if (*number < count_) edit.setText(typed);  // more digits may follow
}
