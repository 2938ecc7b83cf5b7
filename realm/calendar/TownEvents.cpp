// What the calendar brings into the town each day: chests from nowhere, thieves with their loot, and a free meal.

#include "realm/Texts.h"
#include "realm/calendar/Calendar.h"
#include "realm/item/Prizes.h"
#include "realm/map/Map.h"
#include "realm/role/Hero.h"
#include "rules/SpecialItems.h"

namespace realm {
namespace {

constexpr int CHEST_ART = 961, THIEF_ART = 3030, COOK_ART = 921;
constexpr int MEAL = 30;  // stamina

struct Spot {
  int x, y;
};
// Places where nobody else stands. No menu lies on a chest there while the hero looks for the next one.
constexpr Spot CHESTS[] = {{110, 440}, {1130, 900}, {330, 1400}, {760, 560}, {1120, 1500}, {160, 1640}};
constexpr Spot THIEVES_RUN[] = {{330, 680},  {560, 760},  {840, 700}, {1080, 1040},
                                {960, 1340}, {700, 1520}, {360, 1280}};
constexpr Spot TABLE{340, 500};
constexpr int THIEVES = 3, STAY = 5;  // the second: seconds for which a thief stands before he runs on

// Whom the hero has met today. Their numbers tell the hour, too.
struct TownFinds {
  static constexpr auto NAME = "townFinds";
  int64_t day = 0;
  std::vector<int64_t> met;
  FIELDS(day, met)
};

struct Visitor {
  MapPerson person;
  Prize gives;
  std::string afterwards;  // the visitor's words for who has had it; without any he goes
};

std::vector<Visitor> visitorsOf(Session& session) {
  const std::tm now = session.realm.localTime();
  const auto& met = session.todays<TownFinds>().met;
  const int coins = 300 + 30 * session.part<Hero>().level;
  std::vector<Visitor> there;
  const auto add = [&](const char* event, int count, auto visitor) {
    const CalendarRow& row = calendarRow(event);
    const int since = row.since(now);
    for (int i = 0; since >= 0 && i < count; ++i) {
      Visitor next = visitor(i, since);
      next.person.id = -(int64_t(row.index) * 100'000 + (secondOf(now) - since) / 60 * 10 + i);
      next.person.waits = !contains(met, next.person.id);
      if (!next.person.waits) next.person.says = next.afterwards;
      if (next.person.waits || !next.person.says.empty()) there.push_back(std::move(next));
    }
  };
  add("BAOXIANG", int(std::size(CHESTS)), [&](int i, int) {
    return Visitor{{.name = realmText("chest"), .art = CHEST_ART, .x = CHESTS[i].x, .y = CHESTS[i].y}, {COINS, coins}};
  });
  add("DAOZEI", THIEVES, [&](int i, int since) {
    const Spot& at = THIEVES_RUN[size_t(since / STAY + i * 2) % std::size(THIEVES_RUN)];
    return Visitor{{.name = realmText("thief"), .art = THIEF_ART + i, .x = at.x, .y = at.y}, {COINS, 2 * coins}};
  });
  add("LINGTILI", 1, [&](int, int) {
    return Visitor{
        {.name = realmText("cook"), .art = COOK_ART, .x = TABLE.x, .y = TABLE.y, .says = realmText("cookInvites")},
        {STAMINA, MEAL},
        realmText("cookHasFed")};
  });
  return there;
}

void fillTown(Session& session, std::vector<MapPerson>& there) {
  for (Visitor& visitor : visitorsOf(session)) there.push_back(std::move(visitor.person));
}

void meet(Session& session, int64_t id) {
  for (const Visitor& visitor : visitorsOf(session)) {
    if (visitor.person.id != id || !visitor.person.waits) continue;
    session.todays<TownFinds>().met.push_back(id);
    award(session, {visitor.gives});
    return renewPeople(session);
  }
}
const MapLife LIFE(MapConfig::TOWN, &fillTown, &meet);

struct Seen {
  explicit Seen(Session&) {}
  bool any = false;
};
const Beat COME_AND_GO(+[](Session& session) {
  const bool any = !visitorsOf(session).empty();
  if ((std::exchange(session.kept<Seen>().any, any) || any) && mapOf(session) == MapConfig::TOWN) lookAround(session);
});

}  // namespace
}  // namespace realm
