#pragma once

#include <string>

#include "engine/Engine.h"
#include "engine/device/Device.h"
#include "launch/framework/EventManager.h"

using SystemSound = const char*;  // a sound goes by its name: "effect_btnClick"

struct VoiceRecord {
  std::string recordBuffer;  // empty when nothing was recorded
  int recordTime = 0;        // in seconds
};
inline constexpr Event<NoArgs> SYSTEM_RECORD_START{"SYSTEM_RECORD_START"};
inline constexpr Event<VoiceRecord> SYSTEM_RECORD_STOP{"SYSTEM_RECORD_STOP"};  // also at the longest time

struct GameSound {
  static void playEffect(SystemSound sound) { engine::Engine::current().device.playSound(sound); }
  static void resetEffect() { engine::Engine::current().device.stopSounds(); }  // none sounds on
  static void playMusic(const std::string& music);
  static const std::string& getCurMusicName() { return engine::Engine::current().device.music(); }
  static void stopMusic() { engine::Engine::current().device.stopMusic(); }
  static bool isOn();  // the player wants to hear music and sounds
  static void turnOn(bool on);

  // Voice messages. Whoever records goes through the kit's HoldToTalk.
  static bool isRecordSupport() { return engine::Engine::current().device.canRecord(); }
  static void startRecord();
  static void stopRecord();
  static int64_t prepareRecord(const std::string& recordBuffer);  // keeps the clip, and numbers it as the server will
  static void playRecord(int64_t voice);                          // at once; asks the server for what is not there
  static bool getAutoVoicStatus();  // whether those of teammates play by themselves; never while sounds are off
  static void setAutoVoicStatus(bool on);
  static void addAutoPlayList(int64_t voice);
  static void startPlayAutoList();  // one after the other, behind what plays already
};
