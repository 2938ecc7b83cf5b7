/*
 * Runs a window of two pages that slide past each other. On the first is a circle of six nodes,
 * where refresh marks the next node and lets the totals count up to new values; the raise button
 * opens the paying window for that node. On the second the hero walks to and fro while the chosen
 * hoop leaves marks behind him, and a hoop can be put on or off. Server updates redraw the circle,
 * and changes to the hero set the choice back to the hoop in use. Closing stops the timers and
 * slides, and onShow starts again from the circle.
 */
#include <array>
#include <cmath>

#include "engine/stage/Stage.h"
#include "game/logic/equip/SacrificeCircle.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Campaign/FormationFrame.h"
#include "game/logic/ui/Sacrifice/OnSacrificeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

constexpr int SLIDE_MS = 400, WALK_MS = 2000, TRAIL_MS = 500, COUNT_MS = 1000, TICK_MS = 20, TURN_MS = 10000;
constexpr float NODE = 84, FLOOR = 170, HERO = 260;  // the hero's frame is so wide
constexpr float SHADOW = 130;
// The shadow's movement runs under this number, so that halt can stop that movement by it.
constexpr int WALK_ID = -10;
// x is the middle of a node but y its top edge, as onLoad takes half a node's width off x alone.
constexpr Point PLACES[] = {{320, 76}, {500, 180}, {500, 364}, {320, 468}, {140, 364}, {140, 180}};  // of the nodes
constexpr int NODES = int(std::size(PLACES));
constexpr auto WAY = "SpaceTimeFrame/teamSkill";
// What the next node gives stands beside it, outside the circle.
constexpr Point TIPS[] = {{88, 8}, {-33, -58}, {-33, 88}, {88, 30}, {-33, 88}, {-33, -58}};

// Percentages, kept with their fractions so that the count runs evenly; they are rounded when
// shown.
struct Totals {
  double damage = 0, health = 0;
};

