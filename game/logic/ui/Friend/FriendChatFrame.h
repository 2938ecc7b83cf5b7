#pragma once

struct PersonRecord;

void showFriendChatFrame(const PersonRecord& partner);  // what the hero and he have written to each other
