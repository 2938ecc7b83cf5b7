/*
 * Plays the weekly tournaments through the messages of a player and the state that his realm
 * keeps. The tests set the clock by hand: they sign up before entries close, leap to some moment,
 * and look again. A leap alone changes nothing; the realm catches up when tournamentOf(), a
 * message or a beat makes it look at the clock, which is why some tests call tournament() and drop
 * the result. Several tests write the pets' strength or reload the stored state directly, and then
 * the order matters: what is changed before the realm catches up counts differently from what is
 * changed after.
 */
#include <gtest/gtest.h>

#include <set>

#include "game/net/Calendar.h"
#include "game/net/Fight.h"
#include "game/net/FogForest.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "game/net/NpcShop.h"
#include "game/net/Warfare.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/warfare/Tournament.h"
#include "rules/Calendar.h"
#include "rules/SellItemConfig.h"
#include "rules/Tables.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t WEEK = 7 * 86400;

struct WarfareTest : testing::Test {
  WarfareTest() {
    // The realm asks this function for the time, so a test moves its clock just by assigning now.
    player.realm.now = [this] { return now; };
    setMoney(bag(), COINS, 1'000'000);
    player.session->part<realm::Hero>().name = "Rowan";
    // Sign-up stays open for another 60 seconds at this moment, as it closes ConfigWuDou::closing
    // seconds before the beginning.
    now = tournament().begins() + WEEK - ConfigWuDou::closing - 60;
  }
  realm::Tournament& tournament() { return realm::tournamentOf(player.realm, WARFARE_SOLO); }
  realm::Bag& bag() { return player.session->part<realm::Bag>(); }
  // The request also makes the realm catch up with the clock, so tests call this for that effect
  // too.
  G2C_WUDOU_DETAIL detail() {
    player.send(C2G_WUDOU_QUERY_DETAIL{});
    return player.last<G2C_WUDOU_DETAIL>();
  }
  // Of each pet in his lineup; the others, who come when those have fallen, are weaker.
  static void give(Visitor& hero, int force) {
    const std::vector<int32_t> lineup = hero.session->part<realm::Lineups>().of(BattleQueueType::Campaign).pets;
    // With a force of 13,000, a pet outside the lineup gets 4,333.
    for (PetRecord& pet : hero.session->part<realm::Company>().pets)
      pet.combateForce = contains(lineup, pet.entry) ? force : force / 3;
    hero.there.beat();
  }

  int64_t now = 1'700'000'000;
  Player player;
};

TEST_F(WarfareTest, OneIsLeftOfAllAndEachFightCounts) {
  player.send(C2G_WUDOU_APPLY{});
  ASSERT_TRUE(detail().isApply);
  // The fixture left 60 seconds until entries close, so this is 10 seconds too late.
  now += 70;
  // With isApply set, the same message withdraws instead of signing up.
  player.send(C2G_WUDOU_APPLY{.isApply = 1});
  EXPECT_TRUE(detail().isApply) << "it is too late to withdraw";
  now = tournament().begins() + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
  EXPECT_EQ(detail().state.stage, JIESHU);
  const auto& last = tournament().last();
  EXPECT_EQ(last.ranks.size(), 64u);
  // A set drops duplicates, so its full size shows that nobody holds two ranks.
  EXPECT_EQ(std::set(last.ranks.begin(), last.ranks.end()).size(), 64u);
  std::map<int64_t, int> lost;
  for (const auto& fight : last.fights) {
    const int64_t loser = fight.firstWon ? fight.second : fight.first;
    // Fights with a game number are left out: they belong to matches of several games, where the
    // winner may have lost one.
    if (!fight.game) EXPECT_EQ(++lost[loser], 1) << "whoever loses is out";
  }
  EXPECT_GT(bag().money(WUDOU_POINTS), 0);
}

