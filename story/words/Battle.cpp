// Words for battles, and for the player's skills in them.

#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/Fight/FightAttackFrame.h"
#include "game/net/Campaign.h"
#include "game/net/GameNetDispatcher.h"
#include "realm/lineup/Lineups.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

void end(Player& player) {
  player.engine.call("story", [] { FightSystem::getInstance().forceEndFight(); });
  player.wait(0.5);
}

// A battle that still runs ends first.
void enter(Player& player, Line& line) {
  const int stage = line.whole();
  FightSystem& fights = FightSystem::getInstance();
  if (fights.isFight()) end(player);
  player.engine.call("story", [&] { Send<C2G_FIGHT_ENTER_CAMPAIGN>({stage}); });
  const auto runs = [&fights] { return fights.isFight() && !fights.isFightEnding(); };
  for (int i = 0; i < 20 && !runs(); ++i) player.wait(0.1);
  story::expect(runs(), "the battle does not begin");
}

struct Result : Object {
  Result() {
    for (const auto& event : {COMBAT_FIGHT_WIN, COMBAT_FIGHT_LOST}) RegisterEvent(event, &Result::hear, this);
  }
  void hear(const CombatResult& result) { leave = result.callBack; }
  Handler<> leave;
};

// The battle ends at once, and the player leaves its result.
void endAndLeave(Player& player) {
  constexpr double TO_THE_RESULT = 1;
  Own<Result> result;
  player.engine.call("story", [&] {
    if (!FightSystem::getInstance().isFight()) return;
    result = make<Result>();
    FightSystem::getInstance().forceEndFight();
  });
  story::expect(result != nullptr, "nobody fights");
  player.wait(TO_THE_RESULT);
  if (!result->leave) player.wait(TO_THE_RESULT);  // it was over by itself, and the winners cheered
  story::expect(bool(result->leave), "the battle has no result");
  player.engine.call("story", [&] { result->leave(); });
}

// Waits until the pet has enough rage for its ultimate.
void castUltimate(Player& player, Line& line) {
  const int place = line.whole();
  const auto fighter = [place] { return GetFightActorByPos(FIGHT_LEFT, place); };
  for (int i = 0; i < 600 && fighter() && !fighter()->isRpFull(); ++i) player.wait(0.1);
  story::expect(fighter() && fighter()->isRpFull(), "nobody there can cast an ultimate");
  player.press("FightFrame/card" + std::to_string(place));
}

const story::Word WORDS[] = {
    {"fight", enter},  // of the campaign, by its stage
    {"fought", [](Player& p, Line&) { endAndLeave(p); }},
    {"peace", [](Player& p, Line&) { end(p); }},
    {"still",
     [](Player& p, Line&) {
       FightSystem::getInstance().suspendFightShow(true);
       p.wait(2);  // what has begun comes to its end
     }},
    {"freeze",  // as the tutorial does, until the player presses that card
     [](Player& p, Line& l) {
       const int card = l.whole();
       p.engine.call("story", [&] { FireEvent(COMBAT_GUIDE_FREEZE, {.isFreeze = true, .windowIndex = card}); });
     }},
    {"combined",
     [](Player& p, Line& l) {
       auto& skills = p.account().part<realm::Lineups>().of(BattleQueueType::Campaign).skills;
       for (skills.clear(); !l.atEnd();) skills.push_back(l.whole());
     }},
    {"ultimate", castUltimate},
    {"rest",
     [](Player& p, Line& l) {
       const int time = l.whole();
       p.engine.call("story", [time] {
         FireEvent(COMBAT_FIGHT_ASSIST_SKILL, {.cdTime = time});
         FireEvent(COMBAT_FIGHT_SPIRIT_CD, {.side = FIGHT_LEFT, .cdTime = time});
       });
       p.wait(0.1);
     }},
    {"cutin",
     [](Player& p, Line& l) {
       const int skill = l.whole(), pet = l.whole();
       p.engine.call("story", [&] { showFightAttackFrame(skill, pet); });
     }},
};

}  // namespace
