/*
 * Compares the hero with another player on a single radar, with the name, level and head of both
 * below it. The other's strength comes with the PlayerInfo that is passed in, whereas the hero's
 * is worked out here and may have to wait for his magic stones. So refresh() draws the viewed side
 * at once, and the own side follows or is repeated on MAGIC_STONE_LEVEL_UPDATE.
 */
#include "game/logic/ui/Strength/PlayerForceEvaluateFrame.h"

#include "game/logic/equip/MagicStones.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Strength/RadarWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// How strong the hero and another player are, side by side.
struct PlayerForceEvaluateFrame final : RadarWnd {
  void setPlayertInfoAndShow(const PlayerInfo& player) {
    // Copied, because later refreshes read it when the caller's object may be gone.
    savePlayerInfo = player;
    MagicStones::ask();
    showWnd();
  }
  // A roleId of 0 means that no player has been set.
  bool hasSubject() const override { return savePlayerInfo.roleId; }

  void onLoad() override {
    buildBoard(720);
    addRadar("radar", 20, ROLE_RADAR,
             Localize_cns("FORCE_EVALUATE_CONTENT35") + Localize_cns("FORCE_EVALUATE_CONTENT37"), true);
    CreateElem({
        panel("heads", "tips_xinXiDi", {20, 350, 600, 220}),
        label("own_name", "ht_20_cc_stroke", {100, 26, 200, 30}).fits().in("heads").colour("orange"),
        control<UIPetIconBox>("own_head", {150, 70, 100, 100}).in("heads").untouched(),
        label("player_name", "ht_20_cc_stroke", {300, 26, 200, 30}).fits().in("heads").colour("cyan"),
        control<UIPetIconBox>("player_head", {350, 70, 100, 100}).in("heads").untouched(),
    });
    whileShown(MAGIC_STONE_LEVEL_UPDATE, &PlayerForceEvaluateFrame::updateRoleEvaluateWnd);
  }

  void refresh() override {
    elem<RadarPane>("radar").show(RadarPane::VIEWED, calculateRoleEvaluate(savePlayerInfo.strength));
    updateRoleEvaluateWnd();
    showHead("own", GetHeroProperty(HERO_NAME), GetHeroProperty(HERO_LEVEL), {});
    // If he is looking at himself, 0 replaces the body, so that both heads show the same picture.
    showHead("player", savePlayerInfo.roleName, savePlayerInfo.level,
             savePlayerInfo.roleId == GetHeroProperty(HERO_ID) ? 0 : savePlayerInfo.body);
  }
  void updateRoleEvaluateWnd() {
    // An empty result leaves the hero's side undrawn for now and doesn't touch the viewed one.
    if (const auto own = ownStrength()) elem<RadarPane>("radar").show(RadarPane::OWN, calculateRoleEvaluate(*own));
  }
  // Others look like one of their pets; the hero, with 0, like himself.
  void showHead(const std::string& whose, const std::string& name, int64_t level, int pet) {
    // whose is the first part of the element names: "own" leads to own_name and own_head.
    elem(whose + "_name").setTitle(name);
    auto& head = elem<UIPetIconBox>(whose + "_head");
    const std::string caption = levelText(level);
    // The picture is made from the hero's own model, so 0 is right for him alone.
    pet ? head.setPetIcon(pet, PetIconType::PET, caption)
        : head.setPetIcon(heroArt(GetHeroProperty(HERO_MODEL)), PetIconType::PLAYER, caption);
  }

  PlayerInfo savePlayerInfo;
};

REGISTER_WND(PlayerForceEvaluateFrame);

}  // namespace

void showPlayerForceEvaluateFrame(const PlayerInfo& player) {
  windowOf<PlayerForceEvaluateFrame>().setPlayertInfoAndShow(player);
}
