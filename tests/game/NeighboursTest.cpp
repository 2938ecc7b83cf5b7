// Two accounts of one realm: their heroes meet as they meet those who live there.

#include <gtest/gtest.h>

#include "game/net/ChaosWorld.h"
#include "game/net/CombatTeam.h"
#include "game/net/EliteFight.h"
#include "game/net/Fight.h"
#include "game/net/Friend.h"
#include "game/net/HomePage.h"
#include "game/net/Item.h"
#include "game/net/Legion.h"
#include "game/net/Mail.h"
#include "game/net/Map.h"
#include "game/net/Mentor.h"
#include "game/net/SkyTower.h"
#include "game/net/Team.h"
#include "game/net/Warfare.h"
#include "realm/auction/Auctions.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/calendar/Calendar.h"
#include "realm/chat/Chat.h"
#include "realm/fight/Gifts.h"
#include "realm/legion/LegionHall.h"
#include "realm/login/Door.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/unionWar/UnionWar.h"
#include "realm/warfare/Tournament.h"
#include "rules/HomePage.h"
#include "rules/Legion.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr int POTION = 40001, BOUQUET = 40050;

TEST_F(NeighboursTest, NobodyPlaysPastTheQueueOfAFullRealm) {
  // Hazel and Linden fill both places, so whoever comes third has to wait.
  realm.room = 2;
  Neighbour yarrow{realm, "yarrow@home", "Yarrow"};
  EXPECT_EQ(yarrow.last<G2C_LOGIN_QUEUE>().pos, 1);
  // What was heard while logging in is dropped, so that the count below covers the answer to one
  // message.
  yarrow.heard.clear();
  yarrow.send(C2G_FRIEND_ADD{hazel.id()});
  EXPECT_EQ(yarrow.heard.size(), 1u) << "that his message came to nothing, and no more";
  Neighbour again{realm, hazel.account, "Hazel"};  // her old connection has not broken yet
  EXPECT_TRUE(again.heard.contains(messageIdOf<G2C_ENTER_GAME>));
  // Both heroes go, but it takes a beat of the realm to let in whoever waits.
  again.session.reset();
  linden.session.reset();
  realm.beat();
  EXPECT_TRUE(yarrow.heard.contains(messageIdOf<G2C_ENTER_GAME>));

  realm.room = 1;
  const auto comesIn = [&](int awayFor) {  // though Yarrow has his place
    // The session ends before the clock moves, so awayFor is the length of the absence. Clearing
    // what was heard makes sure that an earlier entry is not taken for this one.
    linden.session.reset();
    linden.heard.clear();
    now += awayFor;
    linden.comeBack();
    return linden.heard.contains(messageIdOf<G2C_ENTER_GAME>);
  };
  // After 5 seconds Linden gets in although the single place is taken; after 100 the old place is
  // lost and the queue applies again.
  EXPECT_TRUE(comesIn(5)) << "his connection has broken, or he has been to a contest of all servers";
  EXPECT_FALSE(comesIn(100));
}

TEST_F(NeighboursTest, ANameBelongsToOneHero) {
  // Hazel was created by the fixture; the other two names belong to the realm itself, and they are
  // refused in the same way.
  for (const char* taken : {"Hazel", "Bryony", "Old Maren"}) {
    Neighbour third(realm, "third", taken);
    EXPECT_EQ(third.last<G2C_RESULT>().code, RESULT_NAME_TAKEN) << taken;
  }
  // The same account was refused three times before, so exactly one role shows that no refused
  // attempt left a hero behind.
  EXPECT_EQ(Neighbour(realm, "third", "Rowan").last<G2C_ROLE_LIST>().roles.size(), 1u);
}

TEST_F(NeighboursTest, FindEachOtherBecomeFriendsAndTalk) {
  hazel.send(C2G_FRIEND_SEARCH{" Linden "});  // phones add such blanks
  EXPECT_EQ(hazel.last<G2C_FRIEND_SEARCH>().player.roleId, linden.id());
  hazel.send(C2G_FRIEND_ADD{linden.id()});
  // The 0 declines. Hazel hears of it, and befriend() then shows that a refusal does not stand in
  // the way of a new request.
  linden.send(C2G_APPLY_FRIEND_ADD_AGREE{hazel.id(), 0});
  EXPECT_EQ(hazel.refusal(), RESULT_FRIEND_REFUSED);
  befriend();
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(each->last<G2C_FRIENDS>().friends.size(), 1u);
  // An answered request must leave the list, or it could be answered a second time.
  EXPECT_TRUE(linden.last<G2C_FRIEND_APPLY_LIST>().strangers.empty());

  hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Are you there?", .name = linden.id()});
  EXPECT_EQ(linden.lastWords(), "Are you there?");
  // What is written to somebody who is away is kept, and comes with the list of talks at the next
  // login.
  linden.session.reset();
  hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Good night", .name = linden.id()});
  linden.comeBack();
  // at(0) throws when no talk has come, so the test fails here instead of reading past the end.
  const FriendTalk talk = linden.last<G2C_FRIEND_TALKS>().talks.at(0);
  EXPECT_EQ(talk.partner.roleName + ": " + talk.lines.back().data, "Hazel: Good night");

  linden.send(C2G_FRIEND_BLACK{hazel.id(), true});
  hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "And?", .name = linden.id()});
  // Linden has heard friendly messages earlier in this test, so the check is on the last words and
  // not on the kind of message alone.
  EXPECT_FALSE(linden.heard.contains(messageIdOf<G2C_FRIEND_MESSAGE>) && linden.lastWords() == "And?");
  hazel.send(C2G_FRIEND_DELETE{linden.id()});
  EXPECT_TRUE(linden.last<G2C_FRIENDS>().friends.empty());
}

TEST_F(NeighboursTest, WhoeverIsBlockedReachesNobodyByAGiftADuelOrAnOldRequest) {
  hazel.send(C2G_FRIEND_ADD{linden.id()});
  // Blocking also removes the request that is still open, so there is nothing left to agree to
  // later.
  linden.send(C2G_FRIEND_BLACK{hazel.id(), true});
  EXPECT_TRUE(linden.last<G2C_FRIEND_APPLY_LIST>().strangers.empty());
  // Unblocked, befriended and blocked once more: from here on a block has to hold against somebody
  // who was accepted as a friend.
  linden.send(C2G_FRIEND_BLACK{hazel.id(), false});
  hazel.send(C2G_FRIEND_ADD{linden.id()});
  linden.send(C2G_APPLY_FRIEND_ADD_AGREE{hazel.id(), 1});
  linden.send(C2G_FRIEND_BLACK{hazel.id(), true});
  // The check below looks for the message that tells of a gift, so earlier results have to go
  // first.
  linden.heard.clear();
  hazel.send(C2G_FRIEND_USE_ITEM{hazel.bag().put(BOUQUET, 1).id, 1, linden.id()});
  EXPECT_FALSE(linden.heard.contains(messageIdOf<G2C_RESULT>));

  // Both are put into one legion so that the offer and its acceptance go through the same channel,
  // and the block is what parts them.
  for (Neighbour* each : {&hazel, &linden}) each->session->part<realm::Hero>().faction = 1;
  linden.send(C2G_CHANNEL_FIGHT{});
  hazel.send(C2G_CHANNEL_FIGHT_LINK_YES{.playerId = linden.id()});
  // Hazel hears that the duel is gone, and nothing about having been blocked.
  EXPECT_EQ(hazel.last<G2C_RESULT>().code, RESULT_DUEL_GONE);
}

