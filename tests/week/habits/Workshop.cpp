// What he makes of his gear, and how he buys and uses things.

#include <algorithm>

#include "engine/core/Format.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

using Target = Newcomer::Target;

constexpr int ENOUGH = 3;  // of the same at a time

// He enhances the piece as far as his coins and ores go.
void strengthen(Newcomer& wren) {
  wren.press("/auto_btn");
  wren.press("ConfirmFrame/wnd/ok");
  wren.press("EquipIntensifyFrame/return");
}

// A piece on a young pet rises little or not at all: then the next ones have to.
void enhance(Newcomer& wren) {
  wren.press("/btn_parent_1");
  if (wren.player.window() == "EquipMakeFrame") return;  // it opens later
  if (!wren.find("/row1/work_btn")) return wren.complain("has nothing to enhance");
  constexpr int PIECES = 6, PAGES = 5;
  const auto take = [&wren](size_t piece) {  // of those that can rise, which may stand further down
    for (int page = 0; page < PAGES; ++page) {
      auto pieces = wren.inReach("/work_btn");
      std::erase_if(pieces, [](const Target& each) { return !each.control->isEnabled(); });
      if (piece < pieces.size()) return wren.press(pieces[piece]), true;
      piece -= pieces.size();
      wren.scroll();
    }
    return false;
  };
  bool hasRisen = false;
  for (size_t piece = 0; piece < PIECES; ++piece) {
    if (!take(piece)) return;
    for (const bool hasAll : {false, true}) {
      if (hasAll && hasRisen) break;
      if (hasAll && !wren.getMore()) wren.complain("cannot get what he lacks");
      wren.press("/auto_btn");  // as far as he and his material allow
      if (wren.press("ConfirmFrame/wnd/ok")) {
        hasRisen = true;
        break;
      }
    }
    wren.press("EquipIntensifyFrame/return");
  }
}

// He touches the first material that he lacks in the forge; false: all are there.
bool touchMissingMaterial(Newcomer& wren) {
  constexpr int CELLS = 6;
  for (int cell = 1; cell <= CELLS; ++cell) {
    const auto item = wren.find(format("/item%d", cell));
    const Control* mark = item ? item->control->parent()->find(format("enough%d", cell)) : nullptr;
    if (mark && mark->image() == "tanHao") return wren.press(*item), true;
  }
  return false;
}

// What he has already comes first, before a piece of his own takes all his coins.
void craft(Newcomer& wren) {
  constexpr int MATERIALS = 6;
  enhance(wren);
  wren.home();  // the way to ores, or to coins, may have led him anywhere
  wren.press("/equip_make_btn");
  wren.press("/btn_parent_9");
  if (wren.player.window() != "JipinMakeFrame") return wren.complain("does not find the forge");
  for (const char* grade : {"/menu2", "/menu3"})
    if (!wren.find("/make_btn")) wren.press(grade);
  if (wren.press("/make_btn")) {
    for (int bought = 0; bought < MATERIALS && touchMissingMaterial(wren); ++bought)
      if (!wren.buyWhatIsNamed()) break;  // it is found elsewhere
    wren.press("FunTipsFrame/close_btn");
    wren.press("EquipmakehintFrame/make_btn");
    wren.player.wait(2);
    wren.press("EquipmakehintFrame/close_btn");  // he lacks something
  } else {
    const auto recipe = wren.find("/bg");
    const bool isTooYoung = recipe && recipe->control->parent()->find("lock")->title() != Localize_cns("YI_JIE_SUO");
    if (!isTooYoung) wren.complain("has nothing to forge");
  }
  wren.press("JipinMakeFrame/return");
}

void buy(Newcomer& wren) {
  for (int things = 0; things < ENOUGH; ++things) {
    wren.press("/row1/item_buy");
    wren.press("DealItemFrame/sure_btn");
  }
}

// He takes as many as there are. Of several things he chooses potions, or else the first.
void confirm(Newcomer& wren) {
  constexpr int POTION = 40001;
  if (wren.player.window() == "DealItemFrame") wren.choose(1), wren.press("DealItemFrame/sure_btn");
  if (wren.player.window() == "ChooseCallPetFrame") {
    const auto things = wren.inReach("/pet_image");
    const auto potion = std::ranges::find_if(things, [](const Target& thing) {
      const auto* icon = dynamic_cast<const ItemIcon*>(thing.control);
      return icon && icon->entry() == POTION;
    });
    if (!things.empty()) wren.press(potion == things.end() ? things.front() : *potion);
    wren.press("ChooseCallPetFrame/call_btn");
  }
  wren.press("ConfirmFrame/wnd/ok");
}

const Habit PIECE("EquipIntensifyFrame", &strengthen, Habit::AT_A_DOT);
const Habit WORKSHOP("EquipMakeFrame", &craft);
const Habit MARKET("GoodBuyFrame", &buy);
const Habit COUNT("DealItemFrame", &confirm, Habit::AT_A_DOT);
const Habit CHOICE("ChooseCallPetFrame", &confirm, Habit::AT_A_DOT);
const Habit QUESTION("ConfirmFrame", &confirm, Habit::AT_A_DOT);

}  // namespace
