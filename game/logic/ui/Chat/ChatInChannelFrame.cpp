#include "game/logic/ui/Chat/ChatInChannelFrame.h"

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChannelVoice.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ChatComposer.h"
#include "game/logic/ui/kit/ChatList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/VoiceInput.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct ChannelTab {
  channelType channel;
  const char* titleKey;
};
constexpr ChannelTab totalChannelConfig[] = {
    {SYSTEM, "XITONG"},    {WORLD, "SHIJIE"}, {TEAM, "DUIWU"}, {FACTION, "JUNTUAN"}, {UNION, "UNION_LEGION_TITLE"},
    {SERVER, "KUAFU_CHAT"}};

// What the players say, channel by channel, and where the hero answers.
struct ChatInChannelFrame final : SlideWnd {
  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 910, 0, 50, "mianBanDi");
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    CreateElem({
        tab("tab", &ChatInChannelFrame::onClickTab),
        scroll("chat_area", {20, 92, 600, 610}),
        control<ChatComposer>("composer", {0, 712, 640, 70}),
        control<VoiceInput>("voice", {0, 712, 640, 70}),
        button("return", "liaoTianFanHui", {528, 800, 100, 84}, &ChatInChannelFrame::slideOut),
    });
    float x = 10;
    for (const auto& [channel, titleKey] : totalChannelConfig) {
      const std::string id = std::to_string(channel);
      CreateElem({checkBox("channel" + id, "beibaotab", {x, 10, 101, 72}).says(titleKey),
                  label("unread" + id, "ht_20_cc", {x + 75, 4, 26, 26}).onPanel("weiDuXinXi").untouched()});
      elem<Tab>("tab").addItem(elem<CheckBox>("channel" + id));
      x += 103;
    }
    lines.create(elem<Scroll>("chat_area"),
                 {{&ChatInChannelFrame::onClickSearch, this}, {&ChatInChannelFrame::onClickHyperLink, this}});
    elem<VoiceInput>("voice").setRules({.listener = [this] { return channel; }, .send = sendChannelVoice});
    elem<ChatComposer>("composer").onSend({&ChatInChannelFrame::onClickSendMessage, this});
    whileShown(CHAT_RECV_CHANNEL_MSG, &ChatInChannelFrame::onReceiveMessage);
  }

  void refresh() override {
    for (int i = 0; i < int(std::size(totalChannelConfig)); ++i)
      if (totalChannelConfig[i].channel == channel) elem<Tab>("tab").select(i);
    for (const char* input : {"composer", "voice"}) elem(input).setVisible(channel != SYSTEM);
    elem<VoiceInput>("voice").setRefusal(channel == SERVER ? Localize_cns("NOT_SNED_VOICE") : "");
    lines.show(ChannelMrg::getInstance().messages(channel));
    refreshUnread();
  }

  void refreshUnread() {
    ChannelMrg::getInstance().setRead(channel);
    for (const auto& [each, titleKey] : totalChannelConfig) {
      const int unread = ChannelMrg::getInstance().unread(each);
      Control& badge = elem("unread" + std::to_string(each));
      badge.setVisible(unread);
      badge.setTitle(unread > 99 ? "99+" : std::to_string(unread));
    }
  }

  void onClickTab(const GuiArgs& args) {
    channel = totalChannelConfig[args.index].channel;
    refresh();
  }

  void onReceiveMessage(const ChatRecvChannelMsgEvent& args) {
    if (args.packet.channel == channel) lines.add(args.packet, ChannelMrg::KEPT);
    refreshUnread();
  }

  void onClickSendMessage(const std::string& text) {
    Send<C2G_CHANNEL_SEND>({.channel = channel, .data = text});
    elem<ChatComposer>("composer").clear();
    lines.toEnd();
  }

  void onClickSearch(const ChatLine& line) {}
  void onClickHyperLink(const ChatLine& line, const std::string& link) {
    openChatLink(link, {channelOption::ITEM, channelOption::PET, channelOption::LegionPK, channelOption::VOICE});
  }

  int channel = WORLD;
  ChatList lines;
};

REGISTER_WND(ChatInChannelFrame, {.stopsHero = true});

}  // namespace

void showChatInChannelFrame() { windowOf<ChatInChannelFrame>().showWnd(); }
