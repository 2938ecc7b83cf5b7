// One realm for all: what a player does there, the others find.

#include "Results.h"
#include "game/net/ChatGroup.h"
#include "game/net/CombatTeam.h"
#include "game/net/EliteFight.h"
#include "game/net/Excite.h"
#include "game/net/Festival.h"
#include "game/net/HomePage.h"
#include "game/net/Legion.h"
#include "game/net/LegionCamp.h"
#include "game/net/LegionTroops.h"
#include "game/net/Mentor.h"
#include "game/net/SeasonFestivals.h"
#include "game/net/UnionWar.h"
#include "realm/arena/Ladder.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/legion/LegionHall.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/people/Absence.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/unionWar/UnionWar.h"
#include "rules/Festival.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr int64_t ZORA = 900026;

struct SharedRealm : TeamOfNeighbours {
  // The force is written straight into the pets' records, so the time afterwards lets the realm
  // act on it; some tests ask who leads right after this call.
  void setStrength(Neighbour& one, int force) {
    for (PetRecord& pet : one.session->part<realm::Company>().pets) pet.combateForce = force;
    pass(5);
  }
  // Moves in whole days, which keeps the hour, and stays put if the festival is on already. With a
  // festival that no day brings, it would go on for ever.
  void goTo(const char* festival) {
    while (!festivalAt(festival, now, 0)) now += realm::DAY;
  }
};

TEST_F(SharedRealm, FameStaysWithWhoeverHasEarnedIt) {
  // The ladder's entry holds a name beside the id. Once Hazel is Hazelnut and Linden is Hazel, a
  // search by that name would honour the wrong one; the id has to decide, and the name shown is
  // the present one.
  realm.common().part<realm::Ladder>().firsts.push_back({{"Hazel", hazel.id()}, 1});
  hazel.session->part<realm::Hero>().name = "Hazelnut";
  linden.session->part<realm::Hero>().name = "Hazel";
  linden.send(C2G_EXCITE_DATA{"serverjjc"});
  const ExciteState first = linden.last<G2C_EXCITE_DATA>().exciteData.at(0);
  EXPECT_EQ(first.id, hazel.id());
  EXPECT_EQ(first.name, "Hazelnut");
}

TEST_F(SharedRealm, ALegionsLeaderIsNotReplacedByWhoeverIsStronger) {
  hazel.send(C2G_FACTION_JOIN{1});
  setStrength(hazel, 1'000'000);
  ASSERT_TRUE(realm::isLeader(*hazel.session));
  linden.send(C2G_FACTION_JOIN{1});
  const auto members = hazel.last<G2C_FACTION_INFO>().members;
  EXPECT_TRUE(engine::findBy(members, &LegionMember::roleId, linden.id())) << "she sees him come";
  setStrength(linden, 2'000'000);
  EXPECT_TRUE(realm::isLeader(*hazel.session));

  linden.heard.clear();
  hazel.send(C2G_FACTION_PVE_OPEN{});
  EXPECT_FALSE(linden.last<G2C_FACTION_PVE_INFO>().flag) << "open for all";
  // Legion 0 means none. She is told at once; whether Linden leads and knows it is looked at after
  // a pause in which the realm can appoint him.
  hazel.send(C2G_FACTION_JOIN{0});
  const auto told = hazel.last<G2C_HERO_INFO>().changed.at(0);
  EXPECT_EQ(told.name + " " + told.value, "factionPos 0") << "her client knows that she leads nobody";
  pass(5);
  EXPECT_TRUE(realm::isLeader(*linden.session));
  EXPECT_EQ(linden.last<G2C_HERO_INFO>().changed.at(0).name, "factionPos");
}

TEST_F(SharedRealm, AMemberTakesNobodysPlaceInTheEliteFight) {
  auto& war = realm.common().part<realm::EliteWars>().home;
  war.live(realm);
  now = war.start - 60;
  const auto choose = [](Neighbour& by, int64_t id) { by.send(C2G_ELITE_CHOOSE{false, 5, id}); };
  const auto isIn = [&](const Neighbour& one) {
    return engine::findBy(war.teamOf(realm, 1).fighters, &realm::EliteFighter::id, one.id()) != nullptr;
  };
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_FACTION_JOIN{1});
  choose(hazel, hazel.id());
  choose(linden, linden.id());
  EXPECT_EQ(result(linden), RESULT_ELITE_PLACE_TAKEN);
  EXPECT_TRUE(isIn(hazel));
  setStrength(linden, 1'000'000);
  choose(linden, linden.id());
  EXPECT_FALSE(isIn(hazel));
  EXPECT_EQ(result(hazel), RESULT_ELITE_DISPLACED);
  hazel.heard.clear();
  hazel.send(C2G_ELITE_PETS{});
  EXPECT_FALSE(hears<G2C_RESULT>(hazel)) << "she knows, and it is not too late for the others";
}

