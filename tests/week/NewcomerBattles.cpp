// How a new player fights his way through the campaign.

#include <algorithm>

#include "Results.h"
#include "engine/core/Format.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Campaign/StageSpot.h"
#include "rules/SpecialItems.h"
#include "tests/week/Habit.h"
#include "tests/week/Newcomer.h"

using namespace engine;

namespace {

constexpr size_t BACK = 4;   // stages, to where he wins for certain
constexpr int TO_GROW = 5;   // battles that are won already
constexpr int PATIENCE = 4;  // defeats, then the next stage waits until he has risen, or for another day

const Habit SWEEPING("CopyCardFrame", [](Newcomer& wren) { wren.sweepMany(); });

}  // namespace

void Newcomer::fight(int most) {
  for (int i = 0; i < most; ++i) {
    const auto level = int(GetHeroProperty(HERO_LEVEL));
    if (std::exchange(level_, level) < level) defeats_ = std::min(defeats_, PATIENCE - 1);
    const Outcome outcome = fightAt(defeats_ >= PATIENCE ? BACK : 0);
    if (outcome == Outcome::TIRED) return;
    if (outcome == Outcome::WON || ++defeats_ > PATIENCE) continue;
    press("MainMenuFrame/embattle_btn");
    act();
    press("MainMenuFrame/pet_btn");
    act();
    if (sweep()) continue;
    for (int j = 0; j < TO_GROW; ++j)
      if (fightAt(BACK) != Outcome::WON) break;
  }
}

// Where the campaign has come to, or so many stages before.
bool Newcomer::openStage(size_t back) {
  home();
  press("MainMenuFrame/campaign_btn");
  while (player.control("CopyCardFrame/ignoreLabel").isVisible()) player.wait(0.5);
  const auto open = [this] {
    auto stages = inReach("_button");
    std::ranges::sort(stages, std::greater{}, [](const Target& stage) {
      return dynamic_cast<const StageSpot&>(*stage.control->parent()).stage().Id;
    });
    return stages;
  };
  auto stages = open();
  if (back >= stages.size() && press("CopyCardFrame/pre_btn")) {
    back -= stages.size();
    stages = open();
  }
  if (stages.empty()) return complain("finds no stage"), false;
  press(stages[std::min(back, stages.size() - 1)]);
  return true;
}

Newcomer::Outcome Newcomer::fightAt(size_t back) {
  if (!openStage(back)) return Outcome::TIRED;
  for (int place = 1; place <= 6; ++place)
    if (player.isShown(format("CampaignInfoFrame/sign%d", place))) {
      press("CampaignInfoFrame/panel/1_1") || press("CampaignInfoFrame/panel/1_1_frame");
      act();
      break;
    }
  press("CampaignInfoFrame/fight");
  question_.clear();
  while (player.isShown("ConfirmFrame")) answer();
  const Outcome outcome = FightSystem::getInstance().isFight() ? watch() : Outcome::TIRED;
  home();
  return outcome;
}

// What he has won already makes him grow without a fight, for a ticket from the market.
bool Newcomer::sweep() {
  if (!openStage(BACK) || !press("/MOP_UP")) return false;
  if (player.window() == "FunTipsFrame" && buyWhatIsNamed()) press("/MOP_UP");
  const bool sweeps = player.window() == "WeapConfirmFrame";
  if (sweeps) press("/once_btn");
  for (int i = 1; sweeps && i < TO_GROW && press("/MOP_UP"); ++i) press("/once_btn");
  home();
  return sweeps;
}

// As far as his tickets go. For his potions he needs no time then.
void Newcomer::sweepMany() {
  constexpr int TEN = 10, DRINKS = 5;
  while (ItemSystem::getInstance().ItemCount(SAODANG) >= TEN) {
    if (!openStage(BACK) || !press("/MOP_UP") || !press("/tenTimes_btn")) break;
    for (int drinks = 0; drinks < DRINKS && player.window() == "DealItemFrame"; ++drinks) {
      press("DealItemFrame/sure_btn");
      press("/tenTimes_btn");
    }
    if (player.window() != "ConfirmFrame") break;  // he is tired, and has nothing to drink
  }
  home();
}

