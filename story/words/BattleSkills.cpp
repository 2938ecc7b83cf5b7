// Words for the player's skills in a battle.

#include "engine/core/Find.h"
#include "engine/core/Format.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/Fight/FightAttackFrame.h"
#include "realm/lineup/Lineups.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

int whole(Line& line) { return int(engine::readNumber(line.word()).value_or(0)); }

// Rage takes its time.
void castUltimate(Player& player, Line& line) {
  const int place = whole(line);
  const auto fighter = [place] { return GetFightActorByPos(FIGHT_LEFT, place); };
  // The fighter is looked up anew at each step, since he may be gone after any wait. An empty
  // place ends the loop at once; otherwise it gives up after 600 waits of 0.1, about a minute of
  // game time.
  for (int i = 0; i < 600 && fighter() && !fighter()->isRpFull(); ++i) player.wait(0.1);
  story::expect(fighter() && fighter()->isRpFull(), "nobody there can cast an ultimate");
  player.press("FightFrame/card" + std::to_string(place));
}

const story::Word WORDS[] = {
    {"combined",
     [](Player& p, Line& l) {
       auto& skills = p.account().part<realm::Lineups>().of(BattleQueueType::Campaign).skills;
       // The old skills are cleared before the first number is read, so "combined" without numbers
       // leaves none. The new ones keep the order of the line.
       for (skills.clear(); !l.atEnd();) skills.push_back(whole(l));
     }},
    {"peace",
     [](Player& p, Line&) {
       p.engine.call("story", [] { FightSystem::getInstance().forceEndFight(); });
       p.wait(0.5);
     }},
    {"rest",
     [](Player& p, Line& l) {
       const int time = whole(l);
       p.engine.call("story", [time] {
         // One time goes to both events, so the assist skill and the left side's spirit cool down
         // together.
         FireEvent(COMBAT_FIGHT_ASSIST_SKILL, {.cdTime = time});
         FireEvent(COMBAT_FIGHT_SPIRIT_CD, {.side = FIGHT_LEFT, .cdTime = time});
       });
       p.wait(0.1);
     }},
    {"still",
     [](Player& p, Line&) {
       FightSystem::getInstance().suspendFightShow(true);
       p.wait(2);  // what has begun comes to its end
     }},
    {"ultimate", castUltimate},
    {"cutin",
     [](Player& p, Line& l) {
       // Declarators are evaluated from left to right, so the first number is the skill and the
       // second the pet.
       const int skill = whole(l), pet = whole(l);
       p.engine.call("story", [&] { showFightAttackFrame(skill, pet); });
     }},
};

}  // namespace
