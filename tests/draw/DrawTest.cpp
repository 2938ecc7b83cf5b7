/*
 * Renders small lists in software and compares single pixels, so each expectation can be worked
 * out by hand. Most tests fill the fixture's list with sprites, open and close scopes around them,
 * and then call picture for a fresh bitmap. Others look at the store of pictures: where a picture
 * comes from, how pages fill up and are emptied, and what becomes of regions that have lost their
 * page. The last ones feed broken image files to the reader.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "engine/draw/Renderer.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "tests/TestFolder.h"

using namespace engine;

namespace {

// The lowest byte is red and the highest is alpha.
constexpr uint32_t RED = 0xFF0000FF, GREEN = 0xFF00FF00, BLUE = 0xFFFF0000, WHITE = 0xFFFFFFFF, BLACK = 0xFF000000;

// A small screen and pictures of its own; rows of a picture read like the screen.
struct DrawTest : testing::Test {
  // The order matters: the pictures are made from the files, which need the folder, and the region
  // is added to the pictures.
  TestFolder folder;
  Files files{folder.path, folder.path};
  Pictures pictures{files};
  DrawList list;
  Region quarters = pictures.add({2, 2, {RED, GREEN, BLUE, WHITE}});

  DrawTest() { list.clear({0, 0, 8, 8}); }
  // Starts from solid black each time, so a black pixel in a test means that nothing was drawn
  // there.
  Bitmap picture(float scale = 1) {
    Bitmap target{int(8 * scale), int(8 * scale), {}};
    target.pixels.assign(size_t(target.w) * target.h, BLACK);
    render(list, pictures, target, scale);
    return target;
  }
  void add(Sprite sprite) { list.add({&sprite, 1}); }
  void write(const std::string& name, std::string_view text) {
    std::ofstream(folder.path + name, std::ios::binary) << text;
  }
};

using Four = std::array<uint32_t, 4>;
// Gives the corners in reading order: top left, top right, bottom left, bottom right. With the
// four colours of `quarters` this is enough to recognise each way of turning or mirroring.
Four cornersOf(const Bitmap& b, int x, int y, int w, int h) {
  return {b.at(x, y), b.at(x + w - 1, y), b.at(x, y + h - 1), b.at(x + w - 1, y + h - 1)};
}

TEST(Colours, AreKnownByNameInAnyLetterCase) {
  EXPECT_EQ(findColour("SaddleBrown"), (Colour{0x8B, 0x45, 0x13, 255}));
  EXPECT_EQ(findColour("aliceblue"), (Colour{0xF0, 0xF8, 0xFF, 255}));
  EXPECT_EQ(findColour("yellowgreen"), (Colour{0x9A, 0xCD, 0x32, 255}));
  // The beginning of a name is not enough, and the empty text is no colour.
  EXPECT_EQ(findColour("saddle"), std::nullopt);
  EXPECT_EQ(findColour(""), std::nullopt);
}

TEST_F(DrawTest, PicturesAreMirroredFlippedAndTurned) {
  struct Case {
    const char* what;
    bool mirrored, flipped;
    float degrees;
    Four corners;
  };
  const Case cases[] = {{"plain", false, false, 0, {RED, GREEN, BLUE, WHITE}},
                        {"mirrored", true, false, 0, {GREEN, RED, WHITE, BLUE}},
                        {"flipped", false, true, 0, {BLUE, WHITE, RED, GREEN}},
                        {"turned right", false, false, 90, {BLUE, RED, WHITE, GREEN}},
                        {"turned over", false, false, 180, {WHITE, BLUE, GREEN, RED}}};
  for (const Case& c : cases) {
    SCOPED_TRACE(c.what);
    list.clear({0, 0, 8, 8});
    // The anchor is the middle of the 2 x 2 picture, so turning it by 90 or 180 degrees leaves it
    // on the same four pixels and the corners can be compared directly.
    list.enter({.origin = {2, 3}, .degrees = c.degrees, .anchor = {1, 1}});
    add({{0, 0, 2, 2}, quarters, Colour{}, c.mirrored, c.flipped});
    list.leave();
    EXPECT_EQ(cornersOf(picture(), 2, 3, 2, 2), c.corners);
  }
}

TEST_F(DrawTest, ASpriteTurnsAroundItsFeet) {
  // The feet are the middle of the lower edge, here (4, 4). Turned a quarter to the left around
  // them, the sprite covers x from 2 to 4 and y from 3 to 5, and its top points left.
  Sprite fallen{{3, 2, 2, 2}, quarters, Colour{}};
  fallen.degrees = -90;  // on its back
  add(fallen);
  EXPECT_EQ(cornersOf(picture(), 2, 3, 2, 2), (Four{GREEN, WHITE, RED, BLUE}));
}

TEST_F(DrawTest, ScopesMoveScaleAndFadeTheirSubtree) {
  // Half of 255 over black gives 0x80 of red. The alpha of the target stays full.
  list.enter({.origin = {1, 1}, .alpha = 0.5f});
  // The two origins put the square at 2 to 4. Twice as large around its middle at 3 it reaches
  // from 1 to 5, so pixels 0 and 5 stay black.
  list.enter({.origin = {1, 1}, .scale = 2, .anchor = {1, 1}});  // grows to all sides: from 1 to 5
  add({{0, 0, 2, 2}, pictures.white(), Colour{255, 0, 0, 255}});
  list.leave();
  list.leave();
  const Bitmap seen = picture();
  EXPECT_EQ(cornersOf(seen, 1, 1, 4, 4), (Four{0xFF000080, 0xFF000080, 0xFF000080, 0xFF000080}));
  EXPECT_EQ(seen.at(0, 1), BLACK);
  EXPECT_EQ(seen.at(5, 1), BLACK);
}

TEST_F(DrawTest, ClippingShowsTheRightPartOfAPictureInOneBatch) {
  // The right column of the picture, in the coordinates of the scope that it clips.
  const Rect inside{1, 0, 1, 2};
  list.enter({.origin = {3, 3}, .clip = &inside});
  add({{0, 0, 2, 2}, quarters, Colour{}});
  list.leave();
  add({{0, 0, 2, 2}, quarters, Colour{}});
  const Bitmap seen = picture();
  EXPECT_EQ(cornersOf(seen, 3, 3, 2, 2), (Four{BLACK, GREEN, BLACK, WHITE}));
  // The clipped sprite and the free one share a batch, so clipping must not split the list.
  EXPECT_EQ(list.batches().size(), 1u);

  list.clear({0, 0, 8, 8});
  list.enter(
      {.origin = {3, 3}, .degrees = 90, .anchor = {1, 1}, .clip = &inside});  // the right half comes to lie below
  add({{0, 0, 2, 2}, quarters, Colour{}});
  list.leave();
  EXPECT_EQ(cornersOf(picture(), 3, 3, 2, 2), (Four{BLACK, BLACK, WHITE, GREEN}));
}

// Sizes and places that springy animations and empty bars pass through.
TEST_F(DrawTest, NothingIsDrawnWithoutAnExtent) {
  // No width, no height, a negative width, beyond the lower right corner, and touching the left
  // edge from outside.
  for (const Rect& place : {Rect{2, 2, 0, 4}, Rect{2, 2, 4, 0}, Rect{2, 2, -3, 4}, Rect{9, 9, 4, 4}, Rect{-4, 0, 4, 4}})
    add({place, quarters, Colour{}});
  // Shrinks a sprite that would fill the screen to a point in its middle.
  list.enter({.scale = 0, .anchor = {4, 4}});
  add({{0, 0, 8, 8}, quarters, Colour{}});
  list.leave();
  list.enter({.alpha = 0});
  add({{0, 0, 8, 8}, quarters, Colour{}});
  list.leave();
  EXPECT_EQ(picture().pixels, std::vector<uint32_t>(64, BLACK));
}

TEST_F(DrawTest, StretchedPicturesKeepTheirEdgesAndBleedNoClearColour) {
  // The clear pixel still holds green in its colour bytes. If colours were mixed without regard to
  // alpha, that green would show where the picture is stretched.
  const Region half = pictures.add({2, 1, {0x0000FF00, RED}});  // clear green beside red
  add({{0, 0, 8, 4}, half, Colour{}});
  add({{0, 4, 8, 4}, quarters, Colour{}});
  const Bitmap seen = picture();
  EXPECT_EQ(cornersOf(seen, 0, 0, 8, 4), (Four{BLACK, RED, BLACK, RED}));
  EXPECT_EQ(cornersOf(seen, 0, 4, 8, 4), (Four{RED, GREEN, BLUE, WHITE}));
  // The mask picks green and blue, so between the two pixels there may be nothing but darker or
  // lighter red.
  for (int x = 0; x < 8; ++x) EXPECT_EQ(seen.at(x, 1) & 0x00FFFF00, 0u) << x;
}

TEST_F(DrawTest, NoNeighbourShowsAtFractionalPlaces) {
  const Region grass = pictures.add({4, 4, std::vector<uint32_t>(16, GREEN)});
  // A red picture added right after the green one, so that reading past the edge of the grass
  // could show red.
  pictures.add({4, 4, std::vector<uint32_t>(16, RED)});
  // Eighths are exact in binary, so the loop makes eight clean steps from 0 to 0.875. The last
  // three of them are clipped as well.
  for (float by = 0; by < 1; by += 0.125f)
    for (float scale : {1.f, 0.75f, 2.f}) {
      list.clear({0, 0, 8, 8});
      const Rect inside{0.5f, 0.5f, 3, 3};
      list.enter({.origin = {by + 1, by + 1}, .clip = by > 0.5f ? &inside : nullptr});
      add({{0, 0, 4, 4}, grass, Colour{}});
      list.leave();
      // Edges are not blended either: each pixel is wholly green or untouched.
      for (uint32_t pixel : picture(scale).pixels)
        ASSERT_TRUE(pixel == GREEN || pixel == BLACK) << std::hex << pixel << " by " << by;
    }
}

TEST_F(DrawTest, LinesRunBetweenTheirEnds) {
  list.line({1, 1}, {7, 7}, 2, Colour{255, 255, 255, 255}, pictures.white());
  const Bitmap seen = picture();
  for (int i = 2; i < 6; ++i) EXPECT_EQ(seen.at(i, i), WHITE) << i;
  // These two lie in the other corners of the square around the line, so a line drawn as its
  // bounding box would fail here.
  EXPECT_EQ(seen.at(6, 1), BLACK);
  EXPECT_EQ(seen.at(1, 6), BLACK);
}

TEST_F(DrawTest, LargePicturesLookTheSameWhenThreadsShareThem) {
  list.clear({0, 0, 1200, 1200});
  // Four translucent layers, each one pixel further right. The result depends on their order, so a
  // wrong order in any part would show.
  for (int i = 0; i < 4; ++i) add({{float(i), 0, 1200, 1200}, quarters, Colour{255, 255, 255, 100}});
  Bitmap whole{1200, 1200, std::vector<uint32_t>(1200 * 1200, BLACK)},
      top{1200, 100, std::vector<uint32_t>(1200 * 100, BLACK)}, bottom = top;
  render(list, pictures, whole);
  DrawList part;
  // The second strip moves the list up by 1100, so it receives rows 1100 to 1199 of the whole
  // picture. However the work is divided, they must agree to the pixel.
  for (auto [strip, y] : {std::pair{&top, 0.f}, std::pair{&bottom, -1100.f}}) {
    render(list, pictures, *strip, 1, {0, y});
    EXPECT_TRUE(std::equal(strip->pixels.begin(), strip->pixels.end(), whole.pixels.begin() + int(-y) * 1200)) << y;
  }
}

TEST_F(DrawTest, GreySubtreesUseOneGreyCopyForAllPartsOfAPicture) {
  // The list does not make grey copies itself but asks this function when a sprite lies in a grey
  // scope.
  list.greyOf = [this](Region region) { return pictures.greyOf(region); };
  list.enter({.grey = true});
  add({{0, 0, 2, 2}, quarters, Colour{}});
  list.leave();
  const Four grey = cornersOf(picture(), 0, 0, 2, 2);
  for (uint32_t c : grey) EXPECT_TRUE((c & 0xFF) == (c >> 8 & 0xFF) && (c & 0xFF) == (c >> 16 & 0xFF)) << std::hex << c;
  EXPECT_GT(grey[1] & 0xFF, grey[0] & 0xFF);  // green is lighter than red

  const Region all = pictures.greyOf(quarters);
  // Asks for a single pixel of `quarters`. Its grey twin must lie at the same offset within the
  // grey copy of the whole, here one to the right and one down.
  const Region corner = pictures.greyOf({quarters.page, uint16_t(quarters.x + 1), uint16_t(quarters.y + 1), 1, 1});
  EXPECT_EQ(corner.x, all.x + 1);
  EXPECT_EQ(corner.y, all.y + 1);
}

TEST_F(DrawTest, ListedPicturesComeFromTheirFileElseArePainted) {
  const std::string shipped = folder.path + "shipped/";
  std::filesystem::create_directories(shipped + "pictures");
  // Three by two pixels. The area of the coin starts at x 1 and so takes green and blue above, and
  // the two faint pixels below.
  ASSERT_TRUE(writePng(shipped + "art.png", {3, 2, {RED, GREEN, BLUE, WHITE, 0x40102030, 0}}));
  write(
      "shipped/pictures/a.xml",
      R"(<images file="art.png"><area name="_Coin" x="1" y="0" w="2" h="2"/><area name="beyond" x="2" y="1" w="5" h="5"/></images>)");
  write(
      "shipped/pictures/b.xml",
      R"(<images file="gone.png"><area name="_coin" w="9" h="9"/><area name="hero" motif="head" w="30" h="40"/></images>)");
  // Broken on purpose: a list that cannot be read must not keep the ones after it from loading.
  write("shipped/pictures/c.xml", "<images><area name=");
  write("shipped/pictures/d.xml", R"(<images><area name="painted" motif="head" w="9" h="9"/></images>)");
  write("shipped/pictures/e.xml", R"(<images file="art.png"><area name="painted" w="3" h="2"/></images>)");
  Files files(shipped, folder.path);
  Pictures pictures(files);
  pictures.loadAllAreas("pictures/");

  const Region coin = pictures.region("_COIN");
  EXPECT_EQ(cornersOf(pictures.page(coin.page), coin.x, coin.y, coin.w, coin.h), (Four{GREEN, BLUE, 0x40102030, 0}));
  // The area reaches beyond its file of 3 x 2 but keeps the size that its list tells.
  EXPECT_EQ(pictures.region("beyond").w, 5);
  ASSERT_TRUE(pictures.area("Hero"));
  EXPECT_EQ(pictures.area("Hero")->motif, "head");
  const Region hero = pictures.region("hero", {Wanted::Use::Icon, 64, 64});
  // The size in the list, 30 x 40, wins over the 64 x 64 that is asked for.
  EXPECT_EQ(std::pair(hero.w, hero.h), std::pair(uint16_t(30), uint16_t(40)));
  const Region drawn = pictures.region("painted");  // though our own list comes first
  // A list with a file that exists wins over an earlier one without, while the motif of the
  // earlier list is kept.
  EXPECT_EQ(cornersOf(pictures.page(drawn.page), drawn.x, drawn.y, drawn.w, drawn.h), (Four{RED, BLUE, WHITE, 0}));
  EXPECT_EQ(pictures.area("painted")->motif, "head");
  pictures.region("nobody");
  EXPECT_FALSE(pictures.area("nobody"));  // that it is painted puts it into no list
}

TEST_F(DrawTest, FullPagesAreEmptiedAndMadeAgain) {
  const unsigned before = pictures.generation();
  const Bitmap large{1000, 1000, std::vector<uint32_t>(1000 * 1000, BLUE)};
  Region last;
  int fitted = 0;
  // The generation changes when the pages are emptied. The bound of 100 ends the loop should that
  // never happen.
  for (; pictures.generation() == before && fitted < 100; ++fitted) last = pictures.add(large);
  // Twelve pictures fill three pages beside the small one. The thirteenth finds no room, empties
  // everything and is then the only one, so one page is left.
  EXPECT_EQ(fitted, 13);  // four take the room of a page of 16 MB, and small pictures have one page
  EXPECT_EQ(pictures.pages(), 1u);
  EXPECT_EQ(pictures.page(last.page).at(last.x + 999, last.y + 999), BLUE);

  // A region may outlive its page, so drawing it must show nothing, and greyOf must hand it back
  // instead of reading a page that is not there.
  add({{0, 0, 2, 2}, {3, 1, 1, 2, 2}, Colour{}});  // from a page that is gone
  EXPECT_EQ(picture().at(0, 0), BLACK);
  EXPECT_EQ(pictures.greyOf({3, 1, 1, 2, 2}).page, 3);
  // Too wide for a page: the region that comes back is empty.
  EXPECT_EQ(pictures.add({3000, 1, std::vector<uint32_t>(3000)}).w, 0);
}

// A picture without room would else show a piece of another one, or what lies behind the end of a page.
TEST_F(DrawTest, PicturesForWhichThereIsNoRoomStayClear) {
  list.greyOf = [this](Region region) { return pictures.greyOf(region); };
  pictures.renew();
  // Adds a red square, draws it across the screen and returns a pixel from the middle. It never
  // calls renew, so all calls below count as one frame.
  const auto show = [&](int side, bool grey) {
    const Region made = pictures.add({side, side, std::vector<uint32_t>(size_t(side) * side, RED)});
    list.clear({0, 0, 8, 8});
    list.enter({.grey = grey});
    add({{0, 0, 8, 8}, made, Colour{}});
    list.leave();
    return picture().at(4, 4);
  };
  pictures.setMostPages(1);
  EXPECT_EQ(show(1000, false), RED);
  EXPECT_EQ(show(2000, false), RED);  // the pages are emptied for it, once in a frame
  // The page holds the picture of 2000 x 2000 and was emptied in this frame already. Emptying it
  // again would take away pictures that the frame still needs, so this one gets no room.
  EXPECT_EQ(show(1000, false), BLACK);
  // Red here would mean that the coloured picture stood in for the missing grey one.
  EXPECT_EQ(show(400, true), BLACK) << "there is some for it, but none for its grey copy";
}

TEST(Bitmaps, BrokenFilesAreNoPictures) {
  EXPECT_FALSE(readBitmap(""));
  // Begins with the right signature for a PNG, so the reader has to notice that the rest is
  // missing.
  EXPECT_FALSE(readBitmap("\x89PNG\r\n\x1a\n and no more"));
  EXPECT_FALSE(writePng("/nowhere/at/all.png", {1, 1, {RED}}));
}

// Unpacked, such a picture would take all memory that there is.
TEST(Bitmaps, SmallFilesThatClaimALargePictureAreNone) {
  std::string jpeg = readFile(dataFolder() + "sdkimage/launch_logo.jpg").value();
  const auto read = readBitmap(jpeg);
  ASSERT_TRUE(read);
  // A JPEG stores its height and then its width, each in two bytes with the higher one first.
  // 60,000 becomes 0xEA 0x60.
  const auto side = [](int size) { return std::string{char(size >> 8), char(size)}; };
  const size_t size = jpeg.find(side(read->h) + side(read->w));
  ASSERT_NE(size, jpeg.npos);
  // Changes four bytes and leaves the rest. The file now claims 3.6 billion pixels, over 14 GB at
  // four bytes each, and must be refused before memory is asked for.
  EXPECT_FALSE(readBitmap(jpeg.replace(size, 4, side(60'000) + side(60'000))));
  EXPECT_FALSE(readBitmap("P6 2 1 255\nRGBRGB")) << "what does not tell its size before is not unpacked";
}

}  // namespace
