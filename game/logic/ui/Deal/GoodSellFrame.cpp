/*
 * Runs the selling window: each tab gets a SellPage, and around it stand the buttons, the quality
 * boxes and the panel with the total. The page holds the choice. Its onChoice leads to showBatch,
 * which sets the buttons and hands the lots to showTotal; its onTick leads to followTicks, which
 * sets the boxes from the choice, while onFilter goes the other way. onSureSell may ask first, and
 * sell then sends what is chosen at that moment.
 */
#include "game/logic/ui/Deal/GoodSellFrame.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/Deal/EquipSellWnd.h"
#include "game/logic/ui/Deal/MarketWnd.h"
#include "game/logic/ui/Deal/SellPage.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pieces.h"

namespace {

constexpr DealGoods KINDS[] = {DEAL_EQUIP, DEAL_MATERIAL, DEAL_GOODS, DEAL_SOULS, DEAL_COLOURS};  // by tab
constexpr float TOTAL = 92, FILTER_ROW = 62;

// Boxes that choose all equipment of one quality, or all there is.
constexpr struct QualityFilter {
  const char *titleKey, *colour;
  int quality = 0;
} FILTERS[] = {{"FUNTIPS_HIMI14", "white", 1},
               {"FUNTIPS_HIMI15", "lime", 2},
               {"FUNTIPS_HIMI16", "cyan", 3},
               {"FUNTIPS_HIMI17", "orange", 5},
               {"CHOOSEALL", "darksalmon"}};
// The box for everything comes last, at index 4. Loops with i < ALL pass over the four qualities,
// and those with i <= ALL take in this box as well, so a new quality belongs before it.
constexpr size_t ALL = std::size(FILTERS) - 1;

SellPage::Which ofQuality(int quality) {  // legend gear looks like the best, and counts so
  // The addresses of the two looks are compared, so qualities that share one look fall under one
  // box.
  return [quality](const Item& item) { return &qualityLook(item.quality()) == &qualityLook(quality); };
}

// What the trade market takes: one stack at a time, or many at once.
struct GoodSellFrame final : PagedMarketWnd<SellPage> {
  void onLoad() override {
    beginsAnew = true;
    buildMarket({"JIPIN", "SUCAI", "DAOJU", "DEAL_YINGHUN", "BUXIASUCAI"});
    CreateElem({
        control<EmptyScene>("nobody", EMPTY),
        button("batchsell_btn", "anNiu2_default", FOOT, &GoodSellFrame::startBatch).says("PILIANGCHUSHOU"),
        button("cancelsell_btn", "anNiu2_default", FOOT, &GoodSellFrame::endBatch).says("CANCELSELL"),
        button("sure_btn", "anNiu2_default", FOOT, &GoodSellFrame::onSureSell).says("SURESELL"),
        button("choose_all_btn", "anNiu2_default", {FOOT.x + FOOT.w + 12, FOOT.y, FOOT.w, FOOT.h},
               &GoodSellFrame::onChooseAll)
            .says("CHOOSEALL"),
        panel("moneyFrame", "tips", {14, 0, 612, 0}),
        area("filters", {0, 8, 612, FILTER_ROW}).in("moneyFrame"),
        tickBox("menu_q_", {8, 10, 98, 34})
            .in("filters")
            .inFont("ht_16_lc_stroke")
            .repeated(std::size(FILTERS), std::size(FILTERS), {120, 0})
            .on(CHECK_CHANGE, &GoodSellFrame::onFilter),
        area("line", {12, FILTER_ROW + 6, 588, 2}).in("filters").filled({206, 134, 46, 120}),
        richText("hint", {20, 0, 572, 28}).in("moneyFrame").untouched(),
        richText("gold", {20, 0, 572, 34}).in("moneyFrame").untouched(),
    });
    for (const char* line : {"hint", "gold"}) elem<RichDisplayer>(line).setCentred(true, false);
    AddRdContent(elem<RichDisplayer>("hint"), "#GANTANHAO" + Localize_cns("SELLHINI6"), {.defalut_font = "ht_18_lc"});
    for (size_t i = 0; i < std::size(FILTERS); ++i) {
      elem("menu_q_", i).setTitle(Localize_cns(FILTERS[i].titleKey));
      elem("menu_q_", i).setTitleColour(colourNamed(FILTERS[i].colour));
    }
    elem("moneyFrame").setVisible(false);
    whileShown(ITEM_UPDATE, &GoodSellFrame::endBatch);
  }
  void onHide() override {
    elem<EmptyScene>("nobody").leave();
    PagedMarketWnd::onHide();
  }