TEST_F(WarfareTest, IsPlayedInItsTimeThoughTheClockWasAhead) {
  player.send(C2G_WUDOU_APPLY{});
  const int64_t before = now, first = tournament().begins() + ConfigWuDou::game;
  now = first;
  // The comma runs detail() first and drops its answer, so the fights are counted after the realm
  // has caught up.
  const size_t games = (detail(), tournament().fights().size());
  ASSERT_GT(games, 0u);
  now = before;
  // With the clock set back, the fights that were played too early must go, while the entry stays.
  // The same moment reached again then brings the same number of fights.
  waitForContests(player.realm, now);
  EXPECT_TRUE(detail().isApply);
  EXPECT_TRUE(tournament().fights().empty());
  now = first;
  detail();
  EXPECT_EQ(tournament().fights().size(), games);
}

// Whoever has signed up still is, and a bet on what is drawn anew is given back.
TEST_F(WarfareTest, IsHeldAgainThoughItWasOverWhileTheClockWasAhead) {
  player.send(C2G_WUDOU_APPLY{});
  const int64_t start = tournament().begins();
  size_t betsBack = 0;
  for (const int64_t ahead : {1, 2, 5}) {
    SCOPED_TRACE(ahead);
    now = start - 60;
    player.send(C2G_WUDOU_BET_PLAYER{tournament().favourites(player.realm).at(0)});
    now = start + 1;
    player.realm.beat();
    EXPECT_EQ(player.refusal(), RESULT_WARFARE_BEGINS) << "each time anew";
    // Counted from half an hour before the start, the clock is 1, 2 or 5 hours ahead, which is 30,
    // 90 or 270 minutes after the start.
    now = start - 1800 + ahead * 3600;
    detail();
    now = start - 1800;
    waitForContests(player.realm, now);
    EXPECT_TRUE(detail().isApply);
    EXPECT_EQ(detail().start, start);
    // One more letter in each round: the bet is neither kept nor given back twice.
    EXPECT_EQ(player.letters(MAIL_BET_BACK).size(), ++betsBack);
  }
  // The rounds above may have left letters about endings that did not count, so only the
  // difference is checked: the real ending brings exactly one.
  const size_t before = player.letters(MAIL_WARFARE_LOST).size() + player.letters(MAIL_WARFARE_WON).size();
  now = start + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
  detail();
  EXPECT_EQ(player.letters(MAIL_WARFARE_LOST).size() + player.letters(MAIL_WARFARE_WON).size(), before + 1);
}

TEST_F(WarfareTest, WhoeverSignsUpWhileTheClockIsAheadIsInTheNextOneThatIsHeld) {
  const int64_t start = tournament().begins();
  // Four hours after the start this one is over, so the entry goes to the next week. Once the
  // clock is right again, the tournament of this week is still to come, and the entry must move to
  // it.
  now = start + 4 * 3600;
  player.send(C2G_WUDOU_APPLY{});
  EXPECT_TRUE(detail().isApply);
  EXPECT_EQ(detail().start, start + WEEK);
  now = start - 3600;
  waitForContests(player.realm, now);
  EXPECT_TRUE(detail().isApply);
  EXPECT_EQ(detail().start, start);
}

TEST_F(WarfareTest, TheCalendarCallsOnlyWhoeverMaySignUp) {
  const CalendarRow& row = calendarRow(ConfigWuDou::calendar);
  for (const bool isOldEnough : {false, true}) {
    // The bool is taken off as a number: one level below the limit when he is too young, exactly
    // the limit when he is old enough.
    player.session->part<realm::Hero>().level = ConfigWuDou::limitLevel - !isOldEnough;
    player.send(C2G_ACTIVITY_TIME_INFO{{row.index}});
    const auto calls = player.last<G2C_ACTIVITY_CALLS>().calls;
    EXPECT_EQ(findBy(calls, &ActivityCall::index, row.index)->waits, isOldEnough);
  }
}

