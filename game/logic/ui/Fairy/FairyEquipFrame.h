#pragma once

#include "rules/ItemConfig.h"

class BaseWnd;

// What a companion spirit may wear in one slot.
void showFairyEquipFrame(opItemType type, int fairyEntryId, BaseWnd* opener = nullptr);
