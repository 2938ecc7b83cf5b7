// Three friends do by chance what a team can do. Whatever they have done before, nobody is led anywhere without having
// said so, or pays for it; and in the end they can set out together.

#include <functional>
#include <random>

#include "game/net/BraveTrials.h"
#include "game/net/ChaosWorld.h"
#include "game/net/Fight.h"
#include "game/net/Instances.h"
#include "game/net/SkyTower.h"
#include "realm/fight/Fight.h"
#include "realm/map/Map.h"
#include "realm/team/Team.h"
#include "tests/game/Neighbours.h"

namespace {

// Twenty games of 80 steps are 1600 deeds, each by one friend drawn by chance.
constexpr int GAMES = 20, STEPS = 80, HOLLOW = 50014, DUNES = 50015;

// act lets one friend do something, and check then compares all three with what was noted of them
// before. Whatever a friend does to his own place is noted at once, so a change that check still
// finds was brought about by somebody else.
class FriendsByChance : public TeamOfNeighbours {
 protected:
  // What is known of a friend between two steps: what he has consented to, and where he was and
  // what he owned when last noted.
  struct Friend {
    Neighbour* player;
    bool agrees = false;                // to go where his captain goes
    bool pays = false;                  // for the place that he has just been asked to
    // Only compared, never followed, so it does no harm if the stay behind it has ended meanwhile.
    // Null means that he is nowhere.
    const realm::Stay* room = nullptr;  // where he was a moment ago, and with how many tokens
    int tokens = 0;
  };

  // The third friend is made by this class, so the features have to be opened for her here. The
  // level and the tokens are set for all three, to let them into the places and to make any
  // payment visible.
  FriendsByChance() {
    openAllFeatures(*maple.session);
    for (Friend& each : friends) {
      each.player->session->part<realm::Hero>().level = 40;
      each.player->bag().put(CHAOS_TOKEN, 500);
    }
  }

  void gather() {
    // The game before may have left teams of any shape, so everybody leaves before hazel invites
    // the other two afresh.
    for (Friend& each : friends) each.player->send(C2G_TEAM_LEAVE{});
    for (Neighbour* mate : {&linden, &maple}) {
      hazel.send(C2G_TEAM_INVITE{mate->id()});
      mate->send(C2G_TEAM_ANSWER{hazel.id(), 1});
    }
  }

  void act(Friend& one) {
    Neighbour& player = *one.player;
    // Only the chosen deed runs, and it draws its own numbers after the choice. Setting out
    // follows the state of the team in four of five cases, since upTo(4) gives 0 once in five, and
    // otherwise goes to any activity.
    const std::function<void()> DEEDS[] = {
        [&] { callTo(player, anything()); },
        [&] { setOut(one, upTo(4) ? realm::teamState(*player.session) : anything()); },
        [&] { say(one, ConfigTeamQueue::READY); },
        [&] { say(one, ConfigTeamQueue(upTo(2))); },
        [&] { comeIfCalled(one); },
        [&] { goHome(one); },
        [&] { player.comeBack(), one.agrees = false, note(one); },
        [&] { pass(1 + upTo(90)); },
    };
    // upTo includes its bound, hence the size less one: with eight deeds the index runs from 0 to
    // 7.
    DEEDS[size_t(upTo(int(std::size(DEEDS)) - 1))]();
    // Ends a fight of the one who has just acted, so that it does not tie up his next deed.
    finishFight(player);
  }

  ConfigTeamStatus anything() {
    constexpr ConfigTeamStatus ALL[] = {ConfigTeamStatus::ACTIVITY_1, ConfigTeamStatus::ACTIVITY_2,
                                        ConfigTeamStatus::ACTIVITY_3, ConfigTeamStatus::ACTIVITY_4,
                                        ConfigTeamStatus::ACTIVITY_TRIALS};
    return ALL[upTo(int(std::size(ALL)) - 1)];
  }
  // Sets the activity of the team first and then gives notice of the same one.
  static void callTo(Neighbour& player, ConfigTeamStatus activity) {
    player.send(C2G_TEAM_SET_STATUS{activity});
    player.send(C2G_DAILY_ENTER_NOTICE{activity});
  }
  // Each way consists of entering a place and then starting what is done there. Both messages go
  // out together, whether or not the first has been granted. The trials share the default with any
  // other state a team may be in.
  void setOut(Friend& one, ConfigTeamStatus activity) {
    switch (activity) {
      case ConfigTeamStatus::ACTIVITY_1: return go(one, C2G_DAILY_ENTER_FLOOR{}, C2G_DAILY_FIGHT{});
      case ConfigTeamStatus::ACTIVITY_2:
        return go(one, C2G_ROBBER_ENTER{upTo(1) ? HOLLOW : DUNES, ROBBER_KINGS, 1}, C2G_MAP_MEET{CHAOS_ROBBER});
      case ConfigTeamStatus::ACTIVITY_3:
        return go(one, C2G_ENTER_DEAD_FIELD_PERSONAL{}, C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL{});
      case ConfigTeamStatus::ACTIVITY_4: return go(one, C2G_ENTER_COMBATTEAM_PVE{}, C2G_CREATE_FIGHT_COMBATTEAM_PVE{});
      default: return go(one, C2G_DRAGON_QUEST_TEAM_SELECT{1 + upTo(1)}, C2G_DRAGON_QUEST_GO{});
    }
  }