TEST_F(NeighboursTest, WhatALegionSaysStaysThere) {
  hazel.session->part<realm::Hero>().faction = 1;
  hazel.send(C2G_CHANNEL_SEND{.channel = FACTION, .data = "We attack at dawn"});
  // Linden is in no legion yet, so the record is empty even though a line has just been written.
  linden.send(C2G_CHANNEL_RECARD_SEND{FACTION});
  EXPECT_TRUE(linden.last<G2C_CHANNEL_RECARD>().lines.empty());
  // Whoever has no legion cannot speak in its channel either, and nothing said there has reached
  // Linden so far.
  linden.send(C2G_CHANNEL_SEND{.channel = FACTION, .data = "Who?"});
  EXPECT_EQ(linden.last<G2C_RESULT>().code, RESULT_CHAT_REFUSED);
  EXPECT_FALSE(linden.heard.contains(messageIdOf<G2C_CHANNEL_MSG>));
  // The lines are put in directly, because this way the legion can be given: 60 lines of legion 2
  // must not push the one line of legion 1 out of its record.
  for (int i = 0; i < 60; ++i)  // however much another legion talks
    say(*linden.session, {.channel = FACTION, .data = "x", .roleId = linden.id(), .factionID = 2});
  linden.session->part<realm::Hero>().faction = 1;
  linden.send(C2G_CHANNEL_RECARD_SEND{FACTION});
  EXPECT_EQ(linden.last<G2C_CHANNEL_RECARD>().lines.back().data, "We attack at dawn");
}

// Whoever brings flowers has one thing a day from each page, be he a player's hero or one of the others.
TEST_F(NeighboursTest, AVisitorTakesOneGiftADay) {
  constexpr int64_t ZORA = 900026;
  hazel.bag().put(POTION, 10);
  // Linden may have potions from the start, so the gifts are counted from here.
  const int own = linden.bag().count(POTION);
  hazel.send(C2G_SPACE_PUT_ITEM{POTION, 9});
  linden.bag().put(HOME_FLOWERS, 3);
  // The second flower of the same day brings nothing: one potion goes over, and 8 of the 9 stay on
  // the page.
  for (int flower = 0; flower < 2; ++flower) linden.send(C2G_SPACE_SEND_FLOWER{hazel.id()});
  EXPECT_EQ(linden.bag().count(POTION), own + 1);
  EXPECT_EQ(hazel.last<G2C_SPACE>().space.itemCount, 8);
  // A day later the same visitor may take from the same page again.
  now += 86400;
  linden.send(C2G_SPACE_SEND_FLOWER{hazel.id()});
  EXPECT_EQ(linden.bag().count(POTION), own + 2);

  hazel.bag().put(HOME_FLOWERS, 3);
  for (int flower = 0; flower < 3; ++flower) hazel.send(C2G_SPACE_SEND_FLOWER{ZORA});
  // Zora answers within these seconds: three flowers come back, which makes 4 today with the one
  // from Linden. They take one gift together, so of 9 potions 2 went to Linden and 1 to Zora, and
  // 6 are left.
  for (int second = 0; second < 5; ++second, ++now) realm.beat();
  hazel.send(C2G_SPACE_QUERY_MY_SPACE{hazel.id()});
  EXPECT_EQ(hazel.last<G2C_SPACE>().space.dayflower, 1 + 3);
  EXPECT_EQ(hazel.last<G2C_SPACE>().space.itemCount, 6);
}

// There are pages without number, and a flower costs less than a gift is worth.
TEST_F(NeighboursTest, GiftsOfAllPagesTogetherAreTenADay) {
  std::vector<int64_t> pages;
  for (const auto& [id, person] : realm::residents(realm)) {
    hazel.send(C2G_SPACE_QUERY_MY_SPACE{id});
    // Each page is visited on two days and gives one thing a day, so it needs at least two to show
    // whether a visit was paid.
    if (hazel.last<G2C_SPACE>().space.itemCount > 1) pages.push_back(id);
  }
  // With fewer pages the limit of a day would not be reached, and the loop below would prove
  // nothing.
  ASSERT_GT(pages.size(), size_t(HOME_GIFTS));
  hazel.bag().put(HOME_FLOWERS, 100);
  for (int day = 0; day < 2; ++day, now += 86400) {
    // The count starts again each day, as the limit does.
    for (int gift = 0; const int64_t id : pages) {
      hazel.send(C2G_SPACE_QUERY_MY_SPACE{id});
      // Before the visit gift is the number of pages already visited today, so the first page sees
      // the full HOME_GIFTS left. The increment then makes it the number of this visit, which the
      // check below uses.
      EXPECT_EQ(hazel.last<G2C_SPACE_GIFTS>().left, std::max(HOME_GIFTS - gift++, 0));
      const int there = hazel.last<G2C_SPACE>().space.itemCount;
      hazel.send(C2G_SPACE_SEND_FLOWER{id});
      // Up to visit number HOME_GIFTS the page has one thing less afterwards; from the next one on
      // the flower is given and nothing is taken.
      EXPECT_EQ(hazel.last<G2C_SPACE>().space.itemCount, there - (gift <= HOME_GIFTS)) << gift;
    }
  }
}

