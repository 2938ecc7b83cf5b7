/*
 * Lists the legend gear of the bag under grade tabs and passes the pieces the player picks to a
 * second window for confirmation. A tab change sets show_type, and listed() filters the Equip
 * store by it. The rest of the list's work lies in SplitListWnd, which this window fills in
 * through overrides.
 */
#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/PieceRow.h"
#include "game/logic/ui/EquipMake/SplitWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/HangingTabs.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "rules/MagicEquip.h"

namespace {

struct EquipResolveRetrunFrame final : SplitConfirmWnd {};
REGISTER_WND(EquipResolveRetrunFrame);

// The legend gear of the bag that can be taken apart, by its grade.
struct EquipResolveFrame final : SplitListWnd {
  static constexpr int HIGHEST_TAB = 3;

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("ZHUANGBEIFENJIE", {.look = "Wnd/template12", .size = {640, 800}});
    CreateElem({control<TabRow>("menu", {24, 56, 592, 72}).on(CHECK_CHANGE, &EquipResolveFrame::onshowtype)});
    elem<TabRow>("menu").setLook(HANGING_TABS);
    std::vector<TabRow::Item> grades;
    for (int grade = 1; grade <= HIGHEST_TAB; ++grade)
      grades.push_back({Localize_cns("EQUIP_QUALITY_MENU" + std::to_string(grade))});
    elem<TabRow>("menu").show(std::move(grades), 0);
    buildList(Localize_cns("FENJIELABEL2", SPLIT_DIAMONDS), "ht_18_lc", "ublack", 132, "SPLIT_NONE");
    beginsAnew = true;
  }
  void forget() override {
    // The grade and the tab are reset together, since tab 0 stands for grade 1.
    show_type = 1;
    elem<TabRow>("menu").choose(0);
  }

  void onshowtype(const GuiArgs& args) {
    // Tabs count from 0 and grades from 1, so index 2 shows grade 3.
    show_type = args.index + 1;
    chooseAnew();
  }

  // The last grade in view stands for those above it, too.
  std::vector<Item*> listed() const override {
    std::vector<Item*> pieces = ItemSystem::getInstance().getStore(Equip);
    std::erase_if(pieces, [this](const Item* piece) {
      const LegendGear* gear = equipRules().legend(piece->data.entry);
      // With HIGHEST_TAB at 3, a piece of equipStar 5 counts as 3 and lands in the last tab. Gear
      // without a legend rule is dropped first, so gear is not null here.
      return !gear || std::min(gear->equipStar, HIGHEST_TAB) != show_type;
    });
    return pieces;
  }

  void fillRow(ElemList& elems, const Item& piece) override {
    SplitListWnd::fillRow(elems, piece);
    elems.get("name").setTitleColour(colourNamed("orange"));
    elems.get<ItemIcon>("icon").hideStars();
  }

  void confirm(std::vector<int64_t> pieces) override {
    windowOf<EquipResolveRetrunFrame>().setSendList(std::move(pieces));
  }

  int show_type = 1;  // the grade in view
};

REGISTER_WND(EquipResolveFrame);

}  // namespace
