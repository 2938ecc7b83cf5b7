/*
 * Has the platform's SDK share one fixed picture, and reports a successful share to the server
 * under the network's key.
 */
#include "game/logic/activity/ShareSystem.h"

#include "game/net/GameNetDispatcher.h"
#include "game/net/Welfare.h"
#include "launch/framework/SdkHelper.h"

namespace {

constexpr auto PICTURE = "sdkimage/launch_logo.jpg";
constexpr int SHARED = 200;
// Indexed by ShareTypeIndex, so both must keep the same order: WeiXinShare is 3 and gives weiXin.
constexpr const char* KEYS[] = {"FBShare", "LineShare", "xinLang", "weiXin", "qq"};  // as the server knows the networks

void sharePicture(const char* function) {
  SdkHelper::getInstance().callSdk(function, SdkHelper::formatSdkArgs({{"image", PICTURE}}));
}

}  // namespace

void ShareSystem::sharePicToSianWeibo() { sharePicture("SinaWeiboShare"); }
void ShareSystem::sharePicToWXZone() { sharePicture("WXZoneShare"); }
void ShareSystem::sharePicToQQZone() { sharePicture("QQZoneShare"); }

void ShareSystem::onShareReturn(ShareTypeIndex type, const engine::Value& outcome) {
  // An outcome that cannot be read as a number counts as 0 and sends nothing.
  if (readNumber(engine::format("%s", outcome)).value_or(0) == SHARED) Send<C2G_PLAT_DAILY_SHARE>({KEYS[int(type)]});
}
