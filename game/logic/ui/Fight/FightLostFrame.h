#pragma once

#include <string>

#include "engine/core/Handler.h"

// Hears which window the player leaves for when the defeat on the screen sends him to get stronger. Forgotten when he
// leaves otherwise.
void addReCallHandler(engine::Handler<const std::string&> recall);
