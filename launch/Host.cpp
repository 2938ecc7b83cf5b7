/*
 * Gives each update address its own folder, below that of the running version, and clears away
 * folders that are no longer needed. The player's choice of realm and the invitations are kept
 * apart from these, in one login.ini. Changing realm writes that choice first and then ends the
 * client, so that the next start finds it.
 */
#include "launch/Host.h"

#include <chrono>
#include <filesystem>
#include <thread>
#include <vector>

#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "launch/Cache.h"
#include "launch/define.h"

namespace {

namespace fs = std::filesystem;

constexpr auto CHOICES = "login.ini", INVITATIONS = "invitations";
constexpr auto OWN = "own";
constexpr std::chrono::hours REMEMBERED{30 * 24};  // since the last visit

Files& files() { return Engine::current().files; }
std::string version() { return files().iniText("version.ini", "version", "appVer", "0.0.0"); }
std::string address() { return Engine::current().device.sdkText("UpdateUrl", ""); }

}  // namespace

// The hash has no characters that a folder's name could not hold, and the same address leads to
// the same folder again.
std::string hostName() { return isOwnRealm() || address().empty() ? OWN : engine::sha256(address()); }
std::string hostFolder() { return files().writable() + "hosts/" + version() + "/" + hostName() + "/"; }

void removeOlderHosts() {
  const std::string own = files().writable(), hosts = own + "hosts/";
  std::vector<std::string> old{own + "update", own + "res", own + "aside"};  // there was one for all
  std::error_code error;
  for (fs::directory_iterator entry(hosts, error), end; entry != end; entry.increment(error))
    if (entry->path().filename() != version()) old.push_back(entry->path().string());
  for (fs::directory_iterator entry(hosts + version(), error), end; entry != end; entry.increment(error)) {
    const std::string name = entry->path().filename().string(), folder = entry->path().string() + "/";
    const auto visited = fs::last_write_time(folder + CACHE_FILE, error);  // each visit notes something there
    // A folder without a readable cache file gives an error here and is left alone.
    if (error || name == OWN || name == hostName() || fs::file_time_type::clock::now() - visited < REMEMBERED) continue;
    // Must follow the look at the file's time, since writing the note makes it new.
    cache("version", "appVer", "", folder);  // whoever comes back fetches them again
    for (const char* sent : {"update", "res"}) old.push_back(folder + sent);
  }
  // The thread takes its own copy of the list, as it may outlive this call.
  std::thread([old] {
    for (const std::string& folder : old) engine::removeAll(folder);
  }).detach();
}

std::string joinedRealm() { return Engine::current().device.sdkText("JoinedRealm", ""); }

bool isGuest() { return !isOwnRealm() && !joinedRealm().empty(); }

std::string placeIn(const std::string& address) {
  const size_t scheme = address.find("://"), from = scheme == address.npos ? 0 : scheme + 3;
  return address.substr(from, address.find('/', from) - from);
}

std::string leftRealm() { return files().iniText(CHOICES, "login", "left", ""); }

void leaveRealm(const std::string& left) {
  files().setIni(CHOICES, "login", "left", left);
  files().flushIni(CHOICES);
}

void rejoinRealm() { leaveRealm(""); }

std::string invitation() { return files().iniText(CHOICES, INVITATIONS, hostName(), ""); }

void keepInvitation(const std::string& word) {
  files().setIni(CHOICES, INVITATIONS, hostName(), word);
  files().flushIni(CHOICES);
}

void changeRealm() {
  isOwnRealm() ? rejoinRealm() : leaveRealm(address());
  survivors().isRealmChanged = true;
  Engine::current().exit();
}
