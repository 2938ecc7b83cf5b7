#include "engine/device/Device.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <spawn.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <future>
#include <map>
#include <thread>

#include "engine/Engine.h"
#include "engine/core/Log.h"
#include "engine/device/Sounds.h"
#include "engine/device/Voice.h"
#include "engine/draw/Canvas.h"
#include "engine/files/Files.h"
#include "engine/files/Ini.h"
#include "engine/gui/Wheel.h"
#include "engine/net/Network.h"
#include "engine/text/Fonts.h"

extern char** environ;

namespace engine {
namespace {

constexpr size_t MOST_CALLS = 100;
constexpr int SOUND_RATE = 44100, MUSIC_LOUDNESS = MIX_MAX_VOLUME / 2;

struct EndSdl {
  void operator()(SDL_Window* window) const { SDL_DestroyWindow(window); }
  void operator()(SDL_Renderer* renderer) const { SDL_DestroyRenderer(renderer); }
  void operator()(SDL_Texture* texture) const { SDL_DestroyTexture(texture); }
  void operator()(Mix_Chunk* sound) const { Mix_FreeChunk(sound); }
  void operator()(Mix_Music* music) const { Mix_FreeMusic(music); }
};
template <class T>
using Sdl = std::unique_ptr<T, EndSdl>;

std::string clipboard() {
  const std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
  return text ? text.get() : "";
}

SDL_Rect deviceRect(const Rect& r, float scale, Point origin) {
  return {int(std::lround(r.x * scale + origin.x)), int(std::lround(r.y * scale + origin.y)),
          int(std::lround(r.w * scale)), int(std::lround(r.h * scale))};
}

}  // namespace

struct Device::Impl {
  Engine& engine;
  Value sdk;
  Size design{640, 960};
  Fit fit = Fit::ShowAll;
  std::string background;

  Sdl<SDL_Window> window;
  Sdl<SDL_Renderer> renderer;  // none where there is no graphics card
  std::vector<Sdl<SDL_Texture>> pages;
  unsigned pagesOf = 0;   // the pictures' generation
  Canvas canvas;          // what is drawn without a card
  bool uncovered = true;  // the display has lost what it showed
  SDL_Rect typedAt{};

  bool soundOpen = false, soundTried = false, quiet = false;
  std::map<std::string, Sdl<Mix_Chunk>> sounds;
  Sdl<Mix_Music> music;
  std::string musicName, musicBytes;
  std::string lateMusic;  // the name of what should play, but is not there yet
  std::map<std::string, std::shared_future<std::string>> standIns;  // music that takes a moment to make
  const std::shared_future<std::string>* awaited = nullptr;         // what plays as soon as it is made
  SDL_AudioDeviceID microphone = 0;                                 // while it records
  std::vector<Uint8> voiceSamples;                                  // they are read while they play
  Sdl<Mix_Chunk> voice;

  ~Impl() {
    if (microphone) SDL_CloseAudioDevice(microphone);
    voice.reset();
    sounds.clear();
    music.reset();
    if (soundOpen) Mix_CloseAudio();
  }

  // Mesa and its like draw with the processor where there is no card, and all of it at each frame.
  static bool hasCard(SDL_Renderer* renderer) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    if (info.flags & SDL_RENDERER_SOFTWARE) return false;
    constexpr unsigned GL_RENDERER = 0x1F01;
    const auto tell = reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString"));
    const char* told = tell && std::string_view(info.name).starts_with("opengl") ? tell(GL_RENDERER) : nullptr;
    const std::string_view card = told ? told : "";
    return std::ranges::none_of(std::array{"llvmpipe", "softpipe", "Software", "SwiftShader", "GDI Generic"},
                                [&](const char* name) { return card.find(name) != card.npos; });
  }

  bool openWindow() {
    SDL_DisplayMode mode{};
    SDL_GetDesktopDisplayMode(0, &mode);
    const float fits = std::min(1.f, float(mode.h > 0 ? mode.h - 80 : 960) / 960);
    window.reset(SDL_CreateWindow("Sixfold", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(640 * fits),
                                  int(960 * fits),
                                  SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_HIDDEN));
    return window != nullptr;
  }

  // What the taskbar shows.
  void setIcon() {
    constexpr float SIDE = 64;
    const Region icon = engine.pictures.region("appLogo", {Wanted::Use::Icon, SIDE, SIDE});
    Bitmap page = engine.pictures.page(icon.page);
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(&page.at(icon.x, icon.y), icon.w, icon.h, 32, page.w * 4,
                                                              SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window.get(), surface);
    SDL_FreeSurface(surface);
  }

