/*
 * Asks how good a pearl's words must become and then requests repeated washing until that is
 * reached. The caller sets the pearl before showing the window, since hasSubject fails while it is
 * 0. onStart turns the ticked box into a target, puts a question that carries any warning from
 * whyInVain, and closes this window at once.
 */
#include "game/logic/ui/Fairy/FairyPearlOneKeyRebuildFrame.h"

#include "game/logic/fairy/FairySystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/PlainCost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/Fairy.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Its way back closes the window below it, too.
struct FairyPearlOneKeyRebuildFrame final : BaseWnd {
  void setPearl(int newPearl) { pearl = newPearl; }
  bool hasSubject() const override { return pearl; }

  void onLoad() override {
    buildScreen("PEARL_TEXT37", {.layer = Layer::Top, .size = {640, 610}});
    CreateElem({
        richText("note", {60, 84, 520, 84}),
        tab("targets"),
        tickBox("purple", {120, 190, 200, 54}).says("PEARL_TEXT39", "ht_24_lc_stroke").colour("magenta").of("targets"),
        tickBox("gold", {350, 190, 200, 54}).says("PEARL_TEXT40", "ht_24_lc_stroke").colour("orange").of("targets"),
        label("cost_title", "ht_20_cc", {60, 280, 520, 32}).says("PEARL_TEXT41").colour("navajowhite"),
        control<PlainCost>("cost", {270, 326, 100, 100}),
        button("sure_btn", "anNiu2_default", {205, 510, 230, 84}, &FairyPearlOneKeyRebuildFrame::onStart)
            .says("PEARL_TEXT42"),
    });
    AddRdContent(elem<RichDisplayer>("note"), "#GANTANHAO" + Localize_cns("PEARL_TEXT38"),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    elem<CostTile>("cost").enough = "white";
    elem<CostTile>("cost").lacking = "red_33";
    refreshOn(ITEM_UPDATE);
    beginsAnew = true;
    forget();
  }
  // Goes back to the first box, which onStart reads as PEARL_PURPLE.
  void forget() override { elem<Tab>("targets").select(0); }

  void refresh() override {
    // One item is shown as the price of the whole run, however many washes it takes.
    elem<CostTile>("cost").setCost(PEARL_ONE_KEY_ITEM, 1);
    elem("sure_btn").setGrey(refusal());
  }
  static const char* refusal() { return whyShort({{PEARL_ONE_KEY_ITEM}}); }
  // Each wash takes its stones as well, and the server has the last word on them. It ends with the first that is as
  // good as he wants, be the pearl better or not.
  WhyNot whyInVain(PearlTarget target) const {
    // The price of a wash stands in the pearl's level 0 row, whatever its level. A shortage is
    // reported first. After that the first word's grade decides: one equal to the wanted grade is
    // already good enough, and a pearl without words never is.
    const FairySystem& system = FairySystem::getInstance();
    const FairyPearlConfig* row = valueAt(system.tables().pearls, pearl, 0);
    if (const WhyNot why = row ? whyShortOf(row->recastItemList) : WhyNot()) return why;
    const FairyPearl* now = system.getPearlInfo(pearl);
    const bool isGood =
        now && !now->words.empty() && system.getPearlRangeColor(now->words[0], now->value).grade >= gradeWanted(target);
    return isGood ? "RESULT_WORK_GOOD_ENOUGH" : nullptr;
  }
  void onStart() {
    // Without the item the touch ends here with the reason, and the window stays open.
    if (const char* why = refusal()) return tip(why);
    const PearlTarget target = elem<Tab>("targets").selected() == 0 ? PEARL_PURPLE : PEARL_GOLD;
    // The question is the window's below, where the result will show.
    const auto wash = [pearl = pearl, target] { Send<C2G_FAIRY_PEARL_RECAST_ONE_KEY>({pearl, target}); };
    ::ask(whyInVain(target).below(Localize_cns("PEARL_TEXT44")), {wash, getRelateParent()});
    // The window goes before the player has answered, so the request holds its own copies of pearl
    // and target, and the question belongs to the parent.
    popShowWnd();
  }

  int pearl = 0;
};

REGISTER_WND(FairyPearlOneKeyRebuildFrame);

}  // namespace

void showFairyPearlOneKeyRebuildFrame(int pearl, BaseWnd& opener) {
  // The pearl has to be set before showWnd, or the window would have no subject or still the last
  // one.
  windowOf<FairyPearlOneKeyRebuildFrame>().setPearl(pearl);
  windowOf<FairyPearlOneKeyRebuildFrame>().showWnd(&opener);
}
