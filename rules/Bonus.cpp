#include "rules/Bonus.h"

#include <algorithm>

int abilityNameToIndex(std::string_view name) {
  // The attributes by their numbers. From the ninth on our battles do not know them, and only windows show them.
  constexpr std::string_view NAMES[] = {"",         "attack",    "hujia",      "maxHP",    "speed",     "luck",
                                        "critrate", "dodge",     "critdamage", "chuanjia", "critdadec", "critratedec",
                                        "hitrate",  "debuffhit", "debuffdec",  "fireadd",  "firesub"};
  if (name == "demage") return 1;
  const auto found = std::ranges::find(NAMES, name);
  return found == std::end(NAMES) ? 0 : int(found - NAMES);
}

void Bonus::read(const engine::Value& list) {
  attribute = list[0].isText() ? abilityNameToIndex(list[0].text()) : int(list[0].whole());
  value = list[1].number();
}

void add(Bonuses& all, const std::vector<Bonus>& more) {
  for (const auto& [attribute, value] : more) all[attribute] += value;
}
