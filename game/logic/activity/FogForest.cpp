/*
 * Keeps the hero's record in the fog forest and leads him from layer to layer. A jump message
 * fills next_ and fires the jump events; updateScene later builds the scene from next_, provided
 * the record names the same layer by then. A record whose layer does not fit the jump means that
 * he was moved without a door.
 */
#include "game/logic/activity/FogForest.h"

#include <utility>

#include "game/logic/activity/Stay.h"
#include "game/logic/scene/GameMap.h"
#include "game/net/GameNetDispatcher.h"

namespace {

ON_SERVER_MESSAGE(G2C_FOG_FOREST, passTo<FogForest>);
ON_SERVER_MESSAGE(G2C_FOG_FOREST_POINT, passTo<FogForest>);
ON_SERVER_MESSAGE(G2C_FOG_FOREST_JUMP, passTo<FogForest>);
ON_SERVER_MESSAGE(G2C_FOG_FOREST_BOSS, announce<FOG_FOREST_BOSS>);

const Stay IN_FOREST{{"FogForestMenuFrame", "FogForestTopFrame", "SceneChangeEffectFrame"}};

void onZeroError(const G2C_FOG_FOREST_ZERO_ERROR& message) {
  FireEvent(RECV_ZERO_ERROR_PASS, {.layer = message.layer, .point = message.point});
}
ON_SERVER_MESSAGE(G2C_FOG_FOREST_ZERO_ERROR, onZeroError);

}  // namespace

bool FogForest::isStart() const { return isIn(IN_FOREST); }

std::optional<int> FogForest::prizeState(int layer) const {
  const ForestPrizeState* prize = findBy(record_.prizes, &ForestPrizeState::layer, layer);
  return prize ? std::optional<int>(prize->state) : std::nullopt;
}

// A pet missing from the record's list counts as standing.
bool FogForest::isDown(int pet) const {
  const PetHealth* hurt = findBy(record_.pets, &PetHealth::entry, pet);
  return hurt && hurt->hp <= 0;
}

// Hands the map an empty list of people, as if the server had sent it.
void FogForest::hideDoorsAndBoss() { GameMap::getInstance().receive(G2C_MAP_PEOPLE()); }

void FogForest::updateScene() {
  const MapConfig& map = mapConfig(opFogForestConfig::map);
  if (GameMap::getInstance().getMapId() != map.Id) return;  // the hero has left meanwhile
  if (record_.layer != next_.layer) return;                 // midnight has led him to another layer meanwhile
  // Both messages are made here: the hero is set to the map's own place first, then come the
  // people that the jump message brought.
  GameMap::getInstance().receive(G2C_MAP_ENTER{map.Id, map.x, map.y});
  GameMap::getInstance().receive(G2C_MAP_PEOPLE{next_.people});
}

void FogForest::receive(const G2C_FOG_FOREST& message) {
  // The old record is kept for the comparison below.
  const ForestRecord before = std::exchange(record_, message.record);
  noteStay(IN_FOREST, record_.inside);
  FireEvent(FOG_FOREST_UPDATE);
  // With the hero on layer 3 and next_ on 4, a record of layer 4 is the door's doing, while layer
  // 1 fires LED_TO_OTHER_LAYER. He must have been inside before and after, so entering does not
  // count.
  const bool isElsewhere = record_.layer != before.layer && record_.layer != next_.layer;
  if (before.inside && record_.inside && isElsewhere) FireEvent(LED_TO_OTHER_LAYER);
}

void FogForest::receive(const G2C_FOG_FOREST_POINT& message) {
  point_ = message.point;
  FireEvent(FOG_FOREST_UPDATE);
}

void FogForest::receive(const G2C_FOG_FOREST_JUMP& message) {
  // Set before the events, as getCurrentArea and updateScene read it.
  next_ = message;
  FireEvent(JUMP_TO_NEXT_LAYER);
  FireEvent(JUMP_TO_NEXT_LAYER_NOW);
}
