// What two players do as a team, and who of them comes along.

#include <set>

#include "game/net/BraveTrials.h"
#include "game/net/ChaosWorld.h"
#include "game/net/Fight.h"
#include "game/net/Instances.h"
#include "game/net/Map.h"
#include "game/net/PlayerInfo.h"
#include "game/net/SkyTower.h"
#include "game/net/Warfare.h"
#include "realm/instances/Instances.h"
#include "realm/map/Map.h"
#include "realm/pet/Company.h"
#include "realm/warfare/Tournament.h"
#include "tests/game/Neighbours.h"

namespace {

// Adds nothing to TeamOfNeighbours, whose players and helpers the tests use. It only gives them a
// suite name with which each test's name reads as a sentence.
struct TeamsOfPlayers : TeamOfNeighbours {};

// A player's card says whether he leads a team: then he is asked for a place in it.
TEST_F(TeamsOfPlayers, AskACaptainForAPlace) {
  // Joining without naming a captain makes Hazel the leader of a team of her own. Therefore
  // Linden's invitation below reaches her as an application, and it is she who has to answer it.
  hazel.send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1});
  linden.send(C2G_ROLE_INFO{hazel.id()});
  EXPECT_TRUE(linden.last<G2C_ROLE_INFO>().player.leads);
  linden.send(C2G_TEAM_INVITE{hazel.id()});
  EXPECT_EQ(hazel.last<G2C_TEAM_APPLIED>().name, "Linden");
  hazel.send(C2G_TEAM_ANSWER{linden.id(), 1});
  EXPECT_EQ(members(linden), 2u);
  EXPECT_EQ(linden.last<G2C_TEAM>().members[0].id, hazel.id());
  // The level is set behind the back of all messages, so only the passing time can bring it into
  // the list that Linden has.
  hazel.session->part<realm::Hero>().level = 77;
  pass(1);
  EXPECT_EQ(linden.last<G2C_TEAM>().members[0].level, 77);
}

// Else whoever leaves such a room could not come back.
TEST_F(TeamsOfPlayers, FindNoTeamWhereAllFightAlone) {
  // The code in alone is what somebody with a team hears when he wants to enter, as the end of
  // this test shows.
  static const realm::Stay room{.alone = RESULT_CAMP_TEAM};
  // Reading a refusal also takes it away. The first call drops what is left from before, so the
  // second returns only what this message has caused, or 0.
  const auto answerTo = [](Neighbour& one, const auto& message) {
    one.refusal();
    one.send(message);
    return one.refusal();
  };
  hazel.send(C2G_TEAM_INVITE{linden.id()});
  ASSERT_TRUE(realm::enterStay(*linden.session, room));
  EXPECT_EQ(answerTo(linden, C2G_TEAM_ANSWER{hazel.id(), 1}), RESULT_WAR_ELSEWHERE);
  // Both sides hear of it: Linden that he is elsewhere himself, Hazel that her invitation has come
  // to nothing.
  EXPECT_EQ(hazel.refusal(), RESULT_CORPS_REFUSED);
  EXPECT_EQ(answerTo(hazel, C2G_TEAM_INVITE{linden.id()}), RESULT_CORPS_REFUSED);
  EXPECT_EQ(answerTo(linden, C2G_TEAM_INVITE{hazel.id()}), RESULT_WAR_ELSEWHERE);
  EXPECT_EQ(answerTo(linden, C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1}), RESULT_WAR_ELSEWHERE);
  realm::leaveStay(*linden.session, room);

  // Now the one who invites enters the room, and only after the invitation was sent. So the answer
  // has to look at where both are now, not at where they were when it was asked.
  linden.send(C2G_TEAM_INVITE{hazel.id()});
  ASSERT_TRUE(realm::enterStay(*linden.session, room));
  EXPECT_EQ(answerTo(hazel, C2G_TEAM_ANSWER{linden.id(), 1}), RESULT_CORPS_REFUSED) << "she has gone there since";
  realm::leaveStay(*linden.session, room);
  EXPECT_EQ(members(linden), 0u);

  // The other way round: whoever already has a team is not let into the room, and hears the room's
  // own code.
  hazel.send(C2G_TEAM_INVITE{linden.id()});
  linden.send(C2G_TEAM_ANSWER{hazel.id(), 1});
  EXPECT_EQ(members(linden), 2u);
  linden.refusal();
  EXPECT_FALSE(realm::enterStay(*linden.session, room));
  EXPECT_EQ(linden.refusal(), RESULT_CAMP_TEAM);
}

