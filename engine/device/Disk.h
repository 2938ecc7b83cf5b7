#pragma once

#include <cstdint>
#include <string>

namespace engine {

std::string programFolder();  // where this program lies; it ends with "/"
std::string ownFolder();      // where the player's own files lie, readable for him alone; it ends with "/"
uint64_t roomFor(const std::string& folder);    // bytes that its disk can still take
bool flushToDisk(const std::string& fullPath);  // what was written there survives a loss of power from now on
std::string stampOf(const std::string& file);   // another one whenever the file has been written

// Keeps a folder to one client. It is free again as soon as that client has ended, however it ends; one that is just
// ending is waited for, as its player may start it again at once.
class FolderLock {
 public:
  explicit FolderLock(const std::string& folder);
  ~FolderLock();
  FolderLock(const FolderLock&) = delete;
  bool isRefused() const { return refused_; }  // another client has the folder

 private:
  int file_;
  bool refused_;
};

}  // namespace engine
