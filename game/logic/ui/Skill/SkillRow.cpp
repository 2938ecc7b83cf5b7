/*
 * Builds a fixed set of framed icons once, then show sizes, centres and fills them from the skills
 * it stores. A tap leads to explain, which finds the skill by the icon's index.
 */
#include "game/logic/ui/Skill/SkillRow.h"

#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"

SkillRow::SkillRow(std::string name) : Control(std::move(name)) {
  CreateElem({panel("frame", "kuang_1", {0, 0, 84, 84}).repeated(MOST, MOST, {0, 0}),
              button("icon", "", {5, 5, 74, 74}, &SkillRow::explain).in("frame")},
             *this, elems_, this);
}

void SkillRow::show(std::vector<SkillTip> skills, size_t slots) {
  const float side = h(), step = side + 12;
  skills_ = std::move(skills);
  // Goes through all the frames, so that those left from a longer row are hidden.
  for (size_t slot = 0; slot < MOST; ++slot) {
    Control& frame = elems_.get("frame", slot);
    frame.setVisible(slot < slots);
    // Centres the row without a gap after its last frame: 600 wide, 84 high and 3 slots give 162,
    // 258 and 354.
    frame.setPos((w() - step * float(slots) + step - side) / 2 + step * float(slot), 0);
    frame.setSize(side, side);
    elems_.get("icon", slot).setSize(side - 10, side - 10);
    // A slot without a skill keeps its empty frame.
    elems_.get("icon", slot).setVisible(slot < skills_.size());
    if (slot < skills_.size()) elems_.get("icon", slot).setImage(skills_[slot].image);
  }
}

void SkillRow::explain(const GuiArgs& args) {
  const SkillTip& skill = skills_.at(size_t(args.index));
  const bool isFirst = args.index == 0;
  // The first passes true, the others false, or no value with restIsCast, which leaves the kind
  // blank.
  showAwakeSkillHintFrame(skill.name, skill.image, skill.text,
                          isFirst || !restIsCast ? std::optional(isFirst) : std::nullopt);
}
