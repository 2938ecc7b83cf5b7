#pragma once

// The tables of the workshop, in data/config/Equip/.

#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

struct LegendGear {
  int entry = 0, grade = 1;  // 1 to 4; of the companion spirit's gear 11 to 15, of the mounts' 21 to 25
  int subtype = 0;           // which words it may bear
  int stage = 0;             // of a mask
  int attribute = 0;
  double value = 0;  // of its base value, at the best roll and before it is enhanced
  std::string info;  // its legend
  FIELDS(entry, grade, subtype, stage, attribute, value, info)

  int rank() const { return grade % 10; }
};

// From a level to the next one.
struct EnhanceStep {
  int grade = 0, level = 0;
  double value = 0;  // the bonus on the base value after it
  int needFunds = 0, material = 0, count = 0;
  FIELDS(grade, level, value, needFunds, material, count)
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

// What a roll takes: "recast", "refine" or "promote".
struct WorkPrice {
  std::string work;
  int grade = 0, funds = 0, powder = 0;
  std::vector<Prize> material;  // pairs of an item and its count
  FIELDS(work, grade, funds, powder, material)
};

struct GradeRow {
  int grade = 0, words = 0;          // how many words a piece bears
  engine::Value baseStar, lastStar;  // the rolls that are fair, good and excellent: of the base value, and of a word
  FIELDS(grade, words, baseStar, lastStar)
};

struct WorkAttribute {
  int Id = 0;
  double enhanceRatio = 0;         // how fast it grows with enhancing
  std::vector<double> lastFactor;  // what one point of a word's roll gives, by grade
  double wordBase = 0;             // and one point of a promotion
  double score = 0;                // what one of it is worth
  FIELDS(Id, enhanceRatio, lastFactor, wordBase, score)
};

struct WordChoice {
  int subtype = 0, slot = 0;
  std::vector<int> attributes;
  FIELDS(subtype, slot, attributes)
};

struct PromoteGrade {
  int grade = 0, min = 0, max = 0, weight = 0;
  FIELDS(grade, min, max, weight)
};