  // The words that an input method offers appear beside what they are for.
  void placeInputMethod(float scale, Point origin) {
    const Control* edit = engine.gui.focus();
    if (!edit) return;
    const Point corner = edit->toScreen({});
    const SDL_Rect place = deviceRect({corner.x, corner.y, edit->w(), edit->h()}, scale, origin);
    if (SDL_RectEquals(&place, &typedAt)) return;
    typedAt = place;
    SDL_SetTextInputRect(&place);
  }

  Size output() const {
    int w = 0, h = 0;
    SDL_GetWindowSizeInPixels(window.get(), &w, &h);
    return {float(w), float(h)};
  }

  float scale() const {
    const Size size = output();
    const float x = size.w / design.w, y = size.h / design.h;
    return fit == Fit::ShowAll ? std::min(x, y) : std::max(x, y);
  }

  Point origin(float scale) const {
    const Size size = output();
    return {std::round((size.w - design.w * scale) / 2), std::round((size.h - design.h * scale) / 2)};
  }

  Point toDesign(int x, int y) const {
    int w = 1, h = 1;
    SDL_GetWindowSize(window.get(), &w, &h);
    const Size size = output();
    const float by = scale();
    const Point from = origin(by);
    return {(float(x) * size.w / float(w) - from.x) / by, (float(y) * size.h / float(h) - from.y) / by};
  }

  void takePages() {
    const Pictures& pictures = engine.pictures;
    if (pagesOf != pictures.generation()) pages.clear();
    pagesOf = pictures.generation();
    while (pages.size() < pictures.pages()) {
      const int side = pictures.page(pages.size()).w;  // its rows come as they are filled
      pages.emplace_back(
          SDL_CreateTexture(renderer.get(), SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, side, side));
      SDL_SetTextureBlendMode(pages.back().get(), SDL_BLENDMODE_BLEND);
    }
    for (size_t i = 0; i < pages.size(); ++i)
      if (const auto rows = engine.pictures.takeChangedRows(i)) {
        const Bitmap& page = pictures.page(i);
        const SDL_Rect part{0, rows->first, page.w, rows->second - rows->first};
        SDL_UpdateTexture(pages[i].get(), &part, &page.pixels[size_t(rows->first) * page.w], page.w * 4);
      }
  }

  void drawWithCard(const DrawList& list, float scale, Point origin) {
    takePages();
    std::vector<SDL_Vertex> corners(list.vertices().size());
    for (size_t i = 0; i < corners.size(); ++i) {
      const Vertex& v = list.vertices()[i];
      const float side = 1.f / 2048;
      corners[i] = {{v.x * scale + origin.x, v.y * scale + origin.y},
                    {v.colour.r, v.colour.g, v.colour.b, v.colour.a},
                    {v.u * side, v.v * side}};
    }
    std::vector<int> order;
    for (const DrawList::Batch& batch : list.batches()) {
      order.clear();
      for (uint32_t quad = 0; quad < batch.count; ++quad)
        for (int corner : {0, 1, 2, 0, 2, 3}) order.push_back(int(quad) * 4 + corner);
      const SDL_Rect clip = deviceRect(batch.clip, scale, origin);
      SDL_RenderSetClipRect(renderer.get(), &clip);
      SDL_RenderGeometry(renderer.get(), pages[batch.page].get(), &corners[size_t(batch.first) * 4],
                         int(batch.count) * 4, order.data(), int(order.size()));
    }
    SDL_RenderSetClipRect(renderer.get(), nullptr);
  }

  // The same where there is no card: what has changed is drawn, and only that goes to the display.
  void drawAlone(const DrawList& border, const DrawList& list, float scale, Point origin) {
    SDL_Surface* surface = SDL_GetWindowSurface(window.get());
    if (!surface) return;
    std::vector<SDL_Rect> changed;
    for (const Area& area : canvas.draw({{border}, {list, scale, origin}}, engine.pictures, surface->w, surface->h))
      changed.push_back({area.left, area.top, area.right - area.left, area.bottom - area.top});
    if (std::exchange(uncovered, false)) changed = {{0, 0, surface->w, surface->h}};
    for (const SDL_Rect& area : changed)
      SDL_ConvertPixels(area.w, area.h, SDL_PIXELFORMAT_RGBA32,
                        &canvas.bitmap().pixels[size_t(area.y) * surface->w + area.x], surface->w * 4,
                        surface->format->format,
                        static_cast<Uint8*>(surface->pixels) + size_t(area.y) * surface->pitch +
                            size_t(area.x) * surface->format->BytesPerPixel,
                        surface->pitch);
    if (!changed.empty()) SDL_UpdateWindowSurfaceRects(window.get(), changed.data(), int(changed.size()));
  }

