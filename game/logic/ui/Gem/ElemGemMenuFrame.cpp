/*
 * Opens the windows in which element stones are raised, set into equipment or taken apart, and
 * asks the server for the stones through askServer(). Beside the window, it registers a check for
 * using elementStone items, which depends on the room left for stones.
 */
#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/ui/Gem/ElemGemAttributeFrame.h"
#include "game/logic/ui/Gem/ElemGemBesetFrame.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// The way to all that can be done with element stones.
struct ElemGemMenuFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("ELEM_GEM_TXT21", {.look = "Wnd/template12", .layer = Layer::Top});
    elem("return").setTitle(Localize_cns("BUTTON_CLOSE") + "    ");  // clear of its arrow
    // The element pictures stand in rows of three, 150 apart across and 96 down, so the fourth
    // begins the second row at 130, 216.
    CreateElem({
        panel("bg", "tips_xinXiDi02", {60, 90, 520, 700}),
        picture("element", "elemGem_#", {130, 120, 80, 80}).repeated(ELEMENTS, 3, {150, 96}),
        button("upgrade_btn", "anNiu2_default", {200, 330, 240, 84}, &ElemGemMenuFrame::onClickUpgrade)
            .says("ELEM_GEM_TXT11"),
        button("beset_btn", "anNiu2_default", {200, 450, 240, 84}, &ElemGemMenuFrame::onClickBeset)
            .says("ELEM_GEM_TXT7"),
        richText("hint", {64, 548, 512, 40}),
        button("resolve", "anNiu7_default", {200, 640, 240, 84}, &ElemGemMenuFrame::onClickResolve)
            .says("ELEM_GEM_TXT20"),
    });
    elem<RichDisplayer>("hint").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("hint"), "#GANTANHAO" + Localize_cns("ELEM_GEM_TXT44"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
  }

  void askServer() override { ElemGemSystem::ask(); }

  void onClickUpgrade() { showElemGemAttributeFrame(ElemGemMode::shengji); }
  void onClickBeset() { showElemGemBesetFrame(); }
  // This window is opened by name, so the string has to match the one given to REGISTER_WND.
  void onClickResolve() { openWindow("ElemGemResolveFrame"); }
};

REGISTER_WND(ElemGemMenuFrame);
// The check gives an empty text while there is room and the localized notice once there is none.
const ItemUse RAW("elementStone", nullptr, [](const Item&) {
  return ElemGemSystem::getInstance().hasRoom() ? "" : Localize_cns("RESULT_ELEMENT_STONES_FULL", 0);
});

}  // namespace
