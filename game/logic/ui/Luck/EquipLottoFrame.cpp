// The wheel of gear: chests whose colour tells how good a piece they hold.

#include "game/logic/activity/LuckGames.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"
#include "game/logic/ui/Luck/EquipLottoTipsFrame.h"
#include "game/logic/ui/Luck/PaidBoardWnd.h"
#include "game/logic/ui/Luck/TenPrizes.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

// Where each tier stops. Green gear lies in blue chests too.
const std::map<GearTier, std::vector<int>> STOPS{{GearTier::Green, {2, 4, 6, 9, 11, 13, 15, 18}},
                                                 {GearTier::Blue, {1, 3, 5, 8, 12, 16}},
                                                 {GearTier::Gold, {7, 10, 14, 17}}};

// Cells are numbered from 1 here. The server picks the piece; its tier decides which chests the
// light may stop at, and one of them is drawn by chance. onFinishRound then opens that chest, and
// it stays open until the next draw or show.
struct EquipLottoFrame final : PaidBoardWnd {
  EquipLottoFrame() : PaidBoardWnd(EQUIP_WHEEL, {.unseen = Unseen::GoesOn}) {}

  void onLoad() override {
    buildBoard("XINGYUNZHUANPAN", {.at = {0, 147, 640, 700}, .first = {35, 25}, .ground = "chouJiangDiTu"});
    CreateElem({
        picture("note_icon", "tanHao", {44, 664, 24, 24}).in("board"),
        label("note", "ht_20_lc_stroke", {78, 658, 530, 36})
            .fits()
            .in("board")
            .says("EQUIP_LOTTO_LABEL_1")
            .colour("navajowhite"),
    });
    buildMiddle();
    CreateElem({picture("badge", "9zheBiaoQian", {216, 232, 84, 34}).in("middle").untouched()});
    lockWhileSpinning();
    for (int i = 1; i <= CELLS; ++i) {
      // Copies of an element count from 0, so the frame of cell 1 is copy 0.
      elem("image_kuang", i - 1).setImage(isGold(i) ? "kuang_5" : "kuang_3");
      cell(i).onTap({[this, i](Point at) { clickItem(i, at); }, this});
    }
    RegisterEvent(EQUIP_LOTTO_ONCE, &EquipLottoFrame::onUpdate, this);  // also after he has left
  }
  void onUnLoad() override {
    // Registered by hand in onLoad, so it must be taken off here.
    UnRegisterEvent(EQUIP_LOTTO_ONCE, &EquipLottoFrame::onUpdate, this);
    PaidBoardWnd::onUnLoad();
  }

  void onShow() override {
    // Closes the chest opened in an earlier show.
    setBoxImage();
    PaidBoardWnd::onShow();
  }
  // STOPS shares out the numbers 1 to 18, none twice. Those outside gold are green or blue, and
  // both look like blue chests.
  static bool isGold(int number) { return contains(STOPS.at(GearTier::Gold), number); }
  void setBoxImage() {
    opened = 0;
    for (int i = 1; i <= CELLS; ++i) cell(i).clear(isGold(i) ? "baoXiang_jin" : "baoXiang_Lan");
  }

  void sendDraw(int draws) override { Send<C2G_LOTTERY_EQUIP>({draws == 1 ? LOTTERY_ONCE : LOTTERY_TEN}); }
  void onUpdate(const G2C_LOTTERY_EQUIP& drawn) {
    if (drawn.EquipLottoTable.empty()) return;
    // Ten prizes wait for the end of a fight. The table is copied into the handler, because the
    // message may be gone by then.
    if (drawn.ltype == LOTTERY_TEN)
      return FightSystem::getInstance().addEndFightHandler(
          {[all = drawn.EquipLottoTable] { showLottoTenTimesPriceFrame(all); }});
    if (drawn.ltype != LOTTERY_ONCE) return;
    const auto tier = tierOf(drawn.EquipLottoTable.front());
    // Without a tier there is no stop to choose, so it ends before `won` is touched.
    if (!tier) return Log::Error("stopQuality is NULL");
    won = drawn.EquipLottoTable.front();
    wonNumber = wonPiece(won);
    // All chests are closed before the light starts, so the last prize does not stay open beside
    // the new one.
    setBoxImage();
    const std::vector<int>& stops = STOPS.at(*tier);
    // A gold piece stops at 7, 10, 14 or 17, with about the same chance for each.
    spinTo(stops[Engine::current().random() % stops.size()]);
  }
  void onFinishRound() override {
    // Remembered so that a tap on this cell shows the piece and not what the chest might hold.
    opened = stopNum();
    cell(opened).show(won.entry, won.quality);
    showEquipLottoShowEquipTipsFrame(won, wonNumber);
  }

  void clickItem(int number, Point at) {
    // `opened` is 0 while all are closed, which matches no cell. If the piece itself is no longer
    // found, the hint is made from the entry and quality that were won.
    if (number == opened) {
      const Item* piece = ItemSystem::getInstance().find(wonNumber);
      return piece ? showItemHint(*piece, at) : showItemHint(won.entry, at, won.quality);
    }
    showEquipLottoTipsFrame(isGold(number) ? GearTier::Gold : GearTier::Blue, {3, 4, 5, 6, 7, 8});
  }

  int opened = 0;         // the cell that shows what was won; 0: all are closed
  int64_t wonNumber = 0;  // of that piece
};

REGISTER_WND(EquipLottoFrame);

}  // namespace
