/*
 * Passes settings, login, named calls and web view requests to the engine's device, and brings the
 * SDK's answers back. A login answer is stored and handed over by a timer, while other SDK events
 * are fired at once under the name they came with. Handlers are set on the device before the call
 * that may trigger them.
 */
#include "launch/framework/SdkHelper.h"

#include "engine/device/Device.h"
#include "launch/define.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/Log.h"

namespace {

constexpr auto OFFICIAL_CHANNEL = "Tirsel";

Device& device() { return Engine::current().device; }

}  // namespace

Value SdkHelper::getServerConfigDef(const std::string& key, Value fallback) const {
  const auto found = serverConfig.find(key);
  return found == serverConfig.end() ? fallback : found->second;
}

std::string SdkHelper::getStringConfigDef(const std::string& key, const std::string& fallback) const {
  return device().sdkText(key, fallback);
}

bool SdkHelper::getBoolConfigDef(const std::string& key, bool fallback) const {
  return device().sdkTruth(key, fallback);
}

SdkMode SdkHelper::getSdkMode() {
  // 0 means undecided, which neither mode equals. Settings that change after the first call have
  // no effect.
  if (!sdkMode) {
    // One reason is enough: a device without SDK login, the flag, or the official channel.
    const bool official = !device().canSdkLogin() || getBoolConfigDef("IsOfficialLogin") ||
                          getStringConfigDef("QD_Key") == OFFICIAL_CHANNEL;
    sdkMode = official ? Officiail : ThirdPartySDK;
  }
  return SdkMode(sdkMode);
}

void SdkHelper::authToSdk(const Value& loginInfo, Handler<int, const Value&> callback) {
  // Both handlers are in place before sdkLogin, as the answer may come from inside that call. A
  // second login replaces the callback of the first.
  device().onSdkLogin = {&SdkHelper::onAuthReponse, this};
  autoCallback = std::move(callback);
  device().sdkLogin(loginInfo);
}

void SdkHelper::onAuthReponse(int answerCode, const Value& answer) {
  code = answerCode;
  params = answer;
  // An answer that comes while a delivery is pending replaces the stored one, so the callback runs
  // once, with the latest.
  if (!delivery.isLive()) delivery.start(1, &SdkHelper::onAuthRetCallback, this);
}

void SdkHelper::onAuthRetCallback() {
  // Stopped before the callback, so that an answer arriving during it finds the timer free and
  // starts a new delivery.
  delivery.stop();
  autoCallback(code, Value(params));  // the SDK may answer anew meanwhile
}

// An empty name calls nothing and only connects the SDK's events.
void SdkHelper::callSdk(const std::string& functionName, const std::string& argumentText) {
  device().onSdkEvent = {&SdkHelper::onCallSdkEvent, this};
  if (!functionName.empty()) device().sdkCall(functionName, argumentText);
}

void SdkHelper::onCallSdkEvent(const std::string& name, const Value& parameters) {
  FireEvent(Event<Value>{name.c_str()}, parameters);
}

std::string SdkHelper::formatSdkArgs(const Arguments& arguments) {
  std::string text;
  for (const auto& [key, value] : arguments) text += (text.empty() ? "" : "&") + key + "=" + format("%s", value);
  return text;
}

void SdkHelper::addNotification(const std::string& id, int notifyId, const std::string& msg, int delayTime, int times,
                                int cycleTime) {
  // A failed check throws, so such a request does not reach the SDK.
  Log::Assert(!id.empty() && times != 0, "SdkHelper.addNotification id:%s times:%d", id, times);
  callSdk("AddNotification", formatSdkArgs({{"id", id},
                                            {"notifyId", notifyId},
                                            {"msg", msg},
                                            {"delayTime", delayTime},
                                            {"times", times},
                                            {"cycleTime", cycleTime}}));
}

void SdkHelper::removeNotification(const std::string& id) {
  Log::Assert(!id.empty(), "SdkHelper.removeNotification id is empty");
  callSdk("RemoveNotification", formatSdkArgs({{"id", id}}));
}

bool SdkHelper::showWebView(const std::string& address, bool zoom) { return device().showWebView(address, zoom); }

void SdkHelper::setWebViewRect(const Control* window, float left, float top, float width, float height) {
  if (!window) return;
  // Both corners are converted and the size is their difference, so a scaled window scales the
  // size too: at double scale, left 10 and width 100 give 20 and 220, a width of 200.
  const Point from = window->toScreen({left, top}), to = window->toScreen({left + width, top + height});
  device().setWebViewRect({from.x, from.y, to.x - from.x, to.y - from.y});
}

void SdkHelper::hideWebView() { device().hideWebView(); }

void SDKAnalyzer(const std::string& step, const std::string& body) {
  // Checked before the mode, so a missing step shows up in the test and tool modes too.
  if (step.empty()) Log::throw_("SDKAnalyzer without a step");
  if (launcher().GAME_MODE != GAME_NORMAL) return;
  Log::Debug("=========SDKAnalyzer %s %s", step, body);
  device().sdkAnalyse("name=" + step + "&body=" + body);
}