// Else anybody could come for a moment, use up the day's defence, and go.
TEST_F(SharedRealm, AGuestDecidesNothingForALegion) {
  constexpr int LEGION = 1, DEFENDS = 4;
  hazel.send(C2G_FACTION_JOIN{LEGION});
  realm::bookOf(realm, realm::legions().at(LEGION)).level = DEFENDS;
  auto& war = realm.common().part<realm::EliteWars>().home;
  war.live(realm);
  // Half a day before the fight, so that there is still time to choose. A week is added if that
  // lies too early, which keeps the weekday and the hour.
  now = war.start - realm::DAY / 2;
  if (now < 1'700'000'000 + realm::DAY) now += realm::WEEK;
  // Three rights in one answer: the defence was created (code 0), he was chosen for place 5, and
  // he leads. All three must be false while Hazel is there, in spite of his force of 2,000,000,
  // and true once she has left.
  const auto asks = [&] {
    linden.send(C2G_UNION_PVE{UNION_CREATE});
    const int defence = linden.last<G2C_UNION_PVE_CREATE>().code;
    linden.send(C2G_ELITE_CHOOSE{false, 5, linden.id()});
    return std::tuple(defence == 0, linden.last<G2C_ELITE_ANSWER>().answer == ELITE_CHOSEN,
                      realm::isLeader(*linden.session));
  };
  linden.send(C2G_FACTION_JOIN{LEGION});
  setStrength(linden, 2'000'000);
  EXPECT_EQ(asks(), std::tuple(false, false, false));
  EXPECT_EQ(result(linden), RESULT_LEGION_GUEST);
  hazel.send(C2G_FACTION_JOIN{0});
  EXPECT_EQ(asks(), std::tuple(true, true, true)) << "nobody else is left";
}

// The players are on the map, and look at nothing.
TEST_F(SharedRealm, WhoeverTakesPartIsToldThatItBegins) {
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_FACTION_JOIN{1});
  setStrength(hazel, 1'000'000);
  // Whatever was told before the moment is read and dropped, so that the next refusal() reports
  // what the last step brought.
  const auto at = [&](int64_t time) {
    now = time - 1;
    pass(1);
    for (Neighbour* each : {&hazel, &linden}) each->refusal();
    pass(1);
  };

  auto& fight = realm.common().part<realm::EliteWars>().home;
  fight.live(realm);
  linden.refusal();
  hazel.send(C2G_ELITE_CHOOSE{false, 5, linden.id()});
  EXPECT_EQ(linden.refusal(), RESULT_ELITE_NAMED);
  at(fight.start);
  EXPECT_EQ(linden.refusal(), RESULT_ELITE_BEGINS);
  EXPECT_NE(hazel.refusal(), RESULT_ELITE_BEGINS);

  auto& war = realm.common().part<realm::LegionWars>().home;
  war.live(realm);
  at(war.start);
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(each->refusal(), RESULT_WAR_SOON) << each->account;
  at(war.start + opLegionWar::wait);
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(each->refusal(), RESULT_WAR_BEGINS) << each->account;
  hazel.comeBack();
  pass(1);
  EXPECT_NE(hazel.refusal(), RESULT_WAR_BEGINS) << "she knows";
  at(war.start + opLegionWar::round);
  // The test does not fix who wins the first battle. If legion 1 has an opponent for the next
  // round, both must be told of it; if not, that news must not come.
  const bool won = war.opponentOf(1);
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(each->refusal() == RESULT_WAR_SOON, won) << each->account;

  auto& alliances = realm.common().part<realm::UnionWars>().home;
  for (alliances.live(realm); alliances.start <= now; alliances.live(realm)) now += realm::DAY;
  at(alliances.start + UnionWarPlan::of(false).until(opUnionConfig::STAGE_ONE));
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(each->refusal(), RESULT_UNION_BEGINS) << each->account;
}

