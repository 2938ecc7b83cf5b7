// How pets and skills fare in the contests: a row of tabs for each, and below them who won how often.

#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/strength/DataSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/Skill/SkillInfoFrame.h"
#include "game/logic/ui/Strength/DataPetFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr Size ROW{585, 115};

struct DataFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("DATA_TIPS1", {.look = "Wnd/template12"});
    CreateElem({
        button("rules", "TKZTshuoMing", {576, 8, 50, 50}, &DataFrame::onRules),
        tabs("first_menu", {20, 74, 600, 56}, titles(2, RoleSystem::chenkFunctionIsOpen("league") ? league : wudouteam),
             &DataFrame::onClickType),
        tabs("second_menu", {20, 138, 600, 56}, titles(6, PET_SKILL_USAGE), &DataFrame::onClickKind),
        scroll("pets", {28, 206, 596, 640}),
        scroll("skills", {28, 206, 596, 640}),
        richText("note", {28, 862, 480, 70}),
    });
    AddRdContent(elem<RichDisplayer>("note"), Localize_cns("DATA_TIPS16"), {.defalut_font = "ht_18_lc"});

    ElemTable row{
        panel("bg", "wuPinhengTiao", {0, 0, ROW.w, ROW.h}),
        label("name", "ht_22_lc_stroke", {120, 10, 270, 32}),
        label("rate", "ht_20_lc", {120, 44, 270, 28}).colour("lime"),
        label("battles", "ht_20_lc", {120, 74, 270, 28}).colour("oldlace"),
    };
    ElemTable petRow = row, skillRow = row;
    petRow.push_back(control<UIPetIconBox>("head", {18, 17, 80, 80}));
    petRow.push_back(button("detail", "anNiu2_default", {410, 24, 156, 66}).says("CHAKANXIANGQING", "ht_20_cc_stroke"));
    skillRow.push_back(panel("frame", "kuang_1", {13, 12, 90, 90}));
    skillRow.push_back(button("icon", "", {20, 19, 76, 76}));
    pets.create(elem<Scroll>("pets"), {.row = ROW, .none = "DATA_NONE"}, std::move(petRow),
                {&DataFrame::fillPet, this});
    pets.on("head", {[](const UsageRecord& pet) { showKindOfPet(pet.id); }});
    pets.on("detail", {[this](const UsageRecord& pet) { showDataPetFrame(type, pet.id); }, this});
    skills.create(elem<Scroll>("skills"), {.row = ROW, .none = "DATA_NONE"}, std::move(skillRow),
                  {&DataFrame::fillSkill, this});
    skills.on("icon", {[this](const UsageRecord& skill) { showSkillInfoFrame(home(), skill.id); }, this}, CLICK);
    skills.on("icon", {&DataFrame::explain, this}, LONG_PRESS);
    refreshOn(STATISTICS_UPDATE);
  }
  static std::vector<std::string> titles(int first, int count) {
    std::vector<std::string> keys;
    for (int i = 0; i < count; ++i) keys.push_back("DATA_TIPS" + std::to_string(first + i));
    return keys;
  }

  void askServer() override { DataSystem::applyStatisticsData(type, kind); }

  void onClickType(const GuiArgs& args) { choose(opStatisticType(champion + args.index), kind); }
  void onClickKind(const GuiArgs& args) { choose(type, StatisticKind(PET_USAGE + args.index)); }
  void choose(opStatisticType newType, StatisticKind newKind) {
    type = newType;
    kind = newKind;
    refresh();
    DataSystem::applyStatisticsData(type, kind);
  }

  void refresh() override {
    elem<TabRow>("first_menu").choose(type - champion);
    elem<TabRow>("second_menu").choose(kind - PET_USAGE);
    auto records = DataSystem::getInstance().getDataWithIndex(type, kind);
    const bool ofPets = kind == PET_USAGE;
    elem("pets").setVisible(ofPets);
    elem("skills").setVisible(!ofPets);
    std::erase_if(records, [&](const UsageRecord& record) {
      return ofPets ? !PetSystem::getInstance().config(record.id) : skillInfo(home(), record.id).name.empty();
    });
    (ofPets ? pets : skills).show(std::move(records));
  }

  static void fillPet(ElemList& row, const UsageRecord& pet) {
    row.get<UIPetIconBox>("head").setPetIcon(pet.id);
    row.get("name").setTitleColour(PetSystem::getInstance().colour(pet.id));
    fill(row, PetSystem::getInstance().config(pet.id)->Name, pet, "DATA_TIPS14");
  }
  void fillSkill(ElemList& row, const UsageRecord& skill) {
    const SkillInfo info = skillInfo(home(), skill.id);
    row.get("icon").setImage(info.icon);
    fill(row, info.name, skill, "DATA_TIPS11");
  }
  static void fill(ElemList& row, const std::string& name, const UsageRecord& record, const char* battlesKey) {
    row.get("name").setTitle(name);
    row.get("rate").setTitle(Localize_cns("DATA_TIPS10", winRateText(record)));
    row.get("battles").setTitle(Localize_cns(battlesKey, record.battles()));
  }

  SkillHome home() const { return SkillHome(kind - 1); }
  void explain(const UsageRecord& skill) {
    const SkillInfo info = skillInfo(home(), skill.id);
    const auto& shown = skills.records();
    const auto row = std::ranges::find(shown, skill.id, &UsageRecord::id) - shown.begin();
    showCommonTipsFrame(info.name, info.des, *skills.rows().getItemWindow(int(row))->child("icon"));
  }
  void onRules() { showRules("tongji"); }

  opStatisticType type = champion;
  StatisticKind kind = PET_USAGE;
  RecordList<UsageRecord> pets, skills;
};

REGISTER_WND(DataFrame, {.mode = LOAD_RECYCLE});
const RegisterMenuButton STATISTICS({.menu = "SecondMenuFrame",
                                     .name = "data",
                                     .titleKey = "MENU_DATA",
                                     .image = "shu_data",
                                     .order = 3,
                                     .window = "DataFrame",
                                     .open = [] { windowOf<DataFrame>().showOutOf("SecondMenuFrame/data"); }});

}  // namespace
