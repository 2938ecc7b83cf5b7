/*
 * Puts the palace together on one screen: the room with its doors, the chest, the clock, and pages
 * for buffs, nearby players and skills. A refresh draws everything from the activity's data and
 * starts up to two clocks, one for the time left and one for the wait before the hero may walk
 * again. Doors and buttons only send messages; what they change comes back with the next update.
 * Showing and hiding pass on to the pages, which are no windows of their own, and hiding also
 * stops both clocks and empties the room.
 */
#include "game/logic/activity/PuzzlePalace.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/PuzzlePalace/PalaceBuffBox.h"
#include "game/logic/ui/PuzzlePalace/PalaceRoom.h"
#include "game/logic/ui/PuzzlePalace/PalaceSkillBar.h"
#include "game/logic/ui/PuzzlePalace/PuzzlePalacePrizeFrame.h"
#include "game/logic/ui/kit/NearbyPlayers.h"
#include "game/logic/ui/kit/NeedsPet.h"

namespace {

constexpr float STRIPS = 45, BUTTONS = 175;
constexpr int WARNING_MS = 3000;

// The palace of riddles: the floor on which the hero stands, its doors, and what he can do there.
struct PuzzlePalaceMainFrame final : BaseWnd {
  bool hasSubject() const override { return palace().isStart(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setTouches(TOUCH_NONE);
    CreateElem({
        control<PalaceRoom>("room", {0, 0, 640, 960}),
        area("shade", {0, 0, 640, 960}).filled({0, 0, 0, 128}),
        label("shade_text", "ht_28_cc_stroke", {0, 0, 640, 960}).untouched(),
        panel("title", "zhiTiao", {10, STRIPS, 620, 46}).inFont("ht_24_cc_stroke").colour("gold").untouched(),
        label("clock", "ht_20_cc_stroke", {14, STRIPS, 170, 46}).untouched(),
        button("prize", "skill_chest", {24, BUTTONS, 76, 76}, &PuzzlePalaceMainFrame::onPrize),
        rowOf(ANIM_BOX, "prize_anim", {-8, -8, 92, 92}).in("prize").untouched(),
        label("prize_text", "ht_18_cc_stroke", {-16, 78, 108, 26}).in("prize").untouched(),
        button("leave", "anNiuFanHui_default", {552, BUTTONS, 76, 76}, &PuzzlePalaceMainFrame::onLeave),
        button("clear", "anNiu2_default", {170, 520, 300, 78}, &PuzzlePalaceMainFrame::onClear)
            .inFont("ht_20_cc_stroke"),
        button("lineup", "anNiu2_default", {516, 752, 120, 46}, &PuzzlePalaceMainFrame::onLineup)
            .says("BUTTON_TITIL_ZHENXING", "ht_18_cc_stroke"),
    });
    // While it is visible the shade keeps touches from the room, so nobody walks or opens a door.
    // The chest and the buttons are made after it and lie above it, so they can still be pressed.
    elem("shade").setTouches(TOUCH_ALL);
    elem<AnimBox>("prize_anim").play("guideFang");
    // The room calls this when the hero has reached the door, not when the door is touched.
    elem<PalaceRoom>("room").onDoor = {[](int door) { palace().sendMsgToOpenDoor(door); }, this};
    pages.push_back(make<PalaceBuffBox>(*mRootFrame, "buffs", Rect{8, 742, 260, 52}));
    pages.push_back(make<NearbyPlayers>(
        *mRootFrame, [] { return palace().people; }, NearbyPlayers::Places{{395, 310}, {520, 697}}));
    // The skill bar comes last: what it explains lies over all the others.
    pages.push_back(make<PalaceSkillBar>(*mRootFrame, "skills", Rect{0, 800, 640, 160}));
    for (const char* part : {"title", "clock", "prize", "leave"}) moveWithNotice(elem(part), 50);
    refreshOn(PUZZLE_PALACE_UPDATE);
    whileShown(PUZZLE_PALACE_PEOPLE, &PuzzlePalaceMainFrame::showPeople);
  }
  // The pages stand on the root frame, so they go when it is unloaded.
  void onUnLoad() override { pages.clear(); }

  void onShow() override {
    BaseWnd::onShow();
    for (const auto& page : pages) page->showWnd();
    MsgSystem::getPushMsgFrame().hideShowWnd();
    lieBehindTheBars();
  }
  void onHide() override {
    for (const auto& page : pages) page->hideWnd();
    clock.stop();
    moveClock.stop();
    // This also forgets the floor, so the next refresh puts the hero at the entrance again even
    // when the floor is the same.
    elem<PalaceRoom>("room").leave();
    // The notice frame hidden in onShow comes back only on the base scene; in another state it is
    // left as it is.
    if (StateManager::getInstance().GetCurrentStateType() == LIVE_BASE_STATE)
      MsgSystem::getPushMsgFrame().resetShowWnd();
    BaseWnd::onHide();
  }

  // The palace covers the map, and none of the bars that stay.
  void lieBehindTheBars() {
    for (const BaseWnd* wnd : WndList::getInstance().g_WndList) {
      // A hidden window gives no frame here and is passed over. Bringing the other bottom windows
      // to the front leaves this one behind them.
      Frame* frame = wnd->isVisible() ? wnd->getRootFrame() : nullptr;
      if (frame && wnd != this && frame->layer() == Layer::Bottom) frame->toFront();
    }
  }

  void refresh() override {
    const auto& data = palace().getActivityData();
    // This has to come before showPeople: on a new floor it removes all figures, and those just
    // drawn would be lost.
    elem<PalaceRoom>("room").enter(data.curFloor);
    elem<PalaceRoom>("room").shut(data.activityStage == PALACE_CLOSING || data.curFloor == PALACE_TOP);
    showPeople();
    // On floor 0 the title stays empty.
    elem("title").setTitle(data.curFloor ? Localize_cns("PUZZLE_PALACE_CONTENT7", data.curFloor) : "");
    showClock();
    // The clock is stopped first and started only when time is left, so a stage without an end
    // does not tick.
    clock.stop();
    if (palace().timeLeft() > 0) clock.start(1000, &PuzzlePalaceMainFrame::tick, this);
    moveClock.stop();
    showMoveCD();
    // While the players gather, the shade is up anyway and its text comes from showClock, so the
    // wait needs no clock.
    if (data.activityStage != PALACE_GATHERING && palace().isActivityAndMoveCD().blocked)
      moveClock.start(1000, &PuzzlePalaceMainFrame::showMoveCD, this);
    showPrize();
  }

  void showPeople() { elem<PalaceRoom>("room").show(palace().people); }

  // --- the time, and when nobody walks
  void showClock() {
    const int64_t left = palace().timeLeft();
    const int stage = palace().getActivityData().activityStage;
    const std::string wait = Localize_cns("PUZZLE_PALACE_CONTENT6");
    const std::string time = left > 0 ? minutesText(left) : "";
    // With time left, the time is shown; without it, a text for the closing stage or else the
    // waiting text.
    elem("clock").setTitle(left > 0 ? time : stage == PALACE_CLOSING ? Localize_cns("PUZZLE_PALACE_CONTENT29") : wait);
    // While the players gather, the same time also stands large on the shade. showMoveCD leaves
    // the text alone in this stage, so the two do not overwrite each other.
    if (stage == PALACE_GATHERING) shade(time + wait, "ht_28_cc_stroke");
  }

  void tick() {
    const int64_t left = palace().timeLeft();
    showClock();
    // The check follows showClock, so the last tick still replaces the time with the text for its
    // end.
    if (left <= 0) return clock.stop();
    if (palace().getActivityData().activityStage != PALACE_OPEN) return;
    for (const auto& [seconds, text] : {std::pair{300, "PUZZLE_PALACE_CONTENT24"}, {60, "PUZZLE_PALACE_CONTENT25"}}) {
      // A warning comes on a tick that sees exactly 300 or 60 seconds left; 299 gives none.
      if (left != seconds) continue;
      // Tips still on the screen make room for the warning.
      MsgSystem::HideScreenTips();
      MsgSystem::ShowScreenTips(Localize_cns(text), WARNING_MS);
    }
  }

  void showMoveCD() {
    const auto [blocked, left, diamonds] = palace().isActivityAndMoveCD();
    const auto& data = palace().getActivityData();
    const bool gathers = data.activityStage == PALACE_GATHERING;
    const bool leadsOn = data.activityStage == PALACE_OPEN && data.curFloor != PALACE_TOP;
    if (blocked && !gathers) {
      shade(Localize_cns("PUZZLE_PALACE_CONTENT18", left), "ht_24_cc_stroke");
      elem("clear").setTitle(Localize_cns("PUZZLE_PALACE_CONTENT19", diamonds));
    }
    // The wait can be bought off only while the palace is open and there is a floor above; on the
    // top floor the hero just waits.
    elem("clear").setVisible(blocked && leadsOn);
    // The shade serves both the wait and the gathering. When neither holds any more, the next tick
    // takes it away without waiting for an update.
    for (const char* part : {"shade", "shade_text"}) elem(part).setVisible(blocked || gathers);
  }
  void shade(const std::string& text, const char* font) {
    elem("shade_text").setFont(font);
    elem("shade_text").setTitle(text);
  }
  void onClear() { PuzzlePalace::sendMsgToClearEnterCD(); }

  // --- prizes
  void showPrize() {
    const auto& data = palace().getActivityData();
    // On the top floor no further prize lies ahead, so the chest stays only while one is waiting
    // to be taken.
    elem("prize").setVisible(data.havePrize || data.curFloor != PALACE_TOP);
    elem("prize_anim").setVisible(data.havePrize);
    elem("prize_text").setTitle(Localize_cns(data.havePrize ? "PUZZLE_PALACE_CONTENT20" : "PUZZLE_PALACE_CONTENT28"));
  }
  void onPrize() {
    // One button does both: it takes a waiting prize, or else shows what the next prize floor
    // gives.
    if (palace().getActivityData().havePrize) return PuzzlePalace::sendMsgToGetPrize();
    auto [floor, prizes] = palace().getNextPrizeInfo();
    showPuzzlePalacePrizeFrame(floor, std::move(prizes));
  }

  // --- the lineup, which holds a pet when the player is done with it
  void onLineup() { showEmbattleWithPet(BattleQueueType::Campaign, *this); }

  void onLeave() { PuzzlePalace::requestStop(); }

  static PuzzlePalace& palace() { return GetActivity<PuzzlePalace>(); }

  // There are two clocks because the wait to walk can end while the time of the stage runs on.
  TimerOwner clock, moveClock;
  std::vector<Own<BaseCtrlWnd>> pages;
};

REGISTER_WND(PuzzlePalaceMainFrame);

// The hall fills the screen: of the map's bars only the purse stays.
const WndRelation::Rule BARS{.Mutex = {"MainMenuFrame", "MainMenuTopHeadFrame", "SecondMenuButton", "MiniChatFrame",
                                       "TaskTraceFrame", "PetTaskTraceFrame"}};
const WndRelation WITHOUT_THE_BARS("PuzzlePalaceMainFrame", BARS, BARS);

}  // namespace
