/*
 * Moves a stage figure and the controls above it as one: moveTo places them all from a single
 * point, and setVisible shows or hides them together. The speech control joins in once bubble()
 * has made it.
 */
#include "game/logic/scene/MapActor.h"

#include "engine/Engine.h"

namespace {

constexpr float WIDTH = 96;

}  // namespace

MapActor::MapActor(int art, Point at, float height) : height_(height) {
  Stage& stage = Engine::current().stage;
  figure_ = &stage.add(art);
  anchor_ = &stage.view().add<Control>("actor" + std::to_string(Engine::current().uniqueInteger()));
  anchor_->setSize(WIDTH, height_);
  moveTo(at);
}

void MapActor::moveTo(Point at) {
  figure_->at = at;
  // The point is the bottom middle of the anchor: for (500, 400) and height 128 its corner is at
  // (452, 272).
  anchor_->setPos(at.x - WIDTH / 2, at.y - height_);
  if (speech_) speech_->setPos(anchor_->x(), anchor_->y());
}

void MapActor::setVisible(bool on) {
  figure_->visible = on;
  anchor_->setVisible(on);
  if (speech_) speech_->setVisible(on);
}

// Neither other people's names nor what lies along the edges of the screen covers what he says.
ChatBubbleFrame& MapActor::bubble() {
  Control& speeches = Engine::current().stage.speech();
  if (!speech_) {
    speech_ = &speeches.add<Control>(anchor_->name());
    speech_->setSize(anchor_->w(), anchor_->h());
    speech_->setPos(anchor_->x(), anchor_->y());
    // An actor hidden before he first speaks must not show his speech.
    speech_->setVisible(anchor_->isVisible());
  }
  speeches.toFront();
  speech_->toFront();
  return overlay<ChatBubbleFrame>("ChatBubbleFrame", *speech_);
}

void MapActor::destory() {
  overlays_.clear();  // now, while the whole client is still there
  if (figure_) Engine::current().stage.remove(*figure_);
  // Both controls were added to the stage's views and are only referred to here, so they are
  // removed explicitly.
  for (Control* anchor : {anchor_.get(), speech_.get()})
    if (anchor) anchor->remove();
  Object::destory();
}
