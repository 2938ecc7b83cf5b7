#include "launch/precedure/VersionUpdatePrecedure.h"

#include <algorithm>
#include <regex>
#include <utility>

#include "engine/device/Device.h"
#include "engine/device/Disk.h"
#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/gui/Gui.h"
#include "engine/net/Http.h"
#include "launch/Build.h"
#include "launch/Host.h"
#include "launch/LateFiles.h"
#include "launch/LaunchHelper.h"
#include "launch/Launcher.h"
#include "launch/StartTrial.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "launch/framework/ReportBug.h"
#include "launch/framework/SdkHelper.h"
#include "launch/framework/csv.h"
#include "launch/ui/LaucnConfirmUI.h"
#include "launch/ui/LaunchScreens.h"
#include "launch/ui/ui_util.h"

namespace {

constexpr int VERSION_URL = 100, PKG_INFO_TAG = 200;
constexpr int FIRST_HTTP_STATUS = 100;
constexpr size_t ROWS_WITH_CHECK = 10, ROWS_WITHOUT = 50, PACKAGE_ROWS = 1000;
constexpr uint64_t LARGE_BYTES = 500 << 20;  // a longer download does not begin unasked
constexpr uint64_t LEFT_FREE = 64 << 20;     // of the disk, where the player's own realm has to save his hero
constexpr uint64_t BLOCK = 4 << 10;          // that even an empty file or a folder takes there
constexpr int POLL_MS = 100, EXIT_MS = 200;

Engine& platform() { return Engine::current(); }
LaunchHelper& reply() { return LaunchHelper::getInstance(); }
std::string shippedResVer() { return platform().files.iniText("version.ini", "version", "resVer", "0.0.0"); }
int resourceDifference() { return CompareVersion(GetCacheResVer(), reply().getNewResVer()).first; }
bool isPublishedAsShipped() {
  return !launcher().GAME_FRESH && CompareVersion(shippedResVer(), reply().getNewResVer()).first == 0;
}
// The files here are not those of the published version, or not all of them.
bool isToCompare() { return resourceDifference() < 0 || (resourceDifference() == 0 && isUpdateUnfinished()); }

// `then` leads on: behind a dialog that only closes, the player would sit before a still screen.
void tellFailure(const std::string& message, const std::string& okKey, Handler<bool> then = {}) {
  LaucnConfirmUI::open(LAUNCH_DIALOG_YES, message, Launch_cns(okKey), "", std::move(then));
}

bool isLaunchers(const ResourceRow& row) { return row.path.starts_with("launch"); }

// Whether a small update can leave the file until the game asks for it. One of the launcher's would then start that
// anew again and again. And nobody would ever ask for a table, since those are read that lie in its folder, or for a
// file with an older copy here.
bool mayComeLater(const ResourceRow& row) {
  return row.weight != RESOURCE_WEIGHT_BASE && !isLaunchers(row) && !row.path.ends_with(".csv") &&
         !row.path.ends_with(".xml") && platform().files.find(row.path).empty();
}

// What a download takes of the disk beside its bytes: blocks for the files and their folders, and what stays free.
uint64_t roomBeside(const std::vector<std::string_view>& files) {
  std::set<std::string_view> places;
  for (std::string_view place : files)
    while (places.insert(place).second && place.find('/') != place.npos) place = place.substr(0, place.rfind('/'));
  return places.size() * BLOCK + LEFT_FREE;
}

// Tells the engine what one stretch of the lists names.
class VersionUpdateWorkUnit : public WorkUnit {
 public:
  void onExcute() override {
    for (const ResourceRow& row : resListInfo)
      if (!platform().downloads.define(row.path, row.crc32, row.size) && isLaunchers(row))
        launcher().g_LaunchResDirty = true;
    for (const PackageRow& row : pkgListInfo) platform().files.assign(row.pkg, row.file);
  }
  std::vector<ResourceRow> resListInfo;
  std::vector<PackageRow> pkgListInfo;
};

class VersionUpdateWorkQueueCallback : public WorkQueueCallback {
 public:
  explicit VersionUpdateWorkQueueCallback(Handler<> end) : func(std::move(end)) {}
  void onUpdateWorkQueue(const WorkUnit*, int current, int all) override {
    LaunchSceneUI::getInstance().setProgressInfo(all ? 100.0 * current / all : 0, Launch_cns("LAUNCH_CHECK_RES_INFO"));
  }
  void onEndWorkQueue() override { func(); }

