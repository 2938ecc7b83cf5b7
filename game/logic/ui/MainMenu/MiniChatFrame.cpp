#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr auto CHAT = "ChatInChannelFrame";

// The newest word of the channels, above the bar.
class MiniChatFrame final : public BaseWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 520, 44, 8, 800, "zhiTiao");
    mRootFrame->setLayer(Layer::Bottom);
    CreateElem({
        {.index_type = BUTTON, .name = "chat_btn", .image = "shu_chat", .x = 6, .y = 2, .w = 40, .h = 40, .event_name = MOUSE_UP, .fun_index = &MiniChatFrame::onChat},
        {.index_type = RICH_DISPLAYER, .name = "last", .x = 54, .y = 9, .w = 450, .h = 28},
    });
    whileShown(CHAT_CHANNEL_MSG, &MiniChatFrame::refresh);
  }
  void onChat() {
    if (!WndsMap::find(CHAT)) return MsgSystem::AddTagTips(Localize_cns("FEATURE_NOT_OPEN", Localize_cns("MENU_CHAT")));
    WngMrg::getInstance().showWindow(CHAT);
  }
  void refresh(const ChannelMsg& message) {
    AddRdContent(elem<RichDisplayer>("last"), message.text, {.defalut_font = "ht_18_lc", .no_change_font = true, .no_break_line = true});
    elem<RichDisplayer>("last").showLastRow();
  }
};

REGISTER_WND(MiniChatFrame, {.path = "MainMenu/MiniChatFrame", .autoshow = true});

}  // namespace
