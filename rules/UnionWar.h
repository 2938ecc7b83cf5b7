#pragma once

// The war of the alliances. On a map two sides of up to three legions take flags, and then three champions of each
// side fight. At home all alliances meet once; across servers the best of each goes on until one is left.

#include <array>
#include <cstdint>
#include <string>

#include "rules/Tables.h"

struct opUnionConfig {
  enum Stage : int32_t {
    STAGE_APPLY_BEGIN = 1,
    STAGE_APPLY_END,
    STAGE_ONE,  // on the map
    STAGE_TWO_PREPARE,
    STAGE_TWO,  // of the champions
    STAGE_TWO_END,
  };
  static constexpr const char *calendar = "UNIONPVP", *globalCalendar = "UNIONPVPSERVER";  // their rows there
  static constexpr int places = 3;  // of a side, for legions as for champions
  static constexpr int map = 50331, rooms = 3;
  static constexpr int flag = 5, fightFlag = 15, victory = 5, champion = 100;  // points
  static constexpr int revival = 90039;                                        // the item that ends a rest

  // What the server keeps for the hero: times, the third one by item.
  static constexpr auto enterTime = "unionPVPEnterTime", wait = "unionPVPWait", itemCD = "unionPVPItemCD";
};

enum UnionWarEnd : int32_t { UNION_RUNS, UNION_WON, UNION_LOST };  // for one alliance, in each round

// How long the stages of a war last. The calendar tells when the map of its first round opens.
struct UnionWarPlan {
  int rounds;
  std::array<int64_t, 5> lasts;  // seconds, from STAGE_APPLY_END on

  static constexpr int64_t HOUR = 3600;
  static const UnionWarPlan& of(bool global) {
    static constexpr UnionWarPlan HOME{1, {25 * HOUR + 1800, 1800, 300, 1500, 48 * HOUR}},
        ABROAD{4, {300, 900, 300, 180, 120}};
    return global ? ABROAD : HOME;
  }
  constexpr int64_t until(opUnionConfig::Stage stage) const {  // from a round's beginning
    int64_t sum = 0;
    for (int each = opUnionConfig::STAGE_APPLY_END; each < stage; ++each)
      sum += lasts[size_t(each - opUnionConfig::STAGE_APPLY_END)];
    return sum;
  }
  constexpr int64_t round() const { return until(opUnionConfig::STAGE_TWO_END) + lasts.back(); }
  constexpr int64_t length() const { return rounds * round(); }
};

struct UnionWarState {
  opUnionConfig::Stage stage = opUnionConfig::STAGE_APPLY_BEGIN;
  int32_t round = 0;  // 0: none yet
  int64_t next = 0;   // when it changes
  FIELDS(stage, round, next)
  bool operator==(const UnionWarState&) const = default;

  static UnionWarState at(bool global, int64_t start, int64_t now) {
    const UnionWarPlan& plan = UnionWarPlan::of(global);
    if (now < start || now >= start + plan.length()) return {.next = start};
    UnionWarState state{opUnionConfig::STAGE_APPLY_END, int32_t((now - start) / plan.round()) + 1};
    state.next = start + (state.round - 1) * plan.round();
    for (const int64_t lasts : plan.lasts) {
      state.next += lasts;
      if (now < state.next) break;
      state.stage = opUnionConfig::Stage(state.stage + 1);
    }
    return state;
  }
};

// What helps in the war: at home what lies in the bag, across servers the same number for everybody.
struct UnionWarItemConfig {
  int32_t Id = 0;
  std::string name, icon, content;
  int32_t item = 0;                             // in the bag; 0: it cannot be brought
  int32_t index = 0;                            // across servers
  int32_t useCount = 0;                         // across servers, in each round; 0: as often as you like
  int32_t cdTime = 0;                           // until the next one
  std::string buff;                             // empty: it works at once
  int32_t seconds = 0;                          // how long it does
  int32_t attack = 0, defence = 0, health = 0;  // percent
  int32_t enemy = 0;                            // of the enemy's attack
  FIELDS(Id, name, icon, content, item, index, useCount, cdTime, buff, seconds, attack, defence, health, enemy)

  int32_t key(bool global) const { return global ? index : item; }  // by which both sides know it
};
inline const std::vector<UnionWarItemConfig>& unionWarItems() {
  return tableRows<UnionWarItemConfig>("UnionWar/UnionWarItemConfig.csv");
}

// The parts of the battlefield.
struct UnionPVPConfig {
  int32_t Id = 0;
  std::string name;
  FIELDS(Id, name)
};
inline const UnionPVPConfig* unionRoom(int number) {
  return findBy(tableRows<UnionPVPConfig>("UnionWar/UnionPVPConfig.csv"), &UnionPVPConfig::Id, number);
}