// Who lives here is in one team at a time, and leads it also when one of the players leaves.
TEST_F(TeamsOfPlayers, JoinTheSameCaptain) {
  const auto captains = [](Neighbour& one) {
    one.send(C2G_TEAM_ACTIVITY_QUERY{ConfigTeamStatus::ACTIVITY_1});
    return one.last<G2C_TEAM_ACTIVITY_LIST>().teams;
  };
  // Looks for a captain who is still alone, as a team holds three: 1 and the two players make it
  // full, which the rest of the test builds on. There has to be such an offer, for the result of
  // the search is used at once.
  const auto offers = captains(hazel);
  const TeamOffer offer = *std::ranges::find(offers, 1, &TeamOffer::count);
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1, offer.captain});
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(members(*each), 3u) << each->account;
  EXPECT_EQ(std::ranges::count(captains(hazel), offer.captain, &TeamOffer::captain), 0) << "it is full";
  Neighbour wren{realm, "wren@home", "Wren"};
  openAllFeatures(*wren.session);
  wren.send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1, offer.captain});  // she still sees the list of before
  EXPECT_EQ(result(wren), RESULT_TEAM_ELSEWHERE);
  EXPECT_EQ(members(hazel), 3u);
  // Hazel is a member here and no captain, so her wish must leave the activity as it is.
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_3});
  EXPECT_EQ(hazel.last<G2C_TEAM>().teamState, ConfigTeamStatus::ACTIVITY_1) << "its captain decides";
  // One of three leaves, so two remain, and the captain still stands first in the list.
  linden.send(C2G_TEAM_LEAVE{});
  EXPECT_EQ(members(hazel), 2u);
  EXPECT_EQ(hazel.last<G2C_TEAM>().members[0].id, offer.captain);

  // Linden has no team now, and the captain still has Hazel in his. The invitation may neither
  // fetch him out of it nor leave Linden with a team of his own.
  linden.send(C2G_TEAM_INVITE{offer.captain});
  EXPECT_EQ(members(linden), 0u);
}

// Hazel asks first and gets the companion. He stays hers while her connection is only just broken,
// and becomes free when she has been away for long enough; she is told so on her return.
TEST_F(TeamsOfPlayers, DoNotShareACompanionOfTheTown) {
  // Whoever of the residents is online will do; of the pair only the id is used.
  const auto free =
      std::ranges::find_if(realm::residents(realm), [](const auto& each) { return each.second.isOnline; });
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_TEAM_INVITE{free->first});
  EXPECT_EQ(members(hazel), 2u);
  EXPECT_EQ(result(linden), RESULT_TEAM_TAKEN);
  hazel.session.reset();
  linden.send(C2G_TEAM_INVITE{free->first});
  EXPECT_EQ(result(linden), RESULT_TEAM_TAKEN) << "the connection may have broken";
  pass(61);  // the companion waits for Hazel no longer
  linden.send(C2G_TEAM_INVITE{free->first});
  EXPECT_EQ(members(linden), 2u);
  hazel.comeBack();
  EXPECT_EQ(result(hazel), RESULT_TEAM_LOST);
}

