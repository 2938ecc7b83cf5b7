#include "engine/draw/Pictures.h"
#include "engine/gui/Animation.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Wheel.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

struct GuiTest : testing::Test, TestEngine {
  Frame& frame(const std::string& name, Rect place) {
    Frame& made = engine.gui.makeFrame(name);
    made.setPos(place.x, place.y);
    made.setSize(place.w, place.h);
    return made;
  }
  template <class T>
  T& control(Control& parent, const std::string& name, Rect place) {
    T& made = parent.add<T>(name);
    made.setPos(place.x, place.y);
    made.setSize(place.w, place.h);
    return made;
  }
  // Writes every event of the control into the diary.
  void follow(Control& control) {
    const std::pair<GuiEvent, const char*> events[] = {{GuiEvent::MouseDown, "down"},
                                                       {GuiEvent::MouseUp, "up"},
                                                       {GuiEvent::Click, "click"},
                                                       {GuiEvent::ModalScreen, "outside"}};
    for (const auto& [event, name] : events)
      control.on(event, {[this, text = control.name() + " " + name](const GuiArgs&) { diary.push_back(text); }});
  }
  std::vector<std::string> diary;
};

TEST_F(GuiTest, TheReleaseGoesToTheControlThenOutsideTheModalFrameThenToTheRoot) {
  Control& below = control<Button>(frame("below", {0, 0, 640, 960}), "button", {0, 0, 100, 100});
  follow(below);
  follow(engine.gui.root());
  tap({50, 50});
  EXPECT_EQ(diary, (std::vector<std::string>{"button down", "root down", "button up", "button click", "root up"}));

  diary.clear();
  Frame& modal = frame("modal", {200, 200, 100, 100});
  modal.setLayer(Layer::Modal);
  modal.setModal(true);
  follow(modal);
  tap({50, 50});
  EXPECT_EQ(diary, (std::vector<std::string>{"root down", "modal outside", "root up"}));

  diary.clear();
  modal.setVisible(false);  // a hidden frame never holds the input
  tap({50, 50});
  EXPECT_EQ(diary.front(), "button down");
}

TEST_F(GuiTest, TouchesFallThroughDisabledAndUnheardControls) {
  Frame& holder = frame("holder", {0, 0, 640, 960});
  Control& beneath = control<Button>(holder, "beneath", {0, 0, 100, 100});
  Button& above = control<Button>(holder, "above", {0, 0, 100, 100});
  control<Label>(holder, "label", {0, 0, 100, 100});
  EXPECT_EQ(engine.gui.at({50, 50}), &above);
  above.setEnabled(false);
  EXPECT_EQ(engine.gui.at({50, 50}), &beneath);
  beneath.setVisible(false);
  EXPECT_EQ(engine.gui.at({50, 50}), &holder);
}

TEST_F(GuiTest, TheNewestOfTheHighestLayerLiesInFront) {
  Frame& first = frame("first", {0, 0, 100, 100});
  Frame& second = frame("second", {0, 0, 100, 100});
  EXPECT_EQ(engine.gui.at({5, 5}), &second);
  first.setLayer(Layer::Top);
  EXPECT_EQ(engine.gui.at({5, 5}), &first);
  first.setLayer(Layer::Ordinary);
  EXPECT_EQ(engine.gui.at({5, 5}), &first);
}

TEST_F(GuiTest, ATakenLongPressSwallowsTheClick) {
  Button& button = control<Button>(frame("f", {0, 0, 640, 960}), "button", {0, 0, 100, 100});
  follow(button);
  const auto hold = [&] {
    engine.gui.press({50, 50});
    engine.pass(0.6);
    engine.gui.release({50, 50});
  };
  hold();
  EXPECT_EQ(diary.back(), "button click");  // nobody takes long presses: an ordinary one
  diary.clear();
  button.on(GuiEvent::LongPress, {[this](const GuiArgs&) { diary.push_back("long"); }});
  hold();
  EXPECT_EQ(diary, (std::vector<std::string>{"button down", "long"}));
}

