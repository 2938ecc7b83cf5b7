/*
 * Shows a sliding shop window that lists the legend gear of one grade sold for powder, and asks
 * the server to exchange powder for the piece that the player picks. The grade comes in through
 * WAY or a tab, refresh() turns it into a list of gear, and fillRow() fills a row from its
 * LegendGear. A click changes neither purse nor bag here: it only sends a request, and
 * HERO_INFO_UPDATE and ITEM_UPDATE bring the window up to date. setPos() has to come before
 * showWnd(), since onShow() picks the tab from the grade.
 */
#include <algorithm>

#include "game/logic/equip/Forging.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/Forge.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

// Legend gear for legend powder.
struct DustToLegendFrame final : SlideWnd {
  // Only stores the grade. Nothing is redrawn until onShow() and refresh() read it.
  void setPos(int newGrade) { grade = newGrade; }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("ExchangeEquip", {.look = "Wnd/template14"});
    CreateElem({
        // Each grade has the name that it has everywhere.
        tabs("menu", {24, 72, 592, 54}, {"EQUIP_QUALITY_MENU1", "EQUIP_QUALITY_MENU2"}, &DustToLegendFrame::onGrade)
            .called({"qualityRare", "qualityLegend"}),
        scroll("scroll", {24, 132, 600, 620}),
        richText("powder", {30, 766, 230, 34}),
        richText("note", {20, 812, 600, 44}),
    });
    elem<RichDisplayer>("powder").setCentred(false, true);
    elem<RichDisplayer>("note").setCentred(true, false);
    AddRdContent(elem<RichDisplayer>("note"), "#GANTANHAO" + Localize_cns("DUST_TIPS"),
                 {.defalut_font = "ht_20_lc", .default_color = "ublack"});
    pieces.create(elem<Scroll>("scroll"), {.row = {592, 110}, .gap = 18},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 592, 110}),
                      control<ItemIcon>("icon", {16, 12, 86, 86}).untouched(),
                      label("name", "ht_24_lc_stroke", {124, 10, 320, 34}),
                      label("level", "ht_18_lc", {124, 44, 320, 26}).colour("navajowhite"),
                      label("range", "ht_18_lc", {124, 72, 320, 26}).colour("lime"),
                      button("exchange_btn", "anNiu7_default", {450, 20, 130, 70}),
                      picture("dust", "duiHuanSuCaiTB", {460, 38, 34, 34}).untouched(),
                      label("price", "ht_20_cc_stroke", {492, 38, 76, 34}).untouched(),
                  },
                  {&DustToLegendFrame::fillRow, this});
    pieces.on("bg", {[this](const LegendGear& good) { showItemHint(good.ItemEntry, pieces.touchedAt()); }, this});
    pieces.on("exchange_btn", {&DustToLegendFrame::onClickExchange, this});
    refreshOn(HERO_INFO_UPDATE, ITEM_UPDATE);
    beginsAnew = true;  // at the top of its list
  }

  void onShow() override {
    // Grades count from 1 and tabs from 0, so grade 2 picks tab 1, and onGrade() adds the 1 again.
    elem<TabRow>("menu").choose(grade - 1);
    SlideWnd::onShow();
  }
  void onHide() override {
    GuideSystem::getInstance().leaveWaiting(POWDER_SHOP_TIPS);  // he may save it for the workshop
    SlideWnd::onHide();
  }

  void onGrade(const GuiArgs& args) {
    grade = args.index + 1;
    refresh();
    // The list goes back to its top once the new rows are in, so that the offset from the other
    // grade does not carry over.
    elem<Scroll>("scroll").setOffset(0);
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("powder"), purseText(POWDER));
    // Has to be worked out before the dots and the rows, because the loop below and fillRow() both
    // read it.
    worthIt = piecesWorthPowder();
    // A tab gets a dot when at least one advised piece has its grade: tab 0 stands for equipStar
    // 1, tab 1 for equipStar 2. The pieces in worthIt must have a legend record, as its equipStar
    // is read straight away.
    for (const int tab : {0, 1})
      elem<TabRow>("menu").setDot(tab, std::ranges::any_of(worthIt, [tab](int piece) {
                                    return equipRules().legend(piece)->equipStar == tab + 1;
                                  }));
    std::vector<LegendGear> goods;
    for (const auto& [entry, gear] : equipRules().legends())
      if (isSoldForPowder(gear) && gear.equipStar == grade) goods.push_back(gear);
    pieces.show(std::move(goods));
  }

  void fillRow(ElemList& elems, const LegendGear& good) {
    const ItemTemplate& piece = *ItemSystem::getInstance().getItemTemplateInfo(good.ItemEntry);
    elems.get<ItemIcon>("icon").show(piece.entry);
    elems.get("name").setTitle(piece.name);
    elems.get("name").setTitleColour(qualityColour(piece.quality));
    elems.get("level").setTitle(Localize_cns("Strengthen_Level") + ":1");
    const ValueRange range = equipRules().baseRange(piece.entry);
    elems.get("range").setTitle(format("%s+(%s~%s)", ItemSystem::getInstance().attribute(good.attribute).name,
                                       equipValueText(piece, range.low), equipValueText(piece, range.high)));
    // Having exactly enough counts as enough: with 500 powder a price of 500 is white, with 499 it
    // is red. The colour is the only sign of it here, and the button is not greyed.
    const bool isShort = GetHeroProperty(HERO_POWDER) < good.powder;
    elems.get("price").setTitle(std::to_string(good.powder));
    elems.get("price").setTitleColour(colourNamed(isShort ? "red" : "white"));
    showRedDot(elems.get("exchange_btn"), worthIt.contains(good.ItemEntry));
  }

  void onClickExchange(const LegendGear& good) {
    // Without enough powder the player is not even asked, and nothing is sent.
    if (!canPay({{POWDER, good.powder}})) return;
    // The answer comes later, when refresh() may have replaced the rows, so the lambda keeps its
    // own copy of the entry and not a reference to good.
    ask(Localize_cns("ExchangeEquip_CFM", good.powder, ItemSystem::getInstance().getItemName(good.ItemEntry)) + "#br" +
            purposeText(good.ItemEntry),
        [entry = good.ItemEntry] { Send<C2G_ITEM_EXCHANGE>({entry}); });
  }

  int grade = 1;
  std::set<int> worthIt;  // pieces that would serve somebody
  RecordList<LegendGear> pieces;
};

REGISTER_WND(DustToLegendFrame);
const WayPage WAY("DustToLegendFrame", [](int grade) {
  windowOf<DustToLegendFrame>().setPos(grade);
  windowOf<DustToLegendFrame>().showWnd();
});

}  // namespace