 private:
  Handler<> func;
};

template <class Row>
void addUnits(WorkQueue& queue, std::vector<Row>& rows, size_t atOnce, std::vector<Row> VersionUpdateWorkUnit::* list) {
  for (size_t from = 0; from < rows.size(); from += atOnce) {
    auto unit = std::make_unique<VersionUpdateWorkUnit>();
    const auto begin = rows.begin() + std::ptrdiff_t(from),
               end = rows.begin() + std::ptrdiff_t(std::min(from + atOnce, rows.size()));
    ((*unit).*list).assign(begin, end);
    queue.addWorkUnit(std::move(unit));
  }
}

}  // namespace

std::string versionAddress() {
  const SdkHelper& sdk = SdkHelper::getInstance();
  const std::string address = sdk.getStringConfigDef("UpdateUrl"), channel = sdk.getStringConfigDef("QD_Key");
  const std::string shared = "," + sdk.getStringConfigDef("SharedChannels") + ",";
  if (channel.empty() || shared.find("," + channel + ",") == shared.npos) return address;
  static const std::regex parameter("platform=[A-Za-z0-9]+");
  return std::regex_replace(address, parameter, "platform=" + channel, std::regex_constants::format_sed);
}

void VersionUpdatePrecedure::onActive(int) {
  SDKAnalyzer(SdkEventDefine::ACTIVE_APP);
  platform().files.copyFromBundle(FONT_FILE, platform().files.writable() + FONT_FILE);
  ui_launch_init();
  platform().device.setDesign({DESIGN_WIDTH, DESIGN_HEIGHT}, Device::Fit::NoBorder);
  initReport();
  if (isEnglish()) SetRichDisplayerWrapWord(true);
  LaunchLogoUI::getInstance().show({&VersionUpdatePrecedure::afterLogo, this});
}

void VersionUpdatePrecedure::initReport() {
  const Platform target = platform().device.platform;
  if (target == Platform::Windows || launcher().GAME_MODE != GAME_NORMAL || launcher().GAME_DEBUG) return;
  std::string address = SdkHelper::getInstance().getStringConfigDef("ReportUrl");
  if (address.empty() || address == "ReportUrl") address = reply().getLogicErrorUrl();
  if (address.empty()) return Log::Error("game.initReport url==null");
  Log::Debug("game.initReport %s %s", address, GetCacheResVer());
  ReportBug& report = ReportBug::getInstance();
  report.setEnable(true);
  report.setHttpUrl(address);
  report.addUserMsgParam("qdKey", SdkHelper::getInstance().getStringConfigDef("QD_Key"));
  report.addUserMsgParam("luaVersion", GetCacheResVer());
  report.addUserMsgParam("pf", target == Platform::WindowsPhone8 ? "wp"
                               : target == Platform::Android     ? "android"
                                                                 : "ios");
}

void VersionUpdatePrecedure::afterLogo() {
  platform().device.setDesign({DESIGN_WIDTH, DESIGN_HEIGHT}, Device::Fit::ShowAll);
  LaunchSceneUI::getInstance().show();
  LaunchSceneUI::getInstance().setProgressInfo(0, "");
  if (!isMultiLangSupport() || !getDefaultLang().empty()) return startFirst();
  LaunchLangUI::getInstance().show({[this](const std::string& language) {
                                      if (language.empty()) return startFirst();  // nothing else leads on
                                      setDefaultLang(language);
                                      RestartLaunch();
                                    },
                                    this});
}

