/*
 * Lists the dragon skills of the table, each with a button to set it or take it back. A press just
 * sends the wish; the row changes when one of the events in refreshOn brings a refresh and fill
 * reads the new state. Skills above the dragon's level show what they require in place of the
 * button.
 */
#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// All that a holy dragon can learn. The server places a skill into a free slot.
struct HolyDragonSkillListFrame final : SlideWnd {
  void onLoad() override {
    slidesOut = false;
    buildScreen("HOLY_DRAGON_TEXT12", Layer::Top);
    CreateElem({scroll("scroll", {24, 80, 600, 772})});
    skills.create(elem<Scroll>("scroll"), {.row = {586, 130}, .gap = 6, .hasBar = false},
                  {
                      panel("bg", "tips_xinXiDi", {0, 0, 586, 130}),
                      panel("frame", "kuang03", {14, 16, 98, 98}),
                      picture("icon", "", {20, 22, 86, 86}),
                      label("name", "HT_20_cc_stroke", {120, 16, 300, 34}),
                      richLabel("info", "ht_18_cc", {120, 52, 300, 62}).colour("ublack"),
                      button("use", "anNiu13_default", {436, 32, 136, 66}).inFont("ht_20_cc_stroke"),
                      richLabel("locked", "ht_20_cc", {420, 20, 160, 90}).colour("red"),
                  },
                  {&HolyDragonSkillListFrame::fill, this});
    skills.on("use", {&HolyDragonSkillListFrame::onUse, this});
    refreshOn(DRAGON_HATCH_INFO, ITEM_UPDATE, DRAGON_SET_SKILL);
  }
  void askServer() override { Send<C2G_DRAGON_INFO>(); }
  void refresh() override { skills.show(DragonTables::get().skills); }

  static const DragonRecord* dragon() { return DragonSystem::getInstance().getDragonInfo(); }
  static bool isSet(int skill) {
    return findBy(DragonSystem::getInstance().getDragonSkillList(), &DragonSkill::skill, skill);
  }
  static bool hasFreeSlot() {
    // The first slot is not part of skillSlot, so a skillSlot of 1 means two slots, and two skills
    // in use leave none free. Without a record there are no slots at all.
    const int slots = dragon() ? dragon()->skillSlot + 1 : 0;
    return std::ssize(DragonSystem::getInstance().getDragonSkillList()) < slots;
  }

  void fill(ElemList& row, const DragonSkillConfig& skill) {
    // Without a record the dragon counts as level 0, and any skill that asks for more is locked.
    const bool locked = skill.level() > (dragon() ? dragon()->level : 0);
    row.get("icon").setImage("skill_" + skill.icon);
    row.get("name").setTitle(skill.name);
    row.get("info").setTitle(skill.info);
    row.get("locked").setVisible(locked);
    row.get("locked").setTitle(Localize_cns("HOLY_DRAGON_TEXT14", skill.level(), skill.star()));
    row.get("use").setVisible(!locked);
    row.get("use").setImage(isSet(skill.Id) ? "anNiu13_pressed" : "anNiu13_default");
    row.get("use").setTitle(Localize_cns(isSet(skill.Id) ? "CANCEL" : "USE"));
    // A skill in use stays active even when all slots are full, or the player could not take it
    // back to make room.
    row.get("use").setGrey(!isSet(skill.Id) && !hasFreeSlot());
  }
  void onUse(const DragonSkillConfig& skill) {
    // Whether to set or cancel is decided at the press, by the same test that fill uses for the
    // button's words. The index carries the skill's Id, not a row or a slot.
    Send<C2G_DRAGON_SKILL_SET>({.btype = isSet(skill.Id) ? "cancel" : "set", .index = skill.Id});
  }

  RecordList<DragonSkillConfig> skills;
};

REGISTER_WND(HolyDragonSkillListFrame);

}  // namespace
