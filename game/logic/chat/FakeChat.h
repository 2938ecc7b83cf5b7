#pragma once

#include <string>
#include <vector>

#include "game/logic/campaign/CampaignSystem.h"
#include "launch/framework/Timer.h"

// Made-up players keep a beginner company in the world channel while he sits in the chat, until he has passed the first
// stages.
class FakeChat : public OfAccount<FakeChat> {
 public:
  FakeChat();
  void checkFakeChat();
  void onPassCampaign(const CampaignFinish& args);
  void stop() { timer_.stop(); }

 private:
  struct FakeChatConfig {
    int Id = 0;
    std::string content;
    FIELDS(Id, content)
  };
  struct nameConfig {
    int id = 0;
    std::string xing, nanming, nvming;  // a family name, a man's and a woman's
    FIELDS(id, xing, nanming, nvming)
  };
  void runFakeChat();
  std::vector<FakeChatConfig> lines_;  // not said yet
  std::vector<nameConfig> names_;
  TimerOwner timer_;
};
