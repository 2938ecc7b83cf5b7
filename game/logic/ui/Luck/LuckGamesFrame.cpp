// All games of luck: which are on, for how long, and which come next.

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

// Each row holds a LuckGame only. Its run, its state and its dot are asked of LuckGames and
// GuideSystem whenever a row is filled.
struct LuckGamesFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("MENU_LUCK");
    CreateElem({scroll("games", {20, 72, 600, 794})});
    games.create(elem<Scroll>("games"), {.row = {590, 84}, .gap = 4, .none = "LUCK_NONE"},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 590, 84}),
                     picture("image", "", {22, 10, 64, 64}).untouched(),
                     label("title", "ht_28_lc_stroke", {108, 8, 320, 38}).colour("gold"),
                     label("time", "ht_20_lc", {108, 46, 320, 30}).colour("navajowhite"),
                     button("play", "anNiu2_default", {440, 10, 136, 64}).says("LUCK_PLAY"),
                     picture("btnTips", "TanHao2", {552, 2, 33, 33}).untouched(),
                 },
                 {&LuckGamesFrame::fillRow, this});
    games.on("play", {&LuckGamesFrame::play, this});
    // The first event changes which games have a run, the second the dots on their buttons.
    refreshOn(PUSH_ACTIVITY_REFRESH, BTN_TIPS_UPDATE);
  }

  void refresh() override {
    std::vector<LuckGame> rows;
    // A game without a current or coming run gets no row. fillRow relies on this, as it follows
    // next() without a check.
    for (const LuckGame& game : luckGames())
      if (LuckGames::getInstance().next(game.key)) rows.push_back(game);
    // Games being played get 0 as their first key and so stand on top, by their order. The others
    // follow by start time, and order decides only between equal starts. With A played (order 5),
    // B from day 3 and C from day 2, the list reads A, C, B.
    std::ranges::sort(rows, {}, [](const LuckGame& game) {  // those to come in the order of their days
      return std::pair(LuckGames::getInstance().isPlayed(game.key) ? 0 : LuckGames::getInstance().next(game.key)->stime,
                       game.order);
    });
    games.show(std::move(rows));
  }
  void fillRow(ElemList& row, const LuckGame& game) {
    // find and isPlayed answer different questions: a run may still be found when its play is
    // over. The button then looks grey but takes touches, and the time line still tells the end of
    // play rather than a start.
    const bool isOn = LuckGames::getInstance().find(game.key);
    const LuckRun& run = *LuckGames::getInstance().next(game.key);
    row.get("image").setImage(game.image);
    row.get("title").setTitle(game.title);
    row.get("time").setTitle(isOn ? Localize_cns("ACTIVITY_FINISH_TIME", momentOf(LuckGames::playedUntil(run)))
                                  : Localize_cns("LUCK_FROM", dateOf(run.stime)));
    row.get("play").setEnabled(isOn);
    row.get("play").setGrey(!LuckGames::getInstance().isPlayed(game.key));  // a touch shows how it has ended
    // The dot goes by the name LUCK_DOTS followed by the game's key, so a new key brings a dot
    // name of its own.
    row.get("btnTips").setVisible(GuideSystem::getInstance().isBtnTips(LUCK_DOTS + game.key));
  }
  void play(const LuckGame& game) { openWindow(game.window); }

  RecordList<LuckGame> games;
};

REGISTER_WND(LuckGamesFrame);
const RegisterMenuButton LUCK({.menu = "SecondMenuFrame",
                               .name = "luck",
                               .titleKey = "MENU_LUCK",
                               .image = "luck_wheel",
                               .order = 6,
                               .window = "LuckGamesFrame",
                               .function = LUCK_FUNCTION,
                               .tips = "luck_"});

}  // namespace