TEST_F(SharedRealm, ASquadWhosePlayersStayAwayLosesThoseWhomOthersWant) {
  hazel.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  // Residents may decline, so all of them are asked again, up to 30 times, until three are
  // together; the limit keeps a realm where nobody accepts from hanging the test.
  for (int i = 0; i < 30 && realm::combatTeamOf(realm, hazel.id())->members.size() < 3; ++i) {
    for (const auto& [id, person] : realm::residents(realm)) hazel.send(C2G_COMBATTEAM_INVITE{id});
    pass(5);
  }
  const auto squad = [&] { return realm::combatTeamOf(realm, hazel.id())->members.size(); };
  ASSERT_EQ(squad(), 3u);
  hazel.session.reset();
  // Hides the pass() of the fixture: this one counts days and brings Linden back, that one counts
  // seconds.
  const auto pass = [&](int days) {
    now += days * realm::DAY;
    linden.comeBack();
  };
  linden.send(C2G_COMBATTEAM_CREATE{"Larks"});
  // One invitation an hour, 24 in all, so each call takes a day besides asking for the squad's
  // last member.
  const auto invite = [&] {
    const int64_t wanted = realm::combatTeamOf(realm, hazel.id())->members.back().id;
    for (int hour = 0; hour < 24; ++hour, now += 3600) linden.send(C2G_COMBATTEAM_INVITE{wanted});
    TeamOfNeighbours::pass(5);
  };
  pass(20);
  invite();
  EXPECT_EQ(squad(), 3u);
  // Linden is seen once at a wrong time. If absence were counted from then, Hazel's squad would
  // seem deserted for ages as soon as the clock is right again, and could lose somebody at once.
  const int64_t then = std::exchange(now, 946'684'800);  // a clock that has forgotten the year
  linden.comeBack();
  now = then;
  pass(1);
  EXPECT_EQ(squad(), 3u);
  // By now she has been away for about 34 days: 20, one of invitations, one and 12. Nobody has
  // asked for her people in the last 13, so all are there still; the invitations after that take
  // one, and the loop stops there.
  pass(12);
  EXPECT_EQ(squad(), 3u);
  for (int days = 0; days < 10 && squad() == 3; ++days, pass(1)) invite();
  EXPECT_EQ(squad(), 2u);
}

TEST_F(SharedRealm, TheirNeighboursAreTheSame) {
  hazel.send(C2G_SPACE_LEAVE_MESSAGE{ZORA, "Hazel was here"});
  linden.send(C2G_SPACE_QUERY_MY_SPACE{ZORA});
  EXPECT_EQ(linden.last<G2C_SPACE>().messages.back().str, "Hazel was here");

  size_t taught = 0;
  // One pupil more than a teacher takes. Each is gone at the end of his turn but keeps his place,
  // so the count must stop at opTeacher::pupils although another one asks.
  for (size_t number = 0; number <= opTeacher::pupils; ++number) {
    Neighbour pupil{realm, "pupil" + std::to_string(number), "Pupil " + std::to_string(number)};
    openAllFeatures(*pupil.session, opTeacher::studentLevel());
    pupil.send(C2G_TEACHER_CANBESTUDENT{});
    pupil.send(C2G_TEACHER_ASK{ZORA});
    pass(5);
    taught += pupil.last<G2C_TEACHER_STATUS>().teacher.roleId == ZORA;
  }
  EXPECT_EQ(taught, opTeacher::pupils);
}

