#include "game/logic/ui/WarBase/NationWarSoldierAbilityInfoFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr int LEVELS = 4;  // the plain troops too

// What the four kinds of troops are and can become.
struct NationWarSoldierUpFrame final : WarBaseWnd {
  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE12", Layer::Modal);
    CreateElem({
        panel("line", "tips_xinXiDi02", {20, 84, 600, 178}).repeatedDown(CROPS_TYPES, CROPS_TYPES, {0, 188}),
        panel("cell", "gzxt_bZBtDi02", {30, 98, 105, 105}).repeated(CROPS_TYPES * LEVELS, LEVELS, {112, 188}),
        picture("icon", "", {10, 10, 85, 85}).in("cell"),
        label("name", "ht_16_cc", {-4, 106, 113, 36}).in("cell"),
        button("up", "anNiu7_default", {482, 134, 130, 70}, &NationWarSoldierUpFrame::onUp)
            .repeatedDown(CROPS_TYPES, CROPS_TYPES, {0, 188})
            .says("NATIONWAR_BUILD_BTN11", "ht_20_cc_stroke"),
    });
    for (int i = 0; i < CROPS_TYPES * LEVELS; ++i) {
      const TroopLook look = troopsAt(i / LEVELS + 1, i % LEVELS);
      elem("icon", i).setImage(look.icon);
      elem("name", i).setTitle(look.name);
    }
    WarBaseWnd::onLoad();
  }

  void refresh() override {
    for (int i = 0; i < CROPS_TYPES * LEVELS; ++i) {
      const int now = base().upgrades.at(size_t(i / LEVELS)), level = i % LEVELS;
      elem("cell", i).setImage(level == now ? "gzxt_bZBtDi01" : "gzxt_bZBtDi02");
      elem("cell", i).setGrey(level > now);
      elem("icon", i).setGrey(level > now);
    }
  }

  void onUp(const GuiArgs& args) { showNationWarSoldierAbilityInfoFrame(args.index + 1); }
};

REGISTER_WND(NationWarSoldierUpFrame);

}  // namespace
