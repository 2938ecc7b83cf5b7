/*
 * Rebuilds the report's user message from all kept parameters at each addition, sorted by key, as
 * in "a=1&b=2".
 */
#include "launch/framework/ReportBug.h"

void ReportBug::addUserMsgParam(const std::string& key, const std::string& value) {
  if (key.empty()) return;
  paramList[key] = value;
  std::string text;
  for (const auto& [name, kept] : paramList) text += (text.empty() ? "" : "&") + name + "=" + kept;
  setUserMsg(text);
}

void ReportBug::clearUserMsgParam() {
  paramList.clear();
  setUserMsg("");
}
