/*
 * Plays the hero's dealings with friends, strangers, a team and a legion through a complete game.
 * Each test has a game of its own, started in a fresh folder, and sends requests from within the
 * engine. Time has to pass after each request before its outcome can be seen, and longer where
 * another person must answer. Most outcomes are read from the client's systems, while gifts are
 * counted in the bag that the realm keeps.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/files/DataFolder.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
#include "realm/item/Bag.h"
#include "rules/Friends.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

namespace {

constexpr int64_t ALDER = 900001, BRYONY = 900002, EDDA = 900005, FALK = 900006, JUNA = 900010, MERRICK = 900013,
                  PETRA = 900016;
constexpr int BOUQUET = 40050;

struct PeopleTest : testing::Test {
  PeopleTest() { player.startGame(); }
  template <class M>
  void send(M message) {
    player.engine.call("test", [&] { Send<M>(std::move(message)); });
    player.wait(0.1);
  }
  // It stands before the player, who uses its path: members are destroyed in reverse order, so the
  // folder outlives the game.
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

// A gift reaches friends alone, and no more is given than there is.
TEST_F(PeopleTest, GiftsAreWorthFriendshipToFriendsAlone) {
  auto& bag = player.account().part<realm::Bag>();
  const int had = bag.count(BOUQUET);
  const int64_t gift = std::ranges::find(bag.all(), BOUQUET, &ItemRecord::entry)->id;
  const int before = FriendSystem::getInstance().getFriendInfo(ALDER)->friendShip;
  send(C2G_FRIEND_USE_ITEM{gift, 1, BRYONY});
  // Three requests must leave the bag as it was: a gift to somebody who is no friend, one more
  // than there are, and a negative number. The valid one then takes two bouquets and adds 20,
  // which is ten for each.
  send(C2G_FRIEND_USE_ITEM{gift, had + 1, ALDER});
  send(C2G_FRIEND_USE_ITEM{gift, -1, ALDER});
  EXPECT_EQ(bag.count(BOUQUET), had);
  send(C2G_FRIEND_USE_ITEM{gift, 2, ALDER});
  EXPECT_EQ(bag.count(BOUQUET), had - 2);
  EXPECT_EQ(FriendSystem::getInstance().getFriendInfo(ALDER)->friendShip, before + 20);
}

// Whoever asks to be the hero's friend goes on asking while there is no room for him.
TEST_F(PeopleTest, ThereIsRoomForSoManyFriends) {
  const auto& friends = FriendSystem::getInstance();
  const size_t asking = friends.getStrangerInfoList().size();
  // MERRICK is left out because he has already asked: a request to him would make him a friend at
  // once, and he is needed as the one still waiting.
  for (int64_t id = ALDER; id < ALDER + 30; ++id)
    if (id != MERRICK) send(C2G_FRIEND_ADD{id});
  player.wait(5);
  EXPECT_EQ(friends.getFriendInfoList().size(), friendOptions::maxFriendCount);
  send(C2G_APPLY_FRIEND_ADD_AGREE{MERRICK, 1});
  EXPECT_EQ(friends.getStrangerInfoList().size(), asking);
  // One friend less makes one place, and the same consent that failed above now succeeds and takes
  // him off the list of those who ask.
  send(C2G_FRIEND_DELETE{ALDER});
  send(C2G_APPLY_FRIEND_ADD_AGREE{MERRICK, 1});
  EXPECT_TRUE(friends.getFriendInfo(MERRICK));
  EXPECT_EQ(friends.getStrangerInfoList().size(), asking - 1);
}

TEST_F(PeopleTest, WhoIsNotWantedIsRemembered) {
  const auto set = [&](void (*change)(int64_t)) {
    player.engine.call("test", [&] { change(BRYONY); });
    player.wait(0.1);
  };
  // The same person is added twice and must still be listed once.
  const auto& friends = FriendSystem::getInstance();
  set(&FriendSystem::addPlayerBlackList);
  set(&FriendSystem::addPlayerBlackList);
  EXPECT_TRUE(friends.checkPlayerInBlack(BRYONY));
  EXPECT_EQ(friends.getBlackList().size(), 1u);
  // Tells whether anything from BRYONY has arrived within five seconds of a greeting. The blocked
  // case is tried first, before a message of hers can be there.
  const auto answers = [&] {
    send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Hello!", .name = BRYONY});
    player.wait(5);
    return friends.getFriendMessage(BRYONY) != nullptr;
  };
  EXPECT_FALSE(answers());
  set(&FriendSystem::removePlayerBlackList);
  EXPECT_FALSE(friends.checkPlayerInBlack(BRYONY));
  EXPECT_TRUE(answers());
}

// Of two who ask each other neither has anything left to answer.
TEST_F(PeopleTest, WhoAsksHimWhoAskedFirstHasAFriend) {
  const auto& friends = FriendSystem::getInstance();
  // The id is copied, since the entry it comes from is gone once the two are friends.
  const int64_t id = friends.getStrangerInfoList().front().roleId;
  send(C2G_FRIEND_ADD{id});
  player.wait(5);
  EXPECT_TRUE(friends.getFriendInfo(id));
  EXPECT_FALSE(findBy(friends.getStrangerInfoList(), &PersonRecord::roleId, id));
}

// The captain alone changes a team, which has three places and none for people who are away.
TEST_F(PeopleTest, ATeamObeysItsCaptain) {
  const auto& team = TeamSystem::getInstance();
  for (int64_t id : {PETRA, FALK, ALDER, EDDA, JUNA}) send(C2G_TEAM_INVITE{id});
  EXPECT_TRUE(team.isCaptain());
  EXPECT_EQ(team.getTeamInfo().size(), 3u);
  // With ALDER the last of three, EDDA and JUNA, who were invited after him, have found no place.
  EXPECT_EQ(team.getTeamInfo().back().id, ALDER);
  send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_1});
  EXPECT_EQ(team.getTeamState(), ConfigTeamStatus::ACTIVITY_1);
  send(C2G_TEAM_LEAVE{});
  EXPECT_FALSE(team.isHaveTeam());
}

TEST_F(PeopleTest, TheLegionStandsInAUnion) {
  const auto& club = ClubSystem::getInstance();
  EXPECT_TRUE(club.GetIsHaveUnion());
  EXPECT_EQ(club.GetUnionFactonName(int(GetHeroProperty(HERO_LEGION))), GetHeroProperty(HERO_LEGION_NAME));
  // A legion outside the union gives an empty name.
  EXPECT_EQ(club.GetUnionFactonName(3), "");
}

}  // namespace