  // The picture around the design space.
  DrawList border() {
    const Size size = output();
    DrawList list;
    list.clear({0, 0, size.w, size.h});
    if (background.empty()) return list;
    const Sprite all{{0, 0, size.w, size.h},
                     engine.pictures.region(background, {Wanted::Use::Plain, 640, 960}),
                     Colour{110, 110, 110, 255}};
    list.add({&all, 1});
    return list;
  }

  bool openSound() {
    if (!soundTried && window)
      soundOpen = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudio(SOUND_RATE, AUDIO_S16SYS, 2, 1024) == 0;
    soundTried = true;
    return soundOpen;
  }

  void setLoudness() const { Mix_VolumeMusic(quiet ? 0 : MUSIC_LOUDNESS); }
  void startMusic(const std::string& bytes) {  // they are read while it plays
    music.reset(Mix_LoadMUS_RW(SDL_RWFromConstMem(bytes.data(), int(bytes.size())), 1));
    setLoudness();
    if (music) Mix_PlayMusic(music.get(), -1);
  }
  void endMusic() {
    music.reset();
    awaited = nullptr;
  }
  void prepareStandIn() {
    auto& standIn = standIns[musicName];
    if (!standIn.valid()) standIn = std::async(std::launch::async, standInSound, musicName).share();
    awaited = &standIn;
  }
  void startStandIn() {
    if (awaited && awaited->wait_for(std::chrono::seconds(0)) == std::future_status::ready)
      startMusic(std::exchange(awaited, nullptr)->get());
  }

  // A voice in the form of all other sounds.
  static std::vector<Uint8> asPlayed(const std::vector<int16_t>& samples) {
    SDL_AudioStream* stream = SDL_NewAudioStream(AUDIO_S16SYS, 1, VOICE_RATE, AUDIO_S16SYS, 2, SOUND_RATE);
    if (!stream) return {};
    SDL_AudioStreamPut(stream, samples.data(), int(samples.size() * sizeof(int16_t)));
    SDL_AudioStreamFlush(stream);
    std::vector<Uint8> played(size_t(SDL_AudioStreamAvailable(stream)));
    SDL_AudioStreamGet(stream, played.data(), int(played.size()));
    SDL_FreeAudioStream(stream);
    return played;
  }
};

Device::Device(Engine& engine, Files& files) : impl_(new Impl{.engine = engine}) {
  for (const auto& text : {files.readShipped("sdk.ini"), files.readOwn("sdk.ini")})
    for (const auto& [key, value] : Ini(text.value_or("")).keys(""))
      setSdk(key, value == "true" || value == "false" ? Value(value == "true") : Value(value));
}

Device::~Device() {
  const bool open = impl_->window != nullptr;
  impl_.reset();
  if (open) SDL_Quit();
}

void Device::note(std::string what, std::string with) {
  calls.push_back({std::move(what), std::move(with)});
  if (calls.size() > MOST_CALLS) calls.erase(calls.begin());
}

// --- the display

bool Device::open() {
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // Ctrl+C ends the client, it does not ask
  if (SDL_Init(SDL_INIT_VIDEO) != 0) return false;
  // Without a display SDL takes a driver that shows nothing.
  const std::string driver = SDL_GetCurrentVideoDriver();
  if ((driver == "offscreen" || driver == "dummy") && !SDL_getenv("SDL_VIDEODRIVER")) {
    SDL_Quit();
    return false;
  }
  SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
  SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");  // what is not yet a word is shown by the input method itself
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");  // a window without a card gets its pixels as they are
  if (!impl_->openWindow()) return false;
  impl_->renderer.reset(
      SDL_CreateRenderer(impl_->window.get(), -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC));
  if (impl_->renderer && !impl_->hasCard(impl_->renderer.get())) {
    impl_->renderer.reset();
    if (!impl_->openWindow()) return false;
  }
  impl_->setIcon();
  SDL_ShowWindow(impl_->window.get());
  SDL_EnableScreenSaver();  // a game that was left alone lets the display sleep
  SDL_StartTextInput();
  impl_->engine.network.setWake([] {
    SDL_Event something{.type = SDL_USEREVENT};
    SDL_PushEvent(&something);
  });
  return true;
}

