/*
 * Forges a mask into the legend of the next stage for one material and some powder, with optional
 * help. The stage of the piece picks a row of MASK_STEPS, and that row gives the target, the price
 * and the maximum of the strength bar. Server replies become two events: one carries the strength
 * and redraws the window, the other the result of a forging. A click goes through a check of
 * material and powder to a question, and the request is sent after a yes.
 */
#include "game/logic/ui/EquipMake/MaskRebuildFrame.h"

#include <cmath>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/EquipMake/NextLegendWnd.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/net/Forge.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"
#include "rules/equip/MaskConfig.h"

namespace {

constexpr Event<G2C_ITEM_MASK_FORGE_VALUE> MASK_STRENGTH{"MASK_STRENGTH"};
constexpr Event<G2C_ITEM_MASK_FORGE> MASK_STRENGHTH_RESULT{"MASK_STRENGHTH_RESULT"};

ON_SERVER_MESSAGE(G2C_ITEM_MASK_FORGE_VALUE, announce<MASK_STRENGTH>);
ON_SERVER_MESSAGE(G2C_ITEM_MASK_FORGE, announce<MASK_STRENGHTH_RESULT>);

// Makes a mask that of the next stage. It may fail; then the forge has grown stronger.
struct MaskRebuildFrame final : NextLegendWnd {
  // Not bound with whileShown like the events in onLoad: the reply may come after the player has
  // closed the window, and finish has its own branch for that.
  void init() override { RegisterEvent(MASK_STRENGHTH_RESULT, &MaskRebuildFrame::refreshSuccess, this); }
  void onLoad() override {
    buildLegends("MASK_STRONGTH", "MASK_STRONGTH4");
    CreateElem({
        label("strength_title", "ht_20_lc", {30, 818, 250, 30}).says("MASK_STRONGTH5").colour("navajowhite"),
        picture("bar", "huDongJinDuDi", {290, 820, 310, 26}),
        picture("fill", "huDongJinDuDiTiao", {290, 820, 310, 26}),
        label("strength", "ht_20_cc_stroke", {290, 817, 310, 32}),
        button("forge_btn", "anNiu2_default", {206, 851, 228, 78}, &MaskRebuildFrame::onClickSendMsgDuanzao)
            .says("MASK_STRONGTH3"),
    });
    // These two settings replace what buildLegends has set, so they must follow it.
    elem<MaterialRow>("materials").countFont = "ht_24_cc";
    elem<HolyWater>("help").icon().mayLeave = false;  // the tick leads to more
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE);
    whileShown(MASK_STRENGTH, &MaskRebuildFrame::onStrengthKnown);
    whileShown(GOT_POWDER_BOX, &MaskRebuildFrame::gotPowder);
  }

  void askServer() override { Send<C2G_ITEM_REQUEST_MASK_FORGE_VALUE>({}); }

  void refresh() override {
    WorkshopWnd::refresh();
    const MaskAdvanceConfig* step = nextStep();
    if (!step) return;
    showNext(step->targetID);
    showCost({step->material()}, step->powder(), MASK_WATER);
    showStrength(step->maxValue);
    // Missing material greys the button. Missing powder does not, since a click is then the way to
    // more powder.
    elem("forge_btn").setGrey(!isCovered({step->material()}));
  }

  // What a mask of the lower stage will give besides its legend stays a secret.
  void showNext(int entry) {
    const Own<Item> next = nextOf(entry);
    const bool open = piece().data.take_effect || stage() == MASK_FUSE_STAGE;
    std::string effect = open ? "" : Localize_cns("MASK_STRONGTH7") + "#br";
    if (open) {
      const std::vector<RolledWord>& words = next->data.equip_build.wordTable;
      effect =
          "#cyan_20_stroke_ublack" + Localize_cns("ADD_PROPERTY_PREVIEW", equipRules().wordCount(entry)) + "#rf#br";
      for (const RolledWord& word : words) effect += wordText(*next, word) + "#br";
    }
    showLegends(*next, effect + legendText(entry));
    elem("next").child("value")->setVisible(open);
    for (const char* card : {"now", "next"}) elem<PieceCard>(card).hideStars();
  }

  void showStrength(int most) {
    setBar(*elem("fill").draws()[0], strength.value_or(0), most);
    // Rounds to hundredths of a percent: 1234 of 5000 gives 2468, shown as 24.68%. An unknown
    // strength shows no text, while a known 0 shows 0%.
    elem("strength").setTitle(strength ? format("%.6g%%", std::round(*strength * 10000. / most) / 100) : "");
  }

  void onStrengthKnown(const G2C_ITEM_MASK_FORGE_VALUE& message) {
    strength = message.value;
    refresh();
  }

  void onClickSendMsgDuanzao() {
    const MaskAdvanceConfig* step = nextStep();
    if (!step || !isThere() || !hasEnough({step->material()})) return;
    if (GetHeroProperty(HERO_POWDER) >= step->powder().count)
      return ask(Localize_cns("MASK_STRONGTH6"), {&MaskRebuildFrame::forge, this});
    // Marks that the player has asked for powder here, so that gotPowder opens the next boxes to
    // come; it clears the flag again as it does so.
    needToUse = true;
    showHowToGet(POWDER_BOX);
  }
  // Boxes of powder that come while the player is elsewhere stay shut.
  void gotPowder(const PowderBoxGot& box) {
    if (std::exchange(needToUse, false)) Workshop::openAll(box);
  }
  void forge() { Send<C2G_ITEM_MASK_FORGE>({piece().data.id, help() != 0}); }

  void refreshSuccess(const G2C_ITEM_MASK_FORGE& message) {
    // Any other result leaves the window open for another try.
    if (message.result == 1) finish(message.newItem);
  }

  int stage() const { return equipRules().legend(piece().data.entry)->stage; }
  // Null when the stage has no step or the target has no legend, which is why showNext may use the
  // target's legend unchecked.
  const MaskAdvanceConfig* nextStep() const {
    const MaskAdvanceConfig* step = findBy(steps, &MaskAdvanceConfig::stage, stage());
    return step && equipRules().legend(step->targetID) ? step : nullptr;
  }

  const std::vector<MaskAdvanceConfig> steps = tableRows<MaskAdvanceConfig>(MASK_STEPS);
  bool needToUse = false;       // the boxes of powder, once one comes
  std::optional<int> strength;  // nothing before the server has told it
};

REGISTER_WND(MaskRebuildFrame);

}  // namespace

void showMaskRebuildFrame(const Item& piece) { windowOf<MaskRebuildFrame>().onSetItemAndShow(piece); }
