/*
 * Lays out every kind of troops as a line of its levels and marks how far each has come. The
 * pictures and names are fixed and set once in onLoad(), so refresh() only changes the marking.
 * The button at the end of a line opens the window that does the raising.
 */
#include "game/logic/ui/WarBase/NationWarSoldierAbilityInfoFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/kit/RichLabel.h"

namespace {

constexpr int LEVELS = 4;  // the plain troops too

// What the four kinds of troops are and can become.
struct NationWarSoldierUpFrame final : WarBaseWnd {
  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE12", {.layer = Layer::Modal, .size = {640, 910}});
    CreateElem({
        panel("troops_bg", "tips_xinXiDi02", {12, 56, 616, 726}),
        panel("line", "zhiTiao", {20, 70, 600, 165}).repeatedDown(CROPS_TYPES, CROPS_TYPES, {0, 178}),
        area("troop", {40, 88, 105, 130}).repeated(CROPS_TYPES * LEVELS, LEVELS, {105, 178}),
        panel("cell", "gzxt_bZBtDi02", {0, 0, 105, 100}).in("troop"),
        picture("icon", "", {10, 8, 85, 85}).in("cell"),
        richLabel("name", "ht_16_cc", {0, 100, 105, 30}).in("troop"),
        button("up", "anNiu7_default", {476, 104, 130, 70}, &NationWarSoldierUpFrame::onUp)
            .repeatedDown(CROPS_TYPES, CROPS_TYPES, {0, 178})
            .says("NATIONWAR_BUILD_BTN11"),
    });
    for (int i = 0; i < CROPS_TYPES * LEVELS; ++i) {
      // The cells run line by line: cell 6 is 6 / 4 + 1 = kind 2 at 6 % 4 = level 2.
      const TroopLook look = troopsAt(i / LEVELS + 1, i % LEVELS);
      elem("icon", i).setImage(look.icon);
      elem("name", i).setTitle(look.name);
    }
    WarBaseWnd::onLoad();
  }

  void refresh() override {
    for (int i = 0; i < CROPS_TYPES * LEVELS; ++i) {
      // With now at 1, levels 0 and 1 are in colour, the cell of level 1 is highlighted, and
      // levels 2 and 3 are grey.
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
