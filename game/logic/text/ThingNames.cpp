// Names, in messages, of things whose features are on their way: sealed grounds, maps of the robber dungeon, element
// stones. Each feature takes its rows along into its own table when it is built.

#include "game/logic/message/MsgSystem.h"
#include "rules/Tables.h"

namespace {

struct ThingName {
  int kind = 0, Id = 0;
  std::string name;
  FIELDS(kind, Id, name)
};

struct ThingNames : Singleton<ThingNames> {
  const std::map<int, std::map<int, ThingName>> rows =
      rowsBy(&ThingName::kind, &ThingName::Id, tableRows<ThingName>("Text/names.csv"));
};

template <int KIND>
std::optional<Value> nameOf(const Value& thing, const Value*, bool&) {
  const ThingName* row = valueAt(ThingNames::getInstance().rows, KIND, int(thing.whole()));
  return row ? Value(row->name) : thing;
}

const MsgTransform SEALED_GROUND(14, nameOf<14>), DUNGEON_MAP(16, nameOf<16>), ELEMENT_STONE(24, nameOf<24>);

}  // namespace
