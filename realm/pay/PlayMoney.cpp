#include "realm/pay/PlayMoney.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "game/net/Pay.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

constexpr int64_t DOLLAR = 100;  // in cents

struct PlayMoney {
  static constexpr auto NAME = "playMoney";
  int64_t cents = 0, day = 0;  // the last one that has brought some
  FIELDS(cents, day)
};

int64_t aDay(const Session& session) { return int64_t(session.realm.playMoney) * DOLLAR; }

int64_t& centsOf(Session& session) {
  PlayMoney& own = session.part<PlayMoney>();
  const int64_t before = own.day, more = aDay(session);
  if (!more)
    own.day = 0;  // a host who gives some again begins anew
  else if (session.realm.knowsTime() && session.realm.isNewDay(own.day))
    own.cents += more * (before ? std::min(own.day - before, MIDNIGHTS_PAID) : 1);
  return own.cents;
}

int64_t inCents(const char* price) {
  std::string digits = price;
  std::erase(digits, '.');
  return engine::readWhole<int64_t>(digits).value();
}
std::string inDollars(int64_t cents) { return engine::format("%d.%02d", cents / DOLLAR, cents % DOLLAR); }

// Notes what is left in the hero's record, where the screens read it. True when that has changed.
bool noteWhatIsLeft(Session& session) {
  const int64_t cents = centsOf(session);
  auto& records = session.part<Hero>().saveRecord.names();
  return aDay(session) ? becomes(records[PLAY_MONEY], inDollars(cents)) : records.erase(PLAY_MONEY) > 0;
}

void tellNews(Session& session) {
  if (noteWhatIsLeft(session)) sendHero(session);
}
const Welcome GREET(&tellNews);
const Beat NEWS(&tellNews);

}  // namespace

bool canAfford(Session& session, const char* price) {
  const int64_t cents = centsOf(session), lacking = inCents(price) - cents, more = aDay(session);
  if (!more || lacking <= 0) return true;
  session.result(RESULT_SAVE_UP, {inDollars(cents), std::to_string((lacking + more - 1) / more)});
  return false;
}

void spend(Session& session, const char* price) {
  if (!aDay(session)) return;
  centsOf(session) -= inCents(price);
  noteWhatIsLeft(session);
}

}  // namespace realm
