/*
 * Shows pictures whose painting can be held up, and checks what the loop, the display and a
 * player's taps make of them while Painters work beside the loop. One motif registered here stands
 * still at a gate until a test opens it, another throws. The fixture shows controls with such
 * pictures, asks for readiness as a display would, and taps. Where the gate is shut, letFinish has
 * to come before anything that waits for the held picture.
 */
#include <atomic>

#include "engine/draw/Canvas.h"
#include "engine/draw/Motifs.h"
#include "engine/draw/Painters.h"
#include "engine/files/Files.h"
#include "engine/gui/Controls.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

// The gate at which slow stands while this is false. Setting it to true wakes nobody by itself: a
// waiting thread goes on only after notify_all, so tests call letFinish.
std::atomic<bool> mayFinish = true;
// The first counts before the gate and the second behind it: 1 begun and 0 painted means that a
// painter is being held.
std::atomic<int> timesBegun = 0, timesPainted = 0;

void slow(const Sketch& s) {
  ++timesBegun;
  mayFinish.wait(false);
  ++timesPainted;
  s.paint.fill(box(s.inset(0)), Colour{200, 20, 20, 255});
}
void faulty(const Sketch&) { throw std::runtime_error("a motif that fails"); }
const RegisterMotifs MOTIFS{{{"slowmotif", slow}, {"faultymotif", faulty}}};

struct PaintersTest : testing::Test {
  TestEngine test;
  Pictures& pictures = test.engine.pictures;
  Control& frame = test.engine.gui.makeFrame("frame");
  bool opened = false;

  PaintersTest() {
    mayFinish = true;
    // These outlive each test, so the counts of one would run on into the next.
    timesBegun = timesPainted = 0;
    frame.setSize(640, 960);
  }
  Control& show(const std::string& image, Rect at = {0, 0, 300, 300}) {
    Control& made = frame.add<Control>("picture" + std::to_string(frame.children().size()));
    made.setPos(at.x, at.y);
    made.setSize(at.w, at.h);
    made.addDraw(Draw::Kind::Image, image);
    return made;
  }
  bool isReady() {  // as the display asks
    const bool all = pictures.isReady({&test.engine.gui.draw()});
    // The gui is told the answer too, because whether it takes a tap depends on what the display
    // could show.
    test.engine.gui.showed(all);
    return all;
  }
  void tap(Point at) {
    test.engine.gui.press(at);
    test.engine.gui.release(at);
  }
  void letFinish() {
    mayFinish = true;
    mayFinish.notify_all();
  }
};

TEST_F(PaintersTest, PaintWhatTheLoopPaintsItself) {
  pictures.addArea({.name = "word", .motif = "bare gold", .says = "Six heroes", .w = 300, .h = 60});
  float y = 0;
  for (const char* image : {"word", "map1", "anNiu7_default", "touXiang3", "figure_101", "gone"})
    show(image, {0, std::exchange(y, y + 100), 300, 90});
  show("word", {300, 0, 300, 90}).setGrey(true);
  // Painted before there are Painters, as the measure for what they paint once renew has dropped
  // it.
  const Bitmap own = test.engine.picture();
  pictures.renew();
  const Painters painters(pictures);
  EXPECT_EQ(test.engine.picture().pixels, own.pixels);
}

TEST_F(PaintersTest, NothingIsReadyThatShowsAnUnfinishedPicture) {
  const Painters painters(pictures);
  show("map1");
  // Finishes map1 while the gate is still open, so that from here on slowMotif alone can be what
  // is not ready.
  test.engine.picture();
  mayFinish = false;
  Control& late = show("slowMotif");
  EXPECT_FALSE(isReady());
  EXPECT_EQ(pictures.region("slowMotif", {Wanted::Use::Plain, 300, 300}).w, 300);  // its size is known at once
  late.setGrey(true);
  EXPECT_FALSE(isReady());
  late.setVisible(false);
  EXPECT_TRUE(isReady()) << "what nobody sees holds nobody up";
  late.setVisible(true);
  letFinish();
  test.engine.picture();
  EXPECT_TRUE(isReady());
  EXPECT_EQ(timesPainted, 1);
}

TEST_F(PaintersTest, ASecondTapDoesNotReachWhatTheDisplayCannotShowYet) {
  const Painters painters(pictures);
  Control& opens = show("map1");
  opens.on(GuiEvent::Click, {[&] {
             mayFinish = false;
             show("slowMotif").on(GuiEvent::Click, {[this] { opened = true; }});
           }});
  tap({50, 50});
  // A second of frames, none of them ready: time alone must not let the next tap through.
  for (int frames = 0; frames < 60; ++frames) {
    test.engine.pass(1 / 60.);
    isReady();
  }
  tap({50, 50});
  EXPECT_FALSE(opened);
  letFinish();
  test.engine.picture();
  test.engine.pass(0.4);
  tap({50, 50});
  EXPECT_TRUE(opened);
}

TEST_F(PaintersTest, AWindowTakesNoTapBeforeTheDisplayHasShownIt) {
  const Painters painters(pictures);
  show("map1");
  while (!isReady()) {
  }
  int taps = 0;
  mayFinish = false;
  Control& window = test.engine.gui.makeFrame("window");
  window.setSize(640, 960);
  window.on(GuiEvent::Click, {[&] { ++taps; }});
  tap({50, 50});  // before it was ever drawn
  window.addDraw(Draw::Kind::Image, "slowMotif");
  EXPECT_FALSE(isReady());
  test.engine.pass(1);
  tap({400, 400});
  EXPECT_EQ(taps, 0);
  letFinish();
  while (!isReady()) {
  }
  tap({400, 400});  // where the player meant something else
  EXPECT_EQ(taps, 0);
  // About 400 pixels away from the last tap, this one counts at once, while the one at the old
  // place did not.
  tap({600, 50});
  EXPECT_EQ(taps, 1);
}

