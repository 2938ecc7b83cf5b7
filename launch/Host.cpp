#include "launch/Host.h"

#include <filesystem>
#include <thread>

#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "launch/define.h"

namespace {

constexpr auto CHOICES = "login.ini", INVITATIONS = "invitations";

Files& files() { return Engine::current().files; }
std::string version() { return files().iniText("version.ini", "version", "appVer", "0.0.0"); }
std::string address() { return Engine::current().device.sdkText("UpdateUrl", ""); }

}  // namespace

std::string hostName() { return isOwnRealm() || address().empty() ? "own" : engine::sha256(address()); }
std::string hostFolder() { return files().writable() + "hosts/" + version() + "/" + hostName() + "/"; }

void removeOlderHosts() {
  std::thread([own = files().writable(), now = version()] {
    for (const char* folder : {"update", "res", "aside"}) engine::removeAll(own + folder);  // there was one for all
    std::error_code error;
    for (std::filesystem::directory_iterator entry(own + "hosts", error), end; entry != end; entry.increment(error))
      if (entry->path().filename() != now) engine::removeAll(entry->path().string());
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
