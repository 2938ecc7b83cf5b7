/*
 * Builds small trees of controls, sends them taps, text and passing time, and checks the events,
 * places and texts that come of it. Handlers write into local variables, which a test reads after
 * each step. Time runs just as far as engine.pass lets it, so animations can be looked at half
 * way. Drawing clears the mark that asks for a new picture, so tests about that mark draw first
 * and then make their change.
 */
#include "tests/gui/GuiTest.h"

#include "engine/draw/Pictures.h"
#include "engine/gui/Animation.h"
#include "engine/gui/Fields.h"

namespace {

TEST_F(GuiTest, TheNewestOfTheHighestLayerLiesInFront) {
  Frame& first = frame("first", {0, 0, 100, 100});
  Frame& second = frame("second", {0, 0, 100, 100});
  EXPECT_EQ(engine.gui.at({5, 5}), &second);
  first.setLayer(Layer::Top);
  EXPECT_EQ(engine.gui.at({5, 5}), &first);
  // Coming back into a layer counts as being the newest there, so the first frame stays in front
  // of the second, which was made later.
  first.setLayer(Layer::Ordinary);
  EXPECT_EQ(engine.gui.at({5, 5}), &first);
}

TEST_F(GuiTest, AWindowMayFreeItselfInsideItsOwnClick) {
  Frame& holder = frame("gone", {0, 0, 640, 960});
  Button& button = control<Button>(holder, "button", {0, 0, 100, 100});
  const Ref<Frame> window = &holder;
  button.on(GuiEvent::MouseUp, {[&](const GuiArgs&) {
              // The button and the handler's own window go with the frame, and the Ref empties
              // itself. From here on, holder must not be used.
              holder.remove();
              EXPECT_FALSE(window);
              frame("gone", {0, 0, 10, 10});  // its name is free at once
            }});
  follow(engine.gui.root());
  tap({50, 50});
  // The root still hears the release, although the control that was touched is gone by then.
  EXPECT_EQ(diary.back(), "root up");
}

TEST_F(GuiTest, AnimationsEndOnceAndMayBeRunAgainFromTheirEnd) {
  Control& moving = control<Control>(engine.gui.root(), "moving", {0, 0, 10, 10});
  int ends = 0;
  std::function<void()> start = [&] {
    Own<Animation> way = moveTo(Point{0, 0}, {100, 0}, 0.2f, Motion::Linear);
    way->onEnd = {[&] {
      // The first end makes the count 1 and starts the way again under the same number, from
      // within its own end. The second makes it 2 and stops the chain.
      if (++ends < 2) start();
    }};
    moving.run(std::move(way), 7);
  };
  start();
  engine.pass(0.1);
  EXPECT_NEAR(moving.x(), 50, 10);
  // By now 0.25 seconds have passed. The first way ended at 0.2, so the second has had about 0.05
  // and stands near 25.
  engine.pass(0.15);
  EXPECT_EQ(ends, 1);
  EXPECT_LT(moving.x(), 60);  // on its second way
  // Finishing jumps to the target and raises the end, which makes the count 2. The same call
  // further down finds nothing running and raises nothing.
  moving.finish(7);
  EXPECT_EQ(ends, 2);
  EXPECT_FLOAT_EQ(moving.x(), 100);
  moving.finish(7);
  engine.pass(1);
  EXPECT_EQ(ends, 2);
  moving.run(fadeTo(0, 0.1f), 8);
  // Stopping leaves the control as it is, where finishing would have taken it to the target of 0.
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
    // No runs means that the title has no mark-up and is shown as it stands.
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
  // The repeated title is not read again, but the new colour is a reason to, which makes two
  // readings.
  EXPECT_EQ(read, (std::vector{first, second}));
  // This equals the text already shown, but not the marked title behind it. It has to replace that
  // one all the same, or the next colour would be read as a third.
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
  // The literal is split because the digit after \x03 would otherwise be read as part of the
  // escape. The link is the fourth character beside a, b and 中, so the x finds no room.
  EXPECT_EQ(edit.text(),
            "ab中\x03"
            "2;7\x03");
  EXPECT_EQ(typed, 3);
  // One step back takes the whole link, key and marks included.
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
  // A choice made by code is silent, and so is a tap on the item already chosen. Just the tap on
  // the third item is heard, with index 2.
  tab.select(1);
  tap({110, 10});
  tap({210, 10});
  EXPECT_EQ(chosen, std::vector<int>{2});
  EXPECT_FALSE(static_cast<CheckBox*>(holder.find("item1"))->isChecked());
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
  // The release frees the button, so neither the second listener of the same event nor the click
  // that would follow may run.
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
  // The broken animation is dropped at its first fault. If it stayed, each further step in this
  // half second would add another.
  EXPECT_EQ(faults.size(), 1u);
}

TEST_F(GuiTest, BoundsFollowSizesAndLeaveOutWhatIsHidden) {
  Scroll& scroll = control<Scroll>(frame("f", {0, 0, 640, 960}), "scroll", {0, 0, 200, 200});
  Control& row = control<Control>(scroll, "row", {0, 0, 200, 100});
  Control& last = control<Control>(scroll, "last", {0, 400, 200, 100});
  EXPECT_EQ(scroll.find("row"), &row);
  // This is how far the content reaches beyond the 200 of the view: the last control ends at 400 +
  // 100, which leaves 300.
  EXPECT_FLOAT_EQ(scroll.longest(), 300);
  last.setVisible(false);
  // The row ends at 100, well inside the view, and the result stops at 0 instead of going below
  // it.
  EXPECT_FLOAT_EQ(scroll.longest(), 0);
  row.setSize(200, 250);
  EXPECT_FLOAT_EQ(scroll.longest(), 50);
  row.setScale(2, {0, 0});
  // Scaling counts as well: 250 doubled is 500, less 200.
  EXPECT_FLOAT_EQ(scroll.longest(), 300);
  row.setScale(1, {0, 0});
  row.setSize(350, 50);
  row.setRotation(90, {0, 0});
  // Turned by 90 degrees, the width of 350 becomes the height, less 200.
  EXPECT_FLOAT_EQ(scroll.longest(), 150) << "it stands upright";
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
  // What changed while the frame was hidden asked for no picture, so showing the frame has to.
  EXPECT_TRUE(engine.gui.isChanged());
}

TEST_F(GuiTest, ACheckBoxTurnsAlsoWhenItsReleaseIsHeard) {
  CheckBox& box = control<CheckBox>(frame("f", {0, 0, 640, 960}), "box", {0, 0, 40, 40});
  std::vector<bool> heard;
  box.on(GuiEvent::MouseUp, {[&](const GuiArgs&) { heard.push_back(box.isChecked()); }});
  tap({5, 5});
  tap({5, 5});
  // The box turns before its listeners are called, so each of them already reads the new state.
  EXPECT_EQ(heard, (std::vector<bool>{true, false}));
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
  // A pasted line break turns into a space, so it does not pass for the Return key, whose typed
  // form is heard but not written.
  EXPECT_EQ(heard, "a\nbc d");
  EXPECT_EQ(edit.text(), "abc d");
}

TEST_F(GuiTest, AnEditTakesTextAtItsCursorAndKeepsLinksWhole) {
  Edit& edit = control<Edit>(frame("f", {0, 0, 640, 960}), "edit", {0, 0, 300, 40});
  edit.setFont("ht_20_lc_X12");
  const std::string link = "\x03" + std::string("2;7") + "\x03";
  edit.setText("ad");
  tap({200, 20});
  // The tap to the right of the text sets the cursor behind it, and one step back puts it between
  // a and d.
  engine.gui.moveCursor(-1);
  engine.gui.type("b");
  edit.insertLink("2;7", "[Sword]");
  engine.gui.type("c");
  EXPECT_EQ(edit.text(), "ab" + link + "cd");

  // Setting the text as a whole must not lose the name by which the link is shown, as the tap
  // below is measured against [Sword] and not against its key.
  edit.setText(edit.text() + "!");  // what comes back from a filter
  engine.gui.draw();
  const Font& font = engine.fonts.named(edit.font());
  tap({12 + engine.fonts.width(font, "ab[Sword]") + 1, 20});
  engine.gui.type("|");
  EXPECT_EQ(edit.text(), "ab" + link + "|cd!");
  engine.gui.backspace();
  // The first step back removes the stroke, this one the whole link.
  engine.gui.backspace();
  EXPECT_EQ(edit.text(), "abcd!");
  // With true it deletes forwards: the cursor stands between b and c, and the c goes.
  engine.gui.backspace(true);
  EXPECT_EQ(edit.text(), "abd!");
  engine.gui.type("c");
  engine.gui.moveCursor(-Gui::TO_THE_END);
  // At the very beginning there is nothing to delete, and the text stays as it is.
  engine.gui.backspace();
  edit.insert("#12" + link, [](const std::string&) { return "Sword"; });
  EXPECT_EQ(edit.text(), "#12" + link + "abcd!");
}

TEST_F(GuiTest, WhatIsSelectedIsCopiedAndTypedOver) {
  Frame& window = frame("f", {0, 0, 640, 960});
  Edit& edit = control<Edit>(window, "edit", {0, 0, 300, 40});
  Edit& other = control<Edit>(window, "other", {0, 100, 300, 40});
  edit.setText("one two  three");
  tap({290, 20});
  const auto word = [&](int way) { engine.gui.moveCursor(way * Gui::A_WORD, true); };
  word(-1);
  EXPECT_EQ(engine.gui.selected(), "three");
  word(-1);
  EXPECT_EQ(engine.gui.selected(), "two  three");
  // The end where the selection began stays fixed, so moving the other way shrinks it by a word.
  word(1);
  EXPECT_EQ(engine.gui.selected(), "three");
  engine.gui.type("\n");
  EXPECT_EQ(edit.text(), "one two  three") << "Return writes nothing";
  engine.gui.type("ab");
  EXPECT_EQ(edit.text(), "one two  ab");
  word(-1);
  engine.gui.backspace();
  EXPECT_EQ(edit.text(), "one two  ");

  engine.gui.moveCursor(-Gui::TO_THE_END, true);
  engine.gui.moveCursor(-1);  // to its edge
  engine.gui.type("|");
  EXPECT_EQ(edit.text(), "|one two  ");

  engine.gui.draw();
  const float letters = engine.fonts.width(engine.fonts.named(edit.font()), "|one");
  engine.gui.press({290, 20});
  engine.gui.move({letters, 20});
  // Pressed behind the text and pulled left to the end of "|one", the pointer selects everything
  // between the two places.
  engine.gui.release({letters, 20});
  EXPECT_EQ(engine.gui.selected(), " two  ");
  typeIntoNext(engine.gui);
  engine.gui.type("x");
  // The way from the last field leads round to the first, and entering a field selects its text.
  typeIntoNext(engine.gui);
  EXPECT_EQ(engine.gui.selected(), "|one two  ") << "all of it";
  EXPECT_EQ(other.text(), "x");
}

TEST_F(GuiTest, TabGoesFromFieldToFieldAndStaysInTheOnlyOne) {
  Frame& behind = frame("behind", {0, 0, 640, 400});
  Edit& lonely = control<Edit>(behind, "lonely", {0, 0, 300, 40});
  const auto type = [&](int way, const char* text) {
    typeIntoNext(engine.gui, way);
    engine.gui.type(text);
  };
  type(1, "a long");
  // With one field the step stays where it is and selects nothing, otherwise these letters would
  // replace the first ones.
  type(1, " te");
  type(-1, "xt");
  EXPECT_EQ(lonely.text(), "a long text");

  Frame& form = frame("form", {0, 400, 640, 400});
  Edit* edits[3];
  for (int i = 0; i < 3; ++i) edits[i] = &control<Edit>(form, "edit", {0, 100.f * float(i), 300, 40});
  engine.gui.setFocus(nullptr);
  // Without a focus the first field of the front frame is entered. Going back from there leads
  // round to the third, then to the second, and then to the first again, where "one" replaces the
  // selected "1".
  type(1, "1");
  type(-1, "3");
  type(-1, "2");
  type(-1, "one");
  EXPECT_EQ(edits[0]->text() + edits[1]->text() + edits[2]->text(), "one23");
  EXPECT_EQ(lonely.text(), "a long text");
}

TEST_F(GuiTest, AnEditTakesWholeSignsThatCanBeShown) {
  Edit& edit = control<Edit>(frame("f", {0, 0, 640, 960}), "edit", {0, 0, 300, 40});
  const std::string family = "👨‍👩‍👧", accented = "e\u0301", sun = "☀\uFE0F";
  tap({5, 20});
  engine.gui.type("keep");
  engine.gui.moveCursor(-Gui::TO_THE_END, true);
  engine.gui.type("😀");
  // A sign that cannot be shown is refused before the selection is deleted.
  EXPECT_EQ(edit.text(), "keep") << "nothing was typed over it";
  engine.gui.paste(family + "a👍🏽b" + sun + accented + "❤\uFE0F");
  // The family, the thumb and the heart are dropped with all their parts, so no joiner, skin tone
  // or selector stays behind.
  EXPECT_EQ(edit.text(), "ab" + sun + accented);
  engine.gui.backspace();
  // Two steps back remove the accented letter and the sun, though each consists of two code
  // points.
  engine.gui.backspace();
  EXPECT_EQ(edit.text(), "ab");
  edit.setLimit(3);
  engine.gui.type(accented + "c");
  // The limit counts code points: two letters, the e and its accent would make four. The sign is
  // refused whole, and the c behind it is not taken either.
  EXPECT_EQ(edit.text(), "ab") << "there is no room for its accent";
}

TEST_F(GuiTest, AnImageTableTellsTheTouchedCell) {
  ImageTable& table = control<ImageTable>(frame("f", {0, 0, 640, 960}), "table", {0, 0, 300, 300});
  // Three rows of two cells, each 50 wide and high, begin at 5, 5 with gaps of 10 and 20. The
  // second column starts at 65 and the second row at 75, so its first cell has index 2.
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
  // The tap between the cells reports -1 but leaves the selection alone.
  EXPECT_EQ(table.selected(), 2);
}

TEST_F(GuiTest, AnAnimationBoxTellsItsEndOnce) {
  for (const char* name : {"spark1", "spark2", "spark3"}) engine.pictures.addArea({.name = name, .w = 10, .h = 10});
  AnimBox& box = control<AnimBox>(frame("f", {0, 0, 640, 960}), "box", {0, 0, 50, 50});
  int ends = 0;
  box.on(GuiEvent::AnimationEnd, {[&](const GuiArgs&) { ++ends; }});
  // Each of the three pictures stands for 0.2 seconds, so the end comes at 0.6: not yet after 0.5,
  // but by 1.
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
  // A repeating run raises no end, and neither does stopping it.
  EXPECT_EQ(ends, 1);
}

TEST_F(GuiTest, ANumberIsMadeOfPicturesAndWrittenWhereTheyAreMissing) {
  engine.pictures.addArea({.name = "digit_1", .w = 20, .h = 40});
  engine.pictures.addArea({.name = "digit_+", .w = 30, .h = 40});
  Control& box = control<Control>(frame("f", {0, 0, 640, 960}), "box", {0, 0, 200, 20});
  Draw& number = box.addDraw(Draw::Kind::Digits, "digit_");
  number.digits = "+11";
  // One plus of 30 and two digits of 20 make 70.
  EXPECT_EQ(number.ownSize(), (Size{70, 40}));
  const auto painted = [&] {
    std::vector<Sprite> sprites;
    box.paint(sprites);
    return sprites;
  };
  // Halved, the number is 35 wide and begins at 82.5 in the box of 200. The plus takes 15 and the
  // first digit 10, which puts the second at 107.5.
  EXPECT_EQ(painted().at(2).place, (Rect{107.5, 0, 10, 20}));  // half as high as the pictures, and centred
  number.adapt = false;
  // In full size it begins at the left edge, so the last digit follows after 30 + 20.
  EXPECT_EQ(painted().at(2).place, (Rect{50, 0, 20, 40}));
  number.digits = "+71";
  EXPECT_GE(painted().size(), 3u);
  // The 7 has no picture and is written as a letter. The two pictures alone would make 50, so the
  // rest is its own width.
  EXPECT_GT(number.ownSize().w, 60);
}

}  // namespace
