#include <gtest/gtest.h>

#include "engine/device/Device.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Pet/SubordinateInfoFrame.h"
#include "launch/Host.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "realm/role/Hero.h"
#include "rules/Growth.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

// A second player on the same device must find nothing of the first, whatever had been open.
TEST(Account, EndsAtTheTitleWithAllThatBelongsToIt) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.engine.onFault = [](const std::string& what) { ADD_FAILURE() << what; };
  player.startGame();
  player.engine.call("open", [] {
    showSubordinateInfoFrame();
    showEmbattleFrame(std::make_shared<Lineup>(Lineup{101}), {}, "A duel");
  });
  player.wait(0.5);
  ASSERT_TRUE(CampaignSystem::getInstance().isExsitArray(BattleQueueType::Campaign));
  player.breakConnection();
  player.press("ConfirmFrame/ok");
  player.wait(0.5);

  EXPECT_TRUE(player.isShown("LoginAuthFrame"));
  EXPECT_FALSE(CampaignSystem::getInstance().isExsitArray(BattleQueueType::Campaign));
  EXPECT_TRUE(ItemSystem::getInstance().getStore(DaoJu).empty());
  EXPECT_TRUE(FriendSystem::getInstance().getFriendInfoList().empty());
  EXPECT_EQ(GetHeroProperty(HERO_LEVEL), 0);
  EXPECT_TRUE(getCurPetArrayList().empty());
}

// Wherever a level was won, and whatever keeps it from being celebrated.
TEST(Account, ThePlatformHearsOnceOfEachLevel) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  for (const char* line :
       {"hero level 2", "hero experience 10", "game", "fight 1012", "wait 60", "press FightPrizeFrame/return", "wait 3",
        "ask NET_LOST", R"(server G2C_HERO_INFO {"changed": [{"name": "level", "value": "4"}]})", "server gone"})
    story::playLine(player, line);
  std::vector<std::string> told;
  for (const auto& [what, with] : player.engine.device.calls)
    if (what == "OnLevelUp") told.push_back(with);
  EXPECT_EQ(told, (std::vector<std::string>{"roleLevel=3", "roleLevel=4"}));
}

// The connection is lost, and the player enters again from the title.
void comeBack(story::Player& player) {
  player.breakConnection();
  player.press("ConfirmFrame/ok");
  player.wait(0.5);
  player.press("LoginAuthFrame/play");
  player.wait(0.5);
  player.press("LoginRoleListFrame/enter");
  player.wait(0.5);
}

// A level may need more or less than when its hero left. He keeps his own, and rises when he has enough for the next.
TEST(Account, KeepsItsLevelWhenLevelsChange) {
  for (const auto& [more, level] : {std::pair(-1, 90), {1, 91}}) {
    const TestFolder folder;
    story::Player player(engine::dataFolder(), folder.path);
    realm::Hero& hero = player.account().part<realm::Hero>();
    hero.level = 90;
    hero.experience = heroExpOf(90) + more;
    player.startGame();
    EXPECT_EQ(GetHeroProperty(HERO_LEVEL), level);
    EXPECT_EQ(hero.experience, more < 0 ? heroExpOf(90) - 1 : 1);
  }
}

// What opens a player's hero lies in one small file, and a computer may break down while it is written.
TEST(Account, IsOpenAfterTheFileWithItsSecretWasDamaged) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.startGame();
  for (const char* damaged : {R"({"127.0.)", "", "5"}) {
    player.engine.files.write(folder.path + "accounts.json", damaged);
    comeBack(player);
    EXPECT_TRUE(player.isShown("MainMenuFrame")) << damaged;
  }
  EXPECT_EQ(player.engine.files.readOwn("accounts.json.damaged"), "5");
}

TEST(Account, HearsOfTheNewsOfAnUpdateOnce) {
  const struct {
    const char* table;  // of a host; else our own
    bool tells;
  } cases[] = {{"", true}, {"-\ntext_s\nNew lands!\n", true}, {"-\ndate_s,text_s\nVersion 2\n", false}};
  for (const auto& [table, tells] : cases) {
    const TestFolder folder;
    if (*table) engine::writeFile(folder.path + "host/config/Welfare/updates.csv", table);
    story::Player player(engine::dataFolder(), folder.path);
    player.engine.files.addSearchPath(folder.path + "host/");
    player.startGame();
    player.engine.call("update", [] { survivors().g_VersionChange = true; });
    for (const bool isNew : {true, false}) {
      comeBack(player);
      EXPECT_EQ(player.isShown("UpdateNoticeFrame"), tells && isNew) << table;
    }
  }
}

