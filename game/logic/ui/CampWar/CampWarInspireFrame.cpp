/*
 * Sells the hero a higher inspire level for diamonds, one level for each press of the dialog's
 * button. onLoad lays out the fixed parts, among them the price, and refresh fills in what
 * changes: the level and its effect, the diamonds owned, the colour of the price and the state of
 * the button. The window keeps no copy of the level or the diamonds but reads both anew, so a
 * HERO_INFO_UPDATE is enough to bring it up to date.
 */
#include "game/logic/activity/CampWar.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/Price.h"

namespace {

// Diamonds make the hero's pets stronger until the end of the war.
struct CampWarInspireFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("FINAL_BOSS_TIPS12", {525, 435}, {"SHENGJI", &CampWarInspireFrame::onUpdate});
    for (const char* unused : {"title", "title_bg"}) elem(unused).setVisible(false);
    CreateElem({
        richText("intro", {20, 24, 485, 44}).untouched(),
        panel("icon_bg", "tips_xinXiDi", {30, 84, 120, 120}),
        picture("icon", "guWuTuBiao", {12, 12, 96, 96}).in("icon_bg"),
        label("level", "ht_22_lc_stroke", {166, 90, 340, 40}).colour("gold"),
        richText("effect", {166, 140, 340, 56}).untouched(),
        label("own_title", "ht_22_lc", {36, 222, 110, 36}).says("DANGQIAN"),
        picture("own_icon", "zhuanShi_xiao", {166, 226, 28, 28}),
        label("own", "ht_22_lc_stroke", {202, 222, 200, 36}),
        label("price_title", "ht_22_lc", {36, 278, 120, 36}).says("PRICE_TITLE"),
        picture("price_icon", "zhuanShi_xiao", {166, 282, 28, 28}),
        label("price", "ht_22_lc_stroke", {202, 278, 100, 36}).text(std::to_string(opCampWarConfig::inspireGold)),
    });
    elem<RichDisplayer>("intro").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("intro"), Localize_cns("FINAL_BOSS_TIPS4"),
                 {.defalut_font = "ht_28_cc", .default_color = "wheat"});
    AddRdContent(elem<RichDisplayer>("effect"), Localize_cns("CAMPWAR_GUWUXIAOGUO"),
                 {.defalut_font = "ht_18_cc", .default_color = "lime"});
    refreshOn(HERO_INFO_UPDATE);
  }

  static int level() { return int(getSaveRecord(CAMP_INSPIRE).whole()); }

  // The effect grows in a straight line: with an inspirePercent of 10, level 3 would show 30.
  void refresh() override {
    elem("level").setTitle(levelText(level()) + ":" +
                           Localize_cns("FINAL_BOSS_TIPS6", level() * opCampWarConfig::inspirePercent));
    elem("own").setTitle(std::to_string(GetHeroProperty(HERO_DIAMONDS)));
    // The default colour is set again as soon as the price is covered, so the red does not outlast
    // the shortage.
    elem("price").setTitleColour(isCovered(PRICE) ? Colour{} : colourNamed("red"));
    elem("sure_btn").setGrey(isHighest());
  }
  // Compares with >=, so a level above the limit also counts as the highest.
  static bool isHighest() { return level() >= opCampWarConfig::inspireLimit; }

  // The limit is tested before the price, so a player at the highest level gets a tip and is not
  // sent to buy diamonds.
  void onUpdate() {
    if (isHighest()) return tip("FINAL_BOSS_TIPS7");
    if (isCovered(PRICE)) return CampWar::upSkillInspire();
    ask(Localize_cns("CAMPWAR_QIANWANGCHONGZHI"), {&CampWarInspireFrame::goToPay, this});
  }
  void goToPay() {
    hideWnd();
    showPayFrame();
  }

  // Built from the same inspireGold that the price label prints, so the check and the number shown
  // agree.
  static inline const std::vector<Prize> PRICE{{DIAMONDS, opCampWarConfig::inspireGold}};
};

REGISTER_WND(CampWarInspireFrame);

}  // namespace
