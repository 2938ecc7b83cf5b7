#pragma once

// What most tests include: compiled once.

#include <gtest/gtest.h>

#include "realm/precompiled.h"
#include "story/Story.h"
#include "tests/game/RealmPlayer.h"
