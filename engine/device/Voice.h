#pragma once

// Voice messages as players send them to each other: 16 kHz, one channel, in Opus packets of one size and length. So
// their size tells how long they are.

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

inline constexpr int VOICE_RATE = 16000;
inline constexpr size_t VOICE_PACKET = 40, VOICE_PACKETS_A_SECOND = 50;

constexpr double voiceSeconds(size_t bytes) { return double(bytes) / double(VOICE_PACKET * VOICE_PACKETS_A_SECOND); }

std::string packVoice(std::span<const int16_t> samples);
std::vector<int16_t> unpackVoice(std::string_view voice);  // it may come from anybody; what is no voice is silence

}  // namespace engine
