/*
 * Lists the combined skills for one lineup and asks the server to put one into use or take it out.
 * The entry function stores the lineup, the shared list of free pets and the view-only flag;
 * showing the window requests the skills in use, and an update for that lineup leads to refresh(),
 * which orders the skills and hands them to the row list. fillRow() writes one row and calls
 * fillStrip() for the pets and buttons of an unlocked skill. A press on the use button changes no
 * state here: the rows follow what CombinedSkillSystem holds.
 */
#include "game/logic/ui/CombinedSkill/CombinedSkillFrame.h"

#include <algorithm>

#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/CombinedSkill/CombinedSkillUpgradeFrame.h"
#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

// The pet icons built for each row. fillStrip() looks at no pet beyond this number, so a skill
// with more pets needs a larger one.
constexpr size_t PLACES = 5;
// ROW is the height of a row whose description fits into DESCRIPTION; what a longer text needs
// beyond that is added to both the row and the place of its strip.
constexpr float ROW = 195, DESCRIPTION = 80;

struct CombinedSkillFrame final : SlideWnd {
  void showCombinedSkillFrame(BattleQueueType queue, FreePets pets, bool viewOnly) {
    // All three are stored before the window shows, because onShow() sends its request with
    // queueType and the rows are filled from the other two.
    queueType = queue;
    checkAbleList = std::move(pets);
    showType = viewOnly;
    showAnew();
  }

  void onLoad() override {
    buildScreen("COMBINED_TIPS1", Layer::Modal);
    CreateElem({
        richText("header", {30, 76, 590, 90}),
        scroll("scroll", {25, 172, 600, 645}),
        richText("by_tap", {145, 842, 390, 60}),
    });
    addTitledButton(*mRootFrame, "gear_btn", "tbxt_zhuangBei", "GEN_TIPS31", {50, 830, 71, 71},
                    {&CombinedSkillFrame::onGear, this});
    std::string header;
    for (const char* line : {"COMBINED_TIPS2", "COMBINED_TIPS3", "COMBINED_TIPS4"})
      header += (header.empty() ? "#GANTANHAO" : "#br#GANTANHAO") + Localize_cns(line);
    const FontRecord small{.defalut_font = "ht_18_lc", .default_color = "linen"};
    AddRdContent(elem<RichDisplayer>("header"), header, small);
    AddRdContent(elem<RichDisplayer>("by_tap"), Localize_cns("COMBINED_BY_TAP"), small);
    ElemTable row = {
        panel("bg", "wuPinhengTiao", {0, 0, 585, ROW}),
        picture("icon_bg", "kuang_1", {14, 10, 92, 92}),
        button("icon", "skill_", {20, 16, 80, 80}),
        picture("lock", "suo_lock", {70, 64, 38, 38}),
        label("name", "ht_24_lc_stroke", {118, 8, 440, 30}),
        richText("des", {118, 36, 450, 90}),
        label("reason", "ht_28_cc", {400, 124, 170, 50}).says("COMBINED_NOT_LEARNED").colour("ublack"),
        area("strip", {0, 110, 585, 80}),
        button("upgrade_btn", "anNiu7_default", {366, 12, 100, 52})
            .in("strip")
            .says("COMBINED_TIPS24", "ht_18_cc_stroke"),
        button("use_btn", "anNiu2_default", {472, 12, 100, 52}).in("strip").inFont("ht_20_cc_stroke"),
        label("note", "ht_20_cc", {466, 14, 112, 48}).colour("white").in("strip"),
    };
    // Places count from 0 but the names from 1: place 0 is "pet1" at x 18, place 4 is "pet5" at 18
    // + 69 * 4 = 294. It ends at 354, just short of the upgrade button at 366.
    for (size_t place = 0; place < PLACES; ++place)
      row.push_back(
          control<UIPetIconBox>("pet" + std::to_string(place + 1), {18 + 69 * float(place), 8, 60, 60}).in("strip"));
    rows.create(elem<Scroll>("scroll"),
                {.row = {585, ROW}, .gap = 0, .centred = true, .hasBar = false, .ownHeights = true}, std::move(row),
                {&CombinedSkillFrame::fillRow, this});
    rows.on("icon", {&CombinedSkillFrame::onClickSkillIcon, this});
    rows.on("use_btn", {&CombinedSkillFrame::onClickUse, this});
    rows.on("upgrade_btn", {&CombinedSkillFrame::onClickQiangHua, this});
    whileShown(SKILL_COMBINED_UPDATE, &CombinedSkillFrame::updateWnd);
  }

