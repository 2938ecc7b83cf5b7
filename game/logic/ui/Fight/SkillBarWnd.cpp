/*
 * Shows the skills of a battle in a row of slots and keeps the time that they rest. buildSkills
 * makes the slots once; refresh then takes a fresh list from skills() and paints the slots by it,
 * and a touch finds its skill by the slot's number in that same list. The rests of single skills
 * stand in rests_ as times on the battle clock, and one ticking timer repaints the bar until the
 * last has run out. The common rest has its own timer, which ends it. Hiding the window drops both
 * kinds of rest.
 */
#include "game/logic/ui/Fight/SkillBarWnd.h"

#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/define.h"

namespace {

constexpr float ICON = 72, FIRST = 10, STEP = 80;
constexpr int MOST = 10, TICK_MS = 50;

int battleClock() { return FightSystem::getInstance().getCurFightTime(); }

// The player has ordered a skill, and does not see it yet: on a slow line that takes seconds.
bool isAwaited() {
  // An order is first a message under way and then an event in the record that the clock has not
  // reached; both count, so there is no gap between them.
  return isUnderWay<C2G_FIGHT_ASSIST_SKILL, C2G_FIGHT_SPIRIT_SKILL>() ||
         std::ranges::any_of(FightSystem::getInstance().record().events, [](const BattleEvent& event) {
           const bool isOrder = event.what == BattleMoment::Energy || event.what == BattleMoment::Assist;
           return isOrder && event.skill && event.value == FIGHT_LEFT && event.time > battleClock();
         });
}

}  // namespace

void SkillBarWnd::buildSkills(Rect place, ElemTable own) {
  // `own` must hold at least one control, since the name of its last is kept for fillSkill.
  note_ = own.back().name;
  CreateElem({
      scroll("skills", place),
      button("skill_", "", {FIRST, 11, ICON, ICON}, &SkillBarWnd::press).in("skills").repeated(MOST, MOST, {STEP, 0}),
      picture("skill_black_", "JGGheiDi50%", {0, 0, ICON, ICON}).in("skill_").untouched(),
      label("skill_block_cd", "HT_20_cc_stroke", {0, 0, ICON, ICON}).in("skill_").untouched(),
      picture("skill_aoyi_", "zjcb_aoYiKuang", {-7, -8, 86, 86}).in("skill_").untouched(),
      picture("skill_ready_", "zjcb_bg9", {-10, -13, 92, 99}).in("skill_").untouched(),
  });
  CreateElem(own);
  // Of the usual controls on a skill this is the one that takes touches, so while it is visible a
  // touch goes to pressCover instead of press.
  CreateElem({label("skill_block_", "", {0, 0, ICON, ICON}).in("skill_").on(MOUSE_UP, &SkillBarWnd::pressCover)});
  elem<Scroll>("skills").setAcross(true);
  elem<Scroll>("skills").setBar("zdxt_huaDongbg2");
  for (size_t i = 0; i < MOST; ++i) {
    elem("skill_ready_", i).draws()[0]->flipped = true;
    // The cover would swallow a long press on a dark skill, so both controls answer it.
    for (const char* touched : {"skill_", "skill_block_"})
      elem(touched, i).on(LONG_PRESS, {[this, i] { explain(i); }, this});
  }
  whileShown(COMBAT_FIGHT_WIN, &SkillBarWnd::hideWnd);
  whileShown(COMBAT_FIGHT_LOST, &SkillBarWnd::hideWnd);
  whileShown(COMBAT_END, &SkillBarWnd::hideWnd);  // another battle has cut this one short
  refreshOn(COMBAT_SHOW_END);                     // nothing can be used from then on
}

bool SkillBarWnd::hasSubject() const {
  return launcher().GAME_MODE != GAME_TOOL && !MovieSystem::getInstance().isPlayingMovie() &&
         FightSystem::getInstance().isFight() && !FightSystem::getInstance().isFightVideo() &&
         FightSystem::getInstance().record().left.commands;
}

// press, pressCover and explain look into shown_ by slot number, so the list is cut to the ten
// slots here and the slots beyond its end are hidden.
void SkillBarWnd::refresh() {
  shown_ = skills();
  shown_.resize(std::min<size_t>(shown_.size(), MOST));
  for (size_t i = 0; i < MOST; ++i) {
    elem("skill_", i).setVisible(i < shown_.size());
    if (i < shown_.size()) fillSkill(i, shown_[i]);
  }
  // Four skills make the content 10 + 80 * 4 = 330 wide.
  elem<Scroll>("skills").setContentSize(Size{FIRST + STEP * float(shown_.size()), elem("skills").h()});
}

