#pragma once

#include "game/net/Friend.h"

enum DeleteType : int { DELETE_FRIEND = 1, DELETE_TALK };
void showDeleteFriendFrame(DeleteType type, const PersonRecord& player);  // its one button does it at once
