#pragma once

#include <deque>
#include <map>
#include <string>
#include <vector>

#include "game/logic/chat/ChannelConBase.h"
#include "game/logic/role/Account.h"
#include "game/net/Chat.h"
#include "launch/framework/EventManager.h"

struct ChatRecvChannelMsgEvent {
  ChatLine packet;
};
// A line that the player may read: none of a blocked player. The second is for lines that the client makes up itself.
inline constexpr Event<ChatRecvChannelMsgEvent> CHAT_RECV_CHANNEL_MSG{"CHAT_RECV_CHANNEL_MSG"},
    CHAT_RECV_CHANNEL_MSG_EX{"CHAT_RECV_CHANNEL_MSG_EX"};

// The lines of a channel have gone, and others may stand in their place.
struct ChannelRenewed {
  int channel = NO_CHANNEL;
};
inline constexpr Event<ChannelRenewed> CHAT_CHANNEL_RENEWED{"CHAT_CHANNEL_RENEWED"};

// The newest lines of every channel, and how many of them the player has not read yet.
class ChannelMrg : public OfAccount<ChannelMrg> {
 public:
  static constexpr size_t KEPT = 50, NEWEST = 10;
  using Lines = std::deque<ChatLine>;

  ChannelMrg();
  void receive(ChatLine line);
  void recall(int channel, const std::vector<ChatLine>& lines);            // what was said before the player came
  void makeUp(ChatLine line);                                              // as if somebody had said it
  const Lines& messages(int channel) { return channels_[channel].lines; }  // the oldest first
  int unread(int channel) { return channels_[channel].unread; }
  void setRead(int channel) { channels_[channel].unread = 0; }
  const Lines& getMsgPacket() const { return newest_; }  // of all channels, the oldest first

  // The rules of the channel that the insert panel writes to.
  void registerChannel(const ChannelConBase::Rule& rule);
  void setCurChannel(int channel);
  int getCurChannel();
  ChannelConBase& rules();
  std::map<int, bool> getChannelState() const;  // whether the hero may speak there

  // Where the tip of an item opens that somebody has shown: beside the link that was touched last.
  void setWindowSpaceXY(Point at) { lastXY_ = at; }
  Point lastXY() const { return lastXY_; }

  void setPublicNoticeIsOn(bool on) { noticeIsOn_ = on; }  // it covers the top of the map
  bool IsPublicNoticeOn() const { return noticeIsOn_; }

 private:
  struct Channel {
    Lines lines;
    int unread = 0;
  };
  bool keep(const ChatLine& line);
  void empty(int channel);
  void onTeamGone() { empty(TEAM); }
  void onHeroInfo();
  std::map<int, Channel> channels_;
  Lines newest_;
  std::map<int, ChannelConBase> channelList_;
  int curChannel_ = NO_CHANNEL;
  Point lastXY_{320, 260};
  bool noticeIsOn_ = false;
};

void Chat_AddChannelMsg(int channel, const std::string& text);  // a notice
std::string senderLabel(const ChatLine& line);                  // with his legion or server, where several talk
