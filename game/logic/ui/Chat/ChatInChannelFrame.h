#pragma once

void showChatInChannelFrame();
