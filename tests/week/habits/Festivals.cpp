// What festivals ask of him.

#include "engine/core/Format.h"
#include "game/logic/activity/Festival.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "rules/Festival.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

// What the festival makes of his finds, the best first.
void makeOfFinds(Newcomer& wren, const std::vector<FestivalRecipe>& recipes) {
  constexpr int MOST = 50;
  const auto makeOne = [&](size_t kind) {
    const FestivalRecipe& recipe = recipes[kind - 1];
    return recipe.get.entry && !missingFor(recipe) && wren.press(format("/btn%d", int(kind)));
  };
  for (int things = 0, before = -1; before < things && things < MOST;) {
    before = things;
    for (size_t kind = recipes.size(); kind > 0; --kind) things += makeOne(kind);
  }
}
void makeRockets(Newcomer& wren) { makeOfFinds(wren, GetActivity<Festival>().newYear.changeConfig); }
void makeSnowmen(Newcomer& wren) { makeOfFinds(wren, GetActivity<Festival>().christmas.data); }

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
  const auto isThere = [] { return GetActivity<Festival>().getMoneyTreeInfo() != nullptr; };
  for (int trees = 0; trees < MOST && isThere() && wren.press("SprFesMonTreeShakeFrame/sure_btn"); ++trees) {
  }
}

const Habit NEW_YEAR("NewYearDayFrame", &makeRockets, Habit::AT_A_DOT);
const Habit CHRISTMAS("ChristmasDayFrame", &makeSnowmen, Habit::AT_A_DOT);
const Habit MONEY_TREE("SprFesMoneyTreeFrame", &plantTree, Habit::AT_A_DOT);
const Habit WISH("SprFesWishGiftFrame", &wish, Habit::AT_A_DOT);
const Habit TREES("SprFesMonTreeShakeFrame", &shakeTrees, Habit::AT_A_DOT);

}  // namespace
