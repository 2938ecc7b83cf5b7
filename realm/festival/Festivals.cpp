// What all festivals have in common: their days, and what players find while one is held.

#include "realm/festival/Festivals.h"

#include <algorithm>

#include "realm/aims/Deeds.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// Tells players of the festivals being held and gives them what their deeds bring meanwhile. A
// welcome tells everything; each beat tells it again after midnight or a long gap, and hands out
// new finds. takeFinds compares what today's deeds are worth with what is noted here as already
// had, so that repeated calls give only the difference. Festivals register themselves in one
// shared map, where tellFestival looks them up by key.
struct Found {  // today
  static constexpr auto NAME = "festivalFinds";
  int64_t day = 0;
  std::vector<Prize> items;
  FIELDS(day, items)
};

void find(Session& session) {
  const std::vector<Prize> found = takeFinds(session);
  if (found.empty()) return;
  // takeFinds has already noted these as had, so they must be given on either path or they are
  // lost.
  if (isFighting(session))
    awardAfterFight(session, found);
  else
    award(session, found);
}

struct Told {
  explicit Told(Session& session) : beat(session.realm.seconds()) {}
  int64_t day = 0, beat;
};
void tellAll(Session& session) {
  session.kept<Told>().day = session.realm.today();
  for (const auto& [key, tell] : RegisterFestival::all()) tellFestival(session, key);
}
const Welcome GREET(&tellAll);

// Between two messages the client counts the time that its player is online by itself.
const Beat LIVE(+[](Session& session) {
  Told& told = session.kept<Told>();
  const int64_t now = session.realm.seconds();
  const bool hasSlept = now - std::exchange(told.beat, now) > LATEST_BEAT;
  if (told.day != session.realm.today() || hasSlept) tellAll(session);
  find(session);
});

}  // namespace

// Summer time may begin or end while a festival is held.
std::optional<FestivalTime> festivalNow(const Realm& realm, std::string_view key) {
  const int64_t zone = realm.localTime().tm_gmtoff;
  auto time = festivalAt(key, realm.now(), zone);
  // The offset is today's, which may differ from the one at the begin or the end. Adding it yields
  // the local day number, from which the midnight of that day is found anew.
  if (time) time->begin = midnightOf((time->begin + zone) / DAY), time->end = midnightOf((time->end + zone) / DAY);
  return time;
}

std::vector<Prize> takeFinds(Session& session) {
  std::map<int, int> earned;
  // Only whole steps count, up to the limit of the row: with `every` 10, `count` 2 and `most` 6,
  // 25 deeds earn 4 and 45 earn 6. Rows for the same item add up.
  for (const FestivalFind& row : festivalFinds())
    if (festivalNow(session.realm, row.festival))
      earned[row.item] += std::min(amountOf(session, row.deed, true) / row.every * row.count, row.most);
  if (earned.empty()) return {};
  std::vector<Prize> finds;
  Found& found = session.todays<Found>();
  for (const auto& [item, count] : earned) {
    Prize* had = findBy(found.items, &Prize::entry, item);
    if (!had) had = &found.items.emplace_back(Prize{item, 0});
    // `had->count` never falls here: with 4 had and 6 earned, 2 are new. If a festival then ends
    // and only 3 still count, the 6 stays and nothing is given.
    if (const int more = count - std::exchange(had->count, std::max(count, had->count)); more > 0)
      finds.push_back({item, more});
  }
  return finds;
}

std::optional<FestivalTime> celebrate(Session& session, std::string_view key) {
  const auto time = festivalNow(session.realm, key);
  if (!time) session.result(RESULT_FESTIVAL_OVER);
  return time;
}

std::map<std::string, RegisterFestival::Tell>& RegisterFestival::all() {
  // Made on first use, since festivals register themselves during static initialisation, in no set
  // order across files.
  static std::map<std::string, Tell> festivals;
  return festivals;
}

void tellFestival(Session& session, const std::string& key) {
  if (const auto time = festivalNow(session.realm, key)) RegisterFestival::all().at(key)(session, *time);
}

bool makeRecipe(Session& session, std::string_view festival, int number, const Why& why) {
  const auto recipes = festivalRecipes(festival);
  if (number < 1 || size_t(number) > recipes.size() || !celebrate(session, festival)) return false;
  const FestivalRecipe& recipe = recipes[size_t(number - 1)];
  if (!pay(session, {.materials = recipe.need}, why)) return false;
  award(session, {recipe.get}, why);
  return true;
}

}  // namespace realm
