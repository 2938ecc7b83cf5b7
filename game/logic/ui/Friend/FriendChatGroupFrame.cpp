/*
 * Shows the talk of one chat group and sends the hero's texts and voices to it. setGroupAndShow()
 * chooses the group, refresh() lists its latest lines and onChat() adds new ones. The group is
 * looked up by id each time, so when it is no longer found after a list update, onGroups() hides
 * the window. Closing the window marks the group as read.
 */
#include "game/logic/ui/Friend/FriendChatGroupFrame.h"

#include "game/logic/friend/ChatGroups.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Friend/FriendChatGroupListFrame.h"
#include "game/logic/ui/Friend/TalkWnd.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Voice.h"

namespace {

constexpr size_t MAX_RECORD_NUM = 50;

// What a group says. Its window goes when the hero is in it no more.
struct FriendChatGroupFrame final : TalkWnd {
  void setGroupAndShow(int id) {
    finishLeaving();
    turnTo(id);
    // Has to be set before showAnew(), because hasSubject() looks the group up by it.
    groupId = id;
    showAnew();
  }
  bool hasSubject() const override { return group(); }

  void onLoad() override {
    buildTalk();
    CreateElem({button("btn_chatgroup_list", "anNiu7_default", {24, 866, 200, 74}, &FriendChatGroupFrame::onMembers)
                    .says("GROUP_CHAT_MEMBER")});
    whileShown(CHAT_GROUP_CHAT, &FriendChatGroupFrame::onChat);
    whileShown(CHAT_GROUP_LIST, &FriendChatGroupFrame::onGroups);
  }

  void askServer() override { Send<C2G_CHAT_GROUP_QUERY_MEMBERS>({groupId}); }

  void refresh() override {
    elem("title").setTitle(Localize_cns("GROUP_CHAT_QUNZHU_TITLE", group()->name));
    const auto& all = group()->lines;
    // Takes the last 50 lines: of 120 the first 70 are skipped, and of 30 none. Without the
    // minimum a short talk would be read from before its beginning. The group must exist here.
    lines.show(std::vector(all.end() - std::ptrdiff_t(std::min(all.size(), MAX_RECORD_NUM)), all.end()));
  }

  void onChat(const GroupLine& said) {
    // The event comes for any group, so lines of the others are passed over, as is everything once
    // the window is leaving.
    if (said.groupId != groupId || isLeaving()) return;
    lines.add(said.messageInfo, MAX_RECORD_NUM);
    lines.toEnd();
  }
  void onGroups() {
    if (!group()) hideWnd();
  }
  void closeWnd() override {
    // Read is set on closing, so lines that came while the window was open count as read too.
    ChatGroups::getInstance().setRead(groupId);
    TalkWnd::closeWnd();
  }

  int64_t listener() const override { return groupId; }

  void sendText(const std::string& text) override {
    // Nothing is put into the talk here, unlike in the private one: lines get into this window
    // only through refresh() and onChat().
    Send<C2G_CHANNEL_SEND>({.channel = GROUP, .data = text, .groupId = groupId});
    lines.toEnd();
  }
  void sendVoice(const VoiceRecord& record) override {
    GameSound::prepareRecord(record.recordBuffer);
    Send<C2G_CHANNEL_VOICE>({.channel = GROUP,
                             .name = GetHeroProperty(HERO_NAME),
                             .recordBuffer = record.recordBuffer,
                             .recordSize = int32_t(record.recordBuffer.size()),
                             .recordTime = record.recordTime,
                             .groupId = groupId});
  }

  void onClickHead(const ChatLine& line) override {
    // Lines of somebody who has left can still be in the talk. His head then brings a tip instead
    // of the player window.
    if (findBy(group()->members, &PersonRecord::roleId, line.roleId)) return UI_OpenPlayerInfoFrameByInfo(line.roleId);
    tip("GROUP_CHAT_NO_MENBER_TIPS");
  }
  void onMembers() {
    // The id goes first, because the list window finds its subject by it when it is shown.
    listFriendChatGroup(groupId);
    pushShowWnd("FriendChatGroupListFrame", true);
  }

  const ChatGroup* group() const { return ChatGroups::getInstance().find(groupId); }

  int groupId = 0;
};

REGISTER_WND(FriendChatGroupFrame);

}  // namespace

void showFriendGroipChatFrame(int groupId) { windowOf<FriendChatGroupFrame>().setGroupAndShow(groupId); }
