// What two players do to each other, and what each of them sees of the other.

#include <set>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/net/Arena.h"
#include "game/net/Auction.h"
#include "game/net/Chat.h"
#include "game/net/ChatGroup.h"
#include "game/net/CombatTeam.h"
#include "game/net/Deal.h"
#include "game/net/Duel.h"
#include "game/net/Fight.h"
#include "game/net/HomePage.h"
#include "game/net/Invitation.h"
#include "game/net/Item.h"
#include "game/net/Legion.h"
#include "game/net/Mail.h"
#include "game/net/Map.h"
#include "game/net/Mentor.h"
#include "game/net/Voice.h"
#include "realm/arena/Ladder.h"
#include "realm/auction/Auctions.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/friend/Friends.h"
#include "realm/login/Door.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "rules/Friends.h"
#include "tests/TestFolder.h"
#include "tests/game/Neighbours.h"

namespace {

// Entry of the item whose id goes with C2G_ROLE_CHANGE_NAME; the tests gain one before each
// renaming.
constexpr int NEW_NAME = 40010;

// What a neighbour hears is kept by message id. A test therefore clears or erases it first
// wherever it has to tell a new message from one that came before.
struct TwoPlayers : TeamOfNeighbours {
  // Puts both into legion 1, so that a challenge from one is read by the other.
  void shareLegion() {
    for (Neighbour* each : {&hazel, &linden}) each->send(C2G_FACTION_JOIN{1});
  }
};

TEST_F(TwoPlayers, OneAccountIsPlayedOnceAtATime) {
  // A second login with Hazel's account while her first session still stands. The old one is told,
  // and from then on neither its requests nor a login with another account may have any effect.
  Neighbour phone{realm, hazel.account, "Hazel"};
  EXPECT_TRUE(hears<G2C_LOGIN_ELSEWHERE>(hazel));
  hazel.heard.clear();
  hazel.send(C2G_FRIEND_ADD{linden.id()});
  hazel.send(C2G_LOGIN{linden.account});
  EXPECT_TRUE(hazel.heard.empty());
  EXPECT_FALSE(hears<G2C_LOGIN_ELSEWHERE>(phone));
  // The phone has taken the place of Hazel's old session, so with Linden there are two.
  EXPECT_EQ(realm.players.size(), 2u);

  // Counts the friend requests that have reached Linden, which shows whether a sender was taken
  // for a player and for which one.
  const auto asked = [&] { return linden.last<G2C_FRIEND_APPLY_LIST>().strangers.size(); };
  Visitor beside(realm);  // he names the account, and does not enter the game
  beside.send(C2G_LOGIN{hazel.account});
  beside.send(C2G_FRIEND_ADD{linden.id()});
  EXPECT_EQ(asked(), 0u);
  // The login must change nothing: the request after it still comes from Hazel, and is the one
  // that Linden gets.
  phone.send(C2G_LOGIN{linden.account});  // nobody becomes somebody else while he plays
  phone.send(C2G_FRIEND_ADD{linden.id()});
  EXPECT_EQ(asked(), 1u);
}

TEST_F(TwoPlayers, OpenNoAccountByItsNameAlone) {
  // Each call is a new visitor who is gone when it returns, so only what the realm itself
  // remembers links one call to the next. The list of roles is the sign that the login was let in.
  const auto opens = [&](const std::string& account, const std::string& secret, const std::string& newHero = "") {
    Visitor visitor(realm);
    visitor.send(C2G_LOGIN{account, secret});
    if (!newHero.empty()) visitor.send(C2G_CREATE_ROLE{newHero, 1});
    return visitor.heard.contains(messageIdOf<G2C_ROLE_LIST>);
  };
  EXPECT_TRUE(opens("wren@home", "somebody who only looks"));
  EXPECT_FALSE(realm.accounts().contains("wren@home"));  // whoever types names fills no realm with them
  // The first look above has stored neither the account nor its secret, so a different secret is
  // still free to be chosen here. With the hero the account comes into being, and from now on it
  // opens to this secret alone.
  EXPECT_TRUE(opens("wren@home", "her own word", "Wren"));
  EXPECT_FALSE(opens("wren@home", "second"));
  EXPECT_FALSE(opens("wren@home", ""));
  EXPECT_TRUE(opens("wren@home", "her own word"));
  EXPECT_EQ(engine::writeJson(realm.written()).find("her own word"), std::string::npos);
  EXPECT_TRUE(opens(hazel.account, "hers"));  // it had none, and belongs to her device from now on
  EXPECT_FALSE(opens(hazel.account, "another"));
  // Both log in before the account exists, so both are let in. The one who first makes a hero gets
  // it, and the hero of the second must not replace hers.
  Visitor first(realm), second(realm);  // who both find the name free
  for (Visitor* each : {&first, &second}) each->send(C2G_LOGIN{"finch@home", "her own word"});
  first.send(C2G_CREATE_ROLE{"Finch", 1});
  second.send(C2G_CREATE_ROLE{"Siskin", 1});
  EXPECT_EQ(realm.account("finch@home").part<realm::Hero>().name, "Finch");
}

// Whoever has a hero and his secret keeps his way in. An account that nobody has locked yet, or that the host has
// opened for a friend, is taken by nobody else: she comes with the word that he has told her.
TEST_F(TwoPlayers, AreJoinedByWhoeverIsInvited) {
  realm.invitation = "k7m2x9qf3t";
  // A word of nullptr sends no invitation at all, while "" sends an empty one. Each visitor is
  // new, so a word given in one call does not help in the next.
  const auto comes = [&](const std::string& account, const char* word, const char* secret = "hers") {
    Visitor visitor(realm);
    if (word) visitor.send(C2G_INVITATION{word});
    visitor.send(C2G_LOGIN{account, secret});
    // Exactly one of the two must happen: the list of roles arrives, or the refusal says that he
    // was not invited.
    EXPECT_NE(visitor.refusal() == RESULT_NOT_INVITED, visitor.heard.contains(messageIdOf<G2C_ROLE_LIST>));
    return visitor.heard.contains(messageIdOf<G2C_ROLE_LIST>);
  };
  // Hazel's account has a hero but no secret yet, so knowing its name is not enough while an
  // invitation is asked for. The next call brings the word, and its secret then belongs to the
  // account.
  EXPECT_FALSE(comes(hazel.account, nullptr, "a stranger's"));
  EXPECT_TRUE(comes(hazel.account, "k7m2x9qf3t"));
  EXPECT_TRUE(comes(hazel.account, nullptr));
  EXPECT_TRUE(comes(hazel.account, "an older one"));
  // No word, an empty one and one that lacks its last letter are all refused; the whole word has
  // to match.
  for (const char* word : {(const char*)nullptr, "", "k7m2x9qf3"}) EXPECT_FALSE(comes("wren@home", word));
  EXPECT_TRUE(comes("wren@home", "k7m2x9qf3t"));
  realm.invitation.clear();
  EXPECT_TRUE(comes("wren@home", nullptr));
  // He logs in while no word is needed, and the host sets one before the hero is made. The making
  // of a hero has to ask again, or an early login would keep the door open.
  Visitor late(realm);
  late.send(C2G_LOGIN{"wren@home"});
  realm.invitation = "another";
  late.send(C2G_CREATE_ROLE{"Wren", 1});
  EXPECT_EQ(late.refusal(), RESULT_NOT_INVITED) << "the door has been closed meanwhile";
}

TEST_F(TwoPlayers, AreRidOfWhomeverTheHostPutsOut) {
  // The name serves as account and as hero. The address is set before the login, so that each
  // message is judged by it.
  const auto come = [&](const std::string& name, const std::string& from) {
    auto guest = std::make_unique<Visitor>(realm);
    guest->session->from = from;
    guest->send(C2G_LOGIN{name});
    guest->send(C2G_CREATE_ROLE{name, 1});
    return guest;
  };
  // Entering the game may be refused without harm to the guest object, so the realm's list of
  // players is what decides.
  const auto plays = [&](Visitor& guest) {
    guest.send(C2G_ENTER_GAME{});
    return realm.players.contains(guest.session.get());
  };
  constexpr auto ILL = "192.0.2.7", HOME = "192.0.2.8";
  // Finch shares the address with Illo and Siskin and has a hero, but he is left out of the loop
  // below and so has not entered the game when the address is put out.
  const auto illo = come("Illo", ILL), second = come("Siskin", ILL), late = come("Finch", ILL),
             wren = come("Wren", HOME);
  for (const auto& each : {&illo, &second, &wren}) ASSERT_TRUE(plays(**each));

  // Only Illo is named here. Capitals in the key and in the name and the spaces around the sign do
  // not matter, the line behind a semicolon is passed over, and an empty value names nobody. Of
  // five players four remain: Hazel, Linden, Siskin and Wren.
  realm.out = realm::outIn("[realm]\nplayers=0\nOut = illo\n; out=Wren\nout=\n");
  putOut(realm);
  EXPECT_EQ(illo->refusal(), RESULT_PUT_OUT);
  EXPECT_EQ(realm.players.size(), 4u) << "nobody else goes";
  // This time an address is listed, on a line with a Windows ending. Siskin is playing from it and
  // goes; Wren, from another one, stays.
  realm.out = realm::outIn("out=Illo\nout=192.0.2.7\r\n");
  putOut(realm);
  EXPECT_EQ(second->refusal(), RESULT_PUT_OUT);
  EXPECT_FALSE(plays(*late)) << "he stood at the door";
  EXPECT_FALSE(plays(*come("Siskin", "198.51.100.1"))) << "his heroes go with him, wherever he comes from";
  // Hazel's account has no secret yet, so a login with "his" could have locked it. He is turned
  // away before that, and the next visitor can still open it with "hers".
  Visitor knocks(realm);
  knocks.session->from = ILL;
  knocks.send(C2G_LOGIN{hazel.account, "his"});
  EXPECT_EQ(knocks.refusal(), RESULT_PUT_OUT);
  Visitor returns(realm);
  returns.send(C2G_LOGIN{hazel.account, "hers"});
  EXPECT_TRUE(returns.heard.contains(messageIdOf<G2C_ROLE_LIST>)) << "he has locked nobody out";
  // A new name from the listed address gets neither into the game nor into the accounts.
  EXPECT_FALSE(plays(*come("Crane", ILL)));
  EXPECT_FALSE(realm.accounts().contains("Crane"));
  EXPECT_TRUE(realm.players.contains(wren->session.get()));
  // Nothing of the ban outlasts the list: once it is empty, Illo may enter from the same address.
  realm.out.clear();
  EXPECT_TRUE(plays(*come("Illo", ILL)));
}

// His friend and his squad go on without him.
TEST_F(TwoPlayers, AreRidForGoodOfAHeroWhoseNameTheHostEmpties) {
  // Linden is given every tie that has to be cut later: a friend, a squad that he leads with Hazel
  // in it, and a talk with her.
  befriend();
  linden.send(C2G_COMBATTEAM_CREATE{"Salt Owls"});
  hazel.send(C2G_COMBATTEAM_JOIN{realm::combatTeamOf(realm, linden.id())->id});
  linden.send(C2G_COMBATTEAM_DEAL{hazel.id(), 1});
  linden.send(C2G_CHANNEL_SEND{CHAT, "How are you?", hazel.id()});
  // The host's edit is made on a copy of the written realm, so the one that is running keeps its
  // Linden.
  engine::Value all = realm.written();
  all.names()[linden.account].names()["hero"].names()["name"] = "";
  const TestFolder folder;
  // Two files with the same content, as each of the two realms below starts from one of its own.
  // What happens in the first must not reach the second.
  for (const char* file : {"realm.json", "anew.json"}) engine::writeFile(folder.path + file, engine::writeJson(all));
  std::vector<std::string> errors;
  // Errors logged from here on are gathered, since the emptied name has to be dealt with quietly;
  // the list is expected to be empty.
  const engine::LogListener log([&](engine::LogLevel level, std::string_view line) {
    if (level == engine::LogLevel::Error) errors.emplace_back(line);
  });
  realm::Realm next(folder.path + "realm.json");
  // The new realm runs on the fixture's clock, which the loop moves on by one second with each
  // beat.
  next.now = realm.now;
  Neighbour again(next, hazel.account, "Hazel");
  for (int i = 0; i < 3; ++i, ++now) next.beat();
  EXPECT_TRUE(next.players.contains(again.session.get()));
  EXPECT_TRUE(again.last<G2C_FRIENDS>().friends.empty());
  EXPECT_TRUE(again.last<G2C_FRIEND_TALKS>().talks.empty());
  // With Linden gone, Hazel has moved up to the first place in the squad.
  EXPECT_EQ(again.last<G2C_COMBATTEAM_MEMBERS>().memberList.at(0).roleId, hazel.id());
  EXPECT_TRUE(next.written()[linden.account].isNothing());
  EXPECT_EQ(errors, std::vector<std::string>());

  realm::Realm other(folder.path + "anew.json");
  other.now = realm.now;
  // Linden makes a new hero on his old account before Hazel arrives. His number is the same as
  // before, and still he must not get back his place at the head of the squad.
  const Neighbour newcomer(other, linden.account, "Linden");
  Neighbour leader(other, hazel.account, "Hazel");
  EXPECT_EQ(leader.last<G2C_COMBATTEAM_MEMBERS>().memberList.at(0).roleId, hazel.id())
      << "though he is there before her";
}

// Account names can be made to give any number.
TEST_F(TwoPlayers, HaveNumbersOfTheirOwn) {
  // Each account name gives a number that is taken or must stay free: Hazel's, that of the empty
  // account, zero, that of somebody who lives here, and one among the strangers.
  const struct {
    const char* account;
    int64_t number;
  } DOUBLES[] = {
      {"kKUHIUPvcWJeVz1D", hazel.id()},
      {"gdzSFI2oDgaFstz4", realm::heroIdOf("")},
      {"jvN0MPyHqkjkLENJ", 0},
      {"WoZtWN4oU0xP7G6C", 900026},  // lives here
      {"QJdZnteHXDOgWcjT", realm::FIRST_STRANGER + 7},
  };
  for (const auto& [account, number] : DOUBLES) {
    // If the way numbers are made ever changes, these names no longer collide. The test then stops
    // here instead of passing for nothing.
    ASSERT_EQ(realm::heroIdOf(account), number);
    Neighbour intruder{realm, account, "Rowan"};
    EXPECT_EQ(intruder.refusal(), RESULT_ACCOUNT_TAKEN) << number;
    EXPECT_FALSE(hears<G2C_ENTER_GAME>(intruder)) << number;
    EXPECT_FALSE(realm.accounts().contains(account)) << number;
  }
  // The hero is written straight into the realm, past the check that has just refused this
  // account. Only new heroes are turned away for their number; one that exists already may enter.
  realm.account("kKUHIUPvcWJeVz1D").part<realm::Hero>().name = "Rowan";  // two that have shared it for long come in
  EXPECT_TRUE(hears<G2C_ENTER_GAME>(*std::make_unique<Neighbour>(realm, "kKUHIUPvcWJeVz1D", "")));
}

TEST_F(TwoPlayers, AreCalledAgainOnAnotherDevice) {
  join();
  // Hazel calls her team to an activity while Linden is still on his first device, so the phone
  // was not there for the call. It has to be repeated to the new session within a second.
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_1});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_1});
  Neighbour phone{realm, linden.account, "Linden"};
  pass(1);
  EXPECT_TRUE(hears<G2C_TEAM_CALL>(phone));
}

