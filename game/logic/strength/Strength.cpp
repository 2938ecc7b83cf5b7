/*
 * Scores a role or a pet on several axes and sets each score against a maximum. ownStrength() and
 * ownPetGear() collect the player's own records, the calculate functions turn records into Forces,
 * and sharesOf() and evaluationOf() express these as per cent of roleMaxScore() or petMaxScore().
 * Scores and maxima are matched by position alone, so a change to the order of one list has to be
 * made in the other as well.
 */
#include "game/logic/strength/Strength.h"

#include <algorithm>
#include <numeric>
#include <ranges>

#include "engine/core/Format.h"
#include "game/logic/equip/MagicStones.h"
#include "game/logic/equip/SacrificeCircle.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/formation/FormationSystem.h"
#include "game/logic/role/Hero.h"
#include "rules/Growth.h"
#include "rules/MagicEquip.h"
#include "rules/MagicStone.h"
#include "rules/Mounts.h"
#include "rules/PetConfig.h"
#include "rules/PetSlots.h"
#include "rules/Tables.h"

namespace {

constexpr std::array<double, 6> equipQualityScoreConfig{0, 0.3, 0.5, 1, 1.5, 2};  // by grade
constexpr int NODES = LAST_NODE - FIRST_NODE + 1;
constexpr double wingMaxLevel = 11, wingSkillMaxCount = 10, ridePropertyScore = 5, fairyEquipMaxQualityScore = 1.5,
                 equipMaxQualityScore = 2, addStarMaxLevel = 20, PetFetterMaxLevel = 4, PetAwakeMaxLevel = 5;

// Counts the thresholds of a resonance that satisfy wanted; a kind without a table has none and
// gives 0.
template <class Wanted>
int countTiers(EquipResonateType kind, Wanted wanted) {
  const auto* tiers = valueAt(equipRules().gems.resonances, kind);
  return tiers ? int(std::ranges::count_if(*tiers, [&](const auto& tier) { return wanted(tier.first); })) : 0;
}
int countTiers(EquipResonateType kind) {
  return countTiers(kind, [](int) { return true; });
}
// With thresholds 10, 20 and 30, a value of 25 reaches 2 tiers.
int tiersUpTo(EquipResonateType kind, int value) {
  return countTiers(kind, [value](int threshold) { return threshold <= value; });
}

int gradeOf(const ItemRecord& piece) {  // 1 to 5; 0 for ordinary gear, which does not resonate
  const LegendGear* gear = equipRules().legend(piece.entry);
  return gear ? gear->rank() : 0;
}
int levelOf(const ItemRecord& piece) { return std::max(piece.enhance_level, 1); }  // a new piece counts, too
// The clamp scores ordinary gear, grade 0, like grade 1: at level 10 it gives 0.3 * 10 = 3, and a
// piece of grade 5 gives 2 * 10 = 20.
double gearScore(const ItemRecord& piece) {
  return equipQualityScoreConfig[size_t(std::clamp(gradeOf(piece), 1, 5))] * levelOf(piece);
}
int typeOf(const ItemRecord& piece) {
  const ItemTemplate* ref = ItemSystem::getInstance().getItemTemplateInfo(piece.entry);
  return ref ? ref->type : 0;
}

using Worn = std::vector<const ItemRecord*>;
// The result points into gear, which must outlive it and must not grow meanwhile.
template <class Slots>
Worn wornIn(const Slots& slots, const std::vector<ItemRecord>& gear, int store, int owner) {
  Worn worn;
  for (const ItemRecord& piece : gear)
    if (piece.store == store && piece.equip_owner == owner && contains(slots, typeOf(piece))) worn.push_back(&piece);
  return worn;
}
// worn must not be empty, for std::ranges::min has no answer then; the callers compare the number
// of pieces with that of the slots first.
template <class Value>
int lowest(const Worn& worn, Value value) {
  return std::ranges::min(worn | std::views::transform([&](const ItemRecord* piece) { return value(*piece); }));
}

int skillsIn(const std::vector<int32_t>& slots) {
  return int(std::ranges::count_if(slots, [](int32_t skill) { return skill > 0; }));
}

double mountScore(const RoleStrength& role) {
  constexpr MagicSlots SLOTS = slotsOf(MagicKind::Ride);
  Worn worn;
  for (const ItemRecord& piece : role.gear)
    if (piece.store == ItemRecord::WORN_BY_RIDE && contains(SLOTS, typeOf(piece))) worn.push_back(&piece);
  double score = role.mountProperties + role.mountSkills;
  // A set resonates just when it has as many pieces as there are slots, and its weakest piece
  // decides: one of level 3 among others of level 10 makes the whole set count as 3.
  if (worn.size() == SLOTS.size())
    score += tiersUpTo(resonateRideEnhanceLevel, lowest(worn, levelOf)) +
             tiersUpTo(resonateRideEquipStar, lowest(worn, gradeOf));
  return score;
}

// Promotions resonate when all of those that a pet's gear has are of one grade.
int promotionScore(const Worn& worn) {
  // Pieces without a promotion are passed over. Grades 3, 3 and none give 2, grades 3 and 4 give
  // 0, and a common grade of 1 gives 0 as well.
  int common = 0;
  for (const ItemRecord* piece : worn) {
    const int grade = equipRules().promoteGrade(piece->equip_build.finalPromote);
    if (grade <= 0) continue;
    if (common && grade != common) return 0;
    common = grade;
  }
  return std::max(common - 1, 0);
}

bool isWellRefined(const ItemRecord& piece) {
  const auto& words = piece.equip_build.wordTable;
  // The test for empty is needed, since all_of() is true for a piece without words.
  return gradeOf(piece) >= 3 && !words.empty() && std::ranges::all_of(words, [&](const RolledWord& word) {
           return equipRules().wordGrade(piece.entry, word) == EquipRules::EXCELLENT;
         });
}

// Of six gems the poorest decides, of fewer the third.
double gemScore(const std::vector<int32_t>& set) {
  constexpr size_t FEW = 3, MANY = 6;
  std::vector<int> levels;
  for (const int32_t entry : set)
    if (const GemConfig* gem = equipRules().gems.gem(entry)) levels.push_back(gem->level);
  if (levels.size() < FEW) return 0;
  // Highest first, so that the index picks the gem that decides: levels 7, 6, 5, 4 go by the
  // third, 5, while 7, 6, 5, 4, 4, 3 go by the sixth, 3.
  std::ranges::sort(levels, std::greater());
  const bool full = levels.size() >= MANY;
  const int common = levels[(full ? MANY : FEW) - 1], ofSix = full ? tiersUpTo(resonateStoneEx, common) : 0;
  // Six gems too low for any tier of resonateStoneEx fall back to half points in resonateStone,
  // still by the level of the sixth gem. Two tiers there give 1.
  return ofSix ? ofSix : 0.5 * tiersUpTo(resonateStone, common);
}

// Masks do not resonate.
double resonanceScore(const Worn& worn) {
  Worn main;
  std::ranges::copy_if(worn, std::back_inserter(main),
                       [](const ItemRecord* piece) { return typeOf(*piece) != ITEM_TYPE_MASK; });
  double score = double(std::ranges::count_if(main, [](const ItemRecord* piece) { return isWellRefined(*piece); }));
  for (const ItemRecord* piece : main) score += gemScore(piece->gems);
  // Refinement and gems count piece by piece, but what follows needs every slot except the mask's
  // filled, and lowest() relies on that.
  if (main.size() < PET_SLOTS.size() - 1) return score;
  const int grade = lowest(main, gradeOf);
  // The grade is added as it is, and just when the table has a tier for exactly this grade;
  // levels, in contrast, count all tiers up to theirs.
  if (countTiers(resonateEquipStar, [grade](int tier) { return tier == grade; })) score += grade;
  return score + tiersUpTo(resonateEnhanceLevel, lowest(main, levelOf)) + promotionScore(main);
}

// Copies the data, so the records no longer follow the items.
std::vector<ItemRecord> recordsOf(const std::vector<Item*>& items) {
  std::vector<ItemRecord> records;
  for (const Item* item : items) records.push_back(item->data);
  return records;
}

}  // namespace

