#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"

// What somebody says, for six seconds above the head; the last half of one fades.
class ChatBubbleFrame : public BaseWnd {
 public:
  void setShowMsg(const std::string& content);  // an empty text ends it

 protected:
  void onLoad() override;
  void onHide() override;

 private:
  void onVpTickEvent(double milliseconds);
  double tick = 0;  // since the last message
  TimerOwner timer;
};
