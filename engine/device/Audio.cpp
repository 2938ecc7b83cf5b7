#include "engine/device/Audio.h"

#include <algorithm>
#include <chrono>
#include <utility>

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/device/Sounds.h"
#include "engine/device/Voice.h"
#include "engine/device/Vorbis.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr int SOUND_RATE = 44100, MUSIC_LOUDNESS = MIX_MAX_VOLUME / 2, FADE_MS = 100;
constexpr size_t MOST_KEPT = 64 << 20;  // bytes of unpacked sounds: some minutes
constexpr int VOICE = 0;                // the channel that no sound takes

// A voice in the form that the device plays, which may not be the one that was asked for.
std::vector<Uint8> asPlayed(const std::vector<int16_t>& samples) {
  int rate = 0, channels = 0;
  Uint16 format = 0;
  Mix_QuerySpec(&rate, &format, &channels);
  // Mix_QuickLoad_RAW() converts nothing, so the mono samples must have the rate, format and
  // channels of the device beforehand.
  SDL_AudioStream* stream = SDL_NewAudioStream(AUDIO_S16SYS, 1, VOICE_RATE, format, Uint8(channels), rate);
  if (!stream) return {};
  SDL_AudioStreamPut(stream, samples.data(), int(samples.size() * sizeof(int16_t)));
  // Without the flush the stream could hold back the last samples.
  SDL_AudioStreamFlush(stream);
  std::vector<Uint8> played(size_t(SDL_AudioStreamAvailable(stream)));
  SDL_AudioStreamGet(stream, played.data(), int(played.size()));
  SDL_FreeAudioStream(stream);
  return played;
}

}  // namespace

Audio::~Audio() {
  if (microphone_) SDL_CloseAudioDevice(microphone_);
  // Chunks and music are freed while the mixer is still open, and the voice before its samples.
  voice_.reset();
  sounds_.clear();
  music_.reset();
  if (open_) Mix_CloseAudio();
}

bool Audio::open() {
  // There is one attempt, and a call before allow() uses it up, so allow() must come first.
  if (!tried_ && allowed_)
    open_ = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudio(SOUND_RATE, AUDIO_S16SYS, 2, 1024) == 0;
  // Mix_PlayChannel(-1) passes over reserved channels, which keeps sounds off the voice.
  if (open_ && !tried_) Mix_ReserveChannels(VOICE + 1);
  tried_ = true;
  return open_;
}

// The mixer knows many formats, and believes all that they claim. So it gets nothing but what we have written. Empty:
// the file is damaged.
std::optional<std::string> Audio::fileOf(const std::string& name, std::string (*readAnew)(std::string_view)) {
  const auto bytes = files_.read(name + ".ogg");
  if (!bytes) return std::nullopt;
  std::string written = readAnew(*bytes);
  if (written.empty()) log(LogLevel::Warning, "Audio: " + name + ".ogg is damaged");
  return written;
}

// --- sounds

void Audio::playSound(const std::string& name) {
  // A sound asked for while quiet or resting is dropped, not put off.
  if (quiet_ || resting_ || !open()) return;
  auto found = sounds_.find(name);
  if (found == sounds_.end()) {
    std::string sound = fileOf("sound/" + name, soundFrom).value_or("");
    if (sound.empty()) sound = standInSound(name);
    size_t kept = 0;
    for (const auto& [known, chunk] : sounds_) kept += chunk ? chunk->alen : 0;
    // The sum leaves out the new sound, so the store may pass the limit by one. Clearing also cuts
    // off sounds that still play, as freeing a chunk halts its channel.
    if (kept > MOST_KEPT) sounds_.clear();
    // A sound that fails to load is kept as null, so it is not read again at every call.
    found = sounds_.emplace(name, Mix_LoadWAV_RW(SDL_RWFromConstMem(sound.data(), int(sound.size())), 1)).first;
  }
  if (found->second) Mix_PlayChannel(-1, found->second.get(), 0);
}

void Audio::stopSounds() {
  for (int channel = VOICE + 1; open_ && channel < Mix_AllocateChannels(-1); ++channel) Mix_HaltChannel(channel);
}

void Audio::setQuiet(bool quiet) {
  quiet_ = quiet;
  if (open_) setLoudness();
}

// --- music

void Audio::playMusic(const std::string& name) {
  // This must come before the name changes, because it notes the position under the old name.
  endMusic();
  musicName_ = name;
  if (!open()) return;
  const auto file = fileOf("music/" + name, musicFrom);
  lateMusic_ = file ? "" : name;
  if (file && !file->empty()) {
    musicBytes_ = *file;
    return startMusic(musicBytes_, MUS_OGG);
  }
  auto& standIn = standIns_[name];
  if (!standIn.valid()) standIn = std::async(std::launch::async, standInSound, name).share();
  awaited_ = &standIn;
}

