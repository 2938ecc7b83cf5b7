/*
 * Holds the hero's element stones as the server lists them, next to the two tables that tell their
 * levels and effects. A request brings a whole new list, which replaces the old one and is
 * announced by ELEM_GEM_INFO_LIST; the lookups then work on that copy alone. The free functions at
 * the end make names and icons for stones and decide which gear can hold one.
 */
#include "game/logic/equip/ElemGemSystem.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

void onStones(const G2C_ITEM_ELEMENT_STONE_INFO& message) { ElemGemSystem::getInstance().receive(message.elemGems); }
ON_SERVER_MESSAGE(G2C_ITEM_ELEMENT_STONE_INFO, onStones);

// Turns an element's number within a message into its name. A number outside Earth to ELEMENTS is
// passed on unchanged.
const MsgTransform ELEMENT(24, [](const Value& type, const Value*, bool&) {
  return type.whole() >= Earth && type.whole() <= ELEMENTS ? Value(Localize_cns(format("ELEM_GEM_TXT%d", type.whole())))
                                                           : type;
});

const Waits RAW("beibao_djElement", [] { return ElemGemSystem::getInstance().canFindMore(); });

}  // namespace

// The last key of levels_ is the highest level there is, so getElemGemMaxLevel needs at least one
// row in the level table. Effects are found by subType first and by level second.
ElemGemSystem::ElemGemSystem()
    : levels_(rowsBy(&ElemGemRef::level, tableRows<ElemGemRef>("Gem/elementLevels.csv"))),
      effects_(
          rowsBy(&ElemGemAttr::subType, &ElemGemAttr::level, tableRows<ElemGemAttr>("Gem/ElemGemAttrConfig.csv"))) {}

// The limit is one sum over all elements, so many stones of one element can use up the room of the
// others.
bool ElemGemSystem::hasRoom() const { return stones_.size() < size_t(ELEMENTS * opElementStone::carryLimit); }

bool ElemGemSystem::canFindMore() const {
  return hasRoom() && ItemSystem::getInstance().ItemCount(RAW_ELEMENT) &&
         GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_ELEMENT);
}

void ElemGemSystem::ask() { Send<C2G_ITEM_ELEMENT_STONE_INFO>({}); }

// A kind that this client does not know yet is left out.
void ElemGemSystem::receive(const std::vector<ElemGem>& stones) {
  isTold_ = true;
  // The list is complete each time, so stones that it no longer names must go. A pointer from
  // stoneIn leads into this map and must not be kept beyond this point.
  stones_.clear();
  for (const ElemGem& stone : stones)
    if (stone.type >= Earth && stone.type <= ELEMENTS && valueAt(effects_, stone.subType)) stones_[stone.uId] = stone;
  FireEvent(ELEM_GEM_INFO_LIST);
}

// Both conditions are needed: the weapon's id counts only while the stone is marked as inlaid.
const ElemGem* ElemGemSystem::stoneIn(int64_t weapon) const {
  const auto set = std::ranges::find_if(
      stones_, [weapon](const auto& stone) { return stone.second.inlay && stone.second.equipId == weapon; });
  return set != stones_.end() ? &set->second : nullptr;
}

std::vector<ElemGem> ElemGemSystem::ofElement(int type) const {
  std::vector<ElemGem> found;
  for (const auto& [uId, stone] : stones_)
    if (stone.type == type) found.push_back(stone);
  // Level decides before experience: level 3 with 10 exp comes before level 2 with 900. Equal
  // stones stay in the order of their uId.
  std::ranges::stable_sort(found, std::greater(),
                           [](const ElemGem& stone) { return std::pair(stone.level, stone.exp); });
  return found;
}

std::string getElemGemIcon(const ElemGem& stone) { return "elemGem_" + std::to_string(stone.type); }
std::string getElemGemName(const ElemGem& stone) {
  return Localize_cns("ELEM_GEM_NAME", Localize_cns("ELEM_GEM_TXT" + std::to_string(stone.type)),
                      Localize_cns("ELEM_GEM_KIND" + std::to_string(stone.subType)));
}
std::string elemGemTitle(const ElemGem& stone) { return levelText(stone.level) + getElemGemName(stone); }
bool holdsElemGem(const Item& piece) {
  const LegendGear* gear = equipRules().legend(piece.data.entry);
  return gear && piece.ref->type == ITEM_TYPE_WEAPON && gear->equipStar >= Precious;
}
