#include "launch/Cache.h"

#include "engine/Engine.h"
#include "engine/files/Files.h"

namespace {

constexpr auto FILE_NAME = "cache.ini";

engine::Files& files() { return engine::Engine::current().files; }

}  // namespace

std::string cached(const std::string& section, const std::string& key) {
  return files().iniText(FILE_NAME, section, key, "");
}

bool cache(const std::string& section, const std::string& key, const std::string& value) {
  if (cached(section, key) == value) return true;
  files().setIni(FILE_NAME, section, key, value);
  return files().flushIni(FILE_NAME);
}
