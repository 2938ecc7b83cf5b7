/*
 * Shows one mount at a time with its rider, effects and ride button, above a row of gear that
 * stays the same whichever mount is shown. The arrows change chosen and call refresh, which fills
 * the screen from chosen, the hero's level and MountsSystem. Riding only sends a request, and the
 * screen follows when one of the events named in refreshOn arrives. The lower row of buttons hands
 * MagicKind::Ride to the windows for exchange, decomposing and strengthening.
 */
#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/BonusText.h"
#include "game/logic/mounts/MountsSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Fairy/FairyEquipDecomposeFrame.h"
#include "game/logic/ui/Fairy/FairyEquipFrame.h"
#include "game/logic/ui/Fairy/FairyEquipOperateFrame.h"
#include "game/logic/ui/Fairy/MagicEquipExchangeFrame.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/EquipResonance.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RiderFigure.h"
#include "game/logic/ui/kit/WornGear.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Mounts.h"
#include "launch/ui/TabRow.h"
#include "rules/Wings.h"

namespace {

// The hero's mounts, those to come too: he rides one, and all share their gear.
struct MountsFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("MENU_MOUNTS", Layer::Top);
    CreateElem({
        panel("stage", "tips", {20, 74, 600, 360}),
        control<RiderFigure>("rider", {150, 84, 340, 270}).untouched(),
        button("pre_btn", "jianTou_left", {36, 196, 60, 76}, &MountsFrame::onPrevious),
        button("next_btn", "jianTou_right", {544, 196, 60, 76}, &MountsFrame::onNext),
        label("name", "ht_28_cc_stroke", {120, 358, 400, 36}).colour("gold"),
        label("effects", "ht_20_cc", {40, 396, 560, 30}).fits().colour("lime"),
        button("ride", "anNiu2_default", {210, 444, 220, 74}, &MountsFrame::onRide),
        label("coming", "ht_24_cc", {60, 460, 520, 40}).colour("navajowhite"),
        panel("gear_bg", "tips", {20, 528, 600, 216}),
        label("gear_title", "ht_22_lc_stroke", {44, 540, 250, 36}).says("MOUNTS_GEAR"),
        button("resonance", "anNiu7_default", {454, 538, 146, 46}, &MountsFrame::onResonance)
            .says("EQUIP_RESONANCE", "ht_18_cc_stroke"),
        control<WornGear>("gear", {40, 598, 560, 88}),
        label("gear_note", "ht_18_cc", {30, 698, 580, 30}).says("MOUNTS_GEAR_NOTE").colour("oldlace"),
        button("exchange", "anNiu2_default", {40, 762, 180, 70}, &MountsFrame::goToExchange)
            .says("MAGIC_WEAPON_EXCHANGE"),
        button("decompose", "anNiu2_default", {230, 762, 180, 70}, &MountsFrame::goToDecompose)
            .says("MAGIC_WEAPON_DECOMPOSE"),
        button("strengthen", "anNiu2_default", {420, 762, 180, 70}, &MountsFrame::goToStrengthen)
            .says("MAGIC_WEAPON_STRENGTHEN"),
        button("card", "anNiu7_default", {30, 866, 200, 74}, &MountsFrame::onCard).says("WANJIAXINXI"),
    });
    elem<WornGear>("gear").centred = true;
    elem<WornGear>("gear").gap = 40;
    elem<WornGear>("gear").tapped = [this](opItemType slot) { showFairyEquipFrame(slot, 0, this); };
    refreshOn(RIDE_INFO, ITEM_UPDATE, HERO_INFO_UPDATE);
  }

  // Back to 0, so that the next refresh starts from the ridden mount again and not from the one
  // last leafed to.
  void forget() override { chosen = 0; }
  void onHide() override {
    elem<RiderFigure>("rider").clear();
    GuideSystem::getInstance().leaveWaiting(MOUNT_TIPS);  // he may like to walk
    BaseWnd::onHide();
  }

  void refresh() override {
    // curUse() is 0 while he walks, and max turns that into mount 1. From here on chosen is at
    // least 1, which turn() relies on.
    if (!chosen) chosen = std::max(MountsSystem::getInstance().curUse(), 1);
    const RideListConfig* known = rideConfig(chosen);
    // rideConfig can return null; an empty record then stands in, so the lines below read its
    // fields without a check.
    const RideListConfig mount = known ? *known : RideListConfig{};
    const bool isHere = GetHeroProperty(HERO_LEVEL) >= mount.level;
    // A mount that his level does not reach yet stands alone: 0 takes the place of his art and the
    // wings are left out. The same test swaps the ride button for the "coming" label below.
    if (isHere)
      elem<RiderFigure>("rider").show(heroArt(GetHeroProperty(HERO_MODEL)), mount.model,
                                      wingLook(wingsAt(int(GetHeroProperty(HERO_LEVEL)))).model);
    else
      elem<RiderFigure>("rider").show(0, mount.model);
    elem("name").setTitle(mount.name);
    const std::string effects = bonusText(giftsOfMounts({mount.Id}));
    elem("effects").setTitle(effects.empty() ? Localize_cns("MOUNTS_PACE") : Localize_cns("MOUNTS_EFFECTS", effects));
    elem("ride").setVisible(isHere);
    // The dot tells that he walks, not that this mount is special: while curUse() is 0 it shows on
    // whichever mount is displayed.
    showRedDot(elem("ride"), !MountsSystem::getInstance().curUse());
    elem("ride").setTitle(Localize_cns(isRidden() ? "MOUNTS_DISMOUNT" : "MOUNTS_RIDE"));
    elem("coming").setVisible(!isHere);
    elem("coming").setTitle(Localize_cns("MOUNTS_COMING", mount.level));
    elem<WornGear>("gear").show(slotsOf(MagicKind::Ride), worn());
  }
  bool isRidden() const { return MountsSystem::getInstance().curUse() == chosen; }
  // Copies the record out of each worn piece, so that the result no longer depends on the Item
  // pointers in the list.
  static std::vector<ItemRecord> worn() {
    std::vector<ItemRecord> gear;
    for (const Item* item : MountsSystem::getEquipHaveUseList()) gear.push_back(item->data);
    return gear;
  }

  void onPrevious() { turn(MOST_MOUNTS - 1); }
  void onNext() { turn(1); }
  void turn(int by) {
    // The number goes down by one for the modulo and up again after it, so it runs in a ring. A
    // step back is passed as MOST_MOUNTS - 1 forward, because % in C++ would keep the sign of a
    // negative number. If there were 5 mounts, back from 1 would give 1 + (0 + 4) % 5 = 5, and on
    // from 5 would give 1 + (4 + 1) % 5 = 1.
    chosen = 1 + (chosen - 1 + by) % MOST_MOUNTS;
    refresh();
  }

  // Shows the hero's card as others see it, with his wings.
  void onCard() { UI_OpenPlayerInfoFrameByInfo(GetHeroProperty(HERO_ID), BattleQueueType::Campaign); }
  // Sends the shown mount's number, or 0 to get off when it is the ridden one. Nothing changes
  // locally here.
  void onRide() { Send<C2G_RIDE_USE>({isRidden() ? 0 : chosen}); }
  void onResonance() { showRideResonance(worn()); }
  void goToExchange() { showMagicEquipExchangeFrame(MagicKind::Ride); }
  void goToDecompose() { showFairyEquipDecomposeFrame(MagicKind::Ride); }
  void goToStrengthen() { showFairyEquipOperateFrame(MagicKind::Ride); }

  int chosen = 0;  // 0: the one that he rides
};

REGISTER_WND(MountsFrame);
const RegisterMenuButton MOUNTS({.menu = "SecondMenuFrame",
                                 .name = "mounts",
                                 .titleKey = "MENU_MOUNTS",
                                 .image = "touXiang_9501",
                                 .order = 15,
                                 .window = "MountsFrame",
                                 .function = GuideFuncDefine::FIELD_FUNC_MOUNTS,
                                 .tips = MOUNT_TIPS});

}  // namespace
