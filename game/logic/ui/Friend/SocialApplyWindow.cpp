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
constexpr float TITLE = 46, ROW = 110, GAP = 6;

// One row of the list, for either kind of request. A groupId of 0 marks a request for friendship;
// any other value marks an invitation, and player is then the first member of that group.
struct Apply {
  PersonRecord player;
  int groupId = 0;  // into which this player invites the hero
  std::string group;
};

// Shows two lists on one page: requests above, suggested players at the foot. The foot is laid out
// first and the requests take the height that remains.
struct SocialApplyWindow final : FriendPage {
  using FriendPage::FriendPage;

  void onLoad() override {
    CreateElem({
        scroll("record_shenqing", {0, 0, content().w(), content().h()}),
        panel("recommend_window", "tips_xinXiDi", {0, 0, content().w(), 0}),
        label("recommend_title", "ht_24_cc_stroke", {0, 0, content().w(), 40})
            .in("recommend_window")
            .says("FRIEND_TUIJIAN"),
        scroll("recommended", {0, TITLE, content().w(), 0}).in("recommend_window"),
    });
    applies.create(elem<Scroll>("record_shenqing"), {.row = {600, ROW}},
                   playerRow({
                       button("agree", "anNiu2_default", {350, 42, 116, 60}).says("BUTTON_AGREE"),
                       button("refuse", "anNiu7_default", {474, 42, 116, 60}).says("BUTTON_REFUSE"),
                   }),
                   {[this](ElemList& row, const Apply& apply) {
                      fillRow(row, apply.player, apply.groupId ? "lv: " : "Lv ");
                      // A full friend list greys the consent to a friendship, but not to a group,
                      // which takes no place in it.
                      row.get("agree").setGrey(!apply.groupId && FriendSystem::getInstance().isFull());
                      if (!apply.groupId) return;
                      row.get("friend_name").setTitle(Localize_cns("APPLY_GROUP_NAME", apply.group));
                      // From x 116 a width of 226 ends at 342, short of the agree button at 350;
                      // the usual 290 would run beneath it.
                      row.get("yuanFenChenhao").setSize(226, 28);  // the buttons stand beside it
                      row.get("yuanFenChenhao").setTitle(Localize_cns("APPLY_INVITE_NAME", apply.player.roleName));
                    },
                    this});
    applies.on("agree", {[](const Apply& apply) { answer(apply, true); }, this});
    applies.on("refuse", {[](const Apply& apply) { answer(apply, false); }, this});
    applies.on("", {[](const Apply&) { GameSound::playEffect("effect_btnClick"); }, this}, MOUSE_DOWN);
    // Only a request for friendship opens the player's details; a touch on an invitation does
    // nothing more than sound.
    applies.on("", {[](const Apply& apply) {
                      if (!apply.groupId) UI_OpenPlayerInfoFrameByInfo(apply.player.roleId);
                    },
                    this});
    recommended.create(elem<Scroll>("recommended"), {.row = {600, ROW}, .gap = GAP},
                       playerRow({
                           area("player", {14, 12, 86, 86}),  // the head
                           button("add", "anNiu2_default", {440, 24, 150, 62}).says("ADD_FRIEND"),
                       }),
                       {[this](ElemList& row, const PersonRecord& player) {
                          fillRow(row, player, "LV ");
                          row.get("add").setGrey(FriendSystem::getInstance().isFull());
                        },
                        this});
    recommended.on("add", {&SocialApplyWindow::onClickAddFriendBtn, this});
    recommended.on("player", {[](const PersonRecord& player) { UI_OpenPlayerInfoFrameByInfo(player.roleId); }, this});
    refreshOn(STRANGER_LIST_UPDATE, CHAT_GROUP_LIST, FRIEND_LIST_UPDATE);
    // Has its own handler instead of a full refresh, as new suggestions do not change who asks.
    whileShown(RECOMMEND_FRIEND, &SocialApplyWindow::onRecommended);
  }

  void onShow() override {
    // The exchange lets the request through on the first showing only; later showings use the list
    // that FriendSystem holds.
    if (std::exchange(firstOpen, false)) Send<C2G_FRIEND_RECOMMEND_FRIENDS>();
  }

  // Seeing the page counts as having read it, so the hint and the mark for new invitations are
  // cleared here. Requests for friendship come first in the list, invitations after them.
  void refresh() override {
    GuideSystem::getInstance().clearBtnTips(FRIEND_APPLY_TIPS);
    ChatGroups::getInstance().setInvitationsSeen();
    std::vector<Apply> all;
    for (const PersonRecord& player : FriendSystem::getInstance().getStrangerInfoList()) all.push_back({player});
    // A group without members is passed over, since front() needs at least one and the row has
    // nobody to name as the one who invites.
    for (const ChatGroup& group : ChatGroups::getInstance().GetInviteList())
      if (!group.members.empty()) all.push_back({group.members.front(), group.id, group.name});
    // Must come before the list of requests is shown, because it sets the height of that list.
    showRecommended();
    applies.show(std::move(all));  // in the room that is left
    hub.standIn(applies.records().empty(), NOBODY_ASKS);
  }

  void onRecommended() {
    showRecommended();
    // The foot may have grown or shrunk and resized the list above, so its rows are laid out
    // again.
    applies.refresh();
  }

  // Players whom the hero could ask stand at the foot, which is as high as they need it.
  void showRecommended() {
    std::vector<PersonRecord> players = FriendSystem::getInstance().getRecommendFriendList();
    players.resize(std::min(players.size(), RECOMMENDED));
    // Two players need 2 * (110 + 6) = 232 for their rows and 46 for the title, 278 in all.
    // Without players the panel is 0 high and the requests get the whole page.
    const float rows = float(players.size()) * (ROW + GAP), panel = players.empty() ? 0 : TITLE + rows;
    elem("recommend_window").setPos(0, content().h() - panel);
    elem("recommend_window").setSize(content().w(), panel);
    elem("recommend_window").setVisible(!players.empty());
    elem("recommended").setSize(content().w(), rows);
    elem("record_shenqing").setSize(content().w(), content().h() - panel);
    recommended.show(std::move(players));
  }

  void fillRow(ElemList& row, const PersonRecord& player, const char* beforeLevel) {
    showPlayer(row, player, Localize_cns("YUAN_FEN_ZHI", player.friendShip));
    // Replaces the level text that showPlayer has just set, so that each kind of row keeps its own
    // prefix; without a level the line stays blank.
    if (player.level > 0) row.get("friend_level").setTitle(beforeLevel + std::to_string(player.level));
  }

  // Static and working on the record alone, so the row is not taken away here: the list changes
  // when an event brings a refresh.
  static void answer(const Apply& apply, bool agrees) {
    apply.groupId ? Send<C2G_CHAT_GROUP_AGREE_JOIN>({apply.groupId, agrees})
                  : Send<C2G_APPLY_FRIEND_ADD_AGREE>({apply.player.roleId, agrees});
  }

  void onClickAddFriendBtn(const PersonRecord& player) {
    // Two messages belong to one press: this one concerns the suggestion, the next call the
    // friendship itself.
    Send<C2G_DELETE_RECOMMEND_FRIEND>({player.roleId});
    FriendSystem::getInstance().addFriend(player.roleId);
  }

  bool firstOpen = true;
  RecordList<Apply> applies;
  RecordList<PersonRecord> recommended;
};

const RegisterPage<SocialApplyWindow> APPLIES(
    {.name = "haoyou_windowcheckBox4", .titleKey = "SHENQING", .order = 4, .tips = FRIEND_APPLY_TIPS});

}  // namespace
