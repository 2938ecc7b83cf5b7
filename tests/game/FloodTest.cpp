// A guest who does the same again and again, as no client lets him. His friend neither loses his connection for it, nor
// misses how it ends.

#include <deque>

#include "game/net/Chat.h"
#include "game/net/ChatGroup.h"
#include "game/net/CombatTeam.h"
#include "game/net/Duel.h"
#include "game/net/HomePage.h"
#include "game/net/Item.h"
#include "game/net/Legion.h"
#include "game/net/PuzzlePalace.h"
#include "game/net/Voice.h"
#include "realm/people/Absence.h"
#include "rules/Calendar.h"
#include "rules/HomePage.h"
#include "rules/Voice.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr int OFTEN = 1000, BOUQUET = 40050;
constexpr size_t A_SECOND = 150'000;  // bytes that a slow line carries

struct FloodTest : TeamOfNeighbours {
  size_t line = A_SECOND;
  // Acts OFTEN times while the clock stands still, then lets one more second pass. Both spans are
  // measured by themselves, so news that was held back may not come as one great heap afterwards
  // either. The two seconds before let go what earlier steps have left over.
  void flood(const char* what, const std::function<void()>& act) {
    pass(2);
    linden.bytes = 0;
    for (int i = 0; i < OFTEN; ++i) act();
    EXPECT_LT(linden.bytes, line) << what;
    linden.bytes = 0;
    pass(1);
    EXPECT_LT(linden.bytes, line) << what;
  }
};

using Heroes = std::vector<std::unique_ptr<Neighbour>>;
Heroes crowdIn(realm::Realm& realm, size_t size) {
  Heroes heroes;
  while (heroes.size() < size) {
    std::string name = "Q";
    // Writes the hero's index as three letters, the lowest digit first: 27 is 1 + 1 * 26 and gives
    // "Qbba". Names stay distinct for up to 26 * 26 * 26 = 17576 heroes.
    for (size_t rest = heroes.size(), i = 0; i < 3; ++i, rest /= 26) name += char('a' + rest % 26);
    heroes.push_back(std::make_unique<Neighbour>(realm, name, name));
    openAllFeatures(*heroes.back()->session);
    heroes.back()->session->part<realm::Hero>().faction = 1;
  }
  return heroes;
}

TEST_F(FloodTest, ListsFillNobodysLineAndEndAsTheyAre) {
  line = 60'000;  // a phone's, far from the next mast
  std::vector<std::unique_ptr<Neighbour>> others;
  for (int i = 0; i < 60; ++i) {
    const std::string name = "Guest" + std::to_string(i);
    others.push_back(std::make_unique<Neighbour>(realm, name, name));
    others.back()->send(C2G_FRIEND_ADD{linden.id()});
  }
  // Each round changes the list of requests, which already holds sixty others. The last step of a
  // round is a new request, so in the end Hazel must stand last in the list.
  flood("requests", [&] {
    hazel.send(C2G_FRIEND_BLACK{linden.id(), true});
    hazel.send(C2G_FRIEND_BLACK{linden.id(), false});
    hazel.send(C2G_FRIEND_ADD{linden.id()});
  });
  EXPECT_EQ(linden.last<G2C_FRIEND_APPLY_LIST>().strangers.back().roleId, hazel.id());

  // These texts alone come to 60 * 900 = 54,000 characters. If each egg sent them all again, the
  // second egg would already be too much for the line of 60,000 bytes.
  for (const auto& other : others) other->send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), std::string(900, 'x')});
  // There are just as many eggs as the flood throws, so the final count also shows that none was
  // lost on the way.
  hazel.bag().put(HOME_EGGS, OFTEN);
  flood("eggs", [&] { hazel.send(C2G_SPACE_SEND_EGG{linden.id()}); });
  EXPECT_EQ(linden.last<G2C_SPACE>().space.jdCount, OFTEN);

  linden.send(C2G_FACTION_JOIN{1});
  // Every round ends with joining, so the list of members that Linden heard last must have Hazel
  // in it.
  flood("the legion", [&] {
    hazel.send(C2G_FACTION_JOIN{0});
    hazel.send(C2G_FACTION_JOIN{1});
  });
  const auto members = linden.last<G2C_FACTION_INFO>().members;
  EXPECT_TRUE(engine::findBy(members, &LegionMember::roleId, hazel.id()));
}

