/*
 * Holds the launcher's version comparison, its cached versions and its language settings. Values
 * are read once and then held, the platform's language for a run and the player's choice across
 * restarts, while the cache keeps them on disk.
 */
#include "launch/define.h"

#include <algorithm>
#include <array>
#include <cctype>

#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "launch/Cache.h"
#include "launch/framework/SdkHelper.h"

namespace {

std::optional<std::array<int, 3>> numbersOf(std::string_view version) {
  constexpr size_t LONGEST = 100;  // the numbers are looked for at each sign
  version = version.substr(0, LONGEST);
  if (version.empty()) return std::array{0, 0, 0};
  const auto isDigit = [&](size_t i) {
    return i < version.size() && std::isdigit(static_cast<unsigned char>(version[i]));
  };
  // Tries each start until three numbers follow with one sign between them: "v1.2.10-b" fails at
  // the v, then gives 1, 2, 10. "1.2" gives nothing.
  for (size_t start = 0; start < version.size(); ++start) {
    std::array<int, 3> numbers{};
    size_t at = start, found = 0;
    for (; found < 3 && isDigit(at); ++found) {
      // The cap keeps the next step, at most 1'000'000'009, within an int.
      for (; isDigit(at); ++at) numbers[found] = std::min(numbers[found] * 10 + version[at] - '0', 100'000'000);
      if (found < 2) ++at;  // whatever separates them
    }
    if (found == 3) return numbers;
  }
  return std::nullopt;
}

}  // namespace

Survivors& survivors() {
  auto& kept = Engine::current().kept;
  // Made on first use and owned by the engine; the cast below relies on nothing else being stored
  // in kept.
  if (!kept) kept = std::make_shared<Survivors>();
  return *static_cast<Survivors*>(kept.get());
}

// 1.2.3 against 1.4.0 gives (-2, true), against 1.2.5 (-2, false).
std::pair<int, bool> CompareVersion(const std::string& a, const std::string& b) {
  const auto one = numbersOf(a), other = numbersOf(b);
  if (!one || !other) return {-1, true};
  for (size_t i = 0; i < 3; ++i)
    if ((*one)[i] != (*other)[i]) return {(*one)[i] - (*other)[i], i < 2};
  return {0, false};
}

std::string GetCacheAppVer() { return cached("version", "appVer"); }
std::string GetCacheResVer() { return cached("version", "resVer"); }
void SetCacheAppVer(const std::string& version) { cache("version", "appVer", version); }
void SetCacheResVer(const std::string& version) { cache("version", "resVer", version); }

bool isUpdateUnfinished() { return cached("version", "unfinished") == "1"; }
void setUpdateUnfinished(bool on) {
  if (on != isUpdateUnfinished()) cache("version", "unfinished", on ? "1" : "0");
}

bool isOwnRealm() { return Engine::current().device.sdkTruth("OwnRealm", false); }

std::string getLanguage() {
  auto& held = launcher().language;
  if (!held) held = SdkHelper::getInstance().getStringConfigDef("language", "zh-cn");
  return *held;
}
bool isEnglish() { return getLanguage() == "en"; }
bool isThai() { return getLanguage() == "tai"; }
bool isChinese() { return getLanguage() == "zh-cn" || getLanguage() == "zh-tw"; }
bool isMultiLangSupport() { return SdkHelper::getInstance().getBoolConfigDef("MultiLangSupport"); }

std::string getDefaultLang() {
  auto& held = survivors().defaultLang;
  if (!held) held = cached("lang", "default", Engine::current().files.writable());  // at whatever host
  return *held;
}

// True only if the choice has changed. The held copy is set as well, because getDefaultLang does
// not read the cache again.
bool setDefaultLang(const std::string& lang) {
  if (lang.empty() || lang == getDefaultLang()) return false;
  survivors().defaultLang = lang;
  cache("lang", "default", lang, Engine::current().files.writable());
  return true;
}
