#pragma once

#include "game/logic/ui/kit/Actions.h"

// A panel that a button pulls in from the right edge of the screen, and sends back.
class Drawer {
 public:
  void create(Control& panel) {
    panel_ = &panel;
    const Point out{SCREEN, panel.y()}, in{0, panel.y()};
    open_ = make<MoveAction>(panel, SLIDE_MS, Way{out, in});
    close_ = make<MoveAction>(panel, SLIDE_MS, Way{in, out});
    pack();
  }
  void destroy() {
    open_.reset();
    close_.reset();
  }
  void toggle() {
    open_->stop();
    close_->stop();
    (isOpen_ ? close_ : open_)->run();
    isOpen_ = !isOpen_;
  }
  bool isOpen() const { return isOpen_; }
  bool isMoving() const { return open_->isRunning() || close_->isRunning(); }
  void pack() {  // at once, when its window hides
    open_->stop();
    close_->stop();
    panel_->setPos(SCREEN, panel_->y());
    isOpen_ = false;
  }

 private:
  static constexpr float SCREEN = 640;
  static constexpr int SLIDE_MS = 200;
  Ref<Control> panel_;
  Own<MoveAction> open_, close_;
  bool isOpen_ = false;
};
