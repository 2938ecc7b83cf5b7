/*
 * Rerolls the factor behind a piece's base value and lets the player choose between old and new.
 * baseFactorValue is the factor in force and cast_value the one that waits, with zero meaning that
 * none does. refresh() draws the window from these two, and the buttons only send requests, so a
 * change shows once the piece's data has changed. The button for the best roll sends a request of
 * its own. How keeping and dropping are confirmed depends on isBetter().
 */
#include "game/logic/ui/EquipMake/EquipResetAttributeFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/Gem/CoinLine.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

// As many rows are built once in onLoad(); showValues() hides those for which the piece has no
// value.
constexpr size_t VALUES = 3;  // that a piece may have

// Casts the base value of a piece anew. The new one waits until the player keeps or drops it.
struct EquipResetAttributeFrame final : WorkshopWnd {
  void onLoad() override {
    buildScreen("EQUIP_INTENSIFY_TIPS9", Layer::Modal);
    CreateElem({
        control<PieceCard>("card", {40, 110, 560, 120}),
        label("value_title", "ht_24_cc_stroke", {40, 308, 560, 36}).says("EQUIP_INTENSIFY_TIPS8"),
        panel("value_bg", "chongZhuTiao", {40, 360, 560, 80}).repeated(int(VALUES), 1, {0, 80}),
        richText("base_value", {0, 0, 560, 80}).in("value_bg"),
        area("cost", {0, 0, 640, 960}).untouched(),
        area("cost_bg", {0, 620, 640, 227}).in("cost"),
        panel("cost_bg_card", "tips_xinXiDi02", {10, 0, 620, 227}).in("cost_bg").untouched(),
        label("cost_title", "ht_24_lc_stroke", {24, 8, 180, 36}).in("cost_bg").says("EQUIP_INTENSIFY_TIPS7"),
        control<MaterialRow>("materials", {0, 44, 625, 120}).in("cost_bg"),
        label("activity", "ht_18_cc", {0, 158, 640, 26}).in("cost_bg").colour("gold"),
        richText("price", {0, 184, 640, 36}).in("cost_bg"),
        button("max_btn", "anNiu2_default", {20, 851, 220, 78}, &EquipResetAttributeFrame::onClickMax).in("cost"),
        picture("max_water", "chongZhuShengShui", {12, 18, 40, 40}).in("max_btn").untouched(),
        label("max_title", "ht_20_cc", {54, 0, 156, 74}).in("max_btn").says("EQUIP_INTENSIFY_TIPS24").untouched(),
        button("reset_btn", "anNiu2_default", {250, 851, 230, 78}, &EquipResetAttributeFrame::onClickSendMsgReset)
            .in("cost")
            .says("EQUIP_INTENSIFY_TIPS6"),
        area("result", {0, 0, 640, 960}).untouched(),
        area("result_bg", {0, 620, 640, 227}).in("result"),
        panel("result_bg_card", "tips_xinXiDi02", {10, 0, 620, 227}).in("result_bg").untouched(),
        label("result_title", "ht_24_lc_stroke", {24, 8, 400, 36}).in("result_bg").says("EQUIP_INTENSIFY_TIPS17"),
        panel("next_bg", "tiHuanTiao", {45, 80, 550, 70}).in("result_bg"),
        richText("next", {0, 0, 550, 70}).in("next_bg"),
        button("keep_btn", "anNiu7_default", {210, 851, 230, 78}, &EquipResetAttributeFrame::onClickSureReset)
            .in("result")
            .says("EQUIP_INTENSIFY_TIPS18"),
        button("cancel_btn", "anNiu6_default", {500, 845, 107, 88}, &EquipResetAttributeFrame::onClickCancelReset)
            .in("result"),
    });
    putSlotAbove();
    // The same place as cancel_btn, which belongs to the result area.
    elem("return").setPos(500, 845);
    // refresh() reads whether this area is visible before showResult() sets it, so it needs a
    // defined state from the start.
    elem("result").setVisible(false);
    elem("card").child("value")->setVisible(false);  // it stands below, with its highest
    MaterialRow& materials = buildMaterials();
    materials.countFont = "ht_20_cc";
    materials.step = 115;
    for (const char* line : {"next", "price"}) elem<RichDisplayer>(line).setCentred(true, true);
    for (size_t row = 0; row < VALUES; ++row) elem<RichDisplayer>("base_value", row).setCentred(true, true);
    // The last two are the server's replies to a cast and to a choice; the others cover changes in
    // the bag, the hero and the week's activity.
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, CHONGZHU_WEEK, EQUIP_RESET_RETURN, EQUIP_RESET_CHOOSE_RETURN);
  }

  void askServer() override { Workshop::askCount("NCCZ"); }  // one line tells it: no cell is wide enough

  void refresh() override {
    WorkshopWnd::refresh();
    elem<PieceCard>("card").show(piece());
    showValues();
    const std::optional<int> count = Workshop::getInstance().count("NCCZ");
    // An unknown count leaves the line blank, whereas a count of 0 is shown.
    elem("activity").setTitle(count ? Localize_cns("CHONGZHU_ACTIVITY", *count) : "");
    elem<MaterialRow>("materials").show(price().material);
    AddRdContent(elem<RichDisplayer>("price"), coinPrice(price().funds));
    // Stays in normal colour when only coins are short, because refusal() gives null then and the
    // click leads on to hasCoins().
    elem("reset_btn").setGrey(refusal());
    setRefusal(elem("max_btn"), whyShortOf({CAST_WATER}));
    elem("max_btn").setGrey(bestRefusal());
    if (elem("result").isVisible() && !build().cast_value) Log::Debug("get result_ratio  is nil ");
    // A factor other than zero counts as a waiting result. showNext() must run only then, since it
    // would otherwise preview a factor of zero.
    showResult(build().cast_value);
    if (build().cast_value) showNext();
  }

  void showValues() {
    const std::vector<Bonus> values = baseValues(piece());
    for (size_t row = 0; row < VALUES; ++row) {
      elem("value_bg", row).setVisible(row < values.size());
      // Skips the rows just hidden, as values has no entry for them.
      if (row >= values.size()) continue;
      const double highest = atBestRoll(piece(), values[row]);
      AddRdContent(elem<RichDisplayer>("base_value", row),
                   valueText(piece(), values[row]) + " " +
                       XmlConverter::coloured("orange", "(" + Localize_cns("EQUIP_INTENSIFY_TIPS20") +
                                                            equipValueText(*piece().ref, highest) + ")"),
                   {.defalut_font = "HT_24_lc_stroke"});
    }
  }

  void showNext() {
    // Puts the waiting factor into a preview of the piece, so that its value and colour come from
    // the same functions as the present ones. The piece itself stays as it is.
    const Own<Item> next =
        afterWork(piece(), [this](ItemRecord& cast) { cast.equip_build.baseFactorValue = build().cast_value; });
    // An equal factor gets no arrow at all.
    const char* arrow = isBetter() ? "#EFFECT_UP" : build().cast_value < build().baseFactorValue ? "#EFFECT_DOWN" : "";
    // Only the last of the base values is shown, so the list must not be empty.
    AddRdContent(elem<RichDisplayer>("next"), valueText(*next, baseValues(*next).back()) + arrow + " ",
                 {.defalut_font = "HT_24_lc_stroke"});
  }

  static std::string valueText(const Item& item, const Bonus& value) {
    constexpr const char* COLOURS[] = {"lime", "lime", "cyan", "orange"};
    // The grade belongs to the item passed in, so the preview is coloured by the new factor, not
    // the old. Clamping keeps the index inside the four colours: a grade of -1 gives the first,
    // and 5 gives orange.
    const int grade = equipRules().factorGrade(item.data.entry, item.data.equip_build.baseFactorValue);
    return XmlConverter::coloured(
        COLOURS[std::clamp(grade, 0, 3)],
        bonusText(ItemSystem::getInstance().attribute(value.attribute).name, equipValueText(*item.ref, value.value)));
  }

  // A best roll of 1 or less counts as nothing to gain: 1.0 gives the refusal, 1.2 gives null.
  const char* bestRefusal() const { return bestRoll(piece()) <= 1 ? "EQUIP_INTENSIFY_TIPS25" : nullptr; }
  const char* refusal() const {  // whoever has too few coins is led to more before he reads of materials
    // The order matters: nothing to gain comes first, then coins, then materials. Null does not
    // mean that all can be paid, as a lack of coins gives null too.
    if (bestRefusal()) return bestRefusal();
    return isCovered({{COINS, price().funds}}) ? whyShort(price().material) : nullptr;
  }
  // Nobody gets coins or material for what cannot become better.
  void onClickSendMsgReset() {
    // With all in hand refusal() is not asked, so the cast is sent even if nothing can be gained.
    // With coins but too little material the player gets a tip. With too few coins and something
    // to gain, hasCoins() takes over and is told of the missing material as well.
    const bool hasAll = isCovered({{COINS, price().funds}}) && isCovered(price().material);
    if (const char* why = hasAll ? nullptr : refusal()) return tip(why);
    if (hasCoins(price().funds, alsoShort(price().material))) Send<C2G_EQUIP_CAST>({piece().data.id});
  }

  void onClickMax() {
    // A lack of CAST_WATER is not tested here; refresh() hands it to the button through
    // setRefusal().
    if (const char* why = bestRefusal()) return tip(why);
    Send<C2G_EQUIP_ITEM_BASE_ABILITY>({piece().data.id});
  }

  // Who doubts a new value that is no better has it dropped; who doubts to drop a better one thinks again.
  void onClickSureReset() {
    // A better factor is kept without a question. Otherwise both answers send something: yes keeps
    // the new factor, and no drops it rather than leaving it to wait.
    if (isBetter()) return Send<C2G_EQUIP_CAST_CHOOSE>({piece().data.id});
    MsgSystem::ConfirmDialog(Localize_cns("EQUIP_RESET_ATTRIBUTE_DOWN"),
                             {[this](bool yes) {
                                yes ? Send<C2G_EQUIP_CAST_CHOOSE>({piece().data.id})
                                    : Send<C2G_EQUIP_CAST_CANCEL>({piece().data.id});
                              },
                              this});
  }
  void onClickCancelReset() {
    // An equal or worse factor is dropped at once. For a better one the request goes out only on
    // consent; without it nothing is sent and the factor goes on waiting.
    if (!isBetter()) return Send<C2G_EQUIP_CAST_CANCEL>({piece().data.id});
    ask(Localize_cns("EQUIP_RESET_ATTRIBUTE_UP"), {[this] { Send<C2G_EQUIP_CAST_CANCEL>({piece().data.id}); }, this});
  }

  const EquipBuild& build() const { return piece().data.equip_build; }
  // Strictly greater, so an equal factor counts as no better: keeping it asks first, and dropping
  // it does not.
  bool isBetter() const { return build().cast_value > build().baseFactorValue; }
  const WorkPrice& price() const { return needed(equipRules().recastPrice(piece().data.entry)); }
};

REGISTER_WND(EquipResetAttributeFrame);

}  // namespace

void showEquipResetAttributeFrame(const Item& piece) { windowOf<EquipResetAttributeFrame>().onSetItemAndShow(piece); }
