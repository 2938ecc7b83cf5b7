/*
 * Shows the weapons of a workshop in lines of four, each with its stock and a mark if it is being
 * made here. refresh() selects and sorts the rows of the config and gives them to the record list,
 * which has fill() complete each cell. A press opens the detail window for that weapon and the
 * same place, where the making is ordered.
 */
#include "game/logic/ui/WarBase/NationWarEquipBuildFrame.h"

#include "game/logic/ui/WarBase/NationWarEquipInfoFrame.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

struct NationWarEquipBuildFrame final : WarBaseWnd {
  void setBuildInfoAndShow(int building) {
    num = building;
    showWnd();
  }
  bool hasSubject() const override { return num; }

  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE14", {.layer = Layer::Modal, .size = {640, 910}});
    elem("return").setPos(500, 800);
    CreateElem({
        panel("weapons_bar", "zhiTiao", {20, 46, 600, 44}),
        label("weapons_title", "ht_22_cc_stroke", {20, 46, 600, 44}).says("NATIONWAR_BUILD_TITLE16").colour("gold"),
        scroll("weapons", {20, 98, 600, 350}),
    });
    weapons.create(elem<Scroll>("weapons"), {.row = {120, 100}, .gap = 20, .below = -20, .inLine = 4, .centred = true},
                   {
                       button("weapon", "kuang_3", {5, 0, 100, 100}),
                       picture("icon", "", {8, 8, 84, 84}).in("weapon").untouched(),
                       picture("making", "gzxt_lengQueIcon", {0, 0, 100, 100}).in("weapon").untouched(),
                       platedLabel("count", "ht_20_rc_stroke", {4, 72, 88, 22}).in("weapon"),
                   },
                   {&NationWarEquipBuildFrame::fill, this});
    weapons.on("weapon", {&NationWarEquipBuildFrame::choose, this});
    asksAgain = 1;
    WarBaseWnd::onLoad();
  }

  void refresh() override {
    // The rows are copied, so that sorting leaves the shared table in its own order.
    std::vector<GuoZhanWeaponConfig> shown;
    for (const GuoZhanWeaponConfig& each : warWeapons())
      if (each.EType == GuoZhanWeaponConfig::WEAPONS) shown.push_back(each);
    // Rising Index, whatever the order in the config.
    std::ranges::sort(shown, {}, &GuoZhanWeaponConfig::Index);
    weapons.show(shown);
  }

  void fill(ElemList& row, const GuoZhanWeaponConfig& weapon) {
    // A weapon without an icon of its own gets a fixed picture, so that its cell does not stay
    // empty.
    row.get("icon").setImage(weapon.icon.empty() ? "gzxt02_xunLianIcon01" : weapon.icon);
    row.get("count").setTitle(std::to_string(base().weaponsOf(weapon.EType, weapon.Index)));
    // The place is part of the question, so the mark is for work in this workshop. The job pointer
    // serves as a yes or no.
    row.get("making").setVisible(base().jobOn(WarWork::MakeWeapon, weapon.EType, weapon.Index, num));
  }

  void choose(const GuoZhanWeaponConfig& weapon) { showNationWarEquipInfoFrame(num, weapon); }

  // The place of the workshop, with 0 for no subject. choose() passes it on to the detail window.
  int num = 0;
  RecordList<GuoZhanWeaponConfig> weapons;
};

REGISTER_WND(NationWarEquipBuildFrame);

}  // namespace

void showNationWarEquipBuildFrame(int num) { windowOf<NationWarEquipBuildFrame>().setBuildInfoAndShow(num); }
