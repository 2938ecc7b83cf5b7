#include "game/logic/formation/FormationSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/FormationFrame.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

class FormationRestrictionFrame final : public SlideWnd, public wnd::FormationRestrictionFrame {
  void showWithFormation(int newFormation, int newLevel) override {
    formation = newFormation;
    level = newLevel;
    isVisible() ? refresh() : showWnd();
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("FORMATION_TITLE", Layer::Top);
    CreateElem({
        {.index_type = LABEL, .name = "upper", .scale_image = "tips_xinXiDi03", .x = 14, .y = 76, .w = 612, .h = 350},
        {.index_type = LABEL, .name = "upper_title", .font = "ht_24_cc_stroke", .color = colourNamed("lime"), .titleKey = "FORMATION_GREEN", .x = 30, .y = 88, .w = 580, .h = 40},
        {.index_type = RICH_DISPLAYER, .name = "restrain", .x = 36, .y = 140, .w = 568, .h = 270},
        {.index_type = LABEL, .name = "lower", .scale_image = "tips_xinXiDi03", .x = 14, .y = 440, .w = 612, .h = 330},
        {.index_type = LABEL, .name = "lower_title", .font = "ht_24_cc_stroke", .color = colourNamed("orchid"), .titleKey = "FORMATION_PURPLE", .x = 30, .y = 452, .w = 580, .h = 40},
        {.index_type = RICH_DISPLAYER, .name = "beRestrain", .x = 36, .y = 504, .w = 568, .h = 250},
        {.index_type = RICH_DISPLAYER, .name = "rule", .x = 30, .y = 786, .w = 490, .h = 150},
    });
    AddRdContent(elem<RichDisplayer>("rule"), Localize_cns("FORMATION_PVP_TIPS"), {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
  }

  void onShow() override {
    refresh();
    SlideWnd::onShow();
  }

  void refresh() {
    const WarFormation* row = FormationSystem::getInstance().formation(formation, level);
    const FontRecord font{.defalut_font = "ht_20_lc", .default_color = "oldlace"};
    AddRdContent(elem<RichDisplayer>("restrain"), row ? row->restrain : "", font);
    AddRdContent(elem<RichDisplayer>("beRestrain"), row ? row->beRestrain : "", font);
    for (const char* name : {"restrain", "beRestrain"}) elem<RichDisplayer>(name).showFirstRow();
  }

  int formation = 0, level = 0;
};

REGISTER_WND(FormationRestrictionFrame, {.path = "Campaign/FormationRestrictionFrame"});

}  // namespace
