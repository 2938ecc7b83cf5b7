#include "launch/Cache.h"

#include "engine/files/Files.h"

namespace {

Files& files() { return Engine::current().files; }

// The cache file of a folder, by its path below the writable folder: files() knows it by that.
std::string iniIn(const std::string& folder) { return folder.substr(files().writable().size()) + CACHE_FILE; }

}  // namespace

std::string cached(const std::string& section, const std::string& key, const std::string& folder) {
  return files().iniText(iniIn(folder), section, key, "");
}

bool cache(const std::string& section, const std::string& key, const std::string& value, const std::string& folder) {
  // Any other value is written, even one that is known already: the disk may have been full the last time.
  if (value.empty() && cached(section, key, folder).empty()) return true;
  files().setIni(iniIn(folder), section, key, value);
  return files().flushIni(iniIn(folder));
}