TEST_F(FloodTest, WhatHeAsksForHimselfComesAtOnce) {
  hazel.bag().put(HOME_EGGS, OFTEN);
  hazel.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), std::string(3000, 'x')});
  for (int eggs = 1; eggs <= OFTEN; ++eggs) hazel.send(C2G_SPACE_SEND_EGG{linden.id()});
  // The news lags behind on purpose while the eggs fly. His own question is answered with the full
  // count, and that answer also settles the news still owed to him: the second that follows must
  // not bring it again.
  EXPECT_LT(linden.last<G2C_SPACE>().space.jdCount, OFTEN);
  linden.send(C2G_SPACE_QUERY_MY_SPACE{linden.id()});
  EXPECT_EQ(linden.last<G2C_SPACE>().space.jdCount, OFTEN);
  linden.heard.clear();
  pass(1);
  EXPECT_FALSE(hears<G2C_SPACE>(linden)) << "he knows it already";
}

// A member's client shows a captain's call only while it knows that the captain waits. So the news of the team must not
// come after the call.
TEST_F(FloodTest, ACallFindsTheTeamAsItIs) {
  befriend();
  join();
  hazel.bag().put(HOME_EGGS, OFTEN);
  hazel.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), std::string(3000, 'x')});
  pass(1);
  // The eggs put news of a large home page in front of what matters. No time passes between them
  // and the call, so the team's new state can't simply be waited for.
  for (int eggs = 0; eggs < 10; ++eggs) hazel.send(C2G_SPACE_SEND_EGG{linden.id()});
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_1});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_1});
  ASSERT_TRUE(hears<G2C_TEAM_CALL>(linden));
  EXPECT_EQ(linden.last<G2C_TEAM>().teamState, ConfigTeamStatus::ACTIVITY_1);
}

TEST_F(FloodTest, WhoeverAsksForAPlaceAgainTellsNobodyAnew) {
  linden.send(C2G_COMBATTEAM_CREATE{"Salt Owls"});
  hazel.send(C2G_COMBATTEAM_QUERY_ALL{});
  const auto teams = hazel.last<G2C_COMBATTEAM_ALL>().teamList;
  const auto* team = engine::findBy(teams, &CombatTeamRecord::teamName, "Salt Owls");
  ASSERT_TRUE(team);
  // The same request is sent twice: the first tells the captain of an applicant, the second must
  // leave him in peace.
  for (const bool isNew : {true, false}) {
    linden.heard.clear();
    hazel.send(C2G_COMBATTEAM_JOIN{team->teamId});
    EXPECT_EQ(hears<G2C_COMBATTEAM_UPDATE>(linden), isNew);
  }
}

// Everybody waits while the realm looks into a text.
TEST_F(FloodTest, ATextIsMeasuredBeforeAnythingIsDoneWithIt) {
  int kinds = 0;
  for (const auto& [id, kind] : MessageKinds::all()) {
    const auto message = kind.make(id);
    engine::Value fields = message->fields();
    bool hasText = false;
    // Puts an overlong text into every text field that the kind of message has, so a new kind is
    // covered as soon as it is registered.
    for (auto& [name, field] : fields.names()) {
      hasText |= field.isText();
      if (field.isText()) field = std::string(6000, 'n');
    }
    // A voice is left out because its clip may rightly be longer than these 6000 characters.
    if (!hasText || !kind.name.starts_with("C2G_") || id == messageIdOf<C2G_CHANNEL_VOICE>) continue;
    message->setFields(fields);
    engine::NetPackWriter writer;
    writer.WriteUShort(id);
    message->pack(writer);
    realm.receive(*hazel.session, writer.body());
    EXPECT_EQ(hazel.refusal(), RESULT_STUMBLED) << kind.name;
    ++kinds;
  }
  // Guards against a loop that skips everything and so proves nothing.
  EXPECT_GT(kinds, 20);
}

TEST_F(FloodTest, NobodyLooksIntoAMessageThatIsLongerThanAnyClientSends) {
  for (const auto& [id, kind] : MessageKinds::all()) {
    if (!kind.name.starts_with("C2G_")) continue;
    engine::NetPackWriter writer;
    writer.WriteUShort(id);
    // The body is no proper message of its kind. A voice gets a higher length than the others,
    // since it has to lie above the 40 KB that a clip may have.
    writer.WriteRawData(std::string(id == messageIdOf<C2G_CHANNEL_VOICE> ? 50'000 : 20'000, '\1'));
    realm.receive(*hazel.session, writer.body());
    EXPECT_EQ(hazel.refusal(), RESULT_STUMBLED) << kind.name;
  }
}

