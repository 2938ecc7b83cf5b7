/*
 * Plays the ladder with the messages that a client sends, and checks the count of challenges, the
 * points, the pay of a season and the replay. The clock stands still until a test moves it: pass()
 * beats the realm once for each second, while a direct change of now is noticed at the next
 * message or beat. A fight needs its steps in order: ready, ten seconds of beats, start, end,
 * leave.
 */
#include <gtest/gtest.h>

#include "game/net/Fight.h"
#include "game/net/Ladder.h"
#include "game/net/Mail.h"
#include "realm/Days.h"
#include "rules/Ladder.h"
#include "tests/game/RealmPlayer.h"

namespace {

struct LadderTest : testing::Test {
  LadderTest() {
    player.realm.now = [this] { return now; };
    player.realm.players.insert(player.session.get());
    player.session->part<realm::Hero>().VIP_level = opLadder::buysFromVip;
    setMoney(bag(), DIAMONDS, 1000);
  }
  realm::Bag& bag() { return player.session->part<realm::Bag>(); }
  int left() {
    player.send(C2G_LEAGUE_UPDATE_COUNT{});
    return player.last<G2C_LEAGUE_COUNT>().count;
  }
  LadderPlayer self() {
    // Called for its message alone: the room that is read next has come with the answer.
    left();
    return player.last<G2C_LEAGUE_ROOM>().self;
  }
  void pass(int seconds) {
    // The beat comes before the step, so pass(10) at second 100 beats at 100 to 109 and leaves the
    // clock at 110.
    for (int i = 0; i < seconds; ++i, ++now) player.realm.beat();
  }

  void fight() {
    player.send(C2G_LEAGUE_SET_READY{});
    pass(10);
    player.send(C2G_LEAGUE_START_BATTLE{});
    player.send(C2G_FIGHT_FAST_END{});
    player.send(C2G_FIGHT_LEAVE{});
  }

