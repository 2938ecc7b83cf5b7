/*
 * Keeps a table of named functions that compute sounds, and packs samples into WAV files in
 * memory. RegisterSounds fills the table; standInSound runs the function it finds there and passes
 * the samples through wavFile.
 */
#include "engine/device/Sounds.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstdint>
#include <map>

#include "engine/core/Find.h"

namespace engine {
namespace {

// Made at the first call, so that objects in other files can register before this file's own
// statics exist.
auto& sounds() {
  static std::map<std::string, Samples (*)(), std::less<>> all;
  return all;
}

// The head of a WAV file of 16 bits.
struct WavHead {
  char riff[4] = {'R', 'I', 'F', 'F'};
  uint32_t whole;
  char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
  uint32_t formatSize = 16;
  uint16_t format = 1, channels;
  uint32_t rate, bytesASecond;
  uint16_t bytesASample, bits = 16;
  char data[4] = {'d', 'a', 't', 'a'};
  uint32_t size;
};
// The head is copied out byte for byte, so it may have no gaps.
static_assert(sizeof(WavHead) == 44 && std::endian::native == std::endian::little);

}  // namespace

RegisterSounds::RegisterSounds(std::initializer_list<StandInSound> more) {
  // The first to register a name keeps it.
  for (const StandInSound& sound : more) sounds().emplace(sound.name, sound.play);
}

std::string wavFile(const Samples& samples, int channels, int rate) {
  const uint32_t size = uint32_t(samples.size() * sizeof(int16_t)), together = uint32_t(channels) * sizeof(int16_t);
  // The first 8 of the head's 44 bytes don't count: two mono samples give size 4 and whole 40.
  const WavHead head{.whole = size + 36,
                     .channels = uint16_t(channels),
                     .rate = uint32_t(rate),
                     .bytesASecond = uint32_t(rate) * together,
                     .bytesASample = uint16_t(together),
                     .size = size};
  std::string file(reinterpret_cast<const char*>(&head), sizeof head);
  file.reserve(file.size() + size);
  for (const float sample : samples) {
    // What is too loud is cut off: 1.5 becomes 32767.
    const auto number = int16_t(std::lround(std::clamp(sample, -1.f, 1.f) * 32767));
    file.append(reinterpret_cast<const char*>(&number), sizeof number);
  }
  return file;
}

std::string standInSound(const std::string& name) {
  const auto* play = valueAt(sounds(), name);
  return play ? wavFile((*play)(), 1, SAMPLES_A_SECOND) : "";
}

}  // namespace engine