void VersionUpdatePrecedure::startFirst() {
  LaunchSceneUI::getInstance().setVersionInfo(format(Launch_cns("LAUNCH_RES_VERSION_INFO"), GetCacheResVer()));
  if (StartTrial::getInstance().lastTime() != StartTrial::GOOD) return offerOwnRealm();
  if (reply().isCheckUpdate()) return startCheckUpdate();
  Log::Warning("============version uncheck============");
  startDefineResource();
}

void VersionUpdatePrecedure::offerOwnRealm() {
  const bool hasPlayed = StartTrial::getInstance().lastTime() == StartTrial::BROKE_OFF;
  LaucnConfirmUI::open(LAUNCH_DIALOG_YES_OR_NO,
                       Launch_cns(hasPlayed ? "LAUNCH_BROKE_OFF_INFO" : "LAUNCH_NO_TITLE_INFO"),
                       Launch_cns("LAUNCH_CONFIRM_RETRY"), Launch_cns("LAUNCH_OWN_REALM"),
                       {[](bool again) { again ? StartTrial::getInstance().goAgain() : changeRealm(); }});
}

void VersionUpdatePrecedure::startCheckUpdate() {
  if (versionAddress().empty())
    return tellFailure(Launch_cns("LAUNCH_NO_UPDATE_URL_INFO"), "LAUNCH_CONFIRM_YES", {&RestartLaunch});
  SDKAnalyzer(SdkEventDefine::CHECK_VERSION_BEGIN);
  LaunchSceneUI::getInstance().setProgressInfo(0, Launch_cns("LAUNCH_GET_VERSION_INFO"));
  HttpHelper_request(versionAddress(), this, VERSION_URL);
}

void VersionUpdatePrecedure::onHttpResponse(const std::string& address, const std::string& body, int tag) {
  if (tag == PKG_INFO_TAG) {
    if (!body.starts_with("PK")) return onHttpError(address, 0, tag);  // the page of a hotel's network
    if (resourceDifference() < 0) setUpdateUnfinished(true);
    if (platform().files.write(launcher().g_UpdatePath + g_PkgInfoName, body)) return startDefineResource();
    return tellFailure(Launch_cns("LAUNCH_DISK_FAIL_INFO"), "LAUNCH_CONFIRM_RETRY", {&RestartLaunch});
  }
  SDKAnalyzer(SdkEventDefine::CHECK_VERSION_FINISH);
  if (!reply().parse(body)) {
    Log::Error("VersionUpdate_CheckResource.onHttpResponse %s", address);
    return tellFailure(Launch_cns("LAUNCH_PARSE_VERSION_FAIL_INFO") + address, "LAUNCH_CONFIRM_YES", {&RestartLaunch});
  }
  if (checkAppVersion()) checkPkgInfo();
}

void VersionUpdatePrecedure::onHttpError(const std::string& address, int code, int tag) {
  Log::Debug("VersionUpdate_CheckResource.onHttpError %s code:%d", address, code);
  // Whoever publishes what the game brings along has nothing to list.
  if (tag == PKG_INFO_TAG && code == Http::NOT_FOUND && isPublishedAsShipped()) return playAsShipped();
  if (code >= FIRST_HTTP_STATUS)
    return tellFailure(format(Launch_cns("LAUNCH_SERVER_VERSION_FAIL_INFO"), address, code), "LAUNCH_CONFIRM_YES",
                       {&RestartLaunch});
  tellFailure(Launch_cns("LAUNCH_GET_VERSION_FAIL_INFO") + format("(tag:%d code:%d)", tag, code),
              "LAUNCH_CONFIRM_RETRY", {[this, address, tag](bool) { HttpHelper_request(address, this, tag); }, this});
}

