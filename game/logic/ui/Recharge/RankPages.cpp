// Contests between servers: who buys, and who spends the most diamonds.

#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/Recharge/RankPlaces.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/net/GameNetDispatcher.h"

namespace {

class RankPage : public AllActivityBaseWnd {
 public:
  using AllActivityBaseWnd::AllActivityBaseWnd;
  bool leadsToShop() const override { return false; }  // the hero's own place stands there
  std::string GetShowStr() const override {
    const int rank = ownRank(offer());
    return (rank ? Localize_cns("ALL_ACTIVITY_CONTENT14", rank) : Localize_cns("FINALBOSSLABEL")) + "#br" +
           Localize_cns(face().amount, offer().reached);
  }

 protected:
  struct Face {
    const char *amount, *nobody, *extra, *column;
  };
  virtual Face face() const = 0;
  virtual void query() = 0;

  void onLoad() override {
    buildHeader();
    constexpr float TOP = HEADER + 24;
    CreateElem({control<IconRow<ItemIcon>>("extra_items", {440, 80, 170, 108})});
    CreateElem(rankHeads({10, HEADER - 4}, face().column));
    elem("scroll").setPos(10, TOP);
    elem("scroll").setSize(WIDTH, 644 - TOP);
    places.create(elem<Scroll>("scroll"), face().nobody);
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
  }
  void askServer() override {
    if (!offer().hasAward) query();
  }

  void refresh() override {
    showEnd(true);
    elem("tips_statue").setTitle(Localize_cns("PAI_HANG_SERVERS") + offer().servers);
    tell(offer().extragold ? Localize_cns(face().extra, offer().extragold) : "");
    auto& extras = elem<IconRow<ItemIcon>>("extra_items");
    extras.side = offer().extraitem.size() > 2 ? 46 : 56;  // more than two stand in two lines
    extras.show(offer().extraitem);
    places.show(offer());
  }

  RankPlaces places;
};

struct RechargeRankWindow final : RankPage {
  using RankPage::RankPage;
  Face face() const override {
    return {"ALL_ACTIVITY_CONTENT13", "PAI_HANG_TIPS2", "RECHARGE_GEM_EXTRA_PRIZE", "PAI_HANG_CHONG_ZHI_JINGSHI_SHU"};
  }
  void query() override { Send<C2G_RECHARGE_SERVERS_PRICE>(); }
};

struct ConsumeRankWindow final : RankPage {
  using RankPage::RankPage;
  Face face() const override {
    return {"ALL_ACTIVITY_CONTENT19", "PAI_HANG_TIPS3", "CONSUME_GEM_EXTRA_PRIZE", "RANK_CONSUME_GEM_COUNT"};
  }
  void query() override { Send<C2G_CONSUME_SERVER_RANK>(); }
};

const RegisterPage<RechargeRankWindow> RECHARGE({.name = "rechargeRankInAllServer", .image = "hdxt_bt1"});
const RegisterPage<ConsumeRankWindow> CONSUME({.name = "consumeRank", .image = "hdxt_bt13"});

}  // namespace
