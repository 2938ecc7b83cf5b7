#pragma once

// The mount race: eight ride, with skills that they bring and items that they find on the track.

#include <cstdint>
#include <string>
#include <vector>

#include "launch/framework/Fields.h"

enum HorseStage : int { HORSE_APPLY = 1, HORSE_STAKE, HORSE_RUN };
// The steps of HORSE_RUN: the riders get ready, ride, and ride on behind the winner, or until their time is up.
enum HorseStep : int { HORSE_PREPARE = 1, HORSE_START, HORSE_GET_CHAMPION, HORSE_TIME_ALMOST_GONE };

struct opHorseRun {
  static constexpr int map = 50351, limitLevel = 40, racers = 8, slots = 5;
  static constexpr int64_t stakes = 900, prepare = 120, longest = 240, last = 30;  // seconds before the run, and of it
  static constexpr int stake = 10000;                                              // coins
  static constexpr int track = 30000, lap = 10000, itemEvery = 2500;               // of the way
  static constexpr int scores[racers] = {60, 45, 35, 28, 22, 17, 13, 10};
};
inline constexpr int HORSE_SHOP = 28;

struct HorseState {
  HorseStage bigState = HORSE_APPLY;
  int32_t smallState = 0;  // a HorseStep, during the run
  int64_t runTime = 0;     // when the stage or step ends
  FIELDS(bigState, smallState, runTime)
  bool operator==(const HorseState&) const = default;
  static HorseState at(int64_t start, int64_t now);
};

enum HorseEffect : int { HORSE_FASTER = 1, HORSE_SHIELD, HORSE_SLOW_BEST, HORSE_SLOW_OTHERS, HORSE_LEAP };
struct HorseThing {
  int32_t Id = 0;
  std::string name, icon, content;
  HorseEffect effect = HORSE_FASTER;
  int32_t power = 0, lasts = 0;  // power: percent, or a way
};
// A skill that a rider can bring.
struct HorseRunConfig : HorseThing {
  int32_t mounts = 0, uses = 1;  // how many mounts he needs for it
  FIELDS(Id, name, mounts, icon, content, effect, power, lasts, uses)
  static constexpr int PLACES[] = {0, 3, 4, 5, 6};
};
// An item that he can find.
struct HorsePickItemConfig : HorseThing {
  FIELDS(Id, name, icon, content, effect, power, lasts)
  static constexpr int PLACES[] = {0, 0, 3};
};
const HorseRunConfig* horseSkill(int id);
const HorsePickItemConfig* horseItem(int id);
std::vector<int32_t> horseSkillsAllowed(std::vector<int32_t> wanted, int mounts);  // each once, five at most

// One race, step by step. The same riders, seed and commands give the same race.
class HorseRace {
 public:
  struct Slot {
    int32_t id = 0, left = 0;
    FIELDS(id, left)
  };
  struct Rider {
    int64_t id = 0;
    std::string name;
    int32_t body = 0, mount = 1;
    int32_t at = 0, pace = 0;                                    // how far he has come, and each second
    int32_t place = 0;                                           // when he has arrived
    int32_t percent = 0, hurried = 0, slowed = 0, shielded = 0;  // seconds that are left
    std::vector<Slot> chooseList, pickList = std::vector<Slot>(opHorseRun::slots);
    bool rides = true;  // by himself: he uses what he has
    FIELDS(id, name, body, mount, at, pace, place, percent, hurried, slowed, shielded, chooseList, pickList, rides)
  };

  void add(Rider rider, const std::vector<int32_t>& skills);
  void step();                             // a second
  bool useSkill(int64_t rider, int slot);  // from 1 on; false: it has none left
  bool useItem(int64_t rider, int slot);
  bool isOver() const;
  std::vector<const Rider*> order() const;  // the first one first
  const Rider* find(int64_t rider) const;

  int32_t seed = 1, seconds = 0;
  std::vector<Rider> riders;
  FIELDS(seed, seconds, riders)

 private:
  int roll(int below);
  void apply(Rider& by, const HorseThing& what);
  static void slow(Rider& rider, const HorseThing& what);
};