TEST_F(WarfareTest, MoreThanHaveRoomDoNotKeepItFromItsEnd) {
  // Fills every place with strangers, so that the player's own request must be refused.
  for (int64_t other = realm::FIRST_STRANGER; !tournament().isFull(); ++other) tournament().apply({.members = {other}});
  player.send(C2G_WUDOU_APPLY{});
  EXPECT_FALSE(detail().isApply);
  // Goes to the tournament directly, past the check that has just refused the message, so there is
  // now one more than has room.
  tournament().apply({.members = {realm::heroId(*player.session)}});  // as whoever is invited
  now = tournament().begins() + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
  EXPECT_EQ(tournament().last().ranks.size(), 64u);
}

TEST_F(WarfareTest, BetsShareWhatWasStakedAndNobodyGrowsRichByTheFavourite) {
  int64_t staked = 0, won = 0;
  for (int week = 0; week < 120; ++week) {
    now = tournament().begins() - 60;
    const auto favourites = tournament().favourites(player.realm);
    // There is enough for two bets, so the second one is refused by the rule and not for want of
    // coins.
    setMoney(bag(), COINS, 2 * ConfigWuDou::stake);
    player.send(C2G_WUDOU_BET_PLAYER{favourites[0]});
    player.send(C2G_WUDOU_BET_PLAYER{favourites[1]});
    EXPECT_EQ(bag().money(COINS), ConfigWuDou::stake) << "one bet is enough";
    // Read before the clock moves on, because afterwards tournament() speaks of the next one, with
    // other favourites and bets.
    const int64_t share = tournament().share(player.realm, favourites[0]);
    staked += ConfigWuDou::stake;
    for (const int64_t side : favourites)
      EXPECT_LE(tournament().share(player.realm, side), 5 * ConfigWuDou::stake) << "a friend would lose for that";
    // The 60 seconds lead to the beginning, and the rest to the end of the last game.
    now += 60 + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
    if (tournament().last().ranks.at(0) == favourites[0]) won += share;
    // Passes the rest after the games, so that the next round of the loop finds a new tournament
    // ahead.
    now += ConfigWuDou::rest + 10;
  }
  EXPECT_GT(won, 0);
  EXPECT_LT(won, staked * 2) << "in 2400 weeks he gets back what he has staked, in so few the rest is luck";
}

TEST_F(WarfareTest, ABetOnTheStrongestHeroBringsNoMoreThanOneOnTheFavourite) {
  player.session->part<realm::Hero>().level = 70;
  for (PetRecord& pet : player.session->part<realm::Company>().pets) pet.combateForce = 13'000;
  player.send(C2G_WUDOU_APPLY{});
  now = tournament().begins() - 60;
  const int64_t self = realm::heroId(*player.session), favourite = tournament().favourites(player.realm).front();
  // He is stronger than the favourite and yet not named as one; otherwise the comparison below
  // would compare a share with itself.
  ASSERT_NE(favourite, self);
  EXPECT_EQ(tournament().share(player.realm, self), tournament().share(player.realm, favourite));
}

