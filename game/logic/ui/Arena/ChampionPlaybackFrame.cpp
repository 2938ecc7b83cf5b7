/*
 * Shows one finished battle as two rows, the winner's above the loser's, with a button that
 * fetches the fight for another viewing. showChampionPlaybackFrame() hands over the record, which
 * is copied into battle before the window is shown; refresh(), the tap on a head and the replay
 * button all read that copy.
 */
#include "game/logic/ui/Arena/ChampionPlaybackFrame.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// The two of a past battle, whoever won above, and a button that plays it again.
struct ChampionPlaybackFrame final : BaseWnd {
  void setPlayerInfo(const ArenaRecord& record) {
    battle = record;
    showWnd();
  }
  // An id of 0 counts as no battle.
  bool hasSubject() const override { return battle.id; }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {620, 600}});
    CreateElem({
        panel("row", "wuPinhengTiao", {30, 70, 560, 118}).repeated(2, 1, {0, 176}),
        picture("mark", "", {14, 18, 80, 80}).in("row").untouched(),
        control<UIPetIconBox>("head", {110, 14, 88, 88}).in("row").on(MOUSE_UP, &ChampionPlaybackFrame::onHead),
        label("name", "ht_24_lc_stroke", {216, 8, 320, 34}).fits().in("row"),
        label("level", "ht_20_lc", {216, 42, 320, 28}).in("row").colour("navajowhite"),
        label("force", "ht_20_lc", {216, 72, 320, 28}).in("row").colour("gold"),
        picture("versus", "VS", {250, 194, 120, 46}).untouched(),
        button("sure_btn", "anNiu2_default", {30, 496, 230, 84}, &ChampionPlaybackFrame::onClickReplay)
            .says("BUTTON_LOOK_AGAIN"),
    });
    // Set once and for good: player() puts the winner in the upper row whatever the outcome.
    elem("mark1").setImage("sheng");
    elem("mark2").setImage("bai");
  }

  // With result 1, place 0 gives selfInfo and place 1 playerInfo; with any other result it is the
  // other way round, so place 0 gives playerInfo.
  const ArenaPlayer& player(int place) const {
    return (place == 0) == (battle.result == 1) ? battle.selfInfo : battle.playerInfo;
  }

  void refresh() override {
    for (int i = 0; i < 2; ++i) {
      showArenaHead(elem<UIPetIconBox>("head", i), player(i));
      elem("name", i).setTitle(player(i).name);
      elem("level", i).setTitle(levelText(player(i).level));
      elem("force", i).setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + ": " + std::to_string(player(i).force));
    }
  }

  // The index of the tapped head is its row, so it goes through player() just as the rows did.
  void onHead(const GuiArgs& args) { showArenaPlayer(player(args.index), false); }
  void onClickReplay() { GetFightVideo(battle.id, battle.ownerID); }

  ArenaRecord battle;
};

REGISTER_WND(ChampionPlaybackFrame);

}  // namespace

void showChampionPlaybackFrame(const ArenaRecord& battle) { windowOf<ChampionPlaybackFrame>().setPlayerInfo(battle); }
