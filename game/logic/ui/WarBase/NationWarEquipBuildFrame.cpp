#include "game/logic/ui/WarBase/NationWarEquipBuildFrame.h"

#include "game/logic/text/Figures.h"
#include "game/logic/ui/WarBase/NationWarEquipInfoFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/TimeLeft.h"

namespace {

struct NationWarEquipBuildFrame final : WarBaseWnd {
  void setBuildInfoAndShow(int building) {
    num = building;
    showWnd();
  }
  bool hasSubject() const override { return num; }

  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE14", Layer::Modal);
    CreateElem({scroll("weapons", {20, 84, 606, 740})});
    weapons.create(elem<Scroll>("weapons"), {.row = {200, 176}, .gap = 8, .inLine = 3},
                   {
                       panel("bg", "tips_xinXiDi02", {2, 0, 192, 172}),
                       button("weapon", "kuang_3", {50, 10, 96, 96}),
                       picture("icon", "", {8, 8, 80, 80}).in("weapon").untouched(),
                       picture("making", "gzxt_lengQueIcon", {0, 0, 96, 96}).in("weapon").untouched(),
                       control<TimeLeft>("left", {-10, 34, 116, 28})
                           .inFont("ht_20_cc_stroke")
                           .colour("lime")
                           .in("weapon")
                           .untouched(),
                       label("name", "ht_18_cc_stroke", {0, 110, 196, 28}).untouched(),
                       label("count", "ht_18_cc", {0, 138, 196, 26}).colour("navajowhite").untouched(),
                   },
                   {&NationWarEquipBuildFrame::fill, this});
    weapons.on("weapon", {&NationWarEquipBuildFrame::choose, this});
    WarBaseWnd::onLoad();
  }

  void refresh() override {
    std::vector<GuoZhanWeaponConfig> shown;
    for (const GuoZhanWeaponConfig& each : warWeapons())
      if (each.EType == GuoZhanWeaponConfig::WEAPONS) shown.push_back(each);
    std::ranges::sort(shown, {}, &GuoZhanWeaponConfig::Index);
    weapons.show(shown);
  }

  void fill(ElemList& row, const GuoZhanWeaponConfig& weapon) {
    const WarJob* job = base().jobOn(WarWork::MakeWeapon, weapon.EType, weapon.Index);
    row.get("icon").setImage(weapon.icon);
    row.get("name").setTitle(weapon.name);
    row.get("count").setTitle(countText(base().weaponsOf(weapon.EType, weapon.Index)));
    row.get("making").setVisible(job);
    row.get<TimeLeft>("left").show("WAR_BASE_LEFT", job ? std::optional(job->finishTime) : std::nullopt);
  }

  void choose(const GuoZhanWeaponConfig& weapon) { showNationWarEquipInfoFrame(num, weapon); }

  int num = 0;
  RecordList<GuoZhanWeaponConfig> weapons;
};

REGISTER_WND(NationWarEquipBuildFrame);

}  // namespace

void showNationWarEquipBuildFrame(int num) { windowOf<NationWarEquipBuildFrame>().setBuildInfoAndShow(num); }
