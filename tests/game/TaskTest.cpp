/*
 * Plays a chain of quests through the messages a player sends, and then reads the tables for
 * quests that could not be finished. The fixture is a Player with an account: it sees a quest
 * through the talks of its session, and knows that it was paid by the answer that comes back. The
 * stages of the campaign are tested without any player. The check of the tables adds the quest's
 * name to each failure and goes on to the next quest, so one run can show many slips; only a
 * circle of predecessors ends it at once.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/ui/WndsMap.h"
#include "realm/aims/Deeds.h"
#include "realm/campaign/Campaign.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/task/Tasks.h"
#include "rules/Functions.h"
#include "rules/Tables.h"
#include "rules/TaskConfig.h"
#include "tests/game/RealmPlayer.h"

namespace {

struct TaskTest : testing::Test, Player {
  TaskTest() { session->account = &realm.account("wren"); }
  // 0 means that no talk names this quest.
  int status(int task) {
    const auto talks = talksOf(*session);
    const TaskTalk* talk = findBy(talks, &TaskTalk::taskId, task);
    return talk ? talk->status : 0;
  }
  // Forgets what was heard before, so only an answer to this very message counts. Else a second
  // finish() of one quest would still find the payment of the first.
  bool finish(int task) {
    heard.clear();
    send(C2G_TASK_FINISH{task});
    return heard.contains(messageIdOf<G2C_TASK_PAID>);
  }
  int64_t coins() { return session->part<realm::Bag>().money(COINS); }
};

TEST_F(TaskTest, AQuestIsPaidOnceAndOnlyWhenAllIsDone) {
  constexpr int RECRUIT = 401, BEFORE[] = {101, 102};
  EXPECT_EQ(status(RECRUIT), 0) << "nobody speaks of it yet";
  // Reaching stage 1002 is enough to have both earlier quests done; once they are paid, 401 is
  // offered.
  session->part<realm::Lineups>().comeTo(1002);
  for (const int task : BEFORE) {
    EXPECT_EQ(status(task), TASK_DONE) << "nobody asks for what is done";
    EXPECT_TRUE(finish(task));
    EXPECT_FALSE(finish(task));
  }
  EXPECT_EQ(status(RECRUIT), TASK_OFFERED);
  send(C2G_TASK_ACCEPT{RECRUIT});
  EXPECT_EQ(status(RECRUIT), TASK_UNDER_WAY);
  EXPECT_FALSE(finish(RECRUIT));
  tell(*session, realm::Deed::Recruiting);
  const int64_t before = coins();
  EXPECT_TRUE(finish(RECRUIT));
  EXPECT_FALSE(finish(RECRUIT));
  // The second finish() must add nothing: paid twice, the quest would leave 2000 more.
  EXPECT_EQ(coins(), before + 1000);
}

// A delivered table may be shorter than what names its stages.
TEST(CampaignStagesTest, TheNearestStandsInForOneThatIsMissing) {
  const auto& stages = realm::campaignStages();
  const int first = stages.begin()->first, last = stages.rbegin()->first;
  // 0 lies before the stages and gets the first one, last + 30 lies behind them and gets the last.
  for (const auto& [asked, found] : {std::pair(first, first), {last, last}, {0, first}, {last + 30, last}})
    EXPECT_EQ(realm::nearestStage(asked).Id, found) << asked;
}

// A designer's slip shows here and not to a player who stands before a quest without an end.
TEST_F(TaskTest, EveryQuestCanBeDone) {
  const auto& tasks = tableRows<TaskConfig>(TASKS);
  const auto& npcs = tableRows<NpcConfig>(NPCS);
  const auto& functions = tableRows<FunctionConfig>(FUNCTIONS);
  const auto& movies = tableRows<MovieLine>("Task/movies.csv");
  for (const TaskConfig& task : tasks) {
    SCOPED_TRACE(task.name);
    for (const int npc : {task.npc, task.payer()}) EXPECT_TRUE(findBy(npcs, &NpcConfig::Id, npc));
    const auto before = [&](const TaskConfig& later) { return findBy(tasks, &TaskConfig::Id, later.after); };
    EXPECT_TRUE(!task.after || before(task));
    // A chain without a circle has at most as many links as there are quests. One more means that
    // some quest waits for itself, and the loop would never end.
    size_t earlier = 0;
    for (const TaskConfig* each = &task; each; each = before(*each)) ASSERT_LE(++earlier, tasks.size()) << "for itself";
    EXPECT_TRUE(task.function.empty() || findBy(functions, &FunctionConfig::Id, task.function));
    EXPECT_TRUE(task.movie.empty() || findBy(movies, &MovieLine::movie, task.movie));
    EXPECT_TRUE(!task.pet || realm::petTemplates().contains(task.pet));
    for (const Prize& prize : task.prize) EXPECT_TRUE(realm::itemTemplates().contains(prize.entry));
    if (task.isFight()) {
      EXPECT_TRUE(realm::campaignStages().contains(task.target));
      EXPECT_FALSE(task.monsters.empty());
    } else if (!task.isMeeting()) {
      EXPECT_NO_THROW(realm::amountOf(*session, task.deed));
      EXPECT_TRUE(WndsMap::findWndMapInfo(task.window));
    }
  }
}

}  // namespace
