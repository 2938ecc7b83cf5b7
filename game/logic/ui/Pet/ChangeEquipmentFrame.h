#pragma once

#include "rules/ItemConfig.h"

class BaseWnd;

// Chooses what a pet wears in one of its slots, and leads back to the window that asked.
void showChangeEquipmentFrame(int pet, opItemType type, BaseWnd* opener);
