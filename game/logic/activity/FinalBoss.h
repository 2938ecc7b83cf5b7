#pragma once

#include "game/logic/activity/Activity.h"

// The battle of many heroes against one great boss.
struct FinalBoss : Activity<FinalBoss>, ActivityTips {};
