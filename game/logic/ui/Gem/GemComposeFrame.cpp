#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Gem/GemKinds.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Gem.h"
#include "rules/Prize.h"

namespace {

constexpr int maxLevelCount = 15, IN_ROW = 5, KINDS = int(std::size(GEM_KINDS));
constexpr float KIND = 115, RAISED = 16, CELL = 84, CELL_W = 118, CELL_H = 138;

// Joins gems into better ones: a kind, a level of it, and what the next one takes.
struct GemComposeFrame final : SlideWnd {
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("GEM_COMPOSE", Layer::Top);
    CreateElem({
        button("left", "jianTou_left", {8, 116, 44, 60}, &GemComposeFrame::onChangeBtn),
        button("right", "jianTou_right", {588, 116, 44, 60}, &GemComposeFrame::onChangeBtn),
        scroll("kinds", {58, 72, 524, 150}),
        panel("levels_bg", "tips_xinXiDi02", {10, 226, 620, 300}),
        scroll("levels", {24, 236, 596, 280}),
        richText("hints", {24, 532, 592, 56}),
        panel("cost", "tips_xinXiDi02", {10, 592, 620, 242}),
        label("highest", "ht_24_cc", {40, 690, 560, 40}).says("CURENT_GEM_LEVEL_TOO_HIGH"),
        control<ItemIcon>("source", {60, 28, 88, 88}).in("cost"),
        control<ItemIcon>("target", {472, 28, 88, 88}).in("cost"),
        label("levels_text", "ht_24_cc", {170, 54, 280, 36}).in("cost"),
        label("rate", "ht_20_cc", {180, 12, 260, 28}).in("cost").colour("lime"),
        richText("price", {20, 150, 580, 34}).in("cost"),
        richText("purse", {20, 190, 580, 34}).in("cost"),
        button("one_btn", "anNiu2_default", {60, 848, 210, 78}, &GemComposeFrame::onClickComposeOne)
            .says("COMPOSE_ONE"),
        button("all_btn", "anNiu2_default", {300, 848, 210, 78}, &GemComposeFrame::onClickComposeAll)
            .says("COMPOSE_ALL"),
    });
    for (const char* line : {"price", "purse"}) elem<RichDisplayer>(line).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("hints"),
                 "#GANTANHAO " + Localize_cns("LONG_DOWN_GEM") + "#br#GANTANHAO " + Localize_cns("COMPOSE_GEMS_TIPS"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    createKinds();
    createLevels();
    refreshOn(ITEM_UPDATE);
    whileShown(HERO_INFO_UPDATE, &GemComposeFrame::refreshCashCost);
  }

  static std::string nameOf(const char* part, int number) { return part + std::to_string(number); }

  void createKinds() {
    auto& strip = elem<Scroll>("kinds");
    strip.setAcross(true);
    strip.setContentSize(Size{KIND * float(KINDS), 150});
    for (int i = 0; i < KINDS; ++i) {
      const std::string kind = nameOf("kind", i + 1), name = nameOf("kind_name", i + 1);
      CreateElem({button(kind, GEM_KINDS[i].picture, {KIND * float(i) + 18, RAISED + 4, 80, 80}),
                  label(name, "ht_18_cc_stroke", {KIND * float(i), RAISED + 90, KIND, 30}).says(GEM_KINDS[i].name)},
                 &strip);
      elem(kind).on(MOUSE_UP, {[this, i] { onSelect(i); }, this});
    }
  }

  void createLevels() {
    auto& grid = elem<Scroll>("levels");
    CreateElem({picture("chosen", "baoShiXuanZhong", {0, 0, 120, 120}).untouched()}, &grid);
    for (int i = 0; i < maxLevelCount; ++i) {
      const float x = CELL_W * float(i % IN_ROW), y = CELL_H * float(i / IN_ROW);
      const std::string cell = nameOf("level", i + 1);
      CreateElem({control<ItemIcon>(cell, {x + 17, y + 10, CELL, CELL}),
                  label(nameOf("level_text", i + 1), "ht_18_lc_stroke", {x + 20, y + 10, CELL, 24}).untouched(),
                  label(nameOf("count", i + 1), "ht_18_cc", {x, y + 100, CELL_W, 26})},
                 &grid);
      elem(cell).on(MOUSE_UP, {[this, i] { onSelectToUpdate(i + 1); }, this});
      elem(cell).on(LONG_PRESS, {[this, i](const GuiArgs& args) { showItemHint(gemAt(i + 1)->entry, args.at); }, this});
    }
  }

