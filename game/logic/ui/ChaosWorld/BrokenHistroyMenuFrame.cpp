// What the hero may open in the world of chaos, in a bar that unfolds from the right edge, and the way out.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/ItemBeiBaoFrame.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/WhyNot.h"

namespace {

// The frame is as wide as the screen, 640. Folded at x 550 it leaves 90 in sight, enough for the
// button that lies from 6 to 82; both buttons share that place, and showButtons lets one of them
// be seen.
constexpr Point FOLDED{550, 755}, OPEN{0, 755};
constexpr int SLIDE_MS = 200;

struct BrokenHistroyMenuFrame final : ChaosHud {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 108, FOLDED.x, FOLDED.y);
    mRootFrame->setLayer(Layer::Bottom);
    CreateElem({
        panel("bar", "HDtanChuXinXiDi", {40, 2, 600, 100}),
        button("open_btn", "HDtanChu", {6, 14, 76, 76}, &BrokenHistroyMenuFrame::onOpemMenu),
        button("pack_btn", "HDshouHui", {6, 14, 76, 76}, &BrokenHistroyMenuFrame::onPackMenu),
        button("lineup_btn", "anNiu4_default", {94, 20, 128, 64}, &BrokenHistroyMenuFrame::onChangeEmbattle)
            .says("BUTTON_TITIL_ZHENXING"),
        button("pets_btn", "anNiu4_default", {228, 20, 128, 64}, &BrokenHistroyMenuFrame::onOpenpartner).says("BUXIA"),
        button("Beibao_btn", "anNiu4_default", {362, 20, 128, 64}, &BrokenHistroyMenuFrame::onOpenBeibao)
            .says("SECOND_MENU_PACKET"),
        button("exchange_btn", "anNiu7_default", {496, 20, 128, 64}, &BrokenHistroyMenuFrame::onOpenExchange)
            .says("DEBRIS_EXCHANGE_TITLE"),
    });
    open = make<MoveAction>(*mRootFrame, SLIDE_MS, Way{FOLDED, OPEN});
    fold = make<MoveAction>(*mRootFrame, SLIDE_MS, Way{OPEN, FOLDED});
    refreshOn(ROBBER_AUTO_FIRE, TEAM_INFO_UPDATE);
  }
  // Both moves work on mRootFrame, so they are dropped when the window unloads, and onLoad makes
  // them anew.
  void onUnLoad() override {
    open.reset();
    fold.reset();
  }
  // A slide may have been stopped halfway by onHide, so place and buttons are both set back to
  // folded before the window shows.
  void onShow() override {
    mRootFrame->setPos(FOLDED.x, FOLDED.y);
    showButtons(false);
    ChaosHud::onShow();
  }
  void onHide() override {
    open->stop();
    fold->stop();
    ChaosHud::onHide();
  }

  void refresh() override { elem("lineup_btn").setGrey(refusal()); }
  // One answer serves both the grey button and the click: a text key while somebody else leads the
  // hero, otherwise nullptr for no objection.
  static WhyNot refusal() { return chaos().isLed() ? "HUNDUNSHIJIE23" : nullptr; }

  // Which button is visible is the only record of whether the menu is open, and isChaosMenuOpen
  // reads it. The event therefore comes after both changes.
  void showButtons(bool isOpen) {
    elem("open_btn").setVisible(!isOpen);
    elem("pack_btn").setVisible(isOpen);
    FireEvent(CHAOS_DRAWER_UPDATE);
  }
  // The opposite slide is stopped first, or two moves would pull at the same frame when the player
  // taps quickly.
  void onOpemMenu() {
    showButtons(true);
    fold->stop();
    open->run();
    for (const char* covered : {"StateFrame", "BrokeyHistroyBossRefreshTimeFrame"})
      WngMrg::getInstance().hideWindow(covered);
  }
  // The buttons must change before the covered windows are shown again:
  // BrokeyHistroyBossRefreshTimeFrame has no subject as long as isChaosMenuOpen says true.
  void onPackMenu() {
    showButtons(false);
    open->stop();
    fold->run();
    for (const char* covered : {"StateFrame", "BrokeyHistroyBossRefreshTimeFrame"})
      WngMrg::getInstance().showWindow(covered);
  }

  // The hero does not walk about alone: the lineup opens until a pet stands in it.
  void onChangeEmbattle() {
    if (const WhyNot why = refusal()) return why.tell();
    if (TeamSystem::getInstance().isCaptain())
      return showTeamMemberFrame(TeamStep{ConfigTeamStatus::ACTIVITY_2, BattleQueueType::Campaign});
    // This method is also the callback, so the refusal and the captain's case are checked again
    // when it is called, as the team may have changed meanwhile.
    showEmbattleWithPet(BattleQueueType::Campaign, *this, {}, {&BrokenHistroyMenuFrame::onChangeEmbattle, this});
  }

  void onOpenpartner() { openWindow("SubordinateInfoFrame"); }
  void onOpenBeibao() { showItemBeiBaoFrame(2); }
  void onOpenExchange() { openWindow("TimeBoxEquipLottoFrame"); }

  Own<MoveAction> open, fold;
};

