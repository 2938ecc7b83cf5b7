#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"
#include "rules/BattleQueueType.h"

struct CampaignFinish {
  int stage = 0;
};
inline constexpr Event<CampaignFinish> CAMPAIGN_FINISH{"CAMPAIGN_FINISH"};

struct LineupChange {
  BattleQueueType queueType = BattleQueueType::Campaign;
};
inline constexpr Event<LineupChange> CAMPAIGN_ARRAY_UPDATE{"CAMPAIGN_ARRAY_UPDATE"},
    CAMPAIGN_ALTEMATE_UPDATE{"CAMPAIGN_ALTEMATE_UPDATE"};

using Lineup = std::vector<int>;  // pet entries by place, 0 for an empty one

// The stages that the hero has passed, and the lineup and reserves of every battle mode.
class CampaignSystem : public OfAccount<CampaignSystem> {
 public:
  bool isCampaignPass(int stage) const { return passed_.contains(stage); }
  void setPassed(std::set<int> stages) { passed_ = std::move(stages); }
  void pass(int stage) {
    passed_.insert(stage);
    FireEvent(CAMPAIGN_FINISH, {.stage = stage});
  }
  std::string getCampaignName(int stage) const;

  // The mode whose lineup the lineup editor works on.
  void setArrayType(BattleQueueType type) { arrayType_ = type; }
  BattleQueueType getArrayType() const { return arrayType_; }

  const Lineup& getCampaignArray(BattleQueueType type) const;  // six places
  const Lineup& getCampaignArray() const { return getCampaignArray(arrayType_); }
  bool isExsitArray(BattleQueueType type) const;   // whether any pet stands there
  void updateCampaignArray(const Lineup& lineup);  // of the current mode; CAMPAIGN_ARRAY_UPDATE follows

  void applyGetAltemate(BattleQueueType type);            // asks for the reserves; CAMPAIGN_ALTEMATE_UPDATE follows
  const Lineup& getAltemate(BattleQueueType type) const;  // two places
  void setAltemate(BattleQueueType type, const Lineup& reserves);

  void receiveArray(BattleQueueType type, Lineup lineup);
  void receiveAltemate(BattleQueueType type, Lineup reserves);

 private:
  std::set<int> passed_;
  std::map<BattleQueueType, Lineup> lineups_, reserves_;
  BattleQueueType arrayType_ = BattleQueueType::Campaign;
};
