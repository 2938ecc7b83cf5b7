#pragma once

#include <map>

#include "game/logic/role/Account.h"
#include "game/net/PetEvent.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> PET_EVENT_UPDATE{"PET_EVENT_UPDATE"};
inline constexpr Event<G2C_PET_ENTER_HOOP> PET_ENTER_HOOP{"PET_ENTER_HOOP"};

// What the pets came with: a wish, and a question.
class PetEvents : public OfAccount<PetEvents> {
 public:
  PetEvents();
  const PetPushEventConfig* wish(int id) const;
  const PetInteractEventLibConfig* question(int id) const;
  bool canFulfil(int id) const;  // the hero has something that is wished for
  G2C_PET_PUSH_EVENT pushEvent;
  G2C_PET_BREAK_OUT_EVENT breakOutEvent;

 private:
  std::map<int, PetPushEventConfig> wishes_;
  std::map<int, PetInteractEventLibConfig> questions_;
};
