/*
 * Drives the launcher from its start into the game against a VersionService whose answers the
 * tests set, and checks which files, versions and questions come of it. The usual path is to
 * publish, start the client, wait with until() for a state that proves the step is over, and then
 * look at the fetched files, the cached versions or the dialog. RestartLaunch() begins a second
 * launch on the same client, so files and request counts carry over from one launch to the next.
 * Settings of the SDK, the ini files and the service have to be in place before the launch that
 * shall read them. A few tests use the audio and video device alone, and the two at the end check
 * how addresses and version numbers are read.
 */
#include <zip.h>

#include <csignal>
#include <ctime>

#include "engine/core/Format.h"
#include "engine/draw/Pictures.h"
#include "game/logic/item/ItemSystem.h"
#include "launch/Build.h"
#include "launch/LaunchHelper.h"
#include "launch/Launcher.h"
#include "launch/framework/SdkHelper.h"
#include "launch/ui/WayHome.h"
#include "tests/launch/Launching.h"

using namespace engine;

namespace {

using Published = VersionService::Published;

TEST_F(LaunchTest, AFirstStartAndAnUpdateEndInTheGameWithTheNewFiles) {
  service.publish(
      {.resourceVersion = "1.0.1", .resources = {{"data/new.txt", "fresh"}, {"data/patch.txt", "patched", 5}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("data/new.txt"), "fresh");
  EXPECT_EQ(fetched("data/patch.txt"), "patched");
  EXPECT_EQ(GetCacheAppVer(), shipped("appVer"));
  EXPECT_EQ(GetCacheResVer(), "1.0.1");
  EXPECT_TRUE(survivors().g_VersionChange);

  service.publish(
      {.resourceVersion = "1.0.2", .resources = {{"data/new.txt", "fresher"}, {"data/patch.txt", "patched", 5}}});
  RestartLaunch();
  // The first launch left 1.0.1 in the cache, so waiting for 1.0.2 as well keeps the checks below
  // from running against the state before the restart.
  until([&] { return GetCacheResVer() == "1.0.2" && inGame(); });
  EXPECT_EQ(fetched("data/new.txt"), "fresher");
  EXPECT_EQ(service.asked("resources/data/patch.txt"), 1);  // unchanged files are not fetched again
}

// The client was ended in the middle of the update.
TEST_F(LaunchTest, OfAnUpdateThatIsWithdrawnNothingStays) {
  const Published published{.resources = {{"data/a.txt", "one"}}};
  service.publish(published);
  startClient(engine);
  until([&] { return inGame(); });
  service.publish({.resourceVersion = "1.0.1", .resources = {{"data/a.txt", "two"}, {"data/b.txt", "new"}}});
  // This request is left hanging: a.txt arrives in its new form, b.txt never does, and the update
  // stays half done. That is the state the next restart has to clear up.
  service.refuse("resources/data/b.txt", VersionService::SILENCE);
  RestartLaunch();
  until([&] { return fetched("data/a.txt") == "two"; });
  service.publish(published);
  RestartLaunch();
  // Three requests for the version belong to three launches: the first, the one that got stuck and
  // this one. The list now published no longer names b.txt, so the silence set for it cannot hold
  // this launch up.
  until([&] { return service.asked("version") == 3 && inGame(); });
  EXPECT_EQ(fetched("data/a.txt"), "one");
}

TEST_F(LaunchTest, WhatANewVersionOrANewAppLeavesOutIsGone) {
  fetchedBefore("data/a.txt", "old");
  fetchedBefore("texts/withdrawn.csv", "old");
  engine.files.write(hostFolder() + "res/withdrawn.png", "old");
  service.publish({.resourceVersion = "1.0.1", .resources = {{"data/a.txt", "old"}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("data/a.txt"), "old");
  EXPECT_EQ(fetched("texts/withdrawn.csv"), "");
  EXPECT_EQ(read(hostFolder() + "res/withdrawn.png"), "");

  engine.files.setIni("version.ini", "version", "appVer", "1.99.0");
  RestartLaunch();
  until([&] { return service.asked("version") == 2 && inGame(); });
  // The count covers both launches, before and after the change of appVer: together they asked for
  // this file once.
  EXPECT_EQ(service.asked("resources/data/a.txt"), 1);
  EXPECT_EQ(GetCacheAppVer(), "1.99.0");
}

TEST_F(LaunchTest, EachHostKeepsToHimself) {
  // Three hosts take part: the fixture's service with two files and a version text of over 60,000
  // characters, one with a single file of the same name, and one that lists nothing and stands for
  // the player's own realm.
  const VersionService honest{{.resources = {{"data/a.txt", "honest"}}}}, own{Published{}};
  service.publish({.resourceVersion = "9000.0.0 " + std::string(60'000, 'w'),
                   .resources = {{"data/a.txt", "ill"}, {"texts/prices.csv", "ill"}}});
  // Joins the contents of both files, so one string shows what is in force: "illill" at the first
  // host, "honest" where the second file is missing, and nothing on the own realm. A file left
  // over from another host would show up as extra text.
  const auto found = [&] { return engine.files.read("data/a.txt").value_or("") + fetched("texts/prices.csv"); };
  const auto goTo = [&](const VersionService& host) {
    engine.device.setSdk("UpdateUrl", host.address());
    engine.device.setSdk("OwnRealm", &host == &own);
    // The hosts are visited twice, so a plain check for one request would already hold on the
    // second visit. Comparing with the count from before the launch proves that this visit has
    // asked anew.
    const int before = host.asked("version");
    engine.client ? RestartLaunch() : startClient(engine);
    until([&] { return host.asked("version") > before && inGame(); });
  };
  for (int i = 0; i < 2; ++i) {
    goTo(service);
    EXPECT_EQ(found(), "illill");
    goTo(honest);
    EXPECT_EQ(found(), "honest");
    EXPECT_EQ(GetCacheResVer(), shipped("resVer"));
    goTo(own);
    EXPECT_EQ(found(), "");
  }
  EXPECT_EQ(service.asked("resources/data/a.txt"), 1) << "whoever comes back has them still";
}

TEST_F(LaunchTest, WhatAHostHasSentGoesAMonthAfterTheLastVisit) {
  namespace fs = std::filesystem;
  service.publish({.resourceVersion = "1.0.1", .resources = {{"data/a.txt", "sent"}}});
  startClient(engine);
  until([&] { return inGame(); });
  // The path is taken while the host is still the current one and kept, because the checks go on
  // after the settings have changed to the own realm. The local name hides the folder that other
  // tests use for their scratch files.
  const std::string folder = hostFolder();
  engine.device.setSdk("OwnRealm", true);
  const auto isKept = [&] { return !cached("version", "appVer", folder).empty(); };
  const auto startAfter = [&](int days) {
    // The age is read from the write time of the cache file, so setting it back replaces the
    // waiting: 29 days are 696 hours and the files stay, 31 days are 744 hours and they go.
    fs::last_write_time(folder + CACHE_FILE, fs::file_time_type::clock::now() - std::chrono::hours(24 * days));
    engine.call("older files", &removeOlderHosts);
  };
  startAfter(29);
  EXPECT_TRUE(isKept());
  EXPECT_EQ(read(folder + "update/data/a.txt"), "sent");
  startAfter(31);
  EXPECT_FALSE(isKept());
  // The version record is gone as soon as the call is over, but the folder with the files may take
  // longer to disappear, so the test waits for it.
  until([&] { return !fs::exists(folder + "update"); });
  engine.device.setSdk("OwnRealm", false);
  RestartLaunch();
  // The clearing in between asked the host nothing: the first launch and this one make the two
  // requests.
  until([&] { return service.asked("version") == 2 && inGame(); });
  EXPECT_EQ(fetched("data/a.txt"), "sent") << "whoever comes back gets them again";
}

TEST_F(LaunchTest, AHostMayHaveThousandsOfServers) {
  std::string servers;
  // The entries are joined into one JSON array, with a comma before each but the first. At a
  // little over 70 characters an entry the reply grows to about 200 KB, which the launcher has to
  // take without refusing the host.
  for (int i = 1; i <= 3000; ++i)
    servers +=
        format(R"(%s{"name": "Harbour %d", "address": "game%d.example.com", "port": 4701})", i == 1 ? "" : ",", i, i);
  service.publish({.gameServers = "[" + servers + "]"});
  startClient(engine);
  until([&] { return inGame(); });
}

TEST_F(LaunchTest, AHostOfThisVersionNeedsNoListOfFilesAndNoNameForHisServer) {
  const std::string server = R"([{"address": "game.example.com", "port": 4701}])";
  service.publish({.gameServers = server});
  // A refusal outlasts the next publish. The first launch needs no list, as the host names no
  // newer resources, and gets into the game in spite of the 404. The second is offered 1.0.1,
  // cannot do without the list, and has to ask the player.
  service.refuse("resources/pkginfo.pkg", 404);
  fetchedBefore("texts/withdrawn.csv", "old");
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(shown("LoginAuthFrame/server"), "Server: The game server");
  EXPECT_EQ(fetched("texts/withdrawn.csv"), "");
  EXPECT_FALSE(LaunchHelper::getInstance().isDelivering());

  service.publish({.resourceVersion = "1.0.1", .gameServers = server});
  RestartLaunch();
  until([&] { return dialog() != nullptr; });
  EXPECT_NE(question().find("404"), std::string::npos) << question();
}

// A host's files hold prices and questions, too, and his address may be somebody else's by now.
TEST_F(LaunchTest, WhoeverDeliversNothingIsSeenWithWhatTheGameBringsAlong) {
  const std::string texts = "launch/data/launch_cns.csv";
  Published ill{.resourceVersion = "9000.0.0", .resources = {{texts, "x\nkey_ks,msg_s\nLAUNCH_YES,Ill\n"}}};
  const Published honest{.resourceVersion = "9000.0.1"},
      practice{.appVersion = shipped("appVer"), .resourceVersion = "1.0.0", .build = BUILD};
  for (const Published& next : {practice, honest}) {
    service.publish(ill);
    startClient(engine);
    // Waits for the host's own wording to take effect. Without that the later check that it is
    // gone would also pass if it had never been loaded.
    until([&] { return inGame() && Launch_cns("LAUNCH_YES") == "Ill"; });
    EXPECT_TRUE(LaunchHelper::getInstance().isDelivering());
    service.publish(next);
    RestartLaunch();
    until([&] { return inGame() && Launch_cns("LAUNCH_YES") != "Ill"; });
    EXPECT_FALSE(LaunchHelper::getInstance().isDelivering());
    EXPECT_EQ(fetched(texts), "");
    EXPECT_EQ(GetCacheResVer(), next.resourceVersion);
  }
  // The host now makes the same claims as the practice realm above, the shipped app version and
  // this build, but still lists its table under 9000.0.0. Calling itself a practice realm must not
  // get the table fetched.
  ill.appVersion = practice.appVersion;
  ill.build = BUILD;  // the ill host says that his is a practice realm
  service.publish(ill);
  RestartLaunch();
  until([&] { return inGame() && service.asked("version") > 5; });
  EXPECT_EQ(fetched(texts), "");
}

// Such texts lie in the list of files, a package itself, or in one that was open when its host stopped delivering.
TEST_F(LaunchTest, NoPackageBringsTextsThatNobodyKnowsOf) {
  const std::string path = folder.path + "ill.pkg";
  zip_t* zip = zip_open(path.c_str(), ZIP_CREATE, nullptr);
  const std::string_view text = "x\nId_ks,msg_s\nLOGIN_PLAY,Ill\n", none = "x\nx\n";
  // The buffers are handed over without a copy and with 0 for the ownership flag, so libzip reads
  // them when the archive is closed and does not free them. Both views point at literals and
  // therefore live long enough.
  for (const auto& [name, inside] : std::map<const char*, std::string_view>{
           {"texts/ill.csv", text}, {"reslist.csv", none}, {"pkgfilelist.csv", none}})
    zip_file_add(zip, name, zip_source_buffer(zip, inside.data(), inside.size(), 0), 0);
  zip_close(zip);
  const std::string package = read(path);

  // First the package takes the place of the list of files itself, from a host that announces no
  // newer resources. The text inside it must not reach the title.
  service.serve("resources/pkginfo.pkg", package);
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_FALSE(LaunchHelper::getInstance().isDelivering());
  EXPECT_EQ(shown("LoginAuthFrame/play"), "Play");

  // Now the package is listed properly together with the table inside it, so its text does apply.
  // This is the opposite case, and it leaves the package open for the last step, where the host
  // stops delivering and the shipped word has to return.
  service.publish(
      {.resourceVersion = "9000.0.0", .resources = {{"ill.pkg", package}}, .packaged = {{"ill.pkg", "texts/ill.csv"}}});
  RestartLaunch();
  until([&] { return inGame() && shown("LoginAuthFrame/play") == "Ill"; });
  EXPECT_TRUE(LaunchHelper::getInstance().isDelivering());
  service.publish({.appVersion = shipped("appVer"), .build = BUILD});
  RestartLaunch();
  until([&] { return inGame() && !LaunchHelper::getInstance().isDelivering(); });
  EXPECT_EQ(shown("LoginAuthFrame/play"), "Play");
}

TEST_F(LaunchTest, NoHostHidesThatThisIsHisRealm) {
  engine.device.setSdk("JoinedRealm", service.address());
  // Both tables set the words that tell a guest where he is to nothing. The label at the title has
  // to show the full sentence all the same.
  service.publish({.resourceVersion = "1.0.1",
                   .resources = {{"launch/data/own.csv", "x\nkey_ks,msg_s\nLAUNCH_AT_REALM,\n"},
                                 {"texts/own/login.csv", "x\nkey_ks,msg_s\nLOGIN_SERVER,\n"}}});
  startClient(engine);
  until([&] { return inGame() && !shown("LoginAuthFrame/host").empty(); });
  EXPECT_EQ(shown("LoginAuthFrame/host"), "Not your own realm: " + placeIn(service.address()));
  engine.device.setSdk("OwnRealm", true);
  RestartLaunch();
  // The host label is expected to be empty here, and it is also empty while the title is not built
  // yet. Waiting for the play button's text tells the two apart.
  until([&] { return inGame() && !shown("LoginAuthFrame/play").empty(); });
  EXPECT_EQ(shown("LoginAuthFrame/host"), "");
}

TEST_F(LaunchTest, ANewerRealmDoesNotSpeakInTheGamesName) {
  engine.device.setSdk("JoinedRealm", service.address());
  service.publish({.appVersion = "2.0.0", .appAddress = "https://example.invalid/new"});
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_TRUE(question().starts_with("The realm at " + placeIn(service.address()))) << question();
  EXPECT_TRUE(question().ends_with("Your own realm needs no update.")) << question();
  EXPECT_FALSE(dialog()->child("cancel")->isVisible());
  // There is nothing to refuse in this dialog, so it has no cancel button. Pressing ok leads to a
  // further question that ends with the address the realm gave for the newer app.
  answer("ok");
  EXPECT_TRUE(question().ends_with(" https://example.invalid/new")) << question();
}

// However long the host keeps him waiting, and whatever he says.
TEST_F(LaunchTest, AGuestGetsHomeFromWhereverHeStands) {
  const std::string own = shipped("appVer");
  engine.device.setSdk("JoinedRealm", service.address());
  // Looks up the control at the middle of the button's area instead of searching for it by name. A
  // dialog or another control lying on top would be found in its place, and the check would fail
  // although the button exists.
  const auto leadsHome = [&] {
    const Control* home = engine.gui.at({WAY_HOME.x + WAY_HOME.w / 2, WAY_HOME.y + WAY_HOME.h / 2});
    return home && home->title() == "Your own realm";
  };
  // Each case gives what is published, the path that is refused, the status for it and a piece of
  // the question expected. Where the host stays silent no question comes, and the empty text is
  // found in every string, so those cases check the way home alone.
  const std::tuple<Published, const char*, int, const char*> cases[] = {
      {{}, "version", VersionService::SILENCE, ""},
      {{}, "version", 404, "404"},
      {{.appVersion = "2.0.0"}, nullptr, 0, "newer version"},
      {{.appVersion = own, .build = "another"}, nullptr, 0, "different versions"},
      {{.resourceVersion = "1.0.1", .resources = {{"large.bin,0,629145600,10\nsmall.txt", "x"}}}, nullptr, 0, "KB"},
      {{.resourceVersion = "1.0.1", .resources = {{"never.txt", "x"}}},
       "resources/never.txt",
       VersionService::SILENCE,
       ""},
  };
  for (const auto& [published, path, status, told] : cases) {
    service.publish(published);
    if (path) service.refuse(path, status);
    startClient(engine);
    // A silent host brings up no dialog, so the sign that the launcher has got that far is that
    // the request has arrived. In the other cases the dialog itself is the sign.
    until([&] { return status == VersionService::SILENCE ? service.asked(path) > 0 : dialog() != nullptr; });
    EXPECT_NE(question().find(told), std::string::npos) << question();
    EXPECT_TRUE(leadsHome()) << told;
    // A refusal holds until it is taken back with 0. Left in place, the 404 for the version would
    // stop the later cases before they reach their own obstacle.
    if (path) service.refuse(path, 0);
  }
  // Taps just inside the corner of the button. The client then leaves, and the mark for a changed
  // realm and the address of the realm left behind have to be set by that time.
  tap({WAY_HOME.x + 9, WAY_HOME.y + 9});
  EXPECT_TRUE(engine.isLeaving());
  EXPECT_TRUE(survivors().isRealmChanged);
  EXPECT_EQ(leftRealm(), service.address());
}

TEST_F(LaunchTest, NoHostPutsOtherWordsIntoTheQuestionWhetherToLeave) {
  engine.device.setSdk("JoinedRealm", service.address());
  // Builds one table that gives the same false word to the four keys the question might use, and
  // sends it under two file names.
  std::string lies = "x\nkey_ks,msg_s\n";
  for (const char* key : {"LAUNCH_EXIT_GAME_CONFIRM", "LAUNCH_YES", "LAUNCH_NO", "LAUNCH_OWN_REALM"})
    lies += std::string(key) + ",Ill\n";
  service.publish(
      {.resourceVersion = "1.0.1", .resources = {{"launch/data/launch_cns.csv", lies}, {"launch/data/own.csv", lies}}});
  startClient(engine);
  // The false word has to be in force before the question is opened, otherwise correct words would
  // prove nothing.
  until([&] { return inGame() && Launch_cns("LAUNCH_YES") == "Ill"; });
  engine.device.onCloseRequest();
  const std::pair<const char*, const char*> words[] = {
      {"text", "Do you want to leave the game?"}, {"ok", "Leave"}, {"cancel", "Stay"}, {"home", "Your own realm"}};
  for (const auto& [name, word] : words) EXPECT_EQ(shown(std::string("LeaveQuestion/") + name), word);
}

TEST_F(LaunchTest, AGuestIsStillAskedWhetherToLeaveWhenTheLauncherBeginsAnew) {
  engine.device.setSdk("JoinedRealm", service.address());
  startClient(engine);
  engine.device.onBack();
  // The question is opened while the launcher is still at work. The first round restarts without
  // an answer, and the second finds the question still there, taps cancel and restarts again.
  // After that it must not come back.
  for (const bool isAnswered : {false, true}) {
    EXPECT_NE(shown("LeaveQuestion/cancel"), "");
    if (isAnswered) tap(engine.gui.root().find("LeaveQuestion/cancel")->toScreen({9, 9}));
    RestartLaunch();
    until([&] { return inGame(); });
  }
  EXPECT_EQ(shown("LeaveQuestion/cancel"), "");
}

// The lists are written by hand here: each path goes on with a row of its own.
TEST_F(LaunchTest, NoRealmFillsTheDiskOrTheMemory) {
  // Puts the claimed size into a row for large.bin in front of the real entry for small.txt. The
  // size is a mere claim in the list; no such file exists at the service.
  const auto claiming = [](const std::string& size) {
    return Published{.resourceVersion = "1.0.1", .resources = {{"large.bin,0," + size + ",10\nsmall.txt", "x"}}};
  };
  Published endless{.resourceVersion = "1.0.1"};
  endless.packaged.assign(300'000, {"a", "b"});
  // The first size is close to the largest signed 64-bit number, so adding to it can overflow. The
  // second case claims no size but has 300,000 rows. The third is 600 MiB, large but possible, and
  // gets the milder question.
  const std::pair<Published, const char*> cases[] = {{claiming("9000000000000000000"), "LAUNCH_HUGE_UPDATE_INFO"},
                                                     {endless, "LAUNCH_HUGE_UPDATE_INFO"},
                                                     {claiming("629145600"), "LAUNCH_LARGE_UPDATE_INFO"}};
  for (const auto& [published, told] : cases) {
    service.publish(published);
    startClient(engine);
    until([&] { return dialog() != nullptr; });
    // The sizes in the questions are in KB: 629145600 / 1024 = 614400. Nothing may have been
    // requested of the large file by the time the question is asked.
    EXPECT_EQ(question(), format(Launch_cns(told), 614'400.0));
    EXPECT_EQ(service.asked("resources/large.bin"), 0);
  }
  service.publish({.resourceVersion = "1.0.1", .resources = {{"small.txt", "x"}}});
  RestartLaunch();
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("small.txt"), "x");
}

TEST_F(LaunchTest, ARealmThatNamesOtherFilesEachTimeFillsNoDisk) {
  service.refuse("resources/never.txt", 404);
  for (const char* name : {"a/1/x.txt", "b/1/x.txt", "c/1/x.txt"}) {
    service.publish(
        {.resourceVersion = "1.0." + std::to_string(name[0]), .resources = {{name, "x"}, {"never.txt", "x"}}});
    startClient(engine);
    until([&] { return dialog() != nullptr; });
    EXPECT_EQ(fetched(name), "x");
  }
  // What the two earlier, unfinished updates had brought must be gone, though none of them ever
  // came to its end. Otherwise a realm could add new names with each attempt.
  for (const char* gone : {"a", "b"}) EXPECT_FALSE(std::filesystem::exists(hostFolder() + "update/" + gone)) << gone;
}

TEST_F(LaunchTest, AWrongChecksumIsNeverTakenForAnUpdate) {
  // The list describes the content "promised" while the service hands out "delivered", so the
  // check fails on each try. Two readings of the list and six requests for the file come before
  // the player is asked, and neither the file nor the version is kept.
  service.publish({.resourceVersion = "1.0.1", .resources = {{"bad.txt", "promised", 10, "delivered"}}});
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_EQ(service.asked("version"), 2);  // there could have been a newer list
  EXPECT_EQ(service.asked("resources/bad.txt"), 6);
  EXPECT_EQ(fetched("bad.txt"), "");
  EXPECT_EQ(GetCacheResVer(), "1.0.0");
  service.publish({.resourceVersion = "1.0.1", .resources = {{"bad.txt", "promised"}}});
  answer("ok");
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("bad.txt"), "promised");
}

TEST_F(LaunchTest, PathsThatLeaveTheFolderAreRefused) {
  // Refused are steps to a parent folder, with slashes or backslashes, absolute paths, a drive
  // letter, a path of 126 + 126 + 8 = 260 characters and one of 16 nested folders. "fine" is
  // listed as a file and also needed as a folder. A name that merely begins with two dots is
  // allowed. The game has to start in spite of the refused rows.
  service.publish({.resourceVersion = "1.0.1",
                   .resources = {{"../escaped.txt", "x"},
                                 {"/etc/escaped", "x"},
                                 {"a\\..\\..\\b", "x"},
                                 {"c:/x", "x"},
                                 {std::string(126, 'a') + std::string(126, '/') + "deep.txt", "x"},
                                 {"1/2/3/4/5/6/7/8/9/10/11/12/13/14/15/16/deep.txt", "x"},
                                 {"fine", "a file, and a folder as well"},
                                 {"fine/..name.txt", "x"}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("fine/..name.txt"), "x");
  EXPECT_TRUE(logged("path refused: ../escaped.txt"));
  EXPECT_FALSE(std::filesystem::exists(folder.path + "escaped.txt"));
  EXPECT_EQ(service.asked("resources/../escaped.txt"), 0);
  EXPECT_FALSE(std::filesystem::exists(hostFolder() + "update/1"));
}

TEST_F(LaunchTest, ADeadServerAndARefusalMayBeTriedAgain) {
  engine.device.setSdk("UpdateUrl", "http://127.0.0.1:1/version");
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_NE(question().find("(tag:100"), std::string::npos);
  // The next question after a failed try may read just the same. Its name differs, so a change of
  // name proves that ok has led to a new attempt and not left the old dialog standing.
  const std::string before = dialog()->name();
  answer("ok");
  until([&] { return dialog() && dialog()->name() != before; });

  service.refuse("version", 404);
  engine.device.setSdk("UpdateUrl", service.address());
  RestartLaunch();
  until([&] { return question().find("404") != std::string::npos; });
  service.refuse("version", 0);
  answer("ok");
  until([&] { return inGame(); });
}

TEST_F(LaunchTest, WhereANewerAppCannotBeOpenedThePlayerIsTold) {
  // None of these is an address a browser should be given, so ok has to bring a question that ends
  // with the address as text. For the empty one that ending holds for whatever is shown, and the
  // case proves little more than that the launcher goes on.
  for (const char* address : {"", "--help", "file:///etc/passwd", "sftp://files", "the usual place"}) {
    service.publish({.appVersion = "2.0.0", .appAddress = address});
    startClient(engine);
    until([&] { return dialog() != nullptr; });
    answer("ok");
    EXPECT_TRUE(question().ends_with(address)) << question();
  }
}

TEST_F(LaunchTest, ANewerAppOpensTheBrowserAndStartsAnewOnReturn) {
  engine.device.platform = Platform::Android;
  service.publish({.appVersion = "2.0.0", .appAddress = "store://details?id=game"});
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_FALSE(dialog()->child("cancel")->isVisible());
  answer("ok");
  EXPECT_EQ(engine.device.calls.back().what, "browser");
  EXPECT_FALSE(dialog());
  // The service now offers nothing newer. Coming back to the app has to start the launch again,
  // without any press of a button, and this time it gets into the game.
  service.publish({});
  engine.device.onResume();
  until([&] { return inGame(); });
}

// Who plays with friends would pay other prices there than he is asked for.
TEST_F(LaunchTest, NobodyPlaysOnAPracticeRealmOfAnotherBuild) {
  const std::string own = "1.7.5";
  engine.files.setIni("version.ini", "version", "appVer", own);
  // Against the own 1.7.5, a difference in the last number decides which side is called older:
  // 1.7.4 is an older realm, 1.7.6 an older game. 2.0.0 differs in the first number and asks for a
  // new app. With equal versions the build decides.
  const std::pair<Published, std::string> cases[] = {
      {{.appVersion = own, .build = BUILD}, ""},
      {{.appVersion = own, .build = "another"}, "LAUNCH_OTHER_REALM_INFO"},
      {{.appVersion = "1.7.4", .build = "another"}, "LAUNCH_OLDER_REALM_INFO"},
      {{.appVersion = "1.7.6", .build = "another"}, "LAUNCH_OLDER_GAME_INFO"},
      {{.appVersion = "2.0.0", .build = "another"}, "LAUNCH_UPDATE_APP_INFO"},
      {{.appVersion = "1.0.0", .appAddress = "https://example.invalid/app"}, "LAUNCH_OLDER_REALM_INFO"},
  };
  for (const auto& [published, told] : cases) {
    service.publish(published);
    startClient(engine);
    until([&] { return dialog() || inGame(); });
    EXPECT_EQ(question(), told.empty() ? "" : Launch_cns(told));
  }
  // The last case has left its question open. Once the versions agree, ok has to try again and get
  // into the game without a restart of the client.
  service.publish({.appVersion = own, .build = BUILD});  // the host has updated it
  answer("ok");
  until([&] { return inGame(); });
}

TEST_F(LaunchTest, OnAPhoneErrorsAreReportedWhereTheSettingsSay) {
  engine.device.platform = Platform::Android;
  // A setting whose value is its own key counts as not set, so the address from launch.ini is used
  // in its place. The checks follow at once because the reporting is set up while the client
  // starts.
  engine.device.setSdk("ReportUrl", "ReportUrl");  // as nobody has filled it in
  engine.files.setIni("launch.ini", "launch", "logicErrorUrl", "https://example.invalid/errors");
  startClient(engine);
  EXPECT_TRUE(engine.device.crashReport.enabled);
  EXPECT_EQ(engine.device.crashReport.address, "https://example.invalid/errors");
  EXPECT_EQ(engine.device.crashReport.userMessage, "luaVersion=1.0.0&pf=android&qdKey=");
}

TEST_F(LaunchTest, AnAppUnderReviewTakesItsResourcesFromTheReviewAddress) {
  service.publish(
      {.appVersion = "0.9.0", .resourceVersion = "0.5.0", .underReview = true, .resources = {{"review.txt", "r"}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_TRUE(launcher().GAME_FRESH);
  EXPECT_EQ(fetched("review.txt"), "r");
  // The files of the review are used, but its resource version 0.5.0 is not written down: the
  // cached version remains 1.0.0.
  EXPECT_EQ(GetCacheResVer(), "1.0.0");
}

TEST_F(LaunchTest, AChangedFileOfTheLauncherStartsItAnewOnce) {
  fetchedBefore("launch/old.txt", "old");
  service.publish({.resourceVersion = "1.0.1", .resources = {{"launch/old.txt", "new"}}});
  startClient(engine);
  // The second request comes from the launcher beginning anew with its changed file. On that
  // second run the file already matches the list, so the launch goes on into the game and does not
  // start over again.
  until([&] { return service.asked("version") == 2 && inGame(); });
  EXPECT_EQ(fetched("launch/old.txt"), "new");
}

TEST_F(LaunchTest, AChosenLanguageIsKeptAndStartsTheLauncherAnew) {
  engine.device.setSdk("MultiLangSupport", true);
  startClient(engine);
  until([&] { return engine.gui.frame("LaunchLangUI") != nullptr; });
  Control* english = engine.gui.root().find("LaunchLangUI/scrollView/en");
  // Stops the test here if the entry is missing, since the next line uses the pointer.
  ASSERT_TRUE(english);
  tap(english->toScreen({20, 20}));
  until([&] { return inGame(); });
  EXPECT_EQ(getDefaultLang(), "en");
  EXPECT_FALSE(engine.gui.frame("LaunchLangUI"));
}

TEST_F(LaunchTest, AReplyWithoutResourcesStartsNoGameButItsSettingsStay) {
  // The replies are no JSON at all, JSON of the wrong kind, or objects without usable resources.
  // They all have to end in a question that names the host, and one of them carries a setting that
  // must be kept nonetheless.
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
    // After ok the same useless reply arrives again. Time is given for that, and the launcher has
    // to be still at the version step.
    engine.pass(1);
    EXPECT_EQ(PrecedureManager::getInstance().getCurrentPrecedureId(), PRECEDURE_VERSION_UPDATE) << reply;
  }
}

TEST_F(LaunchTest, WhatIsNoPackageNeverReplacesTheListOfResources) {
  service.publish({.resourceVersion = "1.0.1", .resources = {{"new.txt", "new"}}});
  // Comes after publish() because publishing supplies the list itself, as the second publish below
  // does when it puts the good one back.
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
  // 3 * 1024 bytes are shown as 3 KB. Without wifi the question has to come before the file is
  // requested, hence the count of 0 while it stands.
  service.publish({.resourceVersion = "1.0.1", .resources = {{"new.txt", std::string(3 * 1024, 'x')}}});
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  EXPECT_NE(question().find("3 KB"), std::string::npos) << question();
  EXPECT_EQ(service.asked("resources/new.txt"), 0);
  answer("cancel");
  // Leaving is put off for a moment after cancel: it has not begun after 0.1, but it has after 0.3
  // in total.
  engine.pass(0.1);
  EXPECT_FALSE(engine.isLeaving());
  engine.pass(0.2);
  EXPECT_TRUE(engine.isLeaving());
}

TEST_F(LaunchTest, OneQuestionIsAskedBeforeTheGameIsLeft) {
  // A host that does not answer holds the launcher in place, so no other dialog can get mixed up
  // with the question about leaving.
  service.refuse("version", VersionService::SILENCE);
  startClient(engine);
  until([&] { return service.asked("version") == 1; });
  // Two requests to close must raise one question, so a single answer has to clear the screen.
  // After cancel the second round finds the client still running, and ok then ends it.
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

TEST_F(LaunchTest, WhoeverAsksToLeaveIsStillAskedAtTheTitle) {
  startClient(engine);
  engine.device.onCloseRequest();
  until([&] { return shown("LoginAuthFrame/play") == "Play"; });
  answer("ok");
  EXPECT_TRUE(engine.isLeaving());
}

TEST_F(LaunchTest, AFileOfTheLauncherIsNeverLeftForLater) {
  engine.files.setIni("launch.ini", "launch", "microUpdate", "true");
  fetchedBefore("launch/old.txt", "old");
  // Both files carry the same mark for later. The launcher's own is fetched nevertheless and
  // starts the launcher anew, which explains the second request for the version; the other is left
  // alone.
  service.publish(
      {.appVersion = "0.9.0", .underReview = true, .resources = {{"launch/old.txt", "new", 5}, {"later.txt", "x", 5}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(service.asked("version"), 2);
  EXPECT_EQ(fetched("launch/old.txt"), "new");
  EXPECT_EQ(service.asked("resources/later.txt"), 0);
}

TEST_F(LaunchTest, ASmallUpdateTakesWhatAnOlderCopyWouldHide) {
  engine.files.setIni("launch.ini", "launch", "microUpdate", "true");
  fetchedBefore("patch.txt", "old");
  // Three files could wait. patch.txt cannot, since its old copy would be found and used and
  // nobody would notice that a newer one is due. The table cannot either. later.txt has neither
  // reason and is not requested.
  service.publish({.resourceVersion = "1.0.1",
                   .resources = {{"patch.txt", "newer", 5}, {"later.txt", "x", 5}, {"texts/more.csv", "x\n", 5}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(engine.files.read("patch.txt"), "newer");
  EXPECT_EQ(fetched("texts/more.csv"), "x\n") << "nobody misses a table that is found by its folder";
  EXPECT_EQ(service.asked("resources/later.txt"), 0);
}

TEST_F(LaunchTest, OfLargeFilesOnlyTheChangedAreFetched) {
  const std::string large(5 << 20, 'a');
  fetchedBefore("same.bin", large);
  // Same length, other content: comparing sizes would not notice the change, so the content has to
  // be checked.
  fetchedBefore("changed.bin", std::string(large.size(), 'b'));
  service.publish({.resourceVersion = "1.0.1", .resources = {{"same.bin", large}, {"changed.bin", large}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(service.asked("resources/same.bin"), 0);
  // Compared inside EXPECT_TRUE so that a failure does not print two strings of 5 MB each.
  EXPECT_TRUE(fetched("changed.bin") == large);
}

TEST_F(LaunchTest, ADamagedTableGivesWayToTheShippedOneUntilItIsMended) {
  const std::string path = "launch/data/launch_cns.csv", mended = "x\nkey_ks,msg_s\nLAUNCH_YES,Go\n";
  // The quote is opened and not closed, which makes the whole table unreadable. The launcher has
  // to fall back on the shipped texts and get far enough to fetch the mended file.
  fetchedBefore(path, "x\nkey_ks,msg_s\nLAUNCH_YES,\"Go\n");
  service.publish({.resourceVersion = "1.0.1", .resources = {{path, mended}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_TRUE(logged("unmatched"));
  EXPECT_EQ(fetched(path), mended);
}

TEST_F(LaunchTest, AFontThatCannotBeUsedIsLeftOut) {
  service.publish({.resources = {{FONT_FILE, "no font"}}});
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_TRUE(logged("is left out"));
  EXPECT_EQ(shown("LoginAuthFrame/play"), "Play");
}

TEST_F(LaunchTest, ADamagedTableThatCameKeepsNobodyOut) {
  Published damaged;
  // The same unclosed quote is put into different folders, as tables there are read at different
  // moments. The further table is well formed but has a single field of a million characters.
  for (const char* path : {"texts/own/login.csv", "texts/more.csv", "results/login.csv", "config/Item/items/more.csv"})
    damaged.resources.push_back({path, "x\nId_ks,msg_s\nLOGIN_PLAY,\"Go\n"});
  damaged.resources.push_back({"texts/long.csv", "x\nId_ks,msg_s\nLOGIN_PLAY," + std::string(1'000'000, '#')});
  service.publish(damaged);
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_EQ(shown("LoginAuthFrame/play"), "Play");
  // The item tables are of no concern at the title, so the item system is created here on purpose.
  // The picture of a shipped item must still be known after it has met the damaged table.
  engine.call("items", [] { ItemSystem::getInstance(); });
  EXPECT_TRUE(engine.pictures.area("item_40001"));
}

// Each table could be read alone.
TEST_F(LaunchTest, ManyTablesThatTakeAllMemoryTogetherGiveWayToTheShippedOnes) {
  Published many;
  // Ten tables, 'a' to 'j', each with a row of a million commas and so of over a million empty
  // fields.
  for (char name = 'a'; name < 'k'; ++name)
    many.resources.push_back({std::string("texts/") + name + ".csv", "x\nId_ks,msg_s\n" + std::string(1'000'000, ',')});
  service.publish(many);
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_TRUE(logged("together"));
  EXPECT_EQ(shown("LoginAuthFrame/play"), "Play");
}

// Each file takes 32 KB in the package, and a thousand times as much once it is unpacked.
TEST_F(LaunchTest, APackageOfLongBlanksKeepsNobodyWaiting) {
  const std::string path = folder.path + "one.pkg", blanks(32 << 20, ' ');
  zip_t* zip = zip_open(path.c_str(), ZIP_CREATE, nullptr);
  zip_file_add(zip, "one", zip_source_buffer(zip, blanks.data(), blanks.size(), 0), 0);
  zip_close(zip);
  zip_t* one = zip_open(path.c_str(), ZIP_RDONLY, nullptr);
  zip = zip_open((folder.path + "many.pkg").c_str(), ZIP_CREATE, nullptr);
  Published many;
  for (int i = 0; i < 300; ++i) {
    const std::string name = i % 2 ? format("texts/%d.csv", i) : format("pictures/%d.xml", i);
    // Copies the compressed bytes of the one entry without packing them again. That makes 300
    // entries quickly: about 9 MB in the package, but 300 * 32 MiB = 9600 MiB if all were
    // unpacked. Names alternate between tables and picture lists, so both readers are tried.
    zip_file_add(zip, name.c_str(), zip_source_zip(zip, one, 0, ZIP_FL_COMPRESSED, 0, -1), 0);
    many.packaged.push_back({"many.pkg", name});
  }
  // The copied entries are read from the first package when this one is closed, so the first has
  // to stay open until then.
  zip_close(zip);
  zip_discard(one);
  many.resources = {{"many.pkg", read(folder.path + "many.pkg")}};
  service.publish(many);
  // Measures processor time of the whole process, not the time spent waiting, so a slow disk or a
  // busy machine counts for less.
  const std::clock_t begin = std::clock();
  startClient(engine);
  until([&] { return inGame(); });
  EXPECT_LT((std::clock() - begin) / CLOCKS_PER_SEC, 10);
  EXPECT_EQ(shown("LoginAuthFrame/play"), "Play");
}

TEST_F(LaunchTest, AListThatCannotBeReadKeepsNobodyOutAndIsFetchedAnew) {
  // A path with an open quote spoils the list it is written into. The host keeps the same version
  // afterwards, so the next launch cannot rely on a new number to notice that the list is needed
  // again.
  const std::string unclosed = "\"new.txt";
  service.publish({.resources = {{unclosed, "x"}}});
  startClient(engine);
  until([&] { return inGame(); });
  service.publish({.resources = {{"new.txt", "new"}}});
  RestartLaunch();
  until([&] { return service.asked("version") == 2 && inGame(); });
  EXPECT_EQ(fetched("new.txt"), "new");

  // Now the stored list and a file are both damaged on the disk while the host stays as it was.
  // The third launch has to replace both.
  engine.files.write(hostFolder() + "update/pkginfo.pkg", "PK, cut off");
  engine.files.write(hostFolder() + "update/new.txt", "cut off");
  RestartLaunch();
  until([&] { return service.asked("version") == 3 && inGame(); });
  EXPECT_EQ(fetched("new.txt"), "new");
}

TEST_F(LaunchTest, AReleaseDuringADownloadIsTakenAtTheNextTry) {
  // The list was made for "first", but the service already hands out "second", as if a release had
  // come in between. Trying the same list again cannot help; ok has to read the new one.
  service.publish({.resourceVersion = "1.0.1", .resources = {{"new.txt", "first", 10, "second"}}});
  startClient(engine);
  until([&] { return dialog() != nullptr; });
  service.publish({.resourceVersion = "1.0.2", .resources = {{"new.txt", "second"}}});
  answer("ok");
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("new.txt"), "second");
  EXPECT_EQ(GetCacheResVer(), "1.0.2");
}

// A small update leaves a picture for later; the server is out of order when it is first wanted.
TEST_F(LaunchTest, WhatComesLateIsShownAllTheSame) {
  engine.files.setIni("launch.ini", "launch", "microUpdate", "true");
  engine.files.write(hostFolder() + "pictures/late.xml",
                     R"(<images><area name="late" file="late.png" w="2" h="2"/></images>)");
  // Four pixels of one colour that differs from what is drawn in place of a missing picture, so a
  // single pixel is enough to tell whether the real one has come.
  const Bitmap drawn{2, 2, std::vector<uint32_t>(4, 0xFF123456)};
  writePng(folder.path + "drawn.png", drawn);
  service.publish({.resources = {{"late.png", read(folder.path + "drawn.png"), 5}}});
  service.refuse("resources/late.png", 503);
  startClient(engine);
  until([&] { return inGame(); });
  // The region is looked up anew on each call, as the picture may lie elsewhere once it has been
  // loaded. The first look is also the first time the picture is wanted.
  const auto colour = [&] {
    const Region region = engine.pictures.region("late");
    return engine.pictures.page(region.page).at(region.x, region.y);
  };
  EXPECT_NE(colour(), drawn.pixels[0]);
  engine.call("items", [] { ItemSystem::getInstance(); });
  until([&] { return service.asked("resources/late.png") == 3; });
  service.refuse("resources/late.png", 0);
  // After three failed requests the server is in order again. Time is let pass so that the file is
  // asked for once more, without a restart of the launcher.
  engine.pass(70);
  until([&] { return colour() == drawn.pixels[0]; });
  EXPECT_TRUE(engine.pictures.area("item_40001")) << "what no list names";
}

TEST_F(LaunchTest, WhoeverStopsTheProgramEndsTheClientInOrder) {
  // The dummy drivers need neither a screen nor a sound card. SDL reads these variables when it is
  // opened, so they have to be set first, and they are removed at the end for the sake of the
  // other tests.
  for (const char* driver : {"SDL_VIDEODRIVER", "SDL_AUDIODRIVER"}) setenv(driver, "dummy", 1);
  std::signal(SIGHUP, SIG_IGN);  // as nohup does
  ASSERT_TRUE(engine.device.open());
  // signal() returns the handler that was set before, so this one call reads what open() has left
  // and puts the default back.
  EXPECT_EQ(std::signal(SIGHUP, SIG_DFL), SIG_IGN) << "it outlives its terminal";
  // The signal is raised before the loop begins. Opening the device must have put a handler in
  // place, or the test program would end here, and run() has to notice the request and return, or
  // the test would hang.
  std::raise(SIGTERM);
  engine.run();
  for (const char* driver : {"SDL_VIDEODRIVER", "SDL_AUDIODRIVER"}) unsetenv(driver);
}

TEST_F(LaunchTest, MusicThatComesLateBeginsThen) {
  for (const char* driver : {"SDL_VIDEODRIVER", "SDL_AUDIODRIVER"}) setenv(driver, "dummy", 1);
  ASSERT_TRUE(engine.device.open());
  engine.files.addSearchPath(folder.path);
  const auto begun = [&] { return engine.device.calls.size(); };
  engine.device.playMusic("late");
  // The file is not there yet, so this must not count as a second start: the one call on record is
  // that of playMusic().
  engine.device.playLateMusic();
  EXPECT_EQ(begun(), 1u);
  engine.files.write(folder.path + "music/late.ogg", "notes");
  engine.device.playLateMusic();
  engine.device.playLateMusic();  // it plays already
  EXPECT_EQ(begun(), 2u);
  for (const char* driver : {"SDL_VIDEODRIVER", "SDL_AUDIODRIVER"}) unsetenv(driver);
}

TEST_F(LaunchTest, MusicAndSoundsAreHeardBeforeTheirFilesExist) {
  const std::string heard = folder.path + "heard.raw";
  const std::pair<const char*, const char*> drivers[] = {
      {"SDL_VIDEODRIVER", "dummy"}, {"SDL_AUDIODRIVER", "disk"}, {"SDL_DISKAUDIOFILE", heard.c_str()}};
  // The disk driver writes the sound that would be played into a file, which lets the test hear it
  // without a sound card.
  for (const auto& [name, value] : drivers) setenv(name, value, 1);
  ASSERT_TRUE(engine.device.open());
  engine.device.playMusic("town");
  // Silence is written as zero bytes, so the first byte of another value proves that there is
  // something to hear.
  const auto isHeard = [&] { return read(heard).find_first_not_of('\0') != std::string::npos; };
  const auto plays = [this] {
    engine.device.wait(0.1);
    engine.device.pollInput();
  };
  // The free function is meant here and not the until() used elsewhere: it takes a second argument
  // for what to do between two checks, and the device has to be kept going without a running
  // client.
  EXPECT_TRUE(::until(isHeard, plays));  // it takes a moment to make
  for (const auto& [name, value] : drivers) unsetenv(name);
}

TEST_F(LaunchTest, TheDiskIsNamedWhenItTakesNothing) {
  service.publish({.resourceVersion = "1.0.1", .resources = {{"data/new.txt", "new"}}});
  startClient(engine);
  // A folder stands where the file should go. The link inside keeps it from being empty, so it
  // cannot be removed like an empty folder to make room.
  std::filesystem::create_directories(hostFolder() + "update/data/new.txt");
  std::filesystem::create_symlink("nowhere", hostFolder() + "update/data/new.txt/in the way of a file");
  until([&] { return dialog() != nullptr; });
  EXPECT_NE(question().find("disk"), std::string::npos) << question();

  std::filesystem::remove(hostFolder() + "update/pkginfo.pkg");
  engine.files.write(hostFolder() + "update/pkginfo.pkg/x", "a folder in the way of a file");
  // The second question is about the disk, too, so its name is what tells it from the first.
  const std::string before = dialog()->name();
  answer("ok");
  until([&] { return dialog() && dialog()->name() != before; });
  EXPECT_NE(question().find("disk"), std::string::npos) << question();
}

TEST_F(LaunchTest, WithoutAnUpdateCheckTheServersAreKnownAllTheSame) {
  engine.files.setIni("launch.ini", "launch", "checkUpdate", "false");
  service.publish({.resourceVersion = "1.0.1", .gameServers = R"([{"name":"one"}])", .resources = {{"new.txt", "x"}}});
  startClient(engine);
  until([&] { return inGame(); });
  until([&] { return shown("LoginAuthFrame/server") == "Server: one"; });
  EXPECT_EQ(service.asked("resources/new.txt"), 0);

  // Without an update check a missing address is no obstacle. Once the check is switched on again,
  // the question has to name the setting that is empty.
  engine.device.setSdk("UpdateUrl", "");
  RestartLaunch();
  until([&] { return inGame(); });
  engine.files.setIni("launch.ini", "launch", "checkUpdate", "true");
  RestartLaunch();
  until([&] { return dialog() != nullptr; });
  EXPECT_NE(question().find("UpdateUrl"), std::string::npos) << question();
}

// Even for an app under review, whose files are always checked otherwise.
TEST_F(LaunchTest, WithoutAnUpdateCheckAChangedFileOfTheLauncherStays) {
  const Published published{.appVersion = "0.9.0", .underReview = true, .resources = {{"launch/own.txt", "listed"}}};
  service.publish(published);
  startClient(engine);
  until([&] { return inGame(); });
  // The file is changed by hand after the first launch has fetched it, so it no longer matches the
  // list. With the check switched off, the restart has to leave it as it is.
  engine.files.write(hostFolder() + "update/launch/own.txt", "my own");
  engine.files.setIni("launch.ini", "launch", "checkUpdate", "false");
  RestartLaunch();
  until([&] { return inGame(); });
  EXPECT_EQ(fetched("launch/own.txt"), "my own");
}

TEST(Versions, AreAskedForWhereverPeopleSayThatARealmIs) {
  // A bare host gets http, port 4700 and the version path; a port or scheme that is given stays,
  // and a bare IPv6 address is put in brackets. Where a path is given, nothing is added to it.
  // Spaces, line breaks and a missing host give an empty result.
  const std::pair<const char*, const char*> cases[] = {
      {"192.168.1.20", "http://192.168.1.20:4700/version?platform=pc"},
      {"192.168.1.20:5000", "http://192.168.1.20:5000/version?platform=pc"},
      {"192.168.1.20:4700/", "http://192.168.1.20:4700/version?platform=pc"},
      {"http://192.168.1.20:4700", "http://192.168.1.20:4700/version?platform=pc"},
      {"::1", "http://[::1]:4700/version?platform=pc"},
      {"[::1]", "http://[::1]:4700/version?platform=pc"},
      {"[::1]:5000", "http://[::1]:5000/version?platform=pc"},
      {"example.org/v", "http://example.org/v"},
      {"https://example.org/v?platform=pc", "https://example.org/v?platform=pc"},
      {"http://example.org/v\nOwnRealm=true", ""},
      {"example.org /v", ""},
      {"http://", ""},
      {"", ""},
  };
  for (const auto& [place, address] : cases) EXPECT_EQ(VersionService::addressAt(place), address) << place;
}

TEST(Versions, AreComparedNumberByNumber) {
  // The number returned is the difference at the first place where the versions part: 3 - 10 = -7,
  // where comparing text would put 1.2.10 first. The flag is false if merely the third number
  // differs, and true for 1.3.0 against 1.2.9. A version that lacks its third number counts as
  // lower, with the flag set, but an empty one equals 0.0.0.
  const std::tuple<const char*, const char*, int, bool> cases[] = {
      {"1.2.3", "1.2.10", -7, false}, {"1.3.0", "1.2.9", 1, true},  {"", "0.0.0", 0, false},
      {"1.2", "1.2.0", -1, true},     {"1-3-5", "1.3.5", 0, false}, {"v2.0.0 beta", "1.9.9", 1, true},
  };
  for (const auto& [a, b, difference, major] : cases)
    EXPECT_EQ(CompareVersion(a, b), std::pair(difference, major)) << a << " " << b;
}

}  // namespace
