#include "launch/Cache.h"

#include "engine/files/Files.h"

namespace {

Files& files() { return Engine::current().files; }

// As the files know it: by its way from what the client may write.
std::string iniIn(const std::string& folder) { return folder.substr(files().writable().size()) + CACHE_FILE; }

}  // namespace

std::string cached(const std::string& section, const std::string& key, const std::string& folder) {
  return files().iniText(iniIn(folder), section, key, "");
}

bool cache(const std::string& section, const std::string& key, const std::string& value, const std::string& folder) {
  // Any other one that is known may not be on the disk: it may have been full.
  if (value.empty() && cached(section, key, folder).empty()) return true;
  files().setIni(iniIn(folder), section, key, value);
  return files().flushIni(iniIn(folder));
}
