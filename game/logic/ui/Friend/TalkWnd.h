#pragma once

#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/chat/ChatList.h"

// A talk that fills the screen: what was said, and where the hero writes or speaks.
class TalkWnd : public SlideWnd {
 protected:
  void buildTalk();
  void turnTo(int64_t next);  // before the listener changes: what was meant for one is not sent to another
  void onShow() override;
  void onHide() override;

  virtual int64_t listener() const = 0;  // a player, or a group
  virtual void sendText(const std::string& text) = 0;
  virtual void sendVoice(const VoiceRecord& record) = 0;
  virtual void onClickHead(const ChatLine& line) = 0;

  ChatList lines;

 private:
  void onClickSendMessage(const std::string& typed);
  void onUnsaid(const G2C_CHANNEL_UNSAID& refused);
  void onClickHyperLink(const ChatLine& line, const std::string& link);
  void onClickChatBg(const ChatLine& line);
  void onImeShow(const KeyboardEvent& keyboard);
  void onImeHide();
  void beginAt(float y);
  float begin_ = 0;  // how much lower the title stands while the keyboard is up
  Rect back_;        // where its way back stands
};