TEST_F(TwoPlayers, FloodNobodyWithWhispers) {
  // Sends the numbers one by one and returns the last one that Linden has read. If that is the
  // last one sent, it came through; otherwise the end of the row was held back.
  const auto whisper = [&](int from, int to) {
    for (int i = from; i <= to; ++i)
      hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = std::to_string(i), .name = linden.id()});
    return linden.lastWords();
  };
  EXPECT_EQ(whisper(1, 14), "14") << "what a tunnel has held back arrives at once";
  EXPECT_EQ(hazel.refusal(), 0);
  EXPECT_NE(whisper(15, 60), "60");
  EXPECT_EQ(hazel.refusal(), RESULT_CHAT_FLOOD);
  // The refused line comes back to the sender with its words, so that her client can take it out
  // of the talk.
  EXPECT_EQ(hazel.last<G2C_CHANNEL_UNSAID>().line.data, "60") << "nor does it stand in her talk";
  // Many of the lines up to 60 were refused. If they had counted, six seconds would hardly be
  // enough for 61 to get through.
  pass(6);
  EXPECT_EQ(whisper(61, 61), "61") << "what was refused does not count";
  // Uses up what she may say once more. The limit must hang on the player and not on her session,
  // or a new login would lift it.
  whisper(62, 100);
  Neighbour again{realm, hazel.account, "Hazel"};
  again.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "101", .name = linden.id()});
  EXPECT_EQ(again.refusal(), RESULT_CHAT_FLOOD) << "a new login is no rest";
}