void Audio::update(bool isSeen) {
  // Waiting zero seconds only asks whether it is ready, so the frame is not held up.
  if (awaited_ && awaited_->wait_for(std::chrono::seconds(0)) == std::future_status::ready)
    startMusic(std::exchange(awaited_, nullptr)->get(), MUS_WAV);
  if (!open_) return;
  if (becomes(talking_, isRecording() || Mix_Playing(VOICE))) setLoudness();
  if (!becomes(resting_, !isSeen)) return;
  rest();
  if (resting_) return;
  Mix_Resume(-1);
  Mix_ResumeMusic();
}

void Audio::rest() const {
  if (!resting_) return;
  Mix_Pause(-1);
  Mix_PauseMusic();
}

void Audio::startMusic(const std::string& bytes, Mix_MusicType type) {  // they are read while it plays
  music_.reset(Mix_LoadMUSType_RW(SDL_RWFromConstMem(bytes.data(), int(bytes.size())), type, 1));
  setLoudness();
  // Music not heard before starts at 0, the value that the map creates.
  if (music_ && Mix_FadeInMusicPos(music_.get(), -1, FADE_MS, heard_[musicName_]) != 0)  // the file is shorter now
    Mix_PlayMusic(music_.get(), -1);
  // Music or a voice that begins while nobody looks must be paused right away, since update()
  // pauses only when that state changes.
  rest();
}

void Audio::setLoudness() const {
  const int part = talking_ ? 4 : 1;
  Mix_VolumeMusic(quiet_ ? 0 : MUSIC_LOUDNESS / part);
  Mix_Volume(-1, MIX_MAX_VOLUME / part);
  // The line before set every channel, the voice included, so this must follow. While somebody
  // talks, music goes from 64 to 16 and sounds from 128 to 32; the voice stays at 128.
  Mix_Volume(VOICE, MIX_MAX_VOLUME);
}

void Audio::endMusic() {
  // A mixer that cannot tell the position answers with a negative number, which becomes the start.
  if (music_) heard_[musicName_] = std::max(0., Mix_GetMusicPosition(music_.get()));
  music_.reset();
  awaited_ = nullptr;
}

void Audio::stopMusic() {
  endMusic();
  musicName_.clear();
  lateMusic_.clear();
}

bool Audio::hasMusicCome() {
  // This happens at each call, whether the music has come or not, and cuts off sounds that still
  // play.
  sounds_.clear();  // some of their files may have come, too
  return !lateMusic_.empty() && files_.exists("music/" + lateMusic_ + ".ogg");
}

// --- voices

bool Audio::canRecord() {
  open();
  // The microphone can work even if the mixer failed to open, so this asks for the subsystem and
  // not for open_.
  return SDL_WasInit(SDL_INIT_AUDIO) && SDL_GetNumAudioDevices(true) > 0;
}

void Audio::startRecording() {
  stopRecording();
  // Without a callback SDL queues what it records, and stopRecording() collects it from there.
  const SDL_AudioSpec voice{.freq = VOICE_RATE, .format = AUDIO_S16SYS, .channels = 1, .samples = 1024};
  if (canRecord()) microphone_ = SDL_OpenAudioDevice(nullptr, true, &voice, nullptr, 0);
  if (microphone_) SDL_PauseAudioDevice(microphone_, false);
}

std::string Audio::stopRecording() {
  const SDL_AudioDeviceID microphone = std::exchange(microphone_, 0);
  if (!microphone) return {};
  std::vector<int16_t> samples(SDL_GetQueuedAudioSize(microphone) / sizeof(int16_t));
  // The vector shrinks to what was really handed over. This must precede the closing, which
  // discards the queue.
  samples.resize(SDL_DequeueAudio(microphone, samples.data(), Uint32(samples.size() * sizeof(int16_t))) /
                 sizeof(int16_t));
  SDL_CloseAudioDevice(microphone);
  return packVoice(samples);
}

void Audio::playVoice(const std::string& voice) {
  if (!open()) return;
  // The old chunk points into voiceSamples_, so it must go before they are replaced.
  voice_.reset();
  voiceSamples_ = asPlayed(unpackVoice(voice));
  voice_.reset(Mix_QuickLoad_RAW(voiceSamples_.data(), Uint32(voiceSamples_.size())));
  if (voice_) Mix_PlayChannel(VOICE, voice_.get(), 0);
  rest();
}

}  // namespace engine