bool VersionUpdatePrecedure::checkAppVersion() {
  const auto [difference, majorOrMinor] = CompareVersion(GetCacheAppVer(), reply().getNewAppVer());
  if (difference < 0 && majorOrMinor) {
    askForNewApp("");
    return false;
  }
  if (!reply().isPractice() || reply().getBuild() == BUILD) return true;
  // The prices that he agrees to here would not be those that he pays there.
  const char* const who = difference > 0   ? "LAUNCH_OLDER_REALM_INFO"
                          : difference < 0 ? "LAUNCH_OLDER_GAME_INFO"
                                           : "LAUNCH_OTHER_REALM_INFO";
  tellFailure(Launch_cns(who), "LAUNCH_CONFIRM_RETRY", {&RestartLaunch});
  return false;
}

// When the device cannot go there, the player is told where it is. A PC says that it can, also without a browser. What
// a host says of new versions is his own word.
void VersionUpdatePrecedure::askForNewApp(const std::string& where) {
  const std::string why = isGuest() ? format(Launch_cns("LAUNCH_NEWER_REALM_INFO"), placeIn(joinedRealm()))
                                    : Launch_cns("LAUNCH_UPDATE_APP_INFO");
  tellFailure(why + where, "LAUNCH_UPDATE_YES",
              {[this](bool) {
                 SDKAnalyzer(SdkEventDefine::APP_UPDATE);
                 launcher().g_RestartOnResume = true;
                 const bool shop = platform().device.platform == Platform::WindowsPhone8 &&
                                   SdkHelper::getInstance().getBoolConfigDef("IsShopApp");
                 const std::string address = shop ? BrowserDefine::APP_HOME : reply().getNewAppUrl();
                 if (!platform().device.openBrowser(address) || platform().device.platform == Platform::Windows)
                   askForNewApp(" " + address);
               },
               this});
}

void VersionUpdatePrecedure::checkPkgInfo() {
  LaunchSceneUI::getInstance().setVersionInfo(format(Launch_cns("LAUNCH_RES_VERSION_INFO"), GetCacheResVer()));
  // A practice realm delivers nothing, and whoever calls himself one shall not either.
  if (reply().isPractice()) return playAsShipped();
  if (!StartTrial::getInstance().refused().empty()) return judgeFiles();
  if (isToCompare() || launcher().GAME_FRESH || platform().files.findWritable(g_PkgInfoName).empty())
    fetchPkgInfo();
  else
    startDefineResource();
}

// A host's files have kept the game from starting, or may have. A newer version may have put that right.
void VersionUpdatePrecedure::judgeFiles() {
  StartTrial& trial = StartTrial::getInstance();
  if (trial.refused() == reply().getNewResVer()) return finish();
  const bool isAsked = trial.refused() != StartTrial::UNASKED;
  LaucnConfirmUI::open(LAUNCH_DIALOG_YES_OR_NO,
                       Launch_cns(isAsked ? "LAUNCH_NEWER_FILES_INFO" : "LAUNCH_FAILED_START_INFO"),
                       Launch_cns("LAUNCH_USE_FILES"), Launch_cns("LAUNCH_PLAY_WITHOUT"),
                       {[this, &trial](bool yes) {
                          if (!yes) return trial.refuse(reply().getNewResVer()), finish();
                          trial.useFiles();
                          // Newer ones take their place before any start uses them.
                          resourceDifference() < 0 ? fetchPkgInfo() : RestartLaunch();
                        },
                        this});
}

void VersionUpdatePrecedure::fetchPkgInfo() {
  pkgInfoFetched_ = true;
  HttpHelper_request(reply().getNewReUrl() + g_PkgInfoName, this, PKG_INFO_TAG);
}

// --- registration

void VersionUpdatePrecedure::startDefineResource() {
  if (!platform().files.addPackage(g_PkgInfoName)) Log::Error("%s not exist", g_PkgInfoName);
  if (areListsTooLong()) return refuseLists();
  const bool isRead = initPkgCsvInfo();
  platform().files.removePackage(g_PkgInfoName);  // texts in there would be read as if nobody had delivered any
  if (reply().isCheckUpdate()) {
    reply().setDelivering(!isRead || !resListCsv.empty() || !pkgFileListCsv.empty());
    if (!reply().isDelivering() && removeLeft()) return RestartLaunch();
  }
  if (isRead) return areTooLarge(resListCsv) ? refuseLists() : onStartDefineResource();
  if (!reply().isCheckUpdate() || pkgInfoFetched_) return finish();
  resetCsvPathCache();
  fetchPkgInfo();  // the copy that was here is damaged
}

