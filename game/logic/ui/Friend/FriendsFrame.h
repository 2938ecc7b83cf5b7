#pragma once

#include <string>

void showFriendsFrame(const std::string& tab = "haoyou");  // or zhandui, youjian, mate, teachStu
void showFriendRequests();
