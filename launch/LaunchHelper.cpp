/*
 * Reads the launcher's switches from launch.ini, takes apart the JSON answer of the version
 * service, and looks up the launcher's texts. The answer sets the members that the getters hand
 * out, and its values also go to SdkHelper. Texts come from tables that are loaded together and
 * kept; the game's own table is asked before any that a host can replace.
 */
#include "launch/LaunchHelper.h"

#include "engine/core/Text.h"
#include "engine/core/Value.h"
#include "engine/files/Files.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "launch/framework/SdkHelper.h"
#include "launch/framework/csv.h"

namespace {

constexpr auto APP_OF_OLD_PRACTICE = "https://example.invalid/app";  // what practice realms of 1.0 are known by

}  // namespace

std::string launchIni(const std::string& key, const std::string& fallback) {
  return Engine::current().files.iniText("launch.ini", "launch", key, fallback);
}

// The fallback counts only for a key that is not set: a value such as "yes" is false, even where
// the fallback is true.
bool launchSwitch(const std::string& key, bool fallback) {
  const std::string value = engine::lowerCase(launchIni(key, fallback ? "true" : "false"));
  return value == "true" || value == "1";
}

LaunchHelper::LaunchHelper()
    : checkUpdate(launchSwitch("checkUpdate", true)),
      microUpdate(launchSwitch("microUpdate", false)),
      seachPkgFirst(launchSwitch("seachPkgFirst", false)),
      checkServerList(launchSwitch("serverlist", true)),
      logicErrorUrl(launchIni("logicErrorUrl", "")) {}

// An answer that is empty, "[]" or unreadable leaves all members as they were. One that can be
// read sets them even if the result is false, for instance when it names no resource version.
bool LaunchHelper::parse(const std::string& reply) {
  constexpr size_t MOST = 64 << 10;  // of what this client notes, and reads at each start
  if (reply.empty() || reply == "[]") return false;
  const auto decoded = readJson(reply);
  if (!decoded || decoded->isNothing()) {
    Log::Error("LaunchHelper.parase %s", reply.substr(0, MOST));
    return false;
  }
  const Value& values = *decoded;
  clientVer = values["clientVer"].text();
  clientUpdateUrl = values["clientUpdateUrl"].text();
  build = values["build"].text();
  practice = !build.empty() || clientUpdateUrl == APP_OF_OLD_PRACTICE;
  resourceVer = values["resourceVer"].text();
  resourceUpdateUrl = values["resourceUpdateUrl"].text();
  const std::string& review = values["resReviewUpdateUrl"].text();
  // Needs clientVer from above. When this client is newer than the version named, say 1.3.0
  // against 1.2.0, it keeps the resource version it has and takes the review address instead.
  if (!review.empty() && CompareVersion(GetCacheAppVer(), clientVer).first > 0) {
    resourceVer = GetCacheResVer();
    resourceUpdateUrl = review;
    launcher().GAME_FRESH = true;
  }
  for (const auto& [key, value] : values.names()) SdkHelper::getInstance().setServerConfig(key, value);
  // Both texts together must stay below 65536 bytes.
  return !resourceVer.empty() && !resourceUpdateUrl.empty() && resourceVer.size() + resourceUpdateUrl.size() < MOST;
}

namespace {

// The launcher's texts as they came with the game, first those in the player's language.
std::vector<CsvTable> shippedTables(const std::string& name) {
  std::vector<CsvTable> tables;
  const auto& folders = CsvPaths::getInstance().g_ConfigSearchPath;
  for (auto folder = folders.rbegin(); folder != folders.rend(); ++folder)
    if (const auto text = Engine::current().files.readShipped(*folder + "launch/data/" + name))
      tables.push_back(readCSVText(*text, 2, true));
  return tables;
}

// The first table with the key wins, so their order decides. The row belongs to its table, which
// must outlive the pointer.
const CsvRow* findText(const std::vector<CsvTable>& tables, const std::string& key) {
  for (const CsvTable& table : tables)
    if (const CsvRow* row = table.find(key)) return row;
  return nullptr;
}

// The launcher's own texts. Of launch_cns.csv a host may deliver his own copy. own.csv is the game's alone: it tells
// the player what a host would rather not.
struct LaunchTexts : Singleton<LaunchTexts> {
  std::vector<CsvTable> own = shippedTables("own.csv"), shipped = shippedTables("launch_cns.csv");
  std::optional<CsvTable> delivered = readCSV("launch\\data\\launch_cns.csv");
};

}  // namespace

std::string shippedText(const std::string& key) {
  const LaunchTexts& texts = LaunchTexts::getInstance();
  const CsvRow* row = findText(texts.own, key);
  if (!row) row = findText(texts.shipped, key);
  return row ? (*row)["msg"].text() : key;
}

// A key found in own.csv never reaches the delivered table, so a host cannot replace that text.
// Without a delivered table, other keys come back as they are.
std::string Launch_cns(const std::string& key) {
  const LaunchTexts& texts = LaunchTexts::getInstance();
  const CsvRow* row = findText(texts.own, key);
  if (!row && texts.delivered) row = texts.delivered->find(key);
  return row ? (*row)["msg"].text() : key;
}