bool VersionUpdatePrecedure::initPkgCsvInfo() {
  auto published = readPublished();
  if (!published) return false;
  resListCsv = std::move(published->resources);
  pkgFileListCsv = std::move(published->packages);
  return true;
}

// Removes what was fetched here earlier, when the host delivers nothing now. True: there was something, which the
// launcher may have used already.
bool VersionUpdatePrecedure::removeLeft() {
  if (!removeWithdrawn()) return false;
  platform().files.removeFolder(launcher().g_UpdatePath + g_PkgInfoName);
  SetCacheResVer(shippedResVer());
  setUpdateUnfinished(false);
  return true;
}

void VersionUpdatePrecedure::playAsShipped() {
  reply().setDelivering(false);
  removeLeft() ? RestartLaunch() : finish();
}

// Removes the copy of the lists, so that the next start asks for better ones.
void VersionUpdatePrecedure::refuseLists() {
  platform().files.removeFolder(launcher().g_UpdatePath + g_PkgInfoName);
  tellFailure(Launch_cns("LAUNCH_HUGE_UPDATE_INFO"), "LAUNCH_CONFIRM_RETRY", {&RestartLaunch});
}

void VersionUpdatePrecedure::onStartDefineResource() {
  const bool updates = reply().isCheckUpdate(), checkCrc = updates && isToCompare();
  platform().downloads.setChecking(checkCrc || (updates && launcher().GAME_FRESH));
  SDKAnalyzer(SdkEventDefine::DEFINE_RES_BEGIN);
  workQueue = make<WorkQueue>();
  workQueue->setCallback(
      std::make_shared<VersionUpdateWorkQueueCallback>(Handler<>(&VersionUpdatePrecedure::onEndDefineResource, this)));
  addUnits(*workQueue, resListCsv, checkCrc ? ROWS_WITH_CHECK : ROWS_WITHOUT, &VersionUpdateWorkUnit::resListInfo);
  addUnits(*workQueue, pkgFileListCsv, PACKAGE_ROWS, &VersionUpdateWorkUnit::pkgListInfo);
  workQueue->start();
}

void VersionUpdatePrecedure::onEndDefineResource() {
  SDKAnalyzer(SdkEventDefine::DEFINE_RES_FINISH);
  if (!reply().isCheckUpdate()) return finish();
  poll_.start(POLL_MS, &VersionUpdatePrecedure::awaitChecks, this, true);
}

// --- download

void VersionUpdatePrecedure::awaitChecks() {
  if (!platform().downloads.areChecked()) return;
  poll_.stop();
  onStartDownload();
}

void VersionUpdatePrecedure::onStartDownload() {
  const std::string& address = reply().getNewReUrl();
  const bool newer = resourceDifference() > 0, micro = reply().isMicroUpdate() && !newer;
  if (pkgInfoFetched_ && !newer) removeWithdrawn();  // before more comes: a host may name other files each time
  downloader = platform().downloads.make(address, launcher().g_UpdatePath);
  Log::Debug("VersionUpdatePrecedure.onStartDownload resourceUrl:%s", address);
  std::vector<std::string_view> wanted;
  if (!newer)
    for (const ResourceRow& row : resListCsv)
      if (!(micro && mayComeLater(row)) && downloader->offer(row.path)) wanted.push_back(row.path);
  const auto later = micro ? platform().downloads.make(address, launcher().g_ResPath) : nullptr;
  platform().downloads.setOnDemand(later);
  if (later) LateFiles::getInstance().watch(later);
  if (wanted.empty()) return onFinishDownload();
  if (downloader->totalBytes() + roomBeside(wanted) > engine::roomFor(launcher().g_WritablePath))
    return tellFailure(Launch_cns("LAUNCH_DISK_FAIL_INFO"), "LAUNCH_CONFIRM_RETRY", {&RestartLaunch});
  SDKAnalyzer(SdkEventDefine::DOWNLOAD_RES_BEGIN);
  askForDownload();
}