// Each member has a run of his own in the trials. The captain's choice of a door only calls the
// others, and her steps do not move them.
TEST_F(TeamsOfPlayers, RunThroughTheTrialsTogether) {
  join();
  for (Neighbour* each : {&hazel, &linden}) setMoney(each->bag(), COINS, 10'000);
  hazel.send(C2G_DRAGON_QUEST_TEAM_SELECT{1});
  EXPECT_FALSE(hears<G2C_DRAGON_QUEST_TEAM_BEGIN>(linden)) << "he is asked first";
  // The call carries the activity and the place, and Linden sends both back, so he agrees to just
  // the run that Hazel has begun.
  const auto call = linden.last<G2C_TEAM_CALL>();
  linden.send(C2G_TEAM_COME{call.activity, call.place});
  for (Neighbour* each : {&hazel, &linden}) EXPECT_TRUE(hears<G2C_DRAGON_QUEST_TEAM_BEGIN>(*each)) << each->account;
  EXPECT_FALSE(hears<G2C_TEAM_CALL>(hazel)) << "she has set out already";
  // Reads Linden's step from the list that Hazel has received, so it also tests that his progress
  // reaches her. The list is kept in a local because findBy returns a pointer into it. 0 means
  // that he is not listed.
  const auto stepOfLinden = [&] {
    const auto team = hazel.last<G2C_DRAGON_QUEST_TEAM>().members;
    const BraveMember* row = engine::findBy(team, &BraveMember::id, linden.id());
    return row ? row->step : 0;
  };
  EXPECT_EQ(stepOfLinden(), 1);
  // One meeting that is paid for leads from step 1 to step 2. Linden has to send the same two
  // messages before his own number changes.
  hazel.send(C2G_DRAGON_QUEST_GO{});
  hazel.send(C2G_DRAGON_QUEST_EVENT_PLAYER{MEETING_PAY});
  EXPECT_EQ(hazel.last<G2C_DRAGON_QUEST_INFO>().setp, 2);
  EXPECT_EQ(stepOfLinden(), 1) << "he walks himself";
  linden.send(C2G_DRAGON_QUEST_GO{});
  linden.send(C2G_DRAGON_QUEST_EVENT_PLAYER{MEETING_PAY});
  EXPECT_EQ(stepOfLinden(), 2);
}

// The friend need not be there any more.
TEST_F(TeamsOfPlayers, WhoeverHasNoAttemptLeftBeatsTheBossOfTheTrialsWithHisFriend) {
  // Spares the test the whole way to the boss: it begins a run, writes the last step and the
  // number of attempts into the saved account, and loads that again. The run has to be begun
  // first, so that there is one to change.
  const auto waitsForBoss = [](Neighbour& one, int attempts) {
    one.send(C2G_DRAGON_QUEST_TEAM_SELECT{1});
    engine::Value stored = one.session->account->save();
    engine::Value& run = stored.names()["braveTrials"].names()["run"];
    run.names()["setp"] = BRAVE_LAST_STEP;
    run.names()["currentevent"] = BraveEvent::BOSS;
    run.names()["bossCount"] = attempts;
    one.session->account->load(std::move(stored));
  };
  const auto points = [](Neighbour& one) { return one.bag().money(TRIAL_POINTS); };
  // The first round has Hazel there all the time, the second breaks her connection before the
  // fight and brings her back after it. Both have to end with the same points.
  for (const bool isAway : {false, true}) {
    SCOPED_TRACE(isAway);
    join();
    waitsForBoss(hazel, 0);
    waitsForBoss(linden, 1);
    // Only Linden's pets are made this strong, as it is he who begins the fight and has to win it.
    for (PetRecord& pet : linden.session->part<realm::Company>().pets) pet.combateForce = 10'000'000;
    const int64_t before = points(hazel), others = points(linden);
    if (isAway) hazel.session.reset();
    linden.send(C2G_DRAGON_QUEST_EVENT_BOSS{});
    linden.send(C2G_FIGHT_FAST_END{});
    linden.send(C2G_FIGHT_LEAVE{});
    if (isAway) {
      hazel.comeBack();
      pass(1);
    }
    EXPECT_GT(points(hazel), before);
    // The gains are compared and not the totals, since both carry their points from the first
    // round into the second.
    EXPECT_EQ(points(hazel) - before, points(linden) - others);
    EXPECT_EQ(result(hazel), RESULT_BRAVE_POINTS);
    // Hazel leaves, so that the next round can build the team anew with join().
    hazel.send(C2G_TEAM_LEAVE{});
  }
}

// A run behind door 2 outlasts a new connection and binds Linden to it. So a captain who chooses
// door 1 hears that he cannot come, and he is not called at all.
TEST_F(TeamsOfPlayers, WhoseRunGoesOnBehindAnotherDoorStaysThere) {
  join();
  linden.send(C2G_DRAGON_QUEST_SELECT{2});
  linden.comeBack();
  hazel.send(C2G_DRAGON_QUEST_TEAM_SELECT{1});
  EXPECT_FALSE(hears<G2C_TEAM_CALL>(linden));
  EXPECT_EQ(result(hazel), RESULT_TEAM_CANNOT_COME);
  // He hears the reason only when he says himself that he is ready.
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  EXPECT_EQ(result(linden), RESULT_BRAVE_OTHER_DOOR);
}

// Who comes along and does not want to run has lost nothing.
TEST_F(TeamsOfPlayers, ARunCostsNothingBeforeItsFirstStep) {
  // Asks anew each time, so the number is the realm's present one and not that of an older answer.
  const auto left = [&] {
    linden.send(C2G_DRAGON_QUEST_QUERY{});
    return linden.last<G2C_DRAGON_QUEST_START>().count;
  };
  const int before = left();
  join();
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_DRAGON_QUEST_TEAM_SELECT{1});
  // Both have chosen a door, but nobody has sent a C2G_DRAGON_QUEST_GO. Leaving at this point has
  // to give the same count as before the team was made.
  linden.send(C2G_DRAGON_QUEST_LEAVE{});
  EXPECT_EQ(left(), before);
}