TEST_F(GuiTest, AMovingFingerScrollsInsteadOfPressing) {
  Scroll& scroll = control<Scroll>(frame("f", {0, 0, 640, 960}), "scroll", {0, 0, 200, 200});
  for (int i = 0; i < 10; ++i)
    follow(control<Button>(scroll.content(), "row" + std::to_string(i), {0, float(i) * 50, 200, 50}));
  EXPECT_FLOAT_EQ(scroll.longest(), 300);
  engine.gui.press({50, 120});
  for (float y = 110; y >= 20; y -= 10) engine.gui.move({50, y});
  engine.pass(0.2);
  engine.gui.release({50, 20});
  EXPECT_EQ(diary, std::vector<std::string>{"row2 down"});
  EXPECT_GT(scroll.offset(), 50);
  scroll.setOffset(1000);
  EXPECT_FLOAT_EQ(scroll.offset(), 300);
  tap({50, 199});
  EXPECT_EQ(diary.back(), "row9 click");
}

TEST_F(GuiTest, AWindowMayFreeItselfInsideItsOwnClick) {
  Frame& holder = frame("gone", {0, 0, 640, 960});
  Button& button = control<Button>(holder, "button", {0, 0, 100, 100});
  const Ref<Frame> window = &holder;
  button.on(GuiEvent::MouseUp, {[&](const GuiArgs&) {
              holder.remove();
              EXPECT_FALSE(window);
              frame("gone", {0, 0, 10, 10});  // its name is free at once
            }});
  follow(engine.gui.root());
  tap({50, 50});
  EXPECT_EQ(diary.back(), "root up");
}

TEST_F(GuiTest, DraggedThingsReachTheNearestTaker) {
  Frame& holder = frame("f", {0, 0, 640, 960});
  Control& target = control<Control>(holder, "target", {300, 0, 100, 100});
  control<Control>(target, "inside", {0, 0, 50, 50});
  Control& pet = control<Control>(holder, "pet", {0, 0, 100, 100});
  pet.on(GuiEvent::DragBegin, {[](const GuiArgs&) {}});
  target.on(GuiEvent::Drop,
            {[&](const GuiArgs& args) { diary.push_back(args.dragged->name() + " on " + args.window->name()); }});
  target.setTouches(TOUCH_PRESS);
  engine.gui.press({50, 50});
  engine.gui.move({100, 50});
  engine.gui.move({320, 20});
  engine.gui.release({320, 20});
  EXPECT_EQ(diary, std::vector<std::string>{"pet on target"});
}

TEST_F(GuiTest, AnimationsEndOnceAndMayBeRunAgainFromTheirEnd) {
  Control& moving = control<Control>(engine.gui.root(), "moving", {0, 0, 10, 10});
  int ends = 0;
  std::function<void()> start = [&] {
    Own<Animation> way = moveTo(Point{0, 0}, {100, 0}, 0.2f, Motion::Linear);
    way->onEnd = {[&] {
      if (++ends < 2) start();
    }};
    moving.run(std::move(way), 7);
  };
  start();
  engine.pass(0.1);
  EXPECT_NEAR(moving.x(), 50, 10);
  engine.pass(0.15);
  EXPECT_EQ(ends, 1);
  EXPECT_LT(moving.x(), 60);  // on its second way
  moving.finish(7);
  EXPECT_EQ(ends, 2);
  EXPECT_FLOAT_EQ(moving.x(), 100);
  moving.finish(7);
  engine.pass(1);
  EXPECT_EQ(ends, 2);
  moving.run(fadeTo(0, 0.1f), 8);
  moving.stop(8);
  engine.pass(1);
  EXPECT_FLOAT_EQ(moving.alpha(), 255);
}

