#include <signal.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "engine/device/Dialog.h"
#include "engine/device/Disk.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "engine/files/ScratchFolder.h"
#include "game/logic/ui/WndsMap.h"
#include "launch/Launcher.h"
#include "launch/define.h"
#include "main/Gallery.h"
#include "main/Practice.h"
#include "main/SideBySide.h"
#include "story/Story.h"

namespace {

constexpr auto HELP =
    "sixfold                       plays the game, with a practice realm of its own\n"
    "sixfold --realm [PORT]        runs a practice realm alone, for others to play on\n"
    "sixfold --shot NAME FILE.png  writes the picture of a window\n"
    "sixfold --shot NAME NAME FILE.jpg  writes those of several side by side, as README.md shows them\n"
    "sixfold --shots FOLDER        writes the pictures of all windows\n"
    "sixfold --shot-gallery FILE.png  writes pictures of all that the engine draws\n"
    "sixfold --story FILE          plays a story and tells what went wrong";

const std::string DATA = engine::dataFolder(), STORIES = engine::dataFolder() + "../tests/stories/";

int tell(const std::string& failure) {
  if (!failure.empty()) std::fprintf(stderr, "%s\n", failure.c_str());
  return failure.empty() ? 0 : 1;
}

int shoot(const std::string& window, const std::string& file) {
  return tell(story::shoot(window, file, DATA, STORIES, engine::ScratchFolder().path));
}

int shootTogether(const std::vector<std::string>& windows, const std::string& file) {
  const engine::ScratchFolder scratch;
  std::vector<std::string> pictures;
  for (const std::string& window : windows) {
    pictures.push_back(scratch.path + window + ".png");
    if (const int failure = shoot(window, pictures.back())) return failure;
  }
  return tell(putSideBySide(pictures, file));
}

int shootAll(const std::string& folder) {
  std::filesystem::create_directories(folder);
  int failures = 0;
  for (const auto& [name, wndClass] : WndsMap::all()) failures += shoot(name, folder + "/" + name + ".png");
  return failures ? 1 : 0;
}

size_t roomOf(engine::Files& files) {
  return engine::readWhole<size_t>(files.iniText("realm.ini", "realm", "players", "")).value_or(0);
}

// What lies there is the player's alone: his accounts, and what opens them.
std::string ownFolder() {
  const char* home = std::getenv("HOME");
  const std::string folder = std::string(home ? home : ".") + "/.local/share/sixfold/";
  std::error_code ignored;
  std::filesystem::create_directories(folder, ignored);
  std::filesystem::permissions(folder, std::filesystem::perms::owner_all, ignored);
  return folder;
}

int play() {
  const std::string writable = ownFolder();
  const FolderLock folder(writable);
  if (folder.isRefused()) {
    tellOutside("Sixfold is running already, and can be played only once at a time.");
    return 1;
  }
  Engine engine({.bundle = DATA, .writable = writable, .display = true});
  if (!engine.device.open()) {
    std::puts("Sixfold needs a display, and there is none here. Pictures of the way in are written to pictures/.");
    std::filesystem::create_directories("pictures");
    int failures = 0;
    for (const char* window : {"LoginAuthFrame", "LoginRoleListFrame", "MainMenuFrame"})
      failures += shoot(window, std::string("pictures/") + window + ".png");
    return failures ? 1 : 0;
  }
  std::optional<Practice> practice;
  if (engine.device.sdkText("UpdateUrl", "").empty()) {
    practice.emplace(writable);
    practice->server.setRoom(roomOf(engine.files));
    engine.device.setSdk("UpdateUrl", practice->versions.address());
    engine.device.setSdk("OfficialUrl", practice->officialPage());
  }
  startClient(engine);
  if (practice) engine.call("realm", [&] { practice->server.setObeys(launcher().GAME_DEBUG); });
  engine.run();
  return 0;
}

// Until it is told to end. Its accounts are not those of the player who starts it.
int serve(const std::string& port) {
  const std::string writable = ownFolder();
  const FolderLock folder(writable + "realm/");
  if (folder.isRefused()) return tell("The realm is running already.");
  sigset_t ends;
  sigemptyset(&ends);
  for (const int signal : {SIGINT, SIGTERM}) sigaddset(&ends, signal);
  pthread_sigmask(SIG_BLOCK, &ends, nullptr);  // in all threads that follow
  engine::Files files(DATA, writable);
  const Place place{files.iniText("realm.ini", "realm", "address", Place().address),
                    engine::readWhole<int>(port).value_or(0)};
  Practice practice(writable + "realm/", place);
  practice.server.setRoom(roomOf(files));
  std::printf("UpdateUrl=%s\n", practice.versions.address().c_str());
  std::fflush(stdout);
  int signal = 0;
  sigwait(&ends, &signal);
  return 0;
}

}  // namespace

int main(int count, char** words) try {
  const std::string wish = count > 1 ? words[1] : "";
  if (wish.empty()) return play();
  if (wish == "--realm" && count <= 3) return serve(count == 3 ? words[2] : "0");
  if (wish == "--shot" && count == 4) return shoot(words[2], words[3]);
  if (wish == "--shot" && count > 4) return shootTogether({words + 2, words + count - 1}, words[count - 1]);
  if (wish == "--shots" && count == 3) return shootAll(words[2]);
  if (wish == "--shot-gallery" && count == 3) return tell(writeGallery(words[2], DATA, engine::ScratchFolder().path));
  if (wish == "--story" && count == 3) return tell(story::playStory(words[2], DATA, engine::ScratchFolder().path));
  std::puts(HELP);
  return wish == "--help" ? 0 : 2;
} catch (const std::exception& problem) {
  return tell(std::string("Sixfold cannot go on: ") + problem.what());
}