// Whatever a team does, each of its players fights, also when one of them has lost his connection before.
TEST_F(TeamsOfPlayers, FightTogetherInTheRuinsAndWithTheKnights) {
  join();
  // Takes the messages for entering and beginning as parameters, so both places go through the
  // same order: the captain enters, Linden gets a new connection, says that he is ready, and only
  // then does the fight begin.
  const auto fight = [&](ConfigTeamStatus activity, auto enter, auto begin) {
    hazel.send(C2G_TEAM_SET_STATUS{activity});
    hazel.send(enter);
    linden.comeBack();
    linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
    // Without this the second fight would pass on the message that was heard in the first.
    for (Neighbour* each : {&hazel, &linden}) each->heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    hazel.send(begin);
    for (Neighbour* each : {&hazel, &linden}) {
      EXPECT_TRUE(hears<G2C_FIGHT_BEGIN>(*each)) << each->account << " " << int(activity);
      each->send(C2G_FIGHT_FAST_END{});
      each->send(C2G_FIGHT_LEAVE{});
    }
  };
  fight(ConfigTeamStatus::ACTIVITY_3, C2G_ENTER_DEAD_FIELD_PERSONAL{}, C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL{});
  // Hazel has to be out of the ruins before she leads the team to the knights.
  hazel.send(C2G_EXIT_DEAD_FIELD_PERSONAL{});
  fight(ConfigTeamStatus::ACTIVITY_4, C2G_ENTER_COMBATTEAM_PVE{}, C2G_CREATE_FIGHT_COMBATTEAM_PVE{});
}

// Whoever has told his captain before need not say it again.
TEST_F(TeamsOfPlayers, AreStillReadyWhenTheirCaptainGoesAheadToTheKnights) {
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_4});
  // The notice comes first, then Linden's word, and only then does Hazel enter. He says it just
  // once, so the fight has him only if her entering does not wipe out his answer.
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_4});
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ENTER_COMBATTEAM_PVE{});
  hazel.send(C2G_CREATE_FIGHT_COMBATTEAM_PVE{});
  for (Neighbour* each : {&hazel, &linden}) EXPECT_TRUE(hears<G2C_FIGHT_BEGIN>(*each)) << each->account;
}

// Fights three times. A member who says nothing during the fight is ready again after the victory,
// but a word that he has sent meanwhile counts for more.
TEST_F(TeamsOfPlayers, AreReadyAfterAVictoryUnlessTheyHaveSaidOtherwiseMeanwhile) {
  join();
  // Strong enough to win each of the fights, as the test is about what follows a victory.
  for (Neighbour* each : {&hazel, &linden})
    for (PetRecord& pet : each->session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_4});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_4});
  hazel.send(C2G_ENTER_COMBATTEAM_PVE{});
  // READY stands here for saying nothing during the fight, as only the other two words are sent.
  // So the first round has to end with Linden ready, the second and third with him not ready.
  for (const auto word : {ConfigTeamQueue::READY, ConfigTeamQueue::UNREADY, ConfigTeamQueue::STAYS}) {
    linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
    // Each round has to hear its own beginning of a fight, not that of the round before.
    linden.heard.clear();
    hazel.send(C2G_CREATE_FIGHT_COMBATTEAM_PVE{});
    ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(linden)) << int(word);
    if (word != ConfigTeamQueue::READY) linden.send(C2G_TEAM_QUEUE{word});
    for (Neighbour* each : {&hazel, &linden}) {
      each->send(C2G_FIGHT_FAST_END{});
      each->send(C2G_FIGHT_LEAVE{});
    }
    // The captain comes first in the list, so Linden is number 1.
    EXPECT_EQ(hazel.last<G2C_TEAM>().members[1].isReady(), word == ConfigTeamQueue::READY) << int(word);
  }
}

