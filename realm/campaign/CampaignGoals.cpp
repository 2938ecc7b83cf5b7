// Stages that a new hero may pass within some days, for a prize.

#include "realm/campaign/CampaignGoals.h"

#include "game/net/Campaign.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/role/Hero.h"
#include "rules/Prize.h"
#include "rules/Tables.h"
#include "rules/battle/CampaignConfig.h"

namespace realm {
namespace {

const std::vector<ExciteGoal>& goals() {
  static const auto rows = tableRows<ExciteGoal>("Campaign/excite.csv");
  return rows;
}

int64_t timeLeft(Session& session, const ExciteGoal& goal) {
  return session.part<Hero>().createTime + goal.days * DAY - session.realm.now();
}

const Welcome GREET(&sendGoal);

}  // namespace

void sendGoal(Session& session) {
  for (const ExciteGoal& goal : goals()) {
    const int64_t left = timeLeft(session, goal);
    if (left <= 0 || session.part<Lineups>().starsOf(goal.last)) continue;
    return session.send(G2C_EXCITE_LIMIT_CAMPAIGN{goal.Id, int32_t(left)});
  }
  session.send(G2C_EXCITE_LIMIT_CAMPAIGN{});
}

G2C_CAMPAIGN_AWARD reachGoal(Session& session, int stage) {
  const ExciteGoal* goal = findBy(goals(), &ExciteGoal::last, stage);
  if (!goal || timeLeft(session, *goal) <= 0) return {};
  const std::vector<Prize> items = prizesOf(goal->item);
  for (const Prize& item : items) session.part<Bag>().put(item.entry, item.count);
  session.part<Bag>().earn(DIAMONDS, goal->rmbGold);
  return {.campaignId = stage, .diamonds = goal->rmbGold, .inTime = true, .items = items};
}

}  // namespace realm