// Anybody can begin many heroes.
TEST_F(TwoPlayers, HearNoMoreOfAHundredHeroesOfOneHomeThanOfAFamily) {
  constexpr int MANY = 130;  // more than their home may say in a minute
  std::vector<std::unique_ptr<Neighbour>> crowd;
  for (int i = 0; i < MANY; ++i) {
    crowd.push_back(std::make_unique<Neighbour>(realm, "crowd" + std::to_string(i), "Crow" + std::to_string(i)));
    // All 130 get one address, which makes them one home to the realm, though each has an account
    // of his own.
    crowd.back()->session->from = "192.0.2.1";
  }
  // Lets each of the crowd say one line and counts those that Linden hears. His messages are
  // cleared before each, so an earlier line is not counted again.
  const auto lines = [&] {
    int heard = 0;
    for (const auto& each : crowd) {
      linden.heard.clear();
      each->send(C2G_CHANNEL_SEND{.channel = WORLD, .data = "Listen"});
      heard += hears<G2C_CHANNEL_MSG>(linden);
    }
    return heard;
  };
  constexpr int SCHOOL = 120;
  // 120 of 130 beginners are heard, so the last ten are refused. Hazel is not of that home, and
  // her line goes through although its share is used up.
  EXPECT_EQ(lines(), SCHOOL) << "a school that has begun today may greet";
  hazel.send(C2G_CHANNEL_SEND{.channel = WORLD, .data = "Is anybody there?"});
  EXPECT_TRUE(hears<G2C_CHANNEL_MSG>(linden)) << "others are still heard";
  // After 30 seconds the first 120 lines still count and nobody gets through. After 30 more they
  // are a minute old, and the whole share is free again.
  pass(30);
  EXPECT_EQ(lines(), 0) << "in a minute a family says no more";
  EXPECT_EQ(crowd.back()->refusal(), RESULT_CHAT_CROWD);
  pass(30);
  EXPECT_EQ(lines(), SCHOOL);
  // At level 20 all 130 are heard, although 120 lines of this minute are used up already.
  for (const auto& each : crowd) each->session->part<realm::Hero>().level = 20;
  EXPECT_EQ(lines(), MANY) << "a grown one may be larger";
  // Six seconds later the home has said far more than its share, so at least one of the crowd is
  // refused, whatever his level. A minute of rest gives everybody his line back.
  pass(6);
  EXPECT_LT(lines(), MANY) << "but does not go on like that";
  pass(60);
  EXPECT_EQ(lines(), MANY);
  // The crowd speaks twice within six seconds and so uses up what the home may say. Hazel then
  // moves in with them, and her first line must still be heard.
  pass(6);
  lines();
  hazel.session->from = crowd.front()->session->from;
  hazel.session->part<realm::Hero>().level = 20;
  linden.heard.clear();
  hazel.send(C2G_CHANNEL_SEND{.channel = WORLD, .data = "I live here, too"});
  EXPECT_TRUE(hears<G2C_CHANNEL_MSG>(linden)) << "she has said nothing in this minute";
  pass(60);
  int inTurn = 0;
  for (int round = 0; round < 3; ++round)
    for (const auto& each : crowd) {
      each->comeBack();
      // comeBack() brings a new session, so the address has to be set again before he speaks.
      each->session->from = "192.0.2.1";
      linden.heard.clear();
      each->send(C2G_CHANNEL_SEND{.channel = WORLD, .data = "Listen"});
      inTurn += hears<G2C_CHANNEL_MSG>(linden);
      each->session.reset();
    }
  EXPECT_EQ(inTurn, MANY) << "nor does whoever plays them one after the other";
}

// Where many friends play behind one router, each of their talks has other listeners.
TEST_F(TwoPlayers, MayTalkInTheirLegionsThoughManyLiveWithThem) {
  constexpr int MANY = 60, LEGIONS = 6, LINES = 6;
  std::vector<std::unique_ptr<Neighbour>> crowd;
  for (int i = 0; i < MANY; ++i) {
    crowd.push_back(std::make_unique<Neighbour>(realm, "crowd" + std::to_string(i), "Crow" + std::to_string(i)));
    crowd.back()->session->from = "192.0.2.1";
    openAllFeatures(*crowd.back()->session, 30);
  }
  linden.session->part<realm::Hero>().faction = 1;
  // Deals the crowd out evenly over the given number of legions and counts what reaches Linden,
  // who is in legion 1. With 6 legions he hears 10 of the 60 speakers.
  const auto linesHeard = [&](int legions) {
    int heard = 0;
    for (int i = 0; i < MANY; ++i) crowd[size_t(i)]->session->part<realm::Hero>().faction = 1 + i % legions;
    // Nine seconds lie between the rounds, so a single speaker does not run into his own limit,
    // while all six rounds still begin within one minute.
    for (int line = 0; line < LINES; ++line, pass(9))
      for (const auto& each : crowd) {
        linden.heard.clear();
        each->send(C2G_CHANNEL_SEND{.channel = FACTION, .data = "Who comes along?"});
        heard += hears<G2C_CHANNEL_MSG>(linden);
      }
    return heard;
  };
  // 60 speakers with 6 lines each make 360, and a sixth of them, 60, is Linden's. None may be
  // missing, although one address sends all 360.
  EXPECT_EQ(linesHeard(LEGIONS), MANY * LINES / LEGIONS);
  for (const auto& each : crowd) EXPECT_EQ(each->refusal(), 0) << each->account;
  pass(60);
  // Now all 360 lines go to a single legion, and no more than 120 of them may arrive.
  EXPECT_LE(linesHeard(1), 120) << "but no legion is talked down";
}

