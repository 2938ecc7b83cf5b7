// A player's mounts: the one that he rides, what all of them give him, and what they wear.

#include "game/logic/item/ItemSystem.h"
#include "game/logic/mounts/MountsSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/kit/EquipResonance.h"
#include "game/logic/ui/kit/IconTabs.h"
#include "game/logic/ui/kit/RiderFigure.h"
#include "game/logic/ui/kit/WornGear.h"

namespace {

// refresh and the resonance button read hub.mounts without asking whether it is there. They may,
// because the registration below calls the page ready only once the mounts have arrived.
struct RideInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        picture("shadow", "buXiaYinYing", {215, 304, 180, 40}).untouched(),
        control<RiderFigure>("figure", {135, 30, 340, 292}).untouched(),
        panel("card", "tips", {0, 358, 610, 130}),
        richText("summary", {20, 10, 570, 112}).in("card"),
        control<IconTabs>("menu", {454, 500, 112, 46}),
        panel("gear_bg", "saoDangJieGuoDi", {20, 550, 570, 166}),
        control<WornGear>("gear", {40, 563, 530, 88}),
        button("resonance", "anNiu7_default", {220, 661, 170, 50}, &RideInfoWindow::onOpenEquipResonanceFrame)
            .says("EQUIP_RESONANCE"),
    });
    elem<IconTabs>("menu").show({{"menu1", "tongYong_biaoQianI1con2", "tongYong_biaoQianI1con"}});
    elem<IconTabs>("menu").choose(0);
    elem<RichDisplayer>("summary").setCentred(true, true);
    elem<RichDisplayer>("summary").setRowDistance(10);
    elem<WornGear>("gear").centred = true;
    elem<WornGear>("gear").gap = 40;
    elem<WornGear>("gear").emptyAs = PET_MAIN_SLOTS;
  }
  // The figure is emptied whenever the page hides; refresh fills it again through show().
  void onHide() override { elem<RiderFigure>("figure").clear(); }

  void refresh() override {
    // Without a row for curUse the figure gets mount model 0, and the rest of the page is filled
    // as usual.
    const RideListConfig* ridden = rideConfig(hub.mounts->curUse);
    elem<RiderFigure>("figure").show(looks(), ridden ? ridden->model : 0);
    std::string text = Localize_cns("PLAYER_INFO_CONTENT11", hub.mounts->propertyList.size(), MOST_MOUNTS) + "#br";
    // The gifts of all mounts in the list are added up by attribute first, so the text has one
    // entry for an attribute and not one for each mount.
    for (const auto& [attribute, value] : giftsOfMounts(hub.mounts->propertyList))
      text += "#navajowhite_stroke_20" + ItemSystem::getInstance().attribute(attribute).name + "#oldlace_20_ublack" +
              Localize_cns("ZUOQI_PROPERTY_ADD", amountOf(attribute, value)) + "#space";
    AddRdContent(elem<RichDisplayer>("summary"), text, {.defalut_font = "ht_24_cc", .default_color = "ublack"});
    elem<RichDisplayer>("summary").showLastRow();
    elem<WornGear>("gear").show(slotsOf(MagicKind::Ride), hub.mounts->equipList);
  }
  // Some attributes are percentages, others have two digits behind the point. Whole speed counts in points.
  static std::string amountOf(int attribute, double value) {
    // These are matched by index and tested before the percent flag, so they keep two digits even
    // if their attribute is marked as a percentage.
    constexpr const char* EXACT[] = {"hujia",   "critrate",  "dodge",     "chuanjia", "critratedec",
                                     "hitrate", "debuffhit", "debuffdec", "firesub"};
    const auto isIt = [attribute](const char* name) { return abilityNameToIndex(name) == attribute; };
    if (std::ranges::any_of(EXACT, isIt)) return format("%.2f", value);
    // Speed is the one attribute whose size decides its form: 30 is written as points, but 0.15
    // goes on to the last line and becomes 15%, provided that the attribute is marked as a
    // percentage.
    if (!ItemSystem::getInstance().attribute(attribute).percent || (isIt("speed") && value >= 1))
      return format("%s", value);
    // Rounds to hundredths of a percent: 0.12346 becomes 1234.6, then 1235, and is written as
    // 12.35%.
    return format("%s%%", std::round(value * 10000) / 100);
  }
  void onOpenEquipResonanceFrame() { showRideResonance(hub.mounts->equipList); }
};

// The page waits for the server's answer about the mounts. Whoever loosens this condition must
// also guard each use of hub.mounts above.
const RegisterPage<RideInfoWindow> MOUNTS(
    {.name = "menu5", .titleKey = "PLAYER_INFO_TITLE3", .order = 5, .isReady = [](const ViewedPlayer& player) {
       return player.mounts.has_value();
     }});

}  // namespace
