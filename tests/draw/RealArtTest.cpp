// Pictures that an artist delivers, as he may deliver them.

#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/text/Emotes.h"
#include "tests/gui/GuiTest.h"

namespace {

// The folder of the test is on the search path, so whatever is delivered there is found by its
// bare name.
struct RealArtTest : GuiTest {
  RealArtTest() { engine.files.addSearchPath(folder.path); }
  void deliver(const std::string& file, int w, int h) {
    writePng(folder.path + file, {w, h, std::vector<uint32_t>(size_t(w) * size_t(h), 0xFF0000FF)});
  }
  void list(const std::string& rows) {
    writeFile(folder.path + "art.xml", "<images>" + rows + "</images>");
    engine.pictures.loadAreas("art.xml");
  }
  Size sizeOf(const char* name) {
    const ImageArea* area = engine.pictures.area(name);
    return area ? Size{float(area->w), float(area->h)} : Size{};
  }
};

TEST_F(RealArtTest, ARowWithoutASizeHasThatOfItsFile) {
  deliver("badge.png", 60, 20);
  deliver("wave.png", 90, 30);
  engine.pictures.addArea({.name = "badge", .w = 50, .h = 50});
  engine.pictures.addArea({.name = "late", .w = 50, .h = 40});
  // The wave is 90 wide and holds 3 pictures side by side, so wave3 is 30 x 30.
  list(R"(<area name="badge" file="badge.png"/><area name="wave" file="wave.png" pictures="3"/>
          <area name="late" file="late.png"/>)");
  EXPECT_EQ(sizeOf("badge"), (Size{60, 20}));
  EXPECT_EQ(sizeOf("wave3"), (Size{30, 30}));
  EXPECT_EQ(sizeOf("late"), (Size{50, 40})) << "painted, until it has come";
  deliver("late.png", 70, 70);
  engine.files.clearCache();
  engine.pictures.renew();
  EXPECT_EQ(sizeOf("late"), (Size{70, 70}));
}

TEST_F(RealArtTest, AFileThatCannotBeUsedIsNamedAndPaintedInstead) {
  // Three ways to be of no use: a whole picture that is 2100 wide, a file that is no picture, and
  // none at all. Each time the painted width of 50 stays, and the log names the file.
  deliver("huge.png", 2100, 10);
  writeFile(folder.path + "torn.png", "no picture");
  for (const std::string name : {"huge", "torn", "missing"}) {
    engine.pictures.addArea({.name = name, .w = 50, .h = 40});
    list("<area name=\"" + name + "\" file=\"" + name + ".png\"/>");
    EXPECT_EQ(engine.pictures.region(name).w, 50) << name;
    EXPECT_TRUE(logged(name + ".png")) << name;
  }
}

TEST_F(RealArtTest, PaintedStatesAndPicturesDoNotGoWithRealOnes) {
  for (const char* name : {"key_default", "key_down", "smile1", "smile2", "smile3"})
    engine.pictures.addArea({.name = name, .w = 40, .h = 40});
  deliver("key.png", 10, 10);
  deliver("smile.png", 20, 10);
  // Two real pictures take the place of three painted ones: a painted smile3 left behind would
  // make the count 3.
  list(R"(<area name="key_default" file="key.png"/><area name="smile" file="smile.png" pictures="2"/>)");
  EXPECT_EQ(picturesOf(engine.pictures, "smile"), 2);
  Button& button = control<Button>(frame("f", {0, 0, 640, 960}), "button", {0, 0, 40, 40});
  button.setImage("key_default");
  // Holds the button down. The painted key_down is 40 wide and the real key_default 10, so the
  // width of 10 below tells which of them was taken.
  engine.gui.press({5, 5});
  std::vector<Sprite> look;
  button.paint(look);
  EXPECT_EQ(look.at(0).from.w, 10);
}

TEST_F(RealArtTest, CornersKeepTheirFormOnButtons) {
  deliver("round.png", 90, 90);
  list(R"(<area name="round_default" file="round.png"/>)");
  Button& button = control<Button>(frame("f", {0, 0, 640, 960}), "button", {0, 0, 300, 40});
  button.setImage("round_default");
  button.setTitle("Go");
  std::vector<Sprite> look;
  button.paint(look);
  // On 300 x 40 the first sprite is laid down in the size in which it is taken from the picture,
  // so nothing stretches it.
  EXPECT_EQ(look.at(0).from.w, look.at(0).place.w);
  EXPECT_EQ(look.at(0).from.h, look.at(0).place.h);
  look.clear();
  // Half of 90 x 90 in both directions, so here the first sprite covers the whole width.
  button.setSize(45, 45);  // the form of the picture
  button.paint(look);
  EXPECT_EQ(look.at(0).place.w, 45);
}

}  // namespace
