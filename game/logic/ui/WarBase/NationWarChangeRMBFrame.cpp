/*
 * Lets the player exchange diamonds for the same number of war gems, after a question. refresh()
 * does all the redrawing, both when the hero's data change and when the slider moves: it reads the
 * diamonds, sets the limits and writes the number. Confirming sends the order and puts the picker
 * back to the least number.
 */
#include <algorithm>

#include "game/logic/activity/WarBase.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// Diamonds become war gems.
struct NationWarChangeRMBFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE13", {.layer = Layer::Modal, .size = {640, 580}});
    elem("return").setPos(500, 470);
    CreateElem({
        richText("owned", {250, 84, 300, 44}),
        button("recharge", "chongZhi", {430, 80, 52, 52}, &NationWarChangeRMBFrame::onClickRecharge),
        panel("count_bg", "tips_xinXiDi02", {24, 140, 592, 216}),
        label("count_title", "ht_22_cc_stroke", {40, 152, 560, 40}).colour("gold"),
        control<CountPicker>("count", {122, 232, 396, 64}).on(SLIDER_MOVE, &NationWarChangeRMBFrame::refresh),
        richText("rules", {40, 374, 560, 80}),
        button("sure", "anNiu2_default", {213, 474, 214, 79}, &NationWarChangeRMBFrame::onClickSure)
            .says("NATIONWAR_BUILD_BTN23"),
    });
    elem<RichDisplayer>("owned").setCentred(false, true);
    elem<CountPicker>("count").setSteps(1, 10);
    elem<CountPicker>("count").hideNumber();
    AddRdContent(elem<RichDisplayer>("rules"), Localize_cns("NATIONWAR_BUILD_CONTENT53"),
                 {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    refreshOn(HERO_INFO_UPDATE);
    beginsAnew = true;
  }

  void refresh() override {
    const int64_t diamonds = GetHeroProperty(HERO_DIAMONDS);
    auto& owned = elem<RichDisplayer>("owned");
    AddRdContent(owned, Localize_cns("NATIONWAR_BUILD_CONTENT51", diamonds));
    // The button stands right behind the text, so its place can only be worked out once the new
    // content is in and has a width.
    elem("recharge").setPos(owned.x() + owned.textSize().w, elem("recharge").y());
    auto& picker = elem<CountPicker>("count");  // what he has chosen stays, whatever he has spent since
    const int most = int(std::min<int64_t>(diamonds, WarBase::mostGems));
    // The picker's range stretches to the number already chosen, while the slider itself ends at
    // what can be paid. With 300 chosen and 200 diamonds left, the picker goes to 300 and the
    // slider to 200, given that mostGems is not lower.
    picker.setRange(WarBase::leastGems, std::max(most, picker.count()));
    static_cast<Slider*>(picker.child("choose_slider"))->setRange(0, most);
    for (const char* part : {"up_btn", "choose_slider", "next_btn"})
      picker.child(part)->setEnabled(most >= WarBase::leastGems);
    // Below the least exchange the button gets a reason to refuse, and the loop above has disabled
    // the controls on the same condition.
    setRefusal(elem("sure"), most < WarBase::leastGems ? "DO_NOT_HAVE_ENOUGH_GOLD" : nullptr);
    elem("count_title").setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT52", picker.count()));
  }

  void onClickSure() {
    const int count = elem<CountPicker>("count").count();
    // The number is taken before the question, so the text and the order agree even if the picker
    // changes in between.
    ask(Localize_cns("GLOBAL_NATION_WAR_CONTENT123", count, count),
        {[this, count] {
           myWarBase().sendMsgChangeGem(count);
           elem<CountPicker>("count").choose(WarBase::leastGems);
           refresh();  // no number stays in sight that does not count any more
         },
         this});
  }
  void onClickRecharge() { showPayFrame(); }
};

REGISTER_WND(NationWarChangeRMBFrame);

}  // namespace
