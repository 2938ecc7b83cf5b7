/*
 * Runs the loop on a clock that is stopped and moved by hand, so what is due depends on no real
 * time. The fixture gathers the texts of faults, and each step of time is followed by exactly one
 * tick. The first tests count the calls of scheduled callbacks. The later ones let objects write
 * down what happens to them, so that one string shows the order in which they are ended, freed and
 * called.
 */
#include <gtest/gtest.h>

#include <numeric>

#include "engine/core/Fault.h"
#include "engine/core/Loop.h"

namespace engine {
namespace {

class LoopTest : public testing::Test {
 protected:
  // The clock must stand still before a test schedules something, else real time would add to the
  // steps that the test makes.
  LoopTest() {
    loop.clock.stop(1'000'000);
    loop.onFault = [this](const std::string& what) { faults.push_back(what); };
  }
  void pass(double seconds) {
    loop.clock.advance(seconds);
    loop.tick();
  }

  // Declared before the loop and therefore destroyed after it: onFault writes into this vector for
  // as long as the loop lives.
  std::vector<std::string> faults;
  Loop loop;
};

TEST_F(LoopTest, ElapsedValuesAddUpToRealTime) {
  std::vector<double> elapsed;
  loop.schedule(0.02, {[&](double seconds) { elapsed.push_back(seconds); }});
  pass(0.01);
  EXPECT_TRUE(elapsed.empty());
  // 0.065 s have passed in all, so the calls for 0.02, 0.04 and 0.06 are due in this one tick and
  // 0.005 s are left over.
  pass(0.055);  // three are due
  EXPECT_EQ(elapsed.size(), 3u);
  pass(10);  // a long sleep: only the last tenth of a second is made good
  // A tenth of a second holds five intervals of 0.02, and what was left over before may complete a
  // sixth.
  EXPECT_GE(elapsed.size(), 3 + 5u);
  EXPECT_LE(elapsed.size(), 3 + 6u);
  // The calls that were left out are not lost as time: 0.01 + 0.055 + 10 is still handed to the
  // callbacks, up to one interval that may be pending.
  EXPECT_NEAR(std::accumulate(elapsed.begin(), elapsed.end(), 0.0), 10.065, 0.02);
}

TEST_F(LoopTest, SixtyFramesAreOneSecond) {
  int calls = 0;
  loop.schedule(1, {[&](double) { ++calls; }});
  // 1/60 has no exact binary form, so the sum of 600 steps may miss ten by a little. The tenth
  // call must come nevertheless.
  for (int frame = 0; frame < 600; ++frame) pass(1.0 / 60);
  EXPECT_EQ(calls, 10);
}

TEST_F(LoopTest, ZeroMeansOnceATick) {
  int calls = 0;
  loop.schedule(0, {[&](double) {
                  ++calls;
                  // Adds an entry while the loop is going through its entries. The new one must
                  // neither upset that pass nor run in it.
                  if (calls == 1) loop.schedule(0, {[&](double) { calls += 100; }});  // from the next tick on
                }});
  pass(5);
  EXPECT_EQ(calls, 1);
  pass(0);
  // The second tick adds 1 from the first callback and 100 from the one that it scheduled: 1 + 1 +
  // 100.
  EXPECT_EQ(calls, 102);
}

TEST_F(LoopTest, CallbacksMayEndThemselvesAndOthers) {
  int first = 0, second = 0, calls = 0;
  // The ids are captured by reference because they are known only when schedule has returned.
  first = loop.schedule(0.01, {[&](double) {
                          ++calls;
                          loop.unschedule(first);
                          loop.unschedule(second);
                        }});
  second = loop.schedule(0.01, {[&](double) { calls += 100; }});
  // Five intervals are due for both entries. The first call ends both, so its own four repeats and
  // the other callback must be dropped within the same tick.
  pass(0.05);
  pass(0.05);
  EXPECT_EQ(calls, 1);
  EXPECT_GT(loop.untilNext(), 1000);
}

TEST_F(LoopTest, AFaultEndsOnlyItsOwnCallback) {
  int calls = 0;
  loop.schedule(0, {[](double) { throw Fault("wrong"); }});
  // Throws std::out_of_range, so exceptions of the standard library are caught as well as Fault.
  loop.schedule(0, {[](double) { (void)std::vector<int>().at(3); }});
  loop.schedule(0, {[&](double) { ++calls; }});
  pass(0);
  pass(0);
  EXPECT_EQ(calls, 2);
  // Entries that throw stay scheduled: two of them in two ticks make four faults.
  ASSERT_EQ(faults.size(), 4u);
  EXPECT_EQ(faults[0], "wrong");
}

// Tells its life in a string that must outlive it: "hidden" when it is ended, "freed" when its
// memory goes. The child is destroyed after the destructor's body, so its words follow the "freed"
// of its parent.
struct Window : Object {
  explicit Window(std::string& story) : story(story) {}
  ~Window() override { story += "freed "; }
  void destory() override {
    story += "hidden ";
    // Thrown after the word is added, so the story shows that destory was reached.
    if (wrong) throw Fault("destory");
  }
  void onTimer(double) { story += "timer "; }
  void onAnything() { story += "anything "; }
  std::string& story;
  Own<Window> child;
  bool wrong = false;
};

TEST_F(LoopTest, MemoryGoesWhenTheOutermostCallbackHasEnded) {
  std::string story;
  Own<Window> window = make<Window>(story);
  window->child = make<Window>(story);
  const Ref<Window> ref = window, child = window->child;
  loop.call("outer", [&] {
    loop.call("click", [&] {
      // A plain pointer remains usable after the reset, because the memory is kept until the outer
      // callback has ended. The Ref is empty at once.
      Window* self = window.get();
      window.reset();
      EXPECT_FALSE(ref);
      EXPECT_FALSE(self->isAlive());
      self->story += "goes on ";
    });
    // Waits for the end of the outer callback too, and then runs after the memory has been freed,
    // as the last word of the story shows.
    loop.afterwards([&] { story += "changed "; });
    story += "ends ";
  });
  EXPECT_EQ(story, "hidden goes on ends freed hidden freed changed ");
  EXPECT_FALSE(child);
}

TEST_F(LoopTest, AFaultInDestoryStillFreesTheObject) {
  std::string story;
  Own<Window> window = make<Window>(story);
  window->wrong = true;
  const Ref<Window> ref = window;
  // No callback is running, so the object is freed within the reset. The fault goes to onFault and
  // does not leave this line.
  window.reset();
  EXPECT_FALSE(ref);
  EXPECT_EQ(story, "hidden freed ");
  EXPECT_EQ(faults.size(), 1u);
}

TEST_F(LoopTest, CallsToDeadObjectsAreSkipped) {
  std::string story;
  Own<Window> window = make<Window>(story), other = make<Window>(story);
  loop.schedule(0, {&Window::onTimer, window.get()});
  // A lambda may name an object as its owner and is then skipped once that object is dead, just as
  // a member function is.
  loop.schedule(0, {[&](double) { story += "lambda "; }, window.get()});
  const Handler<double> mine(&Window::onTimer, window.get());
  EXPECT_EQ(mine, Handler<double>(&Window::onTimer, window.get()));
  EXPECT_NE(mine, Handler<double>(&Window::onTimer, other.get()));
  EXPECT_NE(mine, Handler<double>(&Window::onAnything, window.get()));
  pass(0);
  window.reset();
  pass(0);
  // A direct call through the handler of a dead object does nothing, so callers need not ask
  // isLive first.
  mine(1);
  EXPECT_FALSE(mine.isLive());
  Handler<double>(&Window::onAnything, other.get())(1);  // may take fewer arguments than it is given
  EXPECT_EQ(story, "timer lambda hidden freed anything ");
  EXPECT_GT(loop.untilNext(), 1000);  // the entries are gone as well
}

TEST_F(LoopTest, AHandlerMayReplaceItself) {
  int calls = 0;
  Handler<> handler;
  handler = {[&, kept = std::string(100, 'x')] {
    // Replaces the handler while its own lambda runs. The captures must live until the call
    // returns, as the next line still reads the string.
    handler = nullptr;
    calls += int(kept.size());
  }};
  handler();
  // The handler is empty by now and calling it has no effect, hence 100 and not 200.
  handler();
  EXPECT_EQ(calls, 100);
}

}  // namespace
}  // namespace engine
