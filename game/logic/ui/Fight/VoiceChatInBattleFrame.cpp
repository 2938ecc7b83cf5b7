/*
 * Keeps a talk button on the screen during a battle and takes it away for movies and at the
 * battle's end. The events registered in init open and close the window, and showInBattle decides
 * whether the moment is right. curChannelIndex is the one state: the caption and the receiver of
 * the voice both come from it.
 */
#include <array>

#include "game/logic/chat/ChannelVoice.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/chat/HoldToTalk.h"
#include "launch/define.h"

namespace {

constexpr std::array<std::pair<channelType, const char*>, 3> ChannelTitleList{
    {{WORLD, "SHIJIE"}, {TEAM, "DUIWU"}, {FACTION, "JUNTUAN"}}};

// The button at the edge of a battle: held, it sends what the player says; a short touch changes who hears it.
struct VoiceChatInBattleFrame final : BaseWnd {
  void init() override {
    // These events open the window, so they are registered in init and not with the controls in
    // onLoad.
    RegisterEvent(STATE_ACTIVE, &VoiceChatInBattleFrame::onCombatBegin, this);
    RegisterEvent(COMBAT_END, &VoiceChatInBattleFrame::hideWnd, this);
    RegisterEvent(MOVIE_BEGIN, &VoiceChatInBattleFrame::hideWnd, this);
    RegisterEvent(MOVIE_END, &VoiceChatInBattleFrame::showInBattle, this);
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 55, 54, 585, 150);
    CreateElem({
        control<HoldToTalk>("voice_input_btn", {0, 0, 55, 54})
            .onPicture("anNiu_luYin")
            .on(MOUSE_UP, &VoiceChatInBattleFrame::onClickChangeChannel),
        label("channel_content", "ht_20_cc_stroke_saddlebrown", {0, 24, 55, 30}).untouched(),
    });
    elem<HoldToTalk>("voice_input_btn")
        .setRules({.listener = [this] { return channel(); },
                   .send = sendChannelVoice,
                   .cancelAbove = 50,
                   .overlay = {0, 0, 640, 960},
                   .tips = Localize_cns("VOICE_TIPS_CONTENT")});
  }

  void refresh() override {
    // The hero may no longer be heard in the chosen channel; the first of the list then takes its
    // place.
    if (!isHeardIn(channel())) curChannelIndex = 0;
    elem("channel_content").setTitle(Localize_cns(ChannelTitleList[curChannelIndex].second));
  }

  void onClickChangeChannel() {
    const size_t before = curChannelIndex;
    // The search starts behind the present channel and may come round to it: if only the first is
    // heard, the index goes 1, 2, 0 and the tip differs. At least one channel must be heard for
    // the loop to end.
    do curChannelIndex = (curChannelIndex + 1) % ChannelTitleList.size();
    while (!isHeardIn(channel()));
    MsgSystem::AddTagTips(Localize_cns(curChannelIndex == before ? "VOICE_TIPS_CONTENT1" : "VOICE_TIPS_CONTENT3") +
                          Localize_cns("VOICE_TIPS_CONTENT2"));
    refresh();
  }

  void onCombatBegin(const StateEvent& args) {
    // Other states become active too, and they do not concern the button.
    if (args.stateType == COMBAT_BASE_STATE) showInBattle();
  }
  void showInBattle() {
    // A movie may also end outside a battle, so the battle is checked here and not taken for
    // granted.
    if (launcher().GAME_MODE != GAME_TOOL && FightSystem::getInstance().isFight() &&
        !MovieSystem::getInstance().isPlayingMovie())
      showWnd();
  }

  channelType channel() const { return ChannelTitleList[curChannelIndex].first; }
  size_t curChannelIndex = 0;
};

REGISTER_WND(VoiceChatInBattleFrame, {.init = true});

}  // namespace
