/*
 * Draws the running race and passes the hero's use of items and skills to the server. Race events
 * call refresh, which reads riders, places and slots from the HorseRun activity and sets the heads
 * moving. In between a timer started in onShow calls tick, for the clock, the cover before the
 * start and the automatic riding. Using a thing only sends a request; its count changes with a
 * later refresh. goals, rides and lastUse remember the last round, so that moves, the arrival
 * message and automatic use are not repeated.
 */
#include <algorithm>

#include "game/logic/activity/HorseRun.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int RACERS = opHorseRun::racers, SLOTS = opHorseRun::slots;
// LANE is the height from one lane to the next, TRACK the way a head travels from start to finish.
// The strip is 60 wider than TRACK, which leaves room at the end for the head, 42 wide.
constexpr float LANE = 46, TRACK = 520;

// The race: a lane for each rider, and below them what the hero found and what he brought.
struct HorseRunMainFrame final : HudWnd {
  bool hasSubject() const override { return run().isInside(); }
  static const HorseRun& run() { return GetActivity<HorseRun>(); }

  void onLoad() override {
    buildHud({
        panel("clock", "heiDi", {10, 66, 200, 76}),
        label("clock_title", "ht_18_cc", {0, 4, 200, 28}).in("clock").says("HORSE_RUN_TEXT19").colour("navajowhite"),
        label("time", "ht_28_cc_stroke", {0, 32, 200, 40}).in("clock").text("00:00:00").colour("gold"),
        panel("leaders", "heiDi", {220, 62, 320, 126}),
        label("leaders_title", "ht_18_cc", {0, 1, 320, 24})
            .in("leaders")
            .says("HORSE_RUN_TEXT20")
            .colour("navajowhite"),
        picture("medal", "", {8, 25, 24, 24}).in("leaders").repeated(3, 1, {0, 25}),
        label("leader", "ht_18_lc_stroke", {40, 24, 270, 26}).fits().in("leaders").repeated(3, 1, {0, 25}),
        label("laps", "ht_18_cc", {0, 99, 320, 26}).in("leaders"),
        button("leave_btn", "anNiuFanHui_default", {552, 66, 80, 80}, &HorseRunMainFrame::onClickLeave),
        panel("lanes", "tips", {10, 190, 620, LANE * RACERS + 24}),
        area("own_lane", {6, 0, 608, LANE - 2}).in("lanes").filled({214, 170, 90, 110}),
        panel("lane", "jinDuTiao", {12, 30, TRACK + 60, 14}).in("lanes").repeated(RACERS, 1, {0, LANE}),
        control<UIPetIconBox>("rider", {12, 12, 42, 42}).in("lanes").untouched().repeated(RACERS, 1, {0, LANE}),
        label("place", "ht_18_rc_stroke", {540, 16, 70, 30}).in("lanes").repeated(RACERS, 1, {0, LANE}).colour("gold"),
        panel("bottom", "mianBanDi", {0, 630, 640, 330}),
        panel("item", "kuang_1", {80, 650, 88, 88}).repeated(SLOTS, SLOTS, {98, 0}),
        picture("item_icon", "", {8, 8, 72, 72}).in("item"),
        platedLabel("item_count", "ht_18_rc_stroke", {8, 60, 74, 22}).in("item"),
        panel("skill", "kuang_1", {40, 752, 104, 104}).repeated(SLOTS, SLOTS, {114, 0}),
        picture("skill_icon", "", {10, 10, 84, 84}).in("skill"),
        platedLabel("skill_count", "ht_20_rc_stroke", {10, 75, 88, 22}).in("skill"),
        button("auto", "anNiu7_default", {170, 872, 300, 72}, &HorseRunMainFrame::onClickAuto).says("HORSE_RUN_TEXT22"),
        area("can_not_click_tips", {0, 0, 640, 960}),
    });
    // Dims the screen while nobody may ride. Clock and leave button are lifted above it, so that
    // he can still read the time and get out.
    CreateDrawRectPtr(elem("can_not_click_tips"), {0, 0, 0, 128});
    for (const char* usable : {"clock", "leave_btn"}) elem(usable).toFront();
    for (const char* board : {"lanes", "bottom"}) elem(board).setTouches(TOUCH_ALL);  // else he walks on beneath them
    constexpr const char* MEDALS[] = {"jin", "yin", "tong"};
    for (int i = 0; i < 3; ++i) elem("medal", i).setImage(MEDALS[i]);
    for (int i = 0; i < SLOTS; ++i) {
      elem("item_icon", i).on(MOUSE_UP, {[this, i](const GuiArgs&) { use(false, i); }, this});
      elem("skill_icon", i).on(MOUSE_UP, {[this, i](const GuiArgs&) { use(true, i); }, this});
      elem("item_icon", i).on(LONG_PRESS, {[this, i](const GuiArgs&) { explain(false, i); }, this});
      elem("skill_icon", i).on(LONG_PRESS, {[this, i](const GuiArgs&) { explain(true, i); }, this});
    }
    refreshOn(HORSE_RUN_MATCH, HORSE_RUN_STATE);
  }

