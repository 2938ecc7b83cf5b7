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

const Beat PLAYS(+[](Session& session) {
  if (session.realm.knowsTime()) session.part<LastPlayed>().day = session.realm.today();
});

}  // namespace

bool isGone(Realm& realm, int64_t player, int days) {
  if (isResident(player) || isStranger(player)) return false;
  const std::string account = accountOf(realm, player);
  if (account.empty()) return true;
  if (!realm.knowsTime()) return false;
  int64_t& last = realm.account(account).part<LastPlayed>().day;
  const int64_t today = realm.today();
  last = last ? std::min(last, today) : today;  // the clock may have been ahead
  return last + days <= today && !sessionOf(realm, account);
}

}  // namespace realm
