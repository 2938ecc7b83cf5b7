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
                     panel("own", "xiTongLiaoTianKuang", {240, 42, 346, 62}).untouched(),
                     panel("his", "haoYouXinXiKuang", {240, 42, 346, 62}).untouched(),
                     richText("duiHuaKuang", {252, 48, 324, 50}).untouched(),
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
    if (talks.records().empty()) parentWnd.playerHeroAction(NO_TALK);
  }

  // Of a friend more is known than when the talk began.
  static const PersonRecord& partnerOf(const FriendTalk& talk) {
    const PersonRecord* known = FriendSystem::getInstance().getFriendInfo(talk.partner.roleId);
    return known ? *known : talk.partner;
  }

  void fillRow(ElemList& row, const FriendTalk& talk) {
    const PersonRecord& partner = partnerOf(talk);
    showPlayer(row, partner, "");
    if (partner.roleName.empty()) row.get("name").setTitle(std::to_string(partner.roleId));
    row.get("tag").setTitle(Localize_cns(&partner == &talk.partner ? "MOSHENGREN" : "HAOYOU"));
    row.get("weidu").setVisible(talk.unread);
    row.get("weidu").setTitle(talk.unread > 99 ? "99+" : std::to_string(talk.unread));
    auto& preview = row.get<RichDisplayer>("duiHuaKuang");
    preview.setCentred(false, true);
    preview.clear();
    const bool said = !talk.lines.empty(), own = said && talk.lines.back().roleId == GetHeroProperty(HERO_ID);
    row.get("own").setVisible(own);
    row.get("his").setVisible(said && !own);
    if (said) preview.add(previewOf(talk.lines.back(), own));
  }

  static std::vector<RichRun> previewOf(const ChatLine& line, bool own) {
    if (line.MsgType) return XmlConverter::parseText(own ? "#VOICE_ICON_RIGHT" : "#VOICE_ICON_LEFT");
    return wordsOf(line, {.defalut_font = "ht_18_lc", .default_color = "black"});
  }

  void onChatBtnClick(const FriendTalk& talk) { showFriendChatFrame(partnerOf(talk)); }
  void onDeleteChat(const FriendTalk& talk) { showDeleteFriendFrame(DELETE_TALK, talk.partner.roleId); }

  RecordList<FriendTalk> talks;
};

const SocialPage TALKS("haoyou/HUI_HUA", &SocialPage::make<SocialContectWindow>);

}  // namespace
