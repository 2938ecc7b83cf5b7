/*
 * Draws the row of holes with their skills, padlocks, marks and the light that invites to open the
 * next one. show() takes over the state and remembers the skill in each hole, which a long press
 * then explains. mark() and invite() change only their own signs on top of that. Holes count from
 * 1 throughout.
 */
#include "game/logic/ui/Fairy/HoleStrip.h"

#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EffectViewer.h"

namespace {

// A frame is SIZE + 10 = 102 wide, so 14 remain between neighbours.
constexpr float SIZE = 92, STEP = 116;
constexpr int INVITATION = 90069;

// Repeated elements are found by name and number: part("hole", 3) is "hole3".
std::string part(const char* name, int hole) { return name + std::to_string(hole); }

}  // namespace

// One entry more than there are holes, so that the hole's number is the index; entry 0 stays
// unused.
HoleStrip::HoleStrip(std::string name) : Control(std::move(name)), shown_(FAIRY_HOLES + 1) {
  CreateElem(
      {
          panel("frame", "kuang_1", {0, 0, SIZE + 10, SIZE + 10}).repeated(FAIRY_HOLES, FAIRY_HOLES, {STEP, 0}),
          button("hole", "", {5, 5, SIZE, SIZE}).in("frame"),
          picture("padlock", "suo_lock", {26, 24, 50, 50}).in("frame").untouched(),
          picture("locked", "suo_lock", {66, 62, 36, 36}).in("frame").untouched(),
          picture("selected", "gouXuan_c_default", {64, -4, 40, 40}).in("frame").untouched(),
          figure("light", {5, 5, SIZE, SIZE}).in("frame").untouched(),
      },
      *this, elems_, this);
  for (int hole = 1; hole <= FAIRY_HOLES; ++hole) {
    elems_.get(part("selected", hole)).setVisible(false);
    Control& icon = elems_.get(part("hole", hole));
    // A long press may have opened the tips. The release that ends it must not count as a tap as
    // well.
    icon.on(MOUSE_UP, {[this, hole] {
                         if (!WngMrg::getInstance().isVisible("CommonTipsFrame")) tapped(hole);
                       },
                       this});
    icon.on(LONG_PRESS, {[this, hole] { explain(hole); }, this});
  }
}

void HoleStrip::show(const FairySkills& skills) {
  for (int hole = 1; hole <= FAIRY_HOLES; ++hole) {
    const bool open = hole <= skills.holeCount;
    // A closed hole is stored as 0, the same as an empty one, so explain() does nothing for
    // either.
    shown_[size_t(hole)] = open ? FairySkills::skillIn(skills.fairySkillList, hole) : 0;
    elems_.get(part("hole", hole)).setImage(FairySystem::getInstance().getSkillIcon(shown_[size_t(hole)]));
    elems_.get(part("padlock", hole)).setVisible(!open);
    elems_.get(part("locked", hole)).setVisible(open && FairySkills::skillIn(skills.lockSkillList, hole));
  }
}

void HoleStrip::mark(int hole, bool selected) { elems_.get(part("selected", hole)).setVisible(selected); }

void HoleStrip::invite(int hole) {
  // Stands before the early return because show() brings the padlock back: inviting the same hole
  // again must still hide it, though its light is left running.
  if (hole) elems_.get(part("padlock", hole)).setVisible(false);
  if (hole == invited_) return;
  // Only one hole is lit at a time, so the old light goes before the new one starts. Hole 0 just
  // puts it out.
  if (invited_) elems_.get<ActorViewer>(part("light", invited_)).clear();
  invited_ = hole;
  if (!hole) return;
  playEffect(elems_.get<ActorViewer>(part("light", hole)), INVITATION, "summon");
}

void HoleStrip::explain(int hole) {
  const int skillId = shown_[size_t(hole)];
  if (!skillId) return;
  const FairySkillConfig& skill = FairySystem::getInstance().skill(skillId);
  showCommonTipsFrame(skill.name, skill.info, elems_.get(part("hole", hole)));
}
