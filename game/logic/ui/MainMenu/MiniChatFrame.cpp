#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr auto CHAT = "ChatInChannelFrame";

// The newest word of the channels, above the bar.
struct MiniChatFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 520, 44, 8, 800, "zhiTiao");
    mRootFrame->setLayer(Layer::Bottom);
    CreateElem({
        button("chat_btn", "shu_chat", {6, 2, 40, 40}, &MiniChatFrame::onChat),
        richText("last", {54, 9, 450, 28}),
    });
    whileShown(CHAT_CHANNEL_MSG, &MiniChatFrame::onMessage);
  }
  void onChat() {
    if (!WndsMap::find(CHAT)) return MsgSystem::AddTagTips(Localize_cns("FEATURE_NOT_OPEN", Localize_cns("MENU_CHAT")));
    WngMrg::getInstance().showWindow(CHAT);
  }
  void onMessage(const ChannelMsg& message) {
    AddRdContent(
        elem<RichDisplayer>("last"), message.text,
        {.defalut_font = "ht_18_lc", .no_change_font = true, .no_break_line = true, .link_parser = noticeLink});
    elem<RichDisplayer>("last").showLastRow();
  }
};

REGISTER_WND(MiniChatFrame, {.autoshow = true});
const WndRelation WITH_THE_STRIP("MiniChatFrame", {.Relation = {"ChatTraceFrame"}}, {.Relation = {"ChatTraceFrame"}});

}  // namespace
