#include "game/logic/ui/Fight/SkillBarWnd.h"

#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "launch/define.h"

namespace {

constexpr float ICON = 72;
constexpr int TICK_MS = 50;
constexpr Rect AT{8, 9, ICON, ICON};

int battleClock() { return FightSystem::getInstance().getCurFightTime(); }

}  // namespace

void SkillBarWnd::buildSkills(Rect place, Elem note) {
  CreateElem({scroll("skills", place)});
  list_.create(elem<Scroll>("skills"), {.row = {88, place.h}, .gap = 0, .across = true},
               {
                   picture("mark", "zjcb_bg9", {0, 0, 88, 91}),
                   button("skill", "", AT),
                   picture("dark", "JGGheiDi50%", AT).untouched(),
                   label("seconds", "HT_20_cc_stroke", AT),
                   std::move(note),
                   picture("advanced", "zjcb_aoYiKuang", {1, 2, 86, 86}),
                   label("cover", "", AT),
               },
               {&SkillBarWnd::fillSkill, this});
  list_.on("skill", {&SkillBarWnd::press, this});
  list_.on("skill", {&SkillBarWnd::explain, this}, LONG_PRESS);
  list_.on("cover", {&SkillBarWnd::tellWhyNot, this});
  whileShown(COMBAT_SHOW_END, &SkillBarWnd::hideWnd);
  whileShown(COMBAT_END, &SkillBarWnd::hideWnd);  // another battle has cut this one short
}

bool SkillBarWnd::hasSubject() const {
  return launcher().GAME_MODE != GAME_TOOL && !MovieSystem::getInstance().isPlayingMovie() &&
         !FightSystem::getInstance().isFightVideo() && FightSystem::getInstance().record().left.commands;
}

void SkillBarWnd::refresh() { list_.show(skills()); }

void SkillBarWnd::fillSkill(ElemList& elems, const BarSkill& skill) {
  const Rest* rest = skill.spent ? nullptr : valueAt(rests_, skill.id);
  const int left = rest ? std::max(0, rest->end - battleClock()) : 0;
  const bool dark = !skill.spent && (left > 0 || common_.isLive() || !skill.ready);
  const float height = left > 0 ? ICON * std::min(1.f, float(left) / float(rest->end - rest->begin)) : ICON;
  elems.get("skill").setImage(skill.icon);
  elems.get("skill").setEnabled(!skill.spent);
  elems.get("note").setTitle(skill.note);
  elems.get("advanced").setVisible(skill.advanced);
  elems.get("mark").setVisible(skill.id == markedSkill());
  for (const char* name : {"dark", "cover"}) elems.get(name).setVisible(dark);
  elems.get("dark").setPos(AT.x, AT.y + ICON - height);
  elems.get("dark").setSize(ICON, height);
  elems.get("seconds").setTitle(left > 0 ? std::to_string(left / 1000) : "");
}

void SkillBarWnd::press(const BarSkill& skill) {
  if (FightSystem::getInstance().isShowingFight()) use(skill);
}

void SkillBarWnd::explain(const BarSkill& skill) {
  const auto& all = list_.records();
  const auto number = std::find_if(all.begin(), all.end(), [&](const BarSkill& each) { return each.id == skill.id; });
  Control* row = list_.rows().getItemWindow(int(number - all.begin()));
  if (!row || !FightSystem::getInstance().isShowingFight()) return;
  const SkillSystem& texts = SkillSystem::getInstance();
  showCommonTipsFrame(texts.getSkillName(skill.id), texts.getSkillDes(skill.id), *row);
}

// --- rests

int SkillBarWnd::restEnd(int skill) const {
  const Rest* rest = valueAt(rests_, skill);
  return rest ? rest->end : 0;
}

// The battle's clock may run ahead of the timer, which alone ends the rest.
int SkillBarWnd::commonRest() const { return common_.isLive() ? std::max(1, commonEnd_ - battleClock()) : 0; }

void SkillBarWnd::restUntil(int skill, int end) {
  rests_[skill] = {battleClock(), end};
  if (!ticks_.isLive()) ticks_.start(TICK_MS, &SkillBarWnd::tick, this);
}

void SkillBarWnd::prolongRests(int milliseconds) {
  for (auto& [skill, rest] : rests_) rest = {battleClock(), rest.end + milliseconds};
}

void SkillBarWnd::restAll(int milliseconds) {
  if (milliseconds <= 0) return;
  commonEnd_ = battleClock() + milliseconds;
  common_.start(milliseconds, {[this] {
                                 common_.stop();
                                 refresh();
                               },
                               this});
  refresh();
}

void SkillBarWnd::tick() {
  std::erase_if(rests_, [](const auto& rest) { return rest.second.end <= battleClock(); });
  if (rests_.empty()) ticks_.stop();
  refresh();
}

void SkillBarWnd::onHide() {
  ticks_.stop();
  common_.stop();
  rests_.clear();
  BaseWnd::onHide();
}
