/*
 * Opens a real Device on SDL's dummy drivers and feeds it events through SDL's own queue, as a
 * keyboard would. What arrives is read from an Edit that has the focus. One test sends no keys but
 * presents a frame whose pictures are too large to share the pages.
 */
#include <SDL.h>

#include <cstdlib>

#include "engine/device/Device.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Controls.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

// A keyboard whose keys send what a display would tell.
struct DeviceTest : testing::Test, TestEngine {
  DeviceTest() {
    // SDL reads these when it is opened, so they have to be set before that.
    for (const char* driver : DRIVERS) setenv(driver, "dummy", 1);
    EXPECT_TRUE(engine.device.open());
    Frame& window = engine.gui.makeFrame("window");
    window.setSize(640, 960);
    edit = &window.add<Edit>("edit");
    edit->setSize(300, 40);
    engine.gui.setFocus(edit);
  }
  ~DeviceTest() override {
    for (const char* driver : DRIVERS) unsetenv(driver);
  }

  void key(SDL_Scancode place, SDL_Keycode sign, int held, const char* text = nullptr) {
    // The text comes between down and up. As write polls by itself, the device has dealt with both
    // key and text before the key is released.
    for (const unsigned type : {SDL_KEYDOWN, SDL_KEYUP}) {
      SDL_Event event{.type = type};
      event.key.keysym = {.scancode = place, .sym = sign, .mod = Uint16(held)};
      SDL_PushEvent(&event);
      if (type == SDL_KEYDOWN && text) write(text);
    }
    engine.device.pollInput();
  }
  void write(const char* text) {
    SDL_Event event{.type = SDL_TEXTINPUT};
    // Cuts a text that is longer than the field of the event and always ends it with a zero.
    SDL_strlcpy(event.text.text, text, sizeof(event.text.text));
    SDL_PushEvent(&event);
    engine.device.pollInput();
  }

  static constexpr const char* DRIVERS[] = {"SDL_VIDEODRIVER", "SDL_AUDIODRIVER"};
  Edit* edit = nullptr;
};

TEST_F(DeviceTest, CommandsWorkOnTheKeyboardsOfAllScripts) {
  struct Key {
    SDL_Scancode place;
    SDL_Keycode sign;
    const char* text;
  };
  // On the French keyboard the sign decides: its a lies where others have q. The Russian signs are
  // no Latin letters, so there the place has to decide. Its keys also send text along, which must
  // not be written while Ctrl is held.
  const struct {
    const char* layout;
    Key all, copy, cut, paste;
  } CASES[] = {
      {"English", {SDL_SCANCODE_A, 'a'}, {SDL_SCANCODE_C, 'c'}, {SDL_SCANCODE_X, 'x'}, {SDL_SCANCODE_V, 'v'}},
      {"French", {SDL_SCANCODE_Q, 'a'}, {SDL_SCANCODE_C, 'c'}, {SDL_SCANCODE_X, 'x'}, {SDL_SCANCODE_V, 'v'}},
      {"Russian",
       {SDL_SCANCODE_A, 0x444, "ф"},
       {SDL_SCANCODE_C, 0x441, "с"},
       {SDL_SCANCODE_X, 0x447, "ч"},
       {SDL_SCANCODE_V, 0x43C, "м"}},
  };
  for (const auto& [layout, all, copy, cut, paste] : CASES) {
    const auto press = [&](const Key& with) { key(with.place, with.sign, KMOD_LCTRL, with.text); };
    edit->setText("long talk");
    press(all);
    press(copy);
    EXPECT_EQ(edit->text(), "long talk") << layout;
    press(cut);
    EXPECT_EQ(edit->text(), "") << layout;
    press(paste);
    press(paste);
    EXPECT_EQ(edit->text(), "long talklong talk") << layout;
  }
}

// Together with the picture around the design space, the large ones take more than the pages hold.
TEST_F(DeviceTest, LargePicturesAreDrawnBesideTheOneAroundThem) {
  engine.device.setBackground("around");
  engine.pictures.renew();  // the icon of the window would keep the first page
  engine.gui.setFocus(nullptr);
  Control& window = engine.gui.makeFrame("pictures");
  for (const char* name : {"first", "second", "third"}) {
    engine.pictures.addArea({.name = name, .w = 2000, .h = 2000});
    Control& shown = window.add<Control>(name);
    shown.setSize(100, 100);
    shown.addDraw(Draw::Kind::NineSlice, name);
  }
  Control& title = window.add<Control>("title");
  title.setSize(100, 100);
  title.setTitle("Sixfold");
  title.addDraw(Draw::Kind::Title);
  engine.device.present();
  // One call has to be enough, even if the pages were begun anew while the frame was being put
  // together.
  EXPECT_FALSE(engine.gui.isChanged()) << "the frame was drawn from pages that are gone";
}

TEST_F(DeviceTest, AltGrWritesSignsAndALetterAfterACommandIsOne) {
  // AltGr arrives as left Ctrl together with right Alt, so Ctrl alone does not make a command. The
  // @ has to be written, but the c that comes with Ctrl below must not.
  key(SDL_SCANCODE_Q, 'q', KMOD_LCTRL | KMOD_RALT, "@");
  key(SDL_SCANCODE_C, 'c', KMOD_LCTRL, "c");
  key(SDL_SCANCODE_LCTRL, SDLK_LCTRL, 0);
  write("é");  // an input method names no key
  EXPECT_EQ(edit->text(), "@é");
}

}  // namespace
