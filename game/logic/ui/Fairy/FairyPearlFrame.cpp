/*
 * Shows the four pearls side by side and, below them, a card for the chosen one with its words,
 * progress, cost and buttons. refresh draws the row of pearls and then calls showChosen for the
 * card; both take the level from levelOf, where 0 stands for a pearl that is not open yet.
 * Touching a pearl changes pearlIndex, which the card and all requests use. Levelling only sends a
 * message, and the view changes when FAIRY_UPDATE or ITEM_UPDATE brings refresh back. Washing is
 * handed on to the rebuild window.
 */
#include "game/logic/ui/Fairy/FairyPearlFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyPearlRebuildFrame.h"
#include "game/logic/ui/Fairy/PearlWords.h"
#include "game/logic/ui/Fairy/PlainCost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Both tables are read with pearl - 1 and need an entry for each of the FAIRY_PEARLS pearls.
constexpr int MODELS[] = {9125, 9127, 9128, 9126};
constexpr const char* NAMES[] = {"PEARL_TEXT3", "PEARL_TEXT4", "PEARL_TEXT5", "PEARL_TEXT6"};

// The four pearls, and what can be done for the chosen one.
struct FairyPearlFrame final : BaseWnd {
  bool hasSubject() const override { return !FairySystem::getInstance().getFairyList().empty(); }