void SkillBarWnd::fillSkill(size_t number, const BarSkill& skill) {
  // A spent skill shows no rest, even if one is still noted for it.
  const Rest* rest = skill.spent ? nullptr : valueAt(rests_, skill.id);
  const int left = rest ? std::max(0, rest->end - battleClock()) : 0;
  const bool dark = !skill.spent && (left > 0 || common_.isLive() || !skill.ready);
  // With 1000 of 4000 ms left the dark is 72 * 0.25 = 18 high and starts at 54, so it sinks to the
  // lower edge. A skill that is dark for another reason is covered whole.
  const float height = left > 0 ? ICON * std::min(1.f, float(left) / float(rest->end - rest->begin)) : ICON;
  elem("skill_", number).setImage(skill.icon);
  elem("skill_", number).setGrey(skill.spent);  // a long press still tells what it was
  elem(note_, number).setTitle(skill.note);
  elem("skill_aoyi_", number).setVisible(skill.advanced);
  elem("skill_ready_", number).setVisible(skill.id == markedSkill());
  for (const char* name : {"skill_black_", "skill_block_"}) elem(name, number).setVisible(dark);
  elem("skill_black_", number).setPos(0, ICON - height);
  elem("skill_black_", number).setSize(ICON, height);
  // Whole seconds, rounded down: 1999 ms show 1, and the last second shows 0. The common rest
  // writes no number.
  elem("skill_block_cd", number).setTitle(left > 0 ? std::to_string(left / 1000) : "");
}

void SkillBarWnd::press(const GuiArgs& args) {
  // The skill is copied, because use may call restAll, whose refresh fills shown_ anew.
  const BarSkill skill = shown_.at(size_t(args.index));
  if (!skill.spent && FightSystem::getInstance().isShowingFight()) use(skill);
}

void SkillBarWnd::pressCover(const GuiArgs& args) { tellWhyNot(shown_.at(size_t(args.index))); }

void SkillBarWnd::explain(size_t number) {
  if (!FightSystem::getInstance().isShowingFight()) return;
  const SkillSystem& texts = SkillSystem::getInstance();
  const int skill = shown_.at(number).id;
  showCommonTipsFrame(texts.getSkillName(skill), texts.getSkillDes(skill), elem("skill_", number));
}

// --- rests

int SkillBarWnd::restEnd(int skill) const {
  const Rest* rest = valueAt(rests_, skill);
  return rest ? rest->end : 0;
}

// The battle's clock may run ahead of the timer, which alone ends the rest.
int SkillBarWnd::commonRest() const { return common_.isLive() ? std::max(1, commonEnd_ - battleClock()) : 0; }

void SkillBarWnd::restUntil(int skill, int end) {
  // The beginning is noted too, since the height of the dark is the share of the whole rest that
  // is left.
  rests_[skill] = {battleClock(), end};
  if (!ticks_.isLive()) ticks_.start(TICK_MS, &SkillBarWnd::tick, this);
}

void SkillBarWnd::prolongRests(int milliseconds) {
  // The rest begins anew from now, so the dark covers the whole icon again: 1000 ms left and 2000
  // added make 3000 of 3000.
  for (auto& [skill, rest] : rests_) rest = {battleClock(), rest.end + milliseconds};
}

void SkillBarWnd::restAll(int milliseconds) {
  if (milliseconds <= 0) return;
  commonEnd_ = battleClock() + milliseconds;
  common_.start(milliseconds, {[this] {
                                 // The timer is stopped first, so that refresh no longer finds the
                                 // common rest live. While an order is still awaited, the rest
                                 // goes on in steps of 50 ms and the bar stays dark.
                                 common_.stop();
                                 isAwaited() ? restAll(TICK_MS) : refresh();
                               },
                               this});
  refresh();
}

void SkillBarWnd::tick() {
  std::erase_if(rests_, [](const auto& rest) { return rest.second.end <= battleClock(); });
  // The refresh below still follows when the last rest has gone; without it the last dark would
  // stay on its icon.
  if (rests_.empty()) ticks_.stop();
  refresh();
}

void SkillBarWnd::onHide() {
  ticks_.stop();
  common_.stop();
  // The ends belong to the clock of this battle and would mean nothing in the next. commonEnd_ may
  // stay, as commonRest reads it only while its timer is live.
  rests_.clear();
  BaseWnd::onHide();
}
