#pragma once

#include <cstdint>

void showHomePage(int64_t roleId);  // once the server has sent it
