#pragma once

void listFriendChatGroup(int groupId);  // whose members that window shows next
