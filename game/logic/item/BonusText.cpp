#include "game/logic/item/BonusText.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"

std::string bonusText(int attribute, double value) {
  const AttributeTemplate& known = ItemSystem::getInstance().attribute(attribute);
  const bool isWhole = value == std::trunc(value);
  const std::string amount = isWhole         ? std::to_string(int64_t(value))
                             : known.percent ? engine::format("%s%%", std::round(value * 10000) / 100)
                                             : engine::format("%.2f", value);
  return bonusText(known.name, amount);
}

template <class All>
static std::string joined(const All& bonuses) {
  std::string text;
  for (const auto& [attribute, value] : bonuses)
    if (value != 0) text += (text.empty() ? "" : Localize_cns("DOUHAO")) + bonusText(attribute, value);
  return text;
}
std::string bonusText(const std::vector<Bonus>& bonuses) { return joined(bonuses); }
std::string bonusText(const Bonuses& bonuses) { return joined(bonuses); }