// A broken line is nobody's own doing.
TEST_F(TwoPlayers, MaySpeakAtOnceWhenTheyComeBack) {
  // Hazel speaks in the same second in which she has come back. A new session must not begin with
  // a time of waiting.
  hazel.comeBack();
  hazel.send(C2G_CHANNEL_SEND{.channel = WORLD, .data = "I am back"});
  EXPECT_EQ(hazel.refusal(), 0);
}

TEST_F(TwoPlayers, SeeEachOtherInTheTown) {
  // Who stands in the town is told with the beat, so a second has to pass before each look.
  pass(1);
  ASSERT_TRUE(seenBy(hazel, linden));
  EXPECT_EQ(seenBy(hazel, linden)->name, "Linden");
  // The level is set in the realm without any message about it; the town must read it anew instead
  // of keeping what it has shown before.
  linden.session->part<realm::Hero>().level = 77;
  join();
  pass(1);
  EXPECT_EQ(seenBy(hazel, linden)->level, 77);
  EXPECT_EQ(seenBy(linden, hazel)->status, int(STATUS_TYPE_TEAM));
  linden.session.reset();
  pass(2);
  EXPECT_FALSE(seenBy(hazel, linden));
}

TEST_F(TwoPlayers, FindTheirFriendsInAFullTown) {
  std::vector<std::unique_ptr<Neighbour>> crowd;
  // 40 more players than usual, so that the town cannot show Hazel everybody. The ASSERT below
  // makes sure of that, and without it the iterator could not be used.
  for (int i = 0; i < 40; ++i)
    crowd.push_back(std::make_unique<Neighbour>(realm, "crowd" + std::to_string(i), "Crow" + std::to_string(i)));
  pass(2);
  const auto unseen = std::ranges::find_if(crowd, [this](const auto& each) { return !seenBy(hazel, *each); });
  ASSERT_NE(unseen, crowd.end());
  // The number of people shown has to be the same afterwards: the new friend takes the place of
  // somebody else. Linden is not his friend, and still does not see him.
  const size_t there = people.size();
  hazel.send(C2G_FRIEND_ADD{(*unseen)->id()});
  (*unseen)->send(C2G_APPLY_FRIEND_ADD_AGREE{hazel.id(), 1});
  pass(2);
  EXPECT_TRUE(seenBy(hazel, **unseen));
  EXPECT_FALSE(seenBy(linden, **unseen));
  EXPECT_EQ(people.size(), there);
}

// Whoever is blocked reaches the other in no way.
TEST_F(TwoPlayers, NobodyHearsWhomHeHasBlocked) {
  // Everything that the requests below need is set up before the block: friendship, a group, a
  // squad, and a pupil and a teacher who have both put their names down. So it is the block that
  // stops them, and nothing else that is missing.
  befriend();
  hazel.send(C2G_CHAT_GROUP_CREATE{});
  hazel.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  hazel.session->part<realm::Hero>().level = 40;
  linden.send(C2G_TEACHER_CANBETEACHER{});
  hazel.send(C2G_TEACHER_CANBESTUDENT{});
  linden.send(C2G_FRIEND_BLACK{hazel.id(), true});
  // What he has heard until now is cleared, so the six attempts must leave him with nothing at
  // all, not even a changed list.
  linden.heard.clear();
  hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Hey!", .name = linden.id()});
  hazel.send(C2G_TEAM_INVITE{linden.id()});
  hazel.send(C2G_COMBATTEAM_INVITE{linden.id()});
  hazel.send(C2G_TEACHER_ASK{linden.id()});
  hazel.send(C2G_CHAT_GROUP_INVITE_JOIN{hazel.last<G2C_CHAT_GROUP_CREATE>().groupId, {linden.id()}});
  hazel.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), "Hey!"});
  EXPECT_TRUE(linden.heard.empty());
}

TEST_F(TwoPlayers, AnswerAnInvitationIntoASquadBeforeItIsRepeated) {
  hazel.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  const int squad = realm::combatTeamOf(realm, hazel.id())->id;
  // True if the invitation has reached Linden as a new one. Hazel's answer has to fit: she reads
  // that he is invited, or that he has been asked already.
  const auto isAsked = [&] {
    linden.heard.clear();
    // The unused read comes first so that an older answer is not taken for the one to this
    // request.
    hazel.refusal();
    hazel.send(C2G_COMBATTEAM_INVITE{linden.id()});
    const bool isNew = hears<G2C_COMBATTEAM_INVITED>(linden);
    EXPECT_EQ(hazel.refusal(), isNew ? RESULT_CORPS_INVITED : RESULT_MARRY_PART_ASKED);
    return isNew;
  };
  EXPECT_TRUE(isAsked());
  // An open invitation is not sent twice. Each of the steps below closes it: he comes back in a
  // new session, he declines, or he joins and leaves again.
  EXPECT_FALSE(isAsked());
  linden.comeBack();
  EXPECT_TRUE(isAsked()) << "he may have gone before he could answer";
  linden.send(C2G_COMBATTEAM_DECLINE{squad});
  EXPECT_EQ(result(hazel), RESULT_CORPS_REFUSED);
  EXPECT_TRUE(isAsked());
  linden.send(C2G_COMBATTEAM_JOIN{squad});
  EXPECT_EQ(realm::combatTeamOf(realm, linden.id()), realm::combatTeamOf(realm, hazel.id()));
  linden.send(C2G_COMBATTEAM_QUIT{});
  EXPECT_TRUE(isAsked());
}

TEST_F(TwoPlayers, FriendsSeeEachOtherComeAndGo) {
  befriend();
  // The list is looked at right after he goes or comes. The clock does not move in between, so the
  // realm has to send it at once.
  const auto isThere = [&] { return hazel.last<G2C_FRIENDS>().friends.at(0).isOnline; };
  EXPECT_TRUE(isThere());
  linden.session.reset();
  EXPECT_FALSE(isThere());
  linden.comeBack();
  EXPECT_TRUE(isThere());
}

TEST_F(TwoPlayers, AreFriendsWhenBothHaveAsked) {
  // His request is waiting when she sends hers, which therefore counts as her consent. It must
  // also vanish from her list, or she would be asked about somebody who is a friend already.
  linden.send(C2G_FRIEND_ADD{hazel.id()});
  hazel.refusal();
  hazel.send(C2G_FRIEND_ADD{linden.id()});
  EXPECT_EQ(hazel.refusal(), RESULT_FRIEND_ADDED);
  EXPECT_TRUE(hazel.last<G2C_FRIEND_APPLY_LIST>().strangers.empty());
}

