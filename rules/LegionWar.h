#pragma once

// The war of the legions: battles on a map, round by round, until one legion is left. There is one at home, and one
// with the legions of all servers.

#include <cstdint>
#include <vector>

#include "launch/framework/Fields.h"

// 2 is the final, 3 the round before it, and so on. Each round is preceded by a wait: 14 for 2, 13 for 3 and so on.
enum WarStatus : int { WAR_APPLY = 1, WAR_FINAL, WAR_SEMIFINAL, WAR_QUARTERFINAL, WAR_EIGHTHS, WAR_SIXTEENTHS };
constexpr int waitBefore(int round) { return 16 - round; }
constexpr bool isWarRound(int status) { return status >= WAR_FINAL && status <= WAR_SIXTEENTHS; }
constexpr int roundOf(int status) {  // 0 before and after a war
  const int waitsFor = 16 - status;
  return isWarRound(status) ? status : isWarRound(waitsFor) ? waitsFor : 0;
}
constexpr bool isChampionStage(int status) { return roundOf(status) == WAR_FINAL || roundOf(status) == WAR_SEMIFINAL; }

struct opLegionWar {
  static constexpr int64_t wait = 300, round = 1800;          // seconds; the first is a part of the second
  static constexpr int gate = 1;                              // who shows the way home from the map
  static constexpr int map = 50321, revive = 10, points = 3;  // revive: diamonds
  static constexpr int64_t seniorFrom = 600, seniorTo = 780;  // of a battle: points count twice
  static constexpr const char *calendar = "JUNCHUANZHAN", *globalCalendar = "FACTWARSERVER";  // their rows there
};

struct WarState {
  int32_t status = WAR_APPLY;
  int64_t next = 0;  // when it changes
  FIELDS(status, next)
  bool operator==(const WarState&) const = default;

  // A round runs, or is about to begin.
  bool calls(int64_t now) const { return isWarRound(status) || (roundOf(status) && next - now <= opLegionWar::wait); }

  // Seconds after the first one begins. The second evening comes after a day: the night between may be longer than
  // others.
  static std::vector<int64_t> rounds(bool global, int64_t day = 86400) {
    if (global) return {0, 1800, 3600, day, day + 1800};
    return {0, 1800, day, day + 1800};
  }
  static int64_t lasts(bool global, int64_t day) { return rounds(global, day).back() + opLegionWar::round; }
  static WarState at(bool global, int64_t start, int64_t now, int64_t day) {
    if (now < start) return {WAR_APPLY, start};
    const std::vector<int64_t> all = rounds(global, day);
    int round = int(all.size()) + 1;
    for (const int64_t after : all) {
      const int64_t begins = start + after + opLegionWar::wait, ends = start + after + opLegionWar::round;
      if (now < begins) return {waitBefore(round), begins};
      if (now < ends) return {round, ends};
      --round;
    }
    return {};
  }
};
