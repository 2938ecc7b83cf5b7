/*
 * Loads the workshop's tables once and then answers from them what work on a piece costs, what the
 * piece is worth and what a new roll brings. The constructor fills the maps, and the const methods
 * only read them. `baseValue`, `wordValue` and `promoteValue` turn stored rolls into numbers;
 * `valuesOf` gathers these by attribute, and `score` weighs them into one figure. Results that
 * still wait for the player's choice count in neither. The rolling methods draw from the caller's
 * generator and return what they drew without storing it.
 */
#include "rules/equip/EquipRules.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <ranges>

#include "rules/battle/Muster.h"
#include "rules/equip/MaskConfig.h"

namespace {

// Which of the ranges holds the value, from 1 to EXCELLENT; the first one when none does. Neighbours share their edge.
int gradeIn(const std::vector<ValueRange>& ranges, double value, bool higher = false) {
  int grade = 0, found = 0;
  for (const ValueRange& range : ranges) {
    ++grade;
    // A factor of 0.75 lies in 0.6 to 0.75 and in 0.75 to 0.9. The first match stays and gives 1;
    // with `higher` the last one wins and gives 2.
    if (range.holds(value) && (higher || !found)) found = grade;
  }
  return std::clamp(found, 1, EquipRules::EXCELLENT);
}

// Draws evenly from the lowest to the highest edge, to the hundredth, so a grade's width is its
// chance: of 0.6 to 1, the part from 0.9 on comes up about once in four. The ranges must not be
// empty.
double rollIn(const std::vector<ValueRange>& ranges, EquipRules::Random& random) {
  const double low = ranges.front().low, high = ranges.back().high;
  return std::round(std::uniform_real_distribution(low, high)(random) * 100) / 100;
}

// Rounds up: 101 becomes 51, and a price of 1 stays 1.
int halfOf(int funds) { return (funds + 1) / 2; }

// What spirits and mounts wear follows the same rules. Their grades stand behind those of the heroes' gear.
constexpr int FAIRY_GRADES = 10, RIDE_GRADES = 20;
// Puts three files into one map by grade and level. Grade 1 of the spirit's file becomes 11 and
// that of the mounts' file 21, as `LegendGear::equipStar` counts them, so one lookup serves all
// three.
std::map<int, std::map<int, EnhanceStep>> enhanceSteps() {
  std::map<int, std::map<int, EnhanceStep>> steps;
  const auto add = [&steps](const std::string& file, int above) {
    for (EnhanceStep step : tableRows<EnhanceStep>(file)) {
      step.equipStar += above;
      steps[step.equipStar][step.level] = step;
    }
  };
  add("Equip/EquipEnhance.csv", 0);
  add("MagicEquip/FairyEquipEnhanceConfig.csv", FAIRY_GRADES);
  add("MagicEquip/RideEquipEnhanceConfig.csv", RIDE_GRADES);
  return steps;
}

// An entry that stood in both files would keep its row from the first.
std::map<int, LegendGear> allGear() {
  auto gear = rowsBy(&LegendGear::ItemEntry, tableRows<LegendGear>("Equip/Legendequip.csv"));
  gear.merge(rowsBy(&LegendGear::ItemEntry, tableRows<LegendGear>("MagicEquip/gear.csv")));
  return gear;
}

struct Score {
  int Id = 0;
  double score = 1;
  FIELDS(Id, score)
};
// A weight counts against the sum of the others. The constructor takes the weights in the order of
// the rows, so these must stand from the lowest grade up.
struct PromoteWeight {
  int grade = 0, weight = 1;
  FIELDS(grade, weight)
};

// "attack2" is a word of "attack".
int attributeOf(const std::string& word) {
  return abilityNameToIndex(std::string_view(word).substr(0, word.find_first_of("0123456789_")));
}

}  // namespace

