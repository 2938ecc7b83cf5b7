// What festivals ask of him.

#include "engine/core/Format.h"
#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/Festival/CardBoard.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "rules/Festival.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

// What the festival makes of his finds, the best first.
void makeOfFinds(Newcomer& wren, const std::vector<FestivalRecipe>& recipes) {
  // The limit is looked at between rounds only, so the last round may go past it: from 49 things,
  // three recipes can still lead to 52.
  constexpr int MOST = 50;
  const auto makeOne = [&](size_t kind) {
    // Buttons count from 1 and recipes from 0, so /btn4 belongs to recipes[3].
    const FestivalRecipe& recipe = recipes[kind - 1];
    return recipe.get.entry && !missingFor(recipe) && wren.press(format("/btn%d", int(kind)));
  };
  // Each round tries every recipe once, from the last to the first. Starting at -1 lets the first
  // round run; a round that makes nothing leaves things equal to before and ends the loop.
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

// Each tree gives something once, and makes way for the next.
void shakeTrees(Newcomer& wren) {
  constexpr int MOST = 10;
  const auto isThere = [] { return GetActivity<Festival>().getMoneyTreeInfo() != nullptr; };
  // The condition does the work: the tree is asked for before each press, and a press that fails
  // ends the loop as well.
  for (int trees = 0; trees < MOST && isThere() && wren.press("SprFesMonTreeShakeFrame/sure_btn"); ++trees) {
  }
}

void giveSweets(Newcomer& wren) {
  constexpr int MOST = 20;
  wren.press("/change");
  wren.press("/body_prize");
  wren.press("/all_prize");
  const auto& treats = GetActivity<Festival>().halloween.grades;
  for (int kind = int(std::size(opHalloween::grades)); kind > 0; --kind) {
    // The button follows the place in the list, the treat follows the grade written there: a grade
    // of 5 in second place means /grade2 and treats[4]. A grade of 0 would wrap to a huge index,
    // which the size check below turns away.
    const auto treat = size_t(opHalloween::grades[kind - 1] - 1);
    for (int given = 0; given < MOST && treat < treats.size() && !missingFor({.need = treats[treat]}); ++given)
      wren.press(format("/grade%d", kind));
  }
}

void sendMooncakes(Newcomer& wren) {
  constexpr int MOST = 60;
  // Held by reference, so that the loop sees the count as it stands after each gift, not as it was
  // at the start.
  const auto& moon = GetActivity<Festival>().midAutumn;
  // The last option goes first. The limit of 60 holds for each option, while myCount is shared by
  // all of them.
  for (auto option = moon.info.rbegin(); option != moon.info.rend(); ++option)
    for (int sent = 0; sent < MOST && moon.myCount < moon.maxCount &&
                       ItemSystem::getInstance().ItemCount(option->entry) >= option->count;
         ++sent) {
      wren.press(format("/btn%d", int(option->index)));
      wren.press("ConfirmFrame/wnd/ok");  // what goes beyond the most is a present
    }
}

void meetLadies(Newcomer& wren) {
  constexpr int MOST = 20;
  if (wren.press("/encounter1")) wren.press("/answer1");
  // The flowers are counted anew before each gift; the limit ends the loop should their number not
  // go down.
  for (int given = 0; given < MOST && ItemSystem::getInstance().ItemCount(opFestiveConfig::singlesDayFlower); ++given) {
    wren.press("/give");
    wren.press("LonelyDayChooseFrame/card1");
  }
  wren.press("/chest");
}

// He turns the cards as they come.
void playCards(Newcomer& wren) {
  constexpr double A_LOOK = 1;
  // Without a game begun there are no cards to turn. Later, the first card that cannot be pressed
  // ends the round.
  if (!wren.press("/play") || !wren.press("/start")) return;
  for (int card = 1; card <= int(CardBoard::CARDS) && wren.press(format("/card%d_bg", card)); ++card)
    wren.player.wait(A_LOOK);
}
void makeKites(Newcomer& wren) {
  constexpr int A_DAY = 3;
  // Whether a kite was made is not asked: the cards are played in either case.
  for (int made = 0; made < A_DAY; ++made) wren.press("/make");
  playCards(wren);
}
void beAChild(Newcomer& wren) {
  wren.press("/get");
  playCards(wren);
}

// Each entry ties a window's name to what he does there. The helpers makeOfFinds and playCards
// have none, as they are reached through the functions named here.
const Habit NEW_YEAR("NewYearDayFrame", &makeRockets, Habit::AT_A_DOT);
const Habit CHRISTMAS("ChristmasDayFrame", &makeSnowmen, Habit::AT_A_DOT);
const Habit HALLOWEEN("HalloweenFrame", &giveSweets, Habit::AT_A_DOT);
const Habit MOON("MidAutumnFestivalFrame", &sendMooncakes, Habit::AT_A_DOT);
const Habit LADIES("LonelyDayFrame", &meetLadies, Habit::AT_A_DOT);
const Habit KITES("ChunFenFrame", &makeKites, Habit::AT_A_DOT);
const Habit CHILDREN("TWChildrenDayFrame", &beAChild, Habit::AT_A_DOT);
const Habit MONEY_TREE("SprFesMoneyTreeFrame", &plantTree, Habit::AT_A_DOT);
const Habit WISH("SprFesWishGiftFrame", &wish, Habit::AT_A_DOT);
const Habit TREES("SprFesMonTreeShakeFrame", &shakeTrees, Habit::AT_A_DOT);

}  // namespace
