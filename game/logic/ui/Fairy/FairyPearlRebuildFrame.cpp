/*
 * Washes a pearl for a price, shows what was rolled and has the player keep or drop it. refresh
 * draws the pearl in view and, if the fairy system holds a result for it, switches from the cost
 * half to the result half. onRecast sends the wash; onResult turns to the washed pearl and
 * refreshes. onKeep and onCancel both ask through compare, send the decision, go back to the
 * chosen pearl and drop the stored result. In one-key mode keeping closes the window, while
 * dropping opens the choice of a target again.
 */
#include "game/logic/ui/Fairy/FairyPearlRebuildFrame.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyPearlOneKeyRebuildFrame.h"
#include "game/logic/ui/Fairy/PearlWords.h"
#include "game/logic/ui/Fairy/PlainCost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr ConfirmFrom LINGZHUCHONGSU{"LINGZHUCHONGSU"};
constexpr auto WEEK = "NCCS";  // counts how often pearls are washed
constexpr int HOLY_WATER = SpecailItemId::LINGZHUSHENGSHUI;

// Rolls other words for a pearl. What that brings waits until the player keeps or drops it.
struct FairyPearlRebuildFrame final : BaseWnd {
  void showPearlRebuildFrame(int pearl) {
    // pearlIndex can move to a washed pearl later on, while chosen remembers where to return to.
    pearlIndex = chosen = pearl;
    showWnd();
  }
  void jumpToPearlRebuildFrame(int pearl) {
    showPearlRebuildFrame(pearl);
    // Raised only after the window is shown, because forget() clears it and a call during the
    // showing would undo the mode.
    isOnOneKey = true;
    showFairyPearlOneKeyRebuildFrame(pearl, *this);
  }
  bool hasSubject() const override { return FairySystem::getInstance().getPearlInfo(pearlIndex); }

  void onLoad() override {
    buildScreen("PEARL_TEXT21", {.layer = Layer::Modal, .size = {640, 730}});
    CreateElem({
        panel("now_bg", "tips", {20, 76, 600, 120}),
        label("now_title", "ht_22_cc_stroke", {20, 90, 600, 34}).says("PEARL_TEXT22").colour("navajowhite"),
        label("now", "ht_24_cc", {40, 132, 560, 40}),
        panel("choices_bg", "tips", {20, 206, 600, 230}),
        label("choices_title", "ht_22_cc_stroke", {20, 220, 600, 34}).says("PEARL_TEXT23").colour("navajowhite"),
        richText("choices", {50, 262, 540, 156}),
        label("week", "ht_20_cc", {20, 444, 600, 32}).colour("cyan"),
        panel("cost", "tips", {20, 480, 600, 146}),
        control<PlainCost>("recast", {124, 10, 84, 84}).in("cost"),
        control<CostTile>("water", {392, 10, 84, 84}).in("cost"),
        checkBox("use_water", "gouxuan_tab", {310, 24, 56, 55}).in("cost"),
        area("no_water", {310, 24, 56, 55}).in("cost"),
        button("recast_btn", "anNiu2_default", {210, 636, 220, 78}, &FairyPearlRebuildFrame::onRecast)
            .says("PEARL_TEXT10"),
        panel("result", "tips", {20, 480, 600, 146}),
        label("result_title", "ht_22_cc_stroke", {0, 10, 600, 34}).in("result").says("PEARL_TEXT30").colour("gold"),
        richText("result_text", {20, 44, 560, 92}).in("result"),
        button("keep_btn", "anNiu2_default", {80, 636, 220, 78}, &FairyPearlRebuildFrame::onKeep).says("DIANJITIHUAN"),
        button("cancel_btn", "anNiu7_default", {340, 636, 220, 78}, &FairyPearlRebuildFrame::onCancel).says("CANCEL"),
    });
    for (const char* text : {"choices", "result_text"}) elem<RichDisplayer>(text).setCentred(true, true);
    for (const char* tile : {"recast", "water"}) {
      elem<CostTile>(tile).enough = "white";
      elem<CostTile>(tile).lacking = "red_33";
    }
    elem<CostTile>("water").mayLeave = false;  // the box beside it leads there
    // This area covers the same rectangle as the check box. While the water is lacking it takes
    // the touch and shows how to get some, instead of letting the box be ticked.
    elem("no_water").on(MOUSE_UP, {[] { showHowToGet(HOLY_WATER); }, this});
    beginsAnew = true;
    refreshOn(FAIRY_UPDATE, CHONGZHU_WEEK);
    // A change of items redraws only the costs, so a result that is waiting stays as it is.
    whileShown(ITEM_UPDATE, &FairyPearlRebuildFrame::refreshItem);
    whileShown(FAIRY_PEARL_RECAST, &FairyPearlRebuildFrame::onResult);
  }

