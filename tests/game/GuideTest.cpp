/*
 * Asks one question in several places: may the hero use this feature yet? The guide, the opening
 * of windows by name and the realm's answer to a message must each follow the hero's level and
 * passed stages, so the tests set those first and ask afterwards. Other tests check that stages
 * and links lead to something the client knows. The last two follow what the guide shows: dots on
 * menu buttons, and spoken tips across a change of state.
 */
#include <filesystem>
#include <regex>

#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/FuncInfoConfig.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Guide/DramaTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/net/Deal.h"
#include "game/net/Equip.h"
#include "realm/role/Functions.h"
#include "rules/Tables.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/TestGame.h"

namespace {

struct GuideTest : testing::Test, TestGame {
  GuideSystem& guide = GuideSystem::getInstance();
};

TEST_F(GuideTest, AFeatureOpensWithItsLevelAndItsStage) {
  // Each call sets both conditions anew, so neighbouring cases differ in one thing: level 39
  // against 40 with stage 1051 passed, then stage 1050 against 1051 at level 40.
  const auto isOpen = [&](int level, std::set<int> passed) {
    SetHeroProperties(Value::record({{"level", level}}));
    CampaignSystem::getInstance().setPassed(std::move(passed));
    return guide.isFuncOpen(GuideFuncDefine::FIELD_FUNC_MODAOSHI, true);
  };
  EXPECT_FALSE(isOpen(39, {1051}));
  EXPECT_FALSE(isOpen(40, {1050}));
  EXPECT_TRUE(isOpen(40, {1051}));
}

// The campaign's map shows a picture of what a stage opens, which leads to a few words. Rare pets come weeks later.
TEST_F(GuideTest, WhatAStageOpensIsExplained) {
  // The way leads from the row's stage back to a function and only then to its text, so the
  // function that the stage finds is the one that needs an explanation.
  for (const FunctionConfig& function : tableRows<FunctionConfig>(FUNCTIONS))
    if (function.stage && function.Id != GuideFuncDefine::FIELD_FUNC_TUJIAN)
      EXPECT_TRUE(funcInfo(guide.functionBehind(function.stage)->Id)) << function.title;
}

// Whatever opens a window by its name asks the gate of its feature.
TEST_F(GuideTest, NoWayGoesRoundAGate) {
  // The loop expects the windows of all rows to be shut at level 9. A new row whose window is open
  // by then fails here, as does a window name missing from the map.
  SetHeroProperties(Value::record({{"level", 9}}));
  EXPECT_FALSE(openWindow("GoodBuyFrame"));
  EXPECT_FALSE(shows("GoodBuyFrame"));
  for (const FunctionConfig& function : tableRows<FunctionConfig>(FUNCTIONS))
    for (const std::string& window : function.windows)
      EXPECT_TRUE(WndsMap::findWndMapInfo(window) && !isWindowReady(window)) << window;
}

// The realm writes a number into its notices and letters, behind which a link opens something.
TEST_F(GuideTest, EachLinkOfTheRealmLeadsSomewhere) {
  SetHeroProperties(Value::record({{"level", 100}}));
  int links = 0;
  for (const char* folder : {"results", "config/Mail"})
    for (const auto& file : std::filesystem::directory_iterator(engine::dataFolder() + folder)) {
      // The iterator below only refers to this text, so it has to stay alive in a variable of its
      // own.
      const std::string text = engine::readFile(file.path()).value();
      // From "//1;12;here//" the group takes "1;12;here", which is what the jump is asked for.
      const std::regex LINK("//(1;[0-9]+;[^/]+)//");
      for (std::sregex_iterator link(text.begin(), text.end(), LINK), end; link != end; ++link, ++links)
        EXPECT_TRUE(NoticeJump::behind((*link)[1])) << (*link)[0];
    }
  // Without this count the test would pass if the folders held no links or their form had changed.
  EXPECT_GT(links, 0);
}

// A client that asks for what its hero may not do yet is refused.
TEST(Functions, TheRealmAsksWhatTheClientAsks) {
  Player player;
  realm::Bag& bag = player.session->part<realm::Bag>();
  const auto coins = bag.money(COINS);
  player.session->part<realm::Hero>().level = 9;
  // At level 9 the coins stay as they were and the level is named as the reason; the same message
  // at level 10 sells.
  player.send(C2G_ITEM_TRADE_SALE{40001, 1});
  EXPECT_EQ(bag.money(COINS), coins);
  EXPECT_EQ(player.last<G2C_RESULT>().code, RESULT_FEATURE_LEVEL);
  player.session->part<realm::Hero>().level = 10;
  player.send(C2G_ITEM_TRADE_SALE{40001, 1});
  EXPECT_LT(bag.money(COINS), coins);
  player.send(C2G_EQUIP_CAST{});
  EXPECT_EQ(player.last<G2C_RESULT>().code, RESULT_FEATURE_STAGE);
  for (const auto& [message, function] : realm::gates()) EXPECT_EQ(functionOf(function).Id, function);
}

TEST_F(GuideTest, AFeatureWithoutARuleIsOpenToABeginner) {
  EXPECT_EQ(gateOf(functionOf("FIELD_FUNC_NEW"), {.level = 1}), Gate::Open);
  EXPECT_TRUE(guide.isFuncOpen("FIELD_FUNC_NEW"));
}

// Two keys share one button, so clearing the first must leave the dot for the second.
TEST_F(GuideTest, AMenuButtonBearsADotWhileAnyOfItsKeysIsSet) {
  WngMrg::getInstance().showWindow("MainMenuFrame");
  const std::string dot = "MainMenuFrame/beibao_btn/btnTips";
  guide.showBtnTips("beibao_dj");
  guide.showBtnTips("beibaoWQ");
  EXPECT_TRUE(shows(dot));
  EXPECT_FALSE(shows("MainMenuFrame/pet_btn/btnTips"));
  guide.clearBtnTips("beibao_dj");
  EXPECT_TRUE(shows(dot));
  guide.clearBtnTips("beibaoWQ");
  EXPECT_FALSE(shows(dot));
}

TEST_F(GuideTest, WhatItSaysComesBackAfterABattleAndNotAfterAStory) {
  // The battle round ends with the tip on screen, so the story round calls for a tip while one is
  // still up.
  for (const state_type between : {COMBAT_BASE_STATE, LIVE_STORY_STATE}) {
    showDramaTips({.content = {"Welcome!"}});
    ASSERT_TRUE(shows("DramaTipsFrame"));
    PushUIShow();
    StateManager::getInstance().changeState(between);
    EXPECT_FALSE(shows("DramaTipsFrame"));
    StateManager::getInstance().changeState(LIVE_BASE_STATE);
    PopUIShow();
    EXPECT_EQ(shows("DramaTipsFrame"), between == COMBAT_BASE_STATE);
  }
}

}  // namespace