TEST_F(FloodTest, HearsTheSameNewsOfSomebodyOnceAMinute) {
  const auto isTold = [&](const char* of) {
    // Forgets only earlier results, so that hears() answers for the one call that follows.
    linden.heard.erase(messageIdOf<G2C_RESULT>);
    realm::tellHero(realm, linden.id(), RESULT_FRIEND_ADDED, {of});
    return hears<G2C_RESULT>(linden);
  };
  EXPECT_TRUE(isTold("Hazel"));
  EXPECT_FALSE(isTold("Hazel"));
  // Other arguments make it other news: Yarrow's is told at once, though Hazel's has just been
  // held back.
  EXPECT_TRUE(isTold("Yarrow"));
  pass(61);
  EXPECT_TRUE(isTold("Hazel"));
}

TEST_F(FloodTest, NobodyTalksWithoutEndBeforeADuel) {
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_FACTION_JOIN{1});
  linden.send(C2G_CHANNEL_FIGHT{});
  hazel.send(C2G_CHANNEL_FIGHT_LINK_YES{.playerId = linden.id()});
  hazel.send(C2G_CHANNEL_FIGHT_CHAT{"Good luck!"});
  EXPECT_TRUE(hears<G2C_CHANNEL_FIGHT_CHAT>(linden));
  // Uses up what may be said. The line after it no longer reaches Linden but comes back to its
  // writer as unsaid, with its text.
  for (int i = 0; i < OFTEN; ++i) hazel.send(C2G_CHANNEL_FIGHT_CHAT{"Good luck!"});
  linden.heard.clear();
  hazel.send(C2G_CHANNEL_FIGHT_CHAT{"And?"});
  EXPECT_FALSE(hears<G2C_CHANNEL_FIGHT_CHAT>(linden));
  EXPECT_EQ(hazel.last<G2C_CHANNEL_UNSAID>().line.data, "And?");
}

// A crowd could fill his line in seconds: a clip has up to 40 KB.
TEST_F(FloodTest, VoicesLeaveHisLineFreeAndCanBeHeardAllTheSame) {
  std::vector<std::unique_ptr<Neighbour>> others;
  for (int i = 0; i < 5; ++i) {
    const std::string name = "Guest" + std::to_string(i);
    others.push_back(std::make_unique<Neighbour>(realm, name, name));
  }
  std::string clip;
  int said = 0;
  flood("voices", [&] {
    clip.assign(LONGEST_CLIP, char('a' + said++ % 20));
    others[size_t(said) % others.size()]->send(
        C2G_CHANNEL_VOICE{CHAT, "Linden", clip, int32_t(clip.size()), LONGEST_VOICE});
  });
  // The line that tells of a voice carries the clip's number as its text. With it Linden can fetch
  // the sound that was not sent along.
  const ChatLine line = linden.last<G2C_FRIEND_MESSAGE>().line;
  linden.send(C2G_CHANNEL_GET_VOICE{WORLD, std::stoll(line.data)});
  // The number is reckoned from the sound that came, so it matches only if this is the very clip
  // that the line spoke of.
  EXPECT_EQ(std::to_string(voiceIdOf(linden.last<G2C_CHANNEL_GET_VOICE>().recordBuffer)), line.data);
  pass(1);
  hazel.send(C2G_CHANNEL_VOICE{CHAT, "Linden", std::string(400, 'x'), 400, 1});
  EXPECT_EQ(linden.last<G2C_CHANNEL_VOICE>().recordBuffer, std::string(400, 'x')) << "comes by itself again";
}

// Linden gets all talks as he comes in. More is kept of those with his friends.
TEST_F(FloodTest, StrangersMakeNobodysWayIntoTheGameLong) {
  const auto writes = [&](Neighbour& one) {
    for (int i = 0; i < 60; ++i) {
      one.send(C2G_CHANNEL_SEND{CHAT, std::string(LONGEST_LINE, 'x'), linden.id()});
      pass(1);
    }
  };
  befriend();
  linden.send(C2G_CHANNEL_SEND{CHAT, "How are you?", hazel.id()});
  writes(hazel);
  Neighbour yarrow{realm, "yarrow@home", "Yarrow"};
  writes(yarrow);
  Neighbour sage{realm, "sage@home", "Sage"};
  linden.send(C2G_CHANNEL_SEND{CHAT, "Who are you?", sage.id()});
  writes(sage);
  linden.comeBack();
  const auto talks = linden.last<G2C_FRIEND_TALKS>().talks;
  ASSERT_EQ(talks.size(), 3u);
  EXPECT_EQ(talks[0].lines.size(), 30u) << "though his own line is gone";
  // Yarrow is neither a friend nor answered, so only 10 of her 60 lines come along.
  EXPECT_EQ(talks[1].lines.size(), 10u);
  // Linden's question and the 60 lines that Sage wrote after it.
  EXPECT_EQ(talks[2].lines.size(), 61u);
  writes(hazel);
  hazel.send(C2G_FRIEND_DELETE{linden.id()});
  linden.comeBack();
  // Hazel is no friend any more by now. Had she become a mere stranger, 10 lines would be left, as
  // with Yarrow.
  EXPECT_EQ(linden.last<G2C_FRIEND_TALKS>().talks[0].lines.size(), 30u) << "of a friend whom he has answered, too";
}

