#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"

// What somebody says, for six seconds above the head; the last half of one fades. Its text may be marked up, and leave
// words open that the quests know.
class ChatBubbleFrame : public BaseWnd {
 public:
  void setShowMsg(const std::string& content, bool typed = false);  // by a player; an empty text ends it

 protected:
  void onLoad() override;
  void onHide() override;

 private:
  void OnDialogTranslateWord(const GuiArgs& args);
  void onVpTickEvent(double milliseconds);
  double tick = 0;  // since the last message
  TimerOwner timer;
};
