#pragma once

// What legend gear is worth and what the workshop takes. The client previews with the very formulas by which the realm
// then works.

#include <functional>
#include <map>
#include <random>

#include "rules/Tables.h"
#include "rules/equip/EquipBuild.h"
#include "rules/equip/EquipConfig.h"
#include "rules/equip/GemRules.h"

// The enhance levels from which on a piece can be promoted and advanced; a run of promotions has an end.
inline constexpr int PROMOTE_LEVEL = 50, ADVANCE_LEVEL = 60, MOST_PROMOTIONS = 200, RED_PROMOTION = 6;
inline constexpr int MOST_ENHANCED = 100, LEGEND_GRADES = 4, WEEK_FROM_LEVEL = 30, WEEK_FROM_STAR = 5,
                     LOCK_DIAMONDS = 20;

// Items with a part of their own in the workshop.
enum WorkItem : int {
  POWDER_BOX = 40038,
  CAST_WATER = 40053,
  SHENGSHUI = 40054,        // for refining
  GAIZAOSHENGSHUI = 40055,  // for promoting
  WORD_LOCK = 40085,
  ADVANCE_FEATHER = 40329,
};

// What it takes to keep words as they are while the others are refined.
struct LockPrice {
  int items = 0, diamonds = 0;
};

// How far a piece can be enhanced at once, and what that takes.
struct EnhancePlan {
  int level = 1;  // the one reached
  int64_t funds = 0;
  int material = 0, count = 0;
  enum Stop : int { LEVEL, FUNDS, MATERIAL } stop = LEVEL;  // what is in the way of the next level
};

// Powder or materials, as the player likes.
struct PromotionCost {
  int powder = 0;
  std::vector<Prize> material;
};

class EquipRules {
 public:
  using Random = std::mt19937;

  EquipRules();

  // --- the steps and their prices; nothing where there is no further one
  const std::map<int, LegendGear>& legends() const { return legend_; }
  const LegendGear* legend(int entry) const { return valueAt(legend_, entry); }  // nothing for ordinary gear
  const EnhanceStep* enhanceStep(int entry, int level) const;
  const StarStep* starStep(int stars) const { return valueAt(stars_, stars); }
  const AdvanceStep* advanceStep(int entry) const { return valueAt(advance_, entry); }
  const WorkPrice* recastPrice(int entry) const;
  const WorkPrice* refinePrice(int entry) const;  // the highest grade costs what the one below it does
  Prize skillPrice() const;                       // of a special skill, which the highest grade alone can have
  const PromotionCost& promotePrice() const { return promotePrice_; }
  // Coins, half of them in the weeks of the forge.
  static int enhanceFunds(const EnhanceStep& step, bool week);
  static int starFunds(const StarStep& step, bool week);
  static int advancePowder(const AdvanceStep& step, bool week) { return week ? (step.powder + 1) / 2 : step.powder; }
  EnhancePlan planEnhancing(int entry, int level, int highest, int64_t coins, const std::function<int(int item)>& held,
                            bool week) const;

  // --- the base value: attribute() of it, by its roll, its level and its stars
  double baseValue(const EquipPiece& piece) const;
  double highestValue(EquipPiece piece) const;      // with the best roll
  ValueRange baseRange(int entry) const;            // of a new piece
  int factorGrade(int entry, double factor) const;  // 1 to 3

  // --- the extra words
  double wordValue(const EquipPiece& piece, const RolledWord& word) const;
  // A word's grade, 1 to EXCELLENT. On the edge of two a new word is of the higher one.
  static constexpr int EXCELLENT = 3;
  int wordGrade(int entry, const RolledWord& word, bool isNew = false) const;
  std::vector<int> wordAttributes(int entry, int slot) const;
  int wordCount(int entry) const;
  ValueRange wordRange(const EquipPiece& piece, int attribute, int grade) const;
  static LockPrice lockPrice(int words, int heldItems);  // diamonds where there are too few lock items

  // --- the promotion
  int promoteValue(const PromoteWord& word) const;
  int promoteGrade(const PromoteWord& word) const;  // from 1; 0 for none, -1 for a roll of no grade
  bool isPerfect(const PromoteWord& word) const { return promoteGrade(word) >= RED_PROMOTION; }

  // --- the sockets, from 1
  const GemRules gems;
  int socketCount(int entry) const;
  struct SocketLock {
    bool closed = false;
    bool wantsStars = false;  // stars, or a higher stage, would open it
  };
  SocketLock socketLock(const EquipPiece& piece, int socket) const;

  // --- what resonates: four pieces that are worn together, when each of them has reached a tier
  static int starOf(const LegendGear* gear);                                         // 1 for ordinary gear, to 5
  int resonance(EquipResonateType kind, const std::vector<EquipPiece>& worn) const;  // the tier of the poorest; 0: none
  // What the highest tiers give that are reached.
  Bonuses resonanceValues(std::initializer_list<EquipResonateType> kinds, const std::vector<EquipPiece>& worn) const;

  int score(const EquipPiece& piece) const;
  double scoreOf(int attribute) const;  // what one of it counts there
  // What masks become together: enhanced as far as any of them, and with the stars and the bonuses of the best.
  struct MergedMask {
    size_t best = 0;  // whose bonuses stay
    EquipPiece piece;
  };
  MergedMask mergeMasks(const std::vector<EquipPiece>& masks) const;
  Bonuses gemValues(const std::vector<int32_t>& set) const;  // gems, and what they reach
  // All that a piece gives its wearer in a battle. Boots quicken him by a share of his speed besides.
  Bonuses valuesOf(const EquipPiece& piece) const;
  double speedShare(const EquipPiece& piece) const;

  // --- the rolls, for the realm. A blessed one is the better of two.
  EquipBuild newBuild(int entry, Random& random) const;
  double rollFactor(int entry, Random& random) const;
  std::vector<RolledWord> rollWords(int entry, const std::vector<int>& lockedSlots, bool blessed, Random& random) const;
  PromoteWord rollPromote(int entry, bool blessed, Random& random) const;

 private:
  void read(const EquipSetting& setting);
  const GradeRolls& rollsOf(int entry) const { return rolls_.at(legend_.at(entry).equipStar); }
  double bonus(const EquipPiece& piece) const;  // of its enhance level

  std::map<int, LegendGear> legend_;
  std::map<int, std::map<int, EnhanceStep>> enhance_;
  std::map<int, StarStep> stars_;
  std::map<int, AdvanceStep> advance_;
  std::map<int, std::map<int, WorkPrice>> prices_;
  PromotionCost promotePrice_;
  std::map<int, GradeRolls> rolls_;
  std::map<int, WorkAttribute> attributes_;
  std::map<int, std::vector<std::vector<int>>> words_;  // what each slot may bear, by the kind of the piece
  std::vector<double> promotions_;                      // how often each grade comes
};
