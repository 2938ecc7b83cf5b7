// Words for battles.

#include "engine/core/Find.h"
#include "engine/core/Format.h"
#include "game/logic/fight/FightSystem.h"
#include "game/net/Campaign.h"
#include "game/net/GameNetDispatcher.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

void enter(Player& player, Line& line) {
  const int stage = int(engine::readNumber(line.word()).value_or(0));
  player.engine.call("story", [&] { Send<C2G_FIGHT_ENTER_CAMPAIGN>({stage}); });
  for (int i = 0; i < 20 && !FightSystem::getInstance().isFight(); ++i) player.wait(0.1);
  story::expect(FightSystem::getInstance().isFight(), "the battle does not begin");
}

const story::Word WORDS[] = {
    {"fight", enter},  // of the campaign, by its stage
};

}  // namespace
