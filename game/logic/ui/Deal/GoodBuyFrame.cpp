#include "game/logic/ui/Deal/GoodBuyFrame.h"

#include <array>

#include "game/logic/ui/Deal/BuyPage.h"
#include "game/logic/ui/Deal/MarketWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"

namespace {

constexpr DealGoods KINDS[] = {DEAL_SOULS, DEAL_MATERIAL, DEAL_GOODS, DEAL_COLOURS};  // by tab
constexpr const char* COLOURS[] = {"BUTTON_TITLE_GONG_GONG", "BUTTON_TITLE_LV", "BUTTON_TITLE_LAN", "BUTTON_TITLE_ZI"};
constexpr float TOP = 132, BOTTOM = 852, STRIP = 52;

// What the trade market sells.
struct GoodBuyFrame final : MarketWnd {
  void init() override { RegisterEvent(ITEM_LINGSHI_SHOP_LIST, &GoodBuyFrame::offerWanted, this); }

  void onLoad() override {
    buildMarket({"DEAL_YINGHUN", "SUCAI", "DEAL_DAOJU", "BUXIASUCAI"});
    addRecharge();
    CreateElem({area("second_menu", {20, TOP, 600, STRIP}), tab("secondtab", &GoodBuyFrame::onColour)});
    for (const char* title : COLOURS) {
      const int number = int(&title - COLOURS) + 1;
      const std::string name = "sceond" + std::to_string(number);
      CreateElem({checkBox(name, "anNiu_tab", {148 * float(number - 1), 0, 140, 46}).in("second_menu").says(title)});
      elem<Tab>("secondtab").addItem(elem<CheckBox>(name));
    }
  }
  void onUnLoad() override {
    for (auto& page : pages) page.reset();
  }
  void onHide() override {
    for (auto& page : pages)
      if (page) page->hideWnd();
    MarketWnd::onHide();
  }

  void openTab(int number) override {
    const DealGoods kind = KINDS[number - 1];
    const bool coloured = kind == DEAL_COLOURS;
    elem("second_menu").setVisible(coloured);
    for (auto& page : pages)
      if (page) page->hideWnd();
    auto& page = pages[size_t(number - 1)];
    const float top = coloured ? TOP + STRIP : TOP;
    if (!page) page = make<BuyPage>(*mRootFrame, kind, Rect{20, top, 620, BOTTOM - top});
    elem<Tab>("secondtab").select(0);
    page->showQuality(coloured ? 1 : 0);
    page->showWnd();
  }

  void onColour(const GuiArgs& args) { pages.back()->showQuality(args.index + 1); }

  // --- one item, whichever screen asks for it

  void shortcut(int itemEntry) {
    const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(itemEntry);
    if (!item || !contains(KINDS, dealGoodsOf(*item))) return;
    wanted = itemEntry;
    TradeSystem::getInstance().ask(dealGoodsOf(*item));
  }

  void offerWanted() {
    const TradeSystem& trade = TradeSystem::getInstance();
    const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(wanted);
    if (!item || !trade.hasList(dealGoodsOf(*item))) return;
    wanted = 0;
    if (const TradeRow* row = findBy(trade.rowsOf(dealGoodsOf(*item)), &TradeRow::entryId, item->entry))
      askHowManyToBuy(*row);
  }

  std::array<Own<BuyPage>, std::size(KINDS)> pages;
  int wanted = 0;  // an item's entry, until its list comes
};

REGISTER_WND(GoodBuyFrame);
const WayPage WAY("GoodBuyFrame", [](int tab) { windowOf<GoodBuyFrame>().showAt(tab); });

}  // namespace

void showGoodBuyFrame() { windowOf<GoodBuyFrame>().showOutOf("DealFrame/buy_btn"); }
void buyAtMarket(int itemEntry) { windowOf<GoodBuyFrame>().shortcut(itemEntry); }
