/*
 * Fights battles through the real client and a realm in one process, and checks what the player
 * sees against what the realm has written down. A test sends a message or calls the fight system
 * inside the engine, lets game time pass and then reads the witness, who has listened to the
 * events of the battle. A fight with a result stays open until its screen is closed, so most tests
 * go from entering to watching or ending it at once, and then to leaving. The hero and the bag are
 * the realm's own, which lets a test set up a case directly and see what was really paid.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "engine/files/DataFolder.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightShow.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/fight/WingSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/net/GameNetDispatcher.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/battle/Muster.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

namespace {

constexpr int NEXT = 1030, TOO_HARD = 1096;

struct Witness : Object {
  std::vector<std::string> seen;  // the events of a battle, each once for a row of the same
  std::vector<BattleEvent> moments;
  std::set<std::string> healing;  // how it looked, when nobody did it
  std::optional<CombatResult> result;

  void note(const std::string& what) {
    if (seen.empty() || seen.back() != what) seen.push_back(what);
  }
  template <class Args>
  void hear(const Event<Args>& event) {
    // The name is copied into the handler, which runs long after the reference to the event is
    // gone.
    RegisterEvent(event, [this, name = event.name](const Args&) { note(name); }, this);
  }
  Witness() {
    hear(COMBAT_BEGIN_BEFORE);
    hear(COMBAT_FIGHT_ADD_ALIEN);
    hear(COMBAT_FIGHTER_ADD_EX);
    hear(COMBAT_SHOW_END);
    hear(COMBAT_FIGHT_VIDEO_APPLY);
    hear(COMBAT_FIGHT_VIDEO_BEGIN);
    hear(COMBAT_END);
    RegisterEvent(
        STATE_ACTIVE,
        [this](const StateEvent& state) {
          // Other states, such as that of the town, come and go as well and would blur the order
          // of events.
          if (state.stateType == COMBAT_BASE_STATE) note("STATE_ACTIVE");
        },
        this);
    RegisterEvent(
        STATE_DEACTIVE,
        [this](const StateEvent& state) {
          if (state.stateType == COMBAT_BASE_STATE) note("STATE_DEACTIVE");
        },
        this);
    RegisterEvent(
        COMBAT_MOMENT,
        [this](const FightMoment& moment) {
          moments.push_back(moment.event);
          if (moment.event.what == BattleMoment::Heal && !moment.actor) healing.insert(moment.skill->effect);
        },
        this);
    // Only a battle with a winner or a loser fills in the result. A replay leaves it empty, so
    // watch() ends there because the fight is over.
    for (const auto& event : {COMBAT_FIGHT_WIN, COMBAT_FIGHT_LOST})
      RegisterEvent(
          event,
          [this, name = event.name](const CombatResult& shown) {
            note(name);
            result = shown;
          },
          this);
  }
};

struct BattleRealmTest : testing::Test {
  BattleRealmTest() {
    // The hero has won everything before NEXT when the game starts, so NEXT is open and the stage
    // after it is locked.
    player.account().part<realm::Lineups>().comeTo(NEXT - 1);
    player.startGame();
    witness = make<Witness>();
  }
  void call(std::function<void()> act) {
    // The act runs inside the engine, and the short wait lets the message reach the realm and its
    // answer come back. Checks may therefore follow a call directly.
    player.engine.call("test", std::move(act));
    player.wait(0.1);
  }
  template <class M>
  void send(M message) {
    call([&] { Send<M>(std::move(message)); });
  }
  FightSystem& fights() { return FightSystem::getInstance(); }
  // Until the battle has been shown to its end.
  void watch(double most = 130) {
    // Three things end the wait: a result, a fight that is over without one, as in a replay, or
    // the time limit. After the last the result is empty, which is why tests check it before they
    // use it.
    for (double time = 0; time < most && !witness->result && fights().isFight(); time += 0.5) player.wait(0.5);
  }
  void leave() {
    // There must be a result, as it is used unchecked. It is cleared afterwards, or the next
    // watch() would return at once.
    call([this] { witness->result->callBack(); });
    witness->result.reset();
  }

  // The folder comes first and the witness last, so that the witness is destroyed before the game
  // he listens to, and the game before its files. The two references below need the player to be
  // there already.
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  Own<Witness> witness;
  realm::Hero& hero = player.account().part<realm::Hero>();
  realm::Bag& bag = player.account().part<realm::Bag>();
};

TEST_F(BattleRealmTest, TheTuneOfAResultIsHeardToItsEndAtAnyPace) {
  constexpr double TUNE = 4;
  for (const bool isAuto : {false, true}) {
    call([&] { CampaignSystem::getInstance().setAutoFight(isAuto); });
    const std::string town = GameSound::getCurMusicName();
    send(C2G_FIGHT_ENTER_CAMPAIGN{NEXT});
    EXPECT_NE(GameSound::getCurMusicName(), town);
    player.wait(2);
    call([this] { fights().forceEndFight(); });
    // The call has used 0.1 seconds, so this looks at 3.6 seconds into a tune of 4, and the next
    // check at 4.6, when the town's music is back.
    player.wait(TUNE - 0.5);
    EXPECT_EQ(GameSound::getCurMusicName(), "") << isAuto;
    player.wait(1);
    EXPECT_EQ(GameSound::getCurMusicName(), town) << isAuto;
    leave();
  }
}

// A whole stage: what it costs, the order of events, and prizes that the hero's record shows when he has seen them.
TEST_F(BattleRealmTest, AStageIsWonAndPaysOff) {
  const int64_t coins = bag.money(COINS);
  const int64_t power = bag.money(STAMINA);
  const auto& campaign = CampaignSystem::getInstance();
  send(C2G_FIGHT_ENTER_CAMPAIGN{NEXT});
  ASSERT_TRUE(fights().isFight());
  EXPECT_EQ(fights().getCurFightType().stage, NEXT);
  EXPECT_EQ(GetFightActorByPos(FIGHT_LEFT, 1)->entry(), 101);
  // Stamina is taken on entering and not when the stage is won.
  EXPECT_EQ(GetHeroProperty(HERO_POWER), power - campaign.config(NEXT)->consume);
  send(C2G_FIGHT_ENTER_CAMPAIGN{NEXT});  // one battle at a time
  player.wait(5);
  // Two calls and the wait make about 5.2 seconds, so the fight keeps pace with the clock. Had the
  // second message begun another battle, its events would stand in the list below.
  EXPECT_NEAR(fights().getCurFightTime(), 5000, 600);
  watch();
  ASSERT_TRUE(witness->result);
  EXPECT_EQ(witness->seen, (std::vector<std::string>{"COMBAT_BEGIN_BEFORE", "STATE_ACTIVE", "COMBAT_FIGHT_ADD_ALIEN",
                                                     "COMBAT_FIGHTER_ADD_EX", "COMBAT_SHOW_END", "COMBAT_FIGHT_WIN"}));
  const auto& list = witness->result->param.commonList;
  EXPECT_EQ(list.star, 0) << "only castles count theirs";
  EXPECT_EQ(list.petExp.size(), 5u);
  EXPECT_EQ(GetHeroProperty(HERO_COINS), coins) << "the result screen counts up from here";
  // The fight counts as running until the result screen is closed. Only then come the end of the
  // battle, the return to the town and the new sum of coins.
  EXPECT_TRUE(fights().isFight());
  leave();
  EXPECT_EQ(witness->seen.back(), "COMBAT_END");
  EXPECT_FALSE(fights().isFight());
  EXPECT_EQ(StateManager::getInstance().GetCurrentStateType(), LIVE_BASE_STATE);
  EXPECT_EQ(GetHeroProperty(HERO_COINS), coins + list.funds);
  EXPECT_GT(campaign.getCampaignStarLevel(NEXT), 0);
  EXPECT_TRUE(campaign.canShowAnim(NEXT + 1));
}

// What heals a pet in each of its turns looks like that, and not like the skill that has the same number.
TEST_F(BattleRealmTest, RegrowthLooksLikeHealing) {
  constexpr int MOONRISE = 9006, LEVEL = 20, FORCE = 2000;
  // Both sides get the same three pets, so that the battle lasts for some turns, and only the left
  // one has the assist.
  BattleRecord begun{.type = FIGHT_TYPE_TASK, .seed = 1, .left = {.assists = {{MOONRISE, 1}}}};
  for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT})
    for (const int pos : {1, 2, 3}) place(begun, side, pos, *fighterOf(GetBattleTables(), 101, LEVEL, FORCE));
  call([&] { fights().beginClientFight(begun, {}); });
  watch();
  // The set must be exactly this: an empty one would mean that nobody was healed, a second name
  // that some healing took its look from elsewhere.
  EXPECT_EQ(witness->healing, std::set<std::string>{"heal"});
}

// A host may make one himself: without anybody on the player's side, without an end, with nothing but ultimates.
TEST_F(BattleRealmTest, EveryReplayCanBeSkipped) {
  constexpr int ULTIMATE = 201;
  BattleRecord empty, loud{.skills = {{.id = ULTIMATE, .ultimate = true}}};
  place(loud, FIGHT_LEFT, 1, *fighterOf(GetBattleTables(), 101, 20, 2000));
  // An ultimate every tenth of a second makes 600 in a minute, so nearly all are still to come
  // when the button is pressed after three seconds.
  for (int time = 0; time < 60'000; time += 100)
    loud.events.push_back(
        {.time = time, .what = BattleMoment::Cast, .actor = 1, .skill = ULTIMATE, .value = FIGHT_LEFT});
  for (const BattleRecord& record : {empty, loud}) {
    call([&] { fights().playVideo(record); });
    player.wait(3);
    // The attack frame needs fighters. The empty record has none, and still the skip button must
    // be there and work.
    EXPECT_EQ(player.isShown("FightAttackFrame"), !record.fighters.empty());
    player.press("FightFrame/skip_btn");
    EXPECT_FALSE(fights().isFight());
  }
}

// A replay shows the same numbers, of one's own battle and of a battle that somebody else was first to win.
TEST_F(BattleRealmTest, ReplaysAreTheBattle) {
  send(C2G_FIGHT_ENTER_CAMPAIGN{NEXT});
  watch();
  // The moments are moved out, so that the witness gathers those of the replay from nothing.
  // Damage and number of the battle are read before its screen is closed.
  const auto lived = std::exchange(witness->moments, {});
  const auto damage = fights().getFightDamage();
  const int video = fights().lastVideoId();
  leave();
  witness->seen.clear();
  call([&] { GetFightVideo(video, GetHeroProperty(HERO_ID)); });
  EXPECT_TRUE(fights().isFightVideo());
  watch();
  // All events are compared, not just the outcome, so a replay that merely ends alike would fail.
  EXPECT_EQ(witness->moments, lived);
  EXPECT_EQ(fights().getFightDamage(), damage);
  EXPECT_FALSE(witness->result);
  EXPECT_EQ(witness->seen.front(), "COMBAT_FIGHT_VIDEO_APPLY");
  EXPECT_EQ(witness->seen.back(), "COMBAT_END");

  const StageFirst* first = CampaignSystem::getInstance().getFirstPass(1030);
  ASSERT_TRUE(first);
  call([&] { GetFightVideo(first->videoId, first->roleId); });
  ASSERT_TRUE(fights().isFightVideo());
  EXPECT_EQ(fights().record().left.name, first->name);
  call([&] { fights().forceEndFight(); });
  EXPECT_FALSE(fights().isFight());
  // A video is found by its number together with its owner. The number is right here and the owner
  // is not, so nothing may open.
  call([&] { GetFightVideo(first->videoId, 12345); });
  EXPECT_FALSE(fights().isFight()) << "he has no such battle";
}

// The realm goes on without the player, and the hero has what he won when he is back.
TEST_F(BattleRealmTest, ALostConnectionLosesNothing) {
  const int64_t coins = bag.money(COINS);
  send(C2G_FIGHT_ENTER_CAMPAIGN{NEXT});
  player.wait(4);
  player.breakConnection();
  // These checks stand before the player is back, so the stars and coins are the realm's own doing
  // and needed no answer from the client.
  EXPECT_GT(player.account().part<realm::Lineups>().starsOf(NEXT), 0);
  EXPECT_GT(bag.money(COINS), coins);
  player.press("ConfirmFrame/ok");
  player.wait(0.5);
  EXPECT_FALSE(fights().isFight());
}

// An ultimate waits for the player, unless he has it cast for him; nobody commands the enemy.
TEST_F(BattleRealmTest, CommandsAreHeard) {
  hero.level = 40;
  auto& mode = player.account().part<realm::Lineups>().of(BattleQueueType::Campaign);
  // The assist is put into the lineup before the battle, which takes it from there with one use.
  mode.skills = {9010};
  constexpr int EVEN = 1040;  // long enough for all that
  player.account().part<realm::Lineups>().comeTo(EVEN - 1);
  send(C2G_FIGHT_ENTER_CAMPAIGN{EVEN});
  const auto casts = [this](int by) {
    return std::ranges::count_if(witness->moments, [by](const BattleEvent& event) {
      // A moment holds only the number of its skill, and whether that is an ultimate stands in the
      // record. The count is therefore right only while the record of the same battle is loaded.
      return event.what == BattleMoment::Cast && event.actor == by &&
             FightSystem::getInstance().record().skill(event.skill).ultimate;
    });
  };
  while (!witness->result && !GetFightActor(1)->isRpFull()) player.wait(0.2);
  ASSERT_FALSE(witness->result);
  // Three seconds with a full bar and no cast show that the ultimate is not cast by itself. The
  // command then brings exactly one.
  player.wait(3);
  EXPECT_EQ(casts(1), 0);
  call([&] { fights().castUltimate(1); });
  player.wait(3);
  EXPECT_EQ(casts(1), 1);

  EXPECT_EQ(CombinedSkillSystem::getInstance().getFightAssSkillList(), (std::vector<std::pair<int, int>>{{9010, 1}}));
  call([&] { fights().castAssist(9010); });
  player.wait(2);
  // The second number is the uses that are left, and the one use is gone.
  EXPECT_EQ(CombinedSkillSystem::getInstance().getFightAssSkillList()[0].second, 0);
  const int energy = fights().getFunnalPoint();
  call([&] { fights().castSpirit(8001, {}); });
  player.wait(2);
  EXPECT_LT(fights().getFunnalPoint(), energy);

  send(C2G_FIGHT_CMD{11});
  send(C2G_FIGHT_SPIRIT_SKILL{FIGHT_RIGHT, 8002, {2, 3}});
  call([&] { fights().fastEnd(); });
  ASSERT_TRUE(witness->result) << "the end came at once";
  leave();
}

// Nobody enters what is locked, too dear, or without pets; and a lost battle gives nothing.
TEST_F(BattleRealmTest, TheRealmTrustsNoClient) {
  const auto enters = [&](int stage) {
    send(C2G_FIGHT_ENTER_CAMPAIGN{stage});
    return fights().isFight();
  };
  EXPECT_FALSE(enters(NEXT + 1));
  EXPECT_FALSE(enters(0));
  const int64_t power = bag.money(STAMINA);
  // Each case breaks one thing and mends it before the next, so a refusal has a single cause. That
  // all is mended shows when TOO_HARD is entered below.
  setMoney(bag, STAMINA, 1);
  EXPECT_FALSE(enters(NEXT));
  setMoney(bag, STAMINA, power);
  auto& lineups = player.account().part<realm::Lineups>();
  // Six zeros are a lineup with nobody in it.
  const auto pets = std::exchange(lineups.of(BattleQueueType::Campaign).pets, {0, 0, 0, 0, 0, 0});
  EXPECT_FALSE(enters(NEXT));
  lineups.of(BattleQueueType::Campaign).pets = pets;

  // Winning the stage before opens this one, which the pets are too weak to win.
  lineups.pass(TOO_HARD - 1, 1);
  const int64_t coins = bag.money(COINS);
  EXPECT_TRUE(enters(TOO_HARD));
  call([&] { fights().fastEnd(); });
  EXPECT_EQ(witness->seen.back(), "COMBAT_FIGHT_LOST");
  leave();
  EXPECT_EQ(bag.money(COINS), coins);
  EXPECT_EQ(lineups.starsOf(TOO_HARD), 0);
}

TEST_F(BattleRealmTest, AStagesPetThatTheHeroHasLeavesItsCharm) {
  constexpr int WHERE_THE_FOX_IS = 1002, FOX = 101;
  // The charm is looked up by the pet, and the count is read before the stage. In NewcomerTest the
  // same stage brings the fox itself, because that hero has none yet.
  const int charm = realm::petTemplates().at(FOX).charm, charms = bag.count(charm);
  player.account().part<realm::Lineups>().comeTo(WHERE_THE_FOX_IS - 1);
  send(C2G_FIGHT_ENTER_CAMPAIGN{WHERE_THE_FOX_IS});
  call([this] { fights().fastEnd(); });
  leave();
  EXPECT_EQ(bag.count(charm), charms + 1);
}

TEST_F(BattleRealmTest, WhoeverStandsBeforeAStageForDaysFindsItEasier) {
  constexpr int64_t DAY = 86400;
  player.account().part<realm::Lineups>().comeTo(TOO_HARD - 1);
  // The power is read from the record of the battle that has just begun, and the battle is ended
  // and left at once, so that the next round can enter again.
  const auto enemies = [this] {
    send(C2G_FIGHT_ENTER_CAMPAIGN{TOO_HARD});
    const int power = fights().record().right.power;
    call([this] { fights().fastEnd(); });
    leave();
    return double(power);
  };
  const double first = enemies();
  // The days add up to 2, 3, 4 and 13. Two days change nothing, the third takes off 0.05 and the
  // fourth 0.1 more, but the nine that follow take only another 0.1, so the enemy does not fade
  // away.
  for (const auto& [days, share] : {std::pair(2, 1.0), {1, 0.95}, {1, 0.85}, {9, 0.75}}) {
    player.engine.clock.advance(days * DAY);
    player.wait(2);
    EXPECT_NEAR(enemies() / first, share, 0.01);
  }
}

// A young hero has ten days for the iron golem.
TEST_F(BattleRealmTest, AGoalIsWorthMoreInTime) {
  constexpr int GOAL = 1024;
  auto& lineups = player.account().part<realm::Lineups>();
  const auto diamonds = [&](int64_t age) {
    // The hero is put back to just before the goal, so that both rounds win it for the first time
    // and differ only in his age.
    lineups.passed = {GOAL - 1};
    lineups.stars = {1};
    hero.createTime = player.realm.now() - age * 86400;
    const int64_t before = bag.money(DIAMONDS);
    send(C2G_FIGHT_ENTER_CAMPAIGN{GOAL});
    call([&] { fights().fastEnd(); });
    leave();
    EXPECT_TRUE(lineups.starsOf(GOAL));
    return bag.money(DIAMONDS) - before;
  };
  const int worth = CampaignSystem::getInstance().campaignExciteConfig(2)->rmbGold;
  // Nine and eleven days lie on either side of the ten, so the two rounds must differ by exactly
  // the extra prize.
  EXPECT_EQ(diamonds(9), diamonds(11) + worth);
}

TEST_F(BattleRealmTest, SweepsCostTicketsAndStamina) {
  constexpr int PLAIN = 1005, BOSS = 1007;
  auto& lineups = player.account().part<realm::Lineups>();
  const auto earns = [&](int stage, int times) {
    const int64_t coins = bag.money(COINS);
    send(C2G_CHAMPION_WEAP{stage, times});
    return bag.money(COINS) - coins;
  };
  setMoney(bag, STAMINA, 1000);
  EXPECT_EQ(earns(PLAIN, 1), 0) << "no ticket";
  // Eleven tickets pay for one sweep and then ten, which leaves none, and stamina is taken for all
  // eleven.
  bag.put(SAODANG, 11);
  const int64_t once = earns(PLAIN, 1);
  EXPECT_GT(once, 0);
  EXPECT_EQ(earns(PLAIN, 10), 10 * once);
  EXPECT_EQ(bag.count(SAODANG), 0);
  EXPECT_EQ(bag.money(STAMINA), 1000 - 11 * CampaignSystem::getInstance().config(PLAIN)->consume);
  hero.VIP_level = SWEEP_FREE_VIP;
  // The tickets are used up, so these ten sweeps can only be free.
  EXPECT_EQ(earns(PLAIN, 10), 10 * once);
  // Tickets and stamina no longer stand in the way here, so it is the number that is refused. A
  // negative one must not give stamina back or take coins.
  EXPECT_EQ(earns(PLAIN, -10), 0);
  EXPECT_EQ(earns(PLAIN, 7), 0);
  // Two stars are written straight into the list, whose first place belongs to the first stage.
  // They are too few for a sweep, and three are enough.
  lineups.stars[BOSS - FIRST_STAGE] = 2;
  EXPECT_EQ(earns(BOSS, 1), 0);
  lineups.pass(BOSS, 3);
  EXPECT_GT(earns(BOSS, 1), 0);
  // A free sweep still costs stamina, and 3 is not enough for it.
  setMoney(bag, STAMINA, 3);
  EXPECT_EQ(earns(PLAIN, 1), 0);
}

// A battle that the client runs by itself obeys the same commands and ends on the same screens.
TEST_F(BattleRealmTest, TheClientFightsAlone) {
  // The seed is fixed, and the left side is the stronger, with 3000 against 2000. No stage is
  // entered, so the fight comes to its result without the realm.
  BattleRecord begun{.type = FIGHT_TYPE_TASK, .seed = 4, .left = {.commands = true}};
  place(begun, FIGHT_LEFT, 1, *fighterOf(GetBattleTables(), 101, 20, 3000));
  place(begun, FIGHT_RIGHT, 1, *fighterOf(GetBattleTables(), 3010, 20, 2000));
  call([&] { fights().beginClientFight(begun, {}); });
  EXPECT_TRUE(fights().isClientFighting());
  watch();
  ASSERT_TRUE(witness->result);
  EXPECT_EQ(witness->result->param.fightType, FIGHT_TYPE_TASK);
  leave();
  EXPECT_FALSE(fights().isFight());
}

// A hero of one's own begins before the first stage, with pets that can win it.
TEST(NewcomerTest, BeginsAtTheBeginning) {
  // This test has a folder and a player of its own, because the fixture above would put the hero
  // far beyond the first stage.
  const TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  player.startGame(false);
  player.type("LoginRoleSpecFrame/name", "Wren");
  player.press("LoginRoleSpecFrame/create");
  player.wait(0.3);
  player.press("LoginRoleListFrame/enter");
  player.wait(0.5);
  const auto& campaign = CampaignSystem::getInstance();
  EXPECT_FALSE(campaign.isCampaignPass(FIRST_STAGE));
  EXPECT_TRUE(campaign.canShowAnim(FIRST_STAGE));
  EXPECT_EQ(campaign.getCurChapter(), 1);
  // The order matters, as the second stage opens only when the first is won. There is no witness
  // here, so a fixed minute has to be enough for each battle and its prize screen.
  for (const int stage : {1001, 1002}) {
    player.engine.call("test", [stage] { Send<C2G_FIGHT_ENTER_CAMPAIGN>({.index = stage}); });
    player.wait(60);
    player.press("FightPrizeFrame/return");
    player.wait(0.1);
    EXPECT_TRUE(campaign.isCampaignPass(stage));
  }
  EXPECT_TRUE(player.account().part<realm::Company>().find(101)) << "the fox has joined";
}

}  // namespace
