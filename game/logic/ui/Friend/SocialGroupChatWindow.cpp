// The groups that the hero talks in, and a button to make one.

#include "game/logic/friend/ChatGroups.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/Friend/FriendChatGroupFrame.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/chat/ChatBubble.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int NO_GROUP = 6;

struct SocialGroupChatWindow final : FriendPage {
  using FriendPage::FriendPage;

  void onLoad() override {
    const float foot = content().h() - 84;
    CreateElem({
        scroll("record_chatgroup", {0, 0, content().w(), foot}),
        button("chatgroup", "anNiu2_default", {170, foot + 6, 260, 76}, &SocialGroupChatWindow::onCreateChatGroup)
            .says("FRIEND_CREATE_CHATGROUP"),
    });
    groups.create(elem<Scroll>("record_chatgroup"), {.row = {600, 110}},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
                      picture("group_head", "hyxt_taoLunZu01", {18, 16, 78, 78}).untouched(),
                      label("weidu", "ht_18_cc", {70, 6, 40, 26}).onPanel("weiDuXinXi").untouched(),
                      label("group_name", "ht_24_lc_stroke", {120, 10, 300, 36}).untouched(),
                      label("tag", "ht_18_rc", {400, 10, 120, 28}).says("FRIEND_CHAT_TYPE").colour("gold").untouched(),
                      richText("duiHuaKuang", {120, 58, 460, 34}).untouched(),
                      picture("Notrouble", "hyxt_pingBi", {530, 12, 44, 44}).untouched(),
                  },
                  {&SocialGroupChatWindow::fillRow, this});
    groups.on("", {[](const ChatGroup& group) { showFriendGroipChatFrame(group.id); }, this});
    groups.on("", {[](const ChatGroup&) { GameSound::playEffect("effect_btnClick"); }, this}, MOUSE_DOWN);
    refreshOn(CHAT_GROUP_LIST, CHAT_GROUP_CHAT);
  }

  void onShow() override { Send<C2G_CHAT_GROUP_LIST>(); }

  void refresh() override {
    GuideSystem::getInstance().clearBtnTips(FRIEND_GROUP_TIPS);
    groups.show(ChatGroups::getInstance().all());
    hub.standIn(groups.records().empty(), NO_GROUP);
  }

  void fillRow(ElemList& row, const ChatGroup& group) {
    row.get("weidu").setVisible(group.unread);
    row.get("weidu").setTitle(group.unread > 99 ? "99+" : std::to_string(group.unread));
    row.get("group_name").setTitle(group.name);
    row.get("Notrouble").setVisible(group.muted);
    auto& preview = row.get<RichDisplayer>("duiHuaKuang");
    preview.clear();
    if (!group.lines.empty()) preview.add(wordsOf(group.lines.back(), {.defalut_font = "ht_18_lc"}));
  }

  void onCreateChatGroup() {
    if (!GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_CHATGROUP))
      return tip("FRIEND_CREATE_TIPS", functionOf(GuideFuncDefine::FIELD_FUNC_CHATGROUP)->level);
    ask(Localize_cns("GROUP_CHAT_TXT1"), {[] { Send<C2G_CHAT_GROUP_CREATE>(); }, this});
  }

  RecordList<ChatGroup> groups;
};

const RegisterPage<SocialGroupChatWindow> GROUPS(
    {.name = "TAO_LUN_ZU", .titleKey = "TAO_LUN_ZU", .order = 2, .tips = FRIEND_GROUP_TIPS});

}  // namespace
