#include "game/logic/role/Config.h"

#include "engine/files/Files.h"

namespace {

struct ServerClock : Singleton<ServerClock> {
  int64_t ahead = 0;  // of this device's clock
};

}  // namespace

std::string Config::getRoleSetting(const std::string& type, const std::string& key, const std::string& fallback) const {
  return Engine::current().files.iniText(file_, type, key, fallback);
}

void Config::setRoleSetting(const std::string& type, const std::string& key, const std::string& value) {
  Files& files = Engine::current().files;
  files.setIni(file_, type, key, value);
  files.flushIni(file_);
}

int64_t GetServerTime() { return Engine::current().clock.calendarSeconds() + ServerClock::getInstance().ahead; }

void SetServerTime(int64_t seconds) {
  ServerClock::getInstance().ahead = seconds - Engine::current().clock.calendarSeconds();
}

bool isSameServerDay(int64_t a, int64_t b) {
  const std::tm one = Engine::current().clock.local(a), other = Engine::current().clock.local(b);
  return one.tm_year == other.tm_year && one.tm_yday == other.tm_yday;
}

TimeParts simple_transform_time(int64_t seconds) {
  return {seconds / 86400, seconds / 3600 % 24, seconds / 60 % 60, seconds % 60};
}