// The captain fights without such a member until he comes.
TEST_F(TeamsOfPlayers, WhoeverHasNotYetFollowedIntoTheWorldOfChaosLendsNoPets) {
  join();
  // Both get the level and the tokens, so that neither of these can be what keeps Linden out of
  // the first fight.
  for (Neighbour* each : {&hazel, &linden}) {
    each->session->part<realm::Hero>().level = 40;
    each->bag().put(CHAOS_TOKEN, 10);
  }
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ROBBER_ENTER{50015, ROBBER_KINGS, 1});  // for which each of them has to pay
  // Meets one robber and counts the players whose pets stand on the left side. The set counts each
  // owner once, however many pets he brings. The fight is closed and time passes before the next
  // call, so that it begins a battle of its own.
  const auto fighters = [&] {
    hazel.send(C2G_MAP_MEET{CHAOS_ROBBER});
    std::set<int64_t> owners;
    for (const BattleFighter& fighter : hazel.last<G2C_FIGHT_BEGIN>().record.fighters)
      if (fighter.side == FIGHT_LEFT && fighter.type == OBJECT_TYPE_PET) owners.insert(fighter.roleId);
    for (Neighbour* each : {&hazel, &linden}) {
      each->send(C2G_FIGHT_FAST_END{});
      each->send(C2G_FIGHT_LEAVE{});
    }
    pass(20);
    return owners.size();
  };
  EXPECT_EQ(fighters(), 1u);
  // Being ready was not enough: until here only Hazel's pets fought. He follows with the place
  // from the call, and from then on there are two owners.
  linden.send(C2G_TEAM_COME{ConfigTeamStatus::ACTIVITY_2, linden.last<G2C_TEAM_CALL>().place});
  EXPECT_EQ(fighters(), 2u);
}

// They beat him once, however long one of them takes to look at the result.
TEST_F(TeamsOfPlayers, BeatALeaderOfRobbersTogetherAndHaveTheSame) {
  join();
  for (Neighbour* each : {&hazel, &linden}) {
    each->session->part<realm::Hero>().level = 40;
    setMoney(each->bag(), STAMINA, 50);
    for (PetRecord& pet : each->session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  }
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ROBBER_ENTER{50014, ROBBER_MATERIAL, 1});
  const auto tokens = [](Neighbour& one) { return one.bag().count(CHAOS_TOKEN); };
  const int before[] = {tokens(hazel), tokens(linden)};
  pass(8);
  // Only Hazel meets the leader; Linden is drawn into the battle without a message of his own.
  hazel.send(C2G_MAP_MEET{CHAOS_BOSS});
  pass(2);
  ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(linden));
  // Linden leaves first, while Hazel still has the result before her. What he hears is cleared in
  // his own round only, so a second battle would be noticed in either of the two.
  for (Neighbour* each : {&linden, &hazel}) {
    each->send(C2G_FIGHT_FAST_END{});
    each->send(C2G_FIGHT_LEAVE{});
    each->heard.clear();
    pass(10);
    EXPECT_FALSE(hears<G2C_FIGHT_BEGIN>(linden));
  }
  // Exactly 2 for each: a second victory over the same leader would show as more, and a member who
  // was forgotten as 0.
  EXPECT_EQ(tokens(hazel) - before[0], 2);
  EXPECT_EQ(tokens(linden) - before[1], 2);
}

// Else such a player would find his own team in the place of those that he could join.
TEST_F(TeamsOfPlayers, WhoeverIsAloneInATeamWaitsForOthersOrHasNone) {
  hazel.send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1});
  pass(5);
  EXPECT_EQ(members(hazel), 1u) << "somebody may come";
  // Without an activity there is nothing to wait for, so a team of one ends at once.
  hazel.send(C2G_TEAM_SET_STATUS{});
  EXPECT_EQ(members(hazel), 0u);
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_3});
  hazel.send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  // In the ruins the team of one lasts as long as Hazel is inside, and ends when she goes out.
  linden.send(C2G_TEAM_LEAVE{});
  EXPECT_EQ(members(hazel), 1u);
  hazel.send(C2G_EXIT_DEAD_FIELD_PERSONAL{});
  EXPECT_EQ(members(hazel), 0u);
  hazel.send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1});
  // A team of one that still waits does not outlast a long absence of its only member.
  hazel.session.reset();
  pass(70);
  hazel.comeBack();
  EXPECT_EQ(members(hazel), 0u);
}

