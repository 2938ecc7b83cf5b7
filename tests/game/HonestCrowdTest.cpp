// Honest players, a quarter of them in one school. No rule that holds back ill guests hurts them, and whatever they
// come for has room for all.

#include <set>

#include "game/net/BossEvents.h"
#include "game/net/Chat.h"
#include "game/net/Fight.h"
#include "game/net/Invitation.h"
#include "game/net/LegionWar.h"
#include "game/net/UnionWar.h"
#include "realm/bossEvents/BossCourse.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/unionWar/UnionWar.h"
#include "rules/Calendar.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr int PLAYERS = 120;

// Gives distinct names up to 676 players: 0 is "Qaa", 27 is "Qbb" and 259, the highest used here,
// is "Qjz".
std::string nameOf(int player) { return {'Q', char('a' + player / 26), char('a' + player % 26)}; }

struct HonestCrowd : TeamOfNeighbours {
  HonestCrowd() {
    for (int i = 0; i < PLAYERS; ++i) {
      const std::string name = nameOf(i);
      Neighbour& one = *players.emplace_back(std::make_unique<Neighbour>(realm, name, name));
      // Players 0, 4, 8 and so on share one address, 30 of the 120. A limit for each address must
      // leave room for them.
      one.session->from = i % 4 ? "198.51.100." + std::to_string(i) : "192.0.2.1";
      openAllFeatures(*one.session, 30);
    }
  }
  // A busy machine leaves out a second now and then.
  void passOne() {
    // From 14 the clock goes to 16, and the realm never beats at 15. Loops that wait must
    // therefore compare with "less than", since the exact second may be skipped.
    now += now % 7 ? 1 : 2;
    realm.beat();
  }
  std::vector<std::unique_ptr<Neighbour>> players;
};

TEST_F(HonestCrowd, AllMayGreetAndSeeTheMonsterThatHasCome) {
  // One second after the event opens; the monster itself comes only when the pause is over.
  now += calendarRow(BOSS_EVENT_RULES[MONSTER_SIEGE].calendar).until(realm.localTime()) + 1;
  const int64_t comes = now + ConfigMonsterSiege::pause;
  for (int i = 0; i < PLAYERS; ++i) {
    Neighbour& one = *players[size_t(i)];
    one.send(C2G_BOSS_EVENT{MONSTER_SIEGE, BOSS_ENTER});
    EXPECT_TRUE(one.last<G2C_BOSS_EVENT>().inside);
    // Read and dropped, so that the check after the greeting speaks of the greeting alone.
    one.refusal();
    one.send(C2G_CHANNEL_SEND{.channel = WORLD, .data = "Hello, all!"});
    EXPECT_EQ(one.refusal(), 0) << i;
    // Up to 24 players enter and greet between two beats, which makes a crowd within one second.
    if (i % 24 == 0) passOne();
  }
  while (now < comes) passOne();
  // Collected over ten seconds: each player has to see a waiting monster at least once, but not
  // all at the same moment.
  std::set<const Neighbour*> seeing;
  for (const int64_t until = now + 10; now < until; passOne())
    for (const auto& one : players)
      if (std::ranges::any_of(one->last<G2C_MAP_PEOPLE>().people, &MapPerson::waits)) seeing.insert(one.get());
  EXPECT_EQ(seeing.size(), players.size());
}

// However few people live in the legion, or in the alliance, against which all heroes have come.
TEST_F(HonestCrowd, AllFindAFoeInAWar) {
  auto& legions = realm.common().part<realm::LegionWars>().home;
  auto& alliances = realm.common().part<realm::UnionWars>().home;
  for (const bool allied : {true, false}) {
    SCOPED_TRACE(allied ? "alliances" : "legions");
    // Both are brought to life again in each round, before their start times are read, because the
    // round before has moved the clock.
    legions.live(realm);
    alliances.live(realm);
    now = allied ? alliances.start + UnionWarPlan::of(false).until(opUnionConfig::STAGE_ONE) + 1
                 : legions.start + opLegionWar::wait + 1;
    for (const auto& one : players) {
      // All 120 stand on one side.
      one->session->part<realm::Hero>().faction = 1;
      allied ? one->send(C2G_UNION_WAR{false, UnionWarAsk::EnterMap}) : one->send(C2G_FACTIONWAR{false, WAR_ENTER});
      // What was heard in the first war would otherwise count as a fight in the second.
      one->heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    }
    for (const int64_t until = now + 15; now < until; passOne())
      for (const auto& one : players) {
        // Whoever is fighting asks no more; the others try again after each beat with the newest
        // list of people.
        if (hears<G2C_FIGHT_BEGIN>(*one)) continue;
        std::vector<MapPerson> foes = one->last<G2C_MAP_PEOPLE>().people;
        std::erase_if(foes, [](const MapPerson& each) { return !each.waits || !each.level || each.status; });
        // The id spreads the players over the foes: with five of them, id 7 asks for index 2 and
        // id 8 for index 3. If all took the first, they would crowd around one foe.
        if (!foes.empty()) one->send(C2G_MAP_MEET{foes[size_t(one->id()) % foes.size()].id});
      }
    EXPECT_EQ(std::ranges::count_if(players, [](const auto& one) { return hears<G2C_FIGHT_BEGIN>(*one); }), PLAYERS);
    // Ends the fights, so that the heroes are free for the next round.
    for (const auto& one : players) {
      one->send(C2G_FIGHT_FAST_END{});
      one->send(C2G_FIGHT_LEAVE{});
    }
  }
}

