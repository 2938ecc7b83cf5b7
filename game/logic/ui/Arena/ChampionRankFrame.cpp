// The best players of the arena.

#include "game/logic/activity/Arena.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t PLACES = 10;

// askServer() requests the list, onTopRank() orders and cuts the answer, and fillRow() draws one
// player of it at a time.
struct ChampionRankFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("CHAMPION_RANK_DLG_TITLE", Layer::Top);
    CreateElem({scroll("list", {40, 84, 572, 760})});
    // A row and its gap take 118, so about six of the ten fit into the height of 760 and the rest
    // are scrolled to.
    players.create(elem<Scroll>("list"), {.row = {560, 110}, .gap = 8},
                   {
                       panel("bg", "paiMingTiao", {0, 0, 560, 110}),
                       control<RankMark>("rank", {20, 22, 66, 66}),
                       control<UIPetIconBox>("head", {112, 12, 86, 86}).untouched(),
                       label("name", "ht_24_lc_stroke", {216, 20, 320, 36}).fits().untouched(),
                       label("level", "ht_20_lc", {216, 58, 320, 30}).colour("navajowhite").untouched(),
                   },
                   {&ChampionRankFrame::fillRow, this});
    players.on("", {[](const ArenaPlayer& player) { showArenaPlayer(player); }, this});
    whileShown(CHAMPION_TOP_RANK, &ChampionRankFrame::onTopRank);
  }

  void askServer() override { Send<C2G_FIGHT_CHAMPION_TOP_RANK>(); }

  void onTopRank(const G2C_FIGHT_CHAMPION_TOP_RANK& top) {
    // A copy, since the message is const and the list is reordered, cut and renumbered.
    auto best = top.enemyList;
    std::ranges::sort(best, {}, &ArenaPlayer::rank);
    // Cut only after sorting, or better players could be lost. The minimum keeps a short list
    // short: 4 players stay 4, where a plain resize to 10 would add blank ones.
    best.resize(std::min(best.size(), PLACES));
    // Ranks 2, 5 and 9 would become 1, 2 and 3, so fillRow() shows a place in this list rather
    // than the rank that was sent.
    for (size_t i = 0; i < best.size(); ++i) best[i].rank = int(i) + 1;  // their places here
    players.show(std::move(best));
    elem<Scroll>("list").setOffset(0);
  }

  void fillRow(ElemList& row, const ArenaPlayer& player) {
    row.get<RankMark>("rank").show(player.rank);
    showArenaHead(row.get<UIPetIconBox>("head"), player);
    row.get("name").setTitle(player.name);
    row.get("level").setTitle(levelText(player.level));
  }

  RecordList<ArenaPlayer> players;
};

REGISTER_WND(ChampionRankFrame);

}  // namespace
