#pragma once

#include <string>

#include "game/logic/ui/Campaign/LineupPanel.h"

class BaseWnd;

enum class ShowType { campaign, petTask, SkyTower };

// A fight that is no stage of the campaign: of a pet's task, or on a floor of the sky tower.
struct OtherFight {
  ShowType showType = ShowType::petTask;
  FightPreview preview;  // its own lineup and skills follow from the kind of fight
  Handler<> fight;       // the fight button
  // For the sky tower alone, whose screen hides this one itself.
  Handler<> back, edit;
  std::string firstPlayer;         // who came here before everybody else
  std::vector<Prize> firstPrizes;  // what the first one gets
};

// What stands between choosing a fight and starting it. The stage that CampaignSystem holds opens out of its button on
// the map.
void showCampaignInfoFrame(BaseWnd& map, Control& button);
void showCampaignInfoFrame(OtherFight fight);
