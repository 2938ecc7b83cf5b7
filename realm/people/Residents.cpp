// Those who live here live on: most of them grow, and each day others stay away.

#include <algorithm>

#include "game/net/Campaign.h"
#include "realm/Days.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "rules/Growth.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// A formation, and with every tenth level a place more for a pet.
void equip(Person& person) {
  constexpr int FORMATION_STEP = 15, FORMATION_TOP = 5, FORMATIONS = 6, PET_STEP = 10, FIRST_PETS = 2;
  person.formationLevel = std::min(person.level / FORMATION_STEP, FORMATION_TOP);
  person.formation = person.formationLevel ? 1 + int(person.roleId % FORMATIONS) : 0;
  const auto pets = std::min(PET_COUNT, size_t(FIRST_PETS + person.level / PET_STEP));
  std::mt19937 dice{uint32_t(person.roleId)};
  for (size_t place = 0; place < pets; ++place)
    while (!person.lineup[place])
      if (const int32_t pet = anyPet(dice).entry; !contains(person.lineup, pet)) person.lineup[place] = pet;
}

// One of three stays as he is: teachers want pupils. The others come half way to the highest level in one month or two.
void grow(Person& person, int64_t days) {
  constexpr int64_t KINDS = 3, HALF_WAY = 30;
  const int64_t slowness = person.roleId % KINDS * HALF_WAY;
  if (!slowness) return;
  const int level = person.level + int((TOP_LEVEL - person.level) * days / (days + slowness));
  person.combateForce += powerAt(level) - powerAt(person.level);
  person.level = level;
}

class Residents {
 public:
  static constexpr auto NAME = "residents";

  const std::map<int64_t, Person>& all() const { return people_; }

  void liveOn(const Realm& realm) {
    // Counted from a wrong day they would be old at once.
    if (!realm.knowsTime() || !realm.isNewDay(day_)) return;
    if (!first || first > day_) first = day_;
    change();
  }
  // Gives the day on which they were as they are now. Nothing happens before the first player has come.
  int64_t goTo(int64_t day) {
    const int64_t before = std::exchange(day_, day_ ? day : 0);
    if (day_ != before) change();
    return before;
  }

  int64_t days() const { return std::max<int64_t>(day_ - first, 0); }

 private:
  void change() {
    constexpr int64_t OTHERS_AWAY = 7;  // each day, the next ones
    const auto& before = residentsAtFirst();
    auto place = size_t(days() * OTHERS_AWAY);
    for (auto& [id, person] : people_) {
      person = before.at(id);
      person.isOnline = std::next(before.begin(), long(place++ % before.size()))->second.isOnline;
      grow(person, days());
      equip(person);
    }
  }

  int64_t first = 0;  // the day on which the first player came
  int64_t day_ = 0;   // on which they are like this
  std::map<int64_t, Person> people_ = residentsAtFirst();

 public:
  FIELDS(first)
};

Residents& residentsNow(Realm& realm) { return realm.common().part<Residents>(); }

const Beat LIVE(+[](Session& session) { liveOn(session.realm); });

}  // namespace

const std::map<int64_t, Person>& residentsAtFirst() {
  static const auto cast = [] {
    std::map<int64_t, Person> cast;
    for (Person person : tableRows<Person>("People/cast.csv")) {
      person.factionName = legionName(person.faction);
      equip(person);
      cast[person.roleId] = std::move(person);
    }
    return cast;
  }();
  return cast;
}

const std::map<int64_t, Person>& residents(Realm& realm) { return residentsNow(realm).all(); }

const Person& anyResident(Realm& realm, size_t lot) {
  const auto& people = residents(realm);
  return std::next(people.begin(), long(lot % people.size()))->second;
}

void liveOn(Realm& realm) { residentsNow(realm).liveOn(realm); }

void growUp(Realm& realm, Person& person) { grow(person, residentsNow(realm).days()); }

PeopleThen::PeopleThen(Realm& realm, int64_t time) : realm_(realm), today_(residentsNow(realm).goTo(dayAt(time))) {}
PeopleThen::~PeopleThen() { residentsNow(realm_).goTo(today_); }

}  // namespace realm
