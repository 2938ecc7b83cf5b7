#pragma once

#include <string>

// Turns the touches of the whole interface off, or on again, on behalf of one owner. They are on when nobody locks
// them.
void SetGlobalInputStatus(bool enable, const std::string& ownerName);
bool isInputLocked();