  // The panel can be out only after unfoldTotal has made fold, hence the test. With counts false
  // again, the next batch unfolds the panel anew.
  void forget() override {
    PagedMarketWnd::forget();
    if (fold) elem("moneyFrame").setVisible(false);
    counts = false;
  }
  void onUnLoad() override {
    // The action was made with two controls of this window, so it goes before the base unloads.
    fold.reset();
    counts = false;
    PagedMarketWnd::onUnLoad();
  }

  Own<SellPage> makePage(int tab) override {
    // Tabs count from 1: tab 2 takes KINDS[1], which is DEAL_MATERIAL. The titles in onLoad must
    // keep the same order.
    const DealGoods kind = KINDS[tab - 1];
    const Rect place{LIST.x, LIST.y, MARKET_PAGE.w, MARKET_PAGE.h};
    Own<SellPage> made =
        kind == DEAL_EQUIP ? makeEquipSellWnd(*mRootFrame, place) : make<SellPage>(*mRootFrame, kind, place);
    made->onChoice = {&GoodSellFrame::showBatch, this};
    made->onTick = {&GoodSellFrame::followTicks, this};
    return made;
  }
  void openTab(int tab) override {
    // The base goes first, as both calls after it read page(), which has to be that of the new
    // tab.
    PagedMarketWnd::openTab(tab);
    showBatch();
    tellEmpty();
  }

  void shortcut(const Item& item) {
    const auto* tab = std::ranges::find(KINDS, dealGoodsOf(*item.ref));
    // A kind that has no tab here opens the first one. The question comes after showAt, since it
    // goes to the page then open.
    showAt(tab == std::end(KINDS) ? 1 : int(tab - KINDS) + 1);
    page().askFor(item.data.id);
  }

  // --- many at once

  void startBatch() {
    for (size_t i = 0; i <= ALL; ++i) box(i).setChecked(false);
    page().setBatch(true);
  }
  void endBatch() {
    page().setBatch(false);
    tellEmpty();
  }
  void tellEmpty() {  // each time anew
    auto& nobody = elem<EmptyScene>("nobody");
    nobody.leave();
    if (page().kind == DEAL_EQUIP && page().isBare()) nobody.enter(Localize_cns("BEIBAO_HIMI7"));
  }

  // Which buttons there are, what is chosen, and what that fetches.
  void showBatch() {
    const auto lots = page().chosen();
    const bool equipment = page().kind == DEAL_EQUIP, batch = page().isBatch(), some = page().hasChosen();
    // Three of the buttons share one place. Outside a batch it holds the one that starts it,
    // though not for DEAL_COLOURS; in a batch it holds cancel until something is chosen, then
    // confirm. Gear has its boxes instead of the fourth button.
    elem("batchsell_btn").setVisible(!batch && page().kind != DEAL_COLOURS);
    elem("cancelsell_btn").setVisible(batch && !some);
    elem("sure_btn").setVisible(batch && some);
    elem("choose_all_btn").setVisible(batch && !equipment);
    showTotal(lots, equipment);
  }

  void showTotal(const std::vector<SellPage::Lot>& lots, bool equipment) {
    // For gear the panel is 92 + 62 = 154 high and its two lines start at 76 and 110; otherwise it
    // is 92 high, with lines at 14 and 48. Its lower edge stays at FOOT.y either way.
    const float filters = equipment ? FILTER_ROW : 0, height = TOTAL + filters;
    elem("filters").setVisible(equipment);
    elem("hint").setPos(20, 14 + filters);
    elem("gold").setPos(20, 48 + filters);
    elem("moneyFrame").setSize(612, height);
    elem("moneyFrame").setPos(14, FOOT.y - height);
    // Acts at a change only, as this runs at every new choice. Closing may use fold untested:
    // counts turns true nowhere but here, where unfoldTotal makes fold, and onUnLoad clears both.
    if (becomes(counts, page().isBatch())) counts ? unfoldTotal() : fold->hideAction();
    // In a batch the list gives up height to end 6 above the panel.
    page().setHeight(page().isBatch() ? FOOT.y - height - 6 - LIST.y : MARKET_PAGE.h);
    AddRdContent(elem<RichDisplayer>("gold"), Localize_cns("SHOUGOUZONGJIA") + worthOf(lots));
  }
  void unfoldTotal() {  // out of the button that asked for it; back into it goes the panel as it is then
    elem("moneyFrame").setVisible(true);
    fold.reset();  // it may still have been closing
    fold = make<FrameExplodeAction>(elem("moneyFrame"), elem("batchsell_btn"),
                                    Handler<>([this] { elem("moneyFrame").setVisible(false); }));
    fold->showAction();
  }
  // Adds up each currency by itself and leaves out one that comes to nothing. Lots of 300 and 200
  // coins and one of 5 diamonds give two figures, 500 and 5; no lots give an empty text.
  static std::string worthOf(const std::vector<SellPage::Lot>& lots) {
    std::string text;
    for (const int currency : {COINS, DIAMONDS}) {
      int64_t sum = 0;
      for (const SellPage::Lot& lot : lots)
        if (lot.worth.item() == currency) sum += lot.worth.amount;
      if (sum) text += (text.empty() ? "" : "  ") + sumText(currency, sum, "+");
    }
    return text;
  }

