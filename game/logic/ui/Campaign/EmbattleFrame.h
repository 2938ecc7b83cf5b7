#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/gui/Control.h"
#include "game/logic/campaign/CampaignSystem.h"

struct PetEmbattleStateEvent {
  int entry = 0;
  bool placed = false;  // or taken off by a tap on its figure
};
inline constexpr Event<PetEmbattleStateEvent> PET_EMBATTLE_STATE{"PET_EMBATTLE_STATE"};

// What a caller of the lineup editor says of one of the hero's pets.
struct PetState {
  bool visible = true, enable = true;
  std::string message;  // told when the player taps a pet that is barred
};

struct LineupCallbacks {
  // True: the player only leaves for the skills or the reserves, and the editor stays.
  engine::Handler<BattleQueueType, const Lineup&, bool> confirmCallback;
  engine::Handler<BattleQueueType> returnCallback;
  std::function<PetState(int entry)> generalStateCallback;
  std::function<bool()> clickConfirmCallback;  // false keeps the editor open; the caller tells the player why
};

namespace wnd {

// The lineup editor. Its callbacks end with the showing that they were given for.
struct EmbattleFrame {
  virtual void showWithListener(BattleQueueType arrayType, LineupCallbacks callbacks) = 0;
  // Edits a lineup that the caller keeps. `refresh` renews an editor that is shown and leaves a hidden one hidden.
  virtual void showWithArray(const std::shared_ptr<Lineup>& array, LineupCallbacks callbacks, std::string tipsInfo = {},
                             bool refresh = false) = 0;
  virtual void showEmbattleFrame() = 0;  // the campaign's lineup
  virtual const Lineup& getCurPetArrayList() const = 0;
  virtual engine::Control* getWindowByInfo(int entry) = 0;  // the icon of a listed pet
  virtual void onOpenArrayGemFrame() = 0;                   // what the pets of the lineup wear
};

}  // namespace wnd
