#pragma once

// What the windows of the war base say and show alike.

#include <string>
#include <vector>

#include "game/logic/activity/WarBase.h"

struct WarLook {
  const char *nameKey, *image;
};
const WarLook& lookOfBuilding(int btype);
std::vector<std::string> troopKeys();  // the names of the four kinds of troops

// What troops are at a level; the plain ones at 0.
struct TroopLook {
  std::string name, icon;
};
TroopLook troopsAt(int soldierType, int level);

const std::string& iconOfTraining(const GuoZhanTrainConfig& training);

std::string stocksText();                   // the stores of the base, in a line
std::string costText(const WarCost& cost);  // and how long it takes
std::string buildingsText(const std::vector<WarNeed>& needed);
std::string trainingsText(const std::vector<WarNeed>& needed);

// Whether the base has all that this costs. Else the player is told what is short, and led to where it is sold, unless
// something else is missing, too.
bool canPayFor(const WarCost& cost, bool wouldDo = true);
// Why the base refuses an order whatever its stores hold, as the number of a result; 0: it does not. Who lacks no more
// than supplies is led to them.
int refusalOf(const WarBaseOrder& order);
void refuseForGems();        // he has too few, and is led to where they are sold
void askToSpeedUp(int num);  // whatever goes on at that place
