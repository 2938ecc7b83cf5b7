// What has changed since the first accounts were made.

#include "realm/item/Bag.h"

namespace realm {
namespace {

// Accounts that are older than the ledger kept their money with the hero and their points with each contest.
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

// Items that have other numbers since debris is found in the world of chaos.
constexpr struct {
  int before, now;
} RENUMBERED[] = {{40002, 40004}, {40020, 40021}, {40031, 40033}};

const Beginning NUMBERS(
    +[](Account& account) {
      if (account.stored("bag").isNothing()) return;  // it has begun just now
      Bag& bag = account.part<Bag>();
      for (const ItemRecord& item : bag.all())
        for (const auto& [before, now] : RENUMBERED)
          if (item.entry == before) bag.change(item.id, [to = now](ItemRecord& known) { known.entry = to; });
    },
    "numbersOfGoods");

}  // namespace
}  // namespace realm
