#include "realm/role/FirstDay.h"

#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/role/Hero.h"
#include "realm/welfare/Welfare.h"

namespace realm {
namespace {

// The first day used to be worked out anew whenever the clocks were changed. The login days, which began anew on the
// days 0 and 14 of every 24, tell what came of that last.
int64_t asCountedBefore(const Realm& realm, Account& account) {
  const int64_t run = loginRunOf(account), day = (account.part<Hero>().createTime + realm.localTime().tm_gmtoff) / DAY;
  for (const int64_t each : {day, day - 1, day + 1})
    if (const int64_t age = (run - each) % 24; run && (age == 0 || age == 14)) return each;
  return day;
}

const Corrected BEGUN(+[](FirstDay& first, int64_t now) { noLaterDay(first.day, dayAt(now)); });

}  // namespace

int64_t firstDayOf(const Realm& realm, Account& account) {
  int64_t& day = account.part<FirstDay>().day;
  if (!day) day = asCountedBefore(realm, account);
  return day;
}

}  // namespace realm
