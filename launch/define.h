#pragma once

// The constants of the launcher, and what it knows of this run and of this process.

#include <optional>
#include <string>
#include <utility>

#include "launch/framework/class.h"

inline constexpr float DESIGN_WIDTH = 640, DESIGN_HEIGHT = 960;

enum PrecedureId : int {
  PRECEDURE_VERSION_UPDATE = 19,
  PRECEDURE_LOADING = 20,
  PRECEDURE_LOGIN = 22,
  PRECEDURE_GAME = 25
};
enum GameMode : int { GAME_NORMAL = 1, GAME_TEST = 2, GAME_TOOL = 3 };
enum ResourceWeight : int { RESOURCE_WEIGHT_BASE = 10, RESOURCE_WEIGHT_PATCH = 5 };

namespace BrowserDefine {
inline constexpr auto APP_HOME = "app:home", APP_COMMENT = "app:comment";
}

// The steps of the way into the game, as the analytics know them.
namespace SdkEventDefine {
inline constexpr auto ACTIVE_APP = "ACTIVE_APP", APP_UPDATE = "APP_UPDATE", CHECK_VERSION_BEGIN = "CHECK_VERSION_BEGIN",
                      CHECK_VERSION_FINISH = "CHECK_VERSION_FINISH", DEFINE_RES_BEGIN = "DEFINE_RES_BEGIN",
                      DEFINE_RES_FINISH = "DEFINE_RES_FINISH", DOWNLOAD_RES_BEGIN = "DOWNLOAD_RES_BEGIN",
                      DOWNLOAD_RES_REJECT = "DOWNLOAD_RES_REJECT", DOWNLOAD_RES_FINISH = "DOWNLOAD_RES_FINISH",
                      FIRST_LOADING_BEGIN = "FIRST_LOADING_BEGIN", FIRST_LOADING_FINISH = "FIRST_LOADING_FINISH",
                      SERVER_LIST_BEGIN = "SERVER_LIST_BEGIN", SERVER_LIST_FINISH = "SERVER_LIST_FINISH",
                      SDK_LOGIN_SCRIPT_FINISH = "SDK_LOGIN_SCRIPT_FINISH", BRIDGE_BEGIN = "BRIDGE_BEGIN",
                      BRIDGE_FINISH = "BRIDGE_FINISH", LOGIN_CONNET_BEGIN = "LOGIN_CONNET_BEGIN",
                      LOGIN_CONNET_FINISH = "LOGIN_CONNET_FINISH", CREATE_ROLE_FINISH = "CREATE_ROLE_FINISH",
                      GAME_LOADING_BEGIN = "GAME_LOADING_BEGIN", GAME_LOADING_FINISH = "GAME_LOADING_FINISH",
                      ENTER_GAMESVR_BEGIN = "ENTER_GAMESVR_BEGIN", ENTER_GAMESVR_FINISH = "ENTER_GAMESVR_FINISH",
                      ACCOUNT_AUTH_BEGIN = "SdkLogin", ACCOUNT_AUTH_FINISH = "SdkLoginReturn", SDK_PAY_BEGIN = "SdkPay",
                      SDK_PAY_FINISH = "SdkPayReturn";
}

// What the platform's SDK can be asked for, by name; a platform may know more.
namespace SdkFunctionDefine {
inline constexpr auto SetPlayerInfo = "SetPlayerInfo", VisitorBind = "VisitorBind",
                      QueryVisitorBindState = "QueryVisitorBindState", FBLogin = "FBLogin", FBLogout = "FBLogout",
                      FBShare = "FBShare", FBInviteFriendsInfo = "FBInviteFriendsInfo", FBInvite = "FBInvite",
                      LineShareText = "LineShareText", LineShareImage = "LineShareImage",
                      ShowServiceView = "ShowServiceView", AddNotification = "AddNotification",
                      RemoveNotification = "RemoveNotification", OnCreateRole = "OnCreateRole", OnLevelUp = "OnLevelUp",
                      OnEnterGame = "OnEnterGame";
}

inline constexpr auto g_PkgInfoName = "pkginfo.pkg";
inline constexpr auto FONT_FILE = "data/font/simhei.ttf";  // players see the same letters on every system

// What one run of the launcher knows: the switches of "launch.ini" and what has happened since it began.
struct LauncherRun : Singleton<LauncherRun> {
  int GAME_MODE = GAME_NORMAL, TOOL_MODE = 1;
  bool GAME_DEBUG = false, GAME_GUIDE = true, NET_STAT = false;
  bool CAMPAIGNXXX = false;        // developers see what each stage opens and says, passed or not
  bool GAME_FRESH = false;         // the app is newer than the published one: it is under review
  bool g_RestartOnResume = false;  // the player went to fetch a new app
  bool g_LaunchResDirty = false;   // one of the launcher's own files was out of date
  std::string g_WritablePath, g_ResPath, g_UpdatePath;
  std::optional<std::string> language;  // as the platform named it first
};
inline LauncherRun& launcher() { return LauncherRun::getInstance(); }

// What outlives the restarts of the launcher.
struct Survivors {
  bool g_VersionChange = false;  // a new app, or newer resources, since the process began
  bool g_LaunchFirstInit = true;
  bool isListOutdated = false;  // files came otherwise than listed, so the launcher has looked for a newer list
  bool isRealmChanged = false;  // for that the program has to begin anew
  int dialogs = 100;            // numbers the launcher's dialogs
  int leavings = 0;             // how often the player has wanted to leave since his last answer
  int64_t lastLeaving = 0;      // when, in milliseconds
  std::optional<std::string> defaultLang;
};
Survivors& survivors();

// Compares two "x.y.z" versions: the first difference, a minus b, and whether it lies in the major or minor number. An
// empty text is 0.0.0; one that holds no three numbers gives (-1, true).
std::pair<int, bool> CompareVersion(const std::string& a, const std::string& b);

std::string GetCacheAppVer();
std::string GetCacheResVer();
void SetCacheAppVer(const std::string& version);
void SetCacheResVer(const std::string& version);
// An update has begun whose files are not all here yet. What is here may then be of any version.
bool isUpdateUnfinished();
void setUpdateUnfinished(bool on);

bool isOwnRealm();  // the one that the game has started for itself. Its address is another one each time

std::string getLanguage();
bool isEnglish();
bool isThai();
bool isChinese();
bool isMultiLangSupport();
std::string getDefaultLang();  // the one that the player chose; empty before
bool setDefaultLang(const std::string& lang);
