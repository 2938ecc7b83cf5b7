#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ReturnKey.h"

namespace {

// Diamonds become war gems.
struct NationWarChangeRMBFrame final : WarBaseWnd {
  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE13", {.layer = Layer::Modal, .size = {640, 580}});
    elem("return").setPos(500, 470);
    CreateElem({
        richText("owned", {250, 84, 300, 44}),
        button("recharge", "chongZhi", {430, 80, 52, 52}, &NationWarChangeRMBFrame::onClickRecharge),
        panel("count_bg", "tips_xinXiDi02", {24, 140, 592, 216}),
        label("count_title", "ht_22_cc_stroke", {40, 152, 560, 40}).colour("gold"),
        control<CountPicker>("count", {122, 210, 396, 110}).on(SLIDER_MOVE, &NationWarChangeRMBFrame::showCount),
        richText("rules", {40, 374, 560, 80}),
        button("sure", "anNiu2_default", {213, 474, 214, 79}, &NationWarChangeRMBFrame::onClickSure)
            .says("NATIONWAR_BUILD_BTN23"),
    });
    elem<RichDisplayer>("owned").setCentred(false, true);
    elem<CountPicker>("count").setSteps(1, 10);
    elem<CountPicker>("count").hideMost();
    AddRdContent(elem<RichDisplayer>("rules"), Localize_cns("NATIONWAR_BUILD_CONTENT53"),
                 {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    refreshOn(HERO_INFO_UPDATE);
    pressOnReturn(elem("count"), elem("sure"));
    followKeyboard();
    WarBaseWnd::onLoad();
  }

  void refresh() override {
    const int64_t diamonds = GetHeroProperty(HERO_DIAMONDS);
    auto& owned = elem<RichDisplayer>("owned");
    AddRdContent(owned, Localize_cns("NATIONWAR_BUILD_CONTENT51", diamonds));
    elem("recharge").setPos(owned.x() + owned.textSize().w + GAP, elem("recharge").y());
    auto& picker = elem<CountPicker>("count");  // what he has chosen stays, whatever he has spent since
    picker.setRange(WarBase::leastGems, int(std::clamp<int64_t>(diamonds, picker.count(), WarBase::mostGems)));
    if (const int gems = std::exchange(missing, 0)) elem<CountPicker>("count").choose(gems);
    elem("sure").setEnabled(diamonds >= WarBase::leastGems);
    showCount();
  }
  void showCount() {
    elem("count_title").setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT52", elem<CountPicker>("count").count()));
  }

  void onClickSure() {
    const int count = elem<CountPicker>("count").count();
    ask(Localize_cns("GLOBAL_NATION_WAR_CONTENT123", count, count),
        {[this, count] {
           myWarBase().sendMsgChangeGem(count);
           elem<CountPicker>("count").choose(WarBase::leastGems);
           showCount();
         },
         this});
  }
  void onClickRecharge() { showPayFrame(); }

  static constexpr float GAP = 12;
  int missing = 0;  // for what he is about to buy
};

REGISTER_WND(NationWarChangeRMBFrame);
const WayPage WAY("NationWarChangeRMBFrame", [](int gems) { windowOf<NationWarChangeRMBFrame>().missing = gems; });

}  // namespace
