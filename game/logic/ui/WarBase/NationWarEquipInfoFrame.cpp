/*
 * Shows one weapon of a workshop and lets the player either order more of it or watch and speed up
 * the job that makes it. job() decides which: refresh() shows one set of controls or the other,
 * and tick() moves the progress while a job runs. The picker counts batches, and units() turns
 * them into weapons for the title, the price and the order. Making passes three checks in turn,
 * the workshop's level, the price and the parts, before the order is sent.
 */
#include "game/logic/ui/WarBase/NationWarEquipInfoFrame.h"

#include "Results.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

struct NationWarEquipInfoFrame final : WarBaseDetail {
  void setInfoAndShow(int building, const GuoZhanWeaponConfig& subject) {
    num = building;
    // Copied, because the row passed in belongs to the caller and the window goes on using it
    // after the call.
    weapon = subject;
    showWnd();
  }
  bool hasSubject() const override { return num; }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {600, 700}});
    mRootFrame->setPos(20, 120);
    CreateElem({
        panel("info_bg", "tips_xinXiDi02", {16, 20, 568, 300}),
        panel("frame", "kuang_3", {34, 36, 116, 116}),
        picture("icon", "", {8, 8, 100, 100}).in("frame"),
        richText("name", {170, 54, 400, 80}),
        richText("text", {36, 164, 528, 144}),
        area("choice", {0, 330, 600, 260}),
        label("chosen", "ht_22_cc_stroke", {40, 0, 520, 32}).in("choice").colour("gold"),
        richText("cost", {40, 36, 520, 82}).in("choice"),
        control<CountPicker>("count", {102, 148, 396, 64})
            .in("choice")
            .on(SLIDER_MOVE, &NationWarEquipInfoFrame::showCost),
        area("work", {0, 330, 600, 260}),
        label("progress", "ht_24_cc_stroke", {40, 70, 520, 40}).in("work"),
        panel("bar_bg", "gzxt_wqfLoadingBg01", {110, 126, 380, 30}).in("work"),
        picture("bar", "gzxt_wqfLoading01", {110, 126, 380, 30}).in("work"),
        button("make", "anNiu2_default", {193, 600, 214, 79}, &NationWarEquipInfoFrame::onClickMake)
            .says("NATIONWAR_BUILD_BTN25"),
        button("fast", "anNiu2_default", {193, 600, 214, 79}, &NationWarEquipInfoFrame::onClickFast)
            .says("NATIONWAR_BUILD_BTN22"),
    });
    elem<CountPicker>("count").setSteps(1, 1);
    elem<CountPicker>("count").hideNumber();
    elem<CountPicker>("count").setRange(0, 0);  // from none
    WarBaseWnd::onLoad();
  }

  // Null when this weapon is not being made at this place. It is looked up on every call, so
  // refresh() and tick() follow the base as it is now.
  const WarJob* job() const { return base().jobOn(WarWork::MakeWeapon, weapon.EType, weapon.Index, num); }
  // Null when nothing stands at the place any more, so each use tests it first.
  const WarBuilding* workshop() const { return base().building(num); }

  void chooseAnew() override { elem<CountPicker>("count").choose(0); }
  void refresh() override {
    elem("icon").setImage(weapon.icon);
    AddRdContent(elem<RichDisplayer>("name"),
                 "#gold_24" + weapon.name + "#rf#br" +
                     Localize_cns("NATIONWAR_BUILD_CONTENT58", base().weaponsOf(weapon.EType, weapon.Index)),
                 {.defalut_font = "ht_20_lc"});
    AddRdContent(elem<RichDisplayer>("text"), text(), {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    elem<RichDisplayer>("text").showLastRow();
    // The two areas share one place in the window, and so do the two buttons, so just one of each
    // pair may be visible.
    for (const char* each : {"choice", "make"}) elem(each).setVisible(!job());
    for (const char* each : {"work", "fast"}) elem(each).setVisible(job());
    // The range is in batches. If the most were 100 and a batch 10, it would end at 10, and the
    // division drops an incomplete batch.
    elem<CountPicker>("count").setRange(0, job() ? 0 : WarBase::mostWeapons / WarBase::unitsOfWeapons);
    showCost();
    // Fills in the progress at once instead of leaving old values until the next second.
    tick();
  }

  // What one weapon takes.
  std::string text() const {
    std::string text = weapon.content + "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT59") + "#br";
    if (weapon.Time > 0) text += Localize_cns("NATIONWAR_BUILD_CONTENT60", numberText(weapon.Time) + "s") + "#space";
    // ofWeapon points to a member of the weapon's material and is null for resources that weapons
    // do not take, so it is tested before it is used.
    for (const WarResource& each : WAR_RESOURCES)
      if (each.ofWeapon && weapon.Material.*each.ofWeapon > 0)
        text += Localize_cns(each.lineKey, numberText(weapon.Material.*each.ofWeapon)) + "#space";
    text += partsText(1);
    if (weapon.NeedLevel <= 0) return text;
    const std::string needed = Localize_cns("NATIONWAR_BUILD_CONTENT36", weapon.NeedLevel);
    // A missing workshop counts as a level not reached, which shows the line in red.
    const bool isReached = workshop() && workshop()->level >= weapon.NeedLevel;
    return text + (isReached ? "#br" + needed : "#br#red_14 " + needed + "#rf");
  }
  std::string partsText(int units) const {
    std::string text;
    // The counts are for a single weapon. A part with count 2 shows 60 for 30 units.
    for (const auto& [index, count] : weapon.HalfFinish)
      text += nameOfPart(index) + " " + std::to_string(count * units) + "#space";
    return text;
  }
  static std::string nameOfPart(int index) {
    const GuoZhanWeaponConfig* part = warProduct(GuoZhanWeaponConfig::PARTS, index);
    // An index without a row gives an empty name instead of reading through null.
    return part ? part->name : "";
  }
  static int partsOf(int index) { return base().weaponsOf(GuoZhanWeaponConfig::PARTS, index); }

  // With batches of 10, a choice of 3 means 30 weapons.
  int units() const { return elem<CountPicker>("count").count() * WarBase::unitsOfWeapons; }
  void showCost() {
    elem("chosen").setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT61", format("%d/%d", units(), WarBase::mostWeapons)));
    const WarCost cost = weaponCost(weapon, units());
    std::string needs;
    // A resource is listed by what one weapon takes, but with the amount for the whole choice. The
    // same resources therefore stay in the line when nothing is chosen.
    for (const WarResource& each : WAR_RESOURCES)
      if (each.ofWeapon && weapon.Material.*each.ofWeapon > 0)
        needs += Localize_cns(each.lineKey, cost.*each.cost) + "#space";
    const std::string time =
        weapon.Time > 0 ? Localize_cns("NATIONWAR_BUILD_CONTENT77", clockText(cost.time)) + "#br" : "";
    AddRdContent(elem<RichDisplayer>("cost"),
                 time + Localize_cns("NATIONWAR_BUILD_CONTENT62", needs + partsText(units())),
                 {.defalut_font = "ht_20_lc"});
    // With nothing chosen the button is disabled. When isShut() finds an obstacle it only turns
    // grey, and onClickMake() can still say why.
    elem("make").setEnabled(units() > 0);
    elem("make").setGrey(isShut());
  }

  void tick() override {
    if (!job()) return;
    // The whole duration is derived from the job's count, since only its finish time is at hand
    // here. It is at least 1, so the bar has no zero for its full length. With 600 seconds in all
    // and 150 left, the bar stands at 450 of 600.
    const int64_t all = std::max<int64_t>(weaponCost(weapon, job()->count).time, 1),
                  left = job()->finishTime - GetServerTime();
    // After the finish time the title stays empty as long as the job is still listed.
    elem("progress").setTitle(left < 0 ? "" : Localize_cns("NATIONWAR_BUILD_CONTENT64", job()->count, clockText(left)));
    setBar(*elem("bar").draws()[0], double(all - left), double(all));
  }

  bool isShut() const {  // whatever he can pay. Parts are sold
    // Asks about a single batch, so the answer does not hang on the picker. A shortage is not
    // counted as an obstacle, since the price and the parts have their own checks in
    // onClickMake().
    const int refused = refusalOf({WarAsk::MakeWeapon, num, weapon.EType, weapon.Index, WarBase::unitsOfWeapons});
    return refused && refused != RESULT_WAR_BASE_SHORT;
  }

  void onClickMake() {
    if (!workshop() || workshop()->level < weapon.NeedLevel) return tip("NATIONWAR_BUILD_CONTENT36", weapon.NeedLevel);
    if (!canPayFor(weaponCost(weapon, units()), !isShut())) return;
    // The first part that falls short is named and ends the order. At 2 for each weapon, 30
    // weapons need 60, so 59 are too few.
    for (const auto& [index, count] : weapon.HalfFinish)
      if (partsOf(index) < count * units()) {
        tip("NATIONWAR_BUILD_CONTENT65", nameOfPart(index));
        // Opened only if the workshop could otherwise take the order, since parts alone would not
        // help.
        if (!isShut()) openWindow("NationWarResExchangeFrame");  // the only place that has them
        return;
      }
    myWarBase().sendMsgMakeWeapon(num, weapon.EType, weapon.Index, units());
  }
  void onClickFast() {
    // The job may have ended since the button was shown, so it is looked up again.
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
