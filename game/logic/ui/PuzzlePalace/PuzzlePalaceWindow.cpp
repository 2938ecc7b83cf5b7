// The way into the palace of riddles.

#include "game/logic/activity/PuzzlePalace.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Calendar/EntryPane.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR, START = 21 * HOUR;  // on Sundays

struct PuzzlePalaceWindow final : EntryPane {
  using EntryPane::EntryPane;

  void onLoad() override {
    build({"miHuoGongDian", "BUTTON_ENTER", "PUZZLE_PALACE_CONTENT1", "dream", "puzzlePalaceRule"});
    CreateElem({
        panel("record", "heiDi", {110, 196, 380, 116}),
        control<UIPetIconBox>("record_head", {16, 14, 88, 88}).in("record").untouched(),
        label("record_name", "ht_22_lc_stroke", {122, 20, 246, 36}).in("record").colour("gold"),
        label("record_floor", "ht_20_lc", {122, 60, 246, 34}).in("record").colour("oldlace"),
        label("hint", "ht_22_cc_stroke", {100, 142, 400, 36}).says("PUZZLE_PALACE_CONTENT9"),
    });
    elem("record").draws().front()->mirrored = true;
    whileShown(PUZZLE_PALACE_RECORD, &PuzzlePalaceWindow::showRecord);
  }
  void onShow() override {
    countdown.start(1000, &PuzzlePalaceWindow::tick, this, true);
    PuzzlePalace::requestStart();
  }
  void onHide() override { countdown.stop(); }
  void refresh() override { showRecord(); }

  void tick() {
    const std::tm now = Engine::current().clock.local(GetServerTime());
    const int second = now.tm_hour * HOUR + now.tm_min * MINUTE + now.tm_sec;
    if (now.tm_wday == 0 && second >= START && second < START + PALACE_ENTRY_MINUTES * MINUTE)
      return showState(Localize_cns("FINAL_BOSS_TIPS10"), true);
    int left = (7 - now.tm_wday) % 7 * DAY + START - second;
    if (left <= 0) left += 7 * DAY;
    showState(Localize_cns("PUZZLE_PALACE_CONTENT22", clockText(left)), false);
  }

  void showRecord() {
    const auto* record = GetActivity<PuzzlePalace>().getBestRecord();
    auto& head = elem<UIPetIconBox>("record_head");
    if (!record) {
      head.emptyIcon();
      head.setImage("kuang_1");
    } else if (PetSystem::getInstance().config(record->body)) {
      head.setPetIcon(record->body);
    } else {
      head.setPetIcon(heroArt(record->body), PetIconType::PLAYER);
    }
    elem("record_name").setTitle(record ? record->name : Localize_cns("PUZZLE_PALACE_CONTENT2"));
    elem("record_floor")
        .setTitle(record ? Localize_cns("PUZZLE_PALACE_CONTENT4") + std::to_string(record->floor)
                         : Localize_cns("PUZZLE_PALACE_CONTENT3"));
  }

  void onEnter() override { PuzzlePalace::sendMsgToStart(); }

  TimerOwner countdown;
};

const RegisterPage<PuzzlePalaceWindow> PALACE({.name = "PuzzlePalaceWindow", .titleKey = "PUZZLE_PALACE_TITLE"});

}  // namespace
