#pragma once

#include "launch/framework/net/NetMessage.h"

// Voice messages: 7051 and on from the client, 7151 and on from the server.

struct C2G_CHANNEL_VOICE {
  int32_t channel = 0;
  std::string name;  // of the speaker; in CHAT of the one who hears it
  std::string recordBuffer;
  int32_t recordSize = 0, recordTime = 0;  // in bytes and seconds
  int32_t groupId = 0;
  FIELDS(channel, name, recordBuffer, recordSize, recordTime, groupId)
};
REGISTER_MESSAGE(C2G_CHANNEL_VOICE, 7051);

// The clips of other channels than the world's come by themselves.
struct C2G_CHANNEL_GET_VOICE {
  int32_t channel = 0;
  int64_t voiceID = 0;
  FIELDS(channel, voiceID)
};
REGISTER_MESSAGE(C2G_CHANNEL_GET_VOICE, 7052);

// A clip comes ahead of the line that tells of it.
struct G2C_CHANNEL_VOICE {
  std::string recordBuffer;
  FIELDS(recordBuffer)
};
REGISTER_MESSAGE(G2C_CHANNEL_VOICE, 7151);

// A clip that the player has asked for, and wants to hear.
struct G2C_CHANNEL_GET_VOICE {
  std::string recordBuffer;
  FIELDS(recordBuffer)
};
REGISTER_MESSAGE(G2C_CHANNEL_GET_VOICE, 7152);