  void askServer() override { Workshop::askCount(WEEK); }
  void forget() override { isOnOneKey = false; }

  void refresh() override {
    if (!hasSubject()) return hideWnd();
    // Begins with the cost half; the end of this method switches to the result if one waits for
    // this pearl. Without this, the result half would stay up after a decision.
    showResult(false);
    const FairyPearl& pearl = this->pearl(pearlIndex);
    elem("now").setTitle(textOf(pearlIndex, pearl.words, pearl.value));
    elem("now").setTitleColour(colourNamed(colourOf(pearl.words, pearl.value)));
    AddRdContent(elem<RichDisplayer>("choices"), pearlChoices(pearlIndex, pearl.level),
                 {.defalut_font = "ht_24_lc", .default_color = "oldlace"});
    // The count may not be known yet, and until it is the label stays empty.
    const auto washes = Workshop::getInstance().count(WEEK);
    elem("week").setTitle(washes ? Localize_cns("ACTICITY_FAIRY_REBUILD", *washes) : "");
    refreshItem();
    const auto* info = FairySystem::getInstance().getRebuildInfo();
    // A result for another pearl is not shown here, as its words would be compared with the wrong
    // ones.
    if (info && info->index == pearlIndex) showRebuildInfo();
  }

  void refreshItem() {
    const FairyPearlConfig* row = price();
    auto &recast = elem<CostTile>("recast"), &water = elem<CostTile>("water");
    // A missing row means that washing is free or unknown. The tile is hidden then, and its old
    // refusal must not block the button.
    recast.setVisible(row);
    if (row) recast.setCost(row->recastItemList.entry, row->recastItemList.count);
    setRefusal(elem("recast_btn"), row ? recast.refusal() : WhyNot());
    water.setCost(HOLY_WATER, 1);
    elem("no_water").setVisible(!water.isEnough());
    // Takes the tick away when the water has run out, so that onRecast does not offer what is no
    // longer there.
    if (!water.isEnough()) elem<CheckBox>("use_water").setChecked(false);
  }

  void onRecast() {
    const FairyPearlConfig* row = price();
    if (!row) return;
    const auto named = [](int entry, int count) {
      return ItemSystem::getInstance().getItemName(entry) + "*" + std::to_string(count);
    };
    std::string cost = named(row->recastItemList.entry, row->recastItemList.count);
    const Item* water = ItemSystem::getInstance().getItemLogicInfoByEntry(HOLY_WATER);
    // An id of 0 tells the server to wash without holy water. The real id is sent only if the item
    // is found and the box is ticked.
    const int64_t holyWaterId = water && elem<CheckBox>("use_water").isChecked() ? water->data.id : 0;
    // The question lists both prices in one line: each is a name, a star and a count, such as "*3"
    // for three, with a comma between them.
    if (holyWaterId) cost += "," + named(HOLY_WATER, 1);
    // Pearl and water are copied into the request, so the answer applies to what the question
    // named even if the view has changed by then.
    ask(Localize_cns("PEARL_TEXT29", XmlConverter::coloured("orange", cost)),
        LINGZHUCHONGSU.at(row->recastItemList.count),
        [pearl = pearlIndex, holyWaterId] { Send<C2G_FAIRY_PEARL_RECAST>({pearl, holyWaterId}); });
  }

  // --- the result

  // Whoever has turned to another pearl meanwhile sees the one that was washed, until he has decided.
  void onResult() {
    const int washed = FairySystem::getInstance().getRebuildInfo()->index;
    if (!FairySystem::getInstance().getPearlInfo(washed)) return;
    // Only pearlIndex moves, not chosen, so that the decision can lead back. refresh then finds
    // the result's index equal to pearlIndex and shows it.
    pearlIndex = washed;
    refresh();
  }

