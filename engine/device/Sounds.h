#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// A recording, from -1 to 1. Of two channels the samples take turns.
using Samples = std::vector<float>;
inline constexpr int SAMPLES_A_SECOND = 32000;

// Registers sounds and music that stand in until a file takes their place:
//   const RegisterSounds COINS{{{"effect_jiaoyi", coins}, {"town", town}}};
struct StandInSound {
  std::string_view name;
  Samples (*play)();
};
class RegisterSounds {
 public:
  RegisterSounds(std::initializer_list<StandInSound> sounds);
};

std::string wavFile(const Samples& samples, int channels, int rate);
std::string standInSound(const std::string& name);  // as a file would hold it; empty: nobody knows the name

}  // namespace engine
