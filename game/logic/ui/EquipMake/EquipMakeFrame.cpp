#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/EquipChangeAttributeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

using namespace GuideFuncDefine;

constexpr float btnW = 135, btnH = 98, GAP = 10, WIDTH = 600, TITLE_END = 140;
constexpr int IN_ROW = 4;

template <EquipWork work>
void list() {
  showEquipChangeAttributeFrame(work);
}

// A button of the hub: what opens it for the hero, and by which name the server may switch it off.
struct Craft {
  int id;
  const char *title, *icon, *gate, *function;
  void (*open)();  // a work of its own; else the window is shown
  const char* window = "";
  bool belongsToHub = false;  // hides it when it hides
};
struct CraftGroup {
  const char* title;
  std::vector<Craft> list;
};

const std::vector<CraftGroup> GROUPS{
    {"EQUIP_INTENSIFY_TIPS26",
     {{1, "EQUIP_INTENSIFY", "gongFan_anniuIcon1", FIELD_FUNC_ENHANCE, "", list<EQUIP_ENHANCE>},
      {6, "EQUIP_ADD_STAR", "gongFan_anniuIcon2", FIELD_FUNC_EQUIPSTAR, "", list<EQUIP_STAR>},
      {3, "EQUIP_INTENSIFY_TIPS9", "gongFan_anniuIcon3", FIELD_FUNC_RECAST, "", list<EQUIP_RECAST>},
      {2, "EQUIP_INTENSIFY_TIPS12", "gongFan_anniuIcon4", FIELD_FUNC_REFINE, "", list<EQUIP_REFINE>},
      {5, "EQUIP_INTENSIFY_TIPS10", "gongFan_anniuIcon5", "", "", nullptr, "DustToLegendFrame", true},
      {4, "EQUIP_INTENSIFY_TIPS11", "gongFan_anniuIcon7", "", "", nullptr, "EquipResolveFrame", true},
      {10, "SHEN_ZHUANG_GAI_ZAO", "gongFan_anniuIcon8", FIELD_FUNC_PROMOTE, "promote", list<EQUIP_PROMOTE>},
      {11, "SHENG_ZHUANG_JIN_SHENG", "gongFan_anniuIcon12", FIELD_FUNC_ADVANCE, "equipAdvance", list<EQUIP_ADVANCE>}}},
    {"TEJICHONGZAO_TXT9",
     {{12, "EQUIP_HALLOWS_FUSING", "sqrh_anniuIcon01", FIELD_FUNC_FUSE, "quipFuse", nullptr, "EquipHallowsFusingFrame"},
      {13, "TEJICHONGZAO_TXT1", "gongFan_anniuTeJi", FIELD_FUNC_FUSE, "quipFuse", nullptr, "EquipTrickRebuildFrame"},
      {15, "MASK_STRONGTH", "gongFan_anniuMianJu", FIELD_FUNC_MASKFORGE, "maskForge", list<EQUIP_MASK>},
      {16, "MASK_HECHENG", "gongFan_anniuMianJuMix", FIELD_FUNC_MASKFUSE, "maskCompound", nullptr, "EquipHecheng"}}},
    {"TEJICHONGZAO_TXT10",
     {{7, "EQUIP_ADD_GEM", "gongFan_anniuIcon9", FIELD_FUNC_SHENSHI, "", list<EQUIP_GEMS>},
      {8, "GEM_COMPOSE", "gongFan_anniuIcon10", FIELD_FUNC_SHENSHI, "", nullptr, "GemComposeFrame", true},
      {9, "JIPINDAZAO", "gongFan_anniuIcon11", "", "", nullptr, "JipinMakeFrame", true},
      {14, "ELEM_GEM_TXT21", "ysbs_ruKouBt01", FIELD_FUNC_ELEMENT, "elementStone", nullptr, "ElemGemMenuFrame"}}},
};

constexpr int CRAFTS = 16;  // their numbers run from 1
const Craft& craftOf(int id) {
  for (const CraftGroup& group : GROUPS)
    if (const Craft* craft = findBy(group.list, &Craft::id, id)) return *craft;
  throw Fault("no craft has the number " + std::to_string(id));
}

