// What festivals ask of him.

#include "engine/core/Format.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

// What the festival makes of his finds, the best first.
void makeOfFinds(Newcomer& wren) {
  constexpr int KINDS = 5, MOST = 50;
  const auto makeOne = [&wren](int kind) {
    const auto made = wren.find(format("/btn%d", kind));
    return made && !made->control->isGrey() && (wren.press(*made), true);
  };
  for (int things = 0, before = -1; before < things && things < MOST;) {
    before = things;
    for (int kind = KINDS; kind > 0; --kind) things += makeOne(kind);
  }
}

void plantTree(Newcomer& wren) {
  wren.press("/plant");
  wren.press("ConfirmFrame/wnd/ok");
}

void wish(Newcomer& wren) {
  constexpr double IT_IS_HEARD = 2;
  wren.press("SprFesWishGiftFrame/btn1");
  wren.player.wait(IT_IS_HEARD);
}

// Each gives something once, and makes way for the next.
void shakeTrees(Newcomer& wren) {
  constexpr int MOST = 10;
  for (int trees = 0; trees < MOST && wren.press("SprFesMonTreeShakeFrame/sure_btn"); ++trees) {
  }
}

const Habit NEW_YEAR("NewYearDayFrame", &makeOfFinds, Habit::AT_A_DOT);
const Habit CHRISTMAS("ChristmasDayFrame", &makeOfFinds, Habit::AT_A_DOT);
const Habit MONEY_TREE("SprFesMoneyTreeFrame", &plantTree, Habit::AT_A_DOT);
const Habit WISH("SprFesWishGiftFrame", &wish, Habit::AT_A_DOT);
const Habit TREES("SprFesMonTreeShakeFrame", &shakeTrees, Habit::AT_A_DOT);

}  // namespace
