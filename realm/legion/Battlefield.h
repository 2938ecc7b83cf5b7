#pragma once

#include <optional>

#include "game/net/LegionWar.h"
#include "game/net/Map.h"
#include "realm/people/People.h"
#include "rules/BattleQueueType.h"
#include "rules/battle/Record.h"

namespace realm {

// Who fights for a legion in its wars, heroes aside: the strongest first.
std::vector<Person> warriorsOf(int legion, size_t most);
// How often one of them wins in that time: some are quicker than others, and each war is another one.
int victoriesOf(const Person& person, int64_t war, int64_t seconds);
WarScore scoreOf(const Person& person, int points);
void sortByScore(std::vector<WarScore>& scores);  // the best first

// The map where two sides meet, as one hero finds it.
class Battlefield {
 public:
  static constexpr int64_t DEATH = 60;  // seconds

  void fill(Session& session, const std::vector<Person>& warriors, bool foes, std::vector<MapPerson>& there,
            int most = 6);
  // The hero walks up to one of them. Nothing: there is nobody to fight, or he has no pets.
  std::optional<BattleRecord> muster(Session& session, const std::vector<Person>& foes, int64_t id,
                                     BattleQueueType queue) const;
  void beat(Session& session, int64_t id);  // he lies down for a while
  bool hasBeaten() const { return !beaten_.empty(); }

 private:
  std::map<int64_t, int64_t> beaten_;  // and when they are back
};

}  // namespace realm
