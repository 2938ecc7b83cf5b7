#pragma once

#include <string>

#include "engine/Engine.h"
#include "engine/device/Device.h"

using SystemSound = const char*;  // a sound goes by its name: "effect_btnClick"

struct GameSound {
  static void playEffect(SystemSound sound) { engine::Engine::current().device.playSound(sound); }
  static void playMusic(const std::string& music) { engine::Engine::current().device.playMusic(music); }
  static void stopMusic() { engine::Engine::current().device.stopMusic(); }
};
