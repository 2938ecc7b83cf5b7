#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Festival.h"
#include "game/net/Login.h"
#include "realm/aims/Deeds.h"
#include "realm/festival/Festivals.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t DAY = 86400, YEAR_2023 = 19358 * DAY, CHRISTMAS_DAY = YEAR_2023 + 358 * DAY;
constexpr int SNOWFLAKE = 40298, SNOWBALL = 40300;

struct FestivalTest : testing::Test, Player {
  FestivalTest() {
    realm.now = [this] { return now; };
    realm.players.insert(session.get());
  }
  int refusal() {
    const int code = heard.contains(messageIdOf<G2C_RESULT>) ? last<G2C_RESULT>().code : 0;
    heard.erase(messageIdOf<G2C_RESULT>);
    return code;
  }
  realm::Bag& bag() { return session->part<realm::Bag>(); }
  int64_t now = CHRISTMAS_DAY;
};

TEST_F(FestivalTest, EachComesOnItsDaysOfEveryYear) {
  const auto held = [](int64_t day, int64_t zone = 0) { return festivalAt("christmas", day, zone).has_value(); };
  const auto time = festivalAt("christmas", CHRISTMAS_DAY, 0);
  ASSERT_TRUE(time);
  EXPECT_FALSE(held(time->begin - 1));
  EXPECT_TRUE(held(time->begin));
  EXPECT_TRUE(held(time->end - 1));
  EXPECT_FALSE(held(time->end));
  EXPECT_TRUE(held(CHRISTMAS_DAY + 366 * DAY)) << "through a leap year";
  EXPECT_TRUE(held(time->begin - 3600, 3600)) << "the player's midnight counts";
}

TEST_F(FestivalTest, ADayHasOnlySoMuchToFind) {
  const auto found = [&](int battles) {
    realm::tell(*session, realm::Deed::Battle, battles);
    realm.beat();
    realm.beat();
    return bag().count(SNOWFLAKE);
  };
  EXPECT_EQ(found(3), 3);
  const int most = found(1000);
  EXPECT_LT(most, 100);
  EXPECT_EQ(found(1), most);
  now += DAY;
  EXPECT_EQ(found(1), most + 1);
  now += 30 * DAY;
  EXPECT_EQ(found(1), most + 1) << "the festival is over";
}

TEST_F(FestivalTest, NothingIsMadeOfTooLittleNorOutOfSeason) {
  bag().put(SNOWFLAKE, 7);
  send(C2G_FESTIVAL_CHRISTMAS_EXCHANGE{1});
  EXPECT_EQ(bag().count(SNOWBALL), 1);
  heard.clear();
  send(C2G_FESTIVAL_CHRISTMAS_EXCHANGE{1});
  EXPECT_EQ(refusal(), RESULT_ITEM_LACKING);
  for (const int no : {0, -1, 6}) send(C2G_FESTIVAL_CHRISTMAS_EXCHANGE{no});
  EXPECT_EQ(bag().count(SNOWFLAKE), 3);
  bag().put(SNOWFLAKE, 1);
  now += 30 * DAY;
  send(C2G_FESTIVAL_CHRISTMAS_EXCHANGE{1});
  EXPECT_EQ(refusal(), RESULT_FESTIVAL_OVER);
  EXPECT_EQ(bag().count(SNOWFLAKE), 4);
}

}  // namespace