// However late its only player looks at it again, and also when his realm was younger then.
TEST_F(WarfareTest, WhoeverWasInTheTournamentIsInvitedToOneOfAllServers) {
  constexpr int64_t GAMES = gamesOf(WARFARE_SOLO) * ConfigWuDou::game, DAY = 86400;
  player.send(C2G_WUDOU_APPLY{});
  const int64_t home = tournament().begins(), signedUp = now;
  // Kept right after signing up, so that each case starts from the same state in a realm of its
  // own.
  const engine::Value before = toValue(player.realm.common().part<realm::Tournaments>());
  // The moments, counted from the beginning, at which somebody looks: at the end, there and again
  // eight days later, only after nine days, or not at all before the daily looks below.
  for (const auto& looks : std::vector<std::vector<int64_t>>{{GAMES}, {GAMES, GAMES + 8 * DAY}, {9 * DAY}, {}}) {
    SCOPED_TRACE(looks.size());
    Player later;
    later.realm.now = [this] { return now; };
    // All cases share this clock, and the one before has moved it weeks ahead.
    now = signedUp;
    auto& all = later.realm.common().part<realm::Tournaments>();
    fromValue(before, all);
    for (const int64_t since : looks) {
      now = home + since;
      realm::tournamentOf(later.realm, WARFARE_SOLO);
      engine::Value stored = toValue(all);
      engine::Value::Names& past = stored.names()["solo"].names()["past"].names();
      // Takes the mark out of the stored record, but only where it is set, so the invitation has
      // to come about without it.
      if (past.at("invites") == engine::Value(true)) past.erase("invites");
      // Assigning {} empties the part first. Whatever the stored names lack then has its default
      // instead of the value from before.
      fromValue(stored, all = {});
    }
    for (int day = 0; day < 21; ++day, now += DAY)
      for (const WarfareKind kind : {WARFARE_SOLO, WARFARE_GLOBAL}) realm::tournamentOf(later.realm, kind);
    // One letter for the tournament at home and one for that of all servers, in whichever of them
    // he won or lost.
    EXPECT_EQ(later.letters(MAIL_WARFARE_WON).size() + later.letters(MAIL_WARFARE_LOST).size(), 2u);
  }
}

TEST_F(WarfareTest, NobodyHidesHisStrengthFromThoseWhoBet) {
  player.send(C2G_WUDOU_APPLY{});
  const int64_t self = realm::heroId(*player.session), open = tournament().force(player.realm, self);
  // Empties all six places of the lineup, which must not make him look weaker to those who bet.
  player.session->part<realm::Lineups>().of(BattleQueueType::Campaign).pets.assign(6, 0);
  EXPECT_EQ(tournament().force(player.realm, self), open);

  const auto wear = [this](int times) {
    for (PetRecord& pet : player.session->part<realm::Company>().pets) pet.combateForce = 5'000 * times;
  };
  wear(1);
  now = tournament().begins() - 60;
  // Lets the realm catch up to this moment, so that his pets grow only afterwards.
  tournament();
  wear(3);
  // The test holds both ways: a bet on himself, whose pets are now three times as strong, brings
  // less than two stakes, and a bet on another favourite at least two.
  for (const int64_t side : tournament().favourites(player.realm))
    EXPECT_EQ(tournament().share(player.realm, side) >= 2 * ConfigWuDou::stake, side != self) << side;
}

// Neither the next match nor next week's tournament begins with the pets that stood in.
TEST_F(WarfareTest, WhoeverStandsInForTheFallenLeavesWhenTheyHaveHealed) {
  player.send(C2G_WUDOU_APPLY{});
  now = tournament().begins() + 1;
  player.send(C2G_WUDOU_GET_PREPARE{});
  // A reference, so it shows each later change, while before is a copy to compare it with.
  const realm::Lineups::Mode& lineup = player.session->part<realm::Lineups>().of(BattleQueueType::Common);
  const std::vector<int32_t> before = lineup.pets;
  const int32_t fallen = before.front();
  // The last number is the wounds, and 100 of them mean that the pet has fallen.
  tournament().entryOf(realm::heroId(*player.session))->wounds = {{fallen, 0, 100}};
  // Places are counted from 1. The fallen pet is not accepted, so place 1 stays empty, and pet 108
  // comes to the second.
  player.send(C2G_WUDOU_SET_READY{{{1, fallen}, {2, 108}}});
  EXPECT_EQ(lineup.pets, (std::vector<int32_t>{0, 108, 0, 0, 0, 0}));
  now += ConfigWuDou::game;
  tournament();
  EXPECT_EQ(lineup.pets, before);
  EXPECT_TRUE(lineup.lent) << "it follows the campaign's again";
}

