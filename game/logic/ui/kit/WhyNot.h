#pragma once

#include <string>
#include <utility>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"

// Why a button refuses just now, as a touch tells it; nothing while it works, or leads to what is missing. One function
// of its window gives it to the look and to the answer, so that they never differ:
//   elem("star_btn").setGrey(refusal());
//   if (const WhyNot why = refusal()) return why.tell();
// Where no text needs a value, a plain key does: `const char* refusal()`, and `return tip(why)`.
//
// What the server alone has to refuse is sent, however grey the button. Only whoever is short of what it takes is told
// here that it would come to nothing: else he would get that first, and read it then.
class WhyNot {
 public:
  WhyNot() = default;
  WhyNot(const char* key) : text_(key ? Localize_cns(key) : "") {}
  template <class... Values>
  WhyNot(const char* key, Values&&... values) : text_(Localize_cns(key, std::forward<Values>(values)...)) {}

  explicit WhyNot(std::string text) : text_(std::move(text)) {}

  operator bool() const { return !text_.empty(); }
  void tell() const { MsgSystem::AddTagTips(text_); }
  // Where it is agreed that the player is asked all the same: he reads it below the question.
  std::string below(const std::string& question) const {
    return question + (text_.empty() ? "" : "#br" + XmlConverter::coloured("red", text_));
  }

 private:
  std::string text_;
};

// A question that the player may silence for the day, unless a yes would bring him nothing now: why, he reads below it
// each time.
inline void askUnlessVain(const std::string& question, ConfirmFrom from, const WhyNot& vain, Handler<> yes) {
  ask(vain.below(question), vain ? ConfirmFrom() : from, std::move(yes));
}
