#pragma once

#include <cstdint>

class BaseWnd;

void showFairyRemakeFrame(int64_t fairyId, BaseWnd* opener = nullptr);  // gives the companion another nature
