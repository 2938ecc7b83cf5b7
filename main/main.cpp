#include <signal.h>

#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <sstream>
#include <string>
#include <string_view>
#include <system_error>
#include <vector>

#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Dialog.h"
#include "engine/device/Disk.h"
#include "engine/device/Signals.h"
#include "engine/device/Watchdog.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "engine/files/Ini.h"
#include "engine/files/ScratchFolder.h"
#include "engine/net/Tcp.h"
#include "game/logic/ui/WndsMap.h"
#include "launch/Host.h"
#include "launch/Launcher.h"
#include "launch/StartTrial.h"
#include "launch/define.h"
#include "main/Gallery.h"
#include "main/Practice.h"
#include "main/SideBySide.h"
#include "realm/VersionService.h"
#include "realm/login/Door.h"
#include "story/Story.h"

namespace {

constexpr auto HELP =
    "sixfold                       plays the game, with a practice realm of its own\n"
    "sixfold --join ADDRESS WORD   plays on somebody else's realm, from now on. The host's realm tells both\n"
    "sixfold --own                 is back in one's own\n"
    "sixfold --realm [ADDRESS] [PORT]  runs a practice realm alone, for others to play on. They reach it by that "
    "address\n"
    "                              of this machine, at that port and the next";
constexpr auto HELP_OF_CHECKOUT =
    "sixfold --shot NAME FILE.png  writes the picture of a window\n"
    "sixfold --shot NAME NAME FILE.jpg  writes those of several side by side, as README.md shows them\n"
    "sixfold --shots FOLDER        writes the pictures of all windows\n"
    "sixfold --shot-gallery FILE.png  writes pictures of all that the engine draws\n"
    "sixfold --shot-icon FILE.png  writes the picture that stands for the game on a desktop\n"
    "sixfold --story FILE          plays a story and tells what went wrong";

constexpr auto OWN = "own";
const std::string DATA = engine::dataFolder(), STORIES = engine::dataFolder() + "../tests/stories/";

// The stories that open the windows are not among what players get, nor is anybody there who asks for pictures.
bool isCheckout() {
  std::error_code ignored;
  return std::filesystem::exists(STORIES, ignored);
}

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

// All values of a setting in realm.ini, below [realm] or without that line, its name in any letter case. Those of the
// host's own file come first.
std::vector<std::string> settings(engine::Files& files, std::string_view key) {
  std::vector<std::string> all;
  for (const auto& text : {files.readOwn("realm.ini"), files.readShipped("realm.ini")})
    for (const char* section : {"realm", ""})
      for (const auto& [name, value] : engine::Ini(text.value_or("")).keys(section))
        if (engine::lowerCase(name) == key) all.push_back(value);
  return all;
}

// What is no whole number counts as not written: 0 would open the realm to all, and make everything free.
uint32_t numberOf(engine::Files& files, std::string_view key) {
  for (const std::string& value : settings(files, key))
    if (const auto number = engine::readWhole<uint32_t>(value)) return *number;
  return 0;
}

// Notes a setting in a file of the player's. Other lines that he has written there stay.
void keep(engine::Files& files, const std::string& file, const std::string& key, const std::string& value) {
  const auto isOlder = [&](const std::string& line) {
    const auto keys = engine::Ini(line).keys("");
    return !keys.empty() && engine::lowerCase(keys[0].first) == engine::lowerCase(key);
  };
  std::istringstream before(files.readOwn(file).value_or(""));
  std::string text = key + "=" + value + "\n";
  for (std::string line; std::getline(before, line);)
    if (!isOlder(line)) text += line + "\n";
  if (!files.write(files.writable() + file, text)) tell("Nothing can be written to " + files.writable() + file);
}

// An empty line lets in whoever comes. What has neither letters nor digits counts as not written.
std::optional<std::string> invitationTo(engine::Files& files) {
  for (const std::string& value : settings(files, "invitation"))
    if (const std::string word = realm::invitationIn(value); value.empty() || !word.empty()) return word;
  return std::nullopt;
}

void arrange(realm::Server& server, engine::Files& files) {
  server.setRoom(numberOf(files, "players"));
  server.setPlayMoney(numberOf(files, "playmoney"));
}

// Whether players can be sent to that address: it has to be one of this machine.
bool isOfThisMachine(const std::string& address) try {
  engine::Tcp().listen(address, 0, {});
  return address != "0.0.0.0" && address != "::";  // they stand for all of its addresses
} catch (const std::system_error&) {
  return false;
}

// Where the player is from now on: a realm that he joins, or his own. What his settings name already stays as it is.
void goTo(Engine& engine, const std::string& realm) {
  const std::string known = engine.device.sdkText("UpdateUrl", "");
  std::string address;
  if (realm != OWN) address = realm == known ? known : VersionService::addressAt(realm);
  engine.call("realm", [&] { address.empty() ? leaveRealm(known) : rejoinRealm(); });
  if (address.empty()) return;
  keep(engine.files, "sdk.ini", "UpdateUrl", address);
  engine.device.setSdk("UpdateUrl", address);
}

// Somebody who works on the game sees something all the same.
int playWithoutDisplay() {
  if (!isCheckout()) return tell("Sixfold needs a display, and there is none here.");
  std::puts("Sixfold needs a display, and there is none here. Pictures of the way in are written to pictures/.");
  std::filesystem::create_directories("pictures");
  int failures = 0;
  for (const char* window : {"LoginAuthFrame", "LoginRoleListFrame", "MainMenuFrame"})
    failures += shoot(window, std::string("pictures/") + window + ".png");
  return failures ? 1 : 0;
}

int play(const std::string& realm, const std::string& word) {
  const std::string writable = engine::ownFolder();
  const FolderLock folder(writable);
  if (folder.isRefused()) {
    tellOutside("Sixfold is running already, and can be played only once at a time.");
    return 1;
  }
  Engine engine({.bundle = DATA, .writable = writable, .display = true});
  if (!engine.device.open()) return playWithoutDisplay();
  if (!realm.empty()) goTo(engine, realm);
  const std::string joined = engine.device.sdkText("UpdateUrl", "");
  engine.device.setSdk("JoinedRealm", joined);
  bool isHome = joined.empty();
  engine.call("realm", [&] { isHome |= joined == leftRealm(); });
  std::optional<Practice> practice;
  engine.device.setSdk("OwnRealm", isHome);  // whatever the settings say
  if (isHome) {
    practice.emplace(engine.files, writable);
    arrange(practice->server, engine.files);
    engine.device.setSdk("UpdateUrl", practice->versions.address());
    engine.device.setSdk("OfficialUrl", practice->officialPage());
  }
  if (!word.empty()) engine.call("realm", [&] { keepInvitation(word); });
  startClient(engine);
  engine.call("older files", &removeOlderHosts);
  if (practice) engine.call("realm", [&] { practice->server.setObeys(launcher().GAME_DEBUG); });
  engine.run();
  bool goesOn = false;
  engine.call("end", [&] {
    StartTrial::getInstance().leave();
    goesOn = survivors().isRealmChanged;
  });
  practice.reset();  // it saves the player's hero
  // All is saved, and the process ends at once: the engine would wait for each name that the system still looks up. The
  // next start is told where the player goes, as on a full disk nothing could be noted.
  if (goesOn) isHome ? engine::startAnew("--join", joined.c_str()) : engine::startAnew("--own");
  std::_Exit(0);
}

// The host puts somebody out, or invites with another word, by a line in realm.ini while the realm runs. `joins` is
// what friends type before that word.
void followHost(Practice& practice, engine::Files& files, std::string word, const std::string& joins,
                const sigset_t& ends) {
  const timespec second{.tv_sec = 1};
  std::string read, told;
  do {
    const std::string text = files.readOwn("realm.ini").value_or("");
    if (!told.empty() && (text.empty() || text == read)) continue;  // an editor may empty it for a moment
    read = text;
    practice.server.setOut(realm::outIn(text));
    if (const auto written = invitationTo(files)) word = *written;
    practice.server.setInvitation(word);
    if (becomes(told, joins + (word.empty() ? "" : " " + word))) std::puts(told.c_str());
    std::fflush(stdout);
  } while (sigtimedwait(&ends, nullptr, &second) < 0);
}

// Runs a realm until it is told to end. Its accounts are not those of the player who starts it.
int serve(const std::string& named, int port) try {
  const std::string writable = engine::ownFolder();
  const FolderLock folder(writable + "realm/");
  if (folder.isRefused()) return tell("The realm is running already.");
  sigset_t ends;
  sigemptyset(&ends);
  for (const int signal : engine::endingSignals()) sigaddset(&ends, signal);
  pthread_sigmask(SIG_BLOCK, &ends, nullptr);  // in all threads that follow
  engine::Files files(DATA, writable);
  const auto noted = settings(files, "address");
  const std::string address = !named.empty() ? named : noted.empty() ? Place().address : noted.front();
  const std::string command = isCheckout() ? "./play" : "sixfold", own = engine::Tcp::ownAddress(),
                    better = command + " --realm " + (own.empty() ? "ADDRESS (\"ip address\" lists it)" : own) +
                             (port == VersionService::PORT ? "" : " " + std::to_string(port));
  if (!isOfThisMachine(address)) return tell(address + " is no address of this machine. Start the realm so: " + better);
  if (!named.empty()) keep(files, "realm.ini", "address", named);
  std::optional<std::string> word = invitationTo(files);
  if (!word) keep(files, "realm.ini", "invitation", word.emplace(realm::newInvitation()));
  Practice practice(files, writable + "realm/", {address, port});
  arrange(practice.server, files);
  if (address.starts_with("127.") || address == "::1")
    tell("No friend can reach this realm yet. End it with Ctrl+C, and type\n\n    " + better +
         "\n\nOn this machine it can be joined as it is:");
  followHost(practice, files, *word, command + " --join " + placeIn(practice.versions.address()), ends);
  return 0;
} catch (const std::system_error& problem) {
  if (problem.code().value() != EADDRINUSE) throw;
  return tell(
      engine::format("The ports %d and %d are taken. Put another number behind --realm, like 5000.", port, port + 1));
}

}  // namespace

