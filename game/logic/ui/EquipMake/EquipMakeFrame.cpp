/*
 * Shows the workshop's menu, a scrolling list of framed groups of buttons, all driven by the table
 * GROUPS. onLoad() creates controls for every craft in the table, whether or not it is usable.
 * refresh() then hides what is switched off, places the rest, notes why a shut button is shut and
 * stacks the groups downwards. A touch on an open button goes to openCraft(), and one on a shut
 * button to the area beneath it, which tells the reason.
 */
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/equip/Enhancing.h"
#include "game/logic/equip/Forging.h"
#include "game/logic/guide/FuncInfoConfig.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/EquipChangeAttributeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/GateMark.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

using namespace GuideFuncDefine;

// Four buttons fill a row: from x = 10 the fourth begins at 10 + 3 * 145 = 445 and ends at 580,
// within WIDTH. A wider button or gap needs a new look at IN_ROW.
constexpr float btnW = 135, btnH = 98, GAP = 10, WIDTH = 600, TITLE_END = 140;
constexpr int IN_ROW = 4;

// Turns a work known at compile time into a plain function without arguments, the form that
// Craft::open can hold.
template <EquipWork work>
void list() {
  showEquipChangeAttributeFrame(work);
}

// A button of the hub: what opens it for the hero, and by which name the server may switch it off.
struct Craft {
  // Names the controls of the button and is the key of its refusal, so it must be unique across
  // all groups. It does not set the place on screen; the order in the table does.
  int id;
  // The two conditions act differently: a closed gate leaves the button visible but disabled,
  // while a function that is switched off hides it.
  const char *title, *icon, *gate, *function;
  void (*open)();  // a work of its own; else the window is shown
  const char* window = "";
  bool belongsToHub = false;  // hides it when it hides
  const char* tips = "";      // of its red dot
};
struct CraftGroup {
  const char* title;
  std::vector<Craft> list;
};

// The touch handlers keep references to these entries, so the table has to outlive the window and
// stay unchanged. A new entry needs no other code here: creation, layout and red dots all loop
// over the table.
const std::vector<CraftGroup> GROUPS{
    {"EQUIP_INTENSIFY_TIPS26",
     {{1, "EQUIP_INTENSIFY", "gongFan_anniuIcon1", FIELD_FUNC_ENHANCE, "", list<EQUIP_ENHANCE>, "", false,
       ENHANCE_TIPS},
      {6, "EQUIP_ADD_STAR", "gongFan_anniuIcon2", FIELD_FUNC_EQUIPSTAR, "", list<EQUIP_STAR>},
      {3, "EQUIP_INTENSIFY_TIPS9", "gongFan_anniuIcon3", FIELD_FUNC_RECAST, "", list<EQUIP_RECAST>},
      {2, "EQUIP_INTENSIFY_TIPS12", "gongFan_anniuIcon4", FIELD_FUNC_REFINE, "", list<EQUIP_REFINE>},
      {5, "EQUIP_INTENSIFY_TIPS10", "gongFan_anniuIcon5", "", "", nullptr, "DustToLegendFrame", true, POWDER_SHOP_TIPS},
      {4, "EQUIP_INTENSIFY_TIPS11", "gongFan_anniuIcon7", "", "", nullptr, "EquipResolveFrame", true},
      {10, "SHEN_ZHUANG_GAI_ZAO", "gongFan_anniuIcon8", FIELD_FUNC_PROMOTE, "promote", list<EQUIP_PROMOTE>},
      {11, "SHENG_ZHUANG_JIN_SHENG", "gongFan_anniuIcon12", FIELD_FUNC_ADVANCE, "equipAdvance", list<EQUIP_ADVANCE>}}},
    {"TEJICHONGZAO_TXT9",
     {{12, "EQUIP_HALLOWS_FUSING", "sqrh_anniuIcon01", FIELD_FUNC_FUSE, "quipFuse", nullptr, "EquipHallowsFusingFrame"},
      {13, "TEJICHONGZAO_TXT1", "gongFan_anniuIcon3", FIELD_FUNC_FUSE, "quipFuse", nullptr, "EquipTrickRebuildFrame"},
      {15, "MASK_STRONGTH", "gongFan_anniuMianJu", FIELD_FUNC_MASKFORGE, "maskForge", list<EQUIP_MASK>},
      {16, "MASK_HECHENG", "gongFan_anniuMianJuMix", FIELD_FUNC_MASKFUSE, "maskCompound", nullptr, "EquipHecheng"}}},
    {"TEJICHONGZAO_TXT10",
     {{7, "EQUIP_ADD_GEM", "gongFan_anniuIcon9", FIELD_FUNC_SHENSHI, "", list<EQUIP_GEMS>},
      {8, "GEM_COMPOSE", "gongFan_anniuIcon10", FIELD_FUNC_SHENSHI, "", nullptr, "GemComposeFrame", true},
      {9, "JIPINDAZAO", "gongFan_anniuIcon11", "", "", nullptr, "JipinMakeFrame", true, FORGE_TIPS},
      {14, "ELEM_GEM_TXT21", "ysbs_ruKouBt01", FIELD_FUNC_ELEMENT, "elementStone", nullptr, "ElemGemMenuFrame"}}},
};

