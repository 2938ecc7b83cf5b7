/*
 * Writes the message to the error output first, so it is told even if no box appears.
 */
#include "engine/device/Dialog.h"

#include <SDL.h>

#include <cstdio>

#include "engine/core/Text.h"

namespace engine {

void tellOutside(const std::string& text) {
  std::fprintf(stderr, "%s\n", forTerminal(text).c_str());
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, "Sixfold", text.c_str(), nullptr);
}

}  // namespace engine
