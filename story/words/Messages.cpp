// Words for what services and other windows tell the player.

#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/Deal/ComboBoxFrame.h"
#include "game/logic/ui/kit/Rules.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

// Inside a callback of the engine, as everything that a client does.
void inside(Player& player, const std::function<void()>& act) {
  // The words below capture their line and locals by reference. That holds because act is run
  // before call returns and is not kept for later. The wait comes after the callback, outside of
  // it.
  player.engine.call("story", act);
  player.wait(0.3);
}

const story::Word WORDS[] = {
    {"ask", [](Player& p, Line& l) { inside(p, [&] { MsgSystem::ConfirmDialog(l.text()); }); }},
    {"tell", [](Player& p, Line& l) { inside(p, [&] { MsgSystem::AddTagTips(l.text()); }); }},
    {"notice", [](Player& p, Line& l) { inside(p, [&] { MsgSystem::AddPubilcMsg(l.text()); }); }},
    {"banner", [](Player& p, Line& l) { inside(p, [&] { MsgSystem::ShowScreenTips(l.text()); }); }},
    {"waiting",
     [](Player& p, Line& l) {
       inside(p, [&] { FireEvent(MSG_WAIT_BEGIN, {.text = l.text()}); });
       // This adds to the 0.3 that inside() has already waited, so 0.8 passes in all.
       p.wait(0.5);
     }},
    {"rules", [](Player& p, Line& l) { inside(p, [&] { showRules(l.word()); }); }},
    {"award", [](Player& p, Line& l) { inside(p, [&] { MsgSystem::AddAwardMsg(l.word(), 50, 1001, {}); }); }},
    {"character",
     [](Player& p, Line& l) {
       // The title is read in a statement of its own. As two arguments of one call, word() and
       // text() could be evaluated in either order, and the title might be taken from the wrong
       // part of the line.
       const std::string title = l.word();
       inside(p, [&] { MsgSystem::AddCharacterTipsFrame(title, l.text()); });
     }},
    {"explain",
     [](Player& p, Line& l) {
       // The line names the control first, then the title, then the text, and must be read in that
       // order.
       engine::Control& control = p.control(l.word());
       const std::string title = l.word();
       inside(p, [&] { showCommonTipsFrame(title, l.text(), control); });
     }},
    {"choices",
     [](Player& p, Line&) {
       inside(p, [] { showComboBoxFrame({220, 300}, {"Newest first", "Cheapest first", "Strongest first"}, {}); });
     }},
    {"abroad",
     [](Player& p, Line& l) {  // on a cross-server, for the activity of that name
       // The server that the player is on already serves as the foreign one too: its own address
       // and port are passed on.
       const LoginSystem::Server here = LoginSystem::getInstance().server();
       inside(p, [&] { ConfirmBeginCrossServer(here.address, here.port, l.word()); });
     }},
};

}  // namespace
