#pragma once

// The queues of the nation war and its siege. Numbers: 27101 to 27149, and 27151 to 27199 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/NationWar.h"
