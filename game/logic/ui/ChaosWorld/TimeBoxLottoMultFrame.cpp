#include "game/logic/ui/ChaosWorld/TimeBoxLottoMultFrame.h"

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PaidTurnsWnd.h"

namespace {

struct TimeBoxLottoMultFrame final : PaidTurnsWnd {
  void setLottoIndexAndShow(int newBoard, int newPrice) {
    board = newBoard;
    price = newPrice;
    waits = true;
    showWnd();
  }
  bool hasSubject() const override { return price; }

  void init() override { RegisterEvent(ROBBER_RECV_LOTTERY, &TimeBoxLottoMultFrame::onUpdate, this); }
  void onLoad() override { buildTurns("DEBRIS_EXCHANGE_TITLE"); }
  void onUpdate(const G2C_ROBBER_LOTTERY& drawn) {
    if (!std::exchange(waits, false)) return;  // the wheel shows a single turn
    std::vector<PaidTurn> turns;
    for (const auto& [item, cell] : drawn.infoList)
      turns.push_back({price, {item.entry, item.count, item.equip_quality}});
    showTurns(std::move(turns));
  }
  std::string costText(int cost) const override {
    return Localize_cns("SOLT_MACHINE_TEXT11") + std::to_string(cost) + debris();
  }
  std::string totalText(int cost) const override { return Localize_cns("SOLT_MACHINE_TEXT17", cost, debris()); }
  std::string debris() const { return " #HDSJ_DEBRIS_IMAGE_" + std::to_string(board + 1); }

  int board = 0, price = 0;
  bool waits = false;  // for what all turns bring
};

REGISTER_WND(TimeBoxLottoMultFrame);

}  // namespace

void showTimeBoxLottoMultFrame(int board, int price) {
  windowOf<TimeBoxLottoMultFrame>().setLottoIndexAndShow(board, price);
}
