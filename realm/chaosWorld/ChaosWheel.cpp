// The wheel of boxes, which debris turns.

#include <algorithm>

#include "realm/chaosWorld/ChaosHero.h"
#include "realm/item/Bag.h"
#include "realm/luck/Luck.h"
#include "rules/Luck.h"

namespace realm {
namespace {

struct Wheel {
  static constexpr auto NAME = "chaosWheel";
  int64_t day = 0;
  int32_t turns = 0;
  FIELDS(day, turns)
};

int turnsLeft(Session& session) { return configRobber::draws - session.todays<Wheel>().turns; }

const Answer COUNT(+[](Session& session, const C2G_ROBBER_LOTTERY_COUNT&) {
  session.send(G2C_ROBBER_LOTTERY_COUNT{turnsLeft(session)});
});

// An empty answer tells the client that nothing turns.
const Answer TURN(+[](Session& session, const C2G_ROBBER_LOTTERY& message) {
  // The place of the debris in DEBRIS gives the board and, through WHEEL_AREAS, the price. Boards
  // are counted from 1, hence the + 1 below. Unknown debris or a count below 1 gets no answer at
  // all.
  const auto kind = std::ranges::find(DEBRIS, message.entryId);
  if (kind == std::end(DEBRIS) || message.count < 1) return;
  const int board = int(kind - std::begin(DEBRIS)), price = robberAreas().at(WHEEL_AREAS[board]).price();
  // Whoever asks for 10 with 3 left gets 3, and must be able to pay for all 3 before the first one
  // turns.
  const int turns = std::min(message.count, turnsLeft(session));
  G2C_ROBBER_LOTTERY drawn;
  if (turns < 1)
    session.result(RESULT_CHAOS_WHEEL_OVER);
  else if (session.part<Bag>().count(message.entryId) < price * turns)
    session.result(RESULT_CHAOS_DEBRIS);
  else
    for (int i = 0; i < turns; ++i) {
      takeOf(session, message.entryId, price);
      const WheelCell& cell = drawnBy(wheelBoard(board + 1), uint32_t(session.realm.random()));
      ItemRecord item = session.part<Bag>().put(cell.entry, cell.count);
      // This is a copy: the client sees what the turn has won, while the bag keeps its own count.
      item.count = cell.count;
      drawn.infoList.push_back({item, cell.cell});
    }
  // The list is empty after a refusal, so that costs no turns.
  session.part<Wheel>().turns += int(drawn.infoList.size());
  session.send(drawn);
  session.send(G2C_ROBBER_LOTTERY_COUNT{turnsLeft(session)});
  if (drawn.infoList.empty()) return;
  sendItems(session);
  std::vector<Prize> won;
  for (const auto& [item, cell] : drawn.infoList) won.push_back({item.entry, item.count});
  noteUnread(session, std::move(won));
});

}  // namespace
}  // namespace realm