// Only one request arrives. Whoever is blocked hears the same, and does not learn it.
TEST_F(TwoPlayers, HearOnceThatARequestIsSent) {
  hazel.send(C2G_TEAM_INVITE{linden.id()});
  EXPECT_EQ(hazel.refusal(), RESULT_TEAM_ASKED);
  hazel.send(C2G_TEAM_INVITE{linden.id()});
  EXPECT_EQ(hazel.refusal(), RESULT_MARRY_PART_ASKED);
  linden.send(C2G_FRIEND_BLACK{hazel.id(), true});
  // Drops an older answer, asks, and returns the answer to this request alone.
  const auto asks = [](Neighbour& one, int64_t whom) {
    one.refusal();
    one.send(C2G_FRIEND_ADD{whom});
    return one.refusal();
  };
  Neighbour wren{realm, "wren@home", "Wren"};
  // Linden has blocked her, Wren has not, and the third is nobody's player. All three must give
  // the same two answers in the same order, first "asked" and then "asked already".
  for (const int64_t whom : {linden.id(), wren.id(), realm::FIRST_STRANGER}) {
    EXPECT_EQ(asks(hazel, whom), RESULT_FRIEND_ASKED) << whom;
    EXPECT_EQ(asks(hazel, whom), RESULT_MARRY_PART_ASKED) << whom;
  }
  wren.send(C2G_APPLY_FRIEND_ADD_AGREE{hazel.id(), 0});
  EXPECT_EQ(asks(hazel, wren.id()), RESULT_FRIEND_ASKED) << "she has said no, and is asked anew";
}

TEST_F(TwoPlayers, HearWhoseFriendsListIsFull) {
  // He asks while his list has room, and it is filled up before she agrees. The limit therefore
  // has to be checked when she consents, not only when he asks.
  linden.send(C2G_FRIEND_ADD{hazel.id()});
  // Goes straight to the realm's own function with one number after another from 900001 on, until
  // the list holds as many as it may.
  for (int i = 1; i <= friendOptions::maxFriendCount; ++i) realm::befriend(*linden.session, 900000 + i);
  hazel.refusal();
  hazel.send(C2G_APPLY_FRIEND_ADD_AGREE{linden.id(), 1});
  EXPECT_EQ(hazel.refusal(), RESULT_FRIENDS_FULL_THERE);
  linden.refusal();
  linden.send(C2G_FRIEND_ADD{hazel.id()});
  EXPECT_EQ(linden.refusal(), RESULT_FRIENDS_FULL);
  // "Add friend" beside a suggestion takes it away first. But this time nobody has been asked.
  const Neighbour wren{realm, "wren@home", "Wren"};
  // The suggestion is taken away, but no request to Wren follows. So she has to be among the next
  // suggestions again, or she would be lost to him for nothing.
  linden.send(C2G_DELETE_RECOMMEND_FRIEND{wren.id()});
  linden.send(C2G_FRIEND_RECOMMEND_FRIENDS{});
  const auto suggested = linden.last<G2C_FRIEND_RECOMMEND_FRIENDS>().players;
  EXPECT_TRUE(engine::findBy(suggested, &PersonRecord::roleId, wren.id()));
}

TEST_F(TwoPlayers, WriteOnAHomePageAsMuchAsItsFieldHolds) {
  std::string words;
  // The sign takes three bytes in UTF-8, so 500 of them are 1500 bytes. A limit that counted bytes
  // as letters would refuse a text that the field accepts.
  for (int i = 0; i < 500; ++i) words += "龙";
  hazel.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), words});
  EXPECT_EQ(hazel.refusal(), 0);
}

TEST_F(TwoPlayers, FindAFriendByWhatTheyCallHimNow) {
  befriend();
  linden.send(C2G_FACTION_JOIN{realm::FIRST_LEGION});
  // The friends list follows with the beat, not with the message that joins the legion or changes
  // the name.
  realm.beat();
  EXPECT_EQ(hazel.last<G2C_FRIENDS>().friends.at(0).factionName, realm::legionName(realm::FIRST_LEGION));
  gain(*linden.session, NEW_NAME, 1);
  const auto& items = linden.bag().all();
  linden.send(C2G_ROLE_CHANGE_NAME{engine::findBy(items, &ItemRecord::entry, NEW_NAME)->id, "Lindwin"});
  realm.beat();
  EXPECT_EQ(hazel.last<G2C_FRIENDS>().friends.at(0).roleName, "Lindwin");
  // The new name is found in small letters too, and the one he has given up still leads to him.
  for (const char* name : {"lindwin", "Linden"}) {  // a report of yesterday still calls him so
    hazel.heard.clear();
    hazel.send(C2G_FRIEND_SEARCH{name});
    ASSERT_TRUE(hazel.heard.contains(messageIdOf<G2C_FRIEND_SEARCH>)) << name;
    EXPECT_EQ(hazel.last<G2C_FRIEND_SEARCH>().player.roleId, linden.id());
  }
  // The hero is left without a name, because "Linden" stays kept for the one who bore it. He
  // himself may take it back, as the last lines show.
  const Neighbour other{realm, "other@home", "Linden"};
  EXPECT_EQ(other.session->part<realm::Hero>().name, "") << "nobody else writes to his friends under it";
  gain(*linden.session, NEW_NAME, 1);
  linden.send(C2G_ROLE_CHANGE_NAME{firstOf(linden.bag(), NEW_NAME).id, "Linden"});
  EXPECT_EQ(linden.session->part<realm::Hero>().name, "Linden");
}

// Voice messages find their reader by his name, so each client has to know the one of today.
TEST_F(TwoPlayers, SpeakToWhomTheyMeanThoughSomebodyElseBearsTheOldNameOfOneByNow) {
  const std::string clip(400, 'x');
  // The whisper opens a talk, whose partner entry is where Hazel's client reads the name of today
  // further down.
  hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Are you there?", .name = linden.id()});
  gain(*linden.session, NEW_NAME, 1);
  const auto& items = linden.bag().all();
  linden.send(C2G_ROLE_CHANGE_NAME{engine::findBy(items, &ItemRecord::entry, NEW_NAME)->id, "Lindwin"});
  Neighbour other{realm, "other@home", "Other"};
  // Set directly, because the realm no longer gives away a name that somebody has borne.
  other.session->part<realm::Hero>().name = "Linden";  // since a time when names that were given up were free
  for (Neighbour* listener : {&linden, &other}) {
    // Both are cleared in each round, so that the voice message is found with the one meant and
    // with him alone: "Linden" now reaches the other, and "Lindwin" the friend.
    linden.heard.clear();
    other.heard.clear();
    const std::string name =
        listener == &other ? "Linden" : hazel.last<G2C_FRIEND_TALKS>().talks.at(0).partner.roleName;
    hazel.send(C2G_CHANNEL_VOICE{CHAT, name, clip, int32_t(clip.size()), 1});
    EXPECT_EQ(hears<G2C_CHANNEL_VOICE>(linden), listener == &linden);
    EXPECT_EQ(hears<G2C_CHANNEL_VOICE>(other), listener == &other);
  }
}

TEST_F(TwoPlayers, KnowTheirLegionAsItIsNow) {
  shareLegion();
  // The name is changed behind the legion's back, so both lists have to be made from the hero as
  // he is when they are asked for.
  linden.session->part<realm::Hero>().name = "Lindwin";
  hazel.send(C2G_FACTION_INFO{});
  hazel.send(C2G_FACTION_MEMBER_REFRESH{});
  const auto info = hazel.last<G2C_FACTION_INFO>().members;
  const auto mates = hazel.last<G2C_FACTION_MEMBERS>().members;
  ASSERT_TRUE(engine::findBy(info, &LegionMember::roleId, linden.id()));
  EXPECT_EQ(engine::findBy(info, &LegionMember::roleId, linden.id())->roleName, "Lindwin");
  EXPECT_TRUE(engine::findBy(mates, &PersonRecord::roleId, linden.id()));
}

