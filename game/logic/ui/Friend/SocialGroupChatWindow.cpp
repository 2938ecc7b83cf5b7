// The groups that the hero talks in, and a button to make one.

#include "game/logic/friend/ChatGroups.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/Friend/FriendChatGroupFrame.h"
#include "game/logic/ui/Friend/LastLine.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The number of the mascot's tip for a hero without groups, used in refresh.
constexpr int NO_GROUP = 6;

struct SocialGroupChatWindow final : FriendPage {
  using FriendPage::FriendPage;

  void onLoad() override {
    // The 84 units below the list hold the button: 6 of gap, 76 of button and 2 to spare.
    const float foot = content().h() - 84;
    CreateElem({
        scroll("record_chatgroup", {0, 0, content().w(), foot}),
        button("chatgroup", "anNiu2_default", {170, foot + 6, 260, 76}, &SocialGroupChatWindow::onCreateChatGroup)
            .says("FRIEND_CREATE_CHATGROUP"),
    });
    ElemTable row{
        panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
        picture("group_head", "hyxt_taoLunZu01", {18, 16, 78, 78}).untouched(),
        label("weidu", "ht_18_cc", {70, 6, 40, 26}).onPanel("weiDuXinXi").untouched(),
        label("group_name", "ht_24_lc_stroke", {120, 4, 300, 36}).fits().untouched(),
        label("tag", "ht_18_cc", {444, 8, 96, 28}).onPicture("hyxt_taoLunZu02").says("FRIEND_CHAT_TYPE").untouched(),
        picture("Notrouble", "hyxt_pingBi", {552, 5, 34, 34}).untouched(),
    };
    // The parts of the last line join the row before it is moved into the list; showLastLine in
    // fillRow fills them and needs them there.
    for (Elem& part : lastLine()) row.push_back(std::move(part));
    groups.create(elem<Scroll>("record_chatgroup"), {.row = {600, 110}}, std::move(row),
                  {&SocialGroupChatWindow::fillRow, this});
    groups.on("", {[](const ChatGroup& group) { showFriendGroipChatFrame(group.id); }, this});
    groups.on("", {[](const ChatGroup&) { GameSound::playEffect("effect_btnClick"); }, this}, MOUSE_DOWN);
    refreshOn(CHAT_GROUP_LIST, CHAT_GROUP_CHAT);
    whileShown(MESSAGE_LIST_UPDATE, &SocialGroupChatWindow::askAnew);  // the hub shows its page anew
  }

  void askServer() override {
    Send<C2G_SELECT_NO_TROUBLE_SETTING>();
    Send<C2G_CHAT_GROUP_LIST>();
  }

  // Looked up at each showing, since the function may have opened meanwhile. Grey is only the
  // look: onCreateChatGroup checks again and names the level that is needed.
  void onShow() override { elem("chatgroup").setGrey(!mayCreate()); }

  // Lists also groups in which nobody has spoken yet: else nobody could begin.
  void refresh() override {
    // Filling the page counts as having seen the news, so the mark goes; it is the same key that
    // the page registers below as its tips.
    GuideSystem::getInstance().clearBtnTips(FRIEND_GROUP_TIPS);
    groups.show(ChatGroups::getInstance().all());
    // An empty list alone does not bring the mascot: isTold() must hold too, so that a list still
    // awaited is not taken for having no groups.
    hub.standIn(groups.records().empty() && isTold(), NO_GROUP);
  }
  // Refreshes the rows already held, without taking a new list from ChatGroups as refresh does.
  bool showWaiting() override {
    groups.refresh();
    return true;
  }

  void fillRow(ElemList& row, const ChatGroup& group) {
    // No unread lines hide the badge altogether. 99 is still written as "99", while 100 and above
    // become "99+" to fit its 40 units.
    row.get("weidu").setVisible(group.unread);
    row.get("weidu").setTitle(group.unread > 99 ? "99+" : std::to_string(group.unread));
    row.get("group_name").setTitle(Localize_cns("APPLY_GROUP_NAME", group.name));
    row.get("Notrouble").setVisible(group.muted);
    showLastLine(row, group.lines);
  }

  static bool mayCreate() { return GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_CHATGROUP); }
  // Nothing is sent until the hero agrees to the question; a hero who may not create groups yet
  // gets the tip with the level instead.
  void onCreateChatGroup() {
    if (!mayCreate()) return tip("FRIEND_CREATE_TIPS", functionOf(GuideFuncDefine::FIELD_FUNC_CHATGROUP).level);
    ask(Localize_cns("GROUP_CHAT_TXT1"), {[] { Send<C2G_CHAT_GROUP_CREATE>(); }, this});
  }

  RecordList<ChatGroup> groups;
};

// Order 2 puts it before the friends' page, which has 3.
const RegisterPage<SocialGroupChatWindow> GROUPS(
    {.name = "haoyou_windowcheckBox2", .titleKey = "TAO_LUN_ZU", .order = 2, .tips = FRIEND_GROUP_TIPS});

}  // namespace
