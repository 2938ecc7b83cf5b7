#include "engine/device/Screen.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdlib>

#include "engine/Engine.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Gui.h"
#include "engine/text/Fonts.h"

namespace engine {
namespace {

// Mesa and its like draw with the processor where there is no card, and all of it at each frame.
bool hasCard(SDL_Renderer* renderer) {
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

// Where the display goes, as at the end of a session, its library would call exit(), which tears down what other
// threads still use.
void endWithDisplay() {
  using Ends = int (*)(void* display);
  void* library = SDL_strcmp(SDL_GetCurrentVideoDriver(), "x11") ? nullptr : SDL_LoadObject("libX11.so.6");
  if (void* set = library ? SDL_LoadFunction(library, "XSetIOErrorHandler") : nullptr)
    reinterpret_cast<Ends (*)(Ends)>(set)([](void*) -> int { std::_Exit(1); });
}

}  // namespace

bool Screen::open() {
  if (SDL_Init(SDL_INIT_VIDEO) != 0) return false;
  // Without a display SDL takes a driver that shows nothing.
  const std::string driver = SDL_GetCurrentVideoDriver();
  if ((driver == "offscreen" || driver == "dummy") && !SDL_getenv("SDL_VIDEODRIVER")) {
    SDL_Quit();
    return false;
  }
  endWithDisplay();
  SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
  // A window without a card gets its pixels as they are. Wayland takes them from a renderer alone.
  SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, driver == "wayland" ? "1" : "0");
  if (!openWindow()) return false;
  renderer_.reset(SDL_CreateRenderer(window_.get(), -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC));
  if (renderer_ && !hasCard(renderer_.get())) {
    renderer_.reset();
    if (!openWindow()) return false;
  }
  if (renderer_) card_ = std::make_unique<Card>(*renderer_, engine_.pictures);
  setIcon();
  SDL_ShowWindow(window_.get());
  return true;
}

bool Screen::isSeen() const {
  return !(SDL_GetWindowFlags(window_.get()) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN));
}

void Screen::bringBack() {
  if (isSeen()) return;
  SDL_RestoreWindow(window_.get());
  SDL_RaiseWindow(window_.get());
}

void Screen::present() {
  const float by = scale();
  const Point from = origin(by);
  engine_.fonts.setDensity(std::clamp(std::ceil(2 * by) / 2, 1.f, 3.f));  // few steps: all is painted anew
  DrawList around;
  const DrawList& list = engine_.gui.draw([&] { around = border(); });
  followTyping(by, from);
  if (engine_.pictures.isExpecting()) engine_.gui.root().changed();
  // While something in sight is still being painted, the display keeps what it shows: no window comes with holes.
  const bool isReady = engine_.pictures.isReady({&around, &list});
  engine_.gui.showed(isReady);
  // A flash too many waits as well. But it counts as seen, or a host who goes on flashing would leave his visitor no
  // tap, not even on the way home.
  if (!isReady || isFlashTooMany(list)) return engine_.gui.root().changed();
  if (!renderer_) return drawAlone(around, list, by, from);
  SDL_SetRenderDrawColor(renderer_.get(), 0, 0, 0, 255);
  SDL_RenderClear(renderer_.get());
  card_->draw(around);
  card_->draw(list, by, from);
  SDL_RenderPresent(renderer_.get());
}

void Screen::scrolled() { scrolls_ = engine_.clock.seconds() + 1; }

// The game itself does not flash: its own realm needs no look at each frame.
bool Screen::isFlashTooMany(const DrawList& list) {
  if (engine_.device.sdkTruth("OwnRealm", false)) return false;
  const double now = engine_.clock.seconds();
  return !flashes_.allow(list, engine_.pictures, now, now < scrolls_);
}

// As large as fits beside the taskbar, with room for a title bar, on the display where the mouse is.
bool Screen::openWindow() {
  SDL_Point mouse{};
  SDL_GetGlobalMouseState(&mouse.x, &mouse.y);
  SDL_Rect desktop{0, 0, 640, 960};
  SDL_GetDisplayUsableBounds(std::max(0, SDL_GetPointDisplayIndex(&mouse)), &desktop);
  const float fits = 0.9f * std::min(float(desktop.w) / design.w, float(desktop.h) / design.h);
  const int w = int(design.w * fits), h = int(design.h * fits);
  window_.reset(SDL_CreateWindow("Sixfold", desktop.x + (desktop.w - w) / 2, desktop.y + (desktop.h - h) / 2, w, h,
                                 SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_HIDDEN));
  return window_ != nullptr;
}

