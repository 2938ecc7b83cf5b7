/*
 * Leads into the two stages of the war across servers, the elimination rounds and the finals, and
 * shows how long until each begins. The server's ready data drives it: refresh works out the
 * condition of both stages and stores it in them, then a timer redraws their texts each second
 * from what was stored. A door is checked again when it is clicked, before the server is asked
 * where to go. Leaving or entering plays a folding animation, and the window is hidden when that
 * ends.
 */
#include "game/logic/activity/ActivityState.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/LegionWar/ChampionFlag.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "rules/Legion.h"

namespace {

// The way into the war across servers. It closes into the button that led here.
struct GlobalLegionFrame final : WarWnd<BaseWnd> {
  void onLoad() override {
    buildScreen("GLOBAL_JUNTUAN_TITLE", {.look = "Wnd/template05"});
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        button("btn_guanjun", "kuaFuJunTuan_juesai", {20, 120, 600, 250}, &GlobalLegionFrame::onFinals)
            .says("LEGION_WARFARE_CONTENT4", "ht_40_cc_stroke"),
        button("btn_taotai", "kuaFuJunTuan_taotai", {20, 472, 600, 220}, &GlobalLegionFrame::onRounds)
            .says("LEGION_WARFARE_CONTENT5", "ht_40_cc_stroke"),
        panel("strip1", "zhiTiao", {70, 376, 500, 80}),
        panel("strip2", "zhiTiao", {70, 698, 500, 80}),
        richText("rd1", {10, 4, 480, 72}).in("strip1"),
        richText("rd2", {10, 4, 480, 72}).in("strip2"),
        button("btn_jincheng", "anNiu7_default", {30, 850, 220, 72}, &GlobalLegionFrame::onClickProBtn),
        picture("rounds_icon", "VS", {14, 21, 44, 30}).in("btn_jincheng").untouched(),
        label("rounds_title", "ht_20_cc_stroke", {56, 0, 154, 72})
            .in("btn_jincheng")
            .says("GLOBAL_JUNTUAN_JINCHENG")
            .untouched(),
        // Nothing else leads to the list of points.
        button("points", "anNiu7_default", {270, 850, 220, 72}, &GlobalLegionFrame::onPoints)
            .says("LEGION_WARFARE_CONTENT65"),
    });
    // Gives both strips their size and a first text before any ready data has come. With no
    // beginning known yet, the countdown stands at zero.
    for (const Stage* stage : {&finals, &rounds}) {
      elem<RichDisplayer>(stage->text).setCentred(true, true);
      tell(*stage);
    }
    refreshOn(LEGION_WARFARE_READY_INFO);
  }
  void onShow() override {
    // Each visit may bring up the flag window once more, so the mark is cleared whenever this
    // window is shown.
    flagShown = false;
    WarWnd::onShow();
  }
  void askServer() override { Send<C2G_FACTIONWARSERVER_QUERY_STAGEEX>(); }
  bool showWaiting() override { return true; }
  // The timer and the folding animation both call back into this window, so both are ended before
  // the base class hides it.
  void onHide() override {
    clock.stop();
    closing.reset();
    WarWnd::onHide();
  }

  void refresh() override {
    const auto& ready = war().ready;
    if (!ready) return;
    for (Stage* stage : {&finals, &rounds}) {
      stage->begins.reset();
      const int status = ready->state.status;
      const bool isOn = isHeld(stage->champion);
      // A stage that is held is in one of two conditions: a round is being fought, or the legions
      // may gather for it. One that is not held is in neither.
      stage->runs = isOn && isWarRound(status);
      stage->opens = isOn && !stage->runs;
      // A stage that is held counts down to the next change of state. The other is reckoned from
      // the start of the first round: the rounds with 0 seconds added, the finals with 86400, one
      // day later.
      const int64_t begins = isOn ? ready->state.next : byTheClock(ready->start, stage->after) + opLegionWar::wait;
      // The status belongs to the whole war, so a running round leaves both stages without a
      // countdown. A beginning that has passed is not stored either, and the strip then stays
      // hidden unless the stage runs.
      if (!isWarRound(status) && begins > GetServerTime()) stage->begins = begins;
      elem(stage->door).setGrey(!isOn || !ready->joins);  // whoever is out hears from the server why
      if (stage->begins) askAfter(*stage->begins);
    }
    // Started only here, after both stages have been worked out, so that no tick draws conditions
    // from before the data.
    clock.start(1000, &GlobalLegionFrame::tick, this, true);
    // The order matters: the mark is set only when the data asks for a flag, so an earlier answer
    // without one does not use up this visit's chance.
    if (ready->flag && !std::exchange(flagShown, true)) showChampionFlag(true);
  }

  // The other stage says nothing while one runs, and neither does one that is over.
  void tick() {
    for (const Stage* stage : {&finals, &rounds}) {
      elem(stage->strip).setVisible(stage->runs || stage->begins);
      tell(*stage);
    }
  }

  // The activity window comes first, so that fold() can find its button on the screen and close
  // into it.
  void closeWnd() override {
    showActivityFrame("LegionWarfareWindow");
    fold();
  }
  // Shrinks the window into the button of the activity window if that is shown, and otherwise into
  // itself. Hiding is left to the handler at the end of the animation.
  void fold() {
    const Control* door = Engine::current().gui.root().find("ActivityFrame/legionWarfareWnd/global_mode");
    closing = make<FrameExplodeAction>(*mRootFrame, door && door->isShown() ? *door : *mRootFrame,
                                       Handler<>(&GlobalLegionFrame::hideWnd, this));
    closing->hideAction();
  }

  void onFinals() { enter(true, "GLOBAL_JUNTUAN_FEIJUESAI"); }
  void onRounds() { enter(false, "GLOBAL_JUNTUAN_FEITAOTAI"); }
  // A stage is held when the status belongs to a round and that round is of the same kind. Missing
  // ready data counts as status 0. refresh() and enter() share this test.
  bool isHeld(bool champion) const {
    const int status = war().ready ? war().ready->state.status : 0;
    return roundOf(status) && isChampionStage(status) == champion;
  }
  // Tests only whether the stage is held, not whether the hero's legion takes part. A grey door
  // can therefore still send the request.
  void enter(bool champion, const char* refusal) {
    if (!isHeld(champion)) return tip(refusal);
    Send<C2G_FACTIONWARSERVER_SERVERINFO>();
    fold();
  }
  void onClickProBtn() { open("GlobalLegionProFrame"); }
  void onPoints() { open("GlobalPointListFrame"); }

  // One door with its strip and text. The names and the offset are fixed at construction;
  // refresh() writes the conditions, and tick() and tell() only read them.
  struct Stage {
    const char *door, *strip, *text;
    bool champion;
    int64_t after;                     // seconds from the first round on
    bool runs = false, opens = false;  // opens: the legions can go there before it begins
    std::optional<int64_t> begins = {};
  };
  void tell(const Stage& stage) {
    constexpr float ONE_LINE = 48, TWO_LINES = 80, RIM = 4;
    // The second line says that the legions can go in already, so it needs both an open stage and
    // a known beginning. The text keeps a rim of 4 above and below: 80 leaves 72, and 48 leaves
    // 40.
    const float high = stage.opens && stage.begins ? TWO_LINES : ONE_LINE;
    elem(stage.strip).setSize(elem(stage.strip).w(), high);
    elem(stage.text).setSize(elem(stage.text).w(), high - 2 * RIM);
    // Falls below zero when the time passes before new data comes, or when no beginning is known.
    // It is cut to 0 below, so the countdown stops there.
    const int64_t left = stage.begins.value_or(0) - GetServerTime();
    std::string text = "#GANTANHAO#stroke_24_lime ";
    if (stage.runs)
      text += Localize_cns("WARFARE_BISAIJINXINGZHONG");
    else
      text += Localize_cns("GLOBAL_KAISHIDAOJISHI") + " " + waitText(std::max<int64_t>(left, 0)) +
              (stage.opens ? "#br#cyan_24" + Localize_cns("KE_JIN_CHANG") : "");
    AddRdContent(elem<RichDisplayer>(stage.text), text);
  }

  Stage finals{"btn_guanjun", "strip1", "rd1", true, 86400}, rounds{"btn_taotai", "strip2", "rd2", false, 0};
  TimerOwner clock;
  Own<FrameExplodeAction> closing;
  bool flagShown = false;  // the champion is asked once each time that he comes here
};

REGISTER_WND(GlobalLegionFrame);
const NoticeJump FROM_A_NOTICE(GLOBAL_LEGION_WAR, legionFunction, [] { openWindow("GlobalLegionFrame"); });

}  // namespace
