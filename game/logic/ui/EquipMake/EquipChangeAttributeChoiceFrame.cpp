/*
 * Rolls new extra words for one piece, except in the slots that the player locks, and lets him
 * take or drop the outcome. The window has two states, told apart by whether the piece's
 * rebuild_value is empty: without an outcome it offers the roll and its cost, with one it offers
 * to take or drop the next words. That state lives in the piece's record, so the buttons only send
 * requests and the view follows at a later refresh(). The locks are the window's own state, and
 * they feed both the price and the request.
 */
#include "game/logic/ui/EquipMake/EquipChangeAttributeChoiceFrame.h"

#include <set>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/EquipMake/RebuildAbilityScopeFrame.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Slots count from 1 to SLOTS, and the same number ends the names of a row's elements, as in
// "choice1", and is looked up in RolledWord::slot.
constexpr int SLOTS = 3;

// Gives a piece other extra words, but for those that the player locks.
struct EquipChangeAttributeChoiceFrame final : WorkshopWnd {
  void onLoad() override {
    buildScreen("", Layer::Modal);
    CreateElem({
        panel("top_wnd", "ziYuanDiTiao", {0, 0, 640, 53}),
        control<PieceCard>("card", {40, 154, 560, 120}),
        richText("marks", {350, 198, 244, 30}).untouched(),
        picture("hint1_sign", "tanHao", {40, 278, 28, 28}),
        label("hint1", "ht_20_lc", {76, 276, 524, 32}).fits().says("XILIANTISHI").colour("oldlace"),
        picture("tips1_sign", "tanHao", {40, 312, 28, 28}),
        label("tips1", "ht_20_lc", {76, 310, 524, 32}).fits().says("XILIANTISHI1").colour("oldlace"),
        label("xiaohao_title", "ht_24_lc_stroke", {24, 591, 300, 30}),
        area("cost", {0, 0, 640, 960}).untouched(),
        panel("xiaohao_bg", "tips_xinXiDi02", {10, 620, 620, 227}).in("cost"),
        control<MaterialRow>("materials", {0, 50, 360, 110}).in("xiaohao_bg"),
        panel("divider", "tips_hengTiao", {282, 100, 120, 4}).in("xiaohao_bg"),
        control<HolyWater>("shengshui_bg", {350, 40, 200, 125}).in("xiaohao_bg"),
        richText("xiLianCost", {0, 164, 620, 40}).in("xiaohao_bg"),
        button("xilian_btn", "anNiu2_default", {195, 855, 250, 78}, &EquipChangeAttributeChoiceFrame::onOpenReplace)
            .in("cost"),
        picture("xilian_btn_bg", "xiLian", {14, 14, 46, 46}).in("xilian_btn").untouched(),
        area("result", {0, 0, 640, 960}).untouched(),
        panel("jieguo_wnd", "tips_xinXiDi02", {15, 650, 610, 180}).in("result"),
        button("tihuan_btn", "anNiu7_default", {340, 855, 190, 78}, &EquipChangeAttributeChoiceFrame::onChange)
            .in("result")
            .says("DIANJITIHUAN"),
        button("tihuan_cancle_btn", "anNiu7_default", {140, 855, 190, 78},
               &EquipChangeAttributeChoiceFrame::onCancleChange)
            .in("result")
            .says("BUTIHUAN"),
        label("activity", "ht_18_cc", {258, 810, 120, 30}).colour("gold"),
    });
    // The purse elements hang in top_wnd, so that panel has to be created first.
    for (const auto& purse : PURSES) buildPurse(purse);
    elem("xilian_btn").setTitle(std::string(10, ' ') + Localize_cns("KAISHIXILIAN"));  // beside its picture
    putSlotAbove();
    elem("divider").setRotation(90);
    elem<HolyWater>("shengshui_bg").icon().tells = CostTile::Tells::Needed;
    elem<HolyWater>("shengshui_bg").icon().countFont = "ht_20_lc_stroke";
    elem<HolyWater>("shengshui_bg").icon().enough = "green";
    elem("return").setPos(480, 850);
    MaterialRow& materials = buildMaterials();
    materials.countFont = "ht_20_cc";
    materials.step = 160;
    elem<RichDisplayer>("xiLianCost").setCentred(true, false);
    for (int slot = 1; slot <= SLOTS; ++slot) buildWord(slot);
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, CHONGZHU_WEEK);
    beginsAnew = true;
  }

  // What the hero owns, each with a way to more.
  struct Purse {
    const char *label, *button, *image;
    float x;
    HeroProperty<int64_t> held;
    // A plain function pointer, which a lambda converts to only if it captures nothing. This lets
    // PURSES be constexpr.
    void (*buyMore)();
  };
  // Both buildPurse() and refresh() run through this table, so a new row gets its elements and its
  // amount without further code. The places are 210 apart: 24, 234 and 444.
  static constexpr Purse PURSES[] = {
      {"gold_label", "buygold_btn", "jinBi_xiao", 24, HERO_COINS, [] { showGlodAndPowerBuyFrame(BUY_COINS); }},
      {"diamond_label", "buydiamond_btn", "zhuanShi_xiao", 234, HERO_DIAMONDS, [] { showPayFrame(); }},
      {"power_label", "buypower_btn", "tiLi", 444, HERO_POWER, [] { showGlodAndPowerBuyFrame(BUY_STAMINA); }},
  };
  void buildPurse(const Purse& purse) {
    CreateElem({
        label(purse.label, "ht_18_cc", {purse.x, 9, 173, 34}).in("top_wnd").onPanel("ZJM_ziYuanTiao"),
        picture(purse.image, purse.image, {purse.x - 4, 7, 38, 38}).in("top_wnd").untouched(),
        button(purse.button, "ziYuanGouMai_default", {purse.x, 6, 173, 40}).in("top_wnd"),
    });
    elem(purse.button).on(MOUSE_UP, {purse.buyMore});
  }

  // A word as it is, and what would take its place.
  void buildWord(int slot) {
    // Positions follow from the slot: the present words stand at y 350, 430 and 510, and the next
    // words at 8, 63 and 118 within jieguo_wnd.
    const std::string n = std::to_string(slot);
    CreateElem({
        panel("choice_sx_bg" + n, "xiLianTiao", {40, 270 + 80 * float(slot), 560, 83}),
        button("choice" + n, "btn_lock_2", {12, 13, 56, 56}).in("choice_sx_bg" + n),
        richText("choice_sx" + n, {86, 0, 460, 83}).in("choice_sx_bg" + n).untouched(),
        area("choice_sx_call" + n, {86, 0, 460, 83}).in("choice_sx_bg" + n),
        panel("xilianjg_bg" + n, "tiHuanTiao", {30, 55 * float(slot) - 47, 550, 50}).in("jieguo_wnd"),
        richText("xilianjg_value" + n, {30, 0, 360, 50}).in("xilianjg_bg" + n),
        picture("xilianjg_jiantou" + n, "shangShen", {400, 7, 36, 36}).in("xilianjg_bg" + n),
    });
    for (const char* line : {"choice_sx", "xilianjg_value"}) elem<RichDisplayer>(line + n).setCentred(false, true);
    // The handlers run long after buildWord() has returned, so they hold the slot by value.
    elem("choice" + n).on(MOUSE_UP, {[this, slot] { onLock(slot); }, this});
    elem("choice_sx_call" + n).on(LONG_PRESS, {[this, slot] { showRebuildAbilityScopeFrame(piece(), slot); }, this});
  }

  // Slot numbers mean nothing for another piece, so the locks go together with the rest that
  // WorkshopWnd forgets.
  void forget() override {
    WorkshopWnd::forget();
    lockList.clear();
  }
  void askServer() override { Workshop::askCount("NCXL"); }

  void refresh() override {
    WorkshopWnd::refresh();
    for (const Purse& purse : PURSES) elem(purse.label).setTitle(std::to_string(GetHeroProperty(purse.held)));
    elem<PieceCard>("card").show(piece());
    elem("card").child("level")->setTitle(Localize_cns("QIANGHUADENGJI") + " " +
                                          std::to_string(piece().data.enhance_level));
    AddRdContent(elem<RichDisplayer>("marks"), badgesOf(piece().data),
                 {.defalut_font = "ht_20_lc", .default_color = "lime"});
    const bool hasWords = !build().wordTable.empty();
    elem("hint1").setTitle(Localize_cns("XILIANTISHI", LOCK_DIAMONDS));
    // This is the count that askServer() asks for. Without a value the label is blank, while a
    // count of 0 is still shown, since the test is on the optional and not on the number.
    const std::optional<int> count = Workshop::getInstance().count("NCXL");
    elem("activity").setTitle(count ? Localize_cns("XILIAN_ACTIVITY", *count) : "");
    // The title is blank for a piece without words. Otherwise it names the outcome while one waits
    // and isThere() holds, and the cost in the other cases.
    elem("xiaohao_title")
        .setTitle(hasWords ? Localize_cns(isWaiting() && isThere() ? "XILIANJIEGUO" : "XILIANXIAOHAO") : "");
    showResult(isWaiting());
    for (int slot = 1; slot <= SLOTS; ++slot) showWord(slot);
    // Comes after showResult(), so that for a piece without words the hiding of the cost area has
    // the last say.
    showCost();
  }

  // The two badges are independent: a piece can have both, one or none, and none gives an empty
  // text.
  static std::string badgesOf(const ItemRecord& piece) {
    std::string text = piece.isWorn() ? "#yiZhuangBei " + Localize_cns("YIZHUANGBEI") + "  " : "";
    if (piece.equip_build.rebuild_index) text += "#yiXiLian_xiaoTB " + Localize_cns("YI_XI_LIAN");
    return text;
  }

  void showWord(int slot) {
    const std::string n = std::to_string(slot);
    // Both words are looked up by their slot and not by their place in the list, so either can be
    // missing. A slot with neither just hides its two rows.
    const RolledWord* word = findBy(build().wordTable, &RolledWord::slot, slot);
    const RolledWord* next = findBy(build().rebuild_value, &RolledWord::slot, slot);
    elem("choice_sx_bg" + n).setVisible(word);
    elem("xilianjg_bg" + n).setVisible(next);
    if (!word && !next) return;
    const bool locked = lockList.contains(slot);
    elem("choice_sx_bg" + n).setImage(locked ? "xiLianTiao_suoDing" : "xiLianTiao");
    elem("choice" + n).setImage(locked ? "btn_lock_1" : "btn_lock_2");
    if (word)
      AddRdContent(elem<RichDisplayer>("choice_sx" + n), wordText(piece(), *word), {.defalut_font = "HT_24_lc_stroke"});
    if (!next) return;
    AddRdContent(elem<RichDisplayer>("xilianjg_value" + n), wordText(piece(), *next, true),
                 {.defalut_font = "HT_24_lc_stroke"});
    const int gain = gainOf(word, *next);
    // A gain other than 0 shows the arrow, a loss too. The next line picks the direction.
    elem("xilianjg_jiantou" + n).setVisible(gain);
    elem("xilianjg_jiantou" + n).setImage(gain > 0 ? "shangShen" : "xiaJiang");
  }

  // Above 0 when the next word is the better one. Health and defence do not compare by their numbers, but by what they
  // count in the score.
  int gainOf(const RolledWord* word, const RolledWord& next) const {
    // A slot that had no word counts as 0 before, so the whole value of the next word is its gain.
    const double before = word ? wordValue(piece(), *word) : 0;
    const double after = equipRules().wordValue(piece().data.piece(), next);
    // The same attribute compares by whole numbers: 12.1 against 12.9 gives 12 - 12 = 0, and no
    // arrow appears.
    if (!word || word->attribute == next.attribute) return int(after) - int(before);
    // Different attributes are weighed first: 100 at a score of 0.5 counts 50, and 30 at a score
    // of 2 counts 60, so the gain is 10 although the number fell.
    return int(after * equipRules().scoreOf(next.attribute)) - int(before * equipRules().scoreOf(word->attribute));
  }

  void showCost() {
    if (build().wordTable.empty()) return elem("cost").setVisible(false);  // there is nothing to refine
    // A copy, because the lock items are added to it while price() hands out a const reference to
    // the rule.
    std::vector<Prize> materials = price().material;
    if (const int items = locks().items) materials.push_back({WORD_LOCK, items});
    elem<MaterialRow>("materials").show(materials);
    elem<HolyWater>("shengshui_bg").show(SHENGSHUI);
    AddRdContent(elem<RichDisplayer>("xiLianCost"), plainPriceText(money()),
                 {.defalut_font = "ht_24_lc_stroke_ublack"});
    // Missing materials are set on the button as its refusal, while missing coins grey it and are
    // told by onOpenReplace(). Missing diamonds do neither and come up only in canPay() at the
    // click.
    setRefusal(elem("xilian_btn"), elem<MaterialRow>("materials").refusal());
    elem("xilian_btn").setGrey(refusal());
  }

  // One word at least has to change.
  void onLock(int slot) {
    // While an outcome waits, the locks stay as they are.
    if (isWaiting()) return;
    // erase() returns how many it removed: 1 means that the slot was locked and is now free, 0
    // means that it is still to be locked.
    if (!lockList.erase(slot)) {
      // With 3 words a second lock passes, as 1 + 1 is below 3, but a third is refused, as 2 + 1
      // is not. The only word of a piece cannot be locked at all.
      if (lockList.size() + 1 >= build().wordTable.size()) return tip("LOCKTOOMUCH");
      lockList.insert(slot);
    }
    refresh();
  }

  const char* refusal() const { return whyShort({{COINS, price().funds}}); }  // another button leads to more coins
  void onOpenReplace() {
    if (const char* why = refusal()) return tip(why);
    if (!canPay({{DIAMONDS, locks().diamonds}})) return;
    std::vector<int32_t> fields;
    // The set is ordered, so the fields go out by rising slot.
    for (int slot : lockList) fields.push_back(appendValueField(slot));
    Send<C2G_EQUIP_XI_LIAN>({piece().data.id, fields, elem<HolyWater>("shengshui_bg").chosen()});
  }

  void onChange() {
    // The id is read when the player agrees, not when he is asked. Dropping the outcome, below,
    // asks nothing.
    ask(Localize_cns("EQUIP_CHANGE_ATTRIBUTE_CFM"),
        {[this] { Send<C2G_EQUIP_XI_LIAN_CHOOSE>({piece().data.id}); }, this});
  }
  void onCancleChange() { Send<C2G_EQUIP_XI_LIAN_CANCEL>({piece().data.id}); }

  const EquipBuild& build() const { return piece().data.equip_build; }
  bool isWaiting() const { return !build().rebuild_value.empty(); }
  const WorkPrice& price() const { return needed(equipRules().refinePrice(piece().data.entry)); }
  std::vector<Prize> money() const { return {{COINS, price().funds}, {DIAMONDS, locks().diamonds}}; }
  // Splits the price of the locks into items and diamonds, from the number of locks and the
  // WORD_LOCK items that the hero has. showCost() lists the items as a material, while money() and
  // onOpenReplace() take the diamonds, so display and check rest on one split.
  LockPrice locks() const {
    return EquipRules::lockPrice(int(lockList.size()), ItemSystem::getInstance().ItemCount(WORD_LOCK));
  }

  std::set<int> lockList;  // the slots whose words stay
};

REGISTER_WND(EquipChangeAttributeChoiceFrame);

}  // namespace

void showEquipChangeAttributeChoiceFrame(const Item& piece) {
  windowOf<EquipChangeAttributeChoiceFrame>().onSetItemAndShow(piece);
}
