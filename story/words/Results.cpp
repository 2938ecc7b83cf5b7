// Words that put the hero into an activity, and show what he has earned there.

#include <functional>

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/Instances.h"
#include "game/logic/activity/SkyTower.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/ui/Fight/FightAwardFrame.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

// What the tower would do is told as a tip.
void enterTower() {
  SkyTower& tower = GetActivity<SkyTower>();
  tower.setInside(true);
  tower.onOutFloorNextFloor = {[] { MsgSystem::AddTagTips("next floor"); }};
  tower.enterFloor = {[] { MsgSystem::AddTagTips("same floor"); }};
}

// Some time in the first area, with something of all that one may have there.
void enterChaos() {
  // The area's time, the double prizes, the tianfa and both buffs end at this one moment, 600
  // after the server's present time. So they are all still running when they are shown, and run
  // out together.
  const int64_t later = GetServerTime() + 600;
  GetActivity<BrokenHistory>().receive(G2C_ROBBER_UPDATE_MSG{.area = 50014,
                                                             .Time = later,
                                                             .personCount = 9,
                                                             .kills = 105,
                                                             .multiple = 2,
                                                             .doubleMultiple = 1,
                                                             .doubleEnd = later,
                                                             .tianfaEnd = later,
                                                             .buffs = {{"lieshazhe", later}, {"pkprotect", later}}});
  // The map has the same number as the area in the message above, and it is entered only after the
  // activity has received its state. Both messages are handed straight to their receivers.
  GameMap::getInstance().receive(G2C_MAP_ENTER{.mapId = 50014, .x = 640, .y = 1600});
}

// The key is the word that follows "during". A new activity needs only an entry here.
const std::map<std::string, std::function<void()>> ACTIVITIES{
    {"BrokenHistory", enterChaos},
    {"RuinZone", [] { GetActivity<RuinZone>().orders.enter(); }},
    {"SkyTower", enterTower},
};

// Neither word lets time pass after its callback, so a script that needs some in between has to
// wait by itself.
const story::Word WORDS[] = {
    {"during",
     [](Player& p, Line& l) {
       // Null for an unknown name, hence the check before it is dereferenced.
       const auto* enter = engine::valueAt(ACTIVITIES, l.word());
       story::expect(enter, "there is no such activity");
       p.engine.call("story", *enter);
     }},
    {"earned",
     [](Player& p, Line& l) {
       // The hero is looked up when the award is shown. Only the text comes from the line; "gold"
       // is fixed.
       p.engine.call("story", [&] { showAwardInfo(l.text(), "gold", GameMap::getInstance().hero()); });
     }},
};

}  // namespace
