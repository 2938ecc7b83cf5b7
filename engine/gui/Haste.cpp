#include "engine/gui/Haste.h"

#include <algorithm>
#include <cctype>
#include <cmath>

#include "engine/Engine.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Finger.h"

namespace engine {
namespace {

constexpr double UNSEEN_SECONDS = 0.3, REST_SECONDS = 0.6;
constexpr float SAME_PLACE = 30;  // a finger that taps again hits within that

bool isWithin(Point place, Point at) { return std::hypot(at.x - place.x, at.y - place.y) <= SAME_PLACE; }

// A question is asked in front of all else.
bool isInFront(const Control& at) {
  const auto* frame = dynamic_cast<const Frame*>(&at);
  return frame && frame->layer() == Layer::Effect;
}

// Tells what a control is about: the row of a list in which it lies, or the question; or the control itself.
const Control& matterAround(const Control& control) {
  for (const Control* at = &control; at->parent(); at = at->parent())
    if (isInFront(*at) || dynamic_cast<const Scroll*>(at->parent()->parent())) return *at;
  return control;
}

// Reads the words of a control, mostly without figures: a list's row means the same when a count or a price in it
// changes. Figures at the end of a name belong to it.
void read(const Control& control, std::string& words, bool figures) {
  if (!control.isVisible()) return;
  const auto* rich = dynamic_cast<const RichDisplayer*>(&control);
  const auto isOfName = [](char sign) { return std::isalnum(static_cast<unsigned char>(sign)); };
  if (const std::string text = rich ? rich->plainText() : control.title(); !text.empty())
    for (const char sign : '\n' + text)
      if (figures || sign < '0' || sign > '9' || (isOfName(words.back()) && isOfName(words.end()[-2]))) words += sign;
  for (const auto& inner : control.children()) read(*inner, words, figures);
}

}  // namespace

// "Accept" means somebody else as soon as another player's row has moved up. The button of a question is another one
// whenever it asks for something else, or for another price.
Haste::Sight Haste::look(Point at) const {
  const Control* control = finger_.at(at);
  if (!control) return {};
  const Control& matter = matterAround(*control);
  std::string words;
  read(matter, words, isInFront(matter));
  const Control* window = control;
  while (window->parent() != &root_) window = window->parent();
  if (isInFront(matter)) return {window->name(), control->name() + words};
  return {window->name(), control->name(), words};
}

void Haste::watch() {
  Sight lies = look(tap_.at);
  if (lies != tap_.lies) tap_.cameUp = engine_.clock.seconds();
  tap_.lies = std::move(lies);
}

bool Haste::isDisplayLate() const { return !shown_.empty() && shown_ != windows(); }
bool Haste::isNear(Point at) const { return isWithin(tap_.at, at); }

// The player need not wait for a button of the next window that is called the same and says the same: whoever goes back
// twice knows what he does.
bool Haste::isTooNew(Point at) {
  if (!isNear(at)) return false;
  watch();  // something may have come up since the last frame
  if (engine_.clock.seconds() - tap_.cameUp >= UNSEEN_SECONDS) return false;
  const Sight sight = look(at);
  const bool isSilent = sight.says.empty() || tap_.meant.says.empty();  // an arrow is a "Back", too
  const bool isAlike = sight.name == tap_.meant.name && (isSilent || sight.says == tap_.meant.says);
  return !isAlike;
}

// A hasty tap orders nothing and answers no question. Nor does it close the dialog that the last one has opened, when
// it falls beside it. The same button once more is no haste, whatever it says by now.
bool Haste::isBeforeRest(Point at, const Sight& sight) const {
  const bool hasRested = engine_.clock.seconds() - std::max(tap_.cameUp, tap_.when) >= REST_SECONDS;
  if (!isNear(at) || hasRested) return false;
  const bool isSameButton = sight.name == tap_.meant.name && sight.window == tap_.meant.window;
  const bool hasComeUp = tap_.cameUp >= 0;
  return tap_.isHasty || (hasComeUp && !isSameButton);
}

// A button is one place, however wide it is.
void Haste::goTo(Point at) {
  auto* button = dynamic_cast<Button*>(finger_.at(at));
  const bool isThere = (button && place_.button == button) || isWithin(place_.at, at);
  if (!isThere) place_ = {.number = place_.number + 1, .at = at, .button = button};
}

bool Haste::isAnswerUnseen() const {
  return place_.answered >= 0 && engine_.clock.seconds() - place_.answered < REST_SECONDS;
}

void Haste::answered(int place) {
  if (place == place_.number) place_.answered = engine_.clock.seconds();
}

Haste::Tap Haste::judge(Point at) {
  const double now = engine_.clock.seconds();
  if (isDisplayLate()) {  // he taps on what it still shows
    tap_ = {.at = at, .lies = look(at), .when = now, .cameUp = now};
    return Tap::Ignored;
  }
  if (isTooNew(at)) {
    tap_.when = now;
    return Tap::Ignored;
  }
  goTo(at);
  if (isAnswerUnseen()) {
    tap_.when = now;  // he taps on, and has to rest before he answers what has come up there
    return Tap::Scrolls;
  }
  const Sight sight = look(at);
  tap_ = {.at = at, .meant = sight, .lies = sight, .when = now, .isHasty = isBeforeRest(at, sight)};
  return Tap::Counts;
}

std::vector<Ref<Control>> Haste::windows() const {
  std::vector<Ref<Control>> all;
  for (const auto& frame : root_.children())
    if (frame->isVisible()) all.emplace_back(frame);
  return all;
}

void Haste::showed(bool all) {
  if (all) shown_ = windows();
  // What has just come up there is still to be seen.
  if (const double now = engine_.clock.seconds(); !all && now - tap_.cameUp < UNSEEN_SECONDS) tap_.cameUp = now;
}

}  // namespace engine