// The realm tells its time in whole seconds. Whoever comes late in one of them has a clock that is ahead.
TEST(Account, SeesWhatAnHourBringsWheneverItHasCome) {
  constexpr int64_t SOON = 1'700'074'790;  // ten seconds before the castle can be entered
  for (const double fraction : {0.0, 0.25, 0.5, 0.75}) {
    const TestFolder folder;
    story::Player player(engine::dataFolder(), folder.path);
    player.engine.clock.stop(SOON);
    player.engine.clock.advance(fraction);
    player.realm.now = [&clock = player.engine.clock] {
      engine::LoopClock late = clock;
      late.advance(-0.5);
      return late.calendarSeconds();
    };
    player.startGame();
    player.open("NWWorldChampionActivityFrame");
    player.wait(1);
    EXPECT_EQ(player.shownText("NWWorldChampionActivityFrame/info"), "Nobody fights now.");
    player.wait(12);
    EXPECT_EQ(player.shownText("NWWorldChampionActivityFrame/info"), "The siege begins at 20:00 server time")
        << fraction;
  }
}

// Nobody agrees to a price that has risen while he thought about it.
TEST(Account, AsksForNoPriceBeyondItsHour) {
  constexpr int64_t HOUR = 1'700'074'800;
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.engine.clock.stop(HOUR - 10);
  player.startGame();
  player.engine.call("ask", [] { askPrice("For 10 diamonds?", {}); });
  player.wait(1);
  EXPECT_TRUE(player.isShown("ConfirmFrame"));
  while (player.engine.clock.calendarSeconds() < HOUR) player.wait(0.1);
  EXPECT_FALSE(player.isShown("ConfirmFrame"));
}

// Every trip ends on the server where it began, also one on which the connection goes.
TEST(Account, IsAtHomeAfterEachTrip) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.startGame();
  const auto travel = [&](const std::function<void()>& go) {
    player.engine.call("travel", go);
    player.wait(1);
    return LoginSystem::getInstance().server().name;
  };
  const std::string home = LoginSystem::getInstance().server().name;
  for (const char* activity : {"arena", "union"}) {
    EXPECT_EQ(travel([&] { ConfirmBeginCrossServer("realm", 1, activity); }), activity);
    EXPECT_EQ(travel([] { CrossServer::getInstance().goHome(); }), home);
  }
  travel([] { ConfirmBeginCrossServer("realm", 1, "arena"); });
  player.breakConnection();
  player.press("ConfirmFrame/ok");
  player.wait(0.5);
  EXPECT_FALSE(IsInGlobalActvity());
  EXPECT_EQ(LoginSystem::getInstance().server().name, home);
}

// Whoever begins on another server by mistake finds no hero there.
TEST(Account, PlaysWhereItHasPlayedLast) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.servers = R"([{"name":"Maple","address":"realm","port":1},{"name":"Cedar","address":"realm","port":2}])";
  player.account().part<realm::Hero>().name = "Rowan";
  player.startLogin();
  player.press("LoginAuthFrame/server");
  player.wait(0.5);
  player.press("LoginServerSpecFrame/Cedar");
  player.wait(0.5);
  EXPECT_EQ(player.shownText("LoginAuthFrame/server"), "Server: Cedar");
  player.type("LoginAuthFrame/account", player.ACCOUNT);
  player.press("LoginAuthFrame/play");
  player.wait(0.5);
  player.press("LoginRoleListFrame/enter");
  player.wait(0.5);
  player.engine.call("travel", [] { ConfirmBeginCrossServer("realm", 3, "union"); });
  player.wait(1);
  player.startLogin();
  EXPECT_EQ(player.shownText("LoginAuthFrame/server"), "Server: Cedar");
  player.servers = R"([{"name":"Cedar","address":"realm","port":1},{"name":"Cedar II","address":"realm","port":2}])";
  player.startLogin();
  EXPECT_EQ(player.shownText("LoginAuthFrame/server"), "Server: Cedar II") << "its host has renamed it";
  player.servers = R"([{"name":"Maple","address":"realm","port":1},{"name":"Cedar","address":"elsewhere","port":1}])";
  player.startLogin();
  EXPECT_EQ(player.shownText("LoginAuthFrame/server"), "Server: Cedar") << "he has moved it";

  const auto lastAccount = [&] {
    std::string account;
    player.engine.call("account", [&] { account = LoginSystem::getInstance().lastAccount(); });
    return account;
  };
  EXPECT_EQ(lastAccount(), player.ACCOUNT);
  player.engine.device.setSdk("UpdateUrl", "http://friend/version");
  EXPECT_EQ(lastAccount(), "") << "a friend's realm does not know it";
}

