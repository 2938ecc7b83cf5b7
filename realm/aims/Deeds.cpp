/*
 * Keeps count of how often a player has done certain things, in three records: ever, today and the
 * day he played before that. `tell` adds to the counts, `amountOf` and `amountOn` read them. These
 * three go through `doneBy` first, which moves the records on when a new day has begun, so stale
 * counts are not taken for today's. Names that stand for something the hero has, such as his
 * level, are answered from his present state, whatever day is asked for.
 */
#include "realm/aims/Deeds.h"

#include <algorithm>
#include <array>
#include <iterator>

#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

struct Done {
  static constexpr auto NAME = "deeds";
  int64_t day = 0, dayBefore = 0;  // the last two on which he has played
  engine::Value ever = engine::Value::record({}), today = engine::Value::record({}), before = engine::Value::record({});
  FIELDS(day, ever, today, dayBefore, before)
};

// A zero marks an empty place, so {7, 0, 9} gives 2.
int placed(const std::vector<int32_t>& pets) { return int(pets.size() - size_t(std::ranges::count(pets, 0))); }
int starsOf(const Company& company) {
  int stars = 0;
  for (const PetRecord& pet : company.pets) stars += pet.star;
  return stars;
}

// The level that `MANY` orange pets have reached.
int levelOfOrange(const Company& company) {
  constexpr int ORANGE = 5;
  constexpr size_t MANY = 3;
  std::vector<int> levels;
  for (const PetRecord& pet : company.pets)
    if (pet.quality == ORANGE) levels.push_back(pet.level);
  // With the highest first, the entry at `MANY - 1` is a level that at least that many have
  // reached: 40, 25, 30 and 10 become 40, 30, 25, 10 and give 25. Fewer than three orange pets
  // give 0.
  std::ranges::sort(levels, std::greater());
  return levels.size() < MANY ? 0 : levels[MANY - 1];
}

Done& doneBy(Session& session) {
  Done& done = session.part<Done>();
  // Copied before `isNewDay` gets hold of `done.day`, because nothing else here moves that field
  // on. If he played on day 10 and returns on day 13, `dayBefore` becomes 10 and `before` holds
  // the counts of day 10; the days between leave no trace.
  const int64_t last = done.day;
  if (!session.realm.isNewDay(done.day)) return done;
  done.dayBefore = last;
  done.before = std::exchange(done.today, engine::Value::record({}));
  return done;
}

// What the hero has, or how often the deed stands in these counts.
int amountIn(Session& session, const std::string& deed, const engine::Value& counts) {
  if (deed == "level") return session.part<Hero>().level;
  if (deed == "stages") return int(session.part<Lineups>().passed.size());
  if (deed == "pets") return int(session.part<Company>().pets.size());
  Lineups::Mode& campaign = session.part<Lineups>().of(BattleQueueType::Campaign);
  if (deed == "lineup") return placed(campaign.pets);
  if (deed == "reserves") return placed(campaign.reserves);
  if (deed == "combined") return int(campaign.skills.size());
  if (deed == "gear")
    return int(std::ranges::count(session.part<Bag>().all(), ItemRecord::WORN_BY_PET, &ItemRecord::store));
  if (deed == "stars") return starsOf(session.part<Company>());
  if (deed == "orange") return levelOfOrange(session.part<Company>());
  if (deed == "legion") return session.part<Hero>().faction != 0;
  // A name that is neither a state above nor in `DEEDS` throws, so a misspelt name does not pass
  // for a deed that was never done.
  if (std::ranges::find(DEEDS, deed) == std::end(DEEDS)) throw std::runtime_error("nobody counts " + deed);
  return int(counts[deed].whole());
}

}  // namespace

void tell(Session& session, Deed deed, int times) {
  Done& done = doneBy(session);
  for (engine::Value* counts : {&done.ever, &done.today}) {
    // The enum's value is the index into `DEEDS`, so both lists must keep the same order:
    // `Deed::Trial` is 2 and finds "trial". A deed without a name makes `at` throw.
    engine::Value& count = counts->names()[std::to_array(DEEDS).at(size_t(deed))];
    count = count.whole() + times;
  }
}

int amountOf(Session& session, const std::string& deed, bool today) {
  const Done& done = doneBy(session);
  return amountIn(session, deed, today ? done.today : done.ever);
}

int amountOn(Session& session, const std::string& deed, int64_t day) {
  // Stands in for a day that is neither of the two remembered ones.
  static const engine::Value NONE;
  const Done& done = doneBy(session);
  return amountIn(session, deed, day == done.day ? done.today : day == done.dayBefore ? done.before : NONE);
}

}  // namespace realm
