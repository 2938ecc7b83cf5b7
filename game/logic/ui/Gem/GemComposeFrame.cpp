/*
 * Lets the player pick a kind of gem and a level of it, shows what joining that gem costs and
 * yields, and asks the server to do it once or in bulk. The state is currentSelected, an index
 * into GEM_KINDS, and selectToUpdate, a level counted from 1. gemAt() turns the two into a gem and
 * row() into its recipe. Touches change one of them and redraw: refresh() fills the strip and the
 * grid, then goes on to the cost panel. No gems or coins are changed here; requests go out and the
 * update events bring the new counts.
 */
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Gem/GemKinds.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Gem.h"
#include "rules/Prize.h"

namespace {

// The grid is built once with this fixed number of cells, so a gem above level 15 would have no
// cell.
constexpr int maxLevelCount = 15, IN_ROW = 5, KINDS = int(std::size(GEM_KINDS));
// The strip is 5 * 115 = 575 wide and so shows five kinds at a time; the others are reached by
// scrolling.
constexpr float KIND = 115, KINDS_W = 5 * KIND, RAISED = 16, CELL = 84, CELL_W = 118, CELL_H = 138;

// Joins gems into better ones: a kind, a level of it, and what the next one takes.
struct GemComposeFrame final : SlideWnd {
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("GEM_COMPOSE", {.look = "Wnd/template12", .size = {640, 800}, .overMenu = true});
    CreateElem({
        button("left", "jianTou_left", {0, 112, 32, 44}, &GemComposeFrame::onChangeBtn),
        button("right", "jianTou_right", {608, 112, 32, 44}, &GemComposeFrame::onChangeBtn),
        scroll("kinds", {32, 64, KINDS_W, 138}),
        button("kind", "", {KIND / 2 - 40, 0, 80, 80}, &GemComposeFrame::onSelect)
            .repeated(KINDS, KINDS, {KIND, 0})
            .in("kinds"),
        label("kind_name", "ht_20_cc_stroke_saddlebrown", {0, 0, KIND, 30})
            .repeated(KINDS, KINDS, {KIND, 0})
            .in("kinds"),
        panel("levels_bg", "tips_xinXiDi02", {10, 202, 620, 292}),
        scroll("levels", {24, 208, 596, 280}),
        panel("chosen", "hdxt_btXuanZhe", {0, 0, CELL + 24, CELL + 24}).in("levels").untouched(),
        control<ItemIcon>("level", {17, 12, CELL, CELL})
            .repeated(maxLevelCount, IN_ROW, {CELL_W, CELL_H})
            .in("levels")
            .on(MOUSE_UP, &GemComposeFrame::onSelectToUpdate),
        label("level_text", "ht_18_lc_stroke", {3, 0, CELL, 24}).in("level").untouched(),
        label("count", "ht_18_cc", {-17, 96, CELL_W, 26}).in("level").untouched(),
        richText("hints", {24, 498, 592, 58}),
        panel("cost", "tips_xinXiDi02", {10, 558, 620, 142}),
        label("highest", "ht_24_cc", {40, 610, 560, 40}).says("CURENT_GEM_LEVEL_TOO_HIGH"),
        control<ItemIcon>("source", {40, 10, 88, 88}).in("cost"),
        control<ItemIcon>("target", {492, 10, 88, 88}).in("cost"),
        label("levels_text", "ht_24_cc", {150, 44, 320, 36}).in("cost"),
        label("rate", "ht_20_cc", {150, 12, 320, 28}).in("cost").colour("lime"),
        richText("price", {20, 104, 290, 32}).in("cost"),
        richText("purse", {310, 104, 290, 32}).in("cost"),
        button("one_btn", "anNiu2_default", {60, 710, 210, 78}, &GemComposeFrame::onClickComposeOne)
            .says("COMPOSE_ONE"),
        button("all_btn", "anNiu2_default", {300, 710, 210, 78}, &GemComposeFrame::onClickComposeAll)
            .says("COMPOSE_ALL"),
    });
    for (const char* line : {"price", "purse"}) elem<RichDisplayer>(line).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("hints"),
                 "#GANTANHAO" + Localize_cns("LONG_DOWN_GEM") + "#br#GANTANHAO" + Localize_cns("COMPOSE_GEMS_TIPS"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    createKinds();
    for (const char* gem : {"source", "target"}) elem<ItemIcon>(gem).isFramed = false;
    // The handler keeps the level, not the gem, so a long press reads whichever kind is chosen at
    // that moment. It may use gemAt() without a test because refresh() hides the cells that have
    // no gem.
    for (int level = 1; level <= maxLevelCount; ++level)
      elem(nameOf("level", level))
          .on(LONG_PRESS, {[this, level](const GuiArgs& args) { showItemHint(gemAt(level)->entry, args.at); }, this});
    refreshOn(ITEM_UPDATE);
    // A change of coins touches just the price, the purse and the grey of the buttons, so the grid
    // need not be filled again.
    whileShown(HERO_INFO_UPDATE, &GemComposeFrame::refreshCashCost);
    beginsAnew = true;
  }

