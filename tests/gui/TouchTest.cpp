// Who hears a finger, and when it is not meant.

#include "engine/gui/Wheel.h"
#include "tests/gui/GuiTest.h"

namespace {

struct TouchTest : GuiTest {};

// The finger is heard by the control first and by the root after it, for the press and again for
// the release. With a modal frame open the control is passed over, and the frame is told of a tap
// outside it before the root hears the release.
TEST_F(TouchTest, TheReleaseGoesToTheControlThenOutsideTheModalFrameThenToTheRoot) {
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
  // The point was tapped a moment ago. Without this rest the next tap there would not yet count as
  // outside the new modal frame.
  engine.pass(1);
  tap({50, 50});
  EXPECT_EQ(diary, (std::vector<std::string>{"root down", "modal outside", "root up"}));

  diary.clear();
  modal.setVisible(false);  // a hidden frame never holds the input
  tap({50, 50});
  EXPECT_EQ(diary.front(), "button down");
}

// Siblings made later lie on top. The label is the topmost of the three, yet it takes no touch, so
// the point belongs to the button above. Once that is disabled, it belongs to the button beneath,
// and once this is hidden, to the frame itself.
TEST_F(TouchTest, TouchesFallThroughDisabledAndUnheardControls) {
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

TEST_F(TouchTest, ATakenLongPressSwallowsTheClick) {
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
  // Once a handler has taken the long press, neither the release nor a click reaches the button.
  EXPECT_EQ(diary, (std::vector<std::string>{"button down", "long"}));
}

TEST_F(TouchTest, AMovingFingerScrollsInsteadOfPressing) {
  Scroll& scroll = control<Scroll>(frame("f", {0, 0, 640, 960}), "scroll", {0, 0, 200, 200});
  for (int i = 0; i < 10; ++i)
    follow(control<Button>(scroll.content(), "row" + std::to_string(i), {0, float(i) * 50, 200, 50}));
  // Ten rows of 50 make 500, of which 200 are in view, so 300 is the farthest offset.
  EXPECT_FLOAT_EQ(scroll.longest(), 300);
  engine.gui.press({50, 120});
  // The finger goes from 120 to 20 in steps of 10. That makes it a scroll, and row2, which heard
  // the press at 120, hears neither release nor click.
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

// What the player has ordered there may just have been answered.
TEST_F(TouchTest, AListScrollsAtOnceFromAButtonThatTakesNoTapYet) {
  Scroll& list = control<Scroll>(frame("f", {0, 0, 640, 960}), "list", {0, 0, 200, 200});
  for (int i = 0; i < 10; ++i)
    follow(control<Button>(list.content(), "row" + std::to_string(i), {0, float(i) * 50, 200, 50}));
  int place = 0, hasty = 0;
  list.content().children()[2]->also(GuiEvent::Click, {[&] { place = engine.gui.place(); }});
  engine.gui.root().also(GuiEvent::Hasty, {[&] { ++hasty; }});
  tap({50, 120});
  engine.pass(0.4);
  // The answer for that row comes 0.4 seconds after its tap. The next tap follows at once, so it
  // is reported to the root as Hasty instead of reaching the row.
  engine.gui.answered(place);
  diary.clear();
  tap({50, 120});
  EXPECT_EQ(hasty, 1);
  engine.gui.press({50, 120});
  for (float y = 110; y >= 20; y -= 10) engine.gui.move({50, y});
  engine.gui.release({50, 20});
  EXPECT_GT(list.offset(), 50);
  EXPECT_EQ(hasty, 1);
  EXPECT_EQ(diary, std::vector<std::string>()) << "and nothing is pressed";
}

TEST_F(TouchTest, AShortFlickGlidesOnAsFarHoweverOftenTheDisplayTellsOfTheFinger) {
  Scroll& list = control<Scroll>(frame("f", {0, 0, 640, 960}), "list", {0, 0, 400, 400});
  control<Label>(list, "content", {0, 0, 400, 20'000});
  const auto flick = [&](int stepsOfAFrame) {
    list.setOffset(0);
    engine.gui.press({100, 300});
    float y = 300;
    // Four frames of 12 make 48, whatever the number of steps. More than that at the end must come
    // from gliding on after the release.
    for (int frame = 0; frame < 4; ++frame) {
      engine.pass(1 / 60.);
      for (int i = 0; i < stepsOfAFrame; ++i) {
        // The moves of one frame lie a microsecond apart. Sixteen steps are 0.75 each, and a speed
        // taken from the last two alone would be 750,000 a second; the glide would then go much
        // too far.
        engine.clock.advance(1e-6);
        engine.gui.move({100, y -= 12.f / float(stepsOfAFrame)});
      }
    }
    engine.gui.release({100, y});
    engine.pass(3);
    return list.offset();
  };
  const float usual = flick(1);
  EXPECT_GT(usual, 48);
  for (int steps : {2, 4, 16}) EXPECT_NEAR(flick(steps), usual, usual / 2) << steps;
}

TEST_F(TouchTest, DraggedThingsReachTheNearestTaker) {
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
  // The point lies in inside, from 300 to 350, which has no handler for Drop. Its parent target
  // has one and gets the pet, and args.window names target, not the child.
  engine.gui.move({320, 20});
  engine.gui.release({320, 20});
  EXPECT_EQ(diary, std::vector<std::string>{"pet on target"});
}

// The row is a sibling under the button, not its parent. The press goes to the button on top, but
// the long press finds no handler there and goes to the row. The button then gets no release or
// click.
TEST_F(TouchTest, EachKindOfTouchGoesToTheFirstThatTakesIt) {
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

TEST_F(TouchTest, ATouchEndsWithTheUseOfItsControl) {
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
    // The control is usable again before the finger lifts, and still no click may come: the touch
    // ended when the use did and is not taken up again.
    use(true);
    engine.gui.release({50, 50});
    EXPECT_EQ(clicks, 0);
    EXPECT_EQ(diary.size(), std::string(name) == "no input" ? 1u : 2u);  // the root's release still comes
  }
  tap({50, 50});
  EXPECT_EQ(clicks, 1);
}

TEST_F(TouchTest, AButtonThatMovesOnUnderAFingerAtRestIsTapped) {
  Button& button = control<Button>(frame("f", {0, 0, 640, 960}), "button", {0, 0, 60, 60});
  follow(button);
  const auto clicks = [&](Point released) {
    diary.clear();
    button.setPos(0, 0);
    engine.gui.press({50, 50});
    // The button now spans -40 to 20, so the finger at 50 is no longer on it. Lifted at 51 it has
    // moved by 1 and still clicks; at 200 it has moved by 150 and does not.
    button.setPos(-40, 0);
    engine.gui.release(released);
    return std::ranges::count(diary, "button click");
  };
  EXPECT_EQ(clicks({51, 50}), 1);
  EXPECT_EQ(clicks({200, 50}), 0);
}

TEST_F(TouchTest, AModalFrameIsNotClosedByTheTapsThatHaveOpenedIt) {
  Button& button = control<Button>(frame("f", {0, 0, 640, 960}), "button", {0, 0, 100, 100});
  button.on(GuiEvent::MouseDown, {[this](const GuiArgs&) {
              Frame& modal = frame("modal", {200, 200, 100, 100});
              modal.setModal(true);
              follow(modal);
            }});
  tap({50, 50});
  // The pauses add up to 1.4 seconds, twice the 0.7 that suffice below. The taps are still
  // ignored, since the rest is counted from the last tap there and not from the opening.
  for (const double pause : {0.2, 0.35, 0.5, 0.35}) {
    engine.pass(pause);
    tap({50, 50});
    EXPECT_TRUE(diary.empty()) << pause;
  }
  tap({50, 400});  // elsewhere the player means it at once
  EXPECT_EQ(diary, std::vector<std::string>{"modal outside"});
  engine.pass(0.7);
  tap({50, 50});
  EXPECT_EQ(diary.size(), 2u);
}

TEST_F(TouchTest, ASwipeTurnsOnePage) {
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
  // Three swipes to the left reach pages 1 and 2 and then find no further page. A pull of 20 is
  // too short to turn, and the last one goes back to 1, so five swipes raise three events.
  for (float by : {-150.f, -150.f, -150.f, 20.f, 150.f}) swipe(by);
  EXPECT_EQ(turned, (std::vector<int>{1, 2, 1}));
  // Without the second argument the page changes silently. With true it raises the event once; the
  // repeated call asks for the page already chosen and raises none.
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

TEST_F(TouchTest, WhatOpensOverAHeldControlKeepsTheTouchFromIt) {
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
  // 0.1 seconds would end as a click and 0.6 as a long press. Neither may come once something lies
  // over the held button.
  for (double seconds : {0.1, 0.6}) {
    SCOPED_TRACE(seconds);
    hold({50, 50}, seconds, [&] { cover.setVisible(true); });
    EXPECT_EQ(diary, std::vector<std::string>{"button down"});
    cover.setVisible(false);
    hold({50, 50}, seconds, [&] {
      // The dialog does not touch the button's area; being modal is enough to take the touch from
      // it, and a touch begun before it opened does not count as outside it.
      dialog.setModal(true);
      dialog.setVisible(true);
    });
    EXPECT_EQ(diary, std::vector<std::string>{"button down"});
    // The dialog is still open, so the button hears no press at all; the question, opened
    // meanwhile, keeps the dialog from hearing the tap as outside.
    hold({50, 50}, seconds, [&] { frame("question", {400, 400, 100, 100}).setModal(true); });
    EXPECT_TRUE(diary.empty());  // the dialog, too, lies below the question
    engine.gui.frame("question")->remove();
    dialog.setVisible(false);
  }
}

TEST_F(TouchTest, ASecondTapDoesNotReachWhatHasJustComeUpThere) {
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
  // 0.15 seconds after the dialog came up under the finger, the tap is dropped whole, press
  // included. The next, 0.3 seconds after that one, is heard as down, up and click.
  tapAfter(0.15);
  EXPECT_TRUE(diary.empty());
  tapAfter(0.3);
  EXPECT_EQ(diary.size(), 3u);
  // Whoever goes back twice means it: another button of that name. But he pays for nothing there.
  Frame& next = frame("next", {0, 0, 640, 960});
  // It lies at the same place under the same name, so a tap only 0.1 seconds later is heard. The
  // click handler still finds isHasty() true and can hold back.
  Button& other = control<Button>(next, "sure", {0, 0, 100, 100});
  follow(other);
  bool isHasty = false;
  other.also(GuiEvent::Click, {[&] { isHasty = engine.gui.isHasty(); }});
  tapAfter(0.1);
  EXPECT_EQ(diary.size(), 6u);
  EXPECT_TRUE(isHasty);
}

// What a tap in haste would order or answer is left undone. The player has to rest, however long he taps on.
TEST_F(TouchTest, WhoeverTapsOnIsHastyUntilHeRests) {
  Frame& below = frame("below", {0, 0, 640, 960});
  Button& buy = control<Button>(below, "buy", {0, 0, 100, 100});
  Frame& question = frame("question", {0, 0, 640, 960});
  question.setLayer(Layer::Effect);
  Label& price = control<Label>(question, "price", {200, 0, 100, 100});
  Button& sure = control<Button>(question, "sure", {0, 0, 100, 100});
  question.setVisible(false);
  std::string taps;
  // A capital stands for a calm tap and a small letter for a hasty one; a tap that reaches no
  // button leaves no letter.
  const auto note = [&](char calm, char hasty) { taps += engine.gui.isHasty() ? hasty : calm; };
  buy.on(GuiEvent::Click, {[&] {
           note('B', 'b');
           question.setVisible(true);
         }});
  sure.on(GuiEvent::Click, {[&] {
            note('S', 's');
            if (!engine.gui.isHasty()) price.setTitle("20");
          }});
  const auto series = [&](std::vector<double> pauses) {
    engine.pass(2);
    price.setTitle("10");
    question.setVisible(false);
    engine.pass(2);
    taps.clear();
    for (const double pause : pauses) {
      engine.pass(pause);
      engine.gui.press({50, 50});
      engine.gui.release({50, 50});
      EXPECT_FALSE(engine.gui.isHasty());  // only while it is heard
    }
    return taps;
  };
  // The second tap, 0.2 seconds after the question opened, is dropped. The others are heard but
  // hasty, because no gap between two taps is a rest.
  EXPECT_EQ(series({0, 0.2, 0.2, 0.2, 0.2, 0.2}), "Bssss");  // the first one was too soon for anything
  EXPECT_EQ(series({0, 0.5, 0.5, 0.5, 0.7}), "BsssS");
  // The calm S sets the price to 20, so the tap 0.2 seconds later is dropped as after an opening,
  // the one after 0.4 is hasty and the one after 0.7 is calm again.
  EXPECT_EQ(series({0, 0.7, 0.2, 0.4, 0.7}), "BSsS");  // the next price is another question
}

TEST_F(TouchTest, TheSameButtonIsMeantAgainWhateverItSays) {
  Button& skill = control<Button>(frame("f", {0, 0, 640, 960}), "learn", {0, 0, 100, 100});
  Label& dot = control<Label>(skill, "dot", {0, 0, 10, 10});
  std::vector<bool> hasty;
  skill.on(GuiEvent::Click, {[&] {
             hasty.push_back(engine.gui.isHasty());
             // Only the first click changes the title, from Learn to Upgrade, which costs the tap
             // 0.2 seconds later. Later clicks set the same words again, so of seven taps six are
             // heard, none of them hasty.
             skill.setTitle("Upgrade");
             dot.setVisible(hasty.size() < 3);  // nor does it matter
           }});
  skill.setTitle("Learn");
  engine.pass(1);
  for (int i = 0; i < 7; ++i) {
    engine.gui.press({50, 50});
    engine.gui.release({50, 50});
    engine.pass(0.2);
  }
  EXPECT_EQ(hasty, std::vector<bool>(6, false));  // one tap until he can have read it
}

TEST_F(TouchTest, ASecondTapIsNotForWhatAButtonHasComeToSay) {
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
  // Here a number alone has changed, and both taps are taken, whereas Accept turning into Go costs
  // the second one.
  EXPECT_EQ(tapTwice("Buy for 10", "Buy for 20"), 2u);
}

TEST_F(TouchTest, ATouchIsForTheRowThatThePlayerHasSeen) {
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
    // i is copied, as the loop's variable is gone when the click comes. The name is noted before
    // erase() shifts the others up.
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
  // After Merrick, Vesna's name stands in the first row beside the same Accept button. The second
  // tap is dropped because the text of the row has changed, though the button's own title has not.
  EXPECT_EQ(tapTwice({"Merrick", "Vesna", "Hazel"}), std::vector<std::string>{"Merrick"});
  // The two names differ in one digit and are still two different rows, unlike the count below.
  EXPECT_EQ(tapTwice({"Knight7", "Knight8"}), std::vector<std::string>{"Knight7"});
  EXPECT_EQ(tapTwice({"Potions: 3", "Potions: 2"}).size(), 2u);  // counted down

  waiting = {"Merrick", "Vesna", "Hazel"};
  accepted.clear();
  fill();
  engine.pass(1);
  engine.gui.press({300, 50});
  // The list moves up while the finger is down, so at the release the button belongs to Vesna,
  // whom the player has not chosen.
  waiting.erase(waiting.begin());  // another team has taken the first one in
  fill();
  engine.gui.release({300, 50});
  EXPECT_TRUE(accepted.empty());
}

TEST_F(TouchTest, AMapScrollsBothWaysWhileItMay) {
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
  // The corner moves against the finger: 100 + 50 = 150 and 100 - 30 = 70. The next drag would
  // take it to 70 - 90 = -20, and it stops at 0.
  drag({-50, 30});
  EXPECT_EQ(map.corner(), (Point{150, 70}));
  drag({-10, 90});
  EXPECT_EQ(map.corner(), (Point{160, 0}));
  map.setFollowsFinger(false);
  drag({50, -50});
  EXPECT_EQ(map.corner(), (Point{160, 0}));
  // The farthest corner is 500 - 200 = 300 across, so 1000 is cut to that.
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

TEST_F(TouchTest, TheWheelMovesTheInnermostListThatHasMore) {
  Scroll& outer = control<Scroll>(frame("f", {0, 0, 640, 960}), "outer", {0, 0, 400, 400});
  control<Button>(outer, "button", {0, 0, 400, 900});
  Scroll& inner = control<Scroll>(outer, "inner", {0, 0, 400, 200});
  control<Button>(inner, "button", {0, 0, 400, 150});
  Wheel wheel;
  wheel.turn(engine.gui, {50, 50}, 1);
  engine.pass(1);
  EXPECT_FLOAT_EQ(inner.offset(), 0);
  EXPECT_GT(outer.offset(), 50);
  outer.setOffset(0);
  control<Button>(inner, "more", {0, 150, 400, 450});
  // The inner list is now 600 long and can go 400. Twenty turns are more than that, but what is
  // left over is not handed on to the outer list.
  wheel.turn(engine.gui, {50, 50}, 20);
  engine.pass(1);
  EXPECT_FLOAT_EQ(inner.offset(), 400);
  EXPECT_FLOAT_EQ(outer.offset(), 0);
}

TEST_F(TouchTest, ATouchpadMovesAListAndATextAsFarAsAWheel) {
  Frame& around = frame("f", {0, 0, 640, 960});
  Scroll& list = control<Scroll>(around, "list", {0, 0, 400, 200});
  control<Button>(list, "button", {0, 0, 400, 900});
  RichDisplayer& text = control<RichDisplayer>(around, "text", {0, 300, 400, 40});
  std::vector<std::string> links;
  text.on(GuiEvent::Link, {[&links](const GuiArgs& args) { links.push_back(args.text); }});
  for (const char* row : {"1", "2", "3", "4"})
    text.add({{.text = "a row to touch", .font = "ht_20_lc", .link = row}, {.kind = RichRun::Kind::Break}});
  Wheel wheel;
  for (const float y : {50.f, 310.f})
    for (int i = 0; i < 20; ++i) {
      // Twenty parts of 0.05 make one whole turn, which moves the list by 120. The parts must add
      // up instead of being rounded away.
      wheel.turn(engine.gui, {50, y}, 0.05f);
      engine.pass(0.01);
    }
  engine.pass(1);
  EXPECT_NEAR(list.offset(), 120, 1);
  EXPECT_TRUE(links.empty());
  tap({50, 316});
  EXPECT_EQ(links, std::vector<std::string>{"3"});
}

TEST_F(TouchTest, ATextThatGoesOnHasABarBesideItsWords) {
  RichDisplayer& text = control<RichDisplayer>(frame("f", {0, 0, 640, 960}), "text", {0, 0, 200, 60});
  const auto drawn = [&text] {
    std::vector<Sprite> sprites;
    text.paint(sprites);
    return sprites;
  };
  text.add({{.text = "Words that fit.", .font = "ht_20_lc"}});
  const size_t letters = drawn().size();
  text.clear();
  text.add({{.text = std::string(300, 'm'), .font = "ht_20_lc"}});
  std::vector<Sprite> all = drawn();
  ASSERT_GT(all.size(), letters);
  // The bar is painted last. Taken off, it leaves the letters, each of which has to end where the
  // bar begins or before.
  const Rect bar = all.back().place;
  all.pop_back();
  EXPECT_LE(bar.right(), text.w());
  EXPECT_GT(bar.h, bar.w);
  for (const Sprite& letter : all) EXPECT_LE(letter.place.right(), bar.x);
}

}  // namespace