  void askServer() override {
    Send<C2G_RUNRUNRUN_STAGE>();
    Send<C2G_RUNRUNRUN_MATCH_DATA>();
    Send<C2G_RUNRUNRUN_MATCH_RANK>();
    Send<C2G_RUNRUNRUN_MATCH_COUNT>();
    Send<C2G_RUNRUNRUN_MAP_INDEX>();
  }
  void onShow() override {
    HudWnd::onShow();
    // The heads may stand anywhere from the last showing; zero makes rideTo set them down instead
    // of letting them glide across.
    std::ranges::fill(goals, 0);
    clock.start(100, &HorseRunMainFrame::tick, this, true);
  }
  void onHide() override {
    clock.stop();
    HudWnd::onHide();
  }

  void refresh() override {
    const HorseRace& race = run().race;
    const auto order = race.order();
    for (size_t i = 0; i < 3; ++i) elem("leader", i).setTitle(i < order.size() ? order[i]->name : "");
    for (size_t i = 0; i < RACERS; ++i) {
      const HorseRace::Rider* rider = i < race.riders.size() ? &race.riders[i] : nullptr;
      for (const char* part : {"lane", "rider", "place"}) elem(part, i).setVisible(rider);
      if (!rider) continue;
      elem<UIPetIconBox>("rider", i).setPersonIcon(rider->id, rider->body);
      // Moves the coloured strip behind the hero's lane: for the third lane i is 2 and y is 11 +
      // 46 * 2 = 103.
      if (rider == run().self()) elem("own_lane").setPos(6, 11 + LANE * float(i));
      // Half of the track gives 12 + 260 = 272. The start gives 12 and not 0, which goals keeps
      // for a head not yet placed.
      rideTo(i, 12 + TRACK * float(rider->at) / opHorseRun::track);
      elem("place", i).setTitle(rider->place ? std::to_string(rider->place) + "." : "");
    }
    const HorseRace::Rider* self = run().self();
    for (const char* part : {"own_lane", "bottom", "auto"}) elem(part).setVisible(self);  // the others look on
    elem("auto").setGrey(ridesByItself || hasArrived());
    // rides holds what the last refresh saw, so the message comes on the one refresh where he goes
    // from riding to having a place. A window first opened after the arrival says nothing.
    if (std::exchange(rides, self && !self->place) && hasArrived()) tellArrival();
    for (int i = 0; i < SLOTS; ++i) {
      for (const char* kind : {"item", "skill"}) elem(kind, i).setVisible(self);
      fill("item", i, self ? slotOf(self->pickList, i) : HorseRace::Slot{}, false);
      fill("skill", i, self ? slotOf(self->chooseList, i) : HorseRace::Slot{}, true);
    }
    constexpr int LAPS = opHorseRun::track / opHorseRun::lap;
    // Laps count from 1. At the finish at / lap equals LAPS, and without the cap the line would
    // read one lap too many.
    if (self)
      elem("laps").setTitle(Localize_cns("HORSE_RUN_TEXT21", std::min(self->at / opHorseRun::lap + 1, LAPS), LAPS));
    tick();
  }
  // The server tells the places each second: he rides there evenly until it does again.
  void rideTo(size_t lane, float x) {
    constexpr int RIDE = 1;
    const float before = std::exchange(goals[lane], x);
    // HORSE_RUN_STATE calls refresh too, with the places unchanged; starting the same ride anew
    // would make him late.
    if (before == x) return;
    Control& head = elem("rider", lane);
    head.stop(RIDE);
    before ? head.run(moveTo({}, {x, head.y()}, 1, Motion::Linear), RIDE) : head.setPos(x, head.y());
  }
  static HorseRace::Slot slotOf(const std::vector<HorseRace::Slot>& slots, int i) {
    return size_t(i) < slots.size() ? slots[size_t(i)] : HorseRace::Slot{};
  }
  // Items and skills are looked up separately, so the id alone does not tell what a slot holds. An
  // id without an entry hides the icon and clears the count. A skill with nothing left turns grey,
  // while an item turns grey just when the hero has arrived.
  void fill(const std::string& kind, int i, const HorseRace::Slot& slot, bool isSkill) {
    const HorseThing* what = isSkill ? static_cast<const HorseThing*>(horseSkill(slot.id)) : horseItem(slot.id);
    const bool shows = what;  // what is used up stays, covered
    elem(kind + "_icon", i).setVisible(shows);
    elem(kind + "_count", i).setTitle(shows ? std::to_string(slot.left) : "");
    if (!shows) return;
    elem(kind + "_icon", i).setImage(what->icon);
    elem(kind + "_icon", i).setGrey((isSkill && !slot.left) || hasArrived());
  }
  static bool hasArrived() { return run().self() && run().self()->place; }
  static void tellArrival() { tip("HORSE_RUN_ARRIVED", run().self()->place); }