// Else friends would sign each other up for the full points.
TEST_F(TeamsOfPlayers, WhoeverStaysBehindHelpsNobody) {
  join();
  // Hazel has to win also without Linden, or there would be no points to compare with.
  for (PetRecord& pet : hazel.session->part<realm::Company>().pets) pet.combateForce *= 50;
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_4});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_4});
  hazel.send(C2G_ENTER_COMBATTEAM_PVE{});
  // Puts the run before the last wave of layer 1, so that one victory clears the layer, and
  // returns the points that Hazel gets for it. As the run is set back each time, both calls are
  // paid for the same layer and differ only in Linden's word.
  const auto clearsLayer = [&](ConfigTeamQueue word) {
    linden.send(C2G_TEAM_QUEUE{word});
    realm::InstanceRun& run = realm::runOf(*hazel.session, Instance::KnightCopy);
    run.layer = 1;
    run.wave = WAVES - 1;
    const int64_t before = hazel.bag().money(KNIGHT_POINTS);
    hazel.send(C2G_CREATE_FIGHT_COMBATTEAM_PVE{});
    std::set<int64_t> owners;
    for (const BattleFighter& fighter : hazel.last<G2C_FIGHT_BEGIN>().record.fighters)
      if (fighter.side == FIGHT_LEFT && fighter.type == OBJECT_TYPE_PET) owners.insert(fighter.roleId);
    EXPECT_EQ(owners.size(), word == ConfigTeamQueue::READY ? 2u : 1u);
    // Hazel has won before Linden, and is on her way home.
    for (Neighbour* each : {&linden, &hazel}) {
      each->send(C2G_FIGHT_FAST_END{});
      each->send(C2G_FIGHT_LEAVE{});
      // He is out before Hazel ends her fight. His help must count by his having fought with her,
      // not by his being there at the end.
      if (each == &linden) linden.send(C2G_EXIT_COMBATTEAM_PVE{});
    }
    return hazel.bag().money(KNIGHT_POINTS) - before;
  };
  const int64_t alone = clearsLayer(ConfigTeamQueue::STAYS);
  // If it were 0, the comparison below would hold for 0 and 0 and prove nothing.
  EXPECT_GT(alone, 0);
  EXPECT_EQ(clearsLayer(ConfigTeamQueue::READY), 2 * alone);
}

// Else they could lead in turn, and never fight.
TEST_F(TeamsOfPlayers, UseTheRiftsOfAllAtOnce) {
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_3});
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  // The wave of each run, Hazel's first and Linden's second.
  const auto waves = [&] {
    std::vector<int> passed;
    for (Neighbour* each : {&hazel, &linden}) passed.push_back(realm::runOf(*each->session, Instance::RuinZone).wave);
    return passed;
  };
  for (PetRecord& pet : linden.session->part<realm::Company>().pets) pet.combateForce *= 1000;
  // Linden is in the middle of a fight when Hazel uses the rift. Her run goes on at once from 0 to
  // 1, and his rift has to wait until his fight is over.
  realm::fightWave(*linden.session, Instance::RuinZone);
  hazel.send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_RIFT});
  EXPECT_EQ(waves(), (std::vector{1, 0})) << "she does not wait for him";
  linden.send(C2G_FIGHT_FAST_END{});
  EXPECT_EQ(waves(), (std::vector{1, 1})) << "he wins what he fights for";
  // The victory has brought him to 1. The rift that waited is used when he leaves the fight, and
  // brings him to 2.
  linden.send(C2G_FIGHT_LEAVE{});
  EXPECT_EQ(waves(), (std::vector{1, 2}));
  // Even outside the team his own rift does nothing more, because it went with Hazel's. Both stay
  // at 1 and 2.
  hazel.send(C2G_TEAM_LEAVE{});
  linden.send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_RIFT});
  EXPECT_EQ(waves(), (std::vector{1, 2})) << "he had one, too";
}

