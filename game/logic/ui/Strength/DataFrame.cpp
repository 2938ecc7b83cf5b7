// How pets and skills fare in the contests: a row of tabs for each, and below them who won how often.

#include <algorithm>
#include <array>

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
constexpr auto WAY = "SecondMenuFrame/data";

// The contest in type and its entry in kinds together name one page. A touch on a tab changes one
// of them and calls turn(), which asks the server and redraws; refresh() sets the tabs, lets
// page() build the list if it is new, hides the others and fills the one in view.
struct DataFrame final : UnfoldWnd {
  void onLoad() override {
    // Used both as the highest contest allowed and as the number of upper tabs, which agree as
    // long as champion is 1.
    const opStatisticType last = RoleSystem::chenkFunctionIsOpen("league") ? league : wudouteam;
    type = std::min(type, last);  // the league may have closed since he was here
    opensFrom = WAY;
    buildScreen("DATA_TIPS1", {.look = "Wnd/template12"});
    CreateElem({
        button("rules", "TKZTshuoMing", {576, 8, 50, 50}, &DataFrame::onRules),
        tabs("first_menu", {20, 74, 600, 56}, titles(2, last), &DataFrame::onClickType),
        richText("note", {28, 862, 480, 70}),
    });
    // Lower tabs are made for each contest, even for a closed league, because refresh() goes
    // through all of them up to league.
    for (int each = champion; each <= league; ++each)
      CreateElem({tabs(kindsOf(each), {20, 138, 600, 56}, titles(6, PET_SKILL_USAGE), &DataFrame::onClickKind)});
    AddRdContent(elem<RichDisplayer>("note"), Localize_cns("DATA_TIPS16"), {.defalut_font = "ht_18_lc"});
    // Lists left from an earlier load belong to the scrolls of that load; with the map empty,
    // page() builds them again on the new ones.
    pages.clear();
    refreshOn(STATISTICS_UPDATE);
  }
  // Makes keys with running numbers: titles(2, 3) gives DATA_TIPS2, DATA_TIPS3 and DATA_TIPS4.
  static std::vector<std::string> titles(int first, int count) {
    std::vector<std::string> keys;
    for (int i = 0; i < count; ++i) keys.push_back("DATA_TIPS" + std::to_string(first + i));
    return keys;
  }
  static std::string kindsOf(int type) { return "second_menu" + std::to_string(type); }

  // --- the pages: one for each kind in each contest
  StatisticKind kind() const { return StatisticKind(PET_USAGE + kinds[type]); }
  bool ofPets() const { return kind() == PET_USAGE; }
  // Serves as the name of the scroll and as the key in pages, so that refresh() can find one by
  // the other.
  std::string pageName() const { return format("window_menu%d_%dscroll", int(type), int(kind())); }

  RecordList<UsageRecord>& page() {
    const std::string name = pageName();
    // The empty list is put into the map first and built there. Map entries stay where they are
    // when others are added, so the returned reference remains good.
    const auto [found, isNew] = pages.try_emplace(name);
    if (isNew) build(name, found->second);
    return found->second;
  }
  // Which columns and handlers the row gets depends on ofPets(), so type and kinds must already
  // stand for the page that is being built.
  void build(const std::string& name, RecordList<UsageRecord>& list) {
    CreateElem({scroll(name, {28, 206, 596, 640})});
    ElemTable row{
        panel("bg", "wuPinhengTiao", {0, 0, ROW.w, ROW.h}),
        label("name", "ht_22_lc_stroke", {120, 10, 270, 32}),
        label("rate", "ht_20_lc", {120, 44, 270, 28}).colour("lime"),
        label("battles", "ht_20_lc", {120, 74, 270, 28}).colour("oldlace"),
    };
    const ListShape shape{.row = ROW};
    if (ofPets()) {
      row.push_back(control<UIPetIconBox>("head", {18, 17, 80, 80}));
      row.push_back(button("detail", "anNiu2_default", {410, 24, 156, 66}).says("CHAKANXIANGQING"));
      list.create(elem<Scroll>(name), shape, std::move(row), {&DataFrame::fillPet, this});
      list.on("head", {[](const UsageRecord& pet) { showKindOfPet(pet.id); }});
      list.on("detail", {[this](const UsageRecord& pet) { showDataPetFrame(type, pet.id); }, this});
    } else {
      row.push_back(panel("frame", "kuang_1", {13, 12, 90, 90}));
      row.push_back(button("icon", "", {20, 19, 76, 76}));
      list.create(elem<Scroll>(name), shape, std::move(row), {&DataFrame::fillSkill, this});
      // home() is worked out at the touch, not here. It fits the skill because refresh() hides all
      // pages but the one that belongs to the current kind.
      list.on("icon", {[this](const UsageRecord& skill) { showSkillInfoFrame(home(), skill.id); }, this}, CLICK);
      list.on("icon", {&DataFrame::explain, this}, LONG_PRESS);
    }
  }

