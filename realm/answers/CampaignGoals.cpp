// Each player has a goal in the campaign: a stage to pass within a day. The next one follows after a day's rest.

#include <algorithm>

#include "realm/Fights.h"
#include "realm/Tables.h"

namespace realm {
namespace {

constexpr int64_t A_DAY = 86400;
constexpr int DIAMONDS = 50002;

// An `index` of 0 means that no goal is running. `end` stays when a goal is reached, since the
// wait for the next one is measured from it.
struct RunningGoal {
  static constexpr auto NAME = "campaignGoal";
  int32_t index = 0;
  int64_t end = 0;
  FIELDS(index, end)
};

const std::vector<CampaignGoal>& goals() {
  static const auto rows = shippedRows<CampaignGoal>("Campaign/excite.csv");
  return rows;
}

const Welcome OFFER([](Session& session) {
  RunningGoal& running = session.part<RunningGoal>();
  const int64_t now = session.realm.now();
  // A new player has an `end` of 0 and gets his first goal at once. One offered at time T ends at
  // T + 86400, and the next can come from T + 172800 on, when he enters.
  if (now >= running.end + A_DAY) {
    // Takes the first goal in the table's order whose stage has no stars yet; when there is none,
    // the index becomes 0.
    const auto next = std::ranges::find_if(
        goals(), [&](const CampaignGoal& goal) { return !session.part<Lineups>().starsOf(goal.last); });
    running = {next == goals().end() ? 0 : next->Id, now + A_DAY};
  }
  if (running.index && running.end > now)
    session.send(G2C_EXCITE_LIMIT_CAMPAIGN{running.index, int32_t(running.end - now)});
});

}  // namespace

std::vector<Prize> reachGoal(Session& session, int stage) {
  RunningGoal& running = session.part<RunningGoal>();
  const CampaignGoal* goal = findBy(goals(), &CampaignGoal::Id, running.index);
  if (!goal || goal->last != stage || session.realm.now() > running.end) return {};
  // Cleared before the prizes are made up, so passing the stage again finds no goal and yields
  // nothing.
  running.index = 0;
  session.send(G2C_EXCITE_LIMIT_CAMPAIGN{});
  afterFight(session).push_back([name = goal->targetName](Session& s) { s.result(RESULT_GOAL_REACHED, {name}); });
  std::vector<Prize> prizes = prizesOf(goal->item);
  if (goal->rmbGold) prizes.push_back({DIAMONDS, goal->rmbGold});
  return prizes;
}

}  // namespace realm
