#include "game/logic/fight/FightSystem.h"

#include <utility>

void FightSystem::endFight() {
  fightType_ = 0;
  for (const auto& action : std::exchange(waiting_, {})) Engine::current().call("end of a battle", [&] { action(); });
}

void FightSystem::addEndFightHandler(Handler<> action) { isFight() ? waiting_.push_back(std::move(action)) : action(); }