  void onShow() override {
    selectToUpdate = 1;
    SlideWnd::onShow();
  }

  const GemConfig* gemAt(int level) const {
    const std::vector<const GemConfig*> gems = equipRules().gems.ofKind(GEM_KINDS[currentSelected].kind);
    return level <= int(gems.size()) ? gems[size_t(level - 1)] : nullptr;
  }
  static int held(int entry) { return ItemSystem::getInstance().ItemCount(entry); }

  void refresh() override {
    for (int i = 0; i < KINDS; ++i) {
      const float lift = i == currentSelected ? 0 : RAISED;
      elem(nameOf("kind", i + 1)).setPos(KIND * float(i) + 18, lift + 4);
      elem(nameOf("kind_name", i + 1)).setPos(KIND * float(i), lift + 90);
    }
    int shown = 0;
    for (int level = 1; level <= maxLevelCount; ++level) {
      const GemConfig* gem = gemAt(level);
      for (const char* part : {"level", "level_text", "count"}) elem(nameOf(part, level)).setVisible(gem);
      if (!gem) continue;
      shown = level;
      auto& cell = elem<ItemIcon>(nameOf("level", level));
      cell.show(gem->entry);
      cell.setAlpha(held(gem->entry) ? 255 : 128);
      elem(nameOf("level_text", level)).setTitle(levelText(level));
      Control& count = elem(nameOf("count", level));
      count.setTitle(held(gem->entry) ? countText(held(gem->entry)) : Localize_cns("GEM_NONE"));
      count.setTitleColour(colourNamed(held(gem->entry) ? "navajowhite" : "red"));
    }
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
    elem("chosen").setPos(CELL_W * float(at % IN_ROW) - 1, CELL_H * float(at / IN_ROW) - 8);
    elem("cost").setVisible(row());
    elem("highest").setVisible(!row());
    if (!row()) return;
    for (const auto& [icon, entry] : {std::pair("source", row()->source), std::pair("target", row()->entryId)}) {
      elem<ItemIcon>(icon).show(entry);
      elem<ItemIcon>(icon).setCount(countText(held(entry)));
    }
    const GemConfig *source = equipRules().gems.gem(row()->source), *target = equipRules().gems.gem(row()->entryId);
    if (source && target) elem("levels_text").setTitle(levelText(source->level) + " → " + levelText(target->level));
    elem("rate").setTitle(format("%s: %d%%", Localize_cns("SUCCESS_RATE"), row()->rate));
    refreshCashCost();
  }

  void refreshCashCost() {
    if (!row()) return;
    AddRdContent(elem<RichDisplayer>("price"), Localize_cns("COST_IN_ONE") + " " + priceText({{COINS, row()->funds}}));
    AddRdContent(elem<RichDisplayer>("purse"), Localize_cns("GEM_PURSE") + " " + purseText(COINS));
  }

  // --- touches

  void onSelect(int kind) {
    if (kind == currentSelected) return;
    currentSelected = kind;
    selectToUpdate = 1;
    refresh();
  }
  void onSelectToUpdate(int level) {
    selectToUpdate = level;
    refreshUpdateCostWnd();
  }
  void onChangeBtn(const GuiArgs& args) {
    auto& strip = elem<Scroll>("kinds");
    const float way = args.window == &elem("left") ? -KIND : KIND;
    strip.setOffset(std::clamp(strip.offset() + way, 0.f, strip.longest()), true);
  }

  bool mayCompose() const {
    static const WngMrg::Names BACK{"EquipMakeFrame", "GemComposeFrame"};
    if (!row() || !canPay({{COINS, row()->funds}}, BACK)) return false;
    for (const Prize& gem : prizesOf(row()->material)) {
      if (canPay({gem})) continue;
      if (selectToUpdate == 1) showHowToGet(gem.entry, BACK);
      return false;
    }
    return true;
  }
  void onClickComposeOne() {
    if (mayCompose()) Send<C2G_EQUIP_STONE_COMPOUNDS>({row()->source});
  }
  void onClickComposeAll() {
    if (mayCompose()) Send<C2G_EQUIP_STONE_COMPOUNDS_ALL>({row()->source});
  }

  int currentSelected = 0;  // of GEM_KINDS
  int selectToUpdate = 1;
};

REGISTER_WND(GemComposeFrame);

}  // namespace
