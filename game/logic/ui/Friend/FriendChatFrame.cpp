#include "game/logic/ui/Friend/FriendChatFrame.h"

#include "game/logic/chat/ChatLinks.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/Friend/PlayerInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ChatComposer.h"
#include "game/logic/ui/kit/ChatList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/VoiceInput.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Voice.h"

namespace {

constexpr size_t SHOWN = 1000;

void tip(const char* key) { MsgSystem::AddTagTips(Localize_cns(key)); }

struct FriendChatFrame final : SlideWnd {
  void setPartnerAndShow(const PersonRecord& player) {
    finishLeaving();
    partner = player;
    isVisible() ? refresh() : showWnd();
  }
  bool hasSubject() const override { return partner.roleId; }

  void onLoad() override {
    buildScreen("HUI_HUA", Layer::Top);
    CreateElem({
        scroll("chat_list", {20, 80, 600, 680}),
        control<ChatComposer>("composer", {0, 774, 640, 70}),
        control<VoiceInput>("voice", {0, 774, 640, 70}),
    });
    lines.create(elem<Scroll>("chat_list"),
                 {{&FriendChatFrame::onClickHead, this}, {&FriendChatFrame::onClickHyperLink, this}});
    elem<ChatComposer>("composer").setEmotesAt({60, 430});
    elem<ChatComposer>("composer").onSend({&FriendChatFrame::onClickSendMessage, this});
    elem<VoiceInput>("voice").setRules({.listener = [this] { return partner.roleId; },
                                        .send = [this](int64_t, const VoiceRecord& record) { sendVoice(record); }});
    whileShown(MESSAGE_UPDATE, &FriendChatFrame::onMessageCome);
    whileShown(SYSTEM_IME_SHOW, &FriendChatFrame::onImeShow);
    whileShown(SYSTEM_IME_HIDE, &FriendChatFrame::onImeHide);
  }

  void refresh() override {
    elem("title").setTitle(partner.roleName);
    const FriendTalk* talk = FriendSystem::getInstance().getFriendMessage(partner.roleId);
    lines.show(talk ? talk->lines : std::vector<ChatLine>());
    FriendSystem::getInstance().setFriendMsgCountZero(partner.roleId);
  }

  void onHide() override {
    onImeHide();
    SlideWnd::onHide();
  }

  void onMessageCome(const MessageUpdate& message) {
    if (message.friendId != partner.roleId) return;
    lines.add(message.messageInfo, SHOWN);
    FriendSystem::getInstance().setFriendMsgCountZero(partner.roleId);
  }

  void onClickSendMessage(const std::string& typed) {
    if (typed.find_first_not_of(' ') == typed.npos) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
    if (typed.size() > LONGEST_LINE) return tip("CHAT_ERROR_TOO_LONG");
    const std::string text = WordFilter::getInstance().filtWord(typed);
    elem<ChatComposer>("composer").clear();
    Send<C2G_CHANNEL_SEND>({.channel = CHAT, .data = text, .name = partner.roleId});
    say(text);
  }

  void sendVoice(const VoiceRecord& record) {
    Send<C2G_CHANNEL_VOICE>({.channel = CHAT,
                             .name = partner.roleName,
                             .recordBuffer = record.recordBuffer,
                             .recordSize = int32_t(record.recordBuffer.size()),
                             .recordTime = record.recordTime});
    say(std::to_string(GameSound::prepareRecord(record.recordBuffer)), record.recordTime);
  }

  void say(const std::string& data, int seconds = 0) {
    FriendSystem::getInstance().addMessageInfo(partner, {.channel = CHAT,
                                                         .data = data,
                                                         .roleId = GetHeroProperty(HERO_ID),
                                                         .name = GetHeroProperty(HERO_NAME),
                                                         .VipLevel = VipSystem::GetVipLevel(),
                                                         .MsgType = seconds});
    lines.toEnd();
  }

  void onClickHead(const ChatLine& line) {
    if (line.roleId == GetHeroProperty(HERO_ID)) return tip("SEARCH_BUNENGZHAOZIJI");
    showPlayerInfoFrame(line.roleId);
  }
  void onClickHyperLink(const ChatLine&, const std::string& link) {
    openChatLink(link, {channelOption::ITEM, channelOption::PET, channelOption::VOICE});
  }

  void onImeShow(const KeyboardEvent& keyboard) { adjustImePos(keyboard.top); }
  void onImeHide() { mRootFrame->setPos(0, 0); }

  PersonRecord partner;
  ChatList lines;
};

REGISTER_WND(FriendChatFrame);

}  // namespace

void showFriendChatFrame(const PersonRecord& partner) { windowOf<FriendChatFrame>().setPartnerAndShow(partner); }