// However many come from one address, what a friend or an honest newcomer has left stays there, also while he is away.
TEST_F(SharedRealm, ACrowdHidesNobody) {
  // A whole stay of one guest: a new hero says hello in three ways and is gone when the function
  // returns. His address is set before he logs in, so everything he does counts for it.
  const auto leaveAll = [&](const std::string& name, const std::string& from) {
    Visitor guest(realm);
    guest.session->from = from;
    guest.send(C2G_LOGIN{name + "@home"});
    guest.send(C2G_CREATE_ROLE{name, 1});
    guest.send(C2G_ENTER_GAME{});
    guest.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Hello", .name = linden.id()});
    guest.send(C2G_FRIEND_ADD{linden.id()});
    guest.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), "Hello"});
    now += 7;
    realm.beat();
  };
  const auto crowd = [&](const std::string& name) {
    for (int i = 0; i < 99; ++i) leaveAll(name + std::to_string(i), "192.0.2.1");
  };
  befriend();
  hazel.send(C2G_CHANNEL_SEND{.channel = CHAT, .data = "Hello", .name = linden.id()});
  hazel.send(C2G_SPACE_LEAVE_MESSAGE{linden.id(), "Hello"});
  linden.session.reset();
  // Dora has 199 guests after her and Odo 99, nearly all from one address, and Hazel wrote before
  // any of them. If the newest simply pushed out the oldest, these three would be among the first
  // to go.
  leaveAll("Dora", "192.0.2.2");
  crowd("Guest ");
  leaveAll("Odo", "192.0.2.3");
  crowd("Other ");

  linden.comeBack();
  realm.beat();
  EXPECT_EQ(linden.refusal(), RESULT_HOME_VISITS) << "all of them in one line";
  linden.send(C2G_SPACE_QUERY_MY_SPACE{linden.id()});
  std::set<std::string> talk, ask, visit;
  for (const FriendTalk& each : linden.last<G2C_FRIEND_TALKS>().talks) talk.insert(each.partner.roleName);
  for (const auto& each : linden.last<G2C_FRIEND_APPLY_LIST>().strangers) ask.insert(each.roleName);
  for (const HomeMessage& each : linden.last<G2C_SPACE>().messages) visit.insert(each.name);
  for (const char* name : {"Hazel", "Dora", "Odo"}) {
    EXPECT_TRUE(talk.contains(name)) << name;
    EXPECT_TRUE(visit.contains(name)) << name;
    EXPECT_EQ(ask.contains(name), name != std::string("Hazel")) << name;
  }
}

TEST_F(SharedRealm, WhatIsToldOftenHidesNoOtherNews) {
  linden.session.reset();
  realm::tellHero(realm, linden.id(), RESULT_GROUP_LOST, {"Hazel"});
  for (int i = 0; i < 50; ++i) realm::tellHero(realm, linden.id(), RESULT_FRIEND_ADDED, {std::to_string(i)});
  linden.heard.clear();
  std::vector<int> told;
  linden.comeBack();
  realm.beat();
  linden.comeBack();  // the connection was lost before he could read anything
  linden.heard.clear();
  for (int second = 0; second < 30; ++second) {  // one at a time: each of them can be read
    realm.beat();
    if (const int code = linden.refusal()) told.push_back(code);
  }
  // The rare news must arrive exactly once in spite of two returns; of the 50 frequent ones a part
  // may be dropped, but more than five must be told.
  EXPECT_EQ(std::ranges::count(told, RESULT_GROUP_LOST), 1);
  EXPECT_GT(std::ranges::count(told, RESULT_FRIEND_ADDED), 5);
}

