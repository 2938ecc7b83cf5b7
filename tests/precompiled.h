#pragma once

// What most tests include: compiled once. A file still includes what it uses.

#include <gtest/gtest.h>

#include "realm/precompiled.h"
#include "story/Story.h"
#include "tests/game/RealmPlayer.h"
