#include "engine/device/Disk.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <chrono>
#include <filesystem>
#include <thread>

namespace engine {

bool flushToDisk(const std::string& fullPath) {
  const int file = open(fullPath.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) return false;
  const bool done = fsync(file) == 0;
  close(file);
  return done;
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