TEST_F(GuiTest, OnlyChangesAskForANewPicture) {
  Label& label = control<Label>(frame("f", {0, 0, 640, 960}), "label", {0, 0, 100, 30});
  engine.gui.draw();
  EXPECT_FALSE(engine.gui.isChanged());
  label.setTitle("new");
  EXPECT_TRUE(engine.gui.isChanged());
  engine.gui.draw();
  label.setTitle("new");
  EXPECT_FALSE(engine.gui.isChanged());
}

TEST_F(GuiTest, ATitleWithMarkUpIsReadAgainInEachNewColour) {
  std::vector<Colour> read;
  engine.gui.readTitle = [&read](const std::string& title, const std::string& font, Colour colour) {
    if (!title.starts_with('*')) return std::vector<RichRun>();
    read.push_back(colour);
    return std::vector<RichRun>{{.text = title.substr(1), .font = font, .colour = colour}};
  };
  Label& label = control<Label>(frame("f", {0, 0, 640, 960}), "label", {0, 0, 100, 30});
  const Colour first = label.titleColour(), second{1, 2, 3, 255};
  label.setTitle("*marked");
  label.setTitle("*marked");
  label.setTitleColour(second);
  EXPECT_EQ(label.title(), "marked");
  EXPECT_EQ(read, (std::vector{first, second}));
  label.setTitle("marked");
  label.setTitleColour(first);
  EXPECT_EQ(read.size(), 2u);
}

TEST_F(GuiTest, EditsKeepTheirLimitsAndTreatALinkAsOneCharacter) {
  Edit& edit = control<Edit>(frame("f", {0, 0, 640, 960}), "edit", {0, 0, 300, 40});
  int typed = 0;
  edit.on(GuiEvent::CharInput, {[&](const GuiArgs&) { ++typed; }});
  edit.setLimit(4);
  engine.gui.type("lost");  // nothing has the focus
  tap({5, 5});
  engine.gui.type("ab中");
  edit.insertLink("2;7", "[Sword]");
  engine.gui.type("x");
  EXPECT_EQ(edit.text(),
            "ab中\x03"
            "2;7\x03");
  EXPECT_EQ(typed, 3);
  engine.gui.backspace();
  EXPECT_EQ(edit.text(), "ab中");
  edit.clear();
  edit.setDigitsOnly(true);
  engine.gui.type("1a2");
  EXPECT_EQ(edit.text(), "12");
}

TEST_F(GuiTest, ATabRaisesOnlyWhatThePlayerChose) {
  Frame& holder = frame("f", {0, 0, 640, 960});
  Tab& tab = holder.add<Tab>("tab");
  for (int i = 0; i < 3; ++i)
    tab.addItem(control<CheckBox>(holder, "item" + std::to_string(i), {float(i) * 100, 0, 90, 40}));
  std::vector<int> chosen;
  tab.on(GuiEvent::CheckChange, {[&](const GuiArgs& args) { chosen.push_back(args.index); }});
  tab.select(1);
  tap({110, 10});
  tap({210, 10});
  EXPECT_EQ(chosen, std::vector<int>{2});
  EXPECT_FALSE(static_cast<CheckBox*>(holder.find("item1"))->isChecked());
}

TEST_F(GuiTest, EachKindOfTouchGoesToTheFirstThatTakesIt) {
  Frame& holder = frame("f", {0, 0, 640, 960});
  Control& row = control<Control>(holder, "row", {0, 0, 200, 100});
  Button& button = control<Button>(holder, "button", {0, 0, 100, 100});
  follow(row);
  follow(button);
  row.on(GuiEvent::LongPress, {[this](const GuiArgs&) { diary.push_back("row long"); }});
  engine.gui.press({50, 50});
  engine.pass(0.6);
  engine.gui.release({50, 50});
  EXPECT_EQ(diary, (std::vector<std::string>{"button down", "row long"}));
  diary.clear();
  button.setTouches(TOUCH_NONE);
  tap({50, 50});
  EXPECT_EQ(diary.back(), "row click");
}

