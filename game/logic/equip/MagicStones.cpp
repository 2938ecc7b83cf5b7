#include "game/logic/equip/MagicStones.h"

#include "game/net/GameNetDispatcher.h"
#include "game/net/Strength.h"

namespace {

void onLevels(const G2C_MAGIC_STONE_INSTRUCT& message) { MagicStones::getInstance().receive(message.allLevel); }
ON_SERVER_MESSAGE(G2C_MAGIC_STONE_INSTRUCT, onLevels);

}  // namespace

void MagicStones::ask() { Send<C2G_MAGIC_STONE_INSTRUCT>({}); }

void MagicStones::receive(std::vector<int32_t> levels) {
  levels_ = std::move(levels);
  FireEvent(MAGIC_STONE_LEVEL_UPDATE, {*levels_});
}