// One realm stands for all servers here. So one secret has to open the hero on each of them, and is kept by address
// alone, as older versions did.
void letVisit(story::Player& player) {
  player.engine.files.write(player.engine.files.writable() + "accounts.json",
                            R"({"realm": {"sample": "known"}, "elsewhere": {"sample": "known"}})");
}

// Who plays with friends has the game open while their host updates the realm, and would pay other prices than he is
// asked for. Each way leads him to the launcher, which knows what to do.
TEST(Account, PlaysOnNoRealmThatHasBecomeAnotherVersion) {
  const auto lose = [](story::Player& player) {
    player.breakConnection();
    player.press("ConfirmFrame/ok");
    player.wait(0.5);
    player.press("LoginAuthFrame/play");
    player.wait(0.5);
  };
  const auto comeLate = [](story::Player& player) {
    player.delayPackets(6);
    player.breakConnection();
    player.press("ConfirmFrame/ok");
    player.wait(0.5);
    player.press("LoginAuthFrame/play");
    player.wait(11);
    player.press("ConfirmFrame/ok");  // the server is silent
    player.wait(15);
  };
  const auto goHome = [](story::Player& player) {
    player.build.clear();
    player.engine.call("travel", [] { ConfirmBeginCrossServer("elsewhere", 1, "union"); });
    player.wait(1);
    player.build = "another";
    player.engine.call("travel", [] { CrossServer::getInstance().goHome(); });
    player.wait(1);
  };
  using Way = std::function<void(story::Player&)>;
  for (const Way& come : std::initializer_list<Way>{lose, comeLate, goHome}) {
    const TestFolder folder;
    story::Player player(engine::dataFolder(), folder.path);
    letVisit(player);
    player.startGame();
    player.build = "another";
    come(player);
    EXPECT_FALSE(player.isConnected());
    EXPECT_TRUE(player.realm.players.empty());
    EXPECT_EQ(player.shownText("ConfirmFrame/text"), Launch_cns("LAUNCH_OTHER_REALM_INFO"));
    player.press("ConfirmFrame/ok");
    player.wait(0.5);
    EXPECT_EQ(PrecedureManager::getInstance().getCurrentPrecedureId(), PRECEDURE_VERSION_UPDATE);
  }
}

// A host who has changed the player's texts could let him agree to anything.
TEST(Account, IsNotOpenedWithFilesOfAnotherHost) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.startGame();
  player.breakConnection();
  player.press("ConfirmFrame/ok");
  player.wait(0.5);
  player.engine.call("deliver", [] { LaunchHelper::getInstance().setDelivering(true); });
  player.press("LoginAuthFrame/play");
  player.wait(0.5);
  EXPECT_EQ(player.shownText("ConfirmFrame/text"), Launch_cns("LAUNCH_OTHER_FILES_INFO"));
  EXPECT_FALSE(player.isConnected());
}

// The server of an event has a host of its own.
TEST(Account, MayVisitAServerOfAnotherVersion) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  letVisit(player);
  player.startGame();
  player.build = "another";
  player.engine.call("travel", [] { ConfirmBeginCrossServer("elsewhere", 1, "union"); });
  player.wait(1);
  EXPECT_TRUE(player.isConnected());
  EXPECT_FALSE(player.isShown("ConfirmFrame"));
}

