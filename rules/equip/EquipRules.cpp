#include "rules/equip/EquipRules.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <ranges>

#include "rules/equip/MaskConfig.h"

namespace {

ValueRange rangeOf(const engine::Value& pair) { return {pair[size_t(0)].number(), pair[size_t(1)].number()}; }

// Which of the ranges holds the value, from 1; the first one when none does. Neighbours share their edge.
int gradeIn(const engine::Value& ranges, double value, bool higher = false) {
  int grade = 0, found = 0;
  for (const engine::Value& range : ranges.items()) {
    ++grade;
    if (rangeOf(range).holds(value) && (higher || !found)) found = grade;
  }
  return std::max(found, 1);
}

double rollIn(const engine::Value& ranges, EquipRules::Random& random) {
  const double low = rangeOf(ranges.items().front()).low, high = rangeOf(ranges.items().back()).high;
  return std::round(std::uniform_real_distribution(low, high)(random) * 100) / 100;
}

int halfOf(int funds) { return (funds + 1) / 2; }

// What spirits and mounts wear follows the same rules, by tables of its own.
template <class Row>
std::vector<Row> allGear(const std::string& file) {
  std::vector<Row> rows = tableRows<Row>("Equip/" + file);
  std::ranges::copy(tableRows<Row>("MagicEquip/" + file), std::back_inserter(rows));
  return rows;
}

}  // namespace

EquipRules::EquipRules()
    : legend_(rowsBy(&LegendGear::entry, allGear<LegendGear>("legend.csv"))),
      enhance_(rowsBy(&EnhanceStep::grade, &EnhanceStep::level, allGear<EnhanceStep>("enhance.csv"))),
      stars_(rowsBy(&StarStep::stars, tableRows<StarStep>("Equip/EquipAddStarConfig.csv"))),
      advance_(rowsBy(&AdvanceStep::entry, tableRows<AdvanceStep>("Equip/EquipAdvanceConfig.csv"))),
      prices_(rowsBy(&WorkPrice::work, &WorkPrice::grade, tableRows<WorkPrice>("Equip/prices.csv"))),
      grades_(rowsBy(&GradeRow::grade, allGear<GradeRow>("grades.csv"))),
      attributes_(rowsBy(&WorkAttribute::Id, tableRows<WorkAttribute>("Equip/attributes.csv"))),
      words_(rowsBy(&WordChoice::subtype, &WordChoice::slot, tableRows<WordChoice>("Equip/words.csv"))),
      promotions_(tableRows<PromoteGrade>("Equip/promotions.csv")) {}

const EnhanceStep* EquipRules::enhanceStep(int entry, int level) const {
  const LegendGear* gear = legend(entry);
  return gear && level < MOST_ENHANCED ? valueAt(enhance_, gear->grade, level) : nullptr;
}

const WorkPrice* EquipRules::recastPrice(int entry) const {
  const LegendGear* gear = legend(entry);
  return gear ? valueAt(prices_, "recast", gear->grade) : nullptr;
}

const WorkPrice* EquipRules::refinePrice(int entry) const {
  const LegendGear* gear = legend(entry);
  return gear ? valueAt(prices_, "refine", std::min(gear->grade, 3)) : nullptr;
}

int EquipRules::enhanceFunds(const EnhanceStep& step, bool week) {
  return week && step.grade <= LEGEND_GRADES && step.level >= WEEK_FROM_LEVEL ? halfOf(step.needFunds) : step.needFunds;
}

int EquipRules::starFunds(const StarStep& step, bool week) {
  return week && step.stars >= WEEK_FROM_STAR ? halfOf(step.funds) : step.funds;
}

EnhancePlan EquipRules::planEnhancing(int entry, int level, int highest, int64_t coins,
                                      const std::function<int(int item)>& held, bool week) const {
  EnhancePlan plan{.level = level};
  for (; plan.level < highest; ++plan.level) {
    const EnhanceStep* step = enhanceStep(entry, plan.level);
    if (!step) break;
    const int funds = enhanceFunds(*step, week);
    if (plan.funds + funds > coins)
      plan.stop = EnhancePlan::FUNDS;
    else if (step->count && held(step->material) < plan.count + step->count)
      plan.stop = EnhancePlan::MATERIAL;
    if (plan.stop) break;
    plan.funds += funds;
    plan.count += step->count;
    if (step->count) plan.material = step->material;  // a grade needs one kind
  }
  return plan;
}

double EquipRules::bonus(const EquipPiece& piece) const {
  const EnhanceStep* last = enhanceStep(piece.entry, piece.level - 1);
  return last ? last->value : 0;
}

