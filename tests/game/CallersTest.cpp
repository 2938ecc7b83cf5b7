// Those who live in the realm come to the hero by themselves, so that whoever plays alone is asked something, too.

#include <gtest/gtest.h>

#include "game/net/Chat.h"
#include "game/net/ChatGroup.h"
#include "game/net/HomePage.h"
#include "realm/friend/Friends.h"
#include "rules/Friends.h"
#include "tests/game/Neighbours.h"

namespace {

// The days run on the realm's clock, which requestsIn() moves. The callback decides whether a
// request is ignored, declined or accepted, so the tests share one way of counting.
struct CallersTest : TeamOfNeighbours {
  // This reads the latest list hazel has heard, so it is only as fresh as the last message from
  // the realm.
  std::vector<PersonRecord> asking() { return hazel.last<G2C_FRIEND_APPLY_LIST>().strangers; }
  // The player comes once on each of these days, and does that with whoever asks.
  int requestsIn(int days, const std::function<void(int64_t)>& answer) {
    // The clock moves after each round, so calls in a row cover days in a row: requestsIn(4)
    // followed by requestsIn(8) looks at days 0 to 3 and then 4 to 11.
    int requests = 0;
    for (int day = 0; day < days; ++day, now += realm::DAY) {
      hazel.comeBack();
      pass(1);
      EXPECT_LE(asking().size(), 1u) << "whoever got no answer has given up";
      // asking() hands out a list of its own, so the loop can go on while answer() sends messages
      // that bring a new one.
      for (const PersonRecord& person : asking()) ++requests, answer(person.roleId);
    }
    return requests;
  }
  void blockEverybody(bool isBlocked) {
    for (const auto& [id, person] : realm::residents(realm)) hazel.send(C2G_FRIEND_BLACK{id, isBlocked});
  }
};

TEST_F(CallersTest, SomebodyWouldBeAFriendEveryFourthDay) {
  EXPECT_EQ(requestsIn(4, [](int64_t) {}), 0) << "who has only just begun";
  // One request in four days makes 8 / 4 = 2 here and 40 / 4 = 10 below.
  EXPECT_EQ(requestsIn(8, [](int64_t) {}), 2);
  std::set<int64_t> declined;
  EXPECT_EQ(requestsIn(40,
                       [&](int64_t id) {
                         EXPECT_TRUE(declined.insert(id).second) << "nobody asks again whom he has declined";
                         hazel.send(C2G_APPLY_FRIEND_ADD_AGREE{id, 0});
                       }),
            10);
  // The same eight days that brought two requests bring none while the residents are blocked, and
  // two again afterwards.
  blockEverybody(true);
  EXPECT_EQ(requestsIn(8, [](int64_t) {}), 0);
  blockEverybody(false);
  EXPECT_EQ(requestsIn(8,
                       [&](int64_t id) {
                         hazel.send(C2G_APPLY_FRIEND_ADD_AGREE{id, 1});
                         EXPECT_TRUE(isFriend(*hazel.session, id));
                       }),
            2);
  // The loop does its work in the condition: it befriends invented ids until befriend() refuses
  // because the list is full.
  for (int64_t stranger = 2'000'000; realm::befriend(*hazel.session, stranger); ++stranger) {
  }
  EXPECT_EQ(requestsIn(8, [](int64_t) {}), 0) << "he has no room for more";
}

TEST_F(CallersTest, GivesUpAtMidnightBesideAPlayerWhoStays) {
  // Nobody calls comeBack() in this test, so the request has to come and go by the realm's own
  // beat.
  pass(1);
  now += 4 * realm::DAY;
  pass(1);
  ASSERT_EQ(asking().size(), 1u);
  now += realm::DAY;
  pass(1);
  EXPECT_TRUE(asking().empty());
}

TEST_F(CallersTest, SomebodyTakesAGiftADay) {
  constexpr int POTION = 40001;
  constexpr int HALF_AN_HOUR = 1800;
  // Each call asks for the space anew, and the flower count checked below is read from that same
  // answer.
  const auto left = [&] {
    hazel.send(C2G_SPACE_QUERY_MY_SPACE{hazel.id()});
    return hazel.last<G2C_SPACE>().space.itemCount;
  };
  linden.session.reset();
  now += realm::DAY / 2;  // far from midnight
  hazel.bag().put(POTION, 3);
  blockEverybody(true);
  hazel.send(C2G_SPACE_PUT_ITEM{POTION, 3});
  pass(HALF_AN_HOUR);
  EXPECT_EQ(left(), 3);
  blockEverybody(false);
  // Each round offers two chances, one before and one after the return, yet only one gift goes.
  // The gifts left are 2, 1, 0 and the flowers 1, 2, 3.
  for (const int gifts : {2, 1, 0}) {
    pass(HALF_AN_HOUR);
    hazel.comeBack();
    pass(HALF_AN_HOUR);
    EXPECT_EQ(left(), gifts);
    EXPECT_EQ(hazel.last<G2C_SPACE>().space.xhCount, 3 - gifts) << "each brings a flower";
    now += realm::DAY;
  }
}

TEST_F(CallersTest, AGroupInvitesHimOnceWhenGroupsHaveOpened) {
  const auto invitations = [&] {
    hazel.comeBack();
    return hazel.last<G2C_CHAT_GROUP_LIST>().invitations;
  };
  hazel.session->part<realm::Hero>().level = 49;
  EXPECT_TRUE(invitations().empty());
  hazel.session->part<realm::Hero>().level = 50;
  ASSERT_EQ(invitations().size(), 1u);
  const ChatGroup group = invitations().at(0);
  EXPECT_FALSE(group.muted) << "he has not looked yet";
  // Reading the group mutes the invitation but does not use it up. Only the answer below, where 0
  // declines, removes it.
  hazel.send(C2G_CHAT_GROUP_READ{group.id});
  ASSERT_EQ(invitations().size(), 1u);
  EXPECT_TRUE(invitations().at(0).muted);
  hazel.send(C2G_CHAT_GROUP_AGREE_JOIN{group.id, 0});
  EXPECT_TRUE(invitations().empty());

  for (int i = 0; i < 20; ++i) linden.send(C2G_CHAT_GROUP_CREATE{});
  linden.comeBack();
  EXPECT_TRUE(linden.last<G2C_CHAT_GROUP_LIST>().invitations.empty()) << "he is in as many as he may";
}

// All of them have the same leader, who lives here.
TEST_F(CallersTest, NoGroupOfOthersPushesOutTheWordsOfHis) {
  constexpr int PLAYERS = 10, LINES = 24;
  size_t alone = 0;
  std::vector<std::unique_ptr<Neighbour>> all;
  for (int i = 0; i < PLAYERS; ++i) {
    const std::string name = std::string("Rowan") + char('a' + i);
    // The pointers keep each Neighbour in its place while the vector grows, so the reference stays
    // good.
    Neighbour& one = *all.emplace_back(std::make_unique<Neighbour>(realm, name + "@home", name));
    one.session->part<realm::Hero>().level = 50;
    one.comeBack();
    const int id = one.last<G2C_CHAT_GROUP_LIST>().invitations.at(0).id;
    one.send(C2G_CHAT_GROUP_AGREE_JOIN{id, 1});
    for (int line = 0; line < LINES; ++line, now += 20)
      one.send(C2G_CHANNEL_SEND{.channel = GROUP, .data = "Line " + std::to_string(line), .groupId = id});
    all.front()->comeBack();
    // In the first round the first player is alone, and what he keeps then is the measure. By the
    // last round nine others have written 9 * 24 = 216 lines, and he must still keep as many.
    const size_t kept = all.front()->last<G2C_CHAT_GROUP_LIST>().groups.at(0).lines.size();
    if (!i) alone = kept;
    EXPECT_EQ(kept, alone) << "beside " << i;
  }
}

}  // namespace