TEST_F(NeighboursTest, NoVisitorFillsAPageAlone) {
  Neighbour yarrow{realm, "yarrow@home", "Yarrow"};
  const auto lines = [&] { return linden.last<G2C_SPACE>().messages; };
  hazel.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), "Greetings!"});
  // The clock moves two seconds between the lines, so they do not come all in the same moment.
  for (int i = 0; i < 60; ++i, now += 2) {
    yarrow.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), std::to_string(i)});
    realm.beat();
  }
  // Ten lines of Yarrow, 50 to 59, and one of Hazel. His own older lines make room for the new
  // ones, while hers stays, though it is the oldest.
  ASSERT_EQ(lines().size(), 11u);
  EXPECT_EQ(lines().front().str, "Greetings!");
  EXPECT_EQ(lines().back().str, "59");
  // Asking for the page makes Hazel one of its viewers, so Linden's next line reaches her without
  // another request.
  hazel.send(C2G_SPACE_QUERY_MY_SPACE{linden.id()});
  linden.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), "Enough!"});
  EXPECT_EQ(hazel.last<G2C_SPACE>().messages.back().str, "Enough!") << "she still looks at it";
  linden.send(C2G_FRIEND_BLACK{yarrow.id(), true});
  yarrow.bag().put(HOME_EGGS, 1);
  // A refused egg must not be used up, nor leave a line on the page.
  yarrow.send(C2G_SPACE_SEND_EGG{linden.id()});
  EXPECT_EQ(yarrow.last<G2C_RESULT>().code, RESULT_CHAT_REFUSED);
  EXPECT_EQ(yarrow.bag().count(HOME_EGGS), 1);
  EXPECT_EQ(lines().back().str, "Enough!");
}

// What visitors have taken is laid out anew.
TEST_F(NeighboursTest, APageNeverRunsDryForGood) {
  constexpr int64_t ALDER = 900001;
  hazel.bag().put(HOME_FLOWERS, 40);
  // One gift a day for 40 days, so a page that is not filled up again would be empty in the end.
  for (int day = 0; day < 40; ++day, now += 86400) hazel.send(C2G_SPACE_SEND_FLOWER{ALDER});
  hazel.send(C2G_SPACE_QUERY_MY_SPACE{ALDER});
  EXPECT_GT(hazel.last<G2C_SPACE>().space.itemCount, 0);
}

// One sells, the other buys; only what is paid in the end counts as spent.
TEST_F(NeighboursTest, TradeInTheAuctionHouse) {
  constexpr int RUBY = 61001;
  // Static because the listener below is static too and outlives the test, and since it captures
  // nothing, it can reach only such a variable. It is set to 0 for the case that the test runs
  // more than once.
  static int spent;
  spent = 0;
  static const realm::DiamondNews NEWS([](realm::Session& session, realm::DiamondMove move, int diamonds) {
    // Only Linden's diamonds are counted, and only those that are spent for good; those held back
    // for a bid come as another move.
    if (session.name == "linden@home" && move == realm::DiamondMove::SPENT) spent += diamonds;
  });
  for (Neighbour* each : {&hazel, &linden}) {
    openAllFeatures(*each->session);
    setMoney(each->bag(), DIAMONDS, 100);
  }
  hazel.send(C2G_AUCTION_ON_SHELF{hazel.bag().put(RUBY, 1).id, 20, 2});
  auto& house = realm::auctionHouse(realm);
  // The house's next move is put a day ahead, here and again after the clock has moved, so that it
  // does not fall into this sale.
  house.nextMove = now + 86400;
  const int64_t ruby = house.auctions.back().shown.uId;
  linden.send(C2G_AUCTION_ITEM_PRIZE{ruby, 1, 20, 20});  // up to 40, and nobody bids against him
  // The full 40 of the highest bid are held back at once, though the price stands lower and
  // nothing counts as spent.
  EXPECT_EQ(linden.bag().money(DIAMONDS), 60);
  EXPECT_EQ(spent, 0);
  // One second more than two hours, so that the auction is over at the next beat.
  now += 7201;
  house.nextMove = now + 86400;
  realm.beat();
  realm.beat();
  // The ruby and the rest of the bid come by mail. Of the 40 held back 21 are the price and 19
  // return: 60 + 19 + 20 makes the 99 below.
  linden.send(C2G_EMAIL_ALL{});
  EXPECT_EQ(linden.bag().count(RUBY), 1);
  EXPECT_EQ(linden.bag().money(DIAMONDS), 100 + 20 - 21) << "with the welcome's 20";
  EXPECT_EQ(spent, 21);
}

TEST_F(TeamOfNeighbours, OnlyWhoSaysYesIsInATeam) {
  // An answer to a question that was not asked must not create a team.
  linden.send(C2G_TEAM_ANSWER{hazel.id(), 1});  // who has not asked
  EXPECT_EQ(members(linden), 0u);
  auto& level = linden.session->part<realm::Hero>().level;
  // exchange() makes Linden too young and keeps the real level, which is put back after the
  // refusal.
  const auto grown = std::exchange(level, 5);
  hazel.send(C2G_TEAM_INVITE{linden.id()});
  EXPECT_EQ(result(hazel), RESULT_TEAM_YOUNG);
  level = grown;
  hazel.send(C2G_TEAM_INVITE{linden.id()});
  EXPECT_EQ(linden.last<G2C_TEAM_INVITED>().name, "Hazel");
  // An invitation alone does not make a team, not even for the one who invites.
  EXPECT_EQ(members(hazel), 0u);
  linden.send(C2G_TEAM_ANSWER{hazel.id(), 0});
  EXPECT_EQ(result(hazel), RESULT_TEAM_DECLINED);
  join();
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(members(*each), 2u);
  // Linden is not the captain, so the choice of an activity has no effect.
  linden.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_1});
  EXPECT_EQ(hazel.last<G2C_TEAM>().teamState, ConfigTeamStatus::None);

  hazel.session.reset();  // nobody waits for him for long
  // After 30 seconds the place is still kept, after 70 it is given up. With one member left the
  // team itself ends.
  pass(30);
  EXPECT_EQ(members(linden), 2u);
  pass(40);
  EXPECT_EQ(members(linden), 0u) << "nobody is a team alone";
}

TEST_F(TeamOfNeighbours, TakesWhomItsCaptainWants) {
  // Without the id of a captain this offers a team of one's own for the activity; with an id, as
  // below, it asks to join that one.
  hazel.send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1});
  linden.send(C2G_TEAM_ACTIVITY_QUERY{ConfigTeamStatus::ACTIVITY_1});
  EXPECT_EQ(linden.last<G2C_TEAM_ACTIVITY_LIST>().teams.at(0).name, "Hazel");
  linden.send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1, hazel.id()});
  // Asking is not enough: Linden is a member once the captain has answered.
  EXPECT_EQ(members(linden), 0u);
  hazel.send(C2G_TEAM_ANSWER{linden.id(), 1});
  EXPECT_EQ(members(linden), 2u);
}

