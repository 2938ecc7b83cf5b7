#pragma once

#include <deque>
#include <map>
#include <string>

#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"

enum channelType { NO_CHANNEL, WORLD, SYSTEM, FACTION, TEAM, SCHOOL, SWORN, AUCTION, RUMOR, UNION };

struct ChannelMsg {
  int channel = NO_CHANNEL;
  std::string text;
};
inline constexpr Event<ChannelMsg> CHAT_CHANNEL_MSG{"CHAT_CHANNEL_MSG"};

// The newest messages of every chat channel, and whether the public notice bar covers the top of the map.
class ChannelMrg : public OfAccount<ChannelMrg> {
 public:
  static constexpr size_t KEPT = 100;

  void add(int channel, const std::string& text);
  const std::deque<std::string>& messages(int channel) { return messages_[channel]; }
  const std::string& newest() const { return newest_; }  // of all channels
  void setPublicNoticeIsOn(bool on) { noticeIsOn_ = on; }
  bool IsPublicNoticeOn() const { return noticeIsOn_; }

 private:
  std::map<int, std::deque<std::string>> messages_;
  std::string newest_;
  bool noticeIsOn_ = false;
};

void Chat_AddChannelMsg(int channel, const std::string& text);
