/*
 * Looks up areas, rooms, wheel boards and VIP rights in the tables, and answers an unknown area or
 * board with an empty default. A room is only a view into its area's row, and the key to a room is
 * read through that view.
 */
#include "rules/ChaosWorld.h"

#include "rules/Tables.h"

namespace {

struct VipPrivilege {
  int vip = 0;
  std::string index;
  std::vector<int32_t> param;
  FIELDS(vip, index, param)
};

}  // namespace

// Needs a row for exactly this VIP level; a lower level's right is not inherited.
int robberHook(int vipLevel) {
  for (const VipPrivilege& right : tableRows<VipPrivilege>("Pay/VipPrivilege.csv"))
    if (right.vip == vipLevel && right.index == "robberHook") return entryOr(right.param, 0, 0);
  return 0;
}

const std::map<int, RobberConfig>& robberAreas() {
  return ofTables([] { return rowsBy(&RobberConfig::mapId, tableRows<RobberConfig>("ChaosWorld/RobberConfig.csv")); });
}

// The result holds references to this row's lists, so it must not outlive the row.
RobberKind RobberConfig::room(int kind) const {
  switch (kind) {
    case ROBBER_GUARDS: return {Boss2, BossExplain2, item2, itemList2, proof2};
    case ROBBER_COINS: return {Boss3, BossExplain3, item3, itemList3, proof3};
    case ROBBER_KINGS: return {Boss4, BossExplain4, item4, itemList4, proof4};
    default: return {Boss1, BossExplain1, item1, itemList1, proof1};
  }
}

const RobberConfig& robberArea(int mapId) {
  static const RobberConfig NONE;
  const RobberConfig* known = valueAt(robberAreas(), mapId);
  return known ? *known : NONE;
}

const char* robberTitle(int kind) {
  // In the order of RobberPrize, which counts from 1.
  constexpr const char* TITLES[] = {"JIPINCAILIAO", "HUWEIYINGHUN", "JINBI", "WANGZHEYINGHUN"};
  return entryOr(TITLES, kind - 1, TITLES[0]);
}

Prize robberKey(int area, int kind) {
  const std::vector<int>& proof = robberArea(area).room(kind).proof;
  // The proof lists minutes, tokens and item: {30, 5} asks for 5 of CHAOS_TOKEN, as the third is
  // left out.
  return {entryOr(proof, 2, int(CHAOS_TOKEN)), entryOr(proof, 1, 0)};
}

const std::vector<WheelCell>& wheelBoard(int board) {
  const auto& boards = ofTables([] {
    // Cells keep the order of their rows; nothing sorts them by `cell`, so the table itself has to
    // list them clockwise.
    std::map<int, std::vector<WheelCell>> all;
    for (const WheelCell& cell : tableRows<WheelCell>("ChaosWorld/boxes.csv")) all[cell.board].push_back(cell);
    return all;
  });
  static const std::vector<WheelCell> NONE;
  const auto* cells = valueAt(boards, board);
  return cells ? *cells : NONE;
}
