#pragma once

#include <memory>
#include <string>

#include "engine/core/Loop.h"

namespace engine {

class Files;
class Network;
class Downloads;
class Pictures;
class Fonts;
class Gui;
class Stage;
class Device;
struct Bitmap;

// Where one client runs. A test gives folders of its own and gets a client that shares nothing with any other.
struct Setup {
  std::string bundle;    // what ships with the app, read only; ends with a separator
  std::string writable;  // what the client may write; ends with a separator
  bool display = false;  // a real window with sound; otherwise pictures are drawn on request only
};

// The platform that one client stands on. It outlives restarts of the launcher.
class Engine : public Loop {
 public:
  explicit Engine(Setup setup);
  ~Engine();
  static Engine& current() { return static_cast<Engine&>(*Loop::current()); }

  // Runs until exit() is asked for; draws only when something has changed.
  void run();
  void turn();                // one round: what has arrived, what is due, what moves
  void pass(double seconds);  // the same for a stopped clock, frame by frame
  Bitmap picture();           // what the player sees, drawn without display or graphics card
  void exit() { leaving_ = true; }
  bool isLeaving() const { return leaving_; }

 private:
  struct Rooms;
  std::unique_ptr<Rooms> rooms_;
  bool leaving_ = false;
  double lastTurn_ = 0;

 public:
  const Setup setup;
  Own<Object> client;          // what runs on this platform; it goes before the platform does
  std::shared_ptr<void> kept;  // what that wants to find again after it has started anew
  Files& files;
  Network& network;
  Downloads& downloads;
  Pictures& pictures;
  Fonts& fonts;
  Gui& gui;
  Stage& stage;
  Device& device;
};

}  // namespace engine
