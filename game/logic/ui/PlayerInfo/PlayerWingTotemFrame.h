/*
 * Opens the window with the totems of the given wings.
 */
#pragma once

#include "rules/Wings.h"

void showPlayerWingTotemFrame(const WingRecord& wings);
