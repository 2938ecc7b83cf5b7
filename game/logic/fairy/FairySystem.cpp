/*
 * Holds the hero's companions, their skills and the last pearl reroll as the server tells them,
 * and answers the windows' questions from that and the tables. Messages enter through the
 * receive() overloads, which store first and then fire the matching event, so listeners can read
 * the new state at once. Most questions about growth, skills and pearls concern the first
 * companion and have a harmless answer while the list is empty. Two events from outside, of the
 * hero and of the items, keep the companions' view up to date.
 */
#include "game/logic/fairy/FairySystem.h"

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

ON_SERVER_MESSAGE(G2C_FAIRIES, passTo<FairySystem>);
ON_SERVER_MESSAGE(G2C_FAIRY_SKILL_LEVEL_UP_DATA, passTo<FairySystem>);
ON_SERVER_MESSAGE(G2C_FAIRY_SKILL_LEVEL_UP, passTo<FairySystem>);
ON_SERVER_MESSAGE(G2C_FAIRY_PUNCH_HOLE, passTo<FairySystem>);
ON_SERVER_MESSAGE(G2C_FAIRY_PEARL_RECAST, passTo<FairySystem>);

namespace {

const Waits FOOD("fairyFood", [] { return FairySystem::getInstance().mayEat(FAIRY_FOOD); });
const Waits BEST_FOOD("beibao_djSpirit", [] { return FairySystem::getInstance().mayEat(FAIRY_TOP_FOOD); });
const Waits SKILL("fairySkill", [] { return FairySystem::getInstance().canUseMoreSkills(); });

}  // namespace

FairySystem::FairySystem() {
  RegisterEvent(HERO_INFO_UPDATE, &FairySystem::onHeroInfo, this);
  RegisterEvent(ITEM_UPDATE, &FairySystem::onItems, this);
}

const FairyRecord* FairySystem::getFairyInfo(int64_t id) const { return findBy(fairies_, &FairyRecord::id, id); }

bool FairySystem::isGrownUp() const { return !fairies_.empty() && fairies_.front().level >= opFairyConfig::MaxLevel; }

bool FairySystem::mayEat(int food) const {
  return !fairies_.empty() && !isGrownUp() && ItemSystem::getInstance().ItemCount(food) > 0;
}

// Both the level's row and the kind must be known; the figure itself comes from the level's row.
int FairySystem::model(const FairyRecord& fairy) const {
  const FairyExpConfig* level = valueAt(tables_.levels, fairy.level);
  return level && tables_.kinds.contains(fairy.entryId) ? level->model : 0;
}

std::vector<Item*> FairySystem::getAllFairyEquipList() const { return ItemSystem::getInstance().getFairyEquipList(); }

Item* FairySystem::getWornEquip(const FairyRecord& fairy, int itemType) const {
  for (Item* piece : getAllFairyEquipList())
    if (piece->ref->type == itemType && piece->data.equip_owner == fairy.entryId) return piece;
  return nullptr;
}

// Looks through two lists, since worn pieces are listed apart from those in the store.
bool FairySystem::notHaveEquip(int itemType) const {
  const auto isIt = [itemType](const Item* piece) { return piece->ref->type == itemType; };
  return std::ranges::none_of(getAllFairyEquipList(), isIt) &&
         std::ranges::none_of(ItemSystem::getInstance().getStore(FairyEquip), isIt);
}

// --- skills

const FairySkillConfig& FairySystem::skill(int skillId) const {
  // Static, so that the reference returned for an unknown id stays valid after the call.
  static const FairySkillConfig UNKNOWN;
  const FairySkillConfig* found = valueAt(tables_.skills, skillId);
  return found ? *found : UNKNOWN;
}

std::vector<FairySkillConfig> FairySystem::firstSkills() const {
  std::vector<FairySkillConfig> skills;
  for (const auto& [id, skill] : tables_.skills)
    if (skill.first) skills.push_back(skill);
  // Stable, so skills that need the same level keep the order of the table.
  std::ranges::stable_sort(skills, {}, &FairySkillConfig::limit);
  return skills;
}

const FairySkillConfig& FairySystem::grownSkill(int skillId) const { return skill(skills_.grown(tables_, skillId)); }

std::string FairySystem::getSkillIcon(int skillId) const {
  const std::string& icon = skill(skillId).icon;
  return icon.empty() ? "" : "skill_" + icon;
}

