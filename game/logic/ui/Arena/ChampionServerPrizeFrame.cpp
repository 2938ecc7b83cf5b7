// The prizes for the first player of the server on each of some ranks, and who has had them.

#include "game/logic/activity/Arena.h"
#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ExcitePrize.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct ChampionServerPrizeFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("SERVER_ACTIVITY", Layer::Top);
    CreateElem({scroll("prizes", {40, 84, 572, 760})});
    prizes.create(elem<Scroll>("prizes"), {.row = {560, 130}, .gap = 8},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 560, 130}),
                      label("title", "ht_20_lc_stroke", {18, 6, 520, 30}).colour("gold"),
                      control<IconRow<ItemIcon>>("prize", {18, 42, 268, 76}),  // room for three
                      control<UIPetIconBox>("head", {440, 20, 66, 66}),
                      label("first", "ht_20_cc_stroke", {384, 92, 172, 32}).fits(),
                  },
                  {[](ElemList& row, const Milestone& milestone) {
                     const ExciteState* state = GetActivity<ExcitePrizes>().state("serverjjc", milestone.index);
                     row.get("title").setTitle(Localize_cns("TITLE_TIP_ENTER_GET", milestone.goal));
                     row.get<IconRow<ItemIcon>>("prize").show(
                         milestone.prizes(), [](ItemIcon& cell, const Prize& prize) {
                           cell.show(prize);
                           cell.clear(cell.image());  // in a plain frame, whatever it is worth
                           showAmount(cell, prize);
                         });
                     row.get("prize").setPassesTouches(true);
                     auto& head = row.get<UIPetIconBox>("head");
                     showFirst(row.get("first"), head, state);
                     if (!GetActivity<ExcitePrizes>().isKnown("serverjjc")) row.get("first").setTitle("");
                     head.emptyIcon();  // the same head for everybody, without a frame
                     if (state) head.setImage("pet_player");
                   },
                   this});
    refreshOn(EXCITE_DATA);
  }

  // The server tells of each new first by itself: it is asked for the list only once.
  void askServer() override {
    if (!GetActivity<ExcitePrizes>().isKnown("serverjjc")) Send<C2G_EXCITE_DATA>({"serverjjc"});
  }
  void refresh() override { prizes.show(GetActivity<Champion>().championServerRankPrizeConfig()); }

  RecordList<Milestone> prizes;
};

REGISTER_WND(ChampionServerPrizeFrame);

}  // namespace
