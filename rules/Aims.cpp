/*
 * Joins the table of the whole week with that of its single days, once for aims and once for
 * prizes. Rows of the whole week come first and keep day 0, because only their base part is filled
 * in.
 */
#include "rules/Aims.h"

#include "rules/Tables.h"

namespace {

// The whole week has tables of its own, without a day.
template <class OfDay, class OfWeek>
std::vector<OfDay> both(const std::vector<OfWeek>& week, const std::vector<OfDay>& days) {
  std::vector<OfDay> all;
  for (const OfWeek& row : week) all.push_back({row});
  all.insert(all.end(), days.begin(), days.end());
  return all;
}

}  // namespace

const std::vector<WeekAim>& weekAims() {
  return ofTables([] {
    return both(tableRows<SevenDayDetailPrizeConfig>("Activity/SevenDayDetailPrize.csv"),
                tableRows<WeekAim>("Activity/DayAims.csv"));
  });
}

const std::vector<WeekPrize>& weekPrizes() {
  return ofTables([] {
    return both(tableRows<SevenDayPrizeConfig>("Activity/SevenDayPrize.csv"),
                tableRows<WeekPrize>("Activity/DayAimPrizes.csv"));
  });
}