double EquipRules::baseValue(const EquipPiece& piece) const {
  const LegendGear* gear = legend(piece.entry);
  if (!gear) return 0;
  const StarStep* star = starStep(piece.star - 1);
  return gear->value * piece.build.baseFactorValue * (1 + (star ? star->ratio : 0)) *
         (1 + bonus(piece) * attributes_.at(gear->attribute).enhanceRatio);
}

double EquipRules::highestValue(EquipPiece piece) const {
  piece.build.baseFactorValue = 1;
  return baseValue(piece);
}

ValueRange EquipRules::baseRange(int entry) const {
  const engine::Value& rolls = gradeOf(entry).baseStar;
  const double value = legend_.at(entry).value;
  return {value * rangeOf(rolls.items().front()).low, value * rangeOf(rolls.items().back()).high};
}

int EquipRules::factorGrade(int entry, double factor) const { return gradeIn(gradeOf(entry).baseStar, factor); }

double EquipRules::wordValue(const EquipPiece& piece, const RolledWord& word) const {
  const WorkAttribute* attribute = valueAt(attributes_, word.attribute);
  const LegendGear* gear = legend(piece.entry);
  if (!attribute || !gear) return 0;
  return word.value * attribute->lastFactor.at(size_t(gear->grade - 1)) * (1 + bonus(piece) * attribute->enhanceRatio);
}

int EquipRules::wordGrade(int entry, const RolledWord& word, bool isNew) const {
  return gradeIn(gradeOf(entry).lastStar, word.value, isNew);
}

std::vector<int> EquipRules::wordAttributes(int entry, int slot) const {
  const LegendGear* gear = legend(entry);
  const WordChoice* choice = gear ? valueAt(words_, gear->subtype, slot) : nullptr;
  return choice ? choice->attributes : std::vector<int>{};
}

ValueRange EquipRules::wordRange(const EquipPiece& piece, int attribute, int grade) const {
  const ValueRange rolls = rangeOf(gradeOf(piece.entry).lastStar[size_t(grade - 1)]);
  return {wordValue(piece, {1, attribute, rolls.low}), wordValue(piece, {1, attribute, rolls.high})};
}

LockPrice EquipRules::lockPrice(int words, int heldItems) {
  const int items = std::min(words, heldItems);
  return {items, (words - items) * LOCK_DIAMONDS};
}

int EquipRules::promoteValue(const PromoteWord& word) const {
  const WorkAttribute* attribute = valueAt(attributes_, word.attribute);
  return attribute ? int(std::floor(attribute->wordBase * word.value)) : 0;
}

int EquipRules::promoteGrade(const PromoteWord& word) const {
  if (!word.isThere()) return 0;
  const auto held = std::ranges::find_if(
      promotions_, [&](const PromoteGrade& grade) { return grade.min <= word.value && word.value <= grade.max; });
  return held != promotions_.end() ? held->grade : -1;
}

int EquipRules::socketCount(int entry) const {
  const LegendGear* gear = legend(entry);
  return gear && gear->grade <= LEGEND_GRADES ? opEquipStarToStoneCount[size_t(gear->grade)] : 0;
}

EquipRules::SocketLock EquipRules::socketLock(const EquipPiece& piece, int socket) const {
  constexpr int LAST_CLOSED_STAGE = 2;
  const LegendGear* gear = legend(piece.entry);
  const GemSocket* row = valueAt(gems.sockets, socket);
  SocketLock lock;
  if (!row || !gear) return lock;
  for (const engine::Value& condition : row->condition.items()) {
    const std::string& kind = condition[size_t(0)].text();
    const int64_t value = condition[size_t(1)].whole();
    bool holds = true, stars = false;
    if (kind == "promate") holds = promoteGrade(piece.build.finalPromote) >= value;
    if (kind == "star") {
      holds = piece.star >= value;
      stars = true;
    }
    if (kind == "equipStar") {
      stars = gear->stage > 0;  // masks count by their stage
      holds = stars ? gear->stage > LAST_CLOSED_STAGE : gear->grade >= value;
    }
    lock.closed |= !holds;
    lock.wantsStars |= !holds && stars;
  }
  return lock;
}

