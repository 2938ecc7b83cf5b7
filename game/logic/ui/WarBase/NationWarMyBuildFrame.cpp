/*
 * Draws the hero's building places as a grid four across and leads a tap on one to the window for
 * what stands there, or to the choice of a building if it is empty. refresh() redraws all of it
 * from base() and ends in tick(), which sets the red dots alone and so can run on its own as time
 * passes. Elements count from 0 but places count from 1, so i + 1 or args.index + 1 goes to base()
 * and to the other windows.
 */
#include "engine/stage/Stage.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/NationWarBuildInfoFrame.h"
#include "game/logic/ui/WarBase/NationWarChooseBuildFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int BUILDERS = 9129;  // their dust
constexpr Point RISES{0, -40};  // from the lower edge of their plot

// The hero's war base: sixteen places for buildings.
struct NationWarMyBuildFrame final : WarBaseWnd {
  void onLoad() override {
    buildScreen("GLOBAL_NATION_WAR_TITIL13", {.layer = Layer::Modal, .size = {640, 910}});
    CreateElem({
        panel("stocks_bg", "zhiTiao", {20, 46, 600, 44}),
        richText("stocks", {24, 46, 592, 44}),
        button("rules", "tiLiTiShi", {28, 100, 48, 48}, &NationWarMyBuildFrame::onRules),
        picture("worker", "gzxt_gongRen", {104, 100, 48, 48}),
        label("queues", "ht_24_lc_stroke", {160, 100, 60, 48}),
        button("addQueue", "jiaHao_plus", {216, 100, 48, 48}, &NationWarMyBuildFrame::onAddQueue),
        button("exchange", "anNiu2_default", {410, 92, 206, 66}, &NationWarMyBuildFrame::onExchange)
            .says("NATIONWAR_BUILD_BTN24"),
        panel("ground", "gzxt_jiDi", {13, 164, 614, 614}),
        // Drawn on the ground: an empty place shows nothing itself, and nobody would find it.
        picture("plot", "gzxt_grly_kongDi", {21, 172, 148, 148}).repeated(WarBase::slots, 4, {150, 150}),
        button("slot", "", {21, 172, 148, 148}, &NationWarMyBuildFrame::onSlot).repeated(WarBase::slots, 4, {150, 150}),
        figure("work", {0, 0, 148, 148}).in("slot").untouched(),
        label("hint", "ht_20_cc", {20, 784, 600, 40}).says("NATIONWAR_BUILD_CONTENT40").colour("navajowhite"),
    });
    elem<RichDisplayer>("stocks").setCentred(true, true);
    // tick() uses the child btnTips of every slot without testing for it, so the dots have to be
    // in place before the first refresh.
    for (int i = 0; i < WarBase::slots; ++i) addRedDot(elem("slot", i));
    asksAgain = 5;
    WarBaseWnd::onLoad();
  }

  void onHide() override {
    // The figures can go while the window is hidden, because showSlot() builds them anew from
    // base() at the next refresh.
    for (int i = 0; i < WarBase::slots; ++i) elem<ActorViewer>("work", i).clear();
    WarBaseWnd::onHide();
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("stocks"), stocksText(), {.defalut_font = "ht_20_lc"});
    elem("queues").setTitle(format("%d/%d", base().inProgress(), base().buildQueues()));
    elem("addQueue").setVisible(base().addBuildList < WarBase::mostQueuesBought);
    for (int i = 0; i < WarBase::slots; ++i) showSlot(i, base().building(i + 1));
    // Brings the dots in line with the new data at once instead of leaving them as they were until
    // the next tick.
    tick();
  }

  void tick() override {
    for (int i = 0; i < WarBase::slots; ++i) {
      const WarBuilding* building = base().building(i + 1);
      // While nothing has been built at all, the dot marks the first place as the one to start
      // with. From the first building on, a dot means that the building there is full at the
      // present server time.
      const bool isFirst = base().builds.empty() && i == 0;
      elem("slot", i).child("btnTips")->setVisible(isFirst || (building && building->isFull(GetServerTime())));
    }
  }

  void showSlot(int i, const WarBuilding* building) {
    // Only a finished building has its picture. At any other stage the slot gets an empty image,
    // and the plot drawn beneath it stays in view.
    const bool isDone = building && building->stage == WAR_FINISHED;
    elem("slot", i).setImage(isDone ? lookOfBuilding(building->btype).image : "");
    auto& work = elem<ActorViewer>("work", i);
    // Every refresh comes through here, so the old dust goes first. Otherwise a second figure
    // would pile up on the first, or dust would linger over a building that is done.
    work.clear();
    if (!building || building->stage != WAR_IN_PROGRESS) return;
    Actor& dust = work.add(BUILDERS, true);
    dust.at = {dust.at.x + RISES.x, dust.at.y + RISES.y};
    dust.play("build");
  }

  void onSlot(const GuiArgs& args) {
    if (const WarBuilding* building = base().building(args.index + 1))
      showNationWarBuildInfoFrame(*building);
    else
      showNationWarChooseBuildFrame(args.index + 1);
  }

  void onAddQueue() {
    if (!base().lastUpdateTime && !isTold()) return;  // nobody has said yet what he owns
    const int price = base().queuePrice();
    // The price is copied into the answer, so what he agreed to is what gets sent, even if
    // queuePrice() has moved on meanwhile. His gems are read afresh when he answers.
    ask(Localize_cns("NATIONWAR_BUILD_CONTENT55", price),
        [price] { base().gemNum >= price ? myWarBase().sendMsgAddbuildList(price) : refuseForGems(); });
  }

  void onRules() { showRules("nation_war_build"); }
  void onExchange() { openWindow("NationWarResExchangeFrame"); }
};

REGISTER_WND(NationWarMyBuildFrame);

}  // namespace
