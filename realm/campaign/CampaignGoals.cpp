// Stages that a new hero may pass within some days, for a prize.

#include "realm/campaign/CampaignGoals.h"

#include "game/net/Campaign.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/lineup/Lineups.h"
#include "realm/role/Hero.h"
#include "rules/Prize.h"
#include "rules/Tables.h"
#include "rules/battle/CampaignConfig.h"

namespace realm {
namespace {

// Tells the player of the first goal in table order that still has time left and whose last stage
// he has not won. Its end is kept with the session, so that the beat knows when to look for the
// next. A victory at the last stage goes through reachGoal, which gives the prize and leaves it to
// the caller to send the award.
const std::vector<ExciteGoal>& goals() {
  static const auto rows = tableRows<ExciteGoal>("Campaign/campaignExciteConfig.csv");
  return rows;
}

int64_t timeLeft(Session& session, const ExciteGoal& goal) {
  // A goal of 3 days leaves a hero created a day ago 2 days; zero or less means it is over.
  return session.part<Hero>().createTime + goal.days * DAY - session.realm.now();
}

const Welcome GREET(&sendGoal);

// A goal whose time has run out gives way to the next one.
struct Told {
  explicit Told(Session&) {}
  int64_t end = 0;  // 0: none runs
};
const Beat NEXT(+[](Session& session) {
  const int64_t end = session.kept<Told>().end;
  if (end && session.realm.now() >= end) sendGoal(session);
});

}  // namespace

void sendGoal(Session& session) {
  int64_t& end = session.kept<Told>().end;
  for (const ExciteGoal& goal : goals()) {
    const int64_t left = timeLeft(session, goal);
    if (left <= 0 || session.part<Lineups>().starsOf(goal.last)) continue;
    end = session.realm.now() + left;
    return session.send(G2C_EXCITE_LIMIT_CAMPAIGN{goal.Id, int32_t(left)});
  }
  // Without this the beat would find the old end passed and send again each time.
  end = 0;
  session.send(G2C_EXCITE_LIMIT_CAMPAIGN{});
}

G2C_CAMPAIGN_AWARD reachGoal(Session& session, int stage) {
  const ExciteGoal* goal = findBy(goals(), &ExciteGoal::last, stage);
  if (!goal || timeLeft(session, *goal) <= 0) return {};
  const std::vector<Prize> items = keep(session, goal->item);
  session.part<Bag>().earn(DIAMONDS, goal->rmbGold);
  return {.campaignId = stage, .diamonds = goal->rmbGold, .inTime = true, .items = items};
}

}  // namespace realm
