#include "game/logic/chat/ChannelMrg.h"

void ChannelMrg::add(int channel, const std::string& text) {
  auto& kept = messages_[channel];
  kept.push_back(text);
  newest_ = text;
  if (kept.size() > KEPT) kept.pop_front();
  FireEvent(CHAT_CHANNEL_MSG, {.channel = channel, .text = text});
}

void Chat_AddChannelMsg(int channel, const std::string& text) { ChannelMrg::getInstance().add(channel, text); }