// The first sacrifice level adds nothing by itself, as its nodes are counted one by one in
// litNodes: level 3 with 4 lit nodes gives 4 + 2 * NODES, before the formation's 5 a level.
Forces calculateRoleEvaluate(const RoleStrength& role) {
  const auto sum = [](const std::vector<int32_t>& levels) { return std::accumulate(levels.begin(), levels.end(), 0); };
  // Each node gives 2 percent a level, and half of them count.
  const int sacrifice = role.litNodes + NODES * std::max(role.fazhenLevel - 1, 0);
  const WingRecord& wing = role.wing;
  double fairyGear = 0;
  for (const ItemRecord* piece :
       wornIn(slotsOf(MagicKind::Fairy), role.gear, ItemRecord::WORN_BY_FAIRY, role.fairy.entryId))
    fairyGear += gearScore(*piece);
  // A pearl level below zero counts as 0 and takes nothing from the others.
  int pearls = 0;
  for (const FairyPearl& pearl : role.fairy.pearlList) pearls += std::max(pearl.level, 0);
  return {
      double(sum(role.magicStones)),
      double(sacrifice + 5 * role.formationLevel),
      wing.level + 0.1 * sum(wing.totems) + wing.refinelv + skillsIn(wing.skillList) + skillsIn(wing.advancedSkillList),
      mountScore(role),
      fairyGear,
      double(role.fairy.level + pearls + skillsIn(role.fairy.skillList))};
}

