/*
 * Plays the boss events and the temple by the messages a client sends, against a realm whose clock
 * is the fixture's `now`. A test moves `now` to an event's hour, enters, fights or buys, and reads
 * the state that the realm answers with. To skip long fights it also writes into the realm
 * directly: `eventOf` holds what all share, such as the damage dealt in each round, and `joined`
 * what belongs to this hero. Moving `now` sends nothing by itself, so a request or a beat has to
 * follow before the realm's state is read.
 */
#include <gtest/gtest.h>

#include "game/net/BossEvents.h"
#include "game/net/Fight.h"
#include "game/net/LightTemple.h"
#include "game/net/Login.h"
#include "game/net/Map.h"
#include "realm/bossEvents/BossCourse.h"
#include "realm/pet/Company.h"
#include "rules/Calendar.h"
#include "rules/LightTemple.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/Zone.h"

namespace {

struct BossEventsTest : testing::Test {
  // The realm's clock reads the fixture's `now`, so a test passes time by adding to it. The level
  // and the diamonds are enough for entering and buying; a test that needs less sets it itself.
  BossEventsTest() {
    player.realm.now = [this] { return now; };
    player.session->part<realm::Hero>().name = "Rowan";
    player.realm.players.insert(player.session.get());
    setLevel(60);
    setMoney(player.session->part<realm::Bag>(), DIAMONDS, 1000);
  }
  void setLevel(int level) { player.session->part<realm::Hero>().level = level; }
  // Counts `seconds` from the event's start only if it is not running yet. While it runs, `until`
  // is 0 and they are counted from the present moment.
  void waitFor(const char* activity, int seconds = 0) {
    now += calendarRow(activity).until(player.realm.localTime()) + seconds;
  }
  // Asks for the state after each request, so the answer shows how things stand whether the
  // request was granted or refused.
  G2C_BOSS_EVENT ask(BossEvent event, BossAsk what = BOSS_STATE) {
    player.send(C2G_BOSS_EVENT{event, what});
    player.send(C2G_BOSS_EVENT{event, BOSS_STATE});
    return player.last<G2C_BOSS_EVENT>();
  }
  // An earlier beginning is forgotten first, so only this meeting can be found. The fight is then
  // ended and left, to free the hero for the next one, while its beginning stays in `heard` for
  // tests that read its record.
  bool fights(int64_t with) {
    player.heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    player.send(C2G_MAP_MEET{with});
    const bool began = player.heard.contains(messageIdOf<G2C_FIGHT_BEGIN>);
    player.send(C2G_FIGHT_FAST_END{});
    player.send(C2G_FIGHT_LEAVE{});
    return began;
  }
  void makeStrong() {
    for (auto& pet : player.session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  }
  int64_t diamonds() { return player.session->part<realm::Bag>().money(DIAMONDS); }

  int64_t now = 1'700'000'000;
  Player player;
};

TEST_F(BossEventsTest, AskForTheLevelAndForOneEventAtATime) {
  waitFor("SECRETLAND", 30);
  // One level below what the calendar's row asks for, the highest that must be refused.
  setLevel(calendarRow("SECRETLAND").limitLv - 1);
  EXPECT_FALSE(ask(SECRET_LAND, BOSS_ENTER).inside);
  setLevel(60);
  EXPECT_TRUE(ask(SECRET_LAND, BOSS_ENTER).inside);
  EXPECT_TRUE(ask(WORLD_BOSS, BOSS_ENTER).inside);
  EXPECT_FALSE(ask(SECRET_LAND).inside) << "he is in one place at a time";
  EXPECT_TRUE(ask(SECRET_LAND, BOSS_ENTER).inside);
  for (const int64_t nobody : {-1, 0, 9, 1000}) EXPECT_FALSE(fights(nobody)) << nobody;
  makeStrong();
  EXPECT_TRUE(fights(1));
  EXPECT_FALSE(fights(1)) << "it is beaten";
  EXPECT_TRUE(fights(2));
  // A round later the first monster can be fought again, though it was beaten a moment ago.
  now += opSecretLandConfig::round;
  EXPECT_TRUE(fights(1));
}

TEST_F(BossEventsTest, WhoeverFightsBeforeARiddleIsAskedCanStillSolveIt) {
  waitFor("SECRETLAND");
  ask(SECRET_LAND, BOSS_ENTER);
  makeStrong();
  // All monsters are beaten twice: at the very start, when no riddle has been asked, and after the
  // pause. The first pass must neither count as an answer nor keep anybody from being fought in
  // the second.
  for (const int64_t wait : {int64_t(0), opSecretLandConfig::pause}) {
    now += wait;
    for (int64_t monster = 1; monster <= int64_t(realm::riddles().size()); ++monster)
      EXPECT_TRUE(fights(monster)) << monster << " after " << wait;
  }
  // One of the second pass was the answer. The first pass adds nothing, or this would be 2.
  EXPECT_EQ(realm::joined(*player.session, SECRET_LAND).found, 1);
}

TEST_F(BossEventsTest, WhoeverHasFoughtAMonsterIsStrongerAgainstTheNext) {
  // The first monster comes only after the pause, so this is one second into its round.
  waitFor("MOWUGONGCHENG", ConfigMonsterSiege::pause + 1);
  ask(MONSTER_SIEGE, BOSS_ENTER);
  EXPECT_FALSE(fights(2)) << "it comes later";
  EXPECT_TRUE(fights(1));
  // A fight strengthens the hero for the round after it, not for its own. He fights in round 1, is
  // stronger in round 2, stays idle there, and so has nothing left in round 3.
  EXPECT_EQ(ask(MONSTER_SIEGE).buff, SIEGE_BUFF_NONE);
  now += ConfigMonsterSiege::round;
  EXPECT_NE(ask(MONSTER_SIEGE).buff, SIEGE_BUFF_NONE);
  now += ConfigMonsterSiege::round;
  EXPECT_EQ(ask(MONSTER_SIEGE).buff, SIEGE_BUFF_NONE) << "he has missed one";
}

TEST_F(BossEventsTest, AFallenMonsterAttacksNobody) {
  waitFor("MOWUGONGCHENG", ConfigMonsterSiege::pause + 1);
  EXPECT_EQ(ask(MONSTER_SIEGE).next, 0);
  // Read before the monster falls, because afterwards the state tells of the second round.
  const int64_t end = ask(MONSTER_SIEGE).roundEnd;
  // `dealt` is indexed by the round, from 1. Damage equal to the boss's health fells it without a
  // fight.
  realm::eventOf(player.realm, MONSTER_SIEGE).dealt.at(1) = realm::siegeBoss(1).health;
  const G2C_BOSS_EVENT state = ask(MONSTER_SIEGE);
  EXPECT_EQ(state.round, 2);
  EXPECT_EQ(state.next, end + ConfigMonsterSiege::pause);
  EXPECT_EQ(state.hp, state.maxHp);
  now += 120;
  EXPECT_EQ(ask(MONSTER_SIEGE).allDamage, state.allDamage) << "whoever lives here strikes at nobody, either";
  // Two minutes after the second monster has come, those who live here have struck again, so the
  // damage grows.
  now = state.next + 120;
  EXPECT_GT(ask(MONSTER_SIEGE).allDamage, state.allDamage);
}

TEST_F(BossEventsTest, NobodyStrikesAtAFallenMonsterWhileTheHeroIsAway) {
  waitFor("MOWUGONGCHENG", ConfigMonsterSiege::pause + 1);
  ask(MONSTER_SIEGE, BOSS_ENTER);
  ASSERT_TRUE(fights(1));
  realm::BossCourse& siege = realm::eventOf(player.realm, MONSTER_SIEGE);
  // Every monster falls at once, so nobody who lives here has anything to strike at while the hero
  // is away.
  for (int round = 1; round <= ConfigMonsterSiege::rounds; ++round)
    siege.dealt.at(size_t(round)) = realm::siegeBoss(round).health;
  now += 3 * ConfigMonsterSiege::round;
  EXPECT_EQ(ask(MONSTER_SIEGE).rank, 1) << "he comes back before its end";
  now += ConfigMonsterSiege::lasts;
  // The answer is not needed. It is the first request after the end, and `best` is read only then:
  // it must hold the hero alone, as he is the only one who fought.
  ask(MONSTER_SIEGE);
  ASSERT_EQ(siege.best.size(), 1u);
  EXPECT_EQ(siege.best.front().id, realm::heroId(*player.session));
}

TEST_F(BossEventsTest, ThoseWhoLiveHereHaveFoughtInTheLastOneThoughNoPlayerDid) {
  const auto best = [this](BossEvent event) {
    player.send(C2G_BOSS_EVENT{event, BOSS_RANKS});
    const auto ranks = player.last<G2C_BOSS_RANKS>().players;
    // An empty list becomes a rank without damage, which fails the check below, where `front` of
    // an empty list would be undefined.
    return ranks.empty() ? BossRank{} : ranks.front();
  };
  for (const BossEvent event : {MONSTER_SIEGE, SECRET_LAND}) {
    const BossRank before = best(event);
    EXPECT_GT(before.damage, 0);
    now += 7 * 86400;
    EXPECT_NE(best(event).id, before.id) << "others were the best a week later";
  }
}

TEST_F(BossEventsTest, GettingUpCostsLessInItsWeek) {
  constexpr int WEEK_BEGINS = 14;  // days after the hero
  const BossEventRules& rules = BOSS_EVENT_RULES[WORLD_BOSS];
  player.session->part<realm::Hero>().createTime = now;
  // The first pass pays the full price on the hero's first day. The second comes 15 days later,
  // one day into the cheaper week. The pets are not made strong here, since he has to be beaten
  // and wait before he can pay to get up.
  for (const int price : {rules.revive, rules.cheapRevive}) {
    ask(WORLD_BOSS, BOSS_ENTER);
    fights(1);
    const int64_t before = diamonds();
    ASSERT_GT(ask(WORLD_BOSS).waitUntil, now);
    EXPECT_EQ(ask(WORLD_BOSS, BOSS_REVIVE).waitUntil, 0);
    EXPECT_EQ(before - diamonds(), price);
    now += (WEEK_BEGINS + 1) * 86400;
  }
}

TEST_F(BossEventsTest, SellNothingToWhomeverTheyLeaveNobodyToFight) {
  const auto paysFor = [this](BossEvent event, BossAsk what) {
    // Gives him a wait that a revival could end, so a refusal has another reason than that he is
    // up already. He must have entered the event before.
    realm::joined(*player.session, event).waitUntil = now + 30;
    const int64_t before = diamonds();
    ask(event, what);
    return diamonds() < before;
  };
  const auto fallen = [this](int round) {
    realm::eventOf(player.realm, MONSTER_SIEGE).dealt.at(size_t(round)) = realm::siegeBoss(round).health;
  };
  ask(WORLD_BOSS, BOSS_ENTER);
  EXPECT_TRUE(paysFor(WORLD_BOSS, BOSS_INSPIRE));
  // He has used up his fights for the day, so neither getting up nor inspiration would help him.
  realm::joined(*player.session, WORLD_BOSS).fights = DRAGON_FIGHTS;
  for (const BossAsk what : {BOSS_REVIVE, BOSS_INSPIRE}) EXPECT_FALSE(paysFor(WORLD_BOSS, what)) << what;

  waitFor("MOWUGONGCHENG", ConfigMonsterSiege::pause + 1);
  ask(MONSTER_SIEGE, BOSS_ENTER);
  EXPECT_TRUE(paysFor(MONSTER_SIEGE, BOSS_REVIVE));
  fallen(1);
  EXPECT_FALSE(paysFor(MONSTER_SIEGE, BOSS_REVIVE)) << "he has rested before the next one comes";
  EXPECT_TRUE(paysFor(MONSTER_SIEGE, BOSS_INSPIRE));
  // From the first round to the same moment of the last one, after which no other monster comes.
  now += (ConfigMonsterSiege::rounds - 1) * ConfigMonsterSiege::round;
  EXPECT_TRUE(paysFor(MONSTER_SIEGE, BOSS_REVIVE));
  fallen(ConfigMonsterSiege::rounds);
  for (const BossAsk what : {BOSS_REVIVE, BOSS_INSPIRE}) EXPECT_FALSE(paysFor(MONSTER_SIEGE, what)) << what;

  // One minute before the end, so that the wait of 30 seconds would still be over in time.
  waitFor("SECRETLAND", opSecretLandConfig::lasts - 60);
  ask(SECRET_LAND, BOSS_ENTER);
  EXPECT_TRUE(paysFor(SECRET_LAND, BOSS_REVIVE));
  realm::Striker& self = realm::joined(*player.session, SECRET_LAND);
  // The last question is reached, and -1 sets every bit of `beaten`, so no monster is left to him.
  self.beatenIn = opSecretLandConfig::questions;
  self.beaten = -1;
  for (const BossAsk what : {BOSS_REVIVE, BOSS_INSPIRE}) EXPECT_FALSE(paysFor(SECRET_LAND, what)) << what;
}

TEST_F(BossEventsTest, AJourneyEndsNoDayOfTheDragon) {
  // Noon in UTC has the same date in all three zones: 21:00 in Tokyo, 13:00 in Berlin and 07:00 in
  // New York. Only the midnights lie elsewhere, and a shifted midnight must not count as a new
  // day.
  now = now / 86400 * 86400 + 43200;
  ask(WORLD_BOSS, BOSS_ENTER);
  realm::joined(*player.session, WORLD_BOSS).fights = 7;
  for (const char* rule : {TOKYO, BERLIN, NEW_YORK}) {
    const Zone zone(rule);
    player.realm.beat();
    EXPECT_EQ(ask(WORLD_BOSS).fights, 7) << rule;
  }
  now += 86400;
  EXPECT_EQ(ask(WORLD_BOSS).fights, 0);
}

TEST_F(BossEventsTest, AnInspirationWaitsWhileTheDeviceSleeps) {
  player.send(C2G_ENTER_GAME{});
  ask(WORLD_BOSS, BOSS_ENTER);
  player.realm.beat();
  const int64_t left = ask(WORLD_BOSS, BOSS_INSPIRE).inspireUntil - now;
  ASSERT_GT(left, 0);
  for (int night = 0; night < 2; ++night) {
    // The clock leaps eight hours between two beats. The time left has to stay the same, so
    // `inspireUntil` must move along by those eight hours.
    now += 8 * 3600;
    player.realm.beat();
    EXPECT_EQ(ask(WORLD_BOSS).inspireUntil - now, left);
  }
}

TEST_F(BossEventsTest, AnInspirationMakesStronger) {
  ask(WORLD_BOSS, BOSS_ENTER);
  const auto attack = [&] {
    EXPECT_TRUE(fights(1));
    // Ends the wait after the fight, or the second one could not begin at once.
    realm::joined(*player.session, WORLD_BOSS).waitUntil = 0;
    return player.last<G2C_FIGHT_BEGIN>().record.fighters.at(0).attack;
  };
  const auto before = attack();
  ask(WORLD_BOSS, BOSS_INSPIRE);
  EXPECT_GT(attack(), before);
}

TEST_F(BossEventsTest, TheTempleBlessesNobodyForTheSameWinAgain) {
  waitFor("SHENDIAN", 5);
  const auto enter = [&] {
    player.send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
    return player.last<G2C_LIGHT_TEMPLE>();
  };
  const auto holders = enter().holders;
  constexpr int64_t SOMEBODY_ELSE = 2'000'001;
  EXPECT_FALSE(fights(SOMEBODY_ELSE));
  makeStrong();
  EXPECT_TRUE(fights(holders.front().id));
  EXPECT_EQ(enter().blessing, opLightTemple::blessing);
  // The second win over the same holder is a real fight, yet the blessing stays at one portion and
  // does not become two.
  EXPECT_TRUE(fights(holders.front().id));
  EXPECT_EQ(enter().blessing, opLightTemple::blessing);
}

// Also while a result is open: nobody keeps his statues by looking at it.
TEST_F(BossEventsTest, WhoeverHoldsAStatueIsFoundBySomebody) {
  waitFor("SHENDIAN", 5);
  makeStrong();
  player.send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
  int attacks = 0;
  // Lives through the event second by second. The hero ends each fight but never leaves it, so its
  // result is still open when the second attack has to come. `erase` tells whether a fight began
  // and clears it for the next.
  for (int second = 0; second < opLightTemple::lasts - 10 && attacks < 2; ++second, ++now) {
    player.realm.beat();
    if (player.heard.erase(messageIdOf<G2C_FIGHT_BEGIN>)) ++attacks;
    player.send(C2G_FIGHT_FAST_END{});
  }
  EXPECT_EQ(attacks, 2);
}

}  // namespace
