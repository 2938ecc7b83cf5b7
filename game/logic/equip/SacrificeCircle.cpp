#include "game/logic/equip/SacrificeCircle.h"

#include "game/logic/equip/EquipMakeSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

ON_SERVER_MESSAGE(G2C_SACRIFICE, passTo<SacrificeCircle>);

void onRaised(const G2C_LEARN_EQUIP_ENCHANT& message) {
  tip(message.falg == 1 ? "SACRIFICE_RISEN" : "SACRIFICE_FAILED");
}
ON_SERVER_MESSAGE(G2C_LEARN_EQUIP_ENCHANT, onRaised);

}  // namespace

std::string hoopMark(int hoop) {
  return hoop >= FIRST_HOOP && hoop <= SACRIFICE_MAX_LEVEL ? "TracePrint" + std::to_string(hoop) : "";
}

int SacrificeCircle::level() { return std::min(EquipMakeSystem::GetSkill(), SACRIFICE_MAX_LEVEL); }

int SacrificeCircle::levelOf(int node) const { return levelOfNode(node, level(), next()); }

double SacrificeCircle::total(std::string_view effect) const { return 100 * circleGives(effect, level(), next()); }

const SacrificeConfig* SacrificeCircle::nextLevel() {
  return sacrificeStep(std::max(getInstance().next(), FIRST_NODE), level() + 1);
}

void SacrificeCircle::receive(const G2C_SACRIFICE& state) {
  state_ = state;
  FireEvent(SACRIFICE_UPDATE);
}
