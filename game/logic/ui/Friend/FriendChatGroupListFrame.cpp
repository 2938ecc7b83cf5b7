/*
 * Lists the members of one chat group and offers muting, inviting and leaving.
 * listFriendChatGroup() only sets the group; the caller then shows the window. Each
 * CHAT_GROUP_LIST event refreshes title, box and rows from ChatGroups, and the window hides itself
 * once the group is not found. The buttons send requests or open another window, and do not change
 * the group's data themselves.
 */
#include "game/logic/ui/Friend/FriendChatGroupListFrame.h"

#include "game/logic/friend/ChatGroups.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/CreateChatGroupFrame.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Who is in a group; here the hero invites others, mutes it, or leaves.
struct FriendChatGroupListFrame final : SlideWnd {
  // Does not refresh or show anything, so it has to be called before the window is shown.
  void setGroupId(int id) { groupId = id; }
  bool hasSubject() const override { return group(); }

  void onLoad() override {
    buildScreen("GROUP_CHAT_MEMBER", {.layer = Layer::Top, .size = {640, 920}});
    CreateElem({
        scroll("chatgroup_list", {20, 76, 600, 662}),
        checkBox("messageOnOff", "gouxuan_tab", {24, 752, 50, 50}),
        label("messageOfftips", "ht_20_lc", {86, 756, 400, 42}).says("CHAT_GROUP_MESSAGE"),
        button("exitbtn", "anNiu7_default", {20, 820, 220, 78}, &FriendChatGroupListFrame::onQuit)
            .says("CHAT_GROUP_EXIT"),
        button("invitebtn", "anNiu2_default", {260, 820, 220, 78}, &FriendChatGroupListFrame::onInvite)
            .says("CHAT_GROUP_INVITE"),
    });
    elem("messageOnOff").on(CHECK_CHANGE, {&FriendChatGroupListFrame::onMute, this});
    members.create(elem<Scroll>("chatgroup_list"), {.row = {600, 110}},
                   playerRow({label("friend_juntuan", "ht_18_rc", {360, 40, 220, 28}).fits().untouched()}),
                   {&FriendChatGroupListFrame::fillRow, this});
    // The group's id goes along with the player's, unlike when his window is opened from a talk.
    members.on(
        "", {[this](const PersonRecord& player) { UI_OpenPlayerInfoFrameByInfo(player.roleId, {}, groupId); }, this});
    refreshOn(CHAT_GROUP_LIST);
  }

  void closeWnd() override { slideBack(); }

  void askServer() override { Send<C2G_SELECT_NO_TROUBLE_SETTING>(); }

  void refresh() override {
    // The group can be gone by the time a list update comes, and everything below reads it, so
    // this check has to stay first.
    if (!group()) return hideWnd();
    elem("title").setTitle(Localize_cns("CHATGROUP_TEAM", int(group()->members.size()), GROUP_MEMBERS));
    // The box means that messages are wanted, which is the reverse of the stored flag: a muted
    // group shows an empty box.
    elem<CheckBox>("messageOnOff").setChecked(!group()->muted);
    members.show(group()->members);
  }

  void fillRow(ElemList& row, const PersonRecord& player) {
    showPlayer(row, player, Localize_cns("YUAN_FEN_ZHI", friendshipTitle(player.friendShip)));
    row.get("friend_juntuan").setTitle(legionTitle(player));
  }

  // Turns the box back into the muted flag: ticking it sends false, clearing it sends true. This
  // must stay the reverse of what refresh() does, or the box would flip after each update.
  void onMute() { Send<C2G_NO_TROUBLE_SETTING>({!elem<CheckBox>("messageOnOff").isChecked(), groupId}); }
  void onInvite() { showCreateChatGroupFrame(groupId); }
  // Only asks; quit() runs when the hero agrees.
  void onQuit() { ask(Localize_cns("CHATGROUP_QUIT_ASK"), {&FriendChatGroupListFrame::quit, this}); }
  void quit() {
    Send<C2G_CHAT_GROUP_QUIT>({groupId});
    // The talk window of this group may lie beneath. It is hidden at once, without waiting for the
    // list update that would make it close itself.
    WngMrg::getInstance().hideWindow("FriendChatGroupFrame");
    hideWnd();
  }

  // Null once the hero's groups no longer include this id, which is how the window notices that it
  // has lost its subject.
  const ChatGroup* group() const { return ChatGroups::getInstance().find(groupId); }

  int groupId = 0;
  RecordList<PersonRecord> members;
};

REGISTER_WND(FriendChatGroupListFrame);

}  // namespace

void listFriendChatGroup(int groupId) { windowOf<FriendChatGroupListFrame>().setGroupId(groupId); }
