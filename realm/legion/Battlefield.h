#pragma once

#include <optional>
#include <set>

#include "game/net/LegionWar.h"
#include "game/net/Map.h"
#include "realm/people/People.h"
#include "rules/BattleQueueType.h"
#include "rules/battle/Record.h"

namespace realm {

// Who fights for a legion in its wars, heroes aside: whoever is there, the strongest first.
std::vector<Person> residentWarriors(Realm& realm, int legion, size_t most);
// How many battles a resident wins in that time, by his form in that war.
int victoriesOf(const Person& person, int64_t war, int64_t seconds);
WarScore scoreOf(const Person& person, int points);
void sortByScore(std::vector<WarScore>& scores);  // the best first
// Both lists the best first. At a tie the side with the better fighters gets one more point: the draw decides no war.
bool hasBetter(const std::vector<WarScore>& one, const std::vector<WarScore>& other);

// What the warriors of a legion had earned when a battle ended. Others may fight on the next day, so it is kept.
struct LegionScores {
  int32_t legion = 0;
  std::vector<WarScore> scores;
  FIELDS(legion, scores)
};

// The map where two sides meet. Whoever has fallen there lies down for a while, and nobody finds him.
class Battlefield {
 public:
  static constexpr int64_t DEATH = 60;  // seconds

  struct Side {
    std::vector<Person> warriors;   // who live here
    std::vector<Session*> players;  // who are there
    size_t heroes = 0;              // who have come to fight them
    Session* player(int64_t id) const;
    // One hero at a time fights each of those who live here, and in a crowd several do: nobody waits for a foe in vain.
    bool isFull(const std::multiset<int64_t>& fought, int64_t warrior) const;
  };
  // Of all who live here the first `most` come, and more of them while fewer stand than there are heroes to fight them.
  std::vector<Person> comersOf(const Realm& realm, std::vector<Person> all, size_t most, size_t heroes) const;
  void show(Session& session, const Side& side, bool foes, std::vector<MapPerson>& there) const;
  // The hero walks up to one of them. Nothing: he cannot fight that one now, and is told why.
  std::optional<BattleRecord> muster(Session& session, const Side& foes, int64_t id, BattleQueueType queue) const;

  int64_t restsUntil(int64_t id) const;  // 0: he stands
  void fall(const Realm& realm, int64_t id, int64_t seconds = DEATH);
  // One of so many heroes has beaten this fighter, who lies down if he lives here. Another player does so at the end of
  // his own battle, and may have got up again since.
  void beat(const Realm& realm, int64_t id, size_t heroes);
  void rise(int64_t id);
  void correct(int64_t now);  // as Corrected does

 private:
  struct Fallen {
    int64_t id = 0, until = 0;
    FIELDS(id, until)
  };
  std::vector<Fallen> fallen;

 public:
  FIELDS(fallen)
};

}  // namespace realm
