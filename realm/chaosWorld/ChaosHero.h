#pragma once

#include "game/net/ChaosWorld.h"
#include "game/net/Fight.h"
#include "realm/chaosWorld/ChaosRooms.h"

namespace realm {

// What the world of chaos knows of a hero.
struct ChaosHero {
  static constexpr auto NAME = "chaosHero";
  struct Killer {
    int64_t id = 0, time = 0;
    int32_t area = 0, room = 0;  // where he has robbed the hero. A stranger can be found there again
    FIELDS(id, time, area, room)
  };
  int32_t area = 0, kind = ROBBER_MATERIAL, room = 1, kills = 0;  // area 0: he is elsewhere
  int64_t until = 0;                                              // when the gate closes behind him
  int64_t guiltUntil = 0, wrathUntil = 0, potionUntil = 0;
  int32_t potion = 1;  // it multiplies his gains by this
  std::vector<RobberBuff> buffs;
  std::vector<RobberCooldown> tools;
  std::vector<Killer> killers;  // the latest first
  int64_t foe = 0;              // whom he fights, or has fought last
  bool attacks = false;         // he has begun that fight
  int64_t awaySince = 0;        // he fights on without his player
  bool wasSpared = false;       // he has had his hour without other players
  FIELDS(area, kind, room, kills, until, guiltUntil, wrathUntil, potionUntil, potion, buffs, tools, killers, foe,
         attacks, awaySince, wasSpared)

  bool isInRoomOf(const ChaosHero& other) const { return area == other.area && room == other.room; }
  bool has(std::string_view buff, int64_t now) const;
  void give(const std::string& buff, int64_t seconds, int64_t now);  // more of it, when it runs already
  void end(std::string_view buff);
  int guilt(int64_t now) const;  // a bit of opStatusType; 0: he is innocent
};

inline constexpr int LONGEST_BANISHMENT = 30;  // minutes

int peopleAround(Session& session);   // in the hero's room, himself included
ChaosRoom& roomOf(Session& session);  // that the hero is in, with all who wait there for his revenge
// How many times as much the hero wins at that moment, by his potion and by the double hour.
int gainOf(Session& session, int64_t time);
void tellChaos(Session& session);
void leaveChaos(Session& session);
bool isTired(Session& session, int64_t time);                                    // too much so for a fight
void fightAlone(Session& session, int64_t time, FightResult::CommonList& list);  // a robber, if he had stamina then
void comeBack(Session& session);                                                 // what he has won meanwhile is his
void banish(Session& session, int minutes);                                      // nobody lets him in so long

}  // namespace realm
