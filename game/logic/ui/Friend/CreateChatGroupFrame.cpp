/*
 * Lets the hero tick online friends and invite them into a chat group. The window opens through
 * createGroupSucceed(), either for a group just created, once a running fight is over, or for an
 * existing one by way of showCreateChatGroupFrame(). Each accepted tick changes groupChatList and
 * calls refresh(), which rebuilds heads, title and rows from the group, the friend list and the
 * ticks. Nothing goes to the server before onInvite().
 */
#include "game/logic/ui/Friend/CreateChatGroupFrame.h"

#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/friend/ChatGroups.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The hero's friends who are online and not in the group yet; their heads join those of its members as he ticks them.
struct CreateChatGroupFrame final : SlideWnd {
  // Registered in init() and not with whileShown(), because this event is what opens the window:
  // it has to be heard while the window is hidden.
  void init() override { RegisterEvent(CHAT_GROUP_CREATE, &CreateChatGroupFrame::onCreated, this); }
  void onCreated(const GroupChanged& group) {  // which may be in the middle of a battle
    // The handler keeps a copy of the id, since the event's group need not outlive this call and
    // the fight may last much longer.
    FightSystem::getInstance().addEndFightHandler({[this, id = group.groupId] { createGroupSucceed(id); }, this});
  }

  void createGroupSucceed(int id) {
    finishLeaving();
    // Set before showAnew(), because hasSubject() and refresh() find the group by this id.
    groupId = id;
    showAnew();
  }
  bool hasSubject() const override { return group(); }

  void onLoad() override {
    buildScreen("FRIEND_INVITE", {.layer = Layer::Top, .size = {640, 920}});
    CreateElem({
        label("taolunChengyuan", "ht_20_lc", {24, 70, 500, 30}).colour("gold"),
        control<UIPetIconBox>("group", {26, 107, 50, 50}).repeated(GROUP_MEMBERS, GROUP_MEMBERS, {60, 0}),
        scroll("record_haoYouList", {20, 172, 606, 632}),
        control<EmptyScene>("smallPlayerFrame", {0, 220, 640, 480}),
        button("surebtn", "anNiu2_default", {200, 820, 240, 78}, &CreateChatGroupFrame::onInvite).says("CREATE_SURE"),
    });
    friends.create(
        elem<Scroll>("record_haoYouList"), {.row = {600, 110}},
        playerRow({
            label("friend_juntuan", "ht_18_lc", {310, 42, 200, 28}).fits().untouched(),
            checkBox("chickboxBtn", "gouxuan_tab", {520, 28, 56, 55}),
        }),
        {[this](ElemList& row, const PersonRecord& player) {
           showPlayer(row, player, Localize_cns("YUAN_FEN_ZHI", friendshipTitle(player.friendShip)));
           row.get("friend_juntuan").setTitle(legionTitle(player));
           // findBy() gives a pointer to the ticked record or null, so its result serves as the
           // state of the box.
           row.get<CheckBox>("chickboxBtn").setChecked(findBy(groupChatList, &PersonRecord::roleId, player.roleId));
         },
         this});
    friends.on("chickboxBtn", {&CreateChatGroupFrame::onTick, this}, CHECK_CHANGE);
    whileShown(CHAT_GROUP_LIST, &CreateChatGroupFrame::onGroups);
  }

  void onHide() override {
    elem<EmptyScene>("smallPlayerFrame").leave();
    SlideWnd::onHide();
  }

  void forget() override { groupChatList.clear(); }

  void onGroups() {
    if (!group()) hideWnd();
  }

  void refresh() override {
    if (!group()) return hideWnd();
    const auto& members = group()->members;
    std::vector<PersonRecord> heads = members, others = FriendSystem::getInstance().getFriendInfoList();
    // Leaves only friends who can be invited. The two steps after it rely on this: the ticks are
    // checked against this list, not against the whole friend list.
    std::erase_if(others, [&](const PersonRecord& player) {
      return !player.isOnline || findBy(members, &PersonRecord::roleId, player.roleId);
    });
    std::erase_if(groupChatList, [&](const PersonRecord& ticked) {  // who is gone, or has come in another way
      return !findBy(others, &PersonRecord::roleId, ticked.roleId);
    });
    // Members may have joined since the ticks were made. With three friends ticked and two places
    // left, the one ticked last is dropped. The minimum also makes sure that resize() only
    // shortens the list.
    groupChatList.resize(std::min(groupChatList.size(), room()));
    heads.insert(heads.end(), groupChatList.begin(), groupChatList.end());
    elem("taolunChengyuan").setTitle(Localize_cns("CHATGROUP_TEAM", int(heads.size()), GROUP_MEMBERS));
    for (size_t i = 0; i < GROUP_MEMBERS; ++i) {
      auto& head = elem<UIPetIconBox>("group", i);
      head.setVisible(i < heads.size());
      if (head.isVisible()) showHead(head, heads[i]);
    }
    // Highest level first; friends of equal level keep the order of the friend list, so rows do
    // not jump about between refreshes.
    std::ranges::stable_sort(others, std::greater(), &PersonRecord::level);
    friends.show(std::move(others));
    auto& nobody = elem<EmptyScene>("smallPlayerFrame");
    // The list was moved away above, so whether anybody is left has to be asked of the rows.
    friends.records().empty() ? nobody.enter(Localize_cns("GROUP_INVITE_TIPS")) : nobody.leave();
  }

  void onTick(const PersonRecord& player) {
    const auto isHe = [&](const PersonRecord& ticked) { return ticked.roleId == player.roleId; };
    // Removing comes first and tells which way the tick goes: if one was erased, the friend was
    // ticked and is now free; if none was, he is to be added, provided there is room.
    if (!std::erase_if(groupChatList, isHe)) {
      if (groupChatList.size() >= room()) {
        friends.refresh();  // this friend's box stays empty
        return tip("GROUP_CHAT_TXT", int(room()));
      }
      groupChatList.push_back(player);
    }
    refresh();
  }

  void onInvite() {
    std::vector<int64_t> invited;
    for (const PersonRecord& player : groupChatList) invited.push_back(player.roleId);
    // Sent even if nobody is ticked; only the tip depends on there being somebody.
    Send<C2G_CHAT_GROUP_INVITE_JOIN>({groupId, invited});
    if (!invited.empty()) tip("CHATGROUP_ASKED", int(invited.size()));  // they come when they have answered
    hideWnd();
  }

  // Places left for ticks, not counting those already made. The minimum keeps the unsigned
  // subtraction from wrapping round: a group with more members than places gives 0, not a huge
  // number. The group must exist when this is called.
  size_t room() const { return GROUP_MEMBERS - std::min(group()->members.size(), size_t(GROUP_MEMBERS)); }
  // Looked up anew at each call and never stored, so a group that has gone shows up as null
  // instead of a dangling pointer.
  const ChatGroup* group() const { return ChatGroups::getInstance().find(groupId); }

  int groupId = 0;
  std::vector<PersonRecord> groupChatList;  // who is ticked
  RecordList<PersonRecord> friends;
};

REGISTER_WND(CreateChatGroupFrame, {.init = true});

}  // namespace

void showCreateChatGroupFrame(int groupId) { windowOf<CreateChatGroupFrame>().createGroupSucceed(groupId); }
