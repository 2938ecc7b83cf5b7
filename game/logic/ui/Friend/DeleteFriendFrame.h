#pragma once

#include <cstdint>

enum DeleteType : int { DELETE_FRIEND = 1, DELETE_TALK };
void showDeleteFriendFrame(DeleteType type, int64_t player);  // its one button does it at once
