#pragma once

#include <string>

#include "engine/core/Handler.h"

// Celebrates the hero's new level, and then calls back with "end".
void showHeroLevelUpFrame(int level, engine::Handler<const std::string&> notice);
