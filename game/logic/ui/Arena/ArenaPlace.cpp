/*
 * Puts a player of the arena on its stage and offers small helpers that show heads, cards and
 * lineups to the arena's windows. stand() lays out the parts and keeps the stand; show() then
 * fills them and reads feet, depth and direction from it. So stand() comes before show(), and a
 * new stand does not move a figure that is already there.
 */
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

constexpr float FULL_SIZE = 1.3f;  // of a figure in the front row

bool isHero(const ArenaPlayer& player) { return player.id == GetHeroProperty(HERO_ID); }

}  // namespace

ArenaPlace::ArenaPlace(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          figure("figure", {}).untouched(),
          picture("strip", "xinXiTiao", {}).untouched(),
          label("name", "ht_15_cc_stroke", {}).fits().in("strip").untouched(),
          label("power", "ht_16_cc_stroke", {}).in("strip").colour("gold").untouched(),
          area("number", {}).untouched(),
      },
      *this, elems_, this);
}

void ArenaPlace::stand(const ArenaStand& stand) {
  stand_ = stand;
  // Part positions are relative to the parent: the name and power lie in the strip, the others in
  // the place itself.
  const auto put = [](Control& part, Rect at) {
    part.setPos(at.x, at.y);
    part.setSize(at.w, at.h);
  };
  put(*this, stand.place);
  put(elems_.get("strip"), stand.strip);
  put(elems_.get("number"), stand.number);
  put(elems_.get("name"), {0, 12, stand.strip.w, 24});
  put(elems_.get("power"), {0, 36, stand.strip.w, 22});
  put(elems_.get("figure"), stand.view);
}

void ArenaPlace::show(const ArenaPlayer& player, int number) {
  // The viewer adds figures, so the last one has to go before the next comes.
  clear();
  // The hero is drawn from his own current model and not from the body in the list. For others the
  // body is looked up as a pet first, and taken as a hero's body if there is no such pet.
  const PetTemplate* pet = isHero(player) ? nullptr : PetSystem::getInstance().config(player.body);
  const int art = pet ? pet->model : heroArt(isHero(player) ? GetHeroProperty(HERO_MODEL) : player.body);
  Actor& actor = elems_.get<ActorViewer>("figure").add(art);
  actor.at = stand_.feet;
  // A depth of 1 gives a scale of 1.3, and a depth of 0.6 gives 0.78.
  actor.scale = stand_.depth * FULL_SIZE;
  actor.direction = stand_.direction;
  elems_.get("name").setTitle(levelText(player.level) + " " + player.name);
  elems_.get("power").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + ":" + std::to_string(player.force));
  DrawImageBoxNumberString(elems_.get("number"), "num4_", number);
}

void ArenaPlace::clear() { elems_.get<ActorViewer>("figure").clear(); }

void showArenaHead(UIPetIconBox& head, const ArenaPlayer& player) { head.setPersonIcon(player.id, player.body); }

void showArenaPlayer(const ArenaPlayer& player, bool withLineup) {
  // An id of 0 or below has no player to ask about, so a tip takes the place of the card.
  if (player.id <= 0) return tip("CHAMION_PLAYER_OFFLINE");
  withLineup ? showRival(player.id, player.force) : UI_OpenPlayerInfoFrameByInfo(player.id);
}

void showLineupPlace(UIPetIconBox& head, int pet, int place) {
  // Pet 0 means an empty place: the icon is emptied and the number of the place becomes its title.
  // With a pet the title is cleared, or an old number would stay on the head.
  pet ? head.setPetIcon(pet) : head.emptyIcon();
  head.setTitle(pet ? "" : std::to_string(place));
}

void showOwnPet(const UIPetIconBox& head) {
  // An empty place, or a pet that the hero does not own, finds no record here, and the touch does
  // nothing.
  if (PetSystem::getInstance().getPetInfoEntry(head.entry())) showAbilityInfoFrame(head.entry());
}
