/*
 * Keeps the last sacrifice state that the server sent and works out the circle's levels and totals
 * from it. A message reaches receive(), which replaces the whole state before it fires
 * SACRIFICE_UPDATE, so listeners read the new one. The level comes from the skill in
 * EquipMakeSystem, not from that message.
 */
#include "game/logic/equip/SacrificeCircle.h"

#include <algorithm>

#include "game/logic/equip/EquipMakeSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

ON_SERVER_MESSAGE(G2C_SACRIFICE, passTo<SacrificeCircle>);

void onRaised(const G2C_LEARN_EQUIP_ENCHANT& message) {
  tip(message.falg == 1 ? "SACRIFICE_RISEN" : "SACRIFICE_FAILED");
}
ON_SERVER_MESSAGE(G2C_LEARN_EQUIP_ENCHANT, onRaised);

// The next node calls a hero only once he has twice the coins for it: so he keeps enough for his pets.
const Waits NODE(CIRCLE_TIPS, [] {
  const SacrificeConfig* step = SacrificeCircle::nextLevel();
  // A null step, with no further level to reach, ends the test before its fields are read. With
  // 1000 coins a step of 500 passes and one of 501 does not.
  return step && GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_SACRIFICE) &&
         step->funds <= GetHeroProperty(HERO_COINS) / 2 && std::ranges::all_of(step->item, [](const Prize& item) {
           return ItemSystem::getInstance().ItemCount(item.entry) >= item.count;
         });
});

}  // namespace

std::string hoopMark(int hoop) {
  return hoop >= FIRST_HOOP && hoop <= SACRIFICE_MAX_LEVEL ? "TracePrint" + std::to_string(hoop) : "";
}

int SacrificeCircle::level() { return std::min(EquipMakeSystem::GetSkill(), SACRIFICE_MAX_LEVEL); }

int SacrificeCircle::levelOf(int node) const { return levelOfNode(node, level(), next()); }

double SacrificeCircle::total(std::string_view effect) const { return 100 * circleGives(effect, level(), next()); }

const SacrificeConfig* SacrificeCircle::nextLevel() {
  // next() is 0 until the server has told, so the search starts from the first node then.
  return sacrificeStep(std::max(getInstance().next(), FIRST_NODE), level() + 1);
}

void SacrificeCircle::receive(const G2C_SACRIFICE& state) {
  state_ = state;
  FireEvent(SACRIFICE_UPDATE);
}
