#pragma once

void showFriendChatGroupListFrame(int groupId);  // its members
