/*
 * Previews the dragon at each of its levels. A press on a stage stores its level in
 * lastSelectedLevel and calls refresh, which draws the view from that number and the dragon's
 * record. refresh also follows DRAGON_HATCH_INFO, so a level gained meanwhile is unlocked in the
 * open window. Reached levels from FIRST_RIDE on appear as an actor, the others as a picture.
 */
#include "engine/stage/Stage.h"
#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// How the holy dragon looks at each of its levels.
struct HolyDragonPerviewFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HOLY_DRAGON_TEXT15", {.layer = Layer::Top, .size = {640, 750}});
    mRootFrame->setModal(true, SKILL_TIPS);
    CreateElem({
        panel("scene", "tips", {20, 70, 600, 386}),
        picture("look", "", {170, 76, 300, 310}).untouched(),
        figure("ride", {20, 70, 600, 376}).untouched(),
        panel("locked", "jingJiHeiDi02", {90, 396, 460, 50}).untouched(),
        picture("padlock", "suo02", {14, 7, 36, 36}).in("locked"),
        label("locked_text", "ht_20_cc_stroke", {50, 0, 400, 50})
            .in("locked")
            .says("HOLY_DRAGON_TEXT16")
            .colour("navajowhite"),
        panel("stages", "tips_xinXiDi", {20, 462, 600, 184}),
        button("stage", "anNiu7_default", {16, 10, 180, 78}, &HolyDragonPerviewFrame::onStage)
            .in("stages")
            .repeated(opDragonConfig::topLevel, 3, {194, 84}),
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
    // Without a record nothing counts as reached. As rides includes reached, the use of
    // dragon->starLevel further down rests on this line.
    const bool reached = dragon && lastSelectedLevel <= dragon->level,
               rides = reached && lastSelectedLevel >= FIRST_RIDE;
    for (int i = 1; i <= opDragonConfig::topLevel; ++i)
      elem("stage" + std::to_string(i)).setImage(i == lastSelectedLevel ? "anNiu7_pressed" : "anNiu7_default");
    elem("locked").setVisible(!reached);
    elem("look").setVisible(!rides);
    // Level 2 takes sl_ztLong02 once it is reached and sl_ztLongHui02 before.
    elem("look").setImage(format(reached ? "sl_ztLong0%d" : "sl_ztLongHui0%d", lastSelectedLevel));
    ActorViewer& ride = elem<ActorViewer>("ride");
    ride.clear();
    if (!rides) return;
    // The star is that of the dragon's present level, and the chosen level may have no row for it.
    // Then the row of star 0 serves, and without that one the view stays empty.
    const DragonConfig* look = DragonTables::get().growth(lastSelectedLevel, dragon->starLevel);
    if (!look) look = DragonTables::get().growth(lastSelectedLevel, 0);
    if (!look) return;
    Actor& actor = ride.add(look->mode);
    actor.scale = 0.8f;
    actor.direction = 6;  // west
  }

  int lastSelectedLevel = 1;
};

REGISTER_WND(HolyDragonPerviewFrame);

}  // namespace