// A captain's rift that waits for the end of a member's fight has to lapse quietly if this very
// fight was his last one.
TEST_F(TeamsOfPlayers, NeedNoSkillOfTheirCaptainWhereNothingIsLeftToFight) {
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_3});
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  for (PetRecord& pet : linden.session->part<realm::Company>().pets) pet.combateForce *= 10000;
  // A reference to the run itself, so the checks at the end see what the fight has made of it. It
  // stands at the last wave of the highest layer, where one victory clears everything.
  realm::InstanceRun& run = realm::runOf(*linden.session, Instance::RuinZone);
  run.layer = rulesOf(Instance::RuinZone).maxlayer;
  run.wave = WAVES - 1;
  realm::fightWave(*linden.session, Instance::RuinZone);
  hazel.send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_RIFT});
  linden.send(C2G_FIGHT_FAST_END{});
  // Drops whatever was refused until now, so that the check below sees only what leaving the fight
  // brings.
  linden.refusal();
  linden.send(C2G_FIGHT_LEAVE{});
  ASSERT_TRUE(run.isCleared());
  EXPECT_NE(linden.refusal(), RESULT_INSTANCE_SKILL);
  // A rift that was used all the same would have moved the wave on from 0.
  EXPECT_EQ(run.wave, 0);
}

// The absence of one member ends a team of two also for the one who stayed. Whoever comes back on
// the same day is told so, after a whole day he is not.
TEST_F(TeamsOfPlayers, WhoeverStaysAwayForLongReadsThatHisTeamHasGoneOn) {
  join();
  hazel.session.reset();
  pass(70);
  EXPECT_EQ(members(linden), 0u);
  hazel.comeBack();
  EXPECT_EQ(result(hazel), RESULT_TEAM_LOST);
  join();
  linden.session.reset();
  pass(70);
  now += realm::DAY;
  linden.refusal();
  linden.comeBack();
  EXPECT_NE(linden.refusal(), RESULT_TEAM_LOST) << "another day he does not think of it any more";
}

// Where all fight alone, whoever has come back on another day would have to leave a team that nobody remembers.
TEST_F(TeamsOfPlayers, TheirTeamIsThereAfterABreakAndGoneOnAnotherDay) {
  // Goes through the same with a resident as the second member and with both players, as a team
  // that holds a resident must not last longer or shorter.
  for (const bool withResident : {false, true}) {
    SCOPED_TRACE(withResident);
    const auto free =
        std::ranges::find_if(realm::residents(realm), [](const auto& each) { return each.second.isOnline; });
    withResident ? hazel.send(C2G_TEAM_INVITE{free->first}) : join();
    pass(1);
    // Two absences in a row: a 48th of a day, which is half an hour, keeps the team, a whole day
    // ends it. The clock jumps without any pass between, unlike in the test above, where the time
    // runs on while a member is away. The second ends without a team, so the next round begins
    // with none.
    for (const auto& [away, stays] : {std::pair(realm::DAY / 48, true), std::pair(realm::DAY, false)}) {
      for (Neighbour* each : {&hazel, &linden}) each->session.reset();
      now += away;
      for (Neighbour* each : {&hazel, &linden}) each->comeBack();
      EXPECT_EQ(members(hazel), stays ? 2u : 0u);
      pass(1);
    }
  }
}