// Makes the text of a link, such as 2;7;15;It between two signs: kind 2 with the number 15, shown
// by player 7. The tests use kind 2 for an item from the bag and 3 for a pet.
std::string linkTo(Neighbour& owner, int kind, int64_t id) {
  const std::string link = std::to_string(kind) + ";" + std::to_string(owner.id()) + ";" + std::to_string(id) + ";It";
  return LINK_SIGN + link + LINK_SIGN;
}

// Both watch one battle, each from his own side, and the legion reads of it once.
TEST_F(TwoPlayers, FightADuelThatHasOneWinner) {
  shareLegion();
  hazel.send(C2G_CHANNEL_FIGHT{});
  EXPECT_TRUE(linden.last<G2C_CHANNEL_MSG>().packet.legionPK);
  // The challenge still stands after ten seconds, when Linden takes it up.
  pass(10);
  linden.send(C2G_CHANNEL_FIGHT_LINK_YES{hazel.id()});
  // Each gets a view of his own in which the other one is otherInfo, so the two views have to name
  // each other crosswise.
  const auto room = [](Neighbour& one) { return one.last<G2C_CHANNEL_FIGHT_INFO>().info; };
  EXPECT_EQ(room(hazel).otherInfo.id, linden.id());
  EXPECT_EQ(room(linden).otherInfo.id, hazel.id());
  const int64_t item = hazel.bag().all()[0].id;
  const std::string words = "May the better one win this " + linkTo(hazel, 2, item);
  hazel.send(C2G_CHANNEL_FIGHT_CHAT{words});
  EXPECT_EQ(linden.last<G2C_CHANNEL_FIGHT_CHAT>().data, words);
  // The link in the room's talk has made the item known, so he may ask for it by its number.
  linden.send(C2G_CHANNEL_PET_ITEM{hazel.id(), SHOWN_ITEM, item});
  EXPECT_EQ(linden.last<G2C_CHANNEL_ITEM>().item.id, item);
  hazel.send(C2G_CHANNEL_FIGHT_READY{});
  EXPECT_TRUE(room(linden).otherInfo.ready);
  linden.send(C2G_CHANNEL_FIGHT_READY{});
  // Both are given the same time, so neither client starts the battle before the other.
  EXPECT_EQ(room(hazel).statusTime, room(linden).statusTime);
  pass(7);
  for (Neighbour* each : {&hazel, &linden}) {
    ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(*each)) << each->account;
    EXPECT_EQ(each->last<G2C_FIGHT_BEGIN>().record.left.roleId, each->id());
    // The challenge and whatever else was said are taken away here, so that only lines told from
    // now on can be counted as the report.
    each->heard.erase(messageIdOf<G2C_CHANNEL_MSG>);
    each->send(C2G_FIGHT_FAST_END{});
  }
  // Exactly one has won, though each is shown on the left side of his own battle.
  EXPECT_NE(hazel.last<G2C_FIGHT_RESULT>().won, linden.last<G2C_FIGHT_RESULT>().won);
  std::vector<std::string> told;
  for (Neighbour* each : {&hazel, &linden}) {
    // Both leave, one after the other, and after each the legion's talk is read and emptied. A
    // report for every one who leaves would make two lines in place of one.
    each->send(C2G_FIGHT_LEAVE{});
    if (hears<G2C_CHANNEL_MSG>(linden)) told.push_back(linden.last<G2C_CHANNEL_MSG>().packet.data);
    linden.heard.erase(messageIdOf<G2C_CHANNEL_MSG>);
  }
  ASSERT_EQ(told.size(), 1u);

  hazel.session.reset();  // the battle can still be watched
  // The report holds a link between two signs. The search starts behind the first, and the length
  // is the place of the second minus that start. The two numbers of the link are then sent in
  // reversed order.
  const size_t begin = told[0].find(Edit::LINK_SIGN) + 1;
  const auto link = ChatLink::read(told[0].substr(begin, told[0].find(Edit::LINK_SIGN, begin) - begin));
  ASSERT_TRUE(link);
  linden.send(C2G_FIGHT_CHAMPION_VIEDO{std::to_string(link->second), std::to_string(link->first)});
  EXPECT_FALSE(linden.last<G2C_FIGHT_VIDEO>().packed.empty());
}

TEST_F(TwoPlayers, SeeWhatTheOtherHasShownWhenHeHasGone) {
  const int64_t item = hazel.bag().all()[0].id;
  const int pet = hazel.session->part<realm::Company>().pets[0].entry;
  // The item is linked in the world's talk and the pet on a home page, so both ways of showing
  // have to be remembered after Hazel has gone.
  hazel.send(C2G_CHANNEL_SEND{.channel = WORLD, .data = "Look: " + linkTo(hazel, 2, item)});
  hazel.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), "And " + linkTo(hazel, 3, pet)});
  // Another item of hers, which no link has named; a request for it must stay without an answer.
  const int64_t hidden = hazel.bag().all()[1].id;
  hazel.session.reset();
  linden.send(C2G_CHANNEL_PET_ITEM{hazel.id(), SHOWN_ITEM, hidden});
  EXPECT_FALSE(hears<G2C_CHANNEL_ITEM>(linden)) << "nobody leafs through her bag";
  linden.send(C2G_CHANNEL_PET_ITEM{hazel.id(), SHOWN_ITEM, item});
  EXPECT_EQ(linden.last<G2C_CHANNEL_ITEM>().item.id, item);
  linden.send(C2G_CHANNEL_PET_ITEM{hazel.id(), SHOWN_PET, pet});
  EXPECT_EQ(linden.last<G2C_CHANNEL_PET>().pet.entry, pet);
}

// However many listen, those who live there say each thing once, and repeat nothing for long.
TEST_F(TwoPlayers, HearOneTalk) {
  std::vector<std::string> said;
  // A bare session whose callback gets each message as bytes. The id is read first, and only then
  // the fields, as the rest makes sense for this one type alone. Challenges to a duel are left
  // out, since their words may be the same each time.
  const auto listener = realm.enter([&](const std::string& body) {
    engine::NetPackReader reader(body);
    if (reader.ReadUShort() != messageIdOf<G2C_CHANNEL_MSG>) return;
    G2C_CHANNEL_MSG message;
    readField(reader, message);
    if (!message.packet.legionPK) said.push_back(message.packet.data);
  });
  // The account is set by hand in place of a login, so the session has to be put among the players
  // here too, or it would not be spoken to.
  listener->account = &realm.sample(listener->name = "rowan");
  realm.players.insert(listener.get());
  // One second passes with a beat and 59 are skipped, so each round is a minute and the whole
  // makes four hours.
  for (int minute = 0; minute < 240; ++minute, now += 59) pass(1);
  // Without this, a world in which nobody speaks would pass the next check.
  EXPECT_GT(said.size(), 5u);
  EXPECT_EQ(std::set(said.begin(), said.end()).size(), said.size());
}

