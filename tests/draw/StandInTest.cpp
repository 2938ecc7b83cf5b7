#include <gtest/gtest.h>

#include <set>

#include "engine/draw/Pictures.h"

using namespace engine;

namespace {

using Use = Wanted::Use;

std::vector<uint32_t> pixels(std::string_view name, int w = 64, int h = 64) {
  return paintStandIn(name, {}, w, h).pixels;
}

TEST(StandIn, PaintsTheSameForTheSameNameInAnyCase) {
  for (const char* name : {"touXiang3", "tuBiao_12", "loding01", "anNiu7_default"}) {
    std::string loud(name);
    for (char& sign : loud) sign = char(std::toupper(static_cast<unsigned char>(sign)));
    EXPECT_EQ(pixels(name), pixels(loud)) << name;
  }
}

TEST(StandIn, HeadsCanBeToldApart) {
  std::set<std::vector<uint32_t>> heads;
  for (int i = 0; i < 100; ++i) heads.insert(pixels("touXiang" + std::to_string(i)));
  EXPECT_EQ(heads.size(), 100u);
}

TEST(StandIn, StatesDiffer) {
  for (std::string name : {"anNiu7", "guanBi", "jianTou", "tuBiao_sword", "jinBi", "xingXing", "touXiang1", "tiao1"}) {
    const std::set states = {pixels(name + "_default"), pixels(name + "_down"), pixels(name + "_disable")};
    EXPECT_EQ(states.size(), 3u) << name;
  }
  EXPECT_NE(pixels("gouXuan_default"), pixels("gouXuan_c_default"));
}

TEST(StandIn, AnySizeIsSafe) {
  for (const char* name : {"anNiu7_default", "guanBi", "gouXuan_c_default", "jinDuTiao", "tiaoNei", "touXiang1",
                           "kuang_blue", "biaoTi", "tips", "logo", "map1", "di", "x"})
    for (Use use : {Use::Plain, Use::Panel, Use::Button, Use::CheckBox, Use::Icon, Use::Bar, Use::Figure})
      for (auto [w, h] : {std::pair{1, 1}, {1, 50}, {50, 1}, {3, 2}, {7, 7}, {0, 0}}) {
        const Bitmap bitmap = paintStandIn(name, {.use = use}, w, h);
        EXPECT_EQ(bitmap.pixels.size(), size_t(std::max(w, 1)) * size_t(std::max(h, 1))) << name;
      }
}

}  // namespace
