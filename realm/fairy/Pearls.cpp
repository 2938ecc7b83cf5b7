// The pearls of the companion spirit: they are woken, polished, and washed until they bear other words.

#include <algorithm>

#include "realm/equip/Workshop.h"
#include "realm/fairy/Fairies.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"

namespace realm {
namespace {

constexpr int POLISH = 100, MOST_WASHES = 500;

// Nothing for a number that no pearl has; the first companion bears them.
FairyPearl* pearlOf(Session& session, int index) {
  auto& fairies = session.part<Fairies>().fairies;
  // Pearls are numbered from 1, so 0 is refused too. KEPT relies on that, since an index of 0
  // means that no roll waits.
  const bool known = !fairies.empty() && index >= 1 && size_t(index) <= fairies[0].pearlList.size();
  return known ? &fairies[0].pearlList[size_t(index - 1)] : nullptr;
}

// What the last washing brought waits for an answer, and no other one takes its place.
bool isWaiting(Session& session) {
  const G2C_FAIRY_PEARL_RECAST& waiting = session.part<Fairies>().recast;
  // Sends the waiting roll again, so a client that has lost sight of it can still answer.
  if (waiting.index) session.send(waiting);
  return waiting.index;
}

// Dereferences without a check, so the index must have passed pearlOf and the level must have a
// row.
const FairyPearlConfig& rowOf(int index, int level) { return *valueAt(fairyTables().pearls, index, level); }

// A good value is rare.
G2C_FAIRY_PEARL_RECAST roll(Session& session, int index) {
  const auto& sets = rowOf(index, 0).attriLib;
  const std::vector<int32_t> words = sets.at(session.realm.random() % sets.size()).words();
  // The lower of two draws from 0 to 99 counts, plus 1: draws of 70 and 20 give 21. The value lies
  // between 1 and 100, and about one roll in four gets above 50.
  const unsigned first = session.realm.random() % 100, second = session.realm.random() % 100;
  return {index, words, double(1 + std::min(first, second))};
}

// Judged by the first word alone. A roll without words makes this throw, so it must not be asked
// before something was rolled.
int gradeOf(const G2C_FAIRY_PEARL_RECAST& rolled) {
  return fairyTables().pearlWords.at(rolled.words.at(0)).gradeOf(rolled.value);
}

void offer(Session& session, G2C_FAIRY_PEARL_RECAST rolled, int washes = 1) {
  countWork(session, "NCCS", washes);
  session.part<Fairies>().recast = std::move(rolled);
  session.send(session.part<Fairies>().recast);
}

const Gated<C2G_FAIRY_PEARL_LEVEL, C2G_FAIRY_PEARL_RECAST, C2G_FAIRY_PEARL_RECAST_ONE_KEY> GATE(
    GuideFuncDefine::FIELD_FUNC_PEARLS);

const Answer POLISHED(+[](Session& session, const C2G_FAIRY_PEARL_LEVEL& message) {
  FairyPearl* pearl = pearlOf(session, message.index);
  // The handler needs a row for the pearl's present level, which also sets the price and the
  // progress required.
  if (!pearl || pearl->level >= opFairyConfig::pearlMaxLevel) return;
  const FairyPearlConfig& row = rowOf(message.index, pearl->level);
  if (row.itemList.entry && !takeOf(session, row.itemList.entry, row.itemList.count)) return;
  // A sleeping pearl takes its first words at once, without an offer, and starts at level 1.
  if (pearl->level == 0) {
    const auto rolled = roll(session, message.index);
    *pearl = {.words = rolled.words, .level = 1, .value = rolled.value};
  } else if ((pearl->progress += POLISH) >= row.needValue) {
    // Progress beyond the need is lost: with 250 needed, the third polishing makes 300, raises the
    // level and starts again from 0.
    ++pearl->level;
    pearl->progress = 0;
  }
  sendFairies(session);
});

const Answer WASHED(+[](Session& session, const C2G_FAIRY_PEARL_RECAST& message) {
  const FairyPearl* pearl = pearlOf(session, message.index);
  // The waiting roll is asked about last because that question may send a message.
  if (!pearl || pearl->level == 0 || isWaiting(session)) return;
  const FairyPearlConfig& row = rowOf(message.index, 0);
  if (!takeOf(session, row.recastItemList.entry, row.recastItemList.count)) return;
  auto rolled = roll(session, message.index);
  // Holy water makes two further rolls and keeps the highest value of the three; the words remain
  // those of the first roll.
  const ItemRecord* water = session.part<Bag>().find(message.holyWaterId);
  if (water && water->entry == SpecailItemId::LINGZHUSHENGSHUI && take(session, water->id, 1))
    rolled.value = std::max({rolled.value, roll(session, message.index).value, roll(session, message.index).value});
  offer(session, std::move(rolled));
});

// Rolls again until the pearl is good enough or the stones are used up, and offers the best roll.
const Answer WASHED_OFTEN(+[](Session& session, const C2G_FAIRY_PEARL_RECAST_ONE_KEY& message) {
  const FairyPearl* pearl = pearlOf(session, message.index);
  if (!pearl || pearl->level == 0 || isWaiting(session)) return;
  const FairyPearlConfig& row = rowOf(message.index, 0);
  const Bag& bag = session.part<Bag>();
  // Whole washes only: 23 stones at 5 each allow 4.
  const int most = std::min(MOST_WASHES, bag.count(row.recastItemList.entry) / row.recastItemList.count);
  if (most == 0) return session.result(RESULT_ITEM_LACKING);
  const int wanted = gradeWanted(message.targetType);
  // Taken after the stones were checked, so it is not lost when not even one wash is possible.
  if (!takeOf(session, PEARL_ONE_KEY_ITEM, 1)) return;
  G2C_FAIRY_PEARL_RECAST best;
  int washes = 0;
  // The first round runs without asking for a grade, as the best roll has no words yet.
  while (washes < most && (washes == 0 || gradeOf(best) < wanted)) {
    ++washes;
    auto rolled = roll(session, message.index);
    if (rolled.value > best.value) best = std::move(rolled);
  }
  // Pays for the washes made, so 12 washes at 5 stones take 60. The limit above ensures that the
  // bag holds them.
  takeOf(session, row.recastItemList.entry, washes * row.recastItemList.count);
  // Must be read before the best roll is moved into the offer.
  const bool isReached = gradeOf(best) >= wanted;
  offer(session, std::move(best), washes);
  session.result(isReached ? RESULT_TRIES : RESULT_TRIES_IN_VAIN, {std::to_string(washes)});
});

const Answer KEPT(+[](Session& session, const C2G_FAIRY_PEARL_RECAST_CONFIRM& message) {
  G2C_FAIRY_PEARL_RECAST& waiting = session.part<Fairies>().recast;
  FairyPearl* pearl = pearlOf(session, message.index);
  // The answer must name the pearl that the roll was made for, or one pearl would get the words of
  // another.
  if (!pearl || waiting.index != message.index) return;
  pearl->words = waiting.words;
  pearl->value = waiting.value;
  // Resetting the index to 0 lets the next washing begin, and sending the empty roll tells the
  // client that nothing waits any more.
  waiting = {};
  session.send(waiting);
  sendFairies(session);
});

const Answer DROPPED(+[](Session& session, const C2G_FAIRY_PEARL_RECAST_CANCEL& message) {
  G2C_FAIRY_PEARL_RECAST& waiting = session.part<Fairies>().recast;
  // If the number does not match, the roll stays and is sent again.
  if (waiting.index == message.index) waiting = {};
  session.send(waiting);
});

}  // namespace
}  // namespace realm
