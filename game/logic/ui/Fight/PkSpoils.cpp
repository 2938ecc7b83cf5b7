/*
 * Turns the result of a fight into two lists of rows, one for each side. What changes hands is
 * entered once and mirrored to the other side with the opposite sign. The gains of the camps are
 * not mirrored: each side has its own, and they fill the rows that the exchanges leave over.
 */
#include "game/logic/ui/Fight/PkSpoils.h"

#include <algorithm>

#include "game/logic/activity/CampWar.h"
#include "game/logic/activity/LightTemple.h"
#include "game/logic/ui/ChaosWorld/Debris.h"

namespace {

std::vector<PkSpoils::Row> campRows(const FieldPk::CampGain& gain) {
  std::vector<PkSpoils::Row> rows;
  if (gain.coins > 0) rows.push_back({"jinBi_da", std::to_string(gain.coins), colourNamed("lime")});
  if (gain.points > 0) rows.push_back({"icon_zy_jifen_1", std::to_string(gain.points), colourNamed("lime")});
  return rows;
}

// What changes hands stands in the first rows, also where the camp's gains stood.
void putFirst(std::vector<PkSpoils::Row>& rows, std::vector<PkSpoils::Row> others) {
  // The others replace as many rows as they have themselves: one exchange over two camp rows
  // leaves the exchange and the second camp row.
  std::copy(rows.begin() + long(std::min(rows.size(), others.size())), rows.end(), std::back_inserter(others));
  rows = std::move(others);
}

}  // namespace

void PkSpoils::move(const char* image, int count, std::string_view gain) {
  if (!count) return;
  // A count of -3 gives the hero a red "-3" and the target a "3" in the gain colour; 0 gives no
  // row.
  hero.push_back({image, std::to_string(count), colourNamed(count > 0 ? gain : "red")});
  target.push_back({image, std::to_string(-count), colourNamed(count > 0 ? "red" : gain)});
}

PkSpoils PkSpoils::of(const FightResult& result) {
  PkSpoils spoils;
  if (GetActivity<LightTemple>().isStart()) {
    spoils.move("shenxiang_b_2", result.pk.bigCount);
    spoils.move("shenxiang_a_2", result.pk.smallCount);
    return spoils;
  }
  for (const DebrisLook& debris : DEBRIS_LOOKS)
    if (debris.entry == result.pk.piece) spoils.move(debris.image, result.pk.pieceCount, debris.colour);
  // Only the sign of the ticket counts: 5 becomes 1, -2 becomes -1 and 0 adds nothing.
  spoils.move("TB_lingPai", (result.pk.ticket > 0) - (result.pk.ticket < 0));
  if (!GetActivity<CampWar>().isStart()) return spoils;
  PkSpoils camp{campRows(result.pk.ownCamp), campRows(result.pk.targetCamp)};
  putFirst(camp.hero, std::move(spoils.hero));
  putFirst(camp.target, std::move(spoils.target));
  return camp;
}
