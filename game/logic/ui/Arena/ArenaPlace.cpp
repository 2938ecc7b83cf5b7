#include "game/logic/ui/Arena/ArenaPlace.h"

#include "engine/stage/Stage.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

bool isHero(const ArenaPlayer& player) { return player.id == GetHeroProperty(HERO_ID); }

}  // namespace

ArenaPlace::ArenaPlace(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          figure("figure", {5, 66, 200, 180}).untouched(),
          panel("plate", "heiDi", {0, 0, 210, 62}).untouched(),
          label("name", "ht_18_cc_stroke", {0, 4, 210, 28}).untouched(),
          label("power", "ht_16_cc_stroke", {0, 32, 210, 26}).colour("gold").untouched(),
          area("number", {0, 250, 210, 36}).untouched(),
      },
      *this, elems_, this);
}

void ArenaPlace::show(const ArenaPlayer& player, int number, const ArenaStand& stand) {
  auto& body = elems_.get<ActorViewer>("figure");
  body.clear();
  const PetTemplate* pet = PetSystem::getInstance().config(player.body);
  if (isHero(player) || pet) {
    Actor& actor = body.add(isHero(player) ? heroArt(GetHeroProperty(HERO_MODEL)) : pet->model);
    actor.scale = stand.scale;
    actor.direction = stand.looksLeft ? 6 : 2;
  }
  elems_.get("name").setTitle(levelText(player.level) + " " + player.name);
  elems_.get("power").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + ": " + std::to_string(player.force));
  DrawImageBoxNumberString(elems_.get("number"), "num4_", number);
}

void showArenaHead(UIPetIconBox& head, const ArenaPlayer& player) { head.setPersonIcon(player.id, player.body); }

void showArenaPlayer(const ArenaPlayer& player) {
  if (!player.id) return tip("CHAMION_PLAYER_OFFLINE");
  UI_OpenPlayerInfoFrameByInfo(player.id, BattleQueueType::ChampionDefence);
}

void showLineupPlace(UIPetIconBox& head, int pet, int place) {
  pet ? head.setPetIcon(pet) : head.emptyIcon();
  head.setTitle(pet ? "" : std::to_string(place));
}

void showOwnPet(const UIPetIconBox& head) {
  if (PetSystem::getInstance().getPetInfoEntry(head.entry())) showAbilityInfoFrame(head.entry());
}
