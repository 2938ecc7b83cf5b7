#include <atomic>

#include "engine/draw/Motifs.h"
#include "engine/draw/Painters.h"
#include "engine/gui/Controls.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

std::atomic<bool> mayFinish = true;
std::atomic<int> timesPainted = 0;

void slow(const Sketch& s) {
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
    timesPainted = 0;
    frame.setSize(640, 960);
  }
  Control& show(const std::string& image, Rect at = {0, 0, 300, 300}) {
    Control& made = frame.add<Control>("picture" + std::to_string(frame.children().size()));
    made.setPos(at.x, at.y);
    made.setSize(at.w, at.h);
    made.addDraw(Draw::Kind::Image, image);
    return made;
  }
  bool isReady() { return pictures.isReady(test.engine.gui.draw()); }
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
  const Bitmap own = test.engine.picture();
  pictures.renew();
  const Painters painters(pictures);
  EXPECT_EQ(test.engine.picture().pixels, own.pixels);
}

TEST_F(PaintersTest, NothingIsReadyThatShowsAnUnfinishedPicture) {
  const Painters painters(pictures);
  show("map1");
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
  const auto tap = [&] {
    test.engine.gui.press({50, 50});
    test.engine.gui.release({50, 50});
  };
  tap();
  for (int frames = 0; frames < 60; ++frames) {
    test.engine.pass(1 / 60.);
    isReady();
  }
  tap();
  EXPECT_FALSE(opened);
  letFinish();
  test.engine.picture();
  test.engine.pass(0.4);
  tap();
  EXPECT_TRUE(opened);
}

TEST_F(PaintersTest, WhatWasAskedForBeforeTheFilesChangedIsPaintedAnew) {
  const Painters painters(pictures);
  mayFinish = false;
  show("slowMotif");
  EXPECT_FALSE(isReady());
  pictures.renew();
  show("map1", {300, 0, 300, 300});
  EXPECT_FALSE(isReady());
  letFinish();
  EXPECT_EQ(test.engine.picture().at(100, 100), 0xFF1414C8);
}

TEST_F(PaintersTest, AMotifThatFailsLeavesItsPictureClear) {
  const Painters painters(pictures);
  show("faultyMotif");
  EXPECT_EQ(test.engine.picture().at(100, 100), 0xFF000000);
}

TEST_F(PaintersTest, WhatIsInSightOutlastsFullPages) {
  show("slowMotif");
  Control& small = show("slowMotif", {0, 400, 40, 40});
  const Bitmap before = test.engine.picture();
  for (const unsigned generation = pictures.generation(); pictures.generation() == generation;)
    pictures.add({1000, 1000, std::vector<uint32_t>(1000 * 1000)});
  EXPECT_EQ(test.engine.picture().pixels, before.pixels);
  EXPECT_EQ(timesPainted, 2);
  small.setVisible(false);
  for (const unsigned generation = pictures.generation(); pictures.generation() == generation;)
    pictures.add({1000, 1000, std::vector<uint32_t>(1000 * 1000)});
  test.engine.picture();
  small.setVisible(true);
  EXPECT_EQ(test.engine.picture().pixels, before.pixels);
  EXPECT_EQ(timesPainted, 3) << "the other one was not seen meanwhile";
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
  std::this_thread::sleep_for(std::chrono::milliseconds(50));  // it is laid by
  EXPECT_EQ(test.engine.picture().pixels, own.pixels);
}

}  // namespace
