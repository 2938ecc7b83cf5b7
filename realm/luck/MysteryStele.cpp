/*
 * Runs a stele of several layers, where the player pays to open stones until one brings the key of
 * the layer. The record keeps the layer, the final prize and the opened stones; the prizes are
 * looked up again from the rules each time. Opening a stone only marks what it held, and the step
 * to the next layer, or to a new stele after the last, is taken when the player next asks to see
 * it. A stele that belongs to another run of the game is replaced before anything can be opened on
 * it.
 */
#include "game/net/MysteryStele.h"

#include "realm/Days.h"
#include "realm/item/Bag.h"
#include "realm/luck/DayDraws.h"
#include "realm/pet/Company.h"
#include "rules/MysteryStele.h"

namespace realm {
namespace {

constexpr int KEY_EVERY = 1800;  // seconds between two strangers who win

const LuckTerms TERMS(
    MYSTERY_STELE, +[](LuckRun& run) {
      run.price = STELE_REFRESH_PRICE;
      for (int layer = 1; layer < STELE_LAYERS; ++layer)
        for (const StelePrize& prize : steleLayer(layer))
          if (prize.key) run.prizes.push_back({.cell = layer, .entry = prize.entry, .count = prize.count});
      for (const StelePrize& prize : steleFinals())
        run.prizes.push_back({.cell = STELE_LAYERS, .entry = prize.entry, .count = prize.count});
    });

// The final prize is the place in steleFinals(), and each opened stone holds the place of its
// prize in prizes(). Both count from 1, so a change in the order of those tables changes what a
// kept stele means.
struct Stele {
  static constexpr auto NAME = "mysteryStele";
  int32_t run = 0;                    // of the game, to which it belongs
  int32_t layer = 0, finalPrize = 0;  // from 1
  std::vector<SteleStone> opened;
  FIELDS(run, layer, finalPrize, opened)

