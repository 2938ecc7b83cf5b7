/*
 * Plays visits to the rooms of the chaos world by messages and checks what fights, robberies,
 * tools, time and absence do to a hero. The fixture owns the clock, and the realm notices a change
 * of time when it beats or is asked something. A fight goes from meeting somebody to its early end
 * and to leaving the result, and helpers prepare strength and prey before that. A second fixture
 * puts three players into one room, so that they can rob each other. Tests that move the clock far
 * often lengthen the visit by hand, since it would end after an hour.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/ChaosWorld.h"
#include "game/net/Fight.h"
#include "game/net/Item.h"
#include "game/net/Login.h"
#include "game/net/Map.h"
#include "game/net/Pay.h"
#include "game/net/Team.h"
#include "realm/calendar/Calendar.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/Calendar.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int HOLLOW = 50014, DUNES = 50015, MINUTE = 60, HOUR = 3600;
constexpr int PHOENIX_FEATHER = ROBBER_TOOLS[3], SMOKE_BOMB = ROBBER_TOOLS[4];

// The bag is emptied and the stamina set to 100, so that the tests can count exactly what a visit
// brings and costs.
struct ChaosWorldTest : testing::Test, Player {
  ChaosWorldTest() {
    realm.now = [this] { return now; };
    empty(bag());
    setMoney(bag(), STAMINA, 100);
  }
  void enter(int area = HOLLOW, int kind = ROBBER_MATERIAL, int room = 1) {
    // What was heard before is forgotten, so a refusal read afterwards belongs to this attempt.
    heard.clear();
    send(C2G_ROBBER_ENTER{area, kind, room});
  }
  // Walks up to somebody, and wins or loses.
  FightResult fight(int64_t foe, bool wins = true) {
    // Strength has to be settled before the meeting, as the battle begins with it. Against other
    // heroes a weak one loses mostly but not surely, so tests that need a defeat fix the random
    // seed or try again.
    makeStrong(wins);
    heard.clear();
    send(C2G_MAP_MEET{foe});
    return finish();
  }
  FightResult finish() {
    // If the realm has refused the fight, an empty result comes back, and the test can go on to
    // read the refusal.
    if (!heard.contains(messageIdOf<G2C_FIGHT_BEGIN>)) return {};
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    return last<G2C_FIGHT_RESULT>().param;
  }
  // Players meet as equals, however strong their pets are: only heaven's wrath makes one of them weaker.
  void makeStrong(bool strong) {
    // The strength of the pets decides against robbers, and the wrath decides against heroes, so
    // both are set together.
    for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = strong ? 90'000 : 1000;
    chaos().wrathUntil = strong ? 0 : now + 2 * HOUR;
  }
  // Somebody who has something, and no fight at hand.
  realm::ChaosDweller& victim() {
    // This is the first dweller of the room, with 30 debris, of which a usual robbery takes a
    // third. The result is a reference into the room, so most tests take only the id from it
    // before time goes on.
    realm::ChaosDweller& victim = realm::roomOf(*session).dwellers.front();
    victim.debris = 30;
    victim.guilt = 0;
    victim.token = true;
    victim.busyUntil = victim.safeUntil = 0;
    return victim;
  }
  // Returns as soon as somebody attacks and leaves that battle open, so the caller has to call
  // finish() before he does anything else. It stays a second below the hour, at which the visit
  // would end.
  bool isRobbed() {  // within an hour
    makeStrong(false);
    for (int second = 0; second < HOUR - 1; ++second) {
      ++now;
      heard.clear();
      realm.beat();
      if (heard.contains(messageIdOf<G2C_FIGHT_BEGIN>)) return true;
    }
    return false;
  }
  int debris(int kind = 0) { return bag().count(DEBRIS[kind]); }
  realm::ChaosHero& chaos() { return session->part<realm::ChaosHero>(); }
  realm::Hero& hero() { return session->part<realm::Hero>(); }
  realm::Bag& bag() { return session->part<realm::Bag>(); }
  int64_t now = 1'700'000'000;
};

TEST_F(ChaosWorldTest, TokensOpenTheBetterRooms) {
  enter(DUNES, ROBBER_KINGS);
  EXPECT_EQ(refusal(), RESULT_CHAOS_TOKENS);
  // The room costs three tokens, so one of the four is left.
  bag().put(CHAOS_TOKEN, 4);
  enter(DUNES, ROBBER_KINGS);
  EXPECT_EQ(realm::mapOf(*session), DUNES);
  EXPECT_EQ(bag().count(CHAOS_TOKEN), 1);
  send(C2G_ROBBER_LEAVE{});
  EXPECT_EQ(realm::mapOf(*session), MapConfig::TOWN);
  enter(50016);
  EXPECT_EQ(refusal(), RESULT_CHAOS_LEVEL);
  enter(HOLLOW, ROBBER_KINGS);  // there are no such rooms
  EXPECT_EQ(refusal(), RESULT_CHAOS_SHUT);
  enter();
  EXPECT_EQ(realm::mapOf(*session), HOLLOW);
  // The other door, too, refuses a hero who is already in a room.
  send(C2G_ROBBER_TEST_ENTER{HOLLOW, ROBBER_MATERIAL, 2});
  EXPECT_EQ(refusal(), RESULT_WAR_ELSEWHERE) << "he has to leave his room first";
}

// Also those whose captains are stronger or weaker than the hero.
TEST_F(ChaosWorldTest, EveryTeamOnOfferLeadsIn) {
  for (const int level : {35, 38, 44, 49, 60}) {
    hero().level = level;
    send(C2G_TEAM_ACTIVITY_QUERY{ConfigTeamStatus::ACTIVITY_2});
    const auto teams = last<G2C_TEAM_ACTIVITY_LIST>().teams;
    EXPECT_GE(teams.size(), 3u);
    for (const TeamOffer& team : teams) {
      send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_2, team.captain});
      send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
      // The team needs some beats before it goes in. Afterwards the hero leaves both the room and
      // the team, so that the next offer starts from nothing.
      for (int second = 0; second < 8; ++second, ++now) realm.beat();
      EXPECT_TRUE(chaos().area) << level << " with " << team.level;
      send(C2G_ROBBER_LEAVE{});
      send(C2G_TEAM_LEAVE{});
    }
  }
}

TEST_F(ChaosWorldTest, AVisitOutlivesALostConnectionAndEndsAfterAnHour) {
  enter();
  // A new session for the same name and account takes the place of the old one, as after a lost
  // connection.
  const auto connect = [this] {
    session->end();
    session = realm.enter([this](const std::string& body) { heard[engine::NetPackReader(body).ReadUShort()] = body; });
    session->name = "rowan";
    session->account = &realm.account("rowan");
    send(C2G_ENTER_GAME{});
  };
  const auto pass = [this](int seconds) {  // without the realm's beat it would be a sleep
    // Beats come every 30 seconds, so the realm lives through the time instead of skipping it.
    for (const int64_t end = now + seconds; now < end; now += 30) realm.beat();
  };
  hero().name = "Rowan";
  now += 20 * MINUTE;
  connect();
  EXPECT_EQ(realm::mapOf(*session), HOLLOW);
  EXPECT_EQ(last<G2C_ROBBER_UPDATE_MSG>().area, HOLLOW);
  // The protection keeps robbers of the room from throwing him out before his hour is over.
  chaos().give("pkprotect", HOUR, now);
  // With the 20 minutes from before the connection was lost this makes the full hour, and he is
  // back in town. So a new connection does not start the hour again.
  pass(40 * MINUTE);
  realm.beat();
  EXPECT_EQ(realm::mapOf(*session), MapConfig::TOWN);
  enter();
  session->end();
  // This time the visit ends while nobody is connected, and he is told so when he comes back.
  pass(2 * HOUR);
  connect();
  EXPECT_EQ(last<G2C_ROBBER_UPDATE_MSG>().area, 0);
  EXPECT_EQ(refusal(), RESULT_CHAOS_OVER);
}

TEST_F(ChaosWorldTest, RobbersLeaveDebrisAndComeBackLater) {
  enter();
  const int robber = CHAOS_ROBBER;
  // A lost fight brings nothing but costs stamina like a won one, which is why two fights are paid
  // for below.
  EXPECT_EQ(fight(robber, false).commonList.funds, 0);
  EXPECT_EQ(debris(), 0);
  EXPECT_GT(fight(robber).commonList.funds, 0);
  const int won = debris();
  EXPECT_GT(won, 0);
  EXPECT_EQ(last<G2C_ROBBER_UPDATE_MSG>().kills, 1);
  EXPECT_EQ(bag().money(STAMINA), 100 - 2 * configRobber::power);
  // The robber rests, so no battle begins, and neither debris nor stamina changes.
  fight(robber);
  EXPECT_EQ(debris(), won);  // the robber is not back yet
  now += MINUTE;
  // One point less than a fight costs, which is the highest sum that still has to be refused.
  setMoney(bag(), STAMINA, configRobber::power - 1);
  session->part<realm::ChaosHero>().buffs.clear();
  fight(robber);
  EXPECT_EQ(refusal(), RESULT_NO_STAMINA);
}

TEST_F(ChaosWorldTest, RobbersAreNoStrongerThanTheirAreaForAHeroWhoHasOutgrownIt) {
  const auto level = [this](int heroes) {
    hero().level = heroes;
    // The robber beaten in the last round needs a minute to come back.
    now += MINUTE;
    fight(CHAOS_ROBBER);
    return last<G2C_FIGHT_BEGIN>().record.fighters.back().level;
  };
  enter();
  const int most = robberAreas().at(HOLLOW).high;
  // A robber has the level of the hero as long as the area allows it. One level below the top he
  // keeps up, and twenty above it he stays at the top.
  EXPECT_EQ(level(most - 1), most - 1);
  EXPECT_EQ(level(most + 20), most);
}

TEST_F(ChaosWorldTest, WhoeverCanCarryNoMoreDebrisReadsWhyNoneIsLeft) {
  enter();
  // There is room for one more piece, so the first fight fills the bag without a word and only the
  // second finds no room.
  bag().put(DEBRIS[0], MOST_DEBRIS - 1);
  fight(CHAOS_ROBBER);
  EXPECT_EQ(refusal(), 0);
  now += MINUTE;
  fight(CHAOS_ROBBER);
  EXPECT_EQ(refusal(), RESULT_CHAOS_FULL);
  fight(victim().id);
  EXPECT_EQ(refusal(), RESULT_CHAOS_FULL);
  EXPECT_EQ(debris(), MOST_DEBRIS);
}

TEST_F(ChaosWorldTest, BossesHaveTokensAndRestLonger) {
  enter();
  fight(CHAOS_BOSS);
  EXPECT_EQ(bag().count(CHAOS_TOKEN), 2);
  realm.beat();
  EXPECT_EQ(last<G2C_ROBBER_REFRESH_TIME>().boss, now + 30 * MINUTE);
  // The boss is resting, so this starts no battle and earns the refusal.
  fight(CHAOS_BOSS);
  EXPECT_EQ(refusal(), RESULT_CHAOS_GONE);
  send(C2G_ROBBER_LEAVE{});
  enter(KILL_BOSS_BROKEN_AREA);  // the leader of the robbers comes at the same hour for everybody
  // Dividing and multiplying rounds down to a multiple of two hours, and one more step is added:
  // 1700000000 becomes 1699999200 and then 1700006400.
  now = now / (2 * HOUR) * 2 * HOUR + 2 * HOUR;
  // The jump was longer than an hour, so without this the visit would be over before the fight.
  chaos().until = now + HOUR;
  fight(CHAOS_BOSS);
  realm.beat();
  // This boss keeps to the clock, and the next one comes two hours after the last, not some time
  // after his defeat.
  EXPECT_EQ(last<G2C_ROBBER_REFRESH_TIME>().boss, now + 2 * HOUR);
}

// Nobody has beaten them before his eyes, and yet they must not rest for as long as he slept.
TEST_F(ChaosWorldTest, WhoeverHasSleptThereMeetsTheLeadersSoon) {
  realm.players = {session.get()};
  realm.isAwake = true;
  enter();
  // This beat marks the time before the sleep. The 50 minutes that follow without one are what the
  // realm takes for sleep.
  realm.beat();
  now += 50 * MINUTE;
  realm.beat();
  EXPECT_EQ(chaos().until, now + HOUR) << "his visit waits";
  EXPECT_LE(last<G2C_ROBBER_REFRESH_TIME>().boss, now + 30 * MINUTE);
  EXPECT_LE(last<G2C_ROBBER_REFRESH_TIME>().hard, now + 10 * MINUTE);
}

TEST_F(ChaosWorldTest, EverybodyHearsWhenTheGreatBossHasCome) {
  realm.players = {session.get()};
  realm.beat();
  // The next full double hour, counted from the start of the clock, is when the boss appears.
  now = (now / (2 * HOUR) + 1) * 2 * HOUR;
  const auto timesTold = [&] {
    int told = 0;
    for (int second = 0; second < 10; ++second, ++now) {
      realm.beat();
      told += refusal() == RESULT_CHAOS_DRAGON;
    }
    return told;
  };
  // He is announced in one of the ten seconds, not in each second that he is there.
  EXPECT_EQ(timesTold(), 1);
  now += 110 * MINUTE;
  realm.beat();
  // The last beat was at 1:50 after his first coming, and now it is 2:25. He came at 2:00 and
  // stayed for 20 minutes, so there is nobody left to announce.
  now += 35 * MINUTE;
  EXPECT_EQ(timesTold(), 0) << "while the device slept he has come and gone";
}

// However long nobody has looked, the boss stays as long as he does before the eyes of a player.
TEST_F(ChaosWorldTest, TheGreatBossWaitsForTwentyMinutes) {
  // The room is fetched anew for each question, so it has to catch up with the clock at that
  // moment.
  const auto isThere = [&] { return realm::chaosRoom(realm, KILL_BOSS_BROKEN_AREA, 1).bossAt <= now; };
  const int64_t hour = (now / (2 * HOUR) + 1) * 2 * HOUR;
  now = hour;
  ASSERT_TRUE(isThere());
  for (const int64_t days : {0, 1, 400}) {
    // The extra two hours lead to a later coming, which must not depend on whether somebody saw
    // the one before. After 19 minutes he is there, and after 21 he has gone.
    now = hour + days * 24 * HOUR + 2 * HOUR + 19 * MINUTE;
    EXPECT_TRUE(isThere()) << days;
    now += 2 * MINUTE;
    EXPECT_FALSE(isThere()) << days;
  }
}

TEST_F(ChaosWorldTest, WhoeverIsThereSeesTheDoubleHourBeginAndEnd) {
  realm.players = {session.get()};
  const int64_t begins = realm::nextStart(realm, calendarRow(DOUBLE_CHAOS));
  now = begins - MINUTE;
  enter();
  // The room counts as having lived through this time already, so no coming or going disturbs the
  // messages.
  realm::roomOf(*session).lived = begins + 2 * HOUR;  // nobody else comes or goes
  const auto gainAt = [&](int64_t time) {
    now = time;
    // The visit is lengthened each time, because the last question comes an hour after the others.
    chaos().until = now + HOUR;
    realm.beat();
    return last<G2C_ROBBER_UPDATE_MSG>().multiple;
  };
  EXPECT_EQ(gainAt(begins - 1), 1);
  // The first second of the hour counts twice and the first second after it no longer does.
  EXPECT_EQ(gainAt(begins), 2);
  EXPECT_EQ(gainAt(begins + HOUR), 1);
}

TEST_F(ChaosWorldTest, WhoeverRobsTheInnocentIsGuiltyAndBanishedWhenHeFalls) {
  realm.random.seed(3);  // heaven's wrath loses most fights, but not each
  enter();
  const FightResult robbery = fight(victim().id);
  // A third of the 30 pieces that victim() has laid ready, and his token with them.
  EXPECT_EQ(robbery.pk.pieceCount, 10);
  EXPECT_EQ(robbery.pk.ticket, 1);
  EXPECT_EQ(robbery.pk.status, STATUS_TYPE_EREN);
  EXPECT_EQ(debris(), 10);
  fight(realm::roomOf(*session).dwellers.front().id);
  EXPECT_EQ(refusal(), RESULT_CHAOS_SAFE);  // one cannot rob the same one again at once
  // He attacks another dweller, loses his token to him, and is banished because he is guilty from
  // the robbery before.
  EXPECT_EQ(fight(realm::roomOf(*session).dwellers.back().id, false).pk.ticket, -1);
  EXPECT_EQ(realm::mapOf(*session), MapConfig::TOWN);
  enter();
  EXPECT_EQ(refusal(), RESULT_CHAOS_BANISHED);
  // The odd second makes the minutes uneven. Six diamonds mean that three minutes had begun, so
  // more than 120 and at most 180 seconds were left.
  now += 2 * MINUTE + 1;
  const int64_t diamonds = bag().money(DIAMONDS);
  send(C2G_ROBBER_CLEAR_PUNISH{});
  EXPECT_EQ(diamonds - bag().money(DIAMONDS), 6);  // two for each minute that has begun
  enter();
  EXPECT_EQ(realm::mapOf(*session), HOLLOW);
}

TEST_F(ChaosWorldTest, ABeatenVillainIsBanishedAlsoWhenHeLivesThere) {
  enter();
  for (const int guilt : {0, int(STATUS_TYPE_EREN)}) {
    const int64_t id = victim().id;
    // victim() has just cleared the guilt, so it has to be set again after that call. An innocent
    // dweller stays in the room when he is beaten, and a guilty one is gone from it.
    realm::roomOf(*session).find(id)->guilt = guilt;
    EXPECT_GT(fight(id).pk.pieceCount, 0);
    EXPECT_EQ(realm::roomOf(*session).find(id) == nullptr, guilt != 0);
  }
}

TEST_F(ChaosWorldTest, WhoeverHasReadWhatHeHasRobbedDoesNotHearItAgain) {
  enter();
  makeStrong(true);
  send(C2G_MAP_MEET{victim().id});
  send(C2G_FIGHT_FAST_END{});
  EXPECT_GT(last<G2C_FIGHT_RESULT>().param.pk.pieceCount, 0);
  // The result is read but not left. That has to be enough for the gain not to be told again at
  // the next login.
  send(C2G_FIGHT_READ{});
  session.reset();
  come();
  heard.clear();
  send(C2G_LOGIN{"rowan"});
  send(C2G_ENTER_GAME{});
  ASSERT_TRUE(heard.contains(messageIdOf<G2C_ENTER_GAME>));
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_ITEM_GAIN>));
}

TEST_F(ChaosWorldTest, RevengeBringsTwiceAsMuchAndNoGuilt) {
  enter();
  FightResult robbed;
  int owned = 0;
  // The number of pieces is negative only when the hero was robbed, so the loop goes on until he
  // has lost one fight.
  for (int i = 0; i < 50 && robbed.pk.pieceCount >= 0; ++i) {  // the hero may win, too
    ASSERT_TRUE(isRobbed());
    // isRobbed() may have used up most of the hour, and the next round needs a visit that lasts.
    chaos().until = now + HOUR;
    bag().put(DEBRIS[0], 30);
    owned = debris();
    robbed = finish();
  }
  // The pieces of a lost fight are counted below zero, so adding them gives what he has left.
  EXPECT_EQ(debris(), owned + robbed.pk.pieceCount);
  send(C2G_ROBBER_KILLER_LIST{});
  const auto killers = last<G2C_ROBBER_KILLER_LIST>().killers;
  ASSERT_EQ(killers.size(), 1u);
  EXPECT_EQ(killers[0].name, robbed.target.name);
  send(C2G_ROBBER_KILL_POS{killers[0].id});
  EXPECT_EQ(last<G2C_ROBBER_KILL_POS>().index, 1);

  send(C2G_ROBBER_LEAVE{});
  now += 2 * HOUR;  // the killer is still there
  enter();
  realm::ChaosDweller* killer = realm::roomOf(*session).find(killers[0].id);
  ASSERT_TRUE(killer);
  // The same preparation as in victim(), but for the one who robbed him. A third of 30 is 10, and
  // revenge makes it 20.
  killer->debris = 30;
  killer->guilt = 0;
  killer->busyUntil = killer->safeUntil = 0;
  const FightResult revenge = fight(killers[0].id);
  EXPECT_EQ(revenge.pk.pieceCount, 20);
  EXPECT_EQ(revenge.pk.status, 0);
  // The revenge is taken, so it cannot be taken again.
  EXPECT_TRUE(chaos().killers.empty());
}

TEST_F(ChaosWorldTest, NobodyRunsAwayFromAFight) {
  enter();
  // Guilt is what turns a defeat into banishment, as the last line expects.
  chaos().guiltUntil = now + HOUR;
  makeStrong(false);
  bag().put(CHAOS_TOKEN, 1);
  realm.random.seed(1);  // the hero loses nearly every such battle, and this one
  send(C2G_MAP_MEET{victim().id});
  send(C2G_ROBBER_LEAVE{});
  EXPECT_EQ(realm::mapOf(*session), HOLLOW);
  // Ending the session has to settle the battle as a defeat, with the token lost and the
  // punishment written down.
  session->end();  // and it changes nothing when his connection goes
  EXPECT_EQ(bag().count(CHAOS_TOKEN), 0);
  EXPECT_GT(hero().saveRecord[ROBBER_PUNISHMENT].whole(), now);
}

// Players of one realm in one room.
struct RobbersInChaos : ChaosWorldTest {
  RobbersInChaos() {
    hero().name = "Rowan";
    enter();
    for (auto& [other, name] : {std::pair(&sorrel, "Sorrel"), {&tansy, "Tansy"}}) {
      other->playSample(name);
      other->session->part<realm::Hero>().name = name;
      empty(other->session->part<realm::Bag>());
      other->send(C2G_ROBBER_ENTER{HOLLOW, ROBBER_MATERIAL, 1});
    }
  }
  static realm::ChaosHero& chaosOf(Visitor& who) { return who.session->part<realm::ChaosHero>(); }
  static int debrisOf(Visitor& who) { return who.session->part<realm::Bag>().count(DEBRIS[0]); }
  void attack(Visitor& robber, Visitor& victim) {
    setMoney(robber.session->part<realm::Bag>(), STAMINA, 100);
    robber.heard.clear();
    robber.send(C2G_MAP_MEET{realm::heroId(*victim.session)});
  }
  FieldPk rob(Visitor& robber, Visitor& victim) {  // who has left his pets at home
    // His own lineup is put back first, because he may have been the victim of the last robbery,
    // which left his places empty.
    robber.session->part<realm::Lineups>().of(BattleQueueType::Campaign).pets = lineup;
    // Without pets the victim surely loses, so these tests need no seed.
    victim.session->part<realm::Lineups>().of(BattleQueueType::Campaign).pets.assign(lineup.size(), 0);
    attack(robber, victim);
    robber.send(C2G_FIGHT_FAST_END{});
    robber.send(C2G_FIGHT_LEAVE{});
    return robber.last<G2C_FIGHT_RESULT>().param.pk;
  }

  Visitor sorrel{realm}, tansy{realm};
  const std::vector<int32_t> lineup = session->part<realm::Lineups>().of(BattleQueueType::Campaign).pets;
};

// The victim learns of it at once, and may find the robber.
TEST_F(RobbersInChaos, TakeAPartAndLeaveTheVictimInPeaceThen) {
  sorrel.session->part<realm::Bag>().put(DEBRIS[0], 30);
  // The beat sends round who is in the room, and the others have to be on that list to be
  // attacked.
  realm.beat();
  const auto people = last<G2C_MAP_PEOPLE>().people;
  EXPECT_TRUE(findBy(people, &MapPerson::name, std::string("Sorrel")));
  sorrel.heard.clear();
  EXPECT_EQ(rob(*this, sorrel).pieceCount, 10);
  EXPECT_EQ(debrisOf(sorrel), 20);
  EXPECT_TRUE(sorrel.heard.contains(messageIdOf<G2C_ITEMS>));
  EXPECT_EQ(sorrel.last<G2C_RESULT>().code, RESULT_CHAOS_ROBBED);
  ASSERT_EQ(chaosOf(sorrel).killers.size(), 1u);
  EXPECT_EQ(chaosOf(sorrel).killers[0].id, realm::heroId(*session));
  // The second attack follows at once and finds the victim protected.
  attack(*this, sorrel);
  EXPECT_EQ(refusal(), RESULT_CHAOS_SAFE);
}

TEST_F(RobbersInChaos, AreHeardOfAsTheyBegin) {
  attack(*this, tansy);
  // The battle is still open here, so the victim hears of it at the start and not only with the
  // result.
  EXPECT_EQ(tansy.last<G2C_RESULT>().code, RESULT_CHAOS_ATTACKED);
}

TEST_F(RobbersInChaos, AreNoThievesWhereThereIsNothingToTake) {
  rob(*this, tansy);
  // Without debris in her bag she reads that she was beaten, not that she was robbed.
  EXPECT_EQ(tansy.last<G2C_RESULT>().code, RESULT_CHAOS_BEATEN);
}

// Two friends cannot make debris out of revenge, whatever they drink.
TEST_F(RobbersInChaos, PayTwiceForRevengeWhichNobodyAvenges) {
  // Both have drunk a potion that triples gains, so a robbery that heeded it would show other
  // numbers.
  for (realm::ChaosHero* hero : {&chaos(), &chaosOf(sorrel)}) {
    hero->potion = 3;
    hero->potionUntil = now + HOUR;
  }
  sorrel.session->part<realm::Bag>().put(DEBRIS[0], 90);
  ASSERT_EQ(rob(*this, sorrel).pieceCount, 20);
  // With the 20 he has robbed this makes 30, of which a third is 10 and twice that is 20.
  bag().put(DEBRIS[0], 10);
  EXPECT_EQ(rob(sorrel, *this).pieceCount, 20) << "ten would be a third";
  // The 90 and the 10 put into the bags are still 100 pieces, so they only change hands.
  EXPECT_EQ(debrisOf(*this) + debrisOf(sorrel), 100);
  EXPECT_TRUE(chaos().killers.empty());
}

TEST_F(RobbersInChaos, TellWhomeverTheyHaveAttackedInVain) {
  makeStrong(true);
  int told = 0;
  for (int attempt = 0; attempt < 10 && told != RESULT_CHAOS_HELD; ++attempt) {  // the robber may win, too
    // Wrath makes a defeat of the robber likely, and clearing her guilt and his protection lets
    // the next attempt begin as the first did.
    chaosOf(sorrel).wrathUntil = now + HOUR;
    chaosOf(sorrel).guiltUntil = 0;
    chaos().buffs.clear();
    attack(sorrel, *this);
    refusal();
    sorrel.send(C2G_FIGHT_FAST_END{});
    told = refusal();
    sorrel.send(C2G_FIGHT_LEAVE{});
  }
  EXPECT_EQ(told, RESULT_CHAOS_HELD);
}

TEST_F(RobbersInChaos, WaitUntilTheVictimOfAnotherIsFree) {
  attack(*this, sorrel);
  attack(tansy, sorrel);
  EXPECT_EQ(tansy.refusal(), RESULT_CHAOS_BUSY);
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  // A robbed hero is left in peace for a while. Ending that lets the next attack show that only
  // the open battle stood in the way.
  chaosOf(sorrel).end("pkprotect");
  attack(tansy, sorrel);
  EXPECT_TRUE(tansy.heard.contains(messageIdOf<G2C_FIGHT_BEGIN>));
}

TEST_F(ChaosWorldTest, WhoeverRobsAgainAndAgainIsStillAttacked) {
  enter();
  int attacks = 0;
  for (int robbery = 0; robbery < 12; ++robbery) {
    setMoney(bag(), STAMINA, 100);
    chaos().until = now + HOUR;
    chaos().guiltUntil = 0;  // nobody throws him out
    fight(victim().id);
    // Each robbery is followed by 299 seconds of waiting, so twelve of them make about an hour, in
    // which more than three attacks have to come.
    for (int second = 0; second < 5 * MINUTE - 1; ++second, ++now) {
      heard.clear();
      realm.beat();
      if (!heard.contains(messageIdOf<G2C_FIGHT_BEGIN>)) continue;
      ++attacks;
      chaos().guiltUntil = 0;
      finish();
    }
  }
  EXPECT_GT(attacks, 3);
}

TEST_F(ChaosWorldTest, SparesANewcomerOnceUntilHeAttacks) {
  // Makes him a newcomer again, who gets the protection as he enters.
  chaos().wasSpared = false;
  enter();
  EXPECT_FALSE(isRobbed());
  send(C2G_ROBBER_LEAVE{});
  now += MINUTE;
  enter();
  // On the second visit nobody spares him. The battle is still open, so it has to be finished
  // before he can leave.
  EXPECT_TRUE(isRobbed());
  finish();
  send(C2G_ROBBER_LEAVE{});

  chaos().wasSpared = false;
  enter();
  EXPECT_TRUE(chaos().has("pkprotect", now));
  bag().put(SMOKE_BOMB, 1);
  // The tool is refused while he is protected and stays in his bag.
  send(C2G_USE_SKILL_ITEM{SMOKE_BOMB});
  EXPECT_EQ(refusal(), RESULT_CHAOS_AT_PEACE);
  EXPECT_EQ(bag().count(SMOKE_BOMB), 1);
  fight(CHAOS_ROBBER);
  EXPECT_TRUE(chaos().has("pkprotect", now)) << "robbers are no players";
  fight(victim().id);
  EXPECT_FALSE(chaos().has("pkprotect", now));
  send(C2G_USE_SKILL_ITEM{PHOENIX_FEATHER});
  EXPECT_FALSE(bag().count(PHOENIX_FEATHER)) << "now he has to fear others";
}

// Version 1.7.2 has ended in the middle of his visit.
TEST_F(ChaosWorldTest, SparesWhoeverIsThereAsTheUpdateComes) {
  enter();
  // Set after he has entered, so he stands in the room without ever having been spared. The
  // protection has to come from logging in.
  chaos().wasSpared = false;
  session.reset();
  come();
  send(C2G_LOGIN{"rowan"});
  send(C2G_ENTER_GAME{});
  EXPECT_TRUE(chaos().has("pkprotect", now));
}

// He may have left his hero standing there. In a battle of his own choice his pets wait for his word.
TEST_F(ChaosWorldTest, PetsHelpThemselvesWhenSomebodyFallsUponAPlayerWhoLooksAway) {
  constexpr int STEP = 300, LONGEST = 120'000;
  // Shows the battle to the realm step by step, as a player would who watches, and counts the
  // ultimates cast on the hero's side without his asking.
  const auto ultimates = [this] {
    const BattleRecord begun = last<G2C_FIGHT_BEGIN>().record;
    int casts = 0;
    for (int time = 0; time < LONGEST && realm::isInBattle(*session); time += STEP) {
      send(C2G_FIGHT_SHOWN{time});
      for (const BattleEvent& event : last<G2C_FIGHT_EVENTS>().events)
        casts += event.what == BattleMoment::Cast && event.value == FIGHT_LEFT && begun.skill(event.skill).ultimate;
    }
    send(C2G_FIGHT_LEAVE{});
    return casts;
  };
  enter();
  send(C2G_MAP_MEET{victim().id});
  EXPECT_EQ(ultimates(), 0);
  // The battle he chose himself is forgotten, so that the loop waits for one that somebody else
  // begins.
  heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
  for (int second = 0; second < HOUR && !heard.contains(messageIdOf<G2C_FIGHT_BEGIN>); ++second, ++now) realm.beat();
  EXPECT_GT(ultimates(), 0);
}

TEST_F(ChaosWorldTest, NobodyHidesBehindAnOpenResult) {
  enter();
  int attacks = 0;
  for (int second = 0; second < HOUR - MINUTE && attacks < 2; ++second, ++now) {
    heard.clear();
    realm.beat();
    if (heard.contains(messageIdOf<G2C_FIGHT_BEGIN>)) ++attacks;
    // The battle is ended but its result is not left, and a second attack has to come all the
    // same.
    send(C2G_FIGHT_FAST_END{});
  }
  EXPECT_EQ(attacks, 2);
}

TEST_F(ChaosWorldTest, ToolsWorkThereAndRest) {
  bag().put(SMOKE_BOMB, 3);
  send(C2G_USE_SKILL_ITEM{SMOKE_BOMB});
  EXPECT_EQ(refusal(), RESULT_CHAOS_ONLY_THERE);
  enter();
  send(C2G_USE_SKILL_ITEM{SMOKE_BOMB});
  send(C2G_USE_SKILL_ITEM{SMOKE_BOMB});
  EXPECT_EQ(refusal(), RESULT_CHAOS_TOOL_RESTS);
  EXPECT_EQ(bag().count(SMOKE_BOMB), 2);
  // The end is reckoned before the clock moves: two uses last twice as long from the first one on,
  // although the second comes later.
  const int64_t lasts = realm::itemTemplates().at(SMOKE_BOMB).effects[1].whole(), end = now + 2 * lasts;
  now += configRobber::toolSeconds;
  send(C2G_USE_SKILL_ITEM{SMOKE_BOMB});
  EXPECT_TRUE(chaos().has("pkprotect", end - 1)) << "the second lengthens the first";
  EXPECT_FALSE(chaos().has("pkprotect", end));
  fight(victim().id);
  EXPECT_FALSE(chaos().has("pkprotect", now));  // who robs is no longer safe
}

TEST_F(ChaosWorldTest, PotionsMultiplyGainsAndWhatAFightCosts) {
  realm.random.seed(3);  // each robber has more than the least
  bag().put(GAIN_POTIONS[0], 1);
  bag().put(GAIN_POTIONS[1], 1);
  enter();
  const int usual = fight(CHAOS_ROBBER).commonList.plrExp;
  setMoney(bag(), STAMINA, 100);
  send(C2G_ITEM_USE{firstOf(bag(), GAIN_POTIONS[1]).id, 1});
  EXPECT_EQ(last<G2C_ROBBER_UPDATE_MSG>().doubleMultiple, 2);
  send(C2G_ITEM_USE{firstOf(bag(), GAIN_POTIONS[0]).id, 1});
  EXPECT_EQ(refusal(), RESULT_CHAOS_STRONGER);
  // The first robber rests, so the next one is fought. Experience, stamina and debris all count
  // three times.
  EXPECT_EQ(fight(CHAOS_ROBBER + 1).commonList.plrExp, 3 * usual);
  EXPECT_EQ(bag().money(STAMINA), 100 - 3 * configRobber::power);
  EXPECT_GE(debris(), 6);
  // Three times a third is all that the victim has, 30 pieces.
  EXPECT_EQ(fight(victim().id).pk.pieceCount, 3 * 10);
}

TEST_F(ChaosWorldTest, TheWheelTurnsForDebrisAndSoOftenADay) {
  const int price = robberAreas().at(HOLLOW).price();
  const auto turn = [&](int count) {
    send(C2G_ROBBER_LOTTERY{DEBRIS[0], count});
    return last<G2C_ROBBER_LOTTERY>().infoList;
  };
  // One piece short of two turns, so nothing is turned and nothing is paid.
  bag().put(DEBRIS[0], 2 * price - 1);
  EXPECT_TRUE(turn(2).empty());
  bag().put(DEBRIS[0], price * (configRobber::draws + 4));
  const auto one = turn(1);
  ASSERT_EQ(one.size(), 1u);
  // The stops are counted from 1 and the cells of the board from 0.
  const WheelCell& cell = wheelBoard(1).at(size_t(one[0].stopIndex - 1));
  EXPECT_EQ(one[0].item.entry, cell.entry);
  EXPECT_EQ(one[0].item.count, cell.count);
  // Asking for a hundred brings what is left of the day, which is one less than the limit after
  // the single turn.
  EXPECT_EQ(turn(100).size(), size_t(configRobber::draws - 1));
  EXPECT_TRUE(turn(1).empty());
  // He had 2 * price - 1 and got price * (draws + 4). The day's turns cost price * draws, so price
  // * 6 - 1 is left.
  EXPECT_EQ(debris(), price * 6 - 1);
  now += 24 * HOUR;
  EXPECT_EQ(turn(1).size(), 1u);
}

TEST(ChaosTables, EveryBoardHasItsRing) {
  for (const int board : {1, 2, 3}) {
    ASSERT_EQ(wheelBoard(board).size(), size_t(WHEEL_CELLS));
    for (const WheelCell& cell : wheelBoard(board)) EXPECT_TRUE(realm::itemTemplates().contains(cell.entry));
  }
  for (const auto& [area, row] : robberAreas()) EXPECT_EQ(mapConfig(area).Id, area);
}

TEST_F(ChaosWorldTest, AHeroFightsOnWhileHisPlayerIsAway) {
  enter();
  send(C2G_ROBBER_OFFLINE{});
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_ROBBER_OFFLINE>));  // he has bought nothing
  // Set by hand, since he may not go offline without having bought it. comeBack() then reckons the
  // fights from this moment.
  chaos().awaySince = now;
  now += 10 * MINUTE;
  realm::comeBack(*session);
  // Ten minutes are 600 seconds, so he fights once in 40 seconds.
  EXPECT_EQ(chaos().kills, 15);
  EXPECT_GE(debris(), 15);
  EXPECT_EQ(bag().money(STAMINA), 100 - 15 * configRobber::power + 1) << "he rests between his fights";
  for (const Prize& find : last<G2C_PRIZES>().prizes) EXPECT_EQ(bag().count(find.entry), find.count);

  chaos().awaySince = now;
  now += 2 * MINUTE;
  // A beat with the player there ends the absence, even without a call of comeBack().
  realm.beat();
  EXPECT_EQ(chaos().awaySince, 0) << "he has stayed, and may be robbed";
}

TEST_F(ChaosWorldTest, NobodyGoesOfflineToFightOnWithoutStamina) {
  enter();
  send(C2G_PAY{MONTH_CARD});
  // Offers are numbered from 1, so their count is the number of the last one.
  send(C2G_PAY{int(std::size(PAY_OFFERS))});
  setMoney(bag(), STAMINA, configRobber::power - 1);
  send(C2G_ROBBER_OFFLINE{});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_NO_STAMINA);
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_ROBBER_OFFLINE>));
  setMoney(bag(), STAMINA, configRobber::power);
  send(C2G_ROBBER_OFFLINE{});
  EXPECT_TRUE(heard.contains(messageIdOf<G2C_ROBBER_OFFLINE>));
}

TEST_F(ChaosWorldTest, WhatWasBoughtLastMonthLetsNobodyGoOffline) {
  constexpr int64_t NEW_YEAR = 1'704'067'200;
  const auto bought = [&] {
    send(C2G_ROBBER_CAN_OFFLINE{});
    return last<G2C_ROBBER_CAN_OFFLINE>().chargeMonth;
  };
  // The two times lie two hours apart on either side of the new month, so what was bought in the
  // first round must count for nothing in the second.
  for (const int64_t time : {NEW_YEAR - HOUR, NEW_YEAR + HOUR}) {
    now = time;
    EXPECT_EQ(bought(), 0);
    send(C2G_PAY{1});
    EXPECT_EQ(bought(), PAY_OFFERS[0].diamonds);
  }
}

// Whoever is too weak for an area does not get in, wherever he lives.
TEST_F(ChaosWorldTest, NobodyWaitsWhereHisLevelWouldNotLetHimIn) {
  // The rooms are looked at twenty times in steps of ten minutes, so that dwellers who come later
  // are checked too.
  for (const auto& [map, area] : robberAreas())
    for (int i = 0; i < 20; ++i, now += 10 * MINUTE)
      for (const realm::ChaosDweller& dweller : realm::chaosRoom(realm, map, 1).dwellers)
        EXPECT_GE(realm::personOf(realm, dweller.id)->level, area.level) << area.mapId;
}

// A hero has no other room to go to there.
TEST_F(ChaosWorldTest, TheOnlyRoomOfAnAreaIsNeverTooCrowded) {
  for (int i = 0; i < 100; ++i, now += 10 * MINUTE) {
    const realm::ChaosRoom& marsh = realm::chaosRoom(realm, KILL_BOSS_BROKEN_AREA, 1);
    // The hero is counted in with the dwellers, and the effect has to stay at its full 100.
    EXPECT_EQ(robberEffect(int(marsh.dwellers.size()) + 1), 100);
  }
}

// It matters when the hero fights, not when his player comes back.
TEST_F(ChaosWorldTest, AHeroWhoIsAloneWinsTwiceAsMuchInTheDoubleHourOnly) {
  // The clock stands an hour before the double hour, so an absence of up to an hour lies wholly
  // before it.
  now += calendarRow(DOUBLE_CHAOS).until(realm.localTime()) - HOUR;
  const auto debrisAfter = [this](int seconds) {
    send(C2G_ROBBER_LEAVE{});
    enter();
    empty(bag());
    setMoney(bag(), STAMINA, 1000);
    chaos().awaySince = now;
    now += seconds;
    realm::comeBack(*session);
    // The clock goes back after each absence, so that the next one starts at the same moment.
    now -= seconds;
    return debris();
  };
  const int before = debrisAfter(HOUR - 2 * MINUTE);
  // The player comes back just as the double hour begins, but the fights lie before it, so he gets
  // about as much as before.
  const int within = debrisAfter(HOUR);
  EXPECT_NEAR(within, before, before / 5);
  now += HOUR;
  // Now the absence lies within the double hour. Chance decides on the debris of each fight, so
  // twice as much is expected only roughly.
  EXPECT_NEAR(debrisAfter(HOUR - 2 * MINUTE), 2 * before, before / 2);
}

}  // namespace