TEST_F(GuiTest, ATouchEndsWithTheUseOfItsControl) {
  Frame& holder = frame("f", {0, 0, 640, 960});
  Button& button = control<Button>(holder, "button", {0, 0, 100, 100});
  follow(engine.gui.root());
  int clicks = 0;
  button.on(GuiEvent::Click, {[&](const GuiArgs&) { ++clicks; }});
  const std::pair<const char*, std::function<void(bool)>> uses[] = {
      {"hidden", [&](bool on) { holder.setVisible(on); }},
      {"disabled", [&](bool on) { button.setEnabled(on); }},
      {"no input", [&](bool on) { engine.gui.setInputEnabled(on); }},
  };
  for (const auto& [name, use] : uses) {
    SCOPED_TRACE(name);
    diary.clear();
    engine.gui.press({50, 50});
    use(false);
    engine.gui.move({52, 50});
    use(true);
    engine.gui.release({50, 50});
    EXPECT_EQ(clicks, 0);
    EXPECT_EQ(diary.size(), std::string(name) == "no input" ? 1u : 2u);  // the root's release still comes
  }
  tap({50, 50});
  EXPECT_EQ(clicks, 1);
}

TEST_F(GuiTest, AModalFrameOpenedByAPressIsNotClosedByItsRelease) {
  Button& button = control<Button>(frame("f", {0, 0, 640, 960}), "button", {0, 0, 100, 100});
  button.on(GuiEvent::MouseDown, {[this](const GuiArgs&) {
              Frame& modal = frame("modal", {200, 200, 100, 100});
              modal.setModal(true);
              follow(modal);
            }});
  tap({50, 50});
  EXPECT_TRUE(diary.empty());
  tap({50, 50});
  EXPECT_EQ(diary, std::vector<std::string>{"modal outside"});
}

TEST_F(GuiTest, TheFrontFrameMayGoBehindTheOthers) {
  Frame& first = frame("first", {0, 0, 100, 100});
  Frame& second = frame("second", {0, 0, 100, 100});
  second.setLayer(Layer::Bottom);
  EXPECT_EQ(engine.gui.at({5, 5}), &first);
}

TEST_F(GuiTest, NoFurtherListenerHearsAReleasedControl) {
  Frame& holder = frame("f", {0, 0, 640, 960});
  Button& button = control<Button>(holder, "button", {0, 0, 100, 100});
  int further = 0;
  button.on(GuiEvent::MouseUp, {[&](const GuiArgs&) { holder.remove(); }});
  button.also(GuiEvent::MouseUp, {[&](const GuiArgs&) { ++further; }});
  button.on(GuiEvent::Click, {[&](const GuiArgs&) { ++further; }});
  tap({50, 50});
  EXPECT_EQ(further, 0);
}

TEST_F(GuiTest, AFaultStopsOnlyTheAnimationThatRaisedIt) {
  faultsExpected = true;
  Control& bad = control<Control>(engine.gui.root(), "bad", {0, 0, 10, 10});
  Control& good = control<Control>(engine.gui.root(), "good", {0, 0, 10, 10});
  bad.run(moveAlong([](float) -> Point { throw std::runtime_error("curve"); }, 1), 1);
  good.run(moveTo(Point{0, 0}, {100, 0}, 0.2f), 1);
  engine.pass(0.5);
  EXPECT_FLOAT_EQ(good.x(), 100);
  EXPECT_EQ(faults.size(), 1u);
}

TEST_F(GuiTest, BoundsFollowSizesAndLeaveOutWhatIsHidden) {
  Scroll& scroll = control<Scroll>(frame("f", {0, 0, 640, 960}), "scroll", {0, 0, 200, 200});
  Control& row = control<Control>(scroll, "row", {0, 0, 200, 100});
  Control& last = control<Control>(scroll, "last", {0, 400, 200, 100});
  EXPECT_EQ(scroll.find("row"), &row);
  EXPECT_FLOAT_EQ(scroll.longest(), 300);
  last.setVisible(false);
  EXPECT_FLOAT_EQ(scroll.longest(), 0);
  row.setSize(200, 250);
  EXPECT_FLOAT_EQ(scroll.longest(), 50);
  row.setScale(2, {0, 0});
  EXPECT_FLOAT_EQ(scroll.longest(), 300);
  scroll.removeChildren();
  EXPECT_FLOAT_EQ(scroll.longest(), 0);
}

