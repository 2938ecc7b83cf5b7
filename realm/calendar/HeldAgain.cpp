/*
 * Keeps contests as they were before they began, and hands them back when the clock turns out to
 * have been ahead. keepBefore() stores a copy in the realm's common part. beforeItsTime() gives it
 * out once the time is known and still lies before the beginning, and drops it, so each copy is
 * used once. Putting the value back into the contest is up to the caller.
 */
#include "realm/calendar/HeldAgain.h"

#include <algorithm>

#include "realm/people/Absence.h"

namespace realm {
namespace {

struct Contests {
  static constexpr auto NAME = "heldAgain";
  struct Kept {
    std::string which;
    int64_t begins = 0, at = 0;  // at: when it was kept, by a clock that may be wrong
    engine::Value before;
    FIELDS(which, begins, at, before)
  };
  std::vector<Kept> kept;  // of each contest the latest last
  FIELDS(kept)
};

std::vector<Contests::Kept>& keptIn(Realm& realm) { return realm.common().part<Contests>().kept; }

}  // namespace

void keepBefore(Realm& realm, std::string_view which, int64_t begins, const void* contest, const FieldType& type) {
  constexpr int64_t NOTICED = 2 * DAY;  // by then a wrong clock has been noticed
  auto& all = keptIn(realm);
  const auto isThis = [&](const Contests::Kept& each) { return each.begins >= begins && each.which == which; };
  // The first copy stays: a later call for the same beginning would store a contest in which
  // something has been decided.
  if (std::ranges::any_of(all, isThis)) return;
  std::erase_if(all, [now = realm.now()](const Contests::Kept& each) {
    return each.begins <= now && std::abs(now - each.at) >= NOTICED;
  });
  all.push_back({std::string(which), begins, realm.now(), toValue(contest, type)});
}

std::optional<engine::Value> beforeItsTime(Realm& realm, std::string_view which) {
  auto& all = keptIn(realm);
  const auto isTooEarly = [&](const Contests::Kept& each) { return each.begins > realm.now() && each.which == which; };
  const auto first = std::ranges::find_if(all, isTooEarly);
  if (first == all.end() || !realm.knowsTime()) return {};
  engine::Value before = std::move(first->before);
  // A contest may have begun too early several times. The oldest copy is the one untouched by the
  // others, so the rest go with it.
  std::erase_if(all, isTooEarly);
  forgetLaterBeginnings(realm);
  return before;
}

}  // namespace realm
