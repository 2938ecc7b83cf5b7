#pragma once

struct RelicPlace;
void showRelicFriendHelpFrame(const RelicPlace& place);  // whom to call against whoever has taken it
