#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "engine/stage/Stage.h"
#include "game/logic/role/HeroRise.h"
#include "game/logic/ui/WngMrg.h"
#include "launch/ui/TabRow.h"
#include "realm/role/Hero.h"
#include "story/Player.h"
#include "story/Reading.h"
#include "story/Story.h"
#include "tests/Branch.h"
#include "tests/TestFolder.h"

namespace {

const std::string STORIES = engine::dataFolder() + "../tests/stories/";

using Look = std::vector<float>;
using Looks = std::map<std::string, Look>;  // of all controls in sight, by name

// What it says without its figures, which may be those of a clock.
float wordsOf(const Control& control) {
  std::string words = story::textOf(control);
  std::erase_if(words, [](char letter) { return letter >= '0' && letter <= '9'; });
  return float(std::hash<std::string>{}(words) % 1000000);
}

// Where a control stands, how much of it shows, what it says, and what the player has done there: scrolled, ticked it,
// or typed.
Look lookOf(Control& control) {
  constexpr float PERCENT = 100, BREATH = 5;
  const Rect& place = control.place();
  Look look{place.x, place.y, place.w, place.h, control.alpha(), control.scale() * PERCENT, control.rotation()};
  look.push_back(control.isEnabled() ? PERCENT : 0);
  look.push_back(wordsOf(control));
  if (const auto* box = dynamic_cast<const CheckBox*>(&control)) look.push_back(box->isChecked() ? PERCENT : 0);
  if (const auto* edit = dynamic_cast<const Edit*>(&control)) look.push_back(PERCENT * float(edit->text().size()));
  if (const auto* scroll = dynamic_cast<Scroll*>(&control)) {
    look.push_back(scroll->corner().x);
    look.push_back(scroll->corner().y);
  }
  for (const auto& draw : control.draws()) look.push_back(draw->shownAcross * PERCENT);
  // A figure may take its breath anew, but not cheer once more.
  const bool isFigure = dynamic_cast<ActorViewer*>(&control);
  std::vector<Sprite> sprites;
  if (isFigure || dynamic_cast<RichDisplayer*>(&control)) control.paint(sprites);
  if (!sprites.empty()) look.push_back(sprites.front().place.y / (isFigure ? BREATH : 1));
  return look;
}

// What a list has beyond its edges nobody sees. The mark that turns until an answer comes goes by itself.
void note(Looks& looks, Control& control, const std::string& around) {
  if (!control.isVisible() || control.name() == "waiting") return;
  const Control* list = control.parent() ? control.parent()->parent() : nullptr;
  if (dynamic_cast<const Scroll*>(list)) {
    const float top = control.toScreen({0, 0}).y - list->toScreen({0, 0}).y;
    if (top >= list->h() || top + control.h() <= 0) return;
  }
  const std::string name = around + control.name();
  looks[name] = lookOf(control);
  for (const auto& child : control.children()) note(looks, *child, name + "/");
}

// Whether two looks are alike. What shows the time has gone on by less than `A_BIT`.
bool isLike(const Look& one, const Look& other) {
  constexpr float A_BIT = 1.5f;
  return std::ranges::equal(one, other, [](float a, float b) { return std::abs(a - b) < A_BIT; });
}

std::set<std::string> differences(const Looks& before, const Looks& after) {
  std::set<std::string> names;
  for (const auto& [name, look] : before)
    if (const auto now = after.find(name); now == after.end() || !isLike(now->second, look)) names.insert(name);
  for (const auto& [name, look] : after)
    if (!before.contains(name)) names.insert(name);
  return names;
}

// The windows are tried in parts, for it takes long.
constexpr int PARTS = 8;
class Rise : public testing::TestWithParam<int> {
 protected:
  void act(const std::function<void()>& what) { player_.engine.call("test", what); }

  std::vector<Control*> frames() const {
    std::vector<Control*> all;
    for (const auto& frame : player_.engine.gui.root().children())
      if (dynamic_cast<Frame*>(frame.get()) && frame->isVisible() && !always_.contains(frame->name()))
        all.push_back(frame.get());
    return all;
  }
  Looks look() {
    Looks looks;
    act([&] {
      for (Control* frame : frames()) note(looks, *frame, "");
    });
    return looks;
  }

