#include "launch/LateFiles.h"

#include "engine/device/Device.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Gui.h"
#include "launch/ui/LaunchScreens.h"

namespace {

constexpr int LOOK_MS = 1000, LOOKS_BEFORE_RETRY = 60;

}  // namespace

void LateFiles::watch(std::shared_ptr<Downloads::Downloader> downloader) {
  downloader_ = std::move(downloader);
  timer_.start(LOOK_MS, &LateFiles::look, this);
}

void LateFiles::look() {
  if (++looks_ % LOOKS_BEFORE_RETRY == 0) downloader_->retry();
  const int finished = downloader_->finished();
  // All pictures are made again, so one waits until no more come.
  if (becomes(seen_, finished) || finished == shown_) return;
  shown_ = finished;
  Engine& engine = Engine::current();
  engine.pictures.renew();  // the areas stay: not all of them come from lists
  ui_launch_init();
  engine.pictures.loadAllAreas("pictures/");
  engine.gui.root().changed();
  engine.device.playLateMusic();
}
