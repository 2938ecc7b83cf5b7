#pragma once

#include <cstdint>

class BaseWnd;

// How far the skills have come, and the holes that hold some of them.
void showFariyPromoteSkillListFrame(int64_t fairyId, BaseWnd* opener = nullptr);