TEST_F(GuiTest, NothingHiddenAsksForANewPicture) {
  Frame& holder = frame("f", {0, 0, 640, 960});
  Label& label = control<Label>(holder, "label", {0, 0, 100, 30});
  holder.setVisible(false);
  engine.gui.draw();
  label.setTitle("unseen");
  label.setPos(50, 50);
  tap({5, 5});
  EXPECT_FALSE(engine.gui.isChanged());
  holder.setVisible(true);
  EXPECT_TRUE(engine.gui.isChanged());
}

TEST_F(GuiTest, ACheckBoxTurnsAlsoWhenItsReleaseIsHeard) {
  CheckBox& box = control<CheckBox>(frame("f", {0, 0, 640, 960}), "box", {0, 0, 40, 40});
  std::vector<bool> heard;
  box.on(GuiEvent::MouseUp, {[&](const GuiArgs&) { heard.push_back(box.isChecked()); }});
  tap({5, 5});
  tap({5, 5});
  EXPECT_EQ(heard, (std::vector<bool>{true, false}));
}

TEST_F(GuiTest, ASwipeTurnsOnePage) {
  Page& page = control<Page>(frame("f", {0, 0, 640, 960}), "page", {0, 0, 400, 200});
  for (int i = 0; i < 3; ++i) page.addPage();
  std::vector<int> turned;
  page.on(GuiEvent::PageChange, {[&](const GuiArgs& args) { turned.push_back(args.index); }});
  const auto swipe = [&](float by) {
    engine.gui.press({200, 50});
    for (int i = 1; i <= 5; ++i) engine.gui.move({200 + by * float(i) / 5, 50});
    engine.gui.release({200 + by, 50});
    engine.pass(0.5);
  };
  for (float by : {-150.f, -150.f, -150.f, 20.f, 150.f}) swipe(by);
  EXPECT_EQ(turned, (std::vector<int>{1, 2, 1}));
  page.show(0);
  EXPECT_EQ(turned.size(), 3u);
  page.show(1, true);
  page.show(1, true);
  EXPECT_EQ(turned, (std::vector<int>{1, 2, 1, 1}));
  engine.pass(0.5);
  page.setFollowsFinger(false);
  swipe(-150);
  EXPECT_EQ(page.current(), 1);
}

TEST_F(GuiTest, WhatOpensOverAHeldControlKeepsTheTouchFromIt) {
  Frame& holder = frame("f", {0, 0, 640, 960});
  Button& button = control<Button>(holder, "button", {0, 0, 100, 100});
  Frame& dialog = frame("dialog", {200, 200, 100, 100});
  dialog.setVisible(false);
  Control& cover = control<Control>(holder, "cover", {0, 0, 640, 960});
  cover.setTouches(TOUCH_ALL);
  cover.setVisible(false);
  button.on(GuiEvent::LongPress, {[this](const GuiArgs&) { diary.push_back("long"); }});
  follow(button);
  follow(dialog);
  const auto hold = [&](Point at, double seconds, const std::function<void()>& meanwhile) {
    diary.clear();
    engine.pass(0.5);
    engine.gui.press(at);
    meanwhile();
    engine.pass(seconds);
    engine.gui.release(at);
  };
  for (double seconds : {0.1, 0.6}) {
    SCOPED_TRACE(seconds);
    hold({50, 50}, seconds, [&] { cover.setVisible(true); });
    EXPECT_EQ(diary, std::vector<std::string>{"button down"});
    cover.setVisible(false);
    hold({50, 50}, seconds, [&] {
      dialog.setModal(true);
      dialog.setVisible(true);
    });
    EXPECT_EQ(diary, std::vector<std::string>{"button down"});
    hold({50, 50}, seconds, [&] { frame("question", {400, 400, 100, 100}).setModal(true); });
    EXPECT_TRUE(diary.empty());  // the dialog, too, lies below the question
    engine.gui.frame("question")->remove();
    dialog.setVisible(false);
  }
}