// The circle of sacrifice with its six nodes; and the hoops that it earns the hero.
struct SacrificeFrame final : UnfoldWnd {
  void onLoad() override {
    opensFrom = WAY;
    buildScreen("SACRIFICE", Layer::Top);
    CreateElem({
        area("leftStageFrame", {0, 0, 640, 856}),
        area("rightStageFrame", {0, 0, 640, 856}),
        button("switch_btn", "anNiu7_default", {30, 866, 200, 74}, &SacrificeFrame::onSwitchBtnClick),
    });
    CreateElem(
        {
            picture("circle", "jiSiFaZhen", {120, 102, 400, 400}).untouched(),
            picture("ring", "guangQuan_02", {140, 122, 360, 360}).untouched(),
            picture("node", "FZqiu_0#", {0, 0, NODE, NODE}).repeated(NODES, 1, {}).untouched(),
            rowOf(ANIM_BOX, "glow", {0, 0, NODE + 16, NODE + 16}).repeated(NODES, 1, {}).untouched(),
            panel("bubble", "zhiTiao", {0, 0, 166, 56}).repeated(NODES, 1, {}).untouched(),
            richLabel("tip", "ht_18_cc_stroke", {0, 0, 166, 56}).in("bubble").colour("lime").untouched(),
            label("circle_level", "ht_28_cc_stroke", {220, 236, 200, 44}).colour("gold").untouched(),
            label("line1", "ht_18_cc_stroke", {200, 286, 240, 26}).says("SACRIFICE8").colour("red").untouched(),
            label("line2", "ht_18_cc_stroke", {200, 314, 240, 26}).says("SACRIFICE9").colour("red").untouched(),
            panel("totals", "tips", {20, 580, 600, 150}).untouched(),
            label("totals_title", "ht_24_cc_stroke", {20, 592, 600, 36}).says("SACRIFICE3").untouched(),
            label("damage", "ht_22_cc", {20, 634, 600, 34}).colour("lime").untouched(),
            label("health", "ht_22_cc", {20, 674, 600, 34}).colour("lime").untouched(),
            button("raise_btn", "anNiu2_default", {200, 750, 240, 78}, &SacrificeFrame::onSacrifice).says("SACRIFICE2"),
            button("formation_btn", "anNiu7_default", {460, 756, 160, 66}, &SacrificeFrame::onFormation)
                .says("FORMATION_TITLE"),
        },
        &elem("leftStageFrame"));
    elem("ring").setAlpha(60);  // words stand upon it
    for (int i = 0; i < NODES; ++i) {
      const Point at{PLACES[i].x - NODE / 2, PLACES[i].y};
      elem("node", i).setPos(at.x, at.y);
      // The glow is 16 larger than the node, so 8 less on both axes centres it. Node 0 stands at
      // 320 - 42 = 278, 76, its glow at 270, 68 and its bubble at 278 + 88 = 366, 84.
      elem("glow", i).setPos(at.x - 8, at.y - 8);
      elem<AnimBox>("glow", i).play("guideYuan");
      elem("bubble", i).setPos(at.x + TIPS[i].x, at.y + TIPS[i].y);
    }
    CreateElem(
        {
            scroll("hoops", {30, 80, 590, 400}),
            panel("path", "tips", {20, 500, 600, 230}),
            clip("ground", {20, 530, 600, FLOOR}).untouched(),
            picture("hero_shadow", "buXiaYinYing", {0, FLOOR - 40, SHADOW, 32}).in("ground").untouched(),
            figure("hero", {20, 530, 600, FLOOR}).untouched(),
            button("use_btn", "anNiu2_default", {200, 750, 240, 78}, &SacrificeFrame::onUse).says("USE"),
            button("cancel_btn", "anNiu7_default", {200, 750, 240, 78}, &SacrificeFrame::onPutAway).says("CANCEL"),
            label("not_yet", "ht_20_cc", {20, 750, 600, 78}).colour("navajowhite").untouched(),
        },
        &elem("rightStageFrame"));
    hoops.create(elem<Scroll>("hoops"), {.row = {136, 60}, .inLine = 4},
                 {panel("bg", "heiDi", {0, 0, 136, 56}), label("level", "ht_20_cc", {0, 0, 136, 56}).untouched()},
                 {&SacrificeFrame::fillHoop, this});
    hoops.on("bg", {&SacrificeFrame::onClickPreview, this});
    elem("formation_btn").setVisible(RoleSystem::chenkFunctionIsOpen("warFormat"));
    ring = make<SpinAction>(elem("ring"), TURN_MS);
    const auto slide = [this](const char* page, float from, float to) {
      // The handler leaves a page visible only if its slide led to 0, so the page that moved out
      // to -640 or 640 is hidden and the one that came in stays.
      return make<MoveAction>(elem(page), SLIDE_MS, Way{{from, 0}, {to, 0}},
                              Handler<>([this, page, to] { elem(page).setVisible(to == 0); }, this));
    };
    circleIn = slide("leftStageFrame", -640, 0);
    circleOut = slide("leftStageFrame", 0, -640);
    hoopsIn = slide("rightStageFrame", 640, 0);
    hoopsOut = slide("rightStageFrame", 0, 640);
    addRedDot(elem("raise_btn"));
    // Through refresh a raised node redraws the circle and starts the count of the totals.
    refreshOn(SACRIFICE_UPDATE);
    whileShown(BTN_TIPS_UPDATE, &SacrificeFrame::showDot);
    whileShown(HERO_INFO_UPDATE, &SacrificeFrame::onHero);
  }
  void onUnLoad() override {
    // The actions were made for elements of this screen, so they go with it; onLoad makes new
    // ones.
    for (auto* action : {&circleIn, &circleOut, &hoopsIn, &hoopsOut}) action->reset();
    ring.reset();
  }

  void onShow() override {
    // With nothing settled, the next refresh puts the totals up at once and does not count from
    // those of an earlier opening.
    settled.reset();
    onHoops = false;
    // The last closing may have cut a slide short or left the hoops open, so place and visibility
    // of the pages are set afresh.
    elem("leftStageFrame").setPos(0, 0);
    elem("leftStageFrame").setVisible(true);
    elem("rightStageFrame").setVisible(false);
    elem("switch_btn").setTitle(Localize_cns("FAZHEN_YINJI"));
    UnfoldWnd::onShow();
    ring->run();
    onHero();
  }
  void onHide() override {
    GuideSystem::getInstance().leaveWaiting(CIRCLE_TIPS);
    // A count under way jumps to its end. This has to come before the stop, after which the timer
    // would no longer be live.
    if (counting.isLive()) settle(target);
    counting.stop();
    stopWalk();
    ring->stop();
    for (auto* action : {&circleIn, &circleOut, &hoopsIn, &hoopsOut}) (*action)->stop();
    UnfoldWnd::onHide();
  }

