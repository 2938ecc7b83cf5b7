/*
 * Writes attribute bonuses as text for the player: an amount is formatted by its attribute and
 * joined to the attribute's name, and a list becomes one line.
 */
#include "game/logic/item/BonusText.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"

std::string amountText(int attribute, double value) {
  if (value == std::trunc(value)) return std::to_string(int64_t(value));
  // Two decimals are kept: 0.1234 becomes 12.34 with a percent sign, or 0.12 where the attribute
  // is no percentage.
  return ItemSystem::getInstance().attribute(attribute).percent
             ? engine::format("%s%%", std::round(value * 10000) / 100)
             : engine::format("%s", std::round(value * 100) / 100);
}

std::string bonusText(int attribute, double value) {
  return bonusText(ItemSystem::getInstance().attribute(attribute).name, amountText(attribute, value));
}

std::string bonusText(const Bonuses& bonuses) {
  std::string text;
  // Zero bonuses are skipped, and the separator waits until text holds something, so a zero in
  // front leaves no stray one.
  for (const auto& [attribute, value] : bonuses)
    if (value != 0) text += (text.empty() ? "" : Localize_cns("DOUHAO")) + bonusText(attribute, value);
  return text;
}
