// The way into the palace of riddles.

#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/PuzzlePalace.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Calendar/EntryPane.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// The page from which the player enters the palace. EntryPane builds the common parts; this adds
// the best record and the opening hours, and works out whether the way in is open or how long it
// stays shut.
struct PuzzlePalaceWindow final : EntryPane {
  using EntryPane::EntryPane;

  void onLoad() override {
    build({"miHuoGongDian",
           "BUTTON_ENTER",
           "PUZZLE_PALACE_CONTENT1",
           "dream",
           "puzzlePalaceRule",
           "PUZZLEPALACE",
           "PUZZLE_PALACE_CONTENT",
           {5, 160},
           false});
    // These controls are made by build, so they can be moved only after it.
    elem("state").setPos(60, 12);
    elem("Prize_btn").setPos(65, 694);  // beside the way in
    elem("rules_title").setPos(50, 746);
    CreateElem({
        panel("record", "heiDi", {110, 276, 380, 116}),
        control<UIPetIconBox>("record_head", {16, 14, 88, 88}).in("record").untouched(),
        label("record_name", "ht_22_lc_stroke", {122, 20, 246, 36}).fits().in("record").colour("gold"),
        label("record_floor", "ht_20_lc", {122, 60, 246, 34}).in("record").colour("oldlace"),
        platedLabel("hint", "ht_22_cc_stroke", {60, 66, 480, 36}),
    });
    elem("hint").setTitle(Localize_cns("PUZZLE_PALACE_CONTENT9", hoursText("PUZZLEPALACE")));
    // The first draw of the panel is its background, and only that is mirrored, not the words on
    // it.
    elem("record").draws().front()->mirrored = true;
    // The record may arrive when the page is already open, and is then drawn without a full
    // refresh.
    whileShown(PUZZLE_PALACE_RECORD, &PuzzlePalaceWindow::showRecord);
  }
  void onOpenExpalin() override { showRules("puzzlePalaceRule", {{hoursText("PUZZLEPALACE"), PALACE_ENTRY_MINUTES}}); }
  void askServer() override { PuzzlePalace::requestStart(); }
  void refresh() override { showRecord(); }

  void showTime(const CalendarRow& calendar, const std::tm& now) override {
    constexpr int MINUTE = 60, WEEK = 7 * 86400;
    const int since = calendar.since(now);  // who comes too late waits for the next one
    // The way in is open from the very second of the start until just before PALACE_ENTRY_MINUTES
    // have passed.
    if (since >= 0 && since < PALACE_ENTRY_MINUTES * MINUTE) return showState(Localize_cns("FINAL_BOSS_TIPS10"), true);
    // Before the start, the wait runs until this one. After the entry time it runs until the same
    // hour a week later: two hours after the start, 604800 - 7200 = 597600 seconds are left.
    const int64_t time = GetServerTime(), next = byTheClock(time, since < 0 ? calendar.until(now) : WEEK - since);
    showState(Localize_cns("PUZZLE_PALACE_CONTENT22", clockOf(next - time)),
              activityCall(calendar.index).waits);  // whoever was inside may return
  }

  void showRecord() {
    const auto* record = GetActivity<PuzzlePalace>().getBestRecord();
    // Without a record the panel appears only once isTold() holds, and then with texts that stand
    // in for the name and the floor.
    elem("record").setVisible(record || isTold());
    auto& head = elem<UIPetIconBox>("record_head");
    if (!record) {
      // The head may still show an earlier record, so it is emptied before the plain frame is set.
      head.emptyIcon();
      head.setImage("kuang_1");
    } else {
      head.setPersonIcon(record->body);
    }
    elem("record_name").setTitle(record ? record->name : Localize_cns("PUZZLE_PALACE_CONTENT2"));
    elem("record_floor")
        .setTitle(record ? Localize_cns("PUZZLE_PALACE_CONTENT4") + std::to_string(record->floor)
                         : Localize_cns("PUZZLE_PALACE_CONTENT3"));
  }

  void onEnter() override { PuzzlePalace::sendMsgToStart(); }
};

// The page is offered only while the palace is not running for the player; once it is,
// PuzzlePalaceMainFrame has its subject and takes over.
const RegisterPage<PuzzlePalaceWindow> PALACE({.name = "PuzzlePalaceWindow",
                                               .titleKey = "PUZZLE_PALACE_TITLE",
                                               .isOffered = [](BaseWnd&) { return !PuzzlePalace::isStart(); }});
// A notice about the palace door leads to this page.
const NoticeJump FROM_A_NOTICE(PALACE_DOOR, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { showActivityFrame("PuzzlePalaceWindow"); });

}  // namespace
