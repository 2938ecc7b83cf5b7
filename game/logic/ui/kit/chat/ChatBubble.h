#pragma once

#include <array>

#include "game/logic/text/XmlConverter.h"
#include "game/net/Chat.h"
#include "launch/ui/ui_util.h"

bool isOfSystem(const ChatLine& line);  // nobody's words, whatever the server calls him
std::vector<RichRun> wordsOf(const ChatLine& line, FontRecord font);
// Cuts a line to its first row, which tells who speaks. `more` is shown behind it when the line goes on.
void showBeginning(RichDisplayer& line, Control& more);

// What somebody says: the head, the name and a bubble, the hero's own at the right; or a notice in a box; or a
// challenge to a duel. 600 wide, and as high as the words need.
class ChatBubble : public Control {
 public:
  static constexpr float WIDTH = 600;
  explicit ChatBubble(std::string name);
  void show(const ChatLine& line);
  const ChatLine& line() const { return line_; }

 private:
  void showNotice(Size text);
  void showSpeech(Size text);
  void showChallenge();
  void showHead(Point at);
  void decorate();
  ChatLine line_;
  bool own_ = false;
  ElemList elems_;
  Draw& box_;
  std::array<Ref<Draw>, 3> ornaments_;  // of honoured players
};
