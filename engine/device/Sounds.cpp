#include "engine/device/Sounds.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstdint>
#include <map>

#include "engine/core/Find.h"

namespace engine {
namespace {

auto& sounds() {
  static std::map<std::string, Samples (*)(), std::less<>> all;
  return all;
}

// The head of a WAV file: one channel of 16 bits.
struct WavHead {
  explicit WavHead(uint32_t bytes) : whole(bytes + 36), size(bytes) {}
  char riff[4] = {'R', 'I', 'F', 'F'};
  uint32_t whole;
  char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
  uint32_t formatSize = 16;
  uint16_t format = 1, channels = 1;
  uint32_t rate = SAMPLES_A_SECOND, bytesASecond = SAMPLES_A_SECOND * 2;
  uint16_t bytesASample = 2, bits = 16;
  char data[4] = {'d', 'a', 't', 'a'};
  uint32_t size;
};
static_assert(sizeof(WavHead) == 44 && std::endian::native == std::endian::little);

}  // namespace

RegisterSounds::RegisterSounds(std::initializer_list<StandInSound> more) {
  for (const StandInSound& sound : more) sounds().emplace(sound.name, sound.play);
}

std::string standInSound(const std::string& name) {
  const auto* play = valueAt(sounds(), name);
  if (!play) return {};
  std::vector<int16_t> samples;
  for (const float sample : (*play)()) samples.push_back(int16_t(std::lround(std::clamp(sample, -1.f, 1.f) * 32767)));
  const WavHead head(uint32_t(samples.size() * sizeof(int16_t)));
  std::string file(reinterpret_cast<const char*>(&head), sizeof head);
  return file.append(reinterpret_cast<const char*>(samples.data()), head.size);
}

}  // namespace engine