  void onShow() override {
    CombinedSkillSystem::getInstance().applyUsedSkillList(queueType);
    SlideWnd::onShow();
    // There is one offset for the window, not one for each lineup, so another lineup opens at the
    // same scroll position.
    elem<Scroll>("scroll").setOffset(offset);
  }
  void onHide() override {
    offset = elem<Scroll>("scroll").offset();  // the list stays where it was, also when it is opened anew
    SlideWnd::onHide();
  }
  void updateWnd(const LineupSkills& change) {
    // The rows show a single lineup, so changes to the others are passed over.
    if (change.queueType == queueType) refresh();
  }

  // --- the pets

  bool isPetAvailable(int pet) const {
    // A pet is free when at least one of its variants is in the list: with 7 and 12 free, a pet
    // whose variants are 12 and 13 passes. Without a list no pet is free.
    const auto variants = variantsOf(pet);
    return checkAbleList && std::find_first_of(checkAbleList->begin(), checkAbleList->end(), variants.begin(),
                                               variants.end()) != checkAbleList->end();
  }
  bool isUsed(int skill) const { return contains(CombinedSkillSystem::getInstance().getSkillUsed(queueType), skill); }
  // Serves the order of the rows only. It asks that each pet be free, whereas the use button goes
  // by blockOf(), which asks this of the first pet alone. An empty result of petQualityCheck()
  // means that the quality suffices.
  bool isUsable(const CombinedSkill& skill) const {
    return CombinedSkillSystem::checkSkillUnlock(skill) &&
           std::all_of(skill.pets.begin(), skill.pets.end(), [&](int pet) {
             const PetRecord* owned = CombinedSkillSystem::getPetInfoFromSystem(pet);
             return owned && isPetAvailable(pet) && !CombinedSkillSystem::petQualityCheck(skill, *owned);
           });
  }
  // Why a pet keeps the skill from being used. Only the major one must be free.
  std::optional<std::string> blockOf(const CombinedSkill& skill, int pet) const {
    // The first reason found is the one the player reads. Ownership must come first, since the
    // quality check dereferences the record; a pet without a config still gets the text, with an
    // empty name.
    const PetRecord* owned = CombinedSkillSystem::getPetInfoFromSystem(pet);
    const PetTemplate* config = PetSystem::getInstance().config(pet);
    if (!owned) return Localize_cns("COMBINED_TIPS12", config ? config->Name : "");
    if (pet == skill.pets[0] && !isPetAvailable(pet)) return Localize_cns("COMBINED_TIPS15");
    return CombinedSkillSystem::petQualityCheck(skill, *owned);
  }

  // --- the rows: the skills in use, then those that can be used, then the others

  void refresh() override {
    std::vector<CombinedSkill> skills = CombinedSkillSystem::getInstance().getAllSkillConfig();
    // Both partitions are stable, so the config order survives within each group, and the second
    // starts behind the skills in use. With skills 1 to 5, 4 in use and 2 and 5 usable, the first
    // gives 4 1 2 3 5 and the second 4 2 5 1 3.
    const auto others = std::stable_partition(skills.begin(), skills.end(),
                                              [this](const CombinedSkill& skill) { return isUsed(skill.Id); });
    std::stable_partition(others, skills.end(), [this](const CombinedSkill& skill) { return isUsable(skill); });
    rows.show(std::move(skills));
    mRootFrame->child("gear_btn")->setVisible(!showType);
  }

  // A long description makes the row taller.
  void fillRow(ElemList& elems, const CombinedSkill& skill) {
    const SkillSystem& texts = SkillSystem::getInstance();
    const bool locked = !CombinedSkillSystem::checkSkillUnlock(skill);
    elems.get("icon").setImage(texts.getSkillIcon(skill.Id));
    elems.get("name").setTitle(texts.getSkillName(skill.Id));
    for (const char* part : {"lock", "reason"}) elems.get(part).setVisible(locked);
    elems.get("strip").setVisible(!locked);
    auto& des = elems.get<RichDisplayer>("des");
    AddRdContent(des, locked ? CombinedSkillSystem::getUnlockDes(skill) : texts.getSkillDes(skill.Id),
                 {.defalut_font = locked ? "ht_24_cc" : "ht_20_cc", .default_color = "ublack", .no_change_font = true});
    // A text 110 high gives an excess of 30: the description becomes 120 high, the strip moves to
    // y 140 and the row grows to 225. The sizes are worked out from the constants, not from the
    // present ones, so a row filled again with a shorter text shrinks back.
    const float excess = std::max(0.f, des.textSize().h - DESCRIPTION);
    des.setSize(450, 90 + excess);
    elems.get("strip").setPos(0, 110 + excess);
    for (const char* part : {"", "bg"}) elems.get(part).setSize(elems.get(part).w(), ROW + excess);
    if (!locked) fillStrip(elems, skill);
  }

