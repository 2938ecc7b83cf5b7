// Battles that end when the day, the week or the riddle for which they were begun is over.

#include <gtest/gtest.h>

#include "game/net/BossEvents.h"
#include "game/net/Fight.h"
#include "game/net/FogForest.h"
#include "game/net/Instances.h"
#include "game/net/LegionCamp.h"
#include "game/net/Mail.h"
#include "game/net/Map.h"
#include "realm/Days.h"
#include "realm/pet/Company.h"
#include "rules/Calendar.h"
#include "tests/game/RealmPlayer.h"

namespace {

// The realm takes its time from the field below, so it passes only when a test assigns to it. That
// makes it possible to stand seconds before a deadline, begin a battle and finish it after the
// deadline.
struct Overtime : testing::Test, Player {
  Overtime() {
    realm.now = [this] { return now; };
    openAllFeatures(*session, 60);
    for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 60000;
    session->part<realm::Bag>().earn(STAMINA, 50);
  }
  // The beat comes first, so that the realm meets the moved clock while the battle is still open.
  // Only then is the battle ended and left, and the result is the last one heard.
  FightResult end() {
    realm.beat();
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    return last<G2C_FIGHT_RESULT>().param;
  }
  int64_t now = 1'700'000'000;
};

TEST_F(Overtime, MidnightTakesNoPrizeAway) {
  constexpr int64_t LAST_SECONDS = 5;
  const struct {
    const char* where;
    void (*begin)(Visitor&);
  } FIGHTS[] = {
      {"camp of the legion", [](Visitor& hero) { hero.send(C2G_FACTION_PVE_CREATE_FIGHT{1}); }},
      {"fog forest",
       [](Visitor& hero) {
         hero.send(C2G_FOG_FOREST_ENTER{true});
         hero.send(C2G_FOG_FOREST_FIGHT{});
       }},
      {"ruins",
       [](Visitor& hero) {
         hero.send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
         hero.send(C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL{});
       }},
  };
  while ((realm.today() + 4) % 7) now += realm::DAY;  // a Sunday
  for (const auto& [where, begin] : FIGHTS) {
    // Each battle begins on a Sunday at 23:59:55 and ends ten seconds later, on Monday at
    // 00:00:05, so the day and the week change together. The six days added at the end lead to the
    // next Sunday.
    now = realm::midnightOf(realm.today() + 1) - LAST_SECONDS;
    // Without this the message of the battle before would satisfy the assertion below, even if
    // this one never began.
    heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    begin(*this);
    ASSERT_TRUE(heard.contains(messageIdOf<G2C_FIGHT_BEGIN>)) << where;
    now += 2 * LAST_SECONDS;
    const FightResult::CommonList won = end().commonList;
    EXPECT_TRUE(won.funds || !won.itemList.empty()) << where;
    now += 6 * realm::DAY;
  }
}

struct BossOvertime : Overtime {
  // The state is asked for once more after the request itself, so what is returned shows its
  // effect.
  G2C_BOSS_EVENT state(BossEvent event, BossAsk what = BOSS_STATE) {
    send(C2G_BOSS_EVENT{event, what});
    send(C2G_BOSS_EVENT{event, BOSS_STATE});
    return last<G2C_BOSS_EVENT>();
  }
  void goTo(BossEvent event, int64_t seconds) {
    now += calendarRow(BOSS_EVENT_RULES[event].calendar).until(realm.localTime()) + seconds;
    state(event, BOSS_ENTER);
  }
};

TEST_F(BossOvertime, ARiddleIsSolvedWhenItsMonsterIsAttacked) {
  using op = opSecretLandConfig;
  goTo(SECRET_LAND, op::round - 10);
  std::vector<int64_t> damages;  // of each monster, one a riddle
  // Each battle begins ten seconds before the round is over and ends ten seconds after. Setting
  // the clock back by 20 lets all six begin under the same riddle.
  for (int64_t monster = 1; monster <= 6; ++monster) {
    const int64_t before = state(SECRET_LAND).damage;
    send(C2G_MAP_MEET{monster});
    now += 20;
    end();
    damages.push_back(state(SECRET_LAND).damage - before);
    now -= 20;
  }
  std::ranges::sort(damages);
  EXPECT_GT(damages.back(), 2 * damages[damages.size() / 2]) << "one of them was meant";
}

TEST_F(BossOvertime, AMonsterOfTheSiegeIsHurtByWhoeverAttackedIt) {
  using op = ConfigMonsterSiege;
  goTo(MONSTER_SIEGE, op::round - 10);
  send(C2G_MAP_MEET{1});
  // Ten seconds finish the first round, then comes the pause, and one second more lies in round 2.
  // Its monster must still have full health, as the blow was meant for the one before.
  now += 10 + op::pause + 1;
  end();
  const G2C_BOSS_EVENT next = state(MONSTER_SIEGE);
  EXPECT_EQ(next.round, 2);
  EXPECT_EQ(next.hp, next.maxHp);
  EXPECT_NE(next.buff, SIEGE_BUFF_NONE) << "he has fought the one before";
}

TEST_F(BossOvertime, TheLastSecondsOfAnEventCount) {
  goTo(MONSTER_SIEGE, ConfigMonsterSiege::lasts - 15);
  send(C2G_MAP_MEET{5});
  // The event ends after 15 of these 20 beats, with the battle still open, and exactly one letter
  // may come of it.
  for (int second = 0; second < 20; ++second, ++now) realm.beat();
  const auto mails = last<G2C_EMAIL_LIST>().mails;
  EXPECT_EQ(std::ranges::count(mails, MAIL_SIEGE_OF_MONSTERS, &MailRecord::title), 1);
}

TEST_F(BossOvertime, WhoeverFallsAsleepInItsLastBattleIsPaidOnceForAll) {
  send(C2G_ENTER_GAME{});
  goTo(MONSTER_SIEGE, ConfigMonsterSiege::pause + 1);
  send(C2G_MAP_MEET{1});
  end();
  const int64_t before = state(MONSTER_SIEGE).damage;
  // The first battle is finished and its damage noted. The second is left open for eight hours,
  // yet a single letter comes and the damage in it exceeds that of the first.
  now += ConfigMonsterSiege::round;
  send(C2G_MAP_MEET{2});
  now += 8 * 3600;
  realm.beat();
  EXPECT_EQ(letters(MAIL_SIEGE_OF_MONSTERS).size(), 1u);
  EXPECT_GT(state(MONSTER_SIEGE).lastKill.damage, before);
}

TEST_F(BossOvertime, AnInspirationLastsAsLongAsItSays) {
  setMoney(session->part<realm::Bag>(), DIAMONDS, 1000);
  now = realm::midnightOf(realm.today() + 1) - 60;
  state(WORLD_BOSS, BOSS_ENTER);
  const auto bought = state(WORLD_BOSS, BOSS_INSPIRE);
  ASSERT_EQ(bought.inspire, 1);
  // Bought a minute before midnight, the inspiration must still count a minute after it. Only the
  // time given in inspireUntil ends it.
  now += 120;
  EXPECT_EQ(state(WORLD_BOSS).inspire, 1);
  now = bought.inspireUntil + realm::DAY;
  EXPECT_EQ(state(WORLD_BOSS).inspire, 0);
}

}  // namespace
