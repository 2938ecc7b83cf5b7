#include <fstream>

#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/gui/Controls.h"
#include "launch/Launcher.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/SdkHelper.h"
#include "realm/VersionService.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

using Published = VersionService::Published;

// A launcher against a version service on this machine.
struct LaunchTest : testing::Test, TestEngine {
  VersionService service{Published{}};

  void SetUp() override { engine.device.setSdk("UpdateUrl", service.address()); }

  std::string shown(const std::string& path) const {
    const Control* control = engine.gui.root().find(path);
    return control && control->isShown() ? control->title() : "";
  }
  Control* dialog() const {
    for (const auto& frame : engine.gui.root().children())
      if (frame->name().starts_with("LaunchSceneUI_")) return frame.get();
    return nullptr;
  }
  std::string question() const {
    return dialog() ? static_cast<RichDisplayer*>(dialog()->child("text"))->plainText() : "";
  }
  void answer(const char* button) {
    Control* control = dialog()->child(button);
    tap(control->toScreen({control->w() / 2, control->h() / 2}));
  }
  // Lets real transfers arrive while the client's own clock moves a little.
  void until(const std::function<bool()>& done) {
    for (int i = 0; i < 600 && !done(); ++i) {
      engine.device.wait(0.003);
      engine.pass(0.05);
    }
    EXPECT_TRUE(done()) << "it never came";
  }
  // As after an earlier start, which has fetched this file.
  void fetchedBefore(const std::string& path, const std::string& bytes) {
    engine.files.write(folder.path + "update/" + path, bytes);
    for (const char* key : {"appVer", "resVer"}) engine.files.setIni("cache.ini", "version", key, "1.0.0");
  }
  bool inGame() const {
    return PrecedureManager::getInstance().getCurrentPrecedureId() == PRECEDURE_LOGIN && !dialog();
  }
  std::string fetched(const std::string& path) const {
    std::ifstream file(folder.path + "update/" + path);
    return {std::istreambuf_iterator<char>(file), {}};
  }
};

