#pragma once

#include <optional>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/kit/Pages.h"
#include "game/net/PlayerInfo.h"

// Whom the card shows, and what the server has told of him since it opened.
struct ViewedPlayer {
  PlayerInfo info;
  G2C_ROLE_BATTLE_INFO lineup;  // no pets: it was not asked for
  std::optional<G2C_ROLE_FAIRY_INFO> fairy;
  std::optional<G2C_ROLE_WING_INFO> wings;
  std::optional<G2C_ROLE_RIDE_INFO> mounts;
  int chatGroup = 0;  // whose list the card was opened from
};

// A page of a player's card.
class PlayerInfoBaseWnd : public PageOf<PlayerInfoBaseWnd, const ViewedPlayer> {
 public:
  using PageOf::PageOf;

 protected:
  const PlayerInfo& player() const { return hub.info; }
  bool isHero() const { return player().roleId == GetHeroProperty(HERO_ID); }
  int looks() const {  // others look like one of their pets; 0 for nobody
    const PetTemplate* pet = PetSystem::getInstance().config(player().body);
    return isHero() ? heroArt(GetHeroProperty(HERO_MODEL)) : pet ? pet->model : 0;
  }
};
