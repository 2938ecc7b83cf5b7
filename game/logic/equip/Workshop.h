#pragma once

// The workshop behind its windows: the formulas with the client's tables, what the server tells, the weeks of the
// forge.

#include <functional>
#include <optional>
#include <string>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Hero.h"
#include "rules/equip/EquipRules.h"

struct PowderBoxGot {
  int64_t uid = 0;
};
struct AdvanceDone {
  int64_t newItem = 0;
};
inline constexpr Event<PowderBoxGot> GOT_POWDER_BOX{"GOT_POWDER_BOX"};
inline constexpr Event<AdvanceDone> JIN_SHENG_SUCCESS{"JIN_SHENG_SUCCESS"};
inline constexpr Event<NoArgs> CHONGZHU_WEEK{"CHONGZHU_WEEK"}, EQUIP_RESET_RETURN{"EQUIP_RESET_RETURN"},
    EQUIP_RESET_CHOOSE_RETURN{"EQUIP_RESET_CHOOSE_RETURN"};

inline constexpr HeroProperty<int64_t> HERO_POWDER{"legend_powder"};

const EquipRules& equipRules();

// Boots give a share, masks small numbers, and the rest whole ones: "12.50%", "8.25", "120".
std::string equipValueText(const ItemTemplate& piece, double value);
// What a piece gives by itself. The server's word counts; where it says nothing, our tables tell.
std::vector<Bonus> baseValues(const Item& piece);
double bestRoll(const Item& piece);            // how much more that would be at the best roll: 1.25
std::string baseValueText(const Item& piece);  // "Attack+120"
std::string shortTips(const Item& piece);      // the same, or what its kind gives where all pieces are alike
// What one of its base values would be at the best roll.
double atBestRoll(const Item& piece, const Bonus& base);
double wordValue(const Item& piece, const RolledWord& word);  // of one that it bears; a share is below 1
Own<Item> copyOf(const Item& piece);
// The piece as it would be after a work; `work` changes its record.
Own<Item> afterWork(const Item& piece, const std::function<void(ItemRecord& record)>& work);
std::string amountText(double value);  // of an extra word: "+120", or "+5%" of a share
// An extra word or a promotion in the colour of its grade.
std::string wordText(const Item& piece, const RolledWord& word, bool isNew = false);
std::string possibleWord(const EquipPiece& piece, int slot);  // "Luck 7~63 or Speed 5~40"
std::string possibleWords(const EquipPiece& piece);           // a line for each slot
std::string promotionText(const PromoteWord& word, bool withGrade = false);
bool isMadeStronger(const Item& piece);     // by its owner: whoever parts with it is asked
std::string legendText(const Item& piece);  // all that a piece of legend gear gives, for its tip

// The weeks of the forge, each with a flag: coins saved, or works counted.
class Workshop : public OfAccount<Workshop> {
 public:
  static bool isWeek(std::string_view falg);
  static void askCount(const std::string& falg);            // CHONGZHU_WEEK follows
  std::optional<int> count(const std::string& falg) const;  // nothing outside its week, or before the answer

  void usePowderBoxes();  // as soon as one comes, all of them
  static void openAll(const PowderBoxGot& box);

  void receive(const std::string& falg, int count);

 private:
  void onPowderBox(const PowderBoxGot& box);
  std::map<std::string, int> counts_;
  bool needToUse_ = false;
};
