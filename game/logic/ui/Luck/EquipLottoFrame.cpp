// The wheel of gear: chests whose colour tells how good a piece they hold.

#include "game/logic/activity/LuckGames.h"
#include "game/logic/item/Quality.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"
#include "game/logic/ui/Luck/EquipLottoTipsFrame.h"
#include "game/logic/ui/Luck/PaidBoardWnd.h"
#include "game/logic/ui/Luck/TenPrizes.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr auto WHEEL = "equipWheel";

// Where each tier stops. Green gear lies in blue chests too.
const std::map<GearTier, std::vector<int>> STOPS{{GearTier::Green, {2, 4, 6, 9, 11, 13, 15, 18}},
                                                 {GearTier::Blue, {1, 3, 5, 8, 12, 16}},
                                                 {GearTier::Gold, {7, 10, 14, 17}}};

struct EquipLottoFrame final : PaidBoardWnd {
  EquipLottoFrame() : PaidBoardWnd(WHEEL, {.unseen = Unseen::GoesOn}) {}

  void onLoad() override {
    buildBoard("XINGYUNZHUANPAN");
    CreateElem({label("note", "ht_20_cc_stroke", {20, 112, 600, 40}).says("EQUIP_LOTTO_LABEL_1").colour("navajowhite"),
                label("end", "ht_20_cc_stroke", {20, 884, 510, 40}).colour("navajowhite")});
    buildMiddle();
    const LuckGame& rules = luckGame(WHEEL);
    CreateElem({panel("badge", "9zheBiaoQian", {222, 236, 84, 34}).in("middle").untouched(),
                label("saved", "ht_18_cc_stroke", {0, 0, 84, 34})
                    .in("badge")
                    .text("-" + percentText(100 - 10. * rules.tenPrice / rules.price))});
    lockWhileSpinning();
    for (int i = 1; i <= CELLS; ++i) cell(i).onTap({[this, i](Point at) { clickItem(i, at); }, this});
    RegisterEvent(EQUIP_LOTTO_ONCE, &EquipLottoFrame::onUpdate, this);  // also after he has left
    refreshOn(PUSH_ACTIVITY_REFRESH);
  }
  void onUnLoad() override {
    UnRegisterEvent(EQUIP_LOTTO_ONCE, &EquipLottoFrame::onUpdate, this);
    PaidBoardWnd::onUnLoad();
  }

  void onShow() override {
    setBoxImage();
    PaidBoardWnd::onShow();
  }
  void refresh() override {
    PaidBoardWnd::refresh();
    elem("end").setTitle(endText());
  }
  void setBoxImage() {
    opened = 0;
    for (int i = 1; i <= CELLS; ++i) {
      const bool isGold = contains(STOPS.at(GearTier::Gold), i);
      cell(i).clear(isGold ? "baoXiang_jin" : "baoXiang_Lan", qualityLook(isGold ? 5 : 3).frame);
      cell(i).setCount("");
    }
  }

  void sendDraw(int draws) override { Send<C2G_LOTTERY_EQUIP>({draws == 1 ? LOTTERY_ONCE : LOTTERY_TEN}); }
  void onUpdate(const G2C_LOTTERY_EQUIP& drawn) {
    onAnswer();
    if (drawn.EquipLottoTable.empty()) return;
    if (drawn.ltype == LOTTERY_TEN) return showLottoTenTimesPriceFrame(drawn.EquipLottoTable);
    won = drawn.EquipLottoTable.front();
    setBoxImage();
    const std::vector<int>& stops = STOPS.at(tierOf(won.entry));
    spinTo(stops[Engine::current().random() % stops.size()]);
  }
  void onFinishRound() override {
    opened = stopNum();
    cell(opened).show(won);
    showEquipLottoShowEquipTipsFrame(won);
  }

  void clickItem(int number, Point at) {
    if (number == opened) return showItemHint(won.entry, at);
    showEquipLottoTipsFrame(contains(STOPS.at(GearTier::Gold), number) ? GearTier::Gold : GearTier::Blue);
  }

  int opened = 0;  // the cell that shows what was won; 0: all are closed
};

REGISTER_WND(EquipLottoFrame, {.stopsHero = true});

}  // namespace
