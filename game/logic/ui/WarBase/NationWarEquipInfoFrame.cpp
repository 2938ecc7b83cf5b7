#include "game/logic/ui/WarBase/NationWarEquipInfoFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/CountPicker.h"

namespace {

struct NationWarEquipInfoFrame final : WarBaseWnd {
  void setInfoAndShow(int building, const GuoZhanWeaponConfig& subject) {
    num = building;
    weapon = subject;
    showWnd();
  }
  bool hasSubject() const override { return num; }

  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE14", {.layer = Layer::Modal, .size = {640, 800}});
    CreateElem({
        panel("frame", "kuang_3", {40, 80, 110, 110}),
        picture("icon", "", {10, 10, 90, 90}).in("frame"),
        richText("name", {170, 96, 430, 80}),
        panel("text_bg", "tips_xinXiDi02", {24, 204, 592, 200}),
        richText("text", {44, 216, 552, 178}),
        area("choice", {0, 416, 640, 260}),
        control<CountPicker>("count", {50, 0, 540, 110})
            .in("choice")
            .on(SLIDER_MOVE, &NationWarEquipInfoFrame::showCost),
        richText("cost", {44, 130, 552, 110}).in("choice"),
        area("work", {0, 416, 640, 260}),
        label("progress", "ht_24_cc_stroke", {40, 40, 560, 40}).in("work"),
        panel("bar_bg", "gzxt_wqfLoadingBg01", {130, 96, 380, 30}).in("work"),
        picture("bar", "gzxt_wqfLoading01", {130, 96, 380, 30}).in("work"),
        button("make", "anNiu2_default", {213, 696, 214, 79}, &NationWarEquipInfoFrame::onClickMake)
            .says("NATIONWAR_BUILD_BTN25"),
        button("fast", "anNiu2_default", {213, 696, 214, 79}, &NationWarEquipInfoFrame::onClickFast)
            .says("NATIONWAR_BUILD_BTN22"),
    });
    elem<CountPicker>("count").setSteps(WarBase::unitsOfWeapons, 2);
    followKeyboard();
    WarBaseWnd::onLoad();
  }

  const WarJob* job() const { return base().jobOn(WarWork::MakeWeapon, weapon.EType, weapon.Index); }
  const WarBuilding* workshop() const { return base().building(num); }

  void refresh() override {
    elem("icon").setImage(weapon.icon);
    AddRdContent(elem<RichDisplayer>("name"),
                 "#gold_24" + weapon.name + "#rf#br" +
                     Localize_cns("NATIONWAR_BUILD_CONTENT58", base().weaponsOf(weapon.EType, weapon.Index)),
                 {.defalut_font = "ht_20_lc"});
    AddRdContent(elem<RichDisplayer>("text"), text(), {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    for (const char* each : {"choice", "make"}) elem(each).setVisible(!job());
    for (const char* each : {"work", "fast"}) elem(each).setVisible(job());
    elem<CountPicker>("count").setRange(0, WarBase::mostWeapons);
    elem<CountPicker>("count").choose(0);
    showCost();
    tick();
  }

  // What one takes.
  std::string text() const {
    std::string text = weapon.content + "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT59") + "#br";
    if (weapon.Time > 0) text += Localize_cns("NATIONWAR_BUILD_CONTENT60", numberText(weapon.Time) + "s") + "#space";
    for (const WarResource& each : WAR_RESOURCES)
      if (each.ofWeapon && weapon.Material.*each.ofWeapon > 0)
        text += Localize_cns(each.lineKey, numberText(weapon.Material.*each.ofWeapon)) + "#space";
    text += partsText(1);
    return weapon.NeedLevel > 1 ? text + "#br" + buildingLevelText(num, weapon.NeedLevel) : text;
  }
  std::string partsText(int units) const {
    std::string text;
    for (const auto& [index, count] : weapon.HalfFinish) {
      const int needed = count * units;
      const std::string part = warProduct(GuoZhanWeaponConfig::PARTS, index)->name + " " + std::to_string(needed);
      text += (partsOf(index) < needed ? "#red" + part + "#rf" : part) + "#space";
    }
    return text;
  }
  static int partsOf(int index) { return base().weaponsOf(GuoZhanWeaponConfig::PARTS, index); }

  int units() const { return elem<CountPicker>("count").count(); }
  void showCost() {
    AddRdContent(elem<RichDisplayer>("cost"),
                 units() ? Localize_cns("NATIONWAR_BUILD_CONTENT62",
                                        costText(weaponCost(weapon, units())) + "#space#space" + partsText(units()))
                         : "",
                 {.defalut_font = "ht_20_lc"});
    elem("make").setEnabled(units() > 0);
  }

  void tick() override {
    if (!job()) return;
    const int64_t all = std::max<int64_t>(weaponCost(weapon, job()->count).time, 1),
                  left = std::max<int64_t>(job()->finishTime - GetServerTime(), 0);
    elem("progress").setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT64", job()->count, clockText(left)));
    setBar(*elem("bar").draws()[0], double(all - left), double(all));
  }

  void onClickMake() {
    if (!workshop() || workshop()->level < weapon.NeedLevel) return tip("NATIONWAR_BUILD_CONTENT36", weapon.NeedLevel);
    if (!canPayFor(weaponCost(weapon, units()))) return;
    for (const auto& [index, count] : weapon.HalfFinish)
      if (partsOf(index) < count * units()) {
        tip("NATIONWAR_BUILD_CONTENT65", warProduct(GuoZhanWeaponConfig::PARTS, index)->name);
        return WngMrg::getInstance().showWindow("NationWarResExchangeFrame");  // the only place that has them
      }
    myWarBase().sendMsgMakeWeapon(num, weapon.EType, weapon.Index, units());
  }
  void onClickFast() {
    if (job()) askToSpeedUp(job()->num);
  }

  int num = 0;
  GuoZhanWeaponConfig weapon;
};

REGISTER_WND(NationWarEquipInfoFrame);

}  // namespace

void showNationWarEquipInfoFrame(int num, const GuoZhanWeaponConfig& weapon) {
  windowOf<NationWarEquipInfoFrame>().setInfoAndShow(num, weapon);
}
