// Whom the hero talks with, the latest talk first.

#include "game/logic/bonds/MateSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/DeleteFriendFrame.h"
#include "game/logic/ui/Friend/FriendChatFrame.h"
#include "game/logic/ui/Friend/LastLine.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/framework/Log.h"

namespace {

constexpr int NO_TALK = 3;

// A row joins three sources: the common player row, the bubble of the last line, and the tag and
// unread count added here.
struct SocialContectWindow final : FriendPage {
  using FriendPage::FriendPage;

  void onLoad() override {
    CreateElem({scroll("record_huihua", {0, 0, content().w(), content().h()})});
    // The bubble's elements start the table and the page's own are appended; playerRow then puts
    // the whole after the head and the labels.
    ElemTable row = lastLine();
    row.push_back(label("tag", "ht_18_cc", {476, 8, 110, 30}).onPicture("biaoQian_haoYou").untouched());
    row.push_back(label("weidu", "ht_18_cc", {66, 4, 40, 26}).onPanel("weiDuXinXi").untouched());
    talks.create(elem<Scroll>("record_huihua"), {.row = {600, 110}}, playerRow(std::move(row)),
                 {&SocialContectWindow::fillRow, this});
    talks.on("", {[](const FriendTalk&) { GameSound::playEffect("effect_btnClick"); }, this}, MOUSE_DOWN);
    talks.on("", {&SocialContectWindow::onChatBtnClick, this});
    talks.on("", {&SocialContectWindow::onDeleteChat, this}, LONG_PRESS);
  }

  void refresh() override {
    GuideSystem::getInstance().clearBtnTips(FRIEND_MSG_TIPS);
    std::vector<FriendTalk> all = FriendSystem::getInstance().getMessageInfoList();
    // A talk without lines has nothing to preview, so it is logged and left out. The erasing works
    // on a copy and leaves FriendSystem's list alone.
    std::erase_if(all, [](const FriendTalk& talk) {
      if (talk.lines.empty()) Log::Error("SocialContectWindow.refresh: no line of %d", talk.partner.roleId);
      return talk.lines.empty();
    });
    talks.show(std::move(all));
    hub.standIn(talks.records().empty(), NO_TALK);
  }

  // Whom the hero talks with, as he is now: of a friend more is known than when the talk began.
  static const PersonRecord& partnerOf(const FriendTalk& talk) {
    const PersonRecord* known = FriendSystem::getInstance().getFriendInfo(talk.partner.roleId);
    return known ? *known : talk.partner;
  }

  void fillRow(ElemList& row, const FriendTalk& talk) {
    const PersonRecord& partner = partnerOf(talk);
    showPlayer(row, partner, "");
    // Draws the head a second time on purpose, as showPlayer leaves out the VIP badge.
    showHead(row.get<UIPetIconBox>("touxiang"), partner, true);
    row.get("").setTitle(partner.roleName);  // tells who it is, where the label says more
    // The level joins the name on one line and the level label is blanked, because the bubble from
    // y 36 down covers the place of the lower lines.
    row.get("friend_name")
        .setTitle(partner.roleName + "  " + (partner.level > 0 ? "Lv " + std::to_string(partner.level) : ""));
    row.get("friend_level").setTitle("");
    // Another address than the talk's own record means that the friend list knew him.
    const bool isFriend = &partner != &talk.partner;
    const bool isMate = partner.roleId == GetHeroProperty(HERO_MATE);
    // Being a friend is tested first, so the mate's title appears only for somebody who is in the
    // friend list too.
    row.get("tag").setTitle(Localize_cns(!isFriend ? "MOSHENGREN" : isMate ? "MATE_TITLE" : "HAOYOU"));
    row.get("tag").setImage(isFriend ? "biaoQian_haoYou" : "biaoQian_moShengRen");
    row.get("weidu").setVisible(talk.unread);
    // 99 is still written out, and 100 becomes "99+".
    row.get("weidu").setTitle(talk.unread > 99 ? "99+" : std::to_string(talk.unread));
    showLastLine(row, talk.lines);
  }

  // Opens the chat with the fresher record of partnerOf, while deleting needs only the id, which
  // is the same in both.
  void onChatBtnClick(const FriendTalk& talk) { showFriendChatFrame(partnerOf(talk)); }
  void onDeleteChat(const FriendTalk& talk) { showDeleteFriendFrame(DELETE_TALK, talk.partner.roleId); }

  RecordList<FriendTalk> talks;
};

const RegisterPage<SocialContectWindow> TALKS(
    {.name = "haoyou_windowcheckBox1", .titleKey = "HUI_HUA", .order = 1, .tips = FRIEND_MSG_TIPS});

}  // namespace
