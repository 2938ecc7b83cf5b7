#pragma once

#include "game/net/NationMap.h"
#include "realm/people/People.h"

namespace realm {

// Who holds a point.
struct NationHolder {
  int64_t id = 0;     // 0: nobody
  int64_t since = 0;  // the time
  int32_t faction = 0, server = 0;
};

// The map of the nation war. Most of its points change hands among rivals (`Rivals.h`), which follows from the clock.
// Whatever heroes have a part in is kept here, and goes on by itself; whoever looks at it lets it come up to now first.
class NationWorld {
 public:
  static constexpr auto NAME = "nationWorld";

  struct Hold {  // a point where heroes have fought
    WarPoint point;
    int64_t id = 0, since = 0, fetched = 0;  // who holds it; since when; when he has last fetched what it makes
    int64_t strong = 0;                      // when its stronghold is done, or was; 0: there is none
    int64_t next = 0;                        // when others attack it; without heroes it is forgotten then
    std::vector<WarQueue> queues;            // who defend it
    FIELDS(point, id, since, fetched, strong, next, queues)

    WarQueue* queueOf(int64_t hero) { return findBy(queues, &WarQueue::id, hero); }
    bool isGuardedBy(int64_t hero) const { return findBy(queues, &WarQueue::id, hero) != nullptr; }
    int64_t strongPointInfo(int64_t now) const { return infoOf(strong, now); }
    size_t places(int64_t now) const {
      const bool built = strongPointInfo(now) == G2C_GUOZHAN_POINT::BUILT;
      return size_t(built ? NationMapRules::strongDefenders : NationMapRules::defenders);
    }
    // Whoever helps leaves a place free for the point's own holder.
    size_t placesOfHelpers(int64_t now) const { return places(now) - !isGuardedBy(id); }
    bool hasRoomFor(int64_t hero, int64_t now) const {
      return !isGuardedBy(hero) && queues.size() < (hero == id ? places(now) : placesOfHelpers(now));
    }
  };
  struct March {
    int64_t uid = 0, startTime = 0, endTime = 0;
    NationMarchType type = MARCH_ATTACK;
    WarPoint start, aim;
    std::vector<WarQueue> queues;  // its leader's first
    bool gathers = false;          // it has not set out yet
    bool stays = true, plunders = false;
    bool isWarned = false;  // else it has set out while guards were no stronger than visitors
    FIELDS(uid, startTime, endTime, type, start, aim, queues, gathers, stays, plunders, isWarned)
  };

  static int64_t infoOf(int64_t strong, int64_t now) {
    return !strong ? G2C_GUOZHAN_POINT::NO_STRONGHOLD : strong <= now ? G2C_GUOZHAN_POINT::BUILT : strong;
  }
  void live(Realm& realm);
  void correct(int64_t now);                     // after a clock that was ahead
  static bool isHero(Realm& realm, int64_t id);  // of an account

  // --- the points
  NationHolder holderOf(Realm& realm, const WarPoint& point) const;
  std::vector<WarQueue> defendersOf(Realm& realm, const WarPoint& point) const;
  bool mayHelp(Realm& realm, int64_t hero, const WarPoint& point) const;  // to defend it
  int storedAt(Realm& realm, const WarPoint& point) const;                // that nobody has fetched
  int64_t strongAt(Realm& realm, const WarPoint& point) const;   // as Hold::strong; rivals build on the best land
  bool isGuarded(Realm& realm, const WarPoint& point) const;     // by a stronghold beside it, of the same holder
  bool isRich(Realm& realm, const WarPoint& point) const;        // its holder is of the king's legion
  int64_t peaceEnds(Realm& realm, const WarPoint& point) const;  // somebody has taken it not long before
  bool isAtPeace(Realm& realm, const WarPoint& point) const;
  int64_t kingOf(Realm& realm, int server) const;  // who holds the palace there; 0: nobody
  static int shareOf(const WarPoint& point);       // that the city gives for it each midnight
  Hold* holdAt(const WarPoint& point) { return findBy(holds, &Hold::point, point); }
  const std::vector<Hold>& all() const { return holds; }
  std::vector<int32_t> petsOut(int64_t hero) const;
  int pointsOf(Realm& realm, int64_t hero) const;                  // with those that he is about to attack
  std::vector<std::pair<int64_t, int>> ranks(Realm& realm) const;  // who holds the most of the world, and how much

  // --- what heroes order
  void set(Realm& realm, March march);  // it sets out, or begins to gather
  March* marchOf(int64_t uid) { return findBy(marches, &March::uid, uid); }
  const std::vector<March>& allMarches() const { return marches; }
  void turnBack(Realm& realm, March& march);
  void recall(Realm& realm, Hold& hold, int64_t hero);
  void leaveLegion(Realm& realm, int64_t hero, int legion);  // he and his old mates defend each other's land no more
  void fitIn(Realm& realm, const WarPoint& point);           // whoever has no place there any more comes home
  std::vector<March> massAttacks(Realm& realm) const;        // that gather now: those of heroes, and of others here

 private:
  static std::vector<WarQueue> garrisonAt(const WarPoint& point, const NationHolder& holder, int level, int64_t time);
  std::vector<WarQueue> defendersOf(Realm& realm, const WarPoint& point, int guards) const;
  int64_t nextEvent() const;
  void settle(Realm& realm, int64_t now);
  void arrive(Realm& realm, March march, int64_t now);
  void reinforce(Realm& realm, const WarPoint& point, WarQueue brought, int64_t now);
  void attack(Realm& realm, March& march, int64_t now);
  void station(Realm& realm, March& march, int64_t now);
  void tell(Realm& realm, const WarQueue& queue, int result, const WarPoint& at, int points = 0) const;
  void fight(Realm& realm, March& march, int64_t now);
  void moveIn(Realm& realm, const March& march, std::vector<WarQueue> winners, int64_t now);
  void raid(Realm& realm, const WarPoint& point, int64_t now);
  void take(Realm& realm, const WarPoint& point, const WarQueue& holder, std::vector<WarQueue> queues, int64_t now);
  void sendHome(Realm& realm, const WarPoint& from, WarQueue queue, int64_t now);
  void turnAway(Realm& realm, const WarPoint& from, WarQueue queue, int64_t now);  // there is no room for it
  void joinGathering(Realm& realm, March& march, int64_t now) const;
  void share(Realm& realm);

  std::vector<Hold> holds;
  std::vector<March> marches;
  int64_t lastUid = 0;
  int64_t midnight = 0;      // when the city has last shared what it has
  int64_t settlesUntil = 0;  // while it comes up to now

 public:
  FIELDS(holds, marches, lastUid, midnight)
};

NationWorld& nationWorld(Realm& realm);  // as it stands now

}  // namespace realm
