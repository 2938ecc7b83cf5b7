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
    {"fight",
     [](Player& p, Line& l) {
       const int stage = whole(l);
       p.engine.call("story", [&] { Send<C2G_FIGHT_ENTER_CAMPAIGN>({.index = stage}); });
       p.wait(1);
     }},
    {"cutin",
     [](Player& p, Line& l) {
       const int skill = whole(l), pet = whole(l);
       p.engine.call("story", [&] { showFightAttackFrame(skill, pet); });
       p.wait(1);
     }},
};

}  // namespace
