/*
 * Plays a hero and his visitors against a realm in memory, and checks how mines are taken,
 * defended, robbed, won back and paid for. The tests act mostly through client messages and read
 * the replies, but set levels, strengths, holds and losses directly where playing up to them would
 * take too long. The clock is the fixture's own number, so hours pass only when a test adds them,
 * and much of what happened meanwhile shows once somebody looks, returns or the realm beats. Order
 * therefore matters: strengthen the pets, win, weaken the defence, then let time pass.
 */
#include <gtest/gtest.h>

#include "game/net/Fight.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "game/net/RelicMine.h"
#include "realm/friend/Friends.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/relicMine/Holders.h"
#include "realm/relicMine/Raids.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t HOUR = 3600;

TEST(RelicYield, AddsUpToTheSecondThroughHoursAndAFeast) {
  // The row holds 21'600 for 360 minutes, which is 3'600 in an hour or one in a second before any
  // bonus.
  RelicOutput row{.pTime = 360, .funds = 21'600, .produce1 = {}, .produce2 = {}, .rivalPrize = {}, .prizeBox = {}};
  const auto made = [&](int64_t held, RelicFeast feast = {}) { return relicYield(row, 1, 0, held, feast); };
  EXPECT_EQ(made(1), 1);
  EXPECT_EQ(made(HOUR), 3600);
  EXPECT_EQ(made(2 * HOUR), 3600 + 3780);  // the second hour is worth 105 %
  // 20 seconds into the second hour bring 20 * 1.05 = 21, on top of the 3'600 of the first.
  EXPECT_EQ(made(HOUR + 20), 3621);
  EXPECT_EQ(made(100 * HOUR), made(6 * HOUR));  // it is exhausted
  // The feast doubles only the seconds that it covers: 2700 - 1800 = 900 more.
  EXPECT_EQ(made(HOUR, {1800, 2700}), 3600 + 900);
  EXPECT_EQ(made(0), 0);
  // The rate is ten times what an hour yields, so that 105 % of it stays a whole number. The last
  // second of the first hour still has the old rate, and the next has the new one.
  EXPECT_EQ(relicRate(row, 1, 0, HOUR, {}), 36'000);
  EXPECT_EQ(relicRate(row, 1, 0, HOUR + 1, {}), 37'800);
  EXPECT_EQ(relicRate(row, 1, 0, HOUR, {0, 2 * HOUR}), 72'000);
}

// A hero who is in the game already and whose realm reads its time from the member now. Helpers
// that send messages go the way of a client, while those that write to the session's parts take
// effect without any message.
struct RelicMine : testing::Test, Player {
  // The clock reads the member at each call, so adding to now moves the whole realm. Level 40 is
  // also the level with which the tests look up the rows for prizes and yields.
  RelicMine() {
    realm.now = [this] { return now; };
    session->part<realm::Hero>().level = 40;
    session->part<realm::Hero>().name = "Rowan";
  }
  // A whole fight, from the request to leaving the result. All three messages go out even if the
  // first is refused, so callers must look at the mine or at the counter to learn what came of it.
  // It is static so that a visitor can fight as well as the hero.
  static void attack(Visitor& player, const RelicPlace& place, int produceType = 1,
                     std::vector<int32_t> lineups = {0}) {
    player.send(C2G_RELIC_MINE_FIGHT{place, std::move(lineups), produceType});
    player.send(C2G_FIGHT_FAST_END{});
    player.send(C2G_FIGHT_LEAVE{});
  }
  // The time passes between the end of the old session and the beginning of the new one, so the
  // hero counts as away for all of it. References into the old session's parts must not be used
  // afterwards.
  void comeBack(int64_t later = 0) {
    session.reset();
    now += later;
    come();
    send(C2G_LOGIN{"rowan"});
    send(C2G_ENTER_GAME{});
  }
  // Asks anew each time, so the answer is the mine as it is at the present now, not as it was last
  // heard.
  RelicMineRecord look(const RelicPlace& place) {
    send(C2G_RELIC_MINE_INFO{place});
    return last<G2C_RELIC_MINE_INFO>().mine;
  }
  // A mine of that size that only monsters guard now.
  RelicPlace guarded(opRelicMineType type) {
    // Areas and ids count from 1, and the first match wins. A mine with a lock is passed over,
    // since somebody is fighting for it. Throwing ends the test here, where a place of zeros would
    // only fail later and less clearly.
    for (int area = 1; area <= opRelicExploreConfig::areas; ++area)
      for (int id = 1; id <= opRelicExploreConfig::minesOfArea; ++id)
        if (const RelicMineRecord mine = look({area, id}); mine.relicType == type && !mine.isHeld() && !mine.lockState)
          return mine.place;
    throw std::runtime_error("no mine is free");
  }
  // What the realm last told the hero about his own mine. An area of 0 means that he has none.
  RelicPlace own() { return last<G2C_RELIC_MINE_MY>().place; }
  // Six places, with 0 for an empty one. Set on the session directly, so it counts for the next
  // fight without being sent.
  void defendWith(std::vector<int32_t> pets) {
    session->part<realm::Lineups>().of(BattleQueueType::RelicMineDefence).pets = std::move(pets);
  }
  void makePetsUnbeatable() {
    for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 100'000;
  }
  // A large mine that the hero has won, and leaves to one weak pet.
  RelicPlace leaveOpen() {
    // The pets are strong only to win the mine. Pet 101 is weakened afterwards, and it alone
    // defends, so whoever comes next can win. The hero must hold no mine before this, or the
    // attack is refused.
    makePetsUnbeatable();
    const RelicPlace place = guarded(opRelicMineType::Big);
    attack(*this, place);
    EXPECT_EQ(own(), place);
    defendWith({101, 0, 0, 0, 0, 0});
    session->part<realm::Company>().find(101)->combateForce = 10;
    return place;
  }
  // The hero takes another mine, and leaves it. Raiders are a match for him, or weak as they are.
  bool isNextOneSought() {
    makePetsUnbeatable();
    const RelicPlace place = guarded(opRelicMineType::Small);
    attack(*this, place);
    // Read before he leaves, because the mark belongs to the hold and goes with it. Leaving then
    // frees him for the next call, as he can hold only one mine.
    const bool isSought = realm::relicHoldAt(realm, place, now).isSought;
    send(C2G_RELIC_MINE_LEAVE{place});
    return isSought;
  }
  int attacks() { return int(session->part<realm::Hero>().saveRecord[RELIC_MINE_COUNT].whole()); }
  // Decodes the saved list into a copy. Changing the result does not change the hero's record;
  // tests that need a certain loss write the record itself.
  std::vector<LostRelic> losses() {
    std::vector<LostRelic> all;
    fromValue(session->part<realm::Hero>().saveRecord[RELIC_MINE_FAILED], all);
    return all;
  }
  // Juna is at the hero's level, and has area 1 open. That is why tests can read news of a mine
  // from her without her asking for it.
  void bringJuna(Visitor& other) {
    other.playSample("juna");
    other.session->part<realm::Hero>().name = "Juna";
    other.session->part<realm::Hero>().level = 40;
    other.send(C2G_RELIC_MINE_AREA{1});
  }
  // Begins 40 seconds after a full minute, which matters to tests that step around the minute.
  int64_t now = 1'750'000'000;
};

TEST_F(RelicMine, IsTakenOnceAndYieldsWhatItsHolderChose) {
  const RelicPlace place = guarded(opRelicMineType::Small), other = guarded(opRelicMineType::Middle);
  Visitor juna(realm);
  bringJuna(juna);
  attack(*this, place, 2);
  ASSERT_EQ(own(), place);
  EXPECT_TRUE(juna.last<G2C_RELIC_MINE_INFO>().mine.isHeld()) << "she looks at it, too";
  const RelicMineRecord mine = look(place);
  EXPECT_EQ(mine.playerInfo.roleId, realm::heroIdOf(session->name));
  EXPECT_EQ(mine.produce.entry, 51001);
  EXPECT_EQ(attacks(), 1);
  // A refused attack must not cost one of the day's attempts either, so the counter stays at 1.
  attack(*this, other);  // the hero has one already
  EXPECT_EQ(own(), place);
  EXPECT_EQ(attacks(), 1);

  const int souls = session->part<realm::Bag>().count(51001);
  now += 3 * HOUR;
  // Taken at the same now at which he leaves, so the bag must gain at least this much.
  const int due = look(place).produce.count;
  send(C2G_RELIC_MINE_LEAVE{place});
  EXPECT_EQ(own().relicAreaID, 0);
  EXPECT_FALSE(juna.last<G2C_RELIC_MINE_INFO>().mine.isHeld()) << "she need not wait for it any more";
  EXPECT_GE(session->part<realm::Bag>().count(51001), souls + due);
  const int after = session->part<realm::Bag>().count(51001);
  // The mine is no longer his, so the same request must not pay a second time.
  send(C2G_RELIC_MINE_LEAVE{place});  // a second tap
  EXPECT_EQ(session->part<realm::Bag>().count(51001), after);
}

TEST_F(RelicMine, RefusesWhatTheClientWouldNotAsk) {
  makePetsUnbeatable();
  const RelicPlace place = guarded(opRelicMineType::Middle);
  attack(*this, place, 5);  // only small mines are protected
  // Neither place names a mine. Together with the refusal above, these must leave the counter at
  // 0.
  attack(*this, {0, 1});
  attack(*this, {1, 99});
  EXPECT_EQ(attacks(), 0);
  // The surplus lineups do not prevent the fight: it is won and counted.
  attack(*this, place, 1, {0, 1, 2, 2});  // companions that the hero does not have
  EXPECT_EQ(own(), place);
  // He must give up the mine first. Otherwise the next attack would be refused because he holds
  // one, and the daily limit would go untested.
  send(C2G_RELIC_MINE_LEAVE{place});
  session->part<realm::Hero>().saveRecord.names()[RELIC_MINE_COUNT] = opRelicExploreConfig::FightCount;
  attack(*this, place);
  EXPECT_EQ(own().relicAreaID, 0);
  // A day later the count begins anew: it is 1 after this attack, not one more than the limit. The
  // mine is looked up again, as others may have come to the old one.
  now += 24 * HOUR;
  attack(*this, guarded(opRelicMineType::Middle));
  EXPECT_EQ(attacks(), 1);
}

TEST_F(RelicMine, IsLostToSomebodyWhileTheHeroIsAwayAndWonBack) {
  const RelicPlace place = leaveOpen();
  // Five hours without the hero, in which his one weak pet has to face whoever comes.
  comeBack(5 * HOUR);
  const RelicMineRecord mine = look(place);
  ASSERT_TRUE(mine.isHeld());
  EXPECT_NE(mine.playerInfo.roleId, realm::heroIdOf(session->name));
  ASSERT_EQ(losses().size(), 1u);
  EXPECT_EQ(losses()[0].roleId, mine.playerInfo.roleId);
  EXPECT_LT(mine.occupationTime, now);  // when the new holder came, not when the hero looked

  // The reward for revenge is his before he has left the result.
  makePetsUnbeatable();
  const Prize reward = getRelicConfigByTypeAndLv(opRelicMineType::Big, 40)->rivalPrize.front();
  const int before = session->part<realm::Bag>().count(reward.entry);
  // A new holder cannot be attacked until the truce is over, counted from his arrival. The maximum
  // keeps the clock from running backwards if that moment has passed already.
  now = std::max(now, mine.occupationTime + opRelicExploreConfig::truce);
  // Sent singly instead of by attack(), so that the bag is checked before the message for leaving.
  send(C2G_RELIC_MINE_FIGHT{place, {0}, 1});
  send(C2G_FIGHT_FAST_END{});
  EXPECT_EQ(session->part<realm::Bag>().count(reward.entry), before + reward.count);
  EXPECT_TRUE(losses().empty());
}

// The letter gives the hero six hours, whoever else plays meanwhile.
TEST_F(RelicMine, CanBeWonBackFromTheMomentWhenItsHolderIsThere) {
  Visitor juna(realm);
  for (const bool isAlone : {true, false}) {
    const RelicPlace place = leaveOpen();
    session.reset();
    if (!isAlone) bringJuna(juna);
    // The clock moves after each beat, so the realm beats at hours 0 to 59 and the hero returns at
    // hour 60.
    for (int hour = 0; hour < 60; ++hour, now += HOUR) realm.beat();
    comeBack();
    realm.beat();
    ASSERT_FALSE(losses().empty());
    EXPECT_EQ(losses()[0].place, place);
    EXPECT_EQ(losses()[0].prize, 1);
    // The time for revenge is counted from his return, however many hours ago the mine was lost.
    // Counted from the raid, it could have run out before he read of it.
    EXPECT_EQ(losses()[0].avengeUntil(), now + opRelicExploreConfig::avenge);
  }
}

TEST_F(RelicMine, IsSoughtByThoseWhoCouldRobItFromTheHerosSecondWeekWithMinesOn) {
  EXPECT_FALSE(isNextOneSought());
  // The first call began the count. An hour short of a week the hold is still not sought, and the
  // hour in comeBack() makes it exactly a week, which is enough.
  now += realm::WEEK - HOUR;
  EXPECT_FALSE(isNextOneSought());
  comeBack(HOUR);
  EXPECT_TRUE(isNextOneSought());
}

// One strong pet beats whoever comes as he is, but not a match for all that the hero has.
TEST_F(RelicMine, IsRobbedByThoseWhoAreAMatchForTheHero) {
  for (const bool isSought : {false, true}) {
    const RelicPlace place = leaveOpen();
    // Makes pet 101 strong again, after leaveOpen() has weakened it. It still defends alone, so
    // only raiders measured against all his pets can beat it.
    makePetsUnbeatable();
    // Sets the mark on the hold itself, which spares the test the week after which it would come
    // by itself.
    engine::findBy(realm::relicMines(realm).holds, &realm::RelicHold::place, place)->isSought = isSought;
    comeBack(5 * HOUR);
    EXPECT_EQ(look(place).playerInfo.roleId != realm::heroIdOf("rowan"), isSought);
    // In the first round he still holds the mine and must be free of it before leaveOpen() can win
    // another.
    send(C2G_RELIC_MINE_LEAVE{place});
  }
}

// Earlier versions have not noted when he had his first.
TEST_F(RelicMine, IsSoughtAtOnceWhereTheHeroHadOthersBeforeAnUpdate) {
  session->part<realm::Hero>().createTime = now - realm::WEEK;
  const int64_t self = realm::heroId(*session);
  // This hold ended five hours ago, so he is free to take the next mine, yet it proves that he has
  // had one before.
  realm::occupyRelic(realm, {.place = {1, 8}, .who = self, .since = now - 9 * HOUR, .until = now - 5 * HOUR});
  EXPECT_TRUE(isNextOneSought());
}

TEST_F(RelicMine, SendsAllThatItHasYieldedWhenItIsExhausted) {
  makePetsUnbeatable();
  const RelicPlace place = guarded(opRelicMineType::Middle);
  attack(*this, place);
  ASSERT_EQ(own(), place);
  const RelicOutput& output = *getRelicConfigByTypeAndLv(opRelicMineType::Middle, 40);
  comeBack(9 * HOUR);
  // Only that it is no longer his: somebody else may hold it by now.
  EXPECT_NE(look(place).playerInfo.roleId, realm::heroIdOf(session->name));
  const MailRecord letter = last<G2C_EMAIL_LIST>().mails.back();
  EXPECT_EQ(letter.title, MAIL_RELIC_DONE);
  ASSERT_FALSE(letter.momey.empty());
  // The yield stops growing when the mine is exhausted, so nine hours ask for all of it. It is
  // reckoned without a feast, which could only add to it; hence at least, not exactly.
  EXPECT_GE(letter.momey[0].amount, relicYield(output, 1, 0, 9 * HOUR, {}));
}

TEST_F(RelicMine, IsWonThoughTheConnectionWasLost) {
  const RelicPlace place = guarded(opRelicMineType::Small);
  // The fight begins but its end is never sent. Losing the session has to settle it, giving him
  // the mine and taking the lock off.
  send(C2G_RELIC_MINE_FIGHT{place, {0}, 1});
  comeBack();
  EXPECT_EQ(look(place).playerInfo.roleId, realm::heroIdOf(session->name));
  EXPECT_EQ(look(place).lockState, 0);
  // Forgets the answers to look(), so that the next one can only be what the realm sends unasked
  // when he enters.
  heard.clear();
  comeBack();
  EXPECT_EQ(last<G2C_RELIC_MINE_INFO>().mine.place, place);  // the hero can open it from any area
}

TEST_F(RelicMine, IsOpenToWhoeverWasThrownOutOfAFightForItWithTheWholeRealm) {
  const RelicPlace place = guarded(opRelicMineType::Small);
  send(C2G_RELIC_MINE_FIGHT{place, {0}, 1});
  // A copy of all mines from the middle of the fight, with the lock on. Putting it back after he
  // has returned and left gives a realm that was stopped then: the mine is locked, but no fight
  // for it goes on.
  const auto killed = realm.common().part<realm::RelicMines>();
  comeBack();
  send(C2G_RELIC_MINE_LEAVE{place});
  realm.common().part<realm::RelicMines>() = killed;
  EXPECT_EQ(look(place).lockState, 1);
  // Entering the game is what clears such a lock, for there is no fight left that could.
  comeBack();
  EXPECT_EQ(look(place).lockState, 0);
}

// Two heroes of one realm: whoever is stronger gets the mine, and the other what it had yielded.
TEST_F(RelicMine, OneHeroRobsAnother) {
  const RelicPlace place = guarded(opRelicMineType::Small);
  // Choice 4 protects a small mine, so the first attack on it must fail although its holder has
  // done nothing else.
  attack(*this, place, 4);
  ASSERT_EQ(own(), place);
  Visitor thief(realm);
  bringJuna(thief);
  // An old account alone does not make her hold a sought one. She has held no mine before, and the
  // check below relies on that.
  thief.session->part<realm::Hero>().createTime = now - 30 * realm::DAY;
  attack(thief, place);
  EXPECT_EQ(look(place).playerInfo.roleId, realm::heroIdOf("rowan"));                             // he has protected it
  EXPECT_EQ(thief.last<G2C_RELIC_MINE_INFO>().mine.playerInfo.roleId, realm::heroIdOf("rowan"));  // as the thief sees
  // One second beyond the shelter. Only now is the defence weakened, so that the second attack
  // differs from the first in both respects.
  now += opRelicExploreConfig::shelter + 1;
  defendWith({101, 0, 0, 0, 0, 0});
  session->part<realm::Company>().find(101)->combateForce = 10;
  attack(thief, place);
  EXPECT_EQ(look(place).playerInfo.roleId, realm::heroIdOf("juna"));
  EXPECT_FALSE(realm::relicHoldAt(realm, place, now).isSought) << "it is her first";
  EXPECT_EQ(losses().size(), 1u);
}

// A battle against nobody is over as it begins.
TEST_F(RelicMine, IsFreeAtOnceForWhoeverFindsNobodyThere) {
  const RelicPlace place = guarded(opRelicMineType::Small);
  attack(*this, place);
  // Empties the lineups of every mode, so that there is no other one to defend with in place of
  // the missing defence.
  for (realm::Lineups::Mode& mode : session->part<realm::Lineups>().modes) mode.pets.clear();
  now += opRelicExploreConfig::shelter + 1;
  Visitor thief(realm);
  bringJuna(thief);
  attack(thief, place);
  ASSERT_EQ(look(place).playerInfo.roleId, realm::heroIdOf("juna"));
  thief.send(C2G_RELIC_MINE_LEAVE{place});
  EXPECT_FALSE(look(place).isHeld());
  // Entering again must not settle the same fight once more: the count stays at 1.
  thief.send(C2G_ENTER_GAME{});
  EXPECT_EQ(thief.session->part<realm::Hero>().saveRecord[RELIC_MINE_COUNT].whole(), 1);
}

// Else two friends could take one mine from each other all day long.
TEST_F(RelicMine, IsWorthARewardOnceADayWhenItIsWonBack) {
  const RelicPlace place = guarded(opRelicMineType::Small);
  const Prize reward = getRelicConfigByTypeAndLv(opRelicMineType::Small, 40)->rivalPrize.front();
  Visitor juna(realm);
  bringJuna(juna);
  // Makes the winner's pets strong and all others weak before each fight, so the result does not
  // depend on earlier rounds. The truce is waited out first, or the last winner could not be
  // attacked. Returns how much of the reward the winner has gained.
  const auto takenBy = [&](Visitor& winner) {
    for (Visitor* each : {static_cast<Visitor*>(this), &juna})
      for (PetRecord& pet : each->session->part<realm::Company>().pets)
        pet.combateForce = each == &winner ? 100'000 : 10;
    const int before = winner.session->part<realm::Bag>().count(reward.entry);
    now += opRelicExploreConfig::truce;
    attack(winner, place);
    EXPECT_EQ(look(place).playerInfo.roleId, realm::heroIdOf(winner.session->name));
    return winner.session->part<realm::Bag>().count(reward.entry) - before;
  };
  EXPECT_EQ(takenBy(*this), 0) << "it was nobody's";
  takenBy(juna);
  EXPECT_EQ(takenBy(*this), reward.count);
  takenBy(juna);
  EXPECT_EQ(losses().at(0).prize, 0) << "nor is he promised one";
  // The second time on one day brings him the mine but no reward, just as the loss had told him.
  EXPECT_EQ(takenBy(*this), 0);
  now += 24 * HOUR;
  // His own hold may have ended in that day. He takes the mine again, so that Juna robs him and
  // not somebody else.
  takenBy(*this);
  takenBy(juna);
  EXPECT_EQ(takenBy(*this), reward.count);
}

// The holder's time runs out while a thief still fights: all that the mine has yielded is the holder's.
TEST_F(RelicMine, PaysWhoeverWasThereUntilAFightForItHadEnded) {
  makePetsUnbeatable();
  const RelicPlace place = guarded(opRelicMineType::Small);
  attack(*this, place);
  ASSERT_EQ(own(), place);
  // A small mine is held for four hours. The fight begins one second before that end and finishes
  // one second after it.
  const int64_t end = now + 4 * HOUR;
  now = end - 1;
  // Asked while his pets are still strong; the defence is weakened only afterwards, for the thief
  // alone.
  look(place);
  Visitor thief(realm);
  bringJuna(thief);
  defendWith({101, 0, 0, 0, 0, 0});
  session->part<realm::Company>().find(101)->combateForce = 10;
  thief.send(C2G_RELIC_MINE_FIGHT{place, {0}, 1});
  now = end + 1;
  thief.send(C2G_FIGHT_FAST_END{});
  ASSERT_EQ(look(place).playerInfo.roleId, realm::heroIdOf("juna"));
  comeBack();
  // Exactly one letter: the holder is paid although the thief has the mine by now, and not a
  // second time for the end of the fight.
  EXPECT_EQ(std::ranges::count(last<G2C_EMAIL_LIST>().mails, int(MAIL_RELIC_DONE), &MailRecord::title), 1);
}

// A client that lets its battle against the guards wait does not win the mine from whoever has come since.
TEST_F(RelicMine, IsNotWonFromSomebodyWhoWasNotFought) {
  const RelicPlace place = guarded(opRelicMineType::Small);
  Visitor thief(realm);
  bringJuna(thief);
  thief.send(C2G_RELIC_MINE_FIGHT{place, {0}, 1});
  EXPECT_EQ(look(place).lockState, 1);
  // After 1200 seconds the lock no longer keeps others out, though the thief's battle has not
  // ended.
  now += 1200;
  attack(*this, place, 4);
  ASSERT_EQ(own(), place);
  // She has beaten the guards, who are gone. The end of her battle must leave the present holder
  // alone.
  thief.send(C2G_FIGHT_FAST_END{});
  EXPECT_EQ(look(place).playerInfo.roleId, realm::heroIdOf("rowan"));
}

// The hero's last hour there brings the legion to its goal, and nobody comes again before the next week but one.
TEST_F(RelicMine, RewardsTheLegionForAWeekThatEndedWhileNobodyPlayed) {
  constexpr int OF_ANOTHER_SERVER = 1502;  // nobody else of it comes here
  session->part<realm::Hero>().faction = OF_ANOTHER_SERVER;
  const RelicPlace place = guarded(opRelicMineType::Small);
  attack(*this, place);
  ASSERT_EQ(own(), place);
  const int64_t self = realm::heroIdOf("rowan"), week = realm::weekBegins(now);
  // One minute short of the goal, so the hero's time in the mine decides.
  realm::servedIn(realm, week, self, OF_ANOTHER_SERVER).seconds = factionMinePrizes().front().needTime - 60;
  const auto rewards = [&] {
    // Goes to second 59, beats, and beats again at second 1 of the next minute, so no beat falls
    // on the full minute. From second 40 that is 19 and then 2 seconds.
    now += 59 - now % 60;
    realm.beat();
    now += 2;  // a slow realm has no beat in the full minute
    realm.beat();
    comeBack();
    return std::ranges::count(last<G2C_EMAIL_LIST>().mails, int(MAIL_RELIC_LEGION), &MailRecord::title);
  };
  // Only 21 seconds have passed, and the week is not over.
  EXPECT_EQ(rewards(), 0);
  // Nine days end the week in which he served. The reward comes once, and the next call finds no
  // second letter.
  comeBack(9 * 24 * HOUR);
  EXPECT_EQ(rewards(), 1);
  EXPECT_EQ(rewards(), 1);
}

// What the hero took before he had a legion counts for his first.
TEST_F(RelicMine, ServesNoOtherLegionThanThatForWhichItWasTaken) {
  // Taken for legion 1 and left in legion 2, the hour counts for 1. Without a legion at either
  // time it counts for nobody; with one only at the end, it counts for that one.
  const struct {
    int taken, left;
    std::vector<int> served;
  } CASES[] = {{1, 2, {1}}, {0, 0, {}}, {0, 2, {2}}};
  auto& all = realm.common().part<realm::RelicMines>().served;
  for (const auto& [taken, left, served] : CASES) {
    // What an earlier case has served would otherwise appear in the list of the next.
    all.clear();
    session->part<realm::Hero>().faction = taken;
    attack(*this, guarded(opRelicMineType::Small));
    now += HOUR;
    session->part<realm::Hero>().faction = left;
    send(C2G_RELIC_MINE_LEAVE{own()});
    std::vector<int> legions;
    for (const realm::RelicMines::Served& own : all) legions.push_back(own.legion);
    EXPECT_EQ(legions, served) << taken << ", " << left;
  }
}

TEST_F(RelicMine, CallsEachFriendOnceForALossHoweverOftenTheHeroLogsIn) {
  Visitor friendly(realm);
  bringJuna(friendly);
  friendly.send(C2G_LOGIN{"juna"});
  friendly.send(C2G_ENTER_GAME{});
  friendly.session->part<realm::Hero>().faction = session->part<realm::Hero>().faction = 1;
  const RelicPlace place{1, 2};
  const int64_t thief = realm::residents(realm).begin()->first;
  realm::occupyRelic(realm, {.place = place, .who = thief, .since = now - HOUR, .until = now + HOUR});
  session->part<realm::Hero>().saveRecord.names()[RELIC_MINE_FAILED] =
      toValue(std::vector<LostRelic>{{.place = place, .roleId = thief, .name = "Thief", .end = now + 24 * HOUR}});
  // Forgets what the friend has heard before, so only an answer to this call counts.
  const auto isHeard = [&] {
    friendly.heard.clear();
    send(C2G_RELIC_MINE_HELP{realm::heroIdOf("juna"), place});
    return friendly.heard.contains(messageIdOf<G2C_RESULT>);
  };
  EXPECT_TRUE(isHeard());
  // That she was called is kept with the loss, so a new session does not allow a second call.
  comeBack();
  EXPECT_FALSE(isHeard());
}

// The owner can take it back at once, also when he was away by then. But nobody frees a mine for a mere acquaintance.
TEST_F(RelicMine, WhoeverCallsForHelpHearsWhichFriendHasFreedHisMine) {
  const RelicPlace place{1, 2};
  Visitor thief(realm), friendly(realm);
  bringJuna(thief);
  friendly.playSample("wren");
  friendly.session->part<realm::Hero>().name = "Wren";
  for (Visitor* each : std::initializer_list<Visitor*>{this, &thief, &friendly}) {
    each->session->part<realm::Hero>().level = 40;
    each->session->part<realm::Hero>().faction = 1;
  }
  // The thief's defence is weak, so what becomes of the mine depends on who attacks and not on
  // strength.
  thief.session->part<realm::Lineups>().of(BattleQueueType::RelicMineDefence).pets = {101, 0, 0, 0, 0, 0};
  thief.session->part<realm::Company>().find(101)->combateForce = 10;
  const int64_t juna = realm::heroIdOf("juna"), wren = realm::heroIdOf("wren");
  const int64_t since = now - 2 * HOUR, until = now + HOUR;
  // No raid is due before the hold ends, so nobody else takes the mine during the test.
  realm::occupyRelic(
      realm, {.place = place, .who = juna, .since = since, .until = until, .account = "juna", .nextRaid = until});
  session->part<realm::Hero>().saveRecord.names()[RELIC_MINE_FAILED] =
      toValue(std::vector<LostRelic>{{.place = place, .roleId = juna, .name = "Juna", .end = now + 24 * HOUR}});
  for (const int64_t called : {juna, wren}) send(C2G_RELIC_MINE_HELP{called, place});
  EXPECT_EQ(losses().front().called, std::vector{wren}) << "nobody calls the thief";
  friendly.send(C2G_RELIC_MINE_AREA{1});
  // Kept so that the same theft can be put back after the first attempt, which makes Wren the
  // holder. The second differs only in that she is now a friend.
  const realm::RelicHold lost = realm::relicHoldAt(realm, place, now);
  attack(friendly, place);
  EXPECT_EQ(look(place).playerInfo.roleId, wren) << "of the same legion";
  realm::occupyRelic(realm, lost);
  realm::befriend(*session, wren);
  // The hero is away while he is helped, so the news has to wait for his return.
  session.reset();
  friendly.send(C2G_RELIC_MINE_INFO{place});
  EXPECT_EQ(friendly.last<G2C_RELIC_MINE_CALLED>().thief, juna);
  attack(friendly, place);
  EXPECT_EQ(friendly.refusal(), RESULT_RELIC_FREED);
  comeBack();
  realm.beat();
  EXPECT_EQ(refusal(), RESULT_RELIC_HELPED);
  // Freed means held by nobody: the friend does not keep it, and the owner can take it back.
  EXPECT_EQ(look(place).playerInfo.roleId, 0);
}

// The thief cannot be attacked at first, and whoever has called may have gone by the time that he can.
TEST_F(RelicMine, ACallForHelpWaitsUntilTheThiefIsNoLongerProtected) {
  const RelicPlace place{1, 2};
  Visitor thief(realm), friendly(realm);
  bringJuna(thief);
  friendly.playSample("wren");
  friendly.session->part<realm::Hero>().faction = session->part<realm::Hero>().faction = 1;
  const int64_t juna = realm::heroIdOf("juna"), wren = realm::heroIdOf("wren");
  const int64_t until = now + 4 * HOUR;
  realm::occupyRelic(realm,
                     {.place = place, .who = juna, .since = now, .until = until, .account = "juna", .nextRaid = until});
  session->part<realm::Hero>().saveRecord.names()[RELIC_MINE_FAILED] =
      toValue(std::vector<LostRelic>{{.place = place, .roleId = juna, .name = "Juna", .end = now + 24 * HOUR}});
  const auto isHeard = [&] {
    friendly.heard.clear();
    realm.beat();
    return friendly.refusal() == RESULT_RELIC_CALLED;
  };
  // The hero is told that the thief is still protected, but the call is noted and waits.
  send(C2G_RELIC_MINE_HELP{wren, place});
  EXPECT_EQ(refusal(), RESULT_RELIC_HELP_SAFE);
  EXPECT_EQ(losses().front().called, std::vector{wren});
  // Takes him out of the realm's players, so the call must reach Wren without him.
  realm.players.erase(session.get());
  // One second before the end of the truce nothing is heard; at its very end the call goes out,
  // and the next beat does not repeat it.
  now += opRelicExploreConfig::truce - 1;
  EXPECT_FALSE(isHeard());
  ++now;
  EXPECT_TRUE(isHeard());
  EXPECT_FALSE(isHeard()) << "once";
}

// The hero's client may not have heard yet that the thief has gone.
TEST_F(RelicMine, NobodyIsCalledAgainstAThiefWhoIsNoLongerThere) {
  const RelicPlace place{1, 2};
  Visitor thief(realm), friendly(realm);
  bringJuna(thief);
  friendly.playSample("wren");
  friendly.session->part<realm::Hero>().faction = session->part<realm::Hero>().faction = 1;
  // Only the loss names Juna. No hold is set for her, so she is not at the mine.
  session->part<realm::Hero>().saveRecord.names()[RELIC_MINE_FAILED] = toValue(
      std::vector<LostRelic>{{.place = place, .roleId = realm::heroIdOf("juna"), .name = "Juna", .end = now + HOUR}});
  // Drops what was waiting for her, so that 0 below means that the call brought nothing.
  friendly.refusal();
  send(C2G_RELIC_MINE_HELP{realm::heroIdOf("wren"), place});
  EXPECT_EQ(friendly.refusal(), 0);
  realm.beat();
  EXPECT_EQ(refusal(), RESULT_RELIC_HELP_GONE);
}

// What was found is in no bag yet, and the mine's page may be open.
TEST_F(RelicMine, WhatTurnsUpInAMineIsTold) {
  const int64_t until = now + 4 * HOUR;
  RelicPlace place;
  // Occupies one place after another until the last one taken has something to find. The check
  // comes before place moves on, so place stays at that mine; relicID is 0 only before the first.
  for (const RelicPlace& each : realm::relicPlaces()) {
    if (place.relicID && look(place).prizeInfo.entry) break;
    place = each;
    realm::occupyRelic(realm, {.place = place,
                               .who = realm::heroIdOf("rowan"),
                               .since = now,
                               .until = until,
                               .account = "rowan",
                               .nextRaid = until});
  }
  const auto found = look(place).prizeInfo;
  ASSERT_GT(found.time, now);
  realm.beat();
  // Drops earlier notices, so that the next one comes from the beat at which the find is due.
  refusal();
  now = found.time + 1;
  realm.beat();
  EXPECT_EQ(refusal(), RESULT_RELIC_FOUND);
  EXPECT_NE(look(place).prizeInfo.time, found.time);
  realm.beat();
  EXPECT_EQ(refusal(), 0) << "once";
}

TEST_F(RelicMine, AFriendComesOnceAlsoWhenTheHeroHasGone) {
  const RelicPlace place{1, 2};
  const auto& people = realm::residents(realm);
  // Somebody who lives in the realm and has a legion; the hero joins it, so that he may call him.
  const auto mate = std::ranges::find_if(people, [](const auto& each) { return each.second.faction; });
  session->part<realm::Hero>().faction = mate->second.faction;
  session->part<realm::Hero>().saveRecord.names()[RELIC_MINE_FAILED] =
      toValue(std::vector<LostRelic>{{.place = place, .name = "Thief", .end = now + 24 * HOUR}});
  const auto isCalled = [&](int64_t who) {
    send(C2G_RELIC_MINE_HELP{who, place});
    return losses().front().called.size() == 1;
  };
  Visitor other(realm);
  bringJuna(other);
  other.session->part<realm::Hero>().faction = mate->second.faction;
  // Juna is of the same legion but not in the game, so calling her is refused and not noted as a
  // call.
  realm.players.erase(other.session.get());
  EXPECT_FALSE(isCalled(realm::heroIdOf("juna")));
  EXPECT_EQ(refusal(), RESULT_TEAM_OFFLINE);

  EXPECT_TRUE(isCalled(mate->first));
  EXPECT_EQ(refusal(), 0);
  comeBack();
  realm.beat();
  EXPECT_EQ(refusal(), RESULT_RELIC_HELP_GONE) << "he has found nobody";
  EXPECT_EQ(losses().front().called.size(), 1u);
}

// Nobody holds two mines, and a mine has the same holder whenever somebody asks.
TEST_F(RelicMine, OthersComeAndGoByTheClock) {
  std::map<int64_t, int> holders;
  int held = 0;
  for (int area = 1; area <= opRelicExploreConfig::areas; ++area) {
    send(C2G_RELIC_MINE_AREA{area});
    const auto mines = last<G2C_RELIC_MINE_AREA>().mines;
    ASSERT_EQ(mines.size(), size_t(opRelicExploreConfig::minesOfArea));
    for (const RelicMineRecord& mine : mines)
      if (mine.isHeld()) {
        ++held;
        // Counts each holder across all areas, so a second mine of the same one fails here.
        EXPECT_EQ(++holders[mine.playerInfo.roleId], 1);
        EXPECT_LE(mine.occupationTime, now);
        EXPECT_EQ(look(mine.place).playerInfo.roleId, mine.playerInfo.roleId);
      }
  }
  EXPECT_GT(held, 15);
  EXPECT_LT(held, 45);
}

TEST_F(RelicMine, EveryLegionOfThisServerComesToSomeOfThem) {
  std::set<int> seen;
  // Each step is 19'237 seconds, so the fourteen looks span about 2.9 days and fall at different
  // times of the day.
  for (int day = 0; day < 14; ++day, now += 5 * HOUR + 1237)
    for (const RelicPlace& place : realm::relicPlaces()) seen.insert(look(place).playerInfo.factionId);
  for (const auto& [id, legion] : realm::legions())
    if (!legion.server) EXPECT_TRUE(seen.contains(id)) << legion.name;
}

}  // namespace
