#include <gtest/gtest.h>

#include <cmath>
#include <cstdlib>
#include <cstring>

#include "engine/device/Audio.h"
#include "engine/device/Sounds.h"
#include "engine/device/Voice.h"
#include "engine/files/Files.h"
#include "tests/TestFolder.h"

using namespace engine;

namespace {

const RegisterSounds HUM{{{"hum", [] {
                             Samples hum(SAMPLES_A_SECOND);
                             for (size_t i = 0; i < hum.size(); ++i) hum[i] = 0.5f * std::sin(float(i) * 0.1f);
                             return hum;
                           }}}};

// What the device plays is written to a file.
struct AudioTest : testing::Test {
  AudioTest() {
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", heard.c_str(), 1);
    audio.allow();
  }
  ~AudioTest() override {
    for (const char* name : {"SDL_AUDIODRIVER", "SDL_DISKAUDIOFILE"}) unsetenv(name);
  }
  int loudest(bool isSeen = true) {  // of the next moment
    const auto pass = [&] {
      for (int i = 0; i < 20; ++i) {
        audio.update(isSeen);
        SDL_Delay(10);
      }
      return files.readOwn("heard.raw").value_or("");
    };
    const size_t before = pass().size();
    const std::string bytes = pass().substr(before);
    int most = 0;
    for (size_t i = 0; i + 2 <= bytes.size(); i += 2) {
      int16_t sample;
      std::memcpy(&sample, &bytes[i], sizeof sample);
      most = std::max(most, std::abs(int(sample)));
    }
    return most;
  }

  TestFolder folder;
  std::string heard = folder.path + "heard.raw";
  Files files{folder.path, folder.path};
  Audio audio{files};
};

TEST_F(AudioTest, MusicStepsBackForAVoiceAndRestsWhileNobodyLooks) {
  audio.playMusic("hum");
  const int alone = loudest();
  EXPECT_GT(alone, 5000);
  EXPECT_EQ(loudest(false), 0);
  audio.playSound("hum");
  audio.playMusic("hum");
  EXPECT_EQ(loudest(false), 0);
  EXPECT_NEAR(loudest(), alone, 100);
  audio.playVoice(packVoice(std::vector<int16_t>(VOICE_RATE)));  // he says nothing
  EXPECT_NEAR(loudest(), alone / 4, 100);
}

}  // namespace