  void askServer() override { DataSystem::applyStatisticsData(type, kind()); }

  void onClickType(const GuiArgs& args) {
    type = opStatisticType(champion + args.index);
    turn();
  }
  void onClickKind(const GuiArgs& args) {
    kinds[type] = args.index;
    turn();
  }
  void turn() {
    // inView still names the page drawn last, while type and kinds have already changed. A touch
    // on the open tab therefore ends here and costs no request.
    if (pageName() == inView) return;
    askAnew();
    refresh();
  }

  void refresh() override {
    elem<TabRow>("first_menu").choose(type - champion);
    for (int each = champion; each <= league; ++each) {
      elem<TabRow>(kindsOf(each)).choose(kinds[each]);
      elem(kindsOf(each)).setVisible(each == type);
    }
    // Has to come before the loop over pages, since it may add the very page that is to be shown.
    auto& shown = page();
    inView = pageName();
    // Each list lives once in the map, so its address is enough to tell the page in view from the
    // others.
    for (const auto& [name, list] : pages) elem(name).setVisible(&list == &shown);
    auto records = DataSystem::getInstance().getDataWithIndex(type, kind());
    // Drops records of pets and skills that the game's own data doesn't know. fillPet() depends on
    // this, as it uses the result of config() without a check. The vector is a local one, so
    // nothing is lost from DataSystem.
    std::erase_if(records, [&](const UsageRecord& record) {
      return ofPets() ? !PetSystem::getInstance().config(record.id) : skillInfo(home(), record.id).name.empty();
    });
    shown.show(std::move(records));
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
  // Shared by pets and skills; they differ just in the wording around the number of battles, which
  // battlesKey selects.
  static void fill(ElemList& row, const std::string& name, const UsageRecord& record, const char* battlesKey) {
    row.get("name").setTitle(name);
    row.get("rate").setTitle(Localize_cns("DATA_TIPS10", winRateText(record)));
    row.get("battles").setTitle(Localize_cns(battlesKey, record.battles()));
  }

  // Skill homes are numbered one below the kinds: kind 1 becomes home 0. Meant for skill pages;
  // the pet page doesn't call it.
  SkillHome home() const { return SkillHome(kind() - 1); }
  void explain(const UsageRecord& skill) {
    const SkillInfo info = skillInfo(home(), skill.id);
    const auto& shown = page().records();
    // The handler receives the record but not its row, so the index is searched by id in the list
    // as shown, after refresh() has dropped entries. An id should therefore occur once; of two
    // equal ones the first would be taken.
    const auto row = std::ranges::find(shown, skill.id, &UsageRecord::id) - shown.begin();
    showCommonTipsFrame(info.name, info.des, *page().rows().getItemWindow(int(row))->child("icon"));
  }
  void onRules() { showRules("tongji"); }

  opStatisticType type = champion;
  // One longer than the highest contest, so that type can be the index itself. Each contest keeps
  // its own lower tab while he looks at another.
  std::array<int, league + 1> kinds{};                   // the lower tab of each upper one
  std::string inView;                                    // the page
  std::map<std::string, RecordList<UsageRecord>> pages;  // each made when it is first shown
};

REGISTER_WND(DataFrame, {.mode = LOAD_RECYCLE});
const RegisterMenuButton STATISTICS({.menu = "SecondMenuFrame",
                                     .name = "data",
                                     .titleKey = "MENU_DATA",
                                     .image = "shu_data",
                                     .order = 3,
                                     .window = "DataFrame",
                                     .open = [] { windowOf<DataFrame>().showOutOf(WAY); }});

}  // namespace
