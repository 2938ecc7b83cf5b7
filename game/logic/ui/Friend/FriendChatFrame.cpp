/*
 * Shows the private talk between the hero and one partner. setPartnerAndShow() sets the partner,
 * refresh() lists the stored lines, and onMessageCome() adds those that arrive while the window is
 * shown. What the hero sends goes to the server and is also stored through say(). Names and heads
 * are brought up to date from FriendSystem just before lines are shown, and the unread count is
 * set to zero whenever the partner's lines have been shown.
 */
#include "game/logic/ui/Friend/FriendChatFrame.h"

#include <algorithm>

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Friend/TalkWnd.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Voice.h"
#include "launch/framework/Log.h"

namespace {

constexpr size_t SHOWN = 1000;

struct FriendChatFrame final : TalkWnd {
  void setPartnerAndShow(const PersonRecord& player) {
    finishLeaving();
    turnTo(player.roleId);
    // The whole record is copied, so the window still has a name and an id for a partner who is in
    // neither the friend list nor the talks.
    partner = player;
    showAnew();
  }
  bool hasSubject() const override { return partner.roleId; }

  void onLoad() override {
    buildTalk();
    whileShown(MESSAGE_UPDATE, &FriendChatFrame::onMessageCome);
    whileShown(SYSTEM_RECORD_START, &FriendChatFrame::onStartRecord);
    whileShown(MESSAGE_LIST_UPDATE, &FriendChatFrame::showPartner);
    whileShown(FRIEND_LIST_UPDATE, &FriendChatFrame::showPartner);
    whileShown(BLACK_INFO_LIST, &FriendChatFrame::showPartner);
  }

  // The partner may have got another name, and somebody else the old one: a voice would reach that one.
  void showPartner() {
    const FriendSystem& friends = FriendSystem::getInstance();
    const FriendTalk* talk = friends.getFriendMessage(partner.roleId);
    // The talk's own record of the partner goes before the friend list. If neither knows him, the
    // record given at opening stays.
    const PersonRecord* known = talk ? &talk->partner : friends.getFriendInfo(partner.roleId);
    if (known) partner = *known;
    elem("title").setTitle(partner.roleName);
    // A partner on the black list cannot be written to, so the send button is greyed.
    // BLACK_INFO_LIST leads here too, which keeps the button right while the window is open.
    elem("composer").child("btn_send")->setGrey(friends.checkPlayerInBlack(partner.roleId));
  }

  void refresh() override {
    showPartner();
    const FriendTalk* talk = FriendSystem::getInstance().getFriendMessage(partner.roleId);
    // A copy, so that showAsNow() alters only what is displayed and leaves the stored talk as it
    // was.
    std::vector<ChatLine> said = talk ? talk->lines : std::vector<ChatLine>();
    std::ranges::for_each(said, &FriendChatFrame::showAsNow);
    lines.show(std::move(said));
    FriendSystem::getInstance().setFriendMsgCountZero(partner.roleId);
  }

  void onMessageCome(const MessageUpdate& message) {
    // Lines from others are left alone, and so is their unread count. A window that is already
    // leaving must not mark a line as read either, as the player may not have seen it.
    if (message.friendId != partner.roleId || isLeaving()) return;
    ChatLine line = message.messageInfo;
    showAsNow(line);
    lines.add(line, SHOWN);
    lines.toEnd();
    FriendSystem::getInstance().setFriendMsgCountZero(partner.roleId);
  }

  // The speaker's name and head may have changed since he said it.
  static void showAsNow(ChatLine& line) {
    const FriendSystem& friends = FriendSystem::getInstance();
    const FriendTalk* talk = friends.getFriendMessage(line.roleId);
    const PersonRecord* known = friends.getFriendInfo(line.roleId);
    // The friend list goes first here; the talk's partner stands in for a speaker who is no
    // friend. A speaker found in neither keeps the name and head that the line came with.
    if (!known && talk) known = &talk->partner;
    if (!known) return;
    line.name = known->roleName;
    line.body = known->body;
  }

  static void onStartRecord() { Log::Debug("FriendChatFrame.onStartRecord"); }

  int64_t listener() const override { return partner.roleId; }

  void sendText(const std::string& text) override {
    // A text is addressed by the partner's id, a voice by his name. That is why only sendVoice()
    // has to make sure that there is a name, and why showPartner() keeps it current.
    Send<C2G_CHANNEL_SEND>({.channel = CHAT, .data = text, .name = partner.roleId});
    say(text);
  }

  void sendVoice(const VoiceRecord& record) override {
    if (partner.roleName.empty())  // nobody else would hear it
      return Log::Error("onStopVoiceRecord Error  self.friendName is nil ");
    Send<C2G_CHANNEL_VOICE>({.channel = CHAT,
                             .name = partner.roleName,
                             .recordBuffer = record.recordBuffer,
                             .recordSize = int32_t(record.recordBuffer.size()),
                             .recordTime = record.recordTime});
    // A voice is stored as the number that prepareRecord() returns for it, written as text,
    // together with its length.
    say(std::to_string(GameSound::prepareRecord(record.recordBuffer)), record.recordTime);
  }

  // Puts the hero's own line into the talk: the server does not send it back.
  void say(const std::string& data, int seconds = 0) {
    // MsgType carries the seconds here: 0 for a text, the length of the record for a voice.
    FriendSystem::getInstance().addMessageInfo(partner, {.channel = CHAT,
                                                         .data = data,
                                                         .roleId = GetHeroProperty(HERO_ID),
                                                         .name = GetHeroProperty(HERO_NAME),
                                                         .VipLevel = VipSystem::GetVipLevel(),
                                                         .MsgType = seconds});
    lines.toEnd();
  }

  void onClickHead(const ChatLine& line) override {
    // A click on the hero's own head gives only a tip; for everybody else the player window opens.
    if (line.roleId != GetHeroProperty(HERO_ID)) return UI_OpenPlayerInfoFrameByInfo(line.roleId);
    tip("SEARCH_BUNENGZHAOZIJI");
  }

  PersonRecord partner;
};

REGISTER_WND(FriendChatFrame);

}  // namespace

void showFriendChatFrame(const PersonRecord& partner) { windowOf<FriendChatFrame>().setPartnerAndShow(partner); }
