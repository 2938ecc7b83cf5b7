/*
 * Checks the pictures that are painted from nothing but a name, a motif, a use and a size. Most
 * tests call paintStandIn and compare the pixels: equal for one name in any case, different for
 * items, heads, states and figures that a player has to tell apart. Others check how a name finds
 * its motif, for which a family of words is registered here, and that odd sizes and costly names
 * are coped with.
 */
#include <gtest/gtest.h>

#include <ctime>
#include <iterator>
#include <map>
#include <pugixml.hpp>
#include <set>

#include "art/figures/Creature.h"
#include "art/figures/Person.h"
#include "engine/core/Log.h"
#include "engine/draw/Motifs.h"
#include "engine/files/Files.h"
#include "game/logic/item/Quality.h"
#include "rules/ItemConfig.h"
#include "rules/Tables.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

using Use = Wanted::Use;

std::vector<uint32_t> pixels(std::string_view name, int w = 64, int h = 64) {
  return paintStandIn({.name = std::string(name), .w = w, .h = h}).pixels;
}

TEST(StandIn, PaintsTheSameForTheSameNameInAnyCase) {
  for (const char* name : {"touXiang3", "tuBiao_12", "loding01", "anNiu7_default"}) {
    std::string loud(name);
    // toupper is undefined for negative values, which a plain char may have, hence the cast.
    for (char& sign : loud) sign = char(std::toupper(static_cast<unsigned char>(sign)));
    EXPECT_EQ(pixels(name), pixels(loud)) << name;
  }
}

// The game opens with a stored picture of its title, which has to stand still as the title comes.
TEST(StandIn, TheFirstPictureIsTheTitle) {
  constexpr int BELOW_ITS_NAME = 345;
  const auto first = readBitmap(readFile(dataFolder() + "sdkimage/launch_logo.jpg").value());
  ASSERT_TRUE(first);
  const Bitmap title = paintStandIn({.name = "dengLu_01", .w = 660, .h = 980});
  // Counts colour values, not pixels, so one pixel can add up to 3. Differences up to 40 are let
  // pass, as a JPEG does not keep colours exactly. For 660 x 980 the limit below would be 3234.
  int different = 0;
  for (int y = BELOW_ITS_NAME; y < first->h; ++y)
    for (int x = 0; x < first->w; ++x)
      for (int shift = 0; shift < 24; shift += 8)
        different += std::abs(int(first->at(x, y) >> shift & 0xFF) - int(title.at(x, y) >> shift & 0xFF)) > 40;
  EXPECT_LT(different, first->w * first->h / 200) << "make it anew, as data/README.md tells";
}

void nothing(const Sketch&) {}
const RegisterMotifs RULES({{"", nothing}, {"red", nothing}, {"dot", nothing}, {"<map", nothing}, {"di>", nothing}},
                           "test");
// Within one source file such objects are made in the order they stand in, so this word joins a
// family that is there already.
const RegisterMotifs LATER({{"reddot", nothing}}, "test");

TEST(Motifs, TheLongestWordDecidesAndOfTwoTheLast) {
  // In a_reddot three words fit and the longest wins. In red_dot two of equal length fit, and the
  // one further back wins. A word with < fits only at the beginning and one with > only at the
  // end, so my_map and heidi_default fall back to the empty word. As that one is registered,
  // findMotif has something to return for each case.
  constexpr std::pair<std::string_view, std::string_view> CASES[] = {
      {"a_reddot", "reddot"}, {"red_dot", "dot"}, {"dot_red", "red"},    {"map_red", "<map"},
      {"my_map", ""},         {"heidi", "di>"},   {"heidi_default", ""}, {"", ""}};
  for (const auto& [words, word] : CASES) EXPECT_EQ(findMotif(words, "test")->word, word) << words;
  EXPECT_FALSE(findMotif("red", "no such family"));
}

