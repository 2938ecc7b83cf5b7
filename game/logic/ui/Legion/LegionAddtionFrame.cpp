/*
 * Shows what the buildings of the hero's legion add in battles, one row for each attribute, with a
 * text on the legion's growth beneath. All of it is read from ClubSystem and ItemSystem and filled
 * in while the window loads. There is no refresh, so a change shows when the window is loaded
 * again.
 */
#include "game/logic/ui/Legion/LegionAddtionFrame.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/WngMrg.h"
#include "rules/Legion.h"

namespace {

constexpr float ROW = 66;

struct LegionAddtionFrame final : BaseWnd {
  void onLoad() override {
    const auto& effects = ClubSystem::getInstance().getFactionBuildBattleEffect();
    // The dialog grows with its rows: two effects make it 336 + 2 * 66 = 468 high. The growth text
    // moves down by the same amount and starts at 282, ten below the end of the last row.
    buildDialog("FACTION_BUILD_EFFECT_TITLE", {460, 336 + ROW * float(effects.size())});
    CreateElem({
        label("legion", "ht_28_cc_stroke", {40, 68, 380, 38})
            .fits()
            .text(GetHeroProperty(HERO_LEGION_NAME))
            .colour("aquamarine"),
        label("tips", "ht_20_cc", {40, 106, 380, 30})
            .says(effects.empty() ? "FACTION_BUILD_NO_EFFECT" : "FACTION_BUILD_EFFECT")
            .colour("oldlace"),
        panel("effect", "wuPinhengTiao", {50, 146, 360, ROW - 6}).repeated(int(effects.size()), 1, {0, ROW}),
        picture("image", "", {16, 10, 40, 40}).in("effect"),
        label("name", "ht_24_lc_stroke", {74, 10, 160, 40}).in("effect"),
        label("value", "ht_24_rc_stroke", {234, 10, 106, 40}).in("effect").colour("lime"),
    });
    CreateElem({richText("growth", {50, 150 + ROW * float(effects.size()), 360, 80})});
    elem<RichDisplayer>("growth").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("growth"), Localize_cns("LEGION_GROWTH", legionGrowth),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    // The row has to be hidden by hand when there is nothing to put into it.
    if (effects.empty()) elem("effect").setVisible(false);
    int row = 0;
    for (const auto& [key, percent] : effects) {
      const auto& attribute = ItemSystem::getInstance().attribute(key);
      elem("image", row).setImage(attribute.image);
      elem("name", row).setTitle(attribute.name);
      // The row moves on in the last of the three uses, so image, name and value land in the same
      // one.
      elem("value", row++).setTitle("+" + std::to_string(percent) + "%");
    }
  }
};

REGISTER_WND(LegionAddtionFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showLegionAddtionFrame(int) { windowOf<LegionAddtionFrame>().showWnd(); }  // so far they help in battles alone
