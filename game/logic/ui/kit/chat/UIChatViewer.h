#pragma once

#include "engine/gui/Controls.h"
#include "game/logic/chat/ChannelMrg.h"
#include "launch/framework/Timer.h"

using namespace engine;

// The newest word of the channels, beside the button that opens the chat. 44 high.
class UIChatViewer : public Control {
 public:
  explicit UIChatViewer(std::string name);
  void leaveToMap();  // only the button stays when the map itself tells the newest word, or it has been read

 private:
  void openNewest();
  void fold();
  bool isFolded() const;
  void placed() override;
  void layOut();
  void show(const ChatRecvChannelMsgEvent& args);
  int channel_ = 0;     // of the word that is shown
  float unfolded_ = 0;  // how wide it was before it left that to the map
  TimerOwner reading_;
  RichDisplayer& last_;
  Control& more_;  // tells that the line goes on
};