TEST_F(TeamOfNeighbours, FollowsItsCaptainThroughTheWorldOfChaos) {
  constexpr int HOLLOW = 50014, ROOM = 2;
  for (Neighbour* each : {&hazel, &linden}) each->session->part<realm::Hero>().level = 40;
  join();
  // The order matters: the captain chooses the activity, the other says READY to it, and the
  // captain's entry then takes both along.
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ROBBER_ENTER{HOLLOW, ROBBER_MATERIAL, ROOM});
  // Both get the room that the captain chose, though Linden has sent no request to enter.
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(each->last<G2C_ROBBER_UPDATE_MSG>().room, ROOM);
  EXPECT_EQ(linden.last<G2C_MAP_ENTER>().mapId, HOLLOW);

  const auto fights = [](Neighbour& one) { return one.heard.contains(messageIdOf<G2C_FIGHT_BEGIN>); };
  // Members of a team cannot attack each other. Half a minute passes to make sure that no fight
  // begins later.
  hazel.send(C2G_MAP_MEET{linden.id()});
  EXPECT_EQ(result(hazel), RESULT_CHAOS_MATE);
  pass(30);
  EXPECT_FALSE(fights(linden));
  // The captain's meeting is enough to bring the whole team into the fight.
  hazel.send(C2G_MAP_MEET{CHAOS_ROBBER});
  pass(15);
  for (Neighbour* each : {&hazel, &linden}) EXPECT_TRUE(fights(*each)) << each->account;

  hazel.session.reset();
  // The first round ends the fight that is going on and the second one that may have begun since.
  // The 31 seconds are short enough for the captain to keep the place in the team.
  for (const int seconds : {1, 30}) {
    linden.send(C2G_FIGHT_FAST_END{});
    linden.send(C2G_FIGHT_LEAVE{});
    linden.heard.clear();
    pass(seconds);
  }
  EXPECT_FALSE(fights(linden)) << "his captain may come back";
}

// Both stand in the same room, Hazel as captain and Linden as the one who followed, before the
// test begins.
struct TeamInTheWorldOfChaos : TeamOfNeighbours {
  TeamInTheWorldOfChaos() {
    constexpr int HOLLOW = 50014;
    for (Neighbour* each : {&hazel, &linden}) each->session->part<realm::Hero>().level = 40;
    join();
    hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
    linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
    hazel.send(C2G_ROBBER_ENTER{HOLLOW, ROBBER_MATERIAL, 1});
  }
};

TEST_F(TeamInTheWorldOfChaos, FightsOnWhenItsCaptainHasLeft) {
  pass(1);
  EXPECT_FALSE(linden.last<G2C_ROBBER_ALONE>().alone);
  // As long as the captain is there, the others cannot choose whom to fight.
  linden.send(C2G_MAP_MEET{CHAOS_ROBBER});
  EXPECT_EQ(result(linden), RESULT_TEAM_NOT_CAPTAIN);
  // This leaves the world of chaos and not the team, so Linden is still a member but is free to
  // act alone.
  hazel.send(C2G_ROBBER_LEAVE{});
  pass(1);
  EXPECT_TRUE(linden.last<G2C_ROBBER_ALONE>().alone);
  linden.send(C2G_MAP_MEET{CHAOS_ROBBER});
  EXPECT_TRUE(hears<G2C_FIGHT_BEGIN>(linden));
}

TEST_F(TeamInTheWorldOfChaos, FightsOnBesideACaptainWhoHasLeftAResultOpen) {
  hazel.send(C2G_MAP_MEET{CHAOS_ROBBER});
  // The fight is over, but Hazel does not send that she leaves its result, and so she holds up the
  // team.
  hazel.send(C2G_FIGHT_FAST_END{});
  // After one minute Linden still waits for the captain, after two minutes no longer.
  for (const bool alone : {false, true}) {
    pass(60);
    EXPECT_EQ(linden.last<G2C_ROBBER_ALONE>().alone, alone);
  }
}

TEST_F(TeamOfNeighbours, PaysForNoRoomOfItsCaptainWithoutBeingAsked) {
  constexpr int DUNES = 50015;
  for (Neighbour* each : {&hazel, &linden}) {
    each->session->part<realm::Hero>().level = 40;
    // Both can pay, so what keeps Linden outside is the missing consent and not a lack of tokens.
    each->bag().put(CHAOS_TOKEN, 4);
  }
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ROBBER_ENTER{DUNES, ROBBER_KINGS, 1});
  ASSERT_EQ(hazel.last<G2C_MAP_ENTER>().mapId, DUNES);
  // READY is enough for a room without a price, but not for this one: Linden is asked first, and
  // has paid nothing yet.
  EXPECT_EQ(linden.bag().count(CHAOS_TOKEN), 4);
  EXPECT_NE(result(hazel), RESULT_TEAM_STAYS) << "he may still come";
  const auto call = linden.last<G2C_TEAM_CALL>();
  EXPECT_EQ(call.place, (TeamPlace{DUNES, ROBBER_KINGS, 1}));
  // A yes holds for the place that was asked about. Another kind of room is refused, and the
  // question stays open for the right answer.
  linden.send(C2G_TEAM_COME{call.activity, {DUNES, ROBBER_GUARDS, 1}});
  EXPECT_EQ(result(linden), RESULT_TEAM_CALLED_OFF);
  linden.send(C2G_TEAM_COME{call.activity, call.place});
  EXPECT_EQ(linden.last<G2C_MAP_ENTER>().mapId, DUNES);
  // Whoever comes later pays as much as the captain did.
  EXPECT_EQ(linden.bag().count(CHAOS_TOKEN), hazel.bag().count(CHAOS_TOKEN));
}

// Whenever the captain calls again, as for a friend whose connection had broken, the others stay where they are.
TEST_F(TeamOfNeighbours, LeavesInPeaceWhoHasGoneHome) {
  constexpr int HOLLOW = 50014;
  Neighbour maple{realm, "maple@home", "Maple"};
  openAllFeatures(*maple.session);
  for (Neighbour* each : {&hazel, &linden, &maple}) each->session->part<realm::Hero>().level = 40;
  join();
  hazel.send(C2G_TEAM_INVITE{maple.id()});
  maple.send(C2G_TEAM_ANSWER{hazel.id(), 1});
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_2});
  for (Neighbour* each : {&linden, &maple}) each->send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ROBBER_ENTER{HOLLOW, ROBBER_MATERIAL, 1});
  const auto whereMapleIs = [&] { return realm::mapOf(*maple.session); };
  // The three seconds on each side let the realm notice that Linden is gone, and then let the
  // captain's call go out again.
  const auto breaks = [&] { linden.session.reset(), pass(3), linden.comeBack(), pass(3); };
  // The first break finds Maple in the room and must not move her; the second comes after she has
  // left of her own will, and must not fetch her back.
  breaks();
  ASSERT_EQ(whereMapleIs(), HOLLOW);
  maple.send(C2G_ROBBER_LEAVE{});
  breaks();
  EXPECT_EQ(whereMapleIs(), MapConfig::TOWN);
  linden.send(C2G_ROBBER_LEAVE{});
  // Linden's word brings back Linden alone, since Maple has not spoken again.
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  EXPECT_EQ(realm::mapOf(*linden.session), HOLLOW);
  EXPECT_EQ(whereMapleIs(), MapConfig::TOWN);
  maple.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  EXPECT_EQ(whereMapleIs(), HOLLOW) << "one word is enough to come again";
}