// The order matters: the usual rolls go in first, and the settings then replace them where a table
// has its own. A setting without items is passed over and leaves the usual ones standing.
EquipRules::EquipRules()
    : legend_(allGear()),
      enhance_(enhanceSteps()),
      stars_(rowsBy(&StarStep::stars, tableRows<StarStep>("Equip/EquipAddStarConfig.csv"))),
      advance_(rowsBy(&AdvanceStep::entry, tableRows<AdvanceStep>("Equip/EquipAdvanceConfig.csv"))),
      prices_(
          rowsBy(&WorkPrice::work, &WorkPrice::equipStar, tableRows<WorkPrice>("Equip/ReplaceAttributeConfig.csv"))) {
  // Where no table has others: the rolls that are fair, good and excellent, of the base value and of a word.
  const GradeRolls usual{{{0.6, 0.75}, {0.75, 0.9}, {0.9, 1}}, {{1, 4}, {4, 7}, {7, 10}}};
  for (const auto& [entry, gear] : legend_) {
    rolls_[gear.equipStar] = usual;
    // `baseValue` looks this attribute up with `at`, which throws when it is missing, so it gets
    // an entry even if no setting names it.
    attributes_.try_emplace(gear.attribute);
  }
  for (const char* file : {"Equip/EquipConfigNew2.csv", "Equip/EquipPromoteConfig.csv"})
    for (const EquipSetting& setting : tableRows<EquipSetting>(file))
      if (!setting.value.items().empty()) read(setting);
  for (const Score& row : tableRows<Score>("Equip/attributes.csv")) attributes_[row.Id].score = row.score;
  for (const PromoteWeight& row : tableRows<PromoteWeight>("Equip/promotions.csv")) promotions_.push_back(row.weight);
}

// Files one setting under its place. The key is a word for some sets and a number for others: a
// grade for `baseStar` and `lastStar`, a subtype for `lastWeight`. A set with another name changes
// nothing.
void EquipRules::read(const EquipSetting& setting) {
  const auto& [set, key, value] = setting;
  const int number = std::atoi(key.c_str());
  if (set == "enhanceRatio") attributes_[attributeOf(key)].enhanceRatio = value[0].number(1);
  if (set == "lastFactor") fromValue(value, attributes_[attributeOf(key)].lastFactor);
  if (set == "wordBase") attributes_[attributeOf(key)].wordBase = value[0].number();
  if (set == "wordValue") fromValue(value, attributes_[attributeOf(key)].wordValue);
  if (set == "baseStar") fromValue(value, rolls_[number].baseStar);
  if (set == "lastStar") fromValue(value, rolls_[number].lastStar);
  if (set == "lastWeight")
    for (const engine::Value& slot : value.items()) {
      // Each slot gets its list even when it stays empty, since `wordAttributes` finds a slot by
      // its position. "attack1" and "attack2" are one attribute and go in once, so that both
      // together do not double its chance.
      std::vector<int>& words = words_[number].emplace_back();
      for (const engine::Value& choice : slot.items())
        for (const engine::Value& word : choice[0].items())
          if (const int attribute = attributeOf(word.text()); !contains(words, attribute)) words.push_back(attribute);
    }
  if (set == "material" && key == "1")
    for (const engine::Value& group : value.items())
      for (const engine::Value& each : group.items()) {
        // Powder is kept as a number of its own, apart from the other materials.
        Prize prize;
        fromValue(each, prize);
        if (prize.entry == POWDER)
          promotePrice_.powder = prize.count;
        else
          promotePrice_.material.push_back(prize);
      }
}

// The step that leads from `level` to the next one. Null for an unknown piece, at the highest
// level, or where the table has no row; `planEnhancing` stops there.
const EnhanceStep* EquipRules::enhanceStep(int entry, int level) const {
  const LegendGear* gear = legend(entry);
  return gear && level < MOST_ENHANCED ? valueAt(enhance_, gear->equipStar, level) : nullptr;
}

const WorkPrice* EquipRules::recastPrice(int entry) const {
  const LegendGear* gear = legend(entry);
  return gear ? valueAt(prices_, Recast, gear->equipStar) : nullptr;
}

// Grades above 3 pay what grade 3 pays, those from 11 on included.
const WorkPrice* EquipRules::refinePrice(int entry) const {
  const LegendGear* gear = legend(entry);
  return gear ? valueAt(prices_, Refine, std::min(gear->equipStar, 3)) : nullptr;
}

