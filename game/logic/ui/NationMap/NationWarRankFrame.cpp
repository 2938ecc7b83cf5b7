/*
 * Shows the ranking of players as a list with medals, places, heads and levels. The window is tied
 * to the NATION_RANK answer: query asks for the ranking, and refresh numbers what nationWar()
 * holds and hands it to the list. Tapping a head opens the information on that player.
 */
#include <bit>

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// A row is filled from its own record alone, so the place has to travel with the player.
struct Ranked {
  // Counted from 1, which the medal index and the rounding in refreshItemWindow rely on.
  int place = 1;
  NationRank player;
};

// Who holds the most of the world.
struct NationWarRankFrame final : AnswerWnd {
  void init() override { opensWith(NATION_RANK); }
  void query() override { nationWar().sendMsgToGetRank(); }

  void onLoad() override {
    buildScreen("WARFARE_SHANGJIEPAIHANG", Layer::Top);
    CreateElem({
        area("shade", {12, 80, 615, 755}).filled({0, 0, 0, 90}),
        scroll("scroll", {12, 80, 615, 755}),
    });
    players.create(elem<Scroll>("scroll"), {.row = {570, 118}, .gap = 15, .centred = true},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 570, 118}),
                       picture("medal", "", {22, 24, 70, 70}),
                       label("place", "ht_22_cc_stroke", {8, 34, 100, 50}).colour("gold"),
                       control<UIPetIconBox>("head", {118, 14, 90, 90}),
                       label("name", "ht_24_lc_stroke", {226, 20, 320, 40}).fits(),
                       label("level", "ht_20_lc", {226, 62, 320, 34}).colour("navajowhite"),
                   },
                   {&NationWarRankFrame::refreshItemWindow, this});
    players.on("head", {[](const Ranked& ranked) { UI_OpenPlayerInfoFrameByInfo(ranked.player.id); }});
    refreshOn(NATION_RANK);
  }

  void refresh() override {
    std::vector<Ranked> all;
    // The size before the push gives the place, so the first player gets 1. Nothing is sorted
    // here: the order of ranks is the ranking.
    for (const NationRank& player : nationWar().ranks) all.push_back({int(all.size()) + 1, player});
    players.show(std::move(all));
  }

  // Behind the best three, players stand among the best 4, 8, 16 and so on.
  static void refreshItemWindow(ElemList& row, const Ranked& ranked) {
    constexpr const char* MEDALS[] = {"jin", "yin", "tong"};
    constexpr unsigned MANY = 128;
    // Places 1 to 3 take a medal from index place - 1 and leave the text of the place empty.
    const bool hasMedal = ranked.place <= int(std::size(MEDALS));
    // Rounds up to the next power of two, and a power of two stays as it is: 5 gives 8, 8 gives 8
    // and 9 gives 16.
    const unsigned among = std::bit_ceil(unsigned(ranked.place));
    row.get("medal").setImage(hasMedal ? MEDALS[ranked.place - 1] : "");
    // Places 4 to 64 get the worded form. From 65 on the rounded value is at least 128 and stands
    // there as a bare number.
    row.get("place").setTitle(hasMedal       ? ""
                              : among < MANY ? Localize_cns("WARFARE_QIANG", int(among))
                                             : std::to_string(among));
    row.get<UIPetIconBox>("head").setPersonIcon(ranked.player.id, ranked.player.body);
    row.get("name").setTitle(ranked.player.name);
    row.get("level").setTitle("Lv " + std::to_string(ranked.player.level));
  }

  RecordList<Ranked> players;
};

REGISTER_WND(NationWarRankFrame);

}  // namespace
