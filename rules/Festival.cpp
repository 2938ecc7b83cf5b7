/*
 * Works out from a table and the player's clock whether a festival is held, and picks the finds,
 * recipes, ladies, questions and rewards of festivals out of further tables.
 */
#include "rules/Festival.h"

#include <chrono>

#include "rules/Tables.h"

namespace {

struct FestivalRow {
  std::string key;
  int month = 1, day = 1, days = 0;  // begins on that day of each year
  FIELDS(key, month, day, days)
};
struct RecipeRow {
  std::string festival;
  std::vector<Prize> get, need;
  FIELDS(festival, get, need)
};

struct BeautifulLady {
  int Id = 0, entryId = 0;
  FIELDS(Id, entryId)
};

constexpr int64_t DAY = 86400;

}  // namespace

std::optional<FestivalTime> festivalAt(std::string_view key, int64_t now, int64_t zone) {
  using namespace std::chrono;
  // The zone is added before the division, so that the day changes at the player's midnight and
  // not at the world's.
  const sys_days today{days((now + zone) / DAY)};
  const year thisYear = year_month_day(today).year();
  for (const FestivalRow& row : tableRows<FestivalRow>("Activity/festivals.csv")) {
    if (row.key != key) continue;
    // With 5 days from 30 December, 2 January lies before this year's beginning, and last year's
    // is the one that matches.
    for (const year held : {thisYear, thisYear - years(1)}) {  // one may last into the next year
      const sys_days first = held / row.month / row.day;
      if (today < first || today >= first + days(row.days)) continue;
      // From the player's midnight back to the world's time, hence minus the zone that was added
      // above.
      const int64_t begin = first.time_since_epoch().count() * DAY - zone;
      return FestivalTime{begin, begin + row.days * DAY, int(held)};
    }
  }
  return {};
}

const std::vector<FestivalFind>& festivalFinds() { return tableRows<FestivalFind>("Activity/festivalFinds.csv"); }

std::vector<FestivalRecipe> festivalRecipes(std::string_view key) {
  std::vector<FestivalRecipe> recipes;
  // A recipe makes one thing: the first of get. A matching row without any makes at(0) throw.
  for (const RecipeRow& row : tableRows<RecipeRow>("Activity/festivalRecipes.csv"))
    if (row.festival == key) recipes.push_back({row.get.at(0), row.need});
  return recipes;
}

std::array<int, 4> festivalLadies(std::array<int, 4> usual) {
  // Ids 1 to 4 name a place from the left; rows with other Ids are passed over, and of several for
  // one place the last wins.
  for (const BeautifulLady& row : tableRows<BeautifulLady>("Activity/BeautifulLady.csv"))
    if (row.Id >= 1 && size_t(row.Id) <= usual.size()) usual[size_t(row.Id - 1)] = row.entryId;
  return usual;
}

const std::vector<SinglesDayReward>& singlesDayRewards() {
  return tableRows<SinglesDayReward>("Activity/singlesDayRewards.csv");
}

const SingleDayQuestion* singleDayQuestion(int lady, int index) {
  for (const SingleDayQuestion& row : tableRows<SingleDayQuestion>("Activity/SingleDayQuestion.csv"))
    if (row.entry == lady && row.index == index) return &row;
  return nullptr;
}
