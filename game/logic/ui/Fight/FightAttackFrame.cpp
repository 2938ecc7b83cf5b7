/*
 * Plays full-screen cut-ins for skills, one after another. A cast puts its skill in a queue and
 * opens the window; tick() takes the next one when none is showing, and hides the window when the
 * queue is empty, unless it is to stay until a touch. play() puts every moving part back to its
 * start and begins a chain of animations, each of which starts the next when it ends. The chain
 * and the clock in tick() run independently, so their lengths must be kept in step.
 */
#include "game/logic/ui/Fight/FightAttackFrame.h"

#include <deque>

#include "engine/draw/Pictures.h"
#include "engine/stage/Stage.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/WngMrg.h"
#include "rules/Tables.h"

namespace {

// Durations are written at full length and shortened to 2/7 of it, which makes FADE about 571 ms
// and END about 686. The tick is not scaled.
constexpr double animTimeScale = 2.0 / 7, FADE = 2000 * animTimeScale, END = 2400 * animTimeScale;
constexpr int TICK_MS = 200, MOVE = 1, TURN = 2, SCALE = 3, ALPHA = 4;
// OUTSIDE is the picture's width of 679 to the left, so that nothing of it is seen. NEARLY leaves
// the last 45 pixels for the slow part of its way.
constexpr float OUTSIDE = -679, NEARLY = -45, EFFECT_SCALE = 2;

float seconds(double milliseconds) { return float(milliseconds * animTimeScale / 1000); }

// What a pet's cut-in has besides the pet: the picture of the skill's name, and up to two effects.
struct AttackElemInfo {
  int entry = 0;
  std::string attackName;
  int attX = 0, attY = 0;
  engine::Value effect1, effect2;  // the name of one, or the number of its art; 0 for none
  int effect1X = 0, effect1Y = 0, effect2X = 0, effect2Y = 0;
  FIELDS(entry, attackName, attX, attY, effect1, effect2, effect1X, effect1Y, effect2X, effect2Y)
};
struct AttackElems : Singleton<AttackElems> {
  const std::map<int, AttackElemInfo> rows =
      rowsBy(&AttackElemInfo::entry, tableRows<AttackElemInfo>("Battle/AttackElemInfo.csv"));
};

// What flies through the picture: from one point to the next, and on to a third one if there is any.
struct Particle {
  const char* name;
  Point from, by, to;
};
constexpr Particle FEATHERS[]{{"feather_1", {530, 458}, {510, 208}, {420, 38}},
                              {"feather_2", {530, 458}, {510, 708}, {480, 808}},
                              {"feather_3", {530, 458}, {130, 558}, {40, 708}}};
constexpr Size STREAK{307, 501};
constexpr Particle SNOW[]{{"snow_1", {346, 310}, {246, 310}, {}}, {"snow_2", {430, 530}, {430, 630}, {}}};  // middles
// Streaks are given by their middles but placed by their corners: a middle of 346, 310 gives a
// corner near 193, 60.
Point cornerOf(Point middle) { return {middle.x - STREAK.w / 2, middle.y - STREAK.h / 2}; }

// Whoever casts an ultimate crosses the screen. The battle goes on behind him.
struct FightAttackFrame final : BaseWnd {
  void init() override { RegisterEvent(COMBAT_FIGHT_SHOW_SKILL, &FightAttackFrame::onCast, this); }
  void onCast(const SkillShow& skill) { onShowSkill(skill, false); }

  void onShowSkill(const SkillShow& skill, bool stays) {
    stay = stays;
    const SkillSystem& skills = SkillSystem::getInstance();
    // A skill has to pass both tests to get a cut-in; otherwise it is not queued and the window is
    // not opened.
    if (!skills.isSkillShowDrawing(skill.skillId) || !skills.ismanualSkill(skill.skillId)) return;
    skillList.push_back(skill);
    showWnd();
  }