// An empty prize when the row is missing or names no material.
Prize EquipRules::skillPrice() const {
  const WorkPrice* price = valueAt(prices_, Reskill, LEGEND_GRADES);
  return price && !price->material.empty() ? price->material.front() : Prize{};
}

// With `week` set, only the heroes' grades pay half, and only for steps that start at
// WEEK_FROM_LEVEL or higher.
int EquipRules::enhanceFunds(const EnhanceStep& step, bool week) {
  return week && step.equipStar <= LEGEND_GRADES && step.level >= WEEK_FROM_LEVEL ? halfOf(step.needFunds)
                                                                                  : step.needFunds;
}

int EquipRules::starFunds(const StarStep& step, bool week) {
  return week && step.stars >= WEEK_FROM_STAR ? halfOf(step.funds) : step.funds;
}

// Climbs one level at a time while the coins and the material last. With 250 coins and steps of
// 100 it ends two levels higher, with 200 in `funds` and FUNDS as the reason. Reaching `highest`
// or the last step of the table leaves no reason in `stop`.
EnhancePlan EquipRules::planEnhancing(int entry, int level, int highest, int64_t coins,
                                      const std::function<int(int item)>& held, bool week) const {
  EnhancePlan plan{.level = level};
  for (; plan.level < highest; ++plan.level) {
    const EnhanceStep* step = enhanceStep(entry, plan.level);
    if (!step) break;
    const int funds = enhanceFunds(*step, week);
    // Coins are looked at first, so FUNDS is the reason when both fall short. Both checks count
    // what the earlier steps of the plan already take.
    if (plan.funds + funds > coins)
      plan.stop = EnhancePlan::FUNDS;
    else if (step->materialList.entry && held(step->materialList.entry) < plan.count + step->materialList.count)
      plan.stop = EnhancePlan::MATERIAL;
    // Leaves before the step is added, so the totals cover only steps that can be paid.
    if (plan.stop) break;
    plan.funds += funds;
    if (!step->materialList.entry) continue;
    plan.count += step->materialList.count;
    plan.material = step->materialList.entry;  // a grade needs one kind
  }
  return plan;
}

// A step holds the bonus that is reached after it, so a piece at level 5 reads the step of level
// 4.
double EquipRules::bonus(const EquipPiece& piece) const {
  const EnhanceStep* last = enhanceStep(piece.entry, piece.level - 1);
  return last ? last->value : 0;
}

// Roll, stars and enhancing multiply each other: a value of 1000 with a factor of 0.9, a star
// ratio of 0.2 and a bonus of 0.5 at an `enhanceRatio` of 1 gives 1000 * 0.9 * 1.2 * 1.5 = 1620.
// It is not rounded here; `valuesOf` does that.
double EquipRules::baseValue(const EquipPiece& piece) const {
  const LegendGear* gear = legend(piece.entry);
  if (!gear) return 0;
  const StarStep* star = starStep(piece.star - 1);
  return gear->value * piece.build.baseFactorValue * (1 + (star ? star->ratio : 0)) *
         (1 + bonus(piece) * attributes_.at(gear->attribute).enhanceRatio);
}

// Works on its own copy: the best roll at the level and stars that the piece has now.
double EquipRules::highestValue(EquipPiece piece) const {
  piece.build.baseFactorValue = rollsOf(piece.entry).baseStar.back().high;
  return baseValue(piece);
}

// Before stars and enhancing: a value of 1000 with the usual rolls gives 600 to 1000. The entry
// must be known, since `at` throws otherwise.
ValueRange EquipRules::baseRange(int entry) const {
  const std::vector<ValueRange>& rolls = rollsOf(entry).baseStar;
  const double value = legend_.at(entry).value;
  return {value * rolls.front().low, value * rolls.back().high};
}

int EquipRules::factorGrade(int entry, double factor) const { return gradeIn(rollsOf(entry).baseStar, factor); }

double EquipRules::wordValue(const EquipPiece& piece, const RolledWord& word) const {
  const WorkAttribute* attribute = valueAt(attributes_, word.attribute);
  const LegendGear* gear = legend(piece.entry);
  if (!attribute || !gear) return 0;
  return word.value * entryOr(attribute->lastFactor, gear->equipStar - 1, 0.0) *
         (1 + bonus(piece) * attribute->enhanceRatio);
}