TEST_F(GuiTest, ASecondTapDoesNotReachWhatHasJustComeUpThere) {
  Frame& holder = frame("f", {0, 0, 640, 960});
  Button& sell = control<Button>(holder, "sell", {0, 0, 100, 100});
  Frame& dialog = frame("dialog", {0, 0, 640, 960});
  Button& sure = control<Button>(dialog, "sure", {0, 0, 100, 100});
  dialog.setVisible(false);
  follow(sure);
  sell.on(GuiEvent::Click, {[&] { dialog.setVisible(true); }});
  const auto tapAfter = [&](double seconds) {
    engine.pass(seconds);
    engine.gui.press({50, 50});
    engine.gui.release({50, 50});
  };
  tapAfter(0);
  tapAfter(0.15);
  EXPECT_TRUE(diary.empty());
  tapAfter(0.3);
  EXPECT_EQ(diary.size(), 3u);
  // Whoever goes back twice means it: another button of that name.
  Frame& next = frame("next", {0, 0, 640, 960});
  follow(control<Button>(next, "sure", {0, 0, 100, 100}));
  tapAfter(0.1);
  EXPECT_EQ(diary.size(), 6u);
}

TEST_F(GuiTest, ASecondTapIsNotForWhatAButtonHasComeToSay) {
  Button& quest = control<Button>(frame("f", {0, 0, 640, 960}), "go", {0, 0, 100, 100});
  std::vector<std::string> taken;
  std::string next;
  quest.on(GuiEvent::Click, {[&] {
             taken.push_back(quest.title());
             quest.setTitle(next);
           }});
  const auto tapTwice = [&](const char* says, const char* then) {
    quest.setTitle(says);
    next = then;
    taken.clear();
    for (const double pause : {1., 0.1}) {
      engine.pass(pause);
      engine.gui.press({50, 50});
      engine.gui.release({50, 50});
    }
    return taken.size();
  };
  EXPECT_EQ(tapTwice("Accept", "Go"), 1u);
  EXPECT_EQ(tapTwice("Buy for 10", "Buy for 20"), 2u);
}

TEST_F(GuiTest, ATouchIsForTheRowThatThePlayerHasSeen) {
  Scroll& list = control<Scroll>(frame("f", {0, 0, 640, 960}), "list", {0, 0, 400, 400});
  std::vector<std::string> waiting, accepted;
  std::vector<Control*> rows;
  const auto fill = [&] {
    for (size_t i = 0; i < rows.size(); ++i) {
      rows[i]->setVisible(i < waiting.size());
      if (i < waiting.size()) rows[i]->child("name")->setTitle(waiting[i]);
    }
  };
  for (size_t i = 0; i < 3; ++i) {
    rows.push_back(&control<Control>(list, "row" + std::to_string(i), {0, float(i) * 100, 400, 100}));
    control<Label>(*rows[i], "name", {0, 0, 200, 100});
    Button& accept = control<Button>(*rows[i], "accept", {200, 0, 200, 100});
    accept.setTitle("Accept");
    accept.on(GuiEvent::Click, {[&, i] {
                accepted.push_back(waiting[i]);
                waiting.erase(waiting.begin() + long(i));
                fill();
              }});
  }
  const auto tapTwice = [&](std::vector<std::string> names) {
    engine.pass(1);
    waiting = std::move(names);
    accepted.clear();
    fill();
    for (const double pause : {1., 0.2}) {
      engine.pass(pause);
      engine.gui.press({300, 50});
      engine.gui.release({300, 50});
    }
    return accepted;
  };
  EXPECT_EQ(tapTwice({"Merrick", "Vesna", "Hazel"}), std::vector<std::string>{"Merrick"});
  EXPECT_EQ(tapTwice({"Knight7", "Knight8"}), std::vector<std::string>{"Knight7"});
  EXPECT_EQ(tapTwice({"Potions: 3", "Potions: 2"}).size(), 2u);  // counted down

  waiting = {"Merrick", "Vesna", "Hazel"};
  accepted.clear();
  fill();
  engine.pass(1);
  engine.gui.press({300, 50});
  waiting.erase(waiting.begin());  // somebody else has taken him in
  fill();
  engine.gui.release({300, 50});
  EXPECT_TRUE(accepted.empty());
}

