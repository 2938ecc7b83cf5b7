/*
 * Checks the ground that the engine stands on: the life of objects and their handlers, the
 * callback loop, formatting, and the reading of JSON and numbers. The tests of objects write what
 * happens into a diary and compare its entries, so they prove the order of events as well as the
 * events. Formatting and reading are checked by tables and lists of inputs, including broken ones.
 */
#include <gtest/gtest.h>

#include "engine/core/Fault.h"
#include "engine/core/Format.h"
#include "engine/core/Loop.h"

using namespace engine;

namespace {

// Notes in the diary when it is released and when its memory goes, which are two different
// moments. The diary is held by reference and written to even by the destructor, so it must
// outlive the object.
struct Thing : Object {
  explicit Thing(std::vector<std::string>& diary) : diary(diary) {}
  ~Thing() override { diary.push_back("freed"); }
  void destory() override {
    diary.push_back("left");
    Object::destory();
  }
  void hear(int value) { diary.push_back("heard " + std::to_string(value)); }
  void hearAlone() { diary.push_back("heard"); }
  std::vector<std::string>& diary;
};

TEST(Objects, AReleasedObjectIsDeadAtOnceAndFreedWhenTheCallbackEnds) {
  Loop loop;
  std::vector<std::string> diary;
  Own<Thing> thing = make<Thing>(diary);
  const Ref<Thing> ref = thing;
  const Handler<int> handler(&Thing::hear, thing.get());
  loop.call("outer", [&] {
    handler(1);
    thing.reset();
    EXPECT_FALSE(ref);
    // The handler still points to the released object, but the call does nothing: the diary has no
    // "heard 2".
    handler(2);
    // The end of a nested callback must not free the object while the outer one still runs. That
    // is why "still in the callback" comes before "freed".
    loop.call("inner", [] {});
    diary.push_back("still in the callback");
  });
  EXPECT_EQ(diary, (std::vector<std::string>{"heard 1", "left", "still in the callback", "freed"}));
}

TEST(Objects, HandlersAreEqualByFunctionAndObject) {
  Loop loop;
  std::vector<std::string> diary;
  const Own<Thing> one = make<Thing>(diary), other = make<Thing>(diary);
  const Handler<int> handler(&Thing::hear, one.get());
  EXPECT_EQ(handler, (Handler<int>(&Thing::hear, one.get())));
  EXPECT_NE(handler, (Handler<int>(&Thing::hear, other.get())));
  EXPECT_NE(handler, (Handler<int>(&Thing::hearAlone, one.get())));
  Handler<int>(&Thing::hearAlone, one.get())(5);  // may take fewer arguments than it is given
  EXPECT_EQ(diary, std::vector<std::string>{"heard"});
}

TEST(Loop, AFaultEndsOnlyItsCallback) {
  Loop loop;
  std::vector<std::string> faults;
  loop.onFault = [&](const std::string& what) { faults.push_back(what); };
  bool changed = false;
  loop.call("one", [&] {
    // What is put off waits for the outermost callback: neither the end of "two" nor its fault
    // sets it off, and the fault does not keep it from running later.
    loop.afterwards([&] { changed = true; });
    loop.call("two", [] { throw Fault("wrong"); });
    EXPECT_FALSE(changed);
  });
  EXPECT_TRUE(changed);
  EXPECT_EQ(faults, std::vector<std::string>{"wrong"});
}

TEST(Loop, ARepeatingCallbackCatchesUpButNotWithEverything) {
  Loop loop;
  loop.clock.stop(0);
  int calls = 0;
  double told = 0;
  const int id = loop.schedule(0.01, {[&](double elapsed) {
    ++calls;
    told += elapsed;
  }});
  // 0.035 holds three full steps of 0.01; the remaining 0.005 is not lost but counts towards the
  // next tick.
  loop.clock.advance(0.035);
  loop.tick();
  EXPECT_EQ(calls, 3);
  loop.clock.advance(10);
  loop.tick();
  // Ten seconds would be 1000 steps. At most 11 calls may make up for them, so they must be told
  // of longer times; the sum below may lack no more than about one step.
  EXPECT_LE(calls, 3 + 11);
  EXPECT_NEAR(told, 10.035, 0.011);  // no time is lost
  loop.unschedule(id);
  loop.clock.advance(1);
  const int before = calls;
  loop.tick();
  EXPECT_EQ(calls, before);
}

TEST(Format, FillsPlaceholdersWithTypedValuesAndTrustsNothing) {
  struct Case {
    const char* format;
    std::vector<Value> values;
    const char* text;
  };
  // %d cuts 3.9 to 3 and reads "12" as a number. A missing value leaves its place empty and spare
  // values are ignored, while %n, %p and a lone % stay in the text as they are.
  const Case cases[] = {
      {"%d of %s", {3.9, 7}, "3 of 7"},
      {"%d", {"12"}, "12"},
      {"%s %s", {0.5, 1e14}, "0.5 1e+14"},
      {"%s|%d|", {}, "||"},
      {"no place", {1, 2}, "no place"},
      {"100%%, 5% off", {}, "100%, 5% off"},
      {"%05d|%-4d|%+d", {-42, 7, 3}, "-0042|7   |+3"},
      {"%.2f %x %5s", {3.14159, 255, "ab"}, "3.14 ff    ab"},
      {"%n%p", {1}, "%n%p"},
      {"%", {}, "%"},
      {"%s", {Value::list({1, "a"})}, "[1,\"a\"]"},
  };
  for (const Case& c : cases) EXPECT_EQ(formatList(c.format, c.values), c.text) << c.format;
  EXPECT_LE(format("%999999999d", 1).size(), 1000u);
}

TEST(Values, JsonGoesBothWays) {
  // The number in "c" is one beyond 2 to the power of 53 in size, which a double cannot hold. It
  // would come back changed if whole numbers went through one.
  const std::string text = R"({"a":[1,2.5,"x\n",true,{}],"b":{"c":-9007199254740993}})";
  const auto value = readJson(text);
  ASSERT_TRUE(value);
  EXPECT_EQ((*value)["b"]["c"].whole(), -9007199254740993);
  EXPECT_EQ(readJson(writeJson(*value)), value);
  for (const char* broken : {"", "{", "[1,]", "nope", "{\"a\" 1}"}) EXPECT_FALSE(readJson(broken)) << broken;
  EXPECT_FALSE(readJson(std::string(100000, '[')));  // does not exhaust the stack
}

TEST(Values, NumbersAreReadWithoutTheLocale) {
  EXPECT_EQ(readNumber(" 0x1F "), 31);
  EXPECT_EQ(readNumber("-1.5e2"), -150);
  // A number must fill the whole text: "1,5" is refused, not read as 1.
  for (const char* none : {"", "abc", "1,5", "1 2", "inf", "--1"}) EXPECT_FALSE(readNumber(none)) << none;
}

}  // namespace