bool Device::isSeen() const {
  return !impl_->window || !(SDL_GetWindowFlags(impl_->window.get()) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN));
}

void Device::setDesign(Size size, Fit fit) {
  impl_->design = size;
  impl_->fit = fit;
}

void Device::setBackground(const std::string& picture) { impl_->background = picture; }

void Device::pollInput() {
  if (!impl_->window) return;
  impl_->startStandIn();
  Gui& gui = impl_->engine.gui;
  for (SDL_Event event; SDL_PollEvent(&event);) switch (event.type) {
      case SDL_QUIT: onCloseRequest ? onCloseRequest() : impl_->engine.exit(); break;
      case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) onResume();
        if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) Mix_PauseMusic();
        if (event.window.event == SDL_WINDOWEVENT_RESTORED) Mix_ResumeMusic();
        impl_->uncovered = true;
        gui.root().changed();
        break;
      case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT) gui.press(impl_->toDesign(event.button.x, event.button.y));
        break;
      case SDL_MOUSEMOTION: gui.move(impl_->toDesign(event.motion.x, event.motion.y)); break;
      case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT) gui.release(impl_->toDesign(event.button.x, event.button.y));
        break;
      case SDL_MOUSEWHEEL:
        turnWheel(gui, impl_->toDesign(event.wheel.mouseX, event.wheel.mouseY), -event.wheel.preciseY);
        break;
      case SDL_TEXTINPUT: gui.type(event.text.text); break;
      case SDL_KEYDOWN:
        switch (event.key.keysym.sym) {
          case SDLK_BACKSPACE: gui.backspace(); break;
          case SDLK_DELETE: gui.backspace(true); break;
          case SDLK_v:
            if (event.key.keysym.mod & (KMOD_CTRL | KMOD_GUI)) gui.paste(clipboard());
            break;
          case SDLK_RETURN:
          case SDLK_KP_ENTER:
            if (!event.key.repeat) gui.type("\n");
            break;
          case SDLK_LEFT: gui.moveCursor(-1); break;
          case SDLK_RIGHT: gui.moveCursor(1); break;
          case SDLK_HOME: gui.moveCursor(-Gui::TO_THE_END); break;
          case SDLK_END: gui.moveCursor(Gui::TO_THE_END); break;
          case SDLK_ESCAPE:
          case SDLK_AC_BACK:
            if (!event.key.repeat) onBack();
            break;
        }
        break;
    }
}

void Device::present() {
  if (!impl_->window) {
    impl_->engine.gui.draw();
    return;
  }
  const float scale = impl_->scale();
  const Point origin = impl_->origin(scale);
  impl_->engine.fonts.setDensity(std::clamp(std::ceil(2 * scale) / 2, 1.f, 3.f));  // few steps: all is painted anew
  const DrawList& list = impl_->engine.gui.draw();
  const DrawList border = impl_->border();
  impl_->placeInputMethod(scale, origin);
  SDL_Renderer* renderer = impl_->renderer.get();
  if (!renderer) return impl_->drawAlone(border, list, scale, origin);
  SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
  SDL_RenderClear(renderer);
  impl_->drawWithCard(border, 1, {});
  impl_->drawWithCard(list, scale, origin);
  SDL_RenderPresent(renderer);
}

void Device::wait(double seconds) {
  if (impl_->window)
    SDL_WaitEventTimeout(nullptr, int(std::ceil(seconds * 1000)));
  else
    std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
}

// --- what else the device can do

void Device::openBrowser(const std::string& address) {
  note("browser", address);
  if (!impl_->window || !(address.starts_with("https://") || address.starts_with("http://"))) return;
  std::string program = "xdg-open", argument = address;
  char* words[] = {program.data(), argument.data(), nullptr};
  pid_t child;
  if (posix_spawnp(&child, program.c_str(), nullptr, nullptr, words, environ) != 0)
    log(LogLevel::Error, "Device.openBrowser " + address);
}

bool Device::showWebView(const std::string& address, bool) {
  note("web view", address);
  return false;
}
void Device::setWebViewRect(Rect) {}
void Device::hideWebView() {}

bool Device::canRecord() {
  if (!speech.empty()) return true;
  impl_->openSound();
  return SDL_WasInit(SDL_INIT_AUDIO) && SDL_GetNumAudioDevices(true) > 0;
}