int main(int count, char** words) try {
  signal(SIGXFSZ, SIG_IGN);  // a file that may not grow is like a full disk, and the player is told
  std::string wish = count > 1 ? words[1] : "";
  for (const std::string dash : {"\u2014", "\u2013"})  // phones and messengers make one of two
    if (wish.starts_with(dash)) wish.replace(0, dash.size(), "--");
  if (DATA.empty()) {
    engine::tellOutside("Sixfold does not find its folder \"data\". It belongs beside the program, in " +
                        engine::programFolder());
    return 1;
  }
  const bool isJoining = wish == "--join" && count >= 3;
  if (isJoining && VersionService::addressAt(words[2]).empty()) return tell("That is no address of a realm.");
  if (wish.empty() || isJoining || (wish == "--own" && count == 2)) {
    std::string word;
    for (int i = 3; i < count; ++i) word += words[i];
    return play(isJoining ? words[2] : wish.empty() ? "" : OWN, realm::invitationIn(word));
  }
  if (wish == "--realm" && count <= 4) {
    const auto port = engine::readWhole<uint16_t>(count > 2 ? words[count - 1] : "");
    const std::string address = count == 4 || (count == 3 && !port) ? words[2] : "";
    if ((count < 4 || port) && port != 65535) return serve(address, port.value_or(VersionService::PORT));
  }
  if (wish == "--shot" && count == 4) return shoot(words[2], words[3]);
  if (wish == "--shot" && count > 4) return shootTogether({words + 2, words + count - 1}, words[count - 1]);
  if (wish == "--shots" && count == 3) return shootAll(words[2]);
  if (wish == "--shot-gallery" && count == 3) return tell(writeGallery(words[2], DATA, engine::ScratchFolder().path));
  if (wish == "--shot-icon" && count == 3) return tell(writeIcon(words[2], DATA, engine::ScratchFolder().path));
  if (wish == "--story" && count == 3)
    return tell(story::playStory(words[2], DATA, engine::ScratchFolder().path).failure);
  std::puts(HELP);
  if (isCheckout()) std::puts(HELP_OF_CHECKOUT);
  return wish == "--help" ? 0 : 2;
} catch (const std::exception& problem) {
  return tell(engine::forTerminal(std::string("Sixfold cannot go on: ") + problem.what()));
}
