// How a player fares in his first months, for whoever tunes the tables: a line for each day, and at the end the day on
// which the campaign was over, the battles that he lost, how long he stood before one stage, and on how many evenings
// nothing was new. A week is played by every run of the tests. More of them take minutes:
//   NEWCOMER_DAYS=60 build/play/tests --gtest_filter='FirstMonths*'
// He has half an hour a day. NEWCOMER_DRINKS=1 has him drink when he is tired, and play on. With NEWCOMER_THOROUGH=1 he
// also opens chests for potions, buys stamina, and brings up better pets. NEWCOMER_CARD=1 buys him a month card
// whenever he has none. One hero alone may be lucky: NEWCOMER_SEED=2 plays another one. With NEWCOMER_SAVES=FOLDER he
// begins right after this version was made, and his realm lies there as it was at the end of each day: scripts/hero
// plays on from there, and so does he with NEWCOMER_FROM=FOLDER/30.json. NEWCOMER_BEGINS=2027-02-01 is his first
// evening: each festival asks something else of him.

#include <gtest/gtest.h>

#include <chrono>
#include <cstdlib>

#include "engine/core/Format.h"
#include "engine/files/Files.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/task/TaskSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"
#include "launch/Build.h"
#include "realm/arena/Ladder.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "rules/battle/CampaignConfig.h"
#include "story/Saved.h"
#include "tests/week/Newcomer.h"

namespace {

constexpr int POTION = 40001, SAVED = 500;

int64_t powerOf(realm::Account& account) {
  int64_t power = 0;
  for (const int32_t entry : account.part<realm::Lineups>().of(BattleQueueType::Campaign).pets)
    if (const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry)) power += pet->combateForce;
  return power;
}

// Quests that ask something of him, or have a reward for him.
int questsOffered() {
  return int(std::ranges::count_if(TaskSystem::getInstance().getTaskList(),
                                   [](const TaskTalk& talk) { return talk.status != TASK_LATER; }));
}

std::string newFeatures(std::set<std::string>& known) {
  std::string news;
  for (const FunctionConfig& feature : tableRows<FunctionConfig>(FUNCTIONS))
    if (GuideSystem::getInstance().isFuncOpen(feature.Id) && known.insert(feature.Id).second)
      news += (news.empty() ? "" : ", ") + feature.title;
  return news;
}

// What each day of the campaign has brought that was not there before: a stage, a feature, or a quest that was paid.
struct Chronicle {
  void note(int day, int passed, bool opened, int quests) {
    if (end) return;
    if (passed == stages_ && !opened && quests == quests_) ++emptyDays;
    if (passed > stages_) lastStage_ = day;
    if (day - lastStage_ > longestWall) longestWall = day - lastStage_, wall = passed + 1;
    stages_ = passed;
    quests_ = quests;
    if (passed == int(tableRows<CampaignStage>(STAGES).size())) end = day;
  }
  int end = 0;                    // of the campaign; 0: it goes on
  int longestWall = 0, wall = 0;  // evenings, and before which stage
  int emptyDays = 0;

 private:
  int stages_ = 0, quests_ = 0, lastStage_ = 0;
};

int64_t eveningOf(const char* date) {
  constexpr int64_t SEVEN = 19 * 3600;
  int year = 0;
  unsigned month = 0, day = 0;
  std::sscanf(date, "%d-%u-%u", &year, &month, &day);
  const std::chrono::sys_days midnight = std::chrono::year(year) / int(month) / int(day);
  return std::chrono::sys_seconds(midnight).time_since_epoch().count() + SEVEN;
}

