/*
 * Checks that values are read without conversion between text and numbers, and that JSON survives
 * being read and written. Reading anything unsuitable gives a fallback or an empty result instead
 * of an exception.
 */
#include <gtest/gtest.h>

#include "engine/core/Value.h"

namespace engine {
namespace {

TEST(Value, GivesTheFallbackForAnotherKind) {
  const Value text("12"), nothing, real(-2.9);
  EXPECT_EQ(text.number(7), 7);
  EXPECT_EQ(nothing.whole(7), 7);
  EXPECT_EQ(real.whole(), -2);
  // NaN is a number, so it gives 0 and not the fallback. Numbers out of range stop at the nearest
  // limit.
  EXPECT_EQ(Value(std::nan("")).whole(7), 0);
  EXPECT_EQ(Value(-1e30).whole(), INT64_MIN);
  EXPECT_EQ(real.text(), "");
  EXPECT_TRUE(text["name"][3]["deeper"].isNothing());
}

TEST(Json, KeepsKindsNamesAndPositions) {
  const auto read = readJson(R"({"b":[1,2.5,"\u9f99",true,null],"a":{"big":9007199254740993,"none":null}})");
  ASSERT_TRUE(read);
  const Value& list = (*read)["b"];
  EXPECT_TRUE(list[0].isWhole());
  EXPECT_EQ(list[1].number(), 2.5);
  EXPECT_EQ(list[2].text(), "龙");
  EXPECT_EQ(list.items().size(), 5u);
  // This is 2^53 + 1, which a double cannot hold, so whole numbers must not pass through one.
  EXPECT_EQ((*read)["a"]["big"].whole(), 9007199254740993);
  // Names come out sorted. A null is dropped from a record but kept in a list, where later
  // positions depend on it.
  EXPECT_EQ(writeJson(*read), R"({"a":{"big":9007199254740993},"b":[1,2.5,"龙",true,null]})");
}

TEST(Json, WritesWhatItCanReadAgain) {
  Value mixed = Value::record({{"quote \"\n", Value::list({})}, {"[", "["}});
  // A value with both names and items is written as a record, the items named by their position
  // from "1" on. The stray byte must be replaced, since readJson refuses it.
  mixed.items() = {Value::list({Value::list({}), 1}), "\xff broken"};
  const std::string text = writeJson(mixed);
  const auto again = readJson(text);
  ASSERT_TRUE(again) << text;
  EXPECT_EQ((*again)["1"][1].whole(), 1);
  EXPECT_EQ((*again)["["].text(), "[");
  EXPECT_EQ(writeJson(*again), text);
}

TEST(Json, RefusesWhatIsBrokenOrTooDeep) {
  for (const char* text : {"", "{", "[1,]", "{\"a\" 1}", "1 2", "nul", "\"\xff\"", "[1e999]", "}"})
    EXPECT_FALSE(readJson(text)) << text;
  EXPECT_TRUE(readJson(std::string(60, '[') + std::string(60, ']')));
  // Depth is limited, so hostile nesting cannot exhaust the stack.
  EXPECT_FALSE(readJson(std::string(1'000'000, '[')));
  std::string deep;
  for (int i = 0; i < 100'000; ++i) deep += "{\"a\":";
  EXPECT_FALSE(readJson(deep));
}

}  // namespace
}  // namespace engine
