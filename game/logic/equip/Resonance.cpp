/*
 * Writes the resonance of gear worn together as a heading and one line for each tier. The rules
 * reduce the worn pieces to a single value, and the tiers' keys are compared with it to see which
 * lines are lit. The kind of resonance decides the heading, the tier names, and whether tiers add
 * up or replace each other.
 */
#include "game/logic/equip/Resonance.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

namespace {

std::string tierName(EquipResonateType kind, int tier) {
  constexpr const char* GEAR[] = {"COLOR_PURPLE", "COLOR_GOLD", "COLOR_MULTICOLOR", "EQUIP_SHENG_QI", "EQUIP_BA_ZHU"};
  constexpr const char* RIDE[] = {"COLOR_PURPLE", "COLOR_GOLD", "COLOR_MULTICOLOR", "COLOR_SHENGQI", "EQUIP_BA_ZHU"};
  switch (kind) {
    // Tiers count from 1 and the names from 0, with the first name as the fallback for a tier
    // beyond the list.
    case resonateEquipStar: return Localize_cns("RESONANCE_WHEN_DRESS", Localize_cns(entryOr(GEAR, tier - 1, GEAR[0])));
    case resonateRideEquipStar:
      return Localize_cns("RESONANCE_WHEN_DRESS", Localize_cns(entryOr(RIDE, tier - 1, RIDE[0])));
    case resonatePromote:
      return Localize_cns("EQUIP_GRADE_RESONANCE_TYPE", Localize_cns("GRADE_" + std::to_string(tier)));
    default: return Localize_cns("RESONANCE_ITEM", tier);
  }
}

const char* headOf(EquipResonateType kind) {
  if (kind == resonatePromote) return "EQUIP_GRADE_RESONANCE";
  return kind == resonateEquipStar || kind == resonateRideEquipStar ? "EQUIP_QUALITY_RESONANCE"
                                                                    : "EQUIP_STRENGTHEN_RESONANCE";
}

}  // namespace

std::string resonanceText(EquipResonateType kind, const std::vector<EquipPiece>& worn) {
  // The kind must have tiers in the rules, as at throws without them.
  const auto& tiers = equipRules().gems.resonances.at(kind);
  const int value = equipRules().resonance(kind, worn);
  // Where a pet's gear resonates by its grades, only the highest tier counts, with its whole bonus. Elsewhere each tier
  // adds to those below it.
  const bool onlyHighest = kind == resonateEquipStar;
  // The first tier not yet reached. With tiers at 3, 6 and 9 and a value of 7 it is 9, and the
  // tier just before it, 6, is the highest one reached.
  const auto above = tiers.upper_bound(value);
  std::string text = XmlConverter::coloured("yellow_33", Localize_cns(headOf(kind)));
  Bonuses before;
  for (auto tier = tiers.begin(); tier != tiers.end(); ++tier) {
    std::string bonuses;
    for (const auto& [attribute, whole] : tier->second.effect) {
      // The table holds totals, the line shows the gain: totals of 10, 25 and 45 read as 10, 15
      // and 20. Where only the highest tier counts, before is not filled and the total itself is
      // shown.
      bonuses +=
          (bonuses.empty() ? "" : Localize_cns("DUNHAO")) +
          bonusText(ItemSystem::getInstance().attribute(attribute).name, format("%s", whole - before[attribute]));
      if (!onlyHighest) before[attribute] = whole;
    }
    // For a value of 7 with tiers at 3, 6 and 9, this lights 6 alone in the first case, and 3 and
    // 6 in the other. Below the first tier nothing is lit in either.
    const bool lit = onlyHighest ? std::next(tier) == above : tier->first <= value;
    text += "#br" + XmlConverter::coloured(lit ? "lime" : "navajowhite", tierName(kind, tier->first) + bonuses);
    if (lit) text += "#MU_BIAO_WAN_CHENG";
  }
  return text;
}