  void onChooseAll() { page().chooseAll(); }

  // Among all materials or goods lies much that he would miss.
  void onSureSell() {
    const auto lots = page().chosen();
    const auto risen = std::ranges::count_if(lots, [this](const SellPage::Lot& lot) { return isDear(lot.id); });
    // Gear never counts as "all", nor does a page with a single lot.
    const bool isAll =
        page().kind != DEAL_EQUIP && lots.size() > 1 && page().isChosen([](const Item&) { return true; });
    if (!risen && !isAll) return sell();
    int things = 0;
    for (const SellPage::Lot& lot : lots) things += lot.count;
    // Dear pieces take precedence if both hold. That question names the number of such lots, the
    // other one the units: lots of 3 and 20 make 23 things.
    ask(risen ? Localize_cns("SELL_RISEN", risen) : Localize_cns("SELL_ALL", things, worthOf(lots)),
        {&GoodSellFrame::sell, this});
  }
  bool isDear(int64_t id) const {
    // The id is looked up afresh, and a piece no longer found is not dear.
    const Item* piece = ItemSystem::getInstance().find(id);
    return piece && (isMadeStronger(*piece) || page().needed().contains(id));
  }
  void sell() {
    if (page().chosen().empty()) return;  // gone while he was asked
    std::vector<C2G_ITEM_TRADE_BUY::Sold> sold;
    for (const SellPage::Lot& lot : page().chosen()) sold.push_back({lot.id, lot.count});
    // One message goes out for each part that inPieces makes, and each names the page's kind. The
    // sound plays once, however many there are.
    for (auto& some : inPieces(sold)) Send<C2G_ITEM_TRADE_BUY>({std::move(some), page().kind});
    GameSound::playEffect("effect_jiaoyi");
  }

  // --- the boxes, which take the place of what was chosen by hand

  CheckBox& box(size_t i) const { return elem<CheckBox>("menu_q_", i); }
  bool hasAllQualities() const {
    for (size_t i = 0; i < ALL; ++i)
      if (!box(i).isChecked()) return false;
    return true;
  }
  void onFilter(const GuiArgs& args) {
    // A tap on the last box is first copied to the four others. After that the last box always
    // follows from them: ticking the fourth quality ticks it too, and clearing one clears it.
    for (size_t i = 0; i < ALL; ++i)
      if (size_t(args.index) == ALL) box(i).setChecked(box(ALL).isChecked());
    const bool all = hasAllQualities();
    box(ALL).setChecked(all);
    std::vector<int> qualities;
    for (size_t i = 0; i < ALL; ++i)
      if (box(i).isChecked()) qualities.push_back(FILTERS[i].quality);
    page().choose([&](const Item& item) {
      // With all four ticked everything passes, even an item whose look matches none of them.
      return all || std::ranges::any_of(qualities, [&](int quality) { return ofQuality(quality)(item); });
    });
  }
  void followTicks() {
    for (size_t i = 0; i < ALL; ++i) box(i).setChecked(page().isChosen(ofQuality(FILTERS[i].quality)));
    box(ALL).setChecked(hasAllQualities());
  }

  Own<FrameExplodeAction> fold;
  bool counts = false;  // the panel with the total is there
};

REGISTER_WND(GoodSellFrame);
const WayPage WAY(
    "GoodSellFrame", [](int tab) { windowOf<GoodSellFrame>().showAt(tab); },
    [] { return !ItemSystem::getInstance().getStore(Equip).empty(); }, "WAY_NO_GEAR");

}  // namespace

void showGoodSellFrame() { windowOf<GoodSellFrame>().showOutOf("DealFrame/sell_btn"); }
void sellAtMarket(const Item& item) { windowOf<GoodSellFrame>().shortcut(item); }
