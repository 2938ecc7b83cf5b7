/*
 * Turns equipment records into the values and texts that windows show, and follows the forge's
 * weeks and powder boxes. The free functions take what the server told in the record first and
 * fall back to the formulas behind equipRules() where it said nothing. Previews go through
 * afterWork(), which changes a copy and leaves the real piece alone. The Workshop object holds the
 * counts of the weeks, which arrive through receive(), and a one-time wait for a powder box.
 */
#include "game/logic/equip/Workshop.h"

#include <cmath>

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/equip/EquipSkills.h"
#include "game/logic/item/BonusText.h"
#include "game/logic/text/Figures.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
#include "rules/Tables.h"

namespace {

// One set of rules for the client, shared by whoever calls equipRules().
struct Rules : Singleton<Rules> {
  const EquipRules rules;
};

ON_SERVER_MESSAGE(G2C_EQUIP_CAST, announce<EQUIP_RESET_RETURN>);
ON_SERVER_MESSAGE(G2C_EQUIP_CAST_CHOOSE, announce<EQUIP_RESET_CHOOSE_RETURN>);

void onAdvanced(const G2C_EQUIP_ADVANCE& message) { FireEvent(JIN_SHENG_SUCCESS, {message.newItem}); }
ON_SERVER_MESSAGE(G2C_EQUIP_ADVANCE, onAdvanced);
void onCount(const G2C_GLOBAL_CELEBRATE_ONE_YEAR2& message) {
  Workshop::getInstance().receive(message.name, message.count);
}
ON_SERVER_MESSAGE(G2C_GLOBAL_CELEBRATE_ONE_YEAR2, onCount);

}  // namespace

const EquipRules& equipRules() { return Rules::getInstance().rules; }

std::string equipValueText(const ItemTemplate& piece, double value) {
  // A single enhance level may add no more than a tenth: it must show.
  if (piece.type == ITEM_TYPE_SHOE) return format("%.2f%%", value * 100);
  if (piece.type == ITEM_TYPE_MASK) return format("%.2f", value);
  // A share such as 0.05 is shown as 5 percent. Zero does not count as a share and falls to the
  // whole number below.
  if (value > 0 && value < 1) return percentText(value * 100, 2);  // the speed of wings and horseshoes
  // Rounds down, so 119.9 reads 119.
  return std::to_string(int64_t(std::floor(value)));
}

// The server's list wins whenever it has an entry. A piece without one gets a single computed
// value if it is legend gear; for other gear the list stays empty, and callers must expect that.
std::vector<Bonus> baseValues(const Item& piece) {
  const LegendGear* gear = equipRules().legend(piece.data.entry);
  if (!piece.data.fixed_value.empty() || !gear) return piece.data.fixed_value;
  return {{gear->attribute, equipRules().baseValue(piece.data.piece())}};
}

// What a server has told, times a factor. It must not read 179 for what a double has lost of 180.
static double scaled(double told, double factor) { return std::round(told * factor * 1e6) / 1e6; }

// A ratio, for scaling values that the server told: 150 at best against 120 now gives 1.25. A base
// of zero gives 1, which avoids the division and leaves a value as it is.
double bestRoll(const Item& piece) {
  const double now = equipRules().baseValue(piece.data.piece());
  return now ? equipRules().highestValue(piece.data.piece()) / now : 1;
}
// Without a told value the table's highest is the answer. A told one is scaled by the ratio
// instead, so 120 at 1.25 becomes 150.
double atBestRoll(const Item& piece, const Bonus& base) {
  return piece.data.fixed_value.empty() ? equipRules().highestValue(piece.data.piece())
                                        : scaled(base.value, bestRoll(piece));
}

// Spirits and mounts have gear for what grows by shares and by hundredths, too.
static std::string baseBonusText(const Item& piece, const Bonus& bonus) {
  constexpr int LAST_WHOLE = 5;
  // An attribute above LAST_WHOLE or a value below 1 takes the wording of its attribute; the rest,
  // and gear for pets, is worded by the type of the piece.
  const bool isFine = !piece.ref->isForPets() && (bonus.value < 1 || bonus.attribute > LAST_WHOLE);
  return isFine ? bonusText(bonus.attribute, bonus.value)
                : bonusText(ItemSystem::getInstance().attribute(bonus.attribute).name,
                            equipValueText(*piece.ref, bonus.value));
}

