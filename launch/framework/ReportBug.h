/*
 * Gives access to the crash report settings that the engine's device holds; only the named
 * parameters are kept here, to compose the user message from.
 */
#pragma once

#include <map>
#include <string>

#include "engine/device/Device.h"
#include "launch/framework/class.h"

// What the crash reporter sends along with a report.
class ReportBug : public Singleton<ReportBug> {
 public:
  void addUserMsgParam(const std::string& key, const std::string& value);
  void clearUserMsgParam();
  // Replaces the whole message, but only until the next addUserMsgParam, which composes it anew
  // from paramList and drops this text.
  void setUserMsg(const std::string& text) { report().userMessage = text; }
  const std::string& getUserMsg() const { return report().userMessage; }
  void setHttpUrl(const std::string& address) { report().address = address; }
  void sendErrorMsg(const std::string& text) { Engine::current().device.sendReport(text); }
  void setEnable(bool on) { report().enabled = on; }

 private:
  static Device::CrashReport& report() { return Engine::current().device.crashReport; }
  std::map<std::string, std::string> paramList;
};