  // Called by the timer and at the end of refresh, so it has to bear a race whose state is not
  // known yet.
  void tick() {
    if (!run().state) return;
    const HorseState& state = run().state->state;
    elem("clock").setVisible(state.smallState != HORSE_START);
    // Relies on the order of the enum: what lies between HORSE_START and HORSE_TIME_ALMOST_GONE
    // counts as riding.
    const bool runs = state.smallState >= HORSE_START && state.smallState <= HORSE_TIME_ALMOST_GONE;
    elem("can_not_click_tips").setVisible(!runs);
    if (const int64_t left = state.runTime - GetServerTime(); left > 0) elem("time").setTitle(clockText(left));
    if (runs && ridesByItself) rideOn();
  }

  // Whatever is there is used, one thing after the other.
  void rideOn() {
    const HorseRace::Rider* self = run().self();
    // tick can come more than once in a second of the race, and lastUse lets that second act once.
    // With % 3 the turns are at 3, 6, 9; a fresh window does nothing at second 0, as lastUse
    // starts there.
    if (!self || self->place || run().race.seconds == lastUse || run().race.seconds % 3) return;
    lastUse = run().race.seconds;
    // Goes slot by slot, item before skill, and sends one request at most. With the first item
    // used up, the first skill goes before the second item. The messages count slots from 1, hence
    // i + 1.
    for (int i = 0; i < SLOTS; ++i) {
      if (slotOf(self->pickList, i).left) return Send<C2G_RUNRUNRUN_USE_ITEM>({i + 1});
      if (slotOf(self->chooseList, i).left) return Send<C2G_RUNRUNRUN_USE_SKILL>({i + 1});
    }
  }

  void use(bool isSkill, int slot) {
    const HorseRace::Rider* self = run().self();
    if (!self) return;
    if (!slotOf(isSkill ? self->chooseList : self->pickList, slot).left) return tip("HORSE_RUN_TEXT41");
    // A long press opens this window through explain; letting go afterwards must not use the thing
    // as well.
    if (WngMrg::getInstance().isVisible("CommonTipsFrame")) return;
    isSkill ? Send<C2G_RUNRUNRUN_USE_SKILL>({slot + 1}) : Send<C2G_RUNRUNRUN_USE_ITEM>({slot + 1});
  }
  void explain(bool isSkill, int slot) {
    const HorseRace::Rider* self = run().self();
    if (!self) return;
    // The binding relies on Slot having just two members, id before left.
    const auto [id, left] = slotOf(isSkill ? self->chooseList : self->pickList, slot);
    if (!left) return;
    if (const HorseThing* what = isSkill ? static_cast<const HorseThing*>(horseSkill(id)) : horseItem(id))
      showCommonTipsFrame(what->name, what->content, elem(isSkill ? "skill_icon" : "item_icon", slot));
  }
  void onClickAuto() {
    if (hasArrived()) return tellArrival();
    ridesByItself = true;
    elem("auto").setGrey(true);
    tip("HORSE_RUN_BY_ITSELF");
  }
  void forget() override { ridesByItself = rides = false; }
  void onClickLeave() { Send<C2G_RUNRUNRUN_LEAVE>(); }

  float goals[RACERS] = {};  // 0: he is put there at once
  TimerOwner clock;
  int lastUse = 0;
  bool ridesByItself = false;
  bool rides = false;  // the hero was still under way
};

REGISTER_WND(HorseRunMainFrame);

}  // namespace
