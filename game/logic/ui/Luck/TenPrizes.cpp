#include "game/logic/ui/Luck/TenPrizes.h"

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

constexpr int TICK_MS = 10, TICKS = 60;  // for the way down, however long it is
constexpr float ROW = 182;

struct TenPrizesWnd : BaseWnd {
  void setRecruitPrize(const std::vector<Prize>& prizes) {
    if (isVisible()) hideWnd();
    sweepPrize.clear();
    for (const Prize& prize : prizes) sweepPrize.push_back({int(sweepPrize.size()) + 1, prize});
    showWnd();
  }
  bool hasSubject() const override { return !sweepPrize.empty(); }

  void onLoad() override {
    buildDialog("LOTTO_TEN_TITLE", {620, 900});
    CreateElem({
        scroll("rows", {28, 76, 564, 668}),
        panel("result", "chouJiangJieShu", {110, 748, 400, 50}),
        label("over", "ht_24_cc_stroke", {0, 6, 400, 38}).in("result").says("LOTTO_TEN_OVER"),
    });
    rows.create(elem<Scroll>("rows"), {.row = {560, ROW}, .gap = 2},
                {
                    label("number", "ht_22_lc_stroke", {16, 10, 520, 34}).colour("gold"),
                    picture("line", "tips_hengTiao", {10, 48, 540, 4}),
                    panel("strip", "saoDangWuPinDi", {0, 58, 560, 118}),
                    control<ItemIcon>("icon", {118, 72, 90, 90}),
                    label("name", "ht_24_lc_stroke", {232, 98, 310, 38}),
                },
                {&TenPrizesWnd::fillRow, this});
  }
  void onShow() override {
    BaseWnd::onShow();
    rows.show(sweepPrize);
    Scroll& list = elem<Scroll>("rows");
    list.setOffset(0);
    showEnd(list.longest() <= 0);
    if (list.longest() > 0) run.start(TICK_MS, &TenPrizesWnd::scrollOn, this);
  }
  void onHide() override {
    run.stop();
    BaseWnd::onHide();
  }
  void closeWnd() override {
    if (!run.isLive()) popShowWnd();
  }

  struct Row {
    int number;
    Prize prize;
  };
  void fillRow(ElemList& row, const Row& drawn) {
    row.get("number").setTitle(Localize_cns("LABEL_EQUIP_LOTTO_7", drawn.number));
    row.get<ItemIcon>("icon").show(drawn.prize);
    if (const PetTemplate* pet = PetSystem::getInstance().config(drawn.prize.entry)) {
      row.get("name").setTitle(pet->Name);
      row.get("name").setTitleColour(PetSystem::getInstance().colour(pet->entry));
    } else if (const Own<Item> item = ItemSystem::getInstance().preview(drawn.prize.entry, drawn.prize.quality)) {
      showItemName(row.get("name"), *item);
    }
  }

  void scrollOn() {
    Scroll& list = elem<Scroll>("rows");
    list.setOffset(std::min(list.longest(), list.offset() + list.longest() / TICKS));
    if (list.offset() < list.longest()) return;
    run.stop();
    showEnd(true);
  }
  void showEnd(bool on) {
    for (const char* part : {"result", "close_btn"}) elem(part).setVisible(on);
  }

  std::vector<Row> sweepPrize;
  RecordList<Row> rows;
  TimerOwner run;
};

struct ActivityLottoTenFrame final : TenPrizesWnd {};
struct LottoTenTimesPriceFrame final : TenPrizesWnd {};
REGISTER_WND(ActivityLottoTenFrame);
REGISTER_WND(LottoTenTimesPriceFrame);

}  // namespace

void showActivityLottoTenFrame(const std::vector<Prize>& prizes) {
  windowOf<ActivityLottoTenFrame>().setRecruitPrize(prizes);
}
void showLottoTenTimesPriceFrame(const std::vector<Prize>& prizes) {
  windowOf<LottoTenTimesPriceFrame>().setRecruitPrize(prizes);
}
