#pragma once

#include "game/logic/ui/kit/RecordList.h"
#include "game/net/LegionWar.h"

struct RankedScore {
  int place = 1;  // 0: without any points
  WarScore score;
};

// Players by the points that they have won, the best first.
class ScoreList : public RecordList<RankedScore> {
 public:
  struct Look {
    const char* pointsKey = "UNION_WAR_CONTENT23";
    const char* ground = "wuPinhengTiao";
    const char* level = nullptr;  // before its number; nothing: as usual
    bool hasBadges = false;       // of members of the hero's legion
  };
  void create(Scroll& scroll, ListShape shape, Object* window) { create(scroll, shape, window, Look()); }
  void create(Scroll& scroll, ListShape shape, Object* window, const Look& look);
  const RankedScore* showScores(std::vector<WarScore> scores);  // the hero's own place; nothing when he has none
};