// Why the hero may not do it yet; empty when he may.
std::string refusalOf(const Craft& craft) {
  if (GuideSystem::getInstance().isFuncOpen(craft.gate)) return "";
  const FunctionConfig& gate = *functionOf(craft.gate);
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
        picture("header", "gongfangDiTu", {20, 66, 600, 78}),
        scroll("scroll_view", {0, 144, 640, 612}),
        area("group", {20, 0, WIDTH, 0}).in("scroll_view").repeated(int(GROUPS.size()), 1, {}),
        label("group_title", "ht_20_cc", {10, -15, 120, 30}).in("group").colour("navajowhite"),
        button("btn_parent_", "gongFan_anniu1", {0, 0, btnW, btnH}, &EquipMakeFrame::openCraft)
            .in("scroll_view")
            .repeated(CRAFTS, 1, {}),
        picture("icon", "", {40, 8, 55, 52}).in("btn_parent_").untouched(),
        label("title", "ht_18_cc_stroke", {0, 62, btnW, 28}).in("btn_parent_").untouched(),
    });
    for (size_t i = 0; i < GROUPS.size(); ++i) {
      elem("group_title", i).setTitle(Localize_cns(GROUPS[i].title));
      for (const Craft& craft : GROUPS[i].list) {
        elem("icon", craft.id - 1).setImage(craft.icon);
        elem("title", craft.id - 1).setTitle(Localize_cns(craft.title));
      }
    }
  }

  void openCraft(const GuiArgs& args) {
    const Craft& craft = craftOf(args.index + 1);
    if (craft.open) return craft.open();
    if (craft.belongsToHub && isWindowReady(craft.window)) return pushShowWnd(craft.window, false);
    openWindow(craft.window);
  }

  // What is switched off takes no place.
  void refresh() override {
    float y = 30;
    for (size_t i = 0; i < GROUPS.size(); ++i) {
      Control& group = elem("group", i);
      std::vector<const Craft*> listed;
      for (const Craft& craft : GROUPS[i].list) {
        const bool on = RoleSystem::chenkFunctionIsOpen(craft.function);
        elem("btn_parent_", craft.id - 1).setVisible(on);
        if (on) listed.push_back(&craft);
      }
      group.setVisible(!listed.empty());
      if (listed.empty()) continue;
      group.setPos(20, y);
      layOut(group, listed);
      y += group.h() + 50;
    }
  }

  void layOut(Control& group, const std::vector<const Craft*>& listed) {
    const int count = int(listed.size());
    const float left = count < IN_ROW ? (WIDTH - float(count) * (btnW + GAP) + GAP) / 2 : GAP;
    for (int i = 0; i < count; ++i) {
      Control& button = elem("btn_parent_", listed[size_t(i)]->id - 1);
      button.setPos(group.x() + left + float(i % IN_ROW) * (btnW + GAP),
                    group.y() + GAP + float(i / IN_ROW) * (btnH + GAP));
      const std::string refusal = refusalOf(*listed[size_t(i)]);
      setRefusal(button, !refusal.empty(), {[refusal] { MsgSystem::AddTagTips(refusal); }, this});
    }
    group.setSize(WIDTH, GAP + float((count + IN_ROW - 1) / IN_ROW) * (btnH + GAP));
    frame(group);
  }

  // Lines around a group that leave room for its title.
  void frame(Control& group) {
    const Colour dark{140, 92, 32, 255};
    const Point corner{0, 0}, right{WIDTH, 0}, below{0, group.h()}, opposite{WIDTH, group.h()};
    if (Control* lines = group.child("lines")) lines->remove();
    Control& lines = group.add<Control>("lines");
    CreateDrawLinePtr(lines, corner, below, dark, 2);
    CreateDrawLinePtr(lines, below, opposite, dark, 2);
    CreateDrawLinePtr(lines, opposite, right, dark, 2);
    CreateDrawLinePtr(lines, corner, {10, 0}, dark, 2);
    CreateDrawLinePtr(lines, {TITLE_END, 0}, right, dark, 2);
  }
};

REGISTER_WND(EquipMakeFrame, {.stopsHero = true});
const RegisterMenuButton BUTTON({.menu = "MainMenuFrame",
                                 .name = "equip_make_btn",
                                 .titleKey = "MENU_WORKSHOP",
                                 .image = "wuQi_jian",
                                 .order = 4,
                                 .window = "EquipMakeFrame",
                                 .function = GuideFuncDefine::FIELD_FUNC_GONGFANG,
                                 .open = [] { windowOf<EquipMakeFrame>().showOutOf("MainMenuFrame/equip_make_btn"); }});

}  // namespace
