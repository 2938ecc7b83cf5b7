/*
 * Finds what a relic mine yields at a level, how fast, and how much has come together since it was
 * taken.
 */
#include "rules/RelicMine.h"

void LostRelic::read(const engine::Value& list) {
  place = {int32_t(list[0].whole()), int32_t(list[1].whole())};
  roleId = list[2].whole();
  name = list[3].text();
  end = list[4].whole();
  prize = int32_t(list[5].whole());
  relicType = opRelicMineType(list[6].whole(1));
}

// Takes the highest row not above the level. Rows without a time are refused, as the functions
// below divide by pTime.
const RelicOutput* getRelicConfigByTypeAndLv(opRelicMineType type, int64_t level) {
  const RelicOutput* best = nullptr;
  for (const RelicOutput& row : tableRows<RelicOutput>("RelicMine/output.csv"))
    if (row.relicType == type && row.level <= level && (!best || row.level > best->level)) best = &row;
  return best && best->pTime > 0 ? best : nullptr;
}

Prize relicProduce(const RelicOutput& output, int produceType) {
  const int choice = relicChoice(produceType);
  if (choice == 1) return {COINS, output.funds};
  const std::vector<Prize> made = choice == 2 ? output.produce1 : output.produce2;
  return made.empty() ? Prize{COINS, output.funds} : made.front();
}

int64_t relicRate(const RelicOutput& output, int produceType, int64_t since, int64_t time, const RelicFeast& feast) {
  const int64_t factor = relicRatio(time - since) * (feast.isOn(time) ? 2 : 1);
  // In tenths per hour: a count of 100 in 600 minutes at a ratio of 100 gives 100, which is 10 an
  // hour.
  return int64_t(relicProduce(output, produceType).count) * 60 * 10 * factor / (int64_t(output.pTime) * 100);
}

// Adds up whole seconds and divides once, so that nothing is lost at the turn of an hour.
int64_t relicYield(const RelicOutput& output, int produceType, int64_t since, int64_t time, const RelicFeast& feast) {
  const int64_t lasts = int64_t(output.pTime) * 60, end = std::min(time, since + lasts);
  int64_t worth = 0;
  for (int64_t at = since; at < end;) {
    // Cuts at every full hour since the start and at the feast's ends, so one factor holds for
    // each piece: from second 5400 the next cut is at 7200.
    int64_t next = std::min(end, at + 3600 - (at - since) % 3600);
    for (const int64_t turn : {feast.begin, feast.end})
      if (turn > at) next = std::min(next, turn);
    worth += (next - at) * relicRatio(next - since) * (feast.isOn(at) ? 2 : 1);
    at = next;
  }
  return worth * relicProduce(output, produceType).count / (lasts * 100);
}
