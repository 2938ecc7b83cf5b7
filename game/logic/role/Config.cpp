#include "game/logic/role/Config.h"

#include <algorithm>

#include "engine/files/Files.h"
#include "game/logic/role/Account.h"
#include "launch/define.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int64_t LATEST = 253'402'300'799;  // the end of the year 9999; a server may say anything

constexpr auto LAST = "role.ini";
// A server may call a hero anything.
std::string numberOf(std::string roleId) {
  constexpr size_t LONGEST = 20;
  std::erase_if(roleId, [](char c) { return c < '0' || c > '9'; });
  return roleId.substr(0, LONGEST);
}
std::string fileOf(const std::string& roleId) { return "role_" + numberOf(roleId) + ".ini"; }

// A realm on this device goes by its clock, and others have their own: there the hours stay right when the player sets
// his.
struct ServerClock : Singleton<ServerClock> {
  int64_t here() const {
    const engine::LoopClock& clock = Engine::current().clock;
    return isHere ? clock.calendarSeconds() : clock.evenSeconds();
  }
  const bool isHere = isOwnRealm();
  int64_t ahead = 0;  // of this client
};

// Tells of the time while an account plays.
class Hours : public OfAccount<Hours> {
 public:
  Hours() { timer_.start(1000, &Hours::tick, this); }

  void destory() override {  // the next server may lie in another zone, and its clock be right
    Engine::current().clock.moveHome();
    ServerClock::getInstance().ahead = 0;
  }

 private:
  // The server tells its time in whole seconds, and comes to the hour up to one second later than this clock: whoever
  // asked it sooner would hear of the last hour.
  void tick() {
    if (becomes(ending_, hourAt(GetServerTime() + 1))) FireEvent(HOUR_ENDS);
    if (becomes(hour_, hourAt(GetServerTime() - 1))) FireEvent(NEW_HOUR);
    if (becomes(day_, serverDay(GetServerTime() - 1))) FireEvent(NEW_DAY);
    FireEvent(NEXT_SECOND);
  }
  static int hourAt(int64_t time) {  // of the year: a device may sleep for a day
    const std::tm local = Engine::current().clock.local(time);
    return local.tm_yday * 24 + local.tm_hour;
  }
  int ending_ = hourAt(GetServerTime() + 1), hour_ = hourAt(GetServerTime() - 1);
  int64_t day_ = serverDay(GetServerTime() - 1);
  TimerOwner timer_;
};

}  // namespace

Config::Config() : file_(fileOf(Engine::current().files.iniText(LAST, "last", "role", ""))) {}

void Config::setRole(const std::string& roleId) {
  file_ = fileOf(roleId);
  Engine::current().files.setIni(LAST, "last", "role", numberOf(roleId));
  Engine::current().files.flushIni(LAST);
}

std::string Config::getRoleSetting(const std::string& type, const std::string& key, const std::string& fallback) const {
  return Engine::current().files.iniText(file_, type, key, fallback);
}

void Config::setRoleSetting(const std::string& type, const std::string& key, const std::string& value) {
  Files& files = Engine::current().files;
  files.setIni(file_, type, key, value);
  files.flushIni(file_);
}

int64_t GetServerTime() {
  const ServerClock& server = ServerClock::getInstance();
  return server.here() + server.ahead;
}

void SetServerTime(int64_t seconds) {
  ServerClock& server = ServerClock::getInstance();
  server.ahead = std::clamp<int64_t>(seconds, 0, LATEST) - server.here();
  Hours::getInstance();
}

int64_t serverDay(int64_t time) {
  constexpr int64_t DAY = 86400;
  return (time + Engine::current().clock.local(time).tm_gmtoff) / DAY;
}
bool isSameServerDay(int64_t a, int64_t b) { return serverDay(a) == serverDay(b); }

TimeParts simple_transform_time(int64_t seconds) {
  return {seconds / 86400, seconds / 3600 % 24, seconds / 60 % 60, seconds % 60};
}
