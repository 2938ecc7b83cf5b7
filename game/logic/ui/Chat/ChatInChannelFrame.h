#pragma once

void showChatInChannelFrame();  // where the player has read last
void showChatInChannelFrame(int channel);
