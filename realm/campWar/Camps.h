#pragma once

#include "game/net/CampWar.h"
#include "realm/Realm.h"

namespace realm {

// The war of the camps. Those who live here join it, fight each other and win it also when no hero comes; nobody needs
// to look at it for that.
class Camps {
 public:
  static constexpr auto NAME = "campWar";

  struct Fighter {
    int64_t id = 0;
    std::string name;
    std::string account;  // a hero's, who gets his prize by mail; empty for who lives here
    CampWarSide side = NVWANG;
    int32_t point = 0, kill = 0, winCount = 0, maxKill = 0;
    FIELDS(id, name, account, side, point, kill, winCount, maxKill)

    bool isHero() const { return !account.empty(); }
  };

  void live(Realm& realm);  // up to now
  bool isOn(const Realm& realm) const { return realm.now() < endTime(); }
  int64_t endTime() const;  // of the war that runs, or ran last
  Fighter* find(int64_t id);
  Fighter& join(Fighter fighter);
  CampWarSide smaller() const;                 // the camp that needs people more
  CampWarSide forPlayer() const;               // likewise, but players stand on both sides, so that they meet
  int fight(Fighter& winner, Fighter& loser);  // gives the points that the winner gets
  CampWarCamp camp(CampWarSide side) const;
  CampWarStreak bestStreak() const;

  int64_t start = 0;       // of the war that runs, or ran last
  int32_t skirmishes = 0;  // among those who live here
  bool decided = false;
  std::vector<Fighter> fighters;
  std::vector<CampWarRecord> records;
  int32_t told = 0;               // records in all
  std::vector<CampWarPast> wars;  // the latest first
  FIELDS(start, skirmishes, decided, fighters, records, told, wars)

 private:
  void goBack(int64_t now);
  void begin(int64_t time);
  void skirmish(Realm& realm);
  void decide(Realm& realm);
  std::vector<const Fighter*> best(CampWarSide side) const;
};

inline constexpr int CAMP_DEFEAT = 3;  // points for whoever has lost a fight

}  // namespace realm
