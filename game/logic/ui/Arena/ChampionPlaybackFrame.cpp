#include "game/logic/ui/Arena/ChampionPlaybackFrame.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// Whoever won stands above.
struct ChampionPlaybackFrame final : BaseWnd {
  void setPlayerInfo(const ArenaRecord& record) {
    battle = record;
    showWnd();
  }
  bool hasSubject() const override { return battle.id; }

  void onLoad() override {
    buildDialog("BUTTON_REPLAY", {600, 500}, {"BUTTON_LOOK_AGAIN", &ChampionPlaybackFrame::onClickReplay});
    for (int i = 0; i < 2; ++i) {
      const std::string row = "row" + std::to_string(i + 1);
      CreateElem({
          panel(row, "wuPinhengTiao", {20, 84 + 150 * float(i), 560, 118}),
          picture(row + "_mark", i ? "bai" : "sheng", {14, 18, 80, 80}).in(row).untouched(),
          control<UIPetIconBox>(row + "_head", {110, 14, 88, 88}).in(row),
          label(row + "_name", "ht_24_lc_stroke", {216, 8, 320, 34}).in(row),
          label(row + "_level", "ht_20_lc", {216, 42, 320, 28}).in(row).colour("navajowhite"),
          label(row + "_force", "ht_20_lc", {216, 72, 320, 28}).in(row).colour("gold"),
      });
      elem(row + "_head").on(MOUSE_UP, {[this, i] { showArenaPlayer(player(i)); }, this});
    }
    CreateElem({label("versus", "ht_28_cc_stroke", {250, 200, 100, 36}).text("VS").colour("gold").untouched()});
  }

  const ArenaPlayer& player(int place) const {
    return (place == 0) == (battle.result == 1) ? battle.selfInfo : battle.playerInfo;
  }

  void refresh() override {
    for (int i = 0; i < 2; ++i) {
      const std::string row = "row" + std::to_string(i + 1);
      showArenaHead(elem<UIPetIconBox>(row + "_head"), player(i));
      elem(row + "_name").setTitle(player(i).name);
      elem(row + "_level").setTitle(levelText(player(i).level));
      elem(row + "_force").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + ": " + std::to_string(player(i).force));
    }
  }

  void onClickReplay() { GetFightVideo(battle.id, battle.ownerID); }

  ArenaRecord battle;
};

REGISTER_WND(ChampionPlaybackFrame);

}  // namespace

void showChampionPlaybackFrame(const ArenaRecord& battle) { windowOf<ChampionPlaybackFrame>().setPlayerInfo(battle); }
