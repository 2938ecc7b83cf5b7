/*
 * Plays the newspaper through the messages of one player, with a clock that the tests move by hand
 * and a purse of 100 diamonds. Whatever a test reads is asked of the realm afresh, so it reflects
 * the time and the subscriptions of that moment.
 */
#include <gtest/gtest.h>

#include "game/net/News.h"
#include "realm/role/Hero.h"
#include "rules/News.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t DAY = 86400;
constexpr int PET_REPORT = 10, LOSERS = 11, ARENA = 1;  // what is paid for, and what is free

struct NewsTest : testing::Test, Player {
  NewsTest() {
    realm.now = [this] { return now; };
    setMoney(bag, DIAMONDS, 100);
  }
  std::vector<NewsEntry::Line> read(int key) {
    send(C2G_NEWS_PAPER_INFO{1});
    const auto paper = last<G2C_NEWS_PAPER_INFO>();
    // What findBy returns is used unchecked, so unpaid news has to be in the paper with no lines,
    // not left out of it.
    return findBy(paper.news, &NewsEntry::key, key)->lines;
  }
  size_t lines(int key) { return read(key).size(); }
  int64_t now = 100 * DAY;
  realm::Bag& bag = session->part<realm::Bag>();
};

TEST_F(NewsTest, ASubscriptionOpensItsNewsForAWhile) {
  EXPECT_GT(lines(ARENA), 0u);
  EXPECT_EQ(lines(PET_REPORT), 0u);  // it never leaves the realm unpaid
  for (int again = 0; again < 2; ++again) send(C2G_NEWS_PAPER_SUBSCRIBE{1, PET_REPORT});
  EXPECT_EQ(bag.money(DIAMONDS), 70);
  EXPECT_GT(lines(PET_REPORT), 0u);
  // One second past the term, so the paid lines have to be gone again.
  now += NEWS_DAYS * DAY + 1;
  EXPECT_EQ(lines(PET_REPORT), 0u);
  send(C2G_NEWS_PAPER_SUBSCRIBE{1, ARENA});
  EXPECT_EQ(bag.money(DIAMONDS), 70);
}

TEST_F(NewsTest, ThePetsThatLoseMostLoseMostOfTheirFights) {
  send(C2G_NEWS_PAPER_SUBSCRIBE{1, PET_REPORT});
  const auto losers = read(LOSERS);
  ASSERT_GT(losers.size(), 1u);
  const auto lost = [](const NewsEntry::Line& line) { return std::stoi(line.words.at(1)); };
  EXPECT_GT(lost(losers.front()), 50);
  EXPECT_TRUE(std::ranges::is_sorted(losers, std::greater(), lost));
}

TEST_F(NewsTest, EveryDayHasItsPaperAndTheOldestGo) {
  // The last list is asked for on the ninth day, before the clock moves on: papers 9 to 3 remain,
  // and 1 and 2 are gone.
  for (int day = 0; day < 9; ++day, now += DAY) send(C2G_NEWS_PAPER_LIST{});
  EXPECT_EQ(last<G2C_NEWS_PAPER_LIST>().papers, std::vector<int32_t>({9, 8, 7, 6, 5, 4, 3}));
}

}  // namespace