TEST_F(WarfareTest, WhoeverHasLostAllOfHisLineupComesWithOthersThoughHeChoosesNone) {
  player.send(C2G_WUDOU_APPLY{});
  now = tournament().begins() + 1;
  player.send(C2G_WUDOU_GET_PREPARE{});
  const int64_t self = realm::heroId(*player.session);
  // Musters anew at each call, so wounds added in between show in the next answer. The loop below
  // runs over its own copy and may add wounds meanwhile.
  const auto fighters = [&] { return tournament().muster(player.realm, self, self).fighters; };
  std::set<int32_t> fallen;
  for (const BattleFighter& fighter : fighters()) {
    fallen.insert(fighter.entry);
    tournament().entryOf(self)->wounds.push_back({fighter.entry, 0, 100});
  }
  EXPECT_FALSE(fighters().empty());
  for (const BattleFighter& fighter : fighters()) EXPECT_FALSE(fallen.contains(fighter.entry)) << fighter.entry;
  const int32_t hurt = fighters().front().entry;  // in the second game, before the third
  // Wounds of 30 are not enough to fall, so this pet keeps its place and brings them along, though
  // it only stood in for others.
  tournament().entryOf(self)->wounds.push_back({hurt, 70, 30});
  EXPECT_EQ(fighters().front().entry, hurt);
  EXPECT_EQ(fighters().front().wounds, 30);
}

// Whoever has won the first of three games begins the second one with what is left of his pets, and whoever has lost it
// with weaker ones, whether somebody plays him or not.
TEST_F(WarfareTest, WoundsStayUntilTheNextGame) {
  player.send(C2G_WUDOU_APPLY{});
  player.session->part<realm::Company>().pets.front().combateForce *= 5;  // he comes that far
  // Rounds are numbered downwards to the final, so this is how many are played before the last
  // eight meet, one game each.
  constexpr int SINGLE = firstRoundOf(WARFARE_SOLO) - MATCH4;
  // One second into the second game of the first match that has several: the single rounds and one
  // game are over.
  now = tournament().begins() + (SINGLE + 1) * ConfigWuDou::game + 1;
  int sides = 0;
  for (const int64_t side : tournament().sides(player.realm)) {
    const realm::Tournament::Match* match = tournament().matchOf(side);
    if (!match) continue;
    ++sides;
    const BattleRecord own = tournament().muster(player.realm, side, side);
    const auto isHurt = [](const BattleFighter& pet) { return pet.wounds > 0; };
    // The winner's side shows its losses either as fewer than six pets or as wounds on those who
    // are left.
    if ((match->first == side ? match->won : match->lost) > 0)
      EXPECT_TRUE(own.fighters.size() < 6 || std::ranges::any_of(own.fighters, isHurt)) << side;
    else if (side != realm::heroId(*player.session))
      EXPECT_LT(own.left.power, tournament().force(player.realm, side) / 2) << side;
  }
  // Four matches of two, so the checks above have really run for each side and were not skipped
  // for want of a match.
  EXPECT_EQ(sides, 8);
}

// However strong he is, and the more often the stronger.
TEST_F(WarfareTest, AHeroWinsSomeOfHisMatchesAgainstVeteransAndLosesOthers) {
  constexpr int WEEKS = 40;
  const int64_t self = realm::heroId(*player.session);
  const auto wins = [&](int force) {  // per cent of the matches among the last eight
    give(player, force);
    int won = 0, all = 0;
    for (int week = 0; week < WEEKS; ++week) {
      player.send(C2G_WUDOU_APPLY{});
      now = tournament().begins() + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
      // For each round the games won less those lost: a match won by 2 to 1 leaves 1, and one lost
      // by 1 to 2 leaves -1, so the sign tells who won.
      std::map<int, int> games;
      for (const auto& fight : tournament().last().fights)
        if (fight.round <= MATCH4 && (fight.first == self || fight.second == self))
          games[fight.round] += (fight.first == self) == fight.firstWon ? 1 : -1;
      for (const auto& [round, more] : games) won += more > 0, ++all;
      now += ConfigWuDou::rest + 10;
    }
    // Weeks in which he did not get as far as the last eight add nothing, and if none did, there
    // is nothing to divide by.
    return all ? 100 * won / all : 0;
  };
  player.session->part<realm::Hero>().level = 70;
  const int usual = wins(13'000), twice = wins(26'000);
  EXPECT_GT(usual, 40);
  EXPECT_LT(usual, 80);
  // The numbers are per cent, so twice the strength has to bring more than ten points.
  EXPECT_GT(twice, usual + 10);
}

