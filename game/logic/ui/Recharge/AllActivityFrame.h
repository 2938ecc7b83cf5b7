#pragma once

#include <string>

// The offers around diamonds, a page for each. A key chooses the page; without one the first is shown.
void showAllActivityFrame(const std::string& activity = {});
