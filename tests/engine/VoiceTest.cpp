/*
 * Packs sound into voice packets and back, and feeds the unpacking with noise.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "engine/device/Voice.h"

using namespace engine;

TEST(Voice, IsHeardAsItWasSpokenAndItsSizeTellsItsLength) {
  std::vector<int16_t> hum(VOICE_RATE);
  for (size_t i = 0; i < hum.size(); ++i) hum[i] = int16_t(8000 * std::sin(double(i) * 0.1));
  const std::string voice = packVoice(hum);
  EXPECT_DOUBLE_EQ(voiceSeconds(voice.size()), 1);
  const auto heard = unpackVoice(voice);
  ASSERT_EQ(heard.size(), hum.size());
  // Only the second half is searched for the peak, which may be off by an eighth.
  EXPECT_NEAR(*std::max_element(heard.begin() + VOICE_RATE / 2, heard.end()), 8000, 1000);
}

TEST(Voice, FromAnybodyDoesNoHarm) {
  // 200 whole packets and 7 bytes over, which must add no samples.
  std::string noise(VOICE_PACKET * 200 + 7, 0);
  uint32_t seed = 1;
  for (char& byte : noise) byte = char((seed = seed * 1664525 + 1013904223) >> 24);
  EXPECT_EQ(unpackVoice(noise).size(), size_t(200 * VOICE_RATE) / VOICE_PACKETS_A_SECOND);
}
