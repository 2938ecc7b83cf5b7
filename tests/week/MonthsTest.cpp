// How a player fares in his first months, for whoever tunes the tables: a line for each day. It takes minutes:
//   NEWCOMER_DAYS=90 build/play/tests --gtest_filter='FirstMonths*'
// NEWCOMER_CARD=1 buys him a month card whenever he has none, and NEWCOMER_DRINKS=1 has him drink when he is tired.

#include <gtest/gtest.h>

#include <chrono>
#include <cstdlib>

#include "engine/core/Format.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "tests/week/Newcomer.h"

namespace {

constexpr int POTION = 40001;

int64_t powerOf(realm::Account& account) {
  int64_t power = 0;
  for (const int32_t entry : account.part<realm::Lineups>().of(BattleQueueType::Campaign).pets)
    if (const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry)) power += pet->combateForce;
  return power;
}

std::string newFeatures(std::set<std::string>& known) {
  std::string news;
  for (const FunctionConfig& feature : tableRows<FunctionConfig>(FUNCTIONS))
    if (GuideSystem::getInstance().isFuncOpen(feature.Id) && known.insert(feature.Id).second)
      news += (news.empty() ? "" : ", ") + feature.title;
  return news;
}

TEST(FirstMonths, AreToldByDay) {
  constexpr int WEEK = 7, MONTH = 30, BATTLES = 25, ROUNDS = 30;
  constexpr size_t MUCH = 4000;
  const char* days = std::getenv("NEWCOMER_DAYS");
  if (!days) GTEST_SKIP() << "nobody has asked for it";
  const bool drinks = std::getenv("NEWCOMER_DRINKS"), buysCard = std::getenv("NEWCOMER_CARD");
  Newcomer wren("Wren");
  realm::Account& account = wren.player.account();
  const auto& bag = account.part<realm::Bag>();
  std::set<std::string> features;
  std::printf("day minutes level power stage diamonds   coins powder potions won lost row  bytes  opened\n");
  for (int day = 1; day <= std::atoi(days); ++day) {
    wren.won = wren.lost = wren.lostInARow = 0;
    const int minutes = wren.minutesPlayed();
    if (buysCard && day % MONTH == 1) wren.player.engine.call("test", [] { Send<C2G_PAY>({.offer = MONTH_CARD}); });
    wren.followRedDots();
    wren.fight(BATTLES);
    for (int round = 0; drinks && round < ROUNDS && bag.count(POTION); ++round)
      wren.useUp("Stamina potion"), wren.fight(BATTLES);
    wren.takeMine();
    day <= WEEK ? wren.followGoals() : wren.followDailyGoals();
    wren.followQuests();
    wren.useUp("Purse of coins");
    wren.invest();
    wren.followRedDots();
    const auto& passed = account.part<realm::Lineups>().passed;
    std::printf("%3d %7d %5d %5d %5d %8d %7d %6d %7d %3d %4d %3d %6d  %s\n", day, wren.minutesPlayed() - minutes,
                account.part<realm::Hero>().level, int(powerOf(account)), int(passed.size()), int(bag.money(DIAMONDS)),
                int(bag.money(COINS)), int(bag.money(POWDER)), bag.count(POTION), wren.won, wren.lost, wren.lostInARow,
                int(engine::writeJson(account.save()).size()), newFeatures(features).c_str());
    std::fflush(stdout);
    wren.sleep();
  }
  std::printf("%s", wren.stuck.c_str());
  const auto begun = std::chrono::steady_clock::now();
  wren.player.startGame(false);
  wren.player.press("LoginRoleListFrame/enter");
  const std::chrono::duration<double> login = std::chrono::steady_clock::now() - begun;
  std::printf("the next login takes %.2f s\n", login.count());
  for (const auto& [name, each] : wren.player.realm.accounts()) {
    const engine::Value saved = each.save();
    for (const auto& [part, data] : saved.names())
      if (const size_t bytes = engine::writeJson(data).size(); bytes > MUCH)
        std::printf("%s keeps %zu bytes of %s\n", name.empty() ? "the realm" : name.c_str(), bytes, part.c_str());
  }
}

}  // namespace