  // Declared before the player, so that it is still there while his realm, which reads it through
  // the lambda, is taken down.
  int64_t now = 1'700'000'000;
  Player player;
};

TEST_F(LadderTest, ChallengesCostWhatTheyCost) {
  const int before = left();
  player.send(C2G_LEAGUE_BUY_COUNT{});
  EXPECT_EQ(left(), before + 1);
  EXPECT_EQ(bag().money(DIAMONDS), 1000 - opLadder::price);
}

TEST_F(LadderTest, AChallengeThatWasBoughtIsKeptForTheNextDay) {
  left();
  player.send(C2G_LEAGUE_BUY_COUNT{});
  // With the bought one he has aDay + 1 challenges. He fights aDay of them, and the one left over
  // is added to the next day's.
  for (int i = 0; i < opLadder::aDay; ++i) fight();
  EXPECT_EQ(left(), 1);
  now += 86400;
  EXPECT_EQ(left(), opLadder::aDay + 1);
}

// Whoever he meets has come about as far, and what one of them wins the other loses.
TEST_F(LadderTest, NobodyBeginsAgainstAMaster) {
  player.send(C2G_LEAGUE_SET_READY{});
  pass(10);
  const LadderPlayer rival = player.last<G2C_LEAGUE_ROOM>().target;
  ASSERT_NE(rival.id, 0);
  EXPECT_NEAR(rival.point, opLadder::begins, 30);
  player.send(C2G_LEAGUE_START_BATTLE{});
  player.send(C2G_FIGHT_FAST_END{});
  const G2C_FIGHT_RESULT result = player.last<G2C_FIGHT_RESULT>();
  const auto* after = engine::findBy(result.param.wudouList, &FightResult::Player::roleId, rival.id);
  ASSERT_TRUE(after);
  // The rival's points move against the player's result: he loses opLadder::lost if the player
  // won, and gains opLadder::won if not.
  EXPECT_EQ(after->points, rival.point + (result.won ? -opLadder::lost : opLadder::won));
}

TEST_F(LadderTest, ASeasonIsPaidOnceAndAllBeginAnew) {
  left();  // in the room he is lent a lineup
  fight();
  // Had the fight left his points where they began, the check for a new beginning further down
  // would prove nothing.
  ASSERT_NE(self().point, opLadder::begins);
  const auto letters = [&] {
    // Before the first list is heard there is none to read, which counts as no letters.
    if (!player.heard.contains(messageIdOf<G2C_EMAIL_LIST>)) return 0L;
    const auto mails = player.last<G2C_EMAIL_LIST>().mails;
    return std::ranges::count(mails, int(MAIL_LADDER_SEASON), &MailRecord::title);
  };
  EXPECT_EQ(letters(), 0);
  // No month is longer than 31 days, so this jump ends in another month wherever it starts.
  now += 31 * 86400;
  pass(3);
  EXPECT_EQ(letters(), 1);
  EXPECT_EQ(self().point, opLadder::begins);

  while (player.realm.localTime().tm_mday != 1) now += 86400;
  // Ten minutes after midnight on the first of a month. An hour back is 23:10 in the month before,
  // and an hour forward is the new month again: neither may begin a season.
  now = realm::midnightOf(player.realm.today()) + 600;
  pass(1);
  const int64_t paid = letters();
  fight();
  const int points = self().point;
  ASSERT_NE(points, opLadder::begins);
  for (const int back : {-3600, 3600}) {
    now += back;
    EXPECT_EQ(self().point, points) << "a clock that is set back over midnight begins none";
  }
  EXPECT_EQ(letters(), paid);
}

TEST_F(LadderTest, EachGradeIsPaidBetterThanTheOneBelow) {
  left();
  const auto paidFor = [&](int points) {
    // The points are set by way of the saved account, which is loaded again with this one value
    // changed.
    engine::Value known = player.session->account->save();
    known.names()["league"].names()["points"] = points;
    player.session->account->load(std::move(known));
    player.send(C2G_EMAIL_ALL{});  // what he has had before
    const int64_t diamonds = bag().money(DIAMONDS);
    now += 31 * 86400;
    left();
    player.send(C2G_EMAIL_ALL{});
    return bag().money(DIAMONDS) - diamonds;
  };
  // Beginning at 0 makes the first grade pay something too. The comparison needs LADDER_GRADES to
  // rise.
  int64_t below = 0;
  for (const int points : LADDER_GRADES) {
    const int64_t paid = paidFor(points);
    EXPECT_GT(paid, below) << points;
    below = paid;
  }
}

// Whatever the player has commanded, the others see the battle that he has fought.
TEST_F(LadderTest, AReplayTellsWhatHappened) {
  left();
  player.send(C2G_LEAGUE_SET_READY{});
  pass(10);
  player.send(C2G_LEAGUE_START_BATTLE{});
  std::vector<BattleEvent> seen = player.last<G2C_FIGHT_BEGIN>().record.events;
  for (int time = 0; !player.heard.contains(messageIdOf<G2C_FIGHT_RESULT>); time += 1000) {
    if (player.heard.contains(messageIdOf<G2C_FIGHT_EVENTS>))
      for (const BattleEvent& event : player.last<G2C_FIGHT_EVENTS>().events) seen.push_back(event);
    // Forgotten once copied, or a step without new events would add the same ones again.
    player.heard.erase(messageIdOf<G2C_FIGHT_EVENTS>);
    // Commands go out at 0, 7000, 14000 and so on, so that the battle differs from one fought
    // without them.
    if (time % 7000 == 0)
      for (int pet = 1; pet <= 6; ++pet) player.send(C2G_FIGHT_CMD{.fightId = pet});
    player.send(C2G_FIGHT_SHOWN{time});
  }
  // The loop stops as soon as the result is heard, before the events of that last step are copied.
  for (const BattleEvent& event : player.last<G2C_FIGHT_EVENTS>().events) seen.push_back(event);
  player.send(C2G_LEAGUE_QUERY_VIEDO{});
  const LadderFight fight = player.last<G2C_LEAGUE_VIEDO>().fights.at(0);
  player.send(C2G_FIGHT_VIDEO{.videoId = fight.videoId, .roleId = fight.videoOwner});
  const auto replay = unpackRecord(player.last<G2C_FIGHT_VIDEO>().packed);
  ASSERT_TRUE(replay);
  EXPECT_TRUE(replay->events == seen) << replay->events.size() << " for " << seen.size();
}

}  // namespace
