/*
 * Turns the server's answer to a batch of slot machine spins into rows and prizes. The message is
 * announced as an event, which the window listens to from init on, so an answer also counts while
 * it is closed. updateWnd then picks the way: an open window shows the turns, a closed one has the
 * prizes told by tellWon.
 */
#include "game/logic/ui/Luck/SoltMachineMultFrame.h"

#include "game/logic/activity/LuckGames.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PaidTurnsWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/SlotMachine.h"
#include "rules/SlotMachine.h"

namespace {

inline constexpr Event<G2C_SOLT_MACHINE_TENS> SOLT_MACHINE_TENS{"SOLT_MACHINE_TENS"};
ON_SERVER_MESSAGE(G2C_SOLT_MACHINE_TENS, announce<SOLT_MACHINE_TENS>);

struct SoltMachineMultFrame final : PaidTurnsWnd {
  void init() override { RegisterEvent(SOLT_MACHINE_TENS, &SoltMachineMultFrame::updateWnd, this); }
  void onLoad() override { buildTurns(); }
  void updateWnd(const G2C_SOLT_MACHINE_TENS& tens) {
    std::vector<PaidTurn> turns;
    std::vector<Prize> won;
    for (const SlotSpin& spin : tens.spins) {
      const auto prize = slotPrize(LuckGames::getInstance().terms(SLOT_MACHINE).prizes, spin.prize);
      // A spin whose prize is not found in the terms still makes a turn, with an empty prize, but
      // adds nothing to what is told.
      turns.push_back({spin.cost, prize ? Prize{prize->entry, prize->count} : Prize{}});
      if (prize) won.push_back(turns.back().prize);
    }
    isVisible() ? showTurns(std::move(turns)) : tellWon(won);
  }
  std::string costText(int cost) const override {
    return "#navajowhite24" + Localize_cns("SOLT_MACHINE_TEXT11") +
           (cost ? std::to_string(cost) + "#DIAMOND" : "#lime28" + Localize_cns("LABEL_EQUIP_LOTTO_5"));
  }
  std::string totalText(int cost) const override { return Localize_cns("SOLT_MACHINE_TEXT13", cost); }
};

REGISTER_WND(SoltMachineMultFrame);

}  // namespace

void showSoltMachineMultFrame() { windowOf<SoltMachineMultFrame>().showWnd(); }