void Device::startRecording() {
  stopRecording();
  const SDL_AudioSpec voice{.freq = VOICE_RATE, .format = AUDIO_S16SYS, .channels = 1, .samples = 1024};
  if (speech.empty() && canRecord()) impl_->microphone = SDL_OpenAudioDevice(nullptr, true, &voice, nullptr, 0);
  if (impl_->microphone) SDL_PauseAudioDevice(impl_->microphone, false);
}

std::string Device::stopRecording() {
  const SDL_AudioDeviceID microphone = std::exchange(impl_->microphone, 0);
  if (!microphone) return speech;
  std::vector<int16_t> samples(SDL_GetQueuedAudioSize(microphone) / sizeof(int16_t));
  samples.resize(SDL_DequeueAudio(microphone, samples.data(), Uint32(samples.size() * sizeof(int16_t))) /
                 sizeof(int16_t));
  SDL_CloseAudioDevice(microphone);
  return packVoice(samples);
}

void Device::playRecording(const std::string& voice) {
  note("voice", std::to_string(voice.size()));
  if (!impl_->openSound()) return;
  impl_->voice.reset();
  impl_->voiceSamples = impl_->asPlayed(unpackVoice(voice));
  impl_->voice.reset(Mix_QuickLoad_RAW(impl_->voiceSamples.data(), Uint32(impl_->voiceSamples.size())));
  if (impl_->voice) Mix_PlayChannel(-1, impl_->voice.get(), 0);
}

void Device::playSound(const std::string& name) {
  note("sound", name);
  if (impl_->quiet || !impl_->openSound()) return;
  auto found = impl_->sounds.find(name);
  if (found == impl_->sounds.end()) {
    const auto file = impl_->engine.files.read("sound/" + name + ".ogg");
    const std::string bytes = file ? *file : standInSound(name);
    Mix_Chunk* sound = Mix_LoadWAV_RW(SDL_RWFromConstMem(bytes.data(), int(bytes.size())), 1);
    found = impl_->sounds.emplace(name, sound).first;
  }
  if (found->second) Mix_PlayChannel(-1, found->second.get(), 0);
}

void Device::stopSounds() {
  for (int channel = 0; impl_->soundOpen && channel < Mix_AllocateChannels(-1); ++channel)
    if (Mix_GetChunk(channel) != impl_->voice.get()) Mix_HaltChannel(channel);
}

void Device::playMusic(const std::string& name) {
  note("music", name);
  impl_->musicName = name;
  if (!impl_->openSound()) return;
  impl_->endMusic();
  const auto bytes = impl_->engine.files.read("music/" + name + ".ogg");
  impl_->lateMusic = bytes ? "" : name;
  if (!bytes) return impl_->prepareStandIn();
  impl_->musicBytes = *bytes;
  impl_->startMusic(impl_->musicBytes);
}

void Device::setQuiet(bool quiet) {
  impl_->quiet = quiet;
  if (impl_->soundOpen) impl_->setLoudness();
}

void Device::stopMusic() {
  note("music", "");
  impl_->musicName.clear();
  impl_->endMusic();
  impl_->lateMusic.clear();
}

const std::string& Device::music() const { return impl_->musicName; }

void Device::playLateMusic() {
  impl_->sounds.clear();  // some of their files may have come, too
  const std::string name = impl_->lateMusic;
  if (!name.empty() && impl_->engine.files.exists("music/" + name + ".ogg")) playMusic(name);
}

void Device::sendReport(const std::string& text) {
  if (crashReport.enabled) log(LogLevel::Error, "report: " + text);
}

std::string Device::sdkText(const std::string& key, const std::string& fallback) const {
  const Value& value = impl_->sdk[key];
  return value.isText() ? value.text() : fallback;
}

bool Device::sdkTruth(const std::string& key, bool fallback) const { return impl_->sdk[key].truth(fallback); }
void Device::setSdk(const std::string& key, Value value) { impl_->sdk.names()[key] = std::move(value); }
bool Device::canSdkLogin() const { return impl_->sdk["canLogin"].truth(); }
void Device::sdkLogin(const Value&) { note("sdk login", ""); }  // the information may hold a password
void Device::sdkCall(const std::string& function, const std::string& arguments) { note(function, arguments); }
void Device::sdkAnalyse(const std::string& text) { note("analyse", text); }

}  // namespace engine
