// The wheel of gear: a piece, or ten at once.

#include "realm/luck/Luck.h"

namespace realm {
namespace {

constexpr int TEN = 10;

const Answer DRAW(+[](Session& session, const C2G_LOTTERY_EQUIP& message) {
  const std::vector<Prize> drawn = playBoard(session, EQUIP_WHEEL, message.ltype == LOTTERY_TEN ? TEN : 1);
  keepDrawn(session, drawn);  // first: his client finds the pieces in his bag
  session.send(G2C_LOTTERY_EQUIP{message.ltype, drawn});
});

}  // namespace
}  // namespace realm
