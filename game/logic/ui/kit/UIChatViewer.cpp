/*
 * Keeps a strip of chat hidden until the first message comes in, then adds each one to the words
 * and scrolls to the last row, so the newest text is in sight.
 */
#include "game/logic/ui/kit/UIChatViewer.h"

#include "game/logic/text/XmlConverter.h"

UIChatViewer::UIChatViewer(std::string name) : Control(std::move(name)), words_(add<RichDisplayer>("words")) {
  addDraw(Draw::Kind::NineSlice, "zhiTiao");
  setVisible(false);  // while nobody has said anything
  RegisterEvent(CHAT_CHANNEL_MSG, &UIChatViewer::onMessage, this);
}

void UIChatViewer::placed() {
  words_.setPos(16, 9);
  words_.setSize(w() - 32, h() - 16);
}

void UIChatViewer::onMessage(const ChannelMsg& message) {
  AddRdContent(words_, message.text, {.defalut_font = "ht_18_lc", .no_change_font = true, .no_break_line = true});
  words_.showLastRow();
  setVisible(true);
}