TEST_F(GuiTest, AMapScrollsBothWaysWhileItMay) {
  Scroll& map = control<Scroll>(frame("f", {0, 0, 640, 960}), "map", {0, 0, 200, 200});
  map.setBothWays();
  map.setContentSize(Size{500, 400});
  map.setCorner({100, 100});
  const auto drag = [&](Point by) {
    engine.gui.press({100, 100});
    engine.gui.move({100 + by.x, 100 + by.y});
    engine.pass(0.2);
    engine.gui.release({100 + by.x, 100 + by.y});
  };
  drag({-50, 30});
  EXPECT_EQ(map.corner(), (Point{150, 70}));
  drag({-10, 90});
  EXPECT_EQ(map.corner(), (Point{160, 0}));
  map.setFollowsFinger(false);
  drag({50, -50});
  EXPECT_EQ(map.corner(), (Point{160, 0}));
  map.setCorner({1000, 120}, true);
  engine.pass(2);
  EXPECT_EQ(map.corner(), (Point{300, 120}));

  const auto sprites = [&] {
    std::vector<Sprite> painted;
    map.paint(painted);
    return painted.size();
  };
  EXPECT_EQ(sprites(), 2u);
  map.setBar({});
  EXPECT_EQ(sprites(), 0u);
}

TEST_F(GuiTest, TheWheelMovesTheInnermostListThatHasMore) {
  Scroll& outer = control<Scroll>(frame("f", {0, 0, 640, 960}), "outer", {0, 0, 400, 400});
  control<Button>(outer, "button", {0, 0, 400, 900});
  Scroll& inner = control<Scroll>(outer, "inner", {0, 0, 400, 200});
  control<Button>(inner, "button", {0, 0, 400, 150});
  turnWheel(engine.gui, {50, 50}, 1);
  engine.pass(1);
  EXPECT_FLOAT_EQ(inner.offset(), 0);
  EXPECT_GT(outer.offset(), 50);
  outer.setOffset(0);
  control<Button>(inner, "more", {0, 150, 400, 450});
  turnWheel(engine.gui, {50, 50}, 20);
  engine.pass(1);
  EXPECT_FLOAT_EQ(inner.offset(), 400);
  EXPECT_FLOAT_EQ(outer.offset(), 0);
}

TEST_F(GuiTest, ReturnIsHeardAndNotWritten) {
  Edit& edit = control<Edit>(frame("f", {0, 0, 640, 960}), "edit", {0, 0, 300, 40});
  std::string heard;
  edit.on(GuiEvent::CharInput, {[&](const GuiArgs& args) { heard += args.text; }});
  tap({50, 20});
  engine.gui.type("a");
  engine.gui.type("\n");
  EXPECT_EQ(heard, "a\n");
  engine.gui.paste("bc\nd");
  EXPECT_EQ(heard, "a\nbc d");
  EXPECT_EQ(edit.text(), "abc d");
}

