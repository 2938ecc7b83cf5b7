/*
 * Draws the sky tower in layers and animates it: clouds drifting behind, a zoom for going in and
 * out, and a slide for climbing. The constructor creates the parts and begin sets the clouds
 * going. onEnterTower, onOutTower and climb then build actions that move the parts and call the
 * caller's handler near or at their end. The actions are kept in fields, so that
 * checkAndFinishEnter can hurry an entry along and stop can drop them and put the parts back at
 * rest.
 */
#include "game/logic/ui/SkyTower/TowerScene.h"

#include <algorithm>
#include <cmath>

#include "game/logic/activity/SkyTower.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/ExcitePrize.h"
#include "game/logic/ui/kit/FullBalckFrame.h"

namespace {

// After a STOREY the tower looks the same again, after a CYCLE what passes before it.
constexpr float STOREY = 700, CYCLE = 1100;
constexpr int MOST = 4;  // floors that a climb shows
constexpr int FRONT_LATER = 200;
constexpr float DIM = 25, BRIGHT = 255;
// A flash begins at 750 of the 1100 that the front moves for each floor, and lasts for about 300
// of them at average speed.
constexpr float FLASH_FROM = 750, FLASH = 300;  // of the way of each floor
constexpr int WAIT = 500, ZOOM = 1000, BLACK = 500, FADE = 200;
constexpr float NEAR = 3;

// Moves a control along a curve that slows down towards its end.
class SlowingAction : public ControlAction {
 public:
  SlowingAction(Control& control, int milliseconds, std::function<float(float)> height, Handler<> done)
      : ControlAction(control, milliseconds, std::move(done)), height_(std::move(height)) {}

 private:
  Own<Animation> animation(float seconds) override {
    return moveAlong([height = height_](float part) { return Point{0, height(std::sqrt(part))}; }, seconds);
  }
  std::function<float(float)> height_;
};

}  // namespace

TowerScene::TowerScene(std::string name) : Control(std::move(name)) {
  setClipsChildren(true);
  // The four storeys stand at -1750, -1050, -350 and 350, so the tower still fills the view when
  // its frame slides down by up to one STOREY. The bridge and its cloud have a second copy one
  // CYCLE lower, which climb uses as its starting picture.
  CreateElem(
      {
          picture("bg", "tianKongZhiTa05", {0, 0, 640, 895}).untouched(),
          picture("cloud_back1", "tianKongZhiTa02", {-790, 200, 790, 209}).untouched(),
          picture("cloud_back2", "tianKongZhiTa02", {-1843, 350, 1343, 355}).untouched(),
          area("towerFrame", {0, 0, 640, 895}),
          area("towerFrame_wnd", {0, 0, 640, 895}).in("towerFrame"),
          picture("storey", "tianKongZhiTa03", {112, -1750, 416, STOREY})
              .in("towerFrame_wnd")
              .repeated(MOST, 1, {0, STOREY})
              .untouched(),
          area("towerPlayerWindow", {0, 120, 640, 200}).in("towerFrame_wnd"),
          area("towerPlayerWnd", {0, 0, 640, 200}).in("towerPlayerWindow"),
          panel("player_bg", "tips", {170, 74, 300, 84}).in("towerPlayerWnd").untouched(),
          control<UIPetIconBox>("player_head", {188, 83, 66, 66}).in("towerPlayerWnd").untouched(),
          label("player_name", "ht_20_cc_stroke", {266, 78, 196, 36}).fits().in("towerPlayerWnd").untouched(),
          richText("player_text", {266, 114, 196, 34}).in("towerPlayerWnd").untouched(),
          picture("player_first", "diYiMing", {266, 115, 30, 30}).in("towerPlayerWnd").untouched(),
          area("player_click", {170, 40, 300, 150}).in("towerPlayerWnd").on(MOUSE_UP, &TowerScene::onClickPlayerWnd),
          area("front_wnd", {0, 0, 640, 520}).untouched(),
          area("frontWnd", {0, 0, 640, 1309}).in("front_wnd").untouched(),
          picture("bridge", "tianKongZhiTa01", {0, 670, 640, 225}).in("frontWnd").repeated(2, 1, {0, CYCLE}),
          picture("bridge_cloud", "tianKongZhiTa02", {-80, 670, 790, 209}).in("frontWnd").repeated(2, 1, {0, CYCLE}),
          picture("next_cloud", "tianKongZhiTa02", {-50, 1100, 790, 209}).in("frontWnd"),
          area("front_zoom_Window", {0, 0, 640, 209}).in("frontWnd").untouched(),
          area("frontZoomWnd", {0, 0, 640, 209}).in("front_zoom_Window").untouched(),
          picture("zoom_cloud", "tianKongZhiTa02", {-50, 0, 790, 209}).in("frontZoomWnd"),
          picture("front_sunshine", "tianKongZhiTa04", {0, 0, 640, 749}).untouched(),
      },
      *this, elems_, this);
  for (const char* cloud : {"bridge_cloud1", "bridge_cloud2"}) elems_.get(cloud).draws().front()->mirrored = true;
  elems_.get("front_sunshine").setAlpha(DIM);

  auto& text = elems_.get<RichDisplayer>("player_text");
  text.setCentred(true, true);
  AddRdContent(text, Localize_cns("SKYTOWER_FIRST_PASS_FLOOR"), {.defalut_font = "ht_18_cc_stroke"});
  Control& badge = elems_.get("player_first");
  // Puts the badge directly left of the centred text, whose width is known only once the content
  // is in. For a text 120 wide: 266 + (196 - 120) / 2 - 30 = 274.
  badge.setPos(text.x() + (text.w() - text.textSize().w) / 2 - badge.w(), badge.y());
}