// Nor are veterans too strong for those friends.
TEST_F(WarfareTest, NobodyWinsEachWeekBecauseWeakerFriendsTakePart) {
  constexpr int FRIENDS = 8, WEEKS = 20;
  player.session->part<realm::Hero>().level = 70;
  give(player, 13'000);
  std::vector<std::unique_ptr<Visitor>> friends;
  for (int i = 0; i < FRIENDS; ++i) {
    friends.push_back(std::make_unique<Visitor>(player.realm));
    friends.back()->playSample("friend" + std::to_string(i));
    friends.back()->session->part<realm::Hero>().level = 70;
  }
  // Strangers are numbered in one row, and the veterans are those from VETERANS onwards.
  const auto isVeteran = [](int64_t side) {
    return realm::isStranger(side) && side >= realm::FIRST_STRANGER + realm::VETERANS;
  };
  // Against his own 13,000, the friends are first far weaker and then nearly as strong.
  for (const int force : {3'000, 11'500}) {
    SCOPED_TRACE(force);
    for (const auto& each : friends) give(*each, force);
    int won = 0, veteransBeaten = 0;
    for (int week = 0; week < WEEKS; ++week) {
      player.send(C2G_WUDOU_APPLY{});
      for (const auto& each : friends) each->send(C2G_WUDOU_APPLY{});
      now = tournament().begins() + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
      won += tournament().last().ranks.at(0) == realm::heroId(*player.session);
      // Counts single fights, not matches, over the whole tournament.
      for (const auto& fight : tournament().last().fights) {
        const auto [winner, loser] =
            fight.firstWon ? std::pair(fight.first, fight.second) : std::pair(fight.second, fight.first);
        veteransBeaten += isVeteran(loser) && !realm::livesHere(winner) && winner != realm::heroId(*player.session);
      }
      now += ConfigWuDou::rest + 10;
    }
    EXPECT_GT(won, 0);
    // Fewer than 15 of the 20 weeks, while the check before it wants at least one.
    EXPECT_LT(won, WEEKS * 3 / 4);
    EXPECT_GT(veteransBeaten, WEEKS);
  }
}

TEST_F(WarfareTest, VeteransAreAsStrongInItsReportsAsTheyWere) {
  player.send(C2G_WUDOU_APPLY{});
  // Raised after signing up but before the draw is read, so the veterans are measured beside a
  // hero who has grown.
  for (PetRecord& pet : player.session->part<realm::Company>().pets) pet.combateForce = 30'000;
  now = tournament().begins() - 60;
  std::map<int64_t, int64_t> forces;
  for (const int64_t side : tournament().sides(player.realm)) forces[side] = tournament().force(player.realm, side);
  now = tournament().begins() + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
  // By now the tournament is over, and true asks for the strength that belongs to its report,
  // which must equal what was shown before it began.
  for (const auto& [side, force] : forces) EXPECT_EQ(tournament().force(player.realm, side, true), force) << side;
}

// Whoever leads it.
TEST_F(WarfareTest, VeteransAreAMatchForTheStrongestTeam) {
  const auto team = [](auto... numbers) {
    return realm::Tournament::Entry{.members = {realm::FIRST_STRANGER + numbers...}};
  };
  // Level alone decides here, so the two teams below mix strangers who differ clearly.
  const auto isStrong = [](int number) { return realm::stranger(number).level > 55; };
  std::vector<int> strong, weak;
  for (int number = 1; strong.size() < 3 || weak.size() < 3; ++number)
    (isStrong(number) ? strong : weak).push_back(number);
  realm::Tournament& teams = realm::tournamentOf(player.realm, WARFARE_TEAM);
  now = teams.begins() - ConfigWuDou::closing - 60;
  // The first member leads, and the team's strength is asked for under his number. Here a weak one
  // leads two strong ones, and in the other team it is the reverse, so a measure that looked only
  // at the leader would take the wrong team for the strongest.
  teams.apply(team(weak[0], strong[0], strong[1]));
  teams.apply(team(strong[2], weak[1], weak[2]));
  now = teams.begins() - 60;
  int64_t best = 0;
  for (const int64_t side : realm::tournamentOf(player.realm, WARFARE_TEAM).sides(player.realm))
    if (side >= realm::FIRST_STRANGER + realm::VETERANS) best = std::max(best, teams.force(player.realm, side));
  EXPECT_GT(best, teams.force(player.realm, realm::FIRST_STRANGER + weak[0]));
}

// Its veterans are no match for heroes who have grown, and those who live here come whole to each game.
TEST_F(WarfareTest, WhatAnEarlierVersionHasDrawnEndsAsItBegan) {
  player.send(C2G_WUDOU_APPLY{});
  for (PetRecord& pet : player.session->part<realm::Company>().pets) pet.combateForce = 30'000;
  now = tournament().begins() - 60;
  tournament();
  engine::Value stored = toValue(player.realm.common().part<realm::Tournaments>());
  // Without this entry the stored state says nothing about how strong its veterans are, and
  // loading it must fall back on each stranger's own force.
  stored.names()["solo"].names().erase("veterans");
  fromValue(stored, player.realm.common().part<realm::Tournaments>() = {});
  const int64_t first = tournament().sides(player.realm)[1];
  // Once before the beginning and once five games later, because his strength must not change
  // while the tournament runs.
  for (const int games : {0, 5}) {
    now += games * ConfigWuDou::game;
    const int32_t own = realm::stranger(int(first - realm::FIRST_STRANGER)).combateForce;
    EXPECT_EQ(tournament().force(player.realm, first), own);
    EXPECT_NEAR(tournament().muster(player.realm, first, first).left.power, own, 6);
  }
}

// People have bet on them. Since then some are stronger, and others weaker.
TEST_F(WarfareTest, VeteransWhomAnEarlierVersionHasDrawnStayAsStrongAsTheyWere) {
  player.session->part<realm::Hero>().level = 70;
  give(player, 13'000);
  player.send(C2G_WUDOU_APPLY{});
  now = tournament().begins() - 60;
  const int64_t self = realm::heroId(*player.session);
  // A set, because only the different values matter, and it is sorted, so its first and last are
  // the weakest and the strongest.
  const auto forces = [&] {  // in per cent of the hero's
    std::set<int64_t> all;
    for (const int64_t side : tournament().sides(player.realm))
      if (side >= realm::FIRST_STRANGER + realm::VETERANS && realm::isStranger(side))
        all.insert(100 * tournament().force(player.realm, side) / tournament().force(player.realm, self));
    return all;
  };
  // Stores the tournaments, lets the caller change the names in the solo one, and loads them into
  // an empty part.
  const auto load = [&](const std::function<void(engine::Value::Names&)>& change) {
    engine::Value stored = toValue(player.realm.common().part<realm::Tournaments>());
    change(stored.names()["solo"].names());
    fromValue(stored, player.realm.common().part<realm::Tournaments>() = {});
  };
  const std::set<int64_t> drawn = forces();
  // Storing and loading with no change must leave everyone as strong as before; only then does the
  // difference further down come from the erased name.
  load([](auto&) {});
  EXPECT_EQ(forces(), drawn);
  load([](auto& solo) { solo.erase("isOfNow"); });
  EXPECT_NE(forces(), drawn);
  EXPECT_GE(*forces().begin(), 84);
  EXPECT_LE(*forces().rbegin(), 115);
}

TEST_F(WarfareTest, WhoeverWaitsForHisMatchesIsNowhereElse) {
  openAllFeatures(*player.session);
  player.send(C2G_WUDOU_APPLY{});
  now = tournament().begins() + 1;
  // By asking for this he takes his place among those who wait, and that is what shuts the forest
  // to him.
  player.send(C2G_WUDOU_GET_PREPARE{});
  player.send(C2G_FOG_FOREST_ENTER{true});
  EXPECT_EQ(player.last<G2C_RESULT>().code, RESULT_WAR_ELSEWHERE);
}

TEST_F(WarfareTest, WhoeverComesWhenAGameHasBegunKnowsWhenTheNextOneDoes) {
  player.send(C2G_WUDOU_APPLY{});
  const int64_t start = tournament().begins(), first = start + ConfigWuDou::prepare;
  // During the time to prepare, the next game is the first one. Forty seconds into it, the next is
  // a whole game later. Despite its name, leftTime holds the moment itself and not the seconds
  // until then.
  for (const auto& [comes, begins] : {std::pair(start + 1, first), {first + 40, first + ConfigWuDou::game}}) {
    now = comes;
    player.send(C2G_WUDOU_GET_PREPARE{});
    EXPECT_EQ(player.last<G2C_WUDOU_PREPARE>().leftTime, begins);
  }
}

TEST_F(WarfareTest, NobodyGetsAnotherGameByHoldingHisUp) {
  // Puts him among those who are present, since the beats below have to open his fight and end it.
  player.realm.players.insert(player.session.get());
  player.send(C2G_WUDOU_APPLY{});
  now = tournament().begins() + 1;
  player.send(C2G_WUDOU_GET_PREPARE{});
  // One beat for each second of a whole game, in which he does nothing in his fight.
  for (int i = 0; i < ConfigWuDou::game; ++i, ++now) player.realm.beat();
  ASSERT_TRUE(player.heard.contains(messageIdOf<G2C_FIGHT_BEGIN>));
  const int video = player.last<G2C_FIGHT_RESULT>().videoId;
  EXPECT_GT(video, 0) << "it ended with its game";
  const auto& fights = tournament().fights();
  const int64_t self = realm::heroId(*player.session);
  const auto own = std::ranges::find_if(fights, [self](const auto& f) { return f.first == self || f.second == self; });
  ASSERT_NE(own, fights.end());
  // What he was told must agree with what the tournament has recorded, or he would go on with
  // another result than he saw.
  EXPECT_EQ((own->first == self) == own->firstWon, player.last<G2C_FIGHT_RESULT>().won);
}

TEST_F(WarfareTest, WhatIsSoldByTheWeekComesAgainOnMonday) {
  constexpr int STAR_STONES = 2506;
  const SellItemConfig& row =
      *findBy(tableRows<SellItemConfig>("Deal/SellItemConfig.csv"), &SellItemConfig::Id, STAR_STONES);
  // With a limit of 1 the first purchase below would be one of nothing.
  ASSERT_GT(row.weekLimit, 1);
  setMoney(bag(), WUDOUTEAM_POINTS, 1'000'000);
  const auto buys = [&](int count) {
    const int64_t before = bag().money(WUDOUTEAM_POINTS);
    player.send(C2G_NPC_ITEM_BUY{.sellId = row.sellId, .Id = row.Id, .count = count});
    // Judges by the points: a purchase that is refused takes none, so the sum does not match.
    return bag().money(WUDOUTEAM_POINTS) == before - row.price * count;
  };
  constexpr int DAY = 86400, MONDAY = 1;
  while (player.realm.localTime().tm_wday != MONDAY) now += DAY;
  EXPECT_TRUE(buys(row.weekLimit - 1));
  // On Tuesday one piece is left of the week's limit. Two are refused as a whole, and one is still
  // sold.
  now += DAY;
  EXPECT_FALSE(buys(2));
  EXPECT_TRUE(buys(1));
  // Tuesday and six days make the next Monday, when the full number can be bought again.
  now += 6 * DAY;
  EXPECT_TRUE(buys(row.weekLimit));
}

}  // namespace
