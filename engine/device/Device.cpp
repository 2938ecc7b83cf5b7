/*
 * Connects the engine with SDL: input events go to the gui, frames to the screen, and sounds,
 * links and SDK settings to whatever handles them. open() has to succeed before there is input to
 * poll. Without a display, a frame is only worked out by the gui, and waiting is plain sleep. Many
 * requests are also noted in `calls`, whether or not they can be carried out.
 */
#include "engine/device/Device.h"

#include <SDL.h>

#include <algorithm>
#include <cctype>
#include <cmath>
#include <csignal>
#include <thread>

#include "engine/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/device/Audio.h"
#include "engine/device/Screen.h"
#include "engine/device/Signals.h"
#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/files/Ini.h"
#include "engine/gui/Fields.h"
#include "engine/gui/Wheel.h"
#include "engine/net/Network.h"

namespace engine {
namespace {

constexpr size_t MOST_CALLS = 100;

// Written by the signal handler and read by pollInput. A handler may do little more than set a
// flag of this type, so the engine is told later, outside of it.
volatile std::sig_atomic_t isToldToEnd = 0;

// When the system tells the program to end, the client settles first what is under way. Told a second time, it ends at
// once.
void endWhenTold() {
  isToldToEnd = 0;
  for (const int signal : endingSignals())
    std::signal(signal, [](int told) {
      isToldToEnd = 1;
      // With the default action back in place, the next signal of this kind no longer comes here.
      std::signal(told, SIG_DFL);
    });
}

std::string clipboard() {
  // SDL hands over memory that SDL_free must release; the text is copied into the string before
  // that happens.
  const std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
  return text ? text.get() : "";
}

// AltGr, which comes as Ctrl and Alt, writes letters of many languages.
bool commands(const SDL_Keysym& key) { return (key.mod & (KMOD_CTRL | KMOD_GUI)) && !(key.mod & KMOD_ALT); }

// A keyboard of another script has its commands where the Latin letters are on most others.
SDL_Keycode latin(const SDL_Keysym& key) {
  constexpr SDL_Keycode LATIN_ENDS = 0x250;
  // Arrow and function keys have high key codes too, so the place of the key must be that of a
  // letter. The Cyrillic letter 0x43C on the V key is 21 places after A and becomes SDLK_v.
  const bool isLetter = key.scancode >= SDL_SCANCODE_A && key.scancode <= SDL_SCANCODE_Z;
  return key.sym >= LATIN_ENDS && isLetter ? SDLK_a + (key.scancode - SDL_SCANCODE_A) : key.sym;
}

// The keys that change what stands in an edit.
void write(Gui& gui, const SDL_Keysym& key) {
  const bool selects = key.mod & KMOD_SHIFT, isCommand = commands(key);
  const int step = isCommand ? Gui::A_WORD : 1;
  const auto erase = [&](bool ahead) {
    // With Ctrl, a whole word is selected first and then erased like any selection. What was
    // already selected is erased alone.
    if (isCommand && gui.selected().empty()) gui.moveCursor(ahead ? step : -step, true);
    gui.backspace(ahead);
  };
  switch (key.sym) {
    case SDLK_BACKSPACE: return erase(false);
    case SDLK_DELETE: return erase(true);
    case SDLK_LEFT: return gui.moveCursor(-step, selects);
    case SDLK_RIGHT: return gui.moveCursor(step, selects);
    case SDLK_HOME: return gui.moveCursor(-Gui::TO_THE_END, selects);
    case SDLK_END: return gui.moveCursor(Gui::TO_THE_END, selects);
    case SDLK_TAB: return typeIntoNext(gui, selects ? -1 : 1);
  }
  // Plain letters are left alone here, as they arrive as SDL_TEXTINPUT.
  if (!isCommand) return;
  const SDL_Keycode letter = latin(key);
  if (letter == SDLK_v) return gui.paste(clipboard());
  if (letter == SDLK_a) {
    gui.moveCursor(-Gui::TO_THE_END);
    return gui.moveCursor(Gui::TO_THE_END, true);
  }
  // With nothing selected, copying leaves the clipboard as it was.
  if (const std::string text = gui.selected(); !text.empty() && (letter == SDLK_c || letter == SDLK_x)) {
    SDL_SetClipboardText(text.c_str());
    if (letter == SDLK_x) gui.backspace();
  }
}

// On phones, stores have schemes of their own. On a PC any other program may stand behind one. Without any, an address
// could be an option of the program that opens it.
bool isLink(const std::string& address, Platform platform) {
  const std::string scheme = lowerCase(std::string_view(address).substr(0, address.find(':')));
  // Without a colon the scheme is the whole address, and "http:" has nothing after it: both are
  // refused here.
  if (scheme.size() + 1 >= address.size()) return false;
  if (platform == Platform::Windows) return scheme == "http" || scheme == "https";
  // Taken as unsigned, since std::isalnum is undefined for negative values, which bytes beyond
  // ASCII can have.
  const auto mayStand = [](unsigned char sign) {
    return std::isalnum(sign) || sign == '+' || sign == '.' || sign == '-';
  };
  // For an address such as ":x" the scheme is empty; its first character then reads as a zero,
  // which is no letter.
  return std::isalpha(static_cast<unsigned char>(scheme[0])) && std::ranges::all_of(scheme, mayStand) &&
         scheme != "file" && scheme != "app";
}

}  // namespace

struct Device::Impl {
  Engine& engine;
  Screen screen;
  Audio audio;
  Wheel wheel;
  Value sdk;
  // Taken from the modifiers at each key that goes down or up. A key press comes before its text,
  // so Ctrl+V pastes without typing a v as well.
  bool isCommanded = false;  // some systems tell the letter of a command as text, too
};

Device::Device(Engine& engine, Files& files) : impl_(new Impl{engine, Screen(engine), Audio(files)}) {
  // The second file wins key by key, because setSdk replaces what is there. A file that cannot be
  // read counts as empty. Exactly "true" and "false" become truth values, the rest stays text.
  for (const auto& text : {files.readShipped("sdk.ini"), files.readOwn("sdk.ini")})
    for (const auto& [key, value] : Ini(text.value_or("")).keys(""))
      setSdk(key, value == "true" || value == "false" ? Value(value == "true") : Value(value));
}

Device::~Device() {
  // Asked before the screen is gone. SDL_Quit comes last, as window, renderer and textures must be
  // destroyed while SDL still runs.
  const bool open = impl_->screen.isOpen();
  impl_.reset();
  if (open) SDL_Quit();
}

void Device::note(std::string what, std::string with) {
  calls.push_back({std::move(what), std::move(with)});
  if (calls.size() > MOST_CALLS) calls.erase(calls.begin());
}

// --- the display

bool Device::open() {
  // SDL reads this hint when it starts, so it must be set before the screen opens.
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // Ctrl+C ends the client, it does not ask
  endWhenTold();
  SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");  // what is not yet a word is shown by the input method itself
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  if (!impl_->screen.open()) return false;
  impl_->audio.allow();
  SDL_EnableScreenSaver();  // a game that was left alone lets the display sleep
  // Pushes an event that pollInput has no case for; its one use is to end the wait in wait()
  // early. SDL allows this from other threads.
  impl_->engine.network.setWake([] {
    SDL_Event something{.type = SDL_USEREVENT};
    SDL_PushEvent(&something);
  });
  return true;
}

bool Device::isSeen() const { return !impl_->screen.isOpen() || impl_->screen.isSeen(); }

// The size of a new window follows from the design, so this belongs before open(). Later changes
// only alter scale and origin.
void Device::setDesign(Size size, Fit fit) {
  impl_->screen.design = size;
  impl_->screen.fit = fit;
}

void Device::setBackground(const std::string& picture) { impl_->screen.background = picture; }

void Device::pollInput() {
  Screen& screen = impl_->screen;
  if (!screen.isOpen()) return;
  if (isToldToEnd) impl_->engine.exit();
  impl_->audio.update(screen.isSeen());
  Gui& gui = impl_->engine.gui;
  // Empties the whole queue in one call; each break leaves the switch, not the loop.
  for (SDL_Event event; SDL_PollEvent(&event);) switch (event.type) {
      case SDL_QUIT:
        // A minimized window is restored first, so that a question asked by the handler can be
        // seen.
        screen.bringBack();
        onCloseRequest ? onCloseRequest() : impl_->engine.exit();
        break;
      case SDL_RENDER_DEVICE_RESET: impl_->engine.pictures.renew(); break;  // the card has lost them
      case SDL_WINDOWEVENT:
        // The release may never arrive once the window is gone.
        if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) gui.loseTouch();
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) onResume();
        screen.uncover();
        gui.root().changed();
        break;
      case SDL_MOUSEBUTTONDOWN:
        if (event.button.button != SDL_BUTTON_LEFT) break;
        screen.touched();
        // SDL also reports touches as mouse events, marked with this id.
        gui.hasMouse = event.button.which != SDL_TOUCH_MOUSEID;
        gui.press(screen.toDesign(event.button.x, event.button.y));
        break;
      case SDL_MOUSEMOTION:
        if (event.motion.state & SDL_BUTTON_LMASK) screen.scrolled();
        gui.move(screen.toDesign(event.motion.x, event.motion.y));
        break;
      case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT) gui.release(screen.toDesign(event.button.x, event.button.y));
        break;
      case SDL_MOUSEWHEEL:
        screen.scrolled();
        // SDL counts a turn away from the user as positive, Wheel the other way round.
        impl_->wheel.turn(gui, screen.toDesign(event.wheel.mouseX, event.wheel.mouseY), -event.wheel.preciseY);
        break;
      case SDL_TEXTINPUT:
        if (!impl_->isCommanded) gui.type(event.text.text);
        break;
      case SDL_KEYUP: impl_->isCommanded = commands(event.key.keysym); break;
      case SDL_KEYDOWN:
        impl_->isCommanded = commands(event.key.keysym);
        switch (event.key.keysym.sym) {
          case SDLK_RETURN:
          case SDLK_KP_ENTER:
            // A key held down repeats, but Enter and Escape count once for each press.
            if (!event.key.repeat) gui.type("\n");
            break;
          case SDLK_ESCAPE:
          case SDLK_AC_BACK:
            if (!event.key.repeat) onBack();
            break;
          default: write(gui, event.key.keysym);
        }
        break;
    }
}

