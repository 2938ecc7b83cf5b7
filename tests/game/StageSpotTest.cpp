#include <gtest/gtest.h>

#include "game/logic/ui/Campaign/StageSpot.h"
#include "rules/Tables.h"
#include "tests/game/TestGame.h"

namespace {

// The table knows where the stage and its bubble stand, and not how many lines the words take.
TEST(StageSpot, ItsBubblePointsAtIt) {
  TestGame game;
  int bubbles = 0;
  for (const CampaignStage& stage : tableRows<CampaignStage>(STAGES)) {
    auto& spot = game.engine.gui.root().add<StageSpot>(stage.indexName, stage);
    spot.show(StageState::Locked);
    const Control* pointer = spot.child(stage.indexName + "_funcBtn_lb1");
    if (!pointer) continue;
    ++bubbles;
    const Rect bubble = spot.child(stage.indexName + "_funcBtn_lb2")->place();
    EXPECT_GT(pointer->place().bottom(), bubble.bottom() + pointer->h() / 2) << stage.indexName;
  }
  EXPECT_GT(bubbles, 0);
}

}  // namespace