std::string baseValueText(const Item& piece) {
  std::string text;
  for (const Bonus& bonus : baseValues(piece))
    text += (text.empty() ? "" : Localize_cns("DOUHAO")) + baseBonusText(piece, bonus);
  return text;
}

// The told value counts only if the same slot still bears the same attribute. After a change of
// word in that slot the old number would belong to another attribute, so the formula answers
// instead.
double wordValue(const Item& piece, const RolledWord& word) {
  const RolledWord* told = findBy(piece.data.append_value, &RolledWord::slot, word.slot);
  const bool isKnown = told && told->attribute == word.attribute;
  return isKnown ? told->value : equipRules().wordValue(piece.data.piece(), word);
}

Own<Item> copyOf(const Item& piece) {
  auto copy = make<Item>();
  copy->data = piece.data;
  copy->ref = piece.ref;
  return copy;
}

// Works on a copy, so the piece in the bag stays untouched. The server has not told the values of
// a piece that does not exist yet, so they are derived from the change in the record.
Own<Item> afterWork(const Item& piece, const std::function<void(ItemRecord& record)>& work) {
  Own<Item> after = copyOf(piece);
  work(after->data);
  // The work may have changed the entry, as an advance does, so the template is looked up again.
  after->ref = ItemSystem::getInstance().getItemTemplateInfo(after->data.entry);
  const double before = equipRules().baseValue(piece.data.piece());
  // Told values grow by the same ratio as the formula's base: if that goes from 100 to 120, a told
  // 110 becomes 132. A base of zero leaves them unchanged.
  const double growth = before ? equipRules().baseValue(after->data.piece()) / before : 1;
  for (Bonus& bonus : after->data.fixed_value) bonus.value = scaled(bonus.value, growth);
  // These told word values belong to the piece before the work. Without them wordValue() falls
  // back to the formula for the new record.
  after->data.append_value.clear();
  return after;
}

std::string shortTips(const Item& piece) {
  const std::string own = baseValueText(piece);
  return own.empty() ? piece.ref->description : own;
}

// The cast drops the fraction, so 12.9 reads +12, while 0.05 reads as a percentage.
std::string amountText(double value) {
  return "+" + (value > 0 && value < 1 ? percentText(value * 100) : std::to_string(int64_t(value)));
}

std::string wordText(const Item& piece, const RolledWord& word, bool isNew) {
  constexpr const char* COLOURS[] = {"lime", "cyan", "orange"};
  // A new word has no told value yet, and the one in the record may belong to the word it would
  // replace, so the formula is asked directly.
  const double value = isNew ? equipRules().wordValue(piece.data.piece(), word) : wordValue(piece, word);
  return XmlConverter::coloured(
      COLOURS[equipRules().wordGrade(piece.data.entry, word, isNew) - 1],
      format("%s(%s)", ItemSystem::getInstance().attribute(word.attribute).name, amountText(value)));
}

std::string possibleWord(const EquipPiece& piece, int slot) {
  const EquipRules& rules = equipRules();
  std::string words;
  // The range shown runs from the low end of grade 1 to the high end of the excellent grade, so it
  // spans what the word can roll.
  for (int attribute : rules.wordAttributes(piece.entry, slot))
    words += (words.empty() ? "" : Localize_cns("EQUIP_FUSE_OR")) +
             Localize_cns("EQUIP_ADD_VALUE1", ItemSystem::getInstance().attribute(attribute).name,
                          std::to_string(int(rules.wordRange(piece, attribute, 1).low)),
                          std::to_string(int(rules.wordRange(piece, attribute, EquipRules::EXCELLENT).high)));
  return words;
}

std::string possibleWords(const EquipPiece& piece) {
  std::string text;
  for (int slot = 1; slot <= equipRules().wordCount(piece.entry); ++slot) text += possibleWord(piece, slot) + "#br";
  return text;
}

