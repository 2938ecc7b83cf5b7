// Potions that multiply what the hero wins: the choice among them, and how long one lasts.

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/ChaosWorld/BHDoubleBuyFrame.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int KINDS = int(std::size(GAIN_POTIONS));

struct BHDoubleUseFrame final : SlideWnd {
  void onLoad() override {
    buildDialog("SHOUYIFANBEILABEL1", {510, 430}, {"USE", &BHDoubleUseFrame::onClickUse});
    CreateElem({
        tab("choice"),
        panel("potion", "tips_xinXiDi03", {30, 84, 450, 108}).repeated(KINDS, 1, {0, 116}),
        checkBox("chosen", "gouXuan_w", {14, 30, 48, 48}).in("potion").of("choice"),
        control<ItemIcon>("icon", {78, 14, 80, 80}).in("potion"),
        label("name", "ht_24_lc_stroke", {178, 16, 250, 36}).in("potion").untouched(),
        label("effect", "ht_18_lc", {178, 56, 250, 30}).in("potion").colour("lime").untouched(),
    });
    for (int i = 0; i < KINDS; ++i)
      elem("potion", i).on(MOUSE_UP, {[this, i] { elem<Tab>("choice").select(i); }, this});
    refreshOn(ITEM_UPDATE);
    bAutoReshow = false;  // after a battle that came between
  }
  void onShow() override {
    elem<Tab>("choice").select(0);
    SlideWnd::onShow();
  }
  void refresh() override {
    const ItemSystem& items = ItemSystem::getInstance();
    for (int i = 0; i < KINDS; ++i) {
      elem<ItemIcon>("icon", i).show(GAIN_POTIONS[i]);
      elem<ItemIcon>("icon", i).setCount("x" + std::to_string(items.ItemCount(GAIN_POTIONS[i])));
      elem("name", i).setTitle(items.getItemName(GAIN_POTIONS[i]));
      elem("effect", i).setTitle(Localize_cns("CHAOS_TIMES", i + 2));
    }
  }

  // Whoever has none may buy one.
  void onClickUse() {
    const int potion = GAIN_POTIONS[elem<Tab>("choice").selected()];
    const Item* held = ItemSystem::getInstance().getItemLogicInfoByEntry(potion);
    held ? Send<C2G_ITEM_USE>({held->data.id, 1}) : showBHDoubleBuyFrame(potion);
    slideOut();
  }
};

REGISTER_WND(BHDoubleUseFrame);

struct BHDoubleTimeFrame final : ChaosHud {
  void onLoad() override {
    buildHud({control<TimeLeft>("time", {8, 716, 300, 28}).inFont("ht_18_lc_stroke").colour("lime").untouched()});
    mRootFrame->setPassesTouches(true);
    refreshOn(UPDATE_DOUBLE_TIME);
  }
  void refresh() override {
    elem<TimeLeft>("time").show([](int64_t left) { return Localize_cns("DOUBLETIME") + "  " + minutesText(left); },
                                chaos().getIsOnDouble() ? std::optional(chaos().getDoubleEndTime()) : std::nullopt);
  }
};

REGISTER_WND(BHDoubleTimeFrame);

}  // namespace
