/*
 * Lets the player try to add a star to one piece, and shows the success rate, the price and the
 * piece as it would be afterwards. refresh() and the click both start from nextStep(), the rule
 * for the star after those that the piece has, and both put it through refusal(), so that the grey
 * button and the message agree. The click only sends a request, and the events given to
 * refreshOn() redraw the window.
 */
#include "game/logic/ui/EquipMake/EquipAddStarFrame.h"

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/EquipMake/PieceRow.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Tries to add a star to a piece.
struct EquipAddStarFrame final : WorkshopWnd {
  void onLoad() override {
    buildScreen("EQUIP_ADD_STAR", Layer::Modal);
    buildNextStep("ADD_STAR_COST");
    CreateElem({
        picture("powder_icon", "duiHuanSuCaiTB", {250, 74, 34, 34}),
        label("powder", "ht_24_lc", {294, 74, 200, 34}),
        label("rate_title", "ht_20_rc", {30, 756, 190, 32}).fits().says("SUCCESS_RATE"),
        panel("rate_bg", "huDongJinDuDi", {236, 762, 260, 22}),
        picture("rate", "huDongJinDuDiTiao", {236, 762, 260, 22}),
        label("rate_text", "ht_20_lc", {510, 756, 90, 32}).colour("lime"),
        button("star_btn", "anNiu2_default", {200, 800, 240, 78}, &EquipAddStarFrame::onClickAddStar)
            .says("READY_TO_ADD_STAR"),
    });
    priceFont = "ht_24_lc_stroke_ublack";
    auto& materials = elem<MaterialRow>("materials");
    materials.tells = CostTile::Tells::Nothing;
    materials.leads = CostTile::Leads::WithoutAny;
    materials.hint = MaterialRow::Hint::None;
    materials.isNamed = false;
    materials.countFont = "ht_24_cc_stroke_ublack";
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, PUSH_ACTIVITY_REFRESH);
  }

  void refresh() override {
    WorkshopWnd::refresh();
    elem("powder").setTitle(std::to_string(GetHeroProperty(HERO_POWDER)));
    // Null when no rule follows the piece's stars. The window then shows a rate of 0%, a grey
    // button and neither next piece nor price.
    const StarStep* step = nextStep();
    setSuccessRateBar(step ? step->rate : 0);
    elem("star_btn").setGrey(!step || refusal(*step));
    const int stars = piece().data.equip_star;
    if (step) {
      const Own<Item> next = afterWork(piece(), [](ItemRecord& star) { ++star.equip_star; });
      showNextStep(*next, step->material, plainPriceText({{POWDER, step->powder}, {COINS, fundsOf(*step)}}));
      elem<PieceCard>("next").showStars(stars + 1);
    } else {
      showNoStep();
      // The cost area stays in view but is emptied, so that no price from an earlier step remains.
      elem("cost").setVisible(true);
      elem<MaterialRow>("materials").show({});
      elem<RichDisplayer>("price").clear();
    }
    elem<PieceCard>("now").showStars(stars);
  }

  // The rate is in percent: 35 fills 35 parts of 100 and reads "35%".
  void setSuccessRateBar(int rate) {
    setBar(*elem("rate").draws()[0], rate, 100);
    elem("rate_text").setTitle(std::to_string(rate) + "%");
  }

  // The level comes first, so a piece that lacks both level and materials is refused for its
  // level. Powder and coins are left to canPay() at the click.
  WhyNot refusal(const StarStep& step) const {
    if (piece().data.enhance_level < step.enhanceLevel) return {"EQUIP_LEVEL_CANNOT_ADD_STAR", step.enhanceLevel};
    return isCovered(step.material) ? nullptr : "MATERIAL_NOT_ENOUGH";
  }
  void onClickAddStar() {
    const StarStep* step = nextStep();
    if (!step) return;
    if (const WhyNot why = refusal(*step)) return why.tell();
    if (canPay({{POWDER, step->powder}, {COINS, fundsOf(*step)}})) Send<C2G_EQUIP_ADD_STAR>({piece().data.id});
  }

  const StarStep* nextStep() const { return equipRules().starStep(piece().data.equip_star); }
  // The coins shown and the coins checked at the click both come from here, so whatever isWeek()
  // changes applies to both.
  static int fundsOf(const StarStep& step) { return EquipRules::starFunds(step, Workshop::isWeek("JXXT")); }
};

REGISTER_WND(EquipAddStarFrame);

}  // namespace

void showEquipAddStarFrame(const Item& piece) { windowOf<EquipAddStarFrame>().onSetItemAndShow(piece); }
