#include "game/logic/ui/EquipMake/EquipChangeAttributeChoiceFrame.h"

#include <set>

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/EquipMake/RebuildAbilityScopeFrame.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/PurseBar.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int SLOTS = 3;

// Gives a piece other extra words, but for those that the player locks.
struct EquipChangeAttributeChoiceFrame final : WorkshopWnd {
  void onLoad() override {
    buildScreen("EQUIP_WASH_TITLE", Layer::Modal);
    CreateElem({
        control<PurseBar>("top_wnd", {120, 66, 400, 44}),
        control<PieceCard>("card", {40, 114, 560, 120}),
        richText("tips1", {40, 240, 560, 100}),
        area("cost", {0, 610, 640, 330}).untouched(),
        panel("xiaohao_bg", "tips_xinXiDi02", {10, 0, 620, 234}).in("cost"),
        label("xiaohao_title", "ht_24_lc_stroke", {24, 8, 300, 36}).in("xiaohao_bg").says("XILIANXIAOHAO"),
        control<MaterialRow>("materials", {10, 50, 340, 130}).in("xiaohao_bg"),
        control<HolyWater>("shengshui_bg", {366, 30, 230, 130}).in("xiaohao_bg"),
        richText("xiLianCost", {0, 188, 620, 36}).in("xiaohao_bg"),
        button("xilian_btn", "anNiu2_default", {195, 244, 250, 78}, &EquipChangeAttributeChoiceFrame::onOpenReplace)
            .in("cost")
            .says("KAISHIXILIAN"),
        area("result", {0, 610, 640, 330}).untouched(),
        panel("jieguo_wnd", "tips_xinXiDi02", {10, 0, 620, 234}).in("result"),
        label("jieguo_title", "ht_24_lc_stroke", {24, 8, 300, 36}).in("jieguo_wnd").says("XILIANJIEGUO"),
        button("tihuan_btn", "anNiu7_default", {120, 244, 190, 78}, &EquipChangeAttributeChoiceFrame::onChange)
            .in("result")
            .says("DIANJITIHUAN"),
        button("tihuan_cancle_btn", "anNiu7_default", {330, 244, 190, 78},
               &EquipChangeAttributeChoiceFrame::onCancleChange)
            .in("result")
            .says("BUTIHUAN"),
        label("activity", "ht_18_rc", {360, 585, 240, 26}).colour("gold"),
    });
    elem<MaterialRow>("materials").tells = CostTile::Tells::Needed;
    elem<RichDisplayer>("xiLianCost").setCentred(true, true);
    for (int slot = 1; slot <= SLOTS; ++slot) buildWord(slot);
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, CHONGZHU_WEEK, PUSH_ACTIVITY_REFRESH);
  }

  // A word as it is, and what would take its place.
  void buildWord(int slot) {
    const std::string n = std::to_string(slot);
    CreateElem({
        panel("choice_sx_bg" + n, "xiLianTiao", {40, 270 + 80 * float(slot), 560, 76}),
        button("choice" + n, "suo", {12, 10, 56, 56}).in("choice_sx_bg" + n),
        richText("choice_sx" + n, {86, 0, 460, 76}).in("choice_sx_bg" + n).untouched(),
        panel("xilianjg_bg" + n, "tiHuanTiao", {35, 58 * float(slot) - 8, 550, 52}).in("jieguo_wnd"),
        richText("xilianjg_value" + n, {40, 0, 350, 52}).in("xilianjg_bg" + n),
        picture("xilianjg_jiantou" + n, "shangShen", {400, 8, 36, 36}).in("xilianjg_bg" + n),
    });
    for (const char* line : {"choice_sx", "xilianjg_value"}) elem<RichDisplayer>(line + n).setCentred(false, true);
    elem("choice" + n).on(MOUSE_UP, {[this, slot] { onLock(slot); }, this});
    elem("choice_sx_bg" + n).on(LONG_PRESS, {[this, slot] { showRebuildAbilityScopeFrame(piece(), slot); }, this});
  }

  void onShow() override {
    WorkshopWnd::onShow();
    lockList.clear();
  }
  void askServer() override { Workshop::askCount("NCXL"); }

  void refresh() override {
    WorkshopWnd::refresh();
    elem<PurseBar>("top_wnd").refresh();
    elem<PieceCard>("card").show(piece());
    const std::string marks = marksText(piece().data);
    AddRdContent(elem<RichDisplayer>("tips1"),
                 (marks.empty() ? "" : marks + "#br") +
                     (build().wordTable.empty() ? Localize_cns("XILIAN_NOTHING")
                                                : "#GANTANHAO " + Localize_cns("XILIANTISHI", LOCK_DIAMONDS) +
                                                      "#br#GANTANHAO " + Localize_cns("XILIANTISHI1")),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    const std::optional<int> count = Workshop::getInstance().count("NCXL");
    elem("activity").setTitle(count ? Localize_cns("XILIAN_ACTIVITY", *count) : "");
    showResult(isWaiting());
    for (int slot = 1; slot <= SLOTS; ++slot) showWord(slot);
    showCost();
  }

  void showWord(int slot) {
    const std::string n = std::to_string(slot);
    const RolledWord* word = findBy(build().wordTable, &RolledWord::slot, slot);
    const RolledWord* next = findBy(build().rebuild_value, &RolledWord::slot, slot);
    elem("choice_sx_bg" + n).setVisible(word);
    elem("xilianjg_bg" + n).setVisible(next);
    if (!word) return;
    const bool locked = lockList.contains(slot);
    elem("choice_sx_bg" + n).setImage(locked ? "xiLianTiao_suoDing" : "xiLianTiao");
    elem("choice" + n).setGrey(!locked);
    AddRdContent(elem<RichDisplayer>("choice_sx" + n), wordText(piece(), *word),
                 {.defalut_font = locked ? "ht_24_lc_stroke_saddlebrown" : "ht_24_lc_stroke_ublack"});
    if (!next) return;
    AddRdContent(elem<RichDisplayer>("xilianjg_value" + n), wordText(piece(), *next, true),
                 {.defalut_font = "HT_24_lc_stroke"});
    const int gain = valueOf(*next) - valueOf(*word);
    elem("xilianjg_jiantou" + n).setVisible(gain);
    elem("xilianjg_jiantou" + n).setImage(gain > 0 ? "shangShen" : "xiaJiang");
  }

  void showCost() {
    if (build().wordTable.empty()) return elem("cost").setVisible(false);  // there is nothing to refine
    std::vector<Prize> materials = price().material;
    if (const int items = locks().items) materials.push_back({WORD_LOCK, items});
    elem<MaterialRow>("materials").show(materials);
    elem<HolyWater>("shengshui_bg").show(SHENGSHUI);
    AddRdContent(elem<RichDisplayer>("xiLianCost"), priceText(money()));
    elem("xilian_btn").setEnabled(elem<MaterialRow>("materials").isEnough());
  }

  // One word at least has to change.
  void onLock(int slot) {
    if (isWaiting()) return;
    if (!lockList.erase(slot)) {
      if (lockList.size() + 1 >= build().wordTable.size()) return tip("LOCKTOOMUCH");
      lockList.insert(slot);
    }
    refresh();
  }

  void onOpenReplace() {
    if (GetHeroProperty(HERO_COINS) < price().funds) return tip("DO_NOT_HAVE_ENOUGH_MONEY");
    if (!canPay(money())) return;
    std::vector<int32_t> fields;
    for (int slot : lockList) fields.push_back(appendValueField(slot));
    Send<C2G_EQUIP_XI_LIAN>({piece().data.id, fields, elem<HolyWater>("shengshui_bg").chosen()});
  }

  void onChange() {
    ask(Localize_cns("EQUIP_CHANGE_ATTRIBUTE_CFM"),
        {[this] { Send<C2G_EQUIP_XI_LIAN_CHOOSE>({piece().data.id}); }, this});
  }
  void onCancleChange() { Send<C2G_EQUIP_XI_LIAN_CANCEL>({piece().data.id}); }

  const EquipBuild& build() const { return piece().data.equip_build; }
  bool isWaiting() const { return !build().rebuild_value.empty(); }
  int valueOf(const RolledWord& word) const { return int(equipRules().wordValue(piece().data.piece(), word)); }
  const WorkPrice& price() const { return *equipRules().refinePrice(piece().data.entry); }
  std::vector<Prize> money() const {
    std::vector<Prize> sums{{COINS, price().funds}};
    if (const int diamonds = locks().diamonds) sums.push_back({DIAMONDS, diamonds});
    return sums;
  }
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