// A word rolled at exactly 4 is of grade 1 by the usual rolls, but of grade 2 when `isNew` is set.
int EquipRules::wordGrade(int entry, const RolledWord& word, bool isNew) const {
  return gradeIn(rollsOf(entry).lastStar, word.value, isNew);
}

std::vector<int> EquipRules::wordAttributes(int entry, int slot) const {
  const LegendGear* gear = legend(entry);
  const auto* slots = gear ? valueAt(words_, gear->subtype) : nullptr;
  return slots ? entryOr(*slots, slot - 1, std::vector<int>()) : std::vector<int>();
}

// How many words a legendary piece bears: one more for each grade, three at most.
int EquipRules::wordCount(int entry) const {
  constexpr int MOST = 3;
  const LegendGear* gear = legend(entry);
  return gear && gear->equipStar <= LEGEND_GRADES ? std::min(gear->equipStar, MOST) : 0;
}

// Sends the two edges of the grade through `wordValue` as if they were rolled. The slot does not
// matter there, so 1 will do.
ValueRange EquipRules::wordRange(const EquipPiece& piece, int attribute, int grade) const {
  const ValueRange rolls = entryOr(rollsOf(piece.entry).lastStar, grade - 1, ValueRange{});
  return {wordValue(piece, {1, attribute, rolls.low}), wordValue(piece, {1, attribute, rolls.high})};
}

// Items go first and diamonds cover the rest: three words with one item held take that item and
// twice LOCK_DIAMONDS.
LockPrice EquipRules::lockPrice(int words, int heldItems) {
  const int items = std::min(words, heldItems);
  return {items, (words - items) * LOCK_DIAMONDS};
}

// Rounded down to whole points: 2.5 times 3 gives 7. Unlike the extra words, it does not grow with
// enhancing.
int EquipRules::promoteValue(const PromoteWord& word) const {
  const WorkAttribute* attribute = valueAt(attributes_, word.attribute);
  return attribute ? int(std::floor(attribute->wordBase * word.value)) : 0;
}

// 0 means that there is no promotion, -1 that its attribute is unknown or its value lies in none
// of the grades. On a shared edge the lower grade is taken.
int EquipRules::promoteGrade(const PromoteWord& word) const {
  if (!word.isThere()) return 0;
  const WorkAttribute* attribute = valueAt(attributes_, word.attribute);
  if (!attribute) return -1;
  const auto& grades = attribute->wordValue;
  const auto held = std::ranges::find_if(grades, [&](const ValueRange& grade) { return grade.holds(word.value); });
  return held != grades.end() ? int(held - grades.begin()) + 1 : -1;
}

int EquipRules::socketCount(int entry) const {
  const LegendGear* gear = legend(entry);
  return gear ? entryOr(opEquipStarToStoneCount, gear->equipStar, 0) : 0;
}

EquipRules::SocketLock EquipRules::socketLock(const EquipPiece& piece, int socket) const {
  constexpr int LAST_CLOSED_STAGE = 2;
  const LegendGear* gear = legend(piece.entry);
  const GemSocket* row = valueAt(gems.sockets, socket);
  SocketLock lock;
  if (!row || !gear) return lock;
  // One condition that fails closes the socket, whatever the others say. A kind that is not known
  // here counts as met.
  for (const engine::Value& condition : row->condition.items()) {
    const std::string& kind = condition[0].text();
    const int64_t value = condition[1].whole();
    bool holds = true, stars = false;
    if (kind == "promate") holds = promoteGrade(piece.build.finalPromote) >= value;
    if (kind == "star") {
      holds = piece.star >= value;
      stars = true;
    }
    if (kind == "equipStar") {
      // For a mask the number in the condition is not looked at: its stage must be above 2. When
      // it is not, the lock asks for stars.
      stars = gear->stage > 0;  // masks count by their stage
      holds = stars ? gear->stage > LAST_CLOSED_STAGE : gear->equipStar >= value;
    }
    lock.closed |= !holds;
    lock.wantsStars |= !holds && stars;
  }
  return lock;
}

