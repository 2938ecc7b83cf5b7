#pragma once

#include <functional>
#include <optional>

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/RichLabel.h"

// A text that tells how long something lasts by the server's clock. It counts by itself, and stays at zero.
template <class Text>
class Ticking : public Text {
 public:
  using Text::Text;

  // Without an end the label is empty.
  void show(const char* textKey, std::optional<int64_t> endTime) {
    show([textKey](int64_t left) { return Localize_cns(textKey, clockText(left)); }, endTime);
  }
  void show(std::function<std::string(int64_t left)> words, std::optional<int64_t> endTime) {
    words_ = std::move(words);
    end_ = endTime;
    told_.reset();
    tell();
    this->animate(end_.has_value());
  }
  // The same, but zero is told for its second, too, and then nothing.
  void showBeyond(std::function<std::string(int64_t left)> words, std::optional<int64_t> endTime) {
    show([words = std::move(words)](int64_t left) { return left ? words(left - 1) : std::string(); },
         endTime ? std::optional(*endTime + 1) : std::nullopt);
  }

 private:
  void update(float) override { tell(); }
  void tell() {
    const int64_t now = GetServerTime();
    const std::string text = end_ ? words_(std::max(*end_, now) - now) : std::string();
    if (std::exchange(told_, text) != text) this->setTitle(text);
  }

  std::function<std::string(int64_t left)> words_;
  std::optional<std::string> told_;
  std::optional<int64_t> end_;
};

class TimeLeft : public Ticking<Label> {
 public:
  explicit TimeLeft(std::string name) : Ticking(std::move(name)) { addDraw(Draw::Kind::Title); }
};
using RichTimeLeft = Ticking<RichLabel>;  // of several lines
