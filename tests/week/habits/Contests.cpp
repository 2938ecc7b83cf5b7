// Where he measures himself against others, and how far he gets.

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Localize.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

using Target = Newcomer::Target;

constexpr int ENOUGH = 3;  // of the same at a time

// He buys what wakes a pet's next star. Before he can pay for it, he takes the cheapest.
void spendPoints(Newcomer& wren) {
  bool hasBought = false;
  for (int stones = 0; stones < ENOUGH; ++stones)
    for (const Target& good : wren.inReach("/buy_btn"))
      if (good.control->parent()->find("name")->title() == "Star stone") hasBought |= (wren.press(good), true);
  if (hasBought) return;
  wren.scroll();
  if (const auto goods = wren.inReach("/buy_btn"); !goods.empty()) wren.press(goods.back());
}

void enterArena(Newcomer& wren) {
  constexpr double PETS_REST = 600, THE_BEST_MAKE_WAY = 3;
  for (int fights = 0; fights < ENOUGH; ++fights) {
    wren.pause(PETS_REST);
    wren.player.wait(THE_BEST_MAKE_WAY);
    if (wren.player.window() != "ChampionFrame") {  // the advice after a defeat has led him away
      wren.home();
      wren.press("SecondMenuButton/more_btn");
      wren.press("SecondMenuFrame/jingjichang");
      wren.player.wait(THE_BEST_MAKE_WAY);
    }
    for (const char* enemy : {"/enemy_touch1", "/enemy_touch2"})
      if (wren.press(enemy) && wren.press("/enemy_frame_fight")) break;  // he may be the first himself
    wren.press("EmbattleFrame/sure_btn");
    if (wren.press("ConfirmFrame/wnd/cancel")) break;  // no fights are left, unless he pays
    if (!FightSystem::getInstance().isFight()) return wren.complain("cannot fight in the arena");
    wren.watch();
  }
  const auto shop = wren.find("ChampionFrame/main_store_btn");
  if (shop && wren.bearsRedDot(*shop->control)) wren.press(*shop), spendPoints(wren);
}

void enterTrials(Newcomer& wren) {
  wren.press("/banner1");
  wren.press("/alone_btn");
  const bool isTired = wren.isTold(Localize_cns("BRAVETRIALS_TXT36"));  // he has begun all runs of the day
  if (!isTired && !wren.press("BraveTrialsMainFrame/go")) wren.complain("cannot begin the trials");
}

void climb(Newcomer& wren) {
  constexpr double THE_WAY_UP = 8;
  for (int floor = 0; floor < ENOUGH; ++floor) {
    wren.press("SkyTowerFrame/start");
    wren.player.wait(THE_WAY_UP);
    if (!wren.press("CampaignInfoFrame/fight") || !FightSystem::getInstance().isFight())
      return wren.complain("cannot climb");
    wren.watch();
    wren.player.wait(THE_WAY_UP);
  }
}

const Habit ARENA("ChampionFrame", &enterArena);
const Habit ARENA_SHOP("ChampionStoreFrame", &spendPoints, Habit::AT_A_DOT);
const Habit TRIALS("BraveTrialsBeforeFrame", &enterTrials);
const Habit TOWER("SkyTowerFrame", &climb);

}  // namespace
