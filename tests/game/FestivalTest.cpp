/*
 * Holds the festivals to their calendar and their limits by moving the clock by hand. FestivalTest
 * gives the realm a clock that reads the field now, so a test changes that number, lets the realm
 * beat or sends a request, and finds the outcome in the bag, the last answer or the refusal. A
 * leap of the clock is not time spent: only short steps between beats count as presence. CardBoard
 * is tried alone, CardGame presses the buttons of a whole client, and the test of the letters
 * makes a new player for each case.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "engine/files/DataFolder.h"
#include "game/logic/ui/Festival/CardBoard.h"
#include "game/net/Festival.h"
#include "game/net/Item.h"
#include "game/net/SeasonFestivals.h"
#include "realm/Days.h"
#include "realm/aims/Deeds.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/festival/Festivals.h"
#include "story/Player.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/Zone.h"

namespace {

// Times are seconds in UTC. The days added to YEAR_2023 count from 0 at January 1: 80 is March 22,
// 300 is October 28 and 358 is December 25.
constexpr int64_t DAY = 86400, YEAR_2023 = 19358 * DAY, CHRISTMAS_DAY = YEAR_2023 + 358 * DAY;
constexpr int SNOWFLAKE = 40298, SNOWBALL = 40300, CLOTH = 40323, KITE = 40324, ROSE = 40325, LADY = 128;

struct FestivalTest : testing::Test, Player {
  FestivalTest() {
    realm.now = [this] { return now; };
  }
  // Lets time pass as if the player were there. A longer gap than LATEST_BEAT would count as a
  // sleeping device, so the time is cut into steps of that length, and the last is shortened to
  // end exactly: two and a half beats become 1, 1 and a half.
  void stay(int64_t seconds) {
    for (; seconds > 0; seconds -= realm::LATEST_BEAT) {
      now += std::min(seconds, realm::LATEST_BEAT);
      realm.beat();
    }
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
  // One hour east of UTC, midnight comes 3600 seconds sooner, and the festival begins that much
  // earlier.
  EXPECT_TRUE(held(time->begin - 3600, 3600)) << "the player's midnight counts";
  constexpr int64_t FAR_EAST = 8 * 3600;
  EXPECT_EQ((festivalAt("christmas", CHRISTMAS_DAY, FAR_EAST)->begin + FAR_EAST) % DAY, 0);
  EXPECT_EQ(festivalAt("christmas", CHRISTMAS_DAY, 3600)->year, time->year) << "summer time ends within one";
  EXPECT_EQ(festivalAt("newYear", YEAR_2023 + 364 * DAY, 0)->year,
            festivalAt("newYear", YEAR_2023 + 366 * DAY, 0)->year);
}

TEST_F(FestivalTest, LastsUntilMidnightThoughSummerTimeEndsWithinIt) {
  const Zone home(BERLIN);
  // Day 297 is October 25, still in summer time, and 305 is November 2. An offset taken from the
  // wrong side of the change would move a midnight by an hour: the end to 23, or the begin to 1.
  for (const int day : {297, 305}) {  // before that night, and after it
    now = YEAR_2023 + day * DAY;
    const auto time = realm::festivalNow(realm, "halloween");
    ASSERT_TRUE(time) << day;
    EXPECT_EQ(realm::localTimeAt(time->begin).tm_hour, 0) << day;
    EXPECT_EQ(realm::localTimeAt(time->end).tm_hour, 0) << day;
  }
}

TEST_F(FestivalTest, ADayHasOnlySoMuchToFind) {
  // Returns the total in the bag, not what these battles have added. So 3 battles give 3, the next
  // 1000 stop at the day's limit, one more adds nothing, and one on the next day counts again.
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
  // Seven less a price of four left three. With one more the price is there, so only the season
  // can be the reason to refuse.
  bag().put(SNOWFLAKE, 1);
  now += 30 * DAY;
  send(C2G_FESTIVAL_CHRISTMAS_EXCHANGE{1});
  EXPECT_EQ(refusal(), RESULT_FESTIVAL_OVER);
  EXPECT_EQ(bag().count(SNOWFLAKE), 4);
}

TEST_F(FestivalTest, AKiteNeedsClothAndThereAreThreeADay) {
  now = YEAR_2023 + 80 * DAY + 20 * 3600;
  const auto make = [&] { send(C2G_SPRING_EQUINOX_KITE_RES{}); };
  make();
  EXPECT_EQ(refusal(), RESULT_ITEM_LACKING);
  bag().put(CLOTH, 100);
  // The attempt without cloth has not used up a turn: three of these four succeed, and the fourth
  // is refused.
  for (int i = 0; i < 4; ++i) make();
  EXPECT_EQ(refusal(), RESULT_KITES_NO_MORE);
  EXPECT_EQ(bag().count(KITE), 3);
  EXPECT_EQ(last<G2C_SPRING_EQUINOX>().exchangeTimes, 3);
  // Nothing is sent on the new day; the beat itself has to tell the player that his count is back
  // at 0.
  now += DAY;
  realm.beat();
  EXPECT_EQ(last<G2C_SPRING_EQUINOX>().exchangeTimes, 0) << "whoever looks at it at midnight";
}

// The client says who has won; the realm knows whether anybody has played.
TEST_F(FestivalTest, OnlyAGameThatHasBegunIsWonAndOnlyOnce) {
  now = YEAR_2023 + 80 * DAY + 5 * 3600;
  const auto begin = [&] {
    heard.erase(messageIdOf<G2C_FESTIVAL_CARD_STR>);
    send(C2G_SPRING_EQUINOX_CARD_STR{});
    return heard.contains(messageIdOf<G2C_FESTIVAL_CARD_STR>);
  };
  const auto win = [&] {
    const int before = bag().count(CLOTH);
    send(C2G_SPRING_EQUINOX_CARD_RES{1});
    return bag().count(CLOTH) > before;
  };
  EXPECT_FALSE(begin()) << "in the middle of the night";
  now += 3600;
  EXPECT_FALSE(win());
  EXPECT_TRUE(begin());
  EXPECT_FALSE(begin());
  // A win counts only within a certain time after the begin: 2 seconds are enough, 120 are too
  // many and 0 too few.
  now += 2;
  EXPECT_TRUE(win());
  EXPECT_FALSE(win());
  now += 600;
  EXPECT_TRUE(begin());
  now += 120;
  EXPECT_FALSE(win()) << "the clock ran out long ago";
  now += 600;
  EXPECT_TRUE(begin());
  EXPECT_FALSE(win()) << "nobody is so quick";
  // Three games have begun by now, and the two that were not won count as well.
  now += 600;
  EXPECT_FALSE(begin());
  EXPECT_EQ(refusal(), RESULT_CARDS_NO_MORE);
  const engine::Value& next = session->part<realm::Hero>().saveRecord["cardNextTime"];
  const int64_t tomorrow = YEAR_2023 + 81 * DAY + 6 * 3600;
  EXPECT_EQ(next.whole(), tomorrow);
  // It is about 6:32, and the record points to 6:00 of the next day. That is a true waiting time,
  // which the sweep must not take for the leftover of a wrong clock.
  --now;  // the realm looks for what a clock that was ahead has left behind, as at each start
  realm.beat();
  EXPECT_EQ(next.whole(), tomorrow);
}

TEST(CardBoard, HasEachFaceTwiceAndTurnsTheLastPairByItself) {
  using Turn = CardBoard::Turn;
  int won = 0;
  for (unsigned seed = 0; seed < 200; ++seed) {
    std::mt19937 random(seed);
    CardBoard board;
    // Tries the pairs in order and leaves those that match face up. After the win no card lies
    // face down, so the rest of the loop skips, and a seed is won just once.
    for (size_t first = 0; first < CardBoard::CARDS; ++first)
      for (size_t second = first + 1; second < CardBoard::CARDS; ++second) {
        if (board.cards()[first].isUp || board.cards()[second].isUp) continue;
        ASSERT_EQ(board.turn(first, random), Turn::First);
        EXPECT_EQ(board.turn(first, random), Turn::Nothing);
        const Turn turned = board.turn(second, random);
        // Two that differ stay open until turnBack, and no other card can be turned meanwhile.
        // Without that call the next first card would do nothing either.
        if (turned == Turn::Mismatch) {
          EXPECT_EQ(board.turn((second + 1) % CardBoard::CARDS, random), Turn::Nothing) << "while two are looked at";
          board.turnBack();
        }
        if (turned != Turn::Won) continue;
        ++won;
        for (int face = 0; face < int(CardBoard::FACES); ++face)
          EXPECT_EQ(std::ranges::count(board.cards(), face, &CardBoard::Card::face), 2);
        EXPECT_EQ(std::ranges::count(board.cards(), true, &CardBoard::Card::isUp), 8);
      }
  }
  EXPECT_EQ(won, 200);
}

// Which cards match is up to chance. This finds a seed with which six cards in a row make pairs.
unsigned seedOfALuckyGame() {
  // Turns cards 0 to 5 in order on a fresh board for one seed after another. A mismatch ends the
  // inner loop early, so card reaches 6 only when the three pairs match.
  for (unsigned seed = 0;; ++seed) {
    std::mt19937 random(seed);
    CardBoard board;
    size_t card = 0;
    while (card < 6 && board.turn(card, random) != CardBoard::Turn::Mismatch) ++card;
    if (card == 6) return seed;
  }
}

// Plays through the windows of the client: begin opens a game, win solves it. The folder is
// declared before the player, who needs its path and is destroyed first.
struct CardGame : testing::Test {
  void begin(int64_t time) {
    player.engine.clock.stop(double(time));
    player.startGame();
    player.wait(1.2f);
    for (const char* button : {"MainMenuPushFrame1/spring_push_bg", "ChunFenFrame/play", "ChunFenHouseFrame/start"}) {
      player.press(button);
      player.wait(0.4f);
    }
    player.wait(1);
  }
  void win() {
    // Seeded just before the presses, because the game has to draw the same numbers in the same
    // order as the search did. The buttons count from 1, the board from 0.
    player.engine.random.seed(seedOfALuckyGame());
    for (int card = 1; card <= 6; ++card) player.press("ChunFenHouseFrame/card" + std::to_string(card) + "_bg");
    player.wait(0.2f);
  }
  const TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

TEST_F(CardGame, CountsWhenTheFestivalEndsMeanwhile) {
  // Opening takes 1.2 + 3 * 0.4 + 1 = 3.4 seconds, so the game begins before the end, and after 10
  // more seconds it is won past it.
  begin(festivalAt("spring", YEAR_2023 + 80 * DAY, 0)->end - 10);
  player.wait(10);
  win();
  EXPECT_GT(player.account().part<realm::Bag>().count(CLOTH), 0);
  player.wait(1.5f);
  EXPECT_TRUE(player.isShown("ChunFenHouseFrame/start"));
}

TEST_F(CardGame, TheThirdPairWinsAndTheLastTurnsWithTheAnswer) {
  begin(YEAR_2023 + 80 * DAY + 20 * 3600);
  win();
  EXPECT_TRUE(player.isShown("ChunFenHouseFrame/face8"));
  EXPECT_GT(player.account().part<realm::Bag>().count(CLOTH), 0);
  player.press("ChunFenHouseFrame/return");
  EXPECT_FALSE(player.isShown("ConfirmFrame")) << "while the player looks at what he has won";
  player.wait(1);
  EXPECT_TRUE(player.isShown("ChunFenHouseFrame/start"));
}

TEST_F(FestivalTest, ARestLiesBetweenTwoLadies) {
  now = YEAR_2023 + 312 * DAY;
  realm.beat();
  const auto love = [&] { return last<G2C_FESTIVAL_SINGLEDAY>().loveOf(LADY); };
  // The love is read after the encounter, so that only the answer to the question can raise it.
  // While the rest lasts, it stays as it was.
  const auto meet = [&] {
    send(C2G_FESTIVAL_SINGLEDAY_ENCOUNTER{LADY});
    const int before = love();
    send(C2G_FESTIVAL_SINGLEDAY_QUESTION{1});
    return love() > before;
  };
  EXPECT_TRUE(meet());
  send(C2G_FESTIVAL_SINGLEDAY_QUESTION{1});
  EXPECT_FALSE(meet());
  // Pays for skipping one rest. The second request finds no diamonds, and then only half an hour
  // of waiting helps.
  setMoney(bag(), DIAMONDS, opFestiveConfig::encounterGold);
  send(C2G_FESTIVAL_SINGLEDAY_NOWAIT{});
  EXPECT_TRUE(meet());
  send(C2G_FESTIVAL_SINGLEDAY_NOWAIT{});
  EXPECT_EQ(refusal(), RESULT_NO_DIAMONDS);
  now += 1800;
  realm.beat();
  EXPECT_TRUE(meet());
}

TEST_F(FestivalTest, EachRewardOfLoveComesOnceAndInItsTurn) {
  now = YEAR_2023 + 312 * DAY;
  realm.beat();
  const auto claim = [&](int stage) {
    const auto before = bag().wealth();
    send(C2G_FESTIVAL_SINGLEDAY_REWARD{stage});
    return bag().wealth() != before;
  };
  bag().put(ROSE, 20);
  send(C2G_FESTIVAL_SINGLEDAY_FLOWER{LADY, -5});
  send(C2G_FESTIVAL_SINGLEDAY_FLOWER{LADY, 21});
  EXPECT_EQ(bag().count(ROSE), 20);
  send(C2G_FESTIVAL_SINGLEDAY_FLOWER{LADY, 15});
  // 15 roses are enough for 150, as the same claim shows once 60 is taken; here the order alone
  // refuses it.
  EXPECT_FALSE(claim(150)) << "60 comes first";
  EXPECT_TRUE(claim(60));
  EXPECT_FALSE(claim(60));
  const int64_t diamonds = bag().money(DIAMONDS);
  EXPECT_TRUE(claim(150));
  EXPECT_EQ(bag().money(DIAMONDS), diamonds + 20);
  EXPECT_FALSE(claim(300));
  now += 365 * DAY;
  realm.beat();
  EXPECT_EQ(last<G2C_FESTIVAL_SINGLEDAY>().loveOf(LADY), 0) << "another year begins anew";
  send(C2G_FESTIVAL_SINGLEDAY_RANK{});
  EXPECT_EQ(last<G2C_FESTIVAL_SINGLEDAY_RANK>().myRank, 0);
}

TEST_F(FestivalTest, TwoHoursAsAPumpkinBringOneRewardADay) {
  now = YEAR_2023 + 300 * DAY;
  realm.beat();
  const auto told = [&] { return last<G2C_FESTIVAL_HALLOWEEN>(); };
  const auto claim = [&] {
    const int64_t before = bag().money(COINS);
    send(C2G_FESTIVAL_HALLOWEEN_BODY_PRIZE{});
    return bag().money(COINS) > before;
  };
  send(C2G_FESTIVAL_HALLOWEEN_BODY{});
  // One leap without a beat: the gap is longer than LATEST_BEAT and counts for nothing, so the
  // full time must still be spent.
  now += opHalloween::PrizeTime;  // his device sleeps
  stay(opHalloween::PrizeTime - 1);
  EXPECT_FALSE(claim());
  stay(1);
  send(C2G_FESTIVAL_HALLOWEEN_QUERY{});
  EXPECT_EQ(told().canGetPrize, 1);
  EXPECT_TRUE(claim());
  EXPECT_FALSE(claim());
  EXPECT_EQ(refusal(), RESULT_FESTIVAL_TAKEN);
  send(C2G_FESTIVAL_HALLOWEEN_BODY{});
  EXPECT_EQ(refusal(), RESULT_HALLOWEEN_TOMORROW);
  now += 20 * DAY;
  realm.beat();
  EXPECT_TRUE(session->part<realm::Hero>().saveRecord[opHalloween::buff].isNothing());
}

TEST_F(FestivalTest, OnlyTheLatestFindersAreKept) {
  constexpr int PUMPKIN = 40330;
  now = YEAR_2023 + 300 * DAY;
  for (int i = 0; i < 20; ++i, ++now) {
    bag().put(PUMPKIN, 50);
    send(C2G_ITEM_USE{firstOf(bag(), PUMPKIN).id, 50});
    EXPECT_EQ(heard.erase(messageIdOf<G2C_ITEM_GAIN>), 1u) << "each holds something";
  }
  const engine::Value store = realm.common().save();
  // The list is cut to 30 entries with the newest at the back. Its time is now - 1, because the
  // loop moves the clock on once more after the last find.
  const auto& found = store["halloweenGiving"]["found"].items();
  ASSERT_EQ(found.size(), 30u);
  EXPECT_EQ(found.back()["recordTime"].whole(), now - 1);
}

TEST_F(FestivalTest, EverybodysRewardIsThereBeforeTheEndAndOnce) {
  now = YEAR_2023 + 297 * DAY;
  realm.beat();
  const auto claim = [&] {
    const int64_t before = bag().money(DIAMONDS);
    send(C2G_FESTIVAL_HALLOWEEN_EXCHANGE2{});
    return bag().money(DIAMONDS) > before;
  };
  EXPECT_FALSE(claim());
  now += 9 * DAY;
  EXPECT_TRUE(claim());
  EXPECT_FALSE(claim());
  const auto told = last<G2C_FESTIVAL_HALLOWEEN>();
  EXPECT_EQ(told.remain + told.total, 0);
}

// Whether the player comes back after a festival, or only when it is held again. Some festivals begin anew at midnight.
TEST(FestivalEnd, WhatWasEarnedAndNotClaimedComesOnceByMail) {
  int64_t now = 0;
  const auto pass = [&](Player& hero, int64_t seconds) {
    now += seconds;
    hero.realm.beat();
  };
  // Unlike the fixture's, its last step is not shortened, so it may run over by less than one
  // beat. The cases only need the least time to be reached.
  const auto stay = [&](Player& hero, int64_t seconds) {
    for (; seconds > 0; seconds -= realm::LATEST_BEAT) pass(hero, realm::LATEST_BEAT);
  };
  const struct {
    const char* words;
    int day;
    std::function<void(Player&)> earn;
    int money;
  } CASES[] = {
      {"your hour at the spring festival", 35, [&](Player& hero) { stay(hero, opSpringFestival::needed); }, 60},
      {"two hours as a pumpkin", 300,
       [&](Player& hero) {
         hero.send(C2G_FESTIVAL_HALLOWEEN_BODY{});
         stay(hero, opHalloween::PrizeTime);
       },
       8000},
      {"the sweets that everybody gave", 300, [](Player&) {}, 50},
      {"the hearts that you have won", 312,
       [](Player& hero) {
         hero.session->part<realm::Bag>().put(ROSE, 15);
         hero.send(C2G_FESTIVAL_SINGLEDAY_FLOWER{LADY, 15});
         // 15 roses reach the stages 60 and 150. The first is claimed here, so the letter holds
         // only the 20 of the second.
         hero.send(C2G_FESTIVAL_SINGLEDAY_REWARD{60});
       },
       20},
      {"your hour on children's day", 142, [&](Player& hero) { stay(hero, opChildrenDay::needed); }, 10},
      {"the national day", 202,
       [&](Player& hero) {
         stay(hero, opNationalDay::needed);
         realm::tell(*hero.session, realm::Deed::ChaosVictory, opNationalDay::kills);
       },
       25},
  };
  for (const auto& [words, day, earn, money] : CASES)
    for (const int64_t away : {20 * DAY, 365 * DAY}) {
      SCOPED_TRACE(std::string(words) + " after days: " + std::to_string(away / DAY));
      Player hero;
      hero.realm.now = [&] { return now; };
      now = YEAR_2023 + day * DAY;
      hero.realm.beat();
      earn(hero);
      EXPECT_TRUE(hero.letters(MAIL_PRESENTS, words).empty());
      // The first pass is the whole absence in one leap and brings the letter; two more beats, a
      // second apart, must not bring another.
      for (int i = 0; i < 3; ++i) pass(hero, i ? 1 : away);
      const auto letters = hero.letters(MAIL_PRESENTS, words);
      ASSERT_EQ(letters.size(), 1u);
      EXPECT_EQ(letters[0].momey.at(0).amount, money);
    }
}

TEST_F(FestivalTest, TheNationCountsEveryVictoryOfADay) {
  now = YEAR_2023 + 201 * DAY;
  realm.beat();
  const auto claim = [&](int index) {
    const int64_t before = bag().money(COINS);
    send(C2G_FESTIVAL_NATIONALDAY_EXCHANGE{index});
    return bag().money(COINS) > before;
  };
  realm::tell(*session, realm::Deed::ChaosVictory, opNationalDay::kills - 1);
  realm.beat();
  EXPECT_EQ(last<G2C_FESTIVAL_NATIONALDAY>().killCount, opNationalDay::kills - 1) << "told at once";
  EXPECT_FALSE(claim(2));
  // The victories of the day are counted apart from those of a visit: with this reset, kills - 1
  // still stand, and one more reaches the goal.
  session->part<realm::ChaosHero>().kills = 0;  // another visit
  realm::tell(*session, realm::Deed::ChaosVictory);
  EXPECT_TRUE(claim(2));
  EXPECT_FALSE(claim(2));
  EXPECT_FALSE(claim(1));
  stay(opNationalDay::needed);
  EXPECT_TRUE(claim(1));
  EXPECT_FALSE(claim(1));
  now += DAY;
  realm.beat();
  EXPECT_EQ(last<G2C_FESTIVAL_NATIONALDAY>().killCount, 0);
  EXPECT_FALSE(claim(2));
}

TEST_F(FestivalTest, TheSecondDayBringsAsMuchAsTheFirst) {
  const struct {
    const char* what;
    int date;
    std::function<void()> take;
  } CASES[] = {{"games of cards", 80,
                [&] {
                  send(C2G_SPRING_EQUINOX_CARD_STR{});
                  now += 10;
                  send(C2G_SPRING_EQUINOX_CARD_RES{1});
                }},
               {"a gift for an hour", 142,
                [&] {
                  if (!last<G2C_CHILDREN_DAY>().exchangeTimes) stay(opChildrenDay::needed);
                  send(C2G_CHILDREN_DAY_ONLINE{});
                }},
               {"a wish", 35, [&] { send(C2G_FESTIVAL_WISH{1}); }}};
  for (const auto& [what, date, take] : CASES) {
    SCOPED_TRACE(what);
    int taken[] = {0, 0};
    for (const int day : {0, 1}) {
      // Set from the date and not added up, because take moves the clock as well. So both days
      // begin at 8 and get five tries.
      now = YEAR_2023 + (date + day) * DAY + 8 * 3600;
      realm.beat();
      for (int hour = 0; hour < 5; ++hour, now += 3600) {
        const auto before = bag().wealth();
        take();
        taken[day] += bag().wealth() != before;
      }
    }
    EXPECT_GT(taken[0], 0);
    EXPECT_LT(taken[0], 5) << "a day has only so much";
    EXPECT_EQ(taken[1], taken[0]);
  }
}

TEST_F(FestivalTest, OnlyTheFirstSixtyMooncakesBringSomething) {
  constexpr int CAKE = 40180, THANKS = 40342;
  now = YEAR_2023 + 260 * DAY;
  bag().put(CAKE, 100);
  const int before = bag().count(THANKS);
  // Way 3 gives 11 for ten cakes, way 1 gives one for one: 50 + 9 = 59 cakes bring 55 + 9 = 64. Of
  // the next ten only one lies within the sixty, so at most 2 are added, although 41 cakes are
  // still in the bag.
  for (int i = 0; i < 5; ++i) send(C2G_FESTIVAL_MIDAUTUMN_EXCHANGE{3});
  for (int i = 0; i < 9; ++i) send(C2G_FESTIVAL_MIDAUTUMN_EXCHANGE{1});
  EXPECT_EQ(bag().count(THANKS) - before, 5 * 11 + 9);
  send(C2G_FESTIVAL_MIDAUTUMN_EXCHANGE{3});
  EXPECT_LE(bag().count(THANKS) - before, 5 * 11 + 9 + 2) << "one of the ten counts";
  const int most = bag().count(THANKS);
  for (const int way : {3, 0, 1 << 24, -(1 << 24)}) send(C2G_FESTIVAL_MIDAUTUMN_EXCHANGE{way});
  EXPECT_EQ(bag().count(THANKS), most);
}

TEST_F(FestivalTest, EachTreeIsShakenOnceAndNoneIsLost) {
  now = YEAR_2023 + 35 * DAY + 2 * 3600;  // nobody else's tree stands
  const auto shake = [&] {
    const int64_t before = bag().money(DIAMONDS);
    send(C2G_FESTIVAL_RED_ENVELOPE{});
    return bag().money(DIAMONDS) > before;
  };
  send(C2G_FESTIVAL_PLANT_TREE{});
  EXPECT_FALSE(shake()) << "a tree needs a seed";
  // Planted at the same time, they must still be two trees, as the two shakes below show.
  for (int i = 0; i < 2; ++i) {  // in the same second
    bag().put(opSpringFestival::moneyTree, 1);
    send(C2G_FESTIVAL_PLANT_TREE{});
  }
  EXPECT_EQ(bag().count(opSpringFestival::moneyTree), 0);
  now += 5;
  EXPECT_TRUE(shake());
  EXPECT_TRUE(shake());
  EXPECT_FALSE(shake());
  // The earlier trees now lie a day ahead. They bring nothing, nor do they keep a tree that is
  // planted now from being shaken once.
  now -= DAY;  // the clock was wrong
  EXPECT_FALSE(shake()) << "a tree of tomorrow";
  bag().put(opSpringFestival::moneyTree, 1);
  send(C2G_FESTIVAL_PLANT_TREE{});
  EXPECT_TRUE(shake());
  EXPECT_FALSE(shake());
  EXPECT_EQ(refusal(), RESULT_TREE_NONE);

  now = festivalAt("springFestival", now, 0)->end - 60;
  bag().put(opSpringFestival::moneyTree, 1);
  send(C2G_FESTIVAL_PLANT_TREE{});
  now += 120;
  EXPECT_TRUE(shake()) << "it stands for an hour, also after the end";
  EXPECT_FALSE(shake());
  // The tree would now be older than its hour. With the festival over as well, the refusal names
  // that and no longer the missing tree.
  now += 3600;
  EXPECT_FALSE(shake());
  EXPECT_EQ(refusal(), RESULT_FESTIVAL_OVER);
}

}  // namespace
