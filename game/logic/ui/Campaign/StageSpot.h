#pragma once

#include "engine/gui/Controls.h"
#include "engine/stage/Stage.h"
#include "game/logic/campaign/CampaignSystem.h"

using namespace engine;

enum class StageState { Cleared, Current, Locked };

// A stage on its chapter's page: a castle with its name and its stars, or a camp with its number; and what somebody has
// to say there while it is not won.
class StageSpot : public Control {
 public:
  StageSpot(std::string name, const CampaignStage& stage);
  void show(StageState state);
  void showStars();                // after a better victory, too
  void setMarked(bool marked);     // a hand points at it
  void breakLock(Handler<> done);  // it has just opened
  bool isMarked() const { return marked_; }
  bool speaks() const { return child(name() + "_funcBtn_lb2"); }
  Button& button() const { return button_; }
  const CampaignStage& stage() const { return stage_; }

 private:
  void say();
  void showFunction(bool coming);

  const CampaignStage& stage_;
  Button& button_;
  ActorViewer& mark_;
  bool marked_ = false;
};