  void onLoad() override {
    mRootFrame->setSize(640, 960);
    mRootFrame->setLayer(Layer::Effect);
    CreateNormalImagePtr(*mRootFrame, "JGGheiDi50%");
    CreateElem({
        area("shade_bg", {0, 0, 640, 960}).filled({0, 0, 0, 255}).untouched(),
        picture("feather_1", "yuMao1", {530, 458, 80, 202}),
        picture("feather_2", "yuMao2", {530, 458, 106, 91}),
        picture("feather_3", "yuMao3", {530, 458, 63, 156}),
        picture("snow_1", "guangXian", {0, 0, STREAK.w, STREAK.h}),
        picture("snow_2", "guangXian", {0, 0, STREAK.w, STREAK.h}),
        picture("white_banner", "guangDai", {0, 288, 640, 420}),
        picture("origan_pic", "", {0, 0, 679, 983}),
        picture("attack_label", "", {0, 0, 200, 200}).in("origan_pic"),
        figure("actorview1", {0, 0, 100, 100}).in("origan_pic"),
        figure("actorview2", {0, 0, 100, 100}).in("origan_pic"),
    });
    // Once is enough, since place() resets position and scale but leaves the rotation alone.
    for (const Particle& snow : SNOW) elem(snow.name).setRotation(100);
    mRootFrame->on(MOUSE_UP, {&FightAttackFrame::onClickFrame, this});
  }

  void onClickFrame() {
    if (stay) hideWnd();
  }

  void onShow() override {  // nothing is seen before the first cut-in begins
    showing = false;
    time = 0;
    ticks.start(TICK_MS, &FightAttackFrame::tick, this);
    FireEvent(COMBAT_FIGHT_ATTACK_BIGIN);
  }

  void onHide() override {
    ticks.stop();
    skillList.clear();  // who still waited belongs to the battle that is over
    for (const char* viewer : {"actorview1", "actorview2"}) elem<ActorViewer>(viewer).clear();
    BaseWnd::onHide();
    // Fired last, so that listeners meet an emptied queue and a window that has already been
    // hidden.
    FireEvent(COMBAT_FIGHT_ATTACK_FINISH);
  }

  // With ticks of 200 ms, a cut-in fades at 600, counts as over at 800, and at 1000 the next one
  // starts or the window hides. The queue is looked at before hiding, so a skill that came in
  // meanwhile still gets its turn.
  void tick(double milliseconds) {
    time += milliseconds;
    if (!showing && !skillList.empty()) {
      // A copy, because pop_front() destroys the element in the queue.
      const SkillShow next = skillList.front();
      skillList.pop_front();
      return play(next);
    }
    if (!showing && !stay) return hideWnd();
    if (time > END)
      showing = false;
    else if (time >= FADE && !stay)
      mRootFrame->run(fadeTo(0, seconds(200)), ALPHA);
  }

  void play(const SkillShow& skill) {
    showing = true;
    time = 0;
    GameSound::playEffect("effect_bisha");
    GameSound::playEffect(("effect_" + std::to_string(skill.entryId)).c_str());
    dress(skill);
    // The fade of the cut-in before may still be running and would go on darkening this one, so it
    // is stopped before the alpha is restored.
    mRootFrame->stop(ALPHA);
    mRootFrame->setAlpha(255);
    mRootFrame->setVisible(true);
    mRootFrame->setPassesTouches(!stay && FightSystem::getInstance().isFightVideo());  // whose way out lies beneath
    if (Control* question = Engine::current().gui.frame("ConfirmFrame"))
      question->toFront();  // so that he can answer it
    for (const Particle& feather : FEATHERS) place(feather.name, feather.from);
    for (const Particle& snow : SNOW) place(snow.name, cornerOf(snow.from));
    elem("origan_pic").setPos(OUTSIDE, 0);
    elem("white_banner").setPos(-640, 288);
    elem("shade_bg").setAlpha(0);
    // The first link of the chain: shade, banner, picture, and then the feathers and streaks
    // together with the picture's slow drift.
    run("shade_bg", ALPHA, fadeTo(127.5f, seconds(200)), &FightAttackFrame::beginWhiteBannerControl);
  }

