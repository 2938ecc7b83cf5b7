#pragma once

#include "game/logic/text/XmlConverter.h"
#include "game/net/Chat.h"
#include "launch/ui/ui_util.h"

std::vector<RichRun> wordsOf(const ChatLine& line, FontRecord font);

// What somebody says: the head, the name and a bubble, the hero's own at the right; or a notice in a box. 600 wide, and
// as high as the words need.
class ChatBubble : public Control {
 public:
  static constexpr float WIDTH = 600;
  explicit ChatBubble(std::string name);
  void show(const ChatLine& line);
  const ChatLine& line() const { return line_; }

 private:
  void showNotice(Size text);
  void showSpeech(Size text, bool own);
  ChatLine line_;
  ElemList elems_;
  Draw& box_;
};
