/*
 * Lets the player pick a number of soldiers, from none up to the smaller of the caller's limit and
 * what the base holds, and hands that number to the caller's callback. The public function at the
 * end stores the kind, limit, callback and target before the window shows. refresh() then works
 * out the range and the march price from the current base and player data, and showCount() redraws
 * whatever depends on the chosen number. What happens to the soldiers afterwards is up to the
 * callback.
 */
#include "game/logic/ui/WarBase/NationWarAllocSoldierFrame.h"

#include <algorithm>

#include "Results.h"
#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/Refusal.h"

namespace {

// What a march from the hero's city to there takes.
WarCost marchCost(const WarPoint& aim) {
  // Without player data the way to a target outside the cities cannot be priced, so the cost comes
  // back empty and refusal() finds nothing to object to. For a city the calculation goes on with a
  // default WarPoint in place of the hero's own city.
  const auto& player = nationWar().player;
  if (!player && aim.kind != CITY_POINT) return {};  // the server tells what is short
  const MarchCost cost = calculateNeedMoveValueByType(FROM_CITY, player ? player->city() : WarPoint(), aim);
  return {.Point = cost.moveValue, .time = cost.seconds};
}

struct NationWarAllocSoldierFrame final : WarBaseWnd {
  void setSureCallBackAndShow(AllocSoldiers type, int most, Handler<int> callback, std::optional<WarPoint> aim) {
    // onLoad() takes its height and positions from showType, so a change of kind needs a reload.
    // becomes() has stored the new kind by then, and the reload reads it.
    if (becomes(showType, type)) {  // it is as high as that needs
      hideWnd();
      reloadWnd();
    }
    maxCount = most;
    sureCallBack = std::move(callback);
    aimPoint = aim;
    showWnd();
  }

  void onLoad() override {
    // A march gives a height of 465 with the buttons at 335, otherwise it is 400 and 270. The cost
    // line runs from 268 to 308, so only the higher window keeps it clear of the buttons.
    const float height = isMarch() ? 465 : 400, foot = height - 130;
    buildScreen("", {.layer = Layer::Modal, .size = {640, height}});
    mRootFrame->setPos(0, 280);
    elem("return").setPos(528, foot);
    CreateElem({
        label("chosen", "ht_22_cc_stroke", {150, 36, 340, 36}).colour("gold"),
        button("full", "anNiu7_default", {500, 28, 120, 56}, &NationWarAllocSoldierFrame::onClickFull)
            .says("NATIONWAR_BUILD_BTN6"),
        label("kept", "ht_20_cc", {100, 84, 440, 30}).colour("navajowhite"),
        control<CountPicker>("count", {122, 156, 396, 64}).on(SLIDER_MOVE, &NationWarAllocSoldierFrame::showCount),
        richText("cost", {40, 268, 560, 40}),
        button("sure", "anNiu2_default", {213, foot, 214, 79}, &NationWarAllocSoldierFrame::onClickSure)
            .says("CONFIRM_INFO"),
    });
    elem<RichDisplayer>("cost").setCentred(true, true);
    elem<CountPicker>("count").setSteps(1, 10);
    elem<CountPicker>("count").hideNumber();
    elem<CountPicker>("count").setRange(0, 0);  // from none
    beginsAnew = true;
    refreshOn(NATION_PLAYER);
    WarBaseWnd::onLoad();
  }

  bool isMarch() const { return showType == AllocSoldiers::ForMarch; }
  // Clamping happens in 64 bits before the cast, so a huge stock cannot wrap. A negative limit
  // counts as 0, which also keeps the upper bound of clamp from falling below the lower one. A
  // stock of 800 with a limit of 500 gives 500, a stock of 300 gives 300.
  int most() const { return int(std::clamp<int64_t>(base().soldier, 0, std::max(maxCount, 0))); }

  void chooseAnew() override { elem<CountPicker>("count").choose(0); }
  void refresh() override {
    elem<CountPicker>("count").setRange(0, most());
    elem("full").setVisible(most());
    for (const char* button : {"up_btn", "next_btn"}) elem("count").child(button)->setVisible(most());
    // The price does not depend on how many soldiers go. It has to be set before the lines below,
    // since refusal() compares it with the player's moves.
    price = isMarch() && aimPoint ? marchCost(*aimPoint) : WarCost{};
    std::string cost;
    const std::string moves = Localize_cns("NATIONWAR_BUILD_CONTENT72", price.Point);
    if (price.Point) cost += (refusal() ? XmlConverter::coloured("red", moves) : moves) + "#space#space";
    if (price.time) cost += Localize_cns("NATIONWAR_BUILD_CONTENT82", clockText(price.time));
    AddRdContent(elem<RichDisplayer>("cost"), cost.empty() ? "" : Localize_cns("NATIONWAR_BUILD_CONTENT81") + cost,
                 {.defalut_font = "ht_20_lc"});
    showCount();
  }

  // With 300 soldiers in the base, a limit of 200 and 120 chosen, the titles read 120/200 and
  // 180/300.
  void showCount() {
    const int count = elem<CountPicker>("count").count();
    elem("chosen").setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT3") + format(" %d/%d", count, most()));
    elem("kept").setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT2") +
                          format(" %d/%d", base().soldier - count, base().soldier));
    // With nobody chosen, the handler looks for the reason: first the limit, then an empty base,
    // then too few moves. If none applies it stays silent, as the player has only to choose a
    // number.
    setRefusal(elem("sure"), count <= 0,
               {[this] {
                  if (maxCount <= 0) return MsgSystem::NetTipsHandler(RESULT_NATION_FULL);
                  if (base().soldier <= 0) return tip("WAR_NO_SOLDIERS");
                  if (const char* why = refusal()) tip(why);
                },
                this});
    elem("sure").setGrey(refusal());
  }

  // Gives the key of the message, or null if the march can be paid. Missing player data counts as
  // no moves at all, so a price above zero is then refused.
  const char* refusal() const {
    const auto& player = nationWar().player;
    return price.Point > (player ? player->moveValue : 0) ? "NATIONWAR_BUILD_CONTENT38" : nullptr;
  }

  void onClickFull() {
    elem<CountPicker>("count").choose(most());
    showCount();
  }
  void onClickSure() {
    // The player's moves are read again at the press, so a change since the last refresh() still
    // counts.
    if (const char* why = refusal()) return tip(why);
    refuseHaste();
    slideOut();
    sureCallBack(elem<CountPicker>("count").count());
  }

  AllocSoldiers showType = AllocSoldiers::Plainly;
  int maxCount = 0;
  Handler<int> sureCallBack;
  std::optional<WarPoint> aimPoint;
  WarCost price;
};

REGISTER_WND(NationWarAllocSoldierFrame);

}  // namespace

void showNationWarAllocSoldierFrame(AllocSoldiers showType, int maxCount, Handler<int> sureCallBack,
                                    std::optional<WarPoint> aimPoint) {
  windowOf<NationWarAllocSoldierFrame>().setSureCallBackAndShow(showType, maxCount, std::move(sureCallBack), aimPoint);
}
