// The battle under way ends at once, and the player leaves its result.

#include "game/logic/fight/FightSystem.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

struct Result : Object {
  Result() {
    for (const auto& event : {COMBAT_FIGHT_WIN, COMBAT_FIGHT_LOST}) RegisterEvent(event, &Result::hear, this);
  }
  void hear(const CombatResult& result) { leave = result.callBack; }
  Handler<> leave;
};

const story::Word FOUGHT("fought", [](Player& p, Line&) {
  constexpr double TO_THE_RESULT = 1;
  Own<Result> result;
  p.engine.call("story", [&] {
    if (!FightSystem::getInstance().isFight()) return;
    result = make<Result>();
    FightSystem::getInstance().forceEndFight();
  });
  story::expect(result != nullptr, "nobody fights");
  p.wait(TO_THE_RESULT);
  if (!result->leave) p.wait(TO_THE_RESULT);  // it was over by itself, and the winners cheered
  story::expect(bool(result->leave), "the battle has no result");
  p.engine.call("story", [&] { result->leave(); });
});

}  // namespace
