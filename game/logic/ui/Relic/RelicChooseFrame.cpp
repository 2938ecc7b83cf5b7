#include "game/logic/ui/Relic/RelicChooseFrame.h"

#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "launch/ui/TickBox.h"

namespace {

constexpr int CHOICES = 3;
constexpr float PROTECT = 92;

struct RelicChooseFrame final : BaseWnd {
  void setRelicTypeAndShow(const RelicMineRecord& attacked, std::vector<int32_t> lineups) {
    mine = attacked;
    fightList = std::move(lineups);
    showAnew();
  }
  bool hasSubject() const override { return !fightList.empty(); }

  void onLoad() override {
    buildDialog("RELIC_TIPS4", {560, 560}, {"SURE", &RelicChooseFrame::onClickSure});
    CreateElem({
        richLabel("content", "ht_20_cc", {20, 76, 520, 34}).says("RELIC_TIPS19").colour("oldlace"),
        button("item_bg", "wuPinhengTiao", {28, 118, 160, 196}, &RelicChooseFrame::onClickItemChoose)
            .repeated(CHOICES, CHOICES, {172, 0}),
        panel("chosen", "hdxt_btXuanZhe", {-4, -4, 168, 204}).in("item_bg").untouched(),
        control<ItemIcon>("item", {32, 16, 96, 96}).in("item_bg").untouched(),
        label("name", "ht_18_cc_stroke", {0, 118, 160, 34}).in("item_bg").untouched(),
        label("count", "ht_18_cc", {0, 152, 160, 32}).in("item_bg").colour("gold").untouched(),
        area("protect", {20, 326, 520, PROTECT}),
        tickBox("protect_box", {60, 0, 400, 44}).in("protect").says("RELIC_TIPS5"),
        richLabel("protect_tips", "ht_18_cc", {0, 50, 520, 34}).in("protect").says("RELIC_TIPS3").colour("navajowhite"),
    });
  }

  void onShow() override {
    choice = 1;
    elem<TickBox>("protect_box").setChecked(false);
    BaseWnd::onShow();
    guardRelic();
  }
  void refresh() override {
    constexpr const char* NAMES[CHOICES] = {"JINBI", "RELIC_TIPS7", "RELIC_TIPS6"};
    const RelicOutput* output = getRelicConfigByTypeAndLv(mine.relicType, GetHeroProperty(HERO_LEVEL));
    for (int i = 0; i < CHOICES; ++i) {
      const Prize produce = output ? relicProduce(*output, i + 1) : Prize{COINS, 0};
      elem("chosen", i).setVisible(i + 1 == choice);
      elem<ItemIcon>("item", i).show(produce.entry);
      elem("name", i).setTitle(Localize_cns(NAMES[i]));
      elem("count", i).setTitle("x" + std::to_string(produce.count));
    }
    elem("protect").setVisible(isSmall());
    fitBoxAround(*mRootFrame, elem("protect"), isSmall() ? PROTECT : 0);
  }
  bool isSmall() const { return mine.relicType == opRelicMineType::Small; }
  void onClickItemChoose(const GuiArgs& args) {
    choice = args.index + 1;
    refresh();
  }
  void onClickSure() {
    const bool isSafe = isSmall() && elem<TickBox>("protect_box").isChecked();
    Relic::sendMsgFightRelic(mine.place, fightList, choice + (isSafe ? CHOICES : 0));
    hideWnd();
  }

  RelicMineRecord mine;
  std::vector<int32_t> fightList;
  int choice = 1;
};
REGISTER_WND(RelicChooseFrame);

}  // namespace

void showRelicChooseFrame(const RelicMineRecord& mine, std::vector<int32_t> fightList) {
  windowOf<RelicChooseFrame>().setRelicTypeAndShow(mine, std::move(fightList));
}