TEST_F(TwoPlayers, WhoeverIsLeftInTheDuelsRoomHearsOfIt) {
  shareLegion();
  hazel.send(C2G_CHANNEL_FIGHT{});
  linden.send(C2G_CHANNEL_FIGHT_LINK_YES{hazel.id()});
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_CHANNEL_FIGHT_READY{});
  pass(1);  // in which they may hear of a title
  // Both have said that they are ready, and the battle has not begun. He leaves within that gap.
  linden.session.reset();
  // With the second before it this makes seven, after which the battle in the duel above has
  // begun. Here it must not begin, and Hazel's room is emptied: its own entry has the number 0.
  pass(6);
  EXPECT_EQ(result(hazel), RESULT_DUEL_LEFT);
  EXPECT_EQ(hazel.last<G2C_CHANNEL_FIGHT_INFO>().info.myInfo.id, 0);
  EXPECT_FALSE(hears<G2C_FIGHT_BEGIN>(hazel));
}

TEST_F(TwoPlayers, TalkInAGroup) {
  befriend();
  hazel.send(C2G_CHAT_GROUP_CREATE{});
  const int id = hazel.last<G2C_CHAT_GROUP_CREATE>().groupId;
  const auto lists = [](Neighbour& one) { return one.last<G2C_CHAT_GROUP_LIST>(); };
  linden.send(C2G_CHAT_GROUP_AGREE_JOIN{id, 1});  // nobody has asked him
  EXPECT_TRUE(lists(linden).groups.empty());
  EXPECT_EQ(result(linden), RESULT_REQUEST_GONE);
  hazel.send(C2G_CHAT_GROUP_INVITE_JOIN{id, {linden.id()}});
  linden.send(C2G_CHAT_GROUP_AGREE_JOIN{id, 0});
  EXPECT_EQ(result(hazel), RESULT_CORPS_REFUSED);
  // She invites him twice, and he must find one invitation, not two. The earlier one is gone since
  // he declined it.
  for (int twice = 0; twice < 2; ++twice) hazel.send(C2G_CHAT_GROUP_INVITE_JOIN{id, {linden.id()}});
  ASSERT_EQ(lists(linden).invitations.size(), 1u);
  linden.send(C2G_CHAT_GROUP_AGREE_JOIN{id, 1});
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(lists(*each).groups.at(0).members.size(), 2u);

  linden.session.reset();
  // Linden is away when this is said. The group keeps the line for him and counts it as unread
  // when he returns.
  hazel.send(C2G_CHANNEL_SEND{.channel = GROUP, .data = "Come at dusk", .groupId = id});
  linden.comeBack();
  EXPECT_EQ(lists(linden).groups.at(0).lines.back().data, "Come at dusk");
  EXPECT_EQ(lists(linden).groups.at(0).unread, 1);
  linden.send(C2G_CHAT_GROUP_EXPELEE{id, hazel.id()});  // he does not lead it
  EXPECT_EQ(lists(hazel).groups.size(), 1u);
  // Hazel has led the group and leaves it. Her next line is sent back to her as unsaid, and Linden
  // moves up to the first place.
  hazel.send(C2G_CHAT_GROUP_QUIT{id});
  hazel.send(C2G_CHANNEL_SEND{.channel = GROUP, .data = "Good night", .groupId = id});
  EXPECT_EQ(hazel.last<G2C_CHANNEL_UNSAID>().to, id);
  EXPECT_TRUE(lists(hazel).groups.empty());
  EXPECT_EQ(lists(linden).groups.at(0).members.at(0).roleId, linden.id());
}

// Also when somebody of a legion is in it, whom no list of friends names from the start. He answers, and leads nobody.
TEST_F(TwoPlayers, TalkInAGroupWithWhoeverLivesHere) {
  constexpr int64_t MATE = realm::FIRST_STRANGER + 1200;
  befriend();
  hazel.send(C2G_FRIEND_ADD{MATE});
  // Those who live here answer with the beats, so the friendship and the invitation below each get
  // five seconds before the next step builds on them.
  pass(5);
  hazel.send(C2G_CHAT_GROUP_CREATE{});
  const int id = hazel.last<G2C_CHAT_GROUP_CREATE>().groupId;
  hazel.send(C2G_CHAT_GROUP_INVITE_JOIN{id, {MATE}});
  pass(5);
  hazel.send(C2G_CHAT_GROUP_INVITE_JOIN{id, {linden.id()}});
  linden.send(C2G_CHAT_GROUP_AGREE_JOIN{id, 1});
  hazel.send(C2G_CHANNEL_SEND{.channel = GROUP, .data = "Come at dusk", .groupId = id});
  pass(5);
  EXPECT_EQ(linden.last<G2C_CHAT_GROUP_CHAT>().messageInfo.roleId, MATE);
  // The mate has been in the group longer than Linden. When Hazel goes, the first place must pass
  // him over all the same, because he is not a player.
  hazel.send(C2G_CHAT_GROUP_QUIT{id});
  EXPECT_EQ(linden.last<G2C_CHAT_GROUP_LIST>().groups.at(0).members.at(0).roleId, linden.id());
}

// Whatever one of them buys and sells, the other finds the markets as if he were alone.
TEST_F(TwoPlayers, LeaveEachOtherTheMarkets) {
  constexpr int SPARK = 60005, SPARKS = 300, SPIRIT = 40463, SPIRITS = 3;
  const auto listed = [&](Neighbour& one) {
    one.send(C2G_ITEM_TRADE_LIST{DEAL_MATERIAL});
    const auto rows = one.last<G2C_ITEM_TRADE_LIST>().rows;
    // The row is returned as a copy, since the pointer leads into the local list. The entry has to
    // be on sale, or there is nothing to point to.
    return *engine::findBy(rows, &TradeRow::entryId, SPARK);
  };
  const auto offered = [&](Neighbour& one) {
    one.send(C2G_ITEM_BLACK_MARKET_LIST{DEAL_GOODS});
    const auto rows = one.last<G2C_ITEM_BLACK_MARKET_LIST>().blackMarketList;
    return *engine::findBy(rows, &BlackMarketRow::itemEntry, SPIRIT);
  };
  // Hazel trades first. When Linden's turn comes, he has to find the same counts as she did, so
  // what is left is kept for each player.
  for (Neighbour* each : {&hazel, &linden}) {
    setMoney(each->bag(), COINS, 1'000'000);
    setMoney(each->bag(), DIAMONDS, 1000);
    EXPECT_EQ(listed(*each).buy_count, SPARKS);
    EXPECT_EQ(listed(*each).sell_count, 0);
    EXPECT_EQ(offered(*each).curCount, SPIRITS);
    // Four times 100 is more than the 300 of a day, so the fourth purchase must fail as a whole
    // and leave 300 in the bag.
    for (int i = 0; i < 4; ++i) each->send(C2G_ITEM_TRADE_SALE{SPARK, 100});
    EXPECT_EQ(each->bag().count(SPARK), SPARKS) << "no more are left for him today";
    // Here the bag gives: 60 of the 300 are handed in, and 240 remain.
    each->send(C2G_ITEM_TRADE_BUY{{{firstOf(each->bag(), SPARK).id, 60}}, DEAL_MATERIAL});
    EXPECT_EQ(each->bag().count(SPARK), SPARKS - 60);
    each->send(C2G_ITEM_BLACK_MARKET_SALE{SPIRIT, 1});
    EXPECT_EQ(each->bag().count(SPIRIT), 1);
  }
}

