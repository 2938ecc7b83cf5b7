#pragma once

#include <cstdint>
#include <string>

#include "game/logic/sound/GameSound.h"
#include "game/net/Chat.h"

bool isHeardIn(int64_t channel);  // whether anybody listens to the hero there: his team's channel while he has a team

// Sends what was spoken to the channel chosen when it began. The player is told when that channel is gone.
void sendChannelVoice(int64_t channel, const VoiceRecord& record);

// What stands for a voice message in a row of chat: an icon, and the length behind as many blanks. Both are links that
// play it.
std::string voiceRow(const ChatLine& line, bool isOwn, const std::string& colour);
