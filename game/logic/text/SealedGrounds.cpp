// How messages call the sealed grounds.

#include "game/logic/message/MsgSystem.h"
#include "rules/Tables.h"

namespace {

struct SealedGroundConfig {
  int Id = 0;
  std::string name;
  FIELDS(Id, name)
};

// A ground without a row, or whose row has an empty name, comes back as it was, so the message
// shows its number and not a blank.
const MsgTransform NAME(14, [](const Value& ground, const Value*, bool&) {
  const auto& rows = tableRows<SealedGroundConfig>("Text/SealedGroundConfig.csv");
  const auto* row = findBy(rows, &SealedGroundConfig::Id, int(ground.whole()));
  return row && !row->name.empty() ? Value(row->name) : ground;
});

}  // namespace
