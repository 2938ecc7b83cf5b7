/*
 * Counts up the damage of an attack beside a flame whose size follows the total. The first hit of
 * an attack opens the window, and later ones wait in numberList, from which one timer adds a hit
 * at a time. A second timer watches for the end and starts a third, which begins the way out.
 * onHide() stops them all and forgets the total, so the next hit begins a new count.
 */
#include <algorithm>
#include <array>
#include <numeric>
#include <optional>

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

constexpr float WIDTH = 300, HEIGHT = 130, SIGN = 32, EDGE = 58;                // beside the voice button
constexpr float LEFT = 340, TOP = 76, IN_A_MOVIE = 80, UNDER_THE_NOTICE = 132;  // below the buttons
constexpr int CHECK_MS = 500, DRAIN_MS = 100, LEAVE_MS = 500;
constexpr float PULSE = 1.5f, FADED = 25.5f;

// The flame grows with the number of digits of the whole damage.
struct Flame {
  const char* animation;
  float width, height;
};
const Flame& flameOf(int sum) {
  static constexpr std::array<Flame, 5> FLAMES{{{"SH_bai", 140, 120},
                                                {"SH_qian", 170, 130},
                                                {"SH_wan", 200, 130},
                                                {"SH_shiWan", 240, 130},
                                                {"SH_baiWan", 270, 130}}};
  // Fewer than three digits count as three and more than seven as seven: 45 takes the first flame,
  // 12345 the third.
  return FLAMES[std::clamp<size_t>(std::to_string(sum).size(), 3, 7) - 3];
}

// Counts up the damage of one attack at the upper right, hit by hit.
struct FightDoubleHitFrame final : BaseWnd {
  void init() override { RegisterEvent(COMBAT_DOUBLE_HIT, &FightDoubleHitFrame::showDoubleHit, this); }