// Wi-Fi costs nothing, so only a long download is asked about there.
void VersionUpdatePrecedure::askForDownload() {
  const uint64_t bytes = downloader->totalBytes();
  const bool wifi = platform().device.wifi;
  if (wifi && bytes < LARGE_BYTES) return doDownload();
  LaucnConfirmUI::open(
      LAUNCH_DIALOG_YES_OR_NO,
      format(Launch_cns(wifi ? "LAUNCH_LARGE_UPDATE_INFO" : "LAUNCH_UPDATE_RES_INFO"), double(bytes) / 1024),
      Launch_cns("LAUNCH_UPDATE_YES"), Launch_cns("LAUNCH_UPDATE_CANCEL"),
      {[this](bool yes) {
         if (yes) return doDownload();
         SDKAnalyzer(SdkEventDefine::DOWNLOAD_RES_REJECT);
         poll_.start(EXIT_MS, {[](double) { platform().exit(); }});
       },
       this});
}

void VersionUpdatePrecedure::doDownload() {
  downloader->setEnabled(true);
  poll_.start(POLL_MS, &VersionUpdatePrecedure::pollDownload, this, true);
}

void VersionUpdatePrecedure::pollDownload() {
  const double bytes = double(downloader->bytes()), total = double(downloader->totalBytes());
  const int finished = downloader->finished(), all = downloader->total();
  LaunchSceneUI::getInstance().setProgressInfo(
      total > 0 ? bytes / total * 100 : 0,
      format(Launch_cns("LAUNCH_DOWNLOAD_INFO"), bytes / 1024, total / 1024, finished, all));
  if (finished == all) {
    poll_.stop();
    SDKAnalyzer(SdkEventDefine::DOWNLOAD_RES_FINISH);
    return onFinishDownload();
  }
  if (finished + downloader->failed() < all) return;
  poll_.stop();
  // There may be a newer version by now, whose files are others.
  if (downloader->isOutdated() && !std::exchange(survivors().isListOutdated, true)) return RestartLaunch();
  tellFailure(Launch_cns(downloader->isDiskAtFault() ? "LAUNCH_DISK_FAIL_INFO" : "LAUNCH_GET_VERSION_FAIL_INFO"),
              "LAUNCH_CONFIRM_RETRY", {&RestartLaunch});
}

void VersionUpdatePrecedure::onFinishDownload() {
  if (downloader->finished()) {  // what the launcher has shown may be other art by now
    platform().pictures.renew();
    ui_launch_init();
  }
  downloader.reset();
  survivors().isListOutdated = false;
  if (resourceDifference() < 0) {
    SetCacheResVer(reply().getNewResVer());
    survivors().g_VersionChange = true;
  }
  if (resourceDifference() == 0) setUpdateUnfinished(false);
  finish();
}

// A file that the new version leaves out would hide the shipped one for ever.
bool VersionUpdatePrecedure::removeWithdrawn() {
  std::set<std::string> listed{g_PkgInfoName};
  for (const ResourceRow& row : resListCsv) listed.insert({row.path, row.path + ".new"});  // half of it may be here
  for (const PackageRow& row : pkgFileListCsv) listed.insert(row.pkg);
  bool isChanged = false;
  for (const std::string& folder : {launcher().g_UpdatePath, launcher().g_ResPath})
    isChanged |= platform().files.removeOthers(folder, listed);
  return isChanged;
}

void VersionUpdatePrecedure::finish() {
  platform().files.clearCache();
  launcher().g_LaunchResDirty ? RestartLaunch() : StartGame();
}