Forces roleMaxScore() {
  return {opMagicStoneConfig::rooms * opMagicStoneConfig::MaxLevel,
          SACRIFICE_MAX_LEVEL * NODES + 40,
          wingMaxLevel + wingSkillMaxCount,
          3 + ridePropertyScore,
          4 * TOP_LEVEL * fairyEquipMaxQualityScore,
          opFairyConfig::MaxLevel + 5};
}

Forces calculatePetEvaluate(const PetRecord& pet, const std::vector<ItemRecord>& gear) {
  const Worn worn = wornIn(PET_SLOTS, gear, ItemRecord::WORN_BY_PET, pet.entry);
  double gearForce = 0;
  // Stars are added to the score of the piece, not multiplied: grade 5 at level 10 with 3 stars
  // gives 20 + 3 = 23.
  for (const ItemRecord* piece : worn) gearForce += gearScore(*piece) + piece->equip_star;
  return {double(pet.level), double(pet.star),     double(pet.linkageLevel),
          gearForce,         resonanceScore(worn), double(pet.activeLevel)};
}

// mostTiers steps in when the tables hold no tiers at all. It should be above zero, since
// sharesOf() and evaluationOf() divide by this axis.
Forces petMaxScore(int mostTiers) {
  const int tiers = countTiers(resonateEnhanceLevel) + countTiers(resonateEquipStar) + countTiers(resonatePromote) +
                    4 * countTiers(resonateWords) + 4 * countTiers(resonateStoneEx);
  return {TOP_LEVEL,
          MOST_STARS,
          PetFetterMaxLevel,
          double(PET_SLOTS.size()) * (TOP_LEVEL * equipMaxQualityScore + addStarMaxLevel),
          double(tiers ? tiers : mostTiers),
          PetAwakeMaxLevel};
}

std::optional<RoleStrength> ownStrength() {
  const auto& stones = MagicStones::getInstance().getGemLevelInfo();
  // Before the levels of the stones are known there is no result at all, rather than one with an
  // empty axis.
  if (!stones) return {};
  // litNodes is how far next() lies beyond FIRST_NODE: none when they are equal, and never less
  // than 0.
  RoleStrength own{.magicStones = *stones,
                   .fazhenLevel = SacrificeCircle::level(),
                   .litNodes = std::max(SacrificeCircle::getInstance().next() - FIRST_NODE, 0)};
  const FormationSystem& formations = FormationSystem::getInstance();
  if (const FormationState* used = formations.getFormationInfo(formations.formationUsed()))
    own.formationLevel = used->level;
  const auto& fairies = FairySystem::getInstance().getFairyList();
  // The last fairy of the list is the one that counts; without any, the default record stays.
  if (!fairies.empty()) own.fairy = fairies.back();
  const int level = int(GetHeroProperty(HERO_LEVEL));
  own.wing = wingsAt(level);
  own.mountProperties = int(mountsAt(level).size());
  // Gear of fairy and mount shares one list, and the scoring parts it again by the store of each
  // piece.
  own.gear = recordsOf(ItemSystem::getInstance().getFairyEquipList());
  for (ItemRecord& piece : recordsOf(ItemSystem::getInstance().getMountEquipList()))
    own.gear.push_back(std::move(piece));
  return own;
}

std::vector<ItemRecord> ownPetGear() { return recordsOf(ItemSystem::getInstance().GetPetEquip()); }

// No maximum may be 0. Scores are not capped, so one above its maximum gives a share above 100.
ForceShares sharesOf(const Forces& scores, const Forces& maximum) {
  ForceShares shares;
  double total = 0;
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) {
    shares.each[axis] = engine::format("%0.1f", scores[axis] / maximum[axis] * 100);
    // Adds the rounded texts instead of the exact shares, so that the total agrees with the
    // figures shown: three axes of 33.33 read 33.3 each and make 99.9, not 100.0.
    total += engine::readNumber(shares.each[axis]).value_or(0);
  }
  shares.total = engine::format("%0.1f", total);
  return shares;
}

int evaluationOf(const Forces& scores, const Forces& maximum) {
  int sum = 0;
  // Each axis is cut to a whole per cent before it is added: 33.9 and 50.9 make 83, not 84.
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) sum += int(scores[axis] / maximum[axis] * 100);
  return sum;
}
