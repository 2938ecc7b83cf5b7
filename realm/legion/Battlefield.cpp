#include "realm/legion/Battlefield.h"

#include <algorithm>

#include "realm/fight/Fight.h"
#include "realm/people/Legions.h"

namespace realm {

std::vector<Person> warriorsOf(int legion, size_t most) {
  std::vector<Person> members = membersOf(legions().at(legion));
  members.resize(std::min(members.size(), most));
  return members;
}

int victoriesOf(const Person& person, int64_t war, int64_t seconds) {
  return int(seconds / (60 + (person.roleId * 7 + war) % 90 - person.level / 2));
}

WarScore scoreOf(const Person& person, int points) {
  return {person.roleId, person.roleName, person.body, person.level, points};
}

void sortByScore(std::vector<WarScore>& scores) { std::ranges::stable_sort(scores, std::greater(), &WarScore::score); }

void Battlefield::fill(Session& session, const std::vector<Person>& warriors, bool foes, std::vector<MapPerson>& there,
                       int most) {
  std::erase_if(beaten_, [&](const auto& who) { return who.second <= session.realm.now(); });
  int place = 0;
  for (const Person& person : warriors) {
    if (++place > most) return;
    if (beaten_.contains(person.roleId)) continue;
    there.push_back({.id = person.roleId,
                     .name = person.roleName,
                     .factionName = legionName(person.faction),
                     .art = person.body,
                     .level = person.level,
                     .x = 280 + (place * 137 + (foes ? 70 : 0)) % 720,
                     .y = (foes ? 470 : 900) + place * 61 % 220,
                     .waits = foes});
  }
}

std::optional<BattleRecord> Battlefield::muster(Session& session, const std::vector<Person>& foes, int64_t id,
                                                BattleQueueType queue) const {
  const Person* foe = findBy(foes, &Person::roleId, id);
  if (!foe || beaten_.contains(id)) return {};
  BattleRecord record = musterHero(session, FIGHT_TYPE_LEAGUE, queue);
  if (!record.left.power) {
    session.result(RESULT_NO_LINEUP);
    return {};
  }
  Person person = *foe;
  person.combateForce = std::min(person.combateForce, record.left.power);  // the strongest are busy elsewhere
  musterPerson(record, FIGHT_RIGHT, person);
  return record;
}

void Battlefield::beat(Session& session, int64_t id) { beaten_[id] = session.realm.now() + DEATH; }

}  // namespace realm