  // --- the circle
  static const SacrificeCircle& circle() { return SacrificeCircle::getInstance(); }

  void refresh() override {
    const int level = SacrificeCircle::level();
    const bool most = level >= SACRIFICE_MAX_LEVEL;
    showLevel();
    elem("raise_btn").setEnabled(!most);
    for (const char* line : {"line1", "line2"}) elem(line).setVisible(!most);
    for (int number = FIRST_NODE; number <= LAST_NODE; ++number) {
      // At the top level no node is next, so glow and bubble vanish everywhere.
      const bool isNext = !most && number == circle().next();
      const int i = number - FIRST_NODE;
      // A node still at the circle's own level is grey: with the circle at 3, a node at 3 is grey
      // and one at 4 is lit. At the top level none is grey.
      elem("node", i).setGrey(circle().levelOf(number) == level && !most);
      for (const char* part : {"glow", "bubble"}) elem(part, i).setVisible(isNext);
      if (isNext && SacrificeCircle::nextLevel()) elem("tip", i).setTitle(brings(*SacrificeCircle::nextLevel()));
    }
    const Totals now{circle().total("demage"), circle().total("maxHP")};
    // A count still running has its timer stopped before the new target is set, or settle would
    // compete with it for the lines.
    counting.stop();
    if (!settled) return settle(now);
    target = now;
    passed = 0;
    counting.start(TICK_MS, &SacrificeFrame::count, this);
  }

  void showDot() { elem("raise_btn").child("btnTips")->setVisible(Waits::isNow(CIRCLE_TIPS)); }
  void showLevel() { elem("circle_level").setTitle("Lv" + std::to_string(SacrificeCircle::level())); }

  static std::string brings(const SacrificeConfig& step) {
    // Effects are gathered by attribute first, so there is one line for each attribute. They are
    // fractions: 0.0025 times 100 reads 0.25%.
    Bonuses all;
    add(all, step.effect);
    std::string text;
    for (const auto& [attribute, value] : all)
      text += (text.empty() ? "" : "#br") +
              bonusText(Localize_cns(attribute == abilityNameToIndex("maxHP") ? "HINTSHENGMING" : "HINTSHANGHAI"),
                        format("%.4g%%", value * 100));  // it may be a quarter
    return text;
  }

  void settle(const Totals& totals) {
    settled = totals;
    showTotals(totals);
  }
  void count(double elapsed) {
    passed += elapsed;
    // The last tick may overshoot, so the end is set to the exact target and not calculated.
    if (passed >= COUNT_MS) {
      counting.stop();
      return settle(target);
    }
    // A straight line between the two totals: from 10 to 14, after 250 of 1000 ms, it shows 10 + 4
    // * 0.25 = 11. refresh starts the timer only when settled holds a value, so it can be read
    // here.
    const double part = passed / COUNT_MS;
    showTotals({settled->damage + (target.damage - settled->damage) * part,
                settled->health + (target.health - settled->health) * part});
  }
  void showTotals(const Totals& totals) {
    const auto show = [this](const char* line, const char* key, double percent) {
      // Rounded to whole percent, halves away from zero: 11.5 reads 12%.
      elem(line).setTitle(bonusText(Localize_cns(key), std::to_string(std::lround(percent)) + "%"));
    };
    show("damage", "HINTSHANGHAI", totals.damage);
    show("health", "HINTSHENGMING", totals.health);
  }

  void onSacrifice() {
    // A next node of 0 means there is none to raise.
    if (!circle().next()) return Log::Error("no self.curCanActiva!!!!!!!!!!!!!");
    showOnSacrificeFrame(circle().next());
  }

  void onFormation() { showFormationFrame(); }

