#pragma once

#include <string>

#include "launch/framework/class.h"

// The launcher's switches of "launch.ini", and what the version service answered.
class LaunchHelper : public Singleton<LaunchHelper> {
 public:
  LaunchHelper();
  bool isCheckUpdate() const { return checkUpdate; }
  bool isCheckServerList() const { return checkServerList; }
  bool isMicroUpdate() const { return microUpdate; }
  bool isSeachPkgFirst() const { return seachPkgFirst; }
  const std::string& getLogicErrorUrl() const { return logicErrorUrl; }

  bool parse(const std::string& reply);  // true when it names a resource version and an address
  const std::string& getNewAppVer() const { return clientVer; }
  const std::string& getNewAppUrl() const { return clientUpdateUrl; }
  bool isPractice() const { return practice; }           // the answer of a practice realm
  const std::string& getBuild() const { return build; }  // that realm's; one of 1.0 does not tell it
  const std::string& getNewResVer() const { return resourceVer; }
  const std::string& getNewReUrl() const { return resourceUpdateUrl; }
  void setDelivering(bool on) { delivering = on; }
  bool isDelivering() const { return delivering; }  // files that may change what the player reads

 private:
  bool checkUpdate, microUpdate, seachPkgFirst, checkServerList, practice = false, delivering = false;
  std::string logicErrorUrl, clientVer, clientUpdateUrl, resourceVer, resourceUpdateUrl, build;
};

std::string launchIni(const std::string& key, const std::string& fallback);
bool launchSwitch(const std::string& key, bool fallback);
std::string Launch_cns(const std::string& key);   // the launcher's own texts; a missing key shows itself
std::string shippedText(const std::string& key);  // one that no host can change