// Without a display the gui still draws its list, which nobody shows.
void Device::present() {
  if (impl_->screen.isOpen())
    impl_->screen.present();
  else
    impl_->engine.gui.draw();
}

void Device::wait(double seconds) {
  // The event stays in the queue for pollInput, as no place to put it is given. Rounding up turns
  // 0.4 milliseconds into 1; with 0 the caller would spin.
  if (impl_->screen.isOpen())
    SDL_WaitEventTimeout(nullptr, int(std::ceil(seconds * 1000)));
  else
    std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
}

// --- what else the device can do

bool Device::openBrowser(const std::string& address) {
  // Noted before the check, so refused addresses appear in `calls` too.
  note("browser", address);
  if (!isLink(address, platform)) return false;
  // Without a display nothing is opened, yet an acceptable link counts as followed.
  if (!impl_->screen.isOpen()) return true;
  const bool began = SDL_OpenURL(address.c_str()) == 0;
  if (!began) log(LogLevel::Error, "Device.openBrowser " + address);
  return began;
}

bool Device::showWebView(const std::string& address, bool) {
  note("web view", address);
  return false;
}
void Device::setWebViewRect(Rect) {}
void Device::hideWebView() {}

bool Device::canRecord() { return !speech.empty() || impl_->audio.canRecord(); }
void Device::startRecording() {
  if (speech.empty()) impl_->audio.startRecording();
}
// A recording under way comes first; otherwise the answer is `speech`, which may be empty.
std::string Device::stopRecording() { return impl_->audio.isRecording() ? impl_->audio.stopRecording() : speech; }
void Device::playRecording(const std::string& voice) {
  // Only the length in bytes is noted, not the voice.
  note("voice", std::to_string(voice.size()));
  impl_->audio.playVoice(voice);
}

