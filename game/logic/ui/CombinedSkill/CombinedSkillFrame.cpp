#include "game/logic/ui/CombinedSkill/CombinedSkillFrame.h"

#include <algorithm>

#include "game/logic/global/CrossServer.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t PLACES = 5;
constexpr float ROW = 195, DESCRIPTION = 80;

class CombinedSkillFrame final : public SlideWnd, public wnd::CombinedSkillFrame {
  void showCombinedSkillFrame(BattleQueueType queue, FreePets pets, bool viewOnly) override {
    queueType = queue;
    checkAbleList = std::move(pets);
    showType = viewOnly;
    isVisible() ? refreshFrame() : showWnd();
  }

  void onLoad() override {
    buildScreen("COMBINED_TIPS1", Layer::Modal);
    CreateElem({
        {.index_type = RICH_DISPLAYER, .name = "header", .x = 30, .y = 76, .w = 590, .h = 90},
        {.index_type = SCROLL_WIDGET, .name = "scroll", .x = 25, .y = 172, .w = 600, .h = 660},
        {.index_type = BUTTON, .name = "gear_btn", .font = "ht_24_cc_stroke", .titleKey = "GEN_TIPS31", .image = "anNiu2_default", .x = 230, .y = 850, .w = 180, .h = 76, .event_name = MOUSE_UP, .fun_index = &CombinedSkillFrame::onGear},
    });
    std::string header;
    for (const char* line : {"COMBINED_TIPS2", "COMBINED_TIPS3", "COMBINED_TIPS4"}) header += (header.empty() ? "#GANTANHAO " : "#br#GANTANHAO ") + Localize_cns(line);
    AddRdContent(elem<RichDisplayer>("header"), header, {.defalut_font = "ht_18_lc", .default_color = "linen"});
    rows.clear();
    whileShown(SKILL_COMBINED_UPDATE, &CombinedSkillFrame::updateWnd);
  }

  void onShow() override {
    CombinedSkillSystem::getInstance().applyUsedSkillList(queueType);
    refreshFrame();
    SlideWnd::onShow();
  }
  void onHide() override {
    guard.reset();
    SlideWnd::onHide();
  }
  void updateWnd(const LineupSkills& change) {
    if (change.queueType == queueType) refreshFrame();
  }

  // --- the pets

  bool isPetAvailable(int pet) const {
    const auto variants = variantsOf(pet);
    return checkAbleList && std::find_first_of(checkAbleList->begin(), checkAbleList->end(), variants.begin(), variants.end()) != checkAbleList->end();
  }
  bool isUsed(int skill) const { return contains(CombinedSkillSystem::getInstance().getSkillUsed(queueType), skill); }
  bool isUsable(const CombinedSkill& skill) const {
    return CombinedSkillSystem::checkSkillUnlock(skill) && std::all_of(skill.pets.begin(), skill.pets.end(), [&](int pet) {
      const PetRecord* owned = CombinedSkillSystem::getPetInfoFromSystem(pet);
      return owned && isPetAvailable(pet) && !CombinedSkillSystem::petQualityCheck(skill, *owned);
    });
  }
  // Why a pet keeps the skill from being used. Only the major one must be free.
  std::optional<std::string> blockOf(const CombinedSkill& skill, int pet) const {
    const PetRecord* owned = CombinedSkillSystem::getPetInfoFromSystem(pet);
    const PetTemplate* config = PetSystem::getInstance().config(pet);
    if (!owned) return Localize_cns("COMBINED_TIPS12", config ? config->Name : "");
    if (pet == skill.pets[0] && !isPetAvailable(pet)) return Localize_cns("COMBINED_TIPS15");
    return CombinedSkillSystem::petQualityCheck(skill, *owned);
  }

  // --- the rows: the skills in use, then those that can be used, then the others

  void refreshFrame() {
    std::vector<const CombinedSkill*> skills;
    for (const CombinedSkill& skill : CombinedSkillSystem::getInstance().getAllSkillConfig()) skills.push_back(&skill);
    const auto others = std::stable_partition(skills.begin(), skills.end(), [this](const CombinedSkill* skill) { return isUsed(skill->Id); });
    std::stable_partition(others, skills.end(), [this](const CombinedSkill* skill) { return isUsable(*skill); });
    auto& scroll = elem<Scroll>("scroll");
    while (rows.size() < skills.size()) buildRow(scroll);
    float y = 0;
    for (size_t i = 0; i < rows.size(); ++i) {
      rows[i].control->setVisible(i < skills.size());
      if (i >= skills.size()) continue;
      rows[i].control->setPos(7, y);
      y += fillRow(rows[i], *skills[i]);
    }
    scroll.setContentSize(Size{scroll.w(), y});
    elem("gear_btn").setVisible(!showType);
  }

  struct Row {
    Ref<Control> control;
    ElemList elems;
    int skill = 0;
  };