// Phones write the first letter large, and that name may be somebody else's.
TEST(Account, IsFoundThoughAnotherOneIsCalledNearlySo) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.startGame();
  Visitor other(player.realm);
  other.send(C2G_LOGIN{"Sample", "hers"});
  other.send(C2G_CREATE_ROLE{"Wren", 1});
  player.breakConnection();
  player.press("ConfirmFrame/ok");
  player.wait(0.5);
  player.type("LoginAuthFrame/account", "Sample");
  player.press("LoginAuthFrame/play");
  player.wait(0.5);
  EXPECT_EQ(player.shownText("LoginRoleListFrame/name"), "Rowan");
  EXPECT_FALSE(player.isShown("ConfirmFrame")) << "nothing was refused in the end";
}

// Whoever moves to another device has taken his secrets along, and nothing else.
TEST(Account, IsFoundOnANewDeviceThoughItsPlayerWritesItAnotherWay) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.servers = R"([{"name":"Maple","address":"realm","port":1}])";
  player.account().part<realm::Hero>().name = "Rowan";
  player.engine.files.write(folder.path + "accounts.json", R"({"realm:1": {"sample": "known", "wren": "another"}})");
  player.startLogin();
  player.type("LoginAuthFrame/account", "Sample");
  player.press("LoginAuthFrame/play");
  player.wait(0.5);
  EXPECT_EQ(player.shownText("LoginRoleListFrame/name"), "Rowan");
}

// A guest who is refused has typed the host's line without its word, or an older one, or has slipped in his name. So he
// reads that name, and what to ask his host for.
TEST(Account, IsBegunWithTheInvitationOfTheHost) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.realm.invitation = "k7m2x9qf3t";
  player.startLogin();
  const auto login = [&] {
    player.type("LoginAuthFrame/account", "wren");
    player.press("LoginAuthFrame/play");
    player.wait(0.5);
  };
  login();
  EXPECT_NE(player.shownText("ConfirmFrame/text").find("the whole line"), std::string::npos);
  player.press("ConfirmFrame/ok");
  player.wait(0.5);
  player.engine.call("join", [] { keepInvitation("k7m2x9qf3t"); });
  login();
  EXPECT_TRUE(player.isShown("LoginRoleSpecFrame"));
}

TEST(Account, IsRefusedUntilItsPlayerHasReadWhy) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  Visitor other(player.realm);
  other.send(C2G_LOGIN{"wren", "hers"});
  other.send(C2G_CREATE_ROLE{"Wren", 1});
  player.startLogin();
  player.type("LoginAuthFrame/account", "wren");
  player.press("LoginAuthFrame/play");
  player.wait(20);
  EXPECT_TRUE(player.isShown("ConfirmFrame"));
}

// What is sold in an open window would be paid on the next server, and what is asked there answered.
TEST(Account, TakesNoWindowAlongToAnotherServer) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  letVisit(player);
  player.startGame();
  player.open("DealFrame");
  player.engine.call("travel", [] {
    ask("Buy it?", [] {});
    ConfirmBeginCrossServer("elsewhere", 1, "union");
  });
  player.wait(1);
  EXPECT_TRUE(player.isConnected());
  for (const char* window : {"DealFrame", "ConfirmFrame"}) EXPECT_FALSE(player.isShown(window)) << window;
  EXPECT_TRUE(player.isShown("MainMenuFrame"));
}

// A server's call takes nobody along who has given up, or never asked.
TEST(Account, IsTakenAlongOnlyFromADoorWhereItWaits) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  letVisit(player);
  player.startGame();
  for (const char* message : {"G2C_CENTERSERVER_WUDOU", "G2C_LEAGUE_SERVER", "G2C_UNION_WAR_SERVER",
                              "G2C_GUOZHAN_SERVER", "G2C_FACTIONWAR_SERVER", "G2C_FACELITESERVER_SERVERINFO"}) {
    player.deliver(message, R"({"address": "elsewhere", "port": 1})");
    player.wait(1);
    EXPECT_FALSE(IsInGlobalActvity()) << message;
  }
  for (const bool isSlow : {true, false}) {
    player.open("NatiomWarActivityFrame");
    player.delayPackets(isSlow ? 6 : 0);
    player.press("NatiomWarActivityFrame/enter");
    player.wait(15);
    EXPECT_EQ(IsInGlobalActvity(), !isSlow);
  }
}

}  // namespace
