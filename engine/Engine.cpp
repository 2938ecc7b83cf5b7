/*
 * Builds the platform for one client and drives its loop. The constructor makes the rooms first,
 * and the public references point into them. While run() lasts, each pass polls input, lets turn()
 * deliver network results, run what is due and move the gui, then draws if needed and rests.
 * pass() goes through the same turns on a stopped clock, and picture() renders into memory instead
 * of through the device.
 */
#include "engine/Engine.h"

#include <algorithm>

#include "engine/device/Device.h"
#include "engine/draw/Painters.h"
#include "engine/draw/Renderer.h"
#include "engine/files/Files.h"
#include "engine/gui/Gui.h"
#include "engine/net/Downloads.h"
#include "engine/net/Network.h"
#include "engine/stage/Stage.h"
#include "engine/text/Fonts.h"

namespace engine {
namespace {

constexpr double FRAME = 1.0 / 60, LONGEST_REST = 0.25;
constexpr double UNSEEN_FRAME = 0.1;  // what moves goes on behind a minimized window, in larger steps

}  // namespace

// In the order in which they stand on one another.
struct Engine::Rooms {
  Files files;
  Network network;
  Downloads downloads;
  Pictures pictures;
  Fonts fonts;
  Gui gui;
  Stage stage;
  Device device;
  Rooms(Engine& engine, const Setup& setup)
      : files(setup.bundle, setup.writable),
        network(engine),
        downloads(files, network),
        pictures(files),
        fonts(pictures),
        gui(engine),
        stage(gui.root()),
        device(engine, files) {}
};

// Rooms reads `given` before `setup` takes it over; this holds because rooms_ is declared ahead of
// setup in the class.
Engine::Engine(Setup given)
    : rooms_(std::make_unique<Rooms>(*this, given)),
      setup(std::move(given)),
      files(rooms_->files),
      network(rooms_->network),
      downloads(rooms_->downloads),
      pictures(rooms_->pictures),
      fonts(rooms_->fonts),
      gui(rooms_->gui),
      stage(rooms_->stage),
      device(rooms_->device) {}

Engine::~Engine() {
  call("end", [this] { release(client.get()); });
  (void)client.release();
}

void Engine::turn() {
  // A lastTurn_ of 0 means no turn yet, so the first one moves nothing.
  const double now = clock.seconds(), elapsed = lastTurn_ > 0 ? now - lastTurn_ : 0;
  lastTurn_ = now;
  call("network", [this] { network.deliver(); });
  tick();
  call("gui", [&] { gui.update(float(std::clamp(elapsed, 0.0, LONGEST_REST))); });
}

void Engine::pass(double seconds) {
  if (lastTurn_ == 0) turn();
  // The small limit keeps a rounding remainder from adding a turn: 0.05 seconds make three.
  for (double left = seconds; left > 1e-9; left -= FRAME) {
    clock.advance(std::min(left, FRAME));
    turn();
  }
}

void Engine::run() {
  const Painters painters(pictures);
  double drawn = 0;
  while (!leaving_) {
    call("input", [this] { device.pollInput(); });
    turn();
    const bool seen = device.isSeen();
    if (seen && gui.isChanged() && lastTurn_ - drawn >= FRAME * 0.9) {
      device.present();
      drawn = lastTurn_;
    }
    if (hurrying > 0) continue;
    const bool soon = gui.isMoving() || (seen && gui.isChanged()) || network.isBusy();
    const double frame = seen ? FRAME : UNSEEN_FRAME;
    const double rest = soon ? frame : std::clamp(untilNext(), frame, LONGEST_REST);
    // Work already done counts as rest: after a turn of 10 ms a frame of 16.7 leaves about 6.7.
    device.wait(std::max(0.0, lastTurn_ + rest - clock.seconds()));
  }
}

Bitmap Engine::picture() {
  const Control& root = gui.root();
  Bitmap bitmap{int(root.w()), int(root.h()), std::vector<uint32_t>(size_t(root.w() * root.h()), 0xFF000000)};
  const DrawList& list = gui.draw();
  while (!pictures.isReady({&list})) {
  }  // ready at once, but for painters beside the loop
  render(list, pictures, bitmap);
  return bitmap;
}

}  // namespace engine
