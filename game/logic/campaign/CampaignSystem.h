#pragma once

#include <set>
#include <string>

#include "launch/framework/EventManager.h"

struct CampaignFinish {
  int stage = 0;
};
inline constexpr Event<CampaignFinish> CAMPAIGN_FINISH{"CAMPAIGN_FINISH"};

// The stages that the hero has passed.
class CampaignSystem : public Singleton<CampaignSystem> {
 public:
  bool isCampaignPass(int stage) const { return passed_.contains(stage); }
  void setPassed(std::set<int> stages) { passed_ = std::move(stages); }
  void pass(int stage) {
    passed_.insert(stage);
    FireEvent(CAMPAIGN_FINISH, {.stage = stage});
  }
  std::string getCampaignName(int stage) const;

 private:
  std::set<int> passed_;
};
