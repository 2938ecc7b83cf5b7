#pragma once

#include "game/logic/ui/kit/Pages.h"
#include "game/net/PlayerInfo.h"

// Whom the card shows, and what the server has told of him since it opened.
struct ViewedPlayer {
  PlayerInfo info;
  std::vector<PetRecord> pets;
  std::vector<ItemRecord> petGear;  // worn by them
  int chatGroup = 0;                // whose list the card was opened from
};

// A page of a player's card.
class PlayerInfoBaseWnd : public PageOf<PlayerInfoBaseWnd, const ViewedPlayer> {
 public:
  using PageOf::PageOf;

 protected:
  const PlayerInfo& player() const { return hub.info; }
};