bool FairySystem::isSlotOpen(const FairyRecord& fairy, int slot) const {
  const FairySlotConfig* condition = valueAt(tables_.slots, slot);
  // The main slots need no condition. A slot beyond them stays closed when the table has no row
  // for it.
  return slot <= FAIRY_MAIN_SLOTS || (condition && fairy.isOpen(*condition));
}

// True when a slot is both open and empty, and the companion's level allows more first skills than
// it uses. Either alone would point the player to a window where nothing can be done.
bool FairySystem::canUseMoreSkills() const {
  if (fairies_.empty()) return false;
  bool hasRoom = false;
  for (int slot = 1; slot <= FAIRY_SLOTS; ++slot)
    hasRoom = hasRoom || (!fairies_[0].skillAt(slot) && isSlotOpen(fairies_[0], slot));
  if (!hasRoom) return false;
  const auto isKnown = [this](const FairySkillConfig& skill) { return fairies_[0].level >= skill.limit; };
  const auto known = std::ranges::count_if(firstSkills(), isKnown);
  const auto& used = fairies_[0].skillList;
  // Zeros in the list are empty slots and do not count as used: with 5 known skills and a list of
  // 7, 0, 3 two are used, so there are more to choose from.
  return known > std::ssize(used) - std::ranges::count(used, 0);
}

bool FairySystem::hasLearnedAll() const {
  // Before the server has told the skills the answer is false, or their items would be called
  // needless too early. A row without levels counts as learned.
  return hasSkills_ && std::ranges::all_of(tables_.skillLevels, [this](const auto& row) {
           const std::vector<int>& levels = row.second.levels;
           return levels.empty() || skills_.grown(tables_, row.first) == levels.back();
         });
}

const char* FairySystem::whyNeedless(int item) const {
  if (fairies_.empty()) return nullptr;
  const FairyRecord& fairy = fairies_[0];
  // Each case returns, so what follows the switch is reached only by other items, which may be the
  // price of a slot.
  switch (item) {
    case FAIRY_FOOD:
    case FAIRY_TOP_FOOD: return isGrownUp() ? "RESULT_FAIRY_FULL" : nullptr;
    case REFORM_ITEM:
    case FREE_LOCK_ITEM: return fairy.isPerfect(tables_) ? "RESULT_WORK_GOOD_ENOUGH" : nullptr;
    case FAIRY_LORE:
    case FAIRY_SEAL: return hasLearnedAll() ? "FAIRY_LEARNED_ALL" : nullptr;
    // The hole count means something only once the skills have been told.
    case FAIRY_AWL: return hasSkills_ && skills_.holeCount >= FAIRY_HOLES ? "FAIRY_HOLES_OPEN" : nullptr;
    case PEARL_DUST: return fairy.lowestPearl() >= opFairyConfig::pearlMaxLevel ? "FAIRY_PEARLS_GROWN" : nullptr;
  }
  // The item is needless once a slot that asks for it is open.
  const bool isOpen = std::ranges::any_of(
      tables_.slots, [&](const auto& row) { return row.second.item == item && fairy.isOpen(row.second); });
  return isOpen ? "RESULT_FAIRY_SLOT_OPEN" : nullptr;
}

// --- pearls

const FairyPearl* FairySystem::getPearlInfo(int pearl) const {
  // Pearls count from 1 and the list from 0. The lower bound is tested first, so the cast to an
  // unsigned size cannot turn a negative number into a huge one.
  const bool known = !fairies_.empty() && pearl >= 1 && size_t(pearl) <= fairies_[0].pearlList.size();
  return known ? &fairies_[0].pearlList[size_t(pearl - 1)] : nullptr;
}

int FairySystem::getPearlValue(int pearl) const { return getPearlInfo(pearl) ? getPearlInfo(pearl)->progress : 0; }

std::string FairySystem::getPearlPropertyName(int word) const { return ItemSystem::getInstance().attribute(word).name; }

PearlGrade FairySystem::getPearlRangeColor(int word, double rolled) const {
  static constexpr const char* COLOURS[] = {"white", "lime", "cyan", "magenta", "orange", "red"};
  const FairyPearlWordConfig* config = valueAt(tables_.pearlWords, word);
  // Capped at 6, the number of colours, as the grade is the index for them. A word without a row
  // is of grade 1 and white.
  const int grade = config ? std::min(config->gradeOf(rolled), 6) : 1;
  return {grade, COLOURS[grade - 1]};
}