double EquipRules::scoreOf(int attribute) const {
  const WorkAttribute* known = valueAt(attributes_, attribute);
  return known ? known->score : 1;
}

// Dividing by the table's value leaves only roll, stars and enhancing: a piece of rank 3 with a
// factor of 0.9 and neither of the others has a base of 200 * 3 * 0.9 = 540. That value must not
// be 0. Fractions are dropped once, from the sum, while `valuesOf` drops them part by part.
int EquipRules::score(const EquipPiece& piece) const {
  const LegendGear* gear = legend(piece.entry);
  if (!gear) return 0;
  // What boots and masks give is small in number and great in effect.
  const double base = 200 * gear->rank() * baseValue(piece) / gear->value;
  double words = 0;
  for (const RolledWord& word : piece.build.wordTable) words += wordValue(piece, word) * scoreOf(word.attribute);
  const PromoteWord& promoted = piece.build.finalPromote;
  for (const auto& [attribute, value] : gemValues(piece.gems)) words += value * scoreOf(attribute);
  return int(base + words + (promoted.isThere() ? promoteValue(promoted) * scoreOf(promoted.attribute) : 0));
}

// The new mask takes the highest level and the most stars, even from different masks: level 10
// with 2 stars and level 4 with 5 stars make level 10 with 5 stars. Its build comes whole from one
// of them, and gems do not come along.
EquipRules::MergedMask EquipRules::mergeMasks(const std::vector<EquipPiece>& masks) const {
  MergedMask merged{.piece = {.entry = FUSED_MASK}};
  for (const EquipPiece& mask : masks) {
    merged.piece.level = std::max(merged.piece.level, mask.level);
    merged.piece.star = std::max(merged.piece.star, mask.star);
  }
  const auto with = [&merged](const EquipPiece& mask) {
    EquipPiece piece = merged.piece;
    piece.build = mask.build;
    return piece;
  };
  // The builds are compared on the merged mask, so that a mask's own level does not decide. The
  // first of equals wins, and without masks the bare piece is returned.
  const auto best = std::ranges::max_element(masks, {}, [&](const EquipPiece& mask) { return score(with(mask)); });
  if (best == masks.end()) return merged;
  return {size_t(best - masks.begin()), with(*best)};
}

// Sockets without a known gem add nothing. What the gems bring as a set comes on top.
Bonuses EquipRules::gemValues(const std::vector<int32_t>& set) const {
  Bonuses values;
  for (const int entry : set)
    if (const GemConfig* gem = gems.gem(entry)) add(values, gem->effects);
  for (const GemResonance* step : gems.reached(set)) add(values, step->effect);
  return values;
}

// The poorest gear of legend is a grade above ordinary gear.
int EquipRules::starOf(const LegendGear* gear) {
  // Grade 1 of the heroes' gear counts as 2, while grade 13 counts as its rank, 3.
  if (!gear) return 1;
  return gear->equipStar <= LEGEND_GRADES ? gear->equipStar + 1 : gear->rank();
}

int EquipRules::resonance(EquipResonateType kind, const std::vector<EquipPiece>& worn) const {
  constexpr size_t SLOTS = 4;
  constexpr int LEAST_PROMOTED_STAR = 3;
  // With fewer than four pieces there is no resonance, and `min` below never meets an empty list.
  if (worn.size() < SLOTS) return 0;
  // The weakest piece decides: levels 40, 38, 45 and 30 count as 30. For promotions, a piece below
  // the least star counts as 0, and so does a promotion of grade -1.
  return std::ranges::min(worn | std::views::transform([&](const EquipPiece& piece) {
                            const LegendGear* gear = legend(piece.entry);
                            const int star = starOf(gear);
                            if (kind == resonateEquipStar) return gear ? gear->equipStar : 0;
                            if (kind == resonateRideEquipStar) return star;
                            if (kind != resonatePromote) return piece.level;
                            return star < LEAST_PROMOTED_STAR ? 0 : std::max(promoteGrade(piece.build.finalPromote), 0);
                          }));
}

