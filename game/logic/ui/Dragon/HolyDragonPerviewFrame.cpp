#include "engine/stage/Stage.h"
#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// How the holy dragon looks at each of its levels.
struct HolyDragonPerviewFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HOLY_DRAGON_TEXT15", Layer::Top);
    CreateElem({
        panel("stage", "tips", {20, 80, 600, 470}),
        picture("look", "", {150, 110, 340, 350}).untouched(),
        figure("ride", {20, 80, 600, 400}).untouched(),
        panel("locked", "jingJiHeiDi02", {90, 486, 460, 50})
            .says("HOLY_DRAGON_TEXT16", "ht_20_cc_stroke")
            .colour("navajowhite"),
        tab("tab", &HolyDragonPerviewFrame::onStage),
        checkBox("stage", "anNiu_tab", {40, 580, 176, 70}).of("tab").repeated(opDragonConfig::topLevel, 3, {192, 88}),
    });
    for (int i = 1; i <= opDragonConfig::topLevel; ++i)
      elem("stage" + std::to_string(i)).setTitle(Localize_cns("HOLY_DRAGON_TEXT17", i));
    refreshOn(DRAGON_HATCH_INFO);
  }
  void askServer() override { Send<C2G_DRAGON_INFO>(); }
  void onHide() override {
    elem<ActorViewer>("ride").clear();
    SlideWnd::onHide();
  }

  void onStage(const GuiArgs& args) {
    lastSelectedLevel = args.index + 1;
    refresh();
  }
  void refresh() override {
    const DragonRecord* dragon = DragonSystem::getInstance().getDragonInfo();
    const bool reached = dragon && lastSelectedLevel <= dragon->level,
               rides = reached && lastSelectedLevel >= FIRST_RIDE;
    elem<Tab>("tab").select(lastSelectedLevel - 1);
    elem("locked").setVisible(!reached);
    elem("look").setVisible(!rides);
    elem("look").setImage(format(reached ? "sl_ztLong0%d" : "sl_ztLongHui0%d", lastSelectedLevel));
    ActorViewer& ride = elem<ActorViewer>("ride");
    ride.clear();
    if (rides)
      ride.add(DragonTables::get().growth(lastSelectedLevel, 0)->mode).scale = 2.4f * dragonScale(lastSelectedLevel);
  }

  int lastSelectedLevel = 1;
};

REGISTER_WND(HolyDragonPerviewFrame);

}  // namespace
