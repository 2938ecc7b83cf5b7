// Whom the hero talks with, the latest talk first.

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/DeleteFriendFrame.h"
#include "game/logic/ui/Friend/FriendChatFrame.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/ChatBubble.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

constexpr int NO_TALK = 3;

struct SocialContectWindow final : SocialWindowBase {
  using SocialWindowBase::SocialWindowBase;

  void onLoad() override {
    CreateElem({scroll("record_huihua", {0, 0, content().w(), content().h()})});
    talks.create(elem<Scroll>("record_huihua"), {.row = {600, 110}},
                 playerRow({
                     label("tag", "ht_18_rc", {400, 10, 184, 28}).colour("gold").untouched(),
                     richText("duiHuaKuang", {230, 62, 354, 34}).untouched(),
                     label("weidu", "ht_18_cc", {66, 4, 40, 26}).onPanel("weiDuXinXi").untouched(),
                 }),
                 {&SocialContectWindow::fillRow, this});
    talks.on("", {&SocialContectWindow::onChatBtnClick, this});
    talks.on("", {&SocialContectWindow::onDeleteChat, this}, LONG_PRESS);
    refreshOn(MESSAGE_LIST_UPDATE, FRIEND_LIST_UPDATE);
  }

  void refresh() override {
    GuideSystem::getInstance().clearBtnTips(FRIEND_MSG_TIPS);
    talks.show(FriendSystem::getInstance().getMessageInfoList());
    standIn(talks.records().empty(), NO_TALK);
  }

  void fillRow(ElemList& row, const FriendTalk& talk) {
    const bool isFriend = FriendSystem::getInstance().getFriendInfo(talk.partner.roleId);
    showPlayer(row, talk.partner, "");
    row.get("tag").setTitle(Localize_cns(isFriend ? "HAOYOU" : "MOSHENGREN"));
    row.get("weidu").setVisible(talk.unread);
    row.get("weidu").setTitle(talk.unread > 99 ? "99+" : std::to_string(talk.unread));
    auto& preview = row.get<RichDisplayer>("duiHuaKuang");
    preview.clear();
    if (!talk.lines.empty()) preview.add(wordsOf(talk.lines.back(), {.defalut_font = "ht_18_lc"}));
  }

  void onChatBtnClick(const FriendTalk& talk) { showFriendChatFrame(talk.partner); }
  void onDeleteChat(const FriendTalk& talk) { showDeleteFriendFrame(DELETE_TALK, talk.partner.roleId); }

  RecordList<FriendTalk> talks;
};

const SocialPage TALKS("haoyou/HUI_HUA", &SocialPage::make<SocialContectWindow>);

}  // namespace
