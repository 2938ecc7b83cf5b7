#pragma once

#include "engine/gui/Controls.h"
#include "game/logic/chat/ChannelMrg.h"

using namespace engine;

// The newest word of the channels, beside the button that opens the chat. 44 high.
class UIChatViewer : public Control {
 public:
  explicit UIChatViewer(std::string name);

 private:
  void placed() override;
  void layOut();
  void show(const ChatRecvChannelMsgEvent& args);
  int channel_ = 0;  // of the word that is shown
  RichDisplayer& last_;
  Control& more_;  // tells that the line goes on
};
