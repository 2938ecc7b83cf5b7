// Accounts that are older than the ledger kept their money with the hero and their points with each contest.

#include "realm/item/Bag.h"

namespace realm {
namespace {

constexpr struct {
  const char *part, *field;
  int currency;
} KEPT_THERE[] = {{"hero", "gold", DIAMONDS},
                  {"hero", "store_cash", COINS},
                  {"hero", "power", STAMINA},
                  {"hero", "legend_powder", POWDER},
                  {"arenaOfHero", "points", ARENA_POINTS},
                  {"braveTrials", "points", TRIAL_POINTS},
                  {"campSoldier", "points", CAMP_POINTS}};

const Beginning LEDGER(
    +[](Account& account) {
      Bag& bag = account.part<Bag>();
      for (const auto& [part, field, currency] : KEPT_THERE) bag.earn(currency, account.stored(part)[field].whole());
      bag.takeStock();
    },
    "ledger");

}  // namespace
}  // namespace realm