  void onLoad() override {
    buildScreen("PEARL_TEXT1", Layer::Modal);
    CreateElem({
        panel("pearl", "lzft_lingZhuBg01", {20, 74, 295, 174})
            .repeated(FAIRY_PEARLS, 2, {305, 180})
            .on(MOUSE_UP, &FairyPearlFrame::onPearl),
        figure("model", {70, 10, 155, 122}).in("pearl").untouched(),
        picture("lock", "suo02", {122, 52, 50, 56}).in("pearl").untouched(),
        label("name", "ht_22_cc_stroke", {10, 134, 275, 32}).in("pearl").untouched(),
        panel("card", "tips", {20, 436, 600, 416}),
        label("card_title", "ht_24_cc_stroke", {0, 12, 600, 36}).in("card").says("PEARL_TEXT7").colour("gold"),
        richText("words", {40, 52, 520, 170}).in("card"),
        button("rebuild_btn", "anNiu2_default", {40, 214, 250, 70}, &FairyPearlFrame::onRebuild)
            .in("card")
            .says("PEARL_TEXT10"),
        button("one_key_btn", "anNiu2_default", {310, 214, 250, 70}, &FairyPearlFrame::onOneKey)
            .in("card")
            .says("PEARL_TEXT37"),
        label("progress", "ht_20_lc", {40, 308, 230, 32}).in("card"),
        panel("trough", "jingDuTiao_bg", {40, 346, 230, 30}).in("card"),
        picture("bar", "jingDuTiaoNei", {44, 350, 222, 22}).in("card"),
        control<PlainCost>("cost", {294, 290, 68, 68}).in("card"),
        button("level_btn", "anNiu2_default", {386, 314, 180, 72}, &FairyPearlFrame::onLevel).in("card"),
        label("most", "ht_24_cc", {40, 320, 520, 50}).in("card").says("PEARL_TEXT28").colour("orange"),
        richText("note", {30, 868, 490, 70}),
    });
    AddRdContent(elem<RichDisplayer>("note"), Localize_cns("PEARL_TEXT2"),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    elem<CostTile>("cost").enough = "white";
    elem<CostTile>("cost").lacking = "red_33";
    refreshOn(FAIRY_UPDATE, ITEM_UPDATE);
  }

  // The models are added on each showing and cleared on each hiding, so they do not pile up when
  // the window is opened again.
  void onShow() override {
    BaseWnd::onShow();
    for (int pearl = 1; pearl <= FAIRY_PEARLS; ++pearl) {
      auto& viewer = elem<ActorViewer>("model", pearl - 1);
      Actor& model = viewer.add(MODELS[pearl - 1]);
      model.direction = 4;
      model.scale = 1.9f;
    }
  }

  void onHide() override {
    for (int pearl = 1; pearl <= FAIRY_PEARLS; ++pearl) elem<ActorViewer>("model", pearl - 1).clear();
    BaseWnd::onHide();
  }

  void refresh() override {
    // The companion may be gone by the time an update arrives, and then there is nothing left to
    // draw.
    if (!hasSubject()) return hideWnd();
    for (int pearl = 1; pearl <= FAIRY_PEARLS; ++pearl) {
      const int level = levelOf(pearl);
      elem("pearl", pearl - 1).setImage(pearl == pearlIndex ? "lzft_lingZhuBg02" : "lzft_lingZhuBg01");
      elem("lock", pearl - 1).setVisible(level == 0);
      elem("name", pearl - 1).setTitle(Localize_cns(NAMES[pearl - 1]) + (level ? " " + levelText(level) : ""));
    }
    showChosen();
  }

  // The card has three states. At level 0 it offers the possible words and a button to open the
  // pearl; in between it shows words, progress and the price of the next level; from pearlMaxLevel
  // on, cost, progress and level button give way to a single line.
  void showChosen() {
    const int level = levelOf(pearlIndex);
    const bool most = level >= opFairyConfig::pearlMaxLevel;
    elem("card_title").setVisible(!level);
    elem("words").setPos(40, level ? 24 : 52);
    // wordsOf reads the pearl's info without a test. That holds because levelOf gives 0 when there
    // is no info, and level 0 takes the other branch.
    AddRdContent(elem<RichDisplayer>("words"), level ? wordsOf(level) : pearlChoices(pearlIndex, 0),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    for (const char* name : {"rebuild_btn", "one_key_btn"}) elem(name).setVisible(level);
    for (const char* name : {"progress", "trough", "bar"}) elem(name).setVisible(level && !most);
    elem("most").setVisible(most);

    // The row of the present level holds the price and the progress needed for the next one. It
    // can be missing; then the cost is hidden and 100 stands in as the needed value.
    const FairyPearlConfig* row = valueAt(FairySystem::getInstance().tables().pearls, pearlIndex, level);
    auto& cost = elem<CostTile>("cost");
    cost.setVisible(!most && row && row->itemList.entry);
    if (cost.isVisible()) cost.setCost(row->itemList.entry, row->itemList.count);
    // A hidden tile may still hold the cost of the pearl seen before, so its refusal counts only
    // while it is visible.
    setRefusal(elem("level_btn"), cost.isVisible() ? cost.refusal() : WhyNot());
    elem("level_btn").setVisible(!most);
    elem("level_btn").setTitle(Localize_cns(level ? "PEARL_TEXT15" : "PEARL_TEXT9"));
    const int progress = FairySystem::getInstance().getPearlValue(pearlIndex), needed = row ? row->needValue : 100;
    elem("progress")
        .setTitle(Localize_cns("PEARL_TEXT14") + Localize_cns("MAOHAO") + format("%d/%d", progress, needed));
    setBar(*elem("bar").draws()[0], progress, needed);
  }

  // What the words of the pearl in view are worth now, and at the next level.
  std::string wordsOf(int level) const {
    const FairySystem& system = FairySystem::getInstance();
    const FairyPearl& pearl = *system.getPearlInfo(pearlIndex);
    std::string text;
    // At level 3 this writes a block for 3 and one for 4, with the same words and rolled value;
    // only the level passed to pearlText differs. If the table has no row for the next level, the
    // loop ends after the first block.
    for (const int at : {level, level + 1}) {
      if (at > level && !valueAt(system.tables().pearls, pearlIndex, at)) break;
      text += (text.empty() ? "" : "#br") +
              XmlConverter::coloured("navajowhite", Localize_cns(at == level ? "PEARL_TEXT11" : "PEARL_TEXT12") +
                                                        Localize_cns("MAOHAO") + levelText(at));
      for (int word : pearl.words)
        text += "#br" + XmlConverter::coloured(system.getPearlRangeColor(word, pearl.value).colour,
                                               system.pearlText(pearlIndex, at, {word}, pearl.value));
    }
    return text;
  }

  void onPearl(const GuiArgs& args) {
    // Panels count from 0 and pearls from 1: the third panel has index 2 and selects pearl 3.
    if (becomes(pearlIndex, args.index + 1)) refresh();
  }

  void onLevel() { Send<C2G_FAIRY_PEARL_LEVEL>({pearlIndex}); }
  // Both buttons lead to the same rebuild window; the second also opens the choice of a target
  // over it.
  void onRebuild() { showFairyPearlRebuildFrame(pearlIndex); }
  void onOneKey() { jumpToPearlRebuildFrame(pearlIndex); }

  static int levelOf(int pearl) {
    const FairyPearl* info = FairySystem::getInstance().getPearlInfo(pearl);
    return info ? info->level : 0;
  }

  int pearlIndex = 1;
};

REGISTER_WND(FairyPearlFrame);

}  // namespace

void showFairyPearlFrame() { windowOf<FairyPearlFrame>().showWnd(); }
