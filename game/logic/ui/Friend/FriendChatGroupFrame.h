/*
 * Opens the talk window for the group with this id.
 */
#pragma once

void showFriendGroipChatFrame(int groupId);
