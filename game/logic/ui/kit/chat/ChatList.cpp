/*
 * Keeps chat lines beside their measured heights and shows them through a scrolling list of
 * bubbles. A hidden ruler bubble lays out each line first, because the list asks for row heights
 * by number. lines_ and heights_ must stay equal in length and order.
 */
#include "game/logic/ui/kit/chat/ChatList.h"

#include "game/logic/chat/ChannelMrg.h"

void ChatList::create(Scroll& scroll, Touched touched) {
  scroll_ = &scroll;
  touched_ = std::move(touched);
  ruler_ = make<ChatBubble>("ruler");
  lines_.clear();
  heights_.clear();
  rows_.create(
      scroll,
      {.row = {ChatBubble::WIDTH, 0},
       .gap = 0,
       .talks = true,
       .height = [this](int number) { return heights_[size_t(number)]; }},
      [this](Control& row, ElemList& elems, int) {
        ChatBubble& bubble = row.add<ChatBubble>("bubble");
        elems.set("bubble", bubble);
        // The line is copied because the bubble may be given another one while the handler runs.
        bubble.find("head")->on(MOUSE_UP, {[this, &bubble] { touched_.head(ChatLine(bubble.line())); }, &bubble});
        bubble.find("legion_chat_btn")
            ->on(MOUSE_UP, {[this, &bubble] { touched_.challenge(ChatLine(bubble.line())); }, &bubble});
        bubble.find("rd")->on(LINK, {[this, &bubble](const GuiArgs& args) {
                                       ChannelMrg::getInstance().setWindowSpaceXY(args.at);
                                       touched_.link(ChatLine(bubble.line()), std::string(args.text));
                                     },
                                     &bubble});
        bubble.find("rd")->on(MOUSE_UP, {[this, &bubble] { touched_.words(ChatLine(bubble.line())); }, &bubble});
      },
      [this](ElemList& elems, int number) { elems.get<ChatBubble>("bubble").show(lines_[size_t(number)]); });
}

void ChatList::put(const ChatLine& line) {
  ruler_->show(line);
  lines_.push_back(line);
  heights_.push_back(ruler_->h());
}

void ChatList::add(const ChatLine& line, size_t kept) {
  // Asked before the new line makes the list longer, or a reader at the end would no longer seem
  // to be there.
  const bool follows = isAtEnd();
  float gone = 0;
  put(line);
  while (lines_.size() > kept) {
    gone += heights_.front();
    lines_.pop_front();
    heights_.pop_front();
  }
  // If lines of 60 and 80 are dropped, offset 500 becomes 360.
  const float place = scroll_->offset() - gone;  // the reader's place stays in view
  rows_.refreshScroll(int(lines_.size()));
  follows ? toEnd() : scroll_->setOffset(place);
}
