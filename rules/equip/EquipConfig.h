#pragma once

// The tables of the workshop, in data/config/Equip/.

#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/Fields.h"
#include "rules/Prize.h"

struct LegendGear {
  int ItemEntry = 0, equipStar = 1;  // 1 to 4; of the companion spirit's gear 11 to 15, of the mounts' 21 to 25
  int subtype = 0;                   // which words it may bear
  int stage = 0;                     // of a mask
  int powder = 0;                    // what it costs; 0: it cannot be had for that
  int splitPowder = 0;               // what it leaves
  std::string info;                  // its legend
  int attribute = 0;
  double value = 0;  // of its base value, at the best roll and before it is enhanced
  FIELDS(ItemEntry, equipStar, subtype, stage, powder, splitPowder, info, attribute, value)

  int rank() const { return equipStar % 10; }
};

// From a level to the next one.
struct EnhanceStep {
  int equipStar = 0, level = 0;
  double value = 0;  // the bonus on the base value after it
  int needFunds = 0;
  Prize materialList;  // one kind; none without an entry
  FIELDS(equipStar, level, value, needFunds, materialList)
};

// From so many stars to one more.
struct StarStep {
  int stars = 0, rate = 0, powder = 0, funds = 0;
  int enhanceLevel = 0;         // from which on it may be tried
  double ratio = 0;             // the bonus on the base value after it
  std::vector<Prize> material;  // lists of an item, a count and a quality
  FIELDS(stars, rate, powder, funds, enhanceLevel, ratio, material)
};

struct AdvanceStep {
  int entry = 0, destItemEntry = 0, powder = 0;
  std::vector<Prize> item;  // pairs of an item and its count
  FIELDS(entry, destItemEntry, powder, item)
};

// What a roll takes.
enum opEquipRebuildOperate : int { Recast = 1, Refine, Reskill = 4 };
struct WorkPrice {
  int work = 0, equipStar = 0, funds = 0;
  std::vector<Prize> material;
  FIELDS(work, equipStar, funds, material)
};

// A row of the tables that hold settings of all kinds: which one it is, for what, and its value.
struct EquipSetting {
  std::string set, key;
  engine::Value value;
  FIELDS(set, key, value)
};

struct ValueRange {
  double low = 0, high = 0;
  FIELDS(low, high)
  bool holds(double value) const { return low <= value && value <= high; }
};

// The rolls that are fair, good and excellent.
struct GradeRolls {
  std::vector<ValueRange> baseStar, lastStar;  // of the base value, and of a word
};

struct WorkAttribute {
  double enhanceRatio = 1;            // how fast it grows with enhancing
  std::vector<double> lastFactor;     // what one point of a word's roll gives, by grade
  double wordBase = 0;                // and one point of a promotion
  std::vector<ValueRange> wordValue;  // the grades of a promotion
  double score = 1;                   // what one of it is worth
};