// Heroes who write to one another without end, alone and in groups, fill neither the memory nor the disk.
TEST_F(FloodTest, ARealmKeepsSoMuchOfWhatAHeroHasSaid) {
  const auto talkers = crowdIn(realm, 60);
  const auto writes = [&](Neighbour& one, C2G_CHANNEL_SEND line) {
    line.data = std::string(LONGEST_LINE, 'x');
    for (int i = 0; i < 50; ++i) {
      one.send(line);
      now += 1;
    }
  };
  for (const auto& each : talkers) {
    // With 50 lines each way, 60 talks make 6000 lines for Hazel, and what is written for her must
    // stay below the size of 400.
    writes(*each, {.channel = CHAT, .name = hazel.id()});
    writes(hazel, {.channel = CHAT, .name = each->id()});
  }
  // Fifteen groups of 50 lines make 750, of which the file may hold no more than the size of 200.
  for (int i = 0; i < 15; ++i) {
    hazel.send(C2G_CHAT_GROUP_CREATE{});
    writes(hazel, {.channel = GROUP, .groupId = hazel.last<G2C_CHAT_GROUP_CREATE>().groupId});
  }
  constexpr size_t A_LINE = 300;  // bytes
  EXPECT_LT(engine::writeJson(realm.written()[hazel.account]["privateTalks"]).size(), 400 * A_LINE);
  EXPECT_LT(engine::writeJson(realm.written()[""]["groups"]).size(), 200 * A_LINE);
}

TEST_F(FloodTest, NobodyCoversHisScreenWithNews) {
  const auto linesOf = [&](const std::function<void()>& act) {
    int lines = 0;
    for (int i = 0; i < OFTEN; ++i) {
      act();
      // Counts the acts that brought Linden a line. It relies on refusal() handing out each line
      // once, which is also why a call before the count clears away what came earlier.
      lines += linden.refusal() != 0;
    }
    return lines;
  };
  befriend();
  linden.send(C2G_TEAM_INVITE{hazel.id()});
  hazel.send(C2G_TEAM_ANSWER{linden.id(), 1});
  linden.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  pass(10);
  linden.refusal();
  // No time passes during these thousand calls, so whatever limits the lines can't recover in
  // between. After ten seconds of quiet a single call must get through again.
  const int stays = linesOf([&] { hazel.send(C2G_TEAM_QUEUE{ConfigTeamQueue::STAYS}); });
  EXPECT_GT(stays, 0);
  EXPECT_LE(stays, 10);
  pass(10);
  hazel.send(C2G_TEAM_QUEUE{ConfigTeamQueue::STAYS});
  EXPECT_EQ(linden.refusal(), RESULT_TEAM_STAYS);

  const int64_t bouquets = hazel.bag().put(BOUQUET, OFTEN).id;
  // No line appears while the bouquets come in. Seconds later one line tells of them all: 1000
  // bouquets at 10 each are the 10000 below.
  EXPECT_EQ(linesOf([&] { hazel.send(C2G_FRIEND_USE_ITEM{bouquets, 1, linden.id()}); }), 0);
  pass(4);
  EXPECT_EQ(linden.last<G2C_RESULT>().arguments, (std::vector<std::string>{"Hazel", "10000"})) << "one sum for all";
}

// What many friends give him again and again he reads as one sum of each.
TEST_F(FloodTest, HearsTheEndOfManyGiftsSoon) {
  const auto friends = crowdIn(realm, 30);
  std::map<const Neighbour*, int64_t> bouquets;
  for (const auto& each : friends) {
    each->send(C2G_FRIEND_ADD{linden.id()});
    linden.send(C2G_APPLY_FRIEND_ADD_AGREE{each->id(), 1});
    bouquets[each.get()] = each->bag().put(BOUQUET, OFTEN).id;
  }
  for (int second = 0; second < 200; ++second, pass(1))
    for (const auto& each : friends) each->send(C2G_FRIEND_USE_ITEM{bouquets[each.get()], 1, linden.id()});
  // Two seconds for each of the 30 friends and 20 more, 80 in all, are enough to tell every sum
  // that is still owed. After that there must be silence.
  pass(2 * int(friends.size()) + 20);
  linden.heard.clear();
  pass(20);
  EXPECT_FALSE(hears<G2C_RESULT>(linden));
}

