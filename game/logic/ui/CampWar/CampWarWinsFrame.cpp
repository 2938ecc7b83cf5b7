/*
 * Shows a small plate with one fixed text and a button that hides it; all is set up in onLoad, and
 * nothing is refreshed later.
 */
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

// What many victories do to the hero's pets.
struct CampWarWinsFrame final : BaseWnd {
  void onLoad() override {
    buildPlate({425, 300});
    CreateElem({
        richText("words", {30, 30, 365, 150}).untouched(),
        button("sure_btn", "anNiu2_default", {112, 196, 200, 80}, &CampWarWinsFrame::hideWnd)
            .says("TASK_EDIT_NODE_OPTION_CONFIRM"),
    });
    elem<RichDisplayer>("words").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("EXCHANGE_XUEROU"),
                 {.defalut_font = "ht_24_cc", .default_color = "white"});
  }
};

REGISTER_WND(CampWarWinsFrame);

}  // namespace
