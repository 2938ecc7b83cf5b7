#pragma once

#include <map>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Value.h"
#include "engine/gui/Control.h"
#include "launch/framework/Timer.h"

enum SdkMode : int { Officiail = 1, ThirdPartySDK = 2 };

// The bridge to the platform's SDK: its settings, the settings that the version service sends, login and named calls.
class SdkHelper : public Singleton<SdkHelper> {
 public:
  using Arguments = std::vector<std::pair<std::string, Value>>;

  void setServerConfig(const std::string& key, Value value) { serverConfig[key] = std::move(value); }
  Value getServerConfigDef(const std::string& key, Value fallback = {}) const;
  std::string getStringConfigDef(const std::string& key, const std::string& fallback = {}) const;
  bool getBoolConfigDef(const std::string& key, bool fallback = false) const;

  SdkMode getSdkMode();  // decided once a run
  // The answer comes on a later tick, never from inside the SDK.
  void authToSdk(const Value& loginInfo, Handler<int, const Value&> callback);

  void callSdk(const std::string& functionName, const std::string& argumentText);
  static std::string formatSdkArgs(const Arguments& arguments);  // "a=1&b=2"
  void addNotification(const std::string& id, int notifyId, const std::string& msg, int delayTime, int times,
                       int cycleTime);
  void removeNotification(const std::string& id);

  bool showWebView(const std::string& address, bool zoom);  // false where the device has none
  void setWebViewRect(const Control* window, float left, float top, float width, float height);
  void hideWebView();

 private:
  void onAuthReponse(int answerCode, const Value& answer);
  void onAuthRetCallback();
  void onCallSdkEvent(const std::string& name, const Value& parameters);

  std::map<std::string, Value> serverConfig;
  int sdkMode = 0, code = 0;
  Value params;
  Handler<int, const Value&> autoCallback;
  TimerOwner delivery;
};

// Sends one analytics step; in the test and tool modes nothing.
void SDKAnalyzer(const std::string& step, const std::string& body = {});