  void say(Friend& one, ConfigTeamQueue word) {
    // Every word other than READY takes an earlier consent back.
    one.agrees = word == ConfigTeamQueue::READY;
    one.player->send(C2G_TEAM_QUEUE{word});
  }
  void comeIfCalled(Friend& one) {
    // Without a call there is nothing to accept, and no consent may be recorded.
    if (!hears<G2C_TEAM_CALL>(*one.player)) return;
    const auto call = one.player->last<G2C_TEAM_CALL>();
    // Accepting a call is consent to both the journey and its price. The leave to pay lasts only
    // until the next check.
    one.agrees = one.pays = true;
    one.player->send(C2G_TEAM_COME{call.activity, call.place});
  }
  // Sends what the friend does by his own will.
  template <class... Messages>
  void go(Friend& one, const Messages&... messages) {
    (one.player->send(messages), ...);
    // His own journey becomes the new starting point, so check does not take it for being led
    // there by others.
    note(one);
  }
  void goHome(Friend& one) {
    // Nobody keeps track of which place he is in, so he sends the farewell of each of them.
    go(one, C2G_DAILY_EXIT_FLOOR{}, C2G_EXIT_DEAD_FIELD_PERSONAL{}, C2G_EXIT_COMBATTEAM_PVE{}, C2G_ROBBER_LEAVE{},
       C2G_DRAGON_QUEST_LEAVE{});
    // Consent given for an earlier journey must not outlast it.
    say(one, ConfigTeamQueue::UNREADY);
  }
  void finishFight(Neighbour& player) {
    // The two messages are meant for a running fight only.
    if (!realm::isFighting(*player.session)) return;
    player.send(C2G_FIGHT_FAST_END{});
    player.send(C2G_FIGHT_LEAVE{});
  }

  void note(Friend& one) {
    one.room = realm::stayOf(*one.player->session);
    one.tokens = one.player->bag().count(CHAOS_TOKEN);
  }
  void check(Friend& one) {
    // The old state is copied first because note overwrites it in place.
    const Friend before = one;
    note(one);
    // Only arriving somewhere needs consent; leaving, when the room becomes null, does not. Say
    // linden has said READY with 500 tokens and hazel leads him off: the room differs, agrees is
    // true, and he must still have 500 unless he accepted a call in this step.
    if (one.room && one.room != before.room) {
      EXPECT_TRUE(before.agrees) << one.player->account << " has been taken along unasked";
      EXPECT_TRUE(before.pays || one.tokens == before.tokens) << one.player->account << " has paid unasked";
      // One consent is good for one journey. To be moved a second time he has to agree again.
      one.agrees = false;
    }
    one.pays = false;
  }

  // A number from 0 to most, both included: upTo(2) picks one of three friends. The division is
  // unsigned, so the result cannot be negative.
  int upTo(int most) { return int(dice() % unsigned(most + 1)); }

  Neighbour maple{realm, "maple@home", "Maple"};
  // The order matters: friends[0] is hazel, who invites the others and sets out first at the end
  // of each game.
  Friend friends[3] = {{&hazel}, {&linden}, {&maple}};
  std::mt19937 dice;
};

TEST_F(FriendsByChance, NobodyIsTakenAlongUnaskedAndAllCanSetOut) {
  const int64_t begun = now;
  for (int game = 1; game <= GAMES && !HasFailure(); ++game) {
    SCOPED_TRACE(game);
    // The choices depend only on the number of the game and are the same in each run, so a failure
    // comes again.
    dice.seed(unsigned(game));
    // Counted from the beginning and not from the last game, since the deeds let time pass too.
    // Each game thus starts a whole number of days after the first.
    now = begun + game * realm::DAY;  // the tower has its nights
    pass(1);
    gather();
    // Gathering may have changed something, so the comparison starts from here.
    for (Friend& each : friends) note(each);
    for (int step = 0; step < STEPS && !HasFailure(); ++step) {
      act(friends[size_t(upTo(2))]);
      // All three are looked at after each deed, because it is the other two who might have been
      // moved by it.
      for (Friend& each : friends) check(each);
    }

    for (Friend& each : friends) goHome(each);
    // None of the deeds dissolves the team, so it must still be whole after any game.
    ASSERT_EQ(members(hazel), 3u);
    // The last part goes by the rules: a call, everybody ready, then one sets out and the other
    // two must be taken into the fight with her.
    callTo(hazel, ConfigTeamStatus::ACTIVITY_1);
    for (Friend& each : friends) say(each, ConfigTeamQueue::READY);
    setOut(friends[0], ConfigTeamStatus::ACTIVITY_1);
    for (Friend& each : friends) {
      // The first has already finished and gone home when the second is looked at, so the fight
      // must go on for those who remain.
      EXPECT_TRUE(realm::isFighting(*each.player->session)) << each.player->account;
      finishFight(*each.player);
      goHome(each);
    }
  }
}

}  // namespace