TEST_F(TeamOfNeighbours, ChoosesAnewWhereToGoAfterItsCaptain) {
  Neighbour maple{realm, "maple@home", "Maple"};
  openAllFeatures(*maple.session);
  // Three are needed here: with two, the team would end with its captain, as nobody is a team
  // alone.
  join();
  hazel.send(C2G_TEAM_INVITE{maple.id()});
  maple.send(C2G_TEAM_ANSWER{hazel.id(), 1});
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_3});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_3});
  for (Neighbour* each : {&linden, &maple}) each->send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  // The two were ready to follow Hazel, so without her their consent and the chosen activity are
  // gone, and the new captain has to choose.
  hazel.send(C2G_TEAM_LEAVE{});
  pass(1);
  for (Neighbour* each : {&linden, &maple})
    EXPECT_EQ(each->last<G2C_TEAM>().teamState, ConfigTeamStatus::None) << each->account;
}

TEST_F(TeamOfNeighbours, GoesOnWithoutWhoeverAlwaysChangesHisMind) {
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_3});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_3});
  int stops = 0;
  for (int i = 0; i < 9; ++i) {
    // Each round ends with UNREADY, so without a limit the captain would be stopped nine times.
    for (const auto op : {ConfigTeamQueue::READY, ConfigTeamQueue::UNREADY}) linden.send(C2G_TEAM_QUEUE{op});
    pass(1);
    // A word other than None means that Linden counts as decided, and the captain need not wait in
    // this round.
    if (hazel.last<G2C_TEAM>().members[1].word != TeamWord::None) continue;
    ++stops;
    // Hazel goes on without Linden. After the second time a further change of mind does not stop
    // the team any more.
    hazel.send(C2G_TEAM_GO_ON{{linden.id()}});
  }
  EXPECT_EQ(stops, 2);
}

TEST_F(TeamOfNeighbours, FollowsItsCaptainLaterAsWell) {
  constexpr int DUNES = 50015;
  const C2G_TEAM_COME yes{ConfigTeamStatus::ACTIVITY_2, {DUNES, ROBBER_KINGS, 1}};
  for (Neighbour* each : {&hazel, &linden}) each->session->part<realm::Hero>().level = 40;
  hazel.bag().put(CHAOS_TOKEN, 4);
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ROBBER_ENTER{DUNES, ROBBER_KINGS, 1});
  // Linden has no tokens, so there is no question at all: the one hears why, the other that Linden
  // stays behind.
  EXPECT_EQ(result(linden), RESULT_CHAOS_TOKENS);
  EXPECT_EQ(result(hazel), RESULT_TEAM_STAYS);
  const auto isAsked = [&] {
    // An earlier question is forgotten first, so the result tells whether this READY has led to a
    // new one.
    linden.heard.erase(messageIdOf<G2C_TEAM_CALL>);
    linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
    return hears<G2C_TEAM_CALL>(linden);
  };
  EXPECT_FALSE(isAsked());
  linden.bag().put(CHAOS_TOKEN, 4);
  // Declining holds for one question: READY leads to another one the second time as well.
  for (int declined = 0; declined < 2; ++declined) {
    EXPECT_TRUE(isAsked());
    linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::STAYS});
  }
  linden.send(yes);
  EXPECT_EQ(linden.last<G2C_MAP_ENTER>().mapId, DUNES);
  EXPECT_FALSE(isAsked()) << "he is there";
  linden.send(yes);
  // Of 4 tokens 3 are paid. The second yes comes when Linden is already in the room, and takes
  // nothing.
  EXPECT_EQ(linden.bag().count(CHAOS_TOKEN), 1) << "and pays once";
}

TEST_F(TeamOfNeighbours, PaysForNoRoomFromWhichItsCaptainHasGone) {
  constexpr int DUNES = 50015;
  for (Neighbour* each : {&hazel, &linden}) {
    each->session->part<realm::Hero>().level = 40;
    // Hazel enters twice in this test, so she needs enough for two rooms; Linden must keep all
    // ten.
    each->bag().put(CHAOS_TOKEN, 10);
  }
  // Two ways to be gone: out of the room but still captain, and out of the team altogether.
  const std::function<void()> GOES[] = {[this] { hazel.send(C2G_ROBBER_LEAVE{}); },
                                        [this] { hazel.send(C2G_TEAM_LEAVE{}); }};
  for (const auto& goes : GOES) {
    join();
    hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
    linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
    hazel.send(C2G_ROBBER_ENTER{DUNES, ROBBER_KINGS, 1});
    goes();
    // The question was asked while the captain was there, and it must lose its force in the moment
    // she goes.
    linden.send(C2G_TEAM_COME{ConfigTeamStatus::ACTIVITY_2, {DUNES, ROBBER_KINGS, 1}});
    EXPECT_EQ(result(linden), RESULT_TEAM_CALLED_OFF);
    EXPECT_EQ(linden.bag().count(CHAOS_TOKEN), 10);
  }
  linden.send(C2G_ROBBER_TEST_ENTER{DUNES, ROBBER_KINGS, 1});
  linden.send(C2G_ROBBER_ENTER{DUNES, ROBBER_KINGS, 1});
  EXPECT_EQ(linden.last<G2C_MAP_ENTER>().mapId, DUNES) << "by himself he goes where he likes";
}

TEST_F(TeamOfNeighbours, ClimbsWithEverybodysPets) {
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_1});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_1});
  EXPECT_EQ(linden.last<G2C_TEAM_CALL>().activity, ConfigTeamStatus::ACTIVITY_1);
  // The floor stays closed until the other member has said READY.
  hazel.send(C2G_DAILY_ENTER_FLOOR{});
  EXPECT_EQ(result(hazel), RESULT_TEAM_WAITS);
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_DAILY_ENTER_FLOOR{});
  hazel.send(C2G_DAILY_FIGHT{});
  pass(8);
  for (Neighbour* each : {&hazel, &linden}) {
    ASSERT_TRUE(each->heard.contains(messageIdOf<G2C_FIGHT_BEGIN>)) << each->account;
    // The set holds the owners of the pets on the team's side. Both ids must be in it and no third
    // one, and both players must see the same record.
    std::set<int64_t> owners;
    for (const BattleFighter& fighter : each->last<G2C_FIGHT_BEGIN>().record.fighters)
      if (fighter.side == FIGHT_LEFT && fighter.type == OBJECT_TYPE_PET) owners.insert(fighter.roleId);
    EXPECT_EQ(owners, (std::set{hazel.id(), linden.id()})) << each->account;
  }
  EXPECT_FALSE(hazel.last<G2C_TEAM>().members[1].isReady());  // for the next floor Linden says so again
}