void TowerScene::begin() {
  // Both clouds start and end outside the width of 640, so the jump back to the start is not seen.
  // The second starts a further 500 to the left of its own width and so appears later.
  drift(backCloudMoveAction1_, "cloud_back1", 8000, {{-790, 200}, {640, 200}});
  drift(backCloudMoveAction2_, "cloud_back2", 9000, {{-1843, 350}, {640, 350}});
}
// A cloud drifts by over and over again, as long as the scene is there.
void TowerScene::drift(Own<MoveAction>& action, const char* cloud, int milliseconds, Way way) {
  // The handler refers to the caller's variable and runs whatever action it holds, so that
  // variable must be a field that lives as long as the action.
  action = make<MoveAction>(elems_.get(cloud), milliseconds, way, Handler<>([&action] { action->run(); }, this));
  action->run();
}

void TowerScene::updatePlayerWnd() {
  const ExciteState* first = GetActivity<SkyTower>().GetFirstFloorEnterPlayer();
  // Whether there is a player to show is decided on the outer window, while the fades work on the
  // inner one. Neither undoes the other.
  elems_.get("towerPlayerWindow").setVisible(first);
  if (first) showFirst(elems_.get("player_name"), elems_.get<UIPetIconBox>("player_head"), first);
}
void TowerScene::onClickPlayerWnd() {
  if (const ExciteState* first = GetActivity<SkyTower>().GetFirstFloorEnterPlayer())
    UI_OpenPlayerInfoFrameByInfo(first->id);
}
void TowerScene::showPlayerWnd(bool on) {
  Control& panel = elems_.get("towerPlayerWnd");
  // Touches are switched at once, not after the fade, so a panel that is fading out can no longer
  // be clicked.
  panel.setPassesTouches(!on);
  panel.setAlpha(on ? 0 : BRIGHT);
  playerWndAction_ = make<AlphaAction>(panel, FADE, on ? BRIGHT : 0);
  playerWndAction_->run();
}

void TowerScene::zoom(float scale, Handler<> end) {
  // Tower and front cloud zoom for the same time, but only the tower's action carries the end
  // handler, so it is called once.
  towerZoom_ = make<ZoomAction>(elems_.get("towerFrame"), ZOOM, scale, std::move(end));
  frontZoom_ = make<ZoomAction>(elems_.get("frontZoomWnd"), ZOOM, scale);
  frontZoom_->run();
  towerZoom_->run();
}

// After a short wait the player panel fades out and the view zooms in; then the black frame takes
// over with the caller's handler. enters_ stays true up to the end of the zoom and marks the time
// in which checkAndFinishEnter may cut things short.
void TowerScene::onEnterTower(Handler<> inside) {
  enters_ = true;
  wait_ = make<TimerAction>(*this, WAIT,
                            Handler<>(
                                [this, inside] {
                                  showPlayerWnd(false);
                                  zoom(NEAR, {[this, inside] {
                                                enters_ = false;
                                                showFullBalckFrame(BLACK, inside);
                                              },
                                              this});
                                },
                                this));
  wait_->run();
}

void TowerScene::checkAndFinishEnter() {
  if (!enters_) return;
  // The wait has to be finished first, since its handler creates the two zooms that the next lines
  // use. The tower's zoom comes after the front's because its end hands over to the black frame.
  if (wait_->isRunning()) wait_->finish();
  frontZoom_->finish();
  towerZoom_->finish();
  fastFinishAlphaChange();
}