  // --- the hoops
  void onSwitchBtnClick() {
    onHoops = !onHoops;
    // A quick second click can come in the middle of a slide. The old slides stop first, or two of
    // them would move the same page.
    for (auto* action : {&circleIn, &circleOut, &hoopsIn, &hoopsOut}) (*action)->stop();
    // The page coming in was hidden by its last slide out, and both have to be seen while they
    // move.
    for (const char* page : {"leftStageFrame", "rightStageFrame"}) elem(page).setVisible(true);
    (onHoops ? circleOut : circleIn)->run();
    (onHoops ? hoopsIn : hoopsOut)->run();
    elem("switch_btn").setTitle(Localize_cns(onHoops ? "FAZHEN_SHUXING" : "FAZHEN_YINJI"));
    // On the way back the hero stays in the viewer, so that he does not vanish before his page has
    // left. The viewer is cleared by the next startWalk or by closing.
    if (!onHoops) return halt();
    startWalk();
    onHero();
  }

  static int hoopInUse() { return int(GetHeroProperty(HERO_HOOP)); }
  // Values outside the range, such as the one sent to put a hoop away, count as no hoop.
  static bool isHoop(int level) { return level >= FIRST_HOOP && level <= SACRIFICE_MAX_LEVEL; }

  void onHero() {
    const bool mayForm = GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_FORMATION);
    // A formation that is not open yet keeps its button, with a refusal that names the level it
    // needs.
    if (elem("formation_btn").isVisible())
      setRefusal(elem("formation_btn"), !mayForm,
                 {[] { tip("FORMATION_TITLE_OPEN_TIPS", functionOf(GuideFuncDefine::FIELD_FUNC_FORMATION).level); }});
    showLevel();
    showDot();
    if (!isHoop(hoopInUse())) clearTrail();
    // Any change to the hero sets the choice back to the hoop he wears, so a mere preview ends
    // here.
    choose(hoopInUse());
  }

  void choose(int level) {
    // Set before the list is shown, because fillHoop picks out the chosen hoop by it.
    saLevel = level;
    std::vector<int> all;
    for (int hoop = FIRST_HOOP; hoop <= SACRIFICE_MAX_LEVEL; ++hoop) all.push_back(hoop);
    hoops.show(all);
    // At most one of the two buttons and the note appears. Suppose 10, 12 and 15 are hoops, 10 is
    // worn and the circle is at 12: choosing 12 offers use, 10 offers cancel, and 15 shows the
    // note with its level.
    elem("use_btn").setVisible(isHoop(level) && level != hoopInUse() && level <= SacrificeCircle::level());
    elem("cancel_btn").setVisible(isHoop(level) && level == hoopInUse());
    const bool isAhead = isHoop(level) && level > SacrificeCircle::level() && level != hoopInUse();
    elem("not_yet").setTitle(isAhead ? Localize_cns("SACRIFICE_TRAIL_FROM", level) : "");
  }
  void fillHoop(ElemList& cell, const int& level) {
    cell.get("level").setTitle(std::to_string(level) + Localize_cns("RANK_LABEL_LEVEL"));
    cell.get("level").setFont(level == saLevel ? "ht_24_cc" : "ht_20_cc");
    cell.get("level").setTitleColour(colourNamed(level == saLevel ? "lime" : "cyan"));
  }
  void onClickPreview(const int& level) {
    // A second click on the chosen hoop leaves its trail undisturbed.
    if (level == saLevel) return;
    // The choice comes before the trail, whose marks are looked up by saLevel.
    choose(level);
    startTrail();
  }

  // Sends the wish and changes nothing here; the buttons follow when the hero's new data reaches
  // onHero.
  void onUse() { Send<C2G_PLAYER_SET_USE_SACHOOP_LV>({saLevel}); }
  void onPutAway() { Send<C2G_PLAYER_SET_USE_SACHOOP_LV>({NO_HOOP}); }

  // The hero walks to and fro, and the chosen hoop leaves its marks behind him.
  void startWalk() {
    // Clears away the figure of an earlier walk, which halt leaves standing; otherwise there would
    // be two heroes.
    stopWalk();
    hero = &elem<ActorViewer>("hero").add(heroArt(GetHeroProperty(HERO_MODEL)));
    // He starts beyond the right edge of the 600 wide viewer, at 640 + 130 - 20 = 750, and so
    // walks in from outside.
    hero->at = {placeOf(640), FLOOR - 10};
    hero->scale = 1.3f;
    hero->play("run");
    // Called once directly, since the timer would let him stand for the first two seconds. The
    // timer has the same length as a glide, so he turns as he arrives.
    turn();
    walk.start(WALK_MS, {&SacrificeFrame::turn, this});
    startTrail();
  }
  void startTrail() {
    // Marks of the hoop chosen before must not mix with the new ones.
    clearTrail();
    trail.start(TRAIL_MS, {&SacrificeFrame::leaveMark, this});
  }
  void halt() {  // the hero stands there while his page leaves
    walk.stop();
    trail.stop();
    clearTrail();
    // A glide of no length to where he stands ends the one under way. The hero exists here,
    // because the hoops page was opened through startWalk.
    hero->glide(hero->at, 0);
    elem("hero_shadow").stop(WALK_ID);
  }
  void stopWalk() {
    walk.stop();
    trail.stop();
    elem<ActorViewer>("hero").clear();
  }
  // Turns the left edge of the hero's frame into the place of his figure: 0 gives 110 and 380
  // gives 490, the two ends of the walk.
  static float placeOf(float frame) { return frame + HERO / 2 - 20; }
  void turn() {
    // The middle of the walk is at 300. From 750 or 490 he goes west to 110, and from 110 east to
    // 490.
    const bool west = hero->at.x > placeOf(380 / 2);
    hero->direction = west ? 6 : 2;
    const float to = placeOf(west ? 0 : 380), y = elem("hero_shadow").y();
    // The shadow has the same time and an even pace, so it stays under him. Half its width is
    // taken off: for an end at 110 it goes to 110 - 65 = 45.
    elem("hero_shadow")
        .run(moveTo(Point{hero->at.x - SHADOW / 2, y}, {to - SHADOW / 2, y}, WALK_MS / 1000.f, Motion::Linear),
             WALK_ID);
    hero->glide({to, hero->at.y}, WALK_MS / 1000.f);
  }
  void leaveMark() {
    // The mark is looked up afresh at each step, so a new choice needs no change to the timer.
    const std::string effect = hoopMark(saLevel);
    if (effect.empty()) return;
    // Five marks are used in turn: when nextMark is 5, 5 % 5 = 0 takes the first again. At one
    // mark every 500 ms the trail covers about the last two and a half seconds.
    Ref<Actor>& mark = marks[nextMark++ % marks.size()];  // the oldest one moves
    // An actor is added just for an empty place; later rounds move the one that is there.
    if (!mark) mark = &elem<ActorViewer>("hero").add(0, true);
    mark->scale = 0.6f;
    mark->at = {hero->at.x, hero->at.y - 1};  // the hero walks before it
    mark->play(effect);
  }
  void clearTrail() {
    for (Ref<Actor>& mark : marks)
      if (mark) elem<ActorViewer>("hero").remove(*mark);
    nextMark = 0;
  }

  // Empty until the first refresh after opening, which tells that refresh to skip the count.
  std::optional<Totals> settled;  // on the screen
  Totals target;
  // Milliseconds of the count so far, set to 0 by each new target.
  double passed = 0;
  int saLevel = 0;  // the chosen hoop
  bool onHoops = false;
  Ref<Actor> hero;
  std::array<Ref<Actor>, 5> marks;
  size_t nextMark = 0;
  TimerOwner counting, walk, trail;
  Own<SpinAction> ring;
  Own<MoveAction> circleIn, circleOut, hoopsIn, hoopsOut;
  RecordList<int> hoops;
};

REGISTER_WND(SacrificeFrame);
// Menu and name together have to make up WAY. The name is the same as that of the skills' button,
// but it belongs to another menu.
const RegisterMenuButton CIRCLE({.menu = "SpaceTimeFrame",
                                 .name = "teamSkill",
                                 .titleKey = "SACRIFICE",
                                 .image = "jiSiFaZhen",
                                 .order = 9,
                                 .window = "SacrificeFrame",
                                 .function = GuideFuncDefine::FIELD_FUNC_SACRIFICE,
                                 .tips = CIRCLE_TIPS,
                                 .open = [] { windowOf<SacrificeFrame>().showOutOf(WAY); }});

}  // namespace
