#pragma once

#include <string>

// The gifts for coming back, a page for each kind. Without a name, or while that page is not offered, it opens on the
// first.
void showWelfareGetFrame(const std::string& page = {});
