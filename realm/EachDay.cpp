/*
 * Calls each registered `tell` once at the welcome, then from the beats when the day changes or
 * its hour is crossed.
 */
#include "realm/EachDay.h"

#include <utility>

namespace realm {
namespace {

struct Told {
  explicit Told(Session& session) : day(session.realm.today()), hour(session.realm.localTime().tm_hour) {}
  int64_t day;
  int hour;
};

const Welcome GREET(+[](Session& session) {
  session.kept<Told>() = Told(session);
  for (const EachDay::Entry& each : EachDay::all()) each.tell(session);
});

const Beat GO_ON(+[](Session& session) {
  Told& told = session.kept<Told>();
  const bool isNewDay = session.realm.isNewDay(told.day);
  const int hour = session.realm.localTime().tm_hour, before = std::exchange(told.hour, hour);
  if (!isNewDay && hour == before) return;
  // With `opensAt` 10, a step from 9 to 10 tells and one from 10 to 11 does not; with 0 the two
  // sides never differ, so only a new day tells.
  for (const EachDay::Entry& each : EachDay::all())
    if (isNewDay || (hour < each.opensAt) != (before < each.opensAt)) each.tell(session);
});

}  // namespace

std::vector<EachDay::Entry>& EachDay::all() {
  static std::vector<Entry> entries;
  return entries;
}

}  // namespace realm
