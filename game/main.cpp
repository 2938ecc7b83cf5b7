// Where the launcher hands over to the game.

#include "engine/device/Device.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Gui.h"
#include "engine/gui/Lists.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WayBack.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/LookAndFeel.h"
#include "game/logic/ui/kit/chat/HoldToTalk.h"
#include "launch/Modules.h"
#include "launch/ui/Leaving.h"

namespace {

// Items sound by themselves, once they are let go, and a microphone would hear the click.
void clickAt(Point at) {
  // Where nothing lies under the finger, the casts below fail on null and no sound is played.
  const Control* pressed = Engine::current().gui.at(at);
  if (dynamic_cast<const ItemIcon*>(pressed) || dynamic_cast<const HoldToTalk*>(pressed)) return;
  // A Thumb makes no click, even where it counts as a Button. HoldToTalk is a Button too, which is
  // why it has to be sorted out before this test.
  if (dynamic_cast<const Button*>(pressed) && !dynamic_cast<const Thumb*>(pressed))
    GameSound::playEffect("effect_btnClick");
}

// The engine is asked for inside the function, not while this constant is being built.
const Module GAME("script/init", [] {
  UiHooks& hooks = UiHooks::getInstance();
  hooks.localize = [](const std::string& key) { return Localize_cns(key); };
  hooks.lookAndFeel = decorateWindow;

  Engine::current().gui.readTitle = readTitle;
  Engine::current().pictures.localize = [](const std::string& key) {
    // A picture's text that is not in the table is shown as it stands, so plain words can be used
    // in place of a key.
    const TextRecord* text = Localize_info_cns(key);
    return text ? text->msg : key;
  };
  // Comes after the line that sets `localize`, so the texts can be looked up should loading ask
  // for them.
  Engine::current().pictures.loadAllAreas("pictures/");

  Control& root = Engine::current().gui.root();
  root.on(MOUSE_DOWN, {[](const GuiArgs& args) {
            // The click is chosen before the event goes out, while the listeners have not yet
            // changed what lies under the finger.
            clickAt(args.at);
            FireEvent(ROOTWINDOW_MOUSE_DOWN, args.at);
          }});
  root.on(MOUSE_UP, {[](const GuiArgs& args) { FireEvent(ROOTWINDOW_MOUSE_UP, args.at); }});
  Device& device = Engine::current().device;
  device.onCloseRequest = {[] { Leaving::getInstance().insist({&askToLeave}); }};
  device.onBack = {&goBack};
  device.onResume = {[] { FireEvent(GAME_RESUME); }};
  device.onKeyboardShown = {[](float top) { FireEvent(SYSTEM_IME_SHOW, {.top = top}); }};
  device.onKeyboardHidden = {[] { FireEvent(SYSTEM_IME_HIDE); }};
  // Comes last: whatever window this opens finds the hooks, the pictures and the handlers of the
  // root and the device in place.
  WngMrg::getInstance().start();
});

}  // namespace
