#pragma once

// Events on a map in which all players fight the same monsters: the great dragon all day long, the siege of monsters
// round by round, and the secret land, whose riddles tell which monster matters.

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Vip.h"

enum BossEvent : int { WORLD_BOSS, MONSTER_SIEGE, SECRET_LAND, BOSS_EVENTS };

struct BossEventRules {
  const char* calendar;  // its key there
  int map;
  int64_t wait;                    // seconds for a beaten hero
  int revive, cheapRevive;         // diamonds to get up at once; the second in its week
  std::array<int, 10> inspiredBy;  // diamonds for each level

  int priceToRevive(bool isCheapWeek) const { return isCheapWeek ? cheapRevive : revive; }
};
inline constexpr auto CHEAP_REVIVE_WEEK = "MLFH";  // the week's offer in which getting up costs less
inline constexpr int INSPIRE_LEVELS = 10;
inline constexpr int INSPIRE_PERCENT = 10;  // of each level
inline constexpr int AUTO_FROM_VIP = fromVip(2);
inline constexpr int64_t INSPIRE_LASTS = 600;  // seconds after the last level
inline constexpr int GREAT_DRAGON = 3109;      // who it is
inline constexpr int DRAGON_FIGHTS = 40;       // a day
inline constexpr BossEventRules BOSS_EVENT_RULES[BOSS_EVENTS] = {
    {"ZHONGJIMOLONG", 50341, 60, 10, 5, {10, 10, 10, 10, 10, 10, 10, 10, 10, 10}},
    {"MOWUGONGCHENG", 50342, 45, 10, 5, {2, 4, 6, 8, 10, 12, 14, 16, 18, 20}},
    {"SECRETLAND", 50343, 30, 5, 5, {2, 4, 6, 8, 10, 12, 14, 16, 18, 20}},
};

// --- the siege: each boss marches towards the town
struct ConfigMonsterSiege {
  static constexpr int64_t lasts = 1800, round = 360, pause = 40;  // a round begins with a pause
  static constexpr int rounds = 5;
};
// Whoever has fought a monster faces the next one with one of these.
enum SiegeBuff : int {
  SIEGE_BUFF_NONE,
  SIEGE_BUFF_ATT,
  SIEGE_BUFF_CRIATT,
  SIEGE_BUFF_HP,
  SIEGE_BUFF_DOUBLE,
  SIEGE_BUFFS
};
inline constexpr int SIEGE_BUFF_PERCENT = 20;
struct MonAggressBoss {
  int32_t Id = 0;  // the round
  std::string number, name;
  int32_t icon = 0;  // its picture
  std::string feature, intro;
  int32_t monster = 0, health = 0;
  FIELDS(Id, number, name, icon, feature, intro, monster, health)
};

// --- the secret land
struct opSecretLandConfig {
  static constexpr int64_t lasts = 1800, round = 300, pause = 20;
  static constexpr int questions = 6;
};
struct SecretLandRiddle {
  int32_t Id = 0, monster = 0;  // who is meant
  std::string question;
  std::vector<std::string> npc;  // the pieces of his name
  FIELDS(Id, monster, question, npc)
};
