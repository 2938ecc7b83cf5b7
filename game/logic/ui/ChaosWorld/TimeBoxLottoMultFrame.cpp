#include "game/logic/ui/ChaosWorld/TimeBoxLottoMultFrame.h"

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

constexpr int A_ROW_MS = 50, IN_VIEW = 3;

struct Turn {
  int number;
  ItemRecord item;
};

// One row a turn. The list runs down to its end by itself, and then tells the cost of all.
struct TimeBoxLottoMultFrame final : BaseWnd {
  void setLottoIndexAndShow(int newBoard, int newPrice) {
    board = newBoard;
    price = newPrice;
    showWnd();
  }
  bool hasSubject() const override { return price; }

  void onLoad() override {
    buildScreen("DEBRIS_EXCHANGE_TITLE", Layer::Modal);
    CreateElem({
        scroll("turns", {20, 84, 600, 690}),
        panel("total_bg", "zhiTiao", {90, 790, 460, 52}),
        richText("total", {90, 800, 460, 40}).untouched(),
    });
    elem<RichDisplayer>("total").setCentred(true, true);
    turns.create(elem<Scroll>("turns"), {.row = {580, 130}, .gap = 6},
                 {
                     panel("bg", "tips_xinXiDi", {0, 0, 580, 130}),
                     label("title", "ht_20_lc_stroke", {20, 6, 200, 30}).colour("gold"),
                     richText("cost", {380, 8, 190, 28}).untouched(),
                     control<ItemIcon>("icon", {24, 42, 78, 78}),
                     label("name", "ht_24_lc_stroke", {124, 62, 430, 36}),
                 },
                 {&TimeBoxLottoMultFrame::fillTurn, this});
    whileShown(ROBBER_RECV_LOTTERY, &TimeBoxLottoMultFrame::onUpdate);
    bAutoReshow = false;  // after a battle that came between
  }
  void onShow() override {
    turns.show({});
    showTotal(false);
    BaseWnd::onShow();
  }
  void onHide() override {
    run.stop();
    BaseWnd::onHide();
  }
  void closeWnd() override {
    if (!run.isLive()) hideWnd();
  }

  void onUpdate(const G2C_ROBBER_LOTTERY& drawn) {
    if (drawn.infoList.empty()) return hideWnd();  // the player has been told why
    std::vector<Turn> all;
    for (const RobberDraw& draw : drawn.infoList) all.push_back({int(all.size()) + 1, draw.item});
    turns.show(std::move(all));
    elapsed = 0;
    run.start(0, &TimeBoxLottoMultFrame::scrollOn, this);
  }

  void fillTurn(ElemList& row, const Turn& turn) {
    row.get("title").setTitle(Localize_cns("FIGHTSEQUENCE", turn.number));
    AddRdContent(row.get<RichDisplayer>("cost"), Localize_cns("SOLT_MACHINE_TEXT11", price) + debris(),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    const Own<Item> item = ItemSystem::getInstance().preview(turn.item.entry, turn.item.equip_quality);
    row.get<ItemIcon>("icon").show(Prize{turn.item.entry, turn.item.count, turn.item.equip_quality});
    showItemName(row.get("name"), *item);
  }

  void scrollOn(double milliseconds) {
    elapsed += milliseconds;
    const double whole = std::max(0, int(turns.records().size()) - IN_VIEW) * A_ROW_MS;
    Scroll& list = elem<Scroll>("turns");
    list.setOffset(list.longest() * float(whole > elapsed ? elapsed / whole : 1));
    if (elapsed < whole) return;
    run.stop();
    showTotal(true);
  }

  void showTotal(bool known) {
    for (const char* part : {"total", "total_bg"}) elem(part).setVisible(known);
    AddRdContent(elem<RichDisplayer>("total"),
                 Localize_cns("SOLT_MACHINE_TEXT17", int(turns.records().size()) * price) + debris(),
                 {.defalut_font = "ht_24_cc_stroke", .default_color = "oldlace"});
  }
  std::string debris() const { return " #HDSJ_DEBRIS_IMAGE_" + std::to_string(board + 1); }

  int board = 0, price = 0;
  double elapsed = 0;
  TimerOwner run;
  RecordList<Turn> turns;
};

REGISTER_WND(TimeBoxLottoMultFrame);

}  // namespace

void showTimeBoxLottoMultFrame(int board, int price) {
  windowOf<TimeBoxLottoMultFrame>().setLottoIndexAndShow(board, price);
}
