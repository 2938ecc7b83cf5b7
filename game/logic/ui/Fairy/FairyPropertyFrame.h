#pragma once

#include <cstdint>

class BaseWnd;

void showFairyPropertyFrame(int64_t fairyId, BaseWnd* opener = nullptr);  // what the companion is worth
