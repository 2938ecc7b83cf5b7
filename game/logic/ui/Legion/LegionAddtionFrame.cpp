#include "game/logic/ui/Legion/LegionAddtionFrame.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

constexpr float ROW = 66;

class LegionAddtionFrame final : public BaseWnd, public wnd::LegionAddtionFrame {
  void setShowTypeAndShow(int) override { showWnd(); }  // so far the buildings help in battles alone

  void onLoad() override {
    const auto& effects = ClubSystem::getInstance().getFactionBuildBattleEffect();
    buildDialog("FACTION_BUILD_EFFECT_TITLE", {460, 262 + ROW * float(effects.size())});
    CreateElem({{.index_type = LABEL, .name = "legion", .font = "ht_28_cc_stroke", .color = colourNamed("aquamarine"), .title = GetHeroProperty("factionName").text(), .x = 40, .y = 68, .w = 380, .h = 38},
                {.index_type = LABEL, .name = "tips", .font = "ht_20_cc", .color = colourNamed("oldlace"), .titleKey = "FACTION_BUILD_EFFECT", .x = 40, .y = 106, .w = 380, .h = 30}});
    float y = 146;
    for (const auto& [key, percent] : effects) {
      const auto& attribute = ItemSystem::getInstance().attribute(key);
      const std::string row = "effect" + std::to_string(key);
      CreateElem({{.index_type = LABEL, .name = row, .scale_image = "wuPinhengTiao", .x = 50, .y = y, .w = 360, .h = ROW - 6},
                  {.index_type = LABEL, .name = row + "_image", .parent = row, .image = attribute.image, .x = 16, .y = 10, .w = 40, .h = 40},
                  {.index_type = LABEL, .name = row + "_name", .parent = row, .font = "ht_24_lc_stroke", .title = attribute.name, .x = 74, .y = 10, .w = 160, .h = 40},
                  {.index_type = LABEL, .name = row + "_value", .parent = row, .font = "ht_24_rc_stroke", .color = colourNamed("lime"), .title = "+" + std::to_string(percent) + "%", .x = 234, .y = 10, .w = 106, .h = 40}});
      y += ROW;
    }
  }
};

REGISTER_WND(LegionAddtionFrame, {.path = "Legion/LegionAddtionFrame", .mode = LOAD_RECYCLE});

}  // namespace
