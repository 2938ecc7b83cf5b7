#pragma once

#include <string>

// All activities that run, each on a tab of its own; a key chooses the one that is shown first.
void showAllActivityFrame(const std::string& activity = {});
