#include "realm/people/Absence.h"

#include <algorithm>

#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"

namespace realm {
namespace {

struct LastPlayed {
  static constexpr auto NAME = "lastPlayed";
  int64_t day = 0;  // 0: nobody has asked since days are kept
  FIELDS(day)
};

// A clock that shows a time before all of this was written is wrong itself: nothing is noted by it.
bool isClockRight(const Realm& realm) {
  constexpr int64_t WRITTEN = 1'672'531'200;  // January 2023
  return realm.now() >= WRITTEN;
}

const Beat PLAYS(+[](Session& session) {
  if (isClockRight(session.realm)) session.part<LastPlayed>().day = session.realm.today();
});

}  // namespace

bool isGone(Realm& realm, int64_t player, int days) {
  if (isResident(player) || isStranger(player) || !isClockRight(realm)) return false;
  const std::string account = accountOf(realm, player);
  if (account.empty()) return true;
  int64_t& last = realm.account(account).part<LastPlayed>().day;
  const int64_t today = realm.today();
  last = last ? std::min(last, today) : today;  // the clock may have been ahead
  return last + days <= today && !sessionOf(realm, account);
}

}  // namespace realm