// What the taskbar shows.
void Screen::setIcon() {
  constexpr float SIDE = 64;
  const Region icon = engine_.pictures.region("appLogo", {Wanted::Use::Icon, SIDE, SIDE});
  Bitmap page = engine_.pictures.page(icon.page);
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(&page.at(icon.x, icon.y), icon.w, icon.h, 32, page.w * 4,
                                                            SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(window_.get(), surface);
  SDL_FreeSurface(surface);
}

// A phone shows its keyboard while there is an edit to type into. The words that an input method offers appear beside
// what they are for.
void Screen::followTyping(float scale, Point origin) {
  auto* edit = dynamic_cast<Edit*>(engine_.gui.focus());
  if (edit && !edit->isShown()) edit = nullptr;
  if (edit && edit != typedInto_.get()) SDL_StartTextInput();
  if (!edit && SDL_IsTextInputActive()) SDL_StopTextInput();
  typedInto_ = edit;
  if (!edit) return;
  const Point corner = edit->toScreen({});
  const SDL_Rect place = deviceRect({corner.x, corner.y, edit->w(), edit->h()}, scale, origin);
  if (SDL_RectEquals(&place, &typedAt_)) return;
  typedAt_ = place;
  SDL_SetTextInputRect(&place);
}

Size Screen::output() const {
  int w = 0, h = 0;
  SDL_GetWindowSizeInPixels(window_.get(), &w, &h);
  return {float(w), float(h)};
}

float Screen::scale() const {
  const Size size = output();
  const float x = size.w / design.w, y = size.h / design.h;
  return fit == Device::Fit::ShowAll ? std::min(x, y) : std::max(x, y);
}

Point Screen::origin(float scale) const {
  const Size size = output();
  return {std::round((size.w - design.w * scale) / 2), std::round((size.h - design.h * scale) / 2)};
}

Point Screen::toDesign(int x, int y) const {
  int w = 1, h = 1;
  SDL_GetWindowSize(window_.get(), &w, &h);
  const Size size = output();
  const float by = scale();
  const Point from = origin(by);
  return {(float(x) * size.w / float(w) - from.x) / by, (float(y) * size.h / float(h) - from.y) / by};
}

// Where there is no card, what has changed is drawn, and only that goes to the display.
void Screen::drawAlone(const DrawList& border, const DrawList& list, float scale, Point origin) {
  SDL_Surface* surface = SDL_GetWindowSurface(window_.get());
  if (!surface) return;
  std::vector<SDL_Rect> changed;
  for (const Area& area : canvas_.draw({{border}, {list, scale, origin}}, engine_.pictures, surface->w, surface->h))
    changed.push_back({area.left, area.top, area.right - area.left, area.bottom - area.top});
  if (std::exchange(uncovered_, false)) changed = {{0, 0, surface->w, surface->h}};
  for (const SDL_Rect& area : changed)
    SDL_ConvertPixels(area.w, area.h, SDL_PIXELFORMAT_RGBA32,
                      &canvas_.bitmap().pixels[size_t(area.y) * surface->w + area.x], surface->w * 4,
                      surface->format->format,
                      static_cast<Uint8*>(surface->pixels) + size_t(area.y) * surface->pitch +
                          size_t(area.x) * surface->format->BytesPerPixel,
                      surface->pitch);
  if (!changed.empty()) SDL_UpdateWindowSurfaceRects(window_.get(), changed.data(), int(changed.size()));
}

// The picture around the design space.
DrawList Screen::border() {
  const Size size = output();
  DrawList list;
  list.clear({0, 0, size.w, size.h});
  if (background.empty()) return list;
  const Sprite all{{0, 0, size.w, size.h},
                   engine_.pictures.region(background, {Wanted::Use::Plain, 640, 960}),
                   Colour{110, 110, 110, 255}};
  list.add({&all, 1});
  return list;
}

}  // namespace engine
