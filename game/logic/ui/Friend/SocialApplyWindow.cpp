// Who asks to be the hero's friend, which groups would have him, and two players whom he might ask himself.

#include <algorithm>

#include "game/logic/friend/ChatGroups.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int NOBODY_ASKS = 5;
constexpr size_t RECOMMENDED = 2;
constexpr float PANEL = 306;

struct Apply {
  PersonRecord player;
  int groupId = 0;  // into which he invites the hero
  std::string group;
};

struct SocialApplyWindow final : FriendPage {
  using FriendPage::FriendPage;

  void onLoad() override {
    const float foot = content().h() - PANEL;
    CreateElem({
        scroll("record_shenqing", {0, 0, content().w(), foot}),
        label("recommend_title", "ht_24_cc_stroke", {0, foot, content().w(), 40}).says("FRIEND_TUIJIAN"),
        scroll("recommend_window", {0, foot + 46, content().w(), PANEL - 46}),
    });
    applies.create(elem<Scroll>("record_shenqing"), {.row = {600, 110}},
                   playerRow({
                       button("agree", "anNiu2_default", {350, 42, 116, 60}).says("BUTTON_AGREE", "ht_20_cc_stroke"),
                       button("refuse", "anNiu7_default", {474, 42, 116, 60}).says("BUTTON_REFUSE", "ht_20_cc_stroke"),
                   }),
                   {[this](ElemList& row, const Apply& apply) {
                      fillRow(row, apply.player);
                      if (!apply.groupId) return;
                      row.get("name").setTitle(Localize_cns("APPLY_GROUP_NAME", apply.group));
                      row.get("third").setTitle(Localize_cns("APPLY_INVITE_NAME", apply.player.roleName));
                    },
                    this});
    applies.on("agree", {[](const Apply& apply) { answer(apply, true); }, this});
    applies.on("refuse", {[](const Apply& apply) { answer(apply, false); }, this});
    applies.on("", {[](const Apply&) { GameSound::playEffect("effect_btnClick"); }, this}, MOUSE_DOWN);
    applies.on("", {[](const Apply& apply) {
                      if (!apply.groupId) UI_OpenPlayerInfoFrameByInfo(apply.player.roleId);
                    },
                    this});
    recommended.create(
        elem<Scroll>("recommend_window"), {.row = {600, 110}},
        playerRow({button("add", "anNiu2_default", {440, 24, 150, 62}).says("ADD_FRIEND", "ht_20_cc_stroke")}),
        {&SocialApplyWindow::fillRow, this});
    recommended.on("add", {&SocialApplyWindow::onClickAddFriendBtn, this});
    recommended.on("", {[](const PersonRecord& player) { UI_OpenPlayerInfoFrameByInfo(player.roleId); }, this});
    refreshOn(STRANGER_LIST_UPDATE, RECOMMEND_FRIEND, CHAT_GROUP_LIST);
  }

  void onShow() override {
    if (std::exchange(firstOpen, false)) Send<C2G_FRIEND_RECOMMEND_FRIENDS>();
  }

  void refresh() override {
    GuideSystem::getInstance().clearBtnTips(FRIEND_APPLY_TIPS);
    std::vector<Apply> all;
    for (const PersonRecord& player : FriendSystem::getInstance().getStrangerInfoList()) all.push_back({player});
    for (const ChatGroup& group : ChatGroups::getInstance().GetInviteList())
      if (!group.members.empty()) all.push_back({group.members.front(), group.id, group.name});
    applies.show(std::move(all));
    std::vector<PersonRecord> players = FriendSystem::getInstance().getRecommendFriendList();
    players.resize(std::min(players.size(), RECOMMENDED));
    elem("recommend_title").setVisible(!players.empty());
    recommended.show(std::move(players));
    hub.standIn(applies.records().empty(), NOBODY_ASKS);
  }

  void fillRow(ElemList& row, const PersonRecord& player) {
    showPlayer(row, player, Localize_cns("YUAN_FEN_ZHI", player.friendShip));
  }

  static void answer(const Apply& apply, bool agrees) {
    apply.groupId ? Send<C2G_CHAT_GROUP_AGREE_JOIN>({apply.groupId, agrees})
                  : Send<C2G_APPLY_FRIEND_ADD_AGREE>({apply.player.roleId, agrees});
  }

  void onClickAddFriendBtn(const PersonRecord& player) {
    FriendSystem::getInstance().removeRecommendFriendByID(player.roleId);
    Send<C2G_DELETE_RECOMMEND_FRIEND>({player.roleId});
    FriendSystem::addFriend(player.roleId);
  }

  bool firstOpen = true;
  RecordList<Apply> applies;
  RecordList<PersonRecord> recommended;
};

const RegisterPage<SocialApplyWindow> APPLIES(
    {.name = "haoyou_windowcheckBox4", .titleKey = "SHENQING", .order = 4, .tips = FRIEND_APPLY_TIPS});

}  // namespace
