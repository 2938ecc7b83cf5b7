#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "tests/game/TestGame.h"

namespace {

struct GuideTest : testing::Test, TestGame {
  GuideSystem& guide = GuideSystem::getInstance();
};

TEST_F(GuideTest, AFeatureOpensWithItsLevelAndItsStage) {
  const auto isOpen = [&](int level, std::set<int> passed) {
    SetHeroProperties(Value::record({{"level", level}}));
    CampaignSystem::getInstance().setPassed(std::move(passed));
    return guide.isFuncOpen(GuideFuncDefine::FIELD_FUNC_MODAOSHI, true);
  };
  EXPECT_FALSE(isOpen(39, {1051}));
  EXPECT_FALSE(isOpen(40, {1050}));
  EXPECT_TRUE(isOpen(40, {1051}));
}

TEST_F(GuideTest, AMenuButtonBearsADotWhileAnyOfItsKeysIsSet) {
  WngMrg::getInstance().showWindow("MainMenuFrame");
  const std::string dot = "MainMenuFrame/beibao_btn/redDot";
  guide.showBtnTips("beibao_dj");
  guide.showBtnTips("beibaoWQ");
  EXPECT_TRUE(shows(dot));
  EXPECT_FALSE(shows("MainMenuFrame/pet_btn/redDot"));
  guide.clearBtnTips("beibao_dj");
  EXPECT_TRUE(shows(dot));
  guide.clearBtnTips("beibaoWQ");
  EXPECT_FALSE(shows(dot));
}

}  // namespace