// There are a million strangers, and a client can be changed to write to them all.
TEST_F(SharedRealm, NobodyFillsIt) {
  const auto stranger = [](int number) { return realm::FIRST_STRANGER + number; };
  const auto size = [&] { return engine::writeJson(realm.written()).size(); };
  const auto wordsAt = [&](int number) {
    hazel.send(C2G_SPACE_QUERY_MY_SPACE{stranger(number)});
    const auto messages = hazel.last<G2C_SPACE>().messages;
    return messages.empty() ? "" : messages.back().str;
  };
  // Looked at before measuring, in case the first visit stores something; the next 99 homes must
  // not add a byte.
  wordsAt(0);
  const size_t before = size();
  for (int i = 1; i < 100; ++i) wordsAt(i);
  EXPECT_EQ(size(), before);

  // Two seconds apart, these messages pass the check against floods, so it is a limit on how much
  // is kept that removes the first while the hundredth stands. Ten at one moment run into the
  // flood check below.
  for (int i = 0; i < 100; ++i, now += 2) hazel.send(C2G_SPACE_LEAVE_MESSAGE{stranger(i), "Hazel was here"});
  EXPECT_EQ(wordsAt(99), "Hazel was here");
  EXPECT_NE(wordsAt(0), "Hazel was here");
  hazel.refusal();
  for (int i = 0; i < 10; ++i) hazel.send(C2G_SPACE_LEAVE_MESSAGE{stranger(i), "Once more"});
  EXPECT_EQ(hazel.refusal(), RESULT_CHAT_FLOOD);

  for (int i = 0; i < 50; ++i) hazel.send(C2G_CHAT_GROUP_CREATE{});
  EXPECT_EQ(hazel.refusal(), RESULT_GROUPS_FULL);
  for (int i = 0; i < 500; ++i) hazel.send(C2G_FRIEND_BLACK{stranger(i), true});
  EXPECT_EQ(hazel.refusal(), RESULT_BLOCKED_FULL);
  EXPECT_LT(size(), before + 100'000);

  const size_t heroes = realm.accounts().size();
  int refusal = 0;
  // Every visitor is gone before the next one comes, so open connections cannot be what is
  // counted. The first refusal ends the loop, and by then at most 200 accounts may have been
  // added.
  for (int i = 0; i < 300 && !refusal; ++i) {
    Visitor newcomer(realm);
    newcomer.session->from = "192.0.2.1";
    newcomer.send(C2G_LOGIN{"new" + std::to_string(i)});
    newcomer.send(C2G_CREATE_ROLE{"New " + std::to_string(i), 1});
    refusal = newcomer.refusal();
  }
  EXPECT_EQ(refusal, RESULT_HEROES_TOO_MANY);
  EXPECT_LE(realm.accounts().size(), heroes + 200);
  Visitor longName(realm);
  longName.send(C2G_LOGIN{std::string(3000, 'x')});
  EXPECT_EQ(longName.refusal(), RESULT_NAME_BAD);
}

TEST_F(SharedRealm, NobodyWritesToWhomHeHasBlocked) {
  // The old refusal is read away first, and ten seconds pass afterwards so that the next message
  // is not turned down as a flood. 0 means that nothing was refused.
  const auto refusalOf = [&](const auto& message) {
    hazel.refusal();
    hazel.send(message);
    now += 10;
    return hazel.refusal();
  };
  const C2G_CHANNEL_SEND words{.channel = CHAT, .data = "Hello", .name = linden.id()};
  hazel.send(C2G_FRIEND_BLACK{linden.id(), true});
  EXPECT_EQ(refusalOf(words), RESULT_BLOCKED);
  EXPECT_EQ(refusalOf(C2G_FRIEND_ADD{linden.id()}), RESULT_BLOCKED);
  EXPECT_EQ(refusalOf(C2G_SPACE_LEAVE_MESSAGE{linden.id(), "Hello"}), RESULT_BLOCKED);
  hazel.send(C2G_FRIEND_BLACK{linden.id(), false});
  EXPECT_EQ(refusalOf(words), 0);
  EXPECT_EQ(linden.last<G2C_FRIEND_MESSAGE>().line.data, "Hello");
}

TEST_F(SharedRealm, FestivalsCountEverybody) {
  constexpr int LADY = 128, ROSE = 40325;
  goTo("singlesDay");
  hazel.bag().put(ROSE, 200);
  hazel.send(C2G_FESTIVAL_SINGLEDAY_FLOWER{LADY, 200});
  linden.send(C2G_FESTIVAL_SINGLEDAY_RANK{});
  const auto rows = linden.last<G2C_FESTIVAL_SINGLEDAY_RANK>().rows;
  EXPECT_EQ(rows.at(0).id, hazel.id());

  goTo("midAutumn");
  const auto sent = [&] {
    linden.comeBack();
    return linden.last<G2C_FESTIVAL_MIDAUTUMN>().allCount;
  };
  const int before = sent();
  // The message counts recipes from 1, so size() names the last one, the same as back(): of four
  // recipes, back() is index 3 and is asked for as 4.
  const FestivalRecipe cakes = festivalRecipes("midAutumn").back();
  hazel.bag().put(cakes.need[0].entry, cakes.need[0].count);
  hazel.send(C2G_FESTIVAL_MIDAUTUMN_EXCHANGE{int(festivalRecipes("midAutumn").size())});
  EXPECT_EQ(sent(), before + cakes.need[0].count);
}

TEST_F(SharedRealm, WhoeverAskEachOtherAreTogetherWithOneYes) {
  hazel.send(C2G_TEAM_INVITE{linden.id()});
  linden.send(C2G_TEAM_INVITE{hazel.id()});
  hazel.send(C2G_TEAM_ANSWER{linden.id(), 1});
  // Erased so that a result found afterwards can only stem from the second yes, which comes when
  // they are together already and must not be answered with a refusal.
  linden.heard.erase(messageIdOf<G2C_RESULT>);
  linden.send(C2G_TEAM_ANSWER{hazel.id(), 1});
  EXPECT_FALSE(linden.heard.contains(messageIdOf<G2C_RESULT>));
  EXPECT_EQ(members(linden), 2u);
}

}  // namespace
