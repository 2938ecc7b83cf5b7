/*
 * Shows the contest for the most diamonds bought in a window of its own, and offers an icon for it
 * on the map. The icon appears for a hero who has paid while runs() holds, and its click asks for
 * the window. query() requests the ranking, and refresh() draws the end, the servers, the hero's
 * rank and amount, and the places. The offer is looked up afresh through contest() and not kept
 * between drawings.
 */
#include "game/logic/activity/RechargeOffers.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Recharge/RankPlaces.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Recharge.h"

namespace {

// May be null, so callers test it before use. The two strings are the record and the page name of
// the same contest among the activity pages.
const RechargeOffer* contest() {
  return RechargeOffers::getInstance().getRechargeActivityInfo("rechargeRankInServers", "rechargeRankInAllServer");
}
// An end time of 0 counts as not running, and so does the very second of the end.
bool runs() { return contest() && GetServerTime() < contest()->etime; }

// Who buys the most diamonds, of all the servers that take part.
struct RechargeRankFrame final : AnswerWnd {
  void init() override { opensWith(ALL_ACTIVITY_UPDATE_EVENT); }
  void query() override { Send<C2G_RECHARGE_SERVERS_PRICE>(); }

  void onLoad() override {
    buildScreen("JINGSHI_BIAOTI",
                {.look = "Wnd/template14", .layer = Layer::Top, .size = {650, 920}, .back = "BUTTON_CLOSE"});
    CreateElem({
        label("tips", "ht_22_cc", {25, 70, 600, 30}).says("CHONGZHIHINI").colour("lime"),
        label("servers", "ht_20_cc", {25, 100, 600, 28}).colour("navajowhite"),
        scroll("scroll", {25, 192, 616, 618}),
        label("heading", "ht_24_cc_stroke", {25, 128, 600, 34}).says("KUA_FU_PAI_HANG").colour("gold"),
        label("own_rank", "ht_22_lc", {31, 812, 262, 34}).colour("gold"),
        label("own_amount", "ht_22_lc", {301, 812, 324, 34}).fits(),
    });
    // Centres both close elements across the frame and keeps their height: in a frame 650 wide,
    // one 150 wide goes to x 250.
    for (const char* close : {"return", "return_title"})
      elem(close).setPos((mRootFrame->w() - elem(close).w()) / 2, elem(close).y());
    // Shares x 25 with the scroll so that the columns line up; at 166 and 24 high it ends 2 above
    // the list.
    CreateElem(rankHeads({25, 166}, "PAI_HANG_CHONG_ZHI_JINGSHI_SHU"));
    // Must precede create(), which takes the icon size and the gap from it.
    places.hasWindow = true;
    places.create(elem<Scroll>("scroll"), "PAI_HANG_TIPS2");
    beginsAnew = true;
  }

  void refresh() override {
    // An empty offer stands in when there is no contest, so the lines below need no null test and
    // the list gets no places.
    const RechargeOffer shown = contest() ? *contest() : RechargeOffer();
    // Without an end time the line keeps the text it had, at first the one from onLoad().
    if (shown.etime)
      elem("tips").setTitle(shown.etime < GetServerTime()
                                ? Localize_cns("RANK_IN_SERVERS_FINISHED")
                                : Localize_cns("ACTIVITY_FINISH_TIME", momentOf(shown.etime)));
    elem("servers").setTitle(Localize_cns("PAI_HANG_SERVERS") + shown.servers);
    const int rank = ownRank(shown);
    elem("own_rank")
        .setTitle(rank ? Localize_cns("MONAGGRESS_WODEPAIMING") + Localize_cns("PAI_HANG_MING_CI", rank)
                       : Localize_cns("FINALBOSSLABEL"));
    elem("own_amount").setTitle(Localize_cns("JINGSHI_WODEGOUMAI") + std::to_string(shown.reached));
    places.show(shown);
    askAfter(shown.etime);
  }

  RankPlaces places;
};

// The map icon names this window by a string, so renaming the struct means changing that string
// too.
REGISTER_WND(RechargeRankFrame);
// The icon is for whoever may win something in the contest. It gives way to the pets' wishes.
const RegisterMapOffer OFFER({.key = "rechargeRank",
                              .button = "rechargeRank_bg",
                              .image = "chongZhiPaiHang",
                              .priority = 4,
                              .isOpen = [] { return VipSystem::hasPaid() && runs(); },
                              .click = [] { showWhenTold("RechargeRankFrame"); }});

}  // namespace
