#pragma once

// What ties players to one another: a combat team of three, a marriage, and a teacher with his pupils.

#include <algorithm>
#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Bonus.h"
#include "rules/Functions.h"
#include "rules/Prize.h"
#include "rules/Tables.h"

// What a bond that has grown enough gives every pet of the lineup.
struct BondSkill {
  int32_t fetter = 0;             // how strong the bond has to be
  std::string readme;             // with a place for what it gives
  std::vector<Bonus> attributes;  // {attribute, value}, ...
  FIELDS(fetter, readme, attributes)
};
inline constexpr auto CombatTeamFetterConfig = "Bonds/CombatTeamFetterConfig.csv";
inline constexpr auto CombatTeamVipConfig = "Bonds/CombatTeamVipConfig.csv";  // by the VIP level that all three have
inline constexpr auto MarryAbilityConfig = "Bonds/MarryAbilityConfig.csv";

// --- the combat team

struct opCombatTeam {
  static constexpr size_t members = 3;
  static constexpr auto function = "FIELD_FUNC_CORPS";  // which opens for founders and members alike
  static constexpr int bondsADay = 20;                  // one for each battle won
  static constexpr int nameLimit = 16;                  // letters
};

// --- marriage

enum opWeddingType : int { normalWedding = 1, luxuryWedding = 2 };
enum Sex : int { SEX_NONE, SEX_MALE, SEX_FEMALE };
constexpr Sex sexOfHero(int model) { return model == 0 ? SEX_MALE : SEX_FEMALE; }

struct opMarryCondition {
  static constexpr Prize normalNeedItem{40741, 2}, luxuryNeedItem{40742, 2};
  static constexpr int friendShip = 100;  // that the two have to have
};
constexpr const Prize& ringsOf(opWeddingType wedding) {
  return wedding == luxuryWedding ? opMarryCondition::luxuryNeedItem : opMarryCondition::normalNeedItem;
}
struct opWedding {
  static constexpr int compensateMoney = 600, forceDivorceMoney = 200;  // diamonds
  static constexpr int luxuryLove = 50;                                 // with which a luxury wedding begins
};

// --- teachers and pupils

struct opTeacher {
  static constexpr int STATUS_STUDENT = 1, STATUS_TEACHER = 2;
  static constexpr int stduentLimit = 1, teacherLimit = 2;  // greetings a day
  static constexpr int teacherLevel = 60;
  static int studentLevel() { return functionOf("FIELD_FUNC_TEACHER").level; }  // as it is announced
  static constexpr int greeting = 50;                                           // points that each gives both
  static constexpr size_t pupils = 3;
  static constexpr int levelOf(int teacherValue) { return teacherValue / 300; }
};

// What pupils and teachers get for the points of all their days.
struct GrowConfig {
  int32_t index = 0, limit = 0, levelLimit = 0;
  std::vector<Prize> prizeList;
  FIELDS(index, limit, levelLimit, prizeList)
};
inline const std::vector<GrowConfig>& growPrizes(int status) {
  return tableRows<GrowConfig>(status == opTeacher::STATUS_TEACHER ? "Bonds/TearGrowConfig.csv"
                                                                   : "Bonds/StuGrowConfig.csv");
}
