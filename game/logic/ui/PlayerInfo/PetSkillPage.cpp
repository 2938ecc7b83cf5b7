#include "game/logic/ui/PlayerInfo/PetSkillPage.h"

#include <algorithm>

#include "game/logic/pet/PetKind.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"
#include "rules/Tables.h"

namespace {

constexpr int MOST = 12;
constexpr int LATE_LEARNER = 18006, PURPLE = 4;  // its third and fourth skill have nothing to do with intimacy
constexpr float CELL = 106, GAP = 20;

struct SkillLesson {
  int Id = 0, intimate = 0;  // how close to its hero a pet must have been to learn it
  int type = 0;              // 1: it is cast, all others are at work by themselves
  FIELDS(Id, intimate, type)
};
SkillLesson lessonOf(int skill) {
  const SkillLesson* lesson = findBy(tableRows<SkillLesson>("Skill/SkillInfoConfig.csv"), &SkillLesson::Id, skill);
  return lesson ? *lesson : SkillLesson{};
}
int intimacyFor(int skill) { return lessonOf(skill).intimate; }
bool isActive(int skill) { return lessonOf(skill).type == 1; }

// What a pet of this kind can learn; the strengthened skills stand last, one for each that it has not learnt yet, and
// the first of them once more until it has learnt that one.
std::vector<int> skillsOf(const PetTemplate& kind, const std::vector<int32_t>& learnt) {
  const std::vector<int>& extraSkills = petKind(kind.entry).extraSkills;
  std::vector<int> skills = kind.SkillList;
  std::ranges::stable_sort(skills, {}, [](int skill) {  // one without a row stands last
    const SkillLesson lesson = lessonOf(skill);
    return std::pair(!lesson.Id, lesson.intimate);
  });
  const auto isMissing = [&](int skill) { return !contains(learnt, skill); };
  const auto missing = std::min(size_t(std::ranges::count_if(skills, isMissing)), extraSkills.size());
  skills.insert(skills.end(), extraSkills.begin(), extraSkills.begin() + long(missing));
  if (!extraSkills.empty() && isMissing(extraSkills[0])) skills.push_back(extraSkills[0]);
  if (skills.size() > MOST) skills.resize(MOST);
  return skills;
}

}  // namespace

PetSkillPage::PetSkillPage(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          scroll("skillWnd", {10, -26, 550, 160}),
          area("skillWnd_", {0, 10, CELL, 136}).in("skillWnd").repeated(MOST, MOST, {}),
          panel("skillBG", "kuang03", {0, 38, CELL, CELL}).in("skillWnd_"),
          picture("skill", "", {10, 48, 86, 86}).in("skillWnd_"),  // its frame tells whether it is cast
          picture("skillLockPic", "weiKaiFangSuo", {33, 66, 40, 46}).in("skillWnd_"),
          label("skillLockInfoTop", "ht_16_cc_stroke", {0, 42, CELL, 26}).in("skillWnd_"),
          label("skillLockInfoBottom", "ht_16_cc_stroke", {0, 112, CELL, 26}).in("skillWnd_"),
          area("skillTips", {0, 38, CELL, CELL}).in("skillWnd_").on(MOUSE_UP, &PetSkillPage::onTouchSkillInfo),
      },
      *this, elems_, this);
  elems_.get<Scroll>("skillWnd").setAcross(true);
}

void PetSkillPage::show(const PetTemplate& kind, const PetRecord& pet, const PetStanding& standing) {
  constexpr int ACTIVE_FRAME = 3, PASSIVE_FRAME = 2;
  const SkillSystem& skills = SkillSystem::getInstance();
  const std::vector<int>& extraSkills = petKind(kind.entry).extraSkills;
  skills_ = skillsOf(kind, standing.skill_table);
  for (size_t i = 0; i < skills_.size(); ++i) {
    const int skill = skills_[i], needed = intimacyFor(skill);
    const bool active = isActive(skill);
    elems_.get("skill", i).setImage(skills.getSkillIcon(skill));
    elems_.get("skillBG", i).setImage("kuang0" + std::to_string(active ? ACTIVE_FRAME : PASSIVE_FRAME));
    active ? elems_.get("skillBG", i).setPos(0, 38) : elems_.get("skillBG", i).setPos(3, 41);
    if (contains(extraSkills, skill))
      contains(standing.skill_table, skill)
          ? showLock(i, "", "")
          : showLock(i, Localize_cns("FINISHE_PRACTICE"), Localize_cns("TASK_UNLOCK"));
    else if (standing.lover || standing.maxIntimateRecord >= needed)
      showLock(i, "", "");
    else if (pet.entry == LATE_LEARNER && pet.quality == PURPLE && (i == 2 || i == 3))
      showLock(i, Localize_cns("SPECIAL_SKILL_UNLOCK1"), Localize_cns("SPECIAL_SKILL_UNLOCK2"));
    else
      showLock(i, Localize_cns("INTIMATE"), Localize_cns("JIE_SUO", needed));
  }
  layOut();
}

void PetSkillPage::showLock(size_t cell, const std::string& top, const std::string& bottom) {
  elems_.get("skillLockPic", cell).setVisible(!top.empty());
  elems_.get("skillLockInfoTop", cell).setTitle(top);
  elems_.get("skillLockInfoBottom", cell).setTitle(bottom);
}

// The middle of a row is in view, and one that is too long can be drawn to its ends.
void PetSkillPage::layOut() {
  auto& row = elems_.get<Scroll>("skillWnd");
  const float length = (CELL + GAP) * float(skills_.size()) - GAP, spare = std::abs(row.w() - length) / 2;
  const bool fits = length <= row.w();
  for (size_t i = 0; i < MOST; ++i) {
    Control& cell = elems_.get("skillWnd_", i);
    cell.setVisible(i < skills_.size());
    cell.setPos(std::floor(spare) + (CELL + GAP) * float(i), cell.y());
  }
  row.setContentSize(Size{fits ? row.w() : length + 2 * spare, row.h()});
  row.setCorner({fits ? 0 : 2 * spare, 0});
}

void PetSkillPage::onTouchSkillInfo(const GuiArgs& args) {
  const SkillSystem& skills = SkillSystem::getInstance();
  const int skill = skills_.at(size_t(args.index));
  if (skills.getSkillName(skill).empty()) return;  // it has no row
  showAwakeSkillHintFrame(skills.getSkillName(skill), skills.getSkillIcon(skill), skills.getSkillDes(skill),
                          isActive(skill));
}
