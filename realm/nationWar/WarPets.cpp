// What a hero has to know while he forms a queue: which pets are out, and what those he chooses would be worth.

#include "realm/nationWar/WarPets.h"

#include <algorithm>

#include "game/net/NationWar.h"
#include "realm/nationMap/Forces.h"
#include "realm/role/Functions.h"
#include "realm/warBase/WarBases.h"

namespace realm {
namespace {

const Answer PETS_OUT(+[](Session& session, const C2G_GUOZHAN_PETS_OUT&) {
  session.send(G2C_GUOZHAN_PETS_OUT{warPetsOut(session)});
});

// The queue is formed for a moment, and dissolved again.
const Answer FIGHT_QUEUE(+[](Session& session, const C2G_GUOZHAN_FIGHT_QUEUE& message) {
  WarOrder order = message.order;
  std::ranges::stable_partition(order.fightQueue, [](int32_t pet) { return pet != 0; });
  const WarBase before = warBaseOf(session);
  auto queue = sendOut(session, order, {});
  warBaseOf(session) = before;
  if (!queue) return;
  queue->queue = message.order.fightQueue;
  session.send(G2C_GUOZHAN_FIGHT_QUEUE{*queue});
});

const Gated<C2G_GUOZHAN_PETS_OUT, C2G_GUOZHAN_FIGHT_QUEUE> GATE(GuideFuncDefine::FIELD_FUNC_NATIONWAR);

}  // namespace

std::vector<WarPosts::PetsOf>& WarPosts::all() {
  static std::vector<PetsOf> all;
  return all;
}

std::vector<int32_t> warPetsOut(Session& session) {
  std::vector<int32_t> pets;
  for (const WarPosts::PetsOf petsOf : WarPosts::all())
    for (const int32_t pet : petsOf(session.realm, heroId(session))) pets.push_back(pet);
  return pets;
}

}  // namespace realm