// Whoever has come takes the realm's time with each beat, though he does nothing.
struct Town : RealmOfThatDay {
  // The first ten beats are not measured, so the work that comes only once after the arrival
  // doesn't count.
  explicit Town(size_t size) : heroes(crowdIn(realm, size)) { secondsOfBeats(10); }
  double secondsOfBeats(int beats) {
    timespec begins{}, ends{};
    // Takes the processor time of this thread alone, so the time in which other programs run is
    // left out.
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &begins);
    for (int i = 0; i < beats; ++i, ++now) {
      // Even beats send him out and odd ones in again, so there is a change to be told at each
      // beat.
      if (isInPalace) heroes.front()->send(C2G_PUZZLE_PALACE_ENTER{i % 2 != 0});  // all others see him come and go
      realm.beat();
    }
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &ends);
    return double(ends.tv_sec - begins.tv_sec) + double(ends.tv_nsec - begins.tv_nsec) * 1e-9;
  }
  void enterPalace() {
    // The palace opens by the calendar, so the clock is set one second past its beginning before
    // anybody enters.
    now += calendarRow("PUZZLEPALACE").until(realm.localTime()) + 1;
    for (const auto& each : heroes) each->send(C2G_PUZZLE_PALACE_ENTER{});
    isInPalace = true;
    secondsOfBeats(10);
  }
  const Heroes heroes;
  bool isInPalace = false;
};

// One full town is compared with several small ones that have as many heroes together. They take turns: so a busy
// machine, or a cache that is too small for them, slows down both alike.
TEST(CrowdTest, TakesNotMuchMoreTimeThanItsHeroesDoAlone) {
  constexpr size_t TOWNS = 5, OF_EACH = 50;
  Town full(TOWNS * OF_EACH);
  // A deque builds each town in place and never moves it. A Town can't be moved, since its heroes
  // are a const list of unique pointers.
  std::deque<Town> others;
  while (others.size() < TOWNS) others.emplace_back(OF_EACH);
  const auto expectAlike = [&](const char* where) {
    // The best of five rounds counts on both sides, because a disturbance can only make a round
    // slower.
    double together = 1e9, apart = 1e9;
    for (int i = 0; i < 5; ++i) {
      constexpr int BEATS = 5;
      together = std::min(together, full.secondsOfBeats(BEATS));
      double sum = 0;
      for (Town& town : others) sum += town.secondsOfBeats(BEATS);
      apart = std::min(apart, sum);
    }
    // If each hero looked at all others, the full town would take 250 * 250 = 62,500 looks and the
    // small ones 5 * 50 * 50 = 12,500. A bound of twice the time lies well between that and an
    // equal share.
    EXPECT_LT(together, 2 * apart) << where << ": if each looked at all others, it would be 5 times as much";
  };
  expectAlike("town");
  full.enterPalace();
  for (Town& town : others) town.enterPalace();
  expectAlike("palace");
}

TEST_F(FloodTest, ACrowdOfOneAddressThatWhispersLeavesHisLineFree) {
  const Heroes crowd = crowdIn(realm, 100);
  // Shares one address among all hundred, so that together they count as one source. Each sends
  // only 20 lines, but 2000 arrive in all.
  for (const auto& each : crowd) each->session->from = "192.0.2.1";
  pass(1);
  linden.bytes = 0;
  for (const auto& each : crowd)
    for (int i = 0; i < 20; ++i) each->send(C2G_CHANNEL_SEND{CHAT, std::string(LONGEST_LINE, 'x'), linden.id()});
  EXPECT_LT(linden.bytes, A_SECOND);
}

TEST_F(FloodTest, ACrowdSeesInTurnWhoStandsInTheTown) {
  const Heroes crowd = crowdIn(realm, 250);
  pass(10);
  // Only what is heard from now on may count, since everybody has already been told of the town
  // before Hazel's level changes.
  for (const auto& each : crowd) each->heard.clear();
  hazel.session->part<realm::Hero>().level = 50;
  const auto seeing = [&] {
    return std::ranges::count_if(crowd, [&](const auto& each) {
      return hears<G2C_MAP_PEOPLE>(*each) && seenBy(*each, hazel) && seenBy(*each, hazel)->level == 50;
    });
  };
  pass(1);
  EXPECT_GT(seeing(), 0);
  // Her new level must not go to everybody in the same second, as 250 messages at once would be a
  // heap of their own. Seven seconds after the change all must know it.
  EXPECT_LT(seeing(), 100);
  pass(6);
  EXPECT_EQ(seeing(), 250);
}

}  // namespace