  void dress(const SkillShow& skill) {
    const AttackElemInfo* known = valueAt(AttackElems::getInstance().rows, skill.entryId);
    // A caster without a row gets the empty defaults: no name picture and no effects, but still
    // his own picture.
    const AttackElemInfo info = known ? *known : AttackElemInfo();
    const std::string caster = "ultimate_" + std::to_string(skill.entryId);
    Engine::current().pictures.addArea({.name = caster, .w = 340, .h = 492});  // painted at half its size, in time
    elem("origan_pic").setImage(caster);
    Control& name = elem("attack_label");
    name.setImage(info.attackName);
    name.setPos(float(info.attX), float(info.attY));
    const std::string title = SkillSystem::getInstance().getSkillName(skill.skillId);  // its picture bears it
    if (known) Engine::current().pictures.addArea({.name = info.attackName, .says = title, .w = 200, .h = 200});
    showEffect("actorview1", info.effect1, {float(info.effect1X), float(info.effect1Y)});
    showEffect("actorview2", info.effect2, {float(info.effect2X), float(info.effect2Y)});
  }

  void showEffect(const char* name, const engine::Value& effect, Point at) {
    auto& viewer = elem<ActorViewer>(name);
    // Cleared even if no effect follows, or the one of the caster before would remain.
    viewer.clear();
    viewer.setPos(at.x, at.y);
    // 0 and an empty text both mean no effect, and the device can turn effects off altogether.
    viewer.setVisible((effect.whole() || !effect.text().empty()) &&
                      Engine::current().device.sdkTruth("coverAttack", true));
    if (!viewer.isVisible()) return;
    Actor& actor = viewer.add(int(effect.whole()), true);
    actor.scale = EFFECT_SCALE;
    // A number picks the art, which then plays "burst"; a text is itself the name of the animation
    // to play.
    actor.play(effect.isNumber() ? "burst" : effect.text());
  }

  // --- the steps, each of which begins the next

  void run(const char* name, int id, Own<Animation> animation, void (FightAttackFrame::*then)() = nullptr) {
    // A step without a follower ends its branch of the chain.
    if (then) animation->onEnd = {then, this};
    elem(name).run(std::move(animation), id);
  }

  void place(const char* particle, Point at) {
    Control& control = elem(particle);
    // A particle may still be on its way from the cut-in before, and its old animations would pull
    // it off the new start. Feathers move, turn and grow under separate ids, so each id has to be
    // stopped.
    for (const int id : {MOVE, TURN, SCALE}) control.stop(id);
    control.setPos(at.x, at.y);
    control.setScale(1);
  }

  void beginWhiteBannerControl() {
    run("white_banner", MOVE, moveTo(Point{-640, 158}, {0, 288}, seconds(200)), &FightAttackFrame::beginOriginalPic);
  }
  void beginOriginalPic() {
    run("origan_pic", MOVE, moveTo(Point{OUTSIDE, 0}, {NEARLY, 0}, seconds(150), Motion::Linear),
        &FightAttackFrame::endOrignalPic);
  }
  // In unscaled time this begins at 200 + 200 + 150 = 550. The drift ends at 1900, before the fade
  // at 2000, and the particles at 2350, before END at 2400. Whoever lengthens a step must move
  // those two limits as well.
  void endOrignalPic() {
    run("origan_pic", MOVE, moveTo(Point{NEARLY, 0}, {0, 0}, seconds(1350), Motion::Linear));
    for (const Particle& snow : SNOW) run(snow.name, MOVE, moveTo({}, cornerOf(snow.by), seconds(1800)));
    for (const Particle& feather : FEATHERS) {
      std::vector<Own<Animation>> way, turns;
      way.push_back(moveTo({}, feather.by, seconds(900)));
      way.push_back(moveTo({}, feather.to, seconds(900)));
      turns.push_back(turnBy(360, seconds(900)));
      turns.push_back(turnBy(120, seconds(900)));
      run(feather.name, MOVE, sequence(std::move(way)));
      run(feather.name, TURN, sequence(std::move(turns)));
      run(feather.name, SCALE, scaleTo(1.5f, seconds(900)));
    }
  }

  std::deque<SkillShow> skillList;  // waits for its turn
  bool showing = false, stay = false;
  double time = 0;  // of the cut-in, in milliseconds
  TimerOwner ticks;
};

REGISTER_WND(FightAttackFrame, {.init = true});

}  // namespace

// Uses the same window and queue as the casts in battle, but with stay set, so tick() neither
// fades nor hides it and a click closes it.
void showFightAttackFrame(int skillId, int entryId) {
  windowOf<FightAttackFrame>().onShowSkill({.skillId = skillId, .entryId = entryId}, true);
}
