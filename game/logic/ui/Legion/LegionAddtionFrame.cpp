#include "game/logic/ui/Legion/LegionAddtionFrame.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

class LegionAddtionFrame final : public BaseWnd, public wnd::LegionAddtionFrame {
  void setShowTypeAndShow(int) override { showWnd(); }  // so far the buildings help in battles alone

  void onLoad() override {
    buildDialog("FACTION_BUILD_EFFECT_TITLE", {460, 430});
    CreateElem({{.index_type = RICH_DISPLAYER, .name = "effects", .x = 50, .y = 90, .w = 360, .h = 210}});
  }

  void onShow() override {
    BaseWnd::onShow();
    std::string text = Localize_cns("FACTION_BUILD_EFFECT");
    for (const auto& [attribute, percent] : ClubSystem::getInstance().getFactionBuildBattleEffect())
      text += format("#br%s #lime+%d%%#rf", ItemSystem::getInstance().attribute(attribute).name, percent);
    AddRdContent(elem<RichDisplayer>("effects"), text, {.defalut_font = "ht_24_lc", .default_color = "oldlace"});
  }
};

REGISTER_WND(LegionAddtionFrame, {.path = "Legion/LegionAddtionFrame", .mode = LOAD_RECYCLE});

}  // namespace
