#include "game/logic/role/RoleHonorConfig.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Honour.h"
#include "launch/ui/TabRow.h"

namespace {

inline constexpr Event<G2C_HONOUR_LIST> HONOUR_LIST_UPDATE{"HONOUR_LIST_UPDATE"};
ON_SERVER_MESSAGE(G2C_HONOUR_LIST, announce<HONOUR_LIST_UPDATE>);

struct Bearer {
  int rank = 0;
  HonourBearer player;
};

// The titles of honour and their bearers, a tab for each grade.
struct MainDesignationFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("DESIGNATION_TITLE", {.look = "Wnd/template12", .back = "BUTTON_CLOSE"});
    CreateElem({
        tabs("menu", {20, 76, 600, 58}, {"DESIGNATION_COMMON", "DESIGNATION_UNUSUAL", "DESIGNATION_SUPER"},
             &MainDesignationFrame::onTab),
        scroll("Scroll", {20, 150, 610, 700}),
        label("nobody", "ht_24_cc", {60, 440, 520, 40}).says("DESIGNATION_NOBODY").colour("oldlace"),
    });
    list.create(elem<Scroll>("Scroll"), {.row = {600, 117}, .gap = 8},
                {
                    panel("bg_label", "paiMingTiao", {0, 0, 600, 117}),
                    picture("rank_bg", "xingXing_rank", {14, 14, 88, 88}),
                    label("rank", "ht_28_cc_stroke", {14, 16, 88, 88}),
                    control<UIPetIconBox>("head", {123, 18, 80, 80}).untouched(),
                    label("name", "ht_24_lc_stroke", {228, 12, 350, 34}),
                    label("level", "ht_20_lc", {228, 46, 350, 28}).colour("oldlace"),
                    label("honour", "ht_20_lc_stroke", {228, 76, 350, 28}).colour("gold"),
                },
                {&MainDesignationFrame::fillRow, this});
    whileShown(HONOUR_LIST_UPDATE, &MainDesignationFrame::setList);
  }

  void onShow() override {
    UnfoldWnd::onShow();
    choose(0);
  }
  void onTab(const GuiArgs& args) { choose(args.index); }
  void choose(int grade) {
    elem<TabRow>("menu").choose(grade);
    elem("nobody").setVisible(false);
    list.show({});
    Send<C2G_HONOUR_LIST>();
  }

  void setList(const G2C_HONOUR_LIST& update) {
    const HonourGrade grade = GRADES[elem<TabRow>("menu").chosen()];
    std::vector<Bearer> bearers;
    for (const HonourBearer& player : update.bearers) {
      const Honour* honour = honourOf(player);
      if (honour && honour->grade() == grade) bearers.push_back({int(bearers.size()) + 1, player});
    }
    elem("nobody").setVisible(bearers.empty());
    list.show(std::move(bearers));
  }

  static const Honour* honourOf(const HonourBearer& player) {
    return valueAt(RoleHonorConfig::getInstance().honours, player.honour);
  }

  void fillRow(ElemList& elems, const Bearer& bearer) {
    elems.get("rank").setTitle(std::to_string(bearer.rank));
    elems.get<UIPetIconBox>("head").setPersonIcon(bearer.player.roleId, bearer.player.body);
    elems.get("name").setTitle(bearer.player.roleName);
    elems.get("level").setTitle(levelText(bearer.player.level));
    elems.get("honour").setTitle(honourOf(bearer.player)->name);
  }

  static constexpr HonourGrade GRADES[] = {HonourGrade::Common, HonourGrade::Unusual, HonourGrade::SuperUnusual};
  RecordList<Bearer> list;
};

REGISTER_WND(MainDesignationFrame);
const RegisterMenuButton BUTTON_OF_THE_TITLES({.menu = "SecondMenuFrame",
                                               .name = "ranklist",
                                               .titleKey = "MENU_RANKS",
                                               .image = "xing_rank",
                                               .order = 9,
                                               .window = "MainDesignationFrame",
                                               .open = [] {
                                                 windowOf<MainDesignationFrame>().showOutOf("SecondMenuFrame/ranklist");
                                               }});

}  // namespace
