#pragma once

#include "engine/gui/Controls.h"
#include "game/logic/chat/ChannelMrg.h"

// The newest words of the chat, in a window that covers the map's own strip.
class UIChatViewer : public engine::Control {
 public:
  explicit UIChatViewer(std::string name);

 private:
  void placed() override;
  void onMessage(const ChannelMsg& message);
  engine::RichDisplayer& words_;
};
