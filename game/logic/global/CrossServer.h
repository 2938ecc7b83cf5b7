#pragma once

#include <string>

#include "launch/framework/class.h"

// The activity that the player is away from home for; empty at home.
struct CrossServer : Singleton<CrossServer> {
  std::string activity;
  Handler<const std::string&> askToGoHome;  // with the question
};

bool IsInGlobalActvity(const std::string& name = {});  // any activity, or just this one
void ConfirmFinishCrossServer(const std::string& text);