void TowerScene::onOutTower(Handler<> outside) {
  // The way out starts from the picture at which the way in ended: enlarged, with the player panel
  // invisible.
  for (const char* part : {"towerFrame", "frontZoomWnd"}) elems_.get(part).setScale(NEAR);
  elems_.get("towerPlayerWnd").setAlpha(0);
  zoom(1, {[this, outside] {
             showPlayerWnd(true);
             outside();
           },
           this});
}

void TowerScene::climb(int floors, Handler<> up) {
  // A longer climb still shows at most MOST floors: ten floors pass as four, though climbTime is
  // given all ten.
  const float shown = float(std::clamp(floors, 1, MOST));
  const int tower = climbTime(floors), front = tower + FRONT_LATER;
  // Turns the flash from a distance into a duration. If two floors take 2200 in front, 2200 * 300
  // / (2 * 1100) = 300, of which 100 go to brightening and 200 to dimming.
  const int flash = int(float(front) * FLASH / (shown * CYCLE));
  Control& sunshine = elems_.get("front_sunshine");
  sunshineHideAction_ = make<AlphaAction>(sunshine, flash * 2 / 3, DIM);
  sunshineShowAction_ =
      make<AlphaAction>(sunshine, flash / 3, BRIGHT, Handler<>([this] { sunshineHideAction_->run(); }, this));
  way_ = 0;
  // A fade still running would bring the panel back during the climb, so it goes before the alpha
  // is set to 0.
  playerWndAction_.reset();
  elems_.get("towerPlayerWnd").setAlpha(0);
  // The offset falls back to 0 after each 700, which is not seen because the storeys look alike. A
  // whole number of storeys ends at 0, where the frame also rests.
  towerMoveAction_ = make<SlowingAction>(
      elems_.get("towerFrame_wnd"), tower, [shown](float part) { return std::fmod(STOREY * shown * part, STOREY); },
      Handler<>(
          [this] {
            elems_.get("towerFrame_wnd").setPos(0, 0);
            showPlayerWnd(true);
          },
          this));
  // The front moves from -1100 up to 0 for each floor: with two floors and three quarters of the
  // way done, 1650 leaves 550 after the wrap, so the offset is -550. At the very end the remainder
  // is 0 and would throw the front back to -1100, hence the separate 0.
  const auto pass = [this, shown](float part) {
    const float way = std::fmod(CYCLE * shown * part, CYCLE);
    shine(way);
    return part < 1 ? way - CYCLE : 0;
  };
  // The front runs FRONT_LATER longer than the tower, so the caller hears of the end from the
  // action that finishes last.
  frontMoveAction_ = make<SlowingAction>(elems_.get("frontWnd"), front, pass, std::move(up));
  towerMoveAction_->run();
  frontMoveAction_->run();
}

// The sun shines once on every floor that goes by.
void TowerScene::shine(float way) {
  // A smaller value than last time means that the next floor has begun, so a flash still running
  // is cut off and the light dimmed.
  if (way < way_) {
    sunshineShowAction_->stop();
    sunshineHideAction_->stop();
    elems_.get("front_sunshine").setAlpha(DIM);
  }
  // Only the step that crosses the mark starts the flash: from 740 to 760 it does, from 760 to 790
  // it does not.
  if (way_ < FLASH_FROM && way >= FLASH_FROM) sunshineShowAction_->run();
  way_ = way;
}

// The actions go before the parts are put back, or a running one could move them again. Clearing
// enters_ also matters because checkAndFinishEnter would otherwise use actions that are gone. The
// drifting clouds carry on.
void TowerScene::stop() {
  for (Own<ControlAction>* action : {&wait_, &towerZoom_, &frontZoom_, &towerMoveAction_, &frontMoveAction_})
    action->reset();
  for (Own<AlphaAction>* action : {&sunshineShowAction_, &sunshineHideAction_, &playerWndAction_}) action->reset();
  enters_ = false;
  for (const char* part : {"towerFrame", "frontZoomWnd"}) elems_.get(part).setScale(1);
  for (const char* part : {"towerFrame_wnd", "frontWnd"}) elems_.get(part).setPos(0, 0);
  elems_.get("front_sunshine").setAlpha(DIM);
  elems_.get("towerPlayerWnd").setAlpha(BRIGHT);
  elems_.get("towerPlayerWnd").setPassesTouches(false);
}

void TowerScene::destory() {
  // The actions work on controls of this scene, so they are dropped, clouds included, before the
  // base class takes the scene down.
  stop();
  backCloudMoveAction1_.reset();
  backCloudMoveAction2_.reset();
  Control::destory();
}
