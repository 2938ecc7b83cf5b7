#include <gtest/gtest.h>

#include "engine/files/DataFolder.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/ui/CombinedSkill/CombinedSkillFrame.h"
#include "game/net/Campaign.h"
#include "game/net/GameNetDispatcher.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

namespace {

using BattleQueueType::Campaign;

struct CombinedSkillTest : testing::Test {
  void show(std::vector<int> free, bool viewOnly) {
    player.engine.call("test", [&] {
      showCombinedSkillFrame(Campaign, std::make_shared<std::vector<int>>(std::move(free)), viewOnly);
    });
    player.wait(0.4);
  }
  std::string text(const char* control) { return player.shownText(std::string("CombinedSkillFrame/") + control); }

  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

// Whoever only looks changes nothing, but may go to get what an upgrade needs.
TEST_F(CombinedSkillTest, ALookLeavesTheLineupAsItIs) {
  auto& bag = player.account().part<realm::Bag>();
  bag.remove(firstOf(bag, 60001).id, bag.count(60001));
  player.startGame();
  show({133, 134, 135}, true);
  EXPECT_EQ(text("row1/name"), "Bramble Wall");
  EXPECT_FALSE(player.isShown("CombinedSkillFrame/gear_btn"));
  EXPECT_FALSE(player.control("CombinedSkillFrame/row1/use_btn").isEnabled());

  player.press("CombinedSkillFrame/row1/upgrade_btn");
  player.wait(0.3);
  player.press("CombinedSkillUpgradeFrame/cost1");
  EXPECT_TRUE(player.isShown("FunTipsFrame"));
}

// A grown pet leads the skill of the young one, and it is the one that has to stay out of the lineup.
TEST_F(CombinedSkillTest, AGrownPetCountsAsTheYoungOne) {
  player.account().part<realm::Hero>().level = 60;
  player.startGame();
  show({18030, 103, 111}, false);
  EXPECT_EQ(text("row1/name"), "Moonrise");
  player.press("CombinedSkillFrame/row1/use_btn");
  player.wait(0.1);
  EXPECT_EQ(text("row1/use_btn"), "Cancel");
  player.engine.call("test", [] {
    EXPECT_EQ(CombinedSkillSystem::getInstance().getSkillMajor(9006), 18030);
    Send<C2G_CAMPAIGN_ARRAY>({Campaign, {18030, 101}});  // as no honest client would
    Send<C2G_CAMPAIGN_SET_ALTEMATE>({Campaign, {18030, 102}});
  });
  player.wait(0.1);
  const auto& mode = player.account().part<realm::Lineups>().of(Campaign);
  EXPECT_EQ(mode.pets, (std::vector<int32_t>{0, 101, 0, 0, 0, 0}));
  EXPECT_EQ(mode.reserves, (std::vector<int32_t>{0, 102}));
}

// Who leads a skill in use cannot take a free place in the lineup, and the player knows it before he looks there.
TEST_F(CombinedSkillTest, ALeaderIsNoReasonToLookAtTheLineup) {
  constexpr int BRAMBLE_WALL = 9001, LEADER = 108;
  player.account().part<realm::Hero>().level = 60;
  auto& lineup = player.account().part<realm::Lineups>().of(Campaign);
  lineup.skills = {BRAMBLE_WALL};
  std::erase_if(player.account().part<realm::Company>().pets,
                [&](const PetRecord& pet) { return pet.entry != LEADER && !contains(lineup.pets, pet.entry); });
  player.startGame();
  player.wait(1);
  EXPECT_FALSE(player.isShown("MainMenuFrame/embattle_btn/btnTips"));
  player.engine.call("test", [] { Send<C2G_ROLE_USE_COMBINED_SKILL>({Campaign, BRAMBLE_WALL}); });
  player.wait(1);
  EXPECT_TRUE(player.isShown("MainMenuFrame/embattle_btn/btnTips")) << "he is free again";
}

}  // namespace
