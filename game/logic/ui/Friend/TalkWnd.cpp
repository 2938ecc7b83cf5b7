#include "game/logic/ui/Friend/TalkWnd.h"

#include "game/logic/chat/ChatLinks.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/chat/ChatComposer.h"
#include "game/logic/ui/kit/chat/VoiceInput.h"
#include "rules/Names.h"

namespace {

constexpr float LIST_BEGIN = 80, LIST_END = 760, INPUT_END = 844;
constexpr Rect BACK_ABOVE{552, 0, 76, 64};  // while the keyboard covers its place

}  // namespace

void TalkWnd::buildTalk() {
  buildScreen("HUI_HUA", Layer::Top);
  begin_ = 0;
  back_ = {elem("return").x(), elem("return").y(), elem("return").w(), elem("return").h()};
  CreateElem({
      scroll("chat_list", {20, LIST_BEGIN, 600, LIST_END - LIST_BEGIN}),
      control<ChatComposer>("composer", {0, 774, 640, 70}),
      control<VoiceInput>("voice", {0, 774, 640, 70}),
  });
  lines.create(elem<Scroll>("chat_list"), {.head = {&TalkWnd::onClickHead, this},
                                           .link = {&TalkWnd::onClickHyperLink, this},
                                           .words = {&TalkWnd::onClickChatBg, this}});
  elem<ChatComposer>("composer").setEmotesAt(Point{60, 650});
  elem<ChatComposer>("composer").onSend({&TalkWnd::onClickSendMessage, this});
  elem<ChatComposer>("composer").onShowThing({&VoiceInput::write, &elem<VoiceInput>("voice")});
  elem<VoiceInput>("voice").lieOver(elem("composer"));
  elem<VoiceInput>("voice").setRules({.listener = [this] { return listener(); },
                                      .send =
                                          [this](int64_t whom, const VoiceRecord& record) {
                                            if (whom == listener()) sendVoice(record);
                                          },
                                      .overlay = {0, 0, 640, 960}});
  whileShown(MESSAGE_UNSAID, &TalkWnd::onUnsaid);
  whileShown(SYSTEM_IME_SHOW, &TalkWnd::onImeShow);
  whileShown(SYSTEM_IME_HIDE, &TalkWnd::onImeHide);
}

void TalkWnd::turnTo(int64_t next) {
  if (isLoaded() && next != listener()) elem<ChatComposer>("composer").clear();
}

void TalkWnd::onShow() {
  SlideWnd::onShow();
  elem<ChatComposer>("composer").writeOn();
}

void TalkWnd::onHide() {
  onImeHide();
  WngMrg::getInstance().hideWindow("ItemSelectFrame");  // it picks for what is written here
  SlideWnd::onHide();
}

// The keyboard lifts the input row right above itself, and covers what lies below that. What it would lift off the
// screen stays in sight: the title, now with the way back, and the beginning of the list.
void TalkWnd::onImeShow(const KeyboardEvent& keyboard) {
  adjustImePos(keyboard.top + mRootFrame->h() - INPUT_END);
  beginAt(-mRootFrame->toScreen({0, 0}).y);
}
void TalkWnd::onImeHide() {
  mRootFrame->setPos(0, 0);
  beginAt(0);
}
void TalkWnd::beginAt(float y) {
  const float by = y - std::exchange(begin_, y);
  for (const char* part : {"title_bg", "title"}) elem(part).setPos(elem(part).x(), elem(part).y() + by);
  const Rect back = y ? Rect{BACK_ABOVE.x, y, BACK_ABOVE.w, BACK_ABOVE.h} : back_;
  elem("return").setPos(back.x, back.y);
  elem("return").setSize(back.w, back.h);
  auto& list = elem<Scroll>("chat_list");
  list.setPos(list.x(), LIST_BEGIN + y);
  list.setSize(list.w(), LIST_END - LIST_BEGIN - y);
  lines.toEnd();
}

void TalkWnd::onClickSendMessage(const std::string& typed) {
  if (trimmed(typed).empty()) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
  if (typed.size() > LONGEST_LINE) return tip("CHAT_ERROR_TOO_LONG");
  elem<ChatComposer>("composer").clear();
  sendText(WordFilter::getInstance().filtWord(typed));
}

// The words of a refused line go back into the edit. A voice message he has to say again.
void TalkWnd::onUnsaid(const G2C_CHANNEL_UNSAID& refused) {
  if (refused.to != listener() || isLeaving()) return;
  refresh();
  if (!refused.line.MsgType) elem<ChatComposer>("composer").giveBack(refused.line.data);
}

void TalkWnd::onClickHyperLink(const ChatLine&, const std::string& link) {
  openChatLink(link, {channelOption::ITEM, channelOption::PET});
}

// A voice is heard wherever its row is touched.
void TalkWnd::onClickChatBg(const ChatLine& line) {
  if (line.MsgType) GameSound::playRecord(readWhole(line.data).value_or(0));
}
