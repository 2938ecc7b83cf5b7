/*
 * Keeps one line of chat in a strip: each message that arrives replaces the one before, and a
 * touch opens the chat. After leaveToMap() the strip is folded to its button, and unfolds for a
 * while when a line comes that the map does not tell. show() sets the channel, then fold() chooses
 * the width, then layOut() arranges the parts by that width.
 */
#include "game/logic/ui/kit/chat/UIChatViewer.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Chat/ChatInChannelFrame.h"
#include "game/logic/ui/Chat/ChatTraceFrame.h"
#include "game/logic/ui/kit/chat/ChatBubble.h"

namespace {
constexpr float DOTS = 18, STRIP = 44, FOLDED = 52;
constexpr float HIGHEST = 34;  // with an emote
}  // namespace

UIChatViewer::UIChatViewer(std::string name)
    : Control(std::move(name)), last_(add<RichDisplayer>("last")), more_(add<Control>("more")) {
  addDraw(Draw::Kind::NineSlice, "zhiTiao");
  last_.setRowDistance(16);  // the next row stays out of view
  Button& chat = add<Button>("chat_btn");
  chat.setImage("shu_chat");
  chat.setPos(6, 2);
  chat.setSize(40, 40);
  // Folded, the button stands for the hidden line and opens its channel; beside a visible line it
  // opens the chat without naming a channel.
  chat.on(GuiEvent::MouseUp, {[this] { isFolded() ? openNewest() : showChatInChannelFrame(); }, this});
  on(GuiEvent::MouseUp, {&UIChatViewer::openNewest, this});
  last_.setTouches(TOUCH_NONE);
  last_.setWrapWords(false);  // the beginning of a long word says more than none of it
  more_.setTouches(TOUCH_NONE);
  more_.addDraw(Draw::Kind::Title);
  more_.setFont("ht_18_lc");
  more_.setTitle("...");
  more_.setSize(DOTS, 28);
  more_.setVisible(false);
  const auto& newest = ChannelMrg::getInstance().getMsgPacket();
  newest.empty() ? AddRdContent(last_, Localize_cns("CHAT_STRIP_EMPTY"),
                                {.defalut_font = "ht_18_lc", .default_color = "lightslategray"})
                 : show({newest.back()});
  for (const auto& event : {CHAT_RECV_CHANNEL_MSG, CHAT_RECV_CHANNEL_MSG_EX})
    RegisterEvent(event, &UIChatViewer::show, this);
}

// Opens the channel of the strip's newest line, while that is unread: there it can be read whole, and its links
// followed.
void UIChatViewer::openNewest() {
  const bool isNew = ChannelMrg::getInstance().unread(channel_);
  isNew ? showChatInChannelFrame(channel_) : showChatInChannelFrame();
}

// To be called while the strip has its full width, for fold() goes back to the width noted here.
void UIChatViewer::leaveToMap() {
  unfolded_ = w();
  fold();
}
void UIChatViewer::fold() {
  constexpr int TO_READ = 30'000;  // milliseconds
  // Before leaveToMap() this is 0 and the strip keeps its width, also when the constructor shows
  // the first line.
  if (unfolded_ <= 0) return;
  const bool tells = channel_ && !isToldOnMap(channel_);
  setSize(tells ? unfolded_ : FOLDED, STRIP);
  // The time of an earlier line must not fold this one: a line that comes after 20 seconds gets
  // its own full 30.
  reading_.stop();
  if (tells)
    reading_.start(TO_READ, {[this] {
                               reading_.stop();
                               setSize(FOLDED, STRIP);
                             },
                             this});
}
bool UIChatViewer::isFolded() const { return w() <= FOLDED; }

void UIChatViewer::placed() {
  // A strip 400 wide leaves 312 for the line. Folded, the 52 would give less than nothing, so the
  // line keeps its former size.
  if (!isFolded()) last_.setSize(w() - 70 - DOTS, HIGHEST);
  layOut();  // the newest word was there before the strip had its width
}
void UIChatViewer::layOut() {
  // Centres the first row: one 24 high starts at 10, and one of 34 or more at 5.
  last_.setPos(54, (STRIP - std::min(last_.firstRowHeight(), HIGHEST)) / 2);
  showBeginning(last_, more_);
  last_.setVisible(!isFolded());
  // Comes after showBeginning(), which is given the dots too, so that they stay hidden in a folded
  // strip.
  if (isFolded()) more_.setVisible(false);
}

void UIChatViewer::show(const ChatRecvChannelMsgEvent& args) {
  const FontRecord font{.defalut_font = "ht_18_lc", .no_change_font = true, .no_break_line = true};
  channel_ = args.packet.channel;
  last_.clear();
  const std::string sender = senderLabel(args.packet);
  if (!sender.empty()) last_.add(XmlConverter::parseText("#navajowhite" + XmlConverter::marked(sender) + ": ", font));
  last_.add(wordsOf(args.packet, font));
  fold();
  layOut();
}