std::vector<std::string> FairySystem::getFairyPearlEffect() const {
  // By the pearl's number, so pearl 1 is flame and pearl 4 is water; FAIRY_PEARLS must not exceed
  // these names.
  static constexpr const char* EFFECTS[] = {"flame", "frost", "wind", "water"};
  std::vector<std::string> effects;
  for (int pearl = 1; pearl <= FAIRY_PEARLS; ++pearl)
    if (const FairyPearl* info = getPearlInfo(pearl); info && info->level > 0) effects.push_back(EFFECTS[pearl - 1]);
  return effects;
}

// Each word with its own value: one of points and one of per cent have none in common.
std::string FairySystem::pearlText(int pearl, int level, const std::vector<int32_t>& words, double rolled) const {
  std::string text;
  for (int word : words)
    text += (text.empty() ? "" : Localize_cns("DOUHAO")) +
            bonusText(getPearlPropertyName(word), pearlValueText(pearl, level, word, rolled));
  return text;
}

std::string FairySystem::pearlValueText(int pearl, int level, int word, double rolled) const {
  // No row for this pearl at this level gives an empty text, not a zero.
  if (!valueAt(tables_.pearls, pearl, level)) return "";
  const double value = tables_.pearlValue(pearl, level, word, rolled);
  return value * 100 < 1 ? percentText(value * 100, PEARL_DIGITS) : numberText(value, PEARL_DIGITS);
}

// --- what the server tells

void FairySystem::receive(const G2C_FAIRIES& message) {
  fairies_ = message.fairies;
  // The list is fresh for this hero level, so onHeroInfo() need not ask again until the level
  // changes.
  heroLevel_ = GetHeroProperty(HERO_LEVEL);
  FireEvent(FAIRY_UPDATE);
}

void FairySystem::receive(const G2C_FAIRY_SKILL_LEVEL_UP_DATA& message) {
  skills_ = message.skills;
  // Kept within 0 to FAIRY_HOLES, so windows can take it as a number of holes to draw.
  skills_.holeCount = std::clamp(skills_.holeCount, 0, FAIRY_HOLES);
  // Set before the event, or a listener would still get null from getSkillProList().
  hasSkills_ = true;
  FireEvent(FAIRY_PROMOTE_UPDATE);
}

void FairySystem::receive(const G2C_FAIRY_SKILL_LEVEL_UP& message) {
  // Any result other than 1 is a failure. The flag tells of the last attempt until another answer
  // comes.
  promoted_ = message.result == 1;
  FireEvent(FAIRY_SKILL_PROMOTE);
}

void FairySystem::receive(const G2C_FAIRY_PUNCH_HOLE& message) {
  punched_ = message.result == 1;
  FireEvent(FAIRY_SKILL_HOLE);
}

void FairySystem::receive(const G2C_FAIRY_PEARL_RECAST& message) {
  recast_ = message;
  FireEvent(FAIRY_UPDATE);
  // An index of 0 means that there is no reroll to show, and getRebuildInfo() gives null then. The
  // general update goes out in both cases.
  if (recast_.index) FireEvent(FAIRY_PEARL_RECAST);
}

// What companions wear comes with the items.
void FairySystem::onItems() {
  // A snapshot of piece, wearer and enhance level. ITEM_UPDATE also comes for things that no
  // companion wears, and comparing with the last snapshot keeps those from redrawing the windows.
  std::vector<std::array<int64_t, 3>> worn;
  for (const Item* piece : getAllFairyEquipList())
    worn.push_back({piece->data.id, piece->data.equip_owner, piece->data.enhance_level});
  if (becomes(worn_, std::move(worn)) && !fairies_.empty()) FireEvent(FAIRY_UPDATE);
}

void FairySystem::onHeroInfo() {
  const int64_t level = GetHeroProperty(HERO_LEVEL);
  // Hero updates come for more than levels. Asking at a new level only spares the server the rest,
  // and without a companion there is nothing to refresh.
  if (fairies_.empty() || level == heroLevel_) return;
  // Noted before the answer is here, so further updates at the same level do not send the request
  // again.
  heroLevel_ = level;
  Send<C2G_FAIRIES>();
}
