#include "realm/fight/FairMatch.h"

#include <algorithm>

#include "realm/people/People.h"

namespace realm {

// They have formations, and pets that are equally strong: so they take a little less, and a player wins two of three
// battles. Further reserves and combined skills are an advantage, but decide nothing by themselves.
FairMatch fairMatch(const BattleRecord& record) {
  constexpr int SHARE = 90, FOR_EACH = 4;  // per cent
  int standing = 0, reserves = 0;
  for (const BattleFighter& fighter : record.fighters)
    if (fighter.side == FIGHT_LEFT && fighter.pos <= int(PET_COUNT)) ++(fighter.pos ? standing : reserves);
  const int pets = std::min(standing + reserves, int(PET_COUNT));
  int more = standing + reserves - pets;
  for (const BattleLeader::Assist& assist : record.left.assists) more += assist.uses;
  return {pets, record.left.power / std::max(standing, 1) * (SHARE + FOR_EACH * more) / 100};
}

void opposeFairly(BattleRecord& record, const Person& person) {
  const FairMatch fair = fairMatch(record);
  Person opponent = person;
  std::erase(opponent.lineup, 0);
  opponent.lineup.resize(std::min(opponent.lineup.size(), size_t(fair.pets)));
  const int own = person.combateForce / std::max(int(opponent.lineup.size()), 1);
  musterPerson(record, FIGHT_RIGHT, opponent, person.level, std::min(own, fair.force));
}

void opposeAsEquals(BattleRecord& record, const BattleRecord& other) {
  oppose(record, other);
  const int64_t weaker = std::min(record.left.power, record.right.power);
  for (BattleFighter& fighter : record.fighters) {
    const int64_t own = (fighter.side == FIGHT_LEFT ? record.left : record.right).power;
    for (int32_t* power : {&fighter.attack, &fighter.defence, &fighter.health})
      if (weaker > 0) *power = int32_t((*power * weaker + own - 1) / own);
  }
}

}  // namespace realm
