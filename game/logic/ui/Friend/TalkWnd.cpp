#include "game/logic/ui/Friend/TalkWnd.h"

#include "game/logic/chat/ChatLinks.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/kit/chat/ChatComposer.h"
#include "game/logic/ui/kit/chat/VoiceInput.h"

void TalkWnd::buildTalk() {
  buildScreen("HUI_HUA", Layer::Top);
  CreateElem({
      scroll("chat_list", {20, 80, 600, 680}),
      control<ChatComposer>("composer", {0, 774, 640, 70}),
      control<VoiceInput>("voice", {0, 774, 640, 70}),
  });
  lines.create(elem<Scroll>("chat_list"), {{&TalkWnd::onClickHead, this}, {&TalkWnd::onClickHyperLink, this}});
  elem<ChatComposer>("composer").setEmotesAt({60, 430});
  elem<ChatComposer>("composer").onSend({&TalkWnd::onClickSendMessage, this});
  elem<ChatComposer>("composer").onShowThing({&VoiceInput::write, &elem<VoiceInput>("voice")});
  elem<VoiceInput>("voice").setRules({.listener = [this] { return listener(); },
                                      .send =
                                          [this](int64_t whom, const VoiceRecord& record) {
                                            if (whom == listener()) sendVoice(record);
                                          }});
  whileShown(SYSTEM_IME_SHOW, &TalkWnd::onImeShow);
  whileShown(SYSTEM_IME_HIDE, &TalkWnd::onImeHide);
}

void TalkWnd::turnTo(int64_t next) {
  if (isLoaded() && next != listener()) elem<ChatComposer>("composer").clear();
}

void TalkWnd::onHide() {
  onImeHide();
  SlideWnd::onHide();
}

void TalkWnd::onClickSendMessage(const std::string& typed) {
  if (typed.find_first_not_of(' ') == typed.npos) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
  if (typed.size() > LONGEST_LINE) return tip("CHAT_ERROR_TOO_LONG");
  elem<ChatComposer>("composer").clear();
  sendText(WordFilter::getInstance().filtWord(typed));
}

void TalkWnd::onClickHyperLink(const ChatLine&, const std::string& link) {
  openChatLink(link, {channelOption::ITEM, channelOption::PET, channelOption::VOICE});
}
