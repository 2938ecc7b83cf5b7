#pragma once

#include "game/net/NationWar.h"
#include "realm/Realm.h"

namespace realm {

// The siege of the champions, one every evening. It goes on by itself, also while nobody looks: rivals of all servers
// storm the castle and defend it. Whoever looks at it lets it come up to now first.
class Siege {
 public:
  static constexpr auto NAME = "siege";

  struct Wall {
    SiegeWall is;  // its counts are worked out for whoever asks
    int64_t attackTime = 0;
    std::vector<WarQueue> holders;
    FIELDS(is, attackTime, holders)

    WarQueue* queueOf(int64_t hero) { return findBy(holders, &WarQueue::id, hero); }
  };
  struct March {
    int32_t x = 1, y = 1;
    int64_t arrives = 0;
    WarQueue queue;
    FIELDS(x, y, arrives, queue)
  };
  struct Fighter {
    WarScore score;
    int32_t server = 0;
    FIELDS(score, server)
  };

  void live(Realm& realm);
  SiegeStage stage(const Realm& realm) const;
  int64_t endTime() const;

  SiegeSide sideOf(const WarQueue& queue) const { return queue.serverId == defender ? SIDE_DEFENCE : SIDE_ATTACK; }
  const Wall* at(int x, int y) const;
  Wall* at(int x, int y) { return const_cast<Wall*>(std::as_const(*this).at(x, y)); }
  SiegeWall stateOf(const Wall& wall) const;
  std::vector<SiegeWall> walls() const;
  SiegeMarch typeOf(const March& march) const;
  const std::vector<Wall>& allWalls() const { return castle; }
  const std::vector<March>& allMarches() const { return marches; }
  const std::vector<Fighter>& fighters() const { return scores; }  // the best first

  void send(Realm& realm, int x, int y, WarQueue queue);
  bool isBusy(int64_t id) const;  // marching, or on a wall
  bool concerns(int64_t hero) const;
  int hit(Realm& realm, Wall& wall, int64_t hero);               // why not, as the number of a result; 0: it is done
  int32_t holder() const { return heir < 0 ? defender : heir; }  // of the castle
  int32_t defender = 3;                                          // the server that held it when the siege began

 private:
  void begin(int64_t time);
  void end(Realm& realm);
  void arrive(Realm& realm, March march, int64_t now);
  bool isTaken() const;  // enough of its inner walls are ruins
  void storm(Realm& realm, Wall& wall, WarQueue queue, int64_t now);
  void damage(Realm& realm, Wall& wall, const WarQueue& by, int hits);
  void takeTurns(int64_t now);  // the rivals
  void strikeWalls(Realm& realm);
  void sendRival(SiegeSide side, uint32_t chance, int64_t now);
  void score(const WarQueue& queue, int points);
  void tell(Realm& realm, const WarQueue& queue, const SiegeWall& wall, const char* news, int points);

  int64_t start = 0, turn = 0;  // of the siege that comes, runs or ran last; when the rivals act next
  bool over = true;
  int32_t heir = -1;  // the server that has taken it in this siege; -1: none
  std::vector<Wall> castle;
  std::vector<March> marches;
  std::vector<Fighter> scores;

 public:
  FIELDS(defender, start, turn, over, heir, castle, marches, scores)
};

Siege& siege(Realm& realm);  // as it stands now

}  // namespace realm