TEST_F(TeamOfNeighbours, TakesPartInTheTournamentAsOne) {
  join();
  for (const auto& [id, person] : realm::residents(realm))
    if (members(hazel) < TEAM_SIZE && person.isOnline) hazel.send(C2G_TEAM_INVITE{id});
  ASSERT_EQ(members(hazel), size_t(TEAM_SIZE));
  const auto& team = realm::tournamentOf(realm, WARFARE_TEAM);
  // Sign-up closes one closing before the begin, so there is as much time again left.
  now = team.begins() - 2 * ConfigWuDou::closing;
  linden.send(C2G_WUDOUTEAM_APPLY{});
  EXPECT_EQ(result(linden), RESULT_WARFARE_TEAM);
  hazel.send(C2G_WUDOUTEAM_APPLY{});
  linden.send(C2G_WUDOUTEAM_CONSENT{hazel.id(), true});
  // This would withdraw the team, but it has no effect here: both are still signed up below.
  linden.send(C2G_WUDOUTEAM_APPLY{1});
  for (Neighbour* each : {&hazel, &linden}) {
    each->send(C2G_WUDOUTEAM_QUERY_DETAIL{});
    EXPECT_TRUE(each->last<G2C_WUDOU_DETAIL>().isApply) << each->account;
  }
  // A second after the begin both get ready, and the 40 seconds that follow are enough for the
  // first battle to start.
  now = team.begins() + 1;
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_WUDOUTEAM_GET_PREPARE{});
  pass(40);
  const auto fights = [](Neighbour& one) { return one.heard.contains(messageIdOf<G2C_FIGHT_BEGIN>); };
  for (Neighbour* each : {&hazel, &linden}) EXPECT_TRUE(fights(*each)) << "all see the battle of their team";
  // The clock jumps to the end of the last game, where one beat is enough to pay out the points.
  now = team.begins() + gamesOf(WARFARE_TEAM) * ConfigWuDou::game;
  pass(1);
  for (Neighbour* each : {&hazel, &linden}) EXPECT_GT(each->bag().money(WUDOUTEAM_POINTS), 0) << each->account;
}

TEST_F(TeamOfNeighbours, ComesToTheNextGameWithOthersWhenAllOfItsPetsHaveFallen) {
  join();
  auto& team = realm::tournamentOf(realm, WARFARE_TEAM);
  int64_t resident = 0;
  // A resident without an empty place in the lineup, so that the team has enough other pets when
  // some have fallen.
  for (const auto& [id, person] : realm::residents(realm))
    if (!contains(person.lineup, 0)) resident = id;
  // Entered directly, without the captain's request and the members' consent, because the test is
  // about the choice of pets.
  team.apply({.members = {hazel.id(), linden.id(), resident}});
  const auto muster = [&] { return team.muster(realm, hazel.id(), linden.id()); };
  // A reference into the entry itself, so what is written here decides whom the next muster leaves
  // out.
  auto& wounds = team.entryOf(hazel.id())->wounds;
  std::set<std::pair<int64_t, int32_t>> fallen;
  const BattleRecord first = muster();
  for (const BattleFighter& fighter : first.fighters) {
    // One kind at a time falls, and it is Hazel's. A member who brings the same kind must still
    // bring two pets, so a wound belongs to an owner and not to a kind.
    wounds = {{fighter.entry, 0, 100, hazel.id()}};
    const BattleRecord others = muster();
    EXPECT_TRUE(fighter.roleId == hazel.id() ||
                std::ranges::count(others.fighters, fighter.roleId, &BattleFighter::roleId) == 2)
        << "a pet of another one has fallen, though of the same kind";
  }
  wounds.clear();
  for (const BattleFighter& fighter : first.fighters) {
    // Now all six of the first battle fall, each noted under its own owner.
    fallen.emplace(fighter.roleId, fighter.entry);
    wounds.push_back({fighter.entry, 0, 100, fighter.roleId});
  }
  std::map<int64_t, int> broughtBy;
  std::set<int> places;
  const BattleRecord next = muster();
  for (const BattleFighter& fighter : next.fighters) {
    EXPECT_FALSE(fallen.contains({fighter.roleId, fighter.entry})) << fighter.entry;
    ++broughtBy[fighter.roleId];
    places.insert(fighter.pos);
  }
  EXPECT_EQ(next.left.roleId, linden.id());
  // Each of the three replaces both pets with others, so the team is complete again.
  EXPECT_EQ(broughtBy, (std::map<int64_t, int>{{hazel.id(), 2}, {linden.id(), 2}, {resident, 2}}));
  // Six different places: no two of the new pets stand in the same one.
  EXPECT_EQ(places.size(), 6u);
}

// Else anybody could join for a moment, and decide at the cost of the others.
TEST_F(TeamOfNeighbours, AGuestLeadsTheLegionOnlyUntilItsOwnPlayersAreBack) {
  for (Neighbour* each : {&hazel, &linden})
    for (PetRecord& pet : each->session->part<realm::Company>().pets) pet.combateForce = 20'000;
  hazel.send(C2G_FACTION_JOIN{1});
  hazel.session.reset();
  // After nine days without Hazel a newcomer leads from the first moment, as there is nobody else
  // to do it.
  now += 9 * realm::DAY;
  linden.send(C2G_FACTION_JOIN{1});
  EXPECT_TRUE(realm::isLeader(*linden.session));
  // Her return is enough to end that; Linden need not leave or do anything.
  hazel.comeBack();
  EXPECT_FALSE(realm::isLeader(*linden.session));
}

