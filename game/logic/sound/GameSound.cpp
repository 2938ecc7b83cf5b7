/*
 * Switches sound and music, and records, keeps and plays voice clips. The GameSound functions for
 * voices forward to the account's Voices, where keep() stores clips by id and play() looks them
 * up. A clip that is not held is asked from the server, whose answer is kept and played at once.
 * Two timers double as state: limit is live during a recording, playing while a clip sounds.
 */
#include "game/logic/sound/GameSound.h"

#include <deque>
#include <map>

#include "game/logic/role/Account.h"
#include "game/logic/role/Config.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Voice.h"
#include "launch/framework/Timer.h"
#include "rules/Voice.h"

namespace {

constexpr size_t MOST_CLIPS = 50;

struct Voices : OfAccount<Voices> {
  void destory() override {
    // Unlike stop(), this throws the clip away and fires no SYSTEM_RECORD_STOP.
    if (limit.isLive()) device().stopRecording();
    OfAccount::destory();
  }

  void start() {
    // A recording still under way is finished first, with its own event, so that each start has
    // its stop.
    stop();
    device().startRecording();
    limit.start(LONGEST_VOICE * 1000, &Voices::stop, this);
    FireEvent(SYSTEM_RECORD_START);
  }
  void stop() {
    // The player may let go after the time limit has already ended the recording; limit is stopped
    // by then, and nothing happens twice.
    if (!limit.isLive()) return;
    limit.stop();
    std::string clip = device().stopRecording();
    // Cut before the time is worked out, so that recordTime fits the bytes handed on.
    clip.resize(std::min(clip.size(), LONGEST_CLIP));
    const int time = voiceTime(clip);
    FireEvent(SYSTEM_RECORD_STOP, {.recordBuffer = std::move(clip), .recordTime = time});
  }

  // The id comes from the clip itself, so the same clip arriving again is neither stored twice nor
  // made younger. The id is returned even when nothing is stored.
  int64_t keep(const std::string& clip) {
    const int64_t id = voiceIdOf(clip);
    if (!isVoice(clip) || !clips.emplace(id, clip).second) return id;
    order.push_back(id);
    // The 51st clip pushes out the oldest. order and clips must hold the same ids, or the wrong
    // one would go.
    if (order.size() > MOST_CLIPS) {
      clips.erase(order.front());
      order.pop_front();
    }
    return id;
  }

  bool play(int64_t voice) {
    const std::string* clip = valueAt(clips, voice);
    if (!clip) return false;
    device().playRecording(*clip);
    playing.start(int(voiceSeconds(clip->size()) * 1000), &Voices::playNext, this);
    return true;
  }
  void playNext() {
    // Stopped first, because the loop takes a live timer for a clip that sounds. A waiting clip
    // that is no longer held leaves the timer idle, so the loop moves on to the next one.
    playing.stop();
    while (!waiting.empty() && !playing.isLive()) {
      play(waiting.front());
      waiting.pop_front();
    }
  }

  static Device& device() { return Engine::current().device; }

  TimerOwner limit, playing;  // a recording, and a clip
  std::map<int64_t, std::string> clips;
  std::deque<int64_t> order, waiting;  // the clips' age, and those that will play by themselves
};

Voices& voices() { return Voices::getInstance(); }

void onVoice(const G2C_CHANNEL_VOICE& message) { voices().keep(message.recordBuffer); }
ON_SERVER_MESSAGE(G2C_CHANNEL_VOICE, onVoice);

void onVoiceAsked(const G2C_CHANNEL_GET_VOICE& message) { voices().play(voices().keep(message.recordBuffer)); }
ON_SERVER_MESSAGE(G2C_CHANNEL_GET_VOICE, onVoiceAsked);

}  // namespace

bool GameSound::isOn() { return Config::getInstance().getRoleSetting("sound", "on", "1") == "1"; }
void GameSound::turnOn(bool on) {
  Config::getInstance().setRoleSetting("sound", "on", on ? "1" : "0");
  Engine::current().device.setQuiet(!on);
}
void GameSound::playMusic(const std::string& music) {
  Engine::current().device.setQuiet(!isOn());  // the player may want sound with one hero and not with another
  Engine::current().device.playMusic(music);
}

void GameSound::startRecord() { voices().start(); }
void GameSound::stopRecord() { voices().stop(); }
int64_t GameSound::prepareRecord(const std::string& recordBuffer) { return voices().keep(recordBuffer); }

void GameSound::playRecord(int64_t voice) {
  if (!voices().play(voice)) Send<C2G_CHANNEL_GET_VOICE>({.channel = WORLD, .voiceID = voice});
}

bool GameSound::getAutoVoicStatus() {
  return isOn() && Config::getInstance().getRoleSetting("sound", "autoVoice", "1") == "1";
}
void GameSound::setAutoVoicStatus(bool on) {
  Config::getInstance().setRoleSetting("sound", "autoVoice", on ? "1" : "0");
}
void GameSound::addAutoPlayList(int64_t voice) {
  // When the list is full, the newcomer is dropped, not the oldest.
  if (voices().waiting.size() < MOST_CLIPS) voices().waiting.push_back(voice);
}
void GameSound::startPlayAutoList() {
  if (!voices().playing.isLive()) voices().playNext();
}
