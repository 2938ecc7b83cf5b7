#pragma once

#include <cstdint>

#include "rules/ItemConfig.h"

class BaseWnd;

// What a companion spirit may wear in one slot.
void showFairyEquipFrame(opItemType type, int64_t fairyId, BaseWnd* opener = nullptr);