// In the bag items stand side by side, each in the frame of its quality.
TEST(StandIn, NoTwoItemsLookTheSame) {
  TestEngine test;
  constexpr int SIDE = 40;
  // Only items in the same frame are compared, as different frames tell the others apart.
  std::map<std::string, std::vector<std::pair<std::string, std::vector<uint32_t>>>> byFrame;
  for (const ItemTemplate& item : tableRows<ItemTemplate>("Item/items/")) {
    const std::string picture = "item_" + std::to_string(item.Icon);
    auto& others = byFrame[qualityLook(item.quality).frame];
    std::vector<uint32_t> own =
        paintStandIn({.name = picture, .motif = item.motif, .w = SIDE, .h = SIDE}, test.engine.pictures.letters).pixels;
    for (const auto& [name, theirs] : others) {
      // Counts pixels: the break leaves the loop over the four channels at the first clear
      // difference. Of 1600 pixels more than 32 have to differ.
      int different = 0;
      for (size_t i = 0; i < own.size(); ++i)
        for (int shift = 0; shift < 32; shift += 8)
          if (std::abs(int(own[i] >> shift & 0xFF) - int(theirs[i] >> shift & 0xFF)) > 24) {
            ++different;
            break;
          }
      EXPECT_GT(different, SIDE * SIDE / 50) << item.name << " and " << name;
    }
    // Joins the others only after the comparison, so no item meets itself and each pair is
    // compared once.
    others.emplace_back(item.name, std::move(own));
  }
}

// In place of a motif that nobody knows, just any thing would be shown.
TEST(StandIn, KnowsEachMotifThatAListNames) {
  constexpr int SIDE = 24;
  // Turns whatever is logged into a failure. It is made before the engine, so that messages from
  // the engine's start count too.
  const LogListener listener([](LogLevel, std::string_view text) { ADD_FAILURE() << text; });
  TestEngine test;
  for (const std::string& file : test.engine.files.list("pictures/", ".xml")) {
    pugi::xml_document list;
    ASSERT_TRUE(list.load_string(test.engine.files.read(file).value().c_str())) << file;
    for (const auto& area : list.child("images").children("area")) {
      // The longer side becomes 24 and the other shrinks with it: 200 x 100 is painted as 24 x 12.
      // The 1 keeps the division from being one by zero.
      const int w = area.attribute("w").as_int(SIDE), h = area.attribute("h").as_int(SIDE), wide = std::max({w, h, 1});
      paintStandIn({.name = area.attribute("name").value(),
                    .motif = area.attribute("motif").value(),
                    .w = SIDE * w / wide,
                    .h = SIDE * h / wide});
    }
  }
}

// Which of two motifs a name gets would depend on the order in which files were linked.
TEST(Motifs, NoWordIsRegisteredTwice) {
  for (std::string_view family : {"", "thing", "skill", "effect"}) {
    const auto& motifs = motifsOf(family);
    // Without this an unknown family would pass, as the loop would have nothing to compare. The
    // loop looks at neighbours only, so it relies on equal words standing side by side.
    EXPECT_GT(motifs.size(), 5u) << family;
    for (size_t i = 1; i < motifs.size(); ++i) EXPECT_NE(motifs[i - 1].word, motifs[i].word) << family;
  }
}

TEST(StandIn, HeadsCanBeToldApart) {
  std::set<std::vector<uint32_t>> heads;
  for (int i = 0; i < 100; ++i) heads.insert(pixels("touXiang" + std::to_string(i)));
  EXPECT_EQ(heads.size(), 100u);
}

// The part of all pixels that only one of two figures covers.
float differs(const Bitmap& a, const Bitmap& b) {
  // A pixel is covered if its alpha is above 200. Two figures of 100 pixels that share 80 give 40
  // / 120, a third. Both bitmaps must have the same size.
  int apart = 0, covered = 0;
  for (size_t i = 0; i < a.pixels.size(); ++i) {
    const bool one = a.pixels[i] >> 24 > 200, other = b.pixels[i] >> 24 > 200;
    apart += one != other;
    covered += one || other;
  }
  return float(apart) / float(covered);
}

