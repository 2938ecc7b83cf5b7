// A player's mounts: the one that he rides, what all of them give him, and what they wear.

#include "game/logic/item/BonusText.h"
#include "game/logic/mounts/MountsSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/kit/EquipResonance.h"
#include "game/logic/ui/kit/RiderFigure.h"
#include "game/logic/ui/kit/WornGear.h"

namespace {

struct RideInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        panel("stage", "tips_xinXiDi", {0, 0, 600, 320}),
        control<RiderFigure>("figure", {130, 20, 340, 282}).untouched(),
        panel("card", "tips", {0, 332, 600, 110}),
        label("count", "ht_22_cc", {20, 14, 560, 34}).in("card").colour("gold"),
        label("effects", "ht_20_cc", {10, 58, 580, 34}).in("card").colour("lime"),
        panel("gear_bg", "tips", {0, 454, 600, 258}),
        control<WornGear>("gear", {20, 492, 560, 88}),
        button("resonance", "anNiu7_default", {215, 624, 170, 52}, &RideInfoWindow::onOpenEquipResonanceFrame)
            .says("EQUIP_RESONANCE", "ht_20_cc_stroke"),
    });
    elem<WornGear>("gear").centred = true;
    elem<WornGear>("gear").gap = 40;
  }
  void onHide() override { elem<RiderFigure>("figure").clear(); }

  void refresh() override {
    const RideListConfig* ridden = rideConfig(hub.mounts->curUse);
    elem<RiderFigure>("figure").show(looks(), ridden ? ridden->model : 0);
    elem("count").setTitle(Localize_cns("PLAYER_INFO_CONTENT11", hub.mounts->propertyList.size(), MOST_MOUNTS));
    elem("effects").setTitle(bonusText(giftsOfMounts(hub.mounts->propertyList)));
    elem<WornGear>("gear").show(slotsOf(MagicKind::Ride), hub.mounts->equipList);
  }
  void onOpenEquipResonanceFrame() { showRideResonance(hub.mounts->equipList); }
};

const RegisterPage<RideInfoWindow> MOUNTS(
    {.name = "menu5", .titleKey = "PLAYER_INFO_TITLE3", .order = 5, .isReady = [](const ViewedPlayer& player) {
       return player.mounts.has_value();
     }});

}  // namespace
