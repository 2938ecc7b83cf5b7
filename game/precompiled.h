#pragma once

// What nearly every window and service includes: compiled once.

#include <algorithm>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "launch/framework/Timer.h"