  void buildRow(Scroll& scroll) {
    const size_t number = rows.size();
    Row& row = rows.emplace_back();
    row.control = &scroll.content().add<Control>("row" + std::to_string(number + 1));
    ::CreateElem({{.index_type = LABEL, .name = "bg", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = 585, .h = ROW - 5},
                  {.index_type = BUTTON, .name = "icon", .image = "skill_", .x = 16, .y = 14, .w = 84, .h = 84},
                  {.index_type = LABEL, .name = "lock", .image = "suo_lock", .x = 70, .y = 64, .w = 38, .h = 38},
                  {.index_type = LABEL, .name = "name", .font = "ht_24_lc_stroke", .x = 118, .y = 8, .w = 440, .h = 32},
                  {.index_type = RICH_DISPLAYER, .name = "des", .x = 118, .y = 40, .w = 450, .h = 64},
                  {.index_type = PLAIN_WINDOW, .name = "strip", .x = 0, .y = 110, .w = 585, .h = 80},
                  {.index_type = BUTTON, .name = "upgrade_btn", .parent = "strip", .font = "ht_18_cc_stroke", .titleKey = "COMBINED_TIPS24", .image = "anNiu7_default", .x = 366, .y = 12, .w = 100, .h = 52},
                  {.index_type = BUTTON, .name = "use_btn", .parent = "strip", .font = "ht_20_cc_stroke", .image = "anNiu2_default", .x = 472, .y = 12, .w = 100, .h = 52},
                  {.index_type = LABEL, .name = "note", .parent = "strip", .font = "ht_18_cc", .x = 466, .y = 14, .w = 112, .h = 48}},
                 *row.control, row.elems, this);
    for (size_t place = 0; place < PLACES; ++place) AddElem<UIPetIconBox>(row.elems.get("strip"), row.elems, "pet" + std::to_string(place + 1), {18 + 69 * float(place), 8, 60, 60});
    row.elems.get("icon").on(MOUSE_UP, {[this, number] { onClickSkillIcon(rows[number].skill); }, this});
    row.elems.get("use_btn").on(MOUSE_UP, {[this, number] { onClickUse(rows[number].skill); }, this});
    row.elems.get("upgrade_btn").on(MOUSE_UP, {[this, number] { onClickQiangHua(rows[number].skill); }, this});
  }

  // Gives the height of the row: a long description makes it taller.
  float fillRow(Row& row, const CombinedSkill& skill) {
    const SkillSystem& texts = SkillSystem::getInstance();
    ElemList& elems = row.elems;
    row.skill = skill.Id;
    const bool locked = !CombinedSkillSystem::checkSkillUnlock(skill);
    elems.get("icon").setImage(texts.getSkillIcon(skill.Id));
    elems.get("name").setTitle(texts.getSkillName(skill.Id));
    elems.get("lock").setVisible(locked);
    elems.get("strip").setVisible(!locked);
    auto& des = elems.get<RichDisplayer>("des");
    AddRdContent(des, locked ? CombinedSkillSystem::getUnlockDes(skill) : texts.getSkillDes(skill.Id), {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    const float excess = locked ? -80 : std::max(0.f, des.textSize().h - DESCRIPTION + 16);
    des.setSize(450, 64 + std::max(excess, 0.f));
    elems.get("strip").setPos(0, 110 + excess);
    row.control->setSize(585, ROW + excess);
    elems.get("bg").setSize(585, ROW - 5 + excess);
    if (!locked) fillStrip(elems, skill);
    return ROW + excess;
  }

  void fillStrip(ElemList& elems, const CombinedSkill& skill) {
    const bool used = isUsed(skill.Id);
    bool blocked = false;
    for (size_t place = 0; place < PLACES; ++place) {
      auto& icon = elems.get<UIPetIconBox>("pet" + std::to_string(place + 1));
      icon.setVisible(place < skill.pets.size());
      if (!icon.isVisible()) continue;
      const auto block = used ? std::nullopt : blockOf(skill, skill.pets[place]);
      blocked |= block.has_value();
      icon.setPetIcon(skill.pets[place], PetIconType::PET, place == 0 ? Localize_cns("COMBINED_TIPS5") : "");
      icon.setGrey(block.has_value());
      icon.on(MOUSE_UP, {[block] {
        if (block) MsgSystem::AddTagTips(*block);
      }});
    }
    elems.get("upgrade_btn").setVisible(CombinedSkillSystem::getInstance().level(skill.Id, 0));
    elems.get("use_btn").setVisible(!blocked);
    elems.get("use_btn").setEnabled(!showType);
    elems.get("use_btn").setTitle(Localize_cns(used ? "CANCEL" : "USE"));
    elems.get("note").setTitle(blocked ? Localize_cns("COMBINED_TIPS14") : "");
  }

  // --- the presses

  bool checkClickEvent() {
    if (guard.pass()) return true;
    MsgSystem::AddTagTips(Localize_cns("COMBINED_TIPS19"));
    return false;
  }
  void onClickUse(int skill) {
    if (checkClickEvent()) Send<C2G_ROLE_USE_COMBINED_SKILL>({.queueType = queueType, .skillId = skill});
  }
  void onClickQiangHua(int skill) {
    if (IsInGlobalActvity()) return MsgSystem::AddTagTips(Localize_cns("GLOBAL_LADDER_TIPS29"));
    if (checkClickEvent()) getWindow<wnd::CombinedSkillUpgradeFrame>()->showUpgradeFrame(skill, showType);
  }
  void onClickSkillIcon(int skill) {
    const SkillSystem& texts = SkillSystem::getInstance();
    if (checkClickEvent()) getWindow<wnd::AwakeSkillHintFrame>()->showTips(texts.getSkillName(skill), texts.getSkillIcon(skill), texts.getSkillDes(skill));
  }
  void onGear() { getWindow<wnd::EmbattleFrame>()->onOpenArrayGemFrame(); }

  BattleQueueType queueType = BattleQueueType::Campaign;
  FreePets checkAbleList;
  bool showType = false;  // only to be looked at
  std::vector<Row> rows;
  ClickGuard guard{1000};
};

REGISTER_WND(CombinedSkillFrame, {.path = "CombinedSkill/CombinedSkillFrame"});

}  // namespace
