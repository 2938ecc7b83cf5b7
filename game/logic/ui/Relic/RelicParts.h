#pragma once

// What the windows of the relic mines have in common.

#include <string>

#include "game/logic/activity/RelicMine.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/ui/ui_util.h"
#include "rules/SpecialItems.h"

std::string relicName(const RelicPlace& place);                     // "Mine 2-5"
std::string relicAmountText(int entry, const std::string& amount);  // behind its picture or coloured name
inline std::string relicAmountText(const Prize& produce) {
  return relicAmountText(produce.entry, std::to_string(produce.count));
}
constexpr bool isRelicCoins(int entry) { return entry == COINS || entry <= 1; }  // other servers write 1, or nothing
std::string relicHolderText(const RelicMineRecord::Holder& holder, const char* colour);  // and his legion below
const char* relicImage(opRelicMineType type);
int getMonsterLevelByRelicType(opRelicMineType type);  // against this hero

void showRelicTipsFrame(bool hasTaken);  // the hero has a mine now, or has none any more
void guardRelic();                       // the hero's attackers defend his mine, too, while he has chosen nobody else

// Who defends a mine: its holder at first, then his companions. A touch on one of them shows his lineup.
void showRelicDefender(const RelicMineRecord& mine, size_t place, UIPetIconBox& head, Control& name);
void showRelicLineup(const RelicMineRecord& mine, size_t place);

// One mine on a page: its size, what is going on there, and whose it is.
class RelicCell : public Control {
 public:
  explicit RelicCell(std::string name);
  void show(const RelicMineRecord& mine);
  void showUnknown(opRelicMineType type);  // until its record comes

 private:
  ElemList elems_;
};
