/*
 * Plays the evening quiz through messages: come in, answer, press a skill, leave, and collect
 * prizes in the window or by mail. The fixture begins on a Monday at half past seven in the
 * realm's own time, and pass() carries the questions on with a beat for each second. An answer is
 * built from the last question heard, so a question must have arrived before answer() is called.
 * The scores checked here rest on three points for a right answer, one for a wrong one and six for
 * a right one that was doubled.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Calendar.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int MINUTE = 60, HOUR = 3600, DAY = 86400, QUESTION = 30;

struct QuizTest : testing::Test, Player {
  QuizTest() {
    realm.now = [this] { return now; };
    // Day 19,000 is a Saturday, so this walks on by minutes to the Monday after it. Asking the
    // realm for its local time keeps the start right in any time zone.
    for (std::tm at = realm.localTime(); at.tm_wday != 1 || at.tm_hour != 19 || at.tm_min != 30; at = realm.localTime())
      now += MINUTE;
  }
  void enter(bool comes = true) { send(C2G_WORLDQUESTION_ENTER{comes}); }
  void pass(int seconds) {
    // The beat comes before the clock moves, so the second on which pass() ends has had no beat
    // yet. Whoever needs what happens in that second calls realm.beat() himself.
    for (int i = 0; i < seconds; ++i, ++now) realm.beat();
  }
  void answer(bool well) {
    const auto question = last<G2C_WORLDQUESTION>();
    // Sides are numbered 0 for left and 1 for right, so 1 minus the right one is the wrong one.
    const int right = question.leftAnswer == question.correctAnswer ? 0 : 1;
    send(C2G_WORLDQUESTION_ANSWER{well ? right : 1 - right});
  }
  int score() { return last<G2C_WORLDQUESTION_INFO>().score; }
  int64_t now = int64_t(19'000) * DAY;
};

TEST_F(QuizTest, AnAnswerCountsOnceHoweverOftenThePlayerComesBack) {
  enter();
  answer(true);
  pass(QUESTION - 1);
  realm.beat();  // the last second before the next one
  EXPECT_EQ(score(), 3);
  for (int i = 0; i < 3; ++i) {
    enter(false);
    enter();
    answer(true);
    pass(1);
  }
  EXPECT_EQ(score(), 3);
  answer(false);
  pass(QUESTION);
  // Three points from the first question and one for the wrong answer to the second. The right
  // answers sent between them on coming back have added nothing.
  EXPECT_EQ(score(), 4);
}

TEST_F(QuizTest, NobodyWinsWhoAlwaysChoosesTheSameSide) {
  enter();
  int left = 0;
  for (int i = 0; i < 20; ++i) {
    const auto question = last<G2C_WORLDQUESTION>();
    left += question.leftAnswer == question.correctAnswer;
    pass(QUESTION);
  }
  // Always choosing one side must be right between 5 and 15 times in 20.
  EXPECT_GE(left, 5);
  EXPECT_LE(left, 15);
}

TEST_F(QuizTest, ASkillHasItsUsesForTheWholeEvening) {
  enter();
  for (int i = 0; i < 5; ++i) {
    // The second press for the same question must not take another use.
    for (int press = 0; press < 2; ++press) send(C2G_WORLDQUESTION_SKILL{"double"});
    answer(true);
    pass(QUESTION);
    enter(false);
    enter();
  }
  EXPECT_EQ(last<G2C_WORLDQUESTION_INFO>().doubleScoreTimes, 0);
  // Three doubled answers bring six points each and the last two bring three, 24 in all. If coming
  // back renewed the skill, all five would be doubled.
  EXPECT_EQ(score(), 3 * 6 + 2 * 3);
}

TEST_F(QuizTest, WhoeverFollowsTheOthersStaysWithThem) {
  enter();
  for (int press = 0; press < 2; ++press) send(C2G_WORLDQUESTION_SKILL{"follow"});
  answer(false);
  pass(QUESTION);
  EXPECT_EQ(last<G2C_WORLDQUESTION_INFO>().followTimes, 2);
  // His own answer was wrong and would be worth one point, yet he gets the three of a right one.
  EXPECT_EQ(score(), 3);
}

TEST_F(QuizTest, WhoeverIsGoneAtTheEndGetsHisPrizesByMail) {
  enter();
  answer(true);
  pass(QUESTION);
  enter(false);
  // Forgets the older list, so that the letter below is known to have come after the quiz.
  heard.erase(messageIdOf<G2C_EMAIL_LIST>);
  pass(15 * MINUTE);
  EXPECT_EQ(last<G2C_EMAIL_LIST>().mails.back().title, MAIL_QUIZ);
  enter();
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_QUIZ_CLOSED);
  // About 47 hours later it is Wednesday, shortly before the quiz; the loop then walks to half
  // past seven, when the next one opens.
  now += 2 * DAY - HOUR;  // he begins anew the next time
  while (realm.localTime().tm_hour != 19 || realm.localTime().tm_min != 30) now += MINUTE;
  enter();
  EXPECT_EQ(score(), 0);
}

TEST_F(QuizTest, TheLastAnswerOfWhoeverLeavesCounts) {
  enter();
  answer(true);
  enter(false);
  pass(15 * MINUTE);
  // An octal escape takes three digits at most, so this is the character 2 followed by the digit
  // 3, the score. No beat ran between the answer and the leaving.
  EXPECT_EQ(letters(MAIL_QUIZ, "Your score was #lime\0023#rf").size(), 1u);
}

TEST_F(QuizTest, WhoeverNeverAnswersWinsNothing) {
  for (const bool stays : {true, false}) {
    enter();
    const int64_t chests = session->part<realm::Bag>().count(CHEST), coins = session->part<realm::Bag>().money(COINS);
    // Coming in a second time changes nothing for the one who stays; the other one leaves here
    // without an answer.
    enter(stays);
    pass(15 * MINUTE);
    EXPECT_EQ(score(), 0);
    EXPECT_FALSE(heard.contains(messageIdOf<G2C_WORLDQUESTION_RESULT>)) << "it would tell of a point";
    EXPECT_EQ(heard.contains(messageIdOf<G2C_WORLDQUESTION_END>), stays);
    heard.erase(messageIdOf<G2C_WORLDQUESTION_END>);
    EXPECT_EQ(session->part<realm::Bag>().count(CHEST), chests);
    EXPECT_EQ(session->part<realm::Bag>().money(COINS), coins);
    EXPECT_TRUE(letters(MAIL_QUIZ).empty());
    // The quarter of an hour has passed already, so this leads to the same time two days after the
    // start, when the quiz is open again.
    now += 2 * DAY - 15 * MINUTE;
  }
}

TEST_F(QuizTest, WhoeverIsAwayForDaysHasTheRankOfHisEvening) {
  Visitor linden(realm);
  linden.playSample("linden");
  const auto answersWell = [](Visitor& one) {
    const auto question = one.last<G2C_WORLDQUESTION>();
    one.send(C2G_WORLDQUESTION_ANSWER{question.leftAnswer == question.correctAnswer ? 0 : 1});
  };
  for (Visitor* each : std::initializer_list<Visitor*>{this, &linden}) each->send(C2G_WORLDQUESTION_ENTER{});
  for (int question = 0; question < 19; ++question) {
    answersWell(linden);
    // The hero gets just his first question wrong and all others right, so Linden is ahead of him
    // by two points.
    question ? answersWell(*this) : answer(false);
    pass(QUESTION);
    // Brings the question of the second on which pass() has stopped, or both would answer the old
    // one again.
    realm.beat();
  }
  // Nobody is there to be counted while no beat runs, so the ranks of this evening have to be
  // settled later, when the two come back one after the other.
  realm.players.clear();  // both close the game
  now += 2 * DAY;
  realm.players.insert(linden.session.get());
  linden.send(C2G_WORLDQUESTION_ENTER{false});
  // Linden's new quiz must not wipe out or change the score that the hero's old rank is measured
  // against.
  linden.send(C2G_WORLDQUESTION_ENTER{});  // and takes part in the next one
  now += DAY;
  realm.players.insert(session.get());
  for (int i = 0; i < 2; ++i) realm.beat();
  ASSERT_EQ(letters(MAIL_QUIZ).size(), 1u);
  EXPECT_EQ(letters(MAIL_QUIZ, "your rank #cyan\0022#rf").size(), 1u);
  EXPECT_EQ(linden.letters(MAIL_QUIZ, "your rank #cyan\0021#rf").size(), 1u);
}

}  // namespace
