#pragma once

#include <optional>

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Countdown.h"
#include "launch/ui/ui_util.h"

// A label that tells how long something lasts by the server's clock. It counts by itself, and stays at zero.
class TimeLeft : public Label {
 public:
  explicit TimeLeft(std::string name) : Label(std::move(name)) { addDraw(Draw::Kind::Title); }

  void show(const char* textKey, std::optional<int64_t> endTime) {  // nothing: the label is empty
    key_ = textKey;
    end_ = endTime;
    tell();
    animate(end_.has_value());
  }

 private:
  void update(float) override { tell(); }
  void tell() {
    const int64_t now = GetServerTime();
    const std::string text = end_ ? Localize_cns(key_, clockText(std::max(*end_, now) - now)) : std::string();
    if (text != title()) setTitle(text);
  }

  const char* key_ = "";
  std::optional<int64_t> end_;
};