  void fillStrip(ElemList& elems, const CombinedSkill& skill) {
    const bool used = isUsed(skill.Id);
    bool blocked = false;
    for (size_t place = 0; place < PLACES; ++place) {
      auto& icon = elems.get<UIPetIconBox>("pet" + std::to_string(place + 1));
      icon.setVisible(place < skill.pets.size());
      if (!icon.isVisible()) continue;
      // A skill in use is not checked for blocks, so its button stays visible and it can be taken
      // out even when a pet of it is no longer free.
      const auto block = used ? std::nullopt : blockOf(skill, skill.pets[place]);
      blocked |= block.has_value();
      icon.setPetIcon(skill.pets[place], PetIconType::PET, place == 0 ? Localize_cns("COMBINED_TIPS5") : "");
      icon.setGrey(block.has_value());
      // The handler holds its own copy of the reason, because it runs long after this loop has
      // ended.
      icon.on(MOUSE_UP, {[block] {
                if (block) MsgSystem::AddTagTips(*block);
              }});
    }
    // A skill without an entry for level 0 has nothing to upgrade and gets no button.
    elems.get("upgrade_btn").setVisible(CombinedSkillSystem::getInstance().level(skill.Id, 0));
    elems.get("upgrade_btn").setGrey(IsInGlobalActvity());  // it can be raised at home alone
    // The note below takes the place of the hidden button. The button also stays disabled until
    // the lineup's used skills are known, since without them the row can't tell USE from CANCEL.
    elems.get("use_btn").setVisible(!blocked);
    // Whoever presses it for a skill that is in use already takes it out of use.
    elems.get("use_btn").setEnabled(!showType && CombinedSkillSystem::getInstance().isKnown(queueType));
    // Greyed when the lineup is full. Were mostCombined 2 and two skills in use, a third would be
    // grey while those two keep their colour, as pressing them frees a place.
    elems.get("use_btn").setGrey(!used &&
                                 CombinedSkillSystem::getInstance().getSkillUsed(queueType).size() >= mostCombined);
    elems.get("use_btn").setTitle(Localize_cns(used ? "CANCEL" : "USE"));
    elems.get("note").setTitle(blocked ? Localize_cns("COMBINED_TIPS14") : "");
  }

  // --- the presses

  bool checkClickEvent() {
    // One guard serves the three handlers that call this, so a press on one row also counts
    // against a quick press on another.
    if (guard.pass()) return true;
    tip("COMBINED_TIPS19");
    return false;
  }
  void onClickUse(const CombinedSkill& skill) {
    // The same message goes out for USE and for CANCEL; it names the lineup and the skill but not
    // which of the two is meant.
    if (checkClickEvent()) Send<C2G_ROLE_USE_COMBINED_SKILL>({.queueType = queueType, .skillId = skill.Id});
  }
  void onClickQiangHua(const CombinedSkill& skill) {
    // Stands before the guard, so that this refusal is told at each press and doesn't use up the
    // guard.
    if (IsInGlobalActvity()) return tip("GLOBAL_LADDER_TIPS29");
    if (checkClickEvent()) showCombinedSkillUpgradeFrame(skill.Id, showType);
  }
  void onClickSkillIcon(const CombinedSkill& skill) {
    const SkillSystem& texts = SkillSystem::getInstance();
    if (checkClickEvent())
      showAwakeSkillHintFrame(texts.getSkillName(skill.Id), texts.getSkillIcon(skill.Id), texts.getSkillDes(skill.Id));
  }
  void onGear() { showEmbattlePetGear(); }

  BattleQueueType queueType = BattleQueueType::Campaign;
  FreePets checkAbleList;
  bool showType = false;  // only to be looked at
  RecordList<CombinedSkill> rows;
  ClickGuard guard{*this, Log::isDebug() ? 10 : 1000};
  float offset = 0;
};

REGISTER_WND(CombinedSkillFrame);

}  // namespace

void showCombinedSkillFrame(BattleQueueType queue, FreePets checkAbleList, bool viewOnly) {
  windowOf<CombinedSkillFrame>().showCombinedSkillFrame(queue, std::move(checkAbleList), viewOnly);
}
