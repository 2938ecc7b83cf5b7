// The golden eggs: three a day, broken with hammers that come with the diamonds a player spends.

#include "realm/item/Bag.h"
#include "realm/luck/Luck.h"
#include "realm/people/Absence.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

const LuckTerms TERMS(
    GOLDEN_EGGS, +[](LuckRun& run) {
      run.price = GoldenEggs::DIAMONDS;
      run.hammers = GoldenEggs::HAMMERS;
      run.hammerEvery = GoldenEggs::DIAMONDS_A_HAMMER;
    });

// After each spending `spent` is less than a hammer costs, and `hammers` does not pass the day's
// limit.
struct Eggs {
  static constexpr auto NAME = "goldenEggs";
  int64_t day = 0;
  int32_t won = 0, hammers = 0, spent = 0;  // today; the last is what counts towards the next hammer
  std::vector<int32_t> broken;
  FIELDS(day, won, hammers, spent, broken)
};

void tell(Session& session) {
  const Eggs& eggs = session.todays<Eggs>();
  session.send(G2C_GOLDEN_EGGS_ACTIVITY{eggs.won, GoldenEggs::HAMMERS_A_DAY - eggs.hammers, eggs.broken});
}

const Asked<C2G_GOLDEN_EGGS_ACTIVITY> QUERY(&tell);

const DiamondNews HAMMERS(+[](Session& session, DiamondMove move, int diamonds) {
  if (move != DiamondMove::SPENT || !isFuncOpen(session, LUCK_FUNCTION) || !luckRun(session, GOLDEN_EGGS)) return;
  Eggs& eggs = session.todays<Eggs>();
  eggs.spent += diamonds;
  // Hammers are counted before the remainder is taken. If one came every 100 diamonds, 250 would
  // give 2 and leave 50 for the next. At the day's limit the min gives 0, and whole hundreds spent
  // then are dropped.
  const int earned = std::min(eggs.spent / GoldenEggs::DIAMONDS_A_HAMMER, GoldenEggs::HAMMERS_A_DAY - eggs.hammers);
  eggs.spent %= GoldenEggs::DIAMONDS_A_HAMMER;
  if (earned < 1) return;
  eggs.hammers += earned;
  session.part<Bag>().put(GoldenEggs::HAMMER, earned);
  sendItems(session);
  // Without a word the player would take them for what he has just bought.
  tellSoon(session, RESULT_HAMMERS, {std::to_string(GoldenEggs::HAMMER), std::to_string(earned)});
  tell(session);
});

// Returns the number of the cell won, or 0 when nothing was broken. Payment comes after the other
// checks, so a bad number or an egg already broken costs nothing, and the egg is marked only once
// it is paid for.
int smash(Session& session, int egg) {
  if (egg < 1 || egg > GoldenEggs::EGGS || !mayDraw(session, GOLDEN_EGGS)) return 0;
  Eggs& eggs = session.todays<Eggs>();
  if (contains(eggs.broken, egg)) return 0;
  const Prize hammers{GoldenEggs::HAMMER, GoldenEggs::HAMMERS};
  if (!pay(session, {.diamonds = GoldenEggs::DIAMONDS, .materials = {hammers}})) return 0;
  const std::vector<LuckPrize> prizes = luckBoard(GOLDEN_EGGS);
  const LuckPrize& prize = drawnBy(prizes, uint32_t(session.realm.random()));
  eggs.broken.push_back(egg);
  eggs.won += prize.count;
  return prize.cell;
}

const Answer SMASH(+[](Session& session, const C2G_GOLDEN_EGGS_GET_DATA& message) {
  const int won = smash(session, message.pos);
  // A refusal is answered too, with 0.
  session.send(G2C_GOLDEN_EGGS_GET_DATA{won});
  if (!won) return;
  // The cell is taken as a place on the board counted from 1, so cell 1 is index 0.
  const LuckPrize prize = luckBoard(GOLDEN_EGGS).at(size_t(won - 1));
  keepDrawn(session, {{prize.entry, prize.count}});
  tell(session);
});

}  // namespace
}  // namespace realm