std::string promotionText(const PromoteWord& word, bool withGrade) {
  constexpr const char* COLOURS[] = {"navajowhite", "navajowhite", "lime", "cyan", "magenta", "orange", "red"};
  constexpr int NAMED_GRADES = 10;  // our tables have six of them, others may have more
  // A grade outside 1 to NAMED_GRADES takes the name of grade 1, so 0 and 11 both read GRADE_1 and
  // no missing text key is asked for.
  const int grade = equipRules().promoteGrade(word), named = grade > NAMED_GRADES ? 1 : std::max(1, grade);
  const std::string name = withGrade ? "(" + Localize_cns("GRADE_" + std::to_string(named)) + ")" : "";
  return XmlConverter::coloured(entryOr(COLOURS, grade, COLOURS[0]),
                                bonusText(word.attribute, equipRules().promoteValue(word)) + name);
}

bool isMadeStronger(const Item& piece) {
  const ItemRecord& data = piece.data;
  // Enhance level 1 does not count as work done, level 2 does. Gear that is not legend gear gives
  // false whatever was done to it.
  return equipRules().legend(data.entry) &&
         (data.enhance_level > 1 || data.equip_star > 0 || data.equip_build.rebuild_index ||
          data.equip_build.finalPromote.isThere() || EquipSkills::getInstance().of(data.id).skillEffect.isThere());
}

std::string legendText(const Item& piece) {
  const LegendGear* gear = equipRules().legend(piece.data.entry);
  // A piece that nobody owns has no rolled values to list, so the description of its kind stands
  // in.
  if (!gear || !piece.isOwned()) return piece.ref->description;
  const EquipBuild& build = piece.data.equip_build;
  std::string text = baseValueText(piece);
  // The best roll in brackets belongs to the last of the base values, the one that it stands
  // behind.
  if (const std::vector<Bonus> base = baseValues(piece); !base.empty())
    text += " (" + Localize_cns("EQUIP_INTENSIFY_TIPS20") + equipValueText(*piece.ref, atBestRoll(piece, base.back())) +
            ")";
  for (const RolledWord& word : build.wordTable) text += "#br" + wordText(piece, word);
  if (build.finalPromote.isThere())
    text += "#br" + Localize_cns("EQUIP_PROMOTED") + " " + promotionText(build.finalPromote);
  const std::string skill =
      EquipSkills::getInstance().getEquipSkillEffectDes(EquipSkills::getInstance().of(piece.data.id).skillEffect);
  if (!skill.empty()) text += "#br" + skill;
  return gear->info.empty() ? text : text + "#br" + gear->info;
}

bool Workshop::isWeek(std::string_view falg) {
  const RechargeActivity* week = ActivitySystem::getInstance().getRechargeActivityInfo("weekActivity");
  return week && findBy(week->tiers, &RechargeActivity::Tier::falg, falg);
}

void Workshop::askCount(const std::string& falg) { Send<C2G_GLOBAL_CELEBRATE_ONE_YEAR2>({falg}); }

void Workshop::receive(const std::string& falg, int count) {
  counts_[falg] = count;
  FireEvent(CHONGZHU_WEEK);
}

// A count stays stored after its week has ended, so the week is checked again at each call.
std::optional<int> Workshop::count(const std::string& falg) const {
  const int* known = valueAt(counts_, falg);
  return known && isWeek(falg) ? std::optional(*known) : std::nullopt;
}

void Workshop::usePowderBoxes() {
  // The exchange reports whether a wait was already running, so repeated calls register the
  // handler once and the boxes are not opened twice.
  if (!std::exchange(needToUse_, true)) RegisterEvent(GOT_POWDER_BOX, &Workshop::onPowderBox, this);
}

void Workshop::onPowderBox(const PowderBoxGot& box) {
  // The wait ends before the boxes are used. With the flag down, a later usePowderBoxes() can
  // register again.
  needToUse_ = false;
  UnRegisterEvent(GOT_POWDER_BOX, &Workshop::onPowderBox, this);
  openAll(box);
}

void Workshop::openAll(const PowderBoxGot& box) {
  const int held = ItemSystem::getInstance().ItemCount(POWDER_BOX);
  // One message uses up the whole stock under the id of the box that just came. With none held
  // nothing is sent.
  if (held > 0) Send<C2G_ITEM_USE>({.id = box.uid, .count = held});
}
