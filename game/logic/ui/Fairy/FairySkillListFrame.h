#pragma once

#include <cstdint>

class BaseWnd;

// Which skill goes into a slot of the companion, 1 to 10.
void showFairySkillListFrame(int64_t fairyId, int slot, BaseWnd* opener = nullptr);
