/*
 * Pins down how formats are filled and how numbers are read from text. The formatting tests run
 * through tables of a format, its values and the expected text; a format that cannot be understood
 * is expected to come out unchanged. The reading tests expect an empty result, not a partial or
 * rounded one, for text that is not wholly a number or does not fit.
 */
#include <gtest/gtest.h>

#include "engine/core/Format.h"

namespace engine {
namespace {

struct Case {
  const char* format;
  Value::Items values;
  const char* expected;
};

TEST(Format, FillsPlaceholdersWithWhateverTypeArrives) {
  // Numbers too large for %d stop at the largest 64-bit one, and %s shows a fraction with up to 14
  // digits. 2.675 becomes 2.67 because the nearest double lies just below it. %.4s counts bytes
  // but cuts no character in two: each sign here takes three, so only one fits into four.
  // Positions such as %2$s count from 1, so %0$s stays as it is.
  const Case cases[] = {
      {"%d/%d", {3, 10}, "3/10"},
      {"%d", {"42"}, "42"},
      {"%d", {"0x1F"}, "31"},
      {"%d", {-3.9}, "-3"},
      {"%d", {"many"}, "0"},
      {"%d", {1e300}, "9223372036854775807"},
      {"%s", {0.1 + 0.2}, "0.3"},
      {"%s", {5.0}, "5"},
      {"%s", {1.0 / 3}, "0.33333333333333"},
      {"%s", {int64_t(9007199254740993)}, "9007199254740993"},  // an id keeps its digits
      {"%s %s", {true, "x"}, "true x"},
      {"%05d|%-4d|%+d|% d", {-42, 7, 7, 7}, "-0042|7   |+7| 7"},
      {"%.3d|%6.3d", {-7, 7}, "-007|   007"},
      {"%x %X %#x", {255, 255, 255}, "ff FF 0xff"},
      {"%.2f|%8.3f|%f", {2.675, -1.5, 1}, "2.67|  -1.500|1.000000"},
      {"%g %g", {1e20, 0.5}, "1e+20 0.5"},
      {"%c%c", {65, "龙马"}, "A龙"},
      {"%.4s|%5s", {"龙马", "ab"}, "龙|   ab"},
      {"%ld %lld %hd", {1, 2, 3}, "1 2 3"},
      {"%2$s has %1$02d, %2$s", {7, "Ann"}, "Ann has 07, Ann"},
      {"%2$s|%0$s|%3$s", {1, 2}, "2|%0$s|"},
      {"100%%", {}, "100%"},
      {"%s-%s|%d|", {"a"}, "a-||"},
      {"%s", {Value::list({1, "a"})}, "[1,\"a\"]"},
      {"a", {1, 2}, "a"},
  };
  for (const Case& c : cases) EXPECT_EQ(formatList(c.format, c.values), c.expected) << c.format;
}

TEST(Format, HostileFormatsAreHarmless) {
  // "%*d" takes no width from the values: it stays in the text, and the 9 is not used.
  const Case cases[] = {
      {"%n%n", {1, 2}, "%n%n"}, {"50% off", {1}, "50% off"}, {"%", {1}, "%"},
      {"%-", {1}, "%-"},        {"%5.", {1}, "%5."},         {"%*d", {9}, "%*d"},
  };
  for (const Case& c : cases) EXPECT_EQ(formatList(c.format, c.values), c.expected) << c.format;

  // Only bounds are checked here: more than 2 characters show that the placeholder was filled and
  // widened, fewer than 1000 that the width or precision was capped.
  for (const char* wide : {"%999999999999d", "%.999999999999d", "%.999999999999f", "%0999999999s"}) {
    const size_t size = format(wide, 1.5).size();
    EXPECT_GT(size, 2u) << wide;
    EXPECT_LT(size, 1000u) << wide;
  }
  // 1e308 has 309 digits before the point. With the point and 256 decimals that makes 566, so a
  // precision of 300 is cut to 256.
  EXPECT_EQ(format("%.300f", 1e308).size(), 309 + 1 + 256u);
}

// In "%2$d of %1$s" the first value is the text and the second the number, hence "sd" although the
// number stands first. A value that is used twice is told once.
TEST(Format, PlaceholdersAreToldInTheOrderOfTheirValues) {
  for (const char* text : {"%s: %02d", "%2$d of %1$s", "%2$d, %1$s and %2$d"})
    EXPECT_EQ(placeholders(text), "sd") << text;
}

TEST(ReadNumber, TakesOneNumberAndNothingElse) {
  // Spaces around the number and a sign before it are allowed, but not a sign after 0x. "1e999" is
  // beyond a double and is refused, not read as infinity.
  const std::pair<const char*, std::optional<double>> cases[] = {
      {"12", 12},  {" -3.5 ", -3.5}, {"+7", 7},   {"1e3", 1000}, {".5", .5},    {"0x10", 16}, {"-0xff", -255},
      {"", {}},    {" ", {}},        {"-", {}},   {"1,5", {}},   {"12a", {}},   {"0x", {}},   {"0xg", {}},
      {"inf", {}}, {"nan", {}},      {"--1", {}}, {"1 2", {}},   {"1e999", {}}, {"0x-1", {}},
  };
  for (const auto& [text, expected] : cases) EXPECT_EQ(readNumber(text), expected) << '"' << text << '"';
}

TEST(ReadWhole, TakesOneWholeNumberThatFits) {
  // 9223372036854775808 is one more than the largest 64-bit number, as 2147483648 below is for 32
  // bits. Both must be refused and not wrap round to a negative one.
  const std::pair<const char*, std::optional<int64_t>> cases[] = {
      {"007", 7},
      {"-5", -5},
      {"9007199254740993", 9007199254740993},
      {"9223372036854775808", {}},
      {"", {}},
      {"-", {}},
      {"12;3", {}},
      {"1.5", {}},
  };
  for (const auto& [text, expected] : cases) EXPECT_EQ(readWhole(text), expected) << '"' << text << '"';
  EXPECT_EQ(readWhole<int32_t>("2147483648"), std::nullopt);
}

}  // namespace
}  // namespace engine