// However many of both teams are there, all watch one battle, each from his own side.
TEST_F(TeamsOfPlayers, TeamsOfPlayersWatchOneBattleInTheTournament) {
  // One side has two players and a resident, the other three players, so the number of those who
  // watch differs.
  Neighbour ash{realm, "ash@home", "Ash"}, birch{realm, "birch@home", "Birch"}, cedar{realm, "cedar@home", "Cedar"};
  for (Neighbour* each : {&ash, &birch, &cedar}) openAllFeatures(*each->session);
  realm::Tournament& tournament = realm::tournamentOf(realm, WARFARE_TEAM);
  const int64_t neighbour = realm::residents(realm).begin()->first;
  tournament.apply({.members = {hazel.id(), linden.id(), neighbour}});
  tournament.apply({.members = {ash.id(), birch.id(), cedar.id()}});
  now = tournament.begins();
  // The tournament is asked for again after the clock has moved. Only then are its matches
  // replaced, so that the one written below is the one that remains.
  realm::tournamentOf(realm, WARFARE_TEAM);
  engine::Value drawn = toValue(tournament);
  // Leaves just one match, between the teams of Hazel and Ash, each named by the id of its first
  // member. So the test does not hang on who is drawn against whom.
  drawn.names()["matches"] = toValue(std::vector{realm::Tournament::Match{.first = hazel.id(), .second = ash.id()}});
  fromValue(drawn, tournament);
  const auto all = {&hazel, &linden, &ash, &birch, &cedar};
  for (Neighbour* each : all) each->send(C2G_WUDOUTEAM_GET_PREPARE{});
  pass(ConfigWuDou::prepare + 2);
  for (Neighbour* each : all) {
    ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(*each)) << each->account;
    each->send(C2G_FIGHT_FAST_END{});
  }
  // Either side may win, so Hazel's result is the measure: Linden has to share it, and the three
  // others have to see the opposite.
  const bool won = hazel.last<G2C_FIGHT_RESULT>().won;
  EXPECT_EQ(linden.last<G2C_FIGHT_RESULT>().won, won);
  for (Neighbour* each : {&ash, &birch, &cedar}) EXPECT_NE(each->last<G2C_FIGHT_RESULT>().won, won) << each->account;
}

// A captain takes nobody where he may not go alone. He hears so once, and need not wait for him.
TEST_F(TeamsOfPlayers, WhoeverIsBelowTheTowersLevelStaysBehind) {
  join();
  // Level 12 is too low for the tower; everything else about Linden would let him come.
  linden.session->part<realm::Hero>().level = 12;
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_1});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_1});
  EXPECT_EQ(hazel.refusal(), RESULT_TEAM_CANNOT_COME);
  EXPECT_FALSE(hears<G2C_TEAM_CALL>(linden));
  EXPECT_EQ(linden.refusal(), RESULT_FEATURE_LEVEL) << "he need not ask why";
  // Leaves the activity and takes it up again, so the next notice is a new one for the captain.
  // She hears the answer again, Linden does not.
  for (const auto activity : {ConfigTeamStatus::None, ConfigTeamStatus::ACTIVITY_1})
    hazel.send(C2G_TEAM_SET_STATUS{activity});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_1});
  EXPECT_EQ(hazel.refusal(), RESULT_TEAM_CANNOT_COME);
  EXPECT_EQ(linden.refusal(), 0) << "however often she thinks again";
  // Asking for it himself is different from being taken along: now he does get the reason again.
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  EXPECT_EQ(result(linden), RESULT_FEATURE_LEVEL);
  hazel.send(C2G_DAILY_ENTER_FLOOR{});
  hazel.send(C2G_DAILY_FIGHT{});
  EXPECT_TRUE(hears<G2C_FIGHT_BEGIN>(hazel));
  EXPECT_FALSE(hears<G2C_FIGHT_BEGIN>(linden));
  EXPECT_EQ(hazel.refusal(), 0);
  // Hazel sends nothing more. The new level alone has to lead to a call, so the realm has to look
  // again at who can come as time passes.
  linden.session->part<realm::Hero>().level = 60;
  pass(1);
  EXPECT_TRUE(hears<G2C_TEAM_CALL>(linden)) << "now he can come";
}

// The captain's own run decides whether a call goes out, even if Linden himself could go there.
TEST_F(TeamsOfPlayers, NobodyIsCalledToWhereHisCaptainCannotGo) {
  join();
  // Clears what Linden has heard first, so that a call from one activity is not taken for one from
  // the next.
  const auto isCalled = [&](ConfigTeamStatus activity) {
    linden.heard.clear();
    hazel.send(C2G_TEAM_SET_STATUS{activity});
    hazel.send(C2G_DAILY_ENTER_NOTICE{activity});
    pass(1);
    return hears<G2C_TEAM_CALL>(linden);
  };
  // Only her run in the ruins is changed. That the same steps do call Linden to the other activity
  // shows that the place was the reason, and not the team.
  realm::runOf(*hazel.session, Instance::RuinZone).layer = 100;
  EXPECT_FALSE(isCalled(ConfigTeamStatus::ACTIVITY_3)) << "she has cleared all layers";
  EXPECT_TRUE(isCalled(ConfigTeamStatus::ACTIVITY_4));
}

}  // namespace
