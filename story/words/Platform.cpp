// Words for what the platform around the game says.

#include "engine/device/Device.h"
#include "game/logic/ui/BaseWnd.h"
#include "launch/define.h"
#include "launch/framework/EventManager.h"
#include "story/Word.h"

namespace {

using engine::Value;
using story::Line;
using story::Player;

const story::Word WORDS[] = {
    {"setting",
     [](Player& p, Line& l) {
       // The key must be read first, as rest() takes what is left of the line.
       const std::string key = l.word(), value = l.rest();
       // Only "on" and "off" become booleans. Anything else stays text, so "5" is stored as a
       // string and not as a number.
       p.engine.device.setSdk(key, value == "on" || value == "off" ? Value(value == "on") : Value(value));
     }},
    {"signedIn",
     [](Player& p, Line& l) {
       const int code = l.whole();
       // JSON that is absent or cannot be read becomes an empty value, so a line may give the code
       // alone.
       const Value answer = engine::readJson(l.rest()).value_or(Value());
       p.engine.call("story", [&] { p.engine.device.onSdkLogin(code, answer); });
       p.wait(0.3);
     }},
    {"resume",
     [](Player& p, Line&) {
       p.engine.gui.loseTouch();
       p.ask(p.engine.device.onResume);
     }},
    {"developer",
     [](Player& p, Line&) {
       story::expect(p.isConnected(), "there is no game yet");
       p.realm.obeys = true;
       p.engine.call("story", [] { launcher().GAME_DEBUG = true; });
     }},
    {"keyboard",
     [](Player& p, Line& l) {
       const std::string word = l.word();
       // "away" becomes 0, which the event below takes as hiding the keyboard, and so does any
       // number that is not above 0. The word is wrapped in a Line of its own to be read as a
       // number.
       const float top = word == "away" ? 0 : float(Line(word).number());
       p.engine.call("story",
                     [top] { top > 0 ? FireEvent(SYSTEM_IME_SHOW, {.top = top}) : FireEvent(SYSTEM_IME_HIDE); });
     }},
    {"platform",
     [](Player& p, Line& l) {
       const std::string name = l.word(), answer = l.rest();
       p.engine.call("story", [&] { FireEvent(Event<engine::Value>{name.c_str()}, answer); });
     }},
};

}  // namespace
