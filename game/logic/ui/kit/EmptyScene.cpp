/*
 * Builds the scene once, hidden, and plays it anew for each text. `enter` starts the rings and
 * lets the mascot run in; the end of that run calls `speak`, which opens the bubble. `leave` hides
 * everything, stops the rings and clears the viewer. The mascot and its run exist only from
 * `enter` to `leave`, which is why `stand` does nothing while the scene is hidden.
 */
#include "game/logic/ui/kit/EmptyScene.h"

#include "game/logic/text/XmlConverter.h"
#include "launch/ui/ui_util.h"

namespace {

constexpr int MASCOT = 18010, RUN_MS = 1000, TURN_MS = 10000;
constexpr float SIZE = 1.8f, BUBBLE = 260, TAIL = 50, HEAD = 184;

}  // namespace

// Members are initialised in the order of their declaration, so `mascotFrame_` has to be declared
// before `viewer_`, and `bubble_` before `speech_`, which are added to them.
EmptyScene::EmptyScene(std::string name)
    : Control(std::move(name)),
      mascotFrame_(add<Control>("hero1_frame")),
      viewer_(mascotFrame_.add<ActorViewer>("hero")),
      bubble_(add<Control>("dialogue_bg")),
      speech_(bubble_.add<RichDisplayer>("dialogue")) {
  const struct {
    const char *name, *image;
    Size size;
    float degrees;
  } rings[] = {{"Circle_frame1", "guangQuan_02", {478, 510}, 360}, {"Circle_frame", "guangQuan", {395, 395}, -360}};
  for (const auto& [ring, image, size, degrees] : rings) {
    Control& made = add<Control>(ring);
    made.setSize(size.w, size.h);
    made.centre();
    made.setTouches(TOUCH_NONE);
    CreateWidgetImagePtr(made, image);
    rings_.push_back(make<SpinAction>(made, TURN_MS, degrees));
  }
  mascotFrame_.setSize(400, 414);
  mascotFrame_.toFront();
  viewer_.setSize(400, 400);
  viewer_.setTouches(TOUCH_NONE);
  CreateCrossScaleImagePtr(bubble_, "duiHuaKuang");
  bubble_.toFront();
  speech_.setTouches(TOUCH_NONE);
  speech_.setCentred(true, false);
  speech_.setPos(20, 20);
  setVisible(false);
}

void EmptyScene::enter(const std::string& text) {
  if (isVisible() && text == text_) return;
  // Another text while the scene is shown clears the old mascot first, or two would stand in the
  // viewer.
  leave();
  text_ = text;
  setVisible(true);
  bubble_.setVisible(false);
  mascot_ = &viewer_.add(MASCOT);
  mascot_->scale = SIZE;
  mascot_->direction = 6;  // west, where it runs
  mascot_->play("run");
  const Way way{{640, top}, {(w() - mascotFrame_.w()) / 2, top}};
  runIn_ = make<MoveAction>(mascotFrame_, RUN_MS, way, Handler<>(&EmptyScene::speak, this));
  runIn_->run();
  for (const auto& ring : rings_) ring->run();
}

void EmptyScene::speak() {
  mascot_->play("idle");
  bubble_.setVisible(true);
  // The width is fixed first, since the height of the text follows from where it wraps.
  speech_.setSize(BUBBLE - 40, 0);
  AddRdContent(speech_, text_, {.defalut_font = font, .default_color = "ublack", .in_bubble = true});
  const float height = speech_.textSize().h + 4;
  speech_.setSize(speech_.w(), height);
  bubble_.setSize(BUBBLE, height + 64);
  // The bubble's lower edge stays fixed and it grows upwards: with `top` at 30 it ends at 214, so
  // a bubble 108 high begins at 106.
  bubble_.setPos(w() / 2 + TAIL - BUBBLE, top + HEAD - bubble_.h());
}

void EmptyScene::stand() {
  if (!isVisible()) return;
  runIn_->stop();
  mascot_->play("idle");
}

void EmptyScene::leave() {
  setVisible(false);
  runIn_.reset();
  for (const auto& ring : rings_) ring->stop();
  viewer_.clear();
}

void EmptyScene::onMascot(Handler<> touched) {
  mascotFrame_.on(GuiEvent::MouseUp, {[touched] { touched(); }});
}
