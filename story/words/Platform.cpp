// Words for what the platform around the game says.

#include "engine/device/Device.h"
#include "launch/framework/EventManager.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

const story::Word WORDS[] = {
    {"setting",
     [](Player& p, Line& l) {
       const std::string key = l.word();
       p.engine.device.setSdk(key, l.word() == "on");
     }},
    {"platform",
     [](Player& p, Line& l) {
       const std::string name = l.word(), answer = l.rest();
       p.engine.call("story", [&] { FireEvent(Event<engine::Value>{name.c_str()}, answer); });
     }},
};

}  // namespace