  std::vector<StelePrize> prizes() const { return steleLayer(layer, finalPrize); }
  // Looking at the last stone is enough: OPEN refuses more stones once the key is found, so no
  // other can follow it.
  bool isLayerDone() const { return !opened.empty() && prizes()[size_t(opened.back().prize - 1)].key; }
};

// Older versions kept the moment at which that run had begun.
const Beginning RUN(
    +[](Account& account) {
      if (const int64_t begun = account.stored(Stele::NAME)["begun"].whole())
        account.part<Stele>().run = int32_t(dayBegunAt(begun));
    },
    "steleRun");

// Uses the run unchecked, so callers must have passed mayPlay first.
bool isOld(Session& session, const Stele& stele) { return stele.run != luckRun(session, MYSTERY_STELE)->index; }

void begin(Session& session, Stele& stele) {
  std::vector<StelePrize> finals = steleFinals();
  // The present final prize gets weight 0 so that another is drawn, unless it is the only one. It
  // is not erased, because the place of the chosen one is counted below.
  const size_t present = size_t(stele.finalPrize);  // a new stele leads elsewhere
  if (present > 0 && present <= finals.size() && finals.size() > 1) finals[present - 1].weight = 0;
  const StelePrize& chosen = drawnBy(finals, uint32_t(session.realm.random()));
  stele = {luckRun(session, MYSTERY_STELE)->index, 1, int32_t(&chosen - finals.data()) + 1, {}};
}

int freeRefreshes(Session& session, const LuckGame& game) {
  // Stops at 0 when more refreshes were counted than are free.
  return std::max(0, STELE_FREE_REFRESHES - drawsToday(session, game));
}

void sendStele(Session& session, const Stele& stele) {
  std::vector<Prize> layer;
  for (const StelePrize& prize : stele.prizes()) layer.push_back({prize.entry, prize.count});
  session.send(G2C_MYSTERTIOUS_STELE{stele.layer, stele.finalPrize, freeRefreshes(session, luckGame(MYSTERY_STELE)),
                                     steleStonePrice(stele.layer), std::move(layer), stele.opened});
}

// The stele as it stands now. When its layer is new, the player sees what lies there.
void show(Session& session) {
  Stele& stele = session.part<Stele>();
  // The layer of an old stele is not looked at, since it is replaced anyway.
  const bool begins = isOld(session, stele), isDone = !begins && stele.isLayerDone();
  if (begins || (isDone && stele.layer == STELE_LAYERS))
    begin(session, stele);
  else if (isDone)
    stele.layer++, stele.opened.clear();
  sendStele(session, stele);
  // A new stele starts with the spin, a deeper layer with the reveal. The stele goes out first, so
  // the client has the layer when the action comes.
  if (begins || isDone) session.send(G2C_MYSTERTIOUS_ACTION{stele.layer == 1 ? STELE_SPIN : STELE_REVEAL});
}

const Asked<C2G_MYSTERTIOUS_STELE_DATA, C2G_MYSTERTIOUS_REFRESH_ACTION> SHOW(+[](Session& session) {
  if (mayPlay(session, MYSTERY_STELE)) show(session);
});

const Answer REFRESH(+[](Session& session, const C2G_MYSTERTIOUS_STELE_REFRESH_PRIZE&) {
  const LuckGame* game = mayPlay(session, MYSTERY_STELE);
  if (!game) return;
  const bool isFree = freeRefreshes(session, *game);
  // If he cannot pay, he gets his stele back unchanged.
  if (!isFree && !pay(session, {.diamonds = STELE_REFRESH_PRICE})) return sendStele(session, session.part<Stele>());
  // Only free refreshes are counted, so paid ones do not use up the free ones.
  if (isFree) session.part<Hero>().saveRecord.names()[game->record] = drawsToday(session, *game) + 1;
  // Run 0 makes show compare the stele with the present run as an old one and begin anew, while
  // begin can still read the final prize to avoid.
  session.part<Stele>().run = 0;
  show(session);
});

void sendWinners(Session& session) {
  std::vector<LuckPrize> keys;
  // Everything in layer 0 is taken, but from the others only the keys. Deeper keys weigh more: 1
  // for layer 0, 4 for layer 3.
  for (int layer = 0; layer < STELE_LAYERS; ++layer)
    for (const StelePrize& prize : steleLayer(layer))
      if (prize.key || !layer) keys.push_back({.entry = prize.entry, .count = prize.count, .weight = 1 + layer});
  const auto stone = [](const LuckPrize&, std::mt19937& dice) { return 1 + int32_t(dice() % STELE_STONES); };
  session.send(G2C_MYSTERTIOUS_STELE_PRIZE_LIST{luckWinners(session, MYSTERY_STELE, keys, KEY_EVERY, stone)});
}

const Answer OPEN(+[](Session& session, const C2G_MYSTERTIOUS_STELE_GET_DATA& message) {
  if (!mayPlay(session, MYSTERY_STELE)) return;
  Stele& stele = session.part<Stele>();
  if (isOld(session, stele)) return show(session);
  // All refusals come before the payment, so a wrong or repeated stone costs nothing.
  if (stele.isLayerDone() || message.index < 1 || message.index > STELE_STONES) return;
  if (findBy(stele.opened, &SteleStone::stone, message.index)) return;
  if (!pay(session, {.diamonds = steleStonePrice(stele.layer)})) return;
  std::vector<StelePrize> left = stele.prizes();
  // What was found already gets weight 0 and keeps its place, so that the distance from the start
  // of the list still gives the number of the prize.
  for (const SteleStone& stone : stele.opened) left[size_t(stone.prize - 1)].weight = 0;
  const StelePrize& found = drawnBy(left, uint32_t(session.realm.random()));
  const Prize prize{found.entry, found.count};
  stele.opened.push_back({message.index, int32_t(&found - left.data()) + 1});
  sendStele(session, stele);
  if (found.key) {
    noteWinner(session, MYSTERY_STELE, prize, message.index);
    session.send(G2C_MYSTERTIOUS_STELE_KEY{prize});
    // The company is asked before keepDrawn gets the prize, so the answer tells whether the pet
    // was there before this win.
    if (session.part<Company>().find(prize.entry)) session.result(RESULT_PET_SOUL, {std::to_string(prize.entry)});
    sendWinners(session);
  }
  keepDrawn(session, {prize});
});

const Asked<C2G_MYSTERTIOUS_STELE_PRIZE_LIST> WINNERS(&sendWinners);

}  // namespace
}  // namespace realm
