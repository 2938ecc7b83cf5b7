/*
 * Brings a client from its first call to the version-update state, and later ends that state for a
 * restart or for the game. A start replaces the run, picks the folder, drops updates kept from
 * another app version, then hooks the device's callbacks, reads the switches and enters the state.
 * The steps share the paths and switches in launcher(), so each must come after the one that fills
 * them. What a restart has to remember lies in survivors().
 */
#include "launch/Launcher.h"

#include <algorithm>

#include "engine/device/Device.h"
#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/net/Downloads.h"
#include "engine/text/Fonts.h"
#include "launch/Host.h"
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
#include "launch/ui/Leaving.h"

namespace {

Files& files() { return Engine::current().files; }

// What an older app has fetched is worthless.
void takeShippedVersion() {
  const std::string appVer = files().iniText("version.ini", "version", "appVer", "0.0.0");
  const std::string resVer = files().iniText("version.ini", "version", "resVer", "0.0.0");
  // Any difference counts, an older app as well as a newer one. An empty cached version is read as
  // 0.0.0, and one without three numbers gives -1, so both lead to a fresh folder when 1.2.0 is
  // shipped.
  if (CompareVersion(GetCacheAppVer(), appVer).first == 0) return;
  // The folder goes before the new version is noted: a process that ends in between finds the old
  // version next time and clears again.
  files().removeFolder(launcher().g_UpdatePath);
  SetCacheAppVer(appVer);
  SetCacheResVer(resVer);
  survivors().g_VersionChange = true;
}

const Module MAIN("launch/main", [] {
  // This sets g_UpdatePath, which both following steps use.
  enterFolder(StartTrial::getInstance().begin());
  takeShippedVersion();
  // Copied only now, as takeShippedVersion may just have removed the folder.
  files().copyFromBundle(g_PkgInfoName, launcher().g_UpdatePath + g_PkgInfoName);
  import("launch/init");
});

void OnVpCloseEvent() {
  const int state = PrecedureManager::getInstance().getCurrentPrecedureId();
  if (state != PRECEDURE_VERSION_UPDATE && state != PRECEDURE_LOADING) return;
  if (isGuest()) return Leaving::getInstance().askGuest();
  // A second press while the question is open must not stack another dialog.
  if (LaucnConfirmUI::isOpen(LaucnConfirmUI::LEAVE)) return;
  LaucnConfirmUI::open(LAUNCH_DIALOG_YES_OR_NO, Launch_cns("LAUNCH_EXIT_GAME_CONFIRM"), Launch_cns("LAUNCH_YES"),
                       Launch_cns("LAUNCH_NO"), {&Leaving::answer, &Leaving::getInstance()}, LaucnConfirmUI::LEAVE);
}

void OnVpResumeEvent() {
  if (PrecedureManager::getInstance().getCurrentPrecedureId() != PRECEDURE_VERSION_UPDATE) return;
  // The flag is cleared as it is read, so a further resume before the postponed restart does not
  // ask for a second one.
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

// Registers the folder twice: relative for the CSV lookup, and below the writable path for all
// other files. Callers end it with a slash.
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
    // The player has not chosen a language yet, so no language folder is added.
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

// Reversing puts the fastest changing digits first. 1700000123 becomes 3210000071, whose first six
// digits give the seed 321000; unreversed, 170000 would stay the same for 10000 seconds.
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
  device.onBack = {&OnVpCloseEvent};  // until the game takes them over
  device.onCloseRequest = {[] { Leaving::getInstance().insist({&OnVpCloseEvent}); }};
  device.onResume = {&OnVpResumeEvent};
  // Has to precede StartLaunch, whose search paths depend on GAME_DEBUG.
  readSwitches();
  StartLaunch();
  Leaving::getInstance().askAgain();
});

}  // namespace

// The folder must end with a slash, because the subfolders are simply appended. A second call, as
// from StartTrial::useFiles, redirects the three paths but leaves the earlier search paths in
// place.
void enterFolder(const std::string& folder) {
  LauncherRun& run = launcher();
  run.g_WritablePath = folder;
  run.g_ResPath = folder + "res/";
  run.g_UpdatePath = folder + "update/";
  for (const std::string& path : {folder, run.g_ResPath, run.g_UpdatePath}) files().addSearchPath(path);
}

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
    engine.pictures.removeAreas();  // those of the next run may lie in another folder
    engine.fonts.removeAll();
    // The next start may be given another folder, and the paths of this one would otherwise still
    // be searched.
    engine.files.removeSearchPaths();
    startClient(engine);
  });
}

void StartGame() {
  Engine::current().afterwards([] {
    PrecedureManager::getInstance().clear();
    // From here on import("init") means "script/init", no longer a module of the launcher.
    import_setWorkPath("script/");
    import("init");
    import("game_main");
  });
}
