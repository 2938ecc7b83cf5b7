// The plate over somebody's head.

#include <gtest/gtest.h>

#include "game/logic/ui/Character/CharacterUpperFrame.h"
#include "game/net/Map.h"
#include "tests/game/TestGame.h"

namespace {

// part() finds each control by its path, so the names given here to the anchor and the plate have
// to stay the same as those in its string.
struct PlateTest : testing::Test, TestGame {
  PlateTest() {
    Control& anchor = engine.gui.root().add<Control>("anchor");
    plate = BaseWnd::create<CharacterUpperFrame>("CharacterUpperFrame");
    plate->setRootWindow(anchor);
    plate->showWnd();
  }
  const Control& part(const std::string& name) const { return at("anchor/CharacterUpperFrame/" + name); }
  Own<CharacterUpperFrame> plate;
};

TEST_F(PlateTest, HealthShowsForASecondAfterTheLastBlow) {
  plate->showCombatAutoHpSlot(0.5f, FIGHT_LEFT);
  // 0.9 seconds and then 0.2 more lie on both sides of the one second: the bar still shows at 0.9
  // and is gone at 1.1.
  engine.pass(0.9);
  EXPECT_TRUE(part("hp_prgress").isVisible());
  engine.pass(0.2);
  EXPECT_FALSE(part("hp_prgress").isVisible());
  // The pass in the loop header runs after the sixth blow too, so the bar is looked at half a
  // second after the last blow, but three seconds after the first.
  for (int blow = 0; blow < 6; ++blow, engine.pass(0.5)) plate->showCombatAutoHpSlot(0.5f, FIGHT_LEFT);
  EXPECT_TRUE(part("hp_prgress").isVisible());
  engine.pass(1.6);
  EXPECT_FALSE(part("hp_prgress").isVisible());
}

// Whatever comes and goes, nothing covers the names, and all is back in its place in the end.
TEST_F(PlateTest, AnHonourAndALegionLiftTheIcons) {
  plate->setFactionNameTitle("");
  plate->setMoreIcon(true, STATUS_TYPE_TEAM | STATUS_TYPE_EREN | STATUS_TYPE_MOTOU);
  EXPECT_TRUE(part("icon2").isVisible());
  EXPECT_FALSE(part("icon3").isVisible()) << "of three grades of guilt one shows";
  // Taken while neither legion nor honour is set. The comparison at the end is exact, so even a
  // small shift that stays behind fails.
  const float plain = part("icon1").y();
  plate->setFactionNameTitle("Old Oaks");
  plate->setChengHaoTitle(1);
  // The icons may reach less than ten units into the honour, while the honour may not reach into
  // the legion's name at all.
  EXPECT_LT(part("icon1").place().bottom(), part("chengHao").y() + 10);
  EXPECT_LE(part("chengHao").place().bottom(), part("faction_name").y());
  plate->setChengHaoTitle(0);
  plate->setFactionNameTitle("");
  EXPECT_EQ(part("icon1").y(), plain);
  plate->setTeammateIconVisible(true);
  EXPECT_FALSE(part("icon1").isVisible());
}

}  // namespace
