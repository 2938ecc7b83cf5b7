/*
 * Drives the shared Config through names and settings that players or realms may send, then looks
 * at the files in the test folder and at what a new Config reads back. The last case leaves Config
 * alone and feeds extreme server times to the clock.
 */
#include "game/logic/role/Config.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

struct ConfigTest : testing::Test, TestEngine {
  ConfigTest() { Run::replace(engine); }
};

TEST_F(ConfigTest, ARoleNeverNamesAFileElsewhere) {
  Config& config = Config::getInstance();
  config.setRole("x/../../17");
  config.setRoleSetting("sound", "on", "1");
  EXPECT_TRUE(std::filesystem::exists(folder.path + "role_17.ini"));
  config.setRole(std::string(1'000'000, '1'));
  EXPECT_LT(std::filesystem::file_size(folder.path + "role.ini"), 100u) << "the next realm reads it, too";
}

// Who has turned the music off does not hear it at the title either.
TEST_F(ConfigTest, TheTitleIsAsTheLastRoleWantsIt) {
  Config::getInstance().setRole("17");
  Config::getInstance().setRoleSetting("sound", "on", "0");
  // No role is set on this new Config, so "0" must come from what was stored; the default would
  // give "1".
  EXPECT_EQ(Config().getRoleSetting("sound", "on", "1"), "0");
}

TEST_F(ConfigTest, AServerMayTellAnyTime) {
  for (const int64_t told : {INT64_MIN, int64_t(-1), int64_t(1'700'000'500), INT64_MAX}) {
    SetServerTime(told);
    EXPECT_GE(GetServerTime(), 0);
    engine.pass(1);
    EXPECT_EQ(isSameServerDay(GetServerTime(), GetServerTime()), true);
  }
}

}  // namespace