Bonuses EquipRules::resonanceValues(std::initializer_list<EquipResonateType> kinds,
                                    const std::vector<EquipPiece>& worn) const {
  Bonuses values;
  for (const EquipResonateType kind : kinds) {
    const auto& tiers = gems.resonances.at(kind);
    // The tier before the first one above is the highest reached: with tiers at 10, 20 and 30, a
    // resonance of 25 takes that of 20. Its effect stands alone; those of lower tiers are not
    // added.
    const auto above = tiers.upper_bound(resonance(kind, worn));
    if (above == tiers.begin()) continue;
    add(values, std::prev(above)->second.effect);
  }
  return values;
}

// An unknown piece still gives what its gems are worth. Each word is cut to whole points before it
// is added, so two of 10.7 give 20 and not 21.
Bonuses EquipRules::valuesOf(const EquipPiece& piece) const {
  const LegendGear* gear = legend(piece.entry);
  Bonuses values = gemValues(piece.gems);
  if (!gear) return values;
  const double base = baseValue(piece);  // as it is read: luck to the hundredth, all else in whole points
  if (!speedShare(piece)) values[gear->attribute] += gear->attribute == LUCK ? base : int(base);
  for (const RolledWord& word : piece.build.wordTable) values[word.attribute] += int(wordValue(piece, word));
  if (const PromoteWord& word = piece.build.finalPromote; word.isThere()) values[word.attribute] += promoteValue(word);
  return values;
}

// A table value below 1 marks a share instead of points. `valuesOf` leaves it out, so whoever
// wants the whole worth of a piece must ask here too.
double EquipRules::speedShare(const EquipPiece& piece) const {
  const LegendGear* gear = legend(piece.entry);
  return gear && gear->value < 1 ? baseValue(piece) : 0;
}

// The factor is drawn before the words, and there is no promotion yet.
EquipBuild EquipRules::newBuild(int entry, Random& random) const {
  return {.baseFactorValue = rollFactor(entry, random), .wordTable = rollWords(entry, {}, false, random)};
}

double EquipRules::rollFactor(int entry, Random& random) const { return rollIn(rollsOf(entry).baseStar, random); }

// Locked slots are missing from the result, so the caller has to keep their old words. Slots
// without attributes to choose from are passed over as well.
std::vector<RolledWord> EquipRules::rollWords(int entry, const std::vector<int>& lockedSlots, bool blessed,
                                              Random& random) const {
  const GradeRolls& grade = rollsOf(entry);
  std::vector<RolledWord> words;
  for (int slot = 1; slot <= wordCount(entry); ++slot) {
    if (contains(lockedSlots, slot)) continue;
    const std::vector<int> attributes = wordAttributes(entry, slot);
    if (attributes.empty()) continue;
    // A blessing draws a second time and keeps the better roll: 4.2 and 6.8 give 6.8. It has no
    // say in the attribute.
    const double roll = rollIn(grade.lastStar, random);
    words.push_back({slot, attributes.at(random() % attributes.size()),
                     blessed ? std::max(roll, rollIn(grade.lastStar, random)) : roll});
  }
  return words;
}

// Draws a grade by weight, then an attribute, then a whole number within that grade. Weights of 6,
// 3 and 1 give the first grade six times in ten, and a blessing keeps the higher of two draws. The
// attributes are those of the first slot; without them no word comes back.
PromoteWord EquipRules::rollPromote(int entry, bool blessed, Random& random) const {
  std::discrete_distribution<size_t> grades(promotions_.begin(), promotions_.end());
  const size_t first = grades(random), grade = blessed ? std::max(first, grades(random)) : first;
  const std::vector<int> attributes = wordAttributes(entry, 1);
  if (attributes.empty()) return {};
  const int attribute = attributes[random() % attributes.size()];
  const WorkAttribute* known = valueAt(attributes_, attribute);
  // `grade` counts from 0 here, unlike in `promoteGrade`. Where the attribute has no range for it,
  // the value is 1.
  const ValueRange range = known ? entryOr(known->wordValue, int64_t(grade), ValueRange{1, 1}) : ValueRange{1, 1};
  return {attribute, std::uniform_int_distribution(int(range.low), int(range.high))(random)};
}