REGISTER_WND(BrokenHistroyMenuFrame);

// The way out of the world of chaos. The button slides down by 63, from y 150 to 213, while a
// notice is shown, and back when it hides. The key back and a visit that was paid for lead through
// a question, otherwise the button leaves at once; both ways end in leave.
struct LeaveButtonFrame final : ChaosHud {
  static constexpr Point AT{503, 150}, BELOW_NOTICE{503, 213};
  void onLoad() override {
    buildHud({button("return_btn", "anNiu6_default", {AT.x, AT.y, 107, 88}, &LeaveButtonFrame::onCloseFrame)});
    down = make<MoveAction>(elem("return_btn"), SLIDE_MS, Way{AT, BELOW_NOTICE});
    up = make<MoveAction>(elem("return_btn"), SLIDE_MS, Way{BELOW_NOTICE, AT});
    whileShown(NOTICE_FRAME_SHOW, &LeaveButtonFrame::onNoticeShow);
    whileShown(NOTICE_FRAME_HIDE, &LeaveButtonFrame::onNoticeHide);
    mRootFrame->on(GuiEvent::Back, {&LeaveButtonFrame::onBack, this});
  }
  void onUnLoad() override {
    down.reset();
    up.reset();
  }
  void onShow() override {
    ChaosHud::onShow();
    elem("return_btn").setPos(AT.x, AT.y);  // only the next notice moves it
  }
  void onHide() override {
    down->stop();
    up->stop();
    ChaosHud::onHide();
  }
  // As in the menu, the other move stops first, since both set the position of the same button.
  void onNoticeShow() {
    up->stop();
    down->run();
  }
  void onNoticeHide() {
    down->stop();
    up->run();
  }
  // Whoever closes his windows with the key back presses it once too often.
  void onBack() { ask(Localize_cns("CHAOS_LEAVE"), {&LeaveButtonFrame::leave, this}); }
  // The gatekeeper may be near, and then a visit that was paid for ends at once.
  void onCloseFrame() {
    const RobberChoice room = chaos().getCurRoom();
    // A key count of 0 means that the room cost nothing, so leave runs without a question.
    robberKey(room.area, room.kind).count ? onBack() : leave();
  }
  void leave() { chaos().FindLeaveNpc(); }

  Own<MoveAction> down, up;
};

REGISTER_WND(LeaveButtonFrame);

}  // namespace

// Looked up by path, so it can be asked at any time: where the menu or its button is not found,
// the menu counts as closed.
bool isChaosMenuOpen() {
  const Control* fold = Engine::current().gui.root().find("BrokenHistroyMenuFrame/pack_btn");
  return fold && fold->isShown();
}
