#include "game/logic/ui/kit/UIChatViewer.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr auto CHAT = "ChatInChannelFrame";

void openChat() {
  if (!WndsMap::find(CHAT)) return MsgSystem::AddTagTips(Localize_cns("FEATURE_NOT_OPEN", Localize_cns("MENU_CHAT")));
  WngMrg::getInstance().showWindow(CHAT);
}

}  // namespace

UIChatViewer::UIChatViewer(std::string name) : Control(std::move(name)), last_(add<RichDisplayer>("last")) {
  addDraw(Draw::Kind::NineSlice, "zhiTiao");
  last_.setPos(54, 9);
  last_.setSize(450, 28);
  Button& chat = add<Button>("chat_btn");
  chat.setImage("shu_chat");
  chat.setPos(6, 2);
  chat.setSize(40, 40);
  chat.on(GuiEvent::MouseUp, {&openChat});
  show({.text = ChannelMrg::getInstance().newest()});
  RegisterEvent(CHAT_CHANNEL_MSG, &UIChatViewer::show, this);
}

void UIChatViewer::destory() {
  UnRegisterEvent(CHAT_CHANNEL_MSG, &UIChatViewer::show, this);
  Control::destory();
}

void UIChatViewer::show(const ChannelMsg& message) {
  AddRdContent(last_, message.text,
               {.defalut_font = "ht_18_lc", .no_change_font = true, .no_break_line = true, .link_parser = noticeLink});
  last_.showLastRow();
}