TEST_F(TeamOfNeighbours, ALeaderHandsHisLegionOver) {
  constexpr int LEGION = 11;
  for (Neighbour* each : {&hazel, &linden}) {
    for (PetRecord& pet : each->session->part<realm::Company>().pets) pet.combateForce = 20'000;
    each->send(C2G_FACTION_JOIN{LEGION});
  }
  now += realm::DAY;
  hazel.send(C2G_FACTION_INFO{});
  // Which of the two leads is not laid down here, so the test takes them as they come and names
  // the other one friendly.
  Neighbour& leader = realm::isLeader(*hazel.session) ? hazel : linden;
  Neighbour& friendly = &leader == &hazel ? linden : hazel;
  ASSERT_TRUE(realm::isLeader(*leader.session));
  // Whoever does not lead cannot take the legion by naming himself.
  friendly.send(C2G_FACTION_HAND_OVER{friendly.id()});
  EXPECT_TRUE(realm::isLeader(*leader.session));
  // The mark is for those to whom the legion could be handed, so it is missing at the leader as
  // well.
  for (const LegionMember& member : leader.last<G2C_FACTION_INFO>().members)
    EXPECT_EQ(member.mayLead, member.roleId == friendly.id()) << member.roleName;
  leader.send(C2G_FACTION_HAND_OVER{friendly.id()});
  EXPECT_TRUE(realm::isLeader(*friendly.session));
  EXPECT_FALSE(realm::isLeader(*leader.session));

  // who stays away for long could do nothing for it
  pass(1);
  leader.session.reset();
  // After so many days away the former leader is no longer marked, and handing the legion to her
  // changes nothing.
  now += realm::DAYS_OF_LEADERS * realm::DAY;
  friendly.send(C2G_FACTION_INFO{});
  ASSERT_TRUE(realm::isLeader(*friendly.session));
  for (const LegionMember& member : friendly.last<G2C_FACTION_INFO>().members)
    EXPECT_FALSE(member.mayLead) << member.roleName;
  friendly.send(C2G_FACTION_HAND_OVER{leader.id()});
  EXPECT_TRUE(realm::isLeader(*friendly.session));

  leader.comeBack();
  // putOut() works through the names in this list, so the new leader's name is put there first.
  realm.out = {friendly.session->part<realm::Hero>().name};
  putOut(realm);
  leader.send(C2G_FACTION_INFO{});
  EXPECT_NE(leader.last<G2C_FACTION_INFO>().members.at(0).roleId, friendly.id()) << "the host has put that one out";
}

// Whoever donates gets something for it.
TEST_F(TeamOfNeighbours, ALegionStrengthensItsPetsWithEachNewLevel) {
  constexpr int LEGION = 11;
  hazel.send(C2G_FACTION_JOIN{LEGION});
  EXPECT_TRUE(hazel.last<G2C_FACTION_EFFECTS>().effects.empty());
  const auto attack = [&] {
    // What 1000 points of attack become with everything that strengthens the first pet, so a bonus
    // of the legion shows as a larger number.
    return realm::gearOf(*hazel.session, hazel.session->part<realm::Company>().pets[0].entry).with(ATTACK, 1000);
  };
  const double before = attack();
  const realm::Legion& legion = realm::legions().at(LEGION);
  auto& book = realm::bookOf(realm, legion);
  // One donation is missing to the next level, so the single one below reaches it exactly.
  book.funds = legionNeeds(book.level) - legionDonation;
  setMoney(hazel.bag(), COINS, legionDonation);
  hazel.send(C2G_FACTION_DONATE{});
  const auto effects = hazel.last<G2C_FACTION_EFFECTS>().effects;
  ASSERT_EQ(effects.size(), 2u);
  EXPECT_EQ(effects[0].percent, legionGrowth);
  // The pet is stronger at once, without another login.
  EXPECT_GT(attack(), before);
}

TEST_F(TeamOfNeighbours, LeavesALegionWithAllThatHangsOnIt) {
  constexpr int LEGION = 1, FREE = 5;
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_FACTION_JOIN{LEGION});
  EXPECT_FALSE(hazel.last<G2C_FACTION_EFFECTS>().effects.empty());
  EXPECT_FALSE(hazel.last<G2C_FACTION_UNION>().legions.empty());
  const auto fighter = [&](Neighbour& one) {
    one.send(C2G_ELITE_ASK{false, ELITE_FIGHTERS});
    const auto fighters = one.last<G2C_ELITE_FIGHTERS>().fighters;
    // Looks for whoever stands in the free place, and gives 0 when it is empty. The list is copied
    // before, since the pointer leads into it.
    const auto* there = engine::findBy(fighters, &EliteFighterRecord::pos, FREE);
    return there ? there->id : 0;
  };
  // Fighters can be chosen in one stage of the contest only, so the clock is moved by hours until
  // it comes.
  const auto signsUp = [&] {
    hazel.send(C2G_ELITE_ASK{false, ELITE_STATE});
    return hazel.last<G2C_ELITE_STATE>().state.stage == STAGE_APPLY;
  };
  while (!signsUp()) now += 3600;
  hazel.send(C2G_ELITE_CHOOSE{false, FREE, hazel.id()});
  // Linden sees her there, as both belong to the same legion.
  ASSERT_EQ(fighter(linden), hazel.id());

  // Without the number of a legion this leaves the present one. Effects, allies and members go
  // with it, and so does the place among the fighters.
  hazel.send(C2G_FACTION_JOIN{});
  EXPECT_TRUE(hazel.last<G2C_FACTION_EFFECTS>().effects.empty());
  EXPECT_TRUE(hazel.last<G2C_FACTION_UNION>().legions.empty());
  EXPECT_TRUE(hazel.last<G2C_FACTION_MEMBERS>().members.empty());
  EXPECT_EQ(fighter(linden), 0);
  // The place is free for another member at once, within the same sign-up.
  linden.send(C2G_ELITE_CHOOSE{false, FREE, linden.id()});
  EXPECT_EQ(fighter(linden), linden.id());
}

// Nobody is bound to a team by its captain, also not in the last moment of sign-up.
TEST_F(TeamOfNeighbours, SignsUpForATournamentOnlyWhenBothAgree) {
  join();
  for (const auto& [id, person] : realm::residents(realm))
    if (members(hazel) < TEAM_SIZE && person.isOnline) hazel.send(C2G_TEAM_INVITE{id});
  const auto isSignedUp = [&] {
    linden.send(C2G_WUDOUTEAM_QUERY_DETAIL{});
    return linden.last<G2C_WUDOU_DETAIL>().isApply;
  };
  const auto asked = [&] {
    // The old question is forgotten first, so the result tells whether this request has led to a
    // new one.
    linden.heard.erase(messageIdOf<G2C_WUDOUTEAM_CONSENT>);
    hazel.send(C2G_WUDOUTEAM_APPLY{});
    EXPECT_EQ(result(hazel), RESULT_WARFARE_ASKED);
    return linden.heard.contains(messageIdOf<G2C_WUDOUTEAM_CONSENT>);
  };
  const int64_t closes = realm::tournamentOf(realm, WARFARE_TEAM).begins() - ConfigWuDou::closing;
  // One minute before the end, so that what follows still counts as in time.
  now = closes - 60;
  linden.send(C2G_WUDOUTEAM_CONSENT{hazel.id(), true});
  EXPECT_FALSE(isSignedUp()) << "nobody has asked";
  EXPECT_TRUE(asked());
  // Leaving and coming back makes Linden a new member, who has to be asked again.
  linden.send(C2G_TEAM_LEAVE{});
  join();
  EXPECT_TRUE(asked()) << "the question ended with her former team";
  linden.send(C2G_WUDOUTEAM_CONSENT{hazel.id(), false});
  EXPECT_EQ(result(hazel), RESULT_WARFARE_DECLINED);
  EXPECT_TRUE(asked());
  // The connection breaks while the question is open, and coming back does not bring it back.
  linden.comeBack();
  EXPECT_EQ(result(hazel), RESULT_TEAM_OFFLINE) << "who waits for an answer hears that she has gone";
  EXPECT_TRUE(asked());
  linden.send(C2G_WUDOUTEAM_CONSENT{hazel.id(), true});
  EXPECT_TRUE(isSignedUp());
  // The captain withdraws the team, and the consent given before does not hold for the next
  // request.
  hazel.send(C2G_WUDOUTEAM_APPLY{1});
  EXPECT_TRUE(asked()) << "each time";
  // The closing moment itself is already too late, even for a question that was asked in time.
  // Both are told.
  now = closes;
  linden.send(C2G_WUDOUTEAM_CONSENT{hazel.id(), true});
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(result(*each), RESULT_WARFARE_TOO_LATE) << each->account;
  EXPECT_FALSE(isSignedUp());
}

