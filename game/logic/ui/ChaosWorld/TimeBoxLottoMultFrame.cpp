/*
 * Lists what several turns of the wheel have brought, with their cost. The list can be opened
 * empty when the turns are ordered, and results are queued with their board and price when they
 * come. The first in the queue is the one in view; closing it removes it and brings up the next.
 */
#include "game/logic/ui/ChaosWorld/TimeBoxLottoMultFrame.h"

#include <deque>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PaidTurnsWnd.h"

namespace {

struct TimeBoxLottoMultFrame final : PaidTurnsWnd {
  void setLottoIndexAndShow(int newBoard, int newPrice) {
    board = newBoard;
    price = newPrice;
    showWnd();
  }
  // What another board has brought waits until this list has been read.
  void add(int ofBoard, int itsPrice, std::vector<RobberDraw> drawn) {
    waiting.push_back({ofBoard, itsPrice, std::move(drawn)});
    // A size of 1 means that no other list is being read, so this one is shown at once and fills a
    // window that was opened empty.
    if (waiting.size() == 1) showNext();
  }
  bool hasSubject() const override { return price; }

  void onLoad() override { buildTurns(); }
  void forget() override {
    // The queue is empty if the player closes the list before the results are there.
    if (!waiting.empty()) waiting.pop_front();
    // The next list is put off until the closing of this one is through.
    if (!waiting.empty()) Engine::current().afterwards(Handler<>(&TimeBoxLottoMultFrame::showNext, this));
  }
  void showNext() {
    board = waiting.front().board;
    price = waiting.front().price;
    std::vector<PaidTurn> turns;
    for (const auto& [item, cell] : waiting.front().drawn)
      turns.push_back({price, {item.entry, item.count, item.equip_quality}});
    showTurns(std::move(turns));
  }
  std::string costText(int cost) const override {
    return Localize_cns("SOLT_MACHINE_TEXT11") + std::to_string(cost) + debris();
  }
  std::string totalText(int cost) const override { return Localize_cns("SOLT_MACHINE_TEXT17", cost, debris()); }
  // The pictures are counted from 1, so board 0 has the one ending in 1.
  std::string debris() const { return "#HDSJ_DEBRIS_IMAGE_" + std::to_string(board + 1); }

  int board = 0, price = 0;
  struct Turned {
    int board, price;
    std::vector<RobberDraw> drawn;
  };
  std::deque<Turned> waiting;  // the first is in view
};

REGISTER_WND(TimeBoxLottoMultFrame);

}  // namespace

void showTimeBoxLottoMultFrame(int board, int price) {
  windowOf<TimeBoxLottoMultFrame>().setLottoIndexAndShow(board, price);
}
void showTimeBoxLottoTurns(int board, int price, const std::vector<RobberDraw>& drawn) {
  windowOf<TimeBoxLottoMultFrame>().add(board, price, drawn);
}
