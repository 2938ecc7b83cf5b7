/*
 * Lists the skills a companion can use and puts one into a slot or takes it out. The companion and
 * the slot are stored before the window shows, and the list is filled on refresh with each skill's
 * first level. What is in use is looked up in the record each time, so the title of a row's button
 * and the effect of pressing it follow from the same slotOf().
 */
#include "game/logic/ui/Fairy/FairySkillListFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Fairy/FairySkillRow.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct FairySkillListFrame final : SlideWnd {
  void choose(int64_t fairy, int slot, BaseWnd* opener) {
    fairyId = fairy;
    pos = slot;
    showWnd(opener);
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("FAIRY_LEARN_SKILL", Layer::Top);
    CreateElem({scroll("scroll", {24, 80, 606, 770})});
    skills.create(elem<Scroll>("scroll"), {.row = SKILL_ROW}, fairySkillRow(), {&FairySkillListFrame::fillRow, this});
    skills.on("act", {&FairySkillListFrame::onUseSkill, this});
    refreshOn(FAIRY_UPDATE, FAIRY_PROMOTE_UPDATE);
  }

  void askServer() override { Send<C2G_FAIRY_SKILL_LEVEL_UP_DATA>(); }

  void refresh() override { skills.show(FairySystem::getInstance().firstSkills()); }

  const FairyRecord* fairy() const { return FairySystem::getInstance().getFairyInfo(fairyId); }

  // The slot in which a skill sits as it is now, or 0.
  static int slotOf(const FairyRecord& fairy, const FairySkillConfig& first) {
    // A slot holds the id of the level that the skill has reached, so the first id is turned into
    // the grown one before comparing. Slots count from 1, which leaves 0 free for "in no slot".
    for (int slot = 1; slot <= FAIRY_SLOTS; ++slot)
      if (fairy.skillAt(slot) == FairySystem::getInstance().grownSkill(first.skillId).skillId) return slot;
    return 0;
  }

  void fillRow(ElemList& elems, const FairySkillConfig& first) {
    fillFairySkillRow(elems, first, fairy());
    elems.get("act").setTitle(Localize_cns(fairy() && slotOf(*fairy(), first) ? "CANSEL_USE_SKILL" : "USE"));
  }

  // If the window was opened for slot 2 and the skill already sits in slot 4, slot 4 is sent with
  // skill 0 to empty it. A skill not in use goes into slot 2, named by its first level.
  void onUseSkill(const FairySkillConfig& first) {
    if (!fairy()) return;
    const int used = slotOf(*fairy(), first);
    Send<C2G_FAIRY_SET_SKILL>(
        {.fairyEntryId = fairy()->entryId, .pos = used ? used : pos, .skillId = used ? 0 : first.skillId});
  }

  int64_t fairyId = 0;
  int pos = 1;
  RecordList<FairySkillConfig> skills;
};

REGISTER_WND(FairySkillListFrame);

}  // namespace

void showFairySkillListFrame(int64_t fairyId, int slot, BaseWnd* opener) {
  windowOf<FairySkillListFrame>().choose(fairyId, slot, opener);
}