// Follows the advice before a fight.
void Newcomer::answer() {
  const std::string question = player.shownText("ConfirmFrame/text");
  note("is asked: " + question);
  if (question == std::exchange(question_, question)) {
    complain("followed the advice, and is asked again: " + question);
    return player.press("ConfirmFrame/cancel"), look();
  }
  press("/ok");
  act();
  if (!press("CampaignInfoFrame/fight")) complain("does not come back to the fight");
}

void Newcomer::turnAutoOn() {
  const char* button = "FightTimeFrame/auto_btn";
  if (!usesAuto || !player.isShown(button) || !player.control(button).isEnabled()) return;
  if (player.control(button).image() == "shouDong") press(button);
}

Newcomer::Outcome Newcomer::watch() {
  constexpr double STEP = 0.2;  // as on a slow device
  constexpr int LONGEST = 3000;
  for (int i = 0; i < LONGEST; ++i) {
    player.engine.clock.advance(STEP);
    player.engine.turn();
    if (!FightSystem::getInstance().isFight()) return Outcome::WON;  // some end at once
    if (i % 10) continue;
    if (player.isShown("GuideMaskFrame")) tapAt("GuideMaskFrame"), note("casts his first ultimate");
    turnAutoOn();
    for (const char* news : {"HeroLevelUpFrame", "SkyTowerGetPrizeFrame"})
      if (player.isShown(news)) player.tap({320, 900});
    if (press("WarfareTeamAccountFrame/return")) return Outcome::WON;
    const bool won = bool(find("FightPrizeFrame/return"));
    if (!won && !find("FightLostFrame/return")) continue;
    note(won ? "wins" : "loses");
    ++(won ? this->won : lost);
    losing_ = won ? 0 : losing_ + 1;
    lostInARow = std::max(lostInARow, losing_);
    won ? void(press("FightPrizeFrame/return")) : takeAdvice();
    if (player.isShown("SkyTowerGetPrizeFrame")) player.tap({320, 900}), look();
    for (int award = 0; award < 5 && player.isShown("ConfirmAwardFrame"); ++award) {
      player.wait(2.5);
      press("ConfirmAwardFrame/close_btn");
    }
    return won ? Outcome::WON : Outcome::LOST;
  }
  complain("the battle does not end");
  return Outcome::TIRED;
}

// Each way to get stronger once.
void Newcomer::takeAdvice() {
  for (const Target& way : player.inReach()) {
    if (!way.name.starts_with("FightLostFrame/ways/") || way.name.ends_with("/title")) continue;  // which is its own
    if (!advised_.insert(way.name).second) continue;
    note("tries " + way.name);
    press(way);
    return act();
  }
  press("FightLostFrame/return");
}

// He takes the first mine whose guards he beats.
void Newcomer::takeMine() {
  constexpr int AREAS = 6;
  home();
  press("SecondMenuButton/more_btn");
  press("SecondMenuFrame/relic");
  press("RelicOpenWelfareFrame/return");
  if (player.window() != "RelicFrame") return home();  // he is too young
  const auto hasOne = [this] { return !player.control("RelicFrame/my_relic_btn").isGrey(); };
  for (int area = 1; area <= AREAS && !hasOne(); ++area) {
    press("RelicFrame/choose_area_btn");
    press(format("/area%d", area));
    for (const Target& mine : inReach("")) {
      const Control* badge = mine.control->find("badge");
      if (!badge || badge->image() != "relic_guard" || hasOne()) continue;
      press(mine);
      press("MyRelicFrame/attack_btn");
      act();
      press("RelicChooseFrame/sure_btn");
      if (tips_.contains(Localize_cns("MY_RELIC_TEXT19"))) return home();  // he has tried often enough today
      const bool isTaken = tips_.contains(Localize_netMsg_i(RESULT_RELIC_LOCKED)->msg);  // by somebody else, just now
      if (!isTaken && !FightSystem::getInstance().isFight()) return complain("cannot fight for a mine");
      if (!isTaken) watch();
      press("RelicTipsFrame/sure_btn");
      press("MyRelicFrame/return");
    }
  }
  if (!hasOne()) complain("finds no mine that he can take");
  home();
}
