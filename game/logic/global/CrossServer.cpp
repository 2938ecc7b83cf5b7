#include "game/logic/global/CrossServer.h"

bool IsInGlobalActvity(const std::string& name) {
  const std::string& activity = CrossServer::getInstance().activity;
  return !activity.empty() && (name.empty() || name == activity);
}

void ConfirmFinishCrossServer(const std::string& text) { CrossServer::getInstance().askToGoHome(text); }
