#include "realm/aims/Deeds.h"

#include <algorithm>
#include <iterator>

#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

struct Done {
  static constexpr auto NAME = "deeds";
  int64_t day = 0;
  engine::Value ever = engine::Value::record({}), today = engine::Value::record({});
  FIELDS(day, ever, today)
};

Done& doneBy(Session& session) {
  Done& done = session.part<Done>();
  if (session.realm.isNewDay(done.day)) done.today = engine::Value::record({});
  return done;
}

}  // namespace

void tell(Session& session, Deed deed, int times) {
  Done& done = doneBy(session);
  for (engine::Value* counts : {&done.ever, &done.today}) {
    engine::Value& count = counts->names()[DEEDS[size_t(deed)]];
    count = count.whole() + times;
  }
}

int amountOf(Session& session, const std::string& deed, bool today) {
  if (deed == "level") return session.part<Hero>().level;
  if (deed == "stages") return int(session.part<Lineups>().passed.size());
  if (deed == "pets") return int(session.part<Company>().pets.size());
  if (std::ranges::find(DEEDS, deed) == std::end(DEEDS)) throw std::runtime_error("nobody counts " + deed);
  const Done& done = doneBy(session);
  return int((today ? done.today : done.ever)[deed].whole());
}

}  // namespace realm
