// Potions that multiply what the hero wins: the choice among them, and how long one lasts.

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/ChaosWorld/BHDoubleBuyFrame.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"

namespace {

constexpr int KINDS = int(std::size(GAIN_POTIONS));

// How many times as much the potion at work brings the hero; 0: none is at work.
int potionAtWork() {
  const auto& chaos = GetActivity<BrokenHistory>();
  return chaos.getIsOnDouble() ? chaos.getDoubleMultiple() + 1 : 0;
}

// Why a tool cannot be used from the bag: it works in the world of chaos alone.
std::string whyNotThere(const Item&) {
  return GetActivity<BrokenHistory>().GetIsBrokenActivity() ? "" : Localize_cns("RESULT_CHAOS_ONLY_THERE");
}
const ItemUse TOOL("chaosTool", nullptr, &whyNotThere);
const ItemUse POTION("gainPotion", [](const Item& potion, int count) {
  const int times = int(potion.ref->effects[0].whole()), working = potionAtWork();
  const auto use = [id = potion.data.id, count] { Send<C2G_ITEM_USE>({.id = id, .count = count}); };
  if (working && working < times) return ask(Localize_cns("CHAOS_POTION_ENDS"), use);
  count == 1 ? ask(WhyNot(whyNotThere(potion)).below(Localize_cns("ITEM_USE_TIPS", potion.getName())), use) : use();
});

struct BHDoubleUseFrame final : SlideWnd {
  void onLoad() override {
    buildDialog("SHOUYIFANBEILABEL1", {510, 400}, {"USE", &BHDoubleUseFrame::onClickUse});
    elem("title_bg").setVisible(false);
    elem("sure_btn").setImage("anNiu7_default");
    CreateElem({
        panel("bg", "tips_xinXiDi03", {30, 64, 450, 218}),
        area("potion", {30, 70, 450, 103}).repeated(KINDS, 1, {0, 103}),
        button("choice", "baiDi", {20, 27, 50, 50}, &BHDoubleUseFrame::onClickChoiceBtn).in("potion"),
        picture("tick", "xuanZhong", {21, 28, 48, 48}).in("potion").untouched(),
        label("name", "ht_24_lc_stroke", {92, 34, 270, 36}).in("potion").untouched(),
        label("count", "ht_24_lc_stroke", {372, 34, 68, 36}).in("potion").untouched(),
    });
    bAutoReshow = false;  // after a battle that came between
    refreshOn(ITEM_UPDATE, UPDATE_DOUBLE_TIME);
  }
  void onShow() override {
    choose(0);
    SlideWnd::onShow();
  }
  void onClickChoiceBtn(const GuiArgs& args) { choose(args.index); }
  void choose(int potion) {
    chosen = potion;
    for (int i = 0; i < KINDS; ++i) elem("tick", i).setVisible(i == chosen);
    elem("sure_btn").setGrey(refusal());
  }
  void refresh() override {
    const ItemSystem& items = ItemSystem::getInstance();
    for (int i = 0; i < KINDS; ++i) {
      elem("name", i).setTitle(Localize_cns(GAIN_POTION_NAMES[i]));
      elem("count", i).setTitle(countText(items.ItemCount(GAIN_POTIONS[i])));
    }
    elem("sure_btn").setGrey(refusal());
  }

  int times() const { return chosen + 2; }
  bool hasOne() const { return ItemSystem::getInstance().ItemCount(GAIN_POTIONS[chosen]); }
  WhyNot refusal() const { return potionAtWork() > times() ? "RESULT_CHAOS_STRONGER" : nullptr; }
  void onClickUse() {
    if (const WhyNot why = hasOne() ? WhyNot() : refusal()) return why.tell();  // nobody buys what he cannot drink
    if (const int working = potionAtWork(); working >= times() || !working) return use();
    ask(Localize_cns("CHAOS_POTION_ENDS"), {&BHDoubleUseFrame::use, this});
  }
  void use() {  // whoever has none may buy one
    const int potion = GAIN_POTIONS[chosen];
    const Item* held = ItemSystem::getInstance().getItemLogicInfoByEntry(potion);
    held ? Send<C2G_ITEM_USE>({held->data.id, 1}) : showBHDoubleBuyFrame(potion);
    slideOut();
  }

  int chosen = 0;
};

REGISTER_WND(BHDoubleUseFrame);

// How long a potion still works. The clock goes a second after it has shown zero.
struct BHDoubleTimeFrame final : ChaosHud {
  void onLoad() override {
    buildHud({control<OnPlate<TimeLeft, 5>>("time", {5, 715, 400, 30})
                  .inFont("ht_18_lc_stroke_ublack")
                  .colour("lime")
                  .untouched()});
    mRootFrame->setPassesTouches(true);
    refreshOn(UPDATE_DOUBLE_TIME);
  }
  void refresh() override {
    elem<TimeLeft>("time").showBeyond(
        [](int64_t left) { return Localize_cns("DOUBLETIME") + "  " + clockText(left); },
        chaos().getIsOnDouble() ? std::optional(chaos().getDoubleEndTime()) : std::nullopt);
  }
};

REGISTER_WND(BHDoubleTimeFrame);

}  // namespace