TEST(FirstMonths, AreLongerThanAWeek) {
  constexpr int WEEK = 7, MONTH = 30, BATTLES = 25, ROUNDS = 30, PURCHASES = 3, FEW = 4;
  constexpr size_t MUCH = 4000;
  const char* asked = std::getenv("NEWCOMER_DAYS");
  const int days = asked ? std::atoi(asked) : WEEK;
  const bool isThorough = std::getenv("NEWCOMER_THOROUGH"), buysCard = std::getenv("NEWCOMER_CARD");
  const bool drinks = isThorough || std::getenv("NEWCOMER_DRINKS");
  const char* saves = std::getenv("NEWCOMER_SAVES");
  constexpr int64_t EVENING = realm::DAY + 19 * 3600;
  const char* from = std::getenv("NEWCOMER_FROM");
  const char* begins = std::getenv("NEWCOMER_BEGINS");
  Newcomer wren = from ? Newcomer(SavedRealm{from})
                       : Newcomer("Wren", begins  ? eveningOf(begins)
                                          : saves ? MADE_AT + EVENING
                                                  : story::Player::START);
  wren.plansAhead = isThorough;
  if (const char* seed = std::getenv("NEWCOMER_SEED")) wren.player.realm.random.seed(uint32_t(std::atoi(seed)));
  realm::Account& account = wren.player.account();
  const auto& bag = account.part<realm::Bag>();
  const auto& ladder = wren.player.realm.common().part<realm::Ladder>();
  std::set<std::string> features;
  Chronicle chronicle;
  int won = 0, lost = 0;
  std::printf(
      "day minutes level power stage arena offered paid diamonds   coins powder potions won lost row  bytes  opened\n");
  for (int day = wren.today(); day <= days; ++day) {
    wren.won = wren.lost = wren.lostInARow = 0;
    const int minutes = wren.minutesPlayed(), offered = questsOffered();
    if (buysCard && day % MONTH == 1) wren.player.engine.call("test", [] { Send<C2G_PAY>({.offer = MONTH_CARD}); });
    wren.followRedDots();
    wren.fight(BATTLES);
    if (isThorough && day > WEEK) wren.openChests();
    for (int round = 0; drinks && round < ROUNDS && bag.count(POTION); ++round)
      wren.useUp("Stamina potion"), wren.fight(BATTLES);
    for (int bought = 0; isThorough && bought < PURCHASES && bag.money(DIAMONDS) > SAVED; ++bought) {
      wren.player.engine.call("test", [] { Send<C2G_BUY_WITH_DIAMONDS>({.what = BUY_STAMINA}); });
      wren.fight(BATTLES);
    }
    wren.takeMine();
    day <= WEEK ? wren.followGoals() : wren.followDailyGoals();
    wren.followQuests();
    wren.useUp("Purse of coins");
    wren.invest();
    wren.followRedDots();
    const auto& passed = account.part<realm::Lineups>().passed;
    const std::string news = newFeatures(features);
    const int quests = int(account.save()["quests"]["paid"].items().size());
    chronicle.note(day, int(passed.size()), !news.empty(), quests);
    won += wren.won, lost += wren.lost;
    if (day <= WEEK) EXPECT_GT(offered, 0) << "nobody had a quest for him on day " << day;
    const double share = double(passed.size()) / double(tableRows<CampaignStage>(STAGES).size());
    if (day == WEEK) EXPECT_LT(share, isThorough ? 0.75 : 0.67) << "too easy";
    std::printf("%3d %7d %5d %5d %5d %5d %7d %4d %8d %7d %6d %7d %3d %4d %3d %6d  %s\n", day,
                wren.minutesPlayed() - minutes, account.part<realm::Hero>().level, int(powerOf(account)),
                int(passed.size()), ladder.rankOf(realm::heroIdOf(story::Player::ACCOUNT)), offered, quests,
                int(bag.money(DIAMONDS)), int(bag.money(COINS)), int(bag.money(POWDER)), bag.count(POTION), wren.won,
                wren.lost, wren.lostInARow, int(engine::writeJson(account.save()).size()), news.c_str());
    std::fflush(stdout);
    if (saves) ASSERT_TRUE(story::saveRealm(wren.player.realm, engine::format("%s/%d.json", saves, day)));
    wren.sleep();
  }
  chronicle.end ? std::printf("the campaign ended on day %d", chronicle.end) : std::printf("the campaign goes on");
  std::printf("; %d of %d battles were lost; %d evenings before stage %d; on %d evenings nothing was new\n", lost,
              won + lost, chronicle.longestWall, chronicle.wall, chronicle.emptyDays);
  EXPECT_TRUE(!chronicle.end || chronicle.end > MONTH) << "the game is over too soon";
  EXPECT_GT(lost, days) << "nothing is left that could beat him";
  EXPECT_LE(chronicle.longestWall, FEW) << "before stage " << chronicle.wall;
  std::printf("%s", wren.stuck.c_str());
  if (!asked) return;
  const auto begun = std::chrono::steady_clock::now();
  wren.player.startGame(false);
  wren.player.press("LoginRoleListFrame/enter");
  const std::chrono::duration<double> login = std::chrono::steady_clock::now() - begun;
  std::printf("the next login takes %.2f s\n", login.count());
  for (const auto& [name, each] : wren.player.realm.accounts()) {
    const engine::Value saved = each.save();
    for (const auto& [part, data] : saved.names())
      if (const size_t bytes = engine::writeJson(data).size(); bytes > MUCH)
        std::printf("%s keeps %zu bytes of %s\n", name.empty() ? "the realm" : name.c_str(), bytes, part.c_str());
  }
}

}  // namespace
