#include "engine/device/Disk.h"

#include <SDL.h>
#include <fcntl.h>
#include <pwd.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <memory>
#include <thread>

namespace engine {
namespace {

std::string taken(char* told, const char* otherwise) {
  const std::unique_ptr<char, void (*)(void*)> text(told, SDL_free);
  return text ? text.get() : otherwise;
}

}  // namespace

std::string programFolder() { return taken(SDL_GetBasePath(), "./"); }

std::string ownFolder() {
  namespace fs = std::filesystem;
  std::error_code ignored;
  // A service that runs the realm may have no environment, and finds the same heroes all the same.
  const char* named = std::getenv("HOME");
  const bool isNamed = named && *named;
  const passwd* user = isNamed ? nullptr : getpwuid(getuid());
  if (user) setenv("HOME", user->pw_dir, 1);
  const char* home = std::getenv("HOME");
  // A relative folder does not count: it would lead elsewhere wherever the game is started.
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data != '/') unsetenv("XDG_DATA_HOME");
  const std::string whereStarted = "./.local/share/sixfold/";
  const std::string older = home ? std::string(home) + "/.local/share/sixfold/" : whereStarted;
  // Where no folder can be made, nothing is kept, and the player is told so: elsewhere he would not find his hero
  // again.
  std::string folder = taken(SDL_GetPrefPath(nullptr, "sixfold"), older.c_str());
  // Heroes stay where they are: those from before XDG_DATA_HOME was followed, and those of a service without HOME,
  // which once kept them where it was started. Its user may have played at home, too.
  if (fs::exists(older, ignored) && fs::is_empty(folder, ignored)) folder = older;
  const auto hasRealm = [&](const std::string& place) { return fs::exists(place + "realm/realm.json", ignored); };
  if (!isNamed && hasRealm(whereStarted) && !hasRealm(folder)) folder = whereStarted;
  fs::permissions(folder, fs::perms::owner_all, ignored);  // there is also what opens the player's accounts
  return folder;
}

uint64_t roomFor(const std::string& folder) {
  std::error_code error;
  return std::filesystem::space(folder, error).available;  // as much as there can be when nobody knows
}

bool flushToDisk(const std::string& fullPath) {
  const int file = open(fullPath.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) return false;
  const bool done = fsync(file) == 0;
  close(file);
  return done;
}

std::string stampOf(const std::string& file) {
  std::error_code error;
  const auto size = std::filesystem::file_size(file, error);
  return std::to_string(size) + "/" +
         std::to_string(std::filesystem::last_write_time(file, error).time_since_epoch().count());
}

FolderLock::FolderLock(const std::string& folder) {
  std::error_code ignored;  // a folder that cannot be written to needs no lock
  std::filesystem::create_directories(folder, ignored);
  file_ = open((folder + "lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  const auto isTaken = [this] { return file_ >= 0 && flock(file_, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK; };
  using namespace std::chrono;
  const auto end = steady_clock::now() + seconds(2);
  while ((refused_ = isTaken()) && steady_clock::now() < end) std::this_thread::sleep_for(milliseconds(50));
}

FolderLock::~FolderLock() {
  if (file_ >= 0) close(file_);
}

}  // namespace engine
