/*
 * Lets the hero pick what a mine shall yield, then sends the attack with the lineups passed in.
 * The choice counts from 1, and a small mine also offers a protection box. A mine that is for a
 * friend skips the window and is attacked at once.
 */
#include "game/logic/ui/Relic/RelicChooseFrame.h"

#include "game/logic/role/Config.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "launch/ui/TickBox.h"

namespace {

constexpr float PROTECT = 180;

struct RelicChooseFrame final : BaseWnd {
  RelicChooseFrame() { beginsAnew = true; }
  void setRelicTypeAndShow(const RelicMineRecord& attacked, std::vector<int32_t> lineups) {
    mine = attacked;
    fightList = std::move(lineups);
    showWnd();
  }
  // An attack needs at least one lineup; with an empty list the window has no subject.
  bool hasSubject() const override { return !fightList.empty(); }

  void onLoad() override {
    buildDialog("RELIC_TIPS4", {520, 640}, {"SURE", &RelicChooseFrame::onClickSure});
    for (const char* press : {"sure_btn", "close_btn"}) elem(press).setPos(elem(press).x(), 512);
    mRootFrame->off(GuiEvent::ModalScreen);  // a slip of the finger would call the attack off
    CreateElem({
        richLabel("content", "ht_20_cc", {20, 76, 480, 34}).says("RELIC_TIPS19").colour("oldlace"),
        button("item_bg", "wuPinhengTiao", {16, 118, 156, 196}, &RelicChooseFrame::onClickItemChoose)
            .repeated(RELIC_CHOICES, RELIC_CHOICES, {166, 0}),
        panel("chosen", "hdxt_btXuanZhe", {-4, -4, 164, 204}).in("item_bg").untouched(),
        control<ItemIcon>("item", {30, 28, 96, 96}).in("item_bg").untouched(),
        label("name", "ht_18_cc_stroke", {8, 136, 140, 34}).fits().in("item_bg").untouched(),
        panel("protect", "heiDi", {16, 324, 488, PROTECT}),
        tickBox("protect_box", {40, 28, 400, 44}).in("protect").says("RELIC_TIPS5"),
        picture("attention", "tanHao", {16, 98, 28, 30}).in("protect").untouched(),
        richText("protect_tips", {52, 88, 424, 56}).in("protect").untouched(),
    });
  }

  void onShow() override {
    AddRdContent(elem<RichDisplayer>("protect_tips"), Localize_cns("RELIC_TIPS3"),
                 {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    BaseWnd::onShow();
    guardRelic();
  }
  // Returns to the first choice and an unticked box, so nothing carries over from an earlier
  // attack.
  void forget() override {
    choice = 1;
    elem<TickBox>("protect_box").setChecked(false);
  }
  void refresh() override {
    // In the order of the choices: index 0 is choice 1, the coins.
    constexpr const char* NAMES[RELIC_CHOICES] = {"JINBI", "RELIC_TIPS7", "RELIC_TIPS6"};
    const RelicOutput* output = getRelicConfigByTypeAndLv(mine.relicType, GetHeroProperty(HERO_LEVEL));
    for (int i = 0; i < RELIC_CHOICES; ++i) {
      // Without a configuration each icon falls back to coins, so the window can still be drawn.
      const Prize produce = output ? relicProduce(*output, i + 1) : Prize{COINS, 0};
      elem("chosen", i).setVisible(i + 1 == choice);
      elem<ItemIcon>("item", i).show(produce.entry);
      elem("name", i).setTitle(Localize_cns(NAMES[i]));
    }
    elem("protect").setVisible(isSmall());
    // The protection panel shows for a small mine only; otherwise the dialog is fitted with a
    // height of 0 for it instead of 180.
    fitBoxAround(*mRootFrame, elem("protect"), isSmall() ? PROTECT : 0);
  }
  bool isSmall() const { return mine.relicType == opRelicMineType::Small; }
  void onClickItemChoose(const GuiArgs& args) {
    // The tapped card's index counts from 0 and the choice from 1; refresh() then moves the mark.
    choice = args.index + 1;
    refresh();
  }
  void onClickSure() {
    // The tick counts only for a small mine, since the box is hidden for the others.
    const bool isSafe = isSmall() && elem<TickBox>("protect_box").isChecked();
    // The choice and the protection travel together as one produce type.
    Relic::sendMsgFightRelic(mine.place, fightList, relicProduceType(choice, isSafe));
    hideWnd();
  }

  RelicMineRecord mine;
  std::vector<int32_t> fightList;
  int choice = 1;
};
REGISTER_WND(RelicChooseFrame);

}  // namespace

void showRelicChooseFrame(const RelicMineRecord& mine, std::vector<int32_t> fightList) {
  // The yield is not the hero's to choose here, so the attack goes out with type 1.
  if (GetActivity<Relic>().isForFriend(mine)) return Relic::sendMsgFightRelic(mine.place, fightList, 1);
  windowOf<RelicChooseFrame>().setRelicTypeAndShow(mine, std::move(fightList));
}
