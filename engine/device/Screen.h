#pragma once

#include <SDL.h>

#include <memory>
#include <string>

#include "engine/device/Card.h"
#include "engine/device/Device.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Flashes.h"
#include "engine/gui/Control.h"

namespace engine {

// The window on the display, and what the engine draws in it.
class Screen {
 public:
  explicit Screen(Engine& engine) : engine_(engine) {}
  bool open();  // false when there is no display
  bool isOpen() const { return window_ != nullptr; }
  bool isSeen() const;
  void bringBack();  // a minimized window, with what it asks
  void present();
  void uncover() { uncovered_ = true; }  // the display has lost what it showed
  void touched() { typedInto_ = {}; }    // a phone's keyboard that was put away comes again at a touch of the edit
  void scrolled();                       // the player has moved something, which may glide on for a moment
  Point toDesign(int x, int y) const;    // from a place in the window

  Size design{640, 960};
  Device::Fit fit = Device::Fit::ShowAll;
  std::string background;  // around the design space

 private:
  struct EndSdl {
    void operator()(SDL_Window* window) const { SDL_DestroyWindow(window); }
    void operator()(SDL_Renderer* renderer) const { SDL_DestroyRenderer(renderer); }
  };
  template <class T>
  using Sdl = std::unique_ptr<T, EndSdl>;

  bool openWindow();
  void setIcon();
  void followTyping(float scale, Point origin);
  Size output() const;
  float scale() const;
  Point origin(float scale) const;
  DrawList border();
  bool isFlashTooMany(const DrawList& list);
  void drawAlone(const DrawList& border, const DrawList& list, float scale, Point origin);

  Engine& engine_;
  Sdl<SDL_Window> window_;
  Sdl<SDL_Renderer> renderer_;  // none where there is no graphics card
  std::unique_ptr<Card> card_;
  Canvas canvas_;  // what is drawn without a card
  Flashes flashes_;
  double scrolls_ = 0;  // until then
  bool uncovered_ = true;
  Ref<Control> typedInto_;
  SDL_Rect typedAt_{};
};

}  // namespace engine
