// The siege of the champions as the realm plays it.

#include <gtest/gtest.h>

#include <algorithm>
#include <random>

#include "Results.h"
#include "game/net/Mail.h"
#include "game/net/WarBase.h"
#include "realm/nationWar/Siege.h"
#include "realm/nationWar/WarPets.h"
#include "realm/people/Legions.h"
#include "realm/pet/Company.h"
#include "realm/warBase/WarBases.h"
#include "tests/game/RealmPlayer.h"

namespace {

using rules = WorldChampionRules;

// Time stands still here unless a test moves now: the realm reads that member through the lambda
// set in the constructor. A test therefore orders something, moves the clock and calls siege() or
// sends a message, which lets the realm catch up with what has happened since.
struct SiegeTest : testing::Test, Player {
  SiegeTest() {
    realm.now = [this] { return now; };
    openAllFeatures(*session);
    // Pets this strong win the fights on which most tests build; the test of a lost attack lowers
    // them to 1.
    for (PetRecord& pet : pets()) pet.combateForce = 60000;
    base().soldier = 20000;
  }
  std::vector<PetRecord>& pets() { return session->part<realm::Company>().pets; }
  WarBase& base() { return realm::warBaseOf(*session); }
  realm::Siege& siege() { return realm::siege(realm); }
  SiegeWall wallAt(int x, int y) { return siege().stateOf(*siege().at(x, y)); }
  // The queue takes two neighbouring pets, so first + 1 must still be inside the company, and two
  // orders at the same time need starts at least 2 apart, as 0 and 2.
  WarOrder order(size_t first, int soldiers = 1000) {
    return {{pets()[first].entry, pets()[first + 1].entry, 0}, QI_BING, soldiers, 0, 0};
  }
  void attack(int x, int y, size_t first = 0) { send(C2G_GUOZHANCST_SET_ATTACK{order(first), x, y}); }
  int quiet() {  // a part of the outer wall that nobody else marches to
    int x = 1;
    while (wallAt(x, 2).attackCount) ++x;
    return x;
  }
  std::vector<SiegeRecord> records() {
    send(C2G_GUOZHANCST_PLAYER_RECORD{});
    return last<G2C_GUOZHANCST_PLAYER_RECORD>().records;
  }