  // What a washing has brought is paid for, and waits until the player decides, also when he has left meanwhile.
  void showRebuildInfo() {
    const auto* info = FairySystem::getInstance().getRebuildInfo();
    if (!info || !FairySystem::getInstance().getPearlInfo(info->index)) return;
    // The window keeps its own copy. The questions and requests below use it, so they refer to the
    // result the player saw.
    result = *info;
    showResult(true);
    AddRdContent(elem<RichDisplayer>("result_text"), colouredText(result.index, result.words, result.value));
  }

  void onKeep() {
    compare("PEARL_TEXT32", [this] {
      Send<C2G_FAIRY_PEARL_RECAST_CONFIRM>({result.index});
      // The view returns to the pearl he came for, which matters when onResult had turned to
      // another one.
      pearlIndex = chosen;
      FairySystem::getInstance().dropRebuild();  // what follows is the spirit with its new bonuses
      if (isOnOneKey) hideWnd();
    });
  }
  // What was paid for is kept until its server knows that nobody wants it, and then nobody can take it any more.
  void onCancel() {
    compare("PEARL_TEXT33", [this] {
      Send<C2G_FAIRY_PEARL_RECAST_CANCEL>({result.index});
      pearlIndex = chosen;
      FairySystem::getInstance().dropRebuild();  // no server has to answer that
      // Has to follow dropRebuild, or refresh could find the stored result again and bring it back
      // into view. Unlike onKeep, dropping redraws by itself, because the pearl has not changed
      // and no update needs to come.
      refresh();
      // One-key mode goes straight on to the next try, with the target to be chosen anew.
      if (isOnOneKey) jumpToPearlRebuildFrame(pearlIndex);
    });
  }
  // Puts the present words and the rolled ones into one question and runs act only when it is
  // confirmed. The pearl must exist, which showRebuildInfo has checked before the buttons appear.
  void compare(const char* question, std::function<void()> act) {
    const FairyPearl& now = pearl(result.index);
    ask(Localize_cns("PEARL_TEXT31", colouredText(result.index, now.words, now.value),
                     colouredText(result.index, result.words, result.value)) +
            "#br" + Localize_cns(question),
        {[act = std::move(act)] { act(); }, this});
  }

  // Cost and result lie in the same place, so exactly one of the two groups may be visible. The
  // way back is hidden along with the cost while a decision is due.
  void showResult(bool waits) {
    for (const char* part : {"cost", "recast_btn", "return"}) elem(part).setVisible(!waits);
    for (const char* part : {"result", "keep_btn", "cancel_btn"}) elem(part).setVisible(waits);
  }

  // The caller must know that the pearl exists: refresh makes sure through hasSubject, and the
  // result's pearl is tested before it is shown.
  static const FairyPearl& pearl(int index) { return *FairySystem::getInstance().getPearlInfo(index); }
  // The level is the pearl's present one, for rolled words too, so old and new are compared at the
  // same level.
  static std::string textOf(int index, const std::vector<int32_t>& words, double rolled) {
    return FairySystem::getInstance().pearlText(index, pearl(index).level, words, rolled);
  }
  // The first word and the rolled value set the colour for the whole line; without words it is
  // white.
  static std::string colourOf(const std::vector<int32_t>& words, double rolled) {
    return words.empty() ? "white" : FairySystem::getInstance().getPearlRangeColor(words[0], rolled).colour;
  }
  static std::string colouredText(int index, const std::vector<int32_t>& words, double rolled) {
    return XmlConverter::coloured(colourOf(words, rolled), textOf(index, words, rolled));
  }
  const FairyPearlConfig* price() const {  // nothing when it costs nothing
    // Washing is priced by the level 0 row for every level of the pearl.
    const FairyPearlConfig* row = valueAt(FairySystem::getInstance().tables().pearls, pearlIndex, 0);
    return row && row->recastItemList.entry ? row : nullptr;
  }

  int pearlIndex = 1, chosen = 1;  // in view, and the one that he came for
  bool isOnOneKey = false;
  G2C_FAIRY_PEARL_RECAST result;
};

REGISTER_WND(FairyPearlRebuildFrame);

}  // namespace

void showFairyPearlRebuildFrame(int pearl) { windowOf<FairyPearlRebuildFrame>().showPearlRebuildFrame(pearl); }
// Opens the same window as above, but with the choice of a target over it and one-key mode on.
void jumpToPearlRebuildFrame(int pearl) { windowOf<FairyPearlRebuildFrame>().jumpToPearlRebuildFrame(pearl); }