// Whoever has left the captain looks for another team; those who are taken out with him are told.
TEST_F(TeamOfNeighbours, WithdrawsFromATournamentWithoutItsFormerCaptain) {
  join();
  for (const auto& [id, person] : realm::residents(realm))
    if (members(hazel) < TEAM_SIZE && person.isOnline) hazel.send(C2G_TEAM_INVITE{id});
  // Also sets the clock, two hours before the point from which withdrawing is refused.
  const int64_t late = realm::tournamentOf(realm, WARFARE_TEAM).begins() - 2 * ConfigWuDou::closing,
                early = now = late - 7200;
  const auto withdraws = [&] {
    // Takes away a refusal from before, so that the next one can only come from this request.
    linden.refusal();
    linden.send(C2G_WUDOUTEAM_APPLY{1});
    return !linden.refusal();
  };
  hazel.send(C2G_WUDOUTEAM_APPLY{});
  linden.send(C2G_WUDOUTEAM_CONSENT{hazel.id(), true});
  // As long as the captain is in the team, another member cannot withdraw it.
  EXPECT_FALSE(withdraws());
  hazel.send(C2G_TEAM_LEAVE{});
  hazel.session.reset();
  now = late;
  EXPECT_FALSE(withdraws()) << "the others could find nobody else";
  // The clock goes back to the early time, so the same request differs from the one before in its
  // moment alone.
  now = early;
  EXPECT_TRUE(withdraws());
  EXPECT_FALSE(linden.last<G2C_WUDOU_DETAIL>().isApply);
  // Hazel was offline when it happened, so she learns of it from a mail.
  hazel.comeBack();
  hazel.send(C2G_WUDOUTEAM_QUERY_DETAIL{});
  EXPECT_FALSE(hazel.last<G2C_WUDOU_DETAIL>().isApply);
  EXPECT_EQ(hazel.last<G2C_EMAIL_LIST>().mails.back().title, MAIL_WARFARE_WITHDRAWN);
  hazel.send(C2G_EMAIL_ALL{});
  EXPECT_FALSE(hazel.last<G2C_EMAIL_LIST>().mails.back().waits()) << "though it carries nothing";
}

TEST_F(TeamOfNeighbours, ReadsOnceWhatWasDoneMeanwhile) {
  befriend();
  hazel.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  hazel.send(C2G_COMBATTEAM_INVITE{linden.id()});
  linden.send(C2G_COMBATTEAM_JOIN{realm::combatTeamOf(realm, hazel.id())->id});
  EXPECT_EQ(result(hazel), RESULT_CORPS_JOINED);
  linden.session->part<realm::Hero>().level = 40;
  linden.send(C2G_TEACHER_CANBESTUDENT{});
  hazel.send(C2G_TEACHER_CANBETEACHER{});
  linden.send(C2G_TEACHER_ASK{hazel.id()});
  const auto readsAfter = [&](auto deed) {
    // The deed is done while Linden is away, so its news has to be kept until the next login.
    linden.session.reset();
    linden.heard.clear();
    hazel.send(deed);
    linden.comeBack();
    pass(4);
    const G2C_RESULT read = linden.last<G2C_RESULT>();
    // The second return shows that the news was removed once it had been read.
    linden.heard.clear();
    linden.comeBack();
    pass(4);
    EXPECT_FALSE(hears<G2C_RESULT>(linden)) << "again";
    return read;
  };
  EXPECT_EQ(readsAfter(C2G_COMBATTEAM_ABDICATE{linden.id()}).code, RESULT_CORPS_LEADS);
  // Hazel must lead again, as the next deed is for her to do.
  linden.send(C2G_COMBATTEAM_ABDICATE{hazel.id()});
  EXPECT_EQ(readsAfter(C2G_COMBATTEAM_EXPEL{linden.id()}).code, RESULT_CORPS_LOST);
  EXPECT_EQ(readsAfter(C2G_TEACHER_ANSWER{linden.id(), 1}).code, RESULT_TEACHER_FOUND);
  EXPECT_EQ(readsAfter(C2G_TEACHER_KICKOUT{linden.id()}).code, RESULT_TEACHER_PARTED);

  linden.session.reset();
  const int64_t bouquets = hazel.bag().put(BOUQUET, 11).id;
  // Two gifts during one absence come as one message: 10 and 1 bouquets at 10 each make the 110
  // below.
  hazel.send(C2G_FRIEND_USE_ITEM{bouquets, 10, linden.id()});
  const G2C_RESULT gifts = readsAfter(C2G_FRIEND_USE_ITEM{bouquets, 1, linden.id()});
  EXPECT_EQ(gifts.code, RESULT_GIFT_FROM);
  EXPECT_EQ(gifts.arguments, (std::vector<std::string>{"Hazel", "110"}));
}

TEST_F(TeamOfNeighbours, ComesLateAndHearsOnceOfTonightsContest) {
  const auto hearsAt = [&](const char* activity) {
    // One minute after the begin, so Linden comes when the activity is already going on.
    now = realm::nextStart(realm, calendarRow(activity)) + 60;
    linden.comeBack();
    pass(1);
    // A 0 means that nothing was told, neither a refusal nor a notice.
    return linden.refusal();
  };
  EXPECT_EQ(hearsAt("DATI"), RESULT_NOTICE_QUIZ);
  EXPECT_EQ(hearsAt("DATI"), 0) << "he knows it";
  EXPECT_EQ(hearsAt("BAOXIANG"), 0) << "there are chests again tomorrow";
}

}  // namespace
