#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Handler.h"
#include "engine/core/Value.h"
#include "engine/draw/Geometry.h"

namespace engine {

class Engine;
class Files;

enum class Platform { Windows, Android, IPhone, IPad, WindowsPhone8 };

// What the phone or the PC does for the client. Only this room knows the operating system. A test reads what was asked
// for in `calls` and sets the answers.
class Device {
 public:
  Device(Engine& engine, Files& files);
  ~Device();

  Platform platform = Platform::Windows;
  bool wifi = true;

  // The display, in the design space.
  enum class Fit { ShowAll, NoBorder };
  void setDesign(Size size, Fit fit);
  void setBackground(const std::string& picture);  // around the design space
  Handler<> onCloseRequest, onResume;
  Handler<> onBack;                // the phone's key; Escape on a PC
  Handler<float> onKeyboardShown;  // its top edge in design units
  Handler<> onKeyboardHidden;

  // One argument of a direct call, never through a shell. False for what is no link that this device can follow.
  bool openBrowser(const std::string& address);

  // An embedded web page over a rectangle of the display. The desktop has none: false.
  bool showWebView(const std::string& address, bool zoom);
  void setWebViewRect(Rect onScreen);  // in design units
  void hideWebView();

  // Voice messages, as engine/device/Voice.h packs them. One plays at a time.
  bool canRecord();
  void startRecording();
  std::string stopRecording();  // the recorded voice
  void playRecording(const std::string& voice);
  std::string speech;  // what a test says into the microphone

  void playSound(const std::string& name);
  void stopSounds();  // all but the music and voices
  void playMusic(const std::string& name);
  void stopMusic();
  const std::string& music() const;  // what plays; empty: nothing
  void playLateMusic();              // whose file was not there when it was asked for
  void setQuiet(bool quiet);         // no music, no sounds; voices still speak

  // The platform SDK.
  std::string sdkText(const std::string& key, const std::string& fallback) const;
  bool sdkTruth(const std::string& key, bool fallback) const;
  void setSdk(const std::string& key, Value value);
  bool canSdkLogin() const;
  void sdkLogin(const Value& info);
  void sdkCall(const std::string& function, const std::string& arguments);
  void sdkAnalyse(const std::string& text);
  Handler<int, const Value&> onSdkLogin;
  Handler<const std::string&, const Value&> onSdkEvent;

  // The crash reporter.
  struct CrashReport {
    bool enabled = false;
    std::string address, userMessage;
  } crashReport;
  void sendReport(const std::string& text);  // the desktop logs it

  struct Call {
    std::string what, with;
  };
  std::vector<Call> calls;  // what was asked of the device, newest last; the oldest are dropped beyond a hundred

  // Driven by Engine::run.
  bool open();          // the display; false when there is none
  bool isSeen() const;  // false while its window is minimized
  void pollInput();
  void present();
  void wait(double seconds);  // or until there is input

 private:
  void note(std::string what, std::string with);
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
