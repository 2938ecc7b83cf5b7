/*
 * Jobs are queued for speakers who come from homes, then run until none is left, and the order in
 * which they ran is compared. Time is made up: the clock given to Turns reads a field which the
 * jobs themselves move on, so the results don't depend on how fast the machine is.
 */
#include <gtest/gtest.h>

#include "engine/net/Turns.h"

namespace engine {
namespace {

struct TurnsTest : testing::Test {
  using Speaker = std::shared_ptr<Turns::Speaker>;
  // The job moves the clock while it runs, so to Turns it seems to have taken that many
  // milliseconds.
  void say(const Speaker& speaker, const std::string& words, int milliseconds) {
    turns.wait(speaker, [this, words, milliseconds] {
      heard += words;
      now += std::chrono::milliseconds(milliseconds);
    });
  }
  std::string hearAll() {
    while (turns.hearNext()) {
    }
    return std::exchange(heard, {});
  }
  Turns::Clock::time_point now = Turns::Clock::now();
  Turns turns{[this] { return now; }};
  std::string heard;
};

TEST_F(TurnsTest, WhoeverHasTakenLeastTimeOfLateIsHeardNext) {
  const Speaker guest = turns.come("away"), other = turns.come("away"), dora = turns.come("home");
  say(guest, "g", 4);
  say(other, "o", 1);
  say(dora, "d", 2);
  EXPECT_EQ(hearAll(), "gdo") << "whoever comes first, then another home before the guest's own";
  // These cost nothing, so only the earlier times count: "away" has used 4 + 1 = 5 and "home" 2,
  // so dora is first; within "away", other's 1 comes before the guest's 4.
  say(guest, "g", 0);
  say(other, "o", 0);
  say(dora, "d", 0);
  EXPECT_EQ(hearAll(), "dog");
  say(dora, "d", 3);
  hearAll();
  now += std::chrono::seconds(10);
  say(guest, "g", 1);
  EXPECT_EQ(hearAll(), "g");
  say(guest, "g", 0);
  say(dora, "d", 0);
  EXPECT_EQ(hearAll(), "dg") << "what was long ago counts no more";
}

// Guests who take turns at coming are as dear as one who stays.
TEST_F(TurnsTest, AHomeIsRememberedWhenItsGuestsHaveLeft) {
  // Five guests leave 20 milliseconds on "away", against dora's 4, though the next guest has used
  // none himself.
  for (int i = 0; i < 5; ++i) {
    say(turns.come("away"), "g", 4);
    hearAll();
  }
  const Speaker next = turns.come("away"), dora = turns.come("home");
  say(dora, "d", 4);
  hearAll();
  say(next, "g", 0);
  say(dora, "d", 0);
  EXPECT_EQ(hearAll(), "dg");
}

// Whoever got the answer may only have waited for the disk, or for the processor.
TEST_F(TurnsTest, OneLongAnswerSilencesNobody) {
  const Speaker guest = turns.come("away"), dora = turns.come("home");
  say(dora, "d", 3000);
  hearAll();
  for (int i = 0; i < 3; ++i) say(guest, "g", 4), hearAll();
  say(guest, "g", 0);
  say(dora, "d", 0);
  EXPECT_EQ(hearAll(), "dg");
}

}  // namespace
}  // namespace engine