TEST_F(GuiTest, AnEditTakesTextAtItsCursorAndKeepsLinksWhole) {
  Edit& edit = control<Edit>(frame("f", {0, 0, 640, 960}), "edit", {0, 0, 300, 40});
  edit.setFont("ht_20_lc_X12");
  const std::string link = "\x03" + std::string("2;7") + "\x03";
  edit.setText("ad");
  tap({200, 20});
  engine.gui.moveCursor(-1);
  engine.gui.type("b");
  edit.insertLink("2;7", "[Sword]");
  engine.gui.type("c");
  EXPECT_EQ(edit.text(), "ab" + link + "cd");

  edit.setText(edit.text() + "!");  // what comes back from a filter
  engine.gui.draw();
  const Font& font = engine.fonts.named(edit.font());
  tap({12 + engine.fonts.width(font, "ab[Sword]") + 1, 20});
  engine.gui.type("|");
  EXPECT_EQ(edit.text(), "ab" + link + "|cd!");
  engine.gui.backspace();
  engine.gui.backspace();
  EXPECT_EQ(edit.text(), "abcd!");
  engine.gui.backspace(true);
  EXPECT_EQ(edit.text(), "abd!");
  engine.gui.type("c");
  engine.gui.moveCursor(-Gui::TO_THE_END);
  engine.gui.backspace();
  edit.insert("#12" + link, [](const std::string&) { return "Sword"; });
  EXPECT_EQ(edit.text(), "#12" + link + "abcd!");
}

TEST_F(GuiTest, AnImageTableTellsTheTouchedCell) {
  ImageTable& table = control<ImageTable>(frame("f", {0, 0, 640, 960}), "table", {0, 0, 300, 300});
  table.setGrid(3, 2, {50, 50}, {10, 20}, {5, 5});
  std::vector<int> touched, twice;
  table.on(GuiEvent::MouseUp, {[&](const GuiArgs& args) { touched.push_back(args.index); }});
  table.on(GuiEvent::DoubleClick, {[&](const GuiArgs& args) { twice.push_back(args.index); }});
  tap({70, 10});  // the second of the first row
  tap({10, 80});  // the first of the second row
  tap({10, 80});
  tap({60, 10});  // between two cells
  EXPECT_EQ(touched, (std::vector<int>{1, 2, 2, -1}));
  EXPECT_EQ(twice, std::vector<int>{2});
  EXPECT_EQ(table.selected(), 2);
}

TEST_F(GuiTest, AnAnimationBoxTellsItsEndOnce) {
  for (const char* name : {"spark1", "spark2", "spark3"}) engine.pictures.addArea({.name = name, .w = 10, .h = 10});
  AnimBox& box = control<AnimBox>(frame("f", {0, 0, 640, 960}), "box", {0, 0, 50, 50});
  int ends = 0;
  box.on(GuiEvent::AnimationEnd, {[&](const GuiArgs&) { ++ends; }});
  box.play("spark", false, 0.2f);
  engine.pass(0.5);
  EXPECT_EQ(ends, 0);
  engine.pass(0.5);
  EXPECT_EQ(ends, 1);
  box.play("spark", true, 0.2f);
  engine.pass(2);
  box.stop();
  engine.pass(0.1);
  EXPECT_FALSE(engine.gui.isMoving());
  EXPECT_EQ(ends, 1);
}

TEST_F(GuiTest, ANumberIsMadeOfPicturesAndWrittenWhereTheyAreMissing) {
  engine.pictures.addArea({.name = "digit_1", .w = 20, .h = 40});
  engine.pictures.addArea({.name = "digit_+", .w = 30, .h = 40});
  Control& box = control<Control>(frame("f", {0, 0, 640, 960}), "box", {0, 0, 200, 20});
  Draw& number = box.addDraw(Draw::Kind::Digits, "digit_");
  number.digits = "+11";
  EXPECT_EQ(number.ownSize(), (Size{70, 40}));
  const auto painted = [&] {
    std::vector<Sprite> sprites;
    box.paint(sprites);
    return sprites;
  };
  EXPECT_EQ(painted().at(2).place, (Rect{107.5, 0, 10, 20}));  // half as high as the pictures, and centred
  number.adapt = false;
  EXPECT_EQ(painted().at(2).place, (Rect{50, 0, 20, 40}));
  number.digits = "+71";
  EXPECT_GE(painted().size(), 3u);
  EXPECT_GT(number.ownSize().w, 60);
}

}  // namespace