// In the last second each bids what he sees, and nobody's diamonds are lost.
TEST_F(TwoPlayers, BidForOneThingInItsLastSecond) {
  constexpr int RUBY = 61001;
  Neighbour ash{realm, "ash@home", "Ash"};
  openAllFeatures(*ash.session);
  for (Neighbour* each : {&hazel, &linden, &ash}) setMoney(each->bag(), DIAMONDS, 1000);
  hazel.send(C2G_AUCTION_ON_SHELF{hazel.bag().put(RUBY, 1).id, 20, 2});
  auto& house = realm::auctionHouse(realm);
  // The next move of the house itself is put off by a day, so that nobody but these three bids in
  // between.
  house.nextMove = now + 86400;
  // A copy of the auction as both see it at first. Linden and Ash thus name the same price, and
  // the second of them is too late with it.
  const AuctionRecord ruby = house.auctions.back().shown;
  now = ruby.endTime - 1;
  // The clock has just jumped close to the end, perhaps past the day set above, so the move is put
  // off anew.
  house.nextMove = now + 86400;
  linden.send(C2G_AUCTION_ITEM_PRIZE{ruby.uId, 0, 1, ruby.curPrize});
  ash.send(C2G_AUCTION_ITEM_PRIZE{ruby.uId, 0, 2, ruby.curPrize});  // he has not seen the other bid yet
  EXPECT_EQ(result(ash), RESULT_AUCTION_MOVED);
  const int price = house.auctions.back().shown.curPrize;
  // With the price as it is now his bid counts, and what he owes is read from the auction
  // afterwards.
  ash.send(C2G_AUCTION_ITEM_PRIZE{ruby.uId, 0, 1, price});
  const int paid = house.auctions.back().shown.curPrize;
  // The seller is away when the time runs out, which must not keep the thing from reaching the
  // winner.
  hazel.session.reset();
  now += 1;
  // No beat has come since the end, so the bid itself has to find that the time is over.
  linden.send(C2G_AUCTION_ITEM_PRIZE{ruby.uId, 0, 1, paid});
  EXPECT_EQ(result(linden), RESULT_AUCTION_GONE);
  hazel.comeBack();
  // The ruby and the returned diamonds arrive by mail, and are fetched before anything is counted.
  for (Neighbour* each : {&hazel, &linden, &ash}) each->send(C2G_EMAIL_ALL{});
  EXPECT_EQ(ash.bag().count(RUBY), 1);
  // Linden was outbid, so his whole stake has come back; Ash has paid only the price of the bid
  // that won.
  EXPECT_EQ(linden.bag().money(DIAMONDS), 1000 + 20) << "with the welcome's 20";
  EXPECT_EQ(ash.bag().money(DIAMONDS), 1000 + 20 - paid);
}

struct InTheArena : TwoPlayers {
  // The order matters: whoever looks into the arena first gets the better rank, so Linden stands
  // where Hazel can rise to.
  InTheArena() {
    linden.send(C2G_FIGHT_CHAMPION_INFO{});
    hazel.send(C2G_FIGHT_CHAMPION_INFO{});  // one rank behind Linden
  }
  // Hazel looks until the arena offers her Linden, and fights him.
  std::optional<ArenaPlayer> fight() {
    // The arena changes its offers with each refresh, so she looks up to 200 times. If he never
    // appears the result is empty, which the tests check before they use it.
    for (int i = 0; i < 200; ++i) {
      hazel.send(C2G_FIGHT_CHAMPION_REFRESH{});
      const auto offered = hazel.last<G2C_FIGHT_CHAMPION_INFO>().enemyList;
      const ArenaPlayer* other = engine::findBy(offered, &ArenaPlayer::id, linden.id());
      if (!other) continue;
      hazel.send(C2G_FIGHT_CHAMPION_BATTLE{other->rank, other->name, other->id});
      hazel.send(C2G_FIGHT_FAST_END{});
      return *other;
    }
    return {};
  }
};

// Whoever is attacked in the arena learns of it, and is met as he is now.
TEST_F(InTheArena, TheyMeetAsTheyAre) {
  auto& ladder = realm.common().part<realm::Ladder>();
  const int rank = ladder.rankOf(linden.id());
  linden.session->part<realm::Hero>().name = "Lindwin";
  // His campaign lineup is cut to a single pet, and hers below gets four that are fifty times as
  // strong, so that she is sure to win.
  linden.session->part<realm::Lineups>().of(BattleQueueType::Campaign).pets = {102};
  for (PetRecord& pet : hazel.session->part<realm::Company>().pets) pet.combateForce *= 50;
  hazel.session->part<realm::Lineups>().of(BattleQueueType::Champion).pets = {102, 106, 112, 118};
  const auto other = fight();
  ASSERT_TRUE(other);
  EXPECT_EQ(other->name, "Lindwin");
  ASSERT_TRUE(hazel.last<G2C_FIGHT_RESULT>().won);
  // She has taken the rank that he held before the battle, which is why it was read at the start.
  EXPECT_EQ(ladder.rankOf(hazel.id()), rank);
  EXPECT_EQ(result(linden), RESULT_ARENA_FALLEN);
  linden.send(C2G_FIGHT_CHAMPION_RECORD{});
  const ArenaRecord record = linden.last<G2C_FIGHT_CHAMPION_RECORD>().records.at(0);
  EXPECT_EQ(record.playerInfo.name, "Hazel");
  // The record is told from his side: it names Hazel as the other one, and 0 stands for his
  // defeat.
  EXPECT_EQ(record.result, 0);
}

// Else a strong player would lead a weak friend past everybody else. His other lineups may follow the campaign's.
TEST_F(InTheArena, NobodyDefendsHisRankWithMuchLessThanHeHas) {
  // Both lineups are reduced to one pet in the second slot, so neither can be what brings the
  // others into the battle.
  for (const auto queue : {BattleQueueType::Campaign, BattleQueueType::ChampionDefence})
    linden.send(C2G_CAMPAIGN_ARRAY{queue, {0, 106, 0, 0, 0, 0}});
  const auto other = fight();
  ASSERT_TRUE(other);
  // The set drops repeated empty slots, so one 0 stands for all of them. The other three pets have
  // been put back beside the one he chose.
  EXPECT_EQ(std::set(other->queue.begin(), other->queue.end()), (std::set{0, 102, 106, 112, 118}));
  // The strength shown in the offer must be the one fought against, so that nobody is lured by a
  // smaller number.
  EXPECT_EQ(hazel.last<G2C_FIGHT_RESULT>().param.target.power, other->force);
}

// Such a battle is over as it begins, and was fought all the same.
TEST_F(InTheArena, WhoeverHasNoPetsIsNotFoughtForNothing) {
  linden.session->part<realm::Company>().pets.clear();
  // Read before the battle, since fight() refreshes the offers and would leave a newer count as
  // the last.
  const int before = hazel.last<G2C_FIGHT_CHAMPION_INFO>().fights.times;
  ASSERT_TRUE(fight());
  ASSERT_TRUE(hazel.last<G2C_FIGHT_RESULT>().won);
  // She comes back in a new session, so the count is what the realm has kept. One attempt is used
  // up, and the time of the next is running.
  hazel.comeBack();
  hazel.send(C2G_FIGHT_CHAMPION_INFO{});
  const ArenaFights fights = hazel.last<G2C_FIGHT_CHAMPION_INFO>().fights;
  EXPECT_EQ(fights.times, before - 1);
  EXPECT_GT(fights.time, 0);
}

}  // namespace