// One in ten has an old hero, from before there were secrets. He needs the invitation once.
TEST(HonestRealm, StaysOpenToAllWhenItsHostPutsSomebodyOutAndInvitesAnew) {
  for (const int players : {5, 50, 260}) {
    SCOPED_TRACE(players);
    RealmOfThatDay there;
    // Each call is a new visit that goes through all the steps, creating the role included, even
    // if the hero exists. Only being let into the game counts, not the answers on the way.
    const auto come = [&](int i, const std::string& word, const std::string& secret) {
      const std::string name = nameOf(i);
      Visitor one(there.realm);
      one.session->from = i % 4 ? "198.51.100." + std::to_string(i) : "192.0.2.1";
      one.send(C2G_INVITATION{word});
      one.send(C2G_LOGIN{name, secret});
      one.send(C2G_CREATE_ROLE{name, 1});
      one.send(C2G_ENTER_GAME{});
      return one.heard.contains(messageIdOf<G2C_ENTER_GAME>);
    };
    const auto isOld = [](int i) { return i % 10 == 3; };
    there.realm.invitation = "first";
    for (int i = 0; i < players; ++i) EXPECT_TRUE(come(i, "first", isOld(i) ? "" : "his own")) << i;
    there.realm.out = {nameOf(0)};
    there.realm.invitation = "second";
    // The first word is no longer valid, so only a secret given earlier helps. Player 1 comes in,
    // player 3 has an old hero and does not, and player 0 has been put out.
    for (int i = 0; i < players; ++i) EXPECT_EQ(come(i, "first", "his own"), i && !isOld(i)) << i;
    // The old heroes bring the new word and a secret together. The loop below relies on this
    // visit, as it expects them again without that word.
    for (int i = 3; i < players; i += 10) EXPECT_TRUE(come(i, "second", "his own")) << i;
    for (int i = 1; i < players; ++i) EXPECT_TRUE(come(i, "", "his own")) << i;
  }
}

// An evening's talk with three friends and with up to five others is all there the next day. When a crowd of strangers
// writes meanwhile, the friends' last words still are.
TEST(HonestRealm, KeepsWhatFriendsHaveSaid) {
  constexpr int FRIENDS = 3, OTHERS = 5;
  for (const int players : {5, 50, 260}) {
    SCOPED_TRACE(players);
    RealmOfThatDay there;
    std::vector<std::unique_ptr<Neighbour>> all;
    for (int i = 0; i < players; ++i) all.push_back(std::make_unique<Neighbour>(there.realm, nameOf(i), nameOf(i)));
    Neighbour& she = *all[0];
    // The clock moves on a second with each line, so no two lines of a talk are written at the
    // same time.
    const auto writes = [&](Neighbour& from, Neighbour& to, int lines) {
      for (int i = 0; i < lines; ++i, ++there.now) from.send(C2G_CHANNEL_SEND{CHAT, std::to_string(i), to.id()});
    };
    // With 5 players there are 4 partners and no strangers, so the crowd loops below do nothing;
    // from 50 players on there are 8 partners.
    const int partners = std::min(players - 1, FRIENDS + OTHERS);
    for (int i = 1; i <= partners; ++i) {
      if (i <= FRIENDS) {
        she.send(C2G_FRIEND_ADD{all[size_t(i)]->id()});
        all[size_t(i)]->send(C2G_APPLY_FRIEND_ADD_AGREE{she.id(), 1});
      }
      // A friend's talk grows to 8 turns of 5 lines from each side, 80 in all, and another's to 2
      // turns, 20 in all.
      for (int turn = 0; turn < (i <= FRIENDS ? 8 : 2); ++turn) {
        writes(she, *all[size_t(i)], 5);
        writes(*all[size_t(i)], she, 5);
      }
    }
    // She comes back each time, so what is counted is what the realm sends to someone returning. A
    // partner missing from the list counts as 0 lines.
    const auto linesWith = [&](int i) {
      she.comeBack();
      const auto talks = she.last<G2C_FRIEND_TALKS>().talks;
      const auto talk =
          std::ranges::find(talks, all[size_t(i)]->id(), [](const auto& each) { return each.partner.roleId; });
      return talk == talks.end() ? 0 : talk->lines.size();
    };
    for (int i = 1; i <= partners; ++i) EXPECT_EQ(linesWith(i), i <= FRIENDS ? 80 : 20) << i;
    // Of 260 players 251 are strangers, who write 2510 lines. Friends' talks may shrink from 80 to
    // 60 lines, but the short talks must stay whole.
    for (int i = partners + 1; i < players; ++i) writes(*all[size_t(i)], she, 10);
    for (int i = 1; i <= partners; ++i) EXPECT_GE(linesWith(i), i <= FRIENDS ? 60 : 20) << i;
    for (int i = partners + 1; i < players; ++i) writes(she, *all[size_t(i)], 5);
    // Only the friends are checked now: once she has answered every stranger herself, the other
    // partners' talks may give way.
    for (int i = 1; i <= std::min(partners, FRIENDS); ++i)
      EXPECT_GE(linesWith(i), 60) << i << ", though she answers all";
  }
}

}  // namespace