TEST_F(LaunchTest, AFirstStartAndAnUpdateEndInTheGameWithTheNewFiles) {
  service.publish(
      {.resourceVersion = "1.0.1", .resources = {{"data/new.txt", "fresh"}, {"data/patch.txt", "patched", 5}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("data/new.txt"), "fresh");
  EXPECT_EQ(fetched("data/patch.txt"), "patched");
  EXPECT_EQ(GetCacheAppVer(), "1.0.0");
  EXPECT_EQ(GetCacheResVer(), "1.0.1");
  EXPECT_TRUE(survivors().g_VersionChange);

  service.publish(
      {.resourceVersion = "1.0.2", .resources = {{"data/new.txt", "fresher"}, {"data/patch.txt", "patched", 5}}});
  RestartLaunch();
  until([&] { return GetCacheResVer() == "1.0.2" && inGame(); });
  EXPECT_EQ(fetched("data/new.txt"), "fresher");
  EXPECT_EQ(service.asked("resources/data/patch.txt"), 1);  // unchanged files are not fetched again
}

TEST_F(LaunchTest, AWrongChecksumIsNeverTakenForAnUpdate) {
  service.publish({.resourceVersion = "1.0.1", .resources = {{"bad.txt", "promised", 10, "delivered"}}});
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_EQ(service.asked("resources/bad.txt"), 3);
  EXPECT_EQ(fetched("bad.txt"), "");
  EXPECT_EQ(GetCacheResVer(), "1.0.0");
  service.publish({.resourceVersion = "1.0.1", .resources = {{"bad.txt", "promised"}}});
  answer("ok");
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("bad.txt"), "promised");
}

TEST_F(LaunchTest, PathsThatLeaveTheFolderAreRefused) {
  service.publish({.resourceVersion = "1.0.1",
                   .resources = {{"../escaped.txt", "x"},
                                 {"/etc/escaped", "x"},
                                 {"a\\..\\..\\b", "x"},
                                 {"c:/x", "x"},
                                 {"fine/..name.txt", "x"}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("fine/..name.txt"), "x");
  EXPECT_TRUE(logged("path refused: ../escaped.txt"));
  EXPECT_FALSE(std::filesystem::exists(folder.path + "escaped.txt"));
  EXPECT_EQ(service.asked("resources/../escaped.txt"), 0);
}

TEST_F(LaunchTest, ADeadServerMayBeTriedAgainAndARefusalEndsTheLaunch) {
  engine.device.setSdk("UpdateUrl", "http://127.0.0.1:1/version");
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_NE(question().find("(tag:100"), std::string::npos);
  const std::string before = dialog()->name();
  answer("ok");
  until([&] { return dialog() && dialog()->name() != before; });

  service.refuse("version", 404);
  engine.device.setSdk("UpdateUrl", service.address());
  RestartLaunch();
  until([&] { return question().find("404") != std::string::npos; });
  answer("ok");
  engine.pass(1);
  EXPECT_EQ(PrecedureManager::getInstance().getCurrentPrecedureId(), PRECEDURE_VERSION_UPDATE);
}

TEST_F(LaunchTest, ANewerAppOpensTheBrowserAndStartsAnewOnReturn) {
  service.publish({.appVersion = "1.1.0"});
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_FALSE(dialog()->child("cancel")->isVisible());
  answer("ok");
  EXPECT_EQ(engine.device.calls.back().what, "browser");
  service.publish({});
  engine.device.onResume();
  until([&] { return inGame(); });
}

TEST_F(LaunchTest, AnAppUnderReviewTakesItsResourcesFromTheReviewAddress) {
  service.publish(
      {.appVersion = "0.9.0", .resourceVersion = "0.5.0", .underReview = true, .resources = {{"review.txt", "r"}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_TRUE(launcher().GAME_FRESH);
  EXPECT_EQ(fetched("review.txt"), "r");
  EXPECT_EQ(GetCacheResVer(), "1.0.0");
}

TEST_F(LaunchTest, AChangedFileOfTheLauncherStartsItAnewOnce) {
  fetchedBefore("launch/old.txt", "old");
  service.publish({.resourceVersion = "1.0.1", .resources = {{"launch/old.txt", "new"}}});
  startClient(engine);
  until([&] { return service.asked("version") == 2 && inGame(); });
  EXPECT_EQ(fetched("launch/old.txt"), "new");
}

TEST_F(LaunchTest, AChosenLanguageIsKeptAndStartsTheLauncherAnew) {
  engine.device.setSdk("MultiLangSupport", true);
  startClient(engine);
  until([&] { return engine.gui.frame("LaunchLangUI") != nullptr; });
  Control* english = engine.gui.root().find("LaunchLangUI/scrollView/en");
  ASSERT_TRUE(english);
  tap(english->toScreen({20, 20}));
  until([&] { return inGame(); });
  EXPECT_EQ(getDefaultLang(), "en");
  EXPECT_FALSE(engine.gui.frame("LaunchLangUI"));
}

TEST_F(LaunchTest, AReplyWithoutResourcesEndsTheLaunchButItsSettingsStay) {
  const char* const replies[] = {"",
                                 "[]",
                                 "5",
                                 "[1]",
                                 "<html>",
                                 R"({"news":"n"})",
                                 R"({"resourceVer":7,"resourceUpdateUrl":"http://127.0.0.1/"})"};
  for (const std::string reply : replies) {
    service.serve("version", reply);
    startClient(engine);
    until([&] { return dialog() != nullptr; });
    EXPECT_NE(question().find(service.address()), std::string::npos) << reply;
    if (reply.find("news") != reply.npos)
      EXPECT_EQ(SdkHelper::getInstance().getServerConfigDef("news", "").text(), "n");
    answer("ok");
    engine.pass(1);
    EXPECT_EQ(PrecedureManager::getInstance().getCurrentPrecedureId(), PRECEDURE_VERSION_UPDATE) << reply;
  }
}

TEST_F(LaunchTest, WhatIsNoPackageNeverReplacesTheListOfResources) {
  service.publish({.resourceVersion = "1.0.1", .resources = {{"new.txt", "new"}}});
  service.serve("resources/pkginfo.pkg", "<html>Welcome to our hotel</html>");
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_EQ(fetched("pkginfo.pkg"), "");
  EXPECT_EQ(GetCacheResVer(), "1.0.0");
  service.publish({.resourceVersion = "1.0.1", .resources = {{"new.txt", "new"}}});
  answer("ok");
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("new.txt"), "new");
}

TEST_F(LaunchTest, WithoutWifiThePlayerIsAskedAndMayRefuse) {
  engine.device.wifi = false;
  service.publish({.resourceVersion = "1.0.1", .resources = {{"new.txt", std::string(3 * 1024, 'x')}}});
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_NE(question().find("3 KB"), std::string::npos) << question();
  EXPECT_EQ(service.asked("resources/new.txt"), 0);
  answer("cancel");
  engine.pass(0.1);
  EXPECT_FALSE(engine.isLeaving());
  engine.pass(0.2);
  EXPECT_TRUE(engine.isLeaving());
}

TEST_F(LaunchTest, OneQuestionIsAskedBeforeTheGameIsLeft) {
  service.refuse("version", 500);
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  answer("ok");
  for (const char* button : {"cancel", "ok"}) {
    EXPECT_FALSE(engine.isLeaving());
    engine.device.onCloseRequest();
    engine.device.onCloseRequest();
    ASSERT_TRUE(dialog());
    answer(button);
    EXPECT_FALSE(dialog());
  }
  EXPECT_TRUE(engine.isLeaving());
}

TEST_F(LaunchTest, AFileOfTheLauncherIsNeverLeftForLater) {
  engine.files.setIni("launch.ini", "launch", "microUpdate", "true");
  fetchedBefore("launch/old.txt", "old");
  service.publish(
      {.appVersion = "0.9.0", .underReview = true, .resources = {{"launch/old.txt", "new", 5}, {"later.txt", "x", 5}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(service.asked("version"), 2);
  EXPECT_EQ(fetched("launch/old.txt"), "new");
  EXPECT_EQ(service.asked("resources/later.txt"), 0);
}

TEST_F(LaunchTest, OfLargeFilesOnlyTheChangedAreFetched) {
  const std::string large(5 << 20, 'a');
  fetchedBefore("same.bin", large);
  fetchedBefore("changed.bin", std::string(large.size(), 'b'));
  service.publish({.resourceVersion = "1.0.1", .resources = {{"same.bin", large}, {"changed.bin", large}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(service.asked("resources/same.bin"), 0);
  EXPECT_TRUE(fetched("changed.bin") == large);
}

TEST(Versions, AreComparedNumberByNumber) {
  const std::tuple<const char*, const char*, int, bool> cases[] = {
      {"1.2.3", "1.2.10", -7, false}, {"1.3.0", "1.2.9", 1, true},  {"", "0.0.0", 0, false},
      {"1.2", "1.2.0", -1, true},     {"1-3-5", "1.3.5", 0, false}, {"v2.0.0 beta", "1.9.9", 1, true},
  };
  for (const auto& [a, b, difference, major] : cases)
    EXPECT_EQ(CompareVersion(a, b), std::pair(difference, major)) << a << " " << b;
}

}  // namespace
