// What is noted of each start with a host's files, and who ends one that is stuck.

#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <thread>

#include "engine/device/Watchdog.h"
#include "launch/LaunchHelper.h"
#include "launch/Launcher.h"
#include "launch/StartTrial.h"
#include "tests/launch/Launching.h"

using namespace engine;

namespace {

struct StartTrialTest : LaunchTest {
  StartTrialTest() {
    engine.files.setIni("launch.ini", "launch", "checkUpdate", "true");
    publish("1.0.1");
  }
  void publish(const std::string& version) {
    service.publish({.resourceVersion = version, .resources = {{"data/a.txt", "of " + version}, {"data/b.txt", "b"}}});
  }
  // An earlier process has tried the host's files, and never came to the title.
  void failBefore(const char* state = "begun") {
    cache("trial", "mark", "another", hostFolder());
    cache("trial", "state", state, hostFolder());
  }
  void start() {
    RestartLaunch();
    engine.pass(0.1);
  }
  void play() {
    until([&] { return inGame(); });
    engine.pass(2);
  }
  // Whether to try that server again, the player is asked in any case.
  void goAgain() {
    until([&] { return dialog() != nullptr; });
    EXPECT_EQ(question(), Launch_cns("LAUNCH_NO_TITLE_INFO"));
    answer("ok");
    engine.pass(0.1);
  }
  std::string mark() { return cached("trial", "mark", hostFolder()); }
};

TEST_F(StartTrialTest, WhoeverDidNotGetToTheTitleIsAskedWhetherToUseTheHostsFiles) {
  startClient(engine);
  EXPECT_NE(mark(), "");
  play();
  start();
  start();  // a client that starts anew in between has not failed
  play();
  EXPECT_EQ(fetched("data/a.txt"), "of 1.0.1");

  failBefore();
  start();
  goAgain();
  until([&] { return dialog() != nullptr; });
  EXPECT_EQ(question(), Launch_cns("LAUNCH_FAILED_START_INFO"));
  EXPECT_EQ(engine.files.read("data/a.txt"), std::nullopt);
  answer("cancel");
  play();
  start();
  play();  // he is not asked again
  EXPECT_EQ(engine.files.read("data/a.txt"), std::nullopt);
  EXPECT_FALSE(LaunchHelper::getInstance().isDelivering());

  publish("1.0.2");
  const int asked = service.asked("version");
  start();
  until([&] { return dialog() != nullptr; });
  EXPECT_EQ(question(), Launch_cns("LAUNCH_NEWER_FILES_INFO"));
  answer("ok");
  play();
  EXPECT_EQ(fetched("data/a.txt"), "of 1.0.2");
  EXPECT_EQ(service.asked("version"), asked + 1) << "no start began with the older ones";
  EXPECT_EQ(fetched("data/b.txt"), "b");
  EXPECT_EQ(service.asked("resources/data/b.txt"), 1) << "what is as it was need not come again";
  start();
  play();
}

TEST_F(StartTrialTest, FilesThatAreUsedAgainNeedNotComeAgain) {
  startClient(engine);
  play();
  failBefore();
  start();
  goAgain();
  until([&] { return dialog() != nullptr; });
  answer("ok");
  play();
  EXPECT_EQ(fetched("data/a.txt"), "of 1.0.1");
  EXPECT_EQ(service.asked("resources/data/a.txt"), 1);
}

// Whatever the host has sent, it is asked in the game's own words, and before he is asked for anything.
TEST_F(StartTrialTest, WhoeverDidNotGetToTheTitleMayGoHome) {
  service.publish({.resourceVersion = "1.0.1",
                   .resources = {{"launch/data/own.csv", "x\nkey_ks,msg_s\nLAUNCH_NO_TITLE_INFO,Ill\n"}}});
  startClient(engine);
  play();
  EXPECT_NE(Launch_cns("LAUNCH_NO_TITLE_INFO"), "Ill");
  service.refuse("version", VersionService::SILENCE);
  start();
  StartTrial::getInstance().leave();  // he gives it up
  const int asked = service.asked("version");
  start();
  until([&] { return dialog() != nullptr; });
  EXPECT_NE(question(), "Ill");
  EXPECT_EQ(service.asked("version"), asked);
  answer("cancel");
  EXPECT_TRUE(engine.isLeaving());
  EXPECT_EQ(leftRealm(), service.address());
}

TEST_F(StartTrialTest, WhoeverHasLeftInOrderIsNotAsked) {
  startClient(engine);
  play();
  failBefore("plays");  // a host can do harm in the tenth minute, too
  start();
  until([&] { return dialog() != nullptr; });
  EXPECT_EQ(question(), Launch_cns("LAUNCH_BROKE_OFF_INFO"));
  answer("ok");
  engine.pass(0.1);
  play();
  EXPECT_EQ(engine.files.read("data/a.txt"), "of 1.0.1");
  StartTrial::getInstance().leave();
  EXPECT_EQ(mark(), "");
}

TEST_F(StartTrialTest, WithoutAHostNobodyIsAsked) {
  engine.device.setSdk("OwnRealm", true);
  failBefore();
  startClient(engine);
  play();
}

TEST(Watchdog, BarksAtALoopThatWorksWithoutGettingOn) {
  std::atomic<bool> hasBarked = false;
  engine::Watchdog dog([&] { hasBarked = true; }, 0.3);
  const auto work = [&](double seconds, bool getsOn) {
    const std::clock_t begin = std::clock();
    while (!hasBarked && double(std::clock() - begin) < seconds * CLOCKS_PER_SEC)
      if (getsOn) dog.pat();
  };
  work(0.6, true);
  std::this_thread::sleep_for(std::chrono::milliseconds(600));  // as behind a hidden window
  EXPECT_FALSE(hasBarked);
  work(10, false);  // it looks up now and then, and a busy machine has other things to do
  EXPECT_TRUE(hasBarked);
}

// What was started by ./play begins with it anew, so that a checkout which was updated meanwhile is built first.
TEST(Watchdog, StartsWhatTheGameWasStartedBy) {
  const TestFolder folder;
  const std::string script = folder.path + "play", said = folder.path + "said";
  engine::writeFile(script, "#!/bin/sh\nprintf '%s, ' \"$@\" >" + said + "\n");
  std::filesystem::permissions(script, std::filesystem::perms::owner_all);
  setenv("SIXFOLD_PLAY", script.c_str(), 1);
  const pid_t game = fork();
  if (!game) {
    engine::startAnew("--join", "192.168.1.20:4700");
    _exit(1);
  }
  unsetenv("SIXFOLD_PLAY");
  int end = 0;
  waitpid(game, &end, 0);
  EXPECT_EQ(end, 0);
  EXPECT_EQ(engine::readFile(said), "--join, 192.168.1.20:4700, ");
}

}  // namespace
