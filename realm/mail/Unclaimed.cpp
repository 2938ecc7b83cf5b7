/*
 * Sends by mail what players have earned and not claimed in time. Features register a function
 * that lists a player's earnings; a beat compares the current minute with the last one seen and
 * has them settled, and other code may ask for the same directly. What is due is first gathered
 * from all features, then sorted, then taken and mailed one by one.
 */
#include "realm/mail/Unclaimed.h"

#include <algorithm>
#include <utility>

#include "realm/item/Prizes.h"
#include "realm/mail/Mail.h"

namespace realm {
namespace {

struct Looked {
  explicit Looked(Session&) {}
  int64_t minute = 0;
};
const Beat SETTLE(+[](Session& session) {
  // The division gives whole minutes: 61 and 119 both give 1, so the features need not be asked at
  // every beat.
  if (becomes(session.kept<Looked>().minute, session.realm.now() / 60)) settleUnclaimed(session);
});

}  // namespace

std::vector<RegisterUnclaimed::Tell>& RegisterUnclaimed::all() {
  // Made at the first call, so it exists even when a registration in another source file runs
  // before this one is set up.
  static std::vector<Tell> all;
  return all;
}

void settleUnclaimed(Session& session) {
  std::vector<Earned> due;
  for (const auto& tell : RegisterUnclaimed::all())
    std::ranges::copy_if(tell(session), std::back_inserter(due),
                         [&](const Earned& earned) { return earned.until <= session.realm.now(); });
  // The letters go out in the order in which the claims ended; those that ended together are
  // ordered by name.
  std::ranges::sort(due, {}, [](const Earned& earned) { return std::pair(earned.until, earned.with); });
  for (const Earned& earned : due)
    if (const auto rest = earned.takeRest(); !rest.empty())
      sendMail(session.realm, session.name, MAIL_PRESENTS, {earned.with}, summedUp(rest));
}

}  // namespace realm