  // The first number is a noon in UTC, as it leaves 43200 when divided by 86400, so eight hours
  // more make it 20:00.
  static constexpr int64_t START = 1'795'521'600 + 8 * 3600;  // eight in the evening
  int64_t now = START + 5;
};

TEST_F(SiegeTest, TheCastleIsOpenInTheEvening) {
  // Seconds from the opening at 20:00: preparation starts at 19:00, the game lasts until 21:59:59,
  // and the last case is 19:00 on the next day. Both sides of a border are tried, so a comparison
  // that is off by one second shows.
  const struct {
    int64_t at;
    SiegeStage stage;
  } CASES[] = {{-3601, STAGE_END}, {-3600, STAGE_PREPARE}, {0, STAGE_GAME},
               {7199, STAGE_GAME}, {7200, STAGE_END},      {86400 - 3600, STAGE_PREPARE}};
  for (const auto& [at, stage] : CASES) {
    now = START + at;
    send(C2G_GUOZHANCST_ENTER_MSG{});
    EXPECT_EQ(last<G2C_GUOZHANCST_ENTER_MSG>().stage, stage) << at;
  }
}

TEST_F(SiegeTest, IsHeldAgainThoughItWasOverWhileTheClockWasAhead) {
  // From 19:30 these hours lead to 22:30, when the siege is over, to 00:30 on the next day, and to
  // 20:30 in the middle of the next siege. The call of siege() lets the realm live through that
  // time before the clock returns.
  for (const int64_t ahead : {3, 5, 25}) {
    now = START - 1800 + ahead * 3600;
    siege();
    now = START - 1800;
    EXPECT_EQ(siege().stage(realm), STAGE_PREPARE) << ahead;
    now = START;
    EXPECT_EQ(siege().stage(realm), STAGE_GAME) << ahead;
  }
}

// Else it would be played to its end at once, and those who fight there sent home.
TEST_F(SiegeTest, StandsStillWhileTheClockIsLateForAMoment) {
  const int x = quiet();
  attack(x, 2);
  now += 60;
  realm.beat();
  const size_t before = records().size();
  ASSERT_GT(before, 0u);
  // From 20:01:05 the clock falls to 17:01:05, before the siege has even been prepared. When it
  // returns to the very same second, no time has passed for the siege, so neither a record nor a
  // closing letter may have been added.
  now -= 3 * 3600;
  realm.beat();
  EXPECT_EQ(records().size(), before);
  now += 3 * 3600;
  realm.beat();
  EXPECT_EQ(records().size(), before);
  EXPECT_EQ(letters(MAIL_SIEGE_WON).size() + letters(MAIL_SIEGE_LOST).size(), 0u);
}

TEST_F(SiegeTest, AQueueTakesAWallAndBreaksIt) {
  const int x = quiet();
  attack(x, 2);
  EXPECT_EQ(refusal(), RESULT_SIEGE_SENT);
  EXPECT_EQ(realm::warPetsOut(*session).size(), 2u);
  EXPECT_EQ(wallAt(x, 2).attackCount, 1);
  now += rules::marchOuter;
  ASSERT_EQ(wallAt(x, 2).side, SIDE_ATTACK);
  EXPECT_EQ(records().at(0).code, SiegeNews::atkwin);

  const C2G_GUOZHANCST_ATTACK_WALL hit{x, 2};
  send(hit);
  const int after = wallAt(x, 2).hp;
  EXPECT_EQ(after, rules::outerHealth - rules::hit);
  // One second before the rest is over, a hit must leave the health as it was.
  now += rules::hitEvery - 1;
  send(hit);
  EXPECT_EQ(wallAt(x, 2).hp, after);
  // The clock moves before each hit, so that none falls into the rest after the one before. A
  // hundred are more than enough only as long as outerHealth is at most about a hundred times the
  // hit.
  for (int i = 0; i < 100; ++i) now += rules::hitEvery, send(hit);
  EXPECT_EQ(wallAt(x, 2).hp, 0);
  EXPECT_TRUE(realm::warPetsOut(*session).empty());
  EXPECT_EQ(std::ranges::count(records(), SiegeNews::atkwin, &SiegeRecord::code), 2) << "a ruin is no defeat";
  const int points = siege().fighters().front().score.score;
  // This is a lower bound: the won fight, the ruin, and one point for every second hit that the
  // whole health takes.
  EXPECT_GE(points, rules::fightWon + rules::wallRuined + rules::outerHealth / rules::hit / 2);
}

TEST_F(SiegeTest, NoWallRestsAndNobodyMarchesLongerBecauseTheClockWasAhead) {
  constexpr int64_t AHEAD = 600;
  now += AHEAD;
  const int x = quiet();
  attack(x, 2);
  now += rules::marchOuter;
  const C2G_GUOZHANCST_ATTACK_WALL hit{x, 2};
  send(hit);
  const int after = wallAt(x, 2).hp;
  ASSERT_LT(after, rules::outerHealth);
  // The first wall is on the attacker's side by now, so this search finds another that still
  // stands and is held by the defenders.
  int next = 1;
  while (!wallAt(next, 2).hp || wallAt(next, 2).side != SIDE_DEFENCE) ++next;
  // Pets 0 and 1 are at the first wall; the second queue has to start at pet 2.
  attack(next, 2, 2);
  EXPECT_EQ(refusal(), RESULT_SIEGE_SENT);
  now -= AHEAD;
  waitForContests(realm, now);
  siege();
  // Both the rest after the last hit and the march were set while the clock was 600 seconds ahead.
  // If they kept those times, the hit could be refused and the hero's queue could still be on its
  // way.
  now += rules::marchInner;
  send(hit);
  EXPECT_LT(wallAt(x, 2).hp, after);
  for (const realm::Siege::March& march : siege().allMarches()) EXPECT_NE(march.queue.id, realm::heroId(*session));
}

TEST_F(SiegeTest, ALostAttackIsKnownAtHomeWithItsWounded) {
  constexpr int SOLDIERS = 1000;
  const int x = quiet();
  for (PetRecord& pet : pets()) pet.combateForce = 1;
  attack(x, 2);
  // What is read below must have been sent after this point. Nobody asks for the war base:
  // records() only makes the realm catch up, and the news of the wounded has to come along
  // unasked.
  heard.clear();
  now += rules::marchOuter;
  ASSERT_EQ(records().at(0).code, SiegeNews::atklost);
  const WarBase seen = last<G2C_WAR_BASE>().base;
  const WarJob* wounded = findBy(seen.jobs, &WarJob::work, WarWork::Heal);
  ASSERT_TRUE(wounded);
  // Of 1000 beaten soldiers 500 lie wounded; the other half is gone for good.
  EXPECT_EQ(wounded->count, SOLDIERS / 2);
  EXPECT_TRUE(realm::warPetsOut(*session).empty());
}

TEST_F(SiegeTest, ADefenderWinsBackWhatWasLost) {
  now = START - 7200;  // the last one is over
  // Server 0 is the hero's own, so he stands on the defending side in the siege that follows. This
  // is set at 18:00, before the preparation begins.
  siege().defender = 0;
  now = START + 1800;
  int x = 1;
  while (x < rules::columns && (wallAt(x, 2).side != SIDE_ATTACK || wallAt(x, 2).attackCount)) ++x;
  ASSERT_EQ(wallAt(x, 2).side, SIDE_ATTACK);
  // A garrison can't be sent to a wall that the enemy holds; the defender has to win it back with
  // an attack, as below.
  send(C2G_GUOZHANCST_SET_DEFENCE{order(0), x, 2});
  EXPECT_EQ(refusal(), RESULT_SIEGE_NOT_NOW);
  attack(x, 2);
  now += rules::marchOuter;
  EXPECT_EQ(wallAt(x, 2).side, SIDE_DEFENCE);
  send(C2G_GUOZHANCST_ATTACK_WALL{x, 2});  // nobody breaks his own walls
  EXPECT_EQ(refusal(), RESULT_SIEGE_NOT_NOW);
}

TEST_F(SiegeTest, WhoeverTakesTheCastleDefendsItNext) {
  // Of the walls that must fall in the first row, one has health for a single hit and the others
  // are ruins already, so the next hit decides the siege.
  for (int x = 1; x <= rules::falls; ++x) siege().at(x, 1)->is.hp = x == 1 ? rules::hit : 0;
  realm::Siege::Wall& last = *siege().at(1, 1);
  last.is.side = SIDE_ATTACK;
  last.holders = {{.id = realm::heroId(*session)}};
  send(C2G_GUOZHANCST_ATTACK_WALL{1, 1});
  const auto info = [&] {
    send(C2G_GUOZHANCST_ENTER_MSG{});
    // The wall named last hides the method of that name, which is why it is called through Player.
    return Player::last<G2C_GUOZHANCST_ENTER_MSG>();
  };
  EXPECT_EQ(info().stage, STAGE_END);
  EXPECT_EQ(info().getMySide(), SIDE_ATTACK) << "the walls still tell of this siege";
  EXPECT_EQ(info().defender, realm::serverName(0));
  now += 86400;
  EXPECT_EQ(info().getMySide(), SIDE_DEFENCE);
}

TEST_F(SiegeTest, ManyQueuesOfOneHeroEarnNoMoreThanOne) {
  realm::Siege::Wall& wall = *siege().at(quiet(), 2);
  wall.is.hp = rules::hit;
  wall.is.side = SIDE_ATTACK;
  // Three holders with one id stand for three queues of the same hero; the hit and the ruin must
  // count once, not three times.
  wall.holders.assign(3, {.id = realm::heroId(*session)});
  send(C2G_GUOZHANCST_PLAYER_ARMY{});
  EXPECT_EQ(last<G2C_GUOZHANCST_PLAYER_ARMY>().garrisons.size(), 3u) << "he finds all of them";
  send(C2G_GUOZHANCST_ATTACK_WALL{wall.is.x, wall.is.y});
  EXPECT_EQ(siege().fighters().front().score.score, rules::wallHit + rules::wallRuined);
}

TEST_F(SiegeTest, ManyQueuesOfOneHeroDefendAWallForOneReward) {
  const int x = quiet();
  attack(x, 2);
  now += rules::marchOuter;
  std::vector<WarQueue>& holders = siege().at(x, 2)->holders;
  ASSERT_EQ(holders.size(), 1u);
  // This has to be a copy, since the holders it is taken from are replaced in the next line.
  WarQueue foe = holders[0];
  holders.assign(3, WarQueue(foe));
  foe.id = 0;
  foe.serverId = siege().defender;
  // With one soldier and an attack of 1 the foe is sure to lose against the garrison.
  foe.fightData.attack = foe.fightData.curHP = foe.fightData.soldierCount = 1;
  siege().send(realm, x, 2, foe);
  now += rules::marchOuter;
  int held = 0, paid = 0;
  for (const SiegeRecord& each : records())
    if (each.code == SiegeNews::defwin) ++held, paid += each.score;
  // Each of the three queues gets its record of the defence, but their scores together make one
  // fightWon.
  EXPECT_EQ(std::pair(held, paid), std::pair(3, int(rules::fightWon)));
}

TEST_F(SiegeTest, TheRealmRefusesWhatTheWallsDoNotAllow) {
  const auto refused = [&](int why) { EXPECT_EQ(refusal(), why); };
  attack(1, 1);
  refused(RESULT_SIEGE_OUTER_WALL);
  attack(9, 2);
  refused(RESULT_SIEGE_NOT_NOW);
  send(C2G_GUOZHANCST_SET_DEFENCE{order(0), 2, 2});  // it is the enemy's
  refused(RESULT_SIEGE_NOT_NOW);
  attack(2, 2);
  refused(RESULT_SIEGE_SENT);
  attack(3, 2);  // with the same pets
  refused(RESULT_NATION_PETS_OUT);
  send(C2G_GUOZHANCST_ATTACK_WALL{3, 2});  // no pet of the hero's is there
  refused(RESULT_SIEGE_NOT_NOW);
  now = START - 60;
  // Other pets are sent here, so that the refusal can only come from the hour, 19:59, and not from
  // pets that are out.
  attack(5, 2, 2);
  refused(RESULT_SIEGE_SOON);
}

// Whatever the hero orders, and however long nobody looks: no soldier is made, and all who live come home.
TEST_F(SiegeTest, EverySoldierIsAccountedFor) {
  // The fixed seed gives the same orders in each run, so a failure at a certain i can be repeated.
  std::mt19937 dice(5);
  // A soldier is at home, wounded, marching or on a wall, and is counted in just one of these
  // places. Queues of other heroes are left out by their name.
  const auto soldiers = [&] {
    siege();  // what has happened until now
    int64_t all = base().soldier;
    for (const WarJob& job : base().jobs) all += job.work == WarWork::Heal ? job.count : 0;
    for (const realm::Siege::March& march : siege().allMarches())
      if (march.queue.name == "Rowan") all += march.queue.fightData.soldierCount;
    for (const realm::Siege::Wall& wall : siege().allWalls())
      for (const WarQueue& queue : wall.holders)
        if (queue.name == "Rowan") all += queue.fightData.soldierCount;
    return all;
  };
  for (int64_t before = soldiers(), i = 0; i < 2000; ++i) {
    const int x = int(1 + dice() % 8), y = int(1 + dice() % 3);
    // The start stays below the last pet because order() takes the next one, too. Zero soldiers
    // are among the orders on purpose of the range, 0 to 899.
    const WarOrder sent = order(dice() % (pets().size() - 1), int(dice() % 900));
    switch (dice() % 4) {
      case 0: send(C2G_GUOZHANCST_SET_ATTACK{sent, x, y}); break;
      case 1: send(C2G_GUOZHANCST_SET_DEFENCE{sent, x, y}); break;
      case 2: send(C2G_GUOZHANCST_ATTACK_WALL{x, y}); break;
      // Mostly less than half a minute passes, but about one time in twenty up to two and a half
      // hours, which is longer than a whole siege.
      default: now += dice() % 20 ? dice() % 30 : dice() % 9000;
    }
    if (i % 100 == 50) {  // the realm starts again
      engine::Value kept = realm.common().save();
      realm.common().load(std::move(kept));
    }
    const int64_t after = soldiers();
    // The sum may fall, as soldiers die, but a rise would mean that some were counted or sent home
    // twice.
    ASSERT_LE(after, before) << i;
    before = after;
  }
  now += 86400;
  siege();
  EXPECT_TRUE(realm::warPetsOut(*session).empty());
  EXPECT_GT(base().soldier, 0);
}

TEST_F(SiegeTest, WhoeverHasEarnedPointsGetsALetter) {
  attack(quiet(), 2);
  // The game ends 7200 seconds after the opening, so it is over now. The hero asks nothing about
  // the siege: the beat alone must finish it and write the letter.
  now += 8000;
  realm.players = {session.get()};
  realm.beat();  // the hero is elsewhere by now
  send(C2G_EMAIL_ALL{});
  const auto mails = last<G2C_EMAIL_LIST>().mails;
  const auto letter = std::ranges::find_if(
      mails, [](const MailRecord& mail) { return mail.title == MAIL_SIEGE_WON || mail.title == MAIL_SIEGE_LOST; });
  EXPECT_NE(letter, mails.end());
}

}  // namespace
