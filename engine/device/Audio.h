#pragma once

#include <SDL.h>
#include <SDL_mixer.h>

#include <future>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Files;

// What is heard: sounds, music and voices. And the microphone.
class Audio {
 public:
  explicit Audio(Files& files) : files_(files) {}
  ~Audio();
  void allow() { allowed_ = true; }  // a client without a display stays silent
  // Music that was still being made begins, voices are heard over all else, and nothing sounds while nobody looks.
  void update(bool isSeen);

  void playSound(const std::string& name);
  void stopSounds();
  void playMusic(const std::string& name);  // from where it was when other music took its place
  void stopMusic();
  const std::string& music() const { return musicName_; }
  const std::string& lateMusic() const { return lateMusic_; }  // should play, but its file was not there
  bool hasMusicCome();                                         // now it is
  void setQuiet(bool quiet);

  bool canRecord();
  void startRecording();
  bool isRecording() const { return microphone_ != 0; }
  std::string stopRecording();  // the recorded voice
  void playVoice(const std::string& voice);

 private:
  struct EndMix {
    void operator()(Mix_Chunk* sound) const { Mix_FreeChunk(sound); }
    void operator()(Mix_Music* music) const { Mix_FreeMusic(music); }
  };
  template <class T>
  using Mix = std::unique_ptr<T, EndMix>;

  bool open();
  void setLoudness() const;
  void rest() const;
  std::optional<std::string> fileOf(const std::string& name, std::string (*readAnew)(std::string_view));
  void startMusic(const std::string& bytes, Mix_MusicType type);
  void endMusic();

  Files& files_;
  bool allowed_ = false, tried_ = false, open_ = false, quiet_ = false, resting_ = false;
  bool talking_ = false;  // a voice plays, or the microphone listens
  std::map<std::string, Mix<Mix_Chunk>> sounds_;
  Mix<Mix_Music> music_;
  std::string musicName_, musicBytes_, lateMusic_;
  std::map<std::string, double> heard_;                              // how far, in seconds
  std::map<std::string, std::shared_future<std::string>> standIns_;  // music that takes a moment to make
  const std::shared_future<std::string>* awaited_ = nullptr;         // what plays as soon as it is made
  SDL_AudioDeviceID microphone_ = 0;                                 // while it records
  std::vector<Uint8> voiceSamples_;                                  // they are read while they play
  Mix<Mix_Chunk> voice_;
};

}  // namespace engine
