#pragma once

#include <SDL.h>

#include <memory>
#include <vector>

#include "engine/draw/Pictures.h"

namespace engine {

// Draws with a graphics card, which has a copy of every page of pictures.
class Card {
 public:
  Card(SDL_Renderer& renderer, Pictures& pictures) : renderer_(renderer), pictures_(pictures) {}
  void draw(const DrawList& list, float scale = 1, Point origin = {});

 private:
  struct EndTexture {
    void operator()(SDL_Texture* texture) const { SDL_DestroyTexture(texture); }
  };
  void takePages();

  SDL_Renderer& renderer_;
  Pictures& pictures_;
  std::vector<std::unique_ptr<SDL_Texture, EndTexture>> pages_;
  unsigned pagesOf_ = 0;  // the pictures' generation
};

// Where something of the design lies on the display.
SDL_Rect deviceRect(const Rect& r, float scale, Point origin);

}  // namespace engine
