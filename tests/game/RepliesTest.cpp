// What somebody who lives here is asked waits for him, and the answer for whoever has asked.

#include <gtest/gtest.h>

#include "game/net/ChatGroup.h"
#include "game/net/CombatTeam.h"
#include "game/net/Friend.h"
#include "game/net/HomePage.h"
#include "game/net/Mentor.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/friend/Friends.h"
#include "rules/HomePage.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr int64_t ZORA = 900026, WENDEL = 900023;
constexpr int SALT_HOUNDS = 2;

struct Replies : TeamOfNeighbours {
  // A talk also exists when only the hero has written, so a line by the other one is looked for.
  bool hasWritten(int64_t who) {
    const auto talks = hazel.last<G2C_FRIEND_TALKS>().talks;
    const auto talk = std::ranges::find(talks, who, [](const FriendTalk& each) { return each.partner.roleId; });
    return talk != talks.end() && engine::findBy(talk->lines, &ChatLine::roleId, who);
  }
};

TEST_F(Replies, WhoeverLosesHisConnectionHearsThemWhenHeIsBack) {
  const auto squad = [&] { return realm::combatTeamOf(realm, hazel.id()); };
  const auto isInGroup = [&](int64_t who) {
    for (const ChatGroup& group : hazel.last<G2C_CHAT_GROUP_LIST>().groups)
      if (engine::findBy(group.members, &PersonRecord::roleId, who)) return true;
    return false;
  };
  // Each case has what is asked and how to tell that it was answered. They run one after another
  // on the same hero, so whatever an earlier case has changed is still there for the later ones.
  const struct {
    const char* what;
    std::function<void()> ask;
    std::function<bool()> isAnswered;
  } CASES[] = {
      {"friend", [&] { hazel.send(C2G_FRIEND_ADD{ZORA}); }, [&] { return isFriend(*hazel.session, ZORA); }},
      {"message", [&] { hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Hello", .name = ZORA}); },
       [&] { return hasWritten(ZORA); }},
      {"group",
       [&] {
         hazel.send(C2G_CHAT_GROUP_CREATE{});
         hazel.send(C2G_CHAT_GROUP_INVITE_JOIN{hazel.last<G2C_CHAT_GROUP_CREATE>().groupId, {ZORA}});
       },
       [&] { return isInGroup(ZORA); }},
      {"teacher",
       [&] {
         hazel.session->part<realm::Hero>().level = 40;
         hazel.send(C2G_TEACHER_CANBESTUDENT{});
         hazel.send(C2G_TEACHER_ASK{WENDEL});
       },
       [&] { return hazel.last<G2C_TEACHER_STATUS>().teacher.roleId == WENDEL; }},
      {"squad", [&] { hazel.send(C2G_COMBATTEAM_JOIN{SALT_HOUNDS}); }, [&] { return squad() != nullptr; }},
      {"visit",
       [&] {
         // The flower has to be in the bag before it can be sent.
         hazel.bag().put(HOME_FLOWERS, 1);
         hazel.send(C2G_SPACE_SEND_FLOWER{ZORA});
       },
       [&] {
         hazel.send(C2G_SPACE_QUERY_MY_SPACE{hazel.id()});
         return !hazel.last<G2C_SPACE>().messages.empty();
       }},
  };
  for (const auto& [what, ask, isAnswered] : CASES) {
    ask();
    // The connection goes right after the question, so the answer cannot reach this session.
    hazel.session.reset();
    pass(30);
    hazel.comeBack();
    // Right after the return nothing has come yet, however long he was away; the answer follows
    // while he is there. So an answer must neither be lost with the old session nor be given
    // during his absence.
    EXPECT_FALSE(isAnswered()) << what;
    pass(4);
    hazel.comeBack();  // brings lists as they are now
    EXPECT_TRUE(isAnswered()) << what;
  }
}

TEST_F(Replies, WhoeverIsAwayRepliesOnTheDayOnWhichHeIsThere) {
  pass(1);
  // A reference, not a copy, so that isOnline below follows the realm from day to day.
  const auto& people = realm::residents(realm);
  const auto away = std::ranges::find_if(people, [](const auto& each) { return !each.second.isOnline; });
  ASSERT_NE(away, people.end());
  const int64_t who = away->first;
  hazel.send(C2G_FRIEND_ADD{who});
  hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Hello", .name = who});
  pass(10);
  // Time alone brings no reply while the other one is away.
  EXPECT_FALSE(isFriend(*hazel.session, who));
  // Goes on day by day until he is there, for thirty days at most. The check after the loop tells
  // a resident who never came from one who came and did not answer.
  for (int days = 0; days < 30 && !people.at(who).isOnline; ++days) {
    now += 86400;
    pass(1);
  }
  ASSERT_TRUE(people.at(who).isOnline);
  pass(4);
  EXPECT_TRUE(isFriend(*hazel.session, who));
  hazel.comeBack();
  EXPECT_TRUE(hasWritten(who));
}

}  // namespace
