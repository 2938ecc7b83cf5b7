/*
 * Offers the building types in rows of three for one place of the war base. The place is kept in
 * num until the window hides. A press turns the button's index into a type and opens the info
 * window with a level 1 plan for that place, and the order to build is given there.
 */
#include "game/logic/ui/WarBase/NationWarChooseBuildFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WarBase/NationWarBuildInfoFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct NationWarChooseBuildFrame final : SlideWnd {
  void setBuildNumAndShow(int place) {
    num = place;
    showWnd();
  }
  bool hasSubject() const override { return num; }
  void onHide() override {
    num = 0;  // its slot opens it anew
    SlideWnd::onHide();
  }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {640, 770}});
    CreateElem({
        button("build", "", {65, 40, 150, 150}, &NationWarChooseBuildFrame::onBuild)
            .repeated(WAR_BUILD_TYPES, 3, {180, 200}),
        panel("plate", "zhiTiao", {55, 192, 170, 36}).repeated(WAR_BUILD_TYPES, 3, {180, 200}).untouched(),
        label("name", "ht_20_cc_stroke", {0, 0, 170, 36}).in("plate").untouched(),
    });
    // Types count from 1 and buttons from 0, so button 0 shows type 1. onBuild() adds the same 1
    // back.
    for (int i = 0; i < WAR_BUILD_TYPES; ++i) {
      elem("build", i).setImage(lookOfBuilding(i + 1).image);
      // Grey but still pressable: onBuild() answers with a tip.
      elem("build", i).setGrey(i + 1 == WAR_LUMBER_YARD);
      elem("name", i).setTitle(Localize_cns(lookOfBuilding(i + 1).nameKey));
    }
  }

  void onBuild(const GuiArgs& args) {
    const auto type = WarBuildType(args.index + 1);
    if (type == WAR_LUMBER_YARD) return tip("NATIONWAR_BUILD_CONTENT33");
    // num has to be passed on before slideOut(), because onHide() sets it to 0.
    showNationWarBuildInfoFrame({.num = num, .btype = type, .level = 1});
    slideOut();
  }

  int num = 0;
};

REGISTER_WND(NationWarChooseBuildFrame);

}  // namespace

void showNationWarChooseBuildFrame(int num) { windowOf<NationWarChooseBuildFrame>().setBuildNumAndShow(num); }