int EquipRules::score(const EquipPiece& piece) const {
  const LegendGear* gear = legend(piece.entry);
  if (!gear) return 0;
  // What boots and masks give is small in number and great in effect.
  const double base = 200 * gear->rank() * baseValue(piece) / gear->value;
  const auto worth = [&](int attribute) { return attributes_.at(attribute).score; };
  double words = 0;
  for (const RolledWord& word : piece.build.wordTable) words += wordValue(piece, word) * worth(word.attribute);
  const PromoteWord& promoted = piece.build.finalPromote;
  for (const auto& [attribute, value] : gemValues(piece.gems)) words += value * worth(attribute);
  return int(base + words + (promoted.isThere() ? promoteValue(promoted) * worth(promoted.attribute) : 0));
}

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
  const auto best = std::ranges::max_element(masks, {}, [&](const EquipPiece& mask) { return score(with(mask)); });
  if (best == masks.end()) return merged;
  return {size_t(best - masks.begin()), with(*best)};
}

Bonuses EquipRules::gemValues(const std::vector<int32_t>& set) const {
  Bonuses values;
  for (const int entry : set)
    if (const GemConfig* gem = gems.gem(entry)) add(values, gem->effects);
  for (const GemResonance* step : gems.reached(set)) add(values, step->effect);
  return values;
}

// The poorest gear of legend is a grade above ordinary gear.
int EquipRules::starOf(const LegendGear* gear) {
  if (!gear) return 1;
  return gear->grade <= LEGEND_GRADES ? gear->grade + 1 : gear->rank();
}

int EquipRules::resonance(EquipResonateType kind, const std::vector<EquipPiece>& worn) const {
  constexpr size_t SLOTS = 4;
  constexpr int LEAST_PROMOTED_STAR = 3;
  if (worn.size() < SLOTS) return 0;
  return std::ranges::min(worn | std::views::transform([&](const EquipPiece& piece) {
                            const int star = starOf(legend(piece.entry));
                            if (kind == resonateEquipStar || kind == resonateRideEquipStar) return star;
                            if (kind != resonatePromote) return piece.level;
                            return star < LEAST_PROMOTED_STAR ? 0 : std::max(promoteGrade(piece.build.finalPromote), 0);
                          }));
}

Bonuses EquipRules::resonanceValues(std::initializer_list<EquipResonateType> kinds,
                                    const std::vector<EquipPiece>& worn) const {
  Bonuses values;
  for (const EquipResonateType kind : kinds) {
    const auto& tiers = gems.resonances.at(kind);
    const auto above = tiers.upper_bound(resonance(kind, worn));
    if (above == tiers.begin()) continue;
    add(values, std::prev(above)->second.effect);
  }
  return values;
}

Bonuses EquipRules::valuesOf(const EquipPiece& piece) const {
  const LegendGear* gear = legend(piece.entry);
  Bonuses values = gemValues(piece.gems);
  if (!gear) return values;
  if (!speedShare(piece)) values[gear->attribute] += int(baseValue(piece));
  for (const RolledWord& word : piece.build.wordTable) values[word.attribute] += int(wordValue(piece, word));
  if (const PromoteWord& word = piece.build.finalPromote; word.isThere()) values[word.attribute] += promoteValue(word);
  return values;
}

double EquipRules::speedShare(const EquipPiece& piece) const {
  const LegendGear* gear = legend(piece.entry);
  return gear && gear->value < 1 ? baseValue(piece) : 0;
}

EquipBuild EquipRules::newBuild(int entry, Random& random) const {
  return {.baseFactorValue = rollFactor(entry, random), .wordTable = rollWords(entry, {}, false, random)};
}

double EquipRules::rollFactor(int entry, Random& random) const { return rollIn(gradeOf(entry).baseStar, random); }

std::vector<RolledWord> EquipRules::rollWords(int entry, const std::vector<int>& lockedSlots, bool blessed,
                                              Random& random) const {
  const GradeRow& grade = gradeOf(entry);
  std::vector<RolledWord> words;
  for (int slot = 1; slot <= grade.words; ++slot) {
    if (contains(lockedSlots, slot)) continue;
    const std::vector<int> attributes = wordAttributes(entry, slot);
    const double roll = rollIn(grade.lastStar, random);
    words.push_back({slot, attributes.at(random() % attributes.size()),
                     blessed ? std::max(roll, rollIn(grade.lastStar, random)) : roll});
  }
  return words;
}

PromoteWord EquipRules::rollPromote(int entry, bool blessed, Random& random) const {
  std::vector<double> weights;
  for (const PromoteGrade& grade : promotions_) weights.push_back(grade.weight);
  std::discrete_distribution<size_t> grades(weights.begin(), weights.end());
  const size_t first = grades(random);
  const PromoteGrade& grade = promotions_.at(blessed ? std::max(first, grades(random)) : first);
  const std::vector<int> attributes = wordAttributes(entry, 1);
  return {attributes.at(random() % attributes.size()), std::uniform_int_distribution(grade.min, grade.max)(random)};
}
