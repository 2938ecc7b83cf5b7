#pragma once

void createChatGroup();                      // a new one, and the same when it is there
void showCreateChatGroupFrame(int groupId);  // friends are chosen and invited into it