// Why the hero may not use that craft yet; empty when he may.
std::string refusalOf(const Craft& craft) {
  // An unpassed stage is named first. The level is given as the reason if the gate has no known
  // stage or its stage is already passed.
  if (GuideSystem::getInstance().isFuncOpen(craft.gate)) return "";
  const FunctionConfig& gate = functionOf(craft.gate);
  const std::string title = Localize_cns(craft.title);
  const CampaignStage* stage = CampaignSystem::getInstance().config(gate.stage);
  return stage && !CampaignSystem::getInstance().isCampaignPass(gate.stage)
             ? Localize_cns("GUIDE_TIPS_XIAYIGONGNENG", title, stage->indexName)
             : Localize_cns("PET_HUDONG_TIPS2", title, gate.level);
}

// All that the workshop can do, in groups.
struct EquipMakeFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("WORK_SHOP", {.look = "Wnd/template14", .size = {640, 850}, .overMenu = true, .back = "BUTTON_CLOSE"});
    CreateElem({
        picture("ground", "TJ_diTu", {8, 118, 624, 724}).untouched(),
        picture("header", "gongfangDiTu", {20, 65, 600, 78}),
        scroll("scroll_view", {0, 144, 640, 612}),
        area("group_", {20, 0, WIDTH, 0}).in("scroll_view").repeated(int(GROUPS.size()), 1, {}),
        label("group_title", "ht_24_cc", {10, -25, 140, 30}).in("group_").colour("navajowhite"),
    });
    for (const char* part : {"return", "return_title"}) elem(part).toFront();
    for (size_t i = 0; i < GROUPS.size(); ++i) {
      elem("group_title", i).setTitle(Localize_cns(GROUPS[i].title));
      // Repeated controls carry names that count from 1, while elem() with an index counts from 0:
      // GROUPS[0] has its buttons in "group_1", which is elem("group_", 0).
      for (const Craft& craft : GROUPS[i].list) buildCraft("group_" + std::to_string(i + 1), craft);
    }
    whileShown(BTN_TIPS_UPDATE, &EquipMakeFrame::showRedDots);
  }

  // A button that is shut yet lets touches through to its tips.
  void buildCraft(const std::string& group, const Craft& craft) {
    // The area and the button have the same size and belong in the same place, with the button
    // created later and so on top. Whatever moves or hides one must do the same to the other, as
    // refresh() and layOut() do.
    const std::string name = buttonOf(craft);
    CreateElem({
        area(name + "tips", {0, 0, btnW, btnH}).in(group),
        button(name, "gongFan_anniu1", {0, 0, btnW, btnH}).in(group),
        picture(name + "icon", craft.icon, {36, 15, 63, 42}).in(name).untouched(),
        // clear of the button's rim
        label(name + "title", "ht_24_cc", {8, 53, btnW - 16, 30}).in(name).says(craft.title).fits().untouched(),
    });
    addRedDot(elem(name));
    elem(name).on(MOUSE_UP, {[this, &craft] { openCraft(craft); }, this});
    elem(name + "tips")
        .on(MOUSE_UP, {[this, &craft] {
                         // Read at the touch, not when the handler is made, so it gives the reason
                         // that the last layOut() stored. The introduction follows only if the
                         // gate has one.
                         MsgSystem::AddTagTips(refusals[craft.id]);
                         if (const FuncInfoConfig* info = funcInfo(craft.gate)) MsgSystem::AddTagTips(info->introduce);
                       },
                       this});
  }
  static std::string buttonOf(const Craft& craft) { return "btn_parent_" + std::to_string(craft.id); }

  void openCraft(const Craft& craft) {
    // A function of its own takes precedence over a window name. A window of the hub that is not
    // ready yet goes through openWindow() like the others.
    if (craft.open) return craft.open();
    if (craft.belongsToHub && isWindowReady(craft.window)) return pushShowWnd(craft.window, false);
    openWindow(craft.window);
  }

  // What is switched off takes no place.
  void refresh() override {
    // Each title sits 25 above the top of its group, so a start at 30 leaves the first one at y =
    // 5.
    float y = 30;
    for (size_t i = 0; i < GROUPS.size(); ++i) {
      Control& group = elem("group_", i);
      std::vector<const Craft*> listed;
      for (const Craft& craft : GROUPS[i].list) {
        const bool on = RoleSystem::chenkFunctionIsOpen(craft.function);
        elem(buttonOf(craft)).setVisible(on);
        elem(buttonOf(craft) + "tips").setVisible(on);
        if (on) listed.push_back(&craft);
      }
      // A group with nothing listed is hidden and skipped before y grows, so the next one moves up
      // into its place.
      group.setVisible(!listed.empty());
      if (!group.isVisible()) continue;
      group.setPos(20, y);
      // layOut() sets the height that the next line reads. With all eight buttons the first group
      // is 10 + 2 * 108 = 226 high, and the second starts at 30 + 226 + 50 = 306.
      layOut(group, listed);
      y += group.h() + 50;
    }
    showRedDots();
  }

  // Also runs alone on BTN_TIPS_UPDATE, without a new layout. It goes through hidden buttons too,
  // which is harmless as onLoad() created them all.
  void showRedDots() {
    for (const CraftGroup& group : GROUPS)
      for (const Craft& craft : group.list)
        showRedDot(elem(buttonOf(craft)), GuideSystem::getInstance().isBtnTips(craft.tips));
  }

  void layOut(Control& group, const std::vector<const Craft*>& listed) {
    const int count = int(listed.size());
    // A row that is not full is centred; one GAP is added back because none follows the last
    // button. Three buttons start at (600 - 3 * 145 + 10) / 2 = 87.5. From four on, rows start at
    // GAP, so a short second row lines up with the first.
    const float left = count < IN_ROW ? (WIDTH - float(count) * (btnW + GAP) + GAP) / 2 : GAP;
    for (int i = 0; i < count; ++i) {
      const Craft& craft = *listed[size_t(i)];
      // Integer division gives the row and the remainder the column: i = 5 is column 1 of row 1,
      // at x = 10 + 145 = 155 and y = 10 + 108 = 118.
      for (const std::string& part : {buttonOf(craft), buttonOf(craft) + "tips"})
        elem(part).setPos(left + float(i % IN_ROW) * (btnW + GAP), GAP + float(i / IN_ROW) * (btnH + GAP));
      // The same text decides whether the button is enabled and what its tips say, so the two
      // cannot disagree.
      refusals[craft.id] = refusalOf(craft);
      elem(buttonOf(craft)).setEnabled(refusals[craft.id].empty());
      showGate(elem(buttonOf(craft)), craft.gate);
    }
    // Rounds up to whole rows: five buttons give (5 + 3) / 4 = 2. The size must be set before
    // frame(), which draws down to the group's height.
    group.setSize(WIDTH, GAP + float((count + IN_ROW - 1) / IN_ROW) * (btnH + GAP));
    frame(group);
  }

  // Lines around a group that leave room for its title.
  void frame(Control& group) {
    const Colour dark{140, 92, 32, 255};
    const Point corner{0, 0}, right{WIDTH, 0}, below{0, group.h()}, opposite{WIDTH, group.h()};
    // Every refresh draws the frame anew, perhaps at another height. Without this removal the old
    // lines would stay under the new ones.
    if (Control* lines = group.child("lines")) lines->remove();
    Control& lines = group.add<Control>("lines");
    CreateDrawLinePtr(lines, corner, below, dark, 2);
    CreateDrawLinePtr(lines, below, opposite, dark, 2);
    CreateDrawLinePtr(lines, opposite, right, dark, 2);
    // The upper side is drawn in two parts, up to x = 20 and from TITLE_END on; the gap between
    // them holds the title.
    CreateDrawLinePtr(lines, corner, {20, 0}, dark, 2);
    CreateDrawLinePtr(lines, {TITLE_END, 0}, right, dark, 2);
  }

  std::map<int, std::string> refusals;  // of the buttons, as they were when it came
};

REGISTER_WND(EquipMakeFrame, {.stopsHero = true});
// The path given to showOutOf() is made of the menu and the name above it, so renaming either
// means changing it as well.
const RegisterMenuButton BUTTON({.menu = "MainMenuFrame",
                                 .name = "equip_make_btn",
                                 .titleKey = "MENU_WORKSHOP",
                                 .image = "wuQi_jian",
                                 .order = 4,
                                 .window = "EquipMakeFrame",
                                 .function = GuideFuncDefine::FIELD_FUNC_GONGFANG,
                                 .tips = "forge enhance powderShop",
                                 .open = [] { windowOf<EquipMakeFrame>().showOutOf("MainMenuFrame/equip_make_btn"); }});

}  // namespace
