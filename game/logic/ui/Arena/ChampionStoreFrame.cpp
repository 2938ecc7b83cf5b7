/*
 * Sells goods for arena points on one tab and hands out prizes for reached ranks on the other.
 * page says which tab is shown, and refresh() shows or hides the controls to suit it. Prize rows
 * join two sources by index: the milestones configured in Champion and the states that
 * ExcitePrizes holds under singlejjc, which may arrive later than the rows. The objects at the end
 * give the conditions for the red dots that showDots() reads.
 */
#include "game/logic/ui/Arena/ChampionStoreFrame.h"

#include "game/logic/activity/Arena.h"
#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/deal/NpcShop.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ExcitePrize.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/PointsShop.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"
#include "launch/ui/TabRow.h"

namespace {

// What arena points buy, and the prizes for ranks.
struct ChampionStoreFrame final : SlideWnd {
  // The tabs and showChampionStoreFrame() both come through here, so that page is set before the
  // window is drawn anew.
  void showByType(ArenaStorePage shown) {
    page = shown;
    showAnew();
  }

  void onLoad() override {
    beginsAnew = true;
    buildScreen("CHAMPION_STORE", Layer::Top);
    CreateElem({
        tabs("menu", {20, 76, 410, 58}, {"CHAMPION_STORE_DLG_TITLE", "FIRST_ENTER"}, &ChampionStoreFrame::onTab),
        panel("purse", "zhiTiao", {446, 82, 174, 44}),
        picture("purse_icon", "jingJiBi", {8, 5, 34, 34}).in("purse"),
        label("points", "ht_22_cc_stroke", {42, 4, 126, 36}).in("purse").colour("gold"),
        control<PointsShop>("goods", {40, 150, 572, 640}),
        richText("yield", {20, 800, 600, 44}).untouched(),
        scroll("prizes", {40, 150, 572, 690}),
    });
    elem<RichDisplayer>("yield").setCentred(true, true);
    // points is passed as a function, not as a number, so the shop can read the present balance.
    elem<PointsShop>("goods").create(
        {.sellId = ARENA_SHOP,
         .pointIcon = "jingJiBi",
         .points = &points,
         .asksHowMany = false,
         .dearestFirst = true,
         .most = 40,
         .leftText = [](const std::string& count) { return Localize_cns("CHAMPION_STORE_DAILY_NUM", count); }});
    prizes.create(elem<Scroll>("prizes"), {.row = {560, 130}, .gap = 8},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 560, 130}),
                      label("title", "ht_20_lc_stroke", {18, 6, 380, 30}).colour("gold"),
                      control<IconRow<NamedIcon>>("prize", {30, 36, 316, 64}),  // room for three
                      button("get", "anNiu2_default", {402, 34, 146, 64}).inFont("ht_20_cc_stroke"),
                  },
                  {&ChampionStoreFrame::fillPrize, this});
    prizes.on("get", {&ChampionStoreFrame::onClickGetPrize, this});
    refreshOn(HERO_INFO_UPDATE);
    whileShown(EXCITE_DATA, &ChampionStoreFrame::setPrizeStateList);
    whileShown(BTN_TIPS_UPDATE, &ChampionStoreFrame::showDots);
    // Set with each building of the controls, so the first show after a rebuild asks the server
    // again.
    firstOpen = true;
  }

  void onShow() override {
    // Once is enough: from then on the server tells of each new prize.
    if (std::exchange(firstOpen, false)) Send<C2G_EXCITE_DATA>({"singlejjc"});
    elem<PointsShop>("goods").open();
    // The rows stand at once from the configuration; their states may follow with EXCITE_DATA.
    prizes.show(GetActivity<Champion>().championRankPrizeConfig());
    SlideWnd::onShow();
  }
  void forget() override { page = ARENA_GOODS; }

  static int points() { return int(GetHeroProperty(HERO_ARENA_POINTS)); }

  void onTab(const GuiArgs& args) { showByType(args.index ? ARENA_PRIZES : ARENA_GOODS); }

  void refresh() override {
    // Pages count from 1 and tabs from 0: ARENA_GOODS is tab 0, ARENA_PRIZES tab 1.
    elem<TabRow>("menu").choose(page - ARENA_GOODS);
    if (page == ARENA_GOODS) GuideSystem::getInstance().leaveWaiting(ARENA_STONE_TIPS);  // he may save his points
    showDots();
    for (const char* part : {"purse", "goods", "yield"}) elem(part).setVisible(page == ARENA_GOODS);
    elem("prizes").setVisible(page == ARENA_PRIZES);
    elem("points").setTitle(std::to_string(points()));
    const int rank = GetActivity<Champion>().getChampionInfo().rank, yield = GetActivity<Champion>().dayPoints(rank);
    // Rank 0 means no rank and gives no text; a rank that yields nothing gets the text without a
    // yield.
    AddRdContent(elem<RichDisplayer>("yield"),
                 !rank   ? ""
                 : yield ? Localize_cns("CHAMION_RANK_GET_TIPS", rank, yield)
                         : Localize_cns("CHAMION_RANK_GET_TIPS1", rank),
                 {.defalut_font = "ht_20_cc", .default_color = "navajowhite"});
    elem<PointsShop>("goods").refresh();
    updateFirstPassWnd();
  }
  // EXCITE_DATA also carries other types, such as the serverjjc of the server prizes, which are
  // ignored here. An index without a milestone is only logged; the rows are redrawn all the same.
  void setPrizeStateList(const G2C_EXCITE_DATA& told) {
    if (told.exciteType != "singlejjc") return;
    const auto& milestones = GetActivity<Champion>().championRankPrizeConfig();
    if (!std::ranges::all_of(told.exciteData, [&](const ExciteState& state) {
          return findBy(milestones, &Milestone::index, state.index);
        }))
      Log::Warning("ChampionStoreFrame.updateFirstPassWnd prize_window_ is nil");
    updateFirstPassWnd();
  }
  void updateFirstPassWnd() { prizes.refresh(); }
  void showDots() {
    elem<TabRow>("menu").setDot(0, GuideSystem::getInstance().isBtnTips(ARENA_STONE_TIPS));
    elem<TabRow>("menu").setDot(1, GuideSystem::getInstance().isBtnTips(ARENA_PRIZE_TIPS));
  }

  void fillPrize(ElemList& row, const Milestone& milestone) {
    row.get("title").setTitle(Localize_cns("TITLE_TIP_ENTER_GET", milestone.goal));
    // Hides the member prizes: from here on the name means the icons of this one row.
    auto& prizes = row.get<IconRow<NamedIcon>>("prize");
    prizes.gap = 30;  // for the names below
    prizes.show(milestone.prizes(), [](NamedIcon& cell, const Prize& prize) {
      cell.show(prize);
      showAmount(cell, prize);
      // Money has no item to name, so its label is emptied and its tap does no more than write to
      // the log.
      if (!isMoney(prize)) return showItemName(*cell.child("name"), prize.entry);
      cell.child("name")->setTitle("");
      cell.onTap({[](Point) { Log::Debug("get itemID is nil !!!!"); }});
    });
    const ExciteState* state = GetActivity<ExcitePrizes>().state("singlejjc", milestone.index);
    showClaim(row.get("get"), state);
    if (!state) row.get("get").setTitle(Localize_cns("TASK_EDIT_ACCEPT"));  // until the server tells
  }

  // Only sends the request; the button keeps its look until fillPrize() runs again with a new
  // state.
  void onClickGetPrize(const Milestone& milestone) {
    Send<C2G_EXCITE_GET_PRIZE>({.exciteType = "singlejjc", .getIndex = milestone.index});
  }

  ArenaStorePage page = ARENA_GOODS;
  bool firstOpen = false;  // since its controls were built
  RecordList<Milestone> prizes;
};

REGISTER_WND(ChampionStoreFrame);
// All three must hold: the stone is on sale, some are left, and the points cover the price;
// exactly enough points will do.
const Waits STONE(ARENA_STONE_TIPS, [] {
  const SellItemConfig* stone = NpcShop::rowOf(ARENA_SHOP, STAR_STONE);
  return stone && NpcShop::left(*stone) > 0 && GetHeroProperty(HERO_ARENA_POINTS) >= stone->price;
});
const Waits PRIZE(ARENA_PRIZE_TIPS, [] { return GetActivity<ExcitePrizes>().isAnyReady("singlejjc"); });
// Only sets the page, so that whoever is led here finds the goods; it shows nothing itself.
const WayPage WAY("ChampionStoreFrame", [](int) { windowOf<ChampionStoreFrame>().page = ARENA_GOODS; });

}  // namespace

void showChampionStoreFrame(ArenaStorePage page) { windowOf<ChampionStoreFrame>().showByType(page); }