  void showDoubleHit(const DoubleHit& hit) {
    // The total serves as the mark of the attack: a hit with the same total joins the count. After
    // onHide() there is no total, so even an equal one starts afresh.
    if (sum == hit.sum) return numberList.push_back(hit.point);
    numberList.clear();  // what still waited belongs to the attack before
    curNumber = hit.point;
    // Set before showWnd(), since onShow() chooses the flame by it.
    sum = hit.sum;
    showWnd();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, WIDTH, HEIGHT, LEFT, TOP);
    mRootFrame->setPassesTouches(true);
    CreateElem({
        area("fireFrame", {}),
        rowOf(ANIM_BOX, "fire", {}).in("fireFrame"),
        picture("titleFrame", "zhongshanghai", {300, 10, 76, 30}),
        area("numberFrame", {0, 40, 300, 50}),
        area("number", {}).in("numberFrame"),
    });
    digits = &elem("number").addDraw(Draw::Kind::Digits, "num5_");
    whileShown(NOTICE_FRAME_SHOW, &FightDoubleHitFrame::arrange);
    whileShown(NOTICE_FRAME_HIDE, &FightDoubleHitFrame::arrange);
  }
  // The action works on titleFrame, so it must not outlive the loaded elements.
  void onUnLoad() override { slide.reset(); }

  void onShow() override {
    BaseWnd::onShow();
    arrange();
    // Comes after arrange(), whose position it replaces during a movie.
    if (MovieSystem::getInstance().isPlayingMovie()) mRootFrame->setPos(LEFT, IN_A_MOVIE);
    for (const char* name : {"fireFrame", "numberFrame"}) {
      elem(name).setVisible(false);
      elem(name).setAlpha(255);
    }
    // A pulse that was stopped halfway by onHide() would leave them enlarged.
    for (const char* name : {"titleFrame", "numberFrame"}) elem(name).setScale(1);
    const Flame& flame = flameOf(sum.value_or(0));
    for (const char* name : {"fireFrame", "fire"}) elem(name).setSize(flame.width, flame.height);
    elem("fireFrame").setPos(WIDTH - flame.width, -20);
    elem<AnimBox>("fire").play(flame.animation);
    updateNumberPos();
    // The title slides in alone; showCallBack() reveals flame and number once it has arrived.
    move(WIDTH, 190, 100, {&FightDoubleHitFrame::showCallBack, this});
    check.start(CHECK_MS, &FightDoubleHitFrame::timeTick, this);
    drain.start(DRAIN_MS, &FightDoubleHitFrame::bulletUpdate, this);
  }
  void onHide() override {
    for (TimerOwner* timer : {&check, &drain, &leave}) timer->stop();
    for (const char* name : {"fireFrame", "titleFrame", "numberFrame"})
      for (const int animation : {FADE, ZOOM}) elem(name).stop(animation);
    elem<AnimBox>("fire").stop();
    slide.reset();
    sum.reset();
    curNumber = 0;
    numberList.clear();
    BaseWnd::onHide();
  }

  void arrange() {
    const bool isTaken =
        ChannelMrg::getInstance().IsPublicNoticeOn() || WngMrg::getInstance().isVisible("SkyTowerTimerFrame");
    constexpr float BESIDE_THE_VOICE = 24;
    isTaken ? mRootFrame->setPos(LEFT - BESIDE_THE_VOICE, UNDER_THE_NOTICE) : mRootFrame->setPos(LEFT, TOP);
  }
  void showCallBack() {
    for (const char* name : {"fireFrame", "numberFrame"}) elem(name).setVisible(true);
  }
  void move(float from, float to, int milliseconds, Handler<> end) {
    // Replaces the action before, so the title has one movement at a time.
    slide = make<MoveAction>(elem("titleFrame"), milliseconds, Way{{from, 10}, {to, 10}}, std::move(end));
    slide->run();
  }

  // --- the count
  void updateNumberPos() {
    digits->digits = std::to_string(curNumber);
    digits->changed();
    const float width = SIGN * float(digits->digits.size());
    for (const char* name : {"numberFrame", "number"}) elem(name).setSize(width, 50);
    // The right end stays at 242 while the number grows to the left: five digits are 160 wide and
    // start at 82.
    elem("numberFrame").setPos(WIDTH - width - EDGE, 40);
  }
  void update() {
    updateNumberPos();
    for (const char* name : {"titleFrame", "numberFrame"}) {
      elem(name).setScale(PULSE, {1, 0.5f});  // it grows away from the edge of the screen
      // The pulse takes as long as one DRAIN_MS, so it is over about when the next hit is added.
      elem(name).run(scaleTo(1, 0.1f), ZOOM);
    }
  }
  void bulletUpdate() {
    if (numberList.empty()) return;
    // The latest hit is taken first, which doesn't change the total: 300 with 200 and 500 waiting
    // becomes 800, then 1000.
    curNumber += numberList.back();
    numberList.pop_back();
    update();
  }

  // --- the end: once the count is complete, or at once when nobody's ultimate holds the battle
  void timeTick() {
    // While a skill holds the battle, the window waits until the count has reached the total.
    if (FightSystem::getInstance().isPauseSkill() && sum.value_or(0) > curNumber) return;
    check.stop();
    if (!FightSystem::getInstance().isPauseSkill() && !numberList.empty()) {
      // Adds all that waits in one step, with the present number as the start: 300 with 200 and
      // 500 gives 1000. The drain timer runs on until the window hides, so a later hit is still
      // counted.
      curNumber = std::accumulate(numberList.begin(), numberList.end(), curNumber);
      numberList.clear();
      update();
    }
    leave.start(LEAVE_MS, &FightDoubleHitFrame::hideAction, this);
  }
  void hideAction() {
    // The timer would fire again during the way out and start it anew.
    leave.stop();
    for (const char* name : {"fireFrame", "numberFrame"}) elem(name).run(fadeTo(FADED, 0.3f), FADE);
    // A short pull to the left, then out to the right: 100 + 200 ms, as long as the fade of 0.3
    // seconds. The window hides at the end of the second move.
    move(190, 180, 100, {[this] { move(180, WIDTH, 200, {&FightDoubleHitFrame::hideWnd, this}); }, this});
  }

  static constexpr int FADE = 1, ZOOM = 2;
  std::optional<int> sum;  // of the attack that is counted
  int curNumber = 0;
  std::vector<int> numberList;  // hits that wait
  Ref<Draw> digits;
  Own<MoveAction> slide;
  TimerOwner check, drain, leave;
};

REGISTER_WND(FightDoubleHitFrame, {.init = true});

}  // namespace
