#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Query.h"
#include "engine/gui/Control.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/net/PetHealth.h"

struct PetEmbattleStateEvent {
  int entry = 0;
  bool placed = false;  // or taken off by a tap on its figure
};
inline constexpr Event<PetEmbattleStateEvent> PET_EMBATTLE_STATE{"PET_EMBATTLE_STATE"};

// What a caller of the lineup editor says of one of the hero's pets.
struct PetState {
  bool visible = true, enable = true;
  std::string message;  // told when the player taps a pet that is barred
  std::string caption;  // across its icon
};
// Where wounds last: whoever has fallen stays away, and the others show how much they have left.
PetState stateOfWounded(const std::vector<PetHealth>& wounded, int pet);

struct LineupCallbacks {
  // True: the player only leaves for the skills or the reserves, and the editor stays.
  engine::Handler<BattleQueueType, const Lineup&, bool> confirmCallback;
  engine::Handler<BattleQueueType> returnCallback;
  engine::Query<PetState, int> generalStateCallback;  // of one of the hero's pets
  engine::Query<bool> clickConfirmCallback;           // false keeps the editor open; the caller tells the player why
  bool isBorrowed = false;                            // from another mode, where who is barred keeps his place
  std::optional<int64_t> endTime;                     // counted down: whoever still chooses then is too late
};

// The lineup editor. Its callbacks last until it hides, and a battle that comes between ends it where the caller waits
// for the player's choice.
void showEmbattleFrame(BattleQueueType arrayType = BattleQueueType::Campaign, LineupCallbacks callbacks = {});
// Edits a lineup that the caller keeps. `refresh` renews an editor that is shown and leaves a hidden one hidden.
void showEmbattleFrame(const std::shared_ptr<Lineup>& array, LineupCallbacks callbacks, std::string tipsInfo = {},
                       bool refresh = false);
const Lineup& getCurPetArrayList();            // the lineup that is edited
engine::Control* getEmbattlePetIcon(int pet);  // of a listed pet
void showEmbattlePetGear();                    // what the pets of the lineup wear
