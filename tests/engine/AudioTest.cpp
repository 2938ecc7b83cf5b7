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

Samples humAfter(size_t silence) {
  Samples music(silence + 4 * SAMPLES_A_SECOND);
  for (size_t i = silence; i < music.size(); ++i) music[i] = 0.5f * std::sin(float(i) * 0.1f);
  return music;
}
const RegisterSounds HUMS{
    {{"hum", [] { return humAfter(0); }}, {"lateHum", [] { return humAfter(SAMPLES_A_SECOND); }}}};

// What is played goes to a file.
struct Recorder {
  explicit Recorder(const std::string& file) {
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", file.c_str(), 1);
  }
  ~Recorder() {
    SDL_Quit();
    for (const char* name : {"SDL_AUDIODRIVER", "SDL_DISKAUDIOFILE"}) unsetenv(name);
  }
};

struct AudioTest : testing::Test {
  AudioTest() { audio.allow(); }
  int loudest(bool isSeen = true) {   // of the next moment
    constexpr size_t MOMENT = 20000;  // bytes, a ninth of a second
    const auto recorded = [this] { return files.readOwn("heard.raw").value_or(""); };
    audio.update(isSeen);  // before the moment begins, however long this thread has to wait
    for (const size_t end = recorded().size() + 2 * MOMENT; recorded().size() < end; SDL_Delay(10))
      audio.update(isSeen);
    const std::string all = recorded(), bytes = all.substr(all.size() - MOMENT);
    int most = 0;
    for (size_t i = 0; i + 2 <= bytes.size(); i += 2) {
      int16_t sample;
      std::memcpy(&sample, &bytes[i], sizeof sample);
      most = std::max(most, std::abs(int(sample)));
    }
    return most;
  }

  TestFolder folder;
  Recorder recorder{folder.path + "heard.raw"};
  Files files{folder.path, folder.path};
  Audio audio{files};
};

TEST_F(AudioTest, MusicStepsBackForAVoiceAndRestsWhileNobodyLooks) {
  audio.playMusic("hum");
  for (int i = 0; i < 50 && !loudest(); ++i) continue;  // it takes a moment to make
  const int alone = loudest();                          // not while it begins
  EXPECT_GT(alone, 5000);
  EXPECT_EQ(loudest(false), 0);
  audio.playSound("hum");
  audio.playMusic("hum");
  EXPECT_EQ(loudest(false), 0);
  EXPECT_NEAR(loudest(), alone, 100);
  audio.playVoice(packVoice(std::vector<int16_t>(VOICE_RATE)));  // of somebody who says nothing
  EXPECT_LT(loudest(), alone / 3);
}

// Short battles come one after the other: a map whose music began anew each time would have nothing but a beginning.
TEST_F(AudioTest, MusicGoesOnWhereItWas) {
  audio.playMusic("lateHum");
  for (int i = 0; i < 50 && !loudest(); ++i) continue;
  audio.playMusic("hum");
  loudest();
  audio.stopMusic();
  EXPECT_EQ(loudest(), 0);
  audio.playMusic("lateHum");
  EXPECT_GT(loudest(), 5000);
}

}  // namespace
