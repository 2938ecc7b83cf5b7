#include "rules/ChaosWorld.h"

#include "rules/Tables.h"

const std::map<int, RobberConfig>& robberAreas() {
  static const auto areas = rowsBy(&RobberConfig::mapId, tableRows<RobberConfig>("ChaosWorld/RobberConfig.csv"));
  return areas;
}

const RobberKind& robberKind(int kind) {
  static const auto kinds = rowsBy(&RobberKind::kind, tableRows<RobberKind>("ChaosWorld/kinds.csv"));
  const RobberKind* known = valueAt(kinds, kind);
  return known ? *known : kinds.at(ROBBER_MATERIAL);
}

int robberTokens(int area, int kind) {
  const RobberConfig* row = valueAt(robberAreas(), area);
  return row && row->kinds > 1 ? robberKind(kind).proof : 0;
}

const std::vector<WheelCell>& wheelBoard(int board) {
  static const auto boards = [] {
    std::map<int, std::vector<WheelCell>> all;
    for (const WheelCell& cell : tableRows<WheelCell>("ChaosWorld/boxes.csv")) all[cell.board].push_back(cell);
    return all;
  }();
  static const std::vector<WheelCell> NONE;
  const auto* cells = valueAt(boards, board);
  return cells ? *cells : NONE;
}
