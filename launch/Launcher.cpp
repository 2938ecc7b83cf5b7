#include "launch/Launcher.h"

#include <algorithm>

#include "engine/device/Device.h"
#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/net/Downloads.h"
#include "engine/text/Fonts.h"
#include "launch/LaunchHelper.h"
#include "launch/Modules.h"
#include "launch/StartTrial.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/SdkHelper.h"
#include "launch/framework/csv.h"
#include "launch/framework/net/HttpHelper.h"
#include "launch/framework/net/NetWork.h"
#include "launch/precedure/VersionUpdatePrecedure.h"
#include "launch/ui/LaucnConfirmUI.h"

namespace {

Files& files() { return Engine::current().files; }

constexpr auto NOBODY = "nobody";  // delivers anything to one's own realm

// Files without a note are from before there was one, and then of the realm that is still set.
bool isOfAnotherRealm(const std::string& source) {
  const std::string noted = GetCacheSource();
  return noted.empty() ? source == NOBODY : noted != source;
}

// What an older app has fetched is worthless, and what another realm has delivered goes with it: the files that are
// published here need not be newer, and would never take its place.
void takeShippedVersion() {
  const std::string appVer = files().iniText("version.ini", "version", "appVer", "0.0.0");
  const std::string resVer = files().iniText("version.ini", "version", "resVer", "0.0.0");
  const std::string address = SdkHelper::getInstance().getStringConfigDef("UpdateUrl"),
                    source = address.empty() || isOwnRealm() ? NOBODY : address;
  const bool isNewApp = CompareVersion(GetCacheAppVer(), appVer).first != 0;
  if (!isNewApp && !isOfAnotherRealm(source)) return SetCacheSource(source);
  bool isGone = true;
  for (const std::string& path : {launcher().g_UpdatePath, launcher().g_ResPath, files().writable() + FONT_FILE})
    isGone &= files().removeFolder(path);
  StartTrial::forgetFiles();
  SetCacheAppVer(appVer);
  SetCacheResVer(resVer);
  setUpdateUnfinished(false);
  if (isGone) SetCacheSource(source);
  survivors().g_VersionChange |= isNewApp;
}

const Module MAIN("launch/main", [] {
  LauncherRun& run = launcher();
  run.g_WritablePath = files().writable();
  run.g_ResPath = run.g_WritablePath + "res/";
  run.g_UpdatePath = run.g_WritablePath + "update/";
  for (const std::string& path : {run.g_WritablePath, run.g_ResPath, run.g_UpdatePath}) files().addSearchPath(path);
  takeShippedVersion();
  const bool hasHost = GetCacheSource() != NOBODY && LaunchHelper::getInstance().isCheckUpdate();
  hasHost ? StartTrial::getInstance().begin() : StartTrial::end();
  files().copyFromBundle(g_PkgInfoName, run.g_UpdatePath + g_PkgInfoName);
  import("launch/init");
});

void OnVpCloseEvent() {
  const int state = PrecedureManager::getInstance().getCurrentPrecedureId();
  if (state != PRECEDURE_VERSION_UPDATE && state != PRECEDURE_LOADING) return;
  if (LaucnConfirmUI::isOpen(LaucnConfirmUI::LEAVE)) return;
  LaucnConfirmUI::open(LAUNCH_DIALOG_YES_OR_NO, Launch_cns("LAUNCH_EXIT_GAME_CONFIRM"), Launch_cns("LAUNCH_YES"),
                       Launch_cns("LAUNCH_NO"), {[](bool yes) {
                         if (yes) Engine::current().exit();
                       }},
                       LaucnConfirmUI::LEAVE);
}

void OnVpResumeEvent() {
  if (PrecedureManager::getInstance().getCurrentPrecedureId() != PRECEDURE_VERSION_UPDATE) return;
  if (std::exchange(launcher().g_RestartOnResume, false)) RestartLaunch();
}

void readSwitches() {
  LauncherRun& run = launcher();
  run.GAME_MODE = int(readNumber(launchIni("mode", "1")).value_or(1));
  run.TOOL_MODE = int(readNumber(launchIni("tool", "1")).value_or(1));
  run.GAME_DEBUG = launchSwitch("debug", false);
  run.GAME_GUIDE = launchSwitch("guide", true);
  run.NET_STAT = launchSwitch("net_stat", false);
  Log::setDebug(run.GAME_DEBUG);
  NetStatistics::getInstance().on = run.NET_STAT;
}

void addLanguageFolder(const std::string& folder) {
  CsvPaths::getInstance().g_ConfigSearchPath.push_back(folder);
  files().addSearchPath(launcher().g_WritablePath + folder);
}

void addLanguageFolders() {
  const bool developing = launcher().GAME_DEBUG || Engine::current().device.platform == Platform::Windows;
  if (developing) files().addSearchPath(launcher().g_WritablePath + "patch/");
  if (isMultiLangSupport()) {
    const std::string language = getDefaultLang();
    Log::Debug("==========addSupportLanguage %s", language);
    if (language.empty()) return;
    addLanguageFolder("language/" + language + "/");
    if (launcher().GAME_DEBUG) addLanguageFolder("../Language/" + language + "/");
  } else if (developing) {
    const std::string language = getLanguage();
    addLanguageFolder("language/" + language + "/");
    addLanguageFolder("../Language/" + language + "/");
    if (SdkHelper::getInstance().getBoolConfigDef("18Sex"))
      files().addSearchPath(launcher().g_WritablePath + "../Language/" + language + "/18sex/");
  }
}

void seedRandom() {
  std::string digits = std::to_string(Engine::current().clock.calendarSeconds());
  std::reverse(digits.begin(), digits.end());
  Engine::current().random.seed(unsigned(readNumber(digits.substr(0, 6)).value_or(0)));
}

void StartLaunch() {
  addLanguageFolders();
  seedRandom();
  files().setPackagesFirst(LaunchHelper::getInstance().isSeachPkgFirst());
  Engine::current().device.setBackground("launch/data/bianKuangDi.jpg");
  PrecedureManager& states = PrecedureManager::getInstance();
  states.registerPrecedure(PRECEDURE_VERSION_UPDATE, make<VersionUpdatePrecedure>());
  states.changePrecedure(PRECEDURE_VERSION_UPDATE);
}

const Module INIT("launch/init", [] {
  import_setWorkPath("launch/");
  Device& device = Engine::current().device;
  device.onCloseRequest = device.onBack = {&OnVpCloseEvent};  // until the game takes them over
  device.onResume = {&OnVpResumeEvent};
  readSwitches();
  StartLaunch();
});

}  // namespace

void startClient(Engine& engine) {
  engine.call("start", [&] {
    Run::replace(engine);
    import("launch/main");
  });
}

void RestartLaunch() {
  Engine& engine = Engine::current();
  engine.afterwards([&engine] {
    survivors().g_LaunchFirstInit = false;
    HttpHelper_destory();
    PrecedureManager::getInstance().clear();
    engine.downloads.clear();
    engine.files.removePackages();
    engine.pictures.removeAreas();
    engine.fonts.removeAll();
    engine.files.removeSearchPaths();
    startClient(engine);
  });
}

void StartGame() {
  Engine::current().afterwards([] {
    PrecedureManager::getInstance().clear();
    LaucnConfirmUI::withdraw(LaucnConfirmUI::LEAVE);  // the title would cover it
    import_setWorkPath("script/");
    import("init");
    import("game_main");
  });
}