TEST(Figures, FitTheirPictureAndHaveASilhouetteOfTheirOwn) {
  constexpr int W = 96, H = 128;
  struct Kind {
    int art;
    const void* look;  // which several colours may share
    Bitmap figure;
  };
  std::vector<Kind> kinds;
  for (int art = 1; art < 20000; ++art) {
    const art::Creature* creature = art::findCreature(art);
    const art::Person* person = art::findPerson(art);
    if (!creature && !person) continue;
    for (const std::string look : {"", "_act", "_glad", "_hurt"}) {
      const std::string name = "figure_" + std::to_string(art) + look;
      const Bitmap figure = paintStandIn({.name = name, .use = Use::Figure, .w = W, .h = H});
      int cut = 0;
      // Solid pixels on the outermost rows and columns mean that the figure was cut off there.
      // Corners count twice.
      for (int y = 0; y < H; ++y) cut += (figure.at(0, y) >> 24 > 200) + (figure.at(W - 1, y) >> 24 > 200);
      for (int x = 0; x < W; ++x) cut += (figure.at(x, 0) >> 24 > 200) + (figure.at(x, H - 1) >> 24 > 200);
      EXPECT_LE(cut, 3) << name;
      // Only the plain look is kept for comparison: of each person, and of creatures below 3000 or
      // with a number that ends in 0.
      if (look.empty() && (person || art < 3000 || art % 10 == 0))
        kinds.push_back({art, person ? (const void*)person : (const void*)creature->paint, figure});
    }
  }
  EXPECT_GE(kinds.size(), 79u);
  // Creatures painted by the same function share their look and are passed over. The order of the
  // numbers leaves each pair only once.
  for (const Kind& one : kinds)
    for (const Kind& other : kinds)
      if (one.art < other.art && one.look != other.look)
        EXPECT_GT(differs(one.figure, other.figure), 0.1f) << one.art << " and " << other.art;
}

TEST(StandIn, StatesDiffer) {
  for (std::string name : {"anNiu7", "guanBi", "jianTou", "tuBiao_sword", "jinBi", "xingXing", "touXiang1", "tiao1"}) {
    // A set drops equal members, so it holds 3 only if no two states look alike.
    const std::set states = {pixels(name + "_default"), pixels(name + "_down"), pixels(name + "_disable")};
    EXPECT_EQ(states.size(), 3u) << name;
  }
  EXPECT_NE(pixels("gouXuan_default"), pixels("gouXuan_c_default"));
}

// Any host may deliver a list that asks for these. Until they are painted, the player can neither see more nor leave.
TEST(StandIn, NothingTakesLong) {
  for (const char* name : {"atTheEnd", "mergedFrom", "softShade", "figure_9706"}) {
    const std::clock_t begin = std::clock();
    pixels(name, 1000, 1000);
    // This is processor time, not time on the clock, and the division drops fractions: 7.9 seconds
    // count as 7.
    EXPECT_LT((std::clock() - begin) / CLOCKS_PER_SEC, 8) << name;
  }
}

TEST(StandIn, AnySizeIsSafe) {
  for (const char* name : {"anNiu7_default", "guanBi", "gouXuan_c_default", "jinDuTiao", "tiaoNei", "touXiang1",
                           "kuang_blue", "biaoTi", "tips", "logo", "map1", "di", "x"})
    for (Use use : {Use::Plain, Use::Panel, Use::Button, Use::CheckBox, Use::Icon, Use::Bar, Use::Figure})
      for (auto [w, h] : {std::pair{1, 1}, {1, 50}, {50, 1}, {3, 2}, {7, 7}, {0, 0}}) {
        const Bitmap bitmap = paintStandIn({.name = name, .use = use, .w = w, .h = h});
        // A side of 0 is painted as 1, so 0 x 0 still gives one pixel.
        EXPECT_EQ(bitmap.pixels.size(), size_t(std::max(w, 1)) * size_t(std::max(h, 1))) << name;
      }
}

}  // namespace
