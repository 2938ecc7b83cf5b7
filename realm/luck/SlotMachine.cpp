// The slot machine: a spin, or ten at once.

#include "game/net/SlotMachine.h"

#include "realm/luck/DayDraws.h"
#include "rules/SlotMachine.h"

namespace realm {
namespace {

// One row of the reel table: a symbol on a reel, in the order in which the reel shows them.
struct ReelSymbol {
  int reel = 0, symbol = 0;
  FIELDS(reel, symbol)
};
const LuckTerms TERMS(
    SLOT_MACHINE, +[](LuckRun& run) {
      run.most = SLOT_SPINS_A_DAY;
      for (const SlotPrize& prize : slotPrizes())
        run.prizes.push_back({.cell = prize.symbol, .entry = prize.entry, .count = prize.count});
      for (const ReelSymbol& row : tableRows<ReelSymbol>("Luck/slotReels.csv")) {
        // Reels count from 1, and a row with 0 or less goes to the first. The list only grows: a
        // row for reel 3 makes room for three reels at once.
        run.reels.resize(std::max(run.reels.size(), size_t(std::max(row.reel, 1))));
        run.reels[size_t(std::max(row.reel, 1)) - 1].push_back(row.symbol);
      }
    });

// What the spins that the player may have now have brought. None: he has been told why.
std::vector<SlotSpin> spin(Session& session, int wanted) {
  const LuckGame* game = mayPlay(session, SLOT_MACHINE);
  if (!game) return {};
  const int today = drawsToday(session, *game);
  // The round may hold fewer spins than wanted, split into free and paid ones.
  const SlotRound round = slotRound(SLOT_SPINS_A_DAY, game->free, today, wanted);
  if (!round.spins()) {
    session.result(RESULT_SLOTS_OVER);
    return {};
  }
  // All paid spins are paid at once, before any is counted or rolled: 2 free and 8 paid cost 8
  // times the price. A failed payment leaves the day's count as it was.
  if (!pay(session, {.diamonds = round.paid * game->price})) return {};
  session.part<Hero>().saveRecord.names()[game->record] = today + round.spins();
  std::vector<SlotSpin> spins;
  std::vector<Prize> won;
  for (int i = 0; i < round.spins(); ++i) {
    const SlotPrize& prize = drawnBy(slotPrizes(), uint32_t(session.realm.random()));
    // The client gets the place in the prize table, from 1. The free spins come first and are
    // listed with price 0.
    spins.push_back({int32_t(&prize - slotPrizes().data()) + 1, i < round.free ? 0 : game->price});
    // A prize without a symbol is a blank: the spin counts, but nothing is kept.
    if (prize.symbol) won.push_back({prize.entry, prize.count});
  }
  keepDrawn(session, won);
  return spins;
}

const Answer ONCE(+[](Session& session, const C2G_SOLT_MACHINE_GET_DATA&) {
  const std::vector<SlotSpin> spins = spin(session, 1);
  if (!spins.empty()) session.send(G2C_SOLT_MACHINE_DATA{spins.front().prize});
});
const Answer TENS(+[](Session& session, const C2G_SOLT_MACHINE_GET_TENS&) {
  // Unlike the single spin, this answers even when nothing was spun, with an empty list.
  session.send(G2C_SOLT_MACHINE_TENS{spin(session, SLOT_TEN)});
});

}  // namespace
}  // namespace realm
