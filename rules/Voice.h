#pragma once

#include <cmath>
#include <cstdint>
#include <string_view>

#include "engine/device/Voice.h"

// Voice messages, as client and realm know them.

inline constexpr int LONGEST_VOICE = 20;  // seconds; it still fits into one message
inline constexpr size_t LONGEST_CLIP = LONGEST_VOICE * engine::VOICE_PACKETS_A_SECOND * engine::VOICE_PACKET;  // bytes

inline int voiceTime(std::string_view clip) { return int(std::ceil(engine::voiceSeconds(clip.size()))); }

inline bool isVoice(std::string_view clip) {
  return !clip.empty() && clip.size() % engine::VOICE_PACKET == 0 && voiceTime(clip) <= LONGEST_VOICE;
}

// A clip's number comes from its bytes, so that whoever holds the clip knows it. 52 bits: it also passes as a number in
// JSON.
inline int64_t voiceIdOf(std::string_view clip) {
  uint64_t id = 0xCBF29CE484222325;
  for (const char byte : clip) id = (id ^ uint8_t(byte)) * 0x100000001B3;
  return int64_t(id >> 12);
}
