/*
 * Turns samples into Opus packets laid end to end with nothing between them, and back, so only the
 * fixed packet size tells where one begins.
 */
#include "engine/device/Voice.h"

#include <opus.h>

#include <algorithm>
#include <memory>

namespace engine {
namespace {

constexpr size_t SAMPLES = VOICE_RATE / VOICE_PACKETS_A_SECOND;  // of a packet

struct EndOpus {
  void operator()(OpusEncoder* encoder) const { opus_encoder_destroy(encoder); }
  void operator()(OpusDecoder* decoder) const { opus_decoder_destroy(decoder); }
};

}  // namespace

std::string packVoice(std::span<const int16_t> samples) {
  const std::unique_ptr<OpusEncoder, EndOpus> encoder(
      opus_encoder_create(VOICE_RATE, 1, OPUS_APPLICATION_VOIP, nullptr));
  if (!encoder) return {};
  // 40 bytes, 50 times a second, are 16000 bits a second; with the variable rate off, packets keep
  // to that size.
  opus_encoder_ctl(encoder.get(), OPUS_SET_BITRATE(VOICE_PACKET * VOICE_PACKETS_A_SECOND * 8));
  opus_encoder_ctl(encoder.get(), OPUS_SET_VBR(0));
  std::string voice;
  unsigned char packet[VOICE_PACKET];
  // A rest of fewer than 320 samples is dropped: 800 make two packets.
  for (; samples.size() >= SAMPLES; samples = samples.subspan(SAMPLES)) {
    // A packet of another size would shift all behind it, so the whole voice is given up.
    if (opus_encode(encoder.get(), samples.data(), SAMPLES, packet, VOICE_PACKET) != int(VOICE_PACKET)) return {};
    voice.append(reinterpret_cast<const char*>(packet), VOICE_PACKET);
  }
  return voice;
}

std::vector<int16_t> unpackVoice(std::string_view voice) {
  const std::unique_ptr<OpusDecoder, EndOpus> decoder(opus_decoder_create(VOICE_RATE, 1, nullptr));
  // Begins as silence, which is what remains without a decoder. An incomplete last packet is
  // ignored: 100 bytes give 640 samples.
  std::vector<int16_t> samples(voice.size() / VOICE_PACKET * SAMPLES);
  if (!decoder) return samples;
  const auto* packet = reinterpret_cast<const unsigned char*>(voice.data());
  for (size_t at = 0; at < samples.size(); at += SAMPLES, packet += VOICE_PACKET)
    if (opus_decode(decoder.get(), packet, VOICE_PACKET, &samples[at], SAMPLES, 0) < 0)
      std::fill_n(&samples[at], SAMPLES, int16_t(0));
  return samples;
}

}  // namespace engine
