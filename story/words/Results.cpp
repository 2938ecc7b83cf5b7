// Words that put the hero into an activity, and show what he has earned there.

#include <functional>

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/CampWar.h"
#include "game/logic/activity/Instances.h"
#include "game/logic/activity/LightTemple.h"
#include "game/logic/activity/SkyTower.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/ui/Fight/FightAwardFrame.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

// What the tower would do is told as a tip.
void enterTower() {
  SkyTower& tower = GetActivity<SkyTower>();
  tower.inside = true;
  tower.onOutFloorNextFloor = {[] { MsgSystem::AddTagTips("next floor"); }};
  tower.enterFloor = {[] { MsgSystem::AddTagTips("same floor"); }};
}

const std::map<std::string, std::function<void()>> ACTIVITIES{
    {"BrokenHistory", [] { GetActivity<BrokenHistory>().inside = true; }},
    {"CampWar", [] { GetActivity<CampWar>().StartActivity(); }},
    {"LightTemple", [] { GetActivity<LightTemple>().running = true; }},
    {"RuinZone", [] { GetActivity<RuinZone>().orders.enter(); }},
    {"SkyTower", enterTower},
};

const story::Word WORDS[] = {
    {"during",
     [](Player& p, Line& l) {
       const auto* enter = engine::valueAt(ACTIVITIES, l.word());
       story::expect(enter, "there is no such activity");
       p.engine.call("story", *enter);
     }},
    {"earned",
     [](Player& p, Line& l) {
       p.engine.call("story", [&] { showAwardInfo(l.text(), "gold", GameMap::getInstance().hero()); });
     }},
};

}  // namespace