  // These names count from 1, like levels, while elem("kind", i) and args.index count from 0. That
  // is why onSelectToUpdate() adds 1.
  static std::string nameOf(const char* part, int number) { return part + std::to_string(number); }

  void createKinds() {
    elem<Scroll>("kinds").setAcross(true);
    elem<Scroll>("kinds").setContentSize(Size{KIND * float(KINDS), 138});
    for (int i = 0; i < KINDS; ++i) {
      elem("kind", i).setImage(GEM_KINDS[i].picture);
      elem("kind_name", i).setTitle(" " + Localize_cns(GEM_KINDS[i].name));
    }
  }

  // The level goes back to 1 but the kind stays. The offset puts the chosen kind at the right edge
  // of the strip: for index 7 it is 115 * 8 - 575 = 345, and that kind spans 805 to 920 of a view
  // from 345 to 920.
  void forget() override {
    chooseLowest();
    elem<Scroll>("kinds").setOffset(KIND * float(currentSelected + 1) - KINDS_W);  // the chosen one in view
  }
  void chooseLowest() {
    selectToUpdate = 1;
    elem<Scroll>("levels").setOffset(0);
  }

  // The place in the list of the kind stands for the level, so level 1 is element 0. Levels past
  // the end give null, which callers must test; levels below 1 must not be passed.
  const GemConfig* gemAt(int level) const {
    const std::vector<const GemConfig*> gems = equipRules().gems.ofKind(GEM_KINDS[currentSelected].kind);
    return level <= int(gems.size()) ? gems[size_t(level - 1)] : nullptr;
  }
  static int held(int entry) { return ItemSystem::getInstance().ItemCount(entry); }
  static std::string heldText(int entry) { return Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", held(entry)); }

  void refresh() override {
    for (int i = 0; i < KINDS; ++i) {
      // The chosen kind sits 16 higher than the rest: its picture is at y 4 and its name at 90,
      // the others at 20 and 106.
      const float lift = i == currentSelected ? 0 : RAISED;
      elem("kind", i).setPos(elem("kind", i).x(), lift + 4);
      elem("kind_name", i).setPos(elem("kind_name", i).x(), lift + 90);
    }
    // Ends up as the last level that has a gem, which gives the height of the grid below.
    int shown = 0;
    for (int level = 1; level <= maxLevelCount; ++level) {
      const GemConfig* gem = gemAt(level);
      elem(nameOf("level", level)).setVisible(gem);
      if (!gem) continue;
      shown = level;
      auto& cell = elem<ItemIcon>(nameOf("level", level));
      cell.isFramed = false;
      cell.show(gem->entry);
      cell.setImage(GEM_KINDS[currentSelected].cell);
      // A gem the player has none of stays visible and can still be chosen, but is half
      // transparent and marked in red.
      cell.setAlpha(held(gem->entry) ? 255 : 128);
      elem(nameOf("level_text", level)).setTitle(levelText(level));
      Control& count = elem(nameOf("count", level));
      count.setTitle(held(gem->entry) ? heldText(gem->entry) : Localize_cns("NONE"));
      count.setTitleColour(colourNamed(held(gem->entry) ? "ublack" : "red"));
    }
    // Rounds up to whole rows: 11 gems give (11 + 4) / 5 = 3 rows and a height of 414, 10 gems
    // give 2 rows and 276.
    elem<Scroll>("levels").setContentSize(Size{596, CELL_H * float((shown + IN_ROW - 1) / IN_ROW)});
    refreshUpdateCostWnd();
  }

  // --- what the next level takes

  const StoneCompounds* row() const {
    const GemConfig* gem = gemAt(selectToUpdate);
    return gem ? valueAt(equipRules().gems.compounds, gem->entry) : nullptr;
  }

  void refreshUpdateCostWnd() {
    const int at = selectToUpdate - 1;
    // Level 7 is at = 6, so column 1 and row 1, which is (123, 138). The mark is 24 larger than a
    // cell, hence it starts at 5 where cells start at 17, and both share a centre.
    elem("chosen").setPos(5 + CELL_W * float(at % IN_ROW), CELL_H * float(at / IN_ROW));
    elem("cost").setVisible(row());
    elem("highest").setVisible(!row());
    for (const char* merge : {"one_btn", "all_btn"}) elem(merge).setEnabled(row());
    // Everything below reads the recipe, so the highest level has to leave here, with its notice
    // shown and the buttons disabled.
    if (!row()) return;
    for (const auto& [icon, entry] : {std::pair("source", row()->source), std::pair("target", row()->entryId)}) {
      elem<ItemIcon>(icon).show(entry);
      elem<ItemIcon>(icon).setCount(heldText(entry));
    }
    const GemConfig *source = equipRules().gems.gem(row()->source), *target = equipRules().gems.gem(row()->entryId);
    if (source && target) {
      elem("levels_text").setTitle(levelText(source->level) + "==>" + levelText(target->level));
      elem("rate").setTitle(format("%s:%d%%", Localize_cns("SUCCESS_RATE"), row()->rate));
    }
    refreshCashCost();
  }

  // Also called straight from the coin event, when the highest level may be chosen, so it needs
  // its own test for a recipe.
  void refreshCashCost() {
    if (!row()) return;
    AddRdContent(elem<RichDisplayer>("price"), Localize_cns("COST_IN_ONE") + " " + priceText({{COINS, row()->funds}}));
    AddRdContent(elem<RichDisplayer>("purse"), purseText(COINS));
    // Grey is kept apart from enabled: the latter tells whether there is a recipe, grey that gems
    // above level 1 are short.
    for (const char* merge : {"one_btn", "all_btn"}) elem(merge).setGrey(lacksBetterGems());
  }

  // --- touches

  void onSelect(const GuiArgs& args) {
    // Another tap on the chosen kind must not throw away the chosen level and the scroll position.
    if (args.index == currentSelected) return;
    currentSelected = args.index;
    chooseLowest();
    refresh();
  }
  void onSelectToUpdate(const GuiArgs& args) {
    selectToUpdate = args.index + 1;
    refreshUpdateCostWnd();
  }
  void onChangeBtn(const GuiArgs& args) {
    auto& strip = elem<Scroll>("kinds");
    // Moves the strip by one kind, 115, to either side; the chosen kind stays the same until one
    // is tapped.
    strip.setOffset(strip.nextOffset() + (args.window == &elem("left") ? -KIND : KIND), true);
  }

  // Whoever lacks coins, or gems of the lowest level, is led to more. All other gems are made here.
  bool lacksBetterGems() const {
    // Reads the recipe without a test, so the caller makes sure there is one. A lack of coins does
    // not turn the buttons grey, nor does a lack of gems at level 1, since in those cases a tap
    // still leads somewhere.
    return selectToUpdate > 1 && isCovered({{COINS, row()->funds}}) && !isCovered(row()->material);
  }
  // Coins are checked before gems, and the first gem that is short ends the check with a tip. At
  // level 1 the ways to get that gem are opened as well. The names in back are the windows handed
  // on for the way back.
  bool mayCompose() const {
    const std::vector<std::string> back{"EquipMakeFrame", classname()};
    if (!row() || !hasCoins(row()->funds, alsoShort(row()->material), back)) return false;
    for (const Prize& gem : row()->material) {
      if (held(gem.entry) >= gem.count) continue;
      if (selectToUpdate == 1) showHowToGet(gem.entry, 0, back);
      tip("MATERIAL_NOT_ENOUGH");
      return false;
    }
    return true;
  }
  void onClickComposeOne() {
    if (mayCompose()) Send<C2G_EQUIP_STONE_COMPOUNDS>({row()->source});
  }
  void onClickComposeAll() {
    if (!mayCompose()) return;
    const int64_t tries = row()->tries(GetHeroProperty(HERO_COINS), &held);
    // The question names the price of the whole batch: 12 tries at 500 coins ask for 6000. The
    // product is 64 bits wide because tries is.
    ask(Localize_cns("GEM_MERGE_ALL", sumText(COINS, tries * row()->funds)),
        {[source = row()->source] { Send<C2G_EQUIP_STONE_COMPOUNDS_ALL>({source}); }, this});
  }

  int currentSelected = 0;  // of GEM_KINDS
  int selectToUpdate = 1;
};

REGISTER_WND(GemComposeFrame);

}  // namespace
