#pragma once

#include "game/logic/campaign/CampaignSystem.h"
#include "launch/ui/ui_util.h"

// Who would fight whom, and for what.
struct FightPreview {
  std::string title;  // the stage, the quest or the floor; the screen's heading
  Lineup own;
  std::vector<int> levels;           // of the own pets when they are not the hero's, by place
  std::optional<int> power;          // of a team; else what the hero's own pets are worth
  std::optional<int> available;      // pets that could stand there; all of the hero's unless told
  int fallen = 0;                    // of those, who cannot fight now
  std::vector<int> enemy;            // monsters by place
  int camLevel = 0;                  // that the hero should have; 0: nobody knows
  std::vector<engine::Value> prize;  // as in CampaignStage
  bool tellsPrizes = true;           // also that there are none
  // The ones that the lineup uses; nothing where such skills do not count.
  std::optional<std::vector<int32_t>> combinedSkills;
};

// What every screen before a fight shows: both lineups, how strong they are, the prizes and the combined skills. It
// fills the screen below its title, 640 x 660.
class LineupPanel : public Control {
 public:
  explicit LineupPanel(std::string name);
  void onPlace(Handler<> edit) { edit_ = std::move(edit); }    // one of the player's places was tapped
  void show(const FightPreview& fight, float prizesLeft = 0);  // so much of the prizes' room is taken

 private:
  void build();
  void edit();
  void onCard(const GuiArgs& args);
  void showSides(const FightPreview& fight);
  void showPrizes(const std::vector<engine::Value>& prizes, float shift);
  void showSkills(const std::optional<std::vector<int32_t>>& skills);
  void explainSkill(int place);

  ElemList elems_;
  Handler<> edit_;
  std::vector<int32_t> skills_;
};
