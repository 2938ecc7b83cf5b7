/*
 * Plays what a legion does together, as one of its members: the elite fight, its dungeon, the
 * defence of its troops and the legion war. LegionTest holds the clock, and the two fixtures built
 * on it move that clock in their constructors until their contest can be entered, then enter it.
 * From there the tests send messages and read the last answer, or reach into the realm's own state
 * where an outcome has to be forced. Time matters throughout: moveTo() sets the clock and beats
 * the realm once, while a bare change of now is noticed at the next message or beat.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Calendar.h"
#include "game/net/EliteFight.h"
#include "game/net/Fight.h"
#include "game/net/Legion.h"
#include "game/net/LegionCamp.h"
#include "game/net/LegionTroops.h"
#include "game/net/LegionWar.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "game/net/Map.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/fight/Fight.h"
#include "realm/legion/LegionHall.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "rules/Calendar.h"
#include "rules/Legion.h"
#include "rules/LegionCamp.h"
#include "rules/LegionTroops.h"
#include "rules/MapConfig.h"
#include "tests/game/RealmPlayer.h"

namespace {

using op = opFacitonEliteWar;

struct LegionTest : testing::Test, Player {
  LegionTest() {
    realm.now = [this] { return now; };
    session->part<realm::Hero>().name = "Rowan";
  }
  // One beat however far the jump, so whatever fell due in between has to be made up for in that
  // beat. The time may also lie in the past.
  void moveTo(int64_t time) {
    now = time;
    realm.beat();
  }
  bool hasHeard(uint16_t id) { return heard.contains(id); }

  int64_t now = 1'750'000'000;
};

// The hero is a fighter, and his first battle is prepared.
struct EliteFightTest : LegionTest {
  EliteFightTest() { takePart(); }
  // Goes forward by hours until places can be chosen, takes place 5, and enters one second after
  // that stage has ended. The choices must come before that moment. The constructor has called it
  // once already, so a second call runs on to the next contest.
  void takePart(const std::vector<int32_t>& pets = {}) {
    send(C2G_ELITE_ASK{false, ELITE_STATE});
    while (last<G2C_ELITE_STATE>().state.stage != STAGE_APPLY) {
      moveTo(now + 3600);
      send(C2G_ELITE_ASK{false, ELITE_STATE});
    }
    send(C2G_ELITE_CHOOSE{false, 5, realm::heroIdOf(session->name)});
    if (!pets.empty()) send(C2G_ELITE_PETS{false, pets});
    moveTo(last<G2C_ELITE_STATE>().state.end + 1);
    send(C2G_ELITE_ASK{false, ELITE_ENTER});
  }
  G2C_ELITE_HIMSELF himself() {
    send(C2G_ELITE_ASK{false, ELITE_HIMSELF});
    return last<G2C_ELITE_HIMSELF>();
  }
};

TEST_F(EliteFightTest, TakesNoPetTwiceAndNoneFromOutsideTheEighteen) {
  ASSERT_EQ(last<G2C_ELITE_ANSWER>().answer, ELITE_ENTERED);
  const auto pets = himself().pets;
  ASSERT_EQ(pets.size(), size_t(op::pets));
  // Of the eight entries the last two are beyond the six places. The second pets[0] is a
  // repetition and 3099 is none of his pets, so both places become 0, as the fourth was already.
  // The others keep their places and do not move up.
  send(C2G_ELITE_LINEUP{false, {pets[0], pets[0], 3099, 0, pets[1], pets[2], pets[3], pets[4]}, true});
  EXPECT_EQ(himself().lineup, (std::vector<int32_t>{pets[0], 0, 0, 0, pets[1], pets[2]}));
}

TEST_F(EliteFightTest, TheStrongestFillAnEmptyLineupWhoeverWasChosenFirst) {
  // A set, because it matters which pets are the first ones and not in what order they stand.
  const auto firstSix = [&] {
    const auto pets = himself().pets;
    return std::set(pets.begin(), pets.begin() + PET_COUNT);
  };
  const auto strongest = firstSix();
  const auto pets = himself().pets;
  // The same pets chosen backwards: if the order of choice counted, the weakest would now come
  // first.
  takePart({pets.rbegin(), pets.rend()});
  EXPECT_EQ(firstSix(), strongest);
}

TEST_F(EliteFightTest, GivesNoMoreBonusesThanCheersAndNoSpyWithoutCoins) {
  const int cheers = himself().cheers;
  // The refusal below needs fewer cheers than the bonuses asked for.
  ASSERT_LT(cheers, op::buffs);
  send(C2G_ELITE_BUFFS{false, {1, 2, 3}});
  // The choice is refused as a whole and not cut down to what his cheers would allow.
  EXPECT_EQ(himself().buffs, std::vector<int32_t>());
  // One coin short, the spy shows nothing and every enemy pet stays 0. With that coin added he
  // uncovers one, which leaves op::pets - 1 zeros.
  setMoney(session->part<realm::Bag>(), COINS, op::scoutNeedMoney - 1);
  send(C2G_ELITE_ASK{false, ELITE_SPY, 1});
  EXPECT_EQ(himself().enemy, std::vector<int32_t>(op::pets));
  session->part<realm::Bag>().earn(COINS, 1);
  send(C2G_ELITE_ASK{false, ELITE_SPY, 1});
  EXPECT_EQ(std::ranges::count(himself().enemy, 0), op::pets - 1);
}

// The hero is away: his pets fight by themselves, and no pet fights twice.
TEST_F(EliteFightTest, GoesOnWithoutTheHero) {
  send(C2G_ELITE_ASK{false, ELITE_LEAVE});
  moveTo(now + op::round);
  EXPECT_EQ(himself().used.size(), 6u);
  moveTo(now + op::round);
  const auto used = himself().used;
  // The set drops repetitions, so 12 after two battles of six means that no pet fought twice.
  EXPECT_EQ(std::set(used.begin(), used.end()).size(), 12u);
}

// For a moment its clock shows a time at which places were still free.
TEST_F(EliteFightTest, NobodyLeavesHisPlaceWhileTheClockIsLate) {
  const int64_t right = now;
  moveTo(right - 3600);
  // Hero 0 in place 5 would empty it. That the pets have fought one battle later shows that the
  // place was still his.
  send(C2G_ELITE_CHOOSE{false, 5, 0});
  moveTo(right + op::round);
  EXPECT_EQ(himself().used.size(), 6u);
}

// Everybody sees how a round ended before the next opponent comes, and has his points for each battle by then.
TEST_F(EliteFightTest, TheResultsOfARoundStayForAWhile) {
  const int64_t points = session->part<realm::Bag>().money(ELITE_POINTS);
  // All battles of the first round are over now, and the pause of op::results seconds has just
  // begun.
  moveTo(now + op::battles * op::round);
  EXPECT_EQ(last<G2C_ELITE_STATE>().state.step, NO_STEP);
  const auto duels = last<G2C_ELITE_DUELS>();
  ASSERT_EQ(duels.left.size(), size_t(op::fighters));
  // A 0 in the record would be a battle that has no outcome yet.
  for (const EliteDuelist& fighter : duels.left) EXPECT_EQ(std::ranges::count(fighter.warRecord, 0), 0) << fighter.name;
  // A lower bound: even with all battles lost he gets pointsLost for each, and a battle won may
  // bring more.
  EXPECT_GE(session->part<realm::Bag>().money(ELITE_POINTS), points + op::battles * op::pointsLost);
  moveTo(now + op::results);
  EXPECT_NE(last<G2C_ELITE_STATE>().state.step, NO_STEP);
}

TEST_F(EliteFightTest, RewardsWhoeverHasWonARoundAndLeftTheLegion) {
  auto& war = realm.common().part<realm::EliteWars>().home;
  const int legion = session->part<realm::Hero>().faction;
  // Gives all fighters of both teams the same record for the whole round, so that its outcome does
  // not hang on the battles. The legion's number was noted before he leaves, so the second call
  // still finds his old team and its new opponent.
  const auto decide = [&](int own, int other) {
    for (realm::EliteFighter& fighter : war.teamOf(realm, legion).fighters) fighter.record.assign(op::battles, own);
    for (realm::EliteFighter& fighter : war.opponentOf(realm, legion)->fighters)
      fighter.record.assign(op::battles, other);
  };
  const int64_t round = op::battles * op::round;
  decide(1, 2);
  // Whichever legion he is in, this one is another.
  send(C2G_FACTION_JOIN{legion == 3 ? 4 : 3});
  moveTo(war.start + round + op::results);
  EXPECT_TRUE(letters(MAIL_ELITE_LOST).empty());
  decide(2, 1);
  // The second jump, a week on, shows that the letter is not sent again.
  for (const int64_t later : {2 * round + op::results, 2 * round + 7 * 86400}) moveTo(war.start + later);
  ASSERT_EQ(letters(MAIL_ELITE_LOST).size(), 1u);
  EXPECT_EQ(letters(MAIL_ELITE_LOST)[0].momey.at(0).amount, 2 * 10000);
}

TEST(EliteWar, BonusesMakeOnlyTheirOwnersPetsStronger) {
  BattleRecord record;
  for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT})
    record.fighters.push_back({.side = side, .health = 1000, .attack = 1000, .defence = 1000});
  // Both fighters begin alike, so a copy of the right one also tells what the left one had.
  const BattleFighter before = record.fighters[1];
  // This choice raises attack and health. Defence has to stay as it was, and so does the fighter
  // on the other side.
  realm::EliteWar::strengthen(record, FIGHT_LEFT, {.buffs = {1, 0, 3}});
  EXPECT_GT(record.fighters[0].attack, before.attack);
  EXPECT_GT(record.fighters[0].health, before.health);
  EXPECT_EQ(record.fighters[0].defence, before.defence);
  EXPECT_EQ(record.fighters[1].attack, before.attack);
}

// The legion comes to its elite fight by itself. The hero fights there only if he is one of the five.
TEST_F(LegionTest, CallsWhoeverCouldStillFightForItOnTheLastDay) {
  auto& war = realm.common().part<realm::EliteWars>().home;
  send(C2G_ELITE_ASK{false, ELITE_STATE});
  const auto isCalledAt = [&](int64_t time) {
    moveTo(time);
    const auto calls = last<G2C_ACTIVITY_CALLS>().calls;
    return findBy(calls, &ActivityCall::index, calendarRow(op::calendar).index)->waits;
  };
  // The call begins exactly one day before the start: a minute earlier there is none. Once he has
  // signed up it is silent until the fight itself begins.
  EXPECT_FALSE(isCalledAt(war.start - realm::DAY - 60));
  EXPECT_TRUE(isCalledAt(war.start - realm::DAY));
  send(C2G_ELITE_CHOOSE{false, 5, realm::heroId(*session)});
  EXPECT_FALSE(isCalledAt(war.start - 60));
  EXPECT_TRUE(isCalledAt(war.start)) << "he fights";
}

TEST_F(LegionTest, WhoeverSignsUpWhileTheClockIsAheadIsInTheEliteFightThatIsHeld) {
  // A reference, so that war.start is read anew after each move of the clock.
  const auto& war = realm.common().part<realm::EliteWars>().home;
  send(C2G_ELITE_ASK{false, ELITE_STATE});
  const int64_t start = war.start;
  // Beyond the contest and its rest the realm has already set the next one, and it is there that
  // he signs up. When the clock is put right, the earlier start comes back and his place must have
  // come with it.
  moveTo(start + op::rest + 60);
  send(C2G_ELITE_CHOOSE{false, 2, realm::heroId(*session)});
  EXPECT_GT(war.start, start);
  moveTo(start - 3600);
  waitForContests(realm, now);
  EXPECT_EQ(war.start, start);
  send(C2G_ELITE_ASK{false, ELITE_FIGHTERS});
  const auto fighters = last<G2C_ELITE_FIGHTERS>().fighters;
  EXPECT_EQ(fighters.size(), size_t(op::fighters) - 1);
  const auto* hero = findBy(fighters, &EliteFighterRecord::id, realm::heroId(*session));
  ASSERT_TRUE(hero);
  EXPECT_EQ(hero->pos, 2);
}

TEST_F(LegionTest, GrowsAsMuchWhileNobodyLooks) {
  // Adds what the levels so far have cost to the funds in hand, so that a rise in level does not
  // look like a loss. At level 3 with 50 in hand that is legionNeeds(1) + legionNeeds(2) + 50.
  const auto raised = [&] {
    send(C2G_FACTION_INFO{});
    const auto info = last<G2C_FACTION_INFO>();
    int sum = info.funds;
    for (int level = 1; level < info.legion.level; ++level) sum += legionNeeds(level);
    return sum;
  };
  const int before = raised();
  for (int day = 0; day < 10; ++day) {
    now += 86400;
    raised();
  }
  const int afterVisits = raised();
  now += 10 * 86400;
  // Ten days with a visit on each must bring as much as ten days passed over in one jump.
  EXPECT_EQ(raised() - afterVisits, afterVisits - before);
}

TEST_F(LegionTest, TheLordOfItsDungeonSaysWhyNobodyCanFightHim) {
  constexpr int LORD = FactionPVEConfig::BOSS;
  openAllFeatures(*session);
  // Strong enough that the battles in the camps are won and only the rules can refuse one.
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 10'000'000;
  while (realm.localTime().tm_hour != opFactionPVEConfig::opensAt) now += 3600;
  const auto fight = [this](int camp) {
    // Drops an earlier refusal, so that the one read after the message belongs to this fight.
    refusal();
    send(C2G_FACTION_PVE_CREATE_FIGHT{camp});
    const int refused = refusal();
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    return refused;
  };
  EXPECT_EQ(fight(LORD), RESULT_CAMP_LORD);
  for (int camp = 1; camp <= opFactionPVEConfig::fightCount; ++camp) EXPECT_EQ(fight(camp), 0);
  now += 8 * 3600;  // the legion's other members win more stars
  for (int i = 1; i <= opFactionPVEConfig::bossFightCount; ++i) {
    EXPECT_EQ(fight(LORD), 0);
    // Right after a victory he is refused for one of two reasons. If three fights were allowed,
    // the first two would be followed by RESULT_BOSS_DOWN and the third by RESULT_CAMP_TIRED, so a
    // used up count is told before the pause.
    EXPECT_EQ(fight(LORD), i < opFactionPVEConfig::bossFightCount ? RESULT_BOSS_DOWN : RESULT_CAMP_TIRED);
    now += opFactionPVEConfig::pause + 1;
  }
}

TEST_F(LegionTest, WhoeverLooksAtTheDefenceHearsThatHisLegionHasGrownOldEnough) {
  // A reference into the legion's own book: raising it lets the legion grow without a message to
  // anybody.
  int32_t& level = realm::bookOf(realm, *realm::legionOf(*session)).level;
  level = 3;
  send(C2G_UNION_PVE{UNION_QUERY});
  EXPECT_FALSE(last<G2C_UNION_PVE_MAY_CREATE>().may);
  ++level;
  // He does not ask again. The news has to reach him from the beats alone.
  for (int second = 0; second < 5; ++second) moveTo(now + 1);
  EXPECT_TRUE(last<G2C_UNION_PVE_MAY_CREATE>().may);
}

TEST_F(LegionTest, TheDefenceOfItsTroopsIsRewardedOnceThoughABattleOutlastsIt) {
  openAllFeatures(*session);
  const auto letters = [&] {
    return std::ranges::count(last<G2C_EMAIL_LIST>().mails, MAIL_TROOPS_WON, &MailRecord::title);
  };
  const auto end = [&] {
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    moveTo(now + 1);
  };
  send(C2G_UNION_PVE{UNION_CREATE});
  moveTo(now + 1500);  // the routes are closed, and the legion strikes their lord
  send(C2G_UNION_PVE{UNION_BOSS});
  end();
  moveTo(now + opUnionPVE::rest);
  send(C2G_UNION_PVE{UNION_BOSS});
  // Without a battle under way the rest would not test one that outlasts the defence.
  ASSERT_TRUE(realm::isFighting(*session));
  // The defence ends while he is still fighting. Its letter is there before his battle is over,
  // and the end of that battle must not bring another.
  moveTo(now + 120);
  ASSERT_EQ(letters(), 1);
  end();
  EXPECT_EQ(letters(), 1);
}

// Who beats one monster and leaves has not lost the defence for that.
TEST_F(LegionTest, HoldsItsRoutesWhenNobodyElseComes) {
  openAllFeatures(*session);
  send(C2G_UNION_PVE{UNION_CREATE});
  send(C2G_UNION_PVE{UNION_ENTER, 1});
  send(C2G_MAP_MEET{1});
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  send(C2G_UNION_PVE{UNION_LEAVE});
  // No message above has moved the clock, so now is still the moment of creation, and the letter
  // must be there one second before the full time is up.
  moveTo(now + opUnionPVE::lasts - 1);
  EXPECT_EQ(letters(MAIL_TROOPS_WON).size(), 1u);
}

TEST_F(LegionTest, EachOfItsMembersStopsSoManyMonstersOnARoute) {
  openAllFeatures(*session);
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  send(C2G_UNION_PVE{UNION_CREATE});
  send(C2G_UNION_PVE{UNION_ENTER, 1});
  // One meeting more than is allowed: if kills were 5, those numbered 0 to 4 would be fought and
  // number 5 refused.
  for (int met = 0; met <= opUnionPVE::kills; ++met) {
    refusal();
    // The list is read anew each time, since the people on the route change with the fights.
    send(C2G_MAP_MEET{last<G2C_MAP_PEOPLE>().people.back().id});
    EXPECT_EQ(refusal(), met < opUnionPVE::kills ? 0 : RESULT_ROUTE_ENOUGH) << met;
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
  }
  EXPECT_EQ(last<G2C_UNION_PVE_MIX>().mykillcount, opUnionPVE::kills);
}

TEST_F(LegionTest, DefendsItselfAgainTheDayAfterItsClockWasAYearAhead) {
  openAllFeatures(*session);
  const auto begins = [this] {
    send(C2G_UNION_PVE{UNION_CREATE});
    return last<G2C_UNION_PVE_CREATE>().code == 0;
  };
  moveTo(now + 365 * realm::DAY);
  EXPECT_TRUE(begins());
  // The realm has noted a defence on a day a year ahead. Back in the present, that note must not
  // keep the legion from defending itself until then.
  now -= 365 * realm::DAY;
  realm.beat();
  moveTo(now + realm::DAY);
  EXPECT_TRUE(begins());
}

TEST_F(LegionTest, WhoeverHasDefendedItsTroopsAndLeftIsRewardedAllTheSame) {
  openAllFeatures(*session);
  send(C2G_UNION_PVE{UNION_CREATE});
  moveTo(now + 1500);
  send(C2G_UNION_PVE{UNION_BOSS});
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  // He leaves after his battle but before the defence is decided, so the letter has to find him
  // outside the legion.
  send(C2G_FACTION_JOIN{session->part<realm::Hero>().faction == 3 ? 4 : 3});
  EXPECT_TRUE(letters(MAIL_TROOPS_WON).empty());
  for (int i = 0; i < 2; ++i) moveTo(now + 3600);
  EXPECT_EQ(letters(MAIL_TROOPS_WON).size(), 1u);
}

TEST_F(LegionTest, WhoeverOnlyLosesOnItsRoutesHasDefendedItToo) {
  openAllFeatures(*session);
  // So weak that the battle is lost, which is checked below before anything is made of it.
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 1;
  send(C2G_UNION_PVE{UNION_CREATE});
  send(C2G_UNION_PVE{UNION_ENTER, 1});
  send(C2G_MAP_MEET{1});
  send(C2G_FIGHT_FAST_END{});
  ASSERT_FALSE(last<G2C_FIGHT_RESULT>().won);
  send(C2G_FIGHT_LEAVE{});
  for (int i = 0; i < 2; ++i) moveTo(now + 3600);
  // Whether the routes hold is left open here. What counts is that he gets one letter, of either
  // kind.
  EXPECT_EQ(letters(MAIL_TROOPS_WON).size() + letters(MAIL_TROOPS_LOST).size(), 1u);
}

TEST_F(LegionTest, NobodyDefendsTwoLegionsOnOneDay) {
  openAllFeatures(*session);
  // Creates the defence, waits until the lord can be struck and tells whether the battle began.
  // The creation must succeed each time, so a false comes from the battle and not from a missing
  // defence.
  const auto fights = [&] {
    send(C2G_UNION_PVE{UNION_CREATE});
    EXPECT_EQ(last<G2C_UNION_PVE_CREATE>().code, 0);
    moveTo(now + 1500);
    send(C2G_UNION_PVE{UNION_BOSS});
    const bool began = realm::isFighting(*session);
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    return began;
  };
  EXPECT_TRUE(fights());
  const int first = session->part<realm::Hero>().faction;
  // Another legion without a server of its own in its entry, and of level 4 or more, since a
  // legion of level 3 may not create a defence.
  const auto next = std::ranges::find_if(realm::legions(), [&](const auto& each) {
    return each.first != first && !each.second.server && each.second.level >= 4;
  });
  ASSERT_NE(next, realm::legions().end());
  send(C2G_FACTION_JOIN{next->first});
  EXPECT_FALSE(fights());
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_TROOPS_ELSEWHERE);
  moveTo(now + 86400);
  EXPECT_TRUE(fights());
}

TEST_F(LegionTest, TheMachineQuickensEveryMembersPetsInTheDefenceAndLeavesThemTheirMonsters) {
  constexpr int ROUTE = 1, LEVEL = 3;
  openAllFeatures(*session);
  send(C2G_UNION_PVE{UNION_CREATE});
  moveTo(now + 600);
  const auto killed = [this] {
    send(C2G_UNION_PVE{UNION_MIX, ROUTE});
    return last<G2C_UNION_PVE_MIX>().allkillcount;
  };
  const int before = killed();
  setMoney(session->part<realm::Bag>(), DIAMONDS, 10'000);
  // One promotion need not bring a level, so it is repeated until the machine has reached LEVEL.
  // The diamonds set above have to last that long.
  do send(C2G_UNION_PVE{UNION_PROMOTE});
  while (last<G2C_UNION_PVE_MACHINE>().level < LEVEL);
  // The clock has not moved since the first count, so a difference could only come from the
  // machine.
  EXPECT_EQ(killed(), before);
  // With the 600 seconds from before this makes 1500, when the lord can be struck.
  moveTo(now + 900);
  send(C2G_UNION_PVE{UNION_BOSS});
  const BattleFighter here = last<G2C_FIGHT_BEGIN>().record.fighters.at(0);
  const auto elsewhere = realm::fighterOf(*session, *session->part<realm::Company>().find(here.entry));
  // The percentage is added in whole numbers and rounded down: a speed of 125 with 10 percent more
  // would be 125 * 110 / 100 = 137.
  EXPECT_EQ(here.speed, elsewhere->speed * (100 + machineAt(LEVEL)->percent) / 100);
}

// The hero stands on the field of his legion's first battle.
struct LegionWarTest : LegionTest {
  // Goes forward by hours until the war takes applications, then straight to its start and the
  // wait after it. Only then does he enter, so the tests begin with him on the field.
  LegionWarTest() {
    send(C2G_FACTIONWAR{false, WAR_READY});
    while (last<G2C_FACTIONWAR_READY>().state.status != WAR_APPLY) {
      moveTo(now + 3600);
      send(C2G_FACTIONWAR{false, WAR_READY});
    }
    moveTo(last<G2C_FACTIONWAR_READY>().start + opLegionWar::wait);
    send(C2G_FACTIONWAR{false, WAR_ENTER});
  }
  bool isInside() { return last<G2C_FACTIONWAR_READY>().inside; }
  bool fights(int64_t id) {
    // An earlier battle's message would otherwise pass for this one.
    heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    send(C2G_MAP_MEET{id});
    return hasHeard(messageIdOf<G2C_FIGHT_BEGIN>);
  }
};

TEST_F(LegionWarTest, GettingUpIsSoldWhileThereIsABattle) {
  // Gives him 100 diamonds, lays him down by hand and tells whether getting up has cost any of
  // them.
  const auto pays = [this] {
    realm::Bag& bag = session->part<realm::Bag>();
    setMoney(bag, DIAMONDS, 100);
    realm.common().part<realm::LegionWars>().home.field.fall(realm, realm::heroId(*session));
    send(C2G_FACTIONWAR{false, WAR_REVIVE});
    return bag.money(DIAMONDS) < 100;
  };
  EXPECT_TRUE(pays());
  const int64_t left = session->part<realm::Bag>().money(DIAMONDS);
  send(C2G_FACTIONWAR{false, WAR_REVIVE});
  EXPECT_EQ(session->part<realm::Bag>().money(DIAMONDS), left) << "he stands";
  // Set without a beat, so the message itself has to notice that the battle is over.
  now = last<G2C_FACTIONWAR_READY>().state.next;
  EXPECT_FALSE(pays());
}

TEST_F(LegionWarTest, OnlyWhoMeetsAnotherLegionEarnsPoints) {
  auto& war = realm.common().part<realm::LegionWars>().home;
  for (const int64_t after : WarState::rounds(false)) {
    // The last second of a round, when its points are all in and its opponents have not changed
    // yet.
    moveTo(war.start + after + opLegionWar::round - 1);
    for (const auto& [id, legion] : realm::legions())
      EXPECT_EQ(war.scoreOf(realm, id) > 0, war.opponentOf(id) != 0) << legion.name << " after " << after;
  }
}

// The best fighter decides a tie, and nobody is told that he was beaten with as many points.
TEST_F(LegionWarTest, NoBattleEndsInATie) {
  auto& war = realm.common().part<realm::LegionWars>().home;
  const int own = session->part<realm::Hero>().faction;
  for (const bool ownBest : {true, false}) {
    const int round = ownBest ? 0 : 1, other = war.opponentOf(own);
    ASSERT_NE(other, 0);
    // Without a beat, so that the round is not decided before the points are made equal.
    // war.live() decides it further down.
    now = war.start + WarState::rounds(false)[size_t(round)] + opLegionWar::round;
    // The lead is taken out of the great one's points. If own has 5300 and other 5000, ahead is
    // 300: in the first round 5300 + 1700 equals 5000 + 2 * 1000, and in the second 5000 + 2300
    // equals 5300 + 2 * 1000.
    const int ahead = war.scoreOf(realm, own) - war.scoreOf(realm, other);
    // Three heroes join in: a great one on one side, and two lesser ones on the other.
    const auto add = [&](const std::string& name, int legion, int points) {
      // The round is part of the name, so the second round adds new heroes and does not change
      // those of the first.
      war.fighter(name + std::to_string(round), {}, legion).now = points;
    };
    add("great", ownBest ? own : other, 2000 + (ownBest ? -ahead : ahead));
    for (const std::string name : {"one", "two"}) add(name, ownBest ? other : own, 1000);
    ASSERT_EQ(war.scoreOf(realm, own), war.scoreOf(realm, other));
    war.live(realm);
    EXPECT_EQ(war.isIn(own), ownBest);
    const auto news = last<G2C_RESULT>();
    EXPECT_EQ(news.code, ownBest ? RESULT_WAR_WON : RESULT_WAR_LOST);
    // The points were equal, but the news gives the winner one more than the loser.
    EXPECT_EQ(std::stoi(news.arguments.at(1)) - std::stoi(news.arguments.at(2)), ownBest ? 1 : -1);
  }
}

// On the second day others fight than on the first.
TEST_F(LegionWarTest, WhatADayHasEndedWithStays) {
  auto& war = realm.common().part<realm::LegionWars>().home;
  const auto scores = [&] {
    std::map<std::string, int> earned;
    for (const WarScore& each : war.totals(realm, 0)) earned[each.name] = each.score;
    return earned;
  };
  // The end of the second round, the last one of the first day.
  const int64_t evening = war.start + WarState::rounds(false)[1] + opLegionWar::round;
  moveTo(evening);
  const auto then = scores();
  EXPECT_FALSE(then.empty());
  moveTo(evening + 12 * 3600);
  EXPECT_EQ(scores(), then);
}

// Whose legion was beaten looks only then how everybody has fought.
TEST_F(LegionWarTest, ItsPointsStayUntilTheNextOneBegins) {
  for (const bool global : {false, true}) {
    auto& wars = realm.common().part<realm::LegionWars>();
    auto& war = global ? wars.abroad : wars.home;
    war.live(realm);
    // The last second of the last round. One second later the war is over and war.start already
    // names the next one, but the points must stay until that start is reached.
    moveTo(war.start + WarState::rounds(global).back() + opLegionWar::round - 1);
    const auto best = [&] { return war.totals(realm, 0).at(0).score; };
    const int then = best();
    moveTo(now + 1);
    EXPECT_GT(war.start, now) << "it is over";
    EXPECT_EQ(best(), then);
    moveTo(war.start);
    EXPECT_TRUE(war.totals(realm, 0).empty());
  }
}

TEST_F(LegionWarTest, OnlyEnemiesOnTheFieldCanBeFought) {
  ASSERT_TRUE(isInside());
  const auto people = last<G2C_MAP_PEOPLE>().people;
  // Whoever has a level and does not wait is on his side, and whoever has one and waits is an
  // enemy. People without a level are passed over.
  const auto friendly = std::ranges::find_if(people, [](const MapPerson& who) { return who.level && !who.waits; });
  const auto enemy = std::ranges::find_if(people, [](const MapPerson& who) { return who.level && who.waits; });
  ASSERT_NE(friendly, people.end());
  ASSERT_NE(enemy, people.end());
  EXPECT_FALSE(fights(friendly->id));
  // He cannot meet himself either.
  EXPECT_FALSE(fights(realm::heroIdOf(session->name)));
  EXPECT_TRUE(fights(enemy->id));
}

TEST_F(LegionWarTest, WhoeverHasFoughtForOneLegionDoesNotGoOnForAnother) {
  // Strong enough to win, so that he has truly fought for his first legion.
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  const auto people = last<G2C_MAP_PEOPLE>().people;
  const auto enemy = std::ranges::find_if(people, [](const MapPerson& who) { return who.level && who.waits; });
  ASSERT_NE(enemy, people.end());
  ASSERT_TRUE(fights(enemy->id));
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  // He goes over to the very legion that he has just fought, which is on the same field. The next
  // beat must take him off it, and entering again is refused.
  send(C2G_FACTION_JOIN{last<G2C_FACTIONWAR_READY>().otherLegionInfo.id});
  moveTo(now + 1);
  EXPECT_FALSE(isInside());
  send(C2G_FACTIONWAR{false, WAR_ENTER});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_OTHER_LEGION);
}

TEST_F(LegionWarTest, EndsForWhoeverLeavesItsMapOrHisLegion) {
  // Legion 0 is none: he leaves his own without joining another, and the next beat brings him back
  // to the town.
  send(C2G_FACTION_JOIN{0});
  moveTo(now + 1);
  EXPECT_FALSE(isInside());
  EXPECT_EQ(last<G2C_MAP_ENTER>().mapId, MapConfig::TOWN);
}

}  // namespace
