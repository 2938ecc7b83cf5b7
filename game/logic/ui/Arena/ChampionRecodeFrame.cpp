// The hero's last battles in the arena.

#include "game/logic/activity/Arena.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/Arena/ChampionPlaybackFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t SHOWN = 10;

// The event CHAMPION_RECORD only prompts a refresh: the battles themselves are read from the
// Champion activity, and fillRow() draws each row.
struct ChampionRecodeFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("CHAMPION_RECODE_DLG_TITLE", Layer::Top);
    CreateElem({scroll("list", {40, 84, 572, 760})});
    battles.create(elem<Scroll>("list"), {.row = {560, 110}, .gap = 8, .none = "ARENA_NO_FIGHTS"},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 560, 110}),
                       picture("result", "sheng", {14, 16, 78, 78}).untouched(),
                       control<UIPetIconBox>("head", {108, 12, 86, 86}),
                       label("name", "ht_24_lc_stroke", {210, 20, 208, 36}).fits().untouched(),
                       label("level", "ht_20_lc", {210, 58, 220, 30}).colour("navajowhite").untouched(),
                       button("replay", "huiFangAnNiu", {424, 24, 124, 62}),
                   },
                   {&ChampionRecodeFrame::fillRow, this});
    battles.on("head", {[](const ArenaRecord& battle) { showArenaPlayer(battle.playerInfo, false); }, this});
    // The whole record goes along, because the playback window needs both players, the result and
    // the ids to fetch the fight.
    battles.on("replay", {[](const ArenaRecord& battle) { showChampionPlaybackFrame(battle); }, this});
    refreshOn(CHAMPION_RECORD);
  }

  void askServer() override { Send<C2G_FIGHT_CHAMPION_RECORD>(); }
  void refresh() override {
    // A vector of its own, so that the cut below cannot shorten a list that the activity keeps.
    std::vector<ArenaRecord> latest = GetActivity<Champion>().getChampionRecord();
    // The first ten are kept in the order they come; nothing is sorted here. 12 battles become 10,
    // while 3 stay 3, since resizing to 10 would add blank rows.
    latest.resize(std::min(latest.size(), SHOWN));
    battles.show(std::move(latest));
  }

  void fillRow(ElemList& row, const ArenaRecord& battle) {
    // Only result 1 is a victory of the hero; any other value shows bai. The playback window reads
    // result the same way.
    row.get("result").setImage(battle.result == 1 ? "sheng" : "bai");
    showArenaHead(row.get<UIPetIconBox>("head"), battle.playerInfo);
    row.get("name").setTitle(battle.playerInfo.name);
    row.get("level").setTitle(levelText(battle.playerInfo.level));
  }

  RecordList<ArenaRecord> battles;
};

REGISTER_WND(ChampionRecodeFrame);

}  // namespace
