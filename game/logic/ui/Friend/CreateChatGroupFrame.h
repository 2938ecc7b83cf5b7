#pragma once

void showCreateChatGroupFrame(int groupId);  // friends are chosen and invited into it
