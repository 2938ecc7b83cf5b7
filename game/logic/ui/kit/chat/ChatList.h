#pragma once

#include <deque>

#include "game/logic/ui/kit/UIScrollList.h"
#include "game/logic/ui/kit/chat/ChatBubble.h"

// The lines of a talk, the newest below. It follows them while the reader is at the end.
class ChatList {
 public:
  struct Touched {
    Handler<const ChatLine&> head;
    Handler<const ChatLine&, const std::string&> link;
    Handler<const ChatLine&> challenge = {};  // taken up
    Handler<const ChatLine&> words = {};      // all of them, also where a link is
  };
  void create(Scroll& scroll, Touched touched);
  template <class Lines>
  void show(const Lines& lines) {
    lines_.clear();
    heights_.clear();
    for (const ChatLine& line : lines) put(line);
    rows_.refreshScroll(int(lines_.size()));
    toEnd();
  }
  void add(const ChatLine& line, size_t kept);               // of more than that, the oldest goes
  void renew() { rows_.refreshScroll(int(lines_.size())); }  // something else has changed than the lines
  void toEnd() { scroll_->setOffset(scroll_->longest()); }
  void scrollTo(float offset) { scroll_->setOffset(offset); }
  float offset() const { return scroll_->offset(); }
  bool isAtEnd() const { return scroll_->offset() + 1 >= scroll_->longest(); }

 private:
  void put(const ChatLine& line);
  Ref<Scroll> scroll_;
  Touched touched_;
  std::deque<ChatLine> lines_;
  std::deque<float> heights_;
  Own<ChatBubble> ruler_;  // measures lines that nobody looks at
  UIScrollList rows_;
};
