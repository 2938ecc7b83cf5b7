#pragma once

#include <cstdint>

#include "game/logic/sound/GameSound.h"

bool isHeardIn(int64_t channel);  // whether anybody listens to the hero there: his team's channel while he has a team

// To the channel that the player chose when he began to speak; he is told when it is gone.
void sendChannelVoice(int64_t channel, const VoiceRecord& record);