TEST_F(PaintersTest, WhatWasAskedForBeforeTheFilesChangedIsPaintedAnew) {
  const Painters painters(pictures);
  mayFinish = false;
  show("slowMotif");
  EXPECT_FALSE(isReady());
  // A painter may still be held in slow with the picture that was asked for before this.
  pictures.renew();
  show("map1", {300, 0, 300, 300});
  EXPECT_FALSE(isReady());
  letFinish();
  // This is Colour{200, 20, 20, 255} with red in the lowest byte: 200 is C8 and 20 is 14.
  EXPECT_EQ(test.engine.picture().at(100, 100), 0xFF1414C8);
}

TEST_F(PaintersTest, AMotifThatFailsLeavesItsPictureClear) {
  // An exception that left a thread would end the program, so it has to be caught on the way. The
  // black ground then shows through.
  const Painters painters(pictures);
  show("faultyMotif");
  EXPECT_EQ(test.engine.picture().at(100, 100), 0xFF000000);
}

TEST_F(PaintersTest, WhatIsInSightOutlastsFullPages) {
  show("slowMotif");
  Control& small = show("slowMotif", {0, 400, 40, 40});
  const Bitmap before = test.engine.picture();
  // Adds pictures of a million pixels each until the number changes, which tells that the pages
  // were begun anew.
  for (const unsigned generation = pictures.generation(); pictures.generation() == generation;)
    pictures.add({1000, 1000, std::vector<uint32_t>(1000 * 1000)});
  EXPECT_EQ(test.engine.picture().pixels, before.pixels);
  // One painting for 300 x 300 and one for 40 x 40: the new pages cost no further one.
  EXPECT_EQ(timesPainted, 2);
  small.setVisible(false);
  for (const unsigned generation = pictures.generation(); pictures.generation() == generation;)
    pictures.add({1000, 1000, std::vector<uint32_t>(1000 * 1000)});
  test.engine.picture();
  small.setVisible(true);
  EXPECT_EQ(test.engine.picture().pixels, before.pixels);
  EXPECT_EQ(timesPainted, 3) << "the other one was not seen meanwhile";
}

// The real art waits behind a file that cannot be read, and behind what is painted in place of that one.
TEST_F(PaintersTest, RealArtThatIsLateIsPaintedMeanwhile) {
  test.engine.files.addSearchPath(test.folder.path);
  const std::string real = test.folder.path + "real.png";
  writePng(real, {300, 300, std::vector<uint32_t>(300 * 300, 0xFF123456)});
  std::string torn = test.engine.files.read("real.png").value_or("");
  // The signature and the header of a PNG take 33 bytes, so its size can still be read, but its
  // pixels are cut off.
  torn.resize(60);
  test.engine.files.write(test.folder.path + "torn.png", torn);
  pictures.addArea({.name = "torn", .file = "torn.png", .motif = "slowmotif", .w = 300, .h = 300});
  pictures.addArea({.name = "real", .file = "real.png", .motif = "map1", .w = 300, .h = 300});
  const Painters painters(pictures);
  mayFinish = false;
  // Asking is enough to set a painter to work. Once timesBegun rises it stands at the gate, and
  // what is asked for next has to wait.
  pictures.region("torn");
  while (!timesBegun) std::this_thread::yield();
  show("real");
  EXPECT_FALSE(isReady());
  EXPECT_NE(test.engine.picture().at(100, 100), 0xFF123456);
  EXPECT_TRUE(pictures.isExpecting());
  Canvas display;
  const auto shown = [&] {
    while (!isReady()) std::this_thread::yield();
    display.draw({{test.engine.gui.draw()}}, pictures, 640, 960);
    return display.bitmap().at(100, 100);
  };
  EXPECT_NE(shown(), 0xFF123456);
  letFinish();
  while (pictures.isExpecting()) isReady();
  EXPECT_EQ(shown(), 0xFF123456);
  EXPECT_TRUE(test.logged("torn.png is damaged"));
}

// A list may give each of its pictures the size of a page.
TEST_F(PaintersTest, PicturesThatNoPagesHoldDoNotKeepTheDisplayWaiting) {
  const Painters painters(pictures);
  for (int i = 0; i < 10; ++i) {
    const std::string name = "slowMotif" + std::to_string(i);
    pictures.addArea({.name = name, .w = 2000, .h = 2000});
    show(name, {0, float(i) * 90, 90, 90});
  }
  test.engine.picture();
  const unsigned generation = pictures.generation();
  test.engine.gui.root().changed();
  test.engine.picture();
  EXPECT_EQ(pictures.generation(), generation);
  // At least two of the ten were not painted at all, counting both frames.
  EXPECT_LE(timesPainted, 8);
}

// What is prepared comes as it would have been painted.
TEST_F(PaintersTest, PreparedPicturesLookTheSame) {
  pictures.addArea({.name = "ahead", .motif = "slowmotif", .w = 300, .h = 300});
  show("ahead");
  const Bitmap own = test.engine.picture();
  pictures.renew();
  const Painters painters(pictures);
  pictures.prepare();
  while (timesPainted < 2) std::this_thread::yield();
  // slow counts before it fills, so the count reaches 2 a little before the picture is done.
  std::this_thread::sleep_for(std::chrono::milliseconds(50));  // it is laid by
  EXPECT_EQ(test.engine.picture().pixels, own.pixels);
}

}  // namespace
