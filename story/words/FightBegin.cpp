// Words that begin a battle and what belongs to it.

#include "engine/core/Format.h"
#include "game/logic/ui/Fight/FightAttackFrame.h"
#include "game/net/Campaign.h"
#include "game/net/GameNetDispatcher.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

int whole(Line& line) { return int(engine::readNumber(line.word()).value_or(0)); }

const story::Word WORDS[] = {
    {"cutin",
     [](Player& p, Line& l) {
       const int skill = whole(l), pet = whole(l);
       p.engine.call("story", [&] { showFightAttackFrame(skill, pet); });
       p.wait(1);
     }},
};

}  // namespace