  // Lets the hero rise, and gives what looks different at once, or moves from then on, a line for each.
  std::string changesAtRise() {
    constexpr int MOMENTS = 10;
    constexpr double MOMENT = 0.05, FRAME = 1.0 / 60;
    const Looks first = look();
    std::set<std::string> moving;
    for (int i = 0; i < MOMENTS; ++i) {
      player_.wait(MOMENT);
      moving.merge(differences(first, look()));
    }
    const Looks before = look();
    constexpr int RISES = 5;  // one alone may draw the same lot again
    for (int i = 0; i < RISES; ++i) act([] { FireEvent(HERO_RISE); });
    const Looks atOnce = look();
    player_.wait(FRAME);
    const Looks later = look();
    std::set<std::string> changed = differences(before, atOnce);
    for (const std::string& name : differences(atOnce, later))
      if (later.contains(name) && !moving.contains(name)) changed.insert(name);
    std::string lines;
    for (const std::string& name : changed) {
      const size_t around = name.rfind('/');  // what has moved with all around it is no news
      if (around == name.npos || !changed.contains(name.substr(0, around))) lines += name + "\n";
    }
    return lines;
  }

  void scrollOn(Control& control) {
    if (auto* scroll = dynamic_cast<Scroll*>(&control)) act([&] { scroll->setOffset(scroll->longest() / 2); });
    if (auto* text = dynamic_cast<RichDisplayer*>(&control); text && text->textSize().h > text->h())
      act([&] { text->scrollTo((text->textSize().h - text->h()) / 2); });
    for (size_t i = 0; i < control.children().size(); ++i)
      if (control.children()[i]->isVisible()) scrollOn(*control.children()[i]);
  }

  // What a rise changes in a window that has just opened, and once it rests, also after a touch of each box to tick and
  // a sign in each field, on the pages behind its tabs, and behind the tabs there.
  std::string changesIn(std::set<std::string> known = {}, int depth = 0) {
    constexpr int DEEPEST = 2;
    std::string changes = changesAtRise();
    if (changes.empty()) {
      player_.wait(3);
      for (Control* frame : frames()) scrollOn(*frame);
      player_.wait(0.5);
      changes = changesAtRise();
    }
    std::vector<Point> tabs;
    for (const auto& target : player_.inReach()) {
      const auto* box = dynamic_cast<const CheckBox*>(target.control);
      if (!box || box->isGrey() || (isInRow(*box) && box->isChecked()) || !known.insert(target.name).second) continue;
      if (isInRow(*box)) {
        tabs.push_back(target.at);
        continue;
      }
      changes += branch([&] {
        player_.tap(target.at);
        player_.wait(1);
        tell(changesAtRise());
      });
    }
    for (const auto& target : player_.inReach())
      if (dynamic_cast<const Edit*>(target.control) && known.insert(target.name).second)
        changes += branch([&] {
          player_.tap(target.at);
          act([&] { player_.engine.gui.type("7"); });
          player_.wait(1);
          tell(changesAtRise());
        });
    if (depth == DEEPEST) return changes;
    for (const Point& tab : tabs)
      changes += branch([&] {
        player_.tap(tab);
        player_.wait(1);
        tell(changesIn(known, depth + 1));
      });
    return changes;
  }
  static bool isInRow(const Control& tab) {
    const Control* around = tab.parent();
    while (around && !dynamic_cast<const TabRow*>(around)) around = around->parent();
    return around;
  }
  static void tell(const std::string& changes) {
    if (!changes.empty()) throw story::Failure(changes);
  }

  const TestFolder folder_;
  story::Player player_{engine::dataFolder(), folder_.path};
  std::set<std::string> always_;  // the frames that are there without any window
};
INSTANTIATE_TEST_SUITE_P(All, Rise, testing::Range(0, PARTS));

// When the hero rises, what is shown fills itself anew. That begins nothing anew: no list slides in once more, no scene
// plays again, and the player reads on where he was.
TEST_P(Rise, LeavesEachWindowAsItWas) {
  player_.account().part<realm::Hero>().bought = 400;  // some bars grow with it
  player_.startGame();
  EXPECT_EQ(changesAtRise(), "");
  for (const Control* frame : frames()) always_.insert(frame->name());
  std::vector<std::string> names;
  for (const auto& [name, wndClass] : WndsMap::all())
    if (!name.starts_with("Test") && wndClass.row.table != LOGIN_WNDS) names.push_back(name);
  for (size_t i = size_t(GetParam()); i < names.size(); i += PARTS) {
    const std::string changes = branch([&] {
      try {
        story::openWindow(player_, names[i], STORIES, true);
      } catch (const story::Failure&) {  // it is not open to him
      }
      tell(changesIn());
    });
    if (!changes.empty()) ADD_FAILURE() << names[i] << ":\n" << changes;
  }
}

}  // namespace