void Device::playSound(const std::string& name) {
  note("sound", name);
  impl_->audio.playSound(name);
}
void Device::stopSounds() { impl_->audio.stopSounds(); }
void Device::setQuiet(bool quiet) { impl_->audio.setQuiet(quiet); }

void Device::playMusic(const std::string& name) {
  note("music", name);
  impl_->audio.playMusic(name);
}
void Device::stopMusic() {
  // An empty name in `calls` stands for the stop.
  note("music", "");
  impl_->audio.stopMusic();
}
const std::string& Device::music() const { return impl_->audio.music(); }
void Device::playLateMusic() {
  // The name is copied first, so it holds whatever playMusic does to the audio's own.
  if (impl_->audio.hasMusicCome()) playMusic(std::string(impl_->audio.lateMusic()));
}

void Device::sendReport(const std::string& text) {
  if (crashReport.enabled) log(LogLevel::Error, "report: " + text);
}

// The keys of sdk.ini count in any letter case: "UpdateURL" means the same as "updateurl".
std::string Device::sdkText(const std::string& key, const std::string& fallback) const {
  const Value& value = impl_->sdk[lowerCase(key)];
  // A key given as true or false in sdk.ini is no text, so it yields the fallback.
  return value.isText() ? value.text() : fallback;
}

bool Device::sdkTruth(const std::string& key, bool fallback) const {
  return impl_->sdk[lowerCase(key)].truth(fallback);
}
void Device::setSdk(const std::string& key, Value value) { impl_->sdk.names()[lowerCase(key)] = std::move(value); }
bool Device::canSdkLogin() const { return sdkTruth("canLogin", false); }
void Device::sdkLogin(const Value&) { note("sdk login", ""); }  // the information may hold a password
void Device::sdkCall(const std::string& function, const std::string& arguments) { note(function, arguments); }
void Device::sdkAnalyse(const std::string& text) { note("analyse", text); }

}  // namespace engine
